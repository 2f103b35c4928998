// What other parts of the server ask about tablets.
#pragma once

#include <array>

namespace Server {

struct Hero;
class Session;
class GameServer;

// How far each station is built up, the first one first. It stays so: nobody works on them.
constexpr std::array<int, 6> StationLevels{3, 2, 5, 1, 4, 1};

int MountOf(Hero& hero);                                            // the tablet in the first place; 0 without one
int MountLookOf(Hero& hero);                                        // that whose mount is seen
void ShowMount(GameServer& server, Session& session, int movement); // to all around

bool GiveTablet(GameServer& server, Session& session, int index); // false for an unknown one

bool HoldsStation(const GameServer& server, const Hero& hero, int index); // its clan does: members pay less there

} // namespace Server
