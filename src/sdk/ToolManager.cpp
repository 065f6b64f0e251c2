#include "sdk/ToolManager.h"

#include <fmt/format.h>
#include <openssl/evp.h>
#include <openssl/rand.h>

#include <algorithm>
#include <memory>

#include "engine/Text.h"
#include "engine/WebClient.h"
#include "engine/formats/Packing.h"
#include "sdk/CoreManager.h"

namespace Qz {

void ToolManager::HttpRequest(std::string_view url, std::string requestParams, TextCallback onSuccess,
                              TextCallback onError) {
    WebRequest request;
    request.method = WebRequest::Method::Post;
    request.url = url;
    request.isHttpsOnly = true;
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

// ---- For requests that a server has to trust

std::string ToolManager::DicToString(const TextPairs& dic) {
    std::string text;
    for (auto& [name, value] : dic) text += (text.empty() ? "" : "&") + name + "=" + value;
    return text;
}

TextPairs ToolManager::StringToDic(std::string_view str) {
    TextPairs dic;
    Split(str, '&', [&](std::string_view pair) {
        size_t equals = pair.find('=');
        if (equals != pair.npos) dic.emplace_back(pair.substr(0, equals), pair.substr(equals + 1));
    });
    return dic;
}

std::string ToolManager::GenSign(std::string_view appKey, TextPairs dic) {
    std::sort(dic.begin(), dic.end());
    dic.emplace_back("key", appKey);
    return Md5(DicToString(dic));
}

std::string ToolManager::GetRandomString(int length) {
    // 64 characters, so that every one is as likely as the others.
    constexpr std::string_view kLetters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_";
    std::string text(size_t(std::max(0, length)), 0);
    if (RAND_bytes(reinterpret_cast<unsigned char*>(text.data()), int(text.size())) != 1) return "";
    for (char& letter : text) letter = kLetters[size_t(letter) % kLetters.size()];
    return text;
}

namespace {
std::optional<std::string> RunAes(std::string_view data, std::string_view key, std::string_view iv,
                                  bool isEncrypting) {
    const EVP_CIPHER* cipher = key.size() == 16   ? EVP_aes_128_cbc()
                               : key.size() == 24 ? EVP_aes_192_cbc()
                               : key.size() == 32 ? EVP_aes_256_cbc()
                                                  : nullptr;
    if (!cipher || iv.size() != 16) return {};
    auto bytes = [](std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); };
    std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                            EVP_CIPHER_CTX_free);
    std::string result(data.size() + 16, 0);
    auto* out = reinterpret_cast<unsigned char*>(result.data());
    int most = 0, rest = 0;
    bool isGood =
        EVP_CipherInit_ex(context.get(), cipher, nullptr, bytes(key), bytes(iv), isEncrypting) == 1 &&
        EVP_CipherUpdate(context.get(), out, &most, bytes(data), int(data.size())) == 1 &&
        EVP_CipherFinal_ex(context.get(), out + most, &rest) == 1;
    if (!isGood) return {};
    result.resize(size_t(most + rest));
    return result;
}
}  // namespace

std::optional<std::string> ToolManager::AesEncrypt(std::string_view data, std::string_view key,
                                                   std::string_view iv) {
    return RunAes(data, key, iv, true);
}
std::optional<std::string> ToolManager::AesDecrypt(std::string_view data, std::string_view key,
                                                   std::string_view iv) {
    return RunAes(data, key, iv, false);
}

std::string ToolManager::StreamRequestByte(std::string_view value, std::string_view tag) {
    return GzipCompress(DictionaryToJson({{"tag", std::string(tag)}, {"value", std::string(value)}}));
}
std::optional<std::string> ToolManager::StreamResponseString(std::string_view tag, std::string_view data) {
    const Json answer = Json::Parse(GzipDecompress(data).value_or("")).value_or(Json());
    if (answer["tag"].AsText() != tag || answer["value"].IsNull()) return {};
    return answer["value"].AsText();
}

}  // namespace Qz
