// The rankings of the web service, as its page "rank" answers them.
#pragma once

#include "engine/Containers.h"
#include "engine/Json.h"
#include "protocol/enums/PeopleActions.h"

namespace Server {

struct FightBook;
struct Hero;

// Without a player of one's own there are only the others.
Json WebRankingOf(const List<std::shared_ptr<Hero>>& heroes, WebRankType type, Hero* own, uint32_t clock);

int PlaceLastWeek(const FightBook& book, uint32_t clock); // 0 without a fight

} // namespace Server
