/*
 * Lets the player choose how many pieces of one item to use and sends the request. Open remembers
 * the item by its unique number, takes the upper end of the slider from the bag and offers a first
 * number. Each change of the slider is stored in iCurValue, which is the number that the request
 * sends.
 */
#include "ui/inventory/UICon_Confirm_ItemQtx_Use.h"

#include "engine/Numbers.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/rules/UsedAtOnce.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/widgets/Slider_Animation.h"
#include "ui/inventory/AskedPieces.h"
#include "ui/inventory/ItemQuantities.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_Confirm_ItemQtx_Use, DialogWindow,
          FIELDS(Buttons_More, _slider_Animation, _ItemIcon_New, Text_CurValue, Text_ItemName, Text_ItemGrade),
          ACTIONS(ClickPlus, ClickMax, Request_ItemUse, Close))

void UICon_Confirm_ItemQtx_Use::Created() {
    _slider_Animation->slider->SetMin(1);
    _slider_Animation->ChooseNumber(this, &UICon_Confirm_ItemQtx_Use::Event_SliderValueChanged);
}

void UICon_Confirm_ItemQtx_Use::Open(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New) {
    Open();
    _ItemIcon_New->SetItemIcon(itemLiveData_New);
    _ulItemUnique = itemLiveData_New->unique;
    // Usable looks the item up by _ulItemUnique, so that is set first. If it answers 0 or -1, the
    // upper end becomes 1, which keeps the range from ending below its minimum of 1.
    const int most = std::max(Usable(), 1);
    const auto offered = static_cast<float>(UsesOfferedFirst(most));
    _slider_Animation->slider->SetMax(static_cast<float>(most));
    _slider_Animation->slider->SetSilently(offered);
    // The silent write above leaves iCurValue alone. Without this call it would keep the number
    // chosen for the previous item.
    Event_SliderValueChanged(offered);
    ShowLargeSteps(Buttons_More, most);
    const auto* row = _ItemIcon_New->itemInfo;
    if (!row) return;
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    AskedPieces(row).ShowName(Text_ItemName, items.GetItemName(row->iItem_Index, _ItemIcon_New->boundType));
    Text_ItemGrade->SetText(items.GetItemRank(row->iItem_Index));
}

int UICon_Confirm_ItemQtx_Use::Usable() const {
    const auto item = Game().inventoryItems_New.Get(_ulItemUnique);
    return item ? UsesInNewerBag(*item) : -1;
}
void UICon_Confirm_ItemQtx_Use::Event_SliderValueChanged(float Value) {
    iCurValue = TruncateToInt<int>(Value);
    AskedPieces(_ItemIcon_New->itemInfo).ShowCount(Text_CurValue, iCurValue);
}
void UICon_Confirm_ItemQtx_Use::ClickPlus(int Num) {
    _slider_Animation->AddValue(static_cast<float>(Num));
}
void UICon_Confirm_ItemQtx_Use::ClickMax() {
    // The bag is asked again, as the item may have changed since the dialog opened. With 0 or -1
    // the slider stays where it is.
    if (const int most = Usable(); most > 0) _slider_Animation->SetValue(static_cast<float>(most));
}
void UICon_Confirm_ItemQtx_Use::Request_ItemUse() {
    // Sent before the slider goes back to 1, because that change runs through the handler and can
    // overwrite iCurValue.
    Game().networkMain->SendItemUse_New(_ItemIcon_New->index, _ulItemUnique, _ItemIcon_New->boundType, iCurValue);
    _slider_Animation->SetValue(1);
    Close();
}
