/*
 * Fills the page about one clone from the game's records and sends the player's presses to the
 * server. CloneInfoUpdate is the centre: it reads the clone in _iSlotIndex, restarts the
 * countdown, sets the buttons and then calls the narrower updates, which can also be called alone
 * when just their data has changed. The presses change no records here; they send requests, and
 * the page shows new values once the records have changed and an update runs. Gathered items,
 * experience and coins belong to all clones together, so they don't depend on the slot.
 */
#include "ui/clones/Control_Clone_Info.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/SocialRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/clones/Clones.h"
#include "ui/clones/ListItem_CloneInvenItem.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/items/PresetUI.h"

COMPONENT(PositionButton, Component, FIELDS(_Image_Select, _Image_Position, _Text_Position), ACTIONS())
COMPONENT(Control_Clone_Info, UICon,
          FIELDS(_Text_CloneName, _Text_SummonCoolTime, _Text_SummonTime, _Text_HP, _Text_MP, _Image_HP, _Image_MP,
                 _Image_HPPotion, _Image_MPPotion, _HPPotinEmpty, _MPPotinEmpty, _Text_HPPotionCnt, _Text_MPPotionCnt,
                 _Text_InvenCnt, _Text_Exp, _Text_Coin, _PresetUI, _PositionButton, _InfinitScroll, _Button_Summon,
                 _Button_Cancel, _Button_AllGet),
          ACTIONS(ClickSummonBtn, ClickCancelBtn, ClickAllGetBtn, ClickNameChange))

void PositionButton::SetPosition(int iPos, bool bSelect) {
    // Places count from 0 and roles from 1, so the button at place 0 shows role 1.
    Clones::ShowRole(iPos + 1, _Image_Position, _Text_Position);
    ShowPart(_Image_Select, bSelect);
}
void PositionButton::ModeTypeImageSet(const List<Ref<PositionButton>>& row, int role) {
    // Role 3 marks place 2. Roles 0 and 1 both mark place 0, as the result is kept from falling
    // below 0.
    const int chosen = std::max(role - 1, 0);
    for (int i = 0; i < row.Count(); ++i) row[i]->SetPosition(i, i == chosen);
}

// --- The state of the clone

void Control_Clone_Info::Open(int iSlotIndex) {
    // The slot must be set before CloneInfoUpdate, which reads it to find the clone.
    _iSlotIndex = iSlotIndex;
    _PresetUI->Chosen = [](int) {}; // it only shows the clone's preset, which the page of settings changes
    // CloneInfoUpdate returns early for a slot without a clone, and then these zeros stay on the
    // page.
    _Text_Exp->SetText("0");
    _Text_Coin->SetText("0");
    // The list has a fixed number of cells, however few items there are; SetListItem empties those
    // left over.
    _InfinitScroll->ScrollListSet(Places);
    CloneInfoUpdate();
}

void Control_Clone_Info::CloneInfoUpdate() {
    // Stopped before anything else, even if there turns out to be no clone: a countdown for the
    // clone shown before would go on writing its time into the same label.
    Stop(_SummonTimeCo);
    const std::shared_ptr<CloneInfo> clone = Clones::At(_iSlotIndex);
    if (!clone) return;
    const uint32_t end = Clones::EndsAt(*clone);
    // The countdown needs an end that is still to come and a page that is active. Otherwise both
    // labels get fixed texts.
    if (end > Game().GetTImestampNowRealTime() && IsActiveAndEnabled()) {
        Start(_SummonTimeCo, SummonTime(end));
    } else {
        _Text_SummonCoolTime->SetText(Words("UI.CLONE.STATE"));
        _Text_SummonTime->SetText(Words("UI.CLONE.SUMMON_OK"));
    }
    // Summoning and calling back exclude each other: just one of the two buttons is usable,
    // depending on whether the clone hunts.
    SetUsable(_Button_Summon, !Clones::IsHunting(*clone));
    if (Clones::Rests(*clone)) SetLit(_Button_Summon, false); // a press says that the clone still rests
    SetUsable(_Button_Cancel, Clones::IsHunting(*clone));
    const std::shared_ptr<CloneSetting> setting = Game()._Dic_CloneSetting.Get(_iSlotIndex);
    // A clone without saved settings shows preset 0 and, through role 0, the first role as marked.
    _PresetUI->SetPreset(setting ? setting->Preset() : 0);
    PositionButton::ModeTypeImageSet(_PositionButton, setting ? setting->i32CloneType : 0);
    CloneNameSetting();
    SetMainPotion();
    CloneHPMPUpdata();
    SetCloneInventory();
    // The items may have changed, so details of them may no longer be right.
    if (IsActiveAndEnabled()) UIManager::instance->CloseUI(enum_UICon::UICon_Item_Detail);
}

// Runs as a coroutine that outlives the call which starts it, so the end time is taken by value.
// The heading is chosen once, as a new state comes with a call of CloneInfoUpdate, which stops
// this countdown and starts another if needed.
Routine Control_Clone_Info::SummonTime(uint32_t until) {
    const std::shared_ptr<CloneInfo> clone = Clones::At(_iSlotIndex);
    _Text_SummonCoolTime->SetText(
        Words(clone && clone->i32SummonCoolTimestamp >= 1 ? "UI.CLONE.SUMMON_COOL_TIME" : "UI.CLONE.REMAINING_TIME"));
    // The time left is worked out afresh from the end time on each pass, so the waits of 0.2
    // seconds add up to no error. The loop ends when 0 seconds are left.
    while (const int64_t left = CountDown::SecondsUntil(until)) {
        CountDown::Write(_Text_SummonTime, left, TimeLeftText(left, TimeForm::ClockWithHours));
        co_await Seconds(0.2f);
    }
    _Text_SummonTime->SetText(TimeLeftText(0, TimeForm::ClockWithHours)); // the server reports what the clone does next
}

