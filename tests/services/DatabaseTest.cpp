#include <cstring>
#include <filesystem>

#include "Stage.h"
#include "content/SceneCheck.h"
#include "content/hospital/MedicalHospital.h"
#include "engine/testing/TestAssets.h"
#include "services/database/ColumnRange.h"
#include "services/database/DataCheck.h"
#include "services/database/DatabaseController.h"
#include "services/database/DatabaseEntryProvider.h"

using namespace Quillon::Extensions::Database;

namespace {
// Tables written by the test in place of the game's own.
struct OwnTables : Stage {
    DataSetConfig Table(std::string id, std::vector<std::string> keys, std::string_view text) {
        DataSetConfig table;
        table.id = id;
        table._dataAsset = id + std::to_string(files++) + ".csv";
        table._serializedKeys = std::move(keys);
        assets.Write(table._dataAsset, text);
        return table;
    }
    static void Open(std::vector<DataSetConfig> tables) {
        DatabaseConfig config;
        config.mainDataSetId = "Main";
        config.allDataSets = std::move(tables);
        SceneObject::Make("Database").Add<DatabaseController>(std::move(config));
    }

    TestAssets assets;
    int files = 0;
};

struct Price final : Component, IDatabaseEntry {
    int price = 7;
    void LoadDatabaseProperties(const std::string& databaseId, const std::string& entryId) override {
        price = DatabaseController::GetInt(databaseId, entryId, "cost");
    }
};
}  // namespace

TEST_CASE_FIXTURE(OwnTables, "a cell reads as what it holds, else as nothing") {
    Open({Table("Main", {"a", "b"},
                "id,b,other,a,late\r\nbed,2.5,x, 12 ,9,9,9\r\ndoor,TRUE,x,abc,\r\nsink,1,x,,\r\n")});
    struct {
        const char *entry, *key;
        int whole;
        float decimal;
        bool flag;
        std::optional<std::string_view> text;
    } cells[] = {
        {"bed", "a", 12, 12, false, " 12 "}, {"bed", "b", 0, 2.5, false, "2.5"},
        {"door", "a", 0, 0, false, "abc"},   {"door", "b", 0, 0, true, "TRUE"},
        {"sink", "b", 1, 1, false, "1"},     {"sink", "a", 0, 0, false, ""},
        {"bed", "other", 0, 0, false, {}},   {"lamp", "a", 0, 0, false, {}},
    };
    for (auto& c : cells) {
        CAPTURE(c.entry);
        CAPTURE(c.key);
        for (auto dataSet : {"", "Main"}) {
            CHECK(DatabaseController::GetInt(dataSet, c.entry, c.key) == c.whole);
            CHECK(DatabaseController::GetFloat(dataSet, c.entry, c.key) == c.decimal);
            CHECK(DatabaseController::GetBool(dataSet, c.entry, c.key) == c.flag);
            CHECK(DatabaseController::GetString(dataSet, c.entry, c.key) == c.text);
        }
    }
    CHECK(Log::ErrorCount() == 0);
}

TEST_CASE_FIXTURE(OwnTables, "the game plays on with a table that has mistakes") {
    struct {
        const char *text, *complaint;
        int first, last;
    } cases[] = {
        {"id,a\nx,1\n\ny,2", ":3: an empty line", 1, 2},
        {"id,a\nx,1\nx,5\ny,2", ":3: its id", 1, 2},
        {"id,b,a\nx,0,1\nz,3\ny,0,2", ":3: too few cells", 1, 2},
        {"id,a,a\nx,1,8\ny,2,9", ":1: the column \"a\"", 1, 2},
        {"id,a \nx,1\ny,2", ":1: the column \"a\" is missing", 0, 0},
        {"id,a \nx,1\ny,2", "Expected serialized key (a) not present", 0, 0},
    };
    for (auto& c : cases) {
        CAPTURE(c.text);
        World::Get().Restart();
        Open({Table("Main", {"a"}, c.text)});
        CHECK(Log::Contains(c.complaint));
        CHECK(DatabaseController::GetInt("x", "a") == c.first);
        CHECK(DatabaseController::GetInt("y", "a") == c.last);
    }
}

TEST_CASE_FIXTURE(OwnTables, "the first controller and the first table of an id serve the whole run") {
    Open({Table("Main", {"a"}, "id,a\nx,1"), Table("Main", {"a"}, "id,a\nx,2")});
    Open({Table("Main", {"a"}, "id,a\nx,3")});
    Frame();
    World::Get().OpenNow({1, "Hospital", [] {}});
    CHECK(DatabaseController::GetInt("x", "a") == 1);
    CHECK(World::Get().FindAll<DatabaseController>().size() == 1);
}

TEST_CASE_FIXTURE(OwnTables, "a pad learns its price before it begins") {
    Open({Table("Main", {"cost"}, "id,cost\nRoom2,20"), Table("Vet", {"cost"}, "id,cost\nRoom2,50")});
    auto put = [](const char* dataSet) {
        SceneObject& pad = Put("Pad");
        pad.Hide();
        Price& price = pad.Add<Price>();
        auto& provider = pad.Add<DatabaseEntryProvider>();
        provider._customDataSetId = dataSet;
        provider._entryId = "Room2";
        pad.Show();
        return price.price;
    };
    CHECK(put("") == 20);
    CHECK(put("Vet") == 50);
    Put("Nobody").Add<DatabaseEntryProvider>();
    CHECK(Log::Contains("[Database] Could not provide properties for entry: "));
}

TEST_CASE("the game's own tables are in order") {
    Stage stage;
    CHECK(CheckData() == 0);
    for (const LogLine& line : Log::Lines()) MESSAGE(line.text);
    DatabaseController::Open();
    CHECK(DatabaseController::GetInt("Room2", "cost_buy") == 20);
}

