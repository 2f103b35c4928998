// Runs the thread that serves the connections' sockets, and holds what the connections share.
#pragma once

#include "net/Crypt.h"
#include "protocol/PacketInfo.h"

#include <asio/executor_work_guard.hpp>
#include <asio/io_context.hpp>

#include <thread>

class CNetworkService {
public:
    CNetworkService();
    // Ends the thread. What hasn't been sent or received by then is lost.
    ~CNetworkService();

    // For sockets and timers: what they wait for is handled on that thread.
    asio::io_context& Context() { return context; }

    const PacketInfo packetInfo; // tells where a message ends
    Crypt mCrypt;                // scrambles what both sides send, with one key for all connections

private:
    asio::io_context context{1};
    asio::executor_work_guard<asio::io_context::executor_type> keepRunning{context.get_executor()};
    std::thread thread;
};
