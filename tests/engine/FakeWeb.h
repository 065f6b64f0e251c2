// The web for one test: it answers what the test has written down and keeps what it was asked.
#pragma once
#include <deque>
#include <utility>
#include <vector>

#include "engine/WebClient.h"
#include "engine/World.h"

struct FakeWeb final : WebClient {
    FakeWeb() { Replace(this); }
    ~FakeWeb() override { Replace(nullptr); }

    void Send(WebRequest request, Callback callback) override {
        requests.push_back(std::move(request));
        World::Get().Post([callback = std::move(callback), next = Next()] { callback(next); });
    }
    WebAnswer Ask(const WebRequest& request) override { return requests.push_back(request), Next(); }
    bool HasNetwork() const override { return hasNetwork; }

    std::deque<WebAnswer> first;  // one after the other
    WebAnswer answer;             // from then on
    std::vector<WebRequest> requests;
    bool hasNetwork = true;

private:
    WebAnswer Next() {
        if (first.empty()) return answer;
        WebAnswer next = std::move(first.front());
        first.pop_front();
        return next;
    }
};
