// Enumerations of characters, pets and what they do. If several classes have an enumeration of the same name, it begins
// with the name of its class.
#pragma once

#include <cstdint>

// What stands in the field. YOU: the player himself; PC: another player.
enum class CharacterType : int32_t { NPC = 0, PC = 1, YOU = 2, FIELDITEM = 3, UNINIT = 4, NULL_ = 5 };

// How somebody comes into view: detailApart::appearType.
namespace Arrival {
// AmongOthers: the character may stand on a tile where others already are
enum : int32_t { Fades = 1, FadesToo = 3, Rises = 4, AmongOthers = 7 };
} // namespace Arrival

// How somebody goes out of view: AppearDetail::How of SP_DisAppear::_detail.
namespace Departure {
enum : int32_t { Fades = 1, FadesToo = 3, IsCalledAway = 5 };
} // namespace Departure

// CREATING: it is still coming into view.
enum class DeadOrAlive : int32_t { ALIVE = 0, DEAD = 1, CREATING = 2 };

// Where on a body an effect is shown.
enum class SKILL_EFFECT_POS : int32_t { BOTTOM = 0, CENTER = 1, TOP = 2 };

// What a character does now. Stiffen: a blow makes it stand still.
enum class MovementStep : int32_t { StandBy = 0, Moving = 1, Acting = 2, Pushing = 3, Stiffen = 4 };

// How players move.
enum class MovementType : int32_t { Walking = 0, Running = 1 };

// Whether a player is on foot or on his mount.
enum class PCStandType : int32_t { Normal = 0, Horse = 1 };

// What a character does one after another: CharacterTask.
enum class TaskType : int32_t {
    none = 0,
    Move = 1,
    Run = 2,
    Push = 3,
    Stiffness = 4,
    Die = 5,
    Revive = 6,
    GetOnHorse = 7,
    GetOffHorse = 8,
    Attack = 9,
    UseSkill = 10,
    Ride = 11,
    BuffAppear = 12,
    Transform = 13,
    AttackDelay = 14
};

// The states into which skills and buffs put somebody. StateRules tell what each one forbids
// (protocol/StateRules.h).
enum class e_StateModifiers : int32_t {
    None = 0,
    Stun = 1,
    Blind = 9999,
    Freeze = 10000,
    Stone = 10001,
    Sleep = 10002,
    Curse = 10003,
    Slow = 10004,
    Binding = 10005,
    Poison = 10006,
    End = 10007
};

// For which movement a model has an effect.
enum class MODEL_EFFECT_TYPE : int32_t { ATTACK1 = 0, ATTACK2 = 1, SKILL1 = 2, SKILL2 = 3, MOVE = 4, IDLE = 5 };

// Whose model it is.
enum class MODEL_TYPE : int32_t { PC = 0, NPC = 1, PET = 2, HORSE = 3, ITEM = 4, FLAG = 5 };

// For models.
enum class GENDER_TYPE : int32_t { MALE = 0, FEMALE = 1 };

// The classes, as PCJob numbers them. COMMON: for all of them.
enum class JOB_TYPE : int32_t {
    COMMON = 0,
    SWORDMAN = 1,
    ARCHER = 2,
    MAGICIAN = 3,
    MONK = 4,
    DOCTOR = 5,
    FIGHTER = 6,
    GUNNER = 7,
    COUNT = 8
};

// The bits of the classes in a number that names several. BitOfClass (ClassMask.h) makes them from the class.
enum class JOB_BIT_TYPE : int32_t {
    COMMON = 0,
    SWORDMAN = 1,
    ARCHER = 2,
    MAGICIAN = 4,
    MONK = 8,
    DOCTOR = 16,
    FIGHTER = 32,
    GUNNER = 64
};

// Whether a character has become a sage (SinSeon).
enum class PCGroupJob_2914K : int32_t { Normal = 0, SinSeon = 1 };

// The ranks in a faction. Maengdo are its followers, Daeju and Danju lead groups of them, and Hobeop guard the lord.
enum class PCCampGrade_2914K : int32_t {
    Beginner = 1,
    Beginner_Maengdo = 2,
    Intermediate_Maengdo = 3,
    Advanced_Maengdo = 4,
    Elite_Maengdo = 5,
    Daeju = 6,
    Danju = 7,
    Elder = 8,
    Hobeop = 9,
    Lord = 10
};

// The parts of a model.
enum class PCPartType : int32_t { cap = 0, hair = 1, chest = 2, weapon = 3, bow = 4, shield = 5, leg = 6, horse = 7 };

// Which weapon a character's animations show: the number of its part.
enum class EquipedWeapon : int32_t {
    NONE = 0,
    SWORD = static_cast<int32_t>(PCPartType::weapon),
    BOW = static_cast<int32_t>(PCPartType::bow)
};

// Whether a guardian in this slot is seen in the field.
enum class SinsuType : int32_t { ShowType = 0, NoneShowType = 1, Last = 2 };

// What a guardian does.
enum class Pet_enum_State : int32_t { Idle = 0, Move = 1, Attack = 2, Die = 3, Disable = 4 };

// The mark over an NPC: a quest to take, or one that is done; yellow for the story, blue for side quests.
enum class NPC_QuestType : int32_t { YellowQuest = 0, BlueQuest = 1, YellowQuestion = 2, BlueQuestion = 3, Max = 4 };

// The two effects around that mark.
enum class QuestEffectType : int32_t { One = 0, Two = 1, Max = 2 };

// What a state keeps the player from: nothing, everything, or only walking.
enum class STUN : int32_t { NONE = 0, STUN = 1, MOVELOCK = 2 };

// Why a skill can't be used: HitDetail::Outcome of SP_Skill.
enum class SKILL_ACTION_ERROR : int32_t {
    SKILL_ACTION_SUCCESS = 0,
    SKILL_ACTION_INDEX_ERROR = 1,
    SKILL_ACTION_COOLTIME_ERROR = 2,
    SKILL_ACTION_AVAILABLE_ERROR = 3,
    SKILL_ACTION_TARGETERROR = 4,
    SKILL_ACTION_RANGE_ERROR = 5,
    SKILL_ACTION_PKMODE = 6,
    SKILL_ACTION_MASS_ERROR = 7,
    SKILL_ACTION_FORCETIME_ERROR = 8,
    SKILL_ACTION_ERROR_STUNNOW = 9,
    SKILL_ACTION_RIDE_HORSE = 10,
    SKILL_ACTION_ERROR_CASTLE_BATTLE = 11,
    SKILL_ACTION_ERROR_INVINCIBLE_TARGET = 12,
    SKILL_ACTION_ERROR_INVINCIBLE_MY = 13,
    SKILL_ACTION_ERROR_REGIST = 14
};
