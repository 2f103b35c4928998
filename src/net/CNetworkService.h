// The socket side of the game: one thread that serves the connections, and what they share.
#pragma once

#include "net/Crypt.h"
#include "protocol/PacketInfo.h"

#include <asio/executor_work_guard.hpp>
#include <asio/io_context.hpp>

#include <thread>

class CNetworkService {
public:
    CNetworkService();
    // Ends the thread; what was under way is dropped.
    ~CNetworkService();

    asio::io_context& Thread() { return context; }

    const PacketInfo packetInfo;
    Crypt mCrypt;

private:
    asio::io_context context{1};
    asio::executor_work_guard<asio::io_context::executor_type> keepRunning{context.get_executor()};
    std::thread thread;
};
