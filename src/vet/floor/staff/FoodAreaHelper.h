// The waiters of the food area.
#pragma once
#include <string_view>

#include "mechanics/staff/AreaStaff.h"

class FoodTableVet;
class Storage;

// Takes the order of one table, fetches the plates and serves them; a large order takes several ways. What is
// left over, because the player was quicker, goes to the next table. Empty shelves are waited for at the
// post.
class FoodAreaHelper final : public AreaStaff {
public:
    Ref<Storage> helperStorage;  // set by the scene: the plates in the hands

    Ref<FoodTableVet> tableToServe;       // last
    std::string ownershipName, prefName;  // under which the level is stored

    int CurrentFishCount() const;
    int CurrentSteakCount() const;
    std::string EventSource() const override { return "Waiter" + std::to_string(index); }
    const char* Kind() const override { return "Waiter"; }

    void OnCreated() override;

protected:
    const StaffSettings& Settings() const override;
    std::string LevelKey() const override { return prefName; }
    bool FindJob() override;
    Routine SetOut() override;
    Vector3 JobPlace() const override;
    bool IsJobOpen() const override;
    Routine Work() override;
    void EndJob() override;

private:
    int Carried(std::string_view dish) const;
    bool CanServe(const FoodTableVet& table) const;
    Routine TakeFood(std::string_view dish);
    void Carry();
};
