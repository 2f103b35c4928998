/*
 * Plays the server with plain sockets on the loopback address, while the test itself runs the
 * client's frames. Accepting, sending and receiving go through Wait() first, so a test fails after
 * a while instead of hanging. Accept() closes the connection before it. Received bytes are
 * unscrambled here, but SendBytes() sends what it gets unchanged, so callers scramble first.
 */
#include "net/LoopbackServer.h"

#include "engine/App.h"
#include "net/CXClient.h"

#include <arpa/inet.h>
#include <netinet/in.h>
#include <poll.h>
#include <sys/socket.h>
#include <thread>
#include <unistd.h>

// A socket of -1 fails at once. A closed connection also counts as ready, and the call that
// follows then reports the end.
static bool Wait(int socket, short what) {
    constexpr int LongestMs = 5000;
    pollfd one{socket, what, 0};
    return socket >= 0 && poll(&one, 1, LongestMs) == 1;
}

bool Comes(const std::function<bool()>& condition, double frame) {
    constexpr int MostFrames = 5000;
    for (int i = 0; i < MostFrames; i++) {
        if (condition()) return true;
        App::RunFrame(frame);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return condition();
}

PatientConnections::PatientConnections() : usualPings(CXClient::PingInterval), usualSilence(CXClient::LongestSilence) {
    CXClient::PingInterval = CXClient::LongestSilence = std::chrono::hours(1);
}
PatientConnections::~PatientConnections() {
    CXClient::PingInterval = usualPings;
    CXClient::LongestSilence = usualSilence;
}

LoopbackServer::LoopbackServer() {
    listener = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    bind(listener, reinterpret_cast<sockaddr*>(&address), sizeof address);
    listen(listener, 0);
    socklen_t length = sizeof address;
    // The address was bound with port 0, which lets the system choose a free one. Only now can it
    // be read.
    getsockname(listener, reinterpret_cast<sockaddr*>(&address), &length);
    port = ntohs(address.sin_port);
}

LoopbackServer::~LoopbackServer() {
    Close();
    StopListening();
}

bool LoopbackServer::Accept() {
    Close();
    if (Wait(listener, POLLIN)) connection = accept(listener, nullptr, nullptr);
    return connection >= 0;
}

void LoopbackServer::Close() {
    if (connection >= 0) close(connection);
    connection = -1;
}

void LoopbackServer::StopListening() {
    if (listener >= 0) close(listener);
    listener = -1;
}

bool LoopbackServer::SendBytes(std::string_view bytes) {
    while (!bytes.empty()) {
        // MSG_NOSIGNAL makes sending to a closed connection a failed call instead of a SIGPIPE,
        // which would end the test program. The call may take only a part of the bytes, hence the
        // loop.
        ssize_t sent =
            Wait(connection, POLLOUT) ? send(connection, bytes.data(), bytes.size(), MSG_NOSIGNAL | MSG_DONTWAIT) : -1;
        if (sent <= 0) return false;
        bytes.remove_prefix(static_cast<size_t>(sent));
    }
    return true;
}

bool LoopbackServer::ReceiveScrambled(uint8_t* bytes, size_t count) {
    for (size_t done = 0; done < count;) {
        ssize_t received = Wait(connection, POLLIN) ? recv(connection, bytes + done, count - done, 0) : -1;
        if (received <= 0) return false;
        done += static_cast<size_t>(received);
    }
    crypt.decrypt(bytes, count);
    return true;
}

bool LoopbackServer::SeesEnd() {
    if (connection < 0) return true;
    char rest[4096];
    while (Wait(connection, POLLIN))
        if (recv(connection, rest, sizeof rest, 0) <= 0) return true;
    return false;
}
