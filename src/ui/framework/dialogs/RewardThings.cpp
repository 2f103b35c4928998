#include "ui/framework/dialogs/RewardThings.h"

#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

int RewardThings::UpOrCount(int thing) const {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(_iIndexArr[thing]);
    return row && row->IsEquipment() ? Steps[thing] : _iQtxArr[thing];
}
