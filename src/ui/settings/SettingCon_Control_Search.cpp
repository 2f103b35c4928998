// The automatic search for targets, and the order in which automatic hunting attacks them.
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

SettingCon_Control::Targets SettingCon_Control::TargetsOf(TargetKind kind) const {
    switch (kind) {
    case Players: return {Button_PCTargetSet, Check_PCTargetSet};
    case HigherNpcs: return {Button_HigherNpcTargetSet, Check_HigherNpcTargetSet};
    case NormalNpcs: break;
    }
    return {Button_NormalNpcTargetSet, Check_NormalNpcTargetSet};
}

void SettingCon_Control::SetSearch() {
    ShowPart(SubCon[SearchTab], true);
    SetAutoSearch();
    SetAutoSearchTerm();
    for (const TargetKind kind : {Players, HigherNpcs, NormalNpcs}) {
        ShowKind(kind);
        for (int i = 0; i < TargetsOf(kind).Marks.Count(); ++i) ShowFilter(kind, i);
    }
    SetNPCSearchRange();
}

int SettingCon_Control::CheckTerm(uint32_t unit) {
    const auto& seconds = Settings::SecondsBetweenSearches;
    return seconds[unit < std::size(seconds) ? unit : 0];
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

// --- For whom it searches

void SettingCon_Control::ShowKind(TargetKind kind) {
    const Targets shown = TargetsOf(kind);
    const ReserchData::Kind& sought = ReserchData::Kinds[kind];
    const bool isSought = CheckBool(Show(shown.Switch, sought.Switch));
    (*Game()._ReserchData).*sought.IsSought = isSought;
    // While this kind isn't searched for, its filters have no effect and look pale.
    for (const Ref<SceneObject>& mark : shown.Marks)
        if (const Ref<CanvasGroup> row = mark->GetComponentInParent<CanvasGroup>()) row->SetAlpha(isSought ? 1 : 0.4f);
}
void SettingCon_Control::ChooseKind(TargetKind kind, int setting) {
    ReserchData::Kinds[kind].Switch.Write(static_cast<uint32_t>(setting));
    ShowKind(kind);
}
void SettingCon_Control::ShowFilter(TargetKind kind, int arr) {
    const bool isOn = ReserchData::Kinds[kind].SettingOf(arr).IsOn();
    CheckToggleBool(kind, arr, isOn);
    ShowPart(TargetsOf(kind).Marks[arr], isOn);
}
void SettingCon_Control::TurnFilter(TargetKind kind, int arr) {
    ReserchData::Kinds[kind].SettingOf(arr).Write(!TargetsOf(kind).Marks[arr]->ActiveSelf());
    ShowFilter(kind, arr);
}
void SettingCon_Control::CheckToggleBool(int type, int arr, bool btemp) {
    if (type < Players || type > NormalNpcs) return;
    const auto& filters = ReserchData::Kinds[type].Filters;
    if (filters.Has(arr)) (*Game()._ReserchData).*filters[arr] = btemp;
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

// --- The order in which automatic hunting attacks

void SettingCon_Control::SetBattleTargeting() {
    ShowPart(SubCon[TargetsTab], true);
    // The rows are moved in the order of their places, since moving one shifts those behind it.
    List<Ref<ListItem_Setting_Targeting>> rows = ListItem_Setting_Targeting_;
    std::stable_sort(rows.begin(), rows.end(),
                     [](const auto& one, const auto& other) { return one->StoredOrder() < other->StoredOrder(); });
    for (const Ref<ListItem_Setting_Targeting>& row : rows) row->SetBattleTargeting(false);
}
void SettingCon_Control::SaveBattleTargetingOrder() {
    for (const Ref<ListItem_Setting_Targeting>& row : ListItem_Setting_Targeting_) row->SaveOrder();
}
