/*
 * Lists the skills of the player's class that can be trained, by grade, and shows the training of
 * the chosen one in a panel beside them. A tab press rebuilds List_SkillIndex, the scroll list
 * fills its rows through SetListItem, and a click stores currentSkillIdx and hands the skill to
 * the panel. Refreshes redraw rows and panel but don't rebuild the list. The server's answer to
 * training arrives in ShowAnswer, which closes the question and plays the effects if a stage was
 * gained.
 */
#include "ui/skills/UICon_SkillUpgrade.h"

#include "art/RankLooks.h"
#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/SkillText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/skills/ListItem_Skill.h"
#include "ui/skills/SkillGrowUpCon.h"
#include "ui/skills/UICon_Mugong_New.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_SkillUpgrade, UICon,
          FIELDS(Text_SubTab, Obj_SubTabSelected, Text_SkillGrowUp, Text_Title, Obj_GrowUpCon, InfinitScroll,
                 Image_Select_ListItem),
          ACTIONS(ClickSubTab, Close))

static const bool trainingRefreshes = WindowKinds::RefreshesWith<UICon_SkillUpgrade>(
    {Refresh::Skills, Refresh::SkillList}, enum_UICon::UICon_SkillUpgrade, [](auto& window) { window.ShowTraining(); });
// Charms are items, and the panel's buttons are pale without one, so a change of items only needs
// the buttons redrawn.
static const bool charmsRefresh = WindowKinds::RefreshesWith<UICon_SkillUpgrade>(
    Refresh::Items, enum_UICon::UICon_SkillUpgrade, [](auto& window) { window.Obj_GrowUpCon->LightTraining(); });
static const bool poolRefreshes = WindowKinds::RefreshesWith<UICon_SkillUpgrade>(
    Refresh::Points, enum_UICon::UICon_SkillUpgrade, [](UICon_SkillUpgrade& window) {
        // The pool can change while the player is being asked how much to spend. The question
        // follows it only while it is shown, but the buttons are updated either way.
        const Ref<SkillGrowUpCon>& spending = window.Obj_GrowUpCon->Confirm_growUp;
        if (IsShown(spending)) spending->PoolChanged();
        window.Obj_GrowUpCon->LightTraining();
    });

// Puts the skill experience where the base screen shows coins. Close sets the coins back.
static void ShowPool() {
    UIManager::instance->BaseScreenUI_->SetShowCoin(enum_CostType::SkillExp, enum_CostType::TotalDia);
}

// --- Its life

void UICon_SkillUpgrade::Open() {
    UICon::Open();
    ShowPart(Image_Select_ListItem, false);
    // Tab 0 lists all grades, so Choose can find the skill whatever its grade. It must come first
    // because Choose looks in List_SkillIndex. If the skill isn't listed, the first row clicked
    // here stays chosen.
    ClickSubTab(0);
    if (const auto skills = UIManager::instance->Find<UICon_Mugong_New>(enum_UICon::UICon_Mugong_New))
        Choose(skills->Selected_SkillID); // chosen in the skill window, from which the player comes
    ShowPool();
    SetText();
}
void UICon_SkillUpgrade::Close() {
    UIManager::instance->BaseScreenUI_->SetShowCoin(enum_CostType::Coin, enum_CostType::TotalDia);
    UIManager::instance->Select_ListItem(nullptr);
    UICon::Close();
}
// The wording depends on the class of the player's character, so the title is picked from three
// texts each time the window opens.
void UICon_SkillUpgrade::SetText() {
    const auto title = [](const char* own, const char* magic, const char* other) {
        return HeldSkills::InWordsOfOwnClass(Words(own), Words(magic), Words(other));
    };
    WriteText(Text_SkillGrowUp, title("UICon_SkillUpgrade.SetText.327.41", "UICon_SkillUpgrade.SetText.333.41",
                                      "UICon_SkillUpgrade.SetText.337.41"));
    WriteText(Text_Title, title("UICon_SkillUpgrade.SetText.328.35", "UICon_SkillUpgrade.SetText.334.35",
                                "UICon_SkillUpgrade.SetText.338.35"));
}

// --- The list

void UICon_SkillUpgrade::ClickSubTab(int tab) {
    PaintTabs(Text_SubTab, Obj_SubTabSelected, tab);
    // Turns the tab into a grade, counting down: tab 1 gives bestRank, tab 2 gives bestRank - 1
    // and tab bestRank gives 1. Tab 0 and numbers out of range give 0, which means all grades.
    SetSkillsEachGrade(tab >= 1 && tab <= bestRank ? bestRank + 1 - tab : 0);
    if (!List_SkillIndex.Empty()) InfinitScroll->list_ListItem[0]->ClickListItem();
}

