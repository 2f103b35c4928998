// The whole way between a server's socket and the front end.
#include "EngineTest.h"
#include "net/CNetworkManager.h"
#include "net/CPacket.h"
#include "net/CXClient.h"
#include "net/LoopbackServer.h"
#include "net/NetworkReceiver.h"
#include "net/ScramblerKey.h"
#include "protocol/AllRecords.h"

#include <thread>

namespace {
// Writes down the callbacks as text, so a test can compare the whole course of a connection in one
// step. Pings are only counted, as their timing would make that list unpredictable.
class FrontEnd : public NetworkReceiver {
public:
    List<std::string> Told;
    int Pings = 0;
    std::function<void(const CPacket&)> OnMessage;

    void on_connected() override { Told.Add("connected"); }
    void on_disconnected() override { Told.Add("disconnected"); }
    void on_recv(const CPacket& packet) override {
        // Noted before the handler runs, so a message counts as handed on even when its handler
        // throws.
        Told.Add(std::to_string(packet.pop_protocol_id()));
        if (OnMessage) OnMessage(packet);
    }
    void on_ping(int) override { Pings++; }
};
} // namespace

class ConnectionTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        Ref<SceneObject> object = SceneObject::Create("Network");
        manager = object->AddComponent<CNetworkManager>();
        front = object->AddComponent<FrontEnd>();
        manager->message_receiver = front;
        ASSERT_TRUE(manager->setCryptKey(true, key));
        manager->SERVER_IP = "127.0.0.1";
        server.SetKey(key);
        manager->SERVER_PORT = server.Port();
    }
    // Waits until enough entries have come and then compares all of them, so one that is wrong or
    // too many fails. An entry that comes later goes unnoticed; tests that care run more frames
    // and count again.
    bool Told(const List<std::string>& expected) {
        return Comes([&] { return front->Told.Count() >= expected.Count(); }) && front->Told == expected;
    }
    // Gets through the opening of a connection and takes its first ping, number 0, off the stream.
    // The next record that the client sends therefore has number 1, which later checks rely on.
    bool Connect() {
        front->Told.Clear();
        manager->connect();
        if (!server.Accept() || !Told({"connected"})) return false;
        auto ping = server.Receive<CP_Ping>();
        return ping && ping->m_dwSeq == 0;
    }

    // Lengthens the times as soon as the fixture is constructed, before a test connects, and puts
    // them back when the fixture ends, also after a test has changed them.
    const PatientConnections patient;
    const List<int> key = ReadScramblerKey();
    LoopbackServer server;
    Ref<CNetworkManager> manager;
    Ref<FrontEnd> front;
};

TEST_F(ConnectionTest, CarriesMessagesBothWays) {
    manager->connect();
    ASSERT_TRUE(server.Accept());
    server.Send(SP_Connected());
    // The handler of the greeting sends an answer, as a rule before the client hears that it is connected.
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
    front->OnMessage = [&](const CPacket&) {
        CP_Login login;
        login.token = "token";
        manager->send(login);
    };
    ASSERT_TRUE(Comes([&] { return front->Told.Count() == 2; }));
    auto login = server.Receive<CP_Login>();
    ASSERT_TRUE(login);
    EXPECT_EQ(login->token, "token");

    const int pings = manager->PingsKept + 1;
    for (int i = 0; i < pings; i++) {
        SP_Ping answer;
        // The answers claim pings of about 1000, 990, 980 ticks ago and so on. Each measures
        // shorter than the one before, so the check below shows that the history runs from the
        // oldest to the newest.
        answer._Tick = static_cast<uint32_t>(Clock::Tick() - 1000 + i * 10);
        server.Send(answer);
    }
    ASSERT_TRUE(Comes([&] { return front->Pings == pings; }));
    EXPECT_EQ(manager->m_iPingHistory.Count(), manager->PingsKept);
    EXPECT_GT(manager->m_iPingHistory.First(), manager->m_iPingHistory.Last());
    EXPECT_EQ(front->Told.Count(), 2); // no ping was handed on as a message
}

