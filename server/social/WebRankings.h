// The rankings on the web service's page "rank".
#pragma once

#include "engine/Containers.h"
#include "engine/Json.h"
#include "protocol/enums/PeopleActions.h"

#include <map>

namespace Server {

struct Hero;

// The ranking of these players and the invented ones, as the page sends it. own: the player who looks at it; null if
// there is none. clock: the server's time, as in GameServer::Clock.
Json WebRankingOf(const List<std::shared_ptr<Hero>>& heroes, WebRankType type, Hero* own, uint32_t clock);

// The place of each character in the ranking of all fights or in last week's, whichever is better, from 1 for the best.
// Who has never fought is in neither.
std::map<uint32_t, int> PlacesOfFighters(const List<std::shared_ptr<Hero>>& heroes, uint32_t clock);

} // namespace Server
