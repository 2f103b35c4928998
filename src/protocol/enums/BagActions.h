// What players ask for by numbers about the things that they hold.
#pragma once

#include <cstdint>

// What has become of a thing in the bag: SP_Item. What the player had before, has earned, bought or made is his to
// keep.
namespace ItemNews {
enum : int32_t { Gained = 0, RefreshOnly = 1, Counted = 2, ToKeep = 100 }; // the last one is added to the others
} // namespace ItemNews

// Where a thing lies.
namespace ItemPlace {
enum : int32_t { Bag = 0, Storage = 1 };
} // namespace ItemPlace

// Bits of how things go between the bag and the storage: CP_Storage_Trade.
namespace StorageMove {
enum : int32_t { PutsIn = 0, TakesOut = 1, FromAfar = 2 };
} // namespace StorageMove

// Who has a thing taken apart: CP_Item_Scrap_Bundle. What the player doesn't want goes by itself when it is found.
namespace ScrapBy {
enum : int32_t { Player = 0, Itself = 1 };
} // namespace ScrapBy

// The jar in which things are mixed: CP_ALCHEMY_ITEM.
namespace JarAction {
enum : int32_t { Look = 0, Shake = 1, Run = 2, Close = 3 };
} // namespace JarAction

// What lies in a place of the quick slots.
namespace SlotContent {
enum : int32_t { Nothing = 0, Item = 1, Skill = 2 };
} // namespace SlotContent

// How the options of equipment are drawn anew: CP_StatChange_Result. Several draws add their number to the last one.
namespace OptionDraw {
enum : int32_t { Usual = 0, KeepsLocked = 1, WithHeroPlain = 2, WithHeroKeeping = 3, WithStoneForAny = 4, Several = 5 };
} // namespace OptionDraw

// What stays then: CP_StatChange_Choice. Of several draws the numbers from TakeNew on take one each.
namespace OptionChoice {
enum : int32_t { KeepOld = 1, TakeNew = 2 };
} // namespace OptionChoice

namespace EmblemSlot { // CP_EMBLEM_SLOT_OPEN
enum : int32_t { Change = 0, Reset = 1 };
} // namespace EmblemSlot
