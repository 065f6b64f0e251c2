#include "rooms/RoomObject.h"

#include "core/behaviours/EasyRotate.h"
#include "engine/Animator.h"
#include "engine/Clock.h"
#include "engine/Report.h"
#include "features/AbilitiesManager.h"
#include "features/CharacterManager.h"
#include "features/DailyQuests.h"
#include "floor/PlayerMovement.h"
#include "guidance/TutorialManager.h"
#include "rooms/Room.h"
#include "services/ExtensionMethods.h"
#include "services/MervikVibration.h"
#include "services/ParticleManager.h"
#include "services/SoundManager.h"
#include "services/StageDefiner.h"
#include "services/database/DatabaseController.h"
#include "staff/HelperManager.h"

using Quillon::Extensions::Database::DatabaseController;

namespace {

constexpr std::string_view kPuddle = "Pee";  // dirt that isn't there at all when it is clean
constexpr float kReach = 2.5f;  // metres from which a player who is there already goes on cleaning

// Before there is a tutorial, everything may be cleaned.
bool MayShowBubbles() {
    auto* tutorial = TutorialManager::Instance();
    return !tutorial || tutorial->customerWait;
}
bool MayClean() {
    auto* tutorial = TutorialManager::Instance();
    return !tutorial || tutorial->customerOut;
}

void SetPlayerBusy(bool isBusy) {
    if (auto* player = PlayerMovement::Instance()) player->PlayerBusy(isBusy);
}

void ShowCleaning(bool cleans) {
    if (auto* player = PlayerMovement::Instance()) player->cleanAnimation(cleans);
}

}  // namespace

// ---- Life

void RoomObject::OnCreated() {
    work.changed.Add(this, [this](float progress) { ShowProgress(progress); });
    work.finished.Add(this, [this](Worker who) { Finish(who); });
    if (inactiveRadialfill || !fillImage) return;
    _taskFillPolish = fillImage->Object().GetInParents<TaskFillPolish>();
    if (_taskFillPolish) _taskFillPolish->Cache();
}

void RoomObject::OnShown() {
    parentRoom = Object().GetInParents<Room>();
    stageID = StageDefiner::Of(Object());
    if (!cleaned && !extra) JoinJobs();
    Run(StartCheck());
}

void RoomObject::OnHidden() {
    LeaveJobs();
    if (playerIn) StopWorking();
    work.Break();
    helperCleaning = false;
}

Routine RoomObject::StartCheck() {
    co_await Seconds(2);
    if (!cleaned) {
        if (_taskFillPolish && !_taskFillPolish->isOnTask) ShowBubble();
        co_return;
    }
    if (skinRenderer && skinRenderer->BlendShapeCount() > 0) skinRenderer->SetBlendShape(0, 0);
    if (animator) animator->SetFlag("clean", true);
    for (Ref<ModelView> dirt : passiveBlendShapes)
        if (dirt && dirt->BlendShapeCount() > 0) dirt->SetBlendShape(0, 0);
}

void RoomObject::animEnabled() {
    if (animator) animator->SetOn(false);
}

// ---- Seconds of work

float RoomObject::GetCleanAbility() const {
    return AbilitiesManager::GetAbilityValue(Ability::AbilityType::DoctorNurseWorkSpeed);
}

float RoomObject::GetPlayerCleanSpeed() const {
    float seconds = DatabaseController::GetFloat("ActionTimes", "mc_nurse_work", "speed");
    auto* characters = CharacterManager::Instance();
    if (seconds == 0 && characters) seconds = characters->currentCharacterTreatmentSpeed;
    return seconds - GetCleanAbility();
}

float RoomObject::GetHelperCleanSpeed() const {
    float seconds = DatabaseController::GetFloat("ActionTimes", "helper_nurse_work", "speed");
    return seconds == 0 ? 2 : seconds;
}

// ---- Getting dirty

void RoomObject::ObjectUsed() {
    if (withAnimator) withAnimator->SetSpeed(0);
    if (easyRotate && !canDelay) {
        easyRotate->SetDefaultRotation();
        easyRotate->SetOn(false);
    }
    if (FreshlyCleaned) return;

    if (!extra) JoinJobs();
    cleaned = false;
    dirtySince = Clock::Get().GameSeconds();
    work.Break();
    work.progress = 0;
    if (CleanParticle) CleanParticle->Stop();
    if (canDelay) {
        Run(UsedLater());
        return;
    }
    if (!inactiveRadialfill) {
        if (MayShowBubbles())
            ShowBubble();
        else
            Run(ShowBubbleWhenWanted());
    }
    if (cleanCollider) cleanCollider->SetOn(false);
    FadeInDirt();
    PassiveBlendShapeKey(true);
    BecomeDirty();
    if (machineBrokeParticleSystem) machineBrokeParticleSystem->Play();

    // Who stands here already needn't step out and in again.
    if (playerIn && player && cleanCollider &&
        glm::distance(player->Position(), cleanCollider->Shape().center) < kReach)
        StartPlayerCleaning();
}

