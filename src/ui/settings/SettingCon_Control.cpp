/*
 * Runs the settings page for controls, automatic play and what the screen shows. ClickSubTab hides
 * all panes, and the chosen tab's method shows its own and reads the settings again. Many rows
 * share one cycle: a Click method stores the value and calls the Set method, which reads it back,
 * marks the buttons and passes it on to whatever acts on it, such as the joystick, the minimap or
 * the pets. Set methods also run when a pane opens, so they must bear being repeated.
 */
#include "ui/settings/SettingCon_Control.h"

#include "engine/Numbers.h"
#include "engine/Preferences.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Image.h"
#include "engine/ui/Joystick.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/records/QuestRecords.h"
#include "game/rules/PotionRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "map/DirectionArrow.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/maps/MiniMap.h"
#include "ui/settings/BaseScreenKeyGuide.h"
#include "ui/settings/ListItem_Setting_Targeting.h"
#include "ui/stones/UICon_Confirm_AutoGemSynthesis.h"
#include "ui/tutorial/TutorialEditor.h"
#include "ui/tutorial/TutorialInfo.h"
#include "ui/tutorial/Tutorial_Control.h"
#include "world/PC.h"
#include "world/Pet.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(
    SettingCon_Control, Component,
    FIELDS(Text_SubTab, SubTab, SubCon, SubTabSelected, Button_MannerMode, Button_AutoBattleRange, Button_MiniMapRange,
           Button_HpPotionAutoUse, Button_MpPotionAutoUse, Button_Hp_Bar_Show_Or_Hide, Button_Hide_Quest_Arrow,
           Button_AutoSavingMode, Button_SavingModeCancelWhenHit, Button_JoystickUse, Button_TouchMove,
           Button_BroadCast_PickUpItem, Button_VillageBuff, Button_SystemMsg, Button_AutoPartyInvite_Approval,
           Button_AutoPartyInvite_Reject, Button_OtherPlayerSuho_Show, Button_AutoPK, Button_KeyGuideEnable,
           Slider_HpPotion, Slider_MpPotion, Slider_HitAlarm_Reapeat_Time, Text_HpPotion, Text_MpPotion,
           Text_HitAlarm_Reapeat_Time_Value, Button_HitAlarm_Reapeat, Button_HitAlarm_Off, Text_HitAlarm_Reapeat,
           ListItem_OtherPlayerSuho_Show, autoGemSynthesis, Button_GachaResult_ManualOpenGradeLimit, Button_AutoSearch,
           Button_AutoSearchTerm, Button_PCTargetSet, Button_HigherNpcTargetSet, Button_NormalNpcTargetSet,
           Button_AutoBattleGet_NpcSearchRange, Check_PCTargetSet, Check_HigherNpcTargetSet, Check_NormalNpcTargetSet,
           ListItem_Setting_Targeting_, Button_WeightLimit, Button_ManualGet_GradeLimit,
           Button_AutoBattleGet_ItemPriority, Button_AutoBattleGet_EquipItem_GradeLimit, Button_AutoBattleGet_Potion,
           Button_AutoBattleGet_CraftingMaterial, Button_AutoBattleGet_UpgradeMaterial, Button_AutoBattleGet_ConsumItem,
           Button_AutoBattleGet_EtcItem, Button_AutoBattleGet_DogamItem, Button_AutoBattleGet_AutoDecompositionItem,
           Button_AutoBattleGet_AutoGetItemRange),
    ACTIONS(ClickSubTab, ClickMannerMode, ClickAutoBattleRange, ClickMiniMapRange, ClickHpPotionAutoUse, SliderEnd_Hp,
            ClickMpPotionAutoUse, SliderEnd_Mp, Set_Character_HPBar, Click_Hide_Quest_Arrow,
            SliderEnd_HitAlarm_RepeatTime, Set_HitAlarm_Sound, Click_HitAlarm_Sound, ClickAutoSavingMode, ClickSaveMode,
            ClickSavingModeCancelWhenHit, ClickJoystickUse, ClickTouchMove, Click_Item_BroadCast_Hide_Name,
            ClickvVllageBuff, ClickSystemMsg, Click_AutoPartyInvite_Approval, Click_AutoPartyInvite_Reject,
            Click_OtherPlayerSuho_Show, ClickAutoPK, Click_GachaResult_ManualOpenGradeLimit, OnClickOpenKeySettingUI,
            OnClickKeyGuideEnable, ClickAutoSearch, ClickAutoSearchTerm, ClickPCTargetSet, ClickPCTargetSet_CheckBox,
            ClickHigherNpcTargetSet, ClickHigherNpcTargetSet_CheckBox, ClickNormalNpcTargetSet,
            ClickNormalNpcTargetSet_CheckBox, ClickNPCSearchRange, ClickWeightLimit, ClickManualGet_GradeLimit,
            ClickAutoBattleGet_ItemPriority, ClickAutoBattleGet_EquipItem_GradeLimit, ClickAutoBattleGet_Potion,
            ClickAutoBattleGet_CraftingMaterial, ClickAutoBattleGet_UpgradeMaterial, ClickAutoBattleGet_ConsumItem,
            ClickAutoBattleGet_EtcItem, ClickAutoBattleGet_DogamItem, ClickAutoBattleGet_AutoDecomposition,
            OpenAutoDecompositionUI, ClickAutoBattleGet_AutoGetItemRangeLimit))

