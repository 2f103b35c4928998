// Signing in, coming back, and requests that come out of order or make no sense.
#include "TemporaryFolder.h"
#include "Wanderer.h"
#include "protocol/AllRecords.h"
#include "protocol/Messages.h"
#include "protocol/enums/LoginAnswers.h"
#include "protocol/enums/MarketActions.h"
#include "server/GameServer.h"
#include "tables/ResultCodes.h"

#include <gtest/gtest.h>

#include <random>

using Server::Faults;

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

    // The client needs its character, quests, settings and friends before it loads the map, and itself before others.
    CP_CharSelect choice;
    choice.dwSelectUnique = made.iCharUnique;
    player.Send(choice);
    for (int id :
         List<int>{PROTOCOL::SM_MYCHARACTERINFO, PROTOCOL::SM_MYCHARACTERINFO_SUB, PROTOCOL::SM_MYQUEST_INFO,
                   PROTOCOL::SM_SETTING, PROTOCOL::SM_LOGIN_UI_LOCK, PROTOCOL::SM_FRIEND_LIST, PROTOCOL::SM_MAPLOAD}) {
        const std::string* answer = player.Next();
        while (answer && BareClient::IdOf(*answer) == PROTOCOL::SM_EIGHTSTONE) answer = player.Next();
        ASSERT_TRUE(answer);
        EXPECT_EQ(BareClient::IdOf(*answer), id);
    }
    EXPECT_FALSE(player.All<SP_EightStone>().Empty()) << "told later, they would count as new";
    player.Own = player.All<SP_MyCharacterInfo_New>().Last();
    EXPECT_GT(player.Own.balanceInfo._i64PartsArray[0], 0);
    player.Send(CP_TIMESTAMP_REQUEST());
    player.Send(CP_MapLoad_End());
    EXPECT_TRUE(player.Await<SP_TIMESTAMP_REQUEST>());
    ASSERT_EQ(BareClient::IdOf(*player.Next()), PROTOCOL::SM_MYAPPEAR);
    player.At = Spot::Of(player.All<SP_MyAppear>().Last()._position);
    ASSERT_TRUE(player.Await<SP_NPCAppear>());

    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    ASSERT_TRUE(player.Hunt(2001));
    EXPECT_EQ(player.All<SP_Die>().Last().dwFieldUnique_kill, player.Own.dwFieldUnique);
    EXPECT_GT(player.All<SP_Exp>().Last().iCurExp, 0);
    EXPECT_GT(player.All<SP_Money>().Last().i64Money, player.Own.money);
    constexpr int EarnedCoins = 5;
    EXPECT_EQ(player.MissionCount(EarnedCoins), player.All<SP_Money>().Last().i64Money - player.Own.money);

    // On until something lies there and a level is won.
    while (player.All<SP_FieldItem_Create>().Empty() || player.All<SP_LevelUp>().Empty()) {
        server.Pass(3000);
        ASSERT_TRUE(player.Hunt(2001));
    }
    EXPECT_EQ(player.All<SP_LevelUp>().Last().iLevel, 2);
    EXPECT_GT(player.All<SP_CharStat>().Last().balanceInfo._i64PartsArray[0], player.Own.balanceInfo._i64PartsArray[0]);
}