void RoomObject::BecomeDirty() {
    if (animator) {
        animator->SetOn(true);
        animator->SetFlag("clean", false);
        OpenZone();
    }
    if (machineBrokeParticle) machineBrokeParticle->Show();
}

Routine RoomObject::UsedLater() {
    if (!inactiveRadialfill) ShowBubble();
    BecomeDirty();
    co_await Seconds(delayValue);
    if (cleaned) co_return;
    if (cleanCollider) cleanCollider->SetOn(false);
    FadeInDirt();
    PassiveBlendShapeKey(false);
}

void RoomObject::FadeInDirt() {
    if (!skinRenderer) return;
    if (skinRenderer->Object().Name() == kPuddle) skinRenderer->SetOn(true);
    objectUseInScript.Kill();
    objectUseInScript = TweenValue(*this, 0.0f, 100, 0.5, [this](float weight) {
                            if (skinRenderer) skinRenderer->SetAllBlendShapes(weight);
                        }).Then([this] { OpenZone(); });
}

void RoomObject::PassiveBlendShapeKey(bool makeDirty) {
    for (Ref<ModelView> dirt : passiveBlendShapes) {
        if (!dirt) continue;
        bool isPuddle = dirt->Object().Name().find(kPuddle) != std::string::npos;
        if (makeDirty && isPuddle) dirt->Object().Show();
        float from = makeDirty ? 0 : 100;
        Tween fade = TweenValue(*dirt, from, 100 - from, 0.3,
                                [dirt](float weight) { dirt->SetBlendShape(0, weight); });
        if (!makeDirty && isPuddle) fade.Then([dirt] { dirt->Object().Hide(); });
    }
}

// ---- The bubble

Routine RoomObject::ShowBubbleWhenWanted() {
    co_await CoroutineUtils::WaitUntilBool([] { return MayShowBubbles(); });
    if (!cleaned) ShowBubble();
}

void RoomObject::ShowBubble() {
    if (_taskFillPolish)
        _taskFillPolish->TaskAppear();
    else
        ShowPlainRing(true);
}

void RoomObject::CompleteBubble() {
    if (_taskFillPolish)
        _taskFillPolish->TaskComplete();
    else
        ShowPlainRing(false);
}

// The player begins to clean only when it is there.
void RoomObject::ShowPlainRing(bool isShown) {
    if (!fillImage) return;
    if (SceneObject* holder = fillImage->Object().Parent()) holder->SetActive(isShown);
    ExtensionMethods::SetFillAmount(*fillImage, 0);
}

void RoomObject::ShowProgress(float progress) {
    if (fillImage) ExtensionMethods::SetFillAmount(*fillImage, progress);
}

// ---- The board of the staff

void RoomObject::JoinJobs() {
    if (auto* staff = HelperManager::Instance()) staff->AddJob(*this);
}

void RoomObject::LeaveJobs() {
    if (auto* staff = HelperManager::Instance()) staff->RemoveJob(*this);
}

// ---- The player cleans

std::optional<PlayerCall> RoomObject::CallPlayer() const {
    if (cleaned || extra || helperCleaning) return {};
    const SceneObject& beside = helperPosition ? *helperPosition : Object();
    return PlayerCall{.place = beside.Position(), .urgency = Urgency::Cleaning};
}

void RoomObject::OnZoneEnter(Collider& other) {
    if (other.Layer() != Layer::Work) return;
    isStillThere = true;
    if (playerIn) return;
    playerIn = true;
    player = other.Object();
    if (!cleaned && !extra) StartPlayerCleaning();
}

// The zone is closed while the dirt comes up, and tells nobody who leaves meanwhile. Who is still there
// enters anew at the next physics step.
void RoomObject::OpenZone() {
    if (!cleanCollider || cleanCollider->IsOn()) return;
    cleanCollider->SetOn(true);
    isStillThere = false;
    constexpr double kTwoSteps = 0.05;
    CallLater(kTwoSteps, [this] {
        if (playerIn && !isStillThere) StopWorking();
    });
}

void RoomObject::OnZoneLeave(Collider& other) {
    if (other.Layer() == Layer::Work && playerIn) StopWorking();
}

void RoomObject::StartPlayerCleaning() {
    SetPlayerBusy(true);
    Run(CleanAsPlayer());
}

