#include "content/AssetCheck.h"

#include <fmt/format.h>

#include "engine/Files.h"
#include "engine/formats/Json.h"
#include "engine/formats/Xml.h"

std::vector<std::string> CheckFiles() {
    struct {
        const char *name, *format;
        bool (*isSound)(std::string_view text);
    } files[] = {
        {"GameConfig.xml", "XML", [](std::string_view text) { return XmlElement::Parse(text).has_value(); }},
        {"feedata_ali.xml", "XML", [](std::string_view text) { return XmlElement::Parse(text).has_value(); }},
        {"mygameconfig.json", "JSON", [](std::string_view text) { return Json::Parse(text).has_value(); }},
    };
    std::vector<std::string> mistakes;
    for (const auto& file : files) {
        std::optional<std::string> text = ReadAsset(file.name);
        if (!text)
            mistakes.push_back(fmt::format("{}: can't be read", file.name));
        else if (!file.isSound(*text))
            mistakes.push_back(fmt::format("{}: isn't valid {}", file.name, file.format));
    }
    return mistakes;
}
