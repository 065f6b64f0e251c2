#include "floor/PatientAnimatonsTrigger.h"

#include "engine/Animator.h"
#include "engine/Clock.h"
#include "engine/drawing/ModelView.h"
#include "engine/drawing/Particles.h"
#include "people/Figure.h"

namespace {
using Trigger = PatientAnimatonsTrigger;
const ClipOperation kOperations[] = {
    {"OpenCandles", &Trigger::OpenCandles},
    {"CloseCandles", &Trigger::CloseCandles},
    {"MeditationVFXPsychiatry", &Trigger::MeditationVFXPsychiatry},
    {"BaloonPsychiatry", &Trigger::BaloonPsychiatry},
    {"SweatPsychiatry", &Trigger::SweatPsychiatry},
    {"StopSweatPsychiatry", &Trigger::StopSweatPsychiatry},
    {"Vomiting", &Trigger::Vomiting},
    {"ShakeScretcher", &Trigger::ShakeScretcher},
    {"pipeOpen", &Trigger::pipeOpen},
    {"pipeClose", &Trigger::pipeClose},
    {"OpenBalon", &Trigger::OpenBalon},
    {"BaloonUpp", &Trigger::BaloonUpp},
    {"FlyBaloon", &Trigger::FlyBaloon},
    {"CloseBalon", &Trigger::CloseBalon},
};

void Begin(const Ref<Particles>& effect) {
    if (effect) effect->Play();
}
void End(const Ref<Particles>& effect) {
    if (effect) effect->Stop();
}
}  // namespace

void PatientAnimatonsTrigger::OnShown() { Shake = true; }

void PatientAnimatonsTrigger::OnCloned() { asterixTween = {}; }

void PatientAnimatonsTrigger::TidyUp() {
    isAnimating = false;
    asterixTween.Kill();
    for (auto* effect : {&PsychiatrySweatVFX, &meditationVFX, &baloonVFX, &vomitParticle, &glowParticle})
        End(*effect);
    CloseCandles();
    if (pipe) {
        KillTweens(*pipe);
        pipe->Hide();
    }
    if (baloon) CloseBalon();
}

// ---- Psychiatry

void PatientAnimatonsTrigger::OpenCandles() {
    for (const auto& candle : candlesPsychiatry) {
        if (!candle) continue;
        candle->Show();
        ScaleTo(*candle, 1, 0.1);
    }
}

void PatientAnimatonsTrigger::CloseCandles() {
    for (const auto& candle : candlesPsychiatry)
        if (candle && candle->IsActiveSelf()) ScaleTo(*candle, 0, 0.1).Then([candle] { candle->Hide(); });
}

void PatientAnimatonsTrigger::MeditationVFXPsychiatry() { Begin(meditationVFX); }
void PatientAnimatonsTrigger::BaloonPsychiatry() { Begin(baloonVFX); }
void PatientAnimatonsTrigger::SweatPsychiatry() { Begin(PsychiatrySweatVFX); }
void PatientAnimatonsTrigger::StopSweatPsychiatry() { End(PsychiatrySweatVFX); }

// ---- Bad moments

void PatientAnimatonsTrigger::Vomiting() { Run(VomitTwice()); }

Routine PatientAnimatonsTrigger::VomitTwice() {
    for (int i = 0; i < 2; i++) {
        Begin(vomitParticle);
        co_await Seconds(0.3);
    }
}

void PatientAnimatonsTrigger::ShakeScretcher() {
    if (!Shake) return;
    constexpr struct Shake kTrembling{.strength = Vector3(7.5f), .isHarmonic = true};
    ShakeRotation(Object(), 0.4, kTrembling);
    if (Scretcher) ShakeRotation(*Scretcher, 0.4, kTrembling);
}

// ---- Breathing test

void PatientAnimatonsTrigger::pipeOpen() {
    if (!pipe) return;
    // Its size is read once, since closing leaves none of it.
    if (pipeSize == Vector3(0)) pipeSize = pipe->LocalScale();
    pipe->SetLocalScale(0);
    pipe->Show();
    ScaleTo(*pipe, pipeSize, 0.25).With(Ease::OutBack);
}

void PatientAnimatonsTrigger::pipeClose() {
    if (!pipe) return;
    ScaleTo(*pipe, 0, 0.25).With(Ease::InBack).Then([tube = pipe] { tube->Hide(); });
}

// ---- The balloon

void PatientAnimatonsTrigger::OpenBalon() {
    if (!baloon) return;
    SceneObject& object = baloon->Object();
    if (baloonSize == Vector3(0)) baloonSize = object.LocalScale();
    if (baloonRope) baloonRope->Hide();
    object.SetLocalScale(0);
    object.Show();
    ScaleTo(object, baloonSize, 0.1).With(Ease::OutBack);
}

void PatientAnimatonsTrigger::BaloonUpp() {
    if (!baloon) return;
    TweenValue(*this, baloon->BlendShape(0), 0, 0.6, [this](float deflated) {
        if (baloon) baloon->SetBlendShape(0, deflated);
    });
}

void PatientAnimatonsTrigger::FlyBaloon() {
    if (!baloon) return;
    if (baloonRope) baloonRope->Show();
    const SceneObject& object = baloon->Object();
    startPosition = object.Position(), targetPosition = startPosition + Vector3(0, 10, 0);
    startRotation = object.LocalRotation();
    elapsedTime = 0;
    isAnimating = true;
}

void PatientAnimatonsTrigger::OnAfterFrame() {
    if (!isAnimating || !baloon) return;
    elapsedTime += float(Clock::Get().FrameSeconds());
    float way = glm::clamp(elapsedTime / duration, 0.f, 1.f);
    float turn = glm::clamp(elapsedTime / rotationDuration, 0.f, 1.f);
    baloon->Object().SetPosition(glm::mix(startPosition, targetPosition, way));
    baloon->Object().SetLocalRotation(glm::normalize(glm::lerp(startRotation, Quaternion(1, 0, 0, 0), turn)));
    if (way < 1 || turn < 1) return;
    isAnimating = false;
    CloseBalon();
}

void PatientAnimatonsTrigger::CloseBalon() {
    if (!baloon) return;
    SceneObject& object = baloon->Object();
    object.Hide();
    baloon->SetBlendShape(0, 100);
    if (baloonRope) baloonRope->Hide();
    object.SetLocalPosition(baloonDefaultPos);
    object.SetLocalEuler(baloonDefaultRot);
}

// ---- Stars around the head

void PatientAnimatonsTrigger::PrimaryAsterixHead() {
    asterixTween.Kill();
    figure->glow = 0;
    auto glow = [this](float strength) { return TweenField(*this, figure->glow, strength, 0.27); };
    asterixTween = Sequence(*this)
                       .Wait(0.85)
                       .Call([this] { Begin(glowParticle); })
                       .Append(ScaleTo(Object(), 1.08f, 0.27).With(Ease::InOutBack))
                       .Join(glow(1).With(Ease::OutExpo))
                       .Append(ScaleTo(Object(), 1, 0.27).With(Ease::InOutBack))
                       .Join(glow(0).With(Ease::Linear))
                       .Call([this] { End(glowParticle); })
                       .Paused();
}
