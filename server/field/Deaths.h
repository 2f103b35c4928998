// What a revival brings and costs, and what players can buy back after a death (Deaths.cpp).
#pragma once

namespace Server {

class World;
struct Hero;
struct Player;

// How much life somebody has who has fallen and rises, wherever he does.
int LifeOfRisen(const Hero& hero, const World& world);
void BackToLife(Player& player, const World& world); // gives it to him, and tells his client

// What a revival on the spot costs this player, in diamonds. He is told it when he dies.
int PriceOnTheSpot(const Player& player);

// How often the player can restore lost experience for free, besides the free times of each day.
struct MoreRestores {
    int Left = 0;
};

} // namespace Server
