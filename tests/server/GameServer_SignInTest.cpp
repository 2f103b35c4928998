// Signing in and coming back.
#include "PlayerTest.h"
#include "TemporaryFolder.h"
#include "game/Settings.h"
#include "server/StartSettings.h"

// Signs players in by messages, cuts them off in different ways, and checks where the server puts
// them when they come back. A player object that goes out of scope without SignOut stands for a
// lost connection; the token saved from him is what the next one shows. Where the server ends too,
// the old and the new one share an accounts file, which carries everything over. The first answer
// tells the two ways of coming back apart: his own character when he is taken straight back, the
// list of servers when he has to choose.
static constexpr Spot WhereHeWas = Beside(VillageSquare); // when his connection was lost, or his server ended

TEST(GameServer, WhoSignsInFindsServersAndMakesACharacter) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn());
    const auto none = player.ChooseServer();
    ASSERT_TRUE(none);
    EXPECT_EQ(none->CharCnt, 0);
    const auto servers = player.All<SP_ChannelInfo>();
    ASSERT_GT(servers.Count(), 1);
    EXPECT_EQ(servers.Last().curChannel, servers.Last().totalCnt);
    player.Send(CP_CHARACTER_MAKEABLE());
    const auto isOpen = player.Await<SP_CHARACTER_MAKEABLE>();
    ASSERT_TRUE(isOpen);
    EXPECT_EQ(isOpen->i32Result, SUCCESS);
    EXPECT_EQ(player.Create("홍길동").iResult, CreationAnswer::Made);
}

// Before the client loads the map, it needs its character, quests, settings and friends. Its own character comes first,
// there as well as on the map.
TEST(GameServer, TellsWhatTheClientNeedsInTheOrderInWhichItNeedsIt) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn() && player.ChooseServer());
    CP_CharSelect choice;
    choice.dwSelectUnique = player.Create("홍길동").iCharUnique;
    player.Send(choice);
    List<int> told;
    // Collects the messages up to and including the map load, so whatever is found in the list
    // came before it. Last() needs an entry, hence the look at Empty() first. If the answers run
    // out, the assertion ends the test.
    while (told.Empty() || told.Last() != PROTOCOL::SM_MAPLOAD) {
        const std::string* answer = player.Next();
        ASSERT_TRUE(answer);
        told.Add(BareClient::IdOf(*answer));
    }
    EXPECT_EQ(told[0], PROTOCOL::SM_MYCHARACTERINFO);
    for (int id : List<int>{PROTOCOL::SM_MYCHARACTERINFO_SUB, PROTOCOL::SM_MYQUEST_INFO, PROTOCOL::SM_SETTING,
                            PROTOCOL::SM_LOGIN_UI_LOCK, PROTOCOL::SM_FRIEND_LIST, PROTOCOL::SM_EIGHTSTONE})
        EXPECT_TRUE(told.Contains(id)) << id;
    const SP_MyCharacterInfo_New own = player.All<SP_MyCharacterInfo_New>().Last();
    EXPECT_GT(own.balanceInfo._i64PartsArray[ToInt(BALANCE_POWER_PARTS64::HP)], 0);
    // Await reads on to the answer about the time, so the Next() after it is the first message
    // behind that answer, and this has to be his own appearance.
    player.Send(CP_TIMESTAMP_REQUEST());
    player.Send(CP_MapLoad_End());
    EXPECT_TRUE(player.Await<SP_TIMESTAMP_REQUEST>());
    ASSERT_EQ(BareClient::IdOf(*player.Next()), PROTOCOL::SM_MYAPPEAR);
    EXPECT_TRUE(player.Await<SP_NPCAppear>());
}

TEST(GameServer, WhoLosesHisConnectionComesBackWhereHeWas) {
    Server::StandIn server;
    std::string token;
    {
        // The end of the block destroys him without a SignOut. Only the token outlives him.
        Wanderer player(server);
        ASSERT_TRUE(player.Play("장화"));
        ASSERT_EQ(player.StepTo(WhereHeWas), SUCCESS);
        token = player.CharToken;
    }
    Wanderer again(server); // after a lost connection the client signs on with its token, and is back at once
    ASSERT_TRUE(again.TakeUp(token));
    ASSERT_TRUE(again.Await<SP_MyCharacterInfo_New>());
    ASSERT_TRUE(again.EnterMap());
    EXPECT_EQ(again.At, WhereHeWas);

    ASSERT_TRUE(again.SignOut());
    Wanderer third(server);
    // It is the same token as before: SignOut doesn't make it useless, but it now leads to the
    // choice of a server.
    ASSERT_TRUE(third.TakeUp(token));
    EXPECT_TRUE(third.Await<SP_ChannelInfo>()) << "who left by his own wish gets the list";
}

TEST_F(PlayerTest, WhoHasMovedTheClockOnGoesBackToHisCharacters) {
    constexpr int Month = 30;
    player.SkipDays(Month);
    ASSERT_TRUE(player.SignOut());
    Wanderer again(server);
    ASSERT_TRUE(again.TakeUp(player.CharToken));
    EXPECT_TRUE(again.Await<SP_ChannelInfo>());
}

TEST(GameServer, WhoWasInADungeonGoesOnThereAlsoAfterTheServerHasEnded) {
    constexpr int ForBeginners = 7, ItsMap = 406;
    TemporaryFolder folder;
    Server::Options options;
    // The folder is declared before the servers that write there, so it is destroyed after them.
    options.Accounts = folder.Path() + "/accounts.json";
    std::string token;
    {
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.Play("장화"));
        ASSERT_EQ(player.StepTo(WhereHeWas), SUCCESS);
        ASSERT_TRUE(player.EnterDungeon(ForBeginners));
        token = player.CharToken;
    }
    Server::StandIn server(options);
    Wanderer again(server);
    ASSERT_TRUE(again.TakeUp(token));
    EXPECT_TRUE(again.Await<SP_MyCharacterInfo_New>());
    ASSERT_TRUE(again.EnterMap());
    EXPECT_EQ(again.Map, ItsMap);
    // The server has to keep two places over its end: the one in the dungeon, and the one outside
    // to which he returns from it.
    ASSERT_TRUE(again.LeaveDungeon());
    EXPECT_EQ(again.At, WhereHeWas);
}

TEST(GameServer, KeepsCharactersUntilTheyAreDeleted) {
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts.json";
    {
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.Play("장화"));
        ASSERT_EQ(player.StepTo(WhereHeWas), SUCCESS);
    }
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn());
    const auto kept = player.ChooseServer();
    ASSERT_TRUE(kept);
    EXPECT_EQ(kept->charInfo.name, "장화");
    EXPECT_EQ(Spot::Of(kept->charInfo.uPos), WhereHeWas);
    EXPECT_EQ(player.Create("장화").iResult, CreationAnswer::NameTaken);
    CP_CharCreate deletion;
    deletion.iType = CharacterAction::Delete;
    // Deleting uses the message for creating with another type, and success has the same code,
    // Made.
    deletion.iDelUnique = kept->charInfo.charunique;
    player.Send(deletion);
    EXPECT_EQ(player.Await<SP_CharCreate>()->iResult, CreationAnswer::Made);
    EXPECT_NE(player.ChooseServer()->charInfo.uDeleteTime, 0u) << "there is time to think it over";
}

TEST(GameServer, NewCharactersHuntByTheirPreferences) {
    constexpr SettingField Off = Settings::Targeting_Off;
    // The shift moves the setting's bit to the lowest place and the mask drops the others, so 0
    // means that it isn't set.
    EXPECT_EQ(Server::StartSettings()[Off.Word] >> Off.First & 1, 0u);
}
