/*
 * Builds the world, the accounts, the game server and the web service, and runs them on one
 * io_context. With a thread of its own, a timer moves the game on step by step unless a client's
 * pings do so, and other threads reach the game through Do. Without one, Do runs its work directly
 * and Pass serves the network in between. The log has its own lock, so it can be read from any
 * thread without Do.
 */
#include "server/StandIn.h"

#include "net/ScramblerKey.h"
#include "server/Days.h"
#include "server/ForTrying.h"
#include "server/GameServer.h"
#include "server/WebService.h"
#include "server/social/Notices.h"

#include <asio/io_context.hpp>
#include <asio/post.hpp>
#include <asio/steady_timer.hpp>

#include <future>

namespace Server {

struct StandIn::Clock {
    explicit Clock(asio::io_context& context) : Next(context) {}
    asio::steady_timer Next;
};

StandIn::StandIn(Options given) : options(std::move(given)), faults(options.Wrong), context(new asio::io_context(1)) {
    auto tell = [this](std::string line) {
        // Some texts come from clients and could hold control characters.
        std::replace_if(
            line.begin(), line.end(), [](unsigned char letter) { return letter < ' '; }, ' ');
        // Called before the lock is taken, so the receiver may itself read the log.
        if (options.Tell) options.Tell(line);
        std::lock_guard guard(logLock);
        log.push_back(line);
    };
    const Host host{*context, options, faults, ReadScramblerKey(options.Content + "/connection.json"), tell};
    world = std::make_unique<World>(options.Content, options.World);
    accounts = std::make_unique<Accounts>(*world, options.Accounts, tell);
    game = std::make_unique<GameServer>(host, *world, *accounts);
    web = std::make_unique<WebService>(host, *accounts, *game);
    if (!options.OwnThread) return;
    clock = std::make_unique<Clock>(*context);
    clock->Next.expires_after(std::chrono::milliseconds(GameServer::StepMs));
    if (!options.FollowsClient()) Tick(); // else the time moves on with the pings of a client, or by Pass
    // Comes last, because from here on the handlers use all that was built above.
    thread = std::thread([this] { context->run(); });
}

StandIn::~StandIn() {
    // The thread must have ended before the accounts are saved, so that no request changes them
    // meanwhile.
    context->stop();
    if (thread.joinable()) thread.join();
    if (isTrial) ForTrying::IsWorldReady = false;
    accounts->Save();
}

void StandIn::Tick() {
    clock->Next.async_wait([this](std::error_code error) {
        if (error) return;
        game->Step(GameServer::StepMs);
        // Counts from the time that was planned, not from now. A step that comes late is thus made
        // up for, and delays don't add up.
        clock->Next.expires_at(clock->Next.expiry() + std::chrono::milliseconds(GameServer::StepMs));
        Tick();
    });
}

// Must not be called on the serving thread itself, which would then wait for work that only it can
// do. Because this waits, `what` may safely refer to local variables of the caller.
void StandIn::Do(const std::function<void()>& what) {
    if (!thread.joinable()) return what();
    std::promise<void> done;
    asio::post(*context, [&] {
        what();
        done.set_value();
    });
    done.get_future().wait();
}

int StandIn::GamePort() const {
    return game->Port();
}

std::string StandIn::WebAddress() const {
    return web->Address();
}

std::string StandIn::TokenFor(const std::string& account) {
    constexpr int64_t Year = 365 * Days::Day;
    return accounts->Passes().Issue(account, game->TokenClock() + Year);
}

void StandIn::Set(const std::function<void(Faults&)>& change) {
    Do([&] {
        change(faults);
        game->FaultsHaveChanged();
    });
}

void StandIn::CloseConnections() {
    Do([&] { game->CloseAll(); });
}

bool StandIn::SayGoodbye(int seconds) {
    Do([&] { TellAll(*game, NoticeLook::Closing, fmt::format("서버가 {}초 뒤에 종료됩니다.", seconds)); });
    return HasClients();
}
bool StandIn::HasClients() {
    bool has = false;
    Do([&] { has = !game->Clients().Empty(); });
    return has;
}

void StandIn::SetTrial(bool given) {
    isTrial = given;
    Do([given] { ForTrying::IsWorldReady = given; });
}

void StandIn::Pass(int milliseconds) {
    constexpr int Second = 1000;
    // Between the steps requests of clients are answered. After the first second whole seconds go by at once.
    int passed = 0;
    while (passed < milliseconds) {
        // If a step were 100 ms, 2500 would go by as ten rounds of 100, then one of 1000 and one
        // of 500. A rest shorter than a step still takes a whole step.
        const int length = std::min(passed < Second ? GameServer::StepMs : Second, milliseconds - passed);
        Do([&] {
            for (int done = 0; done < length; done += GameServer::StepMs) {
                // Without a thread nothing else runs the handlers, so those that are ready run
                // here before each step.
                if (!thread.joinable()) context->poll();
                game->Step(GameServer::StepMs);
            }
        });
        passed += length;
    }
}

std::vector<std::string> StandIn::Log() const {
    std::lock_guard guard(logLock);
    return log;
}

bool StandIn::HasLogged(std::string_view text) const {
    std::lock_guard guard(logLock);
    return std::any_of(log.begin(), log.end(), [&](const std::string& line) { return line.find(text) != line.npos; });
}

} // namespace Server
