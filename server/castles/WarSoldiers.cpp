// The soldiers who attack a server's castle.
#include "server/ForTrying.h"
#include "server/castles/CastleWar.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Guards.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/War.h"
#include "tables/castles/TextData_CastleInfo.h"

namespace Server {

using SiegeRules::SignBoard, SiegeRules::InnerGate;

// Where the soldiers gather. They come to the south gate first, and go on when the way is free.
Spot PlaceOf(Front front) {
    switch (front) {
    case Front::OuterGate: return {29, 61};
    case Front::InnerGate: return {44, 61};
    default: return {54, 52}; // the board
    }
}
static int BuildingAt(Front front) {
    switch (front) {
    case Front::OuterGate: return SiegeRules::SouthGate;
    case Front::InnerGate: return InnerGate;
    default: return SignBoard;
    }
}

namespace {
constexpr Spot Camp{20, 61};

int PaceOfSoldiers() { // they strike harder where all is only tried out
    return ForTrying::IsWorldReady ? 4 : 1;
}
int WavesOfSoldiers() {
    return ForTrying::IsWorldReady ? 5 : 8;
}
bool AreThere(const Field& field) {
    return field.PercentOf(Soldiers) > 0;
}
// Whether any players are in the castle to attack it.
bool HasAttackers(const GameServer& server, int channel) {
    return std::ranges::any_of(PeopleInCastle(server, channel), [](const Session* each) {
        return each->Playing->Self->Of<WarFighter>().Side == WarFighter::Attacks;
    });
}
// Each clan that has declared this war brings the volunteers whom it pays.
void BringVolunteers(GameServer& server, int channel, const CastleWar& war, Spot from) {
    Field& field = server.FieldOn(channel, CastleMap);
    for (const WarClaim& claim : ClaimsOnCastle(server, channel)) {
        const ClanBanner clan = claim.Of->Banner();
        if (IsDeclaredFor(war.Start, *claim.What))
            field.Reinforce(Soldiers, clan, from, VolunteersOf(server, clan, OlderCastle::Main));
    }
}
// When a party has fallen the next one comes after a pause. There are only so many.
void BringNextWave(GameServer& server, int channel, CastleWar& war) {
    constexpr uint32_t Pause = 20;
    const uint32_t now = server.Clock();
    if (war.Wave == WavesOfSoldiers()) return;
    const bool isFirst = war.Wave == 0;
    if (!isFirst && war.WaveAt == 0) war.WaveAt = now + Pause / static_cast<uint32_t>(PaceOfSoldiers());
    if (now < war.WaveAt) return;
    war.WaveAt = 0;
    ++war.Wave;
    Field& field = server.FieldOn(channel, CastleMap);
    const Spot from = war.Reached == Front::Board ? PlaceOf(Front::InnerGate) : Camp;
    field.Raise(Soldiers, war.Besiegers, from, PartyOfSoldiers);
    if (isFirst) BringVolunteers(server, channel, war, from);
    field.March(Soldiers, PlaceOf(war.Reached));
}
void Advance(GameServer& server, int channel, CastleWar& war, const CastleDefence& defence) {
    Field& field = server.FieldOn(channel, CastleMap);
    for (const int npc : {Soldiers, AlliedWarriors, Garrison}) field.March(npc, PlaceOf(war.Reached));
    if (war.Reached == Front::Board)
        return field.Wear(SiegeRules::SouthGate, 100 * Field::Percent); // soldiers break it from inside
    constexpr Spot BeforeInnerGate{41, 61};
    defence.PostGuards(Post::AtGate, BeforeInnerGate);
}
// One second in which the soldiers strike the building before them.
void StrikeBuilding(Field& field, const CastleWar& war, const CastleDefence& defence, bool hasAttackers) {
    constexpr int OfSoldier = 38; // hundredths of a percent a second, on level 1
    constexpr int Enough = 4;     // with players in the castle, the soldiers strike like four even when fewer are left
    const int building = BuildingAt(war.Reached);
    const auto defender = building == SignBoard ? _TextData_CastleInfo::GuardianTower : _TextData_CastleInfo::Gate;
    const int there = std::max(1, field.CountOf(Soldiers));
    const int asMany = hasAttackers ? std::max(there, Enough) : there;
    const int ofEach = OfSoldier * PaceOfSoldiers() * asMany / there; // each of those who are there strikes
    field.Assail({building}, Soldiers, LossOfBuilding(ofEach, defence.LevelOf(defender)));
}
// The building that can be attacked now.
Front FrontNow(const Field& field, const CastleWar& war) {
    if (war.IsInnerOpen()) return Front::Board;
    return field.PercentOf(SiegeRules::SouthGate) == 0 ? Front::InnerGate : Front::OuterGate;
}
// The soldiers go on to the next building, and the next party comes. False once the last one has fallen, and no player
// goes on without them.
bool BringSoldiers(GameServer& server, int channel, CastleWar& war, const CastleDefence& defence) {
    const Field& field = server.FieldOn(channel, CastleMap);
    const Front before = std::exchange(war.Reached, FrontNow(field, war));
    if (war.Reached != before) Advance(server, channel, war, defence);
    if (!AreThere(field)) BringNextWave(server, channel, war);
    return AreThere(field) || war.Wave != WavesOfSoldiers() || HasAttackers(server, channel);
}
} // namespace

bool AttackWithSoldiers(GameServer& server, int channel, CastleWar& war, const CastleDefence& defence) {
    if (!BringSoldiers(server, channel, war, defence)) return false;
    Field& field = server.FieldOn(channel, CastleMap);
    const Post guards = war.Reached == Front::Board ? Post::Within : Post::AtGate;
    const bool doGuardsHold = AreThere(field) && defence.Clash(guards, PaceOfSoldiers());
    const bool haveBoard = war.Taker == field.ClanOf(Soldiers, war.Besiegers); // then they leave it alone
    if (!doGuardsHold && !haveBoard) StrikeBuilding(field, war, defence, HasAttackers(server, channel));
    return true;
}

} // namespace Server
