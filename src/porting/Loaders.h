// Files that come with the game and pages of the web, each told to a callback once it is there.
#pragma once
#include <functional>
#include <string>
#include <string_view>

namespace Kx {

class Loaders {
public:
    using TextCallback = std::function<void(const std::string&)>;

    // What can't be read is an empty text.
    static void LoadStreamingAsset(std::string_view assetPath, TextCallback callback);
    static std::string LoadStreamingAsset(std::string_view assetPath);
    static void LoadWebText(std::string_view url, TextCallback onLoaded);
    static void LoadWebResource(std::string_view url, TextCallback onLoaded);  // the bytes as they came
};

}  // namespace Kx
