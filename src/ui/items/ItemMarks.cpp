#include "ui/items/ItemMarks.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/texts/CountTexts.h"
#include "tables/items/TextData_ItemInfo.h"

COMPONENT(ItemMarks, Component, FIELDS(_Image_Damage, _Image_Better), ACTIONS())

std::string NumberInCorner(const _TextData_ItemInfo_New& item, const ItemLiveData_New& owned, CornerOf icon) {
    return NumberInCorner(&item, item.IsEquipment() ? owned.reinforcement : owned.qtx, icon);
}
std::string NumberInCorner(const _TextData_ItemInfo_New* item, int64_t stepOrCount, CornerOf icon) {
    const bool isStep = item && item->IsEquipment();
    const std::string number = isStep ? PlusText(stepOrCount) : CountInCorner(stepOrCount, icon);
    return number.empty() ? "" : "<color=#FFFFFF>" + number + "</color>";
}

void ItemMarks::Show(const _TextData_ItemInfo_New* item, const ItemLiveData_New* owned) {
    ShowPart(_Image_Damage, item && owned && owned->bDamage);
    ShowPart(_Image_Better, false);
}
void ItemMarks::ShowIfBetter(const ItemLiveData_New& owned) {
    ShowPart(_Image_Better, IsWorthWearing(owned));
}
