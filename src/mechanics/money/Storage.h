// A pile of things: in the player's hands, on a cart, in a bin, or notes at the desk. Things hop in, lie in
// slots, in columns or vanish, and hop on to the next pile. Whoever fills it asks first whether there is
// room.
#pragma once
#include <string>
#include <vector>

#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/Tween.h"

class Label;
class MoneyStorage;

class Storage final : public Component {
public:
    // From the bottom up. In a grid a place whose thing has left reads as none.
    std::vector<OwnRef<SceneObject>> storedObjects;
    int storedCount = 0;
    OwnRef<SceneObject> holder;  // what isn't in a grid lies below it
    int maxCapacity = 0;
    bool is_StorageMax = false;
    bool is_Player = false;  // the player feels what lands here
    bool is_Grid = false, is_vertical = false;
    bool carrysMissionItem = false;
    int pileSize = 0;                 // things in a column; 0: one column
    OwnRef<SceneObject> SpawnPoints;  // its children are the places of a grid
    bool playerIN = false;
    OwnRef<MoneyStorage> moneyStorage;
    OwnRef<SceneObject> emptyVisual, maxVisual;
    OwnRef<Label> storageInfoTM;
    std::string needText;  // shown while there is nothing

    // ---- In and out
    void Take(Ref<SceneObject> taken, bool isPileMoney = false);
    void Drop(Storage& _targetStorage);  // the topmost thing that the target takes
    // Takes out one thing and closes the gap; it stays where it is. None when it isn't here.
    Ref<SceneObject> Remove(const SceneObject& _object);
    Ref<SceneObject> RemoveTop();
    void SendBackAllObjects();
    void SendAllObjectsToPosition(const SceneObject& _transform);  // they fly there and are gone
    SceneObject* Top() const;                                      // none while it is empty
    int Count() const;                                             // of what lies here now

    // ---- After others moved its things
    void CheckStorage();
    void AdjustPositions();
    void CheckGridObjectExits();

    // ---- Flights
    Vector3 UpdatedPosition(const SceneObject& _object) const;  // its place in a column
    void MoveObject(SceneObject& t, Vector3 p, bool remove);
    void MoveToMoneyPile(SceneObject& t);
    void MoveObjectWorld(SceneObject& t, Vector3 p, bool remove);
    void TakeObjectWithGrid(SceneObject& _taken, bool isPileMoney);
    void TakeObjectWithHorizontal(SceneObject& _taken);
    void TakeObjectWithNormal(SceneObject& _taken);

    void OnStarted() override;
    void Describe(Report& report) const override;

private:
    int IndexOf(const SceneObject& object) const;
    void CloseGap(int from);
    Tween::Callback Landing(SceneObject& object, bool remove);
    void ShowCount(int count);
};
