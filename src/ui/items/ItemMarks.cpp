#include "ui/items/ItemMarks.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"

COMPONENT(ItemMarks, Component, FIELDS(_Image_Damage, _Image_Better), ACTIONS())

void ItemMarks::Show(const _TextData_ItemInfo_New* item, const ItemLiveData_New* owned) {
    ShowPart(_Image_Damage, item && owned && owned->bDamage);
    ShowPart(_Image_Better, false);
}
void ItemMarks::ShowIfBetter(const ItemLiveData_New& owned) {
    ShowPart(_Image_Better, IsWorthWearing(owned));
}
