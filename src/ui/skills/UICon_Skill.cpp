/*
 * Lists the held skills of one type, tells about the chosen one and lights the places that can
 * take it. A tab press reads List_SkillIndex anew, has the scroll list fill its rows through
 * SetListItem and then clicks the first row. That click sets Selected_SkillID, from which the text
 * lines and the open places are derived. A press on a place is passed on only if it is among those
 * open places. Refreshes of skills and of items come in through handlers registered at start-up
 * and redraw the window without changing the chosen skill.
 */
#include "ui/skills/UICon_Skill.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/state/NewSkills.h"
#include "game/texts/CountTexts.h"
#include "game/texts/SkillText.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/skills/ListItem_Skill.h"
#include "ui/skills/SkillPlaces.h"

COMPONENT(UICon_Skill, UICon,
          FIELDS(Text_Title, InfinitScroll, ItemIcon_NewSkill, TextSkillName, ArrayTextSkillInfoIndex,
                 ArrayTextSkillInfoValue, _ArraySkillICon, Text_PassiveEffect, SelectAbleEffect, Text_MainTap,
                 Text_MainTap_Badge),
          ACTIONS(Close, ClickMainTap, ClickPresetListItem))

using Kind = enum_UICon;

// Changed skills redraw the list, the lines and the places. Changed items redraw only the lines
// about the chosen skill. The array is there to run the registrations while statics are set up.
static const bool skillRefreshes[] = {
    WindowKinds::RefreshesWith<UICon_Skill>({Refresh::Skills, Refresh::SkillList}, Kind::UICon_Skill,
                                            [](UICon_Skill& window) { window.UpdateInfo(); }),
    WindowKinds::RefreshesWith<UICon_Skill>(Refresh::Items, Kind::UICon_Skill,
                                            [](UICon_Skill& window) { window.SetSkillInfo(); }),
};

// --- Its life

void UICon_Skill::Open() {
    UICon::Open();
    WriteText(Text_Title, HeldSkills::Title() + Words("UICon_Skill.Open.Places"));
    ShowTabBadges();
    ShowPlaces();
    // Comes last, since it also clicks the first row and so fills the lines and the marks on the
    // places shown above.
    ClickMainTap(ToInt(SkillType_New::Attack));
}

void UICon_Skill::Close() {
    // The new-skill badges count as seen once the open window closes. A call on a window that is
    // already inactive leaves them alone, so the question must come before the base class closes
    // it.
    if (Object().ActiveSelf()) NewSkills::ClearList_SkillBadge();
    UICon::Close();
}

void UICon_Skill::ShowTabBadges() {
    // Each skill's type is the number of its tab. Passive skills have no tab in this window, and
    // -1 keeps them from lighting one.
    SkillPlaces::ShowTabDots(Text_MainTap_Badge, [](const _TextData_SKillInfo_New& row) {
        constexpr int NoTab = -1;
        return row._SkillDetailType == SkillType_New::Passive ? NoTab : ToInt(row._SkillDetailType);
    });
}

// Keeps the tab and the chosen skill, unlike ClickMainTap. ReadList must run before the refill,
// which needs the new count and whose rows are filled from List_SkillIndex.
void UICon_Skill::UpdateInfo() {
    ShowPlaces();
    ReadList();
    InfinitScroll->RefillInPlace(List_SkillIndex.Count());
    SetSkillInfo();
    MarkPlaces();
}

// --- The list

void UICon_Skill::ReadList() {
    // Takes the held skills whose type equals MainTap. A held skill without a table row is left
    // out, since its type can't be told.
    List_SkillIndex.Clear();
    for (int skill : Game().holdSkill.Keys())
        if (const _TextData_SKillInfo_New* row = HeldSkills::Row(skill); row && ToInt(row->_SkillDetailType) == MainTap)
            List_SkillIndex.Add(skill);
}
// MainTap must be set before ReadList, which filters by it, and the rows must be laid out before
// the first is clicked. An empty list is clicked too: ClickListItem then clears the selection and
// the lines.
void UICon_Skill::ClickMainTap(int _Maintap) {
    MainTap = _Maintap;
    ReadList();
    PaintTabs(Text_MainTap, List<Ref<SceneObject>>(), _Maintap);
    InfinitScroll->ScrollListSet(List_SkillIndex.Count());
    ClickListItem(&InfinitScroll->list_ListItem[0]->Object());
}

