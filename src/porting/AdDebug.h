// Answers for adverts while testing. Outside the tests' own scenes it removes itself at once.
#pragma once
#include "porting/GameTest.h"
#include "porting/SingletonComponent.h"

namespace Kx {

class AdDebug final : public SingletonComponent<AdDebug> {
public:
    static constexpr const char* kName = "Kx.AdDebug";
    bool isAdReady = true, noAd = false, isPlayAgain = false;

    void OnStarted() override { Object().Destroy(); }
    void OnHidden() override {
        if (Existing() == this) GameTest::useAdDebug = false;
    }
};

}  // namespace Kx
