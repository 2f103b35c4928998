// The stand-in game server against a client that is nothing but records.
#include "net/ConnectionSettings.h"
#include "protocol/AllRecords.h"
#include "server/BareClient.h"
#include "server/StandIn.h"
#include "server/World.h"
#include "tables/ResultCodes.h"

#include "TemporaryFolder.h"

#include <gtest/gtest.h>

#include <random>

using Server::Faults;
using Server::Spot;

namespace {
constexpr int FieldWarp = 3;

// One player on its way through the game, as a client would go it.
class Wanderer : public BareClient {
public:
    Wanderer(Server::StandIn& server, std::string account = "test1")
        : BareClient(server.GamePort()), server(server), account(std::move(account)) {}

    bool SignIn() {
        if (!Await<SP_Connected>()) return false;
        CP_Login login;
        login.token = server.TokenFor(account);
        Send(login);
        auto answer = Await<SP_Login>();
        auto token = answer && answer->byResult == 1 ? Await<SP_JWT>() : std::nullopt;
        if (!token) return false;
        CharToken = token->szJWT;
        return SignOn(0);
    }
    bool SignOn(int type) {
        CP_CharToken request;
        request.iType = type;
        request.token = CharToken;
        Send(request);
        auto answer = Await<SP_CharToken>();
        return answer && answer->iResult == 1;
    }
    std::optional<SP_CharINFO> ChooseServer(int index = 11) {
        CP_ChannelSelect choice;
        choice.channelSelect = index;
        Send(choice);
        auto answer = Await<SP_ChannelSelect>();
        return answer && answer->iResult == 0 ? Await<SP_CharINFO>() : std::nullopt;
    }
    SP_CharCreate Create(const std::string& name, int job = 1) {
        CP_CharCreate request;
        request.Job = job;
        request.Name = name;
        Send(request);
        return Await<SP_CharCreate>().value_or(SP_CharCreate());
    }
    bool EnterMap() {
        auto order = Await<SP_MapLoad>();
        if (!order) return false;
        Map = order->mapIndex;
        Send(CP_MapLoad_End());
        auto own = Await<SP_MyAppear>();
        if (own) At = Spot::Of(own->_position);
        return own.has_value();
    }
    bool Enter(uint32_t hero) {
        CP_CharSelect choice;
        choice.dwSelectUnique = hero;
        Send(choice);
        auto own = Await<SP_MyCharacterInfo_New>();
        if (own) Own = *own;
        return own && EnterMap();
    }
    // With a fresh character, all the way.
    bool Play(const std::string& name, int job = 1) {
        return SignIn() && ChooseServer() && Enter(Create(name, job).iCharUnique);
    }
    int StepTo(Spot to) {
        CP_Move request;
        request._position = request._TargetPoition = to.Packed();
        Send(request);
        for (;;) {
            auto answer = Await<SP_Move>();
            if (!answer) return -1;
            if (answer->dwFieldUnique != Own.dwFieldUnique) continue;
            At = Spot::Of(answer->_poition);
            return answer->_result;
        }
    }
    bool WarpTo(int warp) {
        CP_Warp request;
        request.iWarpIndex = warp;
        Send(request);
        auto answer = Await<SP_Warp>();
        return answer && answer->iResult == 0 && EnterMap();
    }
    // Where a monster stands by now.
    Spot SpotOf(uint32_t id) {
        Spot at;
        for (const auto& appear : All<SP_NPCAppear>())
            if (appear.dwFieldUnique == id) at = Spot::Of(appear._position);
        for (const auto& move : All<SP_NPCMove>())
            if (move.dwFieldUnique == id) at = Spot::Of(move._position);
        return at;
    }
    bool IsDead(uint32_t id) {
        for (const auto& death : All<SP_Die>())
            if (death.dwFieldUnique_die == id) return true;
        return false;
    }
    // The nearest living one in view; 0 when there is none.
    uint32_t Nearest(int kind) {
        Settle();
        uint32_t nearest = 0;
        for (const auto& appear : All<SP_NPCAppear>()) {
            const uint32_t id = appear.dwFieldUnique;
            if (appear._NpcIndex == kind && !IsDead(id) && At.Sees(SpotOf(id)) &&
                (nearest == 0 || SpotOf(id).StepsTo(At) < SpotOf(nearest).StepsTo(At)))
                nearest = id;
        }
        return nearest;
    }
    // Until all that the server has said so far is here.
    void Settle() {
        Send(CP_Ping());
        Await<SP_Ping>();
    }
    bool WalkNear(uint32_t id) {
        for (int steps = 0; steps < 80; steps++) {
            const Spot goal = SpotOf(id);
            if (goal.StepsTo(At) <= 1) return true;
            const int x = (goal.X > At.X) - (goal.X < At.X), y = (goal.Y > At.Y) - (goal.Y < At.Y);
            if (StepTo({At.X + x, At.Y + y}) != 0 && StepTo({At.X + x, At.Y}) != 0) StepTo({At.X, At.Y + y});
        }
        return false;
    }
    bool Fight(uint32_t id) {
        for (int blows = 0; blows < 60 && id != 0; blows++) {
            if (!WalkNear(id)) return false;
            CP_Attack request;
            request.dwFieldUnique = id;
            Send(request);
            server.Pass(600);
            Settle();
            if (IsDead(id)) return true;
        }
        return false;
    }

