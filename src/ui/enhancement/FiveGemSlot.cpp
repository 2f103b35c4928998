/*
 * Shows a socket's stone by name and icon, with a text of its own for an empty socket, and hides
 * the icon's grade background.
 */
#include "ui/enhancement/FiveGemSlot.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(FiveGemSlot, Component, FIELDS(_itemIcon_New, _Text_Name, _Obj_Check), ACTIONS())

void FiveGemSlot::Set_itemIcon_New(int index, bool boundType) {
    const std::string name = GameNames::RankedItem(index, 0, boundType);
    // An empty name stands for an empty socket.
    _Text_Name->SetText(name.empty() ? Words("UI.UpgradeCon.FiveSotrn.Empty") : name);
    _itemIcon_New->SetItemIcon(index, boundType);
    ShowPart(_itemIcon_New->Image_GradeBg, false);
}
