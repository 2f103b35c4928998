// The armies of a siege. At first they recruit, and then they fight.
#pragma once

#include "protocol/Forward.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/SiegeNews.h"
#include "server/castles/CastleWorks.h"

#include <limits>
#include <optional>

namespace Server {

class GameServer;
class Session;
struct Hero;

// --- When they recruit and fight (SiegePhases.cpp)
struct SiegePhase {
    enum_CastleState State = enum_CastleState::Peace;
    uint32_t EndsAt = 0; // 0 when nothing is ahead
    bool IsOpen = false; // it doesn't end by itself: EndsAt only says how much time clients show

    uint32_t ToldEnd() const; // the time that clients are told, which lies later: see SiegeHours.h
};
SiegePhase PhaseOf(GameServer& server, Hero& hero);
uint32_t TimeToRecruit();           // how long defenders can recruit before the daily attack
constexpr uint32_t WaitForWar = 15; // seconds between the end of recruiting and the battle
// The phases that lead to a battle of that length, and the battle itself. Until the army recruits, which lasts so long,
// nothing is ahead; without `recruiting` it recruits from now on.
SiegePhase PhaseTowards(uint32_t start, uint32_t length, uint32_t now,
                        uint32_t recruiting = std::numeric_limits<uint32_t>::max());
// after a declaration the phases of challenging and choosing last so many seconds; then recruiting begins
constexpr uint32_t ToChallenge = 10, ToChoose = 2;
// Tells him the next battles if they have changed (Calendar.cpp).
void TellWars(GameServer& server, Session& session);
// Tells a client the phase of one kind of castles, and announces the battle.
class PhaseNews {
public:
    // kind: an OlderCastle, or 0 for all strong points together
    PhaseNews(int kind, SiegeNews::About news) : castles(kind), about(news) {}
    void Tell(Session& session, const SiegePhase& phase);
    // Called each second: tells the phase when it has changed, that a battle begins soon, and its last seconds.
    void Follow(Session& session, const SiegePhase& phase, bool isOwner);

private:
    void Announce(Session& session, SiegeNews::What what) const;

    int castles;
    SiegeNews::About about;
    enum_CastleState told = enum_CastleState::None;
    uint32_t toldEnd = 0; // 0 for a phase that IsOpen
    bool isSoon = false, isCountedDown = false;
};

// --- Volunteers, who fight for another clan than theirs (SiegeArmies_Volunteers.cpp)
// castles are numbered as in the older windows
// The next battle for which he can volunteer now, by its start; 0 none.
uint32_t BattleToJoin(GameServer& server, Hero& hero, int castle = OlderCastle::Main);
// the clan for which he fights as a volunteer; 0 none
uint32_t HiredBy(GameServer& server, Hero& hero, int castle = OlderCastle::Main);
bool IsCalled(GameServer& server, Hero& hero, int castle);    // he can go to his battle now
int PayThatWaits(GameServer& server, Hero& hero, int castle); // coins that he has earned and can fetch; 0 none
// gives him these coins and returns how many; his report mentions them
int TakePay(GameServer& server, Session& session, int castle);
// The phase of his battle, from his application until the battle is over. None for players who aren't volunteers.
std::optional<SiegePhase> PhaseOfService(GameServer& server, Hero& hero, int castle);
struct BattleTimes {
    uint32_t Start, End;
};
std::optional<BattleTimes> TimesOfService(GameServer& server, Hero& hero, int castle);
uint32_t LastApplication(int castle, uint32_t battle); // until when somebody can apply for a battle
// The start of a war for the castle that takes in volunteers at once, because it is about to begin or has just begun; 0
// when there is none.
uint32_t WarWithRoom(GameServer& server, int channel);

// --- Those who raise an army (SiegeArmies.cpp)
// remembers which castle's armies he looks at, since he asks for them next
void LookAtArmies(GameServer& server, Hero& hero, int castle);
// (SiegeArmies_Orders.cpp) Follows the order of a master or a volunteer about an army, or answers a question about it.
// Returns why that can't be done, or SUCCESS. The caller sends the answer; what is asked is filled in here.
int OrderArmy(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer);

} // namespace Server
