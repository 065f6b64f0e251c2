// The motion that somebody or something is in, as plain data: the rooms set and read it, the picture follows it.
//
// A controller is a table of clips, and of rules that say which clip a parameter leads to. Clips call
// operations of the components beside the animator at their times, whether anybody looks or not. Time stands
// still while the animator is off or its speed is 0. Shown again, it starts over with its first clip.
#pragma once
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Event.h"
#include "engine/SceneObject.h"

struct AnimationClip {
    struct Call {
        double at;  // seconds into the clip
        std::string operation;
    };

    std::string name;
    double seconds = 0;  // 0: a posture without an end
    bool loops = true;
    std::string next = {};         // follows a clip that doesn't loop; none: the last posture stays
    std::vector<Call> calls = {};  // by time
};

struct AnimatorController {
    // "As soon as `parameter` is `value`, play `clip`." A trigger is 1 once it was fired, and then used up.
    // A parameter that nobody has set yet leads nowhere.
    struct Rule {
        std::string parameter;
        float value;
        std::string clip;
        std::string from = {};  // only out of this clip; none: out of any
    };

    std::string name;
    std::vector<AnimationClip> clips;  // it begins with the first
    std::vector<Rule> rules = {};      // the first that holds decides

    static void Add(AnimatorController controller);
    static const AnimatorController* Find(std::string_view name);
    const AnimationClip* Clip(std::string_view clipName) const;
};

// An operation that clips call by its name:
//     static const ClipOperation vomiting("Vomiting", &PatientAnimatonsTrigger::Vomiting);
class ClipOperation {
public:
    template <class T>
    ClipOperation(std::string name, void (T::*operation)()) {
        Table().emplace(std::move(name), [operation](SceneObject& object) {
            T* component = object.Get<T>();
            if (component) (component->*operation)();
            return component != nullptr;
        });
    }
    static void Call(SceneObject& object, const std::string& name);

private:
    static std::multimap<std::string, std::function<bool(SceneObject&)>>& Table();
};

class Animator final : public Component {
public:
    bool isRigOn = false;  // the rig that holds the hands below what is carried

    // ---- Parameters: 0 or not set until somebody sets them
    void SetFlag(std::string_view name, bool value) { Set(name, value); }
    void SetWhole(std::string_view name, int value) { Set(name, float(value)); }
    void SetDecimal(std::string_view name, float value) { Set(name, value); }
    void Fire(std::string_view trigger) { Set(trigger, 1, true); }
    bool Flag(std::string_view name) const { return Decimal(name) != 0; }
    int Whole(std::string_view name) const { return int(Decimal(name)); }
    float Decimal(std::string_view name) const;

    float Speed() const { return speed; }
    void SetSpeed(float newSpeed);
    float LayerWeight(int layer) const;  // layer 0 always counts whole
    void SetLayerWeight(int layer, float weight);

    // ---- Its controller, known by name. One without a table has parameters only.
    const std::string& Controller() const { return controllerName; }
    void SetController(std::string_view name);  // starts over, as when it is shown again

    // ---- The clip that runs
    const std::string& Clip() const { return clipName; }
    // The picture needs `fadeSeconds` to get there from the last clip.
    void Play(std::string_view clip, float fadeSeconds = 0.2f);
    double ClipSeconds() const;  // since it began, all rounds together
    float ClipShare() const;     // in rounds: 1.5 is the middle of the second; 0 for a posture
    float FadeSeconds() const { return fade; }

    Event<const std::string&> clipEntered;

    void OnShown() override;
    void OnHidden() override;
    void OnCloned() override { timer = 0; }

private:
    struct Parameter {
        std::string name;
        float value;
        bool isTrigger;
    };

    void Set(std::string_view name, float value, bool isTrigger = false);
    void StartOver();
    void FollowRules();
    const AnimatorController::Rule* FindRule() const;
    bool Holds(const AnimatorController::Rule& rule) const;
    double NextStop() const;
    void Settle();
    void WaitForNextStop();
    void PassStops();

    std::string controllerName, clipName;
    const AnimatorController* controller = nullptr;
    const AnimationClip* clip = nullptr;
    std::vector<Parameter> parameters;
    std::vector<float> layerWeights;
    float speed = 1, fade = 0;

    // Nothing runs each frame: time is worked out when it is asked for, and a timer waits for the next call.
    double played = 0, settledAt = 0;
    size_t nextCall = 0;
    int round = 0, clipsEntered = 0;
    CallId timer = 0;
};
