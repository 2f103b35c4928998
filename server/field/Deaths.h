// What a revival brings and costs, and what players can buy back after a death (Deaths.cpp).
#pragma once

namespace Server {

class World;
struct Hero;
struct ItemKind;
struct Loss;
struct Player;

// What all have who have fallen and rise, wherever they do, also who signs in after it.
void StandUp(Hero& hero, const World& world);
void BackToLife(Player& player, const World& world);          // the same for somebody who plays, and tells his client
void BackToLifeElsewhere(Player& player, const World& world); // and if he comes to another map for it

// What it costs to get back experience or a thing that a death has taken. The player pays one of both.
struct RestorePrice {
    int Diamonds = 0, Coins = 0;
};
RestorePrice PriceToRestore(const Loss& experience);
RestorePrice PriceToRestore(const ItemKind& thing);

// How often the player can restore lost experience for free, besides the free times of each day.
struct MoreRestores {
    int Left = 0;
};

} // namespace Server
