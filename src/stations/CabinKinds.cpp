#include "stations/CabinKinds.h"

#include <algorithm>
#include <iterator>

namespace {
using enum XRayRoom::RoomType;
using enum CabinPose;
using enum WayHome;
constexpr float kStep = 0.1f;  // height of a hop onto a low platform
constexpr float kWalks = CabinSequence::kWalks, kOnTheWay = CabinSequence::kOnTheWay;

// clang-format off: a row a kind
constexpr struct {
    XRayRoom::RoomType kind;
    CabinSequence sequence;
} kSequences[] = {
    // ---- Medical
    {XRAY,
     {.name = "XRAY", .pose = Stand, .hopHeight = kWalks, .hopDownHeight = kWalks, .countsForQuest = true,
      .humsWhenFull = true}},
    {BloodTest, {.name = "BloodTest", .getUpSeconds = 1, .comeOutSeconds = 0.5f, .cheerfulStage = 0}},
    {MRE,
     {.name = "MRE", .boardSeconds = 0.25f, .settleSeconds = 2, .getUpSeconds = 1, .comeOutSeconds = 0.25f,
      .extraPayDelay = kOnTheWay, .humsWhenFull = true}},
    {Syringe, {.name = "Syringe", .getUpSeconds = 1, .comeOutSeconds = 0.5f, .extraPayDelay = kOnTheWay}},
    {Psychology, {.name = "Psychology", .pose = Sit, .countsForQuest = true, .extraPayDelay = 0.4f}},
    {Maternity,
     {.name = "Maternity", .boardSeconds = 0.25f, .settleSeconds = 2, .getUpSeconds = 1,
      .comeOutSeconds = 0.25f, .countsForQuest = true}},
    {Pandemic,
     {.name = "Pandemic", .boardSeconds = 0.25f, .settleSeconds = 3, .getUpSeconds = 1,
      .countsForQuest = true, .extraPayDelay = 0.25f}},
    {Surgery,
     {.name = "Surgery", .boardSeconds = 0.25f, .settleSeconds = 2, .getUpSeconds = 1,
      .comeOutSeconds = 0.25f, .humsWhenFull = true}},
    {Intensive, {.name = "Intensive", .getUpSeconds = 1, .comeOutSeconds = 0.5f, .cheerfulStage = 6}},

    // ---- Beauty: low steps, and they pay when they see what has become of them
    {Breast,
     {.name = "Breast", .pose = Stand, .usesTowel = true, .hopHeight = kStep, .boardSeconds = 0.25f,
      .getUpSeconds = 1, .turnSeconds = 0.25f, .hopDownHeight = kStep, .comeOutSeconds = 0.25f,
      .extraPayDelay = kOnTheWay, .tidyUpSeconds = 0.75f}},
    {HairImplant,
     {.name = "HairImplant", .pose = Sit, .usesTowel = true, .hopHeight = kStep, .boardSeconds = 0.25f,
      .getUpSeconds = 1, .turnSeconds = 0.25f, .hopDownHeight = kStep, .comeOutSeconds = 0.25f,
      .extraPayDelay = kOnTheWay, .tidyUpSeconds = 0.75f}},
    {BigBut,
     {.name = "BigBut", .pose = Stand, .hopHeight = kStep, .boardSeconds = 0.3f, .getUpSeconds = 1,
      .turnSeconds = 0.25f, .hopDownHeight = kStep, .comeOutSeconds = 0.25f, .extraPayDelay = kOnTheWay}},
    {AntiAging,
     {.name = "AntiAging", .pose = Sit, .openSeconds = 0.25f, .hopHeight = kStep, .boardSeconds = 0.25f,
      .getUpSeconds = 1, .turnSeconds = 0.25f, .hopDownHeight = kStep, .comeOutSeconds = 0.25f,
      .wayHome = Straight, .extraPayDelay = kOnTheWay, .tidyUpSeconds = 0.75f}},
    {Massage,
     {.name = "Massage", .pose = Sit, .hopHeight = kStep, .settleSeconds = 0.25f, .getUpSeconds = 1,
      .hopDownHeight = kStep, .comeOutSeconds = 0.25f, .wayHome = AsTheyCame, .extraPayDelay = kOnTheWay}},
    {Lips,
     {.name = "Lips", .pose = Sit, .usesTowel = true, .hopHeight = kStep, .boardSeconds = 0.25f,
      .getUpSeconds = 0.8f, .turnSeconds = 0.3f, .hopDownHeight = 0.4f, .comeOutSeconds = 0.25f,
      .wayHome = Straight, .extraPayDelay = kOnTheWay, .tidyUpSeconds = 0.75f}},
    {HairRemoval,
     {.name = "HairRemoval", .hopHeight = kStep, .settleSeconds = 0.25f, .hopDownHeight = kStep,
      .comeOutSeconds = 0.25f, .wayHome = Straight, .extraPayDelay = kOnTheWay}},
    {Dental,
     {.name = "Dental", .pose = Stand, .usesTowel = true, .hopHeight = kWalks, .boardSeconds = 0.25f,
      .getUpSeconds = 2.5f, .hopDownHeight = kWalks, .comeOutSeconds = 0.25f, .wayHome = Straight,
      .extraPayDelay = kOnTheWay, .tidyUpSeconds = 0.75f}},
    {Dermatology,
     {.name = "Dermatology", .hopHeight = kStep, .settleSeconds = 0.25f, .getUpSeconds = 0.25f,
      .hopDownHeight = kStep, .comeOutSeconds = 0.25f, .wayHome = Straight, .extraPayDelay = kOnTheWay}},
    {Botox,
     {.name = "Botox", .pose = Stand, .usesTowel = true, .openSeconds = 1, .hopHeight = kStep,
      .boardSeconds = 0.25f, .getUpSeconds = 0.25f, .hopDownHeight = kWalks, .wayHome = Straight,
      .extraPayDelay = kOnTheWay, .tidyUpSeconds = 1}},
};
// clang-format on
}  // namespace

const CabinSequence* SequenceOf(XRayRoom::RoomType kind) {
    auto found = std::ranges::find(kSequences, kind, [](const auto& row) { return row.kind; });
    return found == std::end(kSequences) ? nullptr : &found->sequence;
}
