// The types of monsters and people, as the column "type" of Harvolen_NPCInfo numbers them, and what each allows, for
// the client and the server. One more, such as between elites and bosses, is a number and its rules in RulesOfNpc.
#pragma once

#include <cstdint>

// The table has more types than have a name here.
enum class NpcType : int32_t {
    Peaceful = 0,
    Monster = 1,
    Elite = 2,
    Tree = 3, // players work on trees and ores with tools
    Ore = 4,
    FieldBoss = 5,
    SharedMonster = 6, // everybody can strike it, whoever was first; so it is for all kinds from 5 to 8
    SharedBoss = 7,
    TrainingDummy = 8,
    GuardOfJeongpa = 9,
    GuardOfSapa = 10,
    SiegeTower = 12,
    DungeonMonster = 13,
    Boss14 = 14,
    Boss15 = 15,
    Boss16 = 16,
    QuestMonster = 17, // only players who have its quest can strike it
};

namespace NpcRule {
enum : int32_t {
    Blows = 1,
    Skills = 2,
    Hunt = 4, // automatic hunting strikes it
    Search = 8,
    Everybody = 16,
    Boss = 32, // what bosses alone are allowed, such as a name that always shows
    Fight = Blows | Skills | Hunt | Search
};
} // namespace NpcRule

// The search leaves out training dummies. Skills and automatic hunting leave out quest monsters, which the player must
// strike himself. Guards of a faction lack Blows, since only the other faction may attack them (AttackRules).
constexpr int32_t RulesOfNpc(NpcType type) {
    using enum NpcType;
    switch (type) {
    case Peaceful:
    case Tree:
    case Ore: return 0;
    case Monster:
    case Elite:
    case DungeonMonster: return NpcRule::Fight;
    case FieldBoss:
    case SharedBoss: return NpcRule::Fight | NpcRule::Everybody | NpcRule::Boss;
    case SharedMonster: return NpcRule::Fight | NpcRule::Everybody;
    case TrainingDummy: return NpcRule::Blows | NpcRule::Skills | NpcRule::Hunt | NpcRule::Everybody;
    case GuardOfJeongpa:
    case GuardOfSapa: return NpcRule::Skills | NpcRule::Hunt | NpcRule::Search;
    case SiegeTower: return NpcRule::Blows | NpcRule::Skills | NpcRule::Search;
    case Boss14:
    case Boss15:
    case Boss16: return NpcRule::Fight | NpcRule::Boss;
    case QuestMonster: return NpcRule::Blows | NpcRule::Search;
    }
    return NpcRule::Skills | NpcRule::Search;
}
constexpr bool NpcAllows(NpcType type, int32_t rule) { // rule: one of NpcRule
    return (RulesOfNpc(type) & rule) != 0;
}
