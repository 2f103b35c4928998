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
    bool IsTrial = false;            // clans and castles can be tried at once: see Invented::IsTrial
    int GamePort = 0, WebPort = 0;   // 0: any free port
    // The world's time follows one of two clocks: that of this machine, or, when Date or Present is set, that of a
    // client, as its pings tell it. Client and world then begin at the same moment and go on together, however fast the
    // client runs.
    int Date = 0; // when this world begins, in seconds since 1970
    // When all worlds without a Date begin. Tests set it to a noon, so that no day ends while they run, and move the
    // time on themselves.
    static inline int Present = 0;
    int Beginning() const { return Date != 0 ? Date : Present; } // 0: now
    bool FollowsClient() const { return Beginning() != 0; }      // which of the two clocks it is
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
