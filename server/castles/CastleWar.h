// The state of a war for a server's castle, shared by the files that run it: War.cpp runs it second by second, and the
// files named below have a part each.
#pragma once

#include "game/rules/SiegeRules.h"
#include "protocol/enums/Hud.h"
#include "server/Feature.h"
#include "server/castles/Siege.h"
#include "server/field/Field.h"
#include "server/social/Notices.h"

#include <span>

namespace Server {

class CastleDefence;
struct WarFighter;

using SiegeRules::OuterGates;
enum class Front { OuterGate, InnerGate, Board };
enum class WarDecision {
    Board,    // attackers broke the board and held it until the last minute was over
    WonBack,  // the castle's owner won the board back and held it
    Soldiers, // all of the attackers' soldiers have fallen
    Time,     // the inner gate has held until the end
    Draw      // the inner gate was open at the end, but nobody had broken the board
};
// The course of a war. Each phase follows the one before.
enum class WarPhase {
    Peace,
    Announced,
    AtGates,
    AtBoard,    // the inner gate is broken
    LastMinute, // the board was broken, and who has it at the end of this minute wins
    Over        // it is decided, and soon all must leave the castle
};
struct CastleWar {
    // so long after the start each clan fights for itself, if that hasn't begun before
    static constexpr uint32_t UntilAllFight = 8 * Days::Minute;

    // --- Its course
    WarPhase Phase = WarPhase::Peace;
    uint32_t Start = 0;            // when the fight begins; 0 in peace
    bool HasFighters = false;      // players of some clan have come, or will come
    bool IsFreeForAllTold = false; // players were told that each clan fights for itself until the end
    uint32_t LastMinuteEnds = 0;   // only known once that minute has begun
    uint32_t LeaveAt = 0;          // when all are led out of the castle, once the war is over

    // --- The soldiers who attack, and others whom nobody plays
    ClanBanner Besiegers{};           // whose soldiers attack (see BesiegersAtAnnouncement); None: only players do
    Front Reached = Front::OuterGate; // the building that the soldiers strike
    int Wave = 0;                     // which party of soldiers fights now
    uint32_t WaveAt = 0;              // when the next party comes, once the present one has fallen

    // --- The castle's signboard
    ClanBanner Taker{};        // the clan that has the board
    uint32_t BoardRisesAt = 0; // when the broken board stands up again for the next fight; 0 while it stands

    // --- The sacred objects, whose powers are carried by those who have felled them
    struct Carrier {
        std::string Name; // empty: nobody carries the power
        uint32_t Character = 0;
        bool operator==(const Carrier&) const = default;
    };
    std::set<int> Felled;
    // in the order of ListedObjects
    std::array<Carrier, SiegeRules::SacredObjects> Carriers;
    std::array<bool, SiegeRules::SacredObjects> AreStruck{};

    // --- What players were last told: the life of the outer gates and of the objects
    uint32_t LivesOfGates = 0, LivesOfObjects = 0;

