// What each class fights with, and how, for the client and the server. One more class begins with a row here; what else
// it needs, docs/changing.md says.
#pragma once

#include "protocol/ClassMask.h"
#include "protocol/GearKinds.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Items.h"

#include <array>

// Attack and defence come in three families.
enum class WayToAttack { NoAttack, Melee, Ranged, Sorcery }; // NoAttack: an unknown class

struct ClassKind {
    PCJob Class{};
    WayToAttack Attack{};
    // From how many tiles away it strikes. Clients come so near, and the server lets them strike from there.
    int Reach = 2;
    ItemDetailType Weapon{};
    StatType2914K WeaponSkill = StatType2914K::Null; // its name doesn't always fit the weapon
    enum_RankingType DamageRanking{};                // that of the damage contest
    const char* OpenedBy = nullptr; // the key in the table of defines that opens the class; null: it is always open
};
// By the number of the class, from 1.
inline constexpr std::array<ClassKind, ClassCount> classKinds{{
    {PCJob::SwordsMan, WayToAttack::Melee, 2, ItemDetailType::SWORD, StatType2914K::Sword, enum_RankingType::DPSSword},
    {PCJob::Archer, WayToAttack::Ranged, 4, ItemDetailType::BOW, StatType2914K::Knife, enum_RankingType::DPSArcher},
    {PCJob::Magician, WayToAttack::Sorcery, 3, ItemDetailType::FAN, StatType2914K::Spear,
     enum_RankingType::DPSMagition},
    {PCJob::Monk, WayToAttack::Sorcery, 3, ItemDetailType::MONK, StatType2914K::Claw, enum_RankingType::DPSMonk},
    {PCJob::Doctor, WayToAttack::Sorcery, 3, ItemDetailType::Needle, StatType2914K::Claw, enum_RankingType::DPSDoctor},
    {PCJob::Fighter, WayToAttack::Melee, 2, ItemDetailType::FIST, StatType2914K::Claw, enum_RankingType::DPSFighter,
     "Fighter_Active"},
    {PCJob::Gunner, WayToAttack::Ranged, 4, ItemDetailType::GUN, StatType2914K::Claw, enum_RankingType::DPSGunner,
     "Gunner_Active"},
}};
static_assert(classKinds.back().Class == PCJob{ClassCount}, "each class has a row");
static_assert(std::ranges::all_of(classKinds,
                                  [](const ClassKind& each) {
                                      return ClassOfItem(each.Weapon) == ItemClassType::Weapon;
                                  }),
              "each weapon is among gearKinds");

constexpr const ClassKind* KindOfClass(PCJob job) { // null for a number that no class has
    return BitOfClass(static_cast<int>(job)) != 0 ? &classKinds[static_cast<size_t>(job) - 1] : nullptr;
}
constexpr WayToAttack AttackOfClass(PCJob job) {
    const ClassKind* kind = KindOfClass(job);
    return kind ? kind->Attack : WayToAttack::NoAttack;
}
constexpr int AttackReach(PCJob job) {
    const ClassKind* kind = KindOfClass(job);
    return kind ? kind->Reach : ClassKind().Reach;
}
