// Which clans can declare war for a castle, whatever that costs, and who can fight in the army of another clan. The
// client tells players beforehand, in all windows, and the server holds them to it.
#pragma once

#include "protocol/Limits.h"
#include "protocol/enums/CastleNumbers.h"

// castle: an OlderCastle or a strong point. Only the battles of the newer castle window ask for a level.
constexpr bool IsGrownToDeclare(int castle, int clanLevel) {
    return castle != OlderCastle::Keep || clanLevel >= Limits::ClanLevelToDeclare;
}
constexpr bool IsGrownToVolunteer(int level) { // for any castle
    return level >= Limits::LevelOfVolunteers;
}
