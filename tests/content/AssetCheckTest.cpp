#include "content/AssetCheck.h"
#include "content/Scenes.h"
#include "core/FakeLoading.h"
#include "engine/Stage.h"
#include "engine/testing/TestAssets.h"
#include "guidance/Lessons.h"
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

TEST_CASE("a hospital opens and can be played on without its tables") {
    for (std::string scene : {"ThematicHospitalScene", "BeautyHospitalScene", "VeterinaryScene"}) {
        CAPTURE(scene);
        Stage stage;
        TestAssets none;
        Quillon::Extensions::Database::DatabaseController::Open();
        RegisterScenes();
        KnowLessons();
        FakeLoading::isSkipped = true;
        World::Get().OpenNow(*World::Get().FindRecipe(scene));
        Stage::Wait(10);
        Hospital().Progress().AddStar(Hospital().Progress().targetStar);
        Stage::Wait(10);
        CHECK(Hospital().Progress().currentLevel == 1);
        Hospital().SetIndex(0);
    }
}
