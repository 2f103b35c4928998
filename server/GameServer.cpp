/*
 * Lets clients in, hands their requests to features and moves the world on. Accept turns each new
 * connection into a session, which stays in `sessions` until Ended takes it out. Take looks a
 * request up among the handlers that Answer has registered, and runs the one it finds if the
 * client has come far enough. Step adds to `now`, then moves on fields and dungeons, and once a
 * second the queue, the features and the saving. An exception in a step or an answer is logged and
 * ends only that part.
 */
#include "server/GameServer.h"

#include "engine/StackTrace.h"
#include "protocol/AllRecords.h"
#include "protocol/Messages.h"
#include "server/Connection.h"
#include "server/Feature.h"
#include "server/Player.h"
#include "server/dungeons/Places.h"
#include "tables/ResultCodes.h"

namespace Server {

struct GameServer::Entrance {
    asio::ip::tcp::acceptor Acceptor;
};

GameServer::GameServer(const Host& host, const World& world, Accounts& accounts)
    : world(world), accounts(accounts), entrance(new Entrance{asio::ip::tcp::acceptor(host.Context)}), tell(host.Tell),
      faults(host.Wrong), operators(host.Given.Operators),
      now((host.Given.FollowsClient() ? host.Given.Date : time(nullptr)) * int64_t{1000}),
      followsPings(host.Given.FollowsClient()) {
    crypt.setCryptKey(true, host.Key);
    if (accounts.Clans.Empty()) accounts.Clans = Clan::First(Clock());
    Listen(entrance->Acceptor, host.Given.GamePort);
    Accept();
}

// The header only declares Entrance, so the destructor has to stay in this file, below the whole
// type: unique_ptr needs it for deleting.
GameServer::~GameServer() = default;

int GameServer::Port() const {
    return entrance->Acceptor.local_endpoint().port();
}

void GameServer::Accept() {
    entrance->Acceptor.async_accept([this](std::error_code error, asio::ip::tcp::socket socket) {
        // The acceptor is closing, perhaps with the server itself, so nothing of `this` may be
        // touched any more.
        if (error == asio::error::operation_aborted) return;
        if (!error) {
            auto session = std::make_shared<Session>(std::make_unique<Connection>(std::move(socket)), *this);
            sessions.insert(session);
            session->Start();
            session->Send(SP_Connected());
        }
        // One call takes one connection, so the next has to be asked for, after a failed one too.
        Accept();
    });
}

void GameServer::RunAlone(const std::function<void()>& part) {
    try {
        part();
    } catch (const std::exception& error) {
        // The stack trace is part of the text, so the same message thrown at two places is logged
        // twice, but a failure that returns with every step only once.
        const std::string failure = fmt::format("{}: {}", error.what(), StackTraceOfLastThrow());
        if (failures.insert(failure).second) Say("A step of the world has failed: {}", failure);
    }
}
void GameServer::Step(int milliseconds) {
    now += milliseconds;
    const auto goOn = [this](const auto& part) { RunAlone(part); };
    for (const auto& entry : fields) {
        Field& field = *entry.second;
        if (!field.Players().empty()) goOn([&] { field.Step(now); });
    }
    goOn([&] { Places::CountAllKills(*this); });
    for (Session* const session : Players()) goOn([&] { Places::GoOn(*this, *session); });
    constexpr int Second = 1000;
    // A step of 50 ms from 9'970 to 10'020 changes the second from 9 to 10, and what follows runs.
    // A step of several seconds still runs it only once.
    const bool isNewSecond = now / Second != (now - milliseconds) / Second;
    if (!isNewSecond) return;
    goOn([&] { MoveQueue(); });
    EachSecondForAll::CallAllBy(goOn, *this);
    for (const auto& session : sessions)
        if (session->At == Stage::Playing) EachSecond::CallAllBy(goOn, *this, *session);
    goOn([&] { RemoveDeleted(); });
    goOn([&] { accounts.Save(); });
}

void GameServer::CloseAll() {
    // Ended takes sessions out of the set, so this goes through a copy, which also keeps each one
    // alive meanwhile.
    for (const auto& session : std::set(sessions)) session->End();
}

void GameServer::FaultsHaveChanged() {
    for (const auto& session : sessions) session->CountAnew();
}

uint32_t GameServer::Clock() const {
    return static_cast<uint32_t>(now / 1000);
}
void GameServer::GoOnLater(int64_t milliseconds) {
    now += milliseconds;
    movedOn += milliseconds;
}
int64_t GameServer::TokenClock() const {
    // After GoOnLater(3'600'000) Clock is an hour ahead, but this stays where it was, so a skipped
    // hour makes no token older.
    return (now - movedOn) / 1000;
}

List<Session*> GameServer::Clients() const {
    List<Session*> clients;
    for (const auto& session : sessions) clients.Add(session.get());
    return clients;
}
List<Session*> GameServer::Players() const {
    List<Session*> players;
    for (const auto& session : sessions)
        if (session->At == Stage::Playing) players.Add(session.get());
    return players;
}
Session* GameServer::SessionOf(uint32_t hero) const {
    for (const auto& session : sessions)
        if (session->Playing && session->Playing->Self->Unique == hero) return session.get();
    return nullptr;
}
std::shared_ptr<Clan> GameServer::ClanOf(uint32_t unique) const {
    for (const auto& clan : accounts.Clans)
        if (clan->Unique == unique) return clan;
    return nullptr;
}

size_t GameServer::RequestSize(uint16_t id) {
    static const auto sizes = [] {
        std::array<size_t, MostMessages> all{};
        for (const MessageInfo& message : AllMessages()) // a request comes first where an answer has the same id
            if (all[message.Id] == 0) all[message.Id] = static_cast<size_t>(message.Size);
        return all;
    }();
    return id < sizes.size() ? sizes[id] : 0;
}

std::map<uint16_t, GameServer::Handler>& GameServer::Handlers() {
    // Made at the first use, so that an Answer called while static objects of other files are
    // still being set up finds the map ready.
    static std::map<uint16_t, Handler> handlers;
    return handlers;
}

void GameServer::Answer(uint16_t id, Stage least, decltype(Handler::Run) run) {
    if (!Handlers().emplace(id, Handler{least, run}).second)
        throw std::logic_error(fmt::format("{} is answered twice", NameOfMessage(id)));
}

void GameServer::Take(Session& session, const SIOCPPacket& request) {
    session.Answering = request.m_Header.wID[0];
    AnswerNow(session, request);
    session.Answering = 0;
}
void GameServer::AnswerNow(Session& session, const SIOCPPacket& request) {
    const uint16_t id = session.Answering;
    if (faults.CutOn == id) return session.Close();
    auto handler = Handlers().find(id);
    // A request without a handler counts as one for Stage::AtServer: a client that hasn't come so
    // far is cut off for it, later ones are only refused.
    const Stage least = handler == Handlers().end() ? Stage::AtServer : handler->second.Least;
    if (session.At < least) {
        // While a map loads this is no fault of the client: it sent the request before it knew of the new map.
        if (session.At >= Stage::Loading) return Say(session, "asks for {} too early", NameOfMessage(id));
        return CutOff(session, fmt::format("asks for {} too early", NameOfMessage(id)));
    }
    try {
        if (handler == Handlers().end()) {
            Say(session, "asks for {}, which is not understood", NameOfMessage(id));
            return Refuse(session, ENUM_ALL_ERROR_FAILED);
        }
        handler->second.Run(*this, session, request);
    } catch (const std::exception& error) {
        Say("{} can't be answered: {}", NameOfMessage(id), error.what());
        Refuse(session, ENUM_ALL_ERROR_FAILED);
    }
}

std::string GameServer::NameInLog(const Session& who) {
    return who.Account;
}
void GameServer::CutOff(Session& session, std::string_view why) const {
    Say(session, "is cut off: {}", why);
    session.Close();
}
void GameServer::Refuse(Session& session, int code) {
    SP_ERROR_MSG answer;
    answer._i32ErrorNum = code;
    session.Send(answer);
}

void GameServer::Ended(Session& session) {
    // The function holds the session, so it lives until LetGo is done with it, however late that
    // is; then it leaves the set.
    LetGo(session, [this, ended = session.shared_from_this()] { sessions.erase(ended); });
}

} // namespace Server
