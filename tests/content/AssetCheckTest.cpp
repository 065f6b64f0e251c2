#include "../engine/Stage.h"
#include "content/AssetCheck.h"
#include "engine/Files.h"
#include "engine/testing/TemporaryFolder.h"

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
        TemporaryFolder folder;
        std::filesystem::copy(own, folder.Path(), std::filesystem::copy_options::recursive);
        std::string path = folder.Path() + "/" + c.file;
        c.text ? void(WriteFile(path, c.text)) : void(std::filesystem::remove(path));
        SetAssetFolder(folder.Path());
        CHECK(CheckFiles() == std::vector<std::string>{c.mistake});
        SetAssetFolder(own);
    }
}
