/*
 * Sorts the table's quests into the kinds and inner tabs of the older quest window and words their
 * goals. KindOf is the base of Is, and through it of TabOf. GoalLine falls back on GoalText and
 * takes a count, which Count can supply. Nothing is stored between calls: the answers come from
 * the quest table, the progress handed in and the player's own character.
 */
#include "ui/older/quests/OlderQuests.h"

#include "game/records/QuestCounts.h"
#include "game/records/QuestRecords.h"
#include "game/texts/CountTexts.h"
#include "protocol/Quests.h"
#include "protocol/enums/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

const OlderQuests::Quest* OlderQuests::Find(int quest) {
    return TextDataHolder::GetTextData_QuestInfo().Find(quest);
}

std::optional<QuestType> OlderQuests::KindOf(const Quest& quest) {
    switch (static_cast<QuestType_New>(quest.iQuest_Type)) {
    case QuestType_New::Main: return QuestType::Main;
    case QuestType_New::Sub: return QuestType::Sub;
    case QuestType_New::Region: return QuestType::Area;
    case QuestType_New::Mission: return QuestType::Mission;
    case QuestType_New::Achievements: return QuestType::Achieve;
    case QuestType_New::Munpa: return QuestType::Munpa;
    default: return {};
    }
}
bool OlderQuests::Is(const Quest& quest, QuestType kind) {
    // An empty kind equals no value, so a quest that the window doesn't list gives false for
    // whatever kind is asked.
    return KindOf(quest) == kind;
}
bool OlderQuests::IsMission(QuestType kind) {
    return kind == QuestType::Mission || kind == QuestType::Achieve || kind == QuestType::Munpa;
}
int OlderQuests::TabOf(const Quest& quest) {
    const bool isRegional = Is(quest, QuestType::Main) || Is(quest, QuestType::Sub);
    // A main or side quest with tab 2 in the table lands on inner tab 5, while a mission with tab
    // 2 stays on 2.
    return quest.iQuest_Tab + (isRegional ? FirstRegion : 0);
}

std::string OlderQuests::GoalText(const Quest& quest, int goal) {
    const Ref<PC> own = OwnCharacter();
    // Jobs count from 1 and the targets from 0, so job 3 reads entry 2. Without a character the
    // first entry is used.
    const int job = own ? ToInt(own->Job()) - 1 : 0;
    if (!quest.List_QuestTarget.Has(goal) || !quest.List_QuestTarget[goal].iQuest_Goal_Target.Has(job)) return "";
    const QuestTargetInfo& target = quest.List_QuestTarget[goal];
    return TextDataHolder::GetTextData_QuestInfo().GetQuestGoal(target.iQuest_Goal_Type,
                                                                target.iQuest_Goal_Target[job]);
}
std::string OlderQuests::GoalLine(const Quest& quest, int goal, int count) {
    // The newer window has texts for more kinds of goals, and they contain the count. For some quests it has only a
    // title.
    const List<std::string> lines = TextDataHolder::GetTextData_QuestInfo().FindString_Of_Goal(quest.iQuest_Index);
    // A line that is missing or empty falls through to the text with the count below.
    if (!quest.HasTitle() && lines.Has(goal) && !lines[goal].empty()) return lines[goal];
    return CountText(GoalText(quest, goal), count, CountWanted(quest, goal));
}

int OlderQuests::Count(const Quest& quest, const QuestData_Main& progress, int goal) {
    const bool isLevel = quest.List_QuestTarget.Has(goal) &&
                         GoalType{quest.List_QuestTarget[goal].iQuest_Goal_Type} == GoalType::LevelAttainment;
    const Ref<PC> own = OwnCharacter();
    // Without a character there is no level to read, so the recorded count is shown.
    return isLevel && own ? static_cast<int>(own->level) : CountOf(progress, goal);
}

List<int> OlderQuests::TalksOf(const Quest& quest) {
    constexpr int AsItBegins = SP_Quest_Process::TalkAtStart; // the others come in the course of the quest
    List<int> talks = quest.List_Quest_OfferNpcTalkIdx;
    const auto add = [&](const List<int>& lines) {
        // 0 stands for no talk.
        for (const int line : lines)
            if (line != 0) talks.Add(line);
    };
    // The dictionary's own order needn't begin with the talks at the start, so they are added by
    // themselves first. The loop below leaves them out, or they would be listed twice.
    if (const auto* first = quest.Dic_Exception_TalkList.Find(AsItBegins)) add(first->List_i32_TalkIndex);
    for (const auto& [when, talk] : quest.Dic_Exception_TalkList)
        if (when != AsItBegins) add(talk.List_i32_TalkIndex);
    add(quest.List_Quest_RewardNpcTalkIdx);
    return talks;
}
