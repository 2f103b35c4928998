/*
 * Judges single items of the player's bag as a main item or as one to be used up, and from that
 * tells whether a recipe can be carried out now. Makeable tests the money and the material first,
 * then runs CanBeMain and CanBeGiven over the whole bag and counts what is left for each possible
 * main item.
 */
#include "ui/enhancement/Transcendence.h"

#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "protocol/TranscendenceOffer.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_TranscendenceItemInfo.h"

static bool IsFree(const ItemLiveData_New& item) {
    return IsSpare(item) && !item.bDamage;
}

bool Transcendence::CanBeMain(const ItemLiveData_New& item, int mainItem) {
    return item.index == mainItem && IsFree(item);
}

bool Transcendence::CanBeGiven(const ItemLiveData_New& item, int mainItem, int leastStep) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const auto *main = items.Find(mainItem), *row = items.Find(item.index);
    if (!main || !row || item.reinforcement < leastStep || !IsFree(item)) return false;
    return CanBeGivenFor(main->iItem_ItemRank, row->iItem_ItemRank, item.index == mainItem,
                         TextData_TranscendenceItemInfo::CheckParts(main->iItem_DetailType, row->iItem_DetailType));
}

bool Transcendence::Makeable(const _TextData_TranscendenceItemInfo& recipe) {
    if (Game().money < recipe.iMoney || Game().GetInvenItemCountLock(recipe.MaterialIndex) < recipe.MaterialCount)
        return false;
    constexpr int GivenUp = 2;
    List<uint64_t> mainItems, offerings;
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        if (CanBeMain(*item, recipe.iMainItemIndex)) mainItems.Add(unique);
        if (CanBeGiven(*item, recipe.iMainItemIndex, recipe.SubItemValue)) offerings.Add(unique);
    }
    // An item can fit both lists, but can't be the main item and be used up too, so it is taken
    // out of its own count. With offerings A and B and the main item A, others is 1 and the recipe
    // fails; with a third offering C it is 2 and works.
    return std::ranges::any_of(mainItems, [&offerings](uint64_t main) {
        const int others = offerings.Count() - (offerings.Contains(main) ? 1 : 0);
        return others >= GivenUp;
    });
}
