// The classes of characters, as server/world/jobs.txt has them.
#pragma once

namespace Server {

// Attack and defence come in three families; the numbers are their places in the stat block.
enum class Power { Melee = 0, Ranged = 1, Magic = 2 };

struct JobKind {
    Power Attacks = Power::Melee;
    int Range = 0;                                       // in tiles, see AttackReach
    int Hp = 0, Mp = 0, Attack = 0, Defence = 0;         // at level 1
    int HpUp = 0, MpUp = 0, AttackUp = 0, DefenceUp = 0; // what each further level adds
    int Hits = 1;                                        // how often one swing hits
    int Second = 0;                                      // the percent of a hit that its second hand adds
    // percent of its damage to bosses: more for classes that have to come close and so strike less often
    int OnBosses = 100;
};

} // namespace Server
