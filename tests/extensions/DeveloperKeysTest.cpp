#include "Stage.h"
#include "content/hospital/MedicalHospital.h"
#include "content/veterinary/VeterinaryHospital.h"
#include "core/FakeLoading.h"
#include "engine/DeveloperMode.h"
#include "engine/Input.h"
#include "guidance/Lessons.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "services/database/DatabaseController.h"

TEST_CASE("developers' keys bring money, and nothing to a player who finds them") {
    struct {
        void (*build)();
        bool isDeveloper;
        int brought;
    } cases[] = {{BuildMedicalHospital, true, 1000},
                 {BuildVeterinaryHospital, true, 5000},
                 {BuildMedicalHospital, false, 0},
                 {BuildVeterinaryHospital, false, 0}};
    for (auto& c : cases) {
        Stage stage;
        Quillon::Extensions::Database::DatabaseController::Open();
        DeveloperMode::isOn = c.isDeveloper;
        FakeLoading::isSkipped = true;
        KnowLessons();
        World::Get().OpenNow({1, "Hospital", c.build});
        Stage::Wait(1);
        int before = Hospital().Wallet().totalCurrency;
        for (char key : std::string("hjqugacbn90 1")) {  // all that players could press, too
            Input::PressKey(Key(key)), Input::BeginFrame();
            Stage::Frame();
            if (key == 'h') CHECK(Hospital().Wallet().totalCurrency - before == c.brought);
            Input::ReleaseKey(Key(key));
        }
        Stage::Wait(1);
        CHECK(Log::ErrorCount() == 0);
    }
}
