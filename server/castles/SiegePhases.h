// The phases of a siege for each player, which change with the time: declaring, recruiting, waiting, war.
#pragma once

#include "protocol/Forward.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/SiegeSchedule.h"

namespace Server {

class GameServer;
class Session;
struct Hero;

struct SiegePhase {
    enum_CastleState State = enum_CastleState::Peace;
    uint32_t EndsAt = 0; // 0 when nothing is ahead
    bool IsOpen = false; // it doesn't end by itself: EndsAt only says how much time clients show

    uint32_t ToldEnd() const; // the time that clients are told, which lies later: see SiegeSchedule.h
};
SiegePhase PhaseOf(GameServer& server, Hero& hero);
uint32_t TimeToRecruit();           // how long defenders can recruit before the daily attack
constexpr uint32_t WaitForWar = 15; // seconds between the end of recruiting and the battle
// The phases that lead to a battle of that length, and the battle itself. Its army recruits already.
SiegePhase PhaseTowards(uint32_t start, uint32_t length, uint32_t now);
// The same for an army that only begins to recruit so many seconds before it closes. Until then there is peace.
SiegePhase PhaseAfterPeace(uint32_t start, uint32_t length, uint32_t now, uint32_t recruiting);
// after a declaration the phases of challenging and choosing last so many seconds; then recruiting begins
constexpr uint32_t ToChallenge = 10, ToChoose = 2;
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

} // namespace Server
