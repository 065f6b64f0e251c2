#include "content/furniture/Building.h"

#include <algorithm>

#include "content/furniture/Emblems.h"

namespace {

// One straight run from x = 0 to `length`, without openings.
void wallRun(Model& model, float start, float end, const WallLook& look) {
    float length = end - start, middle = (start + end) / 2;
    if (length < 0.01f) return;
    model.material = kWallPaint;
    model.Box({middle, look.height / 2, 0}, {length, look.height, kWallThickness}, look.paint, 0.05f);
    model.material = kWallTrim;
    model.Box({middle, look.height + 0.03f, 0}, {length, 0.12f, kWallThickness + 0.06f}, look.cap, 0.05f);
    model.Box({middle, 0.09f, 0}, {length, 0.18f, kWallThickness + 0.05f}, look.cap, 0.03f);
}

}  // namespace

Model Wall(Vector3 from, Vector3 to, WallLook look, const std::vector<WallOpening>& openings) {
    std::vector<WallOpening> sorted = openings;
    std::sort(sorted.begin(), sorted.end(), [](auto& a, auto& b) { return a.center < b.center; });
    Model run;
    float start = 0;
    for (const WallOpening& opening : sorted) {
        wallRun(run, start, opening.center - opening.width / 2, look);
        start = opening.center + opening.width / 2;
    }
    wallRun(run, start, glm::distance(from, to), look);

    Vector3 along = to - from;
    return Model().Add(run, from, glm::degrees(std::atan2(-along.z, along.x)));
}

Model FloorPiece(Vector2 size, Color color) {
    Model floor;
    floor.material = kFloorPaint;
    return floor.Floor({0, -0.1f, 0}, {size.x, 0.2f, size.y}, color);
}

Model Threshold(float width, Color color) {
    return Model().Box({0, 0.01f, 0}, {width, 0.05f, kWallThickness + 0.1f}, color, 0.02f);
}

Model SwingDoor(float width, Color color) {
    Model door;
    door.material = kDoorPaint;
    door.Box({width / 2, 0.75f, 0}, {width - 0.04f, 1.46f, 0.09f}, color, 0.04f);
    door.material = "";
    door.Box({width / 2, 1.08f, 0}, {width * 0.5f, 0.46f, 0.11f}, kGlass, 0.04f, kShiny);
    door.Box({width / 2, 0.28f, 0}, {width * 0.8f, 0.2f, 0.11f}, Mix(color, kDark, 0.25f), 0.03f);
    return door.Cylinder({width - 0.14f, 0.74f, 0}, 0.045f, 0.2f, kGold, 0.04f, kShiny);
}

Model SlidingDoor(float width, Color color) {
    constexpr float kHeight = 1.4f;
    Model door;
    door.Box({width / 2, kHeight / 2, 0}, {width - 0.02f, kHeight, 0.06f}, kGlass, 0.03f, kPolished);
    door.material = kDoorPaint;
    for (float y : {0.06f, kHeight - 0.04f}) door.Box({width / 2, y, 0}, {width, 0.12f, 0.1f}, color, 0.03f);
    for (float x : {0.05f, width - 0.05f}) door.Box({x, kHeight / 2, 0}, {0.1f, kHeight, 0.1f}, color, 0.03f);
    door.material = "";
    return door.Box({width - 0.2f, 0.7f, 0}, {0.08f, 0.5f, 0.14f}, kWhite, 0.04f);
}

Model RoomDoorLeaf(int level, float width, Color color) {
    if (level == 0) return SwingDoor(width, kWood);
    return level == 1 ? SwingDoor(width, color) : SlidingDoor(width, color);
}

Model GatePost(Color color) {
    Model post;
    return post.Box({0, 0.6f, 0}, {0.34f, 1.2f, 0.34f}, color, 0.08f)
        .Box({0, 1.24f, 0}, {0.44f, 0.14f, 0.44f}, kWhite, 0.06f);
}

Model GateBoom(float reach) {
    Model boom;
    int stripes = std::max(4, int(std::abs(reach) * 2.2f));
    for (int stripe = 0; stripe < stripes; stripe++)
        boom.Box({reach * (stripe + 0.5f) / stripes, 0, 0}, {std::abs(reach) / stripes + 0.02f, 0.26f, 0.2f},
                 stripe % 2 ? kWhite : kYellow, 0.04f);
    return boom;
}

Model PadlockBody() {
    Model lock;
    lock.material = kLockGold;
    lock.Box({}, {0.62f, 0.54f, 0.22f}, kGold, 0.11f, kShiny);
    lock.material = "";
    return lock.Box({0, -0.02f, -0.12f}, {0.11f, 0.2f, 0.04f}, kDark, 0.03f);
}

Model PadlockShackle() {
    Model shackle;
    for (float x : {-0.17f, 0.17f})
        shackle.Box({x, -0.04f, 0}, {0.09f, 0.32f, 0.1f}, kSteel, 0.04f, kPolished);
    return shackle.Box({0, 0.12f, 0}, {0.43f, 0.1f, 0.1f}, kSteel, 0.04f, kPolished);
}

Model BoardedWall(float width, float height) {
    Model wall;
    wall.Box({0, height / 2, 0}, {width, height, 0.16f}, Color::Hex(0xE8E3DC), 0.04f);
    int boards = std::max(2, int(width / 1.6f));
    for (int board = 0; board < boards; board++) {
        float x = width * ((board + 0.5f) / boards - 0.5f);
        wall.Add(Model().Box({}, {width / boards * 0.95f, 0.2f, 0.08f}, board % 2 ? kWood : kWalnut, 0.03f),
                 Placed({x, height * (board % 2 ? 0.62f : 0.45f), -0.12f}, {0, 0, board % 2 ? 9.0f : -7.0f}));
    }
    return wall.Box({0, height + 0.03f, 0}, {width + 0.04f, 0.12f, 0.26f}, kSteel, 0.05f);
}

Model EntrancePortal(float doorWidth, Color color) {
    Model portal;
    float half = doorWidth / 2 + 0.3f;
    for (float x : {-half, half}) {
        portal.Box({x, 1, 0}, {0.44f, 2, 0.5f}, kWhite, 0.1f).Box({x, 0.12f, 0}, {0.54f, 0.24f, 0.6f}, color);
        portal.Cylinder({x * 1.45f, 0.22f, -0.7f}, 0.3f, 0.44f, kWhite, 0.06f, {0.3f, 0, 1.2f});
        portal.Ball({x * 1.45f, 0.72f, -0.7f}, {0.74f, 0.74f, 0.74f}, kLeaf);
    }
    // Low and in front of the door, or it would hide who stands inside.
    portal.Box({0, 2.06f, -0.5f}, {half * 2 + 0.9f, 0.26f, 0.84f}, color, 0.12f);
    portal.Box({0, 2.2f, -0.5f}, {half * 2 + 0.6f, 0.06f, 0.56f}, kWhite, 0.03f);
    portal.Add(Model().Add(HeartEmblem(Scheme{kCoral, kWhite})), Tilted({0, 2.5f, -0.64f}, 0.95f));
    portal.Box({0, 0.012f, -1.1f}, {doorWidth, 0.03f, 1.3f}, Mix(color, kDark, 0.2f), 0.015f);
    return portal;
}