    Server::StandIn& server;
    const std::string account;
    std::string CharToken;
    SP_MyCharacterInfo_New Own;
    int Map = 0;
    Spot At;
};
} // namespace

TEST(GameServer, LeadsFromSignInToTheFirstKill) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn());
    auto none = player.ChooseServer();
    ASSERT_TRUE(none);
    EXPECT_EQ(none->CharCnt, 0);
    auto servers = player.All<SP_ChannelInfo>();
    ASSERT_GT(servers.Count(), 1);
    EXPECT_EQ(servers.Last().curChannel, servers.Last().totalCnt);
    player.Send(CP_CHARACTER_MAKEABLE());
    EXPECT_EQ(player.Await<SP_CHARACTER_MAKEABLE>().value_or(SP_CHARACTER_MAKEABLE{.i32Result = 9}).i32Result, 0);
    const SP_CharCreate made = player.Create("홍길동");
    ASSERT_EQ(made.iResult, 0);

    // The client needs its character and quests before it loads the map, and itself before all others.
    CP_CharSelect choice;
    choice.dwSelectUnique = made.iCharUnique;
    player.Send(choice);
    for (uint16_t id : {PROTOCOL::SM_MYCHARACTERINFO, PROTOCOL::SM_MYQUEST_INFO, PROTOCOL::SM_MAPLOAD}) {
        const std::string* answer = player.Next();
        ASSERT_TRUE(answer);
        EXPECT_EQ(BareClient::IdOf(*answer), id);
    }
    player.Own = player.All<SP_MyCharacterInfo_New>().Last();
    EXPECT_GT(player.Own.balanceInfo._i64PartsArray[0], 0);
    player.Send(CP_TIMESTAMP_REQUEST());
    player.Send(CP_MapLoad_End());
    EXPECT_TRUE(player.Await<SP_TIMESTAMP_REQUEST>());
    ASSERT_EQ(BareClient::IdOf(*player.Next()), PROTOCOL::SM_MYAPPEAR);
    player.At = Spot::Of(player.All<SP_MyAppear>().Last()._position);
    ASSERT_TRUE(player.Await<SP_NPCAppear>());

    ASSERT_TRUE(player.WarpTo(FieldWarp));
    ASSERT_TRUE(player.Fight(player.Nearest(2001)));
    EXPECT_EQ(player.All<SP_Die>().Last().dwFieldUnique_kill, player.Own.dwFieldUnique);
    EXPECT_GT(player.All<SP_Exp>().Last().iCurExp, 0);
    EXPECT_GT(player.All<SP_Money>().Last().i64Money, player.Own.money);

    // On until something lies there and a level is won.
    while (player.All<SP_FieldItem_Create>().Empty() || player.All<SP_LevelUp>().Empty()) {
        server.Pass(3000);
        ASSERT_TRUE(player.Fight(player.Nearest(2001)));
    }
    EXPECT_EQ(player.All<SP_LevelUp>().Last().iLevel, 2);
    EXPECT_GT(player.All<SP_CharStat>().Last().balanceInfo._i64PartsArray[0], player.Own.balanceInfo._i64PartsArray[0]);
}
