// What a revival costs, and what players can buy back after a death (Deaths.cpp).
#pragma once

namespace Server {

struct Player;

// What a revival on the spot costs this player, in diamonds. He is told it when he dies.
int PriceOnTheSpot(const Player& player);

// How often the player can restore lost experience for free, besides the free times of each day.
struct MoreRestores {
    int Left = 0;
};

} // namespace Server