TEST(GameServer, KeepsCharactersAndTakesUpLostConnections) {
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts.json";
    std::string token;
    {
        Server::StandIn server(options);
        std::string charToken;
        {
            Wanderer player(server);
            ASSERT_TRUE(player.Play("장화"));
            ASSERT_EQ(player.StepTo({157, 44}), 0);
            charToken = player.CharToken;
        }
        // The connection is lost in the field: the client signs on with what it has and is back at once.
        Wanderer again(server);
        again.CharToken = charToken;
        ASSERT_TRUE(again.Await<SP_Connected>());
        ASSERT_TRUE(again.SignOn(1));
        ASSERT_TRUE(again.Await<SP_MyCharacterInfo_New>());
        ASSERT_TRUE(again.EnterMap());
        EXPECT_EQ(again.At, (Spot{157, 44}));
        // Back by its own wish, it gets the list.
        again.Send(CP_RETURN_CHARSELECT());
        EXPECT_EQ(again.Await<SP_RETURN_CHARSELECT>()->_i32Result, 0);
        Wanderer third(server);
        third.CharToken = charToken;
        ASSERT_TRUE(third.Await<SP_Connected>());
        ASSERT_TRUE(third.SignOn(1));
        EXPECT_TRUE(third.Await<SP_ChannelInfo>());
        ASSERT_TRUE(third.Enter(third.ChooseServer()->charInfo.charunique));
        CP_Dungeon_Start dungeon;
        dungeon.iDungeonID = 6;
        dungeon.iDungeonFloor = 1;
        third.Send(dungeon);
        ASSERT_TRUE(third.EnterMap());
        token = charToken;
    }
    Server::StandIn server(options);
    {
        // The server has ended while it was in a dungeon: it goes on there.
        Wanderer again(server);
        again.CharToken = token;
        ASSERT_TRUE(again.Await<SP_Connected>());
        ASSERT_TRUE(again.SignOn(1));
        EXPECT_TRUE(again.Await<SP_MyCharacterInfo_New>());
        ASSERT_TRUE(again.EnterMap());
        EXPECT_EQ(again.Map, 406);
        again.Send(CP_Dungeon_Out());
        ASSERT_TRUE(again.EnterMap());
        EXPECT_EQ(again.At, (Spot{157, 44}));
    }
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn());
    auto hero = player.ChooseServer();
    ASSERT_TRUE(hero);
    EXPECT_EQ(hero->charInfo.name, "장화");
    EXPECT_EQ(Spot::Of(hero->charInfo.uPos), (Spot{157, 44}));
    EXPECT_EQ(player.Create("장화").iResult, 1);
    CP_CharCreate deletion;
    deletion.iType = CharacterAction::Delete;
    deletion.iDelUnique = hero->charInfo.charunique;
    player.Send(deletion);
    EXPECT_EQ(player.Await<SP_CharCreate>()->iResult, 0);
    EXPECT_NE(player.ChooseServer()->charInfo.uDeleteTime, 0u);
}

// Pays for many things, ends the server in between, and finds them all.
TEST(GameServer, LosesNothingWhenItEnds) {
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts";
    options.Operators = {"test1"};
    constexpr int Potion = 2001, Pass = 1001, GuardianDraw = 103, Summon = 1, Hunting = 1, Defends = 3;
    const auto sales = [](Wanderer& player) {
        CP_Trade_Process request;
        request.m_iType = MarketAction::OwnSales;
        player.Send(request);
        return player.Await<SP_Trade_My_ProductList>()->m_MyItemList;
    };
    const auto pass = [](Wanderer& player) {
        CP_SEASONPASS_INFO request;
        request.i32SeasonPassIndex = 1;
        player.Send(request);
        return *player.Await<SP_SEASONPASS_INFO>();
    };
    const auto guardians = [](Wanderer& player) {
        std::map<int, int> counts;
        const SP_SinSu_List listed = player.All<SP_SinSu_List>().Last();
        for (const auto& held : listed.stSinsuList) counts[held.iIndex] = held.iCount;
        for (const SP_SinSu& news : player.All<SP_SinSu>())
            if (news.iType == 1) counts[news.iSinsuIndex] = news.iCount;
        counts.erase(0);
        return counts;
    };
    const auto clones = [](Wanderer& player) {
        player.Send(CP_CLONE_INFO_LIST());
        return player.Await<SP_CLONE_INFO_LIST>()->stCloneList;
    };
    std::map<int, int> drawn;
    uint32_t sold = 0, waiting = 0;
    uint64_t nodes = 0;
    int silver = 0;
    {
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동"));
        CP_Trade_Process sale;
        constexpr int SkyStone = 3306, Many = 200;
        sale.u64ItemUnique = player.Give(SkyStone, 2 * Many);
        for (uint32_t price : {10u, 9000u}) {
            sale.m_itemCount = Many;
            sale.m_Price = price;
            player.Send(sale);
            ASSERT_EQ(player.Await<SP_Trade_Process>()->m_iResult, SUCCESS);
        }
        sold = sales(player)[0].m_ProductID;
        waiting = sales(player)[1].m_ProductID;
        const auto buy = [&player](int goods) {
            CP_BuyCashShop purchase;
            purchase.iCSIDX = goods;
            purchase.iBuyCnt = 1;
            player.Send(purchase);
            return player.Await<SP_BuyCashShop>()->iResult == SUCCESS;
        };
        ASSERT_TRUE(buy(Pass));
        EXPECT_TRUE(player.Await<SP_SEASONPASS_NOTICE>()) << "its first step is reached";
        // A good one waits to be drawn again, so it isn't the player's yet.
        for (; player.All<SP_SinSu>().Empty(); player.Settle()) ASSERT_TRUE(buy(GuardianDraw));
        CP_SET_TRADE_FAVORITE favorite;
        favorite._i32Type = MarketFavorite::Add;
        favorite._i32IntemIndex = Potion;
        player.Send(favorite);
        CP_TryAwake node;
        node._i32TryPage = player.All<SP_AllAwakeningData>().Last()._awakeningDatas[0]._i32Group;
        player.Send(node);
        player.Await<SP_TryAwake>();
        player.Send(CP_AllAwakeningData());
        nodes = player.Await<SP_AllAwakeningData>()->_awakeningDatas[0]._ui64BegyengIndex;
        CP_CLONE_SUMMON_PROCESS clone;
        clone.i32RequestType = Summon;
        player.Send(clone);
        ASSERT_EQ(player.Await<SP_CLONE_SUMMON_PROCESS>()->i32Result, SUCCESS);
        CP_UPDATE_CLONE_SETTING behaviour;
        behaviour.stCloneSetting.i32CloneType = Defends;
        player.Send(behaviour);
        server.Pass(20'000);
        player.Settle();
        drawn = guardians(player);
        silver = player.All<SP_Silver>().Last().iSilver;
    }
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn());
    ASSERT_TRUE(player.Enter(player.ChooseServer()->charInfo.charunique));
    player.Settle();
    EXPECT_EQ(player.All<SP_Silver>().Last().iSilver, silver);
    EXPECT_EQ(sales(player)[0].m_ProductID, sold);
    EXPECT_GT(sales(player)[0].m_ReceiveDia, 0u) << "the proceeds wait";
    EXPECT_EQ(sales(player)[1].m_ProductID, waiting);
    EXPECT_TRUE(pass(player)._passInfo._bGradeActive[0]);
    EXPECT_EQ(guardians(player), drawn);
    EXPECT_EQ(player.All<SP_SET_TRADE_FAVORITE>()[0]._i32TradeFavoriteList[0], Potion);
    EXPECT_EQ(player.All<SP_AllAwakeningData>().Last()._awakeningDatas[0]._ui64BegyengIndex, nodes);
    EXPECT_EQ(player.All<SP_UPDATE_CLONE_SETTING_INFO>().Last().stCloneSetting[0].i32CloneType, Defends);
    EXPECT_EQ(clones(player)[0].eCloneSummonState, Hunting);
    CP_Trade_Process collect;
    collect.m_iType = MarketAction::Collect;
    collect.m_ProductID = sold;
    player.Send(collect);
    EXPECT_EQ(player.Await<SP_Trade_Process>()->m_iResult, SUCCESS);
}

