// Changes of the patient's body by a treatment. Each is prepared when the patient lies down and runs
// only while somebody works; what follows on it runs on by itself.
#include <cmath>

#include "engine/drawing/ModelView.h"
#include "engine/drawing/Particles.h"
#include "floor/Patient.h"
#include "people/Figure.h"
#include "rooms/Room.h"
#include "rooms/SurgeryPoint.h"
#include "services/Pool.h"

namespace {

// From the patient's first body (0) to the wished one (1).
Tween ChangeBody(Patient& patient, float from, float to, double seconds) {
    // Runs on the patient's own tween; the shares handed over may pass 1, as the swelling below
    // does.
    return TweenValue(patient, from, to, seconds, [&patient](float share) { patient.ShowTreatment(share); });
}

// The places are offsets added to the patient's position without turning them, so they don't
// follow a rotated patient. Each ring goes back to the pool 0.75 seconds after it was placed.
void ShowRings(Patient& patient, std::initializer_list<Vector3> places) {
    for (Vector3 place : places) {
        SceneObject* ring = Pool::Borrow("Ring");
        // When the pool has no ring to lend, the remaining places get none either.
        if (!ring) return;
        ring->SetPosition(patient.Object().Position() + place);
        if (auto* particles = ring->Get<Particles>()) particles->Play();
        Pool::Instance()->SendBackAfterTime(ring, 0.75f);
    }
}

Tween ChangeColor(ModelView& view, Color to, double seconds) {
    return TweenField(view, view.tint, to, seconds);
}

}  // namespace

void SurgeryPoint::SetBreastTween(Patient& patient) {
    // Cleared before the tween is built, because Treatment::EnlargeBreast waits on this flag right
    // after the call and would otherwise pass on the value left by the patient before.
    tweenEndBreast = false;
    ClothTween = ChangeBody(patient, 0, 1, 0.5)
                     .Then([this, who = Ref<Patient>(patient)] {
                         // The rings need the patient, the flag does not: it is set even when the
                         // patient is gone, so a wait on it still ends.
                         if (who) ShowRings(*who, {{0.125f, 0.75f, 0.15f}, {-0.125f, 0.75f, 0.15f}});
                         tweenEndBreast = true;
                     })
                     .Paused();
}

void SurgeryPoint::SetBootyTween(Patient& patient) {
    lastPatient = patient;
    tweenEndBigButt = false;
    // Empties what an earlier treatment may have left in these two handles, so that nothing old
    // can be played along with ClothTween.
    ClothTween2 = {}, hairSeq = {};
    // Grows well past the wish, and settles.
    constexpr float kSwollen = 1.6f;
    // Share 0 to 1.6 in one second, then back from 1.6 to 1 in half a second, so the flag comes
    // after 1.5 seconds of tweening. OutBack shoots briefly past even 1.6 before it returns there.
    ClothTween = ChangeBody(patient, 0, kSwollen, 1)
                     .With(Ease::OutBack)
                     .Then([this, who = Ref<Patient>(patient)] {
                         if (!who) return;
                         // Neither paused nor kept in a member: once the swelling is over, the
                         // settling can't be held up by pausing ClothTween.
                         ChangeBody(*who, kSwollen, 1, 0.5).Then([this, who] {
                             if (who) ShowRings(*who, {{0.2f, 0.85f, -0.6f}, {-0.2f, 0.85f, -0.6f}});
                             tweenEndBigButt = true;
                         });
                     })
                     .Paused();
}

