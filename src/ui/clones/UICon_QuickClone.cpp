/*
 * Shows one button per clone in a small window and keeps the buttons in step with the game's data.
 * Opening sends a request for the clones and at once fills the buttons from what is already known.
 * QuickMenuSetting gives button i the clone with index i, and the button's later updates look the
 * clone up again by that index in _iCloneIndex. Of the two registered refreshes, one redraws just
 * the life and the other the whole content. A button whose clone has an end time ahead also runs a
 * countdown, which sets the state anew when it is over.
 */
#include "ui/clones/UICon_QuickClone.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/SocialRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "requests/NetworkMain.h"
#include "ui/clones/Clones.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/WindowKinds.h"

COMPONENT(QuickCloneButton, Component,
          FIELDS(_Image_ClonePosition, _Image_CloneSummon, _Image_HP, _Text_Name, _Text_PresetNumber, _Text_HP,
                 _Text_Time, _Text_State),
          ACTIONS(ClickCloneQuickSummon))
COMPONENT(UICon_QuickClone, UICon, FIELDS(_QuickCloneButtons, _RectTr, _Text_InvenCnt), ACTIONS(ClickCloneUIOpen))

static const bool buttonsFollowClones = WindowKinds::RefreshesWith<UICon_QuickClone>(
    Refresh::Clones, enum_UICon::UICon_QuickClone, [](UICon_QuickClone& window) { window.QuickAllHPUpdate(); });
static const bool buttonsShowNamesAndRoles = WindowKinds::RefreshesWith<UICon_QuickClone>(
    {Refresh::CloneThings, Refresh::CloneSettings}, enum_UICon::UICon_QuickClone,
    [](UICon_QuickClone& window) { window.QuickMenuSetting(); });

void UICon_QuickClone::Open() {
    UICon::Open();
    Game().networkMain->GetCloneInfo(false); // the state known so far may be out of date
    QuickMenuSetting();
}
void UICon_QuickClone::QuickMenuSetting() {
    for (int i = 0; i < _QuickCloneButtons.Count(); ++i) _QuickCloneButtons[i]->SetListItem(i);
    _Text_InvenCnt->SetText(Words("UI.CLONE.QUICK_INVEN_CNT") +
                            PlacesText(Game()._Dic_CloneItemList.Count(), Limits::CloneThings));
    // The texts above may have changed their length, so the layout is rebuilt after them and not
    // before.
    if (_RectTr) _RectTr->RebuildNow();
}
void UICon_QuickClone::QuickAllHPUpdate() {
    for (const Ref<QuickCloneButton>& button : _QuickCloneButtons) button->CloneQuickHPUpdate();
}
void UICon_QuickClone::ClickCloneUIOpen() {
    ToastWords("UICon_QuickClone.ClickCloneUIOpen.74.56");
}

void QuickCloneButton::SetListItem(int iIndex) {
    // A countdown from an earlier call would go on writing into _Text_Time, even if the clone has
    // changed or is gone, so it ends before the early return below.
    Stop(_SummonTimeCo);
    _iCloneIndex = iIndex;
    const std::shared_ptr<CloneInfo> clone = Clones::At(iIndex);
    Object().SetActive(clone != nullptr);
    if (!clone) return;
    _Text_Name->SetText(Clones::NameText(iIndex));
    CloneQuickHPUpdate();
    ShowState();
    const std::shared_ptr<CloneSetting> setting = Game()._Dic_CloneSetting.Get(iIndex);
    if (setting) Clones::ShowRole(setting->i32CloneType, _Image_ClonePosition);
    _Text_PresetNumber->SetText(PresetText(setting ? setting->Preset() : 0));
    _Text_Time->SetText(Words("UI.CLONE.SUMMON_OK"));
    uint32_t end = Clones::EndsAt(*clone);
    // The button was activated above, but it can still be inactive through a parent. The countdown
    // starts only on a button that is active, and only if the end lies ahead.
    if (end > Game().GetTImestampNowRealTime() && IsActiveAndEnabled()) Start(_SummonTimeCo, SummonTime(end));
}
void QuickCloneButton::ShowState() {
    const std::shared_ptr<CloneInfo> clone = Clones::At(_iCloneIndex);
    if (!clone) return;
    // Rest is tested first, so a resting clone shows the stop text whether or not it counts as
    // hunting.
    bool rests = Clones::Rests(*clone);
    SetUsable(_Image_CloneSummon, !rests);
    _Text_State->SetText(Words(rests                       ? "UI.CLONE.QUICK_STATE_STOP"
                               : Clones::IsHunting(*clone) ? "UI.CLONE.QUICK_STATE_CANCEL"
                                                           : "UI.CLONE.QUICK_STATE_SUMMON"));
}
// Looks at the time left five times a second instead of counting down itself, so a late frame
// can't make the clock drift. When nothing is left, ShowState runs again, because the state
// written at the start may no longer hold.
Routine QuickCloneButton::SummonTime(uint32_t until) {
    while (const int64_t left = CountDown::SecondsUntil(until)) {
        CountDown::Write(_Text_Time, left, TimeLeftText(left, TimeForm::ClockWithHours));
        co_await Seconds(0.2f);
    }
    _Text_Time->SetText(Words("UI.CLONE.SUMMON_OK"));
    ShowState();
}
void QuickCloneButton::CloneQuickHPUpdate() {
    // QuickAllHPUpdate also reaches hidden buttons that have no clone; they are passed over here.
    if (const std::shared_ptr<CloneInfo> clone = Clones::At(_iCloneIndex))
        Clones::ShowLife(*clone, _Text_HP, _Image_HP);
}
void QuickCloneButton::ClickCloneQuickSummon() {
    ToastWords("QuickCloneButton.ClickCloneQuickSummon.166.56");
}
