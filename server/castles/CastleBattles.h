// Shared by the files behind Castles.h: when the battles for the castles are, who fights there, and how they end.
#pragma once

#include "protocol/enums/SiegeSchedule.h"
#include "server/castles/CapitalArmies.h"
#include "server/castles/Declaration.h"

namespace Server {

class Field;
class World;

namespace Castles {

// Each player has a course of his own, by what his clan has declared; those who meet on the map fight one battle.
//
// Who has declared a battle, leads an army or has volunteered must settle that at the end. Who only follows his clan's
// master is never in the phase Over: for him the next battle comes at once.
enum class CoursePhase {
    None,    // he takes part in no battle
    Open,    // masters can declare the battle at home, or raise an army for the capital
    Joining, // others can join that army
    Closed,  // the battle is about to begin
    Battle,
    Over // the battle has ended, and EndBattle hasn't settled it for him yet
};
struct Course {
    CoursePhase Phase = CoursePhase::None;
    uint32_t Start = 0; // of the battle
    static constexpr uint32_t Length = SiegeHours::BattleForCastle;
    static uint32_t EndOf(uint32_t start) { return start + Length; }
    uint32_t End() const { return EndOf(Start); }
    bool IsBattle() const { return Phase == CoursePhase::Battle; }
    bool HasBegun() const { return Phase >= CoursePhase::Battle; } // it goes on, or isn't settled yet
    // Whether this is another battle than the last one on the map, where somebody has fought until `foughtUntil`.
    // wasDecided: that one has ended before its time was over.
    bool BeginsAnew(uint32_t now, uint32_t foughtUntil, bool wasDecided = false) const {
        constexpr uint32_t Away = 5; // who comes back sooner comes back to the same battle
        const bool isEarlierBattle = wasDecided || foughtUntil < Start, wasLeft = foughtUntil + Away < now;
        return isEarlierBattle && wasLeft;
    }
};
Course CourseOf(const GameServer& server, Hero& hero, int castle);
bool IsInBattleFor(const Hero& hero, int castle);
// How he has come to where he fights. Operators can also go there while no battle is on.
struct WayToBattle {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // then an operator is led out, too, and can come again
    bool CameToBattle = true;                                // false: there was none yet
};
// When the battle for the capital begins that his client shows; 0 while it shows none.
struct ToldCapital {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    uint32_t Start = 0;
};
// Who fights for that castle, on the same server of the list.
List<Session*> FightersFor(const GameServer& server, const Session& session, int castle);
// A battle that goes on, on one server of the list. Its towers, soldiers and beasts act while somebody fights there:
// each second, once for all.
struct BattleUnderWay {
    int Channel = 0;
    Course When;
    List<Session*> Fighters; // at least one
};
List<BattleUnderWay> BattlesUnderWay(const GameServer& server, int castle);

// Leads him into the battle for that castle. Returns why he can't go there, or SUCCESS.
int EnterBattle(GameServer& server, Session& session, int castle);

// --- What fights there: towers, the keep and beasts
constexpr int WholeLife = 10'000;                   // clients are told lives in hundredths of a percent
int HundredthsLeft(const Field& field, int npc);    // its life as clients are told it
uint32_t TimeToReturn(const World& world, int npc); // the seconds from its fall until it comes again

// The clans that lead the three armies, as the player sees them. If he or his master leads an army, his clan is the
// first.
std::array<std::string, std::size(Armies)> LeadersFor(const Hero& hero, bool followsMaster);

// The beast of a battle. Whoever fells it makes his side stronger.
struct Beast {
    int Life = 0;        // in hundredths of a per cent
    uint32_t FellAt = 0; // when it fell, from which clients work out when it comes again; 0 while it stands
    bool operator==(const Beast&) const = default;
};
Beast BeastIn(GameServer& server, const Session& session, int castle);

void TellTowers(GameServer& server, Session& session, const CP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST& = {});
// Gives a volunteer his part of the taxes for the battle for the capital that he has recorded last.
void PayVolunteer(const GameServer& server, Session& session, int winner);

// --- How a battle ends (BattleEnds.cpp). Clients are told outside, since windows close on the way there
void EndBattle(GameServer& server, Session& session, int castle); // for him, as it is decided or its time is over
void TellResult(GameServer& server, Session& session); // tells the result of the last battle, as soon as he can be told

} // namespace Castles

} // namespace Server
