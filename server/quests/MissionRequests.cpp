// Claims for the rewards of missions and requests, one by one or all at once.
#include "protocol/PackedReward.h"
#include "protocol/enums/QuestActions.h"
#include "protocol/enums/Quests.h"
#include "server/Feature.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"
#include "tables/ResultCodes.h"

namespace Server {

// Begins a new day for the missions if there is one, and pays the rewards that were earned before it but not claimed.
static void SettleDay(GameServer& server, Session& session) {
    Player& player = *session.Playing;
    CountDay(player, server.world);
    for (const int index : std::exchange(player.Self->Of<UnclaimedMissions>().Missions, {}))
        PayMission(player, server.world, MissionsOf(server.world).at(index));
}
static const Greeting firstOfTheDay(SettleDay);
static const EachSecond nextDay(SettleDay);

void ClaimMission(Session& session, const World& world, int index) {
    Player& player = *session.Playing;
    SP_Quest_Process answer;
    answer.iType = static_cast<int>(QUEST_MSG_TYPE::Mission_Reward);
    answer.iQIDX = index;
    answer.bAnswer = true;
    auto mission = MissionsOf(world).find(index);
    if (mission != MissionsOf(world).end() && CanClaim(*player.Self, mission->second))
        answer.iVar = Claim(player, world, mission->second);
    else
        answer.iResult = ENUM_ALL_ERROR_QUEST_ERROR_NOTCLEAR_ERROR;
    session.Send(answer);
}

// --- All rewards at once

namespace {
// What was paid, as the client's window then shows it.
struct Receipt {
    SP_ALL_PROCESS_REWARD Answer{};
    int Items = 0; // how many are in the answer

    void Add(int goods, int64_t amount) { Answer._i64RewardValue[goods] += amount; }
    void Add(const QuestReward& reward, int job) {
        const int item = reward.For(job);
        if (item == 0) return;
        Answer._stRewardItemInfo[Items] = PackedReward{item, reward.Count}.Pack();
        ++Items;
    }
};
} // namespace
static void PayMissions(Player& player, const World& world, Receipt& receipt) {
    for (const auto& [index, mission] : MissionsOf(world)) {
        if (!CanClaim(*player.Self, mission)) continue;
        Claim(player, world, mission);
        receipt.Add(SP_ALL_PROCESS_REWARD::Coins, mission.CoinsFor(*player.Self));
        receipt.Add(SP_ALL_PROCESS_REWARD::Gold, mission.Gold);
        receipt.Add(SP_ALL_PROCESS_REWARD::Silver, mission.Silver);
        receipt.Add(mission.Reward, player.Self->Job);
    }
}
// Stops at the first request that can't be paid; if nothing was paid before it, the answer says why.
static void PayRequests(Player& player, const World& world, Receipt& receipt) {
    bool isAnyPaid = false;
    for (const auto& [index, count] : std::map(player.Self->Requests)) {
        const LocalRequest& done = world.Requests.at(index);
        if (count < done.Amount) continue;
        if (const int result = PayRequest(player, world, done); result != SUCCESS) {
            if (!isAnyPaid) receipt.Answer._i32Result = result;
            return;
        }
        isAnyPaid = true;
        const LevelPay pay = PayFor(*player.Self, world, done);
        receipt.Add(SP_ALL_PROCESS_REWARD::Coins, pay.Coins);
        receipt.Add(SP_ALL_PROCESS_REWARD::Experience, pay.Exp);
        GiveExp(player, pay.Exp, world);
        receipt.Add(done.Reward, player.Self->Job);
    }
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
