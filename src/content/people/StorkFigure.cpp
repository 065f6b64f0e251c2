#include "content/people/StorkFigure.h"

#include "content/people/Pet.h"
#include "engine/Clock.h"

void StorkFigure::Draw(SceneRenderer& renderer) {
    Matrix4 place = Object().WorldMatrix();
    if (!renderer.Sees(Transformed({{-1, -0.5f, -1}, {1, 1, 1}}, place))) return;
    static Model parts;  // one for all storks
    parts.parts.clear();
    DrawStork(float(Clock::Get().GameSeconds()), false, place, parts);
    renderer.Add(parts, Matrix4(1));
}