void SettingCon_Control::Open() {
    ClickSubTab(ConvenienceTab);
}

void SettingCon_Control::ClickSubTab(int tab) {
    // A number without a tab ends in the default case and leaves all panes hidden.
    for (const Ref<SceneObject>& pane : SubCon) ShowPart(pane, false);
    switch (tab) {
    case ConvenienceTab: SetConvenience(); break;
    case SearchTab: SetSearch(); break;
    case TargetsTab: SetBattleTargeting(); break;
    case ItemsTab: SetDropItemGet(); break;
    case KeyTab: SetKeySetting(); break;
    default: break;
    }
    PaintTabs(Text_SubTab, SubTabSelected, tab);
}

// Refreshes the whole pane. Several of these calls reach beyond the page, to the minimap, the
// quest arrow, the joystick, the pets and the village buff, so opening the pane also applies the
// stored values to the game again.
void SettingCon_Control::SetConvenience() {
    ShowPart(SubCon[ConvenienceTab], true);
    SetMannerMode();
    AutoBattleRange_Text();
    SetAutoBattleRange();
    AutoMiniMapShowRange_Text();
    SetMiniMapRange();
    SetHpPotionAutoUse();
    SetSliderHp();
    SetMpPotionAutoUse();
    SetSliderMp();
    Set_Character_HPBar();
    Set_Hide_Quest_Arrow();
    Set_HitAlarm_RepeatTime();
    Set_HitAlarm();
    SetAutoSavingMode();
    SetSavingModeCancelWhenHit();
    SetJoystickUse();
    SetTouchMove();
    Set_ItemPickUp_BroadCast_Hide_Name();
    SetVillageBuff();
    SetSystemMsg();
    Set_AutoPartyInvite_Approval();
    Set_AutoPartyInvite_Reject();
    Set_OtherPlayerSuho_Show();
    SetAutoPK();
    // This row may be absent from a layout, like those whose methods below check for an empty
    // list.
    if (autoGemSynthesis) autoGemSynthesis->Open();
    Set_GachaResult_ManualOpenGradeLimit();
}

// --- How far automatic hunting goes, and how much the minimap shows

void SettingCon_Control::AutoBattleRange_Text() {
    // The first button keeps the name from the layout, and button i takes entry i - 1 of the
    // table. With the entries 0 and 20, button 1 is named as staying on the spot and button 2 as
    // 20 metres. The table must have an entry for each button after the first, as this isn't
    // checked.
    const List<int>& ranges = TextDataHolder::GetTextData_Define().List_AutoPlay_AreaValue;
    for (int i = 1; i < Button_AutoBattleRange.Count(); ++i)
        Name(Button_AutoBattleRange[i], ranges[i - 1] == 0 ? Words("SettingCon_Control.AutoBattleRange_Text.OnTheSpot")
                                                           : MetresText(ranges[i - 1], 0));
}
void SettingCon_Control::ClickAutoBattleRange(int setting) {
    Choose(Button_AutoBattleRange, Settings::Convenience_AutoBattleRange, setting);
}

