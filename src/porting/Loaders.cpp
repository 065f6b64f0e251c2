#include "porting/Loaders.h"

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/WebClient.h"
#include "engine/World.h"

namespace Kx {

std::string Loaders::LoadStreamingAsset(std::string_view assetPath) {
    if (Trim(assetPath).empty()) return "";
    if (assetPath.starts_with('/')) assetPath.remove_prefix(1);
    std::optional<std::string> text = ReadAsset(assetPath);
    if (!text) Log::Info("The file {} is missing", assetPath);
    return text.value_or("");
}

void Loaders::LoadStreamingAsset(std::string_view assetPath, TextCallback callback) {
    if (Trim(assetPath).empty()) return callback("");
    World::Get().Post([path = std::string(assetPath), callback = std::move(callback)] {
        callback(LoadStreamingAsset(path));
    });
}

void Loaders::LoadWebText(std::string_view url, TextCallback onLoaded) {
    if (Trim(url).empty()) return onLoaded("");
    WebRequest request;
    request.url = url;
    WebClient::Get().Send(std::move(request), [onLoaded = std::move(onLoaded)](const WebAnswer& answer) {
        if (!answer.IsGood()) Log::Info("request failed: {}", answer.error);
        onLoaded(answer.IsGood() ? answer.body : "");
    });
}

void Loaders::LoadWebResource(std::string_view url, TextCallback onLoaded) {
    LoadWebText(url, std::move(onLoaded));
}

}  // namespace Kx
