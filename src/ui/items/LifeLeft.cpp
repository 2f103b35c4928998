#include "ui/items/LifeLeft.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/TimeTexts.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/items/ItemIcon_New.h"

std::string LifeLeft(const ItemIcon_New& icon) {
    if (!icon.LiveData || !icon.itemInfo || !icon.itemInfo->Expires()) return "";
    const uint32_t now = Game().GetTImestampNowRealTime(), end = icon.LiveData->_ItemInfo_New.endTimeStamp;
    return end < now ? "" : RestOfLife(end - now);
}
