// The rankings on the web service's page "rank".
#pragma once

#include "engine/Containers.h"
#include "engine/Json.h"
#include "protocol/enums/PeopleActions.h"

namespace Server {

struct FightBook;
struct Hero;

// The ranking of these players and the invented ones, as the page sends it. own: the player who looks at it; null if
// there is none. clock: the server's time, as in GameServer::Clock.
Json WebRankingOf(const List<std::shared_ptr<Hero>>& heroes, WebRankType type, Hero* own, uint32_t clock);

// The player's place among the invented ones by last week's fights, from 1 for the best; 0 when he had none.
int PlaceLastWeek(const FightBook& book, uint32_t clock);

} // namespace Server