TEST(GameServer, AnswersWhatTheClientAsksByItself) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("바리"));
    auto answers = [&](auto request, uint16_t answer) {
        player.Send(request);
        const std::string* next = player.Next();
        while (next && BareClient::IdOf(*next) != answer) next = player.Next();
        return next != nullptr;
    };
    EXPECT_TRUE(answers(CP_SuJib_List(), PROTOCOL::SM_SUJIB_LIST));
    EXPECT_TRUE(answers(CP_UserBlock_List(), PROTOCOL::SM_USERBLOCK_LIST));
    EXPECT_TRUE(answers(CP_Setting(), PROTOCOL::SM_SETTING));
    EXPECT_TRUE(answers(CP_EventList(), PROTOCOL::SM_EVENT_LIST));
    EXPECT_TRUE(answers(CP_Dogam_List(), PROTOCOL::SM_DOGAM_LIST));
    EXPECT_TRUE(answers(CP_RestoreInfo(), PROTOCOL::SM_RESTOREINFO));
    EXPECT_TRUE(answers(CP_CHRONICLE_LIST(), PROTOCOL::SM_CHRONICLE_LIST));
    EXPECT_TRUE(answers(CP_FUNCTIONAL_COUNT_REFRESH(), PROTOCOL::SM_FUNCTIONAL_COUNT));
    EXPECT_TRUE(answers(CP_Munpa_Info(), PROTOCOL::SM_MUNPA_INFO));
    EXPECT_TRUE(answers(CP_GUILD_ARMORY(), PROTOCOL::SM_GUILD_ARMORY));
    EXPECT_TRUE(answers(CP_Request_Process(), PROTOCOL::SM_REQUEST_LIST));
    EXPECT_TRUE(answers(CP_Munpa_Member_List(), PROTOCOL::SM_MUNPA_MEMBER_LIST));
    EXPECT_TRUE(answers(CP_GUIDE_QUEST(), PROTOCOL::SM_GUIDE_QUEST));
    EXPECT_TRUE(answers(CP_Mail_List(), PROTOCOL::SM_MAIL_LIST));
    EXPECT_TRUE(answers(CP_Friend_List(), PROTOCOL::SM_FRIEND_LIST));
    EXPECT_TRUE(answers(CP_UI_OPEN(), PROTOCOL::SM_UI_OPEN));
    EXPECT_FALSE(server.HasLogged("CM_MAIL_LIST"));
    EXPECT_TRUE(answers(CP_DAILY_NPC_CLICK(), PROTOCOL::SM_DAILY_NPC_CLICK));
}

