// What other parts of the server need of tablets.
#pragma once

#include <array>

namespace Server {

struct Hero;
class Session;
class GameServer;

// The level of each station, the first one first. It never changes: players can't build the stations up.
constexpr std::array<int, 6> StationLevels{3, 2, 5, 1, 4, 1};

int MountOf(Hero& hero);     // the tablet in the first slot, whose mount the player rides; 0 for none
int MountLookOf(Hero& hero); // the tablet whose mount others see
// Tells everybody who sees the player on which mount he rides now, or that he has got off (field/Play.cpp).
void ShowMount(GameServer& server, Session& session);

bool GiveTablet(GameServer& server, Session& session, int index); // false when there is no such tablet

} // namespace Server
