// Arrows over the places where the player can operate, the first time that somebody waits there.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class SurgeryPointBase;

// Stands on a room. A point gives its arrow back when somebody begins to work there.
class SurgeryTutorialBase : public Component {
public:
    void arrowDelete();  // the room is rebuilt

protected:
    static void PointAt(const std::vector<Ref<SurgeryPointBase>>& points);
};