// Fills one row of the list. A listArr past the end of the list gives skill 0, which like any
// skill without a table row ends in an empty row.
void UICon_Skill::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    ListItem_Skill& row = *listItem.As<ListItem_Skill>();
    const int skill = List_SkillIndex.Has(listArr) ? List_SkillIndex[listArr] : 0;
    const _TextData_SKillInfo_New* info = HeldSkills::Row(skill);
    if (!info) return row.ToNull();
    row.SetSkill(skill, HeldSkills::Find(skill)->iSkillLevel);
    row.TextSkillName->SetText(SkillText(info->Skill_Name, row.SkillLevel, HeldSkills::AddedLevels(skill)));
    WriteText(row.TextSkillExplain, Words("UI.SKILL.SUMMARY." + ToText(skill)));
    row.ListArr = listArr;
    // The training window uses the same kind of row and shows its progress on this slider; here
    // there is none to show.
    ShowPart(row._Slider_Exp, false);
    row.SetBadge();
    // Tells the selection which row stands for this skill now, so that its mark follows the skill
    // and not the row.
    selection.Bound(skill, listItem);
}

// Any news redraws the dots on the tabs, but only a learned skill gets a badge on its row. If no
// row shows the skill at present, nothing is marked here, and SetBadge does it when the row is
// filled.
void UICon_Skill::BadGeUpdate(SkillNews what, int SkillIndex) {
    ShowTabBadges();
    if (what != SkillNews::Learned) return;
    for (const Ref<ListItem>& row : InfinitScroll->list_ListItem)
        if (row.As<ListItem_Skill>()->SkillIndex == SkillIndex)
            return ShowPart(row.As<ListItem_Skill>()->_image_Badge, true);
}

void UICon_Skill::ClickListItem(const Ref<SceneObject>& listItem) {
    const Ref<ListItem_Skill> row = listItem->GetComponent<ListItem_Skill>();
    // With an empty list the clicked row may still carry the index of a former skill, so 0 is
    // taken instead. SetSkillInfo and MarkPlaces then hide what they showed.
    Selected_SkillID = List_SkillIndex.Empty() ? 0 : row->SkillIndex;
    if (List_SkillIndex.Empty())
        selection.Clear();
    else
        selection.Choose(Selected_SkillID, row);
    SetSkillInfo();
    MarkPlaces();
}

// --- About the chosen skill. Each number belongs to the name of its line: UI.MUGONG.BASIC.WORD1 and so on.

enum class UICon_Skill::Line {
    Level = 1,
    Upgrade = 2,
    Type = 3,
    Job = 4,
    CoolTime = 6,
    ManaCost = 7,
    Range = 8,
    Effect = 9
};

static std::string NameOf(int line) {
    return Words("UI.MUGONG.BASIC.WORD" + std::to_string(line));
}

// The values come from the table row of the held skill. Without a row the text stays empty.
std::string UICon_Skill::ValueOf(Line line, const SkillData& held) {
    const int skill = held.iSkillIndex;
    const _TextData_SKillInfo_New* row = HeldSkills::Row(skill);
    if (!row) return {};
    switch (line) {
    case Line::Level: return SkillLevelText(held.iSkillLevel);
    case Line::Upgrade: return NameOf(ToInt(line)); // has no value of its own
    case Line::Type: return TextDataHolder::GetTextData_SKillInfo().GetSkillType(skill);
    case Line::Job: return TextDataHolder::GetTextData_SKillInfo().GetSkillJob(skill);
    case Line::CoolTime: return CoolTimeText(row->PauseMs());
    case Line::ManaCost: return EnergyText(row->NeedMP());
    case Line::Range: return RangeText(*row);
    case Line::Effect:
        return WithoutEmptyDecimals(TextDataHolder::GetTextData_SKillInfo().GetSkillEffecive(skill, held.iSkillLevel));
    }
    return {};
}

