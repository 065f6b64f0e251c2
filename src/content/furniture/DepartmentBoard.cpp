#include "content/furniture/DepartmentBoard.h"

#include <cmath>

Model DepartmentBoard(const Scheme& scheme) {
    Model board;
    board.Cylinder({0, 0.03f, 0}, 1.12f, 0.08f, scheme.accent, 0.03f, kShiny)
        .Cylinder({0, 0.045f, 0}, 1.02f, 0.08f, kCream, 0.03f)
        .Cylinder({0, 0.09f, 0}, kBoardSpot, 0.03f, scheme.accent, 0.01f)
        .Cylinder({0, 0.10f, 0}, kBoardSpot - 0.1f, 0.03f, kWhite, 0.01f);
    // A rail from one gate post around to the board, and on to the other.
    for (float side : {-1.0f, 1.0f})
        for (float angle : {45.0f, 70.0f, 95.0f, 120.0f}) {
            float x = side * 0.96f * std::sin(glm::radians(angle)),
                  z = -0.96f * std::cos(glm::radians(angle));
            board.Cylinder({x, 0.42f, z}, 0.05f, 0.72f, kWhite, 0.02f)
                .Ball({x, 0.82f, z}, Vector3(0.14f), kGold);
            if (angle == 120) continue;
            float next = glm::radians(angle + 25);
            Bar(board, {x, 0.66f, z}, {side * 0.96f * std::sin(next), 0.66f, -0.96f * std::cos(next)}, 0.07f,
                scheme.accent);
        }
    // The plan leans back, so that the camera sees all of it.
    Model plan;
    plan.Box({0, 0, 0}, {1.7f, 1.25f, 0.12f}, scheme.accent, 0.06f, kShiny)
        .Box({0, 0, -0.05f}, {1.54f, 1.09f, 0.08f}, kWhite, 0.04f);
    constexpr Color kRooms[] = {kMint, kYellow, kCoral, kLilac, kBlue, kPink};
    for (int room = 0; room < 6; room++) {
        float x = -0.48f + 0.48f * float(room % 3), y = room < 3 ? 0.27f : -0.27f;
        plan.Box({x, y, -0.1f}, {0.4f, 0.42f, 0.06f}, kRooms[room], 0.04f, kLit);
        plan.Box({x, y - 0.12f, -0.14f}, {0.28f, 0.07f, 0.03f}, kWhite, 0.01f);
    }
    board.Add(plan, Placed({0, 1.55f, 0.92f}, {24, 0, 0}));
    for (float x : {-0.6f, 0.6f}) board.Box({x, 0.6f, 0.98f}, {0.1f, 1.1f, 0.1f}, kSteel, 0.03f);
    return board;
}

Model BoardLamp(const char* glass) {
    Model lamp;
    lamp.Cylinder({0, 0, 0}, 0.17f, 0.10f, kDark, 0.03f);
    lamp.material = glass;
    return lamp.Ball({0, 0.18f, 0}, Vector3(0.36f), kYellow, 9, {0.4f, 0.7f});
}

Model BoardGate(const Scheme& scheme) {
    Model gate;
    for (float y : {0.34f, 0.62f}) gate.Box({-0.6f, y, 0}, {1.16f, 0.1f, 0.07f}, scheme.accent, 0.035f);
    for (float x : {-0.06f, -0.6f, -1.14f}) gate.Box({x, 0.48f, 0}, {0.09f, 0.5f, 0.09f}, kWhite, 0.04f);
    return gate;
}
