// Whatever clients ask, even unprompted, too early or without sense, is answered or refused. What fails by itself ends
// nothing else.
#include "Wanderer.h"
#include "protocol/Messages.h"
#include "server/Feature.h"

#include <gtest/gtest.h>

#include <atomic>
#include <random>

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
    EXPECT_TRUE(answers(CP_DAILY_NPC_CLICK(), PROTOCOL::SM_DAILY_NPC_CLICK));
    EXPECT_FALSE(server.HasLogged("CM_MAIL_LIST")) << "only what it can't answer stands in the log";
}

TEST(GameServer, CutsOffWhoBreaksItsRules) {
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
             ping.m_Header.wID[0] = 1999; // no message has this number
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
}

// Otherwise his map would keep him after he has gone.
TEST(GameServer, CutsOffWhoSignsInWhileHePlays) {
    Server::StandIn server;
    int players = 0;
    const auto isCutOffBy = [&](const auto& request) {
        ++players;
        Wanderer player(server, fmt::format("test{}", players));
        if (!player.Play(fmt::format("도깨비{}", players))) return false;
        player.Send(request);
        return player.SeesEnd();
    };
    EXPECT_TRUE(isCutOffBy(CP_Login()));
    EXPECT_TRUE(isCutOffBy(CP_CharToken()));
    EXPECT_TRUE(isCutOffBy(CP_ChannelSelect()));
    server.Pass(SecondMs);
    EXPECT_FALSE(server.HasClients());
}

static std::atomic<bool> isBellBroken = false;
static const Server::EachSecondForAll bell([](Server::GameServer&) {
    if (isBellBroken) throw std::runtime_error("the bell is broken");
});
TEST(GameServer, GoesOnWhenAStepFails) {
    Server::StandIn server;
    isBellBroken = true;
    server.Pass(2 * SecondMs);
    isBellBroken = false;
    const auto isTold = [](const std::string& line) { return line.starts_with(FailedStep); };
    EXPECT_EQ(std::ranges::count_if(server.Log(), isTold), 1) << "not again each second";
    EXPECT_TRUE(server.HasLogged("the bell is broken"));
    EXPECT_TRUE(BareClient(server.GamePort()).Await<SP_Connected>());
}

TEST(GameServer, TakesOnlyItsOwnTokens) {
    Server::StandIn server;
    for (const std::string& token : {std::string("test1"), std::string("a.b.c"), Server::StandIn().TokenFor("test1")}) {
        BareClient client(server.GamePort());
        CP_Login login;
        login.token = token;
        client.Send(login);
        EXPECT_EQ(client.Await<SP_Login>()->byResult, LoginAnswer::TokenRefused) << token;
    }
}

TEST(GameServer, WhoSignsInElsewhereCanEndTheFirstConnection) {
    Server::StandIn server;
    Wanderer first(server), second(server);
    ASSERT_TRUE(first.SignIn());
    EXPECT_FALSE(second.SignIn());
    EXPECT_EQ(second.All<SP_Login>().Last().byResult, LoginAnswer::InUse);
    CP_DuplicateKill kill;
    kill.token = server.TokenFor("test1");
    second.Send(kill);
    EXPECT_EQ(second.Await<SP_DuplicateKill>()->iResult, 0);
    EXPECT_EQ(first.Await<SP_Close>()->iType, CloseReason::OtherDevice);
    EXPECT_TRUE(first.SeesEnd());
}

// Sends these bytes as a request with that number. The first ones are overwritten by its header.
static void SendAs(Wanderer& player, uint16_t id, std::vector<uint8_t> bytes) {
    auto& request = reinterpret_cast<SIOCPPacket&>(bytes[0]);
    request.m_Header.wID[0] = id;
    player.Send(request, bytes.size());
}

// The requests are filled with zeros, small numbers or any other bytes.
TEST(GameServer, LivesThroughNonsense) {
    Server::StandIn server;
    std::mt19937 random(3);
    std::unique_ptr<Wanderer> player;
    int made = 0;
    for (const unsigned values : {1, 3, 256})
        for (uint16_t id = 1; id < MostMessages; id++) {
            const size_t size = Server::GameServer::RequestSize(id);
            if (size == 0 || NameOfMessage(id)[0] != 'C') continue;
            if (!player) {
                player = std::make_unique<Wanderer>(server, fmt::format("test{}", made));
                ASSERT_TRUE(player->Play(fmt::format("도깨비{}", made++))) << NameOfMessage(id);
            }
            std::vector<uint8_t> bytes(size);
            for (uint8_t& byte : bytes) byte = static_cast<uint8_t>(random() % values);
            SendAs(*player, id, bytes);
            player->Send(CP_Ping());
            // Some requests lead out of the game or end the connection. Then a new player goes on.
            if (!player->Await<SP_Ping>() || player->All<SP_RETURN_CHARSELECT>().Count() > 0) player.reset();
        }
    EXPECT_GT(made, 1);
}

// While a client waits for an answer, its player can do nothing else. So even an empty request must get an answer, at
// least a refusal.
TEST(GameServer, AnswersWhateverItsClientWaitsFor) {
    // Requests of signing in and out, which are left out here.
    const std::set<uint16_t> otherwise{PROTOCOL::CM_CONNECTED,         PROTOCOL::CM_CHARSELECT,
                                       PROTOCOL::CM_CHARCREATE,        PROTOCOL::CM_RETURN_CHARSELECT,
                                       PROTOCOL::CM_LOGIN_READY_QUEUE, PROTOCOL::CM_CHARACTER_MAKEABLE,
                                       PROTOCOL::CM_GET_SERVERLIST};
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("전우치"));
    int entered = player.All<SP_MapLoad>().Count();
    const auto enterMaps = [&] { // to which the last request has led him
        player.Settle();
        const int ordered = player.All<SP_MapLoad>().Count();
        for (; entered < ordered; entered++) player.Send(CP_MapLoad_End());
    };
    const auto isAnswered = [&](const MessageInfo& asked) {
        while (const std::string* news = player.Next()) {
            const uint16_t id = BareClient::IdOf(*news);
            if (asked.IsAnsweredBy(id) || id == PROTOCOL::SM_ERROR_MSG) return true;
        }
        return false;
    };
    for (const MessageInfo& asked : AllMessages()) {
        if (asked.Answers.empty() || otherwise.contains(asked.Id)) continue;
        enterMaps();
        SendAs(player, asked.Id, std::vector<uint8_t>(static_cast<size_t>(asked.Size)));
        EXPECT_TRUE(isAnswered(asked)) << asked.Name;
    }
}