// The patient is drawn over the mat to its other end, and rocked on the way.
void SurgeryPoint::SetPTRoomTween(Patient& patient, bool rightRoom) {
    tweenEndPTRoom = false;
    constexpr float kRocking = 0.3f;  // radians
    Vector3 way{rightRoom ? 2 : -2, 0, 0};
    Ref<SceneObject> board = parentRoom ? parentRoom->currentRoom.therapyBoard : nullptr;
    // Work already done shortens the time, not the way: with progress at 0.25 the patient still
    // covers both units, but in 0.75 seconds. The starting position is taken now, when the tween
    // is prepared, and not when it first plays.
    PTRoomTween = TweenValue(patient, 0.0f, 1, 1 - work.progress,
                             [&patient, board, way, from = patient.Object().Position()](float share) {
                                 Vector3 place = from + way * share;
                                 patient.Object().SetPosition(place);
                                 // The board gets exactly the patient's position, so whatever
                                 // distance there was between them is gone at the first step.
                                 if (board) board->SetPosition(place);
                                 // Two full swings: share 0.125 gives the sine of half pi and a
                                 // roll of 0.3, share 0.375 gives -0.3. At share 1 the sine is
                                 // back at about zero, so the patient ends level.
                                 patient.figure->motion.roll = kRocking * std::sin(share * 4 * float(M_PI));
                             })
                      .With(Ease::Linear)
                      .Then([this] { tweenEndPTRoom = true; })
                      .Paused();
}

void SurgeryPoint::SetMassageTween(Patient& patient) {
    // Shares its flag and ClothTween with SetBreastTween, so one surgery point can have only one
    // of the two prepared at a time.
    tweenEndBreast = false;
    // The back gives way under the hands, four times.
    auto knead = [who = Ref<Patient>(patient)](float pressure) {
        // Pressure 0.7 widens the girth to 1.084, and pressure 0 brings it back to 1.
        if (who) who->Look().girth = 1 + 0.12f * pressure;
    };
    // Only this half second depends on somebody working. The kneading is scheduled when it has run
    // out and then goes on without the hands.
    ClothTween = Countdown(*this, 0.5)
                     .Then([this, knead] {
                         float from = 0;
                         double after = 0;
                         // Each step starts from the pressure where the last one ended: 0 to 0.7,
                         // to 0.3, to 0.7 and to 0, starting at 0, 0.25, 0.5 and 0.75 seconds. The
                         // list has to end with 0, or the body would stay widened.
                         for (float to : {0.7f, 0.3f, 0.7f, 0.0f}) {
                             TweenValue(*this, from, to, 0.25, knead).After(after);
                             from = to, after += 0.25;
                         }
                         // By now the delay has added up to one second, which is when the last
                         // step ends.
                         CallLater(after, [this] { tweenEndBreast = true; });
                     })
                     .Paused();
}

void SurgeryPoint::SetMassageMaskTween(Patient& patient) {
    tweenEndMask = false;
    MaskTween = Countdown(*this, 0.25)
                    .Then([this, who = Ref<Patient>(patient)] {
                        if (who) who->Look().extras |= FigureLook::Mask, who->TurnOver(false, 0.4);
                        // Treatment::Massage waits for this flag before it takes the mask off
                        // again.
                        CallLater(1, [this] { tweenEndMask = true; });  // until it is dry
                    })
                    .Paused();
}

void SurgeryPoint::SetHairRemoval(Patient& patient) {
    tweenEndHairRemoval = false;
    bool isMan = patient.currentPatientType.gender;
    // With isMan set, one second covers the whole change. Otherwise the paused tween stops at 0.5
    // and a second one, which starts by itself, does the rest, so the flag comes after two
    // seconds.
    HairRemovalTween = ChangeBody(patient, 0, isMan ? 1 : 0.5f, 1)
                           .Then([this, isMan, who = Ref<Patient>(patient)] {
                               if (isMan || !who)
                                   tweenEndHairRemoval = true;
                               else
                                   ChangeBody(*who, 0.5f, 1, 1).Then([this] { tweenEndHairRemoval = true; });
                           })
                           .Paused();
}

void SurgeryPoint::BotoxSkinChanger(Patient& patient) {
    tweenEndBotox = false;
    // One share drives both the patient and the box, whose blend shape counts to 100: share 0.4
    // sets its weight to 40.
    botoxTween = TweenValue(patient, 0.0f, 1, 1, [this, &patient](float share) {
                     patient.ShowTreatment(share);
                     if (botoxBoxMesh) botoxBoxMesh->SetBlendShape(0, share * 100);
                 }).Then([this] {
                       tweenEndBotox = true;
                   }).Paused();
}

