/*
 * Gives the members of six enumerations of skills, jobs and directions as tables that pair each
 * value with the spelling of its enumerator. The argument of an overload has no name and isn't
 * read: its type alone picks the table, so any value of the enumeration will do. The tables are
 * static, so rows that a caller still refers to outlive the call. A member added to one of these
 * enumerations needs a row here too, since nothing in these functions notices that one is absent.
 */
#include "protocol/EnumNames.h"

// The using enum lets the rows name enumerators without their type. It ends with the body, so
// short names such as Null and Buff stay out of the rest of the file.
EnumMembers MembersOf(SkillType_New) {
    using enum SkillType_New;
    // No member has the number 8, so rows and numbers part after Sinmul: Debuff is row 8 with the
    // number 9, and NomalAtt_Eff row 13 with the number 14.
    static constexpr EnumMember members[] = {
        {Berserk, "Berserk"},
        {Attack, "Attack"},
        {Special, "Special"},
        {ETC, "ETC"},
        {Passive, "Passive"},
        {Tranning, "Tranning"},
        {Buff, "Buff"},
        {Sinmul, "Sinmul"},
        {Debuff, "Debuff"},
        {Buff_New, "Buff_New"},
        {_3st_lowcheon, "_3st_lowcheon"},
        {_3st_lowgwi, "_3st_lowgwi"},
        {Null, "Null"},
        {NomalAtt_Eff, "NomalAtt_Eff"},
    };
    return members;
}

EnumMembers MembersOf(Skill_Option_Harvolen) {
    using enum Skill_Option_Harvolen;
    // The number 40 has no member: TARGET_SELECT_REMOVE_BUFF is row 39 and number 39, but
    // DOSIMGYEONG is row 40 and number 41. A number read from data may therefore have no row here.
    static constexpr EnumMember members[] = {
        {NONE, "NONE"},
        {ADD_DAMAGE, "ADD_DAMAGE"},
        {ATTACK_RANGE_MYSELF, "ATTACK_RANGE_MYSELF"},
        {ATTACK_RANGE_TARGET, "ATTACK_RANGE_TARGET"},
        {ADD_DAMAGE_CLOSE, "ADD_DAMAGE_CLOSE"},
        {ADD_DAMAGE_FAR, "ADD_DAMAGE_FAR"},
        {ADD_DAMAGE_MAGIC, "ADD_DAMAGE_MAGIC"},
        {ADD_DEFENSE_CLOSE, "ADD_DEFENSE_CLOSE"},
        {ADD_DEFENSE_FAR, "ADD_DEFENSE_FAR"},
        {ADD_DEFENSE_MAGIC, "ADD_DEFENSE_MAGIC"},
        {DECREASE_SPEED, "DECREASE_SPEED"},
        {INCREASE_SPEED, "INCREASE_SPEED"},
        {RECOVERY_HP, "RECOVERY_HP"},
        {RECOVERY_MP, "RECOVERY_MP"},
        {INCREASE_POWER, "INCREASE_POWER"},
        {INCREASE_AGILITY, "INCREASE_AGILITY"},
        {INCREASE_ENERGY, "INCREASE_ENERGY"},
        {INCREASE_INTELLECT, "INCREASE_INTELLECT"},
        {INCREASE_HEALTHY, "INCREASE_HEALTHY"},
        {INCREASE_CHARM, "INCREASE_CHARM"},
        {INCREASE_HP, "INCREASE_HP"},
        {INCREASE_MP, "INCREASE_MP"},
        {INCREASE_ATTACKSPEED, "INCREASE_ATTACKSPEED"},
        {DECREASE_ATTACKSPEED, "DECREASE_ATTACKSPEED"},
        {PUSH, "PUSH"},
        {PULL, "PULL"},
        {SLOW, "SLOW"},
        {STOP, "STOP"},
        {RUSH, "RUSH"},
        {RETREAT, "RETREAT"},
        {POISON, "POISON"},
        {BURN, "BURN"},
        {BLEED, "BLEED"},
        {ATTACK_MULTIPLE, "ATTACK_MULTIPLE"},
        {REDUCE_NEED_MP, "REDUCE_NEED_MP"},
        {SHIELD, "SHIELD"},
        {ATTACK_NULLIFICATION, "ATTACK_NULLIFICATION"},
        {IMMORTAL, "IMMORTAL"},
        {REMOVE_BUFF, "REMOVE_BUFF"},
        {TARGET_SELECT_REMOVE_BUFF, "TARGET_SELECT_REMOVE_BUFF"},
        {DOSIMGYEONG, "DOSIMGYEONG"},
        {ATTACK_CONTINUOUS, "ATTACK_CONTINUOUS"},
        {ADD_DAMAGE_NORMAL, "ADD_DAMAGE_NORMAL"},
        {REMOVE_DEBUFF, "REMOVE_DEBUFF"},
        {INCREASE_BUFF_DURATION, "INCREASE_BUFF_DURATION"},
        {INCREASE_DEBUFF_DURATION, "INCREASE_DEBUFF_DURATION"},
        {ADD_SKILLDAMAGE_CLOSE, "ADD_SKILLDAMAGE_CLOSE"},
        {ADD_SKILLDAMAGE_FAR, "ADD_SKILLDAMAGE_FAR"},
        {ADD_SKILLDAMAGE_MAGIC, "ADD_SKILLDAMAGE_MAGIC"},
        {DOSIMGYUNG_DELETE, "DOSIMGYUNG_DELETE"},
        {MELEE_DEF_DOWN, "MELEE_DEF_DOWN"},
        {RANGED_DEF_DOWN, "RANGED_DEF_DOWN"},
        {SORCERY_DEF_DOWN, "SORCERY_DEF_DOWN"},
        {DEBUFF_PERCENT, "DEBUFF_PERCENT"},
        {HP_ITEM_INCREASE, "HP_ITEM_INCREASE"},
        {MP_ITEM_INCREASE, "MP_ITEM_INCREASE"},
        {HP_RECOVERY_TIME, "HP_RECOVERY_TIME"},
        {MP_RECOVERY_TIME, "MP_RECOVERY_TIME"},
        {MELEE_DAMAGE_INCREASE, "MELEE_DAMAGE_INCREASE"},
        {RANGE_DAMAGE_INCREASE, "RANGE_DAMAGE_INCREASE"},
        {SOCERY_DAMAGE_INCREASE, "SOCERY_DAMAGE_INCREASE"},
        {CRITICAL_RATE_INCREASE, "CRITICAL_RATE_INCREASE"},
        {REFLECT_SKILL, "REFLECT_SKILL"},
    };
    return members;
}

