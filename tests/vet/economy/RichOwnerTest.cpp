#include "../../ghosthunt/HauntedHospital.h"
#include "mechanics/guests/VipManagerBase.h"
#include "mechanics/progress/GuideSteps.h"
#include "mechanics/screen/CameraDirector.h"

TEST_CASE("the camera shows the first rich owner once a lesson is over") {
    HauntedHospital hospital;
    Store().SetInt("2level", 1);  // they come from the second level on
    hospital.Come("03/11 10:00", "VeterinaryScene");
    auto visit = [] { return VipManagerBase::Instance()->visit; };
    {
        GuideArrow lesson({}, 1);
        hospital.Wait(100);
        CHECK(visit() == VipManagerBase::Visit::Arriving);
        CHECK(Hospital().Camera().IsFree());
    }
    hospital.Wait(0.5);
    CHECK_FALSE(Hospital().Camera().IsFree());
    CHECK(visit() == VipManagerBase::Visit::Waiting);
}
