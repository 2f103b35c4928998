// What players can buy back after a death (Deaths.cpp).
#pragma once

namespace Server {

// How often the player can restore lost experience for free, besides the free times of each day.
struct MoreRestores {
    int Left = 0;
};

} // namespace Server
