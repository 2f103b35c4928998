// The next battles for castles that the player can join, and the one for a strong point in which he is.
#pragma once

#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"

namespace PROTOCOL {
constexpr uint16_t SM_WARS_AHEAD = 1330;
constexpr uint16_t SM_POINT_FIGHT = 1346;
} // namespace PROTOCOL

struct stWarAhead {
    int i32Castle = 0; // an OlderCastle or a strong point (CastleNumbers.h); 0 marks the end of the list
    int i32Part = 0;   // CanVolunteer, or Fights if the player belongs to a side already
    uint32_t ui32Start = 0;
    uint32_t ui32From = 0; // from when the player can go there, or volunteer
    uint32_t ui32Last = 0; // until when he can volunteer

    enum { CanVolunteer, Fights };
};

// The next battle for a castle, or the one that goes on. Both are 0 when none has a time yet.
struct stBattleTimes {
    uint32_t ui32Start = 0, ui32End = 0;
};

// When a new phase of a siege changes these, they come before it (SP_CastleSchedules).
struct SP_WARS_AHEAD : PacketRecord<PROTOCOL::SM_WARS_AHEAD> {
    WireArray<stWarAhead, 4> stWars;       // in the order of their start
    WireArray<stBattleTimes, 3> stBattles; // for each kind of castle, by enum_CastleType; also where he takes no part
};

// All is 0 when the player has left the fight, or when it is decided.
struct SP_POINT_FIGHT : PacketRecord<PROTOCOL::SM_POINT_FIGHT> {
    int i32Side = 0;                     // 1: he attacks, 2: he defends, as SiegeRules::Side
    uint32_t ui32Start = 0, ui32End = 0; // a fight that has an end may still be about to begin
    uint32_t ui32Position = 0;           // where the tower is that it is about
};
