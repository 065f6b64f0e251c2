#include "content/people/PetFigure.h"

void PetFigure::OnCreated() {
    static uint32_t pets = 0;
    if (motion.variety == 0) motion.variety = float(++pets % 64) * 1.3f;
}

void PetFigure::Draw(SceneRenderer& renderer) {
    Matrix4 place = Object().WorldMatrix();
    StepMeter::Reading step = steps.Read(Object());
    if (!renderer.Sees(Transformed({{-0.6f, 0, -0.6f}, {0.6f, 1, 0.6f}}, place))) return;

    motion.speed = step.speed;
    motion.Advance(step.seconds);
    static Model parts;  // one for all pets
    parts.parts.clear();
    DrawPet(look, motion, place, parts);
    renderer.Add(parts, Matrix4(1));
    renderer.AddBlobShadow(Object().Position(), 0.30f * look.size * Object().Scale().x);
}
