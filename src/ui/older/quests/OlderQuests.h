// How the older quest window reads the table of quests: by its own kinds and inner tabs.
#pragma once

#include "engine/Containers.h"

class _TextData_QuestInfo_New;
struct QuestData_Main;
enum class QuestType : int32_t;

namespace OlderQuests {
using Quest = _TextData_QuestInfo_New;

constexpr int FirstRegion = 3; // the inner tabs before it are those of missions

const Quest* Find(int quest);
std::optional<QuestType> KindOf(const Quest& quest); // none for kinds that the window doesn't know
bool Is(const Quest& quest, QuestType kind);
int TabOf(const Quest& quest);
int Target(const Quest& quest, int goal); // how many it takes; goals count from 0
std::string GoalText(const Quest& quest, int goal);
std::string GoalLine(const Quest& quest, int goal, int count); // "산토끼 처치 (2/5)"
int Count(const QuestData_Main& progress, int goal);
int Count(const Quest& quest, const QuestData_Main& progress, int goal); // a level counts before the quest begins, too
bool IsReached(const Quest& quest, const QuestData_Main& progress);
float Part(int count, int target);
List<int> TalksOf(const Quest& quest); // all that is said in it, from its offer to its end
} // namespace OlderQuests
