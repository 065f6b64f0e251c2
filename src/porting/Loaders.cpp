#include "porting/Loaders.h"

#include "engine/Text.h"
#include "engine/WebClient.h"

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

void Loaders::LoadStreamingAsset(std::string_view assetPath, ResourceCallback<Picture> callback) {
    if (Trim(assetPath).empty()) return callback(nullptr);
    if (assetPath.starts_with('/')) assetPath.remove_prefix(1);
    LoadResourceAsync<Picture>(assetPath, std::move(callback));
}

namespace {
// The body, or none and a line in the log.
std::optional<std::string> BodyOf(const WebAnswer& answer) {
    if (answer.IsGood()) return answer.body;
    Log::Info("request failed: {}", answer.error);
    return {};
}
}  // namespace

void Loaders::LoadWebText(std::string_view url, TextCallback onLoaded) {
    if (Trim(url).empty()) return onLoaded("");
    WebRequest request;
    request.url = url;
    WebClient::Get().Send(std::move(request), [onLoaded = std::move(onLoaded)](const WebAnswer& answer) {
        onLoaded(BodyOf(answer).value_or(""));
    });
}

std::optional<std::string> Loaders::LoadWebText(std::string_view url) {
    WebRequest request;
    request.url = url;
    return BodyOf(WebClient::Get().Ask(request));
}

void Loaders::LoadWebResource(std::string_view url, TextCallback onLoaded) {
    LoadWebText(url, std::move(onLoaded));
}

void Loaders::LoadWebTexture(std::string_view url, ResourceCallback<Picture> onLoaded) {
    LoadWebResource(url, [onLoaded = std::move(onLoaded)](const std::string& bytes) {
        onLoaded(ReadAs<Picture>(bytes));
    });
}

Resource<Picture> Loaders::LoadWebTexture(std::string_view url) {
    return ReadAs<Picture>(LoadWebText(url).value_or(""));
}

}  // namespace Kx