// Builds the list with the learned skills first and the others after them, each group in the order
// of the table.
void UICon_SkillUpgrade::SetSkillsEachGrade(int grade) {
    UIManager::instance->Select_ListItem(nullptr);
    List_SkillIndex.Clear();
    const Ref<PC> own = OwnCharacter();
    const TextData_SKillInfo& table = TextDataHolder::GetTextData_SKillInfo();
    const List<int> ofGrade =
        grade == 0 ? table.m_dicTextData_SKillInfo_New.Keys() : table.m_dicTextData_SKillInfo_Grade.Get(grade);
    List<int> unknown;
    for (int skill : ofGrade) {
        const _TextData_SKillInfo_New* first = table.GetBasicSkillData(skill);
        // Leaves out skills of other classes and those without training data. While there is no
        // own character the class can't be checked, and the list stays empty.
        if (!first || !own || !first->CheckJob(own->Job()) || !HeldSkills::Training(skill)) continue;
        if (!HeldSkills::Find(skill))
            unknown.Add(skill);
        else if (HeldSkills::Row(skill)) // the table may lack the level that the server sent
            List_SkillIndex.Add(skill);
    }
    List_SkillIndex.AddRange(unknown);
    InfinitScroll->ScrollListSet(List_SkillIndex.Count());
}

void UICon_SkillUpgrade::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    ListItem_Skill& row = *listItem.As<ListItem_Skill>();
    const int skill = List_SkillIndex.Has(listArr) ? List_SkillIndex[listArr] : 0;
    const std::shared_ptr<SkillData> held = HeldSkills::Find(skill);
    // A learned skill is described by the row of its present level, one not learned by its basic
    // row. If neither exists, the row is emptied.
    const _TextData_SKillInfo_New* info =
        held ? HeldSkills::Row(skill) : TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill);
    if (skill == 0 || !info) return row.ToNull();
    if (!held) HeldSkills::JoinCoolDown(skill); // it may share a cool-down that already runs, even before it is learned
    const int stage = held ? held->iSkillProficiencyLevel : 0;

    ShowPart(row._Obj_NonHasSkill, !held);
    ShowPart(row._Obj_MaxLevel, false);
    row.TextSkillExplain->SetText(Words("UI.SKILL.SUMMARY." + std::to_string(info->iSkill_Index)));
    row.TextSkillName->SetText(TextColours::InColourOfRank(info->iSkill_Grade, info->Skill_Name) + " " +
                               SkillStageText(stage, "UICon_SkillUpgrade.SetListItem.254.231"));
    row._Slider_Exp->SetValue(HeldSkills::StageDone(skill));
    row.Set_SkillCool(info->iSkill_Index);
    row.SetSkill(skill, stage);
    // One mark serves the whole list and is moved from row to row. Checking it on each fill keeps
    // it with the chosen skill when the rows change what they show.
    PutIntoRow(*Image_Select_ListItem, row.Object(), currentSkillIdx == skill);
}

void UICon_SkillUpgrade::ClickListItem(const Ref<SceneObject>& listItem) {
    currentSkillIdx = listItem->GetComponent<ListItem_Skill>()->SkillIndex;
    Obj_GrowUpCon->SkilInfoSet(currentSkillIdx);
    PutIntoRow(*Image_Select_ListItem, *listItem);
}

// Does nothing for a skill that the list lacks. currentSkillIdx must be set before the rows are
// refreshed, because SetListItem compares with it to place the mark. The scroll target counts from
// 1, hence place + 1: the third skill has place 2 and is sought as 3.
void UICon_SkillUpgrade::Choose(int skill) {
    const int place = List_SkillIndex.IndexOf(skill);
    if (place < 0) return;
    currentSkillIdx = skill;
    Obj_GrowUpCon->SkilInfoSet(skill);
    InfinitScroll->Go_ScrollView_Align_For_WantDataCount(place + 1);
    InfinitScroll->RefreshListItem(true);
}

// --- What has changed

void UICon_SkillUpgrade::ShowTraining() {
    for (const int skill : List_SkillIndex) RefreshSkill(skill);
    Obj_GrowUpCon->ShowTraining();
}
// Inactive rows are passed over, as they may still carry the index of a skill shown earlier. A
// skill without a visible row needs nothing here, since its row is filled when it comes into view.
void UICon_SkillUpgrade::RefreshSkill(int targetSkillIndex) {
    for (const Ref<ListItem>& row : InfinitScroll->list_ListItem)
        if (row->Object().ActiveSelf() && row.As<ListItem_Skill>()->SkillIndex == targetSkillIndex)
            return SetListItem(List_SkillIndex.IndexOf(targetSkillIndex), row, false, 0);
}
void UICon_SkillUpgrade::ShowAnswer(int skill, bool hasRisen) {
    const auto window = Opened<UICon_SkillUpgrade>(enum_UICon::UICon_SkillUpgrade);
    if (!window) return;
    // The question goes away whether or not a stage was gained; only the effects depend on
    // hasRisen.
    ShowPart(window->Obj_GrowUpCon->Confirm_growUp, false);
    if (hasRisen) window->SkillLevelUpEffect(skill);
}
// Plays on the row and on the panel together, and only if one of the list's rows stands for the
// skill. The panel's mark then moves to the stage now held.
void UICon_SkillUpgrade::SkillLevelUpEffect(int iSkillIndex) {
    const std::shared_ptr<SkillData> held = HeldSkills::Find(iSkillIndex);
    for (const Ref<ListItem>& row : InfinitScroll->list_ListItem) {
        if (row->DataKey != iSkillIndex || !held) continue;
        Restart(row.As<ListItem_Skill>()->_SkillUpEff);
        Restart(Obj_GrowUpCon->_SkillUpgradeEff);
        Obj_GrowUpCon->MarkStage(held->iSkillProficiencyLevel);
    }
}
