// The line to a client, apart from its session, so that only what sends and receives reads the network's headers.
#pragma once

#include <asio/ip/tcp.hpp>
#include <asio/steady_timer.hpp>

namespace Server {

struct Connection {
    explicit Connection(asio::ip::tcp::socket socket) : Socket(std::move(socket)), Pause(Socket.get_executor()) {}
    asio::ip::tcp::socket Socket;
    asio::steady_timer Pause;
};

} // namespace Server
