/*
 * Lists what waits in the locker and asks the server to hand it out. SetLockerList takes the keys
 * and gives their number to the scroll list, whose rows SetListItem then fills. A press on a row
 * leads through its locker to ItemGain, the button for all to AllItemGain. Both note what was
 * asked in static members, and ItemGainResult removes just that once the server has answered.
 */
#include "ui/shops/Control_Storage.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "protocol/enums/Shops.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"

COMPONENT(ListItem_CashShopLocker, ListItem, FIELDS(Text_Name, Text_Time, Image_Icon), ACTIONS(ClickItemGain))
COMPONENT(Control_Storage, UICon, FIELDS(Button_Type1_AllGain, Text_All, InfinitScroll, _Obj_NoneList),
          ACTIONS(AllItemGain))
COMPONENT(Control_Withdraw, UICon, FIELDS(), ACTIONS())

void ListItem_CashShopLocker::ClickItemGain() {
    // A row has no reference to its locker, and there can be two of them, so it looks for the one
    // it lies in.
    if (const auto locker = Object().GetComponentInParent<Control_Storage>())
        locker->ItemGain(static_cast<uint32_t>(DataKey));
}

void Control_Storage::Open() {
    UICon::Open();
    SetLockerList();
}
void Control_Storage::SetLockerList() {
    const bool isEmpty = TextDataHolder::GetTextData_CashShop().StorageData_Empty();
    SetUsable(Button_Type1_AllGain, !isEmpty);
    // The keys have to be renewed before ScrollListSet, since SetListItem finds its entry in
    // list_Key.
    list_Key = TextDataHolder::GetTextData_CashShop().StorageDataList_Return();
    InfinitScroll->ScrollListSet(list_Key.Count());
    ShowPart(_Obj_NoneList, list_Key.Empty());
    Text_All->SetText(PiecesText(Words("SYSTEM.BASIC.ALL"), list_Key.Count()));
}
void Control_Storage::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_CashShopLocker>();
    // A place beyond the end of the list leaves the row as it was.
    if (!row || !list_Key.Has(listArr)) return;
    row->ListArr = listArr;
    // The keys are kept as int and cast back to uint32_t when used. Large ones survive this:
    // 3000000000 is held as -1294967296 and becomes 3000000000 again.
    row->DataKey = list_Key[listArr];
    row->Object().SetActive(true);
    const _TextData_CashShop* goods =
        TextDataHolder::GetTextData_CashShop().StorageData_Return(static_cast<uint32_t>(row->DataKey));
    row->Text_Name->SetText(goods ? goods->strCashShop_Name : ""); // empty for goods that this version doesn't know
    row->Text_Time->SetText(goods ? Words("UI.CASHSHOP.TIME.MSG.1") : "");
    row->Image_Icon->SetSprite(goods ? UIManager::instance->GetSprite(goods->Sprite(), AtlasType::BundleIconAtlas)
                                     : nullptr);
}

// The server's answer doesn't say what was taken, so each request has to wait for the answer to the last one.
static bool IsTakingAwaited() {
    return MustWaitFor(PROTOCOL::CM_CASHSHOPLOCKER_OUT);
}
void Control_Storage::ItemGain(uint32_t uUnique) {
    // An entry that is no longer in the locker isn't asked for. The note is written only after
    // both checks, or it would replace the one that an awaited answer still needs.
    if (!TextDataHolder::GetTextData_CashShop().StorageData_Find(uUnique) || IsTakingAwaited()) return;
    _itemGainType = ItemGainType::Single;
    ui32_ItemGainUnique = uUnique;
    Game().networkMain->CashShopLockerOut(uUnique, ToInt(_itemGainType));
}
void Control_Storage::AllItemGain() {
    if (TextDataHolder::GetTextData_CashShop().StorageData_Empty() || IsTakingAwaited()) return;
    _itemGainType = ItemGainType::All;
    // A 0 goes in place of a key, as the type already says that everything is meant.
    // ui32_ItemGainUnique keeps its older value, so it means something only together with the type
    // Single.
    Game().networkMain->CashShopLockerOut(0, ToInt(_itemGainType));
}
void Control_Storage::ItemGainResult() {
    TextDataHolder::GetTextData_CashShop().StorageData_Delete(_itemGainType, ui32_ItemGainUnique);
}
