#include "engine/AssetFile.h"

#include "engine/Files.h"
#include "engine/Log.h"

AssetFile::AssetFile(std::string fileName) : file(std::move(fileName)) {
    auto text = ReadAsset(file);
    if (text)
        Parse(*text);
    else
        Log::Error("{}: can't be read; the defaults hold", file);
}

AssetFile::AssetFile(std::string fileName, std::string_view text) : file(std::move(fileName)) { Parse(text); }

AssetFile::~AssetFile() {
    for (const Section& section : sections)
        if (hasLists && &section != &sections[0] && !section.isKnown)
            Log::Error("{}:{}: the game knows no section [{}]", file, section.number, section.name);
}

void AssetFile::Parse(std::string_view text) {
    int number = 0;
    Split(text, '\n', [&](std::string_view line) {
        number++;
        line = Trim(line);
        if (line.empty() || line[0] == '#') return;
        if (line[0] == '[' && line.back() == ']') {
            sections.push_back({.number = number, .name{line.substr(1, line.size() - 2)}, .lines{}});
            return;
        }
        size_t equals = line.find('=');
        if (equals == line.npos) {
            Log::Error("{}:{}: \"{}\" is neither \"name = value\" nor a section", file, number, line);
            return;
        }
        sections.back().lines.push_back(
            {number, std::string(Trim(line.substr(0, equals))), std::string(Trim(line.substr(equals + 1)))});
    });
}

void AssetFile::Fill(const Section& section, const AnyAsset& asset) const {
    for (const Line& line : section.lines) {
        const AssetField* field = asset.Find(line.key);
        if (!field)
            Log::Error("{}:{}: there is no field \"{}\"", file, line.number, line.key);
        else if (!field->write(asset.asset, line.value))
            Log::Error("{}:{}: \"{}\" doesn't fit the field \"{}\"", file, line.number, line.value, line.key);
    }
}
