// Talismans, food, scents and other items that make their user stronger for a while. The time also runs while he is
// signed out, and his death ends it.
//
// Their effects are kept in two ways. Those that clients show as buffs are among Hero::Buffs, and the field ends them.
// The source file keeps the others, and ends them itself.
// Clients count down by themselves, from what they were told last.
#pragma once

#include "server/World.h"

namespace Server {

class GameServer;
class Session;
struct Player;

struct LastingItems {
    explicit LastingItems(const World& world);
    struct Kind {
        bool IsTalisman = false;
        int Seconds = 0;
    };
    std::map<int, Kind> All;
};

// Starts what the item does for a while, or lets it last its full time again. Nothing for other items.
void BeginEffects(GameServer& server, Session& session, const ItemKind& kind);
// For pills whose effect never ends. False when the player has already taken as many as have an effect.
bool EatForGood(Player& player, const World& world, int item);

} // namespace Server