void SettingCon_Control::AutoMiniMapShowRange_Text() {
    // Here button i takes entry i, without the shift used for the hunting range. Buttons beyond
    // the table are hidden: with three entries and four buttons, button 3 disappears.
    const List<int>& ranges = TextDataHolder::GetTextData_Define().List_MiniMap_ShowAreaValue;
    for (int i = 0; i < Button_MiniMapRange.Count(); ++i)
        if (ranges.Has(i))
            Name(Button_MiniMapRange[i], MetresText(ranges[i], 0));
        else
            ShowPart(Button_MiniMapRange[i], false);
}
void SettingCon_Control::SetMiniMapRange() {
    // This choice is kept in Preferences, not in Settings, and MiniMap::UsualRange stands in until
    // there is one. A number without a button, such as 5 with four buttons, becomes 0. The
    // corrected number must be written back before UpdateScale, or the minimap would go by the old
    // one.
    const int kept = Preferences().GetInt(MiniMap::ChosenRange, MiniMap::UsualRange());
    const int range = Button_MiniMapRange.Has(kept) ? kept : 0;
    Preferences().SetInt(MiniMap::ChosenRange, range); // the minimap reads the value from there
    Light(Button_MiniMapRange, static_cast<uint32_t>(range));
    if (const Ref<MiniMap>& map = UIManager::instance->BaseScreenUI_->MiniMap_) map->UpdateScale();
}
void SettingCon_Control::ClickMiniMapRange(int setting) {
    Preferences().SetInt(MiniMap::ChosenRange, setting);
    SetMiniMapRange();
}

// --- Potions

void SettingCon_Control::SetHpPotionAutoUse() {
    // Show returns the stored value, so one call both marks the buttons and tells whether the
    // slider is to be dimmed. Any value but 0 counts as on.
    const bool isOn = Show(Button_HpPotionAutoUse, Settings::Convenience_HpPotionAutoUse) != 0;
    Dim(Slider_HpPotion, !isOn);
}
void SettingCon_Control::SetMpPotionAutoUse() {
    const bool isOn = Show(Button_MpPotionAutoUse, Settings::Convenience_MpPotionAutoUse) != 0;
    Dim(Slider_MpPotion, !isOn);
}
void SettingCon_Control::ClickHpPotionAutoUse(int setting) {
    Settings::Convenience_HpPotionAutoUse.Write(static_cast<uint32_t>(setting));
    SetHpPotionAutoUse();
}
void SettingCon_Control::ClickMpPotionAutoUse(int setting) {
    // A reason against drinking here blocks the change in both directions, switching off included.
    // Nothing is stored then, and the buttons stay as they are.
    if (!WhyNotDrinkHere().empty()) return ToastWords("SettingCon_Control.ClickMpPotionAutoUse.343.60");
    Settings::Convenience_MpPotionAutoUse.Write(static_cast<uint32_t>(setting));
    SetMpPotionAutoUse();
}
// The percentage is stored before the tutorial goes on, so the next step already finds the new
// value.
void SettingCon_Control::SliderEnd_Hp() {
    TakePercent(Slider_HpPotion, Text_HpPotion, Settings::Convenience_HpPotionPercent);
    CompleteTutorialStep();
}
void SettingCon_Control::SliderEnd_Mp() {
    TakePercent(Slider_MpPotion, Text_MpPotion, Settings::Convenience_MpPotionPercent);
    CompleteTutorialStep();
}
// A step of the tutorial may be waiting for the player to move a slider. It ends only if the
// tutorial is open, CheckMove agrees and the step shown has SliderBool set. Either potion's slider
// will do, as both call this.
void SettingCon_Control::CompleteTutorialStep() {
    const auto tutorial = Opened<TutorialEditor>(enum_UICon::Tutorial);
    const TutorialInfo* step = tutorial && tutorial->CheckMove() ? tutorial->ShownStep() : nullptr;
    if (step && step->SliderBool) tutorial->EndPresentStep(TutorialEditor::Done);
}

// --- What the screen and the field show

