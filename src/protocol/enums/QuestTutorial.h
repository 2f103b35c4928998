// What the tutorial has to do with a quest, as the table of quests knows it: _TextData_QuestInfo_New::iQuest_Tutorial.
#pragma once

#include <cstdint>

namespace QuestTutorial {
enum : int32_t {
    Leads = 1, // its window leads through the quest
    SelectsClass = 3,
    ChoosesFaction = 4,
    AsksForClass = 5 // of a beginner
};
} // namespace QuestTutorial

// For whom a guide is. Everybody stands for those who are neither.
namespace GuideKind {
enum : int32_t { Everybody, Newcomers, Returned, Guides };
} // namespace GuideKind

// A mission of the guide: GuideQuestData::usState.
namespace GuideMissionState {
enum : int32_t { Locked, Open, Claimed };
} // namespace GuideMissionState
