// Requests to servers. An answer arrives between two frames; who can't do without it may wait in place.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/WebAnswer.h"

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
    std::function<bool(const WebAnswer& part)> onPart;
};

class WebClient {
public:
    using Callback = std::function<void(const WebAnswer&)>;

    virtual ~WebClient() = default;
    virtual void Send(WebRequest request, Callback callback) = 0;
    virtual WebAnswer Ask(const WebRequest& request) = 0;  // the game stands still meanwhile
    virtual bool HasNetwork() const { return true; }       // false: not even worth asking

    static WebClient& Get() { return replacement ? *replacement : Real(); }
    static void Replace(WebClient* other) { replacement = other; }  // for tests; none: the real one again

private:
    static WebClient& Real();
    static inline WebClient* replacement = nullptr;
};
