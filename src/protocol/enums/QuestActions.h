// Numbers in messages and tables about quests, the tutorial, and the guide with its missions.
#pragma once

#include <cstdint>

enum class enum_Achievement_Goal : int32_t;

// Which rewards the player claims all at once: CP_ALL_PROCESS_REWARD. The answer repeats the number.
namespace ClaimAll {
enum : int32_t { Requests = 1, Missions = 2 };
} // namespace ClaimAll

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

// Goals of the guide's missions. They continue the numbers of enum_Achievement_Goal. Two goals have a second number
// ("Too"), which the missions of other weeks use. The stand-in server counts only StoryQuestDone, RelicRaised,
// SoulFireRaised, FortuneDrawn, GemJoined and EmblemEngraved. Missions with another goal stay at 0 there, and the
// client only knows the window to which they lead (ListItem_GuideQuestMission_GoTo.cpp).
namespace GuideGoal {
constexpr enum_Achievement_Goal SideQuestDone{58};
constexpr enum_Achievement_Goal StoryQuestDone{59};
constexpr enum_Achievement_Goal MonsterOfBook{60};
constexpr enum_Achievement_Goal RelicRaised{61};
constexpr enum_Achievement_Goal SoulFireRaised{62};
constexpr enum_Achievement_Goal FortuneDrawn{63};
constexpr enum_Achievement_Goal Transforms{65};
constexpr enum_Achievement_Goal Guardians{66};
constexpr enum_Achievement_Goal Enhancing{67};
constexpr enum_Achievement_Goal GemMounted{68};
constexpr enum_Achievement_Goal GemJoined{69};
constexpr enum_Achievement_Goal GemJoinedToo{70};
constexpr enum_Achievement_Goal ZodiacStones{71};
constexpr enum_Achievement_Goal EmblemEngraved{72};
constexpr enum_Achievement_Goal EmblemEngravedToo{73};
constexpr enum_Achievement_Goal Records{74};
constexpr enum_Achievement_Goal MartialArts{75};
} // namespace GuideGoal
