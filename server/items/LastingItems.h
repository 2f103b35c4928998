// Talismans and other items that make their user stronger for a while. The time also runs while he is signed out, and
// his death ends it.
#pragma once

#include "server/World.h"

namespace Server {

struct Player;

struct LastingItems {
    explicit LastingItems(const World& world);
    struct Kind {
        bool IsTalisman = false;
        int Seconds = 0;
    };
    std::map<int, Kind> All;
};

// Starts the effect, or lets it last its full time again.
void BeginEffect(Player& player, const World& world, int item);
// For pills whose effect never ends. False when the player has already taken as many as have an effect.
bool EatForGood(Player& player, const World& world, int item);

} // namespace Server
