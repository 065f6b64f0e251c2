// Leads from hospital to hospital, by way of the map.
#pragma once
#include <string>
#include <string_view>

#include "extensions/HospitalSwitch/HospitalSwitchConfig.h"
#include "extensions/HospitalSwitch/HospitalSwitchSaveModule.h"
#include "services/KitFeature.h"

namespace Quillon::Extensions::HospitalSwitch {

class HospitalSwitchLoadingScreen;

// A hospital opens for good when it is first entered. From the second one on the player may open the map at
// any time and choose; before that the map is only seen on the way from a finished hospital to the next.
class HospitalSwitchController final : public KitFeature<HospitalSwitchConfig, HospitalSwitchSaveModule> {
public:
    // ---- What happened
    static inline Event<int> OnLastActiveHospitalChange;  // a hospital was entered; also the same one again
    static inline Event<int> OnNeedPanel;                 // a hospital was tapped on the map
    static inline Event<> OnPanelDisabled;
    static inline Event<> OnHospitalUnlocked;
    static inline Event<> OnMapOpened, OnMapClosed;  // by the player

    // ---- What can be asked
    static int UnlockedHospitals() { return Stored().UnlockedHospitals(); }
    static int LastActiveHospital() { return Stored().LastActiveHospital(); }
    static int MaxUnlockedHospital();
    static bool IsHospitalUnlocked(int hospital) { return MaxUnlockedHospital() >= hospital; }
    static bool IsUnlocked() { return IsHospitalUnlocked(Settings().unlockedHospitalIndex); }
    static bool IsMapAutoLoaded() { return isMapAutoLoaded; }  // the player didn't ask for it
    static int LastSelectedHospitalOnUI() { return lastSelectedHospitalOnUI; }
    static int GetHospitalLevel(int hospital) { return Stored().HospitalLevel(hospital); }
    static const std::string& GetCurrencyIcon(int hospital);

    // ---- What it does
    static void UnlockAndActivate(int hospital);  // its scene has opened
    static void LoadScene(std::string_view sceneName);
    static void FinishHospital();  // to the map, where the next hospital opens by itself
    static void ActivateHospitalSwitchPanel(int hospital);
    static void HandlePanelDisable() { OnPanelDisabled(); }

    Ref<HospitalSwitchLoadingScreen> loadingScreen;  // set before the object is shown

    void OnCreated() override;
    void Describe(Report& report) const override;

private:
    static inline PerRun<bool> isMapAutoLoaded{true};
    static inline PerRun<int> lastSelectedHospitalOnUI;
    static inline PerRun<Ref<HospitalSwitchLoadingScreen>> loadingScreenStatic;
};

}  // namespace Quillon::Extensions::HospitalSwitch

using Quillon::Extensions::HospitalSwitch::HospitalSwitchController;
