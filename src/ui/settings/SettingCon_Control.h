// How the character is played, in the settings. Sub-tabs: conveniences, the automatic search, the targets of automatic
// hunting, picking up items, and keys. Each sub-tab is filled anew when it is opened.
// Set… shows the stored value and applies it, Click… stores a new one, and so does a Set… that is given a bool. A new
// setting that is only stored needs neither: it is a row of the layout, see SettingChoice.h.
#pragma once

#include "ui/settings/SettingPanel.h"

class ListItem_Setting_Targeting;
class UICon_Confirm_AutoGemSynthesis;

class SettingCon_Control : public SettingPanel {
public:
    enum SubTabs { ConvenienceTab, SearchTab, TargetsTab, ItemsTab, KeyTab };
    void Open();
    void ClickSubTab(int tab);
    void SetConvenience();
    void SetSearch();
    void SetBattleTargeting();
    void SetDropItemGet();
    void SetKeySetting();

    // --- Conveniences (SettingCon_Control.cpp)
    void SetMannerMode() { Show(Button_MannerMode, Settings::Convenience_MannerMode); }
    void ClickMannerMode(int setting) { Choose(Button_MannerMode, Settings::Convenience_MannerMode, setting); }

    // How far automatic hunting goes; how much the minimap shows, which is stored on the device. SetMiniMapRange also
    // corrects a stored value that no button has.
    void AutoBattleRange_Text();
    void SetAutoBattleRange() { Show(Button_AutoBattleRange, Settings::Convenience_AutoBattleRange); }
    void ClickAutoBattleRange(int setting);
    void AutoMiniMapShowRange_Text();
    void SetMiniMapRange();
    void ClickMiniMapRange(int setting);

    // Potions
    void SetHpPotionAutoUse();
    void SetMpPotionAutoUse();
    void ClickHpPotionAutoUse(int setting);
    void ClickMpPotionAutoUse(int setting); // refused where potions can't be used
    void SetSliderHp() { ShowPercent(Slider_HpPotion, Text_HpPotion, Settings::Convenience_HpPotionPercent); }
    void SetSliderMp() { ShowPercent(Slider_MpPotion, Text_MpPotion, Settings::Convenience_MpPotionPercent); }
    void SliderEnd_Hp();
    void SliderEnd_Mp();

    // What the screen and the field show
    void Set_Character_HPBar();
    void Set_Character_HPBar(bool Is_On);
    void Set_Hide_Quest_Arrow();
    void Click_Hide_Quest_Arrow(bool setting); // setting: true shows the arrow
    void Set_ItemPickUp_BroadCast_Hide_Name();
    // setting: 1 hides the player's name when his luck is announced to everybody
    void Click_Item_BroadCast_Hide_Name(int setting);
    void SetSystemMsg();
    void ClickSystemMsg(int setting);
    void Set_OtherPlayerSuho_Show();
    void Click_OtherPlayerSuho_Show(int setting);

    // The alarm of being hit
    void Set_HitAlarm_RepeatTime(); // also raises a stored value that is below the slider's lowest one
    void SliderEnd_HitAlarm_RepeatTime();
    void Set_HitAlarm();
    void Set_HitAlarm_Sound(bool IsOn);
    void Click_HitAlarm_Sound(); // a press on its name switches the sound on or off

    // Saving the battery
    void SetAutoSavingMode();
    void ClickAutoSavingMode(int setting);
    void ClickSaveMode(); // starts the power-saving mode at once
    void SetSavingModeCancelWhenHit();
    void ClickSavingModeCancelWhenHit(int setting);

    // How the player moves the character, and what it does automatically
    void SetJoystickUse();
    void ClickJoystickUse(int setting);
    void SetTouchMove();
    void ClickTouchMove(int setting);
    void SetVillageBuff();
    void ClickvVllageBuff(int setting);
    void SetAutoPK() { Show(Button_AutoPK, Settings::AutoPK_On); }
    void ClickAutoPK(int setting) { Choose(Button_AutoPK, Settings::AutoPK_On, setting); }

