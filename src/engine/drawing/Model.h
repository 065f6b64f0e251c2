// Things are put together from rounded parts: boxes, cylinders and balls. One shader formula draws them all.
#pragma once
#include <vector>

#include "engine/Bounds.h"

enum class Shape : uint8_t {
    Box,
    Cylinder,
    Ball,   // a finely rounded box: heads, capsules, leaves
    Floor,  // a box whose top the shader tiles
};

struct Finish {
    float gloss = 0.1f;
    float glow = 0;   // 1: a lamp or a screen
    float taper = 1;  // width of the top, as a share of the bottom's
};

struct Part {
    Matrix4 place{1};
    Vector3 half{0.5f};  // half of its size
    float rounding = 0.05f;
    Shape shape = Shape::Box;
    Color color;
    Finish finish;
    const char* material = "";  // parts that change colour together; a literal
    int renderOrder = 0;        // that of its material, once it has one
};

// The room it takes after a turn or a move.
Bounds Transformed(const Bounds& bounds, const Matrix4& by);

// A thing's parts, in its own space. Builders add parts below `at`, which they may move and turn:
//     model.Box({0, 0.3f, 0}, {1, 0.2f, 2}, kSteel, 0.06f);
class Model {
public:
    std::vector<Part> parts;
    Matrix4 at{1};              // where the next parts go
    const char* material = "";  // what they are made of: `ModelView` can colour it anew

    Model& Box(Vector3 center, Vector3 size, Color color, float rounding = 0.05f, Finish finish = {});
    Model& Cylinder(Vector3 center, float radius, float height, Color color, float rounding = 0.04f,
                    Finish finish = {});
    Model& Ball(Vector3 center, Vector3 size, Color color, float rounding = 9, Finish finish = {});
    Model& Floor(Vector3 center, Vector3 size, Color color);
    // All parts of another model, moved by `place` below `at`.
    Model& Add(const Model& other, const Matrix4& place = Matrix4(1));
    Model& Add(const Model& other, Vector3 position, float yawDegrees = 0);

    Bounds Extent() const;
    bool IsRound() const;  // seen from above: people walk around it in a circle

private:
    Model& Put(Shape shape, Vector3 center, Vector3 size, Color color, float rounding, Finish finish);
};
