// Where players stand among the invented ones.
#pragma once

enum class enum_RankingType : int32_t;

namespace Server {

class World;
struct Hero;

int PlaceIn(enum_RankingType ranking, Hero& hero, const World& world); // 1 is the best, 0 none

} // namespace Server
