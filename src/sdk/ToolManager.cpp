#include "sdk/ToolManager.h"

#include <fmt/format.h>

#include "engine/WebClient.h"
#include "sdk/CoreManager.h"

namespace Qz {

void ToolManager::HttpRequest(std::string_view url, std::string requestParams, TextCallback onSuccess,
                              TextCallback onError) {
    if (url.empty()) return;  // a service without a host is switched off
    WebRequest request;
    request.method = WebRequest::Method::Post;
    request.url = url;
    request.body = std::move(requestParams);
    request.contentType = url.find("postLittleGameData") != url.npos ? "application/octet-stream"
                                                                     : "application/x-www-form-urlencoded";
    WebClient::Get().Send(std::move(request), [onSuccess = std::move(onSuccess),
                                               onError = std::move(onError)](const WebAnswer& answer) {
        CoreManager::Log("HttpRequest", fmt::format("HttpRequest responseCode:{}", answer.status));
        bool isGood = answer.IsGood() && answer.status == 200 && !answer.body.empty();
        if (const TextCallback& callback = isGood ? onSuccess : onError)
            callback(answer.IsGood() ? answer.body : answer.error);
    });
}

std::string ToolManager::DictionaryToJson(const TextPairs& dict) {
    Json object{Json::Members()};
    for (auto& [name, value] : dict) object.Set(name, value);
    return object.Write();
}

bool ToolManager::IsJson(std::string_view jsonString) {
    std::optional<Json> json = Json::Parse(jsonString);
    return json && json->IsObject();
}

}  // namespace Qz
