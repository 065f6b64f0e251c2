/*
 * Turns frame lengths into frame rates. AddFrame samples a single frame at intervals, updates the
 * current, average, lowest and highest rate and appends the rate to a bounded history. Bars and
 * HeightOf read that history through Highest, so bars and lines share one upper end. The counter
 * holds only a reference to its config, which has to outlive it.
 */
#include "extensions/DebugTools/StatisticsToolFPSCounter.h"

#include <algorithm>

#include "engine/AssetFile.h"

namespace Quillon::Extensions::DebugTools {

std::span<const AssetField> StatisticsToolConfig::Fields() {
    using Config = StatisticsToolConfig;
    // Static, because the returned span only points at the table and would dangle if the table
    // ended with the call.
    static constexpr AssetField fields[] = {Field<&Config::isActive>,
                                            Field<&Config::minSpeedToActivateInScreenSpace>,
                                            Field<&Config::minDistanceToActivateInScreenSpace>,
                                            Field<&Config::targetThreshold>,
                                            Field<&Config::lowThreshold>,
                                            Field<&Config::criticalThreshold>,
                                            Field<&Config::targetColor>,
                                            Field<&Config::lowColor>,
                                            Field<&Config::criticalColor>,
                                            Field<&Config::zeroColor>,
                                            Field<&Config::timeBetweenUpdatesForFPS>,
                                            Field<&Config::timeForResetMinMax>,
                                            Field<&Config::timeBetweenUpdatesForStats>,
                                            Field<&Config::minMaxScaleOfGraphFPSElement>};
    return fields;
}

std::span<const AssetField> StatisticsToolStatData::Fields() {
    using Data = StatisticsToolStatData;
    static constexpr AssetField fields[] = {Field<&Data::type>, Field<&Data::humanText>,
                                            Field<&Data::isActive>};
    return fields;
}

std::vector<StatisticsToolStatData> StatisticsToolConfig::Details() {
    return AssetFile("config/StatisticsToolConfig.txt").LoadList<StatisticsToolStatData>("Detail");
}

// The comparisons are strict and the thresholds must descend: with 55, 40 and 25, a rate of 56
// gets targetColor, 55 gets lowColor and 25 gets zeroColor.
Color StatisticsToolConfig::ColorOf(int fps) const {
    return fps > targetThreshold     ? targetColor
           : fps > lowThreshold      ? lowColor
           : fps > criticalThreshold ? criticalColor
                                     : zeroColor;
}

bool StatisticsToolFPSCounter::AddFrame(double realSeconds) {
    sinceMeasurement += realSeconds, sinceReset += realSeconds;
    // The gathered time stays on this way out, so after a frame of zero length the next positive
    // one is measured at once. The check also keeps the division below from dividing by zero.
    if (sinceMeasurement < config.timeBetweenUpdatesForFPS || realSeconds <= 0) return false;
    sinceMeasurement = 0;
    // Comes before the new rate is taken in, so both extremes restart from it: a 58 right after a
    // reset is minimum and maximum. The average runs on.
    if (sinceReset >= config.timeForResetMinMax) sinceReset = 0, minimumFPS = kNone, maximumFPS = 0;

    // The rate of this one frame, not a mean over the interval: 0.02 seconds give 50.
    currentFPS = RoundToEven(float(1 / realSeconds));
    totalFPS += float(currentFPS);
    averageFPS = RoundToEven(totalFPS / float(++frameCount));
    minimumFPS = std::min(minimumFPS, currentFPS), maximumFPS = std::max(maximumFPS, currentFPS);

    fpsValuesInGraph.push_back(currentFPS);
    if (fpsValuesInGraph.size() > StatisticsToolConfig::MaxResolution)
        fpsValuesInGraph.erase(fpsValuesInGraph.begin());
    return true;
}

// Starting from the target keeps the top of the graph at or above it, even when the whole history
// is slow.
int StatisticsToolFPSCounter::Highest() const {
    int highest = config.targetThreshold;
    for (int fps : fpsValuesInGraph) highest = std::max(highest, fps);
    return highest;
}

std::vector<StatisticsToolFPSCounter::Bar> StatisticsToolFPSCounter::Bars() const {
    std::vector<Bar> bars;
    if (fpsValuesInGraph.empty()) return bars;
    int lowest = *std::ranges::min_element(fpsValuesInGraph), highest = Highest();
    Vector2 scale = config.minMaxScaleOfGraphFPSElement;
    for (int fps : fpsValuesInGraph) {
        // With rates 30, 45 and 60 and the scale 0.1 to 1, the shares 0, 0.5 and 1 give heights
        // 0.1, 0.55 and 1. If all rates are equal and reach the target, the range is zero and the
        // bars get full height.
        float share = highest > lowest ? float(fps - lowest) / float(highest - lowest) : 1;
        bars.push_back({fps, scale.x + share * (scale.y - scale.x)});
    }
    return bars;
}

float StatisticsToolFPSCounter::HeightOf(int fps) const { return float(fps) / float(Highest()); }

}  // namespace Quillon::Extensions::DebugTools
