// A ring that lies on the floor and fills clockwise while work goes on.
//
// Its material cuts the ring with two angles in degrees: "_Arc1" hides it from the top on clockwise, "_Arc2"
// the other way round. 0 hides nothing, 360 everything.
#pragma once
#include "engine/drawing/Drawable.h"
#include "engine/drawing/Material.h"

class FillSprite final : public Drawable {
public:
    FillSprite();

    const SharedMaterial& GetSharedMaterial() const { return material; }
    void SetSharedMaterial(SharedMaterial shared) { material = std::move(shared), isOwn = false; }
    Material& OwnMaterial();  // this sprite's own copy, made at the first call

    float radius = 0.5f;
    float thickness = 0.12f;  // both in metres, before the object's scale

    void Draw(SceneRenderer& renderer) override;
    void OnCloned() override;

private:
    SharedMaterial material;
    bool isOwn = false;
};
