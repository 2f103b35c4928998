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

namespace {
// Pays for everything that is done, and adds it up in the answer.
struct Pays {
    const World& world;
    Player& player;
    SP_ALL_PROCESS_REWARD answer{};
    int listed = 0; // how many items are in the answer

    void Tell(const QuestReward& reward) {
        if (const int item = reward.For(player.Self->Job))
            answer._stRewardItemInfo[listed++] = PackedReward{item, reward.Count}.Pack();
    }
    void ForMissions() {
        for (const auto& [index, mission] : MissionsOf(world)) {
            if (!CanClaim(*player.Self, mission)) continue;
            Claim(player, world, mission);
            answer._i64RewardValue[answer.Coins] += mission.CoinsFor(*player.Self);
            answer._i64RewardValue[answer.Gold] += mission.Gold;
            answer._i64RewardValue[answer.Silver] += mission.Silver;
            Tell(mission.Reward);
        }
    }
    // Stops at the first request that can't be paid; if nothing was paid before it, the answer says why.
    void ForRequests() {
        bool isAnyPaid = false;
        for (const auto& [index, count] : std::map(player.Self->Requests)) {
            const LocalRequest& done = world.Requests.at(index);
            if (count < done.Amount) continue;
            if (const int result = PayRequest(player, world, done); result != SUCCESS) {
                if (!isAnyPaid) answer._i32Result = result;
                return;
            }
            isAnyPaid = true;
            const LevelPay pay = PayFor(*player.Self, world, done);
            answer._i64RewardValue[answer.Coins] += pay.Coins;
            answer._i64RewardValue[answer.Experience] += pay.Exp;
            GiveExp(player, pay.Exp, world);
            Tell(done.Reward);
        }
    }
};
} // namespace
static void PayAll(GameServer& server, Session& session, const CP_ALL_PROCESS_REWARD& request) {
    Pays pays{server.world, *session.Playing};
    pays.answer._i32RewardProcessType = request._i32RewardProcessType;
    if (request._i32RewardProcessType == ClaimAll::Missions) {
        pays.ForMissions();
        session.Send(QuestsOf(*session.Playing->Self, server.world)); // tells the client the next missions
    }
    if (request._i32RewardProcessType == ClaimAll::Requests) pays.ForRequests();
    session.Send(pays.answer);
}

static const Answers<PayAll> requestsOfMissionRequests(Stage::Playing);

} // namespace Server