void Control_Clone_Info::CloneNameSetting() {
    // Without this check, a slot that has no clone would get the numbered name that NameText makes
    // up for the tabs.
    if (Clones::At(_iSlotIndex)) _Text_CloneName->SetText(Clones::NameText(_iSlotIndex));
}
void Control_Clone_Info::CloneHPMPUpdata() {
    const std::shared_ptr<CloneInfo> clone = Clones::At(_iSlotIndex);
    if (!clone) return;
    Clones::ShowLife(*clone, _Text_HP, _Image_HP);
    Clones::ShowEnergy(*clone, _Text_MP, _Image_MP);
}

// A clone drinks the potions that the player has chosen for himself.
void Control_Clone_Info::SetMainPotion() {
    // Shows one kind of potion; the same steps serve for life and for energy.
    auto show = [](int index, const Ref<Image>& image, const Ref<SceneObject>& place, const Ref<Text>& count) {
        const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(index);
        int held = 0;
        // One potion can lie in several stacks, so their amounts are added: stacks of 30 and 12
        // give 42. Without a known item the sum stays 0.
        for (const auto& [unique, one] : Game().inventoryItems_New)
            if (item && one->index == index) held += one->qtx;
        ShowPart(image, item != nullptr);
        // There are three cases. With no potion chosen, the place shows without an icon; with a
        // chosen potion in stock, both show; with none left, the icon stands alone and is faded to
        // 0.4.
        ShowPart(place, !item || held > 0);
        if (item) image->SetSprite(UIManager::instance->GetSprite(*item));
        if (item) image->SetColor(Color::White.WithAlpha(held == 0 ? 0.4f : 1));
        count->SetText(PotionCountText(held));
    };
    show(Game().mainHpIndex, _Image_HPPotion, _HPPotinEmpty, _Text_HPPotionCnt);
    show(Game().mainMpIndex, _Image_MPPotion, _MPPotinEmpty, _Text_MPPotionCnt);
}

// --- What the clones have gathered

void Control_Clone_Info::SetCloneInventory() {
    const GameMain& game = Game();
    CloneInvenItemInsert();
    SetCloneExpCoin();
    // Any one of the three is enough: with no items and no experience but 5 coins, the button can
    // still be used.
    SetUsable(_Button_AllGet,
              !game._Dic_CloneItemList.Empty() || game._i32CloneGetExp > 0 || game._i32CloneGetCoin > 0);
}
void Control_Clone_Info::CloneInvenItemInsert() {
    _InfinitScroll->RefreshListItem(true);
    // Counts entries of the item list, not the amount within each.
    _Text_InvenCnt->SetText(PlacesText(Game()._Dic_CloneItemList.Count(), Places));
}
void Control_Clone_Info::SetCloneExpCoin() {
    _Text_Exp->SetText(ExpText(Game()._i32CloneGetExp));
    _Text_Coin->SetText(MoneyText(Game()._i32CloneGetCoin, enum_CostType::Coin));
}
void Control_Clone_Info::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    Ref<ListItem_CloneInvenItem> cell = listItem.As<ListItem_CloneInvenItem>();
    // A cell of another type is passed over.
    if (!cell) return;
    const auto& items = Game()._Dic_CloneItemList;
    // With 3 items, cells 0 to 2 get theirs and cell 3 gets null, which empties it. The comparison
    // must come first, as it keeps the index within the list.
    cell->SetListItem(listArr, listArr < items.Count() ? items.Values()[listArr] : nullptr);
}

// --- Requests

void Control_Clone_Info::SetCloneController() {
    Game().networkMain->GetCloneInfo(false);
}
void Control_Clone_Info::ClickCheckInventory(int i32Index) {
    // The index isn't part of the request; it just sets the page's clone. CloneAnswers::AskForRest
    // passes the present slot and so leaves the page where it is.
    _iSlotIndex = i32Index;
    Game().networkMain->GetCloneInventoryInfo();
}
void Control_Clone_Info::ClickSummonBtn() {
    const std::shared_ptr<CloneInfo> clone = Clones::At(_iSlotIndex);
    // A resting clone gets a message and no request is sent. A slot without a record still goes on
    // to the server.
    if (clone && Clones::Rests(*clone)) return ToastWords("UI.CLONE.SUMMON_COOL_TIME_ERROR");
    Game().networkMain->GetCloneSummonStatus(CloneCall::Summon, _iSlotIndex);
}
void Control_Clone_Info::ClickCancelBtn() {
    Game().networkMain->GetCloneSummonStatus(CloneCall::CallBack, _iSlotIndex);
}
void Control_Clone_Info::ClickAllGetBtn() {
    Game().networkMain->GetCloneItems();
}
void Control_Clone_Info::ClickNameChange() {
    // Nothing is sent until the input window hands the typed text to ConfirmNameChange.
    UIManager::instance->ConfirmWin_Input({this, &Control_Clone_Info::ConfirmNameChange}, Words("UI.CLONE.RENAME"),
                                          Words("UI.CLONE.NICK_NAME_CHANGE"));
}
void Control_Clone_Info::ConfirmNameChange(const std::string& input) {
    // The label isn't written here; CloneNameSetting takes the name from the clone's record when
    // it next runs.
    Game().networkMain->GetCloneName(_iSlotIndex, input);
}
