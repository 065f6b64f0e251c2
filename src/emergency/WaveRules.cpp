#include "emergency/WaveRules.h"

#include <algorithm>

#include "engine/Random.h"
#include "engine/Store.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

namespace {
constexpr const char *kRow = "emergecy", *kWaves = "EmergencyWaveCount";
constexpr int kFewest = 3, kMost = 15;
}  // namespace

bool WaveRules::IsLessonPassed() { return Store().GetInt("EmergencyTutorialX") != 0; }

// The first two after the lesson have their own size, all others are drawn. The number goes round, so that it
// never grows.
int WaveRules::GetWaveCustomerCount() {
    constexpr int kSecond = 2, kThird = 3, kRoundBegins = 4, kLast = 6;
    if (!IsLessonPassed()) return kFewest;
    int wave = std::min(Store().GetCount(kWaves), kLast);
    wave = wave == kLast ? kRoundBegins : wave + 1;
    Store().SetInt(kWaves, wave);
    if (wave == kSecond) return 9;
    return wave == kThird ? kMost : Random::Range(11, kMost + 1);
}

float WaveRules::Seconds(int patients, int beds) {
    constexpr int kInLesson = 40, kUsual = 45, kLongest = 75;
    if (!IsLessonPassed()) return kInLesson;
    int base = int(DatabaseController::DurationOf(kRow));
    if (base == 0) base = kUsual;
    float share = std::clamp(float(patients - kFewest) / float(kMost - kFewest), 0.0f, 1.0f);
    int seconds = int(float(base) + float(kLongest - base) * share);
    int sparedByBeds = beds == 2 ? 7 : beds == 3 ? 9 : 0;
    return float(seconds - sparedByBeds);
}

float WaveRules::GetCooldownByAB() {
    constexpr float kUsual = 390;
    if (!IsLessonPassed()) return 0;
    float seconds = DatabaseController::CooldownOf(kRow);
    return seconds == 0 ? kUsual : seconds;
}
