#include "porting/WebDownload.h"

#include <fmt/format.h>

#include <charconv>

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/ProfileFolder.h"
#include "engine/Report.h"
#include "engine/Text.h"
#include "engine/WebClient.h"
#include "engine/formats/Packing.h"

namespace Kx {

namespace {

std::optional<size_t> ReadLength(std::string_view text) {
    size_t length = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), length);
    return error == std::errc() ? std::optional(length) : std::nullopt;
}

WebRequest RequestFor(const WebDownload::Downloader& download) {
    WebRequest request;
    request.url = download.url;
    request.isHttpsOnly = true;
    return request;
}

// Whether a file of this name is what was asked for.
bool IsSound(const WebDownload::Downloader& download, const std::string& name) {
    if (ProfileFiles::Size(name) != download.totalLength) return false;
    return download.sha256.empty() ||
           SameLetters(download.sha256, Sha256(ProfileFiles::Read(name).value_or("")));
}

// Two versions of a file glued together would be none.
void DropPartOfOtherVersion(const WebDownload::Downloader& download, const WebAnswer& answer) {
    const std::string origin = fmt::format("{}\n{}\n{}\n{}", download.url, answer.Header("ETag"),
                                           answer.Header("Last-Modified"), download.totalLength);
    if (ProfileFiles::Read(download.Origin()) == origin) return;
    ProfileFiles::Remove(download.Part());
    ProfileFiles::Remove(download.Origin());
    ProfileFiles::Append(download.Origin(), origin);
}

}  // namespace

void WebDownload::Download(std::string_view url, std::string_view savePath, std::function<void()> callBack,
                           std::string_view sha256) {
    std::string_view page = url.substr(0, url.find('?'));  // what follows may be a key
    if (!url.starts_with("https://") || Trim(savePath).empty() || !StaysInFolder(savePath))
        return Log::Error("ERROR: 无效的地址：{} from {}", savePath, page);
    if (GetDownloader(savePath)) return Log::Warning("WARN: 正在下载文件：{} from {}", savePath, page);
    auto download = std::make_shared<Downloader>();
    download->url = url, download->savePath = savePath, download->sha256 = sha256;
    download->callBack = std::move(callBack);
    Instance()->downList.push_back(download);
    AskForSize(download);
}

void WebDownload::AskForSize(Running download) {
    WebRequest request = RequestFor(*download);
    request.method = WebRequest::Method::Head;
    WebClient::Get().Send(std::move(request), [download](const WebAnswer& answer) {
        if (download->isStop) return;
        std::optional<size_t> length = ReadLength(answer.Header("Content-Length"));
        if (!answer.IsGood() || length.value_or(0) == 0) return Forget(download);
        download->totalLength = *length;
        if (IsSound(*download, download->savePath)) return Finish(download);
        DropPartOfOtherVersion(*download, answer);
        AskForRest(download);
    });
}

void WebDownload::AskForRest(Running download) {
    size_t there = ProfileFiles::Size(download->Part()).value_or(0);
    download->downloadedLength = there;
    if (there >= download->totalLength) return End(download);
    WebRequest request = RequestFor(*download);
    request.headers = {fmt::format("Range: bytes={}-{}", there, download->totalLength)};
    request.onPart = [download, hasBegun = false](const WebAnswer& part) mutable {
        if (download->isStop || (!hasBegun && !Begin(*download, part))) return false;
        hasBegun = true;
        return Take(*download, part);
    };
    WebClient::Get().Send(std::move(request), [download](const WebAnswer&) {
        if (!download->isStop) End(download);
    });
}

// Only what continues the part may be added to it. A server that sends the whole file again starts it anew.
bool WebDownload::Begin(Downloader& download, const WebAnswer& part) {
    if (part.status != 200 && part.status != 206) return false;
    const std::string range = fmt::format("bytes {}-{}/{}", download.downloadedLength,
                                          download.totalLength - 1, download.totalLength);
    if (part.status == 206 && part.Header("Content-Range") == range) return true;
    ProfileFiles::Remove(download.Part());
    download.downloadedLength = 0;
    return part.status == 200;
}

bool WebDownload::Take(Downloader& download, const WebAnswer& part) {
    if (!ProfileFiles::Append(download.Part(), part.body)) return false;
    download.downloadedLength += part.body.size();
    download.progress = std::min(1.0f, float(download.downloadedLength) / float(download.totalLength));
    return download.downloadedLength <= download.totalLength;
}

// An incomplete part stays for the next time.
void WebDownload::End(const Running& download) {
    if (download->downloadedLength < download->totalLength) return Forget(download);
    if (IsSound(*download, download->Part()) && ProfileFiles::Rename(download->Part(), download->savePath)) {
        ProfileFiles::Remove(download->Origin());
        return Finish(download);
    }
    Log::Warning("The file {} arrived broken; dropped", download->savePath);
    ProfileFiles::Remove(download->Part());
    Forget(download);
}

void WebDownload::Finish(const Running& download) {
    download->progress = 1;
    download->isDone = true;
    Forget(download);
    if (download->callBack) download->callBack();
}

void WebDownload::Forget(const Running& download) {
    if (WebDownload* manager = Existing()) std::erase(manager->downList, download);
}

void WebDownload::Stop(std::string_view savePath) {
    WebDownload* manager = Existing();
    if (!manager) return;
    auto found = manager->Find(savePath);
    if (found == manager->downList.end()) return;
    (*found)->isStop = true;
    manager->downList.erase(found);
}

std::shared_ptr<const WebDownload::Downloader> WebDownload::GetDownloader(std::string_view savePath) {
    WebDownload* manager = Existing();
    if (!manager) return nullptr;
    auto found = manager->Find(savePath);
    return found == manager->downList.end() ? nullptr : *found;
}

void WebDownload::Describe(Report& report) const {
    report("downloads", Report::ListOf(downList, [](auto& one) { return Report::Of(one->savePath); }));
}

}  // namespace Kx
