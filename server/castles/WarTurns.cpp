// Makes the attack on a building more than blows at a gate. Each time that a building has lost a quarter of its life,
// defenders come out or their captain does. After the first quarter defenders also pour oil or shoot from above
// (Field::PourFrom). The attackers' captain leads every other party of soldiers and strikes the same building. Players
// should fight captains by hand: captains announce their moves as bosses do, and recover when no player fights them.
// All this only happens where players are.
#include "server/castles/CastleWar.h"
#include "server/castles/War.h"

namespace Server {

using SiegeRules::SignBoard, SiegeRules::InnerGate, SiegeRules::SouthGate;

namespace {
struct Turn {
    int Building, Percent; // Percent: of its life, at which this turn comes
    int Comes;             // who comes; 0: nobody, this only warns of the oil or arrows that Field::PourFrom begins
    int Wounds;            // percent of life that those who come have already lost
    const char* News;
};
constexpr Turn Turns[]{{SouthGate, PoursBelow, 0, 0, "성문 위에서 끓는 기름을 쏟습니다. 붉은 땅에서 물러서세요!"},
                       {SouthGate, 50, CaptainOfDefenders, 0, "수성 대장이 성문 앞으로 뛰어내렸습니다!"},
                       {SouthGate, 25, GateSwordsmen, 60, "성문 검객들이 뛰쳐나왔습니다!"},
                       {InnerGate, PoursBelow, 0, 0, "내성문 위에서도 끓는 기름을 쏟습니다. 붉은 땅에서 물러서세요!"},
                       {InnerGate, 50, GateSwordsmen, 60, "성문 검객들이 다시 뛰쳐나왔습니다!"},
                       {InnerGate, 25, CaptainOfDefenders, 0, "수성 대장이 내성문 앞을 막아섰습니다!"},
                       {SignBoard, 100, EscortWarriors, 75, "호위무사들이 현판 앞을 막아섰습니다!"},
                       {SignBoard, PoursBelow, 0, 0, "누각에서 화살을 쏟아붓습니다. 붉은 땅에서 물러서세요!"},
                       {SignBoard, 50, EscortWarriors, 75, "호위무사들이 다시 현판 앞을 막아섰습니다!"},
                       {SignBoard, 25, CaptainOfDefenders, 0, "수성 대장이 마지막으로 현판을 지키러 왔습니다!"}};
} // namespace

bool AreAtFront(const GameServer& server, int channel, const CastleWar& war, int side) {
    constexpr int Near = 10; // tiles
    return std::ranges::any_of(PeopleInCastle(server, channel), [&](const Session* each) {
        Hero& hero = *each->Playing->Self;
        return hero.Of<WarFighter>().Side == side && each->Playing->IsAlive() &&
               hero.At.StepsTo(PlaceOf(war.Reached)) <= Near;
    });
}

// Seconds after the start of the war from which no more defenders come, so that there is time for the other buildings.
static uint32_t LatestAt(Front front) {
    using Days::Minute;
    switch (front) {
    case Front::OuterGate: return 4 * Minute;
    case Front::InnerGate: return 7 * Minute + Minute / 2;
    default: return 11 * Minute;
    }
}
// Defenders come one after the other: the next ones wait until these have fallen.
static bool AreDefendersThere(const Field& field, int building) {
    const int guards = building == SignBoard ? EscortWarriors : GateSwordsmen;
    return field.PercentOf(guards) > 0 || field.PercentOf(CaptainOfDefenders) > 0;
}
void DefendByTurns(GameServer& server, int channel, CastleWar& war) {
    Field& field = server.FieldOn(channel, CastleMap);
    const int building = BuildingAt(war.Reached), left = field.PercentOf(building);
    if (left == 0 || war.Phase == WarPhase::LastMinute || !AreAtFront(server, channel, war, WarFighter::Attacks))
        return;
    for (int i = 0; i < static_cast<int>(std::size(Turns)); ++i) {
        const Turn& turn = Turns[i];
        if (turn.Building != building || left > turn.Percent || war.Turns.contains(i)) continue;
        if (turn.Comes != 0 && AreDefendersThere(field, building)) return;
        war.Turns.insert(i);
        if (turn.Comes != 0) {
            if (server.Clock() > war.Start + LatestAt(war.Reached)) return;
            field.Raise(turn.Comes, ClanBanner::None, PlaceOf(war.Reached));
            if (turn.Wounds != 0) field.Wear(turn.Comes, turn.Wounds * Field::Percent);
        }
        return TellThere(server, channel, NoticeLook::Banner, turn.News);
    }
}

void LeadSoldiers(GameServer& server, int channel, CastleWar& war, Spot from) {
    if (war.Wave % 2 != 0 || !AreAtFront(server, channel, war, WarFighter::Defends)) return;
    Field& field = server.FieldOn(channel, CastleMap);
    field.Raise(CaptainOfAttackers, war.Besiegers, from);
    field.March(CaptainOfAttackers, PlaceOf(war.Reached));
    TellThere(server, channel, NoticeLook::Banner, "공성 대장이 앞장서서 쳐들어옵니다!");
}
// The captains are there for players. They go when no player has been near for a minute.
bool FightWithCaptains(GameServer& server, int channel, CastleWar& war) {
    constexpr uint32_t Patience = Days::Minute;
    constexpr int OfCaptain = 60, OfSoldier = 10; // hundredths of a percent a second
    Field& field = server.FieldOn(channel, CastleMap);
    if (AreAtFront(server, channel, war, WarFighter::Attacks) || AreAtFront(server, channel, war, WarFighter::Defends))
        war.FoughtAt = server.Clock();
    if (server.Clock() > war.FoughtAt + Patience)
        for (const int captain : {CaptainOfDefenders, CaptainOfAttackers}) field.Remove(captain);
    field.Assail({BuildingAt(war.Reached)}, CaptainOfAttackers, OfCaptain);
    field.Assail({CaptainOfDefenders}, Soldiers, OfSoldier);
    return field.PercentOf(CaptainOfDefenders) > 0;
}

} // namespace Server
