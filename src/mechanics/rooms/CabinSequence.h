// How a visit to a cabin goes. Everybody walks up, gets on, is treated, gets off, pays and leaves; a kind's
// row says how they do it and how long each step takes them.
#pragma once
#include <string_view>

enum class CabinPose { Stand, Sit, Lie };
enum class WayHome { Straight, PastDepartment, AsTheyCame };

struct CabinSequence {
    // Instead of a hop:
    static constexpr float kWalks = 0;
    static constexpr float kStaysOutside = -1;  // only what they brought is examined
    // When they pay, if not soon after:
    static constexpr float kOnTheWay = -1;
    static constexpr float kGettingOff = -2;
    static constexpr float kAtOnce = -1;  // the next one may come as soon as they are out

    std::string_view name;  // for reports

    // ---- In
    CabinPose pose = CabinPose::Lie;
    bool usesTowel = false;
    float openSeconds = 0;    // a door or a chair turns to them first
    float hopHeight = 0.5f;   // metres
    float boardSeconds = 0;   // from the hop to the pose
    float settleSeconds = 0;  // and from there to the treatment

    // ---- Out
    float getUpSeconds = 0;
    float turnSeconds = 0;        // to the way out; 0: they turn as they hop
    float hopDownHeight = 0.5f;   // metres
    float comeOutSeconds = 0;     // until they set off
    int cheerfulStage = -1;       // in this department they get up as good as new
    bool countsForQuest = false;  // as `PatientXRayUse`

    // ---- Home
    WayHome wayHome = WayHome::PastDepartment;
    float extraPayDelay = 0;        // beyond the usual time
    float tidyUpSeconds = kAtOnce;  // from the payment until the next one may come

    bool humsWhenFull = false;  // from the seventh charge on
};
