// An item that somebody owns: in a bag, on a body, in a storage or on the market.
#pragma once

#include "engine/Containers.h"
#include "protocol/SocketStone.h"
#include "protocol/Structures.h"

#include <optional>

class Json;
struct DealtThing;

namespace Server {

class Accounts;
struct ItemKind;

// Where a new item comes from. Equipment that was found or made varies in quality; what is sold doesn't. Bound items
// can't be passed on.
enum class Origin { Sold, Found, Bound };

// An emblem slot of an item.
struct SlotOfEmblem {
    int Option = 0; // 0: nothing is engraved yet
    int Shape = 0;  // 0: the slot is closed
    int Rank = 0;
};
struct OwnedItem {
    uint64_t Unique = 0;
    int Index = 0, Count = 1;
    bool IsLocked = false;
    bool IsDamaged = false; // until it is repaired
    int Step = 0;           // how far the item is enhanced
    uint32_t Options = 0;   // the numbers of its three options, one byte each, the first in the lowest byte
    int Quality = 0;        // from 1, the best, on (protocol/ItemQuality.h); 0 for items from stores
    int Forge = 0;          // how far the item is reforged
    int Sockets = 0;
    List<SocketStone> Stones; // those in its sockets, from the first one on; the last sockets may be left out
    SocketStone RingWork;     // what a stone has worked into arm guards: a row of Harvolen_RingWork, and its strength
    uint64_t Emblems = 0;     // the emblem slots, 16 bits each, packed as the client expects them
    uint32_t EndsAt = 0;      // when the item disappears, in seconds since 1970; 0: never
    bool IsBound = false;     // whether the owner can't sell or trade it

    // Then `ageing` (Items.cpp) takes the item out of the bag, and TellCharacter (GameServer_Maps.cpp) out of the
    // storage when its owner signs in.
    bool IsOver(uint32_t now) const { return EndsAt != 0 && EndsAt <= now; }
    ItemInfo_New Record() const;
    DealtThing AsDealt(const ItemKind& kind) const;   // for protocol/ItemRights.h, whether it is locked or not
    int Stat(const ItemKind& kind, int option) const; // including what quality and enhancement change

    static constexpr int OptionLines = 3;
    int OptionIn(int line) const;
    void SetOption(int line, int option);
    SocketStone StoneIn(int socket) const;
    void SetStone(int socket, const SocketStone& stone);
    uint32_t ToldRingWork() const;                                             // packed as clients expect it
    bool HasStones() const { return !Stones.Empty() || RingWork.Number != 0; } // then it can't have emblems
    SlotOfEmblem EmblemIn(int slot) const;
    void SetEmblem(int slot, const SlotOfEmblem& emblem);
    void ReadOlder(const Json& from); // older servers have saved stones and the work on rings as one number
};
// Puts all pieces of the item on stacks that have room for them, and into new ones at the end of the list: see
// protocol/StackRoom.h. Returns at which places of the list they lie then; nothing when there isn't room for all, and
// then none is put there. The first new stack keeps the item's number, and `numbers` has those of the others: null for
// whoever only tries it.
std::optional<List<int>> Put(const OwnedItem& item, const ItemKind& kind, List<OwnedItem>& items, int freePlaces,
                             Accounts* numbers);

} // namespace Server
