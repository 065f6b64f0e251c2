// Requests to servers. An answer arrives between two frames; who can't do without it may wait in place.
#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

struct WebRequest {
    enum class Method { Get, Head, Post };

    std::string url;
    Method method = Method::Get;
    std::string body, contentType;     // of a Post
    std::vector<std::string> headers;  // "Range: bytes=400-"
    double timeoutSeconds = 30;        // for the whole answer; for each silence where it comes in parts
    bool isHttpsOnly = false;          // also after a detour

    // Takes the body of a large file part by part, between two frames; false ends the request. The last
    // answer then has no body.
    std::function<bool(const struct WebAnswer& part)> onPart;
};

struct WebAnswer {
    int status = 0;
    std::string body;
    std::string error;  // why there is no answer, or what its status says
    std::vector<std::pair<std::string, std::string>> headers;

    bool IsGood() const { return error.empty(); }
    std::string Header(std::string_view name) const;  // letter case aside; empty when there is none
};

class WebClient {
public:
    using Callback = std::function<void(const WebAnswer&)>;

    virtual ~WebClient() = default;
    virtual void Send(WebRequest request, Callback callback) = 0;
    virtual WebAnswer Ask(const WebRequest& request) = 0;  // the game stands still meanwhile
    virtual bool HasNetwork() const { return true; }       // false: not even worth asking

    static WebClient& Get();
    static void Replace(WebClient* other) { replacement = other; }  // for tests; none: the real one again

private:
    static inline WebClient* replacement = nullptr;
};
