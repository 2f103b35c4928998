/*
 * One place in a list of items, used for the bag and for lists in which items are deleted, sold or
 * traded. SetListItem fills it and greys out what its list can't take, SetCool then runs the
 * cool-down of the stored KeyUnique, and ClickItem reports a press through OnTap.
 */
#include "ui/older/items/InvenListItem.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "protocol/ItemRights.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/CoolDown.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemMarks.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/OlderItems.h"

COMPONENT(InvenListItem, Component, FIELDS(ItemIcon, Image_Badge, Image_InActive, Image_Check, Image_TypeCool),
          ACTIONS(ClickItem))

void InvenListItem::ItemInit() {
    KeyUnique = 0;
    ObjArray = 0;
    ItemIcon->Init();
    ShowPart(Image_Badge, false);
    ShowPart(Image_InActive, false);
    ShowPart(Image_Check, false);
    ShowPart(Image_TypeCool, false);
}

void InvenListItem::SetListItem(int objArrayNum, uint64_t keyUnique, For type) {
    const auto item = OlderItems::Find(keyUnique);
    // An item that can't be found leaves the place as it was; ItemInit is what empties it.
    if (!ItemIcon || !item) return;
    ItemIcon->SetItemIcon(item);
    KeyUnique = keyUnique;
    ObjArray = objArrayNum;
    ListItemType = type;
    ShowNewMark(Image_Badge, keyUnique);
    ShowPart(Image_InActive, !IsUsable(*item, type));
}

// The bag accepts everything. Elsewhere the item must be spare before its rights are asked, and
// lists without a rule of their own take any spare item.
bool InvenListItem::IsUsable(const ItemLiveData_New& item, For type) {
    if (type == TheBag) return true;
    if (!IsSpare(item)) return false;
    const DealtThing thing = item.AsDealt();
    switch (type) {
    case Deleting: return MayDeal(thing, ItemDeal::Delete);
    case Selling: return MayDeal(thing, ItemDeal::Sell);
    case TheMarket: return MayDeal(thing, ItemDeal::Trade);
    default: return true;
    }
}

void InvenListItem::ClickItem() {
    if (OlderItems::Find(KeyUnique) && ItemIcon && IsShown(ItemIcon->Image_ItemIcon) && !IsShown(Image_InActive))
        OnTap.Fire(this);
}

// --- Cool-down, which all items of a group share

void InvenListItem::SetCool() {
    ShowPart(Image_TypeCool, false);
    const auto item = OlderItems::Find(KeyUnique);
    const OlderItems::Row* row = item ? OlderItems::RowOf(item->index) : nullptr;
    const float left = row ? Game().ItemCoolDownOf(item->index).RemainTime_Share : 0;
    // Stopped even if nothing new starts, so that the routine of an earlier item can't go on
    // drawing over this one.
    Stop(cooling);
    if (left > 0) Start(cooling, TypeCoolTime(left, row->Pause()));
}

Routine InvenListItem::TypeCoolTime(float fRemain, float fCool) {
    ShowPart(Image_TypeCool, true);
    while (fRemain > 0) {
        fRemain -= Clock::FrameTime();
        // With 3 left of 10 the cover gets 3 and 10, the share that still has to pass.
        FillCover(Image_TypeCool, fRemain, fCool);
        co_await NextFixedStep();
    }
    ShowPart(Image_TypeCool, false);
    // The last step usually goes below zero, for example from 0.02 to -0.01, so the cover is set
    // to exactly 0 for its next use.
    FillCover(Image_TypeCool, 0, fCool);
}
