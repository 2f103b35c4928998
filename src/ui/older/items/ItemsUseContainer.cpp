/*
 * Keeps one chosen count for a stack, however the player enters it. SetItem reads the stack and
 * its limits and shows the window; afterwards the buttons, the typed number and the slider write
 * ItemCount and call SetData, which limits it and draws the controls from it. ConfirmButton sends
 * ItemCount as it stands, so a new way of choosing has to end in SetData too.
 */
#include "ui/older/items/ItemsUseContainer.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Slider.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/rules/UsedAtOnce.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/TypedNumber.h"
#include "ui/framework/UICon.h"
#include "ui/inventory/AskedPieces.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/OlderItems.h"

COMPONENT(ItemsUseContainer, Component, FIELDS(Item, ItemCountSlider, ItemCountField, Button_Less, Button_More),
          ACTIONS(AddItem, MaxItem, SetItemCount, SliderChange, ConfirmButton, CloseButton))

bool ItemsUseContainer::SetItem(int _ItemIndex, uint64_t _ItemUnique) {
    ItemUnique = _ItemUnique;
    ItemIndex = _ItemIndex;
    const auto item = OlderItems::Find(ItemUnique);
    if (!item || !OlderItems::RowOf(ItemIndex)) return false;
    ItemAllCount = item->qtx;
    ItemMaxCount = UsesInOlderBag(*item);
    // Tested before the window comes into view, so a refusal shows nothing, though the fields
    // already hold the new item.
    if (ItemMaxCount < 2) return false;
    ItemCount = UsesOfferedFirst(ItemMaxCount);
    UICon::ComeIntoView(Object());
    Item->SetItemIcon(ItemIndex, ItemAllCount, true);
    SetData(true);
    return true;
}

// --- Choosing the count

void ItemsUseContainer::MoveSlider(int count) {
    // The slider spans the stack, not the usable count: in a stack of 11, a count of 6 stands at 5
    // / 10 = 0.5. The max keeps a stack of one from dividing by zero.
    ItemCountSlider->SetValue(static_cast<float>(count - 1) / static_cast<float>(std::max(ItemAllCount - 1, 1)));
}
void ItemsUseContainer::SetData(bool _bSlider) {
    const int wanted = ItemCount;
    ItemCount = static_cast<int>(PossibleNumber(wanted, 1, ItemMaxCount));
    // With 5 usable of 11, dragging to the end gives 11, which is cut to 5, so the slider goes
    // back to 0.4 even during the drag.
    if (_bSlider || ItemCount != wanted) MoveSlider(ItemCount);
    AskedPieces(OlderItems::RowOf(ItemIndex)).ShowCount(ItemCountField, ItemCount);
    for (const Ref<Image>& button : Button_Less) SetUsable(button, ItemCount > 1);
    for (const Ref<Image>& button : Button_More) SetUsable(button, ItemCount < ItemMaxCount);
}
void ItemsUseContainer::SliderChange() {
    const int count = RoundToInt(ItemCountSlider->Value() * static_cast<float>(ItemAllCount - 1)) + 1;
    if (count == ItemCount) return;
    ItemCount = count;
    SetData(false);
}
void ItemsUseContainer::AddItem(int _Count) {
    ItemCount += _Count;
    SetData(true);
}
void ItemsUseContainer::MaxItem() {
    ItemCount = ItemMaxCount;
    SetData(true);
}
void ItemsUseContainer::SetItemCount() {
    const int64_t typed = TypedNumber(ItemCountField->GetText(), ItemCount);
    // Limited as a 64-bit number first, so that a large input can't wrap when it becomes an int.
    ItemCount = static_cast<int>(PossibleNumber(typed, 1, ItemMaxCount));
    SetData(true); // if the field is empty, this writes the present count into it
}

void ItemsUseContainer::ConfirmButton() {
    const auto item = OlderItems::Find(ItemUnique);
    Game().networkMain->SendItemUse_New(ItemIndex, ItemUnique, item && item->boundType, ItemCount);
    UICon::GoOutOfView(Object());
}
void ItemsUseContainer::CloseButton() {
    UICon::GoOutOfView(Object());
}
