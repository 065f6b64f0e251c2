#include "people/PetController.h"

#include "engine/Animator.h"

Animator& AddPetAnimator(SceneObject& pet) {
    if (!AnimatorController::Find("Pet"))
        AnimatorController::Add({
            .name = "Pet",
            // A pet that has to wait sits down after a while.
            .clips = {{.name = "Stand.Arrived", .seconds = 1.5, .loops = false, .next = "Sit"},
                      {.name = "Stand", .seconds = 1.5, .loops = false, .next = "Sit"},
                      {"Walk"},
                      {"Sit"},
                      {"Lie"},
                      {"Sleep"},
                      {"Birth"},
                      {"Eat"},
                      {"Wash"},
                      {.name = "Shake", .seconds = 0.8, .loops = false, .next = "Stand"},
                      {"Play"},
                      {"Slide"},
                      {"Crawl"},
                      {"Carried"},
                      {"Joy"},
                      {.name = "Leap", .seconds = 0.3, .loops = false, .next = "Stand"}},
            .rules =
                {
                    {"sick", 1, "Lie"},
                    {"happy", 1, "Joy"},
                    {"jump", 1, "Leap"},
                    // Only a pet that has just arrived sleeps on its stretcher; healed, it stays on its legs.
                    {"surgical", 1, "Sleep", "Stand.Arrived"},
                    {"surgical", 1, "Sleep", "Lie"},
                    {"birth", 1, "Birth", "Lie"},
                    {"birth", 0, "Lie", "Birth"},
                    {"eat", 1, "Eat"},
                    {"eat", 0, "Stand", "Eat"},
                    {"walk", 1, "Walk", "Stand.Arrived"},
                    {"walk", 1, "Walk", "Stand"},
                    {"walk", 1, "Walk", "Sit"},
                    {"walk", 1, "Walk", "Joy"},
                    {"walk", 0, "Stand", "Walk"},
                },
        });
    auto& animator = pet.Add<Animator>();
    animator.SetController("Pet");
    return animator;
}
