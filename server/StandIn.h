// The stand-in for everything the client talks to: game server and web service on this machine, on a thread of their
// own. Tests start one and provoke what they need:
//
//     Server::StandIn server;
//     client.Connect("127.0.0.1", server.GamePort(), server.TokenFor("test1"));
//     server.Set([](Server::Faults& faults) { faults.CutInside = PROTOCOL::SM_MYCHARACTERINFO; });
#pragma once

#include "server/Options.h"

#include <mutex>
#include <thread>

namespace asio {
class io_context;
}

namespace Server {

class Accounts;
class GameServer;
class WebService;
class World;

class StandIn {
public:
    explicit StandIn(Options options = {});
    ~StandIn();

    int GamePort() const;
    std::string WebAddress() const;
    // A sign-in token as the web service gives it.
    std::string TokenFor(const std::string& account);

    // Changes the faults. Those that come after so many bytes or messages count from now on.
    void Set(const std::function<void(Faults&)>& change);
    void CloseConnections();
    // Tells all clients that the server is about to end. False when nobody is connected.
    bool SayGoodbye(int seconds);
    bool HasClients();
    // Whether clans and castles can be tried at once: ForTrying::IsWorldReady. This lasts as long as the server.
    void SetTrial(bool isTrial = true);
    // Moves the world's time on at once, without waiting: monsters walk, potions cool down.
    void Pass(int milliseconds);

    std::vector<std::string> Log() const;
    bool HasLogged(std::string_view text) const;

private:
    void Do(const std::function<void()>& what); // runs `what` on the thread that serves clients, and waits for its end
    void Tick();

    const Options options;
    Faults faults;
    const std::unique_ptr<asio::io_context> context;
    std::unique_ptr<World> world;
    std::unique_ptr<Accounts> accounts;
    std::unique_ptr<GameServer> game;
    std::unique_ptr<WebService> web;
    struct Clock;
    std::unique_ptr<Clock> clock;
    std::thread thread;
    bool isTrial = false; // as SetTrial has said
    mutable std::mutex logLock;
    std::vector<std::string> log;
};

} // namespace Server
