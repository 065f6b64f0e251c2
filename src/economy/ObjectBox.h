// New furniture comes as a present: a parcel lands, opens with confetti, and the thing hops out to its place.
// Only the first time; later it simply stands there.
#pragma once
#include "engine/SceneObject.h"

class ObjectBox final : public Component {
public:
    float delay = 0;  // seconds more before the parcel opens

    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;

private:
    Routine Unpack();
    void SendParcelBack();

    Vector3 place{0}, size{1};
    bool isNew = true;
    Ref<SceneObject> parcel;  // while it is being unpacked
};
