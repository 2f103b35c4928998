/*
 * Lets the player choose how many slots of each shape an item should get, and hands the choice to
 * the caller's function when it is saved. Open clears the old choice, takes the limits from the
 * item's slot table and draws the rows. The rows keep no choice of their own: a click goes back to
 * the dialog, which checks it, changes the choice and redraws all rows, since one shape's count
 * affects what the others can still have.
 */
#include "ui/stones/UICon_Confirm_EmblemSlotChange.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/stones/Control_Emblem_Equip.h"

#include <numeric>

COMPONENT(EmblemWishRow, Component, FIELDS(Text_Shape, Checkmarks, Image_Bg, Text_Box), ACTIONS(ClickBox))
COMPONENT(UICon_Confirm_EmblemSlotChange, UICon, FIELDS(Rows_Shape, Text_Cost),
          ACTIONS(OnClickSaveButton, OnClickInitButton))

void EmblemWishRow::Show(const Ref<UICon_Confirm_EmblemSlotChange>& dialog, int shape) {
    owner = dialog;
    ownShape = shape;
    Text_Shape->SetText(Words("UI.EMBLEM.SHAPE." + std::to_string(shape + 1)));
    for (int place = 0; place < Text_Box.Count(); ++place) {
        // Boxes count from 0 and amounts from 1, so box 2 asks for three slots.
        const int count = place + 1;
        Text_Box[place]->SetText(ReplaceAll(Words("UI.EMBLEM.SELECT.COUNT"), "#", PiecesInText(count)));
        // A box beyond the limits is only dimmed. It can still be clicked, and OnClickCheckBox
        // then answers with a message.
        const float light = dialog->CheckSelectable(shape, count) ? 1.0f : 0.5f;
        Text_Box[place]->SetColor({light, light, light, 1});
        Image_Bg[place]->SetColor({light, light, light, 1});
        ShowPart(Checkmarks[place], dialog->selected[shape] == count);
    }
}
void EmblemWishRow::ClickBox(int place) {
    owner->OnClickCheckBox(ownShape, place + 1);
}

void UICon_Confirm_EmblemSlotChange::Open(std::function<void(const Counts&)> onSaveAction,
                                          const std::shared_ptr<ItemLiveData_New>& item) {
    UICon::Open();
    onSave = std::move(onSaveAction);
    selected = {};
    // Cleared first, because an item without a slot table gets no new text and would show the
    // price of the one before.
    Text_Cost->SetText("");
    const _TextData_EmblemSlot* slots = Control_Emblem_Equip::SlotsOf(item);
    // The limits must be there before the rows are drawn, as CheckSelectable reads them.
    FindLimits(slots);
    if (slots) ShowCost(*slots);
    RefreshUI();
}
void UICon_Confirm_EmblemSlotChange::FindLimits(const _TextData_EmblemSlot* slots) {
    if (!slots) {
        maxTotalSelectable = EmblemSlots;
        for (int& most : maxSelectable) most = EmblemSlots;
        return;
    }
    maxTotalSelectable = 0;
    maxSelectable = {};
    for (const EmblemSlotPercentInfo& slot : slots->percentInfos) {
        // A slot that can't open adds nothing. Each other one adds 1 to the total and 1 to each
        // shape that it can take. If one slot can take shapes 0 and 1, a second only shape 1 and a
        // third never opens, the total is 2, with at most 1 of shape 0 and 2 of shape 1.
        if (slot.iOpenPercent == 0) continue;
        ++maxTotalSelectable;
        for (int shape = 0; shape < EmblemShapes; ++shape) maxSelectable[shape] += slot.iTypePercents[shape] > 0;
    }
}
std::string UICon_Confirm_EmblemSlotChange::CostOfTry(const std::string& item, const std::string& count,
                                                      const std::string& held) {
    return GameMain::GetTranslationFile("UI.EMBLEM.SELECT.COST", List<std::string>{"<ITEM>", "<COUNT>", "<HELD>"},
                                        {item, count, held});
}
void UICon_Confirm_EmblemSlotChange::ShowCost(const _TextData_EmblemSlot& slots) {
    const std::string name = TextDataHolder::GetTextData_ItemInfo().GetItemName(slots.iItemIndex);
    // Both counts go in as placeholders, {1} for the price and {0} for what the player has, so
    // that the text can follow the bag.
    PriceLook::ShowItemsNeeded(Text_Cost, slots.iItemValue, slots.iItemIndex, {}, CostOfTry(name, "{1}", "{0}"));
}
bool UICon_Confirm_EmblemSlotChange::CheckSelectable(int shape, int count) const {
    const int total = std::accumulate(selected.begin(), selected.end(), 0);
    // The new count replaces the shape's old one, which is therefore taken off the total. With 4
    // slots in all and 2 and 1 chosen, 3 of the first shape fit (3 - 2 + 3 = 4), but 4 don't (5).
    return count <= maxSelectable[shape] && total - selected[shape] + count <= maxTotalSelectable;
}
void UICon_Confirm_EmblemSlotChange::OnClickCheckBox(int shape, int count) {
    if (!CheckSelectable(shape, count)) return ToastWords("UICon_Confirm_EmblemSlotChange.OnClickCheckBox.92.60");
    // A click on the ticked box takes the wish back to 0; a click on another box of the row
    // replaces it.
    selected[shape] = selected[shape] == count ? 0 : count;
    RefreshUI();
}
void UICon_Confirm_EmblemSlotChange::RefreshUI() {
    ShowRows(Rows_Shape, EmblemShapes, [this](int shape, EmblemWishRow& row) { row.Show(this, shape); });
}
void UICon_Confirm_EmblemSlotChange::OnClickSaveButton() {
    // The dialog is closed before the caller's function runs, so a window opened by that function
    // isn't closed here.
    Close();
    if (onSave) onSave(selected);
}
void UICon_Confirm_EmblemSlotChange::OnClickInitButton() {
    selected = {};
    RefreshUI();
}
void UICon_Confirm_EmblemSlotChange::SetSelected(const Counts& values) {
    // One shape above its limit rejects all values and leaves the choice as it was. Open must come
    // first, because it sets these limits and clears the choice.
    for (int shape = 0; shape < EmblemShapes; ++shape)
        if (values[shape] > maxSelectable[shape]) return Log::Error("최대 선택 수량을 초과했습니다.");
    selected = values;
    RefreshUI();
}
