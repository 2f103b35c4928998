// How the older quest window sorts the table's quests into kinds and inner tabs, and what it says of their goals.
#pragma once

#include "engine/Containers.h"

class _TextData_QuestInfo_New;
struct QuestData_Main;
enum class QuestType : int32_t;

namespace OlderQuests {
using Quest = _TextData_QuestInfo_New;

// Quests are divided by regions, and the inner tabs of regions begin with this one. Those of missions begin with 0.
constexpr int FirstRegion = 3;

const Quest* Find(int quest);
std::optional<QuestType> KindOf(const Quest& quest); // empty for kinds that the window doesn't list
bool Is(const Quest& quest, QuestType kind);
bool IsMission(QuestType kind);                     // a mission, an achievement or a mission of the clan
int TabOf(const Quest& quest);                      // its inner tab
std::string GoalText(const Quest& quest, int goal); // without the progress; goals are numbered from 0
// the goal with its progress, such as "산토끼 처치 (2/5)"
std::string GoalLine(const Quest& quest, int goal, int count);
// How far the player has come towards a goal, to be shown. For a goal of a level this is his level, even before he has
// taken the quest.
int Count(const Quest& quest, const QuestData_Main& progress, int goal);
List<int> TalksOf(const Quest& quest); // all conversations of the quest, from its offer to its end
} // namespace OlderQuests