Routine RoomObject::CleanAsPlayer() {
    co_await Seconds(0.01);
    if (!playerIn || helperCleaning) co_return;
    Ref<SceneObject> bubble = fillImage ? fillImage->Object().Parent() : nullptr;
    co_await Until([bubble] { return MayClean() && (!bubble || bubble->IsShown()); });
    if (!playerIn || cleaned || !work.Begin(Worker::Player, GetPlayerCleanSpeed())) co_return;
    ShowCleaning(true);
    SoundManager::Play(SoundEffects::Loading);
    vibActive = true;
    Run(Vibrate());
}

Routine RoomObject::Vibrate() {
    while (vibActive) {
        MervikVibration::ReceptionAction();
        co_await Seconds(0.1);
    }
}

void RoomObject::StopWorking() {
    playerIn = vibActive = false;
    SoundManager::Pause(SoundEffects::Loading);
    if (work.IsWorking(Worker::Player)) work.Break();
    SetPlayerBusy(false);
    if (!cleaned) ShowCleaning(false);
}

// ---- A nurse cleans

Routine RoomObject::HelpeCleaning(bool premiumHelper) {
    helperCleaning = true;
    work.Begin(Worker::Helper, GetHelperCleanSpeed());
    co_await Until([this] { return cleaned || !work.IsWorking(Worker::Helper); });
    currentHelper = nullptr;
    helperCleaning = false;
}

void RoomObject::HelperLeft() {
    if (work.IsWorking(Worker::Helper)) work.Break();
    helperCleaning = false;
}

// ---- Clean again

void RoomObject::Finish(Worker who) {
    if (cleaned) return;
    bool isHelper = who == Worker::Helper;
    vibActive = false;
    cleaned = true;
    if (CleanParticle) CleanParticle->Play();
    if (!isHelper) ShowCleaning(false);
    CompleteBubble();
    if (parentRoom) parentRoom->RoomObjectCleaned(isHelper, false);
    ObjectCleaned(isHelper, false);
    extraClean();
    if (isHelper) return;
    SoundManager::Pause(SoundEffects::Loading);
    SoundManager::Play(effect);
}

void RoomObject::ObjectCleaned(bool isHelper, bool instant) {
    if (skinRenderer) {
        objectUseInScript.Kill();
        OpenZone();  // a magic cleaning may overtake the dirt
        objectUseInScript = TweenValue(*this, 100.0f, 0, instant ? 0 : 0.5, [this](float weight) {
                                if (skinRenderer) skinRenderer->SetAllBlendShapes(weight);
                                if (withAnimator) withAnimator->SetSpeed(1);
                            }).Then([this] {
            if (skinRenderer && skinRenderer->Object().Name() == kPuddle) skinRenderer->SetOn(false);
        });
        PassiveBlendShapeKey(false);
    }
    if (animator) {
        animator->SetOn(true);
        animator->SetFlag("clean", true);
    }
    if (easyRotate) easyRotate->SetOn(true);
    if (!isHelper && !instant)
        DailyQuests::AddProgressToDailyQuest(DailyQuests::QuestType::CleanRoomObject, 1);
    LeaveJobs();
    if (!instant) ParticleManager::Get("CleanSparkle", Object().Position() + Vector3(0, 1, 0), 2);
    if (machineBrokeParticle) machineBrokeParticle->Hide();
    if (machineBrokeParticleSystem) machineBrokeParticleSystem->Stop();
    FreshlyCleaned = true;
    CallLater(1, [this] { FreshlyCleaned = false; });
}

void RoomObject::extraClean() {
    if (extraClear.empty()) return;
    for (Ref<RoomObject> other : extraClear) {
        if (!other || !other->Object().IsShown()) continue;
        if (other->CleanParticle) other->CleanParticle->Play();
        other->cleaned = true;
        other->ObjectCleaned(false, false);
    }
    PassiveBlendShapeKey(false);
    if (parentRoom) parentRoom->RoomObjectCleaned(false, false);
}

void RoomObject::CleanAtOnce() {
    if (work.IsWorking(Worker::Player)) StopWorking();  // puts the mop away
    work.Break();
    if (!cleaned) ObjectCleaned(false, true);
    cleaned = true;
    if (CleanParticle) CleanParticle->Play();
    CompleteBubble();
}

void RoomObject::CleanInstant() {
    CleanAtOnce();
    if (parentRoom) parentRoom->RoomObjectCleaned(false, true);
}

void RoomObject::CleanInstantVIP() {
    CleanAtOnce();
    if (parentRoom && parentRoom->cleanSign) parentRoom->cleanSign->Hide();
}

void RoomObject::Describe(Report& report) const {
    report("cleaned", cleaned)("cleanProgress", work.progress)("playerIn", playerIn)(
        "helperCleaning", helperCleaning)("extra", extra);
}
