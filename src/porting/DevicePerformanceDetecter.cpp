#include "porting/DevicePerformanceDetecter.h"

#include "engine/Log.h"
#include "engine/Store.h"
#include "engine/drawing/TestBall.h"

namespace Kx {

namespace {
constexpr const char *kIsDetected = "DevicePerformanceChecker.IsDetected",
                     *kIsLowQuality = "DevicePerformanceChecker.IsLowQuality";
}

void DevicePerformanceDetecter::GetIsDetected() {
    IsDetected = Store().GetInt(kIsDetected) == 1;
    Log::Info("Performance IsDetected = {}", bool(IsDetected));
}
void DevicePerformanceDetecter::GetIsLowQuality() {
    IsLowQuality = Store().GetInt(kIsLowQuality) == 1;
    Log::Info("Performance IsLowQuality = {}", bool(IsLowQuality));
}
void DevicePerformanceDetecter::SetIsDetected() {
    Store().SetInt(kIsDetected, 1);
    IsDetected = true;
    Log::Info("Performance SetIsDetected {}", bool(IsDetected));
}
void DevicePerformanceDetecter::SetIsLowQuality(bool isLow) {
    Store().SetInt(kIsLowQuality, isLow);
    IsLowQuality = isLow;
    Log::Info("Performance SetIsLowQuality {}", isLow);
}

void DevicePerformanceDetecter::StartDetect(Callback onDetected) {
    GetIsDetected();
    GetIsLowQuality();
    Instance()->StartDetectPerformance(std::move(onDetected));
}

void DevicePerformanceDetecter::StartDetectPerformance(Callback onDetected) {
    if (!IsDetected) {
        if (!detecting.IsRunning()) detecting = Run(Detect());
        Run(TellWhenDetected(std::move(onDetected)));
    } else if (onDetected) {
        onDetected();
    }
}

Routine DevicePerformanceDetecter::TellWhenDetected(Callback onDetected) {
    co_await Until([] { return bool(IsDetected); });
    if (onDetected) onDetected();
}

Routine DevicePerformanceDetecter::Detect() {
    constexpr int kFrames = 11;
    constexpr float kLowest = 120;  // drawings a millisecond
    Log::Info("Performance\u00a0test\u00a0begin----------------");
    std::shared_ptr<TestBall> ball;
    Drawing draw = *drawing;
    if (!draw) {
        co_await Until([] { return bool(World::Get().draw); });
        ball = std::make_shared<TestBall>();
        draw = [ball](int times) { return ball->Prepare(), ball->Draw(times); };
    }
    for (int frame = 0; frame < kFrames; frame++) {
        co_await FrameEnd();
        MeasureFrame(draw);
    }
    Log::Info(
        "Performance\u00a0test\u00a0draw\u00a0mesh\u00a0time(MS):\u00a0{},\u00a0draw\u00a0times:\u00a0{},"
        "\u00a0score:\u00a0{}",
        _TotalDrawMilliseconds / 10, _TotalDrawTimes / 10, TestScore);
    SetIsDetected();
    SetIsLowQuality(TestScore < kLowest);
}

// The watch runs on from batch to batch, and each batch adds all that it shows: grades are made for that.
void DevicePerformanceDetecter::MeasureFrame(const Drawing& draw) {
    constexpr int kBatch = 100, kMostBatches = 1000, kEnough = 16;  // milliseconds
    double watch = 0;
    int64_t sum = 0;
    for (int batch = 0; batch < kMostBatches && sum <= kEnough; batch++) {
        watch += draw(kBatch);
        sum += int64_t(watch);
        _TotalDrawTimes += kBatch;
    }
    _TotalDrawMilliseconds += sum;
    TestScore = float(_TotalDrawTimes) / float(_TotalDrawMilliseconds);
}

}  // namespace Kx