    bool IsPeace() const { return Phase == WarPhase::Peace; }
    bool IsOn() const { return !IsPeace() && Phase != WarPhase::Over; } // announced or fought, and not decided yet
    bool HasBegun() const { return Phase >= WarPhase::AtGates; }
    bool IsInnerOpen() const { return Phase >= WarPhase::AtBoard; }
};

// --- The war on a server of the list, which `channel` names in all of this file (War.cpp)
CastleWar& WarOn(GameServer& server, int channel);
void PrepareWar(GameServer& server, int channel, CastleWar& war, uint32_t start);
void CloseWar(GameServer& server, int channel, CastleWar& war); // ends the war: peace begins

// --- Who fights for whom (WarSides.cpp)
// The claim of a clan that holds the castle, or has declared war for it.
struct WarClaim {
    std::shared_ptr<Clan> Of;
    std::shared_ptr<Hero> Master;
    Siege* What;
};
List<WarClaim> ClaimsOnCastle(const GameServer& server, int channel);
// Whether the clan has declared the war that begins then, or an earlier one that is still to come.
bool IsDeclaredFor(uint32_t start, const Siege& siege);
// The clan that was the first to declare that war, or an earlier one.
std::optional<WarClaim> FirstToDeclare(const GameServer& server, int channel, uint32_t start);
// The clan whose soldiers attack, as long as no player has come: the first player's clan that has declared this war, or
// else an invented one. One that has players as members comes first, so that they can fight with it.
ClanBanner BesiegersAtAnnouncement(const GameServer& server, int channel, uint32_t start);
// The same from the moment when this player comes, who may begin a war by that. The first one who attacks brings the
// soldiers of his own side, unless those of a player's clan attack already. side: his, as in WarFighter
ClanBanner BesiegersAtArrival(GameServer& server, const Session& comer, int side);
// null when the castle's owner is a clan that no player leads
Hero* PlayedOwner(const GameServer& server, int channel);
// the clan for which he fights; for volunteers it isn't their own
ClanBanner ClanInWar(GameServer& server, Hero& hero);
WarFighter& FighterOfThisWar(const CastleWar& war, Hero& hero); // what he did in an earlier one is forgotten
// Makes him a fighter of that side, as in WarFighter, and of the clan for which he is there.
WarFighter& JoinWar(GameServer& server, const CastleWar& war, Hero& hero, int side);
bool IsInCastle(const Session& session); // he is on the castle's map for this war, and in no other battle
List<Session*> PeopleInCastle(const GameServer& server, int channel); // on the same server of the list
List<Session*> PeopleElsewhere(const GameServer& server, int channel);
// What a player has to do with the present war or the next one, for the icon on his screen.
struct PartInWar {
    enum {
        None,
        Fights,      // he fights in the war that is announced or goes on
        Awaits,      // his clan has declared the war, or he has volunteered for it
        IsMember,    // his clan will fight in it without a declaration; he can come once it is announced
        MayVolunteer // he can join an army for it
    } As = None;
    uint32_t Start = 0; // when that war begins, or has begun
    uint32_t From = 0;  // when he can go there, or volunteer
};
PartInWar PartInNextWar(GameServer& server, const Session& session);

// --- What clients hear (WarNews.cpp)
void TellThere(const GameServer& server, int channel, const auto& news) {
    for (Session* each : PeopleInCastle(server, channel)) each->Send(news);
}
SP_CASTLE_UICON StageNews(Siege_State stage, uint32_t seconds = 0, const std::string& clan = "");
SP_CASTLE_LIVE HowItStands(const GameServer& server, const CastleWar& war);
SP_CASTLE_TIMER HolderOfBoard(const GameServer& server, const CastleWar& war);
uint32_t SecondsUntil(const GameServer& server, uint32_t time); // 0 when the time is over
// In percent, eight bits for each kind; the first has the lowest. areUnhurt: all are told as whole, for times of peace,
// when none of them stands on the map.
uint32_t LivesOf(const Field& field, std::span<const int> kinds, bool areUnhurt = false);
void TellCountdown(GameServer& server, Session& session, const CastleWar& war);
// tells somebody in the castle what is left of the building beside him
void TellBuildingBeside(GameServer& server, Session& session);
// tells somebody elsewhere of a war; TellOwner tells him that his clan has won the castle
void TellStage(GameServer& server, Session& session);
void TellOwner(GameServer& server, Session& session);
void RememberOwner(GameServer& server, Hero& hero); // remembers that he was told whose the castle is
void TellWar(GameServer& server, Session& session, const CastleWar& war); // to somebody who comes into the castle

// --- Its parts
void FollowPowers(GameServer& server, int channel, CastleWar& war);           // runs each second (WarPowers.cpp)
void EndWar(GameServer& server, int channel, CastleWar& war, WarDecision by); // WarEnd.cpp

// --- Those whom nobody plays (WarSoldiers.cpp)
Spot PlaceOf(Front front); // where soldiers gather
// One second of the soldiers' attack, and of what the guards do against it. False once they have given up.
bool AttackWithSoldiers(GameServer& server, int channel, CastleWar& war, const CastleDefence& defence);

} // namespace Server
