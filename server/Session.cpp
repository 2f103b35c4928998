/*
 * Turns a stream of encrypted bytes into requests for the server, and records into encrypted bytes
 * for the client. Received bytes gather in one buffer, from which whole requests are cut and
 * handed on. Outgoing messages pass through a queue of which only the first is being written. The
 * line goes from open through closing to ended and never back. The callbacks hold a shared pointer
 * to the session, so a shared pointer must own it before Start is called.
 */
#include "server/Session.h"

#include "engine/Ciphers.h"
#include "server/Connection.h"
#include "server/GameServer.h"
#include "server/Player.h"

#include <asio/post.hpp>
#include <asio/write.hpp>

namespace Server {

Session::Session(std::unique_ptr<Connection> connection, GameServer& server)
    : server(server), connection(std::move(connection)), received(MostWaiting) {}
Session::~Session() = default;

void Session::Start() {
    std::error_code ignored;
    connection->Socket.set_option(asio::ip::tcp::no_delay(true), ignored);
    Read();
}

void Session::Read() {
    connection->Socket.async_read_some(asio::buffer(received.data() + waiting, received.size() - waiting),
                                       [self = shared_from_this()](std::error_code error, size_t count) {
                                           if (error) return self->End();
                                           self->waiting += count;
                                           self->TakeRequests();
                                           if (self->line != Line::Ended) self->Read();
                                       });
}

void Session::TakeRequests() {
    size_t at = 0;
    while (line == Line::Open && waiting - at >= sizeof(SIOCPPacket)) {
        SIOCPPacket header;
        std::memcpy(static_cast<void*>(&header), received.data() + at, sizeof header);
        server.Scrambler().decrypt(reinterpret_cast<uint8_t*>(&header), sizeof header);
        const uint16_t id = header.m_Header.wID[0], length = header.m_Header.wID[1];
        const size_t size = GameServer::RequestSize(id);
        if (size == 0 || length != size) {
            server.CutOff(*this, fmt::format("sends nonsense, id {} with {} bytes", id, length));
            break;
        }
        if (waiting - at < size) break;
        // Until here only a copy of the header was decrypted. An incomplete request thus stays
        // encrypted in the buffer, and can be looked at afresh when more bytes have come.
        server.Scrambler().decrypt(received.data() + at, size);
        // The client may leave out numbers when it had to drop a message, but it never repeats one.
        if (header.m_dwSeq <= lastSequence) {
            server.CutOff(*this, fmt::format("repeats message {}", header.m_dwSeq));
            break;
        }
        // It begins at -1, so a first message may have number 0. After number 7, a 7 or a 5 is
        // refused, while a 9 is accepted.
        lastSequence = header.m_dwSeq;
        server.Take(*this, *reinterpret_cast<const SIOCPPacket*>(received.data() + at));
        at += size;
    }
    if (line != Line::Open) at = waiting; // the rest is ignored
    // Moves the start of an incomplete request to the front: of 100 bytes with one request of 60,
    // the last 40 remain and the next read appends to them.
    std::memmove(received.data(), received.data() + at, waiting - at);
    waiting -= at;
}

void Session::Put(SIOCPPacket& record, size_t size) {
    if (line != Line::Open) return;
    const uint16_t id = record.m_Header.wID[0];
    record.m_Header.wID[1] = static_cast<uint16_t>(size);
    record.m_dwSeq = sequence++;
    // The bytes need a copy of their own, because they are encrypted in place and must outlive
    // this call until they are written.
    std::string bytes(reinterpret_cast<const char*>(&record), size);
    server.Scrambler().encrypt(reinterpret_cast<uint8_t*>(bytes.data()), bytes.size());

    const Faults& faults = server.Wrong();
    if (faults.CutInside == id) {
        PutBytes(bytes.substr(0, size / 2));
        return Close();
    }
    PutBytes(std::move(bytes));
    sentMessages++;
    if (faults.GarbageMessages == sentMessages) PutBytes(Ciphers::RandomBytes(400));
    if (faults.CutMessages >= 0 && sentMessages >= faults.CutMessages) Close();
}

void Session::PutBytes(std::string bytes) {
    const int most = server.Wrong().CutBytes;
    // With a limit of 100 and 80 bytes sent, a message of 50 is cut to 20 and the connection
    // closes. A negative limit means no cut.
    const bool isCut = most >= 0 && sentBytes + static_cast<int64_t>(bytes.size()) >= most;
    if (isCut) bytes.resize(static_cast<size_t>(std::max<int64_t>(0, most - sentBytes)));
    sentBytes += static_cast<int64_t>(bytes.size());
    outgoing.push_back(std::move(bytes));
    if (isCut) Close();
    if (outgoing.size() > MostOutgoing) // the client doesn't read them any more
        return asio::post(connection->Socket.get_executor(), [self = shared_from_this()] { self->End(); });
    if (!isWriting) GoOnWriting();
}

void Session::GoOnWriting() {
    isWriting = !outgoing.empty();
    if (isWriting) return WriteFirst();
    std::error_code ignored;
    // Only the sending side is shut. Reading goes on until the client closes its side, and that
    // error calls End.
    if (line != Line::Open) connection->Socket.shutdown(asio::ip::tcp::socket::shutdown_send, ignored);
}
void Session::WriteFirst() {
    // The error of the pause is ignored on purpose: if End has cancelled it, the write fails on
    // the closed socket, which empties the queue and stops the chain.
    auto write = [self = shared_from_this()](std::error_code) {
        asio::async_write(self->connection->Socket, asio::buffer(self->outgoing.front()),
                          [self](std::error_code error, size_t) {
                              self->outgoing.pop_front();
                              if (error) self->outgoing.clear();
                              self->GoOnWriting();
                          });
    };
    if (server.Wrong().DelayMs == 0) return write({});
    connection->Pause.expires_after(std::chrono::milliseconds(server.Wrong().DelayMs));
    connection->Pause.async_wait(write);
}

void Session::Close() {
    if (line != Line::Open) return;
    line = Line::Closing;
    if (!isWriting) GoOnWriting();
}

void Session::End() {
    if (line == Line::Ended) return;
    // Set before the socket closes, since the pending read then fails and calls End once more,
    // which must do nothing.
    line = Line::Ended;
    std::error_code ignored;
    connection->Socket.close(ignored);
    connection->Pause.cancel();
    server.Ended(*this);
}

} // namespace Server
