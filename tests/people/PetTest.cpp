#include <doctest/doctest.h>

#include <algorithm>

#include "engine/Animator.h"
#include "engine/Stage.h"
#include "people/PetController.h"
#include "people/PetFigure.h"

namespace {
constexpr float kFrame = 1 / 60.0f;

struct Pet {
    PetLook look;
    PetMotion motion;

    void Live(float seconds) {
        for (float t = 0; t < seconds; t += kFrame) motion.Advance(kFrame, look);
    }
    // How high above the floor its lowest part begins. Round parts reach less far than their boxes.
    float Lowest() const {
        Model model;
        DrawPet(look, motion, Matrix4(1), model);
        float lowest = 1e9f;
        for (const Part& part : model.parts) {
            Vector3 up{part.place[0].y, part.place[1].y, part.place[2].y};
            Vector3 round = glm::min(part.half, Vector3(part.rounding));
            float reach = glm::dot(glm::abs(up), part.half - round) + glm::length(up * round);
            lowest = std::min(lowest, part.place[3].y - reach);
        }
        return lowest;
    }
};
constexpr int kPoses = int(PetPose::Carried) + 1;
}  // namespace

TEST_CASE("no pet sinks into the table it lies, eats or gives birth on, nor floats over it") {
    for (const PetLook& look : Looks::kPets)
        for (int pose = 0; pose < int(PetPose::Carried); pose++) {
            Pet pet{look, {}};
            pet.motion.pose = PetPose(pose);
            pet.Live(1);
            bool flies =
                pose == int(PetPose::Leap) || pose == int(PetPose::Joy) || pose == int(PetPose::Play);
            CAPTURE(&look - Looks::kPets.data());
            CAPTURE(pose);
            for (int moment = 0; moment < 30; moment++) {
                pet.Live(0.1f);
                float lowest = pet.Lowest();
                CHECK(lowest > -0.03f);
                if (!flies) CHECK(lowest < 0.03f);
            }
        }
}

TEST_CASE("no pet snaps into another pose") {
    for (int next = 0; next < kPoses; next++) {
        CAPTURE(next);
        Pet pet;
        pet.Live(1);
        Vector3 mouth = PlacesOf(pet.look, pet.motion, Matrix4(1)).mouth[3];
        pet.motion.pose = PetPose(next);
        pet.Live(kFrame);
        CHECK(glm::distance(Vector3(PlacesOf(pet.look, pet.motion, Matrix4(1)).mouth[3]), mouth) < 0.05f);
    }
}

TEST_CASE("a pet does what its visit asks for") {
    struct {
        const char* story;
        void (*live)(Animator&);
        PetPose pose;
    } cases[] = {
        {"ill, on the table", [](Animator& a) { a.SetFlag("walk", true), a.Fire("sick"); }, PetPose::Lie},
        {"healed", [](Animator& a) { a.Fire("sick"), a.Fire("happy"); }, PetPose::Joy},
        {"comes on a stretcher", [](Animator& a) { a.SetFlag("surgical", true); }, PetPose::Sleep},
        {"is operated", [](Animator& a) { a.SetFlag("surgical", true), a.Fire("sick"); }, PetPose::Sleep},
        {"walks home on its own legs",
         [](Animator& a) {
             a.SetFlag("surgical", true), a.Fire("sick"), a.Fire("happy"), a.Play("Stand");
             a.SetFlag("walk", true);
         },
         PetPose::Stand},
        {"has its dinner", [](Animator& a) { a.SetFlag("walk", false), a.SetFlag("eat", true); },
         PetPose::Eat},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        SceneObject& pet = stage.Put("pet");
        PetFigure& figure = pet.Add<PetFigure>();
        c.live(AddPetAnimator(pet));
        CHECK(int(figure.CurrentPose()) == int(c.pose));
    }
}
