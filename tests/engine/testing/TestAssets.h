// Takes the place of the game's own files until the test ends. There are none in it at first.
#pragma once
#include <filesystem>

#include "engine/Files.h"
#include "engine/sound/SoundBank.h"
#include "engine/testing/TemporaryFolder.h"

class TestAssets {
public:
    TestAssets() {
        SoundBank::Get();  // read once: later tests want the game's own sounds
        SetAssetFolder(folder.Path());
    }
    ~TestAssets() { SetAssetFolder(gameFolder); }

    void Write(const std::string& name, std::string_view text) const {
        std::filesystem::path file = folder.Path() + "/" + name;
        std::filesystem::create_directories(file.parent_path());
        WriteFile(file, text);
    }

private:
    std::string gameFolder = AssetFolder();
    TemporaryFolder folder;
};
