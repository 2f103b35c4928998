// Some loot and rewards are only useful in a window that beginners don't have yet. So that these don't fill their bags,
// the server keeps them, and sends all of them by mail once the player has the window. world/later.txt lists which
// items belong to which window.
#pragma once

#include "server/Player.h"

namespace Server {
// Whether the character's level or story has brought a part of the client's screen, named as in the table ScreenParts.
// The client shows the parts by the same rule (protocol/ScreenParts.h).
bool HasReachedPart(const Hero& hero, const World& world, const std::string& part);
// The same, but where all is to be tried everybody has all parts.
bool HasPart(const Hero& hero, const World& world, const std::string& part);
bool IsForLater(const Hero& hero, const World& world, const ItemKind& item);
void KeepForLater(Hero& hero, const ItemKind& item, int count);
// Gives a reward at once, or keeps it if the player can't use it yet.
void HandOrKeep(Player& player, const World& world, const ItemKind& item, int count);
// Sends the kept items that the player can use by now; called after a new level, quest or map.
void SendWhatServes(GameServer& server, Player& player);
} // namespace Server
