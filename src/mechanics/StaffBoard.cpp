#include "mechanics/StaffBoard.h"

#include <algorithm>

#include "engine/Store.h"

Routine StaffBoard::OpenForWork() {
    co_await Seconds(1);
    NotifyHelpersForJob();
    co_await CheckPurchasedPremiums();
}

Routine StaffBoard::CheckPurchasedPremiums() {
    int count = Store().GetCount("purchasedPremiumHelpers", int(premiumHelpers.size()));
    for (int i = 0; i < count; i++) {
        co_await Seconds(0.5);
        if (auto& helper = premiumHelpers[size_t(i)]) helper->Show();
    }
}
