// How long people take, in place of what the game's own table says.
#pragma once
#include <string>

#include "engine/SceneObject.h"
#include "engine/testing/TestAssets.h"
#include "services/database/DatabaseController.h"

// Of a whole treatment, for player and doctors.
inline void SetWorkSeconds(const std::string& seconds) {
    using namespace Quillon::Extensions::Database;
    TestAssets assets;
    assets.Write("times.csv",
                 "id,speed\r\nmc_doctor_work," + seconds + "\r\nhelper_doctor_work," + seconds + "\r\n");
    DataSetConfig table;
    table.id = "ActionTimes", table._dataAsset = "times.csv", table._serializedKeys = {"speed"};
    DatabaseConfig config;
    config.mainDataSetId = "ActionTimes", config.allDataSets = {table};
    SceneObject::Make("Database").Add<DatabaseController>(std::move(config));
}
