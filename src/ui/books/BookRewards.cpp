/*
 * Reads the reward tables for the player's own class and counts the registered entries. Both
 * functions look the data up on each call and keep nothing.
 */
#include "ui/books/BookRewards.h"

#include "tables/TextDataHolder.h"
#include "tables/books/TextData_DogamInfo_Reward.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

std::optional<BookRewards::Reward> BookRewards::Of(const _TextData_DogamInfo_Reward& row) {
    const Ref<PC> own = OwnCharacter();
    const int job = own ? ToInt(own->Job()) - 1 : -1; // the place of the class in the lists of the table
    // Class 1 reads place 0. Without a character the place is -1, which no list has, so the result
    // is empty.
    if (!row.list_Dogam_Achive.Has(job) || !row.list_Dogam_RewardItem.Has(job) || !row.list_Dogam_RewardCnt.Has(job))
        return {};
    const int item = row.list_Dogam_RewardItem[job];
    // An item missing from the table isn't taken for equipment and keeps its count.
    const auto* info = TextDataHolder::GetTextData_ItemInfo().Find(item);
    const bool isWorn = info && info->IsEquipment();
    return Reward{row.list_Dogam_Achive[job], item, isWorn ? 0 : row.list_Dogam_RewardCnt[job]};
}

int BookRewards::Registered() {
    int registered = 0;
    for (const auto& [entry, isRegistered] : TextDataHolder::GetTextData_ItemDogam().dic_AttainDogam)
        registered += isRegistered;
    return registered;
}
