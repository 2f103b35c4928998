// Numbers of what leads players through the game: the tutorial, and the guide with its missions.
#pragma once

#include <cstdint>

// How the tutorial is involved in a quest: _TextData_QuestInfo_New::iQuest_Tutorial.
namespace QuestTutorial {
enum : int32_t {
    Leads = 1,        // the tutorial's window leads the player through the quest
    SelectsClass = 3, // asks a grown player for one of two ways
    ChoosesFaction = 4,
    AsksForCalling = 5 // offers four callings, besides the class that the character has
};
} // namespace QuestTutorial

// For which players a guide is. Everybody: players who are neither new nor back after a long time.
namespace GuideKind {
enum : int32_t { Everybody, Newcomers, Returned, Guides }; // Guides: how many there are
} // namespace GuideKind

// The state of a mission of the guide: GuideQuestData::usState.
namespace GuideMissionState {
enum : int32_t { Locked, Open, Claimed };
} // namespace GuideMissionState
