#include "mechanics/progress/SurgeryTutorialBase.h"

#include "mechanics/rooms/SurgeryPointBase.h"

void SurgeryTutorialBase::PointAt(const std::vector<Ref<SurgeryPointBase>>& points) {
    for (const auto& point : points) {
        if (point && !point->tutorialArrow)
            point->tutorialArrow.emplace(point->Object().Position(), kOverRing);
    }
}

void SurgeryTutorialBase::arrowDelete() {
    for (SurgeryPointBase* point : Object().AllBelow<SurgeryPointBase>(true)) point->tutorialArrow.reset();
}
