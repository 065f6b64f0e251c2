/*
 * Keeps track of which hospitals are open and moves the player between them and the map. A tap on
 * the map goes through ActivateHospitalSwitchPanel, the choice through LoadScene, and the opened
 * scene reports back through UnlockAndActivate. FinishHospital takes another way to the map,
 * without the events and the advert blockage of LoadScene. Other classes follow along through the
 * static events.
 */
#include "extensions/HospitalSwitch/HospitalSwitchController.h"

#include "core/LoadingManager.h"
#include "engine/Report.h"
#include "extensions/HospitalSwitch/HospitalSwitchLoadingScreen.h"
#include "services/InterstitialsAndBannerController.h"

namespace Quillon::Extensions::HospitalSwitch {

std::span<const AssetField> HospitalSwitchConfig::Fields() {
    using Config = HospitalSwitchConfig;
    // The four lists are indexed by the same hospital number, so they share one length.
    constexpr size_t kHospitals = 3;
    static constexpr AssetField fields[] = {Field<&Config::unlockedHospitalIndex>,
                                            Field<&Config::hospitalCurrencyIcons, kHospitals>,
                                            Field<&Config::hospitalNames, kHospitals>,
                                            Field<&Config::hospitalSceneNames, kHospitals>,
                                            Field<&Config::hospitalMaxLevels, kHospitals>,
                                            Field<&Config::mapSceneName>,
                                            Field<&Config::hospitalSelectionRadius>,
                                            Field<&Config::currentHospitalPopupBackground>,
                                            Field<&Config::nonCurrentHospitalPopupBackground>,
                                            Field<&Config::currentHospitalIcon>,
                                            Field<&Config::maxedOutHospitalIcon>,
                                            Field<&Config::inprogressHospitalIcon>};
    return fields;
}

void HospitalSwitchController::OnCreated() {
    KitFeature::OnCreated();
    // LoadScene is static and reaches the screen only through this copy.
    loadingScreenStatic = loadingScreen;
}

// The highest digit tells: whoever has reached a hospital may enter those before it.
int HospitalSwitchController::MaxUnlockedHospital() {
    int highest = 0;
    // The stored number has one decimal digit for each hospital, the first on the right: 1 gives
    // 0, 11 gives 1, and 101 gives 2. Even a stored 0 gives 0, so the first hospital counts as
    // open.
    for (int mask = UnlockedHospitals(); mask > 1; mask /= 10) highest++;
    return highest;
}

const std::string& HospitalSwitchController::GetCurrencyIcon(int hospital) {
    // An index outside the list throws std::out_of_range.
    return Settings().hospitalCurrencyIcons.at(size_t(hospital));
}

void HospitalSwitchController::UnlockAndActivate(int hospital) {
    Stored().SaveLastActiveHospital(hospital);
    // Sent before the unlocking is stored, so its listeners still see the old state.
    OnLastActiveHospitalChange(hospital);
    if (IsHospitalUnlocked(hospital)) return;
    int digit = 1;
    for (int i = 0; i < hospital; i++) digit *= 10;
    // Adding is enough, because the check above lets through only hospitals beyond the highest
    // digit: from 1, hospital 2 adds 100 and gives 101.
    Stored().SaveUnlockedHospitals(UnlockedHospitals() + digit);
    OnHospitalUnlocked();
}

void HospitalSwitchController::LoadScene(std::string_view sceneName) {
    bool isMap = sceneName == Settings().mapSceneName;
    // Opening the map here is the player's own choice. Entering a hospital sets the flag back to
    // true.
    isMapAutoLoaded = !isMap;
    if (*loadingScreenStatic) (*loadingScreenStatic)->Load(sceneName);
    if (!isMap) return OnMapClosed();
    // No advert on the way; the next hospital lifts it.
    InterstitialsAndBannerController::AddBlockage(EInterstitialShowStatus::BlockedByScreen);
    OnMapOpened();
}

void HospitalSwitchController::FinishHospital() {
    isMapAutoLoaded = true;  // also for a player who has just pressed the map's button
    if (auto* loader = LoadingManager::Instance()) loader->LoadLevel(Settings().mapSceneName);
}

void HospitalSwitchController::ActivateHospitalSwitchPanel(int hospital) {
    // Stored before the event, so listeners that ask for the selection get the new one.
    lastSelectedHospitalOnUI = hospital;
    OnNeedPanel(hospital);
}

void HospitalSwitchController::Describe(Report& report) const {
    report("unlocked", UnlockedHospitals())("lastActive", LastActiveHospital());
    report("selected", LastSelectedHospitalOnUI())("isMapAutoLoaded", IsMapAutoLoaded());
}

}  // namespace Quillon::Extensions::HospitalSwitch
