// The next battles for castles that the player can join.
#pragma once

#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"

namespace PROTOCOL {
constexpr uint16_t SM_WARS_AHEAD = 1330;
} // namespace PROTOCOL

struct stWarAhead {
    int i32Castle = 0; // the castle's older number (CastleNumbers.h), or Keep; 0 marks the end of the list
    int i32Part = 0;   // CanVolunteer, or Fights if the player belongs to a side already
    uint32_t ui32Start = 0;
    uint32_t ui32From = 0; // from when the player can go there, or volunteer
    uint32_t ui32Last = 0; // until when he can volunteer

    static constexpr int Keep = 5; // stands for ServerCastle, which has no older number
    enum { CanVolunteer, Fights };
};

struct SP_WARS_AHEAD : PacketRecord<PROTOCOL::SM_WARS_AHEAD> {
    WireArray<stWarAhead, 4> stWars; // in the order of their start
};
