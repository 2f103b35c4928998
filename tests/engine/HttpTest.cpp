// Web requests, against a server of one prepared answer.
#include "engine/Http.h"
#include "WaitUntil.h"

#include <gtest/gtest.h>

#include <atomic>
#include <chrono>
#include <thread>

#include <arpa/inet.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

namespace {
// Answers each connection with one prepared text and keeps what was asked.
class TinyServer {
public:
    // The port stays zero, so the system picks a free one, and getsockname tells which. The socket
    // listens before the thread begins, so a test can connect as soon as the constructor returns.
    explicit TinyServer(std::vector<std::string> answers) : answers(std::move(answers)) {
        listener = socket(AF_INET, SOCK_STREAM, 0);
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof(address);
        bind(listener, reinterpret_cast<sockaddr*>(&address), size);
        listen(listener, 8);
        getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
        Address = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port));
        thread = std::thread([this] { Run(); });
    }
    ~TinyServer() { Stop(); }
    // The shutdown wakes a thread that waits in accept. The socket is closed only after the join,
    // when nobody uses it any more. A second call, such as that of the destructor, finds no thread
    // to join and returns.
    void Stop() {
        if (!thread.joinable()) return;
        shutdown(listener, SHUT_RDWR);
        thread.join();
        close(listener);
    }

    std::string Address;
    // Atomic because a test reads it while the server's thread is still running.
    std::atomic<int> Accepted = 0;
    std::vector<std::string> Asked; // read after Stop

private:
    // Takes one connection for each answer, in their order, and ends when the answers are used up
    // or accept fails.
    void Run() {
        for (const std::string& answer : answers) {
            int client = accept(listener, nullptr, nullptr);
            if (client < 0) return;
            ++Accepted;
            std::string asked;
            char data[4096];
            // A request may arrive in several pieces, so it reads on until the head and the
            // announced body are there, or the other side closes.
            while (!IsWhole(asked)) {
                ssize_t count = read(client, data, sizeof(data));
                if (count <= 0) break;
                asked.append(data, count);
            }
            Asked.push_back(asked);
            // An empty answer stands for a server that never replies. The poll returns when the
            // client closes the connection, or after 5 seconds.
            if (answer.empty()) { // silence, until the other side gives up
                pollfd wait{client, POLLIN, 0};
                poll(&wait, 1, 5000);
            }
            (void)!write(client, answer.data(), answer.size());
            close(client);
        }
    }
    // The head ends with an empty line, whose 4 characters belong to neither part. Without a
    // Content-Length, which is 16 characters long with its colon and blank, the request is whole
    // as soon as the head is.
    static bool IsWhole(const std::string& asked) {
        size_t body = asked.find("\r\n\r\n");
        if (body == std::string::npos) return false;
        size_t length = asked.find("Content-Length: ");
        return length == std::string::npos || asked.size() - body - 4 >= std::stoul(asked.substr(length + 16));
    }
    std::vector<std::string> answers;
    int listener;
    std::thread thread;
};

// The server closes the connection after each answer, and the header says so, which keeps the
// client from using it for the next request.
std::string Answer(const std::string& status, const std::string& body, const std::string& headers = "") {
    return "HTTP/1.1 " + status + "\r\nConnection: close\r\n" + headers +
           "Content-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body;
}
void WaitFor(const HttpRequest& request) {
    ASSERT_TRUE(WaitUntil([&] { return request.IsDone(); }));
}
} // namespace

