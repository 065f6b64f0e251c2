#include "guidance/Lessons.h"

#include <fmt/format.h>

#include "engine/Store.h"

void KnowLessons() {
    for (const char* lesson :
         {"GameStoryShowed", "VetOnboarding", "CompassTutorial", "ATMTutorial", "EmergencyTutorialX",
          "E.R-FirstCleanCamera", "E.R-FirstDiedCamera", "HairDyeTutorial", "HairDyeTutorial1",
          "breastTutorial", "tipHelperTutorial", "AbilityTutorialDone", "DeparmentTutorial",
          "DepartmentTutorial", "ghostTutorial", "IsFirstBulletPointTutorialDone", "LotteryTutorialEnd",
          "LotteryEventRestart"})
        Store().SetInt(lesson, 1);
    constexpr int kBetweenWeeks = 2;
    Store().SetInt("activeLotteryBool", kBetweenWeeks);  // ghosts were there before
    constexpr int kHospitals = 3;
    for (const char* lesson : {"FirstTutorial", "dailyTutorialShown", "DailyTutorial", "surgeryTutorial",
                               "otherSurgeryTutorial", "pregnatTutorial"})
        for (int hospital = 0; hospital < kHospitals; hospital++)
            Store().SetInt(fmt::format("{}{}", hospital, lesson), 1);
}
