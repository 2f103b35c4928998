// The soldiers who attack a server's castle, and the owner's warriors who come back to win the board.
#include "server/ForTrying.h"
#include "server/castles/CastleWar.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Guards.h"
#include "server/castles/War.h"
#include "tables/castles/TextData_CastleInfo.h"

namespace Server {

using SiegeRules::SignBoard, SiegeRules::InnerGate, SiegeRules::ListedObjects;

std::string CaptainOf(const GameServer& server, const CastleWar& war) {
    const Invented::Clan* clan = InventedClan(war.Besiegers);
    return !clan || PlayedClan(server, war.Besiegers) ? "" : clan->Master;
}
int LevelOfFoes(GameServer& server, int channel, const CastleWar& war) {
    if (war.Besiegers == ClanBanner::None) return 0; // only players attack
    int highest = 0;
    for (const Session* each : server.Players())
        if (each->Channel == channel && SideOf(server, *each->Playing->Self) != WarFighter::Watches)
            highest = std::max(highest, each->Playing->Self->Level);
    return highest;
}
// Where the soldiers gather. They come to the south gate first, and go on when the way is free.
Spot PlaceOf(Front front) {
    switch (front) {
    case Front::OuterGate: return {29, 61};
    case Front::InnerGate: return {44, 61};
    default: return {54, 52}; // the board
    }
}
int BuildingAt(Front front) {
    switch (front) {
    case Front::OuterGate: return SiegeRules::SouthGate;
    case Front::InnerGate: return InnerGate;
    default: return SignBoard;
    }
}

namespace {
constexpr Spot Camp{20, 61};

bool HasOwnerLostBoard(const GameServer& server, int channel, const CastleWar& war) {
    return war.Phase == WarPhase::LastMinute && war.Taker != OwnerOn(server, channel).Banner;
}
// The owner's warriors come back for the board, once in a war. They are already wounded.
void BringOwnersBack(GameServer& server, int channel, CastleWar& war) {
    constexpr int Wounds = 75 * Field::Percent;
    if (std::exchange(war.HaveOwnersCome, true)) return;
    Field& field = server.FieldOn(channel, CastleMap);
    field.Raise(EscortWarriors);
    field.Wear(EscortWarriors, Wounds);
    TellThere(server, channel, NoticeLook::Banner, "호위무사들이 현판을 되찾으러 왔습니다!");
}
// One second in which the owner's warriors strike the board that he has lost. False when none of them are there. The
// fewer are left, the longer it stands.
bool WinBoardBack(GameServer& server, int channel, CastleWar& war) {
    constexpr int OfEach = 50; // hundredths of a percent of its life
    if (!HasOwnerLostBoard(server, channel, war)) return false;
    BringOwnersBack(server, channel, war);
    Field& field = server.FieldOn(channel, CastleMap);
    const int there = field.CountOf(EscortWarriors);
    if (there == 0) return false;
    war.BoardStrikers = OwnerOn(server, channel).Banner;
    field.Wear(SignBoard, OfEach * there);
    return true;
}

int PaceOfSoldiers() { // they strike harder where all is only tried out
    return ForTrying::IsWorldReady ? 4 : 1;
}
int WavesOfSoldiers() {
    return ForTrying::IsWorldReady ? 5 : 8;
}
bool AreThere(const Field& field) {
    return field.PercentOf(Soldiers) > 0 || field.PercentOf(CaptainOfAttackers) > 0;
}
// At least one more party comes, however many have fallen so far.
void KeepOneWave(CastleWar& war) {
    war.Wave = std::min(war.Wave, WavesOfSoldiers() - 1);
}
std::string WhoComesNext(bool isEndless, int wavesLeft) {
    if (isEndless) return "공격 부대가 쓰러졌습니다. 다음 부대가 옵니다!"; // parties come until the building falls
    if (wavesLeft == 1) return "공격 부대가 쓰러졌습니다. 마지막 부대가 옵니다!";
    return fmt::format("공격 부대가 쓰러졌습니다. 남은 부대: {}", wavesLeft);
}
// When a party has fallen the next one comes after a pause. There are only so many, unless players fight beside them at
// the building.
void BringNextWave(GameServer& server, int channel, CastleWar& war) {
    constexpr uint32_t Pause = 20;
    const uint32_t now = server.Clock();
    const bool arePlayersAtFront = AreAtFront(server, channel, war, WarFighter::Attacks);
    if (arePlayersAtFront) KeepOneWave(war);
    const int left = WavesOfSoldiers() - war.Wave;
    if (left == 0) return;
    const bool isFirst = war.Wave == 0;
    if (!isFirst && war.WaveAt == 0) {
        war.WaveAt = now + Pause / static_cast<uint32_t>(PaceOfSoldiers());
        TellThere(server, channel, NoticeLook::Banner, WhoComesNext(arePlayersAtFront, left));
    }
    if (now < war.WaveAt) return;
    war.WaveAt = 0;
    ++war.Wave;
    Field& field = server.FieldOn(channel, CastleMap);
    const Spot from = war.Reached == Front::Board ? PlaceOf(Front::InnerGate) : Camp;
    field.Raise(Soldiers, war.Besiegers, from);
    field.March(Soldiers, PlaceOf(war.Reached));
    LeadSoldiers(server, channel, war, from);
}
void Advance(GameServer& server, int channel, CastleWar& war, const CastleDefence& defence) {
    constexpr int Wounds = 60 * Field::Percent;
    Field& field = server.FieldOn(channel, CastleMap);
    field.March(Soldiers, PlaceOf(war.Reached));
    field.March(CaptainOfAttackers, PlaceOf(war.Reached));
    field.March(AlliedWarriors, PlaceOf(war.Reached));
    if (war.Reached == Front::Board) {
        KeepOneWave(war);                                        // nobody has to break the board alone
        field.Wear(SiegeRules::SouthGate, 100 * Field::Percent); // soldiers break it from inside
        if (!CaptainOf(server, war).empty()) field.Remove(ListedObjects[ObjectOfCaptain]);
        return;
    }
    constexpr Spot BeforeInnerGate{41, 61};
    defence.PostGuards(Post::AtGate, BeforeInnerGate);
    // Players who got past the first guards of an invented clan meet the next ones with less life.
    if (!defence.IsOwnerPlayed() && AreAtFront(server, channel, war, WarFighter::Attacks))
        for (const int guard : {GateSwordsmen, GateArchers}) field.Wear(guard, Wounds);
    TellThere(server, channel, NoticeLook::Banner, "수비대가 내성문 앞에 다시 모였습니다!");
}
// Whether any players are in the castle to attack it, wherever they stand there.
bool HasAttackers(const GameServer& server, int channel) {
    return std::ranges::any_of(PeopleInCastle(server, channel), [](const Session* each) {
        return each->Playing->Self->Of<WarFighter>().Side == WarFighter::Attacks;
    });
}
// One second in which the soldiers strike the building before them.
void StrikeBuilding(Field& field, const CastleWar& war, const CastleDefence& defence, bool hasAttackers) {
    constexpr int OfSoldier = 340; // hundredths of a percent a second, divided by the building's firmness
    constexpr int LeastFirm = 8;   // the firmness without levels; each level adds one
    constexpr int Enough = 4;      // with players in the castle, the soldiers strike like four even when fewer are left
    const int building = BuildingAt(war.Reached);
    const auto defender = building == SignBoard ? _TextData_CastleInfo::GuardianTower : _TextData_CastleInfo::Gate;
    const int there = std::max(1, field.CountOf(Soldiers));
    const int asMany = hasAttackers ? std::max(there, Enough) : there;
    const int ofEach = OfSoldier * PaceOfSoldiers() * asMany / there; // each of those who are there strikes
    field.Assail({building}, Soldiers, ofEach / (LeastFirm + defence.LevelOf(defender)));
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
// One second of the fight between soldiers and guards. False when no guard stands in the way.
bool FightWithGuards(const Field& field, const CastleWar& war, const CastleDefence& defence) {
    const Post guards = war.Reached == Front::Board ? Post::Within : Post::AtGate;
    return AreThere(field) && defence.Clash(guards, PaceOfSoldiers());
}
// One second in which the soldiers strike, unless guards or a captain stop them. They leave the board alone once they
// have it.
void StrikeWithSoldiers(GameServer& server, int channel, CastleWar& war, const CastleDefence& defence,
                        bool doGuardsHold) {
    if (war.Taker == war.Besiegers) return;
    war.BoardStrikers = war.Besiegers;
    const bool doesCaptainHold = FightWithCaptains(server, channel, war);
    if (doGuardsHold || doesCaptainHold) return;
    StrikeBuilding(server.FieldOn(channel, CastleMap), war, defence, HasAttackers(server, channel));
}
} // namespace

bool AttackWithSoldiers(GameServer& server, int channel, CastleWar& war, const CastleDefence& defence) {
    if (!BringSoldiers(server, channel, war, defence)) return false;
    const bool doGuardsHold = FightWithGuards(server.FieldOn(channel, CastleMap), war, defence);
    // A clan that no player leads has more people against players.
    const bool hasMoreDefenders = !defence.IsOwnerPlayed() && HasAttackers(server, channel);
    if (hasMoreDefenders) DefendByTurns(server, channel, war);
    if (!hasMoreDefenders || !WinBoardBack(server, channel, war))
        StrikeWithSoldiers(server, channel, war, defence, doGuardsHold);
    return true;
}

} // namespace Server