void SettingCon_Control::Set_Character_HPBar() {
    // This form without an argument only shows and applies the stored value; the one with an
    // argument stores it first. As a button's number, false is 0 and true is 1.
    const bool isOn = Settings::Convenience_CharacterHPBar.IsOn();
    Light(Button_Hp_Bar_Show_Or_Hide, isOn);
    // There may be no character of the player's at this moment; the setting is kept all the same.
    if (const Ref<PC> own = OwnCharacter()) own->Slider_Hp_Mp_Set_OnOff();
}
void SettingCon_Control::Set_Character_HPBar(bool Is_On) {
    Settings::Convenience_CharacterHPBar.Write(Is_On);
    Set_Character_HPBar();
}

void SettingCon_Control::Set_Hide_Quest_Arrow() {
    // The buttons are shown even if there is no arrow yet; only the switching below needs one.
    const bool isHidden = Show(Button_Hide_Quest_Arrow, Settings::ETC_HideQuestArrow) == 1;
    const Ref<DirectionArrow3D>& arrow = Game()._Dir_Arrow;
    if (!arrow) return;
    // Hiding works in any case, but the arrow is brought back only if it has a target, since it
    // would otherwise point nowhere.
    if (isHidden)
        UIManager::instance->Active_DirectionArrow_Object(false);
    else if (arrow->HasTarget())
        UIManager::instance->Active_DirectionArrow_Object(true);
}
void SettingCon_Control::Click_Hide_Quest_Arrow(bool setting) {
    // The button says whether to show the arrow, while the setting says whether to hide it. A
    // click with true therefore stores 0.
    Settings::ETC_HideQuestArrow.Write(!setting);
    Set_Hide_Quest_Arrow();
}

void SettingCon_Control::Set_ItemPickUp_BroadCast_Hide_Name() {
    Show(Button_BroadCast_PickUpItem, Settings::Convenience_ItemPickUpBroadCastHideName);
}
void SettingCon_Control::Click_Item_BroadCast_Hide_Name(int setting) {
    Choose(Button_BroadCast_PickUpItem, Settings::Convenience_ItemPickUpBroadCastHideName, setting);
}
void SettingCon_Control::SetSystemMsg() {
    // The game keeps its own copy of this setting, which storing a new value doesn't change. That
    // is why ClickSystemMsg has to end with this method. Only the value 1 counts as on here.
    Game().bsystemmsg = Show(Button_SystemMsg, Settings::Convenience_SystemMsg) == 1;
}
void SettingCon_Control::ClickSystemMsg(int setting) {
    Settings::Convenience_SystemMsg.Write(static_cast<uint32_t>(setting));
    SetSystemMsg();
}

void SettingCon_Control::Set_OtherPlayerSuho_Show() {
    // Without this row in the layout, the pets aren't told anything either.
    if (Button_OtherPlayerSuho_Show.Empty()) return;
    Show(Button_OtherPlayerSuho_Show, Settings::Convenience_OtherPlayerSuhoShow);
    // Goes through all that is now in the field, so that pets already there follow the new choice
    // at once. Entries can be null or something other than a player, and both are skipped; a
    // player's list of pets can have null entries, too.
    for (const auto& [unique, somebody] : Game()._FieldObjectManage->liveFieldDic) {
        const Ref<PC> player = somebody && somebody->myType == CharacterType::PC ? somebody.As<PC>() : nullptr;
        if (!player) continue;
        for (const Ref<Pet>& pet : player->list_myPet)
            if (pet) pet->SetPetAnimAsSetting();
    }
}
void SettingCon_Control::Click_OtherPlayerSuho_Show(int setting) {
    Settings::Convenience_OtherPlayerSuhoShow.Write(static_cast<uint32_t>(setting));
    Set_OtherPlayerSuho_Show();
}

// --- The alarm of being hit

