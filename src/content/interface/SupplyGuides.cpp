#include "content/interface/SupplyGuides.h"

#include "content/furniture/Hall.h"
#include "content/furniture/Items.h"
#include "content/hospital/HospitalBuilder.h"
#include "content/interface/HudView.h"
#include "floor/PlayerStorageManage.h"

namespace {
// Within the thumb's reach, and clear of where it begins to steer.
class BesideJoystick final : public Widget {
public:
    explicit BesideJoystick(Joystick& joystick) : joystick(joystick) {}

    void Arrange() override {
        constexpr Vector2 kWay{170, 0};
        Vector2 way = joystick->RestingPlace() + kWay - Rect().ScreenCenter();
        if (way != Vector2(0)) Rect().SetPlace(Rect().Place() + Vector2(way.x, -way.y));
    }

private:
    Ref<Joystick> joystick;
};
}  // namespace

// Turns around the player's feet. Its colour tells whether batteries are meant.
void AddSupplyArrow(SceneObject& player) {
    auto& hands = *player.GetBelow<PlayerStorageManage>(true);
    constexpr float kAboveFloor = 1.25f;  // over steps too; the carrier goes 1 below the player's feet
    SceneObject& carrier = SceneObject::Make("SupplyArrow");
    SceneObject& pointer = SceneObject::Make("Pointer", &carrier, {0, kAboveFloor, 0});
    constexpr const char* kItems[] = {"Syringe", "Battery"};
    for (int i = 0; i < 2; i++) {
        Model arrow;
        arrow.Add(FloorArrow(ItemColor(kItems[i])), {0, 0, 1.15f});
        hands.indicatorSpriteObjects[i] = HospitalBuilder::AddModel(pointer, kItems[i], std::move(arrow));
    }
    pointer.Hide();
    hands.indicatorTransform = pointer;
}

void AddSupplyReminder(const HudView& hud, SceneObject& player) {
    auto& hands = *player.GetBelow<HandStackBase>(true);
    constexpr float kSize = 92;
    SceneObject& place = MakeRect("DropInfo", &hud.canvas, {kSize, kSize});
    place.Add<BesideJoystick>(hud.joystick);
    Kit::ButtonParts parts =
        Kit::AddRoundButton(place, "ShowDropPoint", "battery", Kit::Tone::White, kSize, {0, 0}, {0.5f, 0.5f});
    parts.button.onClick.Add(hands, [&hands] { hands.ShowDropPoint(); });
    parts.icon.color = {};  // in its own colours
    hands.itemImage = parts.icon;
    hands.dropInfoButton = place;
    place.Hide();
}
