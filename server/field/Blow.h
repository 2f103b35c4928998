// One blow at somebody, after chance has decided its damage. The bonuses of both change it step by step:
//
//     Roll(...).Sharpened(own).Ranked(fighter).Softened(ofVictim, victim, evades)
#pragma once

#include <algorithm>
#include <cstdint>

enum class Item_Option : int32_t;

namespace Server {

class Bonuses;
class World;
struct Hero;

struct Blow {
    uint32_t Damage = 0; // 0: the blow misses
    bool IsCritical = false;

    static constexpr auto Critical(auto damage) { return damage * 3 / 2; }
    // What gets through of an attack. Some damage always does, however high the defence is: the attack's part of the
    // sum of both.
    template <typename Number>
    static constexpr Number Through(Number attack, Number defence) {
        return attack * attack / std::max(Number{1}, attack + defence);
    }
    Blow Sharpened(const Bonuses& bonuses) const; // adds the damage that the fighter's bonuses give
    // Against players: fighters with a high place in the ranking of fights hit harder.
    Blow Ranked(const Hero& fighter) const;
    // Takes off what the victim's bonuses do: he may evade the blow or suffer less. Villains suffer more. evades: how
    // many percent of such blows he evades
    Blow Softened(const Bonuses& ofVictim, Hero& victim, int evades) const;
};

// What bonuses add to the luck of a blow, in percent.
struct Luck {
    int Hits = 0;      // lowers each chance to miss by as much
    int Criticals = 0; // see StatFormulas::CriticalChance
};

// What bonuses add to the fighter's attack. against: ITO_ADD_PVE_ATTACK for monsters, ITO_ADD_PVP_ATTACK for
// players.
int AddedAttack(const Hero& hero, const World& world, const Bonuses& bonuses, Item_Option against);
int AddedToSkills(const Hero& hero, const World& world, const Bonuses& bonuses); // what else they add to skills

} // namespace Server
