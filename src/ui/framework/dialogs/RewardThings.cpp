/*
 * Fills the parallel arrays of a reward's things, in which one position stands for one thing, and
 * adds up equal things unless they are equipment.
 */
#include "ui/framework/dialogs/RewardThings.h"

#include "tables/TextDataHolder.h"
#include "tables/dungeons/ClearReward.h"
#include "tables/items/TextData_ItemInfo.h"

static bool IsEquipment(int item) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(item);
    return row && row->IsEquipment();
}
RewardThings RewardThings::ForClearing(const List<ClearReward>& rewards, int times) {
    RewardThings things;
    for (const ClearReward& reward : rewards) things.Add(reward.Item, times * reward.Count, reward.IsBound);
    return things;
}
void RewardThings::AddUp(int item, int count, bool isBound) {
    // Bound and unbound things stay apart: 5 bound and 3 bound make 8, but 3 unbound get an entry
    // of their own. An item without a row counts as no equipment.
    if (!IsEquipment(item))
        for (int i = 0; i < _iIndexArr.Count(); ++i)
            if (_iIndexArr[i] == item && _bItemBoundType[i] == isBound) {
                _iQtxArr[i] += count;
                return;
            }
    Add(item, count, isBound);
}
int RewardThings::UpOrCount(int thing) const {
    return IsEquipment(_iIndexArr[thing]) ? Steps[thing] : _iQtxArr[thing];
}
