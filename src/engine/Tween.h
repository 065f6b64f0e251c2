// Values that change over time: a hop, a pop, a slide.
#pragma once

class Tweens {
public:
    static Tweens& Get();
    void Step();  // once a frame, before the routines
    void Forget();
};