TEST(GameServer, TurnsAwayWhatIsNotInOrder) {
    Server::StandIn server;
    struct {
        const char* Name;
        std::function<void(BareClient&)> Do;
    } cases[] = {
        {"playing before signing in", [](BareClient& client) { client.Send(CP_Move()); }},
        {"choosing before signing in", [](BareClient& client) { client.Send(CP_ChannelSelect()); }},
        {"an unknown request",
         [](BareClient& client) {
             CP_Ping ping;
             ping.m_Header.wID[0] = 1999;
             client.Send(ping);
         }},
        {"a wrong length",
         [](BareClient& client) {
             CP_Ping ping;
             client.Send(ping, sizeof ping - 4);
         }},
        {"a message again",
         [](BareClient& client) {
             client.Send(CP_Ping());
             client.Sequence = 0;
             client.Send(CP_Ping());
         }},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(test.Name);
        BareClient client(server.GamePort());
        test.Do(client);
        EXPECT_TRUE(client.SeesEnd());
    }
    for (const std::string& token : {std::string("test1"), std::string("a.b.c"), Server::StandIn().TokenFor("test1")}) {
        BareClient client(server.GamePort());
        CP_Login login;
        login.token = token;
        client.Send(login);
        EXPECT_EQ(client.Await<SP_Login>()->byResult, 5) << token;
    }
    Wanderer first(server), second(server);
    ASSERT_TRUE(first.SignIn());
    EXPECT_FALSE(second.SignIn());
    EXPECT_EQ(second.All<SP_Login>().Last().byResult, 100);
    CP_DuplicateKill kill;
    kill.token = server.TokenFor("test1");
    second.Send(kill);
    EXPECT_EQ(second.Await<SP_DuplicateKill>()->iResult, 0);
    EXPECT_EQ(first.Await<SP_Close>()->iType, CloseReason::OtherDevice);
    EXPECT_TRUE(first.SeesEnd());
}

TEST(GameServer, LivesThroughNonsense) {
    Server::StandIn server;
    std::mt19937 random(3);
    std::unique_ptr<Wanderer> player;
    int made = 0;
    for (int round = 0; round < 3; round++)
        for (uint16_t id = 1; id < 1400; id++) {
            const size_t size = Server::GameServer::RequestSize(id);
            if (size == 0 || NameOfMessage(id)[0] != 'C') continue;
            if (!player) {
                player = std::make_unique<Wanderer>(server, fmt::format("test{}", made));
                ASSERT_TRUE(player->Play(fmt::format("도깨비{}", made++))) << NameOfMessage(id);
            }
            std::vector<uint8_t> bytes(size);
            for (uint8_t& byte : bytes) byte = static_cast<uint8_t>(round == 0 ? 0 : random() % (round == 1 ? 3 : 256));
            auto& request = *reinterpret_cast<SIOCPPacket*>(bytes.data());
            request.m_Header.wID[0] = id;
            player->Send(request, size);
            player->Send(CP_Ping());
            // Some requests end a stage or the connection; then somebody else goes on.
            if (!player->Await<SP_Ping>() || player->All<SP_RETURN_CHARSELECT>().Count() > 0) player.reset();
        }
    EXPECT_GT(made, 1);
}

