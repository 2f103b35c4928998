#include "ui/items/LifeLeft.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/TimeTexts.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/items/ItemIcon_New.h"

// Negative when its time is over; none if it lasts for ever.
static std::optional<int64_t> SecondsOfLife(const ItemIcon_New& icon) {
    if (!icon.LiveData || !icon.itemInfo || !icon.itemInfo->Expires()) return std::nullopt;
    const uint32_t now = Game().GetTImestampNowRealTime(), end = icon.LiveData->_ItemInfo_New.endTimeStamp;
    return int64_t{end} - now;
}

std::string LifeLeft(const ItemIcon_New& icon) {
    const int64_t left = SecondsOfLife(icon).value_or(-1);
    return left < 0 ? "" : RestOfLife(static_cast<uint32_t>(left));
}
std::string WholeLifeLeft(const ItemIcon_New& icon) {
    const std::optional<int64_t> left = SecondsOfLife(icon);
    return left ? DurationText(*left) : "";
}
