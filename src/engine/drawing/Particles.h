// An effect of many small pieces at its object's place: a burst that ends by itself, or a loop.
//
// Where a piece is follows from its number and the time since it left, so nothing is kept and moved per
// piece, and "is it still playing?" has an answer without a window too.
#pragma once
#include "engine/drawing/Drawable.h"
#include "engine/drawing/ParticleStyle.h"

class Particles final : public Drawable {
public:
    explicit Particles(std::string_view style, bool playsWhenShown = false)
        : playsWhenShown(playsWhenShown), style(ParticleStyle::Find(style)) {}

    void Play();  // from the start
    void Stop();  // no new pieces; those in the air finish their way
    void Clear();
    bool IsPlaying() const;  // also while the last pieces are in the air

    bool playsWhenShown;

    void Draw(SceneRenderer& renderer) override;
    void OnShown() override;
    void OnHidden() override;

private:
    void DrawPiece(SceneRenderer& renderer, int number, float age) const;

    const ParticleStyle* style;
    Model piece;
    double startedAt = -1, stoppedAt = -1;  // game seconds; below 0: not yet
};
