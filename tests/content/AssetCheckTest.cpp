#include "content/AssetCheck.h"
#include "engine/Stage.h"
#include "engine/testing/TestAssets.h"

TEST_CASE("the check finds a file that is broken or gone") {
    struct {
        const char *file, *text, *mistake;
    } cases[] = {
        {"GameConfig.xml", "<root><desktop></root>", "GameConfig.xml: is no sound XML"},
        {"mygameconfig.json", "{\"configs\": [}", "mygameconfig.json: is no sound JSON"},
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
