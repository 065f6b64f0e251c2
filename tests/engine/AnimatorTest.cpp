#include "Stage.h"
#include "engine/Animator.h"

namespace {
struct Patient : Component {
    std::string story;

    void Cough() { story += "cough "; }
    void Sweat() { story += "sweat "; }
    void Leave() {
        story += "leave ";
        Object().Hide();
    }
};
const ClipOperation cough("Cough", &Patient::Cough), sweat("Sweat", &Patient::Sweat),
    leave("Leave", &Patient::Leave);

struct Ward : Stage {
    Patient& patient = Put("patient").Add<Patient>();
    Animator& animator = patient.Object().Add<Animator>();

    Ward() {
        AnimatorController::Add({
            .name = "TestPatient",
            .clips =
                {{.name = "idle"},
                 {.name = "ill", .seconds = 1, .calls = {{0.3, "Cough"}, {0.8, "Sweat"}}},
                 {.name = "cured", .seconds = 0.5, .loops = false, .next = "idle"},
                 {.name = "go", .seconds = 1, .loops = false, .calls = {{0.2, "Leave"}, {0.3, "Cough"}}}},
            .rules = {{"operation", 1, "cured", "ill"}, {"ill", 1, "ill", "idle"}, {"exit", 1, "go"}},
        });
        animator.SetController("TestPatient");
    }
};
}  // namespace

TEST_CASE("clips call operations at their times") {
    struct {
        const char* name;
        void (*run)(Ward&);
        const char *story, *clip;
    } cases[] = {
        {"in order, round after round", [](Ward& w) { w.animator.SetFlag("ill", true), w.Wait(2.5); },
         "cough sweat cough sweat cough ", "ill"},
        {"at double speed",
         [](Ward& w) { w.animator.SetSpeed(2), w.animator.SetFlag("ill", true), w.Wait(0.6); },
         "cough sweat ", "ill"},
        {"a treatment that stops halfway goes on where it was",
         [](Ward& w) {
             w.animator.SetFlag("ill", true), w.Wait(0.5);
             w.animator.SetSpeed(0), w.Wait(5);
             w.animator.SetSpeed(1), w.Wait(0.4);
         },
         "cough sweat ", "ill"},
        {"switched off and on again",
         [](Ward& w) {
             w.animator.SetFlag("ill", true), w.Wait(0.5);
             w.animator.SetOn(false), w.Wait(5);
             w.animator.SetOn(true), w.Wait(0.4);
         },
         "cough sweat ", "ill"},
        {"an operation that hides the patient ends the clip",
         [](Ward& w) { w.animator.Fire("exit"), w.Wait(1); }, "leave ", "idle"},
        {"a long frame leaves nothing out",
         [](Ward& w) {
             Clock::Get().SetScale(15);
             w.animator.SetFlag("ill", true);
             World::Get().Frame(0.1);
         },
         "cough sweat cough ", "ill"},
    };
    for (auto& c : cases) {
        CAPTURE(c.name);
        Ward ward;
        c.run(ward);
        CHECK(ward.patient.story == c.story);
        CHECK(ward.animator.Clip() == c.clip);
    }
}

TEST_CASE("parameters lead from clip to clip") {
    Ward ward;
    Animator& animator = ward.animator;
    std::string diary;
    animator.clipEntered.Add(ward.patient, [&](const std::string& clip) { diary += "+" + clip; });

    animator.Fire("operation");  // nothing to cure yet: it waits
    CHECK(animator.Clip() == "idle");
    animator.SetFlag("ill", true);
    CHECK(animator.Clip() == "cured");
    animator.SetFlag("ill", false);
    ward.Wait(0.6);
    CHECK(diary == "+ill+cured+idle");
    CHECK_FALSE(animator.Flag("operation"));

    animator.SetWhole("patientIndex", 3);
    CHECK(animator.Whole("patientIndex") == 3);
    ward.patient.Object().Hide();
    CHECK(animator.Whole("patientIndex") == 0);  // the next patient from the pool starts afresh
}
