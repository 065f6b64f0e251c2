#include "emergency/EmergencyIndicator.h"

#include "emergency/EmergencyBed.h"
#include "engine/Tween.h"
#include "mechanics/player/HandStackBase.h"
#include "mechanics/player/PlayerBase.h"

void EmergencyIndicator::SetIndicator(int kit, EmergencyBed& bed) {
    CloseIndicator();  // ends the way to another bed
    for (int i = 0; i < indicatorSpriteObjects->ChildCount(); i++)
        indicatorSpriteObjects->Child(i)->SetActive(i == kit);
    Object().Show();
    Run(Follow(bed, EmergencyItemStation::kKits[kit]));
}

Routine EmergencyIndicator::Follow(Ref<EmergencyBed> bed, const char* kit) {
    while (bed && bed->IsCalling() && Hospital().Hand().FindCarried(kit)) {
        Vector3 feet = Hospital().Player().Object().Position(), way = bed->dropPoint->Position() - feet;
        Object().SetPosition({feet.x, 0, feet.z});
        way.y = 0;
        if (glm::length(way) > 0.1f) Object().SetRotation(LookAlong(way));
        co_await NextFrame();
    }
    CloseIndicator();
}
