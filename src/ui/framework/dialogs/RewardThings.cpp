#include "ui/framework/dialogs/RewardThings.h"

#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

int RewardThings::UpOrCount(int thing) const {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(_iIndexArr[thing]);
    if (row && row->IsEquipment()) return Steps.Has(thing) ? Steps[thing] : 0;
    return _iQtxArr.Has(thing) ? _iQtxArr[thing] : 1;
}
