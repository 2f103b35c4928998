// The game server: takes connections, leads each client from sign-in into the world and gives its requests to who
// answers them. All that belongs to one feature of the game lies in a folder of its topic; see Feature.h.
#pragma once

#include "net/Crypt.h"
#include "protocol/Forward.h"
#include "server/Accounts.h"
#include "server/Options.h"
#include "server/field/Field.h"

namespace Server {

struct Clan;

class GameServer {
public:
    GameServer(const Host& host, const World& world, Accounts& accounts);
    ~GameServer();

    int Port() const;
    // Lets time pass in the world; the only time that the server knows.
    void Step(int milliseconds);
    static constexpr int StepMs = 50;
    void CloseAll(); // connections; the server goes on
    // Some faults begin after so many bytes or messages: each connection counts them from now on.
    void FaultsHaveChanged();

    // --- For sessions
    static size_t RequestSize(uint16_t id); // 0 for an id that clients don't send
    const Crypt& Scrambler() const { return crypt; }
    const Faults& Wrong() const { return faults; }
    void Take(Session& session, const SIOCPPacket& request);
    void Ended(Session& session);

    // --- What features add; see Feature.h
    // What to do with a request, and how far a client must have come for it.
    struct Handler {
        Stage Least;
        void (*Run)(GameServer&, Session&, const SIOCPPacket&);
    };
    static std::map<uint16_t, Handler>& Handlers();
    static void Answer(uint16_t id, Stage least, decltype(Handler::Run) run); // each request has one answer
    static List<void (*)(GameServer&, Session&)>& Greetings();                // for whoever comes into a map
    static List<void (*)(GameServer&, Session&)>& Seconds();                  // for whoever plays, one after the other
    static List<void (*)(GameServer&, Player&)>& Rises();                     // for whoever comes to a higher level
    static List<void (*)(Hero&, const World&, SP_MyCharacterInfo_New&)>& OwnParts();

    // --- What features use
    const World& world;
    Accounts& accounts;
    Chance chance;
    // What a feature keeps for all players together: for good, or as long as the server runs.
    template <typename State>
    State& Of() {
        static_assert(HowLong<State> == Lasts::Always || HowLong<State> == Lasts::WhileTheServerRuns);
        return (HowLong<State> == Lasts::Always ? accounts.Common : untilEnd).template Of<State>();
    }
    template <typename... Args>
    void Say(std::string_view text, const Args&... args) const { // in the log
        tell(fmt::vformat(text, fmt::make_format_args(args...)));
    }
    uint32_t Clock() const;                              // seconds since 1970, in the world's time
    int64_t Now() const { return now; }                  // the same in milliseconds
    void GoOnLater(int64_t milliseconds);                // so much later for everybody; nothing happens in between
    int64_t TokenClock() const;                          // the same clock without that: sign-in tokens go by it
    List<Session*> Clients() const;                      // all that are connected, also before their sign-in
    List<Session*> Players() const;                      // whoever plays, on all servers of the list
    Session* SessionOf(uint32_t hero) const;             // null while it isn't in the game
    std::shared_ptr<Clan> ClanOf(uint32_t unique) const; // null for an unknown one
    bool IsOperator(const Session& session) const { return operators.contains(session.Account); }
    void Refuse(Session& session, int code);
    Field& FieldOf(const Session& session);
    // Another one of the same channel. A battle for a castle has its map to itself.
    Field& FieldOn(const Session& session, int map, int battle = 0);
    void LoadMap(Session& session, int map, Spot at); // brings it there

    // --- The way in: sign-in, servers, characters, maps
    void Ping(Session& session, const CP_Ping& request);
    void Login(Session& session, const CP_Login& request);
    void CharToken(Session& session, const CP_CharToken& request);
    void KillDuplicate(Session& session, const CP_DuplicateKill& request);
    void ServerList(Session& session, const CP_Get_ServerList& request);
    void LeaveQueue(Session& session, const CP_LOGIN_READY_QUEUE& request);
    void ChooseServer(Session& session, const CP_ChannelSelect& request);
    void AskCreatable(Session& session, const CP_CHARACTER_MAKEABLE& request);
    void CreateCharacter(Session& session, const CP_CharCreate& request);
    void ChooseCharacter(Session& session, const CP_CharSelect& request);
    void ReturnToChoice(Session& session, const CP_RETURN_CHARSELECT& request);
    void Synchronize(Session& session, const CP_TIMESTAMP_REQUEST& request);
    void MapLoaded(Session& session, const CP_MapLoad_End& request);

private:
    void Accept();
    void SendServerList(Session& session);
    void TellQueue(Session& session);
    void StepQueue();
    Session* OtherOf(const Session& session, const std::string& account) const;
    void Expel(Session& session);
    void RemoveDeleted(); // characters whose time is over, from all that others keep of them
    void SendCharacters(Session& session);
    void Enter(Session& session, std::shared_ptr<Hero> hero);
    void LeaveField(Session& session);
    void Leave(Session& session); // the game

    Crypt crypt;
    struct Entrance; // where clients connect
    const std::unique_ptr<Entrance> entrance;
    const std::function<void(const std::string&)> tell;
    const Faults& faults;
    const std::set<std::string>& operators; // accounts
    std::set<std::shared_ptr<Session>> sessions;
    std::map<std::array<int, 3>, std::unique_ptr<Field>> fields; // by channel, map and battle
    Features untilEnd;                                           // what features keep as long as the server runs
    uint32_t nextFieldId = 1000; // for the next player, monster or thing that comes to a map
    int64_t now;                 // milliseconds since 1970, in the world's time
    int64_t movedOn = 0;         // of these, by orders
    const bool followsPings;
    uint32_t followed = 0; // the tick of the client that the world's time has come to
    int64_t queueMovesAt = 0;
};

} // namespace Server
