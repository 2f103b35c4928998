// The stand-in server's world, read from its files once for all tests that only look things up.
#pragma once

#include "server/World.h"

inline const Server::World& TheWorld() {
    static const Server::World world("content", "server/world");
    return world;
}