TEST_CASE("the check names the line that a designer got wrong, and the hospital opens all the same") {
    struct {
        const char *table, *line, *instead, *complaint;
    } cases[] = {
        {"MedicalPrices", "StarField2,300,,,,,1,1,,", "StarField2,300,,,,,1,-1,,",
         ":19: \"-1\" in the column"},
        {"MedicalPrices", "StarField2,300,,,,,1,1,,", "StarField2,300,,,,,1,2147483647,,",
         ":19: \"2147483647\""},
        {"MedicalPrices", "StarField2,300,,,,,1,1,,", "StarField2,300,,,,,,1,,",
         ":19: \"StarField2\" needs its department"},
        {"MedicalPrices", "StarField2,300,,,,,1,1,,", "StarField2,300,,,,,1,,,",
         ":19: \"StarField2\" needs what it comes after"},
        {"MedicalPrices", "Room4,200,", "Room4,2O0,", ":20: \"2O0\" in the column \"cost_buy\" is no whole"},
        {"MedicalPrices", "Room4,200,", "Room4,,", ":20: \"Room4\" has no price"},
        {"MedicalPrices", "Upgrade41,,325,,", "Upgrade41,,,325,",
         "\"Upgrade41\" needs its price in the column \"cost_level1\""},
        {"MedicalPrices", "NurseUp1_2,,200,200", "NurseUp1_2,,200,",
         "needs its price in the column \"cost_level2\""},
        {"MedicalPrices", "Room4,200,", "Room4,,200,",
         "\"Room4\" needs its price in the column \"cost_buy\""},
        {"MedicalPrices", "Room4,200,", "Room4,200,,", ":20: 11 cells in a table of 10 columns"},
        {"MedicalPrices", "SpecialRoom3,", "SpecialRoom33,",
         "comes after \"SpecialRoom3\", which isn't there"},
        {"MedicalPrices", "SpecialRoom3,", "SpecialRoom33,", ":29: \"SpecialRoom33\" has no pad"},
        {"MedicalPrices", "1,,SpecialRoom3,", "1,,SpecialRoom4,", ":30: \"SpecialRoom4\" comes after itself"},
        {"MedicalPrices", "StarField3,", "StarFeild3,", "comes after \"StarField3\", which isn't there"},
        {"MedicalPrices", "Helper1,20", "Helper99999999999,20", "comes after \"Helper1\""},
        {"Multipliers", "moneybag,0.4", "moneybag,2147483648", ":2: \"2147483648\""},
        {"Multipliers", "moneybag,0.4", "moneybag,", ":2: \"multiplier\" is empty"},
        {"Levels", "0_3,", "0_33,", "Levels.csv: the line \"0_3\" is missing"},
        {"Levels", "0_3,104", "0_3,14", ":5: needs no more stars than \"0_2\""},
        {"RoomCards", "0_10_0,", "0_99_0,", "the line \"0_10_0\" is missing"},
    };
    const std::string own = AssetFolder();
    for (auto& c : cases) {
        CAPTURE(std::string(c.instead));
        TestAssets assets;
        std::filesystem::copy(own, AssetFolder(), std::filesystem::copy_options::recursive);
        std::string file = std::string("data/") + c.table + ".csv", text = ReadAsset(file).value();
        REQUIRE(text.find(c.line) != text.npos);
        assets.Write(file, text.replace(text.find(c.line), std::strlen(c.line), c.instead));

        Stage stage;
        Log::Clear();
        CheckData();
        World::Get().OpenNow({1, "ThematicHospitalScene", BuildMedicalHospital});
        bool isFound = Log::Contains(c.complaint);
        for (const std::string& mistake : CheckScene(World::Get().ActiveScene()))
            isFound |= mistake.find(c.complaint) != std::string::npos;
        CHECK(isFound);
        Stage::Wait(1);
    }
}

TEST_CASE_FIXTURE(OwnTables, "a number beside its range counts as the nearest allowed one") {
    struct {
        const char *table, *column, *cell, *counts;
    } cases[] = {
        {"MedicalPrices", "cost_buy", "2000000", "1000000"},
        {"MedicalPrices", "cost_buy", "-5", "0"},
        {"MedicalPrices", "cost_buy", "99999999999", "1000000"},
        {"MedicalPrices", "level", "1.6", "2"},
        {"Times", "cooldown", "-0.5", "0"},
        {"Healing", "gemValue", "-1", "-1"},  // not for sale
        {"MedicalPrices", "cost_buy", "much", nullptr},
    };
    for (auto& c : cases) {
        CAPTURE(c.cell);
        World::Get().Restart();
        Open({Table(c.table, {c.column}, (std::string("id,") + c.column + "\nx," + c.cell).c_str())});
        auto cell = DatabaseController::GetString(c.table, "x", c.column);
        CHECK(cell.value_or("none") == (c.counts ? c.counts : "none"));
        bool isReported = Log::ErrorCount() > 0;
        CHECK(isReported == (std::string(c.cell) != "-1"));
        Log::Clear();
    }
}

TEST_CASE("every column of numbers has its range") {
    constexpr std::string_view kTexts[] = {"after", "type", "normalType", "premiumType",
                                           "kind",  "text", "icon"};
    for (const DataSetConfig& table : DatabaseConfig::Load().allDataSets)
        for (const std::string& key : table.Keys()) {
            CAPTURE(table.id + "." + key);
            bool isText = std::ranges::find(kTexts, key) != std::end(kTexts);
            CHECK((ColumnRange::Of(table.id, key) == nullptr) == isText);
        }
}
