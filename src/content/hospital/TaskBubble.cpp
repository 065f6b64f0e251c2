#include "content/hospital/TaskBubble.h"

#include <algorithm>

#include "content/furniture/Items.h"
#include "content/hospital/HospitalBuilder.h"
#include "engine/Clock.h"
#include "engine/drawing/FillSprite.h"
#include "engine/interface/Canvas.h"
#include "engine/interface/Kit.h"
#include "mechanics/rooms/ResumableWork.h"
#include "mechanics/rooms/TaskFillPolish.h"
#include "rooms/props/EasyScale.h"
#include "services/ExtensionMethods.h"

namespace {

// Once somebody works the ring says enough, and the icon no longer hides what they do.
class WorkIcon final : public Component {
public:
    explicit WorkIcon(ResumableWork& work) {
        work.changed.Add(this, [this](float progress) {
            if (progress > 0) workedAt = Clock::Get().GameSeconds();
        });
    }

    void OnFrame() override {
        constexpr float kSize = 0.62f;
        constexpr double kPause = 0.15, kShrinkSeconds = 0.2;
        bool isWanted = Clock::Get().GameSeconds() - workedAt > kPause;
        float step = float(Clock::Get().FrameSeconds() / kShrinkSeconds);
        shown = std::clamp(shown + (isWanted ? step : -step), 0.0f, 1.0f);
        if (Object().LocalScale().x != kSize * shown) Object().SetLocalScale(kSize * shown);
    }

private:
    double workedAt = -1;
    float shown = 1;
};

}  // namespace

FillSprite& AddTaskBubble(SceneObject& place, ResumableWork& work, const char* icon, float ringRadius,
                          float height) {
    SceneObject& task = SceneObject::Make("Task", &place);
    auto& polish = task.Add<TaskFillPolish>();
    SceneObject& body = SceneObject::Make("Body", &task);
    auto& track = SceneObject::Make("Track", &body, {0, 0.02f, 0}).Add<FillSprite>();
    track.radius = ringRadius;
    track.OwnMaterial().color = Color::Hex(0x4C7FE0, 0.65f);
    ExtensionMethods::SetFillAmount(track, 1);  // shows where to stand before anybody does
    SceneObject& ring = SceneObject::Make("Ring", &body, {0, 0.03f, 0});
    auto& fill = ring.Add<FillSprite>();
    fill.radius = ringRadius;
    Kit::AddBubble(MakeWorldCanvas("Icon", &body, {0, height, 0}), "Bubble", icon).object.Add<WorkIcon>(work);
    polish.fillImage = fill;
    polish.transformToAnimate = body;
    polish.particleSpawnTransform = task;
    polish.completeParticleSystem = "TaskCompletePs";
    task.Hide();
    return fill;
}

SceneObject& AddWish(SceneObject& parent, std::string_view item, Vector3 place) {
    Model card;
    card.Ball({0, 0, 0.1f}, {0.86f, 0.86f, 0.08f}, kWhite, 0.3f, kLit)
        .Ball({0, 0, 0.13f}, {1, 1, 0.06f}, ItemColor(item), 0.36f, kLit);
    Model thing = ItemModel(item);
    Vector3 size = thing.Extent().Size();
    // A flat thing is shown from above, aslant.
    Matrix4 turn = size.z > size.y ? Placed({}, {0, 0, 40}) * Placed({}, {-90, 0, 0}) : Matrix4(1);
    card.Add(thing, glm::scale(Matrix4(1), Vector3(1.5f)) * Placed({0, 0, -0.05f}) * turn *
                        Placed(-thing.Extent().Center()));
    Model sign;
    sign.Add(card, Tilted({0, 0, 0}));
    SceneObject& object = HospitalBuilder::AddModel(parent, "Wish", std::move(sign), place);
    object.Add<EasyScale>().ScalePercentage = 12;
    return object;
}
