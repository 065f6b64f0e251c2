// The text file of a configuration asset:
//
//     # a comment
//     isActive = true
//     capacities = 50;80;120
//
//     [Spot]              starts an asset of its own inside this one; there may be many
//     kind = RoomUnlock
//
// A mistake is reported with file and line, and the field keeps its default: the game runs on.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/AssetField.h"

class AssetFile {
public:
    explicit AssetFile(std::string fileName);  // below the folder of assets
    AssetFile(std::string fileName, std::string_view text);
    AssetFile(const AssetFile&) = delete;
    ~AssetFile();  // where lists were loaded, complains about sections that belong to none

    // Sets the fields that stand before the first section.
    template <class Asset>
    void Load(Asset& asset) const {
        Fill(sections[0], {file, asset});
    }
    // One asset for each section of this name, in order.
    template <class Asset>
    std::vector<Asset> LoadList(std::string_view sectionName) const {
        std::vector<Asset> list;
        hasLists = true;
        for (const Section& section : sections)
            if (&section != &sections[0] && section.name == sectionName) {
                section.isKnown = true;
                Fill(section, {file, list.emplace_back()});
            }
        return list;
    }

private:
    struct Line {
        int number;
        std::string key, value;
    };
    struct Section {
        int number = 0;  // of its line
        std::string name;
        std::vector<Line> lines;
        mutable bool isKnown = false;
    };
    void Parse(std::string_view text);
    void Fill(const Section& section, const AnyAsset& asset) const;

    std::string file;
    std::vector<Section> sections{1};
    mutable bool hasLists = false;
};

// From the file that has the asset's own name.
template <class Config>
Config LoadConfig() {
    Config config;
    AssetFile("config/" + std::string(Config::kName) + ".txt").Load(config);
    return config;
}
