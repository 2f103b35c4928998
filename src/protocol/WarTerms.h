// Which clans can declare war for a castle, whatever that costs. The client tells their masters beforehand, in all
// windows, and the server holds them to it.
#pragma once

#include "protocol/Limits.h"
#include "protocol/enums/CastleNumbers.h"

// castle: an OlderCastle or a strong point. Only the battles of the newer castle window ask for a level.
constexpr bool IsGrownToDeclare(int castle, int clanLevel) {
    return castle != OlderCastle::Keep || clanLevel >= Limits::ClanLevelToDeclare;
}
