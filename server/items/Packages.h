// What comes out of packages.
#pragma once

#include "server/World.h"

namespace Server {

struct Packages {
    explicit Packages(const World& world);
    std::map<std::pair<int, int>, List<Choice>> All; // by package and class
};

} // namespace Server
