/*
 * Lets the player pick held skills to exchange for books of the target class, and skills whose
 * practice is to be included. Init collects both lists from the held skills and the change table.
 * Rows share the data objects with the stage: a press flips isChecked there and calls RefreshUI,
 * which redraws the rows and recounts experience and costs. OnFinalConfirm shows only the picked
 * entries, and ModifyPacket writes them into the request, where one skill has one record for both.
 */
#include "ui/character/jobchange/JobChangeCon_Skill.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/SkillText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/ClassMask.h"
#include "protocol/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillproficiencyInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/character/UICon_JobChange.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(JobChangeCon_Skill, JobChangeCon,
          FIELDS(ListItems_SkillChange, Final_ListItems_SkillChange, ListItems_SkillPractice,
                 Final_ListItems_SkillPractice, ChangeNonList, PracticeNonList, Text_TotalExp, Final_Text_TotalExp),
          ACTIONS())
COMPONENT(ListItem_JobChange_SkillChange, ListItem,
          FIELDS(CheckBackground, CheckMark, Always, Image_Skill, ItemIcon, Text_Skill, Text_Item),
          ACTIONS(OnClickCheckMark))
COMPONENT(ListItem_JobChange_SkillPractice, ListItem,
          FIELDS(Obj_CheckMark, Obj_CheckMarkBg, Obj_Blur, Image_Skill, Text_SkillName, Text_SkillTotalExp),
          ACTIONS(OnClickCheckMark))

bool SkillChangeData::IsCheckable() const {
    // The player decides only about passive skills open to every class; for the rest the row shows
    // Always instead of a check box.
    return skillInfo->iSkill_Job == EveryClass && skillInfo->_SkillDetailType == SkillType_New::Passive;
}
bool SkillPracticeData::IsCheckable() const {
    // A skill at level 0 can still have experience, and that is enough.
    return skillData->iSkillProficiencyLevel != 0 || skillData->iSkillExp != 0;
}
int SkillPracticeData::GetTotalExp() const {
    // iSkillExp is added to the needs of the levels already passed. At level 2 with 30, and needs
    // of 100 and 200, the sum is 330.
    int sum = static_cast<int>(skillData->iSkillExp);
    for (int stage = 0; stage < skillData->iSkillProficiencyLevel; ++stage)
        sum += skillProfInfo->iEachSkill_NeedExp[stage];
    return sum;
}

// --- What there is to change

static const _TextData_ChangeJob* SkillRow(_TextData_ChangeJob::Type type, int skill) {
    // Null means the skill has no part in this kind of exchange; both callers then pass over it.
    for (const _TextData_ChangeJob* row : TextDataHolder::GetTextData_ChangeJobInfo().m_Type_ChangeJobList[type])
        if (row->iOriginIndex == skill) return row;
    return nullptr;
}

void JobChangeCon_Skill::Init(const Ref<UICon_JobChange>& newOwner) {
    JobChangeCon::Init(newOwner);
    totalExp = 0;
    FindChanges();
    FindPractices();
}

void JobChangeCon_Skill::FindChanges() {
    skillChangeDatas.Clear();
    for (const auto& [skill, held] : Game().holdSkill) {
        const _TextData_ChangeJob* row = SkillRow(_TextData_ChangeJob::Skills, skill);
        const _TextData_SKillInfo_New* info = row ? HeldSkills::RaisedRow(skill) : nullptr;
        if (!info || !info->CheckJob(owner->MyJob)) continue;
        // A counterpart of 0 means there is none for the target class, so no item is looked up.
        const int item = row->CounterpartFor(owner->TargetJob);
        const auto* book = item != 0 ? TextDataHolder::GetTextData_ItemInfo().Find(item) : nullptr;
        // Also passes over a book whose iSpecialIndex is a skill the player already holds.
        if (!book || Game().holdSkill.Contains(book->iSpecialIndex)) continue;
        skillChangeDatas.Add(std::make_shared<SkillChangeData>(SkillChangeData{info, book, row}));
    }
    skillChangeDatas.Sort(
        [](const auto& a, const auto& b) { return a->skillInfo->iSkill_Grade < b->skillInfo->iSkill_Grade; });
}

