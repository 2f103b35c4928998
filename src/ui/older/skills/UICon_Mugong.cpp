/*
 * Lists the learned skills of one tab and hands the pressed one to a panel with its details.
 * ClickMainTap collects the tab's skills in List_SkillIndex, and SetListItem fills each row by its
 * place in that list, so the list has to be complete before the rows are drawn. Skills that have
 * been listed are also gathered in List_CheckedSkill, whose badges Close clears. Handlers
 * registered at the top keep an open window up to date when skills or quick slots change.
 */
#include "ui/older/skills/UICon_Mugong.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/state/NewSkills.h"
#include "game/texts/SkillText.h"
#include "protocol/Items.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/older/skills/MugongCon_SkillInfo.h"
#include "ui/skills/ListItem_Skill.h"
#include "ui/skills/SkillPlaces.h"

COMPONENT(UICon_Mugong, UICon,
          FIELDS(Text_Title, InfinitScroll, _MugongCon_SkillInfo, Text_MainTap, Text_MainTap_Badge, Color_Gauge_Nomar,
                 Color_Gauge_Full, Smothss, ColorLerpDuration),
          ACTIONS(ClickMainTap, Close))

using Kind = enum_UICon;

// The array is there for its initialisers, which register the handlers. Skills only redraws the
// present rows; SkillList also collects the tab's skills anew.
static const bool mugongRefreshes[] = {
    WindowKinds::RefreshesWith<UICon_Mugong>(Refresh::Skills, Kind::UICon_Mugong,
                                             [](UICon_Mugong& window) { window.UpdateInfo(false); }),
    WindowKinds::RefreshesWith<UICon_Mugong>(Refresh::SkillList, Kind::UICon_Mugong,
                                             [](UICon_Mugong& window) { window.UpdateInfo(true); }),
};

// Only a packet that empties a slot leads to a redraw here, and only while the window is open.
static const int emptiedPlaceShows = QuickSlotUIContainer::SlotChanged.Add([](const SP_QuickSlot& packet, bool) {
    const auto window = Opened<UICon_Mugong>(Kind::UICon_Mugong);
    if (window && packet.type == ToInt(CP_QuickSlot_Type::Delete)) window->UpdateInfo(false);
});

// Each tab has the skills of a SkillColumn; below 0 for those that none has.
static int TabOf(const _TextData_SKillInfo_New& row) {
    const std::optional<SkillColumn> column = SkillPlaces::ColumnOf(row._SkillDetailType);
    // ClickMainTap refuses numbers below 0, so a skill with -1 is listed in no tab.
    return column ? ToInt(*column) : -1;
}

// --- Opening and closing

void UICon_Mugong::Open() {
    // The first call goes on to InitUI even if the object is already active; later calls close a
    // visible window.
    if (_bIsInit && Object().ActiveSelf()) return Close();
    if (!std::exchange(_bIsInit, true)) InitUI();
    UICon::Open();
    WriteText(Text_Title, HeldSkills::Title());
    ShowTabBadges();
    ClickMainTap(ToInt(SkillColumn::Attacks));
    _MugongCon_SkillInfo->UpdateInfo();
}
void UICon_Mugong::Close() {
    // A call on a hidden window leaves the badges alone. Emptying the list lets the next opening
    // start its own count of seen skills.
    if (Object().ActiveSelf()) {
        NewSkills::ClearList_SkillBadge(List_CheckedSkill);
        List_CheckedSkill.Clear();
    }
    _MugongCon_SkillInfo->Close();
    UICon::Close();
}
void UICon_Mugong::UpdateInfo(bool NeedReSetListItem) {
    // Comes before the refresh, so that the rows are drawn from the new list.
    if (NeedReSetListItem) ClickMainTap(MainTap);
    InfinitScroll->RefreshListItem(true);
    _MugongCon_SkillInfo->UpdateInfo();
}
void UICon_Mugong::ShowTabBadges() {
    SkillPlaces::ShowTabDots(Text_MainTap_Badge, TabOf);
}

