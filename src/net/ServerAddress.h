// The address of a game server. The device remembers the one that was used last.
#pragma once

#include "engine/Standard.h"

struct ServerAddress {
    static constexpr int UsualPort = 14001;

    std::string Host; // empty: no server is known
    int Port = UsualPort;

    static ServerAddress Read(const std::string& text); // "10.0.0.1:14001"; the port may be left out
    static ServerAddress Kept();
    void Keep() const;

    bool operator==(const ServerAddress&) const = default;
};
