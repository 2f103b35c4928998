#include "ui/enhancement/FiveGemSlot.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(FiveGemSlot, Component, FIELDS(_itemIcon_New, _Text_Name, _Obj_Check), ACTIONS())

void FiveGemSlot::Set_itemIcon_New(int index, bool boundType) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const auto* row = items.Find(index);
    _Text_Name->SetText(row ? items.GetColorBaseOnItemRank(index) + row->GetName(boundType) + "</color>"
                            : Words("UI.UpgradeCon.FiveSotrn.Empty"));
    _itemIcon_New->SetItemIcon(index, boundType, 0, true, enum_ItemIcon_Type::Basic);
    ShowPart(_itemIcon_New->Image_GradeBg, false);
}
