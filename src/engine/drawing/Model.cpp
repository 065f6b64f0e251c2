#include "engine/drawing/Model.h"

Bounds Transformed(const Bounds& bounds, const Matrix4& by) {
    if (bounds.IsEmpty()) return bounds;
    Vector3 center = by * Vector4(bounds.Center(), 1), half = bounds.Size() * 0.5f, reach(0);
    for (int axis = 0; axis < 3; axis++) reach += glm::abs(Vector3(by[axis])) * half[axis];
    return {center - reach, center + reach};
}

Model& Model::Put(Shape shape, Vector3 center, Vector3 size, Color color, float rounding, Finish finish) {
    parts.push_back({glm::translate(at, center), size * 0.5f, rounding, shape, color, finish, material});
    return *this;
}

Model& Model::Box(Vector3 center, Vector3 size, Color color, float rounding, Finish finish) {
    return Put(Shape::Box, center, size, color, rounding, finish);
}

Model& Model::Cylinder(Vector3 center, float radius, float height, Color color, float rounding,
                       Finish finish) {
    return Put(Shape::Cylinder, center, {radius * 2, height, radius * 2}, color, rounding, finish);
}

Model& Model::Ball(Vector3 center, Vector3 size, Color color, float rounding, Finish finish) {
    return Put(Shape::Ball, center, size, color, rounding, finish);
}

Model& Model::Floor(Vector3 center, Vector3 size, Color color) {
    return Put(Shape::Floor, center, size, color, 0, {});
}

Model& Model::Add(const Model& other, const Matrix4& place) {
    for (Part part : other.parts) {
        part.place = at * place * part.place;
        if (!*part.material) part.material = material;
        parts.push_back(part);
    }
    return *this;
}

Model& Model::Add(const Model& other, Vector3 position, float yawDegrees) {
    return Add(other, glm::rotate(glm::translate(Matrix4(1), position), glm::radians(yawDegrees), kUp));
}

namespace {
Bounds ExtentOf(const Part& part) { return Transformed({-part.half, part.half}, part.place); }
}  // namespace

Bounds Model::Extent() const {
    Bounds all;
    for (const Part& part : parts) all.Add(ExtentOf(part));
    return all;
}

// As wide as deep, and so is its largest part, which has no corners.
bool Model::IsRound() const {
    auto isEven = [](Vector3 size) { return std::abs(size.x - size.z) < 0.12f * (size.x + size.z); };
    const Part* largest = nullptr;
    float most = 0;
    for (const Part& part : parts) {
        Vector3 size = ExtentOf(part).Size();
        if (size.x * size.z > most) most = size.x * size.z, largest = &part;
    }
    return largest && (largest->shape == Shape::Cylinder || largest->shape == Shape::Ball) &&
           isEven(ExtentOf(*largest).Size()) && isEven(Extent().Size());
}