TEST(Http, PostsFormsInOrderAndReadsTheAnswer) {
    TinyServer server({Answer("200 OK", "{\"result\":1}"), Answer("200 OK", "")});
    auto form = Http::Post(server.Address + "/verify", {{"os", "ANDROID"}, {"gtoken", "a b&c=가"}, {"empty", ""}});
    WaitFor(*form);
    EXPECT_FALSE(form->HasFailed()) << form->Error();
    EXPECT_EQ(form->Body(), "{\"result\":1}");
    EXPECT_EQ(form->Progress(), 1);
    // A field with a file name turns the form into one of several parts. The picture has a zero
    // byte in it, so its length is given.
    auto parts =
        Http::Post(server.Address, {{"imgfile", std::string("\x89\0P", 3), "a.png", "image/png"}, {"token", "t"}});
    WaitFor(*parts);
    // Joins the server's thread, after which what it was asked can be read without a lock.
    server.Stop();
    EXPECT_TRUE(server.Asked[0].starts_with("POST /verify "));
    // Blank, ampersand and equals sign are escaped, and the Korean letter becomes its three UTF-8
    // bytes. The fields keep their order, and the empty one isn't dropped.
    EXPECT_TRUE(server.Asked[0].ends_with("\r\n\r\nos=ANDROID&gtoken=a%20b%26c%3D%EA%B0%80&empty="));
    size_t picture =
        server.Asked[1].find("name=\"imgfile\"; filename=\"a.png\"\r\nContent-Type: image/png\r\n\r\n\x89");
    ASSERT_NE(picture, std::string::npos);
    EXPECT_NE(server.Asked[1].find("name=\"token\"\r\n\r\nt", picture), std::string::npos);
}

TEST(Http, AMissingPageIsAFailureThatCanBeRead) {
    TinyServer server({Answer("404 Not Found", "gone")});
    auto missing = Http::Send({server.Address});
    WaitFor(*missing);
    EXPECT_TRUE(missing->HasFailed());
    EXPECT_EQ(missing->Error(), "The server answered with status 404");
    EXPECT_EQ(missing->Body(), "gone");
}

TEST(Http, NoServerCanLeadItToAFile) {
    // The redirect leads from the web to the disk. It must fail without any content, just as
    // asking for the file directly does below, where the request has failed at once.
    TinyServer server({Answer("302 Found", "", "Location: file:///etc/hostname\r\n")});
    auto astray = Http::Send({server.Address});
    WaitFor(*astray);
    EXPECT_TRUE(astray->HasFailed());
    EXPECT_EQ(astray->Body(), "");
    EXPECT_TRUE(Http::Send({"file:///etc/hostname"})->HasFailed());
}

TEST(Http, ATooLongAnswerIsNotReadToItsEnd) {
    constexpr size_t Most = 99;
    // One byte more than allowed, the smallest answer that is too long.
    TinyServer server({Answer("200 OK", std::string(Most + 1, 'x'))});
    HttpCall call{server.Address};
    call.MostBytes = Most;
    auto large = Http::Send(call);
    WaitFor(*large);
    EXPECT_EQ(large->Error(), "The answer is too long");
}

TEST(Http, ASilentServerIsGivenUp) {
    TinyServer server({""});
    HttpCall call{server.Address};
    // Far less than the 5 seconds for which the server stays silent.
    call.TimeLimit = 0.2f;
    auto slow = Http::Send(call);
    WaitFor(*slow);
    EXPECT_TRUE(slow->HasFailed());
}

TEST(Http, WhereNoServerIsThereIsNoAnswer) {
    TinyServer server({});
    // Closes the listening socket, so the address is well formed but nobody listens there.
    server.Stop();
    auto refused = Http::Send({server.Address});
    WaitFor(*refused);
    EXPECT_TRUE(refused->HasFailed());
}

TEST(Http, ReleasingARequestEndsIt) {
    TinyServer server({""});
    auto start = std::chrono::steady_clock::now();
    auto request = Http::Send({server.Address});
    while (!server.Accepted) std::this_thread::yield();
    // The server has accepted by now, so there is a connection to end. If releasing the request
    // left it open, the server would wait its full 5 seconds and miss the limit of 3 below.
    request.reset();
    server.Stop(); // returns when the connection is closed
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(3));
}

TEST(Http, TestsAnswerThemselves) {
    Http::StandIn = [](const HttpCall& call) -> std::optional<HttpAnswer> {
        if (call.Field("id") == "7") return HttpAnswer{200, "seven", ""};
        return HttpAnswer{0, "", ""};
    };
    EXPECT_EQ(Http::Post("http://game.example/a", {{"id", "7"}})->Body(), "seven");
    EXPECT_TRUE(Http::Send({"http://game.example/a"})->HasFailed());
    Http::StandIn = nullptr;
}
