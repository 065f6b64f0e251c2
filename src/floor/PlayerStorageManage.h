// The player's hands in the medical and the beauty hospital, and the places that need what they hold.
#pragma once
#include <vector>

#include "mechanics/player/HandStackBase.h"
#include "stations/HairDyeStation.h"

class ItemStation;
class Particles;
class XRayCabin;

// Two guides lead a player with supplies to a cabin that lacks them: an arrow beside the player, and after a
// while a button that shows the way.
class PlayerStorageManage : public HandStackBase, public Single<PlayerStorageManage> {
public:
    std::vector<Ref<ItemStation>> itemStations;
    std::vector<Ref<XRayCabin>> allXrayCabins;

    // ---- Hair dye: the colours that were mixed into the bottle
    DyeType currentDye = DyeType::Null;
    Ref<SceneObject> currentDyeTransform;
    std::vector<DyeType> playerDyeHistory;
    std::vector<Ref<Particles>> dyeParticles;  // by colour
    void PlayerTakedDye(DyeType dyeType);
    void AddDyeToHistory(DyeType dyeType) { playerDyeHistory.push_back(dyeType); }
    void PlayerDropedDye();
    bool PlayerHasDye() const { return FindCarried("HairDye"); }
    bool PlayerHasSameDye(DyeType dyeType) const;
    bool PlayerHasBlackDye() const { return currentDye == DyeType::BlackDye; }
    void RemoveDyeIfExist();
    Ref<SceneObject> GetDyeFromPlayer();
    void BlowDyeParticle(DyeType dypeType, const SceneObject& particleOrigin);

    // ---- The arrow, in the medical hospital only
    Ref<SceneObject> indicatorSpriteObjects[2];  // for supplies, for batteries
    Ref<SceneObject> indicatorTransform;         // points along its z axis
    bool showingTarget = false;
    void CheckClosestItemNeededCabin(SceneObject* _item = nullptr);
    void CheckPlayerHasIndicatorItem(std::string_view name, XRayCabin& targetTabin);
    void SetIndicator(std::string_view itemName, XRayCabin& targetCabin, SceneObject& item);
    void CloseIndicator();

    // ---- Who needs what is carried
    int PlayerHasSpecialRoomItem() const;  // -1: nothing that a station gives
    bool PlayerHasNotificatedItem(int itemTypeIndex) const;
    XRayCabin* ItemNeededCabin(int itemTypeIndex) const;

    void OnCreated() override;
    void OnStarted() override;
    void Describe(Report& report) const override;

protected:
    std::string_view CarriedSupplies() const override;
    CabinBase* DryCabinFor(std::string_view item) const override;

private:
    Ref<SceneObject> TakeOut(SceneObject* object);
    bool MayPoint() const;
    Routine PointAtCabin(Ref<XRayCabin> cabin, Ref<SceneObject> item);
};