TEST_F(ConnectionTest, HandsOnAHundredMessagesAFrameBeforeTheLossAndLivesThroughFailures) {
    constexpr int Sent = 250, MostInAFrame = 100;
    ASSERT_TRUE(Connect());
    std::string stream;
    for (int i = 0; i < Sent; i++) stream += server.Scrambled(SP_Connected());
    server.SendBytes(stream);
    server.Close();
    // Lets all 250 messages and the end of the connection arrive before a frame runs, so that only
    // the limit for a frame can spread them.
    std::this_thread::sleep_for(std::chrono::milliseconds(200));
    front->Told.Clear();
    front->OnMessage = [](const CPacket&) { throw std::runtime_error("broken handler"); };
    int before = 0;
    // Comes() checks this before each frame, so the difference is what a single frame has added.
    // The 250 messages and the loss make 251 entries, which take at least three frames, such as
    // 100, 100 and 51.
    EXPECT_TRUE(Comes([&] {
        EXPECT_LE(front->Told.Count() - before, MostInAFrame);
        before = front->Told.Count();
        return before == Sent + 1; // and the loss
    }));
    EXPECT_EQ(front->Told.Last(), "disconnected");
    EXPECT_TRUE(HasLogged("broken handler"));
}

TEST_F(ConnectionTest, LeavesWhatTakesLongToTheNextFramesAndCatchesUp) {
    constexpr int Sent = 200;
    constexpr double Frame = 1.0 / 60;
    ASSERT_TRUE(Connect());
    std::string stream;
    for (int i = 0; i < Sent; i++) stream += server.Scrambled(SP_Connected());
    server.SendBytes(stream);
    std::this_thread::sleep_for(std::chrono::milliseconds(200));
    front->Told.Clear();
    front->OnMessage = [](const CPacket&) { Clock::Advance(0.001); };
    App::RunFrame(Frame);
    EXPECT_GT(front->Told.Count(), 0);
    EXPECT_LT(front->Told.Count(), 10);
    // At most 9 of the 200 came in the first frame, so these 30 have to hand on at least 191, more
    // than six each on average.
    App::RunFrames(30, Frame);
    EXPECT_EQ(front->Told.Count(), Sent);
}

