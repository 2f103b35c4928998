// Claims of missions, one by one or all of them at once.
#include "game/enums/Quests.h"
#include "server/Feature.h"
#include "server/Missions.h"
#include "server/Quests.h"
#include "tables/ResultCodes.h"

namespace Server {

// Pays out missions, both by itself and when the client claims them. PlayOn runs at each arrival
// on a map and every second: it counts the day and pays what stands in the character's list of
// unclaimed missions. ClaimMission and ClaimAll let CanClaim decide and pay through Claim.
// ClaimAll also settles local requests, through PayRequest, and adds up all rewards in one answer.
static void PlayOn(GameServer& server, Session& session) {
    Player& player = *session.Playing;
    CountDay(player, server.world);
    // The list is emptied before the first payment, so the next second finds nothing to pay twice,
    // and the loop walks the old list whatever happens to the new one.
    for (const int index : std::exchange(player.Self->Of<UnclaimedMissions>().Missions, {}))
        PayMission(player, server.world, server.world.Missions.at(index), server.accounts.NextItem());
}
static const Greeting firstOfTheDay(PlayOn);
static const EachSecond midnight(PlayOn);

void GameServer::ClaimMission(Session& session, int index) {
    Player& player = *session.Playing;
    SP_Quest_Process answer;
    answer.iType = static_cast<int>(QUEST_MSG_TYPE::Mission_Reward);
    answer.iQIDX = index;
    answer.bAnswer = true;
    // An index from the client that isn't in the table gets the same error as a mission that can't
    // be claimed yet.
    auto mission = world.Missions.find(index);
    if (mission != world.Missions.end() && CanClaim(*player.Self, mission->second))
        answer.iVar = Claim(player, world, mission->second, accounts.NextItem());
    else
        answer.iResult = ENUM_ALL_ERROR_QUEST_ERROR_NOTCLEAR_ERROR;
    session.Send(answer);
}

// The client learns from the whole list what is left to do.
void GameServer::ClaimAll(Session& session, const CP_ALL_PROCESS_REWARD& request) {
    constexpr int Requests = 1, Missions = 2;
    // Places 0 to 2 of the values hold coins, gold and silver; only requests fill place 3.
    constexpr int Exp = 3; // among the values
    Player& player = *session.Playing;
    SP_ALL_PROCESS_REWARD answer;
    answer._i32RewardProcessType = request._i32RewardProcessType;
    int place = 0;
    if (request._i32RewardProcessType == Missions) {
        for (const auto& [index, mission] : world.Missions) {
            if (!CanClaim(*player.Self, mission)) continue;
            Claim(player, world, mission, accounts.NextItem());
            answer._i64RewardValue[0] += mission.Coins;
            answer._i64RewardValue[1] += mission.Gold;
            answer._i64RewardValue[2] += mission.Silver;
            // Jobs count from 1, so job 1 takes the item at place 0. An item of 0 means that this
            // job gets none, and no place in the answer is used up.
            if (const int item = mission.Items[static_cast<size_t>(player.Self->Job - 1)])
                answer._stRewardItemInfo[place++] = static_cast<uint32_t>(item | mission.ItemCount << 16);
        }
        session.Send(QuestsOf(*player.Self, world));
    }
    // The loop walks a copy of the requests, so changes that paying makes to the character's own
    // map can't upset it.
    if (request._i32RewardProcessType == Requests)
        for (const auto& [index, count] : std::map(player.Self->Requests)) {
            const LocalRequest& done = world.Requests.at(index);
            if (count < done.Amount) continue;
            // The first request that can't be paid ends the loop. Those paid before it stay paid,
            // and once they have brought experience the answer shows their sum instead of the
            // error.
            if (const int result = PayRequest(session, done); result != SUCCESS) {
                if (answer._i64RewardValue[Exp] == 0) answer._i32Result = result; // none could be paid
                break;
            }
            answer._i64RewardValue[0] += done.Coins;
            answer._i64RewardValue[Exp] += done.Exp;
            if (const int item = done.Reward.Items.at(static_cast<size_t>(player.Self->Job - 1)))
                answer._stRewardItemInfo[place++] = static_cast<uint32_t>(item | done.Reward.Count << 16);
        }
    // The answer goes out for other types too, with their type and no rewards.
    session.Send(answer);
}

} // namespace Server