EnumMembers MembersOf(AttackDir) {
    using enum AttackDir;
    // The names are hours and not values: _3 has the number 2, and _12 has 0. The underscore,
    // which an identifier needs before a digit, is part of the string too.
    static constexpr EnumMember members[] = {
        {_12, "_12"}, {_1, "_1"}, {_3, "_3"},   {_5, "_5"},       {_6, "_6"},
        {_7, "_7"},   {_9, "_9"}, {_10, "_10"}, {_None, "_None"},
    };
    return members;
}

EnumMembers MembersOf(PCJob) {
    using enum PCJob;
    // Numbers begin with 1, so SwordsMan is row 0. PCJob{} is 0 and matches no row, but still
    // picks this overload.
    static constexpr EnumMember members[] = {
        {SwordsMan, "SwordsMan"}, {Archer, "Archer"},   {Magician, "Magician"}, {Monk, "Monk"},
        {Doctor, "Doctor"},       {Fighter, "Fighter"}, {Gunner, "Gunner"},
    };
    return members;
}

EnumMembers MembersOf(enum_OpenType) {
    using enum enum_OpenType;
    static constexpr EnumMember members[] = {
        {e_Mugong_Con, "e_Mugong_Con"},
        {e_Mugong_ItemInfo, "e_Mugong_ItemInfo"},
        {e_Mugong_Appearance, "e_Mugong_Appearance"},
    };
    return members;
}

EnumMembers MembersOf(enum_MugongDetail_Text) {
    using enum enum_MugongDetail_Text;
    // Values run from 0 to 8 without a gap, so here row and number agree: CoolTime is 4 in both.
    static constexpr EnumMember members[] = {
        {Explain, "Explain"},
        {Kind, "Kind"},
        {Job, "Job"},
        {Duration, "Duration"},
        {CoolTime, "CoolTime"},
        {NeedMana, "NeedMana"},
        {Effect, "Effect"},
        {UpgradeEff, "UpgradeEff"},
        {SpecialChance1, "SpecialChance1"},
    };
    return members;
}