TEST(GameServer, GoesWrongWhenTold) {
    Server::StandIn server;
    Wanderer witness(server, "witness");
    ASSERT_TRUE(witness.Play("증인"));
    auto with = [&](int Faults::*fault, int value) {
        server.Set([&](Faults& faults) {
            faults = {};
            faults.*fault = value;
        });
    };
    with(&Faults::Login, 102);
    EXPECT_FALSE(Wanderer(server).SignIn());
    with(&Faults::Token, 6);
    EXPECT_FALSE(Wanderer(server).SignIn());
    with(&Faults::Choice, 5);
    {
        Wanderer player(server);
        ASSERT_TRUE(player.SignIn());
        EXPECT_FALSE(player.ChooseServer());
    }
    with(&Faults::Queue, 2);
    {
        Wanderer player(server);
        ASSERT_TRUE(player.SignIn());
        CP_ChannelSelect choice;
        choice.channelSelect = 11;
        player.Send(choice);
        EXPECT_EQ(player.Await<SP_LOGIN_READY_QUEUE>()->i32QueueNumber, 2);
        server.Pass(2500);
        EXPECT_TRUE(player.Await<SP_CharINFO>());
    }
    with(&Faults::CutBytes, 100);
    {
        Wanderer player(server);
        EXPECT_FALSE(player.SignIn());
        EXPECT_TRUE(player.SeesEnd());
        EXPECT_EQ(player.ReceivedBytes(), 100u);
    }
    with(&Faults::CutMessages, 3);
    {
        Wanderer player(server);
        EXPECT_FALSE(player.SignIn());
        EXPECT_TRUE(player.All<SP_JWT>().Count() == 1 && player.All<SP_CharToken>().Empty());
    }
    with(&Faults::CutInside, PROTOCOL::SM_MYCHARACTERINFO);
    EXPECT_FALSE(Wanderer(server).Play("반쪽이"));
    with(&Faults::CutOn, PROTOCOL::CM_MAPLOAD_END);
    {
        Wanderer player(server, "test2");
        EXPECT_FALSE(player.Play("나그네"));
        EXPECT_EQ(player.All<SP_MapLoad>().Count(), 1);
        EXPECT_TRUE(player.SeesEnd());
    }
    with(&Faults::GarbageMessages, 2);
    EXPECT_FALSE(Wanderer(server, "test3").SignIn());
    with(&Faults::DelayMs, 30);
    {
        Wanderer player(server, "test4");
        const auto start = std::chrono::steady_clock::now();
        EXPECT_TRUE(player.SignIn());
        EXPECT_GT(std::chrono::steady_clock::now() - start, std::chrono::milliseconds(110));
    }
    with(&Faults::DelayMs, 0);
    EXPECT_EQ(witness.StepTo({157, 44}), 0); // none of it was meant for it
}

// A request without an answer would keep the player from everything else. Empty ones are refused at most.
TEST(GameServer, AnswersWhateverItsClientWaitsFor) {
    // These belong to the way in and out.
    const std::set<uint16_t> otherwise{PROTOCOL::CM_CONNECTED,         PROTOCOL::CM_CHARSELECT,
                                       PROTOCOL::CM_CHARCREATE,        PROTOCOL::CM_RETURN_CHARSELECT,
                                       PROTOCOL::CM_LOGIN_READY_QUEUE, PROTOCOL::CM_CHARACTER_MAKEABLE,
                                       PROTOCOL::CM_GET_SERVERLIST};
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("전우치"));
    int maps = player.All<SP_MapLoad>().Count();
    for (const MessageInfo& asked : AllMessages()) {
        if (asked.Answers.empty() || otherwise.contains(asked.Id)) continue;
        SCOPED_TRACE(asked.Name);
        player.Settle();
        for (const int now = player.All<SP_MapLoad>().Count(); maps < now; maps++) player.Send(CP_MapLoad_End());
        std::vector<uint32_t> bytes(static_cast<size_t>(asked.Size) / 4);
        auto& request = reinterpret_cast<SIOCPPacket&>(bytes[0]);
        request.m_Header.wID[0] = asked.Id;
        player.Send(request, bytes.size() * 4);
        const std::string* answer = player.Next();
        while (answer && !asked.IsAnsweredBy(BareClient::IdOf(*answer)) &&
               BareClient::IdOf(*answer) != PROTOCOL::SM_ERROR_MSG)
            answer = player.Next();
        EXPECT_TRUE(answer);
    }
}

TEST(GameServer, OperatorsLockWindowsForEverybody) {
    constexpr int Letters = 8;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer keeper(server), player(server, "test2"), later(server, "test3");
    ASSERT_TRUE(keeper.Play("견우") && player.Play("직녀"));
    const auto opens = [&] {
        CP_UI_OPEN request;
        request.i32UINumber = Letters;
        player.Send(request);
        return player.Await<SP_UI_OPEN>()->i32Result == SUCCESS;
    };
    EXPECT_TRUE(opens());
    player.Order(OperatorOrder::LockWindow, Letters, 1);
    EXPECT_TRUE(opens()) << "he is none";
    keeper.Order(OperatorOrder::LockWindow, Letters, 1);
    keeper.Settle();
    EXPECT_FALSE(opens());
    EXPECT_EQ(player.All<SP_UI_LOCK>().Last().i32UINumber, Letters);
    ASSERT_TRUE(later.Play("바우"));
    EXPECT_TRUE(later.All<SP_LOGIN_UI_LOCK>().Last().bUILockArray[Letters]);
    keeper.Order(OperatorOrder::LockWindow, Letters, 0);
    keeper.Settle();
    EXPECT_TRUE(opens());
}
