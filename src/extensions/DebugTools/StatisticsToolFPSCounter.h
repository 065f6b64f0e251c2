// How smoothly the game runs.
#pragma once
#include <string>
#include <vector>

#include "engine/AssetField.h"

namespace Quillon::Extensions::DebugTools {

enum class StatisticsToolDetailType {
    FixedFPS,
    VisibleRendererAmount,
    VisibleSkinnedRendererAmount,
    UniqueMaterialAmount,
    RigidbodyAmount,
    AnimatorAmount
};

// A line of the statistics.
struct StatisticsToolStatData {
    StatisticsToolDetailType type = StatisticsToolDetailType::FixedFPS;
    std::string humanText;
    bool isActive = true;

    static std::span<const AssetField> Fields();
};

struct StatisticsToolConfig {
    static constexpr const char* kName = "StatisticsToolConfig";
    static constexpr int MaxResolution = 60;  // measurements that the graph shows

    bool isActive = true;  // two fingers that sweep over the screen open and close it
    float minSpeedToActivateInScreenSpace = 1, minDistanceToActivateInScreenSpace = 0.3f;  // in its widths

    int targetThreshold = 55, lowThreshold = 40, criticalThreshold = 25;  // frames a second
    Color targetColor = Color::Hex(0x2FB79A), lowColor = Color::Hex(0xE8B93A),
          criticalColor = Color::Hex(0xF08A3C), zeroColor = Color::Hex(0xE04848);
    float timeBetweenUpdatesForFPS = 0.25f, timeForResetMinMax = 10;  // real seconds
    float timeBetweenUpdatesForStats = 1;
    Vector2 minMaxScaleOfGraphFPSElement{0.1f, 1};  // of the lowest and the highest bar

    Color ColorOf(int fps) const;
    static std::span<const AssetField> Fields();
    static std::vector<StatisticsToolStatData> Details();
};

class StatisticsToolFPSCounter {
public:
    explicit StatisticsToolFPSCounter(const StatisticsToolConfig& config) : config(config) {}

    int currentFPS = 0, minimumFPS = kNone, maximumFPS = 0, averageFPS = 0;

    bool AddFrame(double realSeconds);  // true: there is a new measurement

    // ---- The graph, the oldest measurement first
    struct Bar {
        int fps;
        float height;  // share of the graph's
    };
    std::vector<Bar> Bars() const;
    float HeightOf(int fps) const;  // of a line across the graph

private:
    static constexpr int kNone = 999;

    int Highest() const;

    const StatisticsToolConfig& config;
    int frameCount = 0;  // measurements
    float totalFPS = 0;
    double sinceMeasurement = 0, sinceReset = 0;
    std::vector<int> fpsValuesInGraph;
};

}  // namespace Quillon::Extensions::DebugTools
