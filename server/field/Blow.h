// One blow of somebody against somebody, after chance has had its say. What both of them are changes it on its way:
//
//     Roll(...).Sharpened(own, chance).Ranked(fighter, clock).Softened(victims, victim)
#pragma once

#include <cstdint>

enum class Item_Option : int32_t;

namespace Server {

class Bonuses;
class Chance;
class World;
struct Hero;

struct Blow {
    uint32_t Damage = 0; // 0 misses
    bool IsCritical = false;

    static constexpr auto Critical(auto damage) { return damage * 3 / 2; }
    // The fighter can hit harder than others, and critically more often, which is harder still.
    Blow Sharpened(const Bonuses& bonuses, Chance& chance) const;
    // Whoever stands high in the rankings of fights hits other players harder.
    Blow Ranked(Hero& fighter, uint32_t clock) const;
    // Some evade it or suffer less from it, but villains more from everything.
    Blow Softened(const Bonuses& victims, Hero& victim) const;
};

// What a fighter's blows have beside his attack, against monsters or players.
int MoreDamage(const Hero& hero, const World& world, const Bonuses& bonuses, Item_Option against);

} // namespace Server
