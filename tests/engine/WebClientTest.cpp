#include "LocalServer.h"

namespace {
WebAnswer Ask(WebRequest request) {
    std::optional<WebAnswer> answer;
    WebClient::Get().Send(std::move(request), [&](const WebAnswer& came) { answer = came; });
    LocalServer::WaitUntil([&] { return answer.has_value(); });
    return answer.value_or(WebAnswer{0, "", "no answer at all", {}});
}
}  // namespace

TEST_CASE("a server's answer arrives between two frames") {
    Stage stage;
    LocalServer server(std::vector<std::string>{
        "HTTP/1.1 200 OK\r\nDate: Sat, 26 Dec 2026 03:56:13 GMT\r\nContent-Length: 5\r\n\r\nhello"});
    WebRequest request;
    request.url = server.url + "/getTime", request.method = WebRequest::Method::Post;
    request.body = "x=1", request.contentType = "text/plain";
    WebAnswer answer = Ask(request);
    CHECK(answer.IsGood());
    CHECK(answer.status == 200);
    CHECK(answer.body == "hello");
    CHECK(answer.Header("DATE") == "Sat, 26 Dec 2026 03:56:13 GMT");
    const std::string asked = server.Requests().at(0);
    CHECK(asked.starts_with("POST /getTime"));
    CHECK(asked.find("Content-Type: text/plain") != std::string::npos);
    CHECK(asked.ends_with("x=1"));
}

TEST_CASE("after a detour only the last server's headers count") {
    Stage stage;
    LocalServer server(
        {"HTTP/1.1 302 Found\r\nLocation: /there\r\nETag: old\r\nContent-Length: 0\r\n"
         "Connection: close\r\n\r\n",
         "HTTP/1.1 200 OK\r\nETag: new\r\nContent-Length: 4\r\n\r\npage"});
    WebRequest request;
    request.url = server.url;
    WebAnswer answer = Ask(request);
    CHECK(answer.body == "page");
    CHECK(answer.Header("ETag") == "new");
    CHECK(answer.Header("Location") == "");
}

TEST_CASE("what fails says why") {
    Stage stage;
    LocalServer server(std::vector<std::string>{"HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\n\r\npage"});
    WebRequest request;
    request.url = server.url;
    CHECK(Ask(request).error == "HTTP status 404");
    request.url = "file:///etc/hostname";
    WebAnswer local = Ask(request);
    CHECK_FALSE(local.IsGood());
    CHECK(local.body == "");
    request.url = server.url, request.isHttpsOnly = true;
    CHECK_FALSE(Ask(request).IsGood());
    CHECK(server.Requests().size() == 1);
}

TEST_CASE("a large body comes in parts, until the game has enough") {
    const std::string body(300'000, 'x');
    for (size_t wanted : {body.size(), size_t(1000)}) {
        CAPTURE(wanted);
        Stage stage;
        LocalServer server([&](auto&) {
            return "HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body;
        });
        std::string taken;
        WebRequest request;
        request.url = server.url;
        request.onPart = [&](const WebAnswer& part) {
            CHECK(part.status == 200);
            taken += part.body;
            return taken.size() < wanted;
        };
        CHECK(Ask(request).body == "");
        CHECK(taken.size() >= wanted);
        CHECK((taken == body) == (wanted == body.size()));
    }
}
