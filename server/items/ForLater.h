// Prey also leaves, and rewards bring, what only serves a window that beginners don't have yet. It would fill their
// bags, so somebody keeps it for them, and sends all of it once they have that window. world/later.txt says what
// belongs to which.
#pragma once

#include "server/Player.h"

namespace Server {
// A part of the client's screen, by its name in the ScreenParts table.
bool HasPart(const Hero& hero, const World& world, const std::string& part);
bool IsForLater(const Hero& hero, const World& world, const ItemKind& item);
void KeepForLater(Hero& hero, const ItemKind& item, int count);
void HandOrKeep(Player& player, const World& world, const ItemKind& item, int count); // a reward, as it serves him
void SendWhatServes(GameServer& server, Player& player); // by now; a new level, quest or map leads to it
} // namespace Server
