// What somebody who starts a server decides, and what its two services get with it.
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
    std::string Packs;               // folder of content packs; none are served without
    std::string Accounts;            // file that keeps accounts and characters; in memory without
    std::set<std::string> Operators; // accounts whose orders the game server obeys
    bool AreClansRich = false;       // and all that belongs to them: see Invented.h
    int GamePort = 0, WebPort = 0;   // 0 takes a free one
    // Seconds since 1970. The world begins then, and its time passes only as the pings of a client tell, whose clock
    // began at the same date: both then go on together, however fast that is. 0 is the present, and the usual clock.
    int Date = 0;
    // Where the present lies for worlds without a date; 0 is now. Tests begin at a noon, so that no day ends under
    // them, and let time pass themselves.
    static inline int Present = 0;
    int Beginning() const { return Date != 0 ? Date : Present; } // of the world; 0 is now
    Faults Wrong;
    // On: a thread serves clients, and the world follows the clock. Off: both only go on inside Pass.
    bool OwnThread = true;
    std::function<void(const std::string&)> Tell; // gets each line of the log, from that thread
};

// What the game server and the web service run on.
struct Host {
    asio::io_context& Context; // where both run
    const Options& Given;
    const Faults& Wrong;                          // by now
    List<int> Key;                                // of the scrambler
    std::function<void(const std::string&)> Tell; // gets each line of the log
};

} // namespace Server
