// The game server. It takes connections, leads each client from sign-in into the world (GameServer_SignIn.cpp,
// GameServer_Characters.cpp, GameServer_Maps.cpp) and passes each request to the function that answers it. Each feature
// of the game has a file of its own in the folder of its topic; see Feature.h.
#pragma once

#include "net/Crypt.h"
#include "protocol/Forward.h"
#include "server/Accounts.h"
#include "server/Options.h"
#include "server/field/Field.h"

namespace Server {

class GameServer {
public:
    GameServer(const Host& host, const World& world, Accounts& accounts);
    ~GameServer();

    int Port() const;
    // Moves the world's time on. The server goes by no other clock.
    void Step(int milliseconds);
    static constexpr int StepMs = 50;
    void CloseAll(); // closes all connections; the server keeps running
    // Call this when faults have changed. Some begin after so many bytes or messages, which each connection then counts
    // from 0 again.
    void FaultsHaveChanged();

    // --- For sessions
    static size_t RequestSize(uint16_t id); // 0 for an id that clients don't send
    const Crypt& Scrambler() const { return crypt; }
    const Faults& Wrong() const { return faults; }
    void Take(Session& session, const SIOCPPacket& request);
    void Ended(Session& session);
    // Closes the connection of a client that does what no sound one does. The log says why.
    void CutOff(Session& session, std::string_view why) const;

    // --- What features add; see Feature.h
    // The function that answers a request, and the stage that a client must have reached to ask it.
    struct Handler {
        Stage Least;
        void (*Run)(GameServer&, Session&, const SIOCPPacket&);
    };
    // throws when the request already has an answer
    static void Answer(uint16_t id, Stage least, decltype(Handler::Run) run);

    // --- What features use
    const World& world;
    Accounts& accounts;
    Chance chance;
    // What a feature keeps for all players together, either for good or as long as the server runs.
    template <typename State>
    State& Of() {
        static_assert(HowLong<State> == Lasts::Always || HowLong<State> == Lasts::WhileTheServerRuns);
        return (HowLong<State> == Lasts::Always ? accounts.Common : untilEnd).template Of<State>();
    }
    template <typename... Args>
    void Say(std::string_view text, const Args&... args) const { // writes a line into the log
        tell(fmt::vformat(text, fmt::make_format_args(args...)));
    }
    template <typename... Args>
    void Say(const Session& who, std::string_view text, const Args&... args) const { // the line begins with his name
        Say("{} {}", NameInLog(who), fmt::vformat(text, fmt::make_format_args(args...)));
    }
    uint32_t Clock() const;               // seconds since 1970, in the world's time
    int64_t Now() const { return now; }   // the same in milliseconds
    void GoOnLater(int64_t milliseconds); // moves the clock on; what would have happened in between is left out
    int64_t TokenClock() const;           // the clock without what GoOnLater has added; sign-in tokens go by it
    List<Session*> Clients() const;       // all that are connected, even before they have signed in
    List<Session*> Players() const;       // all that are in the game, on all servers of the list
    // Whether a new character can't have this name, or `renamed` can't take it: capitals don't matter, and the name
    // must be free on all servers of the list, since characters can move between them.
    bool IsNameTaken(std::string_view name, const Hero* renamed = nullptr) const;
    // Those that may stand in rankings of players: not those that wait to be removed. All such rankings ask this.
    List<std::shared_ptr<Hero>> Ranked() const;
    // null while that character isn't in the game; unlike Players, this also finds somebody whose map still loads
    Session* SessionOf(uint32_t hero) const;
    std::shared_ptr<Clan> ClanOf(uint32_t unique) const; // null when no clan has that number
    bool IsOperator(const Session& session) const { return operators.contains(session.Account); }
    void Refuse(Session& session, int code); // code: one of tables/ResultCodes.h, for which the client has a text
    Field& FieldOf(const Session& session);
    // The field of any map on a server of the list: the one that all share, or the given copy.
    Field& FieldOn(int channel, int map, const MapCopy& copy = {});
    // Moves the session's character to that map. This ends its visit to a dungeon.
    void LoadMap(Session& session, int map, Spot at);
    void LoadMapOfVisit(Session& session, int map, Spot at); // the same, but such a visit goes on

