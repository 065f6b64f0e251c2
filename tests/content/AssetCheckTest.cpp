#include <cstring>

#include "content/AssetCheck.h"
#include "content/KnownHospital.h"
#include "engine/Stage.h"
#include "engine/testing/TestAssets.h"
#include "ghosthunt/lottery/SpinSequence.h"
#include "mechanics/progress/ProgressBase.h"
#include "services/database/DatabaseController.h"

TEST_CASE("the check finds a file that is broken or gone") {
    struct {
        const char *file, *text, *mistake;
    } cases[] = {
        {"GameConfig.xml", "<root><desktop></root>", "GameConfig.xml: isn't valid XML"},
        {"mygameconfig.json", "{\"configs\": [}", "mygameconfig.json: isn't valid JSON"},
        {"feedata_ali.xml", nullptr, "feedata_ali.xml: can't be read"},
    };
    CHECK(CheckFiles().empty());
    const std::string own = AssetFolder();
    for (auto& c : cases) {
        TestAssets assets;
        std::filesystem::copy(own, AssetFolder(), std::filesystem::copy_options::recursive);
        if (c.text)
            assets.Write(c.file, c.text);
        else
            std::filesystem::remove(AssetFolder() + "/" + c.file);
        CHECK(CheckFiles() == std::vector<std::string>{c.mistake});
    }
}

TEST_CASE("the check names a word that the game doesn't know, and a letter that can't be drawn") {
    struct {
        const char *file, *text, *instead, *mistake;
    } cases[] = {
        {"data/Quests.csv", "BuyNewRoom", "BuyNewRom",
         "data/Quests.csv:2: the game knows no kind \"BuyNewRom\""},
        {"data/Quests.csv", "1_0_3,BoobJob", "2_0_9,BoobJob",
         "data/Quests.csv:15: the game knows no kind \"BoobJob\""},
        {"data/Quests.csv", "home", "hoem", "data/Quests.csv:2: the game knows no icon \"hoem\""},
        {"data/Lottery.csv", "Diamond", "Diamant", "data/Lottery.csv:3: the game knows no kind \"Diamant\""},
        {"data/Skills.csv", "MovementSpeed", "Speed", "data/Skills.csv:2: the game knows no type \"Speed\""},
        {"data/Healing.csv", "1,Token", "1,Tocken",
         "data/Healing.csv:2: the game knows no normalType \"Tocken\""},
        {"config/LotteryConfig.txt", "0;5;4;9", "0;5;99;9",
         "config/LotteryConfig.txt: the wheel has no slot 99"},
        {"config/LotteryConfig.txt", "slots = 1;12;",
         "slots = ", "config/LotteryConfig.txt: 8 prizes for ten spins"},
        {"data/Quests.csv", "购买房间", "购买🏠", "data/Quests.csv:2: the font has no \"🏠\""},
    };
    const std::string own = AssetFolder();
    for (auto& c : cases) {
        CAPTURE(std::string(c.instead));
        TestAssets assets;
        std::filesystem::copy(own, AssetFolder(), std::filesystem::copy_options::recursive);
        std::string text = ReadAsset(c.file).value();
        REQUIRE(text.find(c.text) != text.npos);
        text.replace(text.find(c.text), std::strlen(c.text), c.instead);
        assets.Write(c.file, "\xEF\xBB\xBF" + text);     // as spreadsheets save Chinese
        assets.Write("data/.Quests.csv.swp", "\xFF🏠");  // the table is open in an editor

        Stage stage;
        Quillon::Extensions::Database::DatabaseController::Open();
        std::vector<std::string> mistakes = CheckWords();
        for (auto check : {CheckLetters, SpinSequence::CheckLists})
            for (std::string& mistake : check()) mistakes.push_back(std::move(mistake));
        CHECK(mistakes == std::vector<std::string>{c.mistake});
    }
}

TEST_CASE("a hospital opens and can be played on without its tables") {
    for (std::string scene : {"ThematicHospitalScene", "BeautyHospitalScene", "VeterinaryScene"}) {
        CAPTURE(scene);
        Stage stage;
        TestAssets none;
        OpenKnownHospital(scene);
        Stage::Wait(10);
        Hospital().Progress().AddStar(Hospital().Progress().targetStar);
        Stage::Wait(10);
        CHECK(Hospital().Progress().currentLevel == 1);
        Hospital().SetIndex(0);
    }
}
