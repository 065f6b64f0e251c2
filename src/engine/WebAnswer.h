// A server's answer, whole or a part of it.
#pragma once
#include <string>
#include <string_view>
#include <utility>
#include <vector>

struct WebAnswer {
    int status = 0;
    std::string body;
    std::string error;  // why there is no answer, or what its status says
    std::vector<std::pair<std::string, std::string>> headers;

    bool IsGood() const { return error.empty(); }
    std::string Header(std::string_view name) const;  // letter case aside; empty when there is none

    // For those who receive it.
    void AddHeader(std::string_view line);  // "Content-Length: 12"; other lines say nothing
    void EndWith(int finalStatus, std::string_view problem);
};