    // Invitations to parties can be accepted or refused automatically. If the two settings would contradict each other,
    // the one that was changed last counts.
    void Set_AutoPartyInvite_Approval();
    void Click_AutoPartyInvite_Approval(int setting);
    void Set_AutoPartyInvite_Reject();
    void Click_AutoPartyInvite_Reject(int setting);

    // Which results of draws the player turns himself
    void Set_GachaResult_ManualOpenGradeLimit();
    void Click_GachaResult_ManualOpenGradeLimit(int setting);

    // --- Keys
    void OnClickKeyGuideEnable(int buttonIdx); // buttonIdx: an OnOffButton
    void OnClickOpenKeySettingUI();

    // --- The automatic search (SettingCon_Control_Search.cpp). A running search uses new values at once
    void SetAutoSearch() { Show(Button_AutoSearch, Settings::Search_AutoSearch); }
    void ClickAutoSearch(int setting) { Choose(Button_AutoSearch, Settings::Search_AutoSearch, setting); }
    void SetAutoSearchTerm();
    void ClickAutoSearchTerm(int setting) { Choose(Button_AutoSearchTerm, Settings::Search_AutoSearchTerm, setting); }
    void SetNPCSearchRange();
    void ClickNPCSearchRange(int setting);
    static bool CheckBool(uint32_t unit) { return unit != 0; }

    // For whom it searches. Each kind has a switch and several filters, numbered from 0.
    enum TargetKind { Players, HigherNpcs, NormalNpcs };
    void SetPCTargetSet() { ShowKind(Players); }
    void ClickPCTargetSet(int setting) { ChooseKind(Players, setting); }
    void SetPCTargetSet_CheckBox(int arr) { ShowFilter(Players, arr); }
    void ClickPCTargetSet_CheckBox(int arr) { TurnFilter(Players, arr); }
    void SetHigherNpcTargetSet() { ShowKind(HigherNpcs); }
    void ClickHigherNpcTargetSet(int setting) { ChooseKind(HigherNpcs, setting); }
    void SetHigherNpcTargetSet_CheckBox(int arr) { ShowFilter(HigherNpcs, arr); }
    void ClickHigherNpcTargetSet_CheckBox(int arr) { TurnFilter(HigherNpcs, arr); }
    void SetNormalNpcTargetSet() { ShowKind(NormalNpcs); }
    void ClickNormalNpcTargetSet(int setting) { ChooseKind(NormalNpcs, setting); }
    void SetNormalNpcTargetSet_CheckBox(int arr) { ShowFilter(NormalNpcs, arr); }
    void ClickNormalNpcTargetSet_CheckBox(int arr) { TurnFilter(NormalNpcs, arr); }
    void CheckToggleBool(int type, int arr, bool btemp); // stores a filter. type: a TargetKind; arr: its number

    void SaveBattleTargetingOrder(); // the rows' places are the order in which automatic hunting attacks

    // --- Picking up (SettingCon_Control_Items.cpp)
    void SetWeightLimit();
    void ClickWeightLimit(int setting);
    void SetManualGet_GradeLimit();
    void ClickManualGet_GradeLimit(int setting);
    void SetAutoBattleGet_ItemPriority();
    void ClickAutoBattleGet_ItemPriority(int setting);
    void SetAutoBattleGet_EquipItem_GradeLimit();
    void ClickAutoBattleGet_EquipItem_GradeLimit(int setting);
    void SetAutoBattleGet_Potion();
    void ClickAutoBattleGet_Potion(int setting);
    void SetAutoBattleGet_CraftingMaterial();
    void ClickAutoBattleGet_CraftingMaterial(int setting);
    void SetAutoBattleGet_UpgradeMaterial();
    void ClickAutoBattleGet_UpgradeMaterial(int setting);
    void SetAutoBattleGet_ConsumItem();
    void ClickAutoBattleGet_ConsumItem(int setting);
    void SetAutoBattleGet_EtcItem();
    void ClickAutoBattleGet_EtcItem(int setting);
    void SetAutoBattleGet_DogamItem();
    void ClickAutoBattleGet_DogamItem(int setting);
    void SetAutoBattleGet_AutoGetItemRangeLimit();
    void ClickAutoBattleGet_AutoGetItemRangeLimit(int setting);
    // Dismantling items automatically needs a subscription. Without one, all choices for it are cleared and saved.
    void SetAutoBattleGet_AutoDecomposition();
    void ClickAutoBattleGet_AutoDecomposition(int setting); // setting: an OnOffButton
    void OpenAutoDecompositionUI();

