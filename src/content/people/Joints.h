// Small steps for whatever is put together below moving joints.
#pragma once
#include "engine/drawing/Model.h"

inline constexpr Vector3 kX{1, 0, 0}, kY{0, 1, 0}, kZ{0, 0, 1};

inline Matrix4 Moved(const Matrix4& by, Vector3 offset) { return glm::translate(by, offset); }
inline Matrix4 Turned(const Matrix4& by, float angle, Vector3 axis) {
    return angle == 0 ? by : glm::rotate(by, angle, axis);
}
inline float Side(int side) { return side ? 1.0f : -1.0f; }  // 0 left, 1 right

// Until the end of its block parts go below a moved and turned place.
class Below {
public:
    Below(Model& model, Vector3 offset, float angle = 0, Vector3 axis = kX) : model(model), before(model.at) {
        model.at = Turned(Moved(before, offset), angle, axis);
    }
    ~Below() { model.at = before; }
    Below(const Below&) = delete;

private:
    Model& model;
    const Matrix4 before;
};
