/*
 * Covers an icon as damaged when its item is owned and has bDamage set.
 */
#include "ui/items/ItemSigns.h"

#include "engine/ui/ShowPart.h"
#include "game/items/ItemLiveData_New.h"

COMPONENT(ItemSigns, Component, FIELDS(_Image_Damage), ACTIONS())

void ItemSigns::Show(const _TextData_ItemInfo_New* item, const ItemLiveData_New* owned) {
    ShowPart(_Image_Damage, item && owned && owned->bDamage);
}
