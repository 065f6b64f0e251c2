// Keeps the cabins of the medical and the beauty hospital supplied.
#pragma once
#include "mechanics/LoaderBase.h"

class ItemStation;
class Trash;
class XRayCabin;
class XRayRoom;

// Fetches a full stack of what a cabin needs, and brings one thing to each visit. What nobody needs any more
// goes into the bin before the loader rests. An empty store is waited for at home, not in front of it.
class Loader final : public LoaderBase {
public:
    // ---- What the scene sets
    std::vector<Ref<ItemStation>> stationList;
    Ref<Trash> _trash;
    Ref<SceneObject> money;       // a sign over the head of whoever rests
    Ref<SceneObject> waitPoint;   // where it rests; none: where it first stood
    Ref<SceneObject> roomObject;  // opens with the first walk to the store

    // ---- What goes on
    Ref<ItemStation> itemStation;  // of the present job
    Ref<XRayRoom> lastRoom;        // served last, and not left yet

    ItemStation* SelectItemStationForJob(const XRayCabin& cabin) const;

    void OnCreated() override;
    void Describe(Report& report) const override;

protected:
    const StaffSettings& Settings() const override;
    bool FindJob() override;
    Routine SetOut() override;
    Vector3 JobPlace() const override;
    bool IsJobOpen() const override;
    Routine Work() override;
    Routine GoToWait() override;
    void Rest() override;

private:
    bool CanServe(const XRayCabin& cabin) const;
    Routine GoToCheckPoint(int stage);
    Routine TakeLoadItem();
    Routine GoTrash();
    void openMoney();
    void closeMoney();

    Ref<XRayCabin> cabin;  // the job
    bool isFirst = true;   // the first store takes a moment to open
};
