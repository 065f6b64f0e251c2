#include "mechanics/progress/SurgeryTutorialBase.h"

#include <utility>

#include "mechanics/progress/GuideSteps.h"
#include "mechanics/rooms/SurgeryPointBase.h"
#include "services/Pool.h"

void SurgeryTutorialBase::PointAt(const std::vector<Ref<SurgeryPointBase>>& points) {
    for (const auto& point : points) {
        if (!point || point->tutorialArrow) continue;
        point->tutorialArrow = Pool::Borrow("Arrow");
        if (point->tutorialArrow)
            point->tutorialArrow->SetPosition(point->Object().Position() + kUp * kOverRing);
    }
}

void SurgeryTutorialBase::arrowDelete() {
    for (SurgeryPointBase* point : Object().AllBelow<SurgeryPointBase>(true))
        Pool::GiveBack(std::exchange(point->tutorialArrow, nullptr).Get());
}
