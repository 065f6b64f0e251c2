#include "mechanics/guests/OwnCustomers.h"

#include "engine/Store.h"

Routine OwnCustomers::WelcomeCustomers(const char* firstCame, double every) {
    if (Store().GetInt(firstCame) == 0) {
        co_await FirstTimeCustomers();
        Store().SetInt(firstCame, 1);
    }
    co_await CustomerLoop(every);
}

Routine OwnCustomers::FirstTimeCustomers() {
    constexpr int kFirst = 3;
    for (int i = 0; i < kFirst; i++) {
        InviteCustomer();
        co_await Seconds(1);
    }
}

Routine OwnCustomers::CustomerLoop(double every) {
    for (;;) {
        co_await Seconds(every);
        InviteCustomer();
    }
}
