#include "extensions/PiggyBank/PiggyBankAnalytics.h"

#include "extensions/PiggyBank/PiggyBankController.h"
#include "services/EventManager.h"

namespace Quillon::Extensions::PiggyBank {

namespace {
using Bank = PiggyBankController;

template <class... More>
void Tell(std::string_view name, const More&... more) {
    EventManager::OnEvent({name,
                           {{"missionID", EventManager::GetMissionID()},
                            {"piggyBankOfferId", Bank::CurrentPiggyBank().id},
                            {"piggyBankOfferIndex", Bank::Index()},
                            {"piggyBankCurrencyAmount", Bank::Amount()},
                            {"piggyBankCurrencyCapacity", Bank::CurrentPiggyBank().capacity},
                            more...}});
}
}  // namespace

void PiggyBankAnalytics::OnCreated() {
    using Detail = GameEvent::Detail;
    Bank::OnStarted.Add(this, [] { Tell("piggyBankStarted"); });
    Bank::OnReady.Add(this, [] { Tell("piggyBankReady"); });
    Bank::OnFull.Add(this, [] { Tell("piggyBankFull"); });
    Bank::OnPurchased.Add(this, [](float) { Tell("piggyBankClaimed"); });
    Bank::OnLost.Add(this, [] { Tell("piggyBankLost"); });
    Bank::OnProgressed.Add(this, [](float gems, const std::string& source) {
        Tell("piggyBankProgressed", Detail{"piggyBankCurrencyGainedAmount", gems},
             Detail{"piggyBankCurrencyGainedSource", source});
    });
    Bank::OnPopupOpened.Add(this, [](const std::string& source) {
        Tell("piggyBankPopupOpened", Detail{"piggyBankPopupSource", source});
    });
}

}  // namespace Quillon::Extensions::PiggyBank