void SettingCon_Control::Set_HitAlarm_RepeatTime() {
    Slider& slider = *Slider_HitAlarm_Reapeat_Time;
    // If 0 is stored and the slider's lowest value is 3, the slider goes to 3, and the call below
    // stores and shows 3.
    slider.SetSilently(std::max(static_cast<float>(Settings::ETC_HitAlarmRepeatTime.Read()), slider.Min()));
    SliderEnd_HitAlarm_RepeatTime(); // the slider's lowest value can be higher than the stored one
}
void SettingCon_Control::SliderEnd_HitAlarm_RepeatTime() {
    // Fractions are cut off, not rounded: a slider at 4.9 stores and shows 4.
    const uint32_t seconds = TruncateToInt<uint32_t>(Slider_HitAlarm_Reapeat_Time->Value());
    Settings::ETC_HitAlarmRepeatTime.Write(seconds);
    WriteText(Text_HitAlarm_Reapeat_Time_Value, ToText(seconds) + Words("SYSTEM.BASIC.TIME.MILI"));
}
void SettingCon_Control::Set_HitAlarm() {
    const bool isOn = Settings::HitAlarmSounds();
    // The two buttons are always set to opposite states, so both have to be updated together.
    SetChosen(Button_HitAlarm_Reapeat, isOn);
    SetChosen(Button_HitAlarm_Off, !isOn);
    WriteText(Text_HitAlarm_Reapeat,
              Words(isOn ? "UI.SettingCon.Control.Sound.On" : "UI.SettingCon.Control.Sound.Off"));
}
void SettingCon_Control::Set_HitAlarm_Sound(bool IsOn) {
    // The setting records that the sound is off, hence the reversal: switching the sound on stores
    // 0.
    Settings::ETC_HitAlarmSoundOff.Write(!IsOn);
    Set_HitAlarm();
}
void SettingCon_Control::Click_HitAlarm_Sound() {
    DoublePress::Switches();
    // This button works in both directions, so it stores the opposite of the present state,
    // whichever that is.
    Set_HitAlarm_Sound(!Settings::HitAlarmSounds());
}

// --- Saving the battery

void SettingCon_Control::SetAutoSavingMode() {
    // The buttons get their names each time the pane opens; a click only changes which one is
    // chosen.
    NameTimesUntilSaving(Button_AutoSavingMode);
    Show(Button_AutoSavingMode, Settings::Convenience_AutoSavingMode);
}
void SettingCon_Control::ClickAutoSavingMode(int setting) {
    Choose(Button_AutoSavingMode, Settings::Convenience_AutoSavingMode, setting);
}
void SettingCon_Control::ClickSaveMode() {
    UIManager::instance->SetSaveMode(true);
}
void SettingCon_Control::SetSavingModeCancelWhenHit() {
    Show(Button_SavingModeCancelWhenHit, Settings::Convenience_SavingModeCancelWhenHit);
}
void SettingCon_Control::ClickSavingModeCancelWhenHit(int setting) {
    Choose(Button_SavingModeCancelWhenHit, Settings::Convenience_SavingModeCancelWhenHit, setting);
}

// --- How the player moves the character, and what it does automatically

void SettingCon_Control::SetJoystickUse() {
    // The stored value decides at once whether the joystick is visible. The player's control must
    // exist here, and for SetTouchMove as well.
    ShowPart(Game().playerControl->joystick, Show(Button_JoystickUse, Settings::Convenience_JoystickUse) != 0);
}
void SettingCon_Control::ClickJoystickUse(int setting) {
    Settings::Convenience_JoystickUse.Write(static_cast<uint32_t>(setting));
    SetJoystickUse();
}
void SettingCon_Control::SetTouchMove() {
    // The control has its own copy of this setting, so storing a new value must be followed by
    // this call.
    Game().playerControl->groundTouch = Show(Button_TouchMove, Settings::TouchMove_On) != 0;
}
void SettingCon_Control::ClickTouchMove(int setting) {
    Settings::TouchMove_On.Write(static_cast<uint32_t>(setting));
    SetTouchMove();
}
void SettingCon_Control::SetVillageBuff() {
    Show(Button_VillageBuff, Settings::Convenience_VillageBuff);
    // Asks the game to look at the village buff again, so that a changed setting is taken up.
    // ClickvVllageBuff must therefore store the value before it calls this method.
    Game().VillageCheck_BuffAuto();
}
void SettingCon_Control::ClickvVllageBuff(int setting) {
    Settings::Convenience_VillageBuff.Write(static_cast<uint32_t>(setting));
    SetVillageBuff();
}

// --- Invitations to parties

