// Claims for the rewards of missions and requests, one by one or all at once.
#include "protocol/enums/QuestActions.h"
#include "protocol/enums/Quests.h"
#include "server/Feature.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"
#include "tables/ResultCodes.h"

namespace Server {

void ClaimMission(Session& session, const World& world, int index) {
    Player& player = *session.Playing;
    SP_Quest_Process answer;
    answer.iType = static_cast<int>(QUEST_MSG_TYPE::Mission_Reward);
    answer.iQIDX = index;
    answer.bAnswer = true;
    auto mission = MissionsOf(world).find(index);
    Receipt paid; // isn't sent: the client shows the reward of its table
    if (mission != MissionsOf(world).end() && CanClaim(*player.Self, mission->second))
        answer.iVar = Claim(player, world, mission->second, paid);
    else
        answer.iResult = ENUM_ALL_ERROR_QUEST_ERROR_NOTCLEAR_ERROR;
    session.Send(answer);
}

// --- All rewards at once

static void PayMissions(Player& player, const World& world, Receipt& receipt) {
    for (const auto& [index, mission] : MissionsOf(world))
        if (CanClaim(*player.Self, mission)) Claim(player, world, mission, receipt);
}
// Leaves out requests that can't be paid; if none can, the answer says why.
static void PayRequests(Player& player, const World& world, Receipt& receipt) {
    bool isAnyPaid = false;
    int whyNot = SUCCESS;
    for (const auto& [index, count] : std::map(player.Self->Requests)) {
        const LocalRequest& done = world.Requests.at(index);
        if (count < done.Amount) continue;
        if (const int result = PayRequest(player, world, done); result != SUCCESS) {
            whyNot = result;
            continue;
        }
        isAnyPaid = true;
        receipt.Add(done.Reward, player.Self->Job);
        receipt.Add(SP_ALL_PROCESS_REWARD::Coins, done.Coins);
        if (done.Exp > 0) receipt.Add(SP_ALL_PROCESS_REWARD::Experience, GiveExp(player, done.Exp, world));
    }
    if (!isAnyPaid) receipt.Answer._i32Result = whyNot;
}
static void PayAll(GameServer& server, Session& session, const CP_ALL_PROCESS_REWARD& request) {
    Player& player = *session.Playing;
    Receipt receipt;
    receipt.Answer._i32RewardProcessType = request._i32RewardProcessType;
    if (request._i32RewardProcessType == ClaimAll::Missions) {
        PayMissions(player, server.world, receipt);
        session.Send(QuestsOf(*player.Self, server.world)); // tells the client the next missions
    }
    if (request._i32RewardProcessType == ClaimAll::Requests) PayRequests(player, server.world, receipt);
    session.Send(receipt.Answer);
}

static const Answers<PayAll> requestsOfMissionRequests(Stage::Playing);

} // namespace Server
