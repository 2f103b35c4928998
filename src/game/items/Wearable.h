// Finds equipment for empty places in the inventory, and tells which items aren't needed.
#pragma once

#include "engine/Standard.h"
#include "protocol/enums/Items.h"

class ItemLiveData_New;

// Whether the inventory holds something that FillsEmptyPlace. The inventory's red dot shows it.
bool HasSomethingToWear();
// Whether the item can be given up: it is neither locked nor worn in any equipment set (protocol/ItemRights.h).
bool IsSpare(const ItemLiveData_New& item);
// What the player keeps when he chooses a whole kind or rank of items, to sell them, to take them apart and the like.
struct KeptOfGroup {
    bool Enhanced = false;                                                  // enhanced equipment
    enum class Wanted { None, Unbound, All } ForCollections = Wanted::None; // what a collection still needs
};
// The ranks that he can choose so; a window has a box for each.
inline constexpr std::array BoxRanks{enum_ItemRank_Harvolen::Normal, enum_ItemRank_Harvolen::Common,
                                     enum_ItemRank_Harvolen::Uncommon};
// Whether such a choice takes the item. All windows in which the player can choose so ask this.
bool MayGoWithItsGroup(const ItemLiveData_New& item, const KeptOfGroup& kept = {});
// Whether windows ask once more before the player loses the item: enhanced ones, those from the cash shop, and those
// above a rank that each window chooses.
bool IsDear(const ItemLiveData_New& item, enum_ItemRank_Harvolen lastPlain);
// Whether the item book and the collections take the item. It is lost then, so it must be spare, and not bound.
bool IsForBook(const ItemLiveData_New& item);
// Whether the player has locked this material, so that it mustn't be used up. If so, he is told.
bool RefusesLocked(const ItemLiveData_New& material);
// Whether the character could wear the item now in a place where he wears nothing, and has nothing of a higher rank for
// it. The bag marks such items.
bool FillsEmptyPlace(const ItemLiveData_New& item);
