// How another clan stands to the player's own: for windows, flags, searches, the hunt and sieges alike. Whoever shall
// count as an ally or an enemy for another reason, such as an ally's enemies, belongs here.
#pragma once

#include <cstdint>

enum class ClanStanding { Stranger, Own, Ally, Enemy };

ClanStanding StandingOfClan(uint32_t clan); // 0, for who has none, is a stranger
// Whether it is the player's own, such as the clan that holds a castle or a station. 0, for nobody, never is.
bool IsOwnClan(uint32_t clan);
bool IsClanMaster(); // whether the player is the master of his clan