// --- The list

void UICon_Mugong::ClickMainTap(int _Maintap) {
    if (_Maintap < 0 || _Maintap > ToInt(SkillColumn::Others)) return;
    MainTap = _Maintap;
    List_SkillIndex.Clear();
    for (int skill : Game().holdSkill.Keys()) {
        const _TextData_SKillInfo_New* row = HeldSkills::Row(skill);
        if (!row || TabOf(*row) != _Maintap) continue;
        List_SkillIndex.Add(skill);
        // A skill counts as seen once its tab is shown, even if its row isn't scrolled into view.
        // The test avoids a second entry when the player returns to the tab.
        if (!List_CheckedSkill.Contains(skill)) List_CheckedSkill.Add(skill);
    }
    PaintTabs(Text_MainTap, List<Ref<SceneObject>>(), _Maintap);
    InfinitScroll->ScrollListSet(List_SkillIndex.Count());
    _MugongCon_SkillInfo->Close(); // no skill of this tab is chosen yet
    _MugongCon_SkillInfo->Update_QuickSlotPreSetChange();
}

void UICon_Mugong::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    ListItem_Skill& row = *listItem.As<ListItem_Skill>();
    // A place beyond the end of the list is looked up as skill 0.
    const int skill = List_SkillIndex.Has(listArr) ? List_SkillIndex[listArr] : 0;
    const std::shared_ptr<SkillData> held = HeldSkills::Find(skill);
    const _TextData_SKillInfo_New* info = HeldSkills::Row(skill);
    // From here on held is used without a test, so a row from HeldSkills::Row has to mean that
    // Find has the skill too.
    if (!info) return row.ToNull();
    row.TextSkillName->SetText(SkillText(info->Skill_Name, held->iSkillLevel, HeldSkills::AddedLevels(skill)));
    row.SetSkill(skill, held->iSkillLevel);
    row.ListArr = listArr;
    for (const Ref<SceneObject>& part : {row._Obj_NonHasSkill, row._Obj_MaxLevel}) ShowPart(part, false);
    ShowPart(row.TextSkillExplain, false);
    ShowPart(row._Slider_Exp, HeldSkills::Training(skill) != nullptr);
    if (row._Slider_Exp) row._Slider_Exp->SetValue(HeldSkills::StageDone(skill));
    // The other branch is needed because a row can be filled again for another skill while its
    // gauge still pulses.
    if (held->iSkillExp >= 1)
        row.ColorCor(Color_Gauge_Nomar, Color_Gauge_Full, Smothss, ColorLerpDuration);
    else
        row.StopLerpColor();
    row.SetBadge();
    // The selection goes by skill and not by place, since places change with the tab.
    selection.Bound(skill, listItem);
}

void UICon_Mugong::ClickListItem(const Ref<SceneObject>& listItem) {
    // Set before Select_ListItem, which reads it. An empty list gives 0, so no skill is chosen.
    Selected_SkillID = List_SkillIndex.Empty() ? 0 : listItem->GetComponent<ListItem_Skill>()->DataKey;
    Select_ListItem(listItem);
    _MugongCon_SkillInfo->ClickSkillListItem(Selected_SkillID);
}
void UICon_Mugong::Select_ListItem(const Ref<SceneObject>& listItem) {
    if (listItem)
        selection.Choose(Selected_SkillID, listItem->GetComponent<ListItem>());
    else
        selection.Clear();
}

void UICon_Mugong::BadGeUpdate(SkillNews what, int SkillIndex) {
    ShowTabBadges();
    // Any news can change the dots of the tabs, but only a newly learned skill gets one on its
    // row. If no row shows it now, SetListItem sets the badge when one does.
    if (what != SkillNews::Learned) return;
    for (const Ref<ListItem>& row : InfinitScroll->list_ListItem)
        if (const auto skill = row.As<ListItem_Skill>(); skill->SkillIndex == SkillIndex)
            return ShowPart(skill->_image_Badge, true);
}
