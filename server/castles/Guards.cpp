#include "server/castles/Guards.h"
#include "game/rules/SiegeRules.h"
#include "protocol/Limits.h"
#include "server/Table.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Siege.h"
#include "server/castles/StrongPoints.h"

namespace Server {

namespace {
using Defender = CastleDefence::Defender;
struct Guard {
    int Npc;
    Defender As; // under what name the owner raises its level
    Post At;
};
constexpr Guard Guards[]{{GateArchers, Defender::Archer, Post::AtGate},
                         {GateSwordsmen, Defender::Swordsman, Post::AtGate},
                         {EscortWarriors, Defender::EscortWarrior, Post::Within}};

struct Building {
    int Npc;
    Defender As;
};
constexpr Building Buildings[]{
    {SiegeRules::SouthGate, Defender::Gate},          {SiegeRules::EastGate, Defender::Gate},
    {SiegeRules::NorthGate, Defender::Gate},          {SiegeRules::InnerGate, Defender::Gate},
    {SiegeRules::SignBoard, Defender::GuardianTower}, {StrongPoints::Tower, Defender::GuardianTower}};

// How many times as long as usual prey it holds out against players.
int Endurance(int npc) {
    constexpr int OfGuards = 6, OfSoldiers = 8, OfBuildings = 40;
    if (IsGuard(npc)) return OfGuards;
    return npc == Soldiers ? OfSoldiers : OfBuildings;
}
// The NPC as a match for volunteers, worked out from the monsters that they usually hunt. Guards and the like hold out
// much longer than these, and strike harder.
NpcKind Skilled(const World& world, int npc) {
    constexpr int AsHard = 150; // percent
    NpcKind kind = world.Npcs.at(npc);
    const NpcKind* prey = world.PreyFor(Limits::LevelOfVolunteers);
    if (!prey) return kind;
    kind.Level = Limits::LevelOfVolunteers;
    kind.Hp = prey->Hp * Endurance(npc);
    if (kind.Attack > 0) kind.Attack = prey->Attack * AsHard / 100;
    kind.Defence = prey->Defence;
    return kind;
}
// The NPC with the strength that the window of castles promises for its level.
NpcKind Trained(const World& world, int npc, Defender as, int level) {
    NpcKind kind = world.Npcs.at(npc);
    const Table::Row* gain = world.ClientTable("NPCEnchantInfo").Find({{"npc", as}, {"level", level}});
    if (!gain) return kind;
    kind.Attack += gain->Int(kind.Attacks == Power::Ranged ? "ranged attack" : "near attack");
    kind.MoreDefence = {gain->Int("near defence"), gain->Int("ranged defence"), gain->Int("magic defence")};
    kind.Hp += gain->Int("life");
    return kind;
}
} // namespace

int CastleDefence::LevelOf(Defender defender) const {
    if (owner) return DefenderLevel(server, *owner, castle, defender);
    return castle == OlderCastle::Main ? _TextData_CastleInfo::HighestDefender : 1;
}
void CastleDefence::Fortify() const {
    for (const auto& [npc, as] : Buildings) Train(npc, as);
    if (areSkilled) field.Train(Skilled(server.world, Soldiers));
    for (const Guard& guard : Guards) Train(guard.Npc, guard.As);
}
void CastleDefence::Train(int npc, Defender as) const {
    if (!owner && areSkilled) return field.Train(Skilled(server.world, npc));
    field.Train(Trained(server.world, npc, as, owner ? LevelOf(as) : 1));
}
void CastleDefence::PostGuards(Post post, std::optional<Spot> at, ClanBanner banner) const {
    constexpr int BehindSwordsmen = 3; // archers stand so many tiles behind the swordsmen
    for (const Guard& guard : Guards) {
        if (guard.At != post) continue;
        Train(guard.Npc, guard.As);
        std::optional<Spot> place = at;
        if (place && guard.Npc == GateArchers) place->X += BehindSwordsmen;
        field.Raise(guard.Npc, banner, place);
    }
}

// --- Soldiers against guards. All losses are in hundredths of a percent of life a second

// How much a guard counts in both kinds of fights: 3 on level 1, and 1 more on each further level.
static constexpr int WeightAt(int level) {
    return 2 + level;
}
bool CastleDefence::HoldOff(Post post) const {
    // a post of level 1 falls after ten seconds; high levels also wear the soldiers down before that
    constexpr int LostOnLevel1 = 1000, LostToEachLevel = 10;
    bool isHeld = false;
    for (const Guard& guard : Guards) {
        if (guard.At != post || field.PercentOf(guard.Npc) == 0) continue;
        const int level = LevelOf(guard.As);
        field.Wear(guard.Npc, LostOnLevel1 * WeightAt(1) / WeightAt(level));
        field.Wear(Soldiers, LostToEachLevel * level);
        isHeld = true;
    }
    return isHeld;
}
bool CastleDefence::Clash(Post post, int timesAsMuch) const {
    constexpr int OfSoldier = 195, OfGuard = 20; // OfGuard is multiplied by his weight
    constexpr int LevelOfAllies = 7;             // and of volunteers
    List<int> there;
    const auto strike = [&](int npc, int level) {
        there.Add(npc);
        field.Assail({Soldiers}, npc, OfGuard * WeightAt(level) * timesAsMuch);
    };
    for (const Guard& guard : Guards)
        if (guard.At == post && field.PercentOf(guard.Npc) > 0) strike(guard.Npc, LevelOf(guard.As));
    for (const int npc : {AlliedWarriors, Garrison})
        if (field.PercentOf(npc) > 0) strike(npc, LevelOfAllies);
    field.Assail(there, Soldiers, OfSoldier * timesAsMuch);
    return !there.Empty();
}
int LossOfBuilding(int loss, int level) {
    constexpr int Firmness = 8; // each level adds one
    return loss * (Firmness + 1) / (Firmness + level);
}
void TakeGuardsAway(Field& field) {
    for (const Guard& guard : Guards) field.Remove(guard.Npc);
}

} // namespace Server
