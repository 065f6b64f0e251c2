// The save layer of a hospital: its values and their keys.
#pragma once
#include <string>
#include <string_view>

#include "engine/Component.h"
#include "engine/StartOrder.h"
#include "engine/Store.h"
#include "mechanics/money/Currency.h"
#include "mechanics/progress/RunningHospital.h"

// The first belongings in a new hospital. Gems and tickets are shared: the first hospital
// entered decides.
struct FirstGrants {
    int money = 0, gems = 0, tickets = 0;
    int boosterSpawnIndex = 0;
};

// A hospital's own keys begin with its index: "0money". Everything shared by all three is stored under the
// bare name. Nothing is cached: every load reads the store, every save is kept at once.
class SaveBase : public Component {
public:
    static constexpr int kOrder = StartOrder::SavedGame;
    int StateID = 0;  // the hospital index in front of its keys

    std::string Key(std::string_view name) const { return std::to_string(StateID).append(name); }

    // ---- Balances: saved from the wallet, with what still flies there, and loaded by the wallet
    void SaveBalance(Currency currency) const;
    void SaveMoney() const { SaveBalance(Currency::Money); }
    void SaveGem() const { SaveBalance(Currency::Gems); }
    void SaveToken() const { SaveBalance(Currency::Tokens); }
    void SaveHearth() const { SaveBalance(Currency::Hearts); }
    void SaveTicket() const { SaveBalance(Currency::Tickets); }
    void SaveEventAmmo() const { SaveBalance(Currency::Ammunition); }
    void SaveEventAmmoMaterial() const { SaveBalance(Currency::Material); }
    int LoadMoney() const;
    int LoadGem() const;
    int LoadToken() const { return Store().GetInt("token"); }
    int LoadHearth() const { return Store().GetInt("hearth"); }
    int LoadTicket() const { return Store().GetInt("ticket", Grants().tickets); }
    int LoadEventAmmo() const;
    int LoadEventAmmMaterial() const { return Store().GetInt("eventAmmoMaterial"); }

    // ---- Progress
    void SaveLevel(int level) const { Store().SetInt(Key("level"), level); }
    int LoadLevel() const { return Store().GetCount(Key("level")); }
    // `oldCount`: the stars that ended the previous level. Every ten stars from there are a step of their
    // own.
    void SaveStar(float count, float oldCount) const;
    float LoadStar() const { return Store().GetFloat(Key("starCount")); }

    // ---- What was bought: pads, room upgrades and helper upgrades share one family of keys
    void SaveOwnership(std::string_view name, bool owned) const {
        Store().SetInt(Key("Own").append(name), owned);
    }
    bool LoadOwnership(std::string_view name) const { return Store().GetInt(Key("Own").append(name)) != 0; }
    void SaveRoomUpgrade(std::string_view name, bool owned) const { SaveOwnership(name, owned); }
    bool LoadRoomUpgrade(std::string_view name) const { return LoadOwnership(name); }
    void SaveHelperUpgrade(std::string_view name, bool owned) const { SaveOwnership(name, owned); }
    bool LoadHelperUpgrade(std::string_view name) const { return LoadOwnership(name); }

    // ---- Where the next ride and the next bag of money appear
    void SaveBoosterSpawnIndex(int index) const { Store().SetInt(Key("boosterSpawnIndex"), index); }
    int LoadBoosterSpawnIndex() const;
    void SaveMoneySpawnIndex(int index) const { Store().SetInt(Key("moneySpawnIndex"), index); }
    int LoadMoneySpawnIndex() const { return Store().GetCount(Key("moneySpawnIndex")); }

    // ---- A level's prize, until the player takes it. What is left is paid when the hospital closes, or it
    // would go to the purse of the next one; after a killed game at the next start.
    void KeepPrize(int money, int tokens) const;
    void PayKeptPrize() const;

    void CheckFirstTime() const;

    void OnCreated() override;
    void OnStarted() override { PayKeptPrize(); }
    void OnHidden() override { PayKeptPrize(); }

protected:
    struct PrizeKeys {
        const char *money, *tokens;
    };
    virtual PrizeKeys PrizeKey() const = 0;
    virtual FirstGrants Grants() const { return {}; }
    virtual void ReportFirstMoney(int money) const {}
    virtual void ReportFirstGems(int gems) const {}
    virtual void ReportFirstAmmo(int ammo) const {}

private:
    void FirstTimeValues() const;
};
