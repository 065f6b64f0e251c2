// Fetches large files into the profile's folder. A download that broke off, or was stopped, goes on where it
// ended, today or after the next start. A file has its own name only once it is whole and sound.
#pragma once
#include <algorithm>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "porting/SingletonComponent.h"

struct WebAnswer;

namespace Kx {

class WebDownload final : public SingletonComponent<WebDownload> {
public:
    static constexpr const char* kName = "Kx.WebDownload";

    struct Downloader {
        std::string savePath, url, sha256;
        size_t totalLength = 0, downloadedLength = 0;  // bytes
        float progress = 0;                            // 0 to 1
        std::function<void()> callBack;
        bool isDone = false, isStop = false;

        std::string Part() const { return savePath + ".part"; }
        std::string Origin() const { return savePath + ".from"; }  // which version the part is of
    };

    // From an https address to a file below the profile's folder. `callBack` is called once the file is
    // there, and never when it doesn't come. With `sha256` (hex digits) no other file is accepted.
    static void Download(std::string_view url, std::string_view savePath, std::function<void()> callBack,
                         std::string_view sha256 = {});
    static void Stop(std::string_view savePath);
    static std::shared_ptr<const Downloader> GetDownloader(std::string_view savePath);  // while it runs

    void Describe(Report& report) const override;

private:
    using Running = std::shared_ptr<Downloader>;

    static void AskForSize(Running download);
    static void AskForRest(Running download);
    static bool Begin(Downloader& download, const WebAnswer& part);
    static bool Take(Downloader& download, const WebAnswer& part);
    static void End(const Running& download);
    static void Finish(const Running& download);
    static void Forget(const Running& download);

    auto Find(std::string_view savePath) {
        return std::find_if(downList.begin(), downList.end(),
                            [&](const Running& one) { return one->savePath == savePath; });
    }

    std::vector<Running> downList;
};

}  // namespace Kx
