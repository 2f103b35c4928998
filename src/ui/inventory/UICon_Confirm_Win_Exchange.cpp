/*
 * Shows one item with a question and passes the pressed answer to whoever asked. Each of the three
 * ways to ask first lets Write reset the dialog, then shows the item, and stores the receiver in
 * `answer`. Click takes the receiver out, calls it with the choice and the tick, and closes the
 * dialog. All questions share the same widgets, so what is special to one of them is added after
 * Write.
 */
#include "ui/inventory/UICon_Confirm_Win_Exchange.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/TextColours.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemMarks.h"

COMPONENT(UICon_Confirm_Win_Exchange, DialogWindow,
          FIELDS(_itemicon, _Text_Name, _Text_var, _Text_Title, _Text_LeftBtn, _Text_RightBtn, _Text_AfterMoneyIcon,
                 _RectTr_Money, _Btn_Probability, Button_Yes, obj_CheckBoxBtn, obj_CheckBox, Text_CheckBox_Title),
          ACTIONS(Click, Click_CheckBox, Click_CheckScrapProbability))

// --- The questions

void UICon_Confirm_Win_Exchange::Confirm_Exchange(Delegate_Confirm_Win_Exchange dele, uint32_t ProcessProductID,
                                                  const ItemQuestion& question, const std::string& price) {
    // Has to come first: it drops the old receiver and hides the price row, which the next lines
    // may show again.
    Write(question);
    ShowPart(_RectTr_Money, !price.empty());
    _Text_AfterMoneyIcon->SetText(price);
    Open();
    ShowItem(question.Item, question.Item ? question.Item->reinforcement : 0);
    // Copies dele and the product id, because the answer comes after this call has returned. The
    // tick is ignored. Without a dele, `answer` stays null and a press only closes the dialog.
    if (dele) answer = [=](bool confirm, bool) { dele(confirm, ProcessProductID); };
}

void UICon_Confirm_Win_Exchange::Confirm_ItemCheck(Delegate_Confirm_Win_ItemCheck dele, const ItemQuestion& question) {
    Write(question);
    // AskAbout runs first and even without a dele, as it also opens the dialog. If it fails, no
    // receiver is kept.
    if (AskAbout(question) && dele) answer = [=](bool confirm, bool) { dele(confirm); };
}
// Call it after the question has been asked, since Write hides this button again.
void UICon_Confirm_Win_Exchange::OfferYield() {
    ShowPart(_Btn_Probability, true);
}

void UICon_Confirm_Win_Exchange::Confirm_ItemCheck_Include(Delegate_Confirm_Win_ItemCheck_IncludeCheck dele,
                                                           const ItemQuestion& question, const std::string& checkText,
                                                           bool bCheck) {
    Write(question);
    if (!AskAbout(question)) return;
    answer = std::move(dele);
    ShowPart(obj_CheckBoxBtn, true);
    if (!checkText.empty()) Text_CheckBox_Title->SetText(checkText);
    // Sets the starting tick last, because Write has cleared it.
    Tick(bCheck);
}

// Brings the dialog back to a plain question. A receiver that was still waiting is dropped without
// being called.
void UICon_Confirm_Win_Exchange::Write(const ItemQuestion& question) {
    answer = nullptr;
    _Text_var->SetText(question.Text);
    _Text_Title->SetText(question.Title);
    _Text_LeftBtn->SetText(question.No);
    _Text_RightBtn->SetText(question.Yes);
    SetLit(Button_Yes, true, question.Destroys ? ButtonPicture::Red : ButtonPicture::Golden);
    ShowPart(_RectTr_Money, false);
    ShowPart(_Btn_Probability, false);
    ShowPart(obj_CheckBoxBtn, false);
    Tick(false);
}

bool UICon_Confirm_Win_Exchange::AskAbout(const ItemQuestion& question) {
    // Both a null item and an index without a table row end in a null row, which closes the
    // dialog.
    const auto* row = question.Item ? TextDataHolder::GetTextData_ItemInfo().Find(question.Item->index) : nullptr;
    if (!row) {
        Close();
        return false;
    }
    Open();
    const bool isEquipment = row->IsEquipment();
    // Only equipment has its step in the name; other items pass 0 and show question.Count on the
    // icon instead.
    ShowItem(question.Item, isEquipment ? question.Item->reinforcement : 0);
    _itemicon->_ItemMarks->HideWearMarks();
    if (!isEquipment) _itemicon->SetText_UpCount_Custum(question.Count);
    return true;
}

void UICon_Confirm_Win_Exchange::ShowItem(const Item& livedata, int step) {
    // The icon must be filled first: the name and its colour are read back from its index,
    // boundType and itemInfo.
    _itemicon->SetItemIcon(livedata);
    _Text_Name->SetText(
        TextDataHolder::GetTextData_ItemInfo().GetItemName(_itemicon->index, _itemicon->boundType, step));
    if (_itemicon->itemInfo) PaintInGrade(_Text_Name, _itemicon->itemInfo->iItem_ItemRank);
}

// --- Presses

void UICon_Confirm_Win_Exchange::Click(bool Confirm) {
    if (GameMain::Instance) Play_Sound(Confirm ? "Sound_UI_Confirm" : "Sound_UI_Cancle");
    // Emptying `answer` before the call means that a receiver gets one answer at most, even if
    // Click runs again.
    if (const Answer receiver = std::exchange(answer, nullptr)) receiver(Confirm, isTicked);
    Close();
}
void UICon_Confirm_Win_Exchange::Click_CheckBox() {
    Tick(!isTicked);
}
void UICon_Confirm_Win_Exchange::Tick(bool on) {
    isTicked = on;
    ShowPart(obj_CheckBox, on);
}
void UICon_Confirm_Win_Exchange::Click_CheckScrapProbability() {
    if (const auto* row = _itemicon->itemInfo) UIManager::instance->Confirm_ScrapAttainItem(*row);
}
