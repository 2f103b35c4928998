// Monsters and people: name, level and life come from the client's table (World_Content.cpp), how monsters fight and
// what they leave from server/world (World.cpp).
#pragma once

#include "engine/Containers.h"
#include "server/growth/JobKind.h"

namespace Server {

struct Drop {
    int Item = 0, Percent = 0, Least = 0, Most = 0;
};

struct NpcKind {
    int Index = 0;
    std::string Name;
    int Level = 0, Hp = 0;
    int WalkMs = 0, RunMs = 0; // for one tile
    bool IsPeaceful = false;   // one of the people of a map, who are never attacked
    // --- Only monsters have these
    bool IsMonster = false; // it has a row in world/monsters.txt: players can attack it, but not talk to it
    bool IsBoss = false;
    bool LooksLikeBoss = false; // players see its life in the bar for bosses; buildings have no such bar
    Power Attacks = Power::Melee;
    int Attack = 0, Defence = 0, Exp = 0, Coins = 0;
    std::array<int, 3> MoreDefence{}; // against blows of each power
    int DefenceAgainst(Power blows) const { return Defence + MoreDefence[static_cast<size_t>(blows)]; }
    int Sight = 0; // it attacks players who come so near, in tiles; 0: it attacks nobody first
    int AttackMs = 0, RespawnMs = 0;
    bool ComesByItself() const { return RespawnMs > 0; } // others are called by something
    int Buff = 0;                                        // a harmful buff that its blows can leave
    int ToldHp = 0; // on harder floors: the whole life that clients know of; 0: they know Hp
    bool IsChanged() const { return ToldHp != 0; } // it isn't as strong as its kind usually is
    int LeadsKind = 0; // the kind of monsters that it leads: quests count it as one of them; 0 none
    List<Drop> Drops;
    void TakeStrengthOf(const NpcKind& other) {
        ToldHp = Hp; // clients still take it to have its own life
        Level = other.Level;
        Hp = other.Hp;
        Attack = other.Attack;
        Defence = other.Defence;
        MoreDefence = other.MoreDefence;
    }
};

} // namespace Server
