// The options with which a server is started, and what its game server and its web service share.
#pragma once

#include "engine/Containers.h"
#include "server/Faults.h"

#include <set>

namespace asio {
class io_context;
}

namespace Server {

struct Options {
    std::string Content = "content", World = "server/world";
    std::string Packs;    // folder of content packs; empty: none are served
    std::string Accounts; // file that keeps accounts and characters; empty: they are lost when the server ends
    std::set<std::string> Operators; // accounts whose orders the game server obeys
    int GamePort = 0, WebPort = 0;   // 0: any free port
    // When worlds begin for which no other Date is given. Tests set it to a noon, so that no day ends while they run.
    static inline int Present = 0;
    // When this world begins, in seconds since 1970. Its time then follows the clock of a client, as pings tell it, so
    // that both go on together however fast the client runs. 0: it begins now and follows the clock of this machine.
    int Date = Present;
    bool FollowsClient() const { return Date != 0; }
    Faults Wrong;
    // True: a thread serves clients, and the world's time follows the clock. False: both only happen inside
    // StandIn::Pass.
    bool OwnThread = true;
    std::function<void(const std::string&)> Tell; // gets each line of the log, from that thread
};

// What the game server and the web service share.
struct Host {
    asio::io_context& Context; // where both run
    const Options& Given;
    const Faults& Wrong;                          // as they are at the moment
    List<int> Key;                                // with which messages are scrambled
    std::function<void(const std::string&)> Tell; // gets each line of the log
};

} // namespace Server
