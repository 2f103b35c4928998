// Goals of the guide's missions. They continue the numbers of enum_Achievement_Goal.
#pragma once

#include <cstdint>

enum class enum_Achievement_Goal : int32_t;

// Two goals have a second number ("Too"), which the missions of other weeks use.
namespace GuideGoal {
constexpr enum_Achievement_Goal SideQuestDone{58}, StoryQuestDone{59}, MonsterOfBook{60}, RelicRaised{61},
    SoulFireRaised{62}, FortuneDrawn{63}, Transforms{65}, Guardians{66}, Enhancing{67}, GemMounted{68}, GemJoined{69},
    GemJoinedToo{70}, ZodiacStones{71}, EmblemEngraved{72}, EmblemEngravedToo{73}, Records{74}, MartialArts{75};
} // namespace GuideGoal
