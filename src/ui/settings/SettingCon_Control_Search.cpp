// The search for targets beside the hunt, and the order in which hunting attacks them.
#include "ui/settings/SettingCon_Control.h"

#include "engine/Numbers.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Hunting.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/settings/ListItem_Setting_Targeting.h"

namespace {
// Filters of whom isn't looked for count for nothing.
void FadeFilters(const List<Ref<SceneObject>>& marks, bool count) {
    for (const Ref<SceneObject>& mark : marks)
        if (const Ref<CanvasGroup> row = mark->GetComponentInParent<CanvasGroup>()) row->SetAlpha(count ? 1 : 0.4f);
}

SettingField FilterAt(const SettingField& first, int place) {
    return {first.Word, first.First + place, 1};
}
} // namespace

void SettingCon_Control::SetSearch() {
    ShowPart(SubCon[SearchTab], true);
    SetAutoSearch();
    SetAutoSearchTerm();
    SetPCTargetSet();
    for (int i = 0; i < Check_PCTargetSet.Count(); ++i) SetPCTargetSet_CheckBox(i);
    SetHigherNpcTargetSet();
    for (int i = 0; i < Check_HigherNpcTargetSet.Count(); ++i) SetHigherNpcTargetSet_CheckBox(i);
    SetNormalNpcTargetSet();
    for (int i = 0; i < Check_NormalNpcTargetSet.Count(); ++i) SetNormalNpcTargetSet_CheckBox(i);
    SetNPCSearchRange();
}

int SettingCon_Control::CheckTerm(uint32_t unit) {
    constexpr int Seconds[]{3, 5, 10, 15}; // by the setting's value
    return Seconds[unit < std::size(Seconds) ? unit : 0];
}

void SettingCon_Control::SetAutoSearch() {
    Game()._ReserchData->AR_Active = CheckBool(Show(Button_AutoSearch, Settings::Search_AutoSearch));
}
void SettingCon_Control::ClickAutoSearch(int setting) {
    Settings::Search_AutoSearch.Write(static_cast<uint32_t>(setting));
    SetAutoSearch();
}
void SettingCon_Control::SetAutoSearchTerm() {
    Game()._ReserchData->AR_Time = CheckTerm(Show(Button_AutoSearchTerm, Settings::Search_AutoSearchTerm));
}
void SettingCon_Control::ClickAutoSearchTerm(int setting) {
    Settings::Search_AutoSearchTerm.Write(static_cast<uint32_t>(setting));
    SetAutoSearchTerm();
}

void SettingCon_Control::SetPCTargetSet() {
    const bool isSought = CheckBool(Show(Button_PCTargetSet, Settings::Search_PCTarget));
    Game()._ReserchData->AR_Player_Active = isSought;
    FadeFilters(Check_PCTargetSet, isSought);
}
void SettingCon_Control::ClickPCTargetSet(int setting) {
    Settings::Search_PCTarget.Write(static_cast<uint32_t>(setting));
    SetPCTargetSet();
}
void SettingCon_Control::SetHigherNpcTargetSet() {
    const bool isSought = CheckBool(Show(Button_HigherNpcTargetSet, Settings::Search_HigherNpcTarget));
    Game()._ReserchData->AR_HighNpc_Active = isSought;
    FadeFilters(Check_HigherNpcTargetSet, isSought);
}
void SettingCon_Control::ClickHigherNpcTargetSet(int setting) {
    Settings::Search_HigherNpcTarget.Write(static_cast<uint32_t>(setting));
    SetHigherNpcTargetSet();
}
void SettingCon_Control::SetNormalNpcTargetSet() {
    const bool isSought = CheckBool(Show(Button_NormalNpcTargetSet, Settings::Search_NormalNpcTarget));
    Game()._ReserchData->AR_NormalNpc_Active = isSought;
    FadeFilters(Check_NormalNpcTargetSet, isSought);
}
void SettingCon_Control::ClickNormalNpcTargetSet(int setting) {
    Settings::Search_NormalNpcTarget.Write(static_cast<uint32_t>(setting));
    SetNormalNpcTargetSet();
}

// --- The filters

