/*
 * Speaks the game's packet protocol with a server on this machine, over a blocking TCP connection.
 * Received bytes gather in encrypted form until Receive can cut a whole packet from them, which it
 * decrypts and appends to the answers. Next walks through these answers and receives more only
 * when it has returned them all. Requests go the other way: they are numbered, encrypted and sent.
 */
#include "tools/BareClient.h"

#include "net/ScramblerKey.h"
#include "protocol/PacketInfo.h"

#include <arpa/inet.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

static constexpr size_t MostAtOnce = 40960;

// Whether the server sent something within that time.
static bool HasNews(int connection, std::chrono::milliseconds patience) {
    // A closed connection counts as news as well; recv then returns 0 or an error, which callers
    // take as the end.
    pollfd one{connection, POLLIN, 0};
    return poll(&one, 1, static_cast<int>(patience.count())) == 1;
}

BareClient::BareClient(int port) {
    crypt.setCryptKey(true, ReadScramblerKey());
    connection = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    address.sin_port = htons(static_cast<uint16_t>(port));
    if (connect(connection, reinterpret_cast<sockaddr*>(&address), sizeof address) != 0)
        throw std::runtime_error("No server answers");
    const int atOnce = 1; // sends small packets at once; otherwise the system may hold them back for up to 40 ms
    setsockopt(connection, IPPROTO_TCP, TCP_NODELAY, &atOnce, sizeof atOnce);
}

BareClient::~BareClient() {
    close(connection);
}

void BareClient::Send(SIOCPPacket& request, size_t size) {
    // Size and number must be set before the encryption, which covers the header too. Only a copy
    // is encrypted, so the caller's request stays readable.
    request.m_Header.wID[1] = static_cast<uint16_t>(size);
    request.m_dwSeq = Sequence++;
    std::string bytes(reinterpret_cast<const char*>(&request), size);
    crypt.encrypt(reinterpret_cast<uint8_t*>(bytes.data()), bytes.size());
    SendBytes(bytes);
}

void BareClient::SendBytes(std::string_view bytes) {
    while (!bytes.empty()) {
        // The system may take only a part of the bytes, so the rest is sent in the next round.
        // MSG_NOSIGNAL turns a closed connection into an error; without it, a signal would end the
        // program.
        ssize_t sent = send(connection, bytes.data(), bytes.size(), MSG_NOSIGNAL);
        if (sent <= 0) return;
        bytes.remove_prefix(static_cast<size_t>(sent));
    }
}

bool BareClient::Receive(std::chrono::milliseconds patience) {
    static const PacketInfo sizes;
    for (;;) {
        if (waiting.size() >= sizeof(SIOCPPacket)) {
            // Decrypts a copy of the header just to learn the packet's size. The bytes in waiting
            // must stay encrypted, since the whole packet is decrypted from its first byte later.
            std::string header = waiting.substr(0, sizeof(SIOCPPacket));
            crypt.decrypt(reinterpret_cast<uint8_t*>(header.data()), header.size());
            const size_t size = static_cast<size_t>(sizes.GetSize(IdOf(header)));
            // Without a size, the start of the next packet can't be found. The bytes stay, so
            // later calls end here as well.
            if (size == 0) return false;
            if (waiting.size() >= size) {
                answers.push_back(waiting.substr(0, size));
                crypt.decrypt(reinterpret_cast<uint8_t*>(answers.back().data()), size);
                waiting.erase(0, size);
                return true;
            }
        }
        char bytes[MostAtOnce];
        // The patience holds for each wait, so a packet that comes in pieces can take longer in
        // all. One read can also bring several packets; the next calls then take them from waiting
        // without a wait.
        ssize_t count = HasNews(connection, patience) ? recv(connection, bytes, sizeof bytes, 0) : 0;
        if (count <= 0) return false;
        waiting.append(bytes, static_cast<size_t>(count));
        receivedBytes += static_cast<size_t>(count);
    }
}

const std::string* BareClient::Next() {
    if (lookedAt == answers.size() && !Receive(Patience)) return nullptr;
    return &answers[lookedAt++];
}

// Looks only at packets that it receives itself, not at answers that have been stored before. Each
// packet starts the patience anew.
bool BareClient::ReceiveUntil(uint16_t id) {
    while (Receive(Patience)) {
        if (IdOf(answers.back()) != id) continue;
        answers.pop_back();
        return true;
    }
    return false;
}

// Drops what it reads without cutting it into packets, so no more answers can be expected
// afterwards. The bytes still count in receivedBytes.
bool BareClient::SeesEnd() {
    char bytes[MostAtOnce];
    while (HasNews(connection, Patience)) {
        ssize_t count = recv(connection, bytes, sizeof bytes, 0);
        if (count <= 0) return true;
        receivedBytes += static_cast<size_t>(count);
    }
    return false;
}