void SettingCon_Control::Set_AutoPartyInvite_Approval() {
    if (!Button_AutoPartyInvite_Approval.Empty())
        Show(Button_AutoPartyInvite_Approval, Settings::Alarm_AutoPartyInviteApproval);
}
void SettingCon_Control::Click_AutoPartyInvite_Approval(int setting) {
    Settings::Alarm_AutoPartyInviteApproval.Write(static_cast<uint32_t>(setting));
    // Accepting and refusing invitations must not contradict each other. Accepting all of them
    // lifts any refusal, while accepting friends and clan lifts only the refusal of everybody, so
    // a narrower refusal can stay beside it. For example, with RefusesAll stored, a click on
    // OfFriendsAndClan stores that value and then sets the refusal to RefusesNobody.
    if (setting == Settings::OfAll ||
        (setting == Settings::OfFriendsAndClan && Settings::Alarm_AutoPartyInviteReject.Read() == Settings::RefusesAll))
        Click_AutoPartyInvite_Reject(Settings::RefusesNobody);
    // Comes after the other row has been dealt with; each of the two methods shows its own row.
    Set_AutoPartyInvite_Approval();
}
void SettingCon_Control::Set_AutoPartyInvite_Reject() {
    if (!Button_AutoPartyInvite_Reject.Empty())
        Show(Button_AutoPartyInvite_Reject, Settings::Alarm_AutoPartyInviteReject);
}
void SettingCon_Control::Click_AutoPartyInvite_Reject(int setting) {
    Settings::Alarm_AutoPartyInviteReject.Write(static_cast<uint32_t>(setting));
    // The reverse case: refusing everybody ends all automatic acceptance. The two methods call
    // each other, but not without end, because OfNobody and RefusesNobody, the values they pass,
    // lead to no further call.
    if (setting == Settings::RefusesAll) Click_AutoPartyInvite_Approval(Settings::OfNobody);
    Set_AutoPartyInvite_Reject();
}

// --- Which results of draws the player turns himself

void SettingCon_Control::Set_GachaResult_ManualOpenGradeLimit() {
    const List<Ref<SceneObject>>& marks = Button_GachaResult_ManualOpenGradeLimit;
    if (marks.Empty()) return;
    const int kept = static_cast<int>(Settings::ETC_GachaManualOpenGradeLimit.Read());
    // A stored value without a mark is shown as 0. Unlike the minimap's range, it isn't corrected
    // in the setting itself.
    const int chosen = marks.Has(kept) ? kept : 0;
    // These are marks, not the buttons themselves: exactly one of them is visible at a time.
    for (int i = 0; i < marks.Count(); ++i) ShowPart(marks[i], i == chosen);
}
void SettingCon_Control::Click_GachaResult_ManualOpenGradeLimit(int setting) {
    Log::Info("[GachaSetting] Click param setting = {}", setting);
    const SettingField& limit = Settings::ETC_GachaManualOpenGradeLimit;
    limit.Write(static_cast<uint32_t>(setting));
    // A setting takes up only some bits of a word in uSettings. The log shows the whole word in
    // binary beside the value read back, so that a change to neighbouring bits would be noticed.
    Log::Info("[GachaSetting] After Save - ETC raw = {:b}, read = {}", Game().uSettings[limit.Word], limit.Read());
    Set_GachaResult_ManualOpenGradeLimit();
}

// --- Keys

void SettingCon_Control::SetKeySetting() {
    ShowPart(SubCon[KeyTab], true);
    // The state comes from the key guide and not from Settings, so it has to be asked for at each
    // opening.
    Light(Button_KeyGuideEnable, BaseScreenKeyGuide::GetKeyGuideEnable() ? OnButton : OffButton);
}
void SettingCon_Control::OnClickKeyGuideEnable(int buttonIdx) {
    // The pressed button is lit directly, without reading the state back. If the main screen has
    // no key guide, nothing more happens, and the next opening of this tab lights whatever
    // GetKeyGuideEnable then returns.
    Light(Button_KeyGuideEnable, static_cast<uint32_t>(buttonIdx));
    if (const Ref<BaseScreenKeyGuide>& guide = UIManager::instance->BaseScreenUI_->KeyGuide)
        guide->SetKeyGuideEnable(buttonIdx == OnButton);
}
void SettingCon_Control::OnClickOpenKeySettingUI() {
    // The keys themselves are assigned in a window of their own; this tab only leads there.
    UIManager::instance->UIOpen(enum_UICon::UICon_KeySetting);
}
