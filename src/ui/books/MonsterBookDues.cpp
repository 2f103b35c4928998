/*
 * Decides where the monster book shows red dots; HeldThings gathers the bag's usable items into a
 * set, which IsDue takes so that it needn't search the bag for each monster.
 */
#include "ui/books/MonsterBookDues.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "protocol/enums/GameState.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_MonsterDogamInfo.h"

std::set<int> MonsterBookDues::HeldThings() {
    const List<int>& taken = TextDataHolder::GetTextData_MonsterDogamInfo().list_monsterItemInfo;
    std::set<int> held;
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        // The set holds kinds, not amounts: three stacks of one item leave a single entry.
        if (item->MayBeSpent() && taken.Contains(item->index)) held.insert(item->index);
    }
    return held;
}
bool MonsterBookDues::IsDue(const _TextData_MonsterDogamInfo& monster, const std::set<int>& held) {
    // For a complete monster only the untaken reward counts, whatever is in the bag.
    return monster.IsComplete() ? !monster.Progress().bReceive : held.contains(monster.iCollection_ItemIndex);
}
bool MonsterBookDues::IsGroupDue(const List<_TextData_MonsterDogamInfo*>& monsters, bool isTaken) {
    // The test for an empty list is needed because all_of is true when there is nothing to check.
    return !isTaken && !monsters.Empty() &&
           std::ranges::all_of(monsters, [](const auto* monster) { return monster->Progress().bReceive; });
}
