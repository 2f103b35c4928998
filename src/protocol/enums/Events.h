// Enumerations of events. If several classes have an enumeration of the same name, it begins with the name of its
// class.
#pragma once

#include <cstdint>

// How a throw of rock, paper, scissors has ended for the player.
enum class BettingEventCon_STATE : int32_t { DRAW = 0, WIN = 1, DEFEAT = 2 };

// Whose score brings a reward in the hunting event: the sum of the player, of all players or of his clan, or a place
// in a ranking.
enum class NPCContributionType : int32_t {
    Member_Total = 0,
    Server_Total = 1,
    Munpa_Total = 2,
    Member_Ranking = 3,
    Munpa_Ranking = 4
};

// The pages of the hunting event.
enum class NPCContribution_MainTabType : int32_t { TotalReward = 0, MemberRanking = 1, MunpaRanking = 2 };
