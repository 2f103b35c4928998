/*
 * Packs an owned item into the bit fields of the client's record, reads and changes single fields
 * of them, and merges items into lists of stacks. Options and emblems are kept packed just as they
 * are sent, so their setters clear a field before they write it. Stones and ring work are kept
 * unpacked and only join the record when it is built. Saves with the older single number are split
 * up once, by ReadOlder.
 */
#include "server/items/OwnedItem.h"

#include "engine/Json.h"
#include "protocol/ItemQuality.h"
#include "protocol/ItemRights.h"
#include "protocol/PackedDetails.h"
#include "protocol/StackRoom.h"
#include "server/Accounts.h"
#include "server/World.h"

namespace Server {

ItemInfo_New OwnedItem::Record() const {
    ItemInfo_New record;
    record.iIndex = Index;
    record._i32BoundType = IsBound;
    record._ui32Identity = Options | ItemDetail::Sockets.Of(Sockets) | ItemDetail::Quality.Of(Quality);
    record._ui32Count = Count;
    record.dwDetailTwo = ItemDetail::IsLocked.Of(IsLocked) | ItemDetail::IsDamaged.Of(IsDamaged) |
                         ItemDetail::Step.Of(Step) | ItemDetail::Forge.Of(Forge);
    record.dwDetail = static_cast<uint32_t>(Emblems);
    uint32_t stones = ToldRingWork();
    for (int socket = 0; socket < Stones.Count(); ++socket) Stones[socket].PutInto(stones, socket);
    // The upper two emblem slots share these bits with stones and ring work. With both present,
    // the OR would blend them into wrong values.
    record._ui32DetailThree = stones | static_cast<uint32_t>(Emblems >> 32); // an item has either stones or emblems
    record.i64unique = Unique;
    record.endTimeStamp = EndsAt;
    return record;
}
DealtThing OwnedItem::AsDealt(const ItemKind& kind) const {
    return {.Deals = kind.Deals, .ComesApart = kind.ComesApart, .IsBound = IsBound};
}
int OwnedItem::Stat(const ItemKind& kind, int option) const {
    return StatAtStep(kind.Stat(option), kind.Stat(option, Step), Quality).Whole();
}

int OwnedItem::OptionIn(int line) const {
    return ItemDetail::Option(line).In(Options);
}
void OwnedItem::SetOption(int line, int option) {
    constexpr int AllBits = -1;
    Options &= ~ItemDetail::Option(line).Of(AllBits);
    Options |= ItemDetail::Option(line).Of(option);
}

SocketStone OwnedItem::StoneIn(int socket) const {
    return Stones.Has(socket) ? Stones[socket] : SocketStone();
}
void OwnedItem::SetStone(int socket, const SocketStone& stone) {
    while (!Stones.Has(socket)) Stones.Add({});
    Stones[socket] = stone;
}
uint32_t OwnedItem::ToldRingWork() const {
    return ItemDetail::RingWork.Of(RingWork.Number) | ItemDetail::StepOfRingWork.Of(RingWork.Strength);
}
void OwnedItem::ReadOlder(const Json& from) {
    const auto saved = static_cast<uint32_t>(from["Stones"].Long());
    if (from["Stones"].IsArray() || saved == 0) return;
    // Arm guards have at most one socket. The strength of the work on their ring stood above the bits that a single
    // stone took, since stones only had four strengths.
    const int ofRing = ItemDetail::StepOfRingWork.In(saved);
    // With two or more sockets, these bits can belong to a further stone. Sockets must therefore
    // be set before this is called.
    if (Sockets <= 1 && ofRing != 0) {
        RingWork = {.Number = ItemDetail::RingWork.In(saved), .Strength = ofRing};
        return;
    }
    for (int socket = 0; socket < SocketStone::Sockets; ++socket) SetStone(socket, SocketStone::In(saved, socket));
}

// Has 64 bits, since the shifts for slots 2 and 3 go by 32 and 48.
static constexpr uint64_t WholeSlot = (1 << ItemDetail::BitsOfEmblem) - 1;

SlotOfEmblem OwnedItem::EmblemIn(int slot) const {
    using namespace ItemDetail;
    const auto word = static_cast<uint32_t>(Emblems >> BitsOfEmblem * slot & WholeSlot);
    return {.Option = EmblemOption.In(word), .Shape = EmblemShape.In(word), .Rank = EmblemRank.In(word)};
}
void OwnedItem::SetEmblem(int slot, const SlotOfEmblem& emblem) {
    using namespace ItemDetail;
    const uint64_t word = EmblemOption.Of(emblem.Option) | EmblemShape.Of(emblem.Shape) | EmblemRank.Of(emblem.Rank);
    Emblems &= ~(WholeSlot << BitsOfEmblem * slot);
    Emblems |= word << BitsOfEmblem * slot;
}

static StackKind StackKindOf(const OwnedItem& item) {
    return {.Item = item.Index, .IsBound = item.IsBound, .EndsAt = item.EndsAt};
}
std::optional<List<int>> Put(const OwnedItem& item, const ItemKind& kind, List<OwnedItem>& items, int freePlaces,
                             Accounts* numbers) {
    StackRoom room{.MostInStack = kind.MostInStack};
    const auto roomOn = [&](const OwnedItem& stack) {
        return ShareStack(StackKindOf(stack), StackKindOf(item)) ? room.On(stack.Count) : 0;
    };
    for (const OwnedItem& stack : items) room.OnStacks += roomOn(stack);
    // Checked before anything changes, so a refusal leaves the list as it was. Negative free
    // places count as none.
    if (room.PlacesFor(item.Count) > std::max(freePlaces, 0)) return std::nullopt;

    List<int> places;
    int left = item.Count;
    // Old stacks fill up first: 25 pieces, with room for 10 and 5 on two stacks, leave 10 for a
    // new one.
    for (int i = 0; i < items.Count() && left > 0; ++i) {
        const int added = std::min(left, roomOn(items[i]));
        if (added == 0) continue;
        items[i].Count += added;
        left -= added;
        places.Add(i);
    }
    OwnedItem rest = item;
    while (left > 0) {
        rest.Count = std::min(left, kind.MostInStack);
        left -= rest.Count;
        places.Add(items.Count());
        items.Add(rest);
        // Drawn only if yet another stack follows, so no number is wasted.
        if (left > 0 && numbers) rest.Unique = numbers->NumberForItem();
    }
    return places;
}

} // namespace Server
