// The rankings on the web service's page "rank".
#pragma once

#include "engine/Containers.h"
#include "engine/Json.h"
#include "protocol/enums/PeopleActions.h"

namespace Server {

struct FightBook;
struct Hero;

// own: the player who looks at the ranking; null if there is none
Json WebRankingOf(const List<std::shared_ptr<Hero>>& heroes, WebRankType type, Hero* own, uint32_t clock);

int PlaceLastWeek(const FightBook& book, uint32_t clock); // 0 when the player had no fight last week

} // namespace Server
