#include "extensions/DebugTools/DeveloperKeys.h"

#include "core/ProgressManager.h"
#include "engine/DeveloperMode.h"
#include "engine/Input.h"
#include "features/CharacterManager.h"
#include "features/HealingJourneyManager.h"
#include "features/PlayableCharacters.h"
#include "floor/CustomerIndicator.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/screen/CameraDirector.h"
#include "vet/economy/CurrencyManagerVet.h"
#include "vet/economy/TweenManagerVet.h"
#include "vet/economy/UIManagerVet.h"

namespace Quillon::Extensions::DebugTools {

namespace {
enum class Where { Everywhere, ForPeople, ForPets };
using enum Where;

template <int speed>
void SetSpeed() {
    DeveloperMode::SetGameSpeed(speed);
}

// clang-format off: a row a key
constexpr struct {
    Key key;
    Where where;
    void (*act)();
} kKeys[] = {
    // ---- Riches
    {Key('h'), ForPeople, [] { Hospital().Wallet().UpdateCurrency(1000); }},
    {Key('h'), ForPets, [] { Hospital().Wallet().UpdateCurrency(5000); }},
    {Key('j'), Everywhere, [] { Hospital().Wallet().UpdateGem(1000); }},
    {Key('k'), ForPets, [] { CurrencyManagerVet::Instance()->Start2xMoney(90); }},
    // ---- Progress
    {Key::Up, ForPeople, [] { ProgressManager::Instance()->AddStar(5); }},
    {Key('q'), Everywhere, [] {  // a third of the season's next prize
        if (auto* season = HealingJourneyManager::Instance()) season->AddXP(season->RequiredXP() / 3);
    }},
    {Key('u'), Everywhere, [] {
        if (auto* cabin = CharacterManager::Instance()) cabin->UnlockLotteryCharacter(PlayableCharacters::kHunter);
    }},
    {Key('g'), ForPeople, [] {  // somebody asks for the fifth department
        if (auto* customer = CustomerIndicator::Instance()) customer->StartCustomerIndicator(4);
    }},
    // ---- The speed of the game
    {Key('1'), Everywhere, SetSpeed<1>},
    {Key('3'), Everywhere, SetSpeed<3>},
    {Key('5'), Everywhere, SetSpeed<5>},
    {Key('8'), Everywhere, SetSpeed<8>},
    {Key('0'), Everywhere, SetSpeed<20>},
    {Key('9'), ForPeople, [] { DeveloperMode::SetGameSpeed(Clock::Get().Scale() - 0.1); }},
    // ---- Prizes that fly, without their worth
    {Key('c'), ForPets, [] { TweenManagerVet::Instance()->TestCollect(); }},
    {Key('b'), ForPets, [] { UIManagerVet::Instance()->GemCollectUIEffect(5, true); }},
    {Key('n'), ForPets, [] { UIManagerVet::Instance()->GemCollectUIEffect(5, false); }},
    {Key('k'), ForPets, [] { UIManagerVet::Instance()->MissionGemCollectUIEffect(5); }},
    {Key::Space, ForPets, [] { UIManagerVet::Instance()->GemCollectUIEffect(50, false); }},
    // ---- Views
    {Key('a'), Everywhere, [] { Hospital().Camera().TellGapToNewThing(); }},
};
// clang-format on
}  // namespace

void DeveloperKeys::OnFrame() {
    if (Input::PressedKeys().empty()) return;
    Where here = Hospital().Index() == kVeterinaryHospital ? ForPets : ForPeople;
    for (const auto& one : kKeys)
        if ((one.where == Everywhere || one.where == here) && Input::IsKeyDown(one.key)) one.act();
}

}  // namespace Quillon::Extensions::DebugTools
