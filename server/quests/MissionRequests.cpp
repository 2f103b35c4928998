// Claims of missions, one by one or all of them at once.
#include "protocol/enums/QuestActions.h"
#include "protocol/enums/Quests.h"
#include "server/Feature.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"
#include "tables/ResultCodes.h"

namespace Server {

static void PlayOn(GameServer& server, Session& session) {
    Player& player = *session.Playing;
    CountDay(player, server.world);
    for (const int index : std::exchange(player.Self->Of<UnclaimedMissions>().Missions, {}))
        PayMission(player, server.world, MissionsOf(server.world).at(index));
}
static const Greeting firstOfTheDay(PlayOn);
static const EachSecond midnight(PlayOn);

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

// The client learns from the whole list what is left to do.
static void ClaimAll(GameServer& server, Session& session, const CP_ALL_PROCESS_REWARD& request) {
    const World& world = server.world;
    enum { Coins, Gold, Silver, Exp }; // the values
    Player& player = *session.Playing;
    SP_ALL_PROCESS_REWARD answer;
    answer._i32RewardProcessType = request._i32RewardProcessType;
    int place = 0;
    const auto list = [&](const QuestReward& reward) {
        if (const int item = reward.For(player.Self->Job))
            answer._stRewardItemInfo[place++] = static_cast<uint32_t>(item | reward.Count << 16);
    };
    if (request._i32RewardProcessType == ::ClaimAll::Missions) {
        for (const auto& [index, mission] : MissionsOf(world)) {
            if (!CanClaim(*player.Self, mission)) continue;
            Claim(player, world, mission);
            answer._i64RewardValue[Coins] += mission.CoinsFor(*player.Self);
            answer._i64RewardValue[Gold] += mission.Gold;
            answer._i64RewardValue[Silver] += mission.Silver;
            list(mission.Reward);
        }
        session.Send(QuestsOf(*player.Self, world));
    }
    if (request._i32RewardProcessType == ::ClaimAll::Requests)
        for (const auto& [index, count] : std::map(player.Self->Requests)) {
            const LocalRequest& done = world.Requests.at(index);
            if (count < done.Amount) continue;
            LevelPay pay;
            if (const int result = PayRequest(player, world, done, pay); result != SUCCESS) {
                if (answer._i64RewardValue[Exp] == 0) answer._i32Result = result; // none could be paid
                break;
            }
            answer._i64RewardValue[Coins] += pay.Coins;
            answer._i64RewardValue[Exp] += pay.Exp;
            GiveExp(player, pay.Exp, world);
            list(done.Reward);
        }
    session.Send(answer);
}

static const Answers<ClaimAll> requestsOfMissionRequests(Stage::Playing);

} // namespace Server
