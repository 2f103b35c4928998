// Which skills a tab lists, and what their rows show.
#include "ui/skills/UICon_Mugong_New.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/state/NewSkills.h"
#include "game/texts/SkillText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/skills/ListItem_Skill.h"
#include "ui/skills/MugongCon_SkillInfo_New.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using Row = _TextData_SKillInfo_New;
using Tab = enum_SkillTypeOrderTap;

// --- The list

std::optional<Tab> UICon_Mugong_New::TabOf(const Row& row) {
    // Tested before the base type, so that an awakening lands here even if its base type belongs
    // to another tab.
    if (row.IsAwakening()) return Tab::lightness_Skill;
    switch (row._SkillBaseType) {
    case SkillBaseType::Active: return Tab::Acive;
    case SkillBaseType::Special: return Tab::Special;
    case SkillBaseType::lightness_Skill: return Tab::lightness_Skill;
    case SkillBaseType::Passive: return Tab::Passive;
    case SkillBaseType::None: return Tab::Test_GradePassive;
    // Has no tab. Naming it instead of using a default lets the compiler warn when a new base type
    // is left out of the switch.
    case SkillBaseType::CastleSkill: break;
    }
    return std::nullopt;
}

void UICon_Mugong_New::ShowTabOf(int skill) {
    const Row* first = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill);
    // A skill that is unknown or has no tab leaves the open tab as it is.
    if (const std::optional<Tab> tab = first ? TabOf(*first) : std::nullopt) ClickMainTap(ToInt(*tab));
}

void UICon_Mugong_New::ListSkills() {
    List_SkillIndex.Clear();
    // Takes a null row as not listed. A skill without a tab gives an empty optional, which equals
    // no tab, so it is left out as well.
    const auto isListed = [&](const Row* row) { return row && row->IsListed() && TabOf(*row) == enum_MainTap; };

    // Held skills are judged by the row of their present level, those not yet learned by the row
    // that the table gives without a level.
    for (int skill : Game().holdSkill.Keys()) {
        if (!isListed(HeldSkills::Row(skill))) continue;
        List_SkillIndex.Add(skill);
        // The list lives on while the player changes tabs, hence the test against adding a skill
        // twice. Close hands it over to have the badges cleared.
        if (!List_CheckedSkill.Contains(skill)) List_CheckedSkill.Add(skill);
    }
    // The class decides what can still be learned, so without an own character the tab lists held
    // skills only.
    if (const Ref<PC> own = OwnCharacter())
        for (int skill : TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Keys()) {
            const Row* first = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill);
            // Held skills were added above and would otherwise appear twice. isListed has to come
            // before CheckJob, because it rejects a null row.
            if (!HeldSkills::Find(skill) && isListed(first) && first->CheckJob(own->_Job)) List_SkillIndex.Add(skill);
        }
    // Read from the row without a level, so raising a skill doesn't move it in the list. A missing
    // row counts as 0.
    const auto score = [](int skill) {
        const Row* first = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill);
        return first ? first->GetSortScore() : 0;
    };
    // Higher scores come first: 30 stands before 20.
    List_SkillIndex.Sort([&](int a, int b) { return score(a) > score(b); });
}
void UICon_Mugong_New::ClickMainTap(int _Maintap) {
    enum_MainTap = static_cast<Tab>(_Maintap);
    // Null itself passes this test and gives an empty list. A number outside the enum closes the
    // window.
    if (_Maintap < 0 || _Maintap > ToInt(Tab::Null)) {
        List_SkillIndex.Clear();
        return Close();
    }
    // Must run before ScrollListSet, which gets only the count; SetListItem then reads the skill
    // of each row from List_SkillIndex.
    ListSkills();

    PaintTabs(Text_MainTap, Img_MainTap_Selected, _Maintap);
    if (!List_SkillIndex.Empty()) _MugongCon_SkillInfo->Close(); // no skill is chosen in this tab yet
    InfinitScroll->ScrollListSet(List_SkillIndex.Count());
    ShowPart(_Obj_NoneSkill, List_SkillIndex.Empty());
}

// --- Rows

void UICon_Mugong_New::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    ListItem_Skill& row = *listItem.As<ListItem_Skill>();
    // A position outside the list becomes skill 0 and goes through the same checks as the others.
    const int skill = List_SkillIndex.Has(listArr) ? List_SkillIndex[listArr] : 0;
    if (!TextDataHolder::GetTextData_SKillInfo().IsSkillCorrectJob(skill) ||
        !TextDataHolder::GetTextData_SKillInfo().IsSkillShowUI(skill))
        return row.ToNull();
    const std::shared_ptr<SkillData> held = HeldSkills::Find(skill);
    if (held && !HeldSkills::Row(skill)) return row.ToNull(); // the table lacks the level that the server sent
    if (held)
        SetListItem_MySkill(skill, row);
    else
        SetListItem_NoneRegistSkill(row);
    row.ListArr = listArr;
    const Row* first = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill);
    // A skill held at level 4 is drawn from the row of level 4, one not yet learned from its first
    // row.
    SetListItem_Common(skill, held ? held->iSkillLevel : first->iSkill_Level, row);
    // Tells the selection which row shows the skill now, so that the mark can follow the skill and
    // not the row.
    selection.Bound(skill, listItem);
}

