// Talismans and short effects: using such an item makes its user stronger for a while, also after a sign-out, but not
// beyond a death.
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

void BeginEffect(Player& player, const World& world, int item); // or lets it last anew
// Its effect never ends. False when the player has had as many as help.
bool EatForGood(Player& player, const World& world, int item);

} // namespace Server
