/*
 * Takes the tooth pack off the room's first patient, then lets a copy of the tooth appear at the
 * tongs, rise and shrink away. The copy is made once and reused, so each run first resets its
 * parent, place, turn and size.
 */
#include "rooms/props/DentalRemoveOperation.h"

#include "floor/Patient.h"
#include "rooms/Room.h"
#include "services/BetterWaitForSeconds.h"

Routine DentalRemoveOperation::Remove() {
    Room* room = Object().GetInParents<Room>();
    if (room && !room->currentPatient.empty() && room->currentPatient[0])
        static_cast<Patient&>(*room->currentPatient[0]).Look().extras &= ~FigureLook::ToothPack;
    if (removePartVFX) removePartVFX->Play();
    if (!DentalTemplate || !MachineParentTransform) co_return;

    if (!tooth) tooth = DentalTemplate->Clone(MachineParentTransform.Get());
    tooth->SetParent(MachineParentTransform.Get());
    tooth->SetLocalPosition({0, 0, 0});
    tooth->SetRotation({1, 0, 0, 0});
    tooth->SetLocalScale(1);
    tooth->Show();
    co_await BetterWaitForSeconds::Wait(0.5f);
    // Checked again after each wait, since the tooth may have gone meanwhile.
    if (!tooth) co_return;
    tooth->SetParent(nullptr);
    co_await MoveTo(*tooth, Axis::Y, 0.8f, 0.5);
    if (!tooth) co_return;
    co_await ScaleTo(*tooth, 0, 0.2).With(Ease::InOutBack);
    if (tooth) tooth->Hide();
}
