// Goals of the guide's missions. They continue the numbers of enum_Achievement_Goal.
#pragma once

#include <cstdint>

enum class enum_Achievement_Goal : int32_t;

// Two goals have a second number ("Too"), which the missions of other weeks use. The stand-in server counts only
// StoryQuestDone, RelicRaised, SoulFireRaised, FortuneDrawn, GemJoined and EmblemEngraved. Missions with another goal
// stay at 0 there, and the client only knows the window to which they lead (ListItem_GuideQuestMission_GoTo.cpp).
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
