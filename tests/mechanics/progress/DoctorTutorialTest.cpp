#include "economy/Ownership.h"
#include "engine/testing/TemporaryFolder.h"
#include "guidance/DoctorTutorial.h"
#include "mechanics/Shop.h"

static Ownership& AddDoctor(SceneObject& department) {
    SceneObject& object = Stage::Put("Doctor1", &department);
    object.Hide();
    auto& pad = object.Add<Ownership>();
    pad._Type = Ownership::Type::Doctor;
    pad.point = Stage::Put("PaymentPoint", &object).Add<PaymentPoint>();
    pad.totalPrice = 10;
    return pad;
}

TEST_CASE("a doctor who is for hire is so on the next day, too") {
    TemporaryFolder folder;
    for (bool isNextDay : {false, true}) {
        CAPTURE(isNextDay);
        Shop hospital(folder.Path());
        Hospital().Camera().cameraBusy = true;  // nobody goes to see the pad
        SceneObject& department = Stage::Put("Department");
        Ownership& doctor = AddDoctor(department);
        auto& lesson = department.Add<DoctorTutorial>();
        Stage::Wait(0.1);
        CHECK(doctor.Object().IsShown() == isNextDay);
        CHECK(lesson.doneOneDoctorTutorial == isNextDay);
        lesson.StartDoctorTutorial();
        CHECK(doctor.Object().IsShown());
        Store().ForceToDisk();
    }
}
