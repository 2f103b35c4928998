/*
 * Swaps the recording network for a real client that talks to a LoopbackServer in the same
 * process. SetUp() first builds the usual game, then adds a second network object and makes its
 * NetworkMain the current one. Connect() and Comes() run the frames in which the client notices
 * what the server did.
 */
#pragma once

#include "net/CXClient.h"
#include "net/ConnectedTest.h"
#include "net/ConnectionSettings.h"
#include "net/LoopbackServer.h"

#include <thread>

// With a real server instead of the recording network.
class ReconnectTest : public ConnectedTest {
protected:
    void SetUp() override {
        ConnectedTest::SetUp();
        CXClient::PingInterval = CXClient::LongestSilence = std::chrono::hours(1);
        Ref<SceneObject> object = SceneObject::Create("RealNetwork");
        connection = object->AddComponent<CNetworkManager>();
        net = Game().networkMain = object->AddComponent<NetworkMain>();
        connection->SERVER_IP = "127.0.0.1";
        connection->SERVER_PORT = server.Port();
        server.SetKey(ReadScramblerKey());
    }
    void TearDown() override {
        // Sets fixed times, since SetUp() doesn't keep those it overwrites. They are static, so
        // the long ones would otherwise reach the tests that follow.
        CXClient::PingInterval = std::chrono::seconds(3);
        CXClient::LongestSilence = std::chrono::seconds(30);
        ConnectedTest::TearDown();
    }
    // Lets so much game time pass in each frame until it holds.
    bool Comes(const std::function<bool()>& condition, double frame = 0.001) {
        for (int i = 0; i < 5000 && !condition(); i++) {
            App::RunFrame(frame);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        return condition();
    }
    bool Connect() {
        net->Connect();
        return server.Accept() && Comes([&] { return connection->bReConnect && connection->is_connected(); });
    }
    int CountTries() const {
        int count = 0;
        for (const LogEntry& entry : Logged) count += entry.Text.starts_with("Connecting to");
        return count;
    }

    LoopbackServer server;
    Ref<CNetworkManager> connection;
};
