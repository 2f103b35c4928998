// Skills, and the buffs that they and other things bring (read in World_Content.cpp).
#pragma once

#include "engine/Containers.h"
#include "protocol/ClassMask.h"
#include "protocol/StruckGround.h"
#include "server/growth/JobKind.h"

enum class e_StateModifiers : int32_t;

namespace Server {

// What skills do and buffs change, by the client's numbers; the server knows no others but those of StruckGround.
enum class Effect {
    Buff = 0, // the skill puts a buff on its user
    Damage = 1,
    MeleeAttack = 4,
    RangedAttack = 5,
    MagicAttack = 6,
    MeleeDefence = 7,
    RangedDefence = 8,
    MagicDefence = 9,
    Speed = 11, // compared to the usual speed: 0.1 is a tenth more; the same for AttackSpeed and Slowness
    GivesLife = 12,
    GivesEnergy = 13,
    MostLife = 20,
    AttackSpeed = 22,
    Push = 24,
    Slowness = 26,
    Dash = 28,         // carries the user to the target
    Poison = 30,       // the life lost each second
    Shield = 35,       // damage that it takes in place of its bearer
    FurtherBlows = 42, // quick ones, which follow the first
    Cleanses = 44,
    LifeFromItems = 55,   // potions give more life for each point of charm
    EnergyFromItems = 56, // the same for magic
    Exp = 64,             // percent more
    Coins = 65,           // percent more
    Blindness = 72,       // how many more blows miss: 0.1 is a tenth
    Curse = 73,           // how much more each blow hurts: 0.1 is a tenth
    Drops = 107,          // percent more
    HarmToBosses = 108,   // how much more blows hurt bosses
    HarmToOthers = 109
};
// What a skill can do by itself, as the first effect of its row; everything else is done by its buff.
inline constexpr Effect effectsOfSkills[] = {
    Effect::Buff,     Effect::Damage,        Effect::GivesLife,       Effect::GivesEnergy,  Effect::MostLife,
    Effect::Cleanses, Effect::LifeFromItems, Effect::EnergyFromItems, Effect::HarmToBosses, Effect::HarmToOthers};

struct SkillKind {
    Effect Does = Effect::Damage;
    bool HelpsParty = false;    // false: it helps only its user
    bool IsForMonsters = false; // it hits no players
    int Jobs = 0;               // a bit for each class
    bool IsFor(int job) const { return HasClass(Jobs, job); }
    int Grade = 0; // skills of grade 1 are known from the start; books teach the others
    struct Level {
        double Power = 0; // damage on top of a plain blow; of other skills the strength of their effect
        int Range = 0, Mp = 0, PauseMs = 0;
        int Buff = 0;             // that it puts on its user, or by chance on whom it hits
        int Dash = 0;             // how many tiles it carries its user to the target
        StruckGround Ground;      // where it hits others, too
        int Follows = 0;          // how many quick blows follow it
        int Push = 0, PushMs = 0; // the next blow pushes a monster so many tiles, if it comes in that time
    };
    List<Level> Levels; // from level 1 on

    // False for passive skills, which work all the time.
    bool IsUsed() const {
        return Does != Effect::MostLife && Does != Effect::LifeFromItems && Does != Effect::EnergyFromItems &&
               Does != Effect::HarmToBosses && Does != Effect::HarmToOthers;
    }
    const Level& At(int level) const { return Levels[level - 1]; }
};

struct BuffKind {
    int Base = 0; // the number that all levels of a buff share
    int LastsMs = 0;
    int Chance = 0;       // how likely a hit brings it, out of 1,000,000,000
    int CleanseLevel = 0; // the level from which a cleansing skill takes it away; 0: none does
    std::map<Effect, double> Effects;
    e_StateModifiers State{}; // such as a stun; most buffs have none
    bool IsState = false;     // the buff is nothing but a state, which clients are told in a message of its own
};

} // namespace Server
