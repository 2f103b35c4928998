// Enumerations of skills, jobs and buffs. If several classes have an enumeration of the same name, it begins with the
// name of its class. Many names are Korean words: mugong are skills, bujeog talismans, dogam and sujib books, a munpa
// or bangpa is a clan, sinsu and suho are guardians, gyeongmaek are meridians, mapae tablets, a sinmul is a sacred
// object, and kwangsal marks a villain.
#pragma once

#include <cstdint>

// The tabs of skills. lightness: of swift movement; None: skills that no tab lists.
enum class SkillBaseType : int32_t {
    None = 0,
    Active = 1,
    Special = 2,
    lightness_Skill = 3,
    Passive = 4,
    CastleSkill = 11
};
// Bits of the base type by which a skill says that it gives a good or a bad buff. CastleSkill has the first of them.
namespace SkillBaseBit {
constexpr int32_t Buff = 8, Debuff = 16;
} // namespace SkillBaseBit

// What a skill is for. Tranning: learnt by training; Sinmul: of a sacred object; _3st_low: a gift for the third step
// of growth, on the way of heaven (cheon) or of ghosts (gwi); NomalAtt_Eff: only the look of a blow.
enum class SkillType_New : int32_t {
    Berserk = 0,
    Attack = 1,
    Special = 2,
    ETC = 3,
    Passive = 4,
    Tranning = 5,
    Buff = 6,
    Sinmul = 7,
    Debuff = 9,
    Buff_New = 10,
    _3st_lowcheon = 11,
    _3st_lowgwi = 12,
    Null = 13,
    NomalAtt_Eff = 14
};

// Whom a skill can be used on. PC is a player, and NPC a monster.
enum class SkillTarget : int32_t {
    Passive = 0,
    Anybody = 1,
    OnlyMyself = 2,
    PC_or_NPC = 3,
    Myself_or_PC = 4,
    Other_PC = 5,
    Other_NPC = 6,
    Other_Party = 7,
    Party = 8
};

// The gifts for the third step of growth, on the way of heaven or of ghosts.
enum class enum_Specific_Skill : int32_t { _3Low_Chunshin = 0, _3Low_Ghishin = 1 };

// What a state does: TextData_SpecialSkill.
enum class enum_SpecialSkill_Kind : int32_t { None = 0, State = 1, Controll = 2, Buff = 3 };

// Whom it can befall.
enum class enum_SpecialSkill_Target : int32_t { All = 0, Npc = 1, Character = 2, None = 3 };

// What a skill or buff does: TextData_SKillInfo. Numbers without a name here are in EffectUnits.h.
enum class Skill_Option_Harvolen : int32_t {
    NONE = 0,
    ADD_DAMAGE = 1,
    ATTACK_RANGE_MYSELF = 2,
    ATTACK_RANGE_TARGET = 3,
    ADD_DAMAGE_CLOSE = 4,
    ADD_DAMAGE_FAR = 5,
    ADD_DAMAGE_MAGIC = 6,
    ADD_DEFENSE_CLOSE = 7,
    ADD_DEFENSE_FAR = 8,
    ADD_DEFENSE_MAGIC = 9,
    DECREASE_SPEED = 10,
    INCREASE_SPEED = 11,
    RECOVERY_HP = 12,
    RECOVERY_MP = 13,
    INCREASE_POWER = 14,
    INCREASE_AGILITY = 15,
    INCREASE_ENERGY = 16,
    INCREASE_INTELLECT = 17,
    INCREASE_HEALTHY = 18,
    INCREASE_CHARM = 19,
    INCREASE_HP = 20,
    INCREASE_MP = 21,
    INCREASE_ATTACKSPEED = 22,
    DECREASE_ATTACKSPEED = 23,
    PUSH = 24,
    PULL = 25,
    SLOW = 26,
    STOP = 27,
    RUSH = 28,
    RETREAT = 29,
    POISON = 30,
    BURN = 31,
    BLEED = 32,
    ATTACK_MULTIPLE = 33,
    REDUCE_NEED_MP = 34,
    SHIELD = 35,
    ATTACK_NULLIFICATION = 36,
    IMMORTAL = 37,
    REMOVE_BUFF = 38,
    TARGET_SELECT_REMOVE_BUFF = 39,
    DOSIMGYEONG = 41,
    ATTACK_CONTINUOUS = 42,
    ADD_DAMAGE_NORMAL = 43,
    REMOVE_DEBUFF = 44,
    INCREASE_BUFF_DURATION = 45,
    INCREASE_DEBUFF_DURATION = 46,
    ADD_SKILLDAMAGE_CLOSE = 47,
    ADD_SKILLDAMAGE_FAR = 48,
    ADD_SKILLDAMAGE_MAGIC = 49,
    DOSIMGYUNG_DELETE = 50,
    MELEE_DEF_DOWN = 51,
    RANGED_DEF_DOWN = 52,
    SORCERY_DEF_DOWN = 53,
    DEBUFF_PERCENT = 54,
    HP_ITEM_INCREASE = 55,
    MP_ITEM_INCREASE = 56,
    HP_RECOVERY_TIME = 57,
    MP_RECOVERY_TIME = 58,
    MELEE_DAMAGE_INCREASE = 59,
    RANGE_DAMAGE_INCREASE = 60,
    SOCERY_DAMAGE_INCREASE = 61,
    CRITICAL_RATE_INCREASE = 62,
    REFLECT_SKILL = 63
};

