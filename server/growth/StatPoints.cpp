// Players spend the points that levels bring on stats, and get them back with a reset.
#include "protocol/Growth.h"
#include "server/Feature.h"

#include <numeric>

namespace Server {

void ForgetStats(Hero& hero) {
    hero.Points += std::accumulate(hero.Spent.begin(), hero.Spent.end(), 0);
    hero.Spent = {};
}

static void RaiseStats(GameServer& server, Session& session, const CP_CharStatUp& request) {
    Hero& hero = *session.Playing->Self;
    // The request has the new total of each stat, including its base value.
    const std::array wanted{request._iSTR, request._iDEX, request._iINT, request._iCON, request._iWIS, request._iCHA};
    std::array<int, 6> spent{};
    int64_t added = 0;
    bool isFair = true;
    for (size_t i = 0; i < wanted.size(); i++) {
        const int64_t more = static_cast<int64_t>(wanted[i]) - Hero::BaseStat - hero.Spent[i];
        isFair = isFair && more >= 0 && more <= hero.Points;
        added += more;
        spent[i] = wanted[i] - Hero::BaseStat;
    }
    SP_CharStatUp answer;
    if (!isFair || added > hero.Points || added != request._iAddStat)
        answer.iResult = ENUM_ALL_ERROR_CHAR_STAT_UP_SET;
    else {
        hero.Spent = spent;
        hero.Points -= static_cast<int>(added);
    }
    answer.balanceInfo = hero.Balance(server.world);
    session.Send(answer);
}

static const Answers<RaiseStats> statPoints(Stage::Loading);

} // namespace Server
