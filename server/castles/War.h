// The war for a server's castle, on the castle's map. Attackers break an outer gate and then the inner one, which also
// gives way when all four sacred objects have been felled. Whoever fells an object carries its power until somebody
// takes it from him; it doubles his blows against the inner gate and against the castle's signboard behind it. Once the
// inner gate is open, or after eight minutes, each clan fights for itself. The clan that has the board a minute after
// it was first broken wins the castle. If the time is over before that, the castle stays with its owner.
//
// A war begins every half hour. Soldiers of the clan that attacks fight against the owner's guards. Players who are
// members of these clans can come to it, and everybody is told who has won. If no other player wants a player's
// castle, it is attacked once a day by its former lords. Where all is only tried out (ForTrying::IsWorldReady), a
// declared war begins at once, and if nobody comes, friends win it for the clan.
#pragma once

#include "protocol/PackedDetails.h"
#include "protocol/enums/SiegeSchedule.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/castles/Siege.h"

enum class WayRefusal : int32_t;

namespace Server {

// The part that somebody has in the war, until he leaves the castle's map.
struct WarFighter {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // a war isn't saved either
    enum { Watches = SiegeRules::NoSide, Attacks = SiegeRules::Attackers, Defends = SiegeRules::Defenders };
    int Side = Watches;
    ClanBanner Banner{};  // of the clan for which he fights
    uint32_t RisesAt = 0; // when the fallen can come back to life in the castle
    uint32_t War = 0;     // when this war began; in another war he may be on another side

    // Attackers rest before they come back to a place of their choice. Whoever rises where his side begins does so at
    // once, as defenders always do.
    void Fall(uint32_t now) { RisesAt = now + (Side == Defends ? 0 : 5); }
    bool HasToRest(uint32_t now) const { return now < RisesAt; }
};
// What somebody has done for his side, in thousandths of a point. DeedsAt gives whole points.
struct WarDeeds {
    std::map<int, int64_t> At; // by castle, numbered as in the older windows
    uint32_t War = 0;          // when the war for the server's castle began in which he did that
};
// Counts a blow. `npc` is whom he has struck, 0 for a player; `lost` is how much life that has cost, of `whole`.
void CountBlow(Hero& by, int castle, int npc, int64_t lost, int64_t whole);
void CountSecondAtBoard(Hero& by);   // he stands beside the board, which his clan has
int DeedsAt(Hero& hero, int castle); // in points
// The side on which he fights or would fight in the present war: WarFighter::Attacks, Defends or Watches.
int SideOf(GameServer& server, Hero& hero);
// The side on which he is fighting on the castle's map, for the castle or for a strong point.
int SideHere(Hero& hero);
bool OfOneClan(const Hero& one, const Hero& other);
// Of one clan, or fighting for the same: volunteers belong to the clan that has hired them.
bool FightTogether(Hero& one, Hero& other);
bool OnOneSide(Hero& one, Hero& other);
// The bits that tell clients who is on the player's side, and who fights for his clan, for when each clan fights for
// itself.
constexpr uint32_t SidesFor(bool isOnSide, bool isOfClan) {
    return AppearDetail::IsOnSide.Of(isOnSide) | AppearDetail::IsOfClan.Of(isOfClan);
}

// --- The powers of the sacred objects. They are buffs
int PowerOn(const Hero& hero); // the power that he carries; 0 none
// the power that he gets for felling this NPC; 0 if it is no sacred object, or he already carries a power
int PowerForFelling(Hero& hero, int npc);
int PowerFrom(Hero& fallen, Hero& winner); // the power that the winner takes from the fallen; 0 none

// --- Declaring war, coming and leaving
constexpr uint32_t WarLasts = SiegeHours::BattleOfClans;
uint32_t NoticeOfWar(); // so long before they begin, the wars of each half hour are announced
// Whether a war begins at this half hour. If a player's clan holds the castle that is only so when another player's
// clan has declared war.
bool BeginsByItself(const GameServer& server, int channel, uint32_t start);
uint32_t WarEndsAt(GameServer& server, int channel); // 0 when there is no war, or when it is decided
bool IsWarFought(GameServer& server, int channel);   // the war has begun and isn't decided
bool HasWarEndedSince(GameServer& server, int channel, uint32_t since);
void HideWar(Session& session); // the client no longer shows the war, because he goes where it isn't fought
// Tells other clans that want or hold the castle that the player's clan has declared war.
void AnnounceWar(GameServer& server, Session& session);
// Takes back his clan's declaration, and returns what was paid for it. None when the war has begun.
std::optional<Funds> CallOffWar(GameServer& server, Session& session);
struct WayIn {
    std::optional<Spot> To; // the place on the castle's map; none when he can't come
    bool IsThere = false;   // he stands there already, and takes part from now on
    WayRefusal WhyNot{};
};
// The spot where attackers or defenders come into the castle. side: as in WarFighter; place: a CastlePlace, or the
// first one of that side where it names none
Spot EntranceOf(int side, int place = 0);
// Makes him a fighter of the war, and says where the caller has to bring him. `place` is a CastlePlace.
WayIn ComeToWar(GameServer& server, Session& session, int place);
bool RisesInCastle(GameServer& server, const Session& session); // whether a fallen player comes back to life there
void ReviveInCastle(GameServer& server, Session& session);
// Whether he signs in on the castle's map after the war, or the fight for a strong point, is over in which he fought.
bool HasMissedEnd(GameServer& server, const Session& session, Hero& hero);

// Where all is only tried out, this prepares the war that was declared first. Elsewhere it does nothing.
void PrepareTrial(GameServer& server, int channel);

} // namespace Server
