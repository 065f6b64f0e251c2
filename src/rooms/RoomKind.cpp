#include "rooms/RoomKind.h"

#include <iterator>

#include "rooms/Bedside.h"
#include "rooms/Treatment.h"

namespace {

// clang-format off
const RoomKind kKinds[] = {
    {.name = "NormalRoom", .care = Care::Rest},
    {.name = "SurgeryRoom", .care = Care::Surgery},
    {.name = "PregnatRoom", .care = Care::Birth},
    {.name = "BreastRoom",
     .lieDown = &Bedside::LeanBack, .wakeUp = &Bedside::RiseFromChair,
     .restWithoutDoctor = 0, .sitWithoutDoctor = 0,
     .untilReady = 0.5f, .act = &Treatment::EnlargeBreast, .aftercare = &Treatment::CountImplant},
    {.name = "HairRoom", .stations = 2,
     .act = &Treatment::ImplantHair, .finish = &Treatment::RestartHairMachines},
    {.name = "BigButRoom", .stations = 2, .onFront = true,
     .restWithoutDoctor = 0, .rest = 0.15f, .sitWithoutDoctor = 0, .sit = 0.15f,
     .act = &Treatment::EnlargeBottom, .finish = &Treatment::LetGo},
    {.name = "AntiAgingRoom", .act = &Treatment::Rejuvenate, .finish = &Treatment::GrowYoung},
    {.name = "GenderTransformRoom",
     .act = &Treatment::ChangeGender, .aftercare = &Treatment::ShowOtherGender},
    {.name = "TanningRoom", .act = &Treatment::Tan},
    {.name = "HairRemovalRoom", .stations = 2, .act = &Treatment::RemoveHair},
    {.name = "PrimaryCareRoom",
     .lieDown = &Bedside::SlideOnCouch, .wakeUp = &Bedside::WakeRefreshed,
     .restWithoutDoctor = 0, .sitWithoutDoctor = 0,
     .untilReady = 0.5f, .act = &Treatment::SeeStars, .finish = &Treatment::Breathe},
    {.name = "PhysicalTherapyRoom",
     .wakeUp = &Bedside::WakeSlowly,
     .restWithoutDoctor = 0, .sitWithoutDoctor = 0, .sit = 0.075f, .goodbye = 3, .joy = "joy",
     .act = &Treatment::Exercise},
    {.name = "MaternityRoom", .care = Care::Birth,
     .lieDown = &Bedside::ClimbMaternityBed, .restWithoutDoctor = 0, .goodbye = 1.5f, .joy = "babyLove"},
    {.name = "PsychiatryRoom", .stations = 2,
     .lieDown = &Bedside::LieOnTalkingCouch, .finish = &Treatment::ClearMind},
    {.name = "PandemicRoom",
     .sitWithoutDoctor = 0, .sit = 0.2f, .goodbye = 3, .joy = "joy",
     .act = &Treatment::ClearAir},
    {.name = "ThematicSurgeryRoom", .restWithoutDoctor = 0, .rest = 0.4f, .goodbye = 4.75f, .joy = "joy"},
    {.name = "IntensiveCare",
     .restWithoutDoctor = 0, .rest = 0.2f, .goodbye = 2.25f, .joy = "joy",
     .act = &Treatment::StopMachines},
    {.name = "MassageRoom", .stations = 3, .onFront = true, .act = &Treatment::Massage},
    {.name = "LipsRoom", .act = &Treatment::EnlargeLips, .finish = &Treatment::ShowLips},
    {.name = "DentalRoom", .stations = 2,
     .lieDown = &Bedside::SitInChair, .untilReady = 0, .act = &Treatment::RepairTeeth},
    {.name = "Dermatology", .stations = 2, .act = &Treatment::HealSkin},
    {.name = "Botox", .stations = 2, .act = &Treatment::SmoothSkin},
};
// clang-format on
static_assert(std::size(kKinds) == Room::kKindCount);

}  // namespace

const RoomKind& RoomKind::Of(int kind) {
    return kKinds[kind >= 0 && kind < Room::kKindCount ? kind : Room::NormalRoom];
}
