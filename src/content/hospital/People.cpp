#include "content/hospital/People.h"

#include "content/people/Figure.h"
#include "content/people/Looks.h"
#include "content/people/Stroller.h"
#include "engine/Mover.h"
#include "engine/NavAgent.h"
#include "engine/Physics.h"
#include "engine/Random.h"
#include "engine/drawing/CameraBrain.h"
#include "engine/interface/Joystick.h"
#include "floor/PlayerMovement.h"

SceneObject& AddPlayer(Vector3 place, Joystick& joystick) {
    SceneObject& player = SceneObject::Make("Player", nullptr, place);
    player.SetLayer(Layer::Player);
    Collider::AddBox(player, {0.6f, 1.6f, 0.6f}, {0, 0.8f, 0}).isBody = true;
    player.Add<Mover>();
    SceneObject& figure = SceneObject::Make("Character", &player);
    figure.Add<Figure>(Looks::At(Looks::kCharacters, 0));
    auto& movement = player.Add<PlayerMovement>();
    movement.characterVisualTransform = figure;
    movement.joystick = joystick;
    movement.playerPositionReset = SceneObject::Make("PlayerReset", nullptr, place);

    SceneObject& rig = SceneObject::Make("Cameras");
    rig.Add<CameraBrain>();
    SceneObject& camera = SceneObject::Make("FollowCamera", &rig);
    camera.SetEuler({54.764f, 0, 0});
    camera.Add<VirtualCamera>().follow = player;
    return player;
}

void AddVisitors(int count) {
    static const std::vector<Vector3> kPlaces = {
        {-14, 0, -12}, {-18, 0, -14}, {-6, 0, -14}, {0, 0, -14}, {4, 0, -12}, {12, 0, -14}, {18, 0, -14},
        {0, 0, -6},    {0, 0, 0},     {0, 0, 6},    {-5, 0, -8}, {-5, 0, -2}, {9, 0, -15},  {-10, 0, -16},
    };
    SceneObject& visitors = SceneObject::Make("Visitors");
    for (int i = 0; i < count; i++) {
        SceneObject& visitor = SceneObject::Make("Visitor", &visitors, kPlaces[size_t(i) % kPlaces.size()]);
        visitor.Add<Figure>(
            Varied(Looks::At(Looks::kVisitors, i % int(Looks::kVisitors.size())), uint32_t(i)));
        visitor.Add<NavAgent>().speed = 1.3f;
        visitor.Add<Stroller>().places = kPlaces;
    }
}
