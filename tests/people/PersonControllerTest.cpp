#include "engine/Animator.h"
#include "engine/Stage.h"
#include "people/Figure.h"
#include "people/PersonController.h"

TEST_CASE("people take the pose that their day asks for") {
    struct {
        const char* story;
        void (*live)(Animator&);
        Pose pose;
    } cases[] = {
        {"waits", [](Animator&) {}, Pose::Stand},
        {"sits down", [](Animator& a) { a.SetFlag("sit", true); }, Pose::Sit},
        {"sat", [](Animator& a) { a.SetFlag("sit", true), a.SetFlag("sit", false); }, Pose::Stand},
        {"comes on a stretcher", [](Animator& a) { a.SetFlag("pain", true); }, Pose::Lie},
        {"is put from there to bed",
         [](Animator& a) { a.SetFlag("pain", true), a.SetFlag("pain", false), a.Fire("goSleep"); },
         Pose::Sleep},
        {"is well again", [](Animator& a) { a.Fire("goSleep"), a.Fire("wakeUp"); }, Pose::Stand},
        {"waves for help", [](Animator& a) { a.Fire("wave"); }, Pose::Wave},
        {"is glad, and goes home", [](Animator& a) { a.Fire("joy"), a.SetFlag("walk", true); }, Pose::Stand},
        {"nurse at work", [](Animator& a) { a.SetFlag("work", true); }, Pose::Treat},
        {"helper called to a bed", [](Animator& a) { a.Fire("work"); }, Pose::Treat},
        {"helper done", [](Animator& a) { a.Fire("work"), a.Fire("done"); }, Pose::Stand},
        {"carries a box", [](Animator& a) { a.isRigOn = true; }, Pose::Carry},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        SceneObject& person = stage.Put("person");
        Figure& figure = person.Add<Figure>();
        Animator& animator = AddPersonAnimator(person);
        c.live(animator);
        CHECK(int(figure.CurrentPose()) == int(c.pose));
    }
}

TEST_CASE("the player is ready in the emergency ward, and still does all work there") {
    struct {
        const char* story;
        void (*live)(Animator&);
        Pose pose;
    } cases[] = {
        {"stands there", [](Animator&) {}, Pose::Ready},
        {"doesn't dance while others suffer", [](Animator& a) { a.Fire("3"); }, Pose::Ready},
        {"cleans a bed", [](Animator& a) { a.SetFlag("clean", true); }, Pose::Wipe},
        {"is done", [](Animator& a) { a.SetFlag("clean", true), a.SetFlag("clean", false); }, Pose::Ready},
        {"hits something", [](Animator& a) { a.SetFlag("hit", true); }, Pose::Scrub},
        {"leaves", [](Animator& a) { a.SetFlag("ambulanceArea", false); }, Pose::Stand},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        SceneObject& player = stage.Put("player");
        Figure& figure = player.Add<Figure>();
        Animator& animator = player.Add<Animator>();
        animator.SetController(PlayerController());
        animator.SetFlag("ambulanceArea", true);
        c.live(animator);
        CHECK(int(figure.CurrentPose()) == int(c.pose));
    }
}