// Needs the skill's row at its held level, which SetListItem has checked.
void UICon_Mugong_New::SetListItem_MySkill(int skill, ListItem_Skill& row) {
    const Row& info = *HeldSkills::Row(skill);
    const bool isTrained = HeldSkills::Training(skill);
    const Ref<PC> own = OwnCharacter();
    // Passive skills count as the character's own whatever its class; the others need a character
    // whose class fits.
    const bool isForOwn = info._SkillDetailType == SkillType_New::Passive || (own && info.CheckJob(own->_Job));
    ShowPart(row._Obj_MaxLevel, false);
    ShowPart(row.TextSkillExplain, true);
    ShowPart(row._Obj_NonHasSkill, !isForOwn);
    // ClickListItem reads from this slider whether the skill is being trained, so its visibility
    // matters beyond the row itself.
    ShowPart(row._Slider_Exp, isTrained && isForOwn);
    ShowPart(row.Obj_Training, isTrained && isForOwn);
    if (row._Slider_Exp) row._Slider_Exp->SetValue(HeldSkills::StageDone(skill));
}

// Sets the same five parts as SetListItem_MySkill, because the row may have shown a held skill
// before and would keep what isn't reset.
void UICon_Mugong_New::SetListItem_NoneRegistSkill(ListItem_Skill& row) {
    ShowPart(row._Obj_MaxLevel, false);
    ShowPart(row.TextSkillExplain, false);
    ShowPart(row._Slider_Exp, false);
    ShowPart(row.Obj_Training, false);
    ShowPart(row._Obj_NonHasSkill, true);
    row.StopLerpColor();
}

// The table must have a row for this level, since it is used without a test; SetListItem turns
// away a held skill that lacks one.
void UICon_Mugong_New::SetListItem_Common(int skill, int level, ListItem_Skill& row) {
    const Row& info = *TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill, level);
    WriteText(row.TextSkillExplain, Words("UI.SKILL.SUMMARY." + ToText(skill)));
    std::string name = TextColours::InColourOfRank(info.iSkill_Grade, info.Skill_Name);
    // Only a held skill gets its level and added levels in the name.
    if (HeldSkills::Find(skill)) name = SkillText(name, level, HeldSkills::AddedLevels(skill));
    row.TextSkillName->SetText(name);
    // Comes before SetSkillText and SetBadge, which take no skill and so depend on what the row
    // has been given.
    row.SetSkill(skill, level);
    row.Set_SkillCool(skill);
    row.SetSkillText();
    row.SetBadge();
}

// The dots of the tabs are renewed for any news, the dot of a row only for a learned skill. A row
// that isn't active now gets its badge when SetListItem fills it.
void UICon_Mugong_New::BadGeUpdate(SkillNews what, int SkillIndex) {
    ShowTabBadges();
    if (what != SkillNews::Learned) return;
    for (const Ref<ListItem_Skill>& row : Rows())
        if (row->SkillIndex == SkillIndex) return ShowPart(row->_image_Badge, true);
}

// --- The chosen one

void UICon_Mugong_New::ClickListItem(const Ref<SceneObject>& listItem) {
    const Ref<ListItem_Skill> row = listItem->GetComponent<ListItem_Skill>();
    // Set before Select_ListItem, which marks the row under this number.
    Selected_SkillID = List_SkillIndex.Empty() ? 0 : row->SkillIndex;
    if (IsShown(_MugongCon_SkillInfo)) _MugongCon_SkillInfo->Close();
    Select_ListItem(listItem);
    _MugongCon_SkillInfo->ClickSkillListItem(Selected_SkillID);
    // Asks the panel which skill it shows after the click, so the marks agree with the panel and
    // not just with the row.
    MarkPassivePlaces(_MugongCon_SkillInfo->_iSelectedSkillIndex);
    const bool isTrained = IsShown(row->_Slider_Exp);
    ShowPart(Obj_UpgradeBtn, isTrained);
    ShowPart(Obj_Line, isTrained);
}

// Without a row, the marks on the passive places go too, but Selected_SkillID keeps its value.
void UICon_Mugong_New::Select_ListItem(const Ref<SceneObject>& listItem) {
    if (listItem) return selection.Choose(Selected_SkillID, listItem->GetComponent<ListItem>());
    selection.Clear();
    MarkPassivePlaces(0);
}
