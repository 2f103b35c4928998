// The automatic search for targets, and the order in which automatic hunting attacks them.
#include "ui/settings/SettingCon_Control.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/Hunting.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/settings/ListItem_Setting_Targeting.h"

// Joins the setting, filters, buttons and ticks of one kind, so that the methods below work for
// all three. A filter's place in the list is its number and must match the place of its tick: for
// Players, number 2 is Search_PC_AlertTarget. Switch and Marks are references to this object's own
// lists, so the result must not outlive it.
SettingCon_Control::Targets SettingCon_Control::TargetsOf(TargetKind kind) const {
    using S = Settings;
    switch (kind) {
    case Players:
        return {S::Search_PCTarget,
                {S::Search_PC_Kwangsal, S::Search_PC_AttackTarget, S::Search_PC_AlertTarget, S::Search_PC_MunpaMember,
                 S::Search_PC_AllianceMunpaMember, S::Search_PC_Guild, S::Search_PC_Normal},
                Button_PCTargetSet,
                Check_PCTargetSet};
    case HigherNpcs:
        return {S::Search_HigherNpcTarget,
                {S::Search_HigherNpc_AttackTarget, S::Search_HigherNpc_Boss, S::Search_HigherNpc_Elite},
                Button_HigherNpcTargetSet,
                Check_HigherNpcTargetSet};
    // Leaving the switch here gives the function a return on every path. A value outside the enum
    // would also end up with the normal NPCs, which is why CheckToggleBool checks its number
    // before the cast.
    case NormalNpcs: break;
    }
    return {S::Search_NormalNpcTarget,
            {S::Search_NormalNpc_AttackTarget, S::Search_NormalNpc_Quest, S::Search_NormalNpc_FirstAttack,
             S::Search_NormalNpc_Normal},
            Button_NormalNpcTargetSet,
            Check_NormalNpcTargetSet};
}

void SettingCon_Control::SetSearch() {
    ShowPart(SubCon[SearchTab], true);
    SetAutoSearch();
    SetAutoSearchTerm();
    SetPCTargetSet();
    // The number of ticks decides how many filters are shown. ShowFilter uses the same number for
    // ticks and filters, so the layout must not have more ticks than TargetsOf lists filters: 7
    // for players, 3 for higher and 4 for normal NPCs.
    for (int i = 0; i < Check_PCTargetSet.Count(); ++i) SetPCTargetSet_CheckBox(i);
    SetHigherNpcTargetSet();
    for (int i = 0; i < Check_HigherNpcTargetSet.Count(); ++i) SetHigherNpcTargetSet_CheckBox(i);
    SetNormalNpcTargetSet();
    for (int i = 0; i < Check_NormalNpcTargetSet.Count(); ++i) SetNormalNpcTargetSet_CheckBox(i);
    SetNPCSearchRange();
}

void SettingCon_Control::SetAutoSearchTerm() {
    for (int i = 0; i < Button_AutoSearchTerm.Count(); ++i)
        Name(Button_AutoSearchTerm[i], DurationText(ReserchData::CheckTerm(static_cast<uint32_t>(i))));
    Show(Button_AutoSearchTerm, Settings::Search_AutoSearchTerm);
}

// --- For whom it searches

void SettingCon_Control::ShowKind(TargetKind kind) {
    const Targets shown = TargetsOf(kind);
    // Show lights the button and also returns the stored value; anything but 0 counts as searched
    // for. Ticks without a CanvasGroup above them are skipped when the rows are faded.
    const bool isSought = CheckBool(Show(shown.Switch, shown.IsSought));
    // While this kind isn't searched for, its filters have no effect and look pale.
    for (const Ref<SceneObject>& mark : shown.Marks)
        if (const Ref<CanvasGroup> row = mark->GetComponentInParent<CanvasGroup>()) row->SetAlpha(isSought ? 1 : 0.4f);
}
void SettingCon_Control::ChooseKind(TargetKind kind, int setting) {
    // The value must be written before ShowKind, which reads it back to light the button and to
    // fade or restore the filters.
    TargetsOf(kind).IsSought.Write(static_cast<uint32_t>(setting));
    ShowKind(kind);
}
void SettingCon_Control::ShowFilter(TargetKind kind, int arr) {
    const Targets shown = TargetsOf(kind);
    ShowPart(shown.Marks[arr], shown.Filters[arr].IsOn());
}
void SettingCon_Control::TurnFilter(TargetKind kind, int arr) {
    // The new value is the opposite of what the tick shows, not of what is stored. A visible tick
    // gives false, which is stored, and ShowFilter then hides the tick. ShowFilter must therefore
    // have run for this tick before the first press.
    CheckToggleBool(kind, arr, !TargetsOf(kind).Marks[arr]->ActiveSelf());
    ShowFilter(kind, arr);
}
void SettingCon_Control::CheckToggleBool(int type, int arr, bool btemp) {
    if (type < Players || type > NormalNpcs) return;
    const List<SettingField> filters = TargetsOf(static_cast<TargetKind>(type)).Filters;
    // A number without a filter is ignored: type 1 with arr 3 stores nothing, since the higher
    // NPCs have filters 0 to 2.
    if (filters.Has(arr)) filters[arr].Write(btemp);
}

void SettingCon_Control::SetNPCSearchRange() {
    const List<int>& ranges = TextDataHolder::GetTextData_Define().List_NPCSearch_AreaValue;
    for (int i = 0; i < Button_AutoBattleGet_NpcSearchRange.Count(); ++i) {
        // A button beyond the end of the table is treated like an entry of 0 and gets the words
        // for no range instead of a distance.
        const int range = ranges.Has(i) ? ranges[i] : 0;
        Name(Button_AutoBattleGet_NpcSearchRange[i],
             range == 0 ? Words("UI.SETTING.SEARCH.RANGE_NONE") : MetresText(range, 0));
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
    // A copy is sorted, so the list of the layout keeps its order. Rows A, B and C with stored
    // orders 2, 0 and 1 are moved as B, C, A. The sort is stable, so rows with equal orders stay
    // as they are in the list.
    std::stable_sort(rows.begin(), rows.end(),
                     [](const auto& one, const auto& other) { return one->StoredOrder() < other->StoredOrder(); });
    for (const Ref<ListItem_Setting_Targeting>& row : rows) row->SetBattleTargeting(false);
}
void SettingCon_Control::SaveBattleTargetingOrder() {
    for (const Ref<ListItem_Setting_Targeting>& row : ListItem_Setting_Targeting_) row->SaveOrder();
}
