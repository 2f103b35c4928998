// Numbers in messages about the player's items.
#pragma once

#include <cstdint>

// What has happened to an item in the bag: SP_Item. ToKeep is added when the item wasn't found in the field, but
// earned, bought, made or given back; it is then never taken apart automatically.
namespace ItemNews {
enum : int32_t { Gained = 0, RefreshOnly = 1, Counted = 2, ToKeep = 100 }; // Counted: only the count has changed
} // namespace ItemNews

// Where an item is kept.
namespace ItemPlace {
enum : int32_t { Bag = 0, Storage = 1 };
} // namespace ItemPlace

// Bits that tell how items move between the bag and the storage: CP_Storage_Trade.
namespace StorageMove {
enum : int32_t { PutsIn = 0, TakesOut = 1, FromAfar = 2 };
} // namespace StorageMove

// Whether the player has items taken apart, or the client does so by itself, as when it finds what he doesn't want:
// CP_Item_Scrap_Bundle.
namespace ScrapBy {
enum : int32_t { Player = 0, Itself = 1 };
} // namespace ScrapBy

// What the player does with the goblin jar, in which items are mixed: CP_ALCHEMY_ITEM.
namespace JarAction {
enum : int32_t { Look = 0, Shake = 1, Run = 2, Close = 3 };
} // namespace JarAction

// What is in a quick slot.
namespace SlotContent {
enum : int32_t { Nothing = 0, Item = 1, Skill = 2 };
} // namespace SlotContent

// How the options of equipment are drawn anew: CP_StatChange_Result. To draw several times at once, the number of draws
// is added to Several.
namespace OptionDraw {
enum : int32_t { Usual = 0, KeepsLocked = 1, WithHeroPlain = 2, WithHeroKeeping = 3, WithStoneForAny = 4, Several = 5 };
} // namespace OptionDraw

// Which options the equipment then has: CP_StatChange_Choice. After several draws, TakeNew takes the first result,
// TakeNew + 1 the second one, and so on.
namespace OptionChoice {
enum : int32_t { KeepOld = 1, TakeNew = 2 };
} // namespace OptionChoice

namespace EmblemSlot { // CP_EMBLEM_SLOT_OPEN
enum : int32_t { Change = 0, Reset = 1 };
} // namespace EmblemSlot
