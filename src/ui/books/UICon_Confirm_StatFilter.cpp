/*
 * Lets the player tick entries and hands them to the callbacks of whoever opened the window. Init
 * keeps the settings and fills the texts, the extra boxes and the list; SetListItem binds a row to
 * its entry. A row and the window share the same StatData objects, so a tick is written straight
 * into the entry, and LightSave then reads the entries again to light the button that saves.
 * Saving closes the window if trySaveFunc agrees, cancelling closes it after onCancle.
 */
#include "ui/books/UICon_Confirm_StatFilter.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"

COMPONENT(ListItem_Filter_CheckBox, ListItem, FIELDS(Check_Type, Text_type), ACTIONS(ClickCheckBox))
COMPONENT(UICon_Confirm_StatFilter, UICon,
          FIELDS(Obj_AllCheckBtn, Obj_AllUncheckBtn, AdditionalCheckBoxes, InfinitScroll, Text_Title, Text_Info,
                 Text_SaveButton),
          ACTIONS(Click_ALL_Check, Click_ALL_Cancel, Click_itemSujibSetList, OnCancle, EscapeClose))

StatFilterSettingInfo::StatFilterSettingInfo(const StatDatas& datas, Callback<bool(const StatDatas&)> save,
                                             Callback<void()> cancel, const std::string& info)
    : statDatas(datas), trySaveFunc(std::move(save)), onCancle(std::move(cancel)), infoStr(info),
      saveButtonStr(Words("UI.ITEMBOOK.FILTER.SAVE")), titleStr(Words("UI.ITEMBOOK.FILTER.TITLE")) {}

// --- The window

void UICon_Confirm_StatFilter::Init(const StatFilterSettingInfo& info) {
    // Must come before ScrollListSet and LightSave below, since SetListItem and LightSave read
    // settingInfo and not the parameter.
    settingInfo = info;
    Text_Info->SetText(info.infoStr);
    int extras = info.additionalOptionDatas.Count();
    // The call gets the last place and not the count: 3 extra entries give 2. Without extras it is
    // skipped, as the place would be -1.
    if (extras > 0) UIManager::CheckAndCreateTab(AdditionalCheckBoxes, extras - 1);
    for (int i = 0; i < extras; ++i) AdditionalCheckBoxes[i]->Init(info.additionalOptionDatas[i]);
    UIManager::ActiveTab(AdditionalCheckBoxes, extras);
    ShowPart(Obj_AllCheckBtn, info.activeAllCheck);
    ShowPart(Obj_AllUncheckBtn, info.activeAllUncheck);
    Text_SaveButton->SetText(info.saveButtonStr);
    Text_Title->SetText(info.titleStr);
    InfinitScroll->ScrollListSet(info.statDatas.Count());
    LightSave();
}
void UICon_Confirm_StatFilter::LightSave() {
    // Looks at the entries of the list alone. A tick in one of the additional boxes doesn't light
    // the button.
    const bool isAnyTicked = std::ranges::any_of(
        settingInfo->statDatas, [](const auto& entry) { return entry->filterType == FilterType::Check; });
    // The button has no field of its own, so it is found as a parent of its text.
    if (const auto button = Text_SaveButton->Object().GetComponentInParent<Button>())
        SetLit(button->GetComponent<Image>(), isAnyTicked || !settingInfo->needsTick); // a press says what is missing
}
void UICon_Confirm_StatFilter::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) {
    UICon::SetListItem(listArr, listItem, bData, type);
    auto row = listItem.As<ListItem_Filter_CheckBox>();
    if (!row || !settingInfo || listArr >= settingInfo->statDatas.Count()) return;
    row->ListArr = listArr;
    row->Init(settingInfo->statDatas[listArr]);
    ShowPart(row, true);
}
void UICon_Confirm_StatFilter::TickAll(FilterType state) {
    if (!settingInfo) return;
    // The additional entries keep their ticks. The entries change first, because RefreshUI draws
    // rows and button from them.
    for (const std::shared_ptr<StatData>& entry : settingInfo->statDatas) entry->filterType = state;
    RefreshUI();
}
void UICon_Confirm_StatFilter::RefreshUI() {
    InfinitScroll->RefreshListItem(false);
    if (settingInfo) LightSave();
}
void UICon_Confirm_StatFilter::Click_itemSujibSetList() {
    // Checked from left to right: without settings or without a callback the window just closes.
    // If trySaveFunc returns false, it stays open with the ticks as they are.
    if (!settingInfo || !settingInfo->trySaveFunc || settingInfo->trySaveFunc(settingInfo->statDatas)) Close();
}
void UICon_Confirm_StatFilter::OnCancle() {
    if (settingInfo && settingInfo->onCancle) settingInfo->onCancle();
    Close();
}

// --- A box to tick

void ListItem_Filter_CheckBox::Init(const std::shared_ptr<StatData>& data) {
    // Keeps the shared entry itself, so that a click on this box changes what trySaveFunc gets
    // later.
    statData = data;
    Text_type->SetText(data->statName);
    SetCheckBox();
}
void ListItem_Filter_CheckBox::SetCheckBox() {
    ShowPart(Check_Type, statData->filterType == FilterType::Check);
}
void ListItem_Filter_CheckBox::ClickCheckBox() {
    // Any state other than Check turns into Check, so the first click on such an entry ticks it.
    statData->filterType = statData->filterType == FilterType::Check ? FilterType::NotCheck : FilterType::Check;
    SetCheckBox();
    // The window is looked up among the parents of the box. LightSave reads settingInfo without a
    // check, hence the test here.
    const auto window = Object().GetComponentInParent<UICon_Confirm_StatFilter>();
    if (window && window->settingInfo) window->LightSave();
}