// Where somebody looks, as on the face of a clock.
enum class AttackDir : int32_t { _12 = 0, _1 = 1, _3 = 2, _5 = 3, _6 = 4, _7 = 5, _9 = 6, _10 = 7, _None = 8 };

// The classes.
enum class PCJob : int32_t { SwordsMan = 1, Archer = 2, Magician = 3, Monk = 4, Doctor = 5, Fighter = 6, Gunner = 7 };

// The steps of growth of a character; GameNames::GetGrade has their names for players.
enum class PCGrade_2914K : int32_t {
    NULL_ = 0,
    GRADE_TYPE_1dan = 1,
    GRADE_TYPE_2dan = 2,
    GRADE_TYPE_3dan = 3,
    GRADE_TYPE_4dan = 4,
    GRADE_TYPE_5dan = 5,
    GRADE_TYPE_hwan = 6,
    GRADE_TYPE_kiin = 7,
    GRADE_TYPE_seonin_1st = 8,
    GRADE_TYPE_seonin_2st_mugeug = 9,
    GRADE_TYPE_seonin_2st_hwayang = 10,
    GRADE_TYPE_seonin_2st_eumyang = 11,
    GRADE_TYPE_seonin_3st_low = 12,
    GRADE_TYPE_seonin_3st_mid_basic = 13,
    GRADE_TYPE_seonin_3st_mid_palcheon = 14,
    GRADE_TYPE_seonin_3st_high = 15,
    GRADE_TYPE_seonin_4st = 16,
    GRADE_TYPE_seonin_5st = 17,
    GRADE_TYPE_neo = 18,
    LAST = 19
};

// The kind of a higher grade: none, one of the four strangers (기인), or a general of heaven (천신장) or of ghosts
// (귀신장).
enum class enum_TransGrade_Sub : int32_t {
    무기 = 0,
    기인_호 = 1,
    기인_패 = 2,
    기인_강 = 3,
    기인_환 = 4,
    천신장 = 5,
    귀신장 = 6,
    Null = 7
};

// For whom the details of a skill are shown.
enum class enum_OpenType : int32_t { e_Mugong_Con = 0, e_Mugong_ItemInfo = 1, e_Mugong_Appearance = 2 };

// The lines of these details, Mugong_Detail_TextSet.
enum class enum_MugongDetail_Text : int32_t {
    Explain = 0,
    Kind = 1,
    Job = 2,
    Duration = 3,
    CoolTime = 4,
    NeedMana = 5,
    Effect = 6,
    UpgradeEff = 7,
    SpecialChance1 = 8
};

// Where a buff comes from.
enum class BuffType : int32_t {
    Skill = 0,
    Bujeog = 1,
    Sujib = 2,
    Munpa = 3,
    EightStone = 4,
    SinSu = 5,
    SinSuSuJib = 6,
    Tendency_RemainTime = 7,
    PK_GRADE_KWANGSAL = 8,
    GyeongMaek = 9,
    Suho = 10,
    Transform = 11,
    ShortendedPart = 12,
    Food = 13,
    Debuff = 14,
    CharAblity = 15,
    ItemDogam = 16,
    NpcDogam = 17,
    SuhoSujib = 18,
    TransSujib = 19,
    SpecialSkill = 20,
    PVPRank = 21,
    PCGradePassive = 22,
    MunPaLevelBuff = 23,
    NPCBuff = 24,
    PCSecondGradePassive = 25,
    MunpaAuction = 26,
    AwakeEffect_Always = 27,
    AwakeEffect_OnAwake = 28,
    WorldBangPa_Rank = 29
};

// The kind of an effect on the player. Only IBuff_Base::Helps asks for it, to tell whether the effect harms him.
enum class enum_SmallBuffType : int32_t {
    None = 0,
    Buff = 1,
    Dogam = 2,
    Sujib = 3,
    BuJeog = 4,
    Sinsu = 5,
    Sinsu_Collect = 6,
    Munpa = 7,
    PK_Rank = 8,
    PK_ReMain = 9,
    PK_GwangSal_Debuff = 10,
    PK_Grade = 11,
    EightStorn = 12,
    WorldCastle = 13,
    Reric = 14,
    Transform = 15,
    Transform_Collect = 16,
    Gyeongmaek = 17,
    Short = 18,
    CharAblilty = 19,
    ItemDogam = 20,
    NpcDogam = 21,
    SuhoSujib = 22,
    TransSujib = 23,
    SpecialSkill = 24,
    PVPRank = 25,
    MunPaLevelBuff = 26,
    MunpaAuction = 27,
    AwakeEffect_Always = 28,
    AwakeEffect_OnAwake = 29,
    WorldBangPa_Rank = 30,
    ETC = 100
};

// Where lasting effects come from, which the window of buffs lists: AdditionalEffects.
enum class enum_AddEffectType : int32_t {
    MunpaBuff = 1,
    EventBuff = 2,
    ItemDogamBuff = 3,
    ItemCollectionBuff = 4,
    MonsterBuff = 5,
    TransformCollectionBuff = 6,
    SinsuCollectionBuff = 7,
    MapaeBuff = 8,
    MapaeCollectionBuff = 9,
    ZodiacBuff = 10,
    RelicBuff = 11,
    SoulfireBuff = 12,
    FortuneBuff = 13,
    GemBuff = 14,
    GuildArmoryBuff = 15,
    ZodiacSoltBuff = 16,
    RecordBuff = 17,
    MeditationBUff = 18
};
