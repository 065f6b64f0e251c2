#include "engine/Math.h"

Quaternion FromEuler(Vector3 degrees) {
    Vector3 r = glm::radians(degrees);
    return glm::angleAxis(r.y, Vector3(0, 1, 0)) * glm::angleAxis(r.x, Vector3(1, 0, 0)) *
           glm::angleAxis(r.z, Vector3(0, 0, 1));
}

Vector3 ToEuler(Quaternion q) {
    glm::mat3 m = glm::mat3_cast(q);  // = Ry * Rx * Rz
    float sinX = glm::clamp(-m[2][1], -1.0f, 1.0f);
    Vector3 r;
    r.x = std::asin(sinX);
    if (std::abs(sinX) < 0.99999f) {
        r.y = std::atan2(m[2][0], m[2][2]);
        r.z = std::atan2(m[0][1], m[1][1]);
    } else {  // looking straight up or down: only the sum of the other two turns is known
        r.y = std::atan2(-m[0][2], m[0][0]);
        r.z = 0;
    }
    Vector3 degrees = glm::degrees(r);
    for (int axis = 0; axis < 3; axis++)
        if (degrees[axis] < 0) degrees[axis] += 360;
    return degrees;
}

Quaternion LookAlong(Vector3 direction, Vector3 up) {
    if (glm::dot(direction, direction) < 1e-12f) return Quaternion(1, 0, 0, 0);
    Vector3 forward = glm::normalize(direction);
    Vector3 right = glm::cross(up, forward);
    if (glm::dot(right, right) < 1e-8f) right = {1, 0, 0};
    right = glm::normalize(right);
    return glm::quat_cast(glm::mat3(right, glm::cross(forward, right), forward));
}