void JobChangeCon_Skill::FindPractices() {
    skillPracticeDatas.Clear();
    std::string problems;
    for (const auto& [skill, held] : Game().holdSkill) {
        const _TextData_ChangeJob* row = SkillRow(_TextData_ChangeJob::Practice, skill);
        const _TextData_SKillInfo_New* info = row ? HeldSkills::RaisedRow(skill) : nullptr;
        if (!info || !info->CheckJob(owner->MyJob)) continue;
        const auto* stages =
            TextDataHolder::GetTextData_SkillProficiencyInfo().m_dicTextData_SkillProficiencyInfo.Get(skill);
        // A missing row doesn't stop the search: all such skills are gathered into one message,
        // thrown after the loop and before the sorting.
        if (!stages) {
            problems += ToText(skill) + GameMain::GetAutoTranslate("JobChangeCon_Skill.Init.198.68") + "\n";
            continue;
        }
        const auto data = std::make_shared<SkillPracticeData>(SkillPracticeData{held, info, stages, row});
        // Trained skills start out checked; untrained ones can't be checked by a press either.
        data->isChecked = data->IsCheckable();
        skillPracticeDatas.Add(data);
    }
    if (!problems.empty()) throw std::runtime_error(problems);
    skillPracticeDatas.Sort([](const auto& a, const auto& b) {
        // False sorts before true, so checkable skills come first and grades rise within each
        // part: a trained skill of grade 5 stands before an untrained one of grade 1.
        return std::pair(!a->IsCheckable(), a->skillInfo->iSkill_Grade) <
               std::pair(!b->IsCheckable(), b->skillInfo->iSkill_Grade);
    });
}

// --- The lists

void JobChangeCon_Skill::Open() {
    owner->SetOffSubTab();
    RefreshUI();
}
void JobChangeCon_Skill::RefreshUI() {
    ShowRows(ListItems_SkillChange, skillChangeDatas.Count(),
             [this](int i, ListItem_JobChange_SkillChange& row) { row.Init(this, skillChangeDatas[i]); });
    ShowPart(ChangeNonList, skillChangeDatas.Empty());
    ShowRows(ListItems_SkillPractice, skillPracticeDatas.Count(),
             [this](int i, ListItem_JobChange_SkillPractice& row) { row.Init(this, skillPracticeDatas[i]); });
    ShowPart(PracticeNonList, skillPracticeDatas.Empty());
    // Summed afresh, since each accepted press comes here; adding to the old total would count
    // skills twice.
    totalExp = 0;
    for (const auto& data : skillPracticeDatas)
        if (data->isChecked) totalExp += data->GetTotalExp();
    Text_TotalExp->SetText(ExpText(totalExp));
    RefreshCost(true);
}

void JobChangeCon_Skill::AddCosts() {
    // Each list pays by its own table row, so a skill picked in both adds two costs.
    for (const auto& data : skillChangeDatas)
        if (data->IsChanged()) AddCost(*data->changeJobInfo);
    for (const auto& data : skillPracticeDatas)
        if (data->isChecked) AddCost(*data->changeJobInfo);
}

void JobChangeCon_Skill::OnFinalConfirm() {
    JobChangeCon::OnFinalConfirm();
    auto changes = skillChangeDatas;
    changes.RemoveAll([](const auto& data) { return !data->IsChanged(); });
    ShowRows(Final_ListItems_SkillChange, changes.Count(),
             [&](int i, ListItem_JobChange_SkillChange& row) { row.FinalConfirmInit(*changes[i]); });
    auto practices = skillPracticeDatas;
    practices.RemoveAll([](const auto& data) { return !data->isChecked; });
    ShowRows(Final_ListItems_SkillPractice, practices.Count(),
             [&](int i, ListItem_JobChange_SkillPractice& row) { row.FinalConfirmInit(*practices[i]); });
    // Uses the total from the last RefreshUI, which each accepted press has run, so it matches the
    // checked practices.
    Final_Text_TotalExp->SetText(ExpText(totalExp));
}

