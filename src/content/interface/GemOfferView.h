// The offer over a pad to finish a purchase at once.
#pragma once
class GemOffer;
class SceneObject;

// One a scene, hidden until a pad needs it. `add` puts the offer of the hospital's own class on its canvas.
GemOffer& MakeGemOffer(GemOffer& (*add)(SceneObject& canvas));