void SettingCon_Control::ShowFilter(const List<Ref<SceneObject>>& marks, const SettingField& first, int type, int arr) {
    const bool isOn = FilterAt(first, arr).IsOn();
    CheckToggleBool(type, arr, isOn);
    ShowPart(marks[arr], isOn);
}
void SettingCon_Control::TurnFilter(const List<Ref<SceneObject>>& marks, const SettingField& first, int arr) {
    FilterAt(first, arr).Write(!marks[arr]->ActiveSelf());
}
void SettingCon_Control::SetPCTargetSet_CheckBox(int arr) {
    ShowFilter(Check_PCTargetSet, Settings::Search_PC_Kwangsal, Players, arr);
}
void SettingCon_Control::ClickPCTargetSet_CheckBox(int arr) {
    TurnFilter(Check_PCTargetSet, Settings::Search_PC_Kwangsal, arr);
    SetPCTargetSet_CheckBox(arr);
}
void SettingCon_Control::SetHigherNpcTargetSet_CheckBox(int arr) {
    ShowFilter(Check_HigherNpcTargetSet, Settings::Search_HigherNpc_AttackTarget, HigherNpcs, arr);
}
void SettingCon_Control::ClickHigherNpcTargetSet_CheckBox(int arr) {
    TurnFilter(Check_HigherNpcTargetSet, Settings::Search_HigherNpc_AttackTarget, arr);
    SetHigherNpcTargetSet_CheckBox(arr);
}
void SettingCon_Control::SetNormalNpcTargetSet_CheckBox(int arr) {
    ShowFilter(Check_NormalNpcTargetSet, Settings::Search_NormalNpc_AttackTarget, NormalNpcs, arr);
}
void SettingCon_Control::ClickNormalNpcTargetSet_CheckBox(int arr) {
    TurnFilter(Check_NormalNpcTargetSet, Settings::Search_NormalNpc_AttackTarget, arr);
    SetNormalNpcTargetSet_CheckBox(arr);
}

void SettingCon_Control::CheckToggleBool(int type, int arr, bool btemp) {
    using Data = ReserchData;
    constexpr int Most = 7; // of players; the others have fewer
    static constexpr bool Data::*filters[][Most] = {
        {&Data::AR_Player_Kwangsal, &Data::AR_Player_AttackTarget, &Data::AR_Player_AlertTarget,
         &Data::AR_Player_MunpaMember, &Data::AR_Player_AllianceMunpaMember, &Data::AR_Player_Guild,
         &Data::AR_Player_Normal},
        {&Data::AR_HighNpc_AttackTarget, &Data::AR_HighNpc_Boss, &Data::AR_HighNpc_Elite},
        {&Data::AR_NormalNpc_AttackTarget, &Data::AR_NormalNpc_Quest, &Data::AR_NormalNpc_FirstAttack,
         &Data::AR_NormalNpc_Normal}};
    if (type < Players || type > NormalNpcs || arr < 0 || arr >= Most || !filters[type][arr]) return;
    (*Game()._ReserchData).*filters[type][arr] = btemp;
}

void SettingCon_Control::SetNPCSearchRange() {
    const List<int>& ranges = TextDataHolder::GetTextData_Define().List_NPCSearch_AreaValue;
    for (int i = 0; i < Button_AutoBattleGet_NpcSearchRange.Count(); ++i) {
        const int range = ranges.Has(i) ? ranges[i] : 0;
        const Ref<SceneObject> label = Button_AutoBattleGet_NpcSearchRange[i]->Object().FindChild("Text");
        label->GetComponent<Text>()->SetText(range == 0 ? GameMain::GetTranslationFile("UI.SETTING.SEARCH.RANGE_NONE")
                                                        : ToText(range) + "m");
    }
    Show(Button_AutoBattleGet_NpcSearchRange, Settings::Search_NPCSearchRange);
}
void SettingCon_Control::ClickNPCSearchRange(int setting) {
    Choose(Button_AutoBattleGet_NpcSearchRange, Settings::Search_NPCSearchRange, setting);
}

// --- Whom hunting attacks first

void SettingCon_Control::SetBattleTargeting() {
    ShowPart(SubCon[TargetsTab], true);
    // From the first place on: a row that takes its place moves only those behind it.
    List<Ref<ListItem_Setting_Targeting>> rows = ListItem_Setting_Targeting_;
    std::stable_sort(rows.begin(), rows.end(),
                     [](const auto& one, const auto& other) { return one->StoredOrder() < other->StoredOrder(); });
    for (const Ref<ListItem_Setting_Targeting>& row : rows) row->SetBattleTargeting(false);
}
void SettingCon_Control::SaveBattleTargetingOrder() {
    for (const Ref<ListItem_Setting_Targeting>& row : ListItem_Setting_Targeting_) row->SaveOrder();
}
