// The socket of a session. It has a header of its own, so that only files that send and receive include the network
// library.
#pragma once

#include <asio/ip/tcp.hpp>
#include <asio/steady_timer.hpp>

namespace Server {

struct Connection {
    explicit Connection(asio::ip::tcp::socket socket) : Socket(std::move(socket)), Pause(Socket.get_executor()) {}
    asio::ip::tcp::socket Socket;
    asio::steady_timer Pause; // before a message that is sent late on purpose: Faults::DelayMs
};

// Waits for connections from this machine alone.
inline void Listen(asio::ip::tcp::acceptor& acceptor, int port) {
    asio::ip::tcp::endpoint endpoint(asio::ip::address_v4::loopback(), static_cast<uint16_t>(port));
    acceptor.open(endpoint.protocol());
    acceptor.set_option(asio::socket_base::reuse_address(true));
    acceptor.bind(endpoint);
    acceptor.listen();
}

} // namespace Server