    // --- The way in: sign-in, servers, characters, maps
    void Ping(Session& session, const CP_Ping& request);
    void Login(Session& session, const CP_Login& request);
    void CharToken(Session& session, const CP_CharToken& request);
    void KillDuplicate(Session& session, const CP_DuplicateKill& request);
    void ServerList(Session& session, const CP_Get_ServerList& request);
    void LeaveQueue(Session& session, const CP_LOGIN_READY_QUEUE& request);
    void ChooseServer(Session& session, const CP_ChannelSelect& request);
    void AskCreatable(Session& session, const CP_CHARACTER_MAKEABLE& request);
    // makes, deletes or restores a character; also deletes the account
    void ChangeCharacters(Session& session, const CP_CharCreate& request);
    void ChooseCharacter(Session& session, const CP_CharSelect& request);
    void ReturnToChoice(Session& session, const CP_RETURN_CHARSELECT& request);
    void Synchronize(Session& session, const CP_TIMESTAMP_REQUEST& request);
    void MapLoaded(Session& session, const CP_MapLoad_End& request);

private:
    static std::map<uint16_t, Handler>& Handlers(); // by the ids of the requests
    static std::string NameInLog(const Session& who);
    void Accept();
    // Runs what nobody has asked for. If it fails, it ends only itself. The log tells each failure once, as many come
    // back with every step.
    void RunAlone(const std::function<void()>& part);
    void AnswerNow(Session& session, const SIOCPPacket& request);
    void FollowClient(uint32_t tick); // moves the world's time on as far as the client's clock has gone on
    // Who comes with a token, and whether he is let in: by signing in or by returning after a lost connection. Each has
    // answers of its own.
    struct Admission {
        std::optional<std::string> Account; // none: the token isn't valid
        int Login = 0, Return = 0;          // a LoginAnswer and a TokenAnswer
        // What the window for signing in tells of a suspended account.
        uint32_t LockedUntil = 0;
        std::string Why;
    };
    Admission WhoComes(const std::string& token) const;
    void SendServerList(Session& session);
    void TellQueue(Session& session);
    void MoveQueue(); // lets everybody in the queue go one place on
    Session* OtherOf(const Session& session, const std::string& account) const; // another one of the account, or null
    void Expel(Session& session); // takes its character out of the game, and closes it
    void RemoveDeleted(); // removes characters that were deleted long enough ago, also from clans and lists of friends
    void Admit(Session& session); // lets it onto the server that was chosen, and shows the characters there
    void Enter(Session& session, std::shared_ptr<Hero> hero);
    void LeaveField(Session& session);
    // Ends what doesn't go on on another map, such as a visit to a dungeon unless `visitGoesOn`. A new day begins for
    // the character then, and it rises if it was dead.
    void LeaveMap(Session& session, bool visitGoesOn);
    void BringTo(Session& session, int map, Spot at, bool visitGoesOn);
    void Leave(Session& session); // takes the session's character out of the game, at once
    // Does so when a player signs out or loses the connection, and then calls `then`. Until that, the session stays as
    // it is.
    void LetGo(Session& session, const std::function<void()>& then);

    Crypt crypt;
    struct Entrance; // where clients connect
    const std::unique_ptr<Entrance> entrance;
    const std::function<void(const std::string&)> tell;
    const Faults& faults;
    const std::set<std::string>& operators; // names of accounts
    std::set<std::shared_ptr<Session>> sessions;
    std::map<std::tuple<int, int, MapCopy>, std::unique_ptr<Field>> fields; // by channel, map and copy
    Features untilEnd;              // what features keep as long as the server runs
    uint32_t nextFieldId = 1000;    // for the next player, monster or thing that comes to a map
    int64_t now;                    // milliseconds since 1970, in the world's time
    int64_t movedOn = 0;            // how many of these milliseconds were skipped by GoOnLater
    std::set<std::string> failures; // of steps, which the log has told already
    const bool followsPings;        // the world's time moves on with the clock of the client, which each ping tells
    uint32_t followed = 0;          // the tick of that clock up to which it has moved on
};

} // namespace Server