    List<Ref<Text>> Text_SubTab;
    List<Ref<SceneObject>> SubTab, SubCon, SubTabSelected; // in the order of SubTabs

    // --- Conveniences
    Buttons Button_MannerMode, Button_AutoBattleRange, Button_MiniMapRange, Button_HpPotionAutoUse,
        Button_MpPotionAutoUse, Button_Hp_Bar_Show_Or_Hide, Button_Hide_Quest_Arrow, Button_AutoSavingMode,
        Button_SavingModeCancelWhenHit, Button_JoystickUse, Button_TouchMove, Button_BroadCast_PickUpItem,
        Button_VillageBuff, Button_SystemMsg, Button_AutoPartyInvite_Approval, Button_AutoPartyInvite_Reject,
        Button_OtherPlayerSuho_Show, Button_AutoPK, Button_KeyGuideEnable;
    Ref<Slider> Slider_HpPotion, Slider_MpPotion, Slider_HitAlarm_Reapeat_Time;
    Ref<Text> Text_HpPotion, Text_MpPotion, Text_HitAlarm_Reapeat_Time_Value;
    Ref<Image> Button_HitAlarm_Reapeat, Button_HitAlarm_Off; // buttons for the alarm's sound
    Ref<Text> Text_HitAlarm_Reapeat;
    Ref<SceneObject> ListItem_OtherPlayerSuho_Show;
    Ref<UICon_Confirm_AutoGemSynthesis> autoGemSynthesis;
    List<Ref<SceneObject>> Button_GachaResult_ManualOpenGradeLimit; // mark the chosen value

    // --- The automatic search
    Buttons Button_AutoSearch, Button_AutoSearchTerm, Button_PCTargetSet, Button_HigherNpcTargetSet,
        Button_NormalNpcTargetSet, Button_AutoBattleGet_NpcSearchRange;
    List<Ref<SceneObject>> Check_PCTargetSet, Check_HigherNpcTargetSet, Check_NormalNpcTargetSet;
    List<Ref<ListItem_Setting_Targeting>> ListItem_Setting_Targeting_;

    // --- Picking up
    Buttons Button_WeightLimit, Button_ManualGet_GradeLimit, Button_AutoBattleGet_ItemPriority,
        Button_AutoBattleGet_EquipItem_GradeLimit, Button_AutoBattleGet_Potion, Button_AutoBattleGet_CraftingMaterial,
        Button_AutoBattleGet_UpgradeMaterial, Button_AutoBattleGet_ConsumItem, Button_AutoBattleGet_EtcItem,
        Button_AutoBattleGet_DogamItem, Button_AutoBattleGet_AutoDecompositionItem,
        Button_AutoBattleGet_AutoGetItemRange;

private:
    void CompleteTutorialStep();
    struct Targets { // one TargetKind
        SettingField IsSought;
        List<SettingField> Filters;
        const Buttons& Switch;
        const List<Ref<SceneObject>>& Marks; // the ticks of its filters
    };
    Targets TargetsOf(TargetKind kind) const;
    // Show the stored value:
    void ShowKind(TargetKind kind);
    void ShowFilter(TargetKind kind, int arr);
    // Store a new value first:
    void ChooseKind(TargetKind kind, int setting);
    void TurnFilter(TargetKind kind, int arr);
};
