/*
 * Moves the bytes of one connection. Receive and TakeReceived take turns at reading and passing on
 * messages, while send queues what start_send writes out piece by piece. Timers ping the server,
 * retry a held-up delivery and notice silence. Failures of connecting and reading end in
 * on_removed, which reports the loss once. Waiting handlers hold a shared_ptr, so one must own the
 * object before connect is called.
 */
#include "net/CXClient.h"

#include "net/CNetEventManager.h"
#include "net/CNetworkService.h"
#include "protocol/Login.h"

#include <asio/post.hpp>

std::chrono::milliseconds CXClient::PingInterval{3000};
std::chrono::milliseconds CXClient::LongestSilence{30'000};

// The parameter `events` is moved from, so message_resolver takes the member, which is declared
// earlier and thus already set.
CXClient::CXClient(CNetworkService& network_service, std::shared_ptr<CNetEventManager> events, int number)
    : network_service(network_service), events(std::move(events)), number(number), socket(network_service.Context()),
      retry(network_service.Context()), nextPing(network_service.Context()), silence(network_service.Context()),
      message_resolver(network_service.packetInfo, network_service.mCrypt, *this->events) {}

void CXClient::connect(const asio::ip::address_v4& host, uint16_t port) {
    asio::post(socket.get_executor(), [self = shared_from_this(), endpoint = asio::ip::tcp::endpoint(host, port)] {
        // Limits the try to connect as well.
        self->WatchSilence();
        self->socket.async_connect(endpoint, [self](const asio::error_code& error) {
            if (error) return self->on_removed("Failed to connect. " + error.message());
            asio::error_code ignored;
            self->socket.set_option(asio::ip::tcp::no_delay(true), ignored);
            // The server sends a greeting first, and the game answers it at once, so the connection must be usable by
            // now.
            self->isOpen = true;
            self->events->enqueue_network_event(NETWORK_EVENT::connected, self->number);
            self->Receive();
        });
    });
}

void CXClient::Receive() {
    // Reads behind the incomplete message: with 100 bytes waiting, up to 40,860 more go to offset
    // 100.
    auto free = asio::buffer(received.data() + m_receiveSize, received.size() - static_cast<size_t>(m_receiveSize));
    socket.async_read_some(free, [self = shared_from_this()](const asio::error_code& error, size_t count) {
        if (error || count == 0) return self->on_removed("The connection has ended: " + error.message());
        self->TakeReceived(static_cast<int>(count));
    });
}

void CXClient::WatchSilence() {
    // A new expiry cancels the wait before it, whose handler then gets an error and does nothing.
    silence.expires_after(LongestSilence);
    silence.async_wait([self = shared_from_this()](const asio::error_code& error) {
        if (!error) self->on_removed("The server is silent");
    });
}

void CXClient::TakeReceived(int transffered) {
    // Retries with 0 new bytes come here too, so a busy main thread isn't mistaken for a silent
    // server.
    WatchSilence();
    const CMessageResolver::Outcome read = message_resolver.on_receive(received.data(), transffered, m_receiveSize);
    if (read.UnknownId) return on_removed(fmt::format("The server sent the unknown message {}", *read.UnknownId));
    m_receiveSize = read.Left;
    if (!read.IsHeldUp) return Receive();
    // Nothing more is read while the main thread is behind; the same bytes are tried again after
    // 10 ms.
    retry.expires_after(std::chrono::milliseconds(10));
    retry.async_wait([self = shared_from_this()](const asio::error_code& error) {
        if (error) return self->on_removed("The connection has ended: " + error.message());
        self->TakeReceived(0);
    });
}

void CXClient::send(const SIOCPPacket& msg, size_t length) {
    // One lock from numbering to queueing keeps the queue in the order of m_dwSeq. `length` may be
    // at most MAX_PACKET_LENGTH, the size of `stamped`.
    std::lock_guard hold(cs_sending_queue);
    std::memcpy(stamped.data(), &msg, length);
    auto& header = *reinterpret_cast<SIOCPPacket*>(stamped.data());
    // A dropped message still uses up a number, so that the server can notice the gap.
    header.m_dwSeq = m_dwSeq++;
    header.m_Header.wID[1] = static_cast<uint16_t>(length);
    // Comes after the header is complete, because the header is scrambled, too.
    network_service.mCrypt.encrypt(stamped.data(), length);
    if (!m_sendQueue.Put(stamped.data(), length)) {
        Log::Write(LogKind::Error,
                   fmt::format("Too much waits to be sent: message {} is dropped", msg.m_Header.wID[0]));
        return;
    }
    sendTimes.Queued(length);
    // A running start_send finds this message by itself; a second one would send the same bytes
    // twice.
    if (m_bSendding) return;
    m_bSendding = true;
    asio::post(socket.get_executor(), [self = shared_from_this()] { self->start_send(); });
}

// Sends piece by piece until nothing waits any more.
void CXClient::start_send() {
    std::span<const uint8_t> piece;
    {
        std::lock_guard hold(cs_sending_queue);
        piece = m_sendQueue.Front(MAX_PACKET_LENGTH);
        // Cleared under the lock that send takes, so a message added right afterwards starts a new
        // run.
        m_bSendding = !piece.empty();
    }
    if (piece.empty()) return;
    auto sent = [self = shared_from_this()](const asio::error_code& error, size_t count) {
        // Receive then fails as well, and reports the loss.
        if (error) return self->Close();
        {
            std::lock_guard hold(self->cs_sending_queue);
            // Only what was written leaves the queue: after 600 of 1000 bytes, the next piece
            // begins with the 400 left.
            self->m_sendQueue.Remove(count);
            self->sendTimes.Sent(count);
        }
        self->start_send();
    };
    socket.async_write_some(asio::buffer(piece.data(), piece.size()), std::move(sent));
}

void CXClient::StartPings() {
    asio::post(socket.get_executor(), [self = shared_from_this()] { self->Ping(); });
}

void CXClient::Ping() {
    // Close can't cancel a ping that was posted but hasn't run yet.
    if (isRemoved) return;
    CP_Ping ping;
    ping._Tick = static_cast<uint32_t>(Clock::Tick());
    send(ping, sizeof ping);
    nextPing.expires_after(PingInterval);
    nextPing.async_wait([self = shared_from_this()](const asio::error_code& error) {
        if (!error) self->Ping();
    });
}

void CXClient::disconnect() {
    asio::post(socket.get_executor(), [self = shared_from_this()] { self->Close(); });
}

// Reports nothing itself: the read or retry that it aborts calls on_removed, which does.
void CXClient::Close() {
    asio::error_code ignored;
    socket.shutdown(asio::ip::tcp::socket::shutdown_send, ignored);
    socket.close(ignored);
    retry.cancel();
    nextPing.cancel();
    silence.cancel();
}

void CXClient::on_removed(const std::string& reason) {
    if (isRemoved) return;
    isRemoved = true;
    Close();
    Log::Write(LogKind::Log, reason);
    events->enqueue_network_event(NETWORK_EVENT::disconnected, number);
}