// A line holds two boxes, one for the name and one for the value, and each box holds a text.
void UICon_Skill::ShowLine(int line, bool on) {
    ShowPart(ArrayTextSkillInfoIndex[line]->Object().Parent()->Parent(), on);
}

// Hides all lines and the name first, so that each early return leaves a panel without remains of
// the previous skill. The name comes from the row of level 1, the type from the raised row.
void UICon_Skill::SetSkillInfo() {
    using enum Line;
    // Which lines a type shows, in their order from the top. Attack fills eight lines; Berserk
    // fills four, and the boxes from index 4 on stay hidden. A type without an entry, such as
    // Passive, shows only name and icon.
    static const std::map<SkillType_New, List<Line>> lines{
        {SkillType_New::Berserk, {Level, Upgrade, Type, Effect}},
        {SkillType_New::Attack, {Level, Upgrade, Type, Job, CoolTime, ManaCost, Range, Effect}},
        {SkillType_New::Special, {Level, Upgrade, Type, ManaCost, CoolTime, Effect}},
        {SkillType_New::ETC, {Level, Upgrade, Type, Effect}}};

    for (int i = 0; i < ArrayTextSkillInfoIndex.Count(); ++i) ShowLine(i, false);
    ShowPart(TextSkillName, false);
    ItemIcon_NewSkill->SetDirectly("", 0, AtlasType::BundleUIAtlas);
    const std::shared_ptr<SkillData> held = HeldSkills::Find(Selected_SkillID);
    const _TextData_SKillInfo_New* first =
        TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(Selected_SkillID, 1);
    const _TextData_SKillInfo_New* raised = HeldSkills::RaisedRow(Selected_SkillID);
    if (!held || !first || !raised) return;
    ShowPart(TextSkillName, true);
    TextSkillName->SetText(first->Skill_Name);
    ItemIcon_NewSkill->SetSkill(Selected_SkillID, 0);
    const auto told = lines.find(raised->_SkillDetailType);
    if (told == lines.end()) return;
    for (int i = 0; i < told->second.Count() && i < ArrayTextSkillInfoIndex.Count(); ++i) {
        ShowLine(i, true);
        ArrayTextSkillInfoIndex[i]->SetText(NameOf(ToInt(told->second[i])) + " : ");
        ArrayTextSkillInfoValue[i]->SetText(ValueOf(told->second[i], *held));
    }
}

// --- The places

void UICon_Skill::ShowPlaces() {
    for (int place = 0; place < _ArraySkillICon.Count(); ++place)
        SkillPlaces::ShowOn(*_ArraySkillICon[place], HeldSkills::OnPlace(place));
    for (int i = 0; i < Text_PassiveEffect.Count(); ++i) Text_PassiveEffect[i]->SetText(HeldSkills::GivenByPair(i));
}

// Collects the places for the chosen skill, passive ones first if it can be passive, and lays one
// frame on each. If open holds 4 and 9, frame 0 lies on icon 4, frame 1 on icon 9, and the other
// frames are hidden. Without a raised row or a column for its type, open stays empty and all
// frames go.
void UICon_Skill::MarkPlaces() {
    open.Clear();
    const _TextData_SKillInfo_New* raised = HeldSkills::RaisedRow(Selected_SkillID);
    if (const auto column = raised ? SkillPlaces::ColumnOf(raised->_SkillDetailType) : std::nullopt) {
        const SkillPlaces::InColumn places = SkillPlaces::PlacesOf(*column);
        if (HeldSkills::CanBePassive(Selected_SkillID)) open.AddRange(places.Passive);
        open.AddRange(places.Active);
    }
    for (int i = 0; i < SelectAbleEffect.Count(); ++i) {
        if (open.Has(i) && _ArraySkillICon.Has(open[i]))
            LayFrame(*SelectAbleEffect[i], _ArraySkillICon[open[i]]->Object(), {0, 0});
        else
            ShowPart(SelectAbleEffect[i], false);
    }
}

// Relies on open, so MarkPlaces must have run for the present Selected_SkillID. A press on an
// unlit place does nothing.
void UICon_Skill::ClickPresetListItem(int place) {
    if (open.Contains(place)) SkillPlaces::PressPlace(Selected_SkillID, place);
}