// All cases share one manager and one server, so each Connect() after the first also shows that
// the loss before it doesn't prevent a new connection.
TEST_F(ConnectionTest, TellsOfEveryLossOnceAndConnectsAnew) {
    struct {
        const char* Name;
        std::function<void()> Lose;
    } cases[] = {
        {"closed at once", [&] { server.Close(); }},
        {"closed inside a message",
         [&] {
             server.SendBytes(server.Scrambled(SP_Login()).substr(0, 30));
             server.Close();
         }},
        {"unknown message",
         [&] {
             SP_Ping ping;
             ping.m_Header.wID[0] = 1999;
             server.Send(ping);
         }},
        {"closed while much is being sent",
         [&] {
             for (int i = 0; i < 60; i++) manager->send(CP_CHANGE_JOB());
             server.Close();
         }},
        {"closed by the client", [&] { manager->disconnect(); }},
        {"silent",
         [&] {
             // This case has to be the last: the short time stays until the fixture ends and would
             // cut off the connections of later cases as well.
             CXClient::LongestSilence = std::chrono::milliseconds(50);
             server.Send(SP_Ping()); // each message starts the time anew after which the server counts as silent
         }},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(test.Name);
        ASSERT_TRUE(Connect());
        test.Lose();
        EXPECT_TRUE(Told({"connected", "disconnected"}));
        EXPECT_FALSE(manager->is_connected());
        // Told() stops at the second entry. These frames give a loss that is told twice the time
        // to show up.
        for (int i = 0; i < 20; i++) {
            App::RunFrame(0.001);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        EXPECT_EQ(front->Told.Count(), 2);
        EXPECT_TRUE(server.SeesEnd());
    }
}

TEST_F(ConnectionTest, TellsWhenNothingAnswers) {
    server.StopListening();
    manager->connect();
    EXPECT_TRUE(Told({"disconnected"}));
    manager->SERVER_IP = "game.example"; // only addresses work, as names aren't looked up
    manager->connect();
    EXPECT_TRUE(Told({"disconnected", "disconnected"}));
    EXPECT_TRUE(HasLogged("game.example"));
    manager->send(CP_Ping());
    EXPECT_TRUE(HasLogged("CM_PING isn't sent: there is no connection"));
}

TEST_F(ConnectionTest, GivesUpTheOldConnectionWithAFailedTry) {
    ASSERT_TRUE(Connect());
    manager->SERVER_IP = "nowhere";
    manager->connect();
    // No frame has run since connect(), so the old connection still counts as up. Told() then runs
    // the frames in which its loss arrives.
    EXPECT_TRUE(manager->is_connected());
    EXPECT_TRUE(Told({"connected", "disconnected"}));
    EXPECT_FALSE(manager->is_connected());
    EXPECT_TRUE(server.SeesEnd());
}

TEST_F(ConnectionTest, ForgetsAnUnansweredTryForTheNext) {
    // The silent server accepts nothing: the first try fills its queue, so the second one gets no answer at all.
    LoopbackServer silent;
    LoopbackServer* servers[] = {&silent, &silent, &server};
    for (LoopbackServer* next : servers) {
        manager->SERVER_PORT = next->Port();
        manager->connect();
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
    }
    ASSERT_TRUE(server.Accept());
    ASSERT_TRUE(Comes([&] { return front->Told.Count() > 0; }));
    silent.StopListening(); // the old tries fail now, and nobody may hear of it
    ASSERT_TRUE(server.Receive<CP_Ping>());
    for (int i = 0; i < 50; i++) {
        App::RunFrame(0.001);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    EXPECT_EQ(front->Told, (List<std::string>{"connected"}));
    manager->send(CP_MapLoad_End());
    EXPECT_TRUE(server.Receive<CP_MapLoad_End>());
}

TEST_F(ConnectionTest, LeavingAlsoEndsATryToConnect) {
    // The silent server accepts nothing: the first try fills its queue, so the second one gets no answer at all.
    const LoopbackServer silent;
    manager->SERVER_PORT = silent.Port();
    for (int i = 0; i < 2; ++i) {
        manager->connect();
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
    }
    manager->disconnect();
    EXPECT_TRUE(Told({"disconnected"}));
    EXPECT_FALSE(manager->is_connected());
}

TEST_F(ConnectionTest, DropsWhatNoLongerFitsAndKeepsTheRest) {
    ASSERT_TRUE(Connect());
    // The server reads nothing: first the system's buffers fill, then the client's own.
    CP_CHANGE_JOB big;
    int sent = 0;
    while (!HasLogged("is dropped") && sent < 5000) {
        manager->send(big);
        sent++;
        if (sent % 20 == 0) std::this_thread::sleep_for(std::chrono::milliseconds(1));
        // Brings waiting log lines to where HasLogged() finds them, without running a frame.
        Log::DeliverPending();
    }
    ASSERT_LT(sent, 5000);
    // The last record sent is the one that was dropped, so one less arrives. If the loop ended
    // with sent = 300, records 1 to 299 come, 300 is missing, and the next message has number 301.
    // Number 0 was the ping that Connect() took.
    for (int i = 1; i < sent; i++) {
        auto record = server.Receive<CP_CHANGE_JOB>();
        ASSERT_TRUE(record) << i;
        ASSERT_EQ(record->m_dwSeq, static_cast<uint32_t>(i));
    }
    // The message that was dropped has used up its sequence number.
    manager->send(CP_MapLoad_End());
    auto next = server.Receive<CP_MapLoad_End>();
    ASSERT_TRUE(next);
    EXPECT_EQ(next->m_dwSeq, static_cast<uint32_t>(sent + 1));
}

TEST_F(ConnectionTest, PingsWhileTheMainThreadIsBusy) {
    CXClient::PingInterval = std::chrono::milliseconds(5);
    ASSERT_TRUE(Connect());
    // No frame runs in this loop, so the pings can't depend on the main thread's frames.
    for (int i = 0; i < 3; i++) EXPECT_TRUE(server.Receive<CP_Ping>());
}

TEST_F(ConnectionTest, SendsNoRecordWithAListThatIsTooShort) {
    ASSERT_TRUE(Connect());
    CP_Setting settings;
    settings.Fill(settings.dwSettings, List<uint32_t>{1, 2, 3});
    manager->send(settings);
    manager->send(CP_MapLoad_End());
    auto next = server.Receive<CP_MapLoad_End>();
    ASSERT_TRUE(next);
    // Number 1 directly follows the first ping: a record that is refused uses up no number, unlike
    // one that is dropped because it no longer fits.
    EXPECT_EQ(next->m_dwSeq, 1u);
    EXPECT_TRUE(HasLogged("CM_SETTING isn't sent"));
}
