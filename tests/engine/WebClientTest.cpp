#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <chrono>
#include <thread>

#include "Stage.h"
#include "engine/WebClient.h"

namespace {
// Answers requests on this computer with the texts it is given, one each, and keeps what was asked.
class Server {
public:
    explicit Server(std::vector<std::string> answers) {
        listener = socket(AF_INET, SOCK_STREAM, 0);
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        bind(listener, reinterpret_cast<sockaddr*>(&address), size);
        listen(listener, 1);
        getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
        url = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port)) + "/getTime";
        thread = std::thread([this, answers = std::move(answers)] {
            for (const std::string& answer : answers) Answer(answer);
        });
    }
    ~Server() { Finish(), close(listener); }
    void Finish() {
        if (thread.joinable()) thread.join();
    }
    std::string url, request;

private:
    void Answer(const std::string& answer) {
        int caller = accept(listener, nullptr, nullptr);
        char buffer[4096];
        request.clear();
        while (!request.ends_with("\r\n\r\n") && !request.ends_with("x=1")) {
            ssize_t count = read(caller, buffer, sizeof buffer);
            if (count <= 0) break;
            request.append(buffer, size_t(count));
        }
        [[maybe_unused]] ssize_t written = write(caller, answer.data(), answer.size());
        close(caller);
    }

    int listener;
    std::thread thread;
};

WebAnswer Ask(WebRequest request) {
    std::optional<WebAnswer> answer;
    WebClient::Get().Send(std::move(request), [&](const WebAnswer& came) { answer = came; });
    for (int i = 0; i < 1000 && !answer; i++) {
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
        Stage::Frame();
    }
    return answer.value_or(WebAnswer{0, "", "no answer at all", {}});
}
}  // namespace

TEST_CASE("a server's answer arrives between two frames") {
    Stage stage;
    Server server(
        {"HTTP/1.1 200 OK\r\nDate: Sat, 26 Dec 2026 03:56:13 GMT\r\nContent-Length: 5\r\n\r\nhello"});
    WebRequest request;
    request.url = server.url, request.method = WebRequest::Method::Post;
    request.body = "x=1", request.contentType = "text/plain";
    WebAnswer answer = Ask(request);
    server.Finish();
    CHECK(answer.IsGood());
    CHECK(answer.status == 200);
    CHECK(answer.body == "hello");
    CHECK(answer.Header("DATE") == "Sat, 26 Dec 2026 03:56:13 GMT");
    CHECK(server.request.starts_with("POST /getTime"));
    CHECK(server.request.find("Content-Type: text/plain") != std::string::npos);
}

TEST_CASE("after a detour only the last server's headers count") {
    Stage stage;
    Server server(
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
    Server server({"HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\n\r\npage"});
    WebRequest request;
    request.url = server.url;
    CHECK(Ask(request).error == "HTTP status 404");
    request.url = "file:///etc/hostname";
    WebAnswer local = Ask(request);
    CHECK_FALSE(local.IsGood());
    CHECK(local.body == "");
}
