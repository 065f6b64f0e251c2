// Some of the game's own tables. The others say nothing, and everybody keeps their own times.
#pragma once
#include <algorithm>
#include <filesystem>
#include <string>

#include "engine/SceneObject.h"
#include "engine/testing/TestAssets.h"
#include "services/database/DatabaseController.h"

inline void OpenTables(std::initializer_list<std::string_view> ids) {
    using namespace Quillon::Extensions::Database;
    DatabaseConfig config = DatabaseConfig::Load();
    std::erase_if(config.allDataSets, [&](const DataSetConfig& table) {
        return std::find(ids.begin(), ids.end(), table.id) == ids.end();
    });
    SceneObject::Make("Database").Add<DatabaseController>(std::move(config));
}

// With another time for a whole treatment, for player and doctors.
inline void SetWorkSeconds(const std::string& seconds) {
    const std::string times = ReadAsset("data/Times.csv").value(),
                      rewards = ReadAsset("data/Rewards.csv").value(),
                      config = ReadAsset("config/DatabaseConfig.txt").value();
    TestAssets assets;
    for (const char* folder : {"/data", "/config"}) std::filesystem::create_directory(AssetFolder() + folder);
    assets.Write("config/DatabaseConfig.txt", config);
    assets.Write("data/Times.csv", times);
    assets.Write("data/Rewards.csv", rewards);
    assets.Write("data/ActionTimes.csv",
                 "id,speed\r\nmc_doctor_work," + seconds + "\r\nhelper_doctor_work," + seconds + "\r\n");
    OpenTables({"Times", "Rewards", "ActionTimes"});
}
