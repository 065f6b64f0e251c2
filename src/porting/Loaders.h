// Files that come with the game and pages of the web, each told to a callback once it is there.
#pragma once
#include <any>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "engine/Event.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/World.h"
#include "engine/formats/Picture.h"

namespace Kx {

// A file of the game as a text, a Picture or whatever else has a `Read`. None when it can't be read as that.
template <class T>
using Resource = std::shared_ptr<const T>;

class Loaders {
public:
    using TextCallback = std::function<void(const std::string&)>;
    template <class T>
    using ResourceCallback = std::function<void(const Resource<T>&)>;

    // A file that can't be read is an empty text.
    static void LoadStreamingAsset(std::string_view assetPath, TextCallback callback);
    static std::string LoadStreamingAsset(std::string_view assetPath);
    static void LoadWebText(std::string_view url, TextCallback onLoaded);
    static void LoadWebResource(std::string_view url, TextCallback onLoaded);  // the bytes as they came

    // A file that holds no picture gives none.
    static void LoadStreamingAsset(std::string_view assetPath, ResourceCallback<Picture> callback);
    static void LoadWebTexture(std::string_view url, ResourceCallback<Picture> onLoaded);

    // These wait for the server, and the game with them. None: the request failed.
    static std::optional<std::string> LoadWebText(std::string_view url);
    static Resource<Picture> LoadWebTexture(std::string_view url);

    template <class T>
    static Resource<T> LoadResource(std::string_view path);
    template <class T>
    static void LoadResourceAsync(std::string_view path, ResourceCallback<T> callback);
    // Read once and kept for the run. Never calls back when there is no such resource.
    template <class T>
    static void LoadResource(std::string_view resPath, ResourceCallback<T> callback);

private:
    template <class T>
    static Resource<T> ReadAs(std::string bytes);

    static inline PerRun<std::map<std::string, std::any, std::less<>>> resources;
};

// ---------------------------------------------------------------------------------------------------------------

template <class T>
Resource<T> Loaders::ReadAs(std::string bytes) {
    if constexpr (std::is_same_v<T, std::string>) {
        return std::make_shared<const T>(std::move(bytes));
    } else {
        std::optional<T> read = T::Read(bytes);
        return read ? std::make_shared<const T>(std::move(*read)) : nullptr;
    }
}

template <class T>
Resource<T> Loaders::LoadResource(std::string_view path) {
    std::optional<std::string> bytes = ReadAsset(path);
    return bytes ? ReadAs<T>(std::move(*bytes)) : nullptr;
}

template <class T>
void Loaders::LoadResourceAsync(std::string_view path, ResourceCallback<T> callback) {
    World::Get().Post(
        [path = std::string(path), callback = std::move(callback)] { callback(LoadResource<T>(path)); });
}

template <class T>
void Loaders::LoadResource(std::string_view resPath, ResourceCallback<T> callback) {
    if (auto kept = resources->find(resPath); kept != resources->end()) {
        auto* resource = std::any_cast<Resource<T>>(&kept->second);
        return callback(resource ? *resource : nullptr);
    }
    auto keep = [path = std::string(resPath), callback = std::move(callback)](const Resource<T>& loaded) {
        if (!loaded) return Log::Error("There is no resource {}", path);
        (*resources)[path] = loaded;
        callback(loaded);
    };
    LoadResourceAsync<T>(resPath, std::move(keep));
}

}  // namespace Kx
