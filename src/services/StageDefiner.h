// Marks which stage of the hospital the objects below it belong to.
#pragma once
#include "engine/SceneObject.h"

class StageDefiner final : public Component {
public:
    explicit StageDefiner(int stageID = 0) : stageID(stageID) {}
    int stageID;

    // Of the nearest marker above the object; `none` where there is no marker.
    static int Of(const SceneObject& object, int none = 0) {
        StageDefiner* marker = object.GetInParents<StageDefiner>();
        return marker ? marker->stageID : none;
    }
};
