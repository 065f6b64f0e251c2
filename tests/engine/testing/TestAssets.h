// Takes the place of the game's own files until the test ends. There are none in it at first.
#pragma once
#include "engine/Files.h"
#include "engine/testing/TemporaryFolder.h"

class TestAssets {
public:
    TestAssets() { SetAssetFolder(folder.Path()); }
    ~TestAssets() { SetAssetFolder(gameFolder); }

    void Write(const std::string& name, std::string_view text) const {
        WriteFile(folder.Path() + "/" + name, text);
    }

private:
    std::string gameFolder = AssetFolder();
    TemporaryFolder folder;
};
