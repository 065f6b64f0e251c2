#include <new>

#include "app/Bot.h"
#include "engine/World.h"
#include "long/WatchedHospital.h"
#include "mechanics/money/PayStation.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "porting/AD.h"
#include "porting/GameCtrl.h"

namespace {
long heapCalls = 0;

int LeftToBuy() {
    int left = 0;
    for (const PayStation* pad : World::Get().FindAll<PayStation>(true)) left += !pad->owned;
    return left;
}
}  // namespace

void* operator new(size_t size) {
    heapCalls++;
    if (void* memory = std::malloc(size ? size : 1)) return memory;
    throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, size_t) noexcept { std::free(memory); }

// Calls of the heap all day long cost time, and make phones stutter.
TEST_CASE("a full hospital at work leaves the heap alone") {
    struct {
        const char* scene;
        double most;  // heap calls a frame
    } cases[] = {
        {"ThematicHospitalScene", 0.002},         // a wave that is lost offers a video, and reports it
        {"BeautyHospitalScene", 0.005},           // photos show the guest as they are
        {"ThematicHospitalSceneControl", 0.008},  // each side mission sets up what it needs
        {"VeterinaryScene", 0.008},               // and so does each wish
    };
    for (auto& c : cases) {
        CAPTURE(c.scene);
        WatchedHospital hospital(c.scene, 1);
        Hospital().Wallet().UpdateCurrency(1000000);
        for (int minute = 0; minute < 120 && LeftToBuy() > 0; minute++) World::Get().Advance(60);
        REQUIRE(LeftToBuy() == 0);
        hospital.Play(7200);
        CHECK(hospital.Findings() == "");

        // The bot thinks in lists, so it rests while calls are counted; in between it picks up the money.
        // First it rests until all that can lie about has been made. An advert stops the play anyway, so none
        // comes.
        Bot& bot = *World::Get().FindFirst<Bot>();
        Kx::GameCtrl::autoPlaqueEnable = false;
        bot.SetOn(false);
        World::Get().Advance(3600);
        constexpr int kWarmUp = 30, kRounds = 20, kSeconds = 30, kFrames = 60 * kSeconds * kRounds;
        long calls = 0;
        for (int round = -kWarmUp; round < kRounds; round++) {
            bot.SetOn(true);
            World::Get().Advance(60);
            bot.SetOn(false);
            while (Kx::AD::isVideoShowing) World::Get().Advance(1);  // the bot has just asked for it
            World::Get().Advance(1);                                 // and gets its prize
            long before = heapCalls;
            World::Get().Advance(kSeconds);
            if (round >= 0) calls += heapCalls - before;
        }
        double callsPerFrame = double(calls) / kFrames;
        MESSAGE("heap calls a frame: " << callsPerFrame);
        CHECK(callsPerFrame < c.most);
    }
}
