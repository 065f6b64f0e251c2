/*
 * Pairs the names of prop methods with pointers to them, so that a call known only by its text can
 * reach the right class and method. The macro makes each pair, and one function holds the whole
 * table.
 */
#include "rooms/props/PropOperations.h"

#include "rooms/props/AnimatorClosed.h"
#include "rooms/props/ClosedAnimationEvent.h"
#include "rooms/props/DentalLaser.h"
#include "rooms/props/DentalRemoveOperation.h"
#include "rooms/props/DocHelperRotate.h"
#include "rooms/props/DrPriceAnimationEvents.h"
#include "rooms/props/MakeUpRobot.h"
#include "rooms/props/NurseSyringe.h"
#include "rooms/props/buttRobotAnimationScript.h"

// Takes text and pointer from one word, so they can't differ: OPERATION(MakeUpRobot, Dust) becomes
// {"Dust", &MakeUpRobot::Dust}. Renaming a method therefore renames its operation too.
#define OPERATION(Class, name) {#name, &Class::name}

void KnowPropOperations() {
    // Static, so the entries are set up once and outlive the call, however often it is made.
    static const ClipOperation operations[] = {
        OPERATION(buttRobotAnimationScript, leftBootyWaveAnim),
        OPERATION(buttRobotAnimationScript, rightBootyWaveAnim),
        OPERATION(DentalLaser, PlayLaser),
        OPERATION(DentalLaser, StopLaser),
        OPERATION(DentalRemoveOperation, RemoveDentalFromPatient),
        OPERATION(DocHelperRotate, RotateHelperToWriteAnim),
        OPERATION(DocHelperRotate, ResetRotateHelper),
        OPERATION(MakeUpRobot, Dust),
        OPERATION(MakeUpRobot, Shower),
        OPERATION(NurseSyringe, PlaySyringeAnim),
        OPERATION(NurseSyringe, SyringeOn),
        OPERATION(NurseSyringe, SyringeOff),
        OPERATION(NurseSyringe, resetSyringe),
        OPERATION(DrPriceAnimationEvents, PanelStart),
        OPERATION(DrPriceAnimationEvents, PanelDrop),
        OPERATION(DrPriceAnimationEvents, PanelTake),
        OPERATION(DrPriceAnimationEvents, IKActive),
        OPERATION(DrPriceAnimationEvents, IKDisable),
        OPERATION(DrPriceAnimationEvents, ParticlePlay),
        OPERATION(DrPriceAnimationEvents, ParticleStop),
        OPERATION(ClosedAnimationEvent, Closed),
        OPERATION(AnimatorClosed, AnimatorClose),
    };
    (void)operations;
}
