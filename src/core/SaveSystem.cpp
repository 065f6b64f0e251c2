#include "core/SaveSystem.h"

#include "services/EventManager.h"
#include "services/Reward.h"

void SaveSystem::OnCreated() {
    BecomeInstance();
    SaveBase::OnCreated();
}

FirstGrants SaveSystem::Grants() const {
    Reward first = Reward::For("hospital_" + std::to_string(StateID));
    return {
        .money = first.money, .gems = first.gems, .boosterSpawnIndex = StateID == kMedicalHospital ? 1 : 0};
}

void SaveSystem::ReportFirstMoney(int money) const {
    EventManager::IncomeTransactionEvent(
        "Money", money, money, "AddMoney",
        StateID == kMedicalHospital ? "FirstMoneyThematic" : "FirstMoneyBeauty");
}
void SaveSystem::ReportFirstGems(int gems) const {
    EventManager::IncomeTransactionEvent("Gem", gems, gems, "AddGem", "FirstMoneyThematic");
}
void SaveSystem::ReportFirstAmmo(int ammo) const {
    EventManager::IncomeTransactionEvent("Weapon", ammo, ammo, "GhostHunting", "FirstEventAmmo");
}

void SaveSystem::SavePosition(std::string_view name, float x, float y, float z) const {
    Store().SetFloat(Key("X").append(name), x);
    Store().SetFloat(Key("Y").append(name), y);
    Store().SetFloat(Key("Z").append(name), z);
}

Vector3 SaveSystem::LoadPosition(std::string_view name) const {
    if (!Store().Has(Key("X").append(name))) return Vector3(-1);
    return {Store().GetFloat(Key("X").append(name)), Store().GetFloat(Key("Y").append(name)),
            Store().GetFloat(Key("Z").append(name))};
}
