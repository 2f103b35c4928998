// One connection to the game server, from the try to connect until its loss; a new connection is a new object. Only the
// thread of CNetworkService uses the socket, and these functions pass their work to that thread.
#pragma once

#include "net/CMessageResolver.h"
#include "net/SendRing.h"
#include "net/SendTimes.h"
#include "protocol/PacketRecord.h"

#include <asio/ip/tcp.hpp>
#include <asio/steady_timer.hpp>

#include <atomic>
#include <mutex>

class CNetEventManager;
class CNetworkService;

class CXClient : public std::enable_shared_from_this<CXClient> {
public:
    // The events of this connection carry the number.
    CXClient(CNetworkService& network_service, std::shared_ptr<CNetEventManager> events, int number);

    // Leads to one event: connected or disconnected. If the connection is lost later, another `disconnected` follows.
    void connect(const asio::ip::address_v4& host, uint16_t port);
    bool IsOpen() const { return isOpen; }
    // Copies the record, completes its header and adds it to what waits to be sent. Without room, the message is
    // dropped.
    void send(const SIOCPPacket& msg, size_t length);
    // Sends a ping at once and another one every 3 s, also while the main thread is busy.
    void StartPings();
    void disconnect();

    static std::chrono::milliseconds PingInterval;
    // After this time without any message the server counts as gone, since it greets at once and answers every ping.
    static std::chrono::milliseconds LongestSilence;

private:
    static constexpr int MAX_PACKET_LENGTH = 40960;

    void Receive();
    void TakeReceived(int transffered);
    void start_send();
    void Ping();
    void WatchSilence();
    void Close();
    void on_removed(const std::string& reason);

    CNetworkService& network_service;
    std::shared_ptr<CNetEventManager> events;
    const int number;
    std::atomic<bool> isOpen = false;

    // --- Used only by the service's thread
    asio::ip::tcp::socket socket;
    asio::steady_timer retry, nextPing, silence;
    CMessageResolver message_resolver;
    std::array<uint8_t, MAX_PACKET_LENGTH> received;
    int m_receiveSize = 0; // how many bytes of an incomplete message wait in `received`
    bool isRemoved = false;

    // --- Used by several threads, only while cs_sending_queue is locked
    std::mutex cs_sending_queue;
    SendRing m_sendQueue;
    SendTimes sendTimes;
    std::array<uint8_t, MAX_PACKET_LENGTH> stamped;
    uint32_t m_dwSeq = 0;
    bool m_bSendding = false;
};
