#include <doctest/doctest.h>

#include <glm/gtx/norm.hpp>

#include "content/furniture/Machines.h"
#include "content/furniture/RoomSets.h"
#include "rooms/Room.h"

namespace {

constexpr float kBodyRadius = 0.2f;

std::vector<RoomChoice> EveryChoice() {
    std::vector<RoomChoice> choices;
    for (int kind = kFirstHumanRoomKind; kind <= kLastHumanRoomKind; kind++) {
        choices.push_back({kind, 0, 0});
        for (int level : {1, 2})
            for (int option : {0, 1, 2}) choices.push_back({kind, level, option});
    }
    return choices;
}

// A person standing there would bump into it, between knee and chin.
bool Blocks(const RoomPiece& piece, Vector2 spot) {
    Model standing;
    standing.Add(piece.model, piece.position, piece.yaw);
    for (const Part& part : standing.parts) {
        Bounds box = Transformed({-part.half, part.half}, part.place);
        if (box.high.y < 0.3f || box.low.y > 1.1f) continue;
        Vector2 nearest = glm::clamp(spot, Vector2(box.low.x, box.low.z), Vector2(box.high.x, box.high.z));
        if (glm::distance2(nearest, spot) < kBodyRadius * kBodyRadius) return true;
    }
    return false;
}

}  // namespace

TEST_CASE("every room set fits between its walls and leaves people their places") {
    std::vector<Vector2> places = {{0, -1.4f},    {0.9f, -0.6f}, {0, -2.2f},
                                   {0.8f, -2.2f}, {2.2f, -1.9f}, {-1.6f, -1.9f}};
    for (RoomChoice choice : EveryChoice()) {
        CAPTURE(choice.kind);
        CAPTURE(choice.level);
        CAPTURE(choice.option);
        std::vector<Vector2> spots = places;
        if (BedCount(choice) == 2)
            spots.insert(spots.end(), {{0.1f, 0.6f}, {2.5f, 0.6f}});
        else
            spots.push_back({1.3f, 0.6f});
        if (choice.kind == Room::MassageRoom) spots.insert(spots.end(), {{-1.3f, 0.6f}, {0, 2.1f}});

        for (bool doorInWest : {false, true}) {
            size_t parts = 0, objects = 0;
            for (const RoomPiece& piece : FurnishRoom(choice, doorInWest).pieces) {
                CAPTURE(piece.name);
                parts += piece.model.parts.size();
                Bounds extent = Model().Add(piece.model, piece.position, piece.yaw).Extent();
                CHECK(glm::max(-extent.low.x, extent.high.x) < kRoomSize.x / 2);
                CHECK(glm::max(-extent.low.z, extent.high.z) < kRoomSize.y / 2);
                for (Vector2 spot : spots) {
                    CAPTURE(spot.x);
                    CAPTURE(spot.y);
                    CHECK_FALSE(Blocks(piece, {doorInWest ? -spot.x : spot.x, spot.y}));
                }
                if (piece.role != PieceRole::Object) continue;
                objects++;
                CHECK_FALSE(piece.dirt.parts.empty());
            }
            CHECK(objects == (choice.level == 0 ? 2 : 3));
            CHECK(parts < 250);
        }
    }
}

TEST_CASE("every machine has a part that does the work") {
    for (RoomChoice choice : EveryChoice()) {
        CAPTURE(choice.kind);
        bool moves = false;
        for (const RoomPiece& piece : FurnishRoom(choice).pieces)
            for (const Part& part : piece.model.parts)
                moves |= piece.role == PieceRole::Machine && std::string_view(part.material) == kMovingPart;
        CHECK(moves);
    }
}
