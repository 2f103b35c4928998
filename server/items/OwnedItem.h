// A thing that somebody has: in a bag, on a body, in a storage or on the market.
#pragma once

#include "engine/Containers.h"
#include "protocol/SocketStone.h"
#include "protocol/Structures.h"

namespace Server {

struct ItemKind;

// What lies in an emblem slot of an item.
struct SlotOfEmblem {
    int Option = 0; // 0: nothing was engraved yet
    int Shape = 0;  // 0: it is closed
    int Rank = 0;
};
struct OwnedItem {
    uint64_t Unique = 0;
    int Index = 0, Count = 1;
    bool IsLocked = false;
    bool IsDamaged = false; // until it is repaired
    int Step = 0;           // of its enhancement
    uint32_t Options = 0;   // three small numbers, the first in the lowest byte
    int Quality = 0;        // 1 the best, 5 the poorest; 0 as anybody sells it
    int Forge = 0;          // steps of its reforging
    int Sockets = 0;
    uint32_t Stones = 0;  // what was worked into it, as the client reads it
    uint64_t Emblems = 0; // 16 bits for each slot, as the client reads it
    uint32_t EndsAt = 0;  // 0 never
    bool IsBound = false; // it stays with its owner: nobody buys it

    ItemInfo_New Record() const;
    int Stat(const ItemKind& kind, int option) const; // with its quality and enhancement

    static constexpr int OptionLines = 3;
    int OptionIn(int line) const;
    void SetOption(int line, int option);
    SocketStone RingWork() const; // rings have a single stone, with more room than those in sockets
    void SetRingWork(const SocketStone& stone);
    SlotOfEmblem EmblemIn(int slot) const;
    void SetEmblem(int slot, const SlotOfEmblem& emblem);
};
// Its count joins a stack, or it gets a place of its own; null when there is none.
OwnedItem* Put(const OwnedItem& item, const ItemKind& kind, List<OwnedItem>& items, int places);

} // namespace Server
