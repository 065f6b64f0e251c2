// Customers who come to a place for one thing alone, past the reception: three when it opens for the first
// time, and then one by one.
#pragma once
#include "engine/Component.h"

class OwnCustomers {
protected:
    // `firstCame` is stored once the first three have been sent.
    Routine WelcomeCustomers(const char* firstCame, double every);
    virtual void InviteCustomer() = 0;  // nobody comes while the line is full

    ~OwnCustomers() = default;

private:
    Routine FirstTimeCustomers();
    Routine CustomerLoop(double every);
};
