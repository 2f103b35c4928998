// One connection to the game server, from the first try to its loss; the next connection is another object. Its socket
// belongs to the thread of CNetworkService, and every operation here only asks that thread.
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
    // The number marks its events.
    CXClient(CNetworkService& network_service, std::shared_ptr<CNetEventManager> events, int number);

    // The outcome comes as one event, connected or disconnected; a loss later on as another disconnected.
    void connect(const asio::ip::address_v4& host, uint16_t port);
    bool IsOpen() const { return isOpen; }
    // Stamps a copy of the record and puts it behind what waits to be sent. What doesn't fit any more is dropped.
    void send(const SIOCPPacket& msg, size_t length);
    // Sends a ping at once and another one every 3 s, also while the main thread is busy.
    void StartPings();
    void disconnect();

    static std::chrono::milliseconds PingInterval;
    // A server that says nothing for so long is gone: it greets at once and answers every ping.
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

    // --- Only for the service's thread
    asio::ip::tcp::socket socket;
    asio::steady_timer retry, nextPing, silence;
    CMessageResolver message_resolver;
    std::array<uint8_t, MAX_PACKET_LENGTH> received;
    int m_receiveSize = 0; // bytes of a message that isn't complete yet
    bool isRemoved = false;

    // --- Shared, under the lock
    std::mutex cs_sending_queue;
    SendRing m_sendQueue;
    SendTimes sendTimes;
    std::array<uint8_t, MAX_PACKET_LENGTH> stamped;
    uint32_t m_dwSeq = 0;
    bool m_bSendding = false;
};
