#include "ui/items/ItemMarks.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/items/ItemLiveData_New.h"

COMPONENT(ItemMarks, Component, FIELDS(_Image_Damage), ACTIONS())

void ItemMarks::Show(const _TextData_ItemInfo_New* item, const ItemLiveData_New* owned) {
    ShowPart(_Image_Damage, item && owned && owned->bDamage);
}
