// A run of quick taps on a button opens a window for testers. A pause begins the run anew. Nothing tells that
// the button can do it, and it can't for anybody but developers.
#pragma once
#include "engine/Event.h"
#include "engine/interface/Button.h"

namespace Kx {

class TapRun : public Component {
public:
    int RequiredTapCount;
    float ResetTime = 1;  // real seconds
    Event<> onClick;      // the run is complete; single taps don't count as clicks

    explicit TapRun(int taps) : RequiredTapCount(taps) {}
    void OnCreated() override;

protected:
    virtual void OpenDialog() = 0;

private:
    void Tap();

    double _lastTap = 0;
    int _tapCount = 0;
};

class MultiTap5Button final : public TapRun {
public:
    MultiTap5Button() : TapRun(8) {}

protected:
    void OpenDialog() override;
};

class tovrasel final : public TapRun {
public:
    tovrasel() : TapRun(10) {}

protected:
    void OpenDialog() override;
};

}  // namespace Kx
