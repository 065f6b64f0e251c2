// What the player carries in the medical and the beauty hospital, and who needs it.
#pragma once
#include <vector>

#include "mechanics/HandStackBase.h"
#include "stations/HairDyeStation.h"

class Animator;
class Button;
class Image;
class ItemStation;
class Particles;
class XRayCabin;

class PlayerStorageManage : public HandStackBase, public Single<PlayerStorageManage> {
public:
    Ref<Animator> animator;
    Ref<SceneObject> VacuumHandStorangeTransform;  // where the stack goes while the vacuum cleaner is out
    float checkCooldown = 15;                      // seconds before the player is told who needs the load
    Ref<XRayCabin> cachedCabin;
    Ref<SceneObject> dropInfoButton;
    Ref<Image> itemImage;
    bool showing = false;
    std::vector<Ref<ItemStation>> itemStations;
    std::vector<Ref<Particles>> dyeParticles;
    DyeType currentDye = DyeType::Null;
    Ref<SceneObject> currentDyeTransform;
    std::vector<DyeType> playerDyeHistory;
    std::vector<Ref<XRayCabin>> allXrayCabins;
    Ref<SceneObject> indicatorSpriteObjects[2];  // for supplies, for batteries
    Ref<SceneObject> indicatorTransform;
    bool showingTarget = false;

    void CarryForBooster(bool isActive, SceneObject* carryTransform);
    void VacuumStorongePosition(bool vacum);

    // ---- Hair dye
    void PlayerTakedDye(DyeType dyeType);
    void AddDyeToHistory(DyeType dyeType) { playerDyeHistory.push_back(dyeType); }
    void PlayerDropedDye();
    bool PlayerHasDye() const;
    bool PlayerHasSameDye(DyeType dyeType) const;
    bool PlayerHasBlackDye() const { return currentDye == DyeType::BlackDye; }
    void RemoveDyeIfExist();
    SceneObject* GetDyeFromPlayer();
    void BlowDyeParticle(DyeType dypeType, SceneObject& particleOrigin);

    // ---- Guides to the cabin that needs what is carried
    void CheckClosestItemNeededCabin(SceneObject* _item = nullptr);
    void CheckPlayerHasIndicatorItem(std::string_view name, XRayCabin& targetTabin);
    void SetIndicator(std::string_view itemName, XRayCabin& targetCabin, SceneObject& item);
    void CloseIndicator();
    void ShowDropPoint();
    int PlayerHasSpecialRoomItem() const;
    bool PlayerHasNotificatedItem(int itemTypeIndex) const;
    XRayCabin* ItemNeededCabin(int itemTypeIndex) const;

    void OnCreated() override;
};
