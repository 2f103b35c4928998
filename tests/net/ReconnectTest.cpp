// A lost connection comes back.
#include "engine/TextTools.h"
#include "net/ConnectedTest.h"
#include "net/LoopbackServer.h"
#include "net/ScramblerKey.h"
#include "protocol/enums/LoginAnswers.h"

#include <thread>

// The client has a real connection to a server here, instead of the recording network.
class ReconnectTest : public ConnectedTest {
protected:
    void SetUp() override {
        ConnectedTest::SetUp();
        Ref<SceneObject> object = SceneObject::Create("RealNetwork");
        connection = object->AddComponent<CNetworkManager>();
        net = Game().networkMain = object->AddComponent<NetworkMain>();
        connection->SERVER_IP = "127.0.0.1";
        connection->SERVER_PORT = server.Port();
        server.SetKey(ReadScramblerKey());
    }
    bool Connect() {
        net->Connect();
        return server.Accept() && Comes([&] { return connection->bReConnect && connection->is_connected(); });
    }
    // Whether the server has accepted the sign-in on this connection, which is what that field means.
    static bool& IsSignedIn() { return Game().bReConnect; }
    int CountTries() const {
        int count = 0;
        for (const LogEntry& entry : Logged) count += entry.Text.starts_with("Connecting to");
        return count;
    }

    const PatientConnections patient;
    LoopbackServer server;
    Ref<CNetworkManager> connection;
};

TEST_F(ReconnectTest, TriesOnceASecondUntilTheSignInHasComeThrough) {
    ASSERT_TRUE(Connect());
    for (bool wasSignedIn : {false, true}) {
        SCOPED_TRACE(wasSignedIn);
        IsSignedIn() = wasSignedIn;
        Game().playerControl->SetLock(false, "a test");
        server.Close();
        ASSERT_TRUE(Comes([&] { return !connection->is_connected(); }));

        const std::string textOfLoss = ReconnectingText();
        net->Reconnect();
        EXPECT_NE(ReconnectingText(), "");
        EXPECT_NE(ReconnectingText(), textOfLoss) << "until now nobody has tried";
        Logged.Clear();
        App::RunFrames(9, 0.1);
        EXPECT_EQ(CountTries(), 0);
        App::RunFrames(2, 0.1);
        EXPECT_EQ(CountTries(), 1);
        ASSERT_TRUE(server.Accept());
        ASSERT_TRUE(Comes([&] { return connection->is_connected(); }));
        // Signing in takes a while. Meanwhile the client doesn't drop the new connection to try another one.
        App::RunFrames(30, 0.1);
        EXPECT_EQ(CountTries(), 1);
        server.Close(); // the connection is lost again before the sign-in is through
        ASSERT_TRUE(Comes([&] { return CountTries() == 2; }, 0.1));
        ASSERT_TRUE(server.Accept());
        ASSERT_TRUE(Comes([&] { return connection->is_connected(); }));
        EXPECT_NE(ReconnectingText(), "");
        IsSignedIn() = true;
        App::RunFrames(11, 0.1);
        EXPECT_EQ(ReconnectingText(), "");
    }
}

TEST_F(ReconnectTest, LeavesAConnectionThatIsUp) {
    ASSERT_TRUE(Connect());
    IsSignedIn() = true;
    Logged.Clear();
    net->Reconnect();
    App::RunFrames(11, 0.1);
    EXPECT_EQ(ReconnectingText(), "");
    EXPECT_TRUE(IsSignedIn() && connection->is_connected());
    EXPECT_EQ(CountTries(), 0);
}

TEST_F(ReconnectTest, AFullServerLetsWait) {
    ASSERT_TRUE(Connect());
    server.Close();
    ASSERT_TRUE(Comes([&] { return !connection->is_connected(); }));
    net->Reconnect();
    App::RunFrames(11, 0.1);
    ASSERT_TRUE(server.Accept());
    ASSERT_TRUE(Comes([&] { return connection->is_connected(); }));
    SP_LOGIN_READY_QUEUE queue;
    queue.i32Type = QueueNews::Waiting;
    for (int place : {2, 1}) {
        queue.i32QueueNumber = place;
        ASSERT_TRUE(server.Send(queue));
        EXPECT_TRUE(Comes([&] { return Contains(ReconnectingText(), fmt::format("{}명", place)); }));
    }
    EXPECT_NE(ReconnectingText(), "");
    IsSignedIn() = true;
    App::RunFrames(2, 1);
    EXPECT_EQ(ReconnectingText(), "");
}

TEST_F(ReconnectTest, ASilentServerLeavesNoCover) {
    ASSERT_TRUE(Connect());
    server.Close();
    ASSERT_TRUE(Comes([&] { return !connection->is_connected(); }));
    net->Reconnect();
    net->StopWaitingForSignIn();
    EXPECT_NE(ReconnectingText(), "") << "nobody is connected yet";
    App::RunFrames(11, 0.1);
    ASSERT_TRUE(server.Accept());
    ASSERT_TRUE(Comes([&] { return connection->is_connected(); }));
    EXPECT_NE(ReconnectingText(), "");
    net->StopWaitingForSignIn();
    App::RunFrames(2, 1);
    EXPECT_EQ(ReconnectingText(), "");
}

TEST_F(ReconnectTest, GivesUpAfterAHundredTries) {
    ASSERT_TRUE(Connect());
    server.Close();
    server.StopListening();
    ASSERT_TRUE(Comes([&] { return !connection->is_connected(); }));
    Logged.Clear();
    net->Reconnect();
    EXPECT_TRUE(Comes([&] { return CountTries() == 100; }, 1));
    App::RunFrames(10, 1);
    EXPECT_EQ(CountTries(), 100);
    // The news of a lost connection may come late. It then shows the overlay for a few seconds more.
    EXPECT_TRUE(Comes([&] { return ReconnectingText().empty(); }, 1));
    // All tries are used up, so the next call makes none.
    net->Reconnect();
    App::RunFrames(5, 1);
    EXPECT_EQ(CountTries(), 100);
}

TEST_F(ReconnectTest, EndsWithAConnectionThatIsClosedOnPurpose) {
    ASSERT_TRUE(Connect());
    server.Close();
    ASSERT_TRUE(Comes([&] { return !connection->is_connected(); }));
    net->Reconnect();
    App::RunFrames(11, 0.1);
    ASSERT_TRUE(server.Accept());
    SP_Close order; // the account has signed in on another device
    order.iType = CloseReason::OtherDevice;
    ASSERT_TRUE(server.Send(order));
    // So that a single frame sees both the connection and the order.
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
    ASSERT_TRUE(Comes([&] { return net->bLogout && !connection->is_connected(); }));
    Logged.Clear();
    App::RunFrames(30, 0.1);
    EXPECT_EQ(CountTries(), 0);
    EXPECT_TRUE(net->bLogout);
    EXPECT_EQ(ReconnectingText(), "");
}
