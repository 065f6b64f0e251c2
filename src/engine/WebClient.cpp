#include "engine/WebClient.h"

#include <curl/curl.h>
#include <fmt/format.h>

#include <atomic>
#include <condition_variable>
#include <deque>
#include <memory>
#include <mutex>
#include <thread>

#include "engine/Text.h"
#include "engine/World.h"

namespace {

constexpr size_t kLargestBody = 64 << 20;  // bytes

size_t TakeBody(char* bytes, size_t, size_t count, void* into) {
    std::string& body = *static_cast<std::string*>(into);
    if (body.size() + count > kLargestBody) return 0;  // ends the request
    body.append(bytes, count);
    return count;
}

size_t TakeHeader(char* bytes, size_t, size_t count, void* into) {
    std::string_view line(bytes, count);
    auto& headers = static_cast<WebAnswer*>(into)->headers;
    if (line.starts_with("HTTP/")) headers.clear();  // another server answers after a redirection
    size_t colon = line.find(':');
    if (colon != line.npos) headers.emplace_back(Trim(line.substr(0, colon)), Trim(line.substr(colon + 1)));
    return count;
}

using HeaderList = std::unique_ptr<curl_slist, decltype(&curl_slist_free_all)>;

HeaderList HeadersOf(const WebRequest& request) {
    curl_slist* lines = nullptr;
    for (const std::string& header : request.headers) lines = curl_slist_append(lines, header.c_str());
    if (!request.contentType.empty())
        lines = curl_slist_append(lines, ("Content-Type: " + request.contentType).c_str());
    return {lines, curl_slist_free_all};
}

// One thread sends one request after the other; the first one starts it.
class CurlClient final : public WebClient {
public:
    CurlClient() {
        World::Get();  // made first, so that it outlives the thread that posts to it
        curl_global_init(CURL_GLOBAL_DEFAULT);
        worker = std::thread([this] { Work(); });
    }
    ~CurlClient() override {
        {
            std::lock_guard guard(mutex);
            isEnding = true;
        }
        wake.notify_one();
        worker.join();
    }

    void Send(WebRequest request, Callback callback) override {
        {
            std::lock_guard guard(mutex);
            waiting.push_back({std::move(request), std::move(callback)});
        }
        wake.notify_one();
    }

    WebAnswer Ask(const WebRequest& request) override {
        WebAnswer answer;
        std::unique_ptr<CURL, decltype(&curl_easy_cleanup)> curl(curl_easy_init(), curl_easy_cleanup);
        HeaderList headers = HeadersOf(request);
        auto set = [&](CURLoption option, auto value) { curl_easy_setopt(curl.get(), option, value); };
        set(CURLOPT_URL, request.url.c_str());
        set(CURLOPT_PROTOCOLS_STR, "http,https");
        set(CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
        set(CURLOPT_FOLLOWLOCATION, 1L);
        set(CURLOPT_MAXREDIRS, 5L);
        set(CURLOPT_NOSIGNAL, 1L);
        set(CURLOPT_TIMEOUT_MS, long(request.timeoutSeconds * 1000));
        set(CURLOPT_HTTPHEADER, headers.get());
        set(CURLOPT_WRITEFUNCTION, &TakeBody);
        set(CURLOPT_WRITEDATA, &answer.body);
        set(CURLOPT_HEADERFUNCTION, &TakeHeader);
        set(CURLOPT_HEADERDATA, &answer);
        set(CURLOPT_NOPROGRESS, 0L);  // asked now and then whether to go on
        set(CURLOPT_XFERINFOFUNCTION, &ShouldStop);
        set(CURLOPT_XFERINFODATA, this);
        if (request.method == WebRequest::Method::Head) set(CURLOPT_NOBODY, 1L);
        if (request.method == WebRequest::Method::Post) {
            set(CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(request.body.size()));
            set(CURLOPT_POSTFIELDS, request.body.data());
        }

        CURLcode outcome = curl_easy_perform(curl.get());
        long status = 0;
        curl_easy_getinfo(curl.get(), CURLINFO_RESPONSE_CODE, &status);
        answer.status = int(status);
        if (outcome != CURLE_OK)
            answer.error = curl_easy_strerror(outcome);
        else if (status >= 400)
            answer.error = fmt::format("HTTP status {}", status);
        return answer;
    }

private:
    struct Job {
        WebRequest request;
        Callback callback;
    };

    void Work() {
        for (std::unique_lock lock(mutex);;) {
            wake.wait(lock, [this] { return isEnding || !waiting.empty(); });
            if (isEnding) return;
            Job job = std::move(waiting.front());
            waiting.pop_front();
            lock.unlock();
            WebAnswer answer = Ask(job.request);
            World::Get().Post([callback = std::move(job.callback), answer = std::move(answer)] {
                if (callback) callback(answer);
            });
            lock.lock();
        }
    }

    static int ShouldStop(void* self, curl_off_t, curl_off_t, curl_off_t, curl_off_t) {
        return static_cast<CurlClient*>(self)->isEnding;
    }

    std::mutex mutex;  // of the jobs
    std::condition_variable wake;
    std::deque<Job> waiting;
    std::atomic<bool> isEnding = false;
    std::thread worker;
};

}  // namespace

std::string WebAnswer::Header(std::string_view name) const {
    for (auto& [key, value] : headers)
        if (SameLetters(key, name)) return value;
    return "";
}

WebClient& WebClient::Get() {
    if (replacement) return *replacement;
    static CurlClient client;
    return client;
}
