// The next battles for castles in which the player can take part, each with its hour.
#pragma once

#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"

namespace PROTOCOL {
constexpr uint16_t SM_WARS_AHEAD = 1330;
} // namespace PROTOCOL

struct stWarAhead {
    int i32Castle = 0; // by the numbers of the older windows, or Keep; 0: the list is over
    int i32Part = 0;   // what the player can do there: CanVolunteer or Fights
    uint32_t ui32Start = 0;
    uint32_t ui32From = 0; // when he can go there, or volunteer
    uint32_t ui32Last = 0; // when he can volunteer for the last time

    static constexpr int Keep = 5; // the castle that only the newer window knows: ServerCastle
    enum { CanVolunteer, Fights };
};

struct SP_WARS_AHEAD : PacketRecord<PROTOCOL::SM_WARS_AHEAD> {
    WireArray<stWarAhead, 4> stWars; // the next one first
};
