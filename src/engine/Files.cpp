#include "engine/Files.h"

#include <cstdio>
#include <filesystem>
#include <fstream>
#include <sstream>

namespace {
std::string& Folder() {
    // A packed game carries its files beside the program; a developer's build uses the source tree.
    static std::string folder = [] {
        std::error_code error;
        auto program = std::filesystem::read_symlink("/proc/self/exe", error);
        auto beside = program.parent_path() / "assets";
        return !error && std::filesystem::exists(beside) ? beside.string() : std::string(HOSPITAL_ASSETS);
    }();
    return folder;
}
}  // namespace

const char* GameVersion() { return HOSPITAL_VERSION; }
const std::string& AssetFolder() { return Folder(); }
void SetAssetFolder(std::string folder) { Folder() = std::move(folder); }

std::optional<std::string> ReadFile(const std::string& path) {
    std::ifstream in(path, std::ios::binary);
    if (!in || std::filesystem::is_directory(path)) return std::nullopt;
    std::ostringstream content;
    content << in.rdbuf();
    return in.bad() ? std::nullopt : std::optional(std::move(content).str());
}

std::optional<std::string> ReadAsset(std::string_view name) {
    std::optional<std::string> text = ReadFile(AssetFolder() + "/" + std::string(name));
    constexpr std::string_view kMark = "\xEF\xBB\xBF";  // unseen, where a spreadsheet has saved the file
    if (text && text->starts_with(kMark)) text->erase(0, kMark.size());
    return text;
}

bool StaysInFolder(std::string_view name) {
    return !name.empty() && !name.starts_with('/') && name.find("..") == name.npos;
}

bool WriteFile(const std::string& path, std::string_view content) {
    std::string draft = path + ".new";
    {
        std::ofstream out(draft, std::ios::binary | std::ios::trunc);
        out.write(content.data(), std::streamsize(content.size()));
        if (!out.flush()) {
            std::remove(draft.c_str());
            return false;
        }
    }
    return std::rename(draft.c_str(), path.c_str()) == 0;
}
