#include "long/WatchedHospital.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/progress/RunningHospital.h"

TEST_CASE("a patient goes home with the face that came in") {
    for (const char* scene : {"ThematicHospitalScene", "BeautyHospitalScene"}) {
        CAPTURE(scene);
        WatchedHospital hospital(scene, 1);
        Hospital().Wallet().UpdateCurrency(1000000);  // enough to see every department at work
        hospital.Play(2 * 3600);
        std::string findings = hospital.Findings();
        CAPTURE(findings);
        CHECK(findings.find("somebody else") == std::string::npos);
    }
}
