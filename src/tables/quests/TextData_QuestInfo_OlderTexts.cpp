// Texts of goals for the older windows, which take them where FindString_Of_Goal has none or only the quest's title
// (OlderQuests::GoalLine).
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"

namespace {
// Types that only older quests have, and none in the stand-in tables of content/. Lessons and deeds have a whole
// sentence each.
enum OlderGoal {
    Stone = 12,
    FirstLesson = 101,
    LastNamedLesson = 107, // the lessons after this one have no name for their type
    LastLesson = 110,
    FirstDeed = 201,
    LastDeed = 213
};
constexpr const char* Lessons[] = {
    "TextData_QuestInfo.GetQuestGoal.1757.33", "TextData_QuestInfo.GetQuestGoal.1758.33",
    "TextData_QuestInfo.GetQuestGoal.1759.33", "TextData_QuestInfo.GetQuestGoal.1760.33",
    "TextData_QuestInfo.GetQuestGoal.1761.33", "TextData_QuestInfo.GetQuestGoal.1762.33",
    "TextData_QuestInfo.GetQuestGoal.1763.33", "TextData_QuestInfo.GetQuestGoal.1764.33",
    "TextData_QuestInfo.GetQuestGoal.1765.33", "TextData_QuestInfo.GetQuestGoal.1766.33"};
constexpr const char* Deeds[] = {"TextData_QuestInfo.GetQuestGoal.1767.33", "TextData_QuestInfo.GetQuestGoal.1768.33",
                                 "TextData_QuestInfo.GetQuestGoal.1769.33", "TextData_QuestInfo.GetQuestGoal.1770.33",
                                 "TextData_QuestInfo.GetQuestGoal.1771.33", "TextData_QuestInfo.GetQuestGoal.1772.33",
                                 "TextData_QuestInfo.GetQuestGoal.1773.33", "TextData_QuestInfo.GetQuestGoal.1774.33",
                                 "TextData_QuestInfo.GetQuestGoal.1775.33", "TextData_QuestInfo.GetQuestGoal.1776.33",
                                 "TextData_QuestInfo.GetQuestGoal.1777.33", "TextData_QuestInfo.GetQuestGoal.1778.33",
                                 "TextData_QuestInfo.GetQuestGoal.1779.33"};
static_assert(std::size(Lessons) == LastLesson - FirstLesson + 1 && std::size(Deeds) == LastDeed - FirstDeed + 1);
} // namespace

std::string TextData_QuestInfo::GetQuestGoal(int goalType, int igoalTarget) const {
    if (goalType >= FirstLesson && goalType <= LastLesson) return Words(Lessons[goalType - FirstLesson]);
    if (goalType >= FirstDeed && goalType <= LastDeed) return Words(Deeds[goalType - FirstDeed]);
    const std::string type = " " + GetGoalTypeString(goalType);
    switch (goalType) {
    case ToInt(GoalType::Talk):
    case ToInt(GoalType::Kill):
    case ToInt(GoalType::KillQuestMonster): {
        constexpr int Nobody = 67; // stood for a goal that only the quest's title names
        if (igoalTarget == Nobody) return {};
        const auto* npc = TextDataHolder::GetTextData_NPCInfo().Find(igoalTarget);
        return (npc ? npc->GetNPCName() : "") + type;
    }
    case ToInt(GoalType::Use):
    case ToInt(GoalType::Wear):
    case ToInt(GoalType::Enchant):
    case ToInt(GoalType::Sell):
    case ToInt(GoalType::Get): return type; // only the verb, without the item
    case ToInt(GoalType::LevelAttainment): return Words("TextData_QuestInfo.GetQuestGoal.1743.27");
    case Stone: {
        const auto* stone = TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Get(igoalTarget);
        return (stone ? stone->strES_Name : "") + type;
    }
    default: return {};
    }
}

std::string TextData_QuestInfo::GetGoalTypeString(int goalType) {
    // Types of goals from First to Last, whose names have text keys with consecutive numbers.
    constexpr struct {
        int First, Last, Text;
    } named[] = {{ToInt(GoalType::Talk), ToInt(GoalType::KillQuestMonster), 1},
                 {ToInt(GoalType::TimeAttack), ToInt(GoalType::TimeAttack), 13},
                 {FirstLesson, LastNamedLesson, 14},
                 {FirstDeed, LastDeed, 21}};
    for (const auto& [first, last, text] : named)
        if (goalType >= first && goalType <= last)
            return Words(fmt::format("UI.QUEST.GOAL.TYPE.{}", text + goalType - first));
    return "";
}
