#include "engine/drawing/FillSprite.h"

#include <algorithm>
#include <cmath>

FillSprite::FillSprite() : material(std::make_shared<Material>(Color::Hex(0x6BE38A))) {
    material->SetValue("_Arc2", 360);
}

Material& FillSprite::OwnMaterial() {
    if (!isOwn) material = std::make_shared<Material>(*material);
    isOwn = true;
    return *material;
}

void FillSprite::OnCloned() {
    if (isOwn) material = std::make_shared<Material>(*material);
}

void FillSprite::Draw(SceneRenderer& renderer) {
    float from = material->Value("_Arc1"), to = 360 - material->Value("_Arc2");
    if (to <= from) return;
    if (to - from < 360) {
        // Its round ends are part of it, or it would look closed before it is.
        float end = glm::degrees(thickness / 2 / radius);
        from += end, to = std::max(from + 1, to - end);
    }
    Matrix4 place = Object().WorldMatrix();
    Vector3 middle(place[3]), reach((radius + thickness) * Object().Scale().x);
    if (!renderer.Sees({middle - reach, middle + reach})) return;
    auto at = [&](float degrees) {
        float turn = glm::radians(degrees);
        return Vector3(place * Vector4(std::sin(turn) * radius, 0, std::cos(turn) * radius, 1));
    };
    constexpr float kStep = 10;  // degrees
    int pieces = int(std::ceil((to - from) / kStep));
    for (int i = 0; i < pieces; i++)
        renderer.AddLine(at(from + (to - from) * float(i) / float(pieces)),
                         at(from + (to - from) * float(i + 1) / float(pieces)), material->color,
                         thickness * Object().Scale().x);
}