void JobChangeCon_Skill::ModifyPacket(CP_CHANGE_JOB& packet) {
    auto& records = packet._stSkillList;
    int count = 0;
    // Finds the record of the skill or takes the next free one, so a skill picked in both lists
    // fills one record. Gives null if the list has no place for another.
    const auto recordOf = [&](int skill) -> stChangeSkill* {
        for (stChangeSkill& record : records)
            if (record._i32OriginIndex == skill) return &record;
        if (!records.Has(count)) return nullptr;
        records[count]._i32OriginIndex = skill;
        return &records[count++];
    };
    // The new side is sent as the item index of the book, not as a skill index.
    for (const auto& data : skillChangeDatas)
        if (stChangeSkill* record = data->IsChanged() ? recordOf(data->skillInfo->iSkill_Index) : nullptr)
            record->_i32ChangeIndex = data->itemInfo->iItem_Index;
    // Only the mark 1 is sent, not the level or the experience.
    for (const auto& data : skillPracticeDatas)
        if (stChangeSkill* record = data->isChecked ? recordOf(data->skillInfo->iSkill_Index) : nullptr)
            record->_i32Proficiency = 1;
}

// --- Rows

static void ShowSkill(const _TextData_SKillInfo_New& info, const Ref<Image>& picture, const Ref<Text>& label,
                      const std::string& more = "") {
    ShowSkillPicture(picture, info.iSkill_Index);
    // Only the name goes through the rank colour; the extra text is added after it.
    label->SetText(TextColours::InColourOfRank(info.iSkill_Grade, info.Skill_Name) + more);
}

// For the rows of the selection. It keeps the stage and the shared data, which a press needs; the
// overload below only draws.
void ListItem_JobChange_SkillChange::Init(const Ref<JobChangeCon_Skill>& stage, const Data& shown) {
    owner = stage;
    skillChangeData = shown;
    ShowPart(CheckBackground, shown->IsCheckable());
    ShowPart(Always, !shown->IsCheckable());
    ShowPart(CheckMark, shown->isChecked);
    Init(*shown);
}
void ListItem_JobChange_SkillChange::Init(const SkillChangeData& data) {
    ShowSkill(*data.skillInfo, Image_Skill, Text_Skill);
    const int item = data.itemInfo->iItem_Index;
    ItemIcon->SetItemIcon(item, true);
    Text_Item->SetText(GameNames::RankedItem(item));
}
// Draws a row of the summary. It sets neither stage nor data, so a press on such a row finds null
// and does nothing.
void ListItem_JobChange_SkillChange::FinalConfirmInit(const SkillChangeData& data) {
    ShowPart(CheckBackground, false);
    ShowPart(Always, false);
    Init(data);
}
void ListItem_JobChange_SkillChange::OnClickCheckMark() {
    if (!skillChangeData || !skillChangeData->IsCheckable()) return;
    skillChangeData->isChecked = !skillChangeData->isChecked;
    // Redraws the whole stage, because the costs depend on this check too.
    owner->RefreshUI();
}

void ListItem_JobChange_SkillPractice::Init(const Ref<JobChangeCon_Skill>& stage, const Data& shown) {
    owner = stage;
    skillPracticeData = shown;
    Init(*shown);
}
void ListItem_JobChange_SkillPractice::Init(const SkillPracticeData& data) {
    // The given text has "->", while all others have an arrow.
    const std::string toNone = ReplaceAll(
        SkillStageText(data.skillData->iSkillProficiencyLevel, "ListItem_JobChange_SkillPractice.Init.38.86"), "->",
        "→");
    ShowSkill(*data.skillInfo, Image_Skill, Text_SkillName, " " + toNone);
    Text_SkillTotalExp->SetText(ExpText(data.GetTotalExp()));
    ShowPart(Obj_CheckMark, data.isChecked);
    // An untrained skill stays in the list but is covered.
    ShowPart(Obj_Blur, !data.IsCheckable());
}
void ListItem_JobChange_SkillPractice::FinalConfirmInit(const SkillPracticeData& data) {
    // Only the background is hidden: the summary contains checked practices alone, so the check
    // mark itself is shown.
    ShowPart(Obj_CheckMarkBg, false);
    Init(data);
}
void ListItem_JobChange_SkillPractice::OnClickCheckMark() {
    if (!skillPracticeData) return;
    // Unlike the list of changes, this one answers a refused press with a message.
    if (!skillPracticeData->IsCheckable()) return ToastWords("ListItem_JobChange_SkillPractice.Untrained");
    skillPracticeData->isChecked = !skillPracticeData->isChecked;
    owner->RefreshUI();
}
