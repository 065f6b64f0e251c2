#include "content/people/PersonController.h"

#include "engine/Animator.h"

const std::string& PersonController() {
    static const std::string name = [] {
        AnimatorController::Add({
            .name = "Person",
            .clips = {{"Stand"}, {"Sit"}, {"Lie"}, {"Sleep"}, {"Treat"}, {"Scrub"}},
            .rules =
                {
                    // Patients. Whoever came lying gets up by being put to bed and woken, or by walking.
                    {"goSleep", 1, "Sleep"},
                    {"wakeUp", 1, "Stand"},
                    {"Scretcher", 1, "Lie", "Stand"},
                    {"pain", 1, "Lie", "Stand"},
                    {"walk", 1, "Stand", "Lie"},
                    {"sit", 1, "Sit", "Stand"},
                    {"sit", 0, "Stand", "Sit"},
                    // Staff
                    {"work", 1, "Treat", "Stand"},
                    {"work", 0, "Stand", "Treat"},
                    {"done", 1, "Stand", "Treat"},
                    {"clean", 1, "Scrub", "Stand"},
                    {"clean", 0, "Stand", "Scrub"},
                },
        });
        return "Person";
    }();
    return name;
}