// A bath of milk: clothes off on the way in, young again on the way out.
void SurgeryPoint::AntiAgingMilkShower(Patient& patient) {
    tweenEndAntiAging = isNaked = false;  // whoever bathed before may have been called away
    // The amount is the weight of the milk's blend shape and also the clock for the steps below.
    milkTween = TweenValue(patient, 0.0f, 100, 0.8, [this, &patient](float amount) {
                    if (milkMesh) milkMesh->SetBlendShape(0, amount);
                    // isNaked makes this happen once, though several frames may fall between 10
                    // and 20.
                    if (amount > 10 && amount < 20 && !isNaked) {
                        isNaked = true;
                        patient.TowelActive(true);
                    }
                    // Amount 15 puts the towel on and sets isNaked, 50 returns here, and 92 clears
                    // isNaked and shows the treated body. At 95 isNaked is false again, so the
                    // effect isn't started twice.
                    if (amount <= 90 || !isNaked) return;
                    isNaked = false;
                    if (antiAgingProcessVFX) antiAgingProcessVFX->Play();
                    patient.ShowTreatment(1);
                }).Then([this] {
                      tweenEndAntiAging = true;
                  }).Paused();
}

void SurgeryPoint::DrainMilk() {
    // Starts from a full bath, whatever weight the mesh has now, and runs at once without being
    // paused.
    if (milkMesh)
        TweenValue(*milkMesh, 100.0f, 0, 0.6, [milk = milkMesh](float amount) {
            if (milk) milk->SetBlendShape(0, amount);
        });
}

// Bares the head at the first station; the wrap goes on the same hat field when
// SetHairImplantTween has finished.
void SurgeryPoint::HairImplantProgress1(Patient& patient) { patient.Look().hat = FigureLook::Hat::None; }

void SurgeryPoint::SetHairImplantTween(Patient& patient) {
    // Half of the change in the paused tween, half in the one that follows, each taking half a
    // second.
    hairSeq = ChangeBody(patient, 0, 0.5f, 0.5)
                  .Then([who = Ref<Patient>(patient)] {
                      if (!who) return;
                      ChangeBody(*who, 0.5f, 1, 0.5).Then([who] {
                          if (who) who->Look().hat = FigureLook::Hat::HairWrap;  // until they are home
                      });
                  })
                  .Paused();
}

void SurgeryPoint::SetColorATween() {
    // With nothing to color the step counts as done at once, so a wait for it can't hang.
    tweenEndColorA = !endSkinRenderer;
    // Like the way over the mat, the coloring takes only what is left of the work: 0.25 seconds at
    // progress 0.75.
    if (endSkinRenderer)
        colorTween = ChangeColor(*endSkinRenderer, targetColor, 1 - work.progress)
                         .Then([this] { tweenEndColorA = true; })
                         .Paused();
}

void SurgeryPoint::DermaColorATween() {
    // Both handles are emptied first, since the code below may return early or find no second
    // glass, and an old tween would then stay in place.
    colorTween = colorTween1 = {};
    // The first glass is used if there are glasses, otherwise the skin itself. Only this tween
    // sets the flag; the second glass takes the same second alongside it.
    Ref<ModelView> first = glasses.empty() ? endSkinRenderer : glasses[0];
    tweenEndColorA = !first;
    if (!first) return;
    colorTween = ChangeColor(*first, targetColor, 1).Then([this] { tweenEndColorA = true; }).Paused();
    if (glasses.size() > 1 && glasses[1]) colorTween1 = ChangeColor(*glasses[1], targetColor, 1).Paused();
}

void SurgeryPoint::DermaColorReset() {
    if (glasses.empty() && endSkinRenderer) ChangeColor(*endSkinRenderer, defaultColor, 1);
    // Covers the same two glasses that DermaColorATween colors; further ones are left alone.
    for (size_t i = 0; i < std::min<size_t>(glasses.size(), 2); i++)
        if (glasses[i]) ChangeColor(*glasses[i], defaultColor, 0.5);
}

void SurgeryPoint::EndAnimation() {
    if (!endSkinRenderer) return;
    // The shapes are full after half a second while the tint takes a whole one; both start
    // together and nothing waits for them.
    TweenValue(*endSkinRenderer, 0.0f, 100, 0.5,
               [view = endSkinRenderer](float weight) { view->SetAllBlendShapes(weight); });
    ChangeColor(*endSkinRenderer, defaultColor, 1);
}
