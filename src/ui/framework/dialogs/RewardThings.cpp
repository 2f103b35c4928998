#include "ui/framework/dialogs/RewardThings.h"

#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

static bool IsEquipment(int item) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(item);
    return row && row->IsEquipment();
}
void RewardThings::AddUp(int item, int count, bool isBound) {
    const int place = IsEquipment(item) ? -1 : _iIndexArr.IndexOf(item);
    if (place < 0) return Add(item, count, isBound);
    _iQtxArr[place] += count;
}
int RewardThings::UpOrCount(int thing) const {
    return IsEquipment(_iIndexArr[thing]) ? Steps[thing] : _iQtxArr[thing];
}
