/*
 * Lists the enumerators and their text for the skill, job, grade and buff enums. The static type
 * of the argument selects an overload, and that overload returns its fixed table without looking
 * at the argument's value. Rows of every enum have the one type EnumMember, so a row by itself
 * does not show which enum it came from, and the caller has to remember what it asked for. Several
 * enums here have nearly the same names in a different order or spelling, which makes moving
 * between them by row position or by text unreliable.
 */
#include "game/EnumNames.h"

EnumMembers MembersOf(SkillBaseType) {
    using enum SkillBaseType;
    static constexpr EnumMember members[] = {{None, "None"},       {Active, "Active"},
                                             {Special, "Special"}, {lightness_Skill, "lightness_Skill"},
                                             {Passive, "Passive"}, {CastleSkill, "CastleSkill"}};
    return members;
}

// Null is not the end of this table: it stands in row 12, counting from zero, and NomalAtt_Eff
// follows in row 13. A loop that stops at Null would miss that last entry. The two _3st names
// start with an underscore because a C++ identifier can't start with a digit, and the text keeps
// the underscore too.
EnumMembers MembersOf(SkillType_New) {
    using enum SkillType_New;
    static constexpr EnumMember members[] = {{Berserk, "Berserk"},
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
                                             {NomalAtt_Eff, "NomalAtt_Eff"}};
    return members;
}

// Some names are contained in others, so compare whole strings. Searching for "Party" would also
// hit "Other_Party", and searching for "PC" would hit PC_or_NPC, Myself_or_PC, Other_PC and
// Other_NPC.
EnumMembers MembersOf(SkillTarget) {
    using enum SkillTarget;
    static constexpr EnumMember members[] = {
        {Passive, "Passive"},     {Anybody, "Anybody"},           {OnlyMyself, "OnlyMyself"},
        {PC_or_NPC, "PC_or_NPC"}, {Myself_or_PC, "Myself_or_PC"}, {Other_PC, "Other_PC"},
        {Other_NPC, "Other_NPC"}, {Other_Party, "Other_Party"},   {Party, "Party"}};
    return members;
}

// These names resemble those of enum_Specipic_PC but are spelled differently: "_3Low_Chunshin"
// here, "_3st_Low_Chenshin_Man" there. Neither text can be derived from the other by adding a
// suffix.
EnumMembers MembersOf(enum_Specific_Skill) {
    using enum enum_Specific_Skill;
    static constexpr EnumMember members[] = {{_3Low_Chunshin, "_3Low_Chunshin"}, {_3Low_Ghishin, "_3Low_Ghishin"}};
    return members;
}

EnumMembers MembersOf(enum_SpecialSkill_Kind) {
    using enum enum_SpecialSkill_Kind;
    static constexpr EnumMember members[] = {{None, "None"}, {State, "State"}, {Controll, "Controll"}, {Buff, "Buff"}};
    return members;
}

// None comes last here, in row 3, while in enum_SpecialSkill_Kind it comes first, in row 0. Code
// that handles both enums should compare against the enumerator and not assume that the first row
// means None.
EnumMembers MembersOf(enum_SpecialSkill_Target) {
    using enum enum_SpecialSkill_Target;
    static constexpr EnumMember members[] = {{All, "All"}, {Npc, "Npc"}, {Character, "Character"}, {None, "None"}};
    return members;
}

// The longest table in these sources, with 63 rows running from NONE in row 0 to REFLECT_SKILL in
// row 62. Each row pairs the enumerator itself with its text, so the position of a row has no
// bearing on the value it holds. Look rows up by enumerator or by text, and don't index the table
// with an enum value unless the enum's declaration is known to number its members in this same
// order.
EnumMembers MembersOf(Skill_Option_Harvolen) {
    using enum Skill_Option_Harvolen;
    // Families of names are scattered. The text "ADD_DAMAGE" is row 1 and is also the start of
    // rows 4, 5, 6 and 42, so a prefix search for it returns five entries. Spelling varies as
    // well: "DOSIMGYEONG" in row 40 is not a prefix of "DOSIMGYUNG_DELETE" in row 49, and
    // "SORCERY_DEF_DOWN" and "SOCERY_DAMAGE_INCREASE" start differently.
    static constexpr EnumMember members[] = {{NONE, "NONE"},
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
                                             {REFLECT_SKILL, "REFLECT_SKILL"}};
    return members;
}

// The number in a name is not its row: _12 is row 0, _3 is row 2 and _10 is row 7. The underscore
// is part of the text, so code that reads the number must skip it and must also cope with "_None",
// which has no number. Since "_1" is a prefix of both "_12" and "_10", a match has to cover the
// whole string.
EnumMembers MembersOf(AttackDir) {
    using enum AttackDir;
    static constexpr EnumMember members[] = {{_12, "_12"}, {_1, "_1"}, {_3, "_3"},   {_5, "_5"},      {_6, "_6"},
                                             {_7, "_7"},   {_9, "_9"}, {_10, "_10"}, {_None, "_None"}};
    return members;
}

// The rows do not line up with the DPS rows of enum_RankingType by a fixed offset. Adding 4 takes
// Doctor, row 4, to DPSDoctor, row 8, but the same step takes Fighter, row 5, to row 9, which is
// WaveDungeon. Going from one enum to the other needs an explicit mapping.
EnumMembers MembersOf(PCJob) {
    using enum PCJob;
    static constexpr EnumMember members[] = {{SwordsMan, "SwordsMan"}, {Archer, "Archer"}, {Magician, "Magician"},
                                             {Monk, "Monk"},           {Doctor, "Doctor"}, {Fighter, "Fighter"},
                                             {Gunner, "Gunner"}};
    return members;
}

// NULL_ and LAST are listed along with the GRADE_TYPE_ entries, which makes twenty rows, eighteen
// of them GRADE_TYPE_ names. A caller that wants just those has to leave out the first and last
// rows.
EnumMembers MembersOf(PCGrade_2914K) {
    using enum PCGrade_2914K;
    // This is the one row in these tables whose text differs from its identifier. NULL is a
    // standard macro, which the preprocessor would replace before the enumerator was seen, hence
    // the trailing underscore. The string is untouched by macros and stays "NULL", so a lookup by
    // "NULL_" finds nothing. Null in the other enums needs no such change, because macro names are
    // case-sensitive.
    static constexpr EnumMember members[] = {{NULL_, "NULL"},
                                             {GRADE_TYPE_1dan, "GRADE_TYPE_1dan"},
                                             {GRADE_TYPE_2dan, "GRADE_TYPE_2dan"},
                                             {GRADE_TYPE_3dan, "GRADE_TYPE_3dan"},
                                             {GRADE_TYPE_4dan, "GRADE_TYPE_4dan"},
                                             {GRADE_TYPE_5dan, "GRADE_TYPE_5dan"},
                                             {GRADE_TYPE_hwan, "GRADE_TYPE_hwan"},
                                             {GRADE_TYPE_kiin, "GRADE_TYPE_kiin"},
                                             {GRADE_TYPE_seonin_1st, "GRADE_TYPE_seonin_1st"},
                                             {GRADE_TYPE_seonin_2st_mugeug, "GRADE_TYPE_seonin_2st_mugeug"},
                                             {GRADE_TYPE_seonin_2st_hwayang, "GRADE_TYPE_seonin_2st_hwayang"},
                                             {GRADE_TYPE_seonin_2st_eumyang, "GRADE_TYPE_seonin_2st_eumyang"},
                                             {GRADE_TYPE_seonin_3st_low, "GRADE_TYPE_seonin_3st_low"},
                                             {GRADE_TYPE_seonin_3st_mid_basic, "GRADE_TYPE_seonin_3st_mid_basic"},
                                             {GRADE_TYPE_seonin_3st_mid_palcheon, "GRADE_TYPE_seonin_3st_mid_palcheon"},
                                             {GRADE_TYPE_seonin_3st_high, "GRADE_TYPE_seonin_3st_high"},
                                             {GRADE_TYPE_seonin_4st, "GRADE_TYPE_seonin_4st"},
                                             {GRADE_TYPE_seonin_5st, "GRADE_TYPE_seonin_5st"},
                                             {GRADE_TYPE_neo, "GRADE_TYPE_neo"},
                                             {LAST, "LAST"}};
    return members;
}

// The enumerators and their text are Korean, so the compiler must read this source in the encoding
// it was saved in; a mismatch could break the identifiers or change the bytes of the strings.
// These are narrow literals, so byte length is not character count. In UTF-8 each Hangul syllable
// takes three bytes, which makes "천신장" nine bytes, and "기인_호" ten with its underscore. Code that
// cuts or pads this text must not split a syllable.
EnumMembers MembersOf(enum_TransGrade_Sub) {
    using enum enum_TransGrade_Sub;
    static constexpr EnumMember members[] = {{무기, "무기"},       {기인_호, "기인_호"}, {기인_패, "기인_패"},
                                             {기인_강, "기인_강"}, {기인_환, "기인_환"}, {천신장, "천신장"},
                                             {귀신장, "귀신장"},   {Null, "Null"}};
    return members;
}

// Each Man row is followed directly by its WoMan row. Because "Man" and "WoMan" share their last
// letters apart from case, a case-insensitive test for the ending "man" would accept all four
// rows.
EnumMembers MembersOf(enum_Specipic_PC) {
    using enum enum_Specipic_PC;
    static constexpr EnumMember members[] = {{_3st_Low_Chenshin_Man, "_3st_Low_Chenshin_Man"},
                                             {_3st_Low_Chenshin_WoMan, "_3st_Low_Chenshin_WoMan"},
                                             {_3st_Low_Ghishin_Man, "_3st_Low_Ghishin_Man"},
                                             {_3st_Low_Ghishin_WoMan, "_3st_Low_Ghishin_WoMan"}};
    return members;
}

// Close to SkillBaseType but not interchangeable with it. Special, lightness_Skill and Passive are
// in rows 1 to 3 here and in rows 2 to 4 there. The first row reads "Acive" here, while
// SkillBaseType has "Active", so an exact comparison between the two finds no match for it.
EnumMembers MembersOf(enum_SkillTypeOrderTap) {
    using enum enum_SkillTypeOrderTap;
    static constexpr EnumMember members[] = {{Acive, "Acive"},
                                             {Special, "Special"},
                                             {lightness_Skill, "lightness_Skill"},
                                             {Passive, "Passive"},
                                             {Test_GradePassive, "Test_GradePassive"},
                                             {Null, "Null"}};
    return members;
}

// The e_ prefix belongs to the text as well as to the identifier, so it appears wherever the
// string is printed and must be present in any string used for a lookup.
EnumMembers MembersOf(enum_OpenType) {
    using enum enum_OpenType;
    static constexpr EnumMember members[] = {{e_Mugong_Con, "e_Mugong_Con"},
                                             {e_Mugong_ItemInfo, "e_Mugong_ItemInfo"},
                                             {e_Mugong_Appearance, "e_Mugong_Appearance"}};
    return members;
}

// One row longer than MugongCon_Detail_Info_Check_CanUprageSkill_Result:
// CanUpgrade_GyenugMackSkill sits in row 1 and has no counterpart there. "CanUpgrade" is a prefix
// of it, so a test for the plain CanUpgrade result has to compare the whole name.
EnumMembers MembersOf(MugongCon_SkillInfo_New_Check_CanUprageSkill_Result) {
    using enum MugongCon_SkillInfo_New_Check_CanUprageSkill_Result;
    static constexpr EnumMember members[] = {{CanUpgrade, "CanUpgrade"},
                                             {CanUpgrade_GyenugMackSkill, "CanUpgrade_GyenugMackSkill"},
                                             {CanNotUpgrade_Skill, "CanNotUpgrade_Skill"},
                                             {CanNotUpgrade_MaxLevel, "CanNotUpgrade_MaxLevel"},
                                             {CanNotUpgrade_Not_Enough_Level, "CanNotUpgrade_Not_Enough_Level"},
                                             {CanNotUpgrade_Not_Enough_Item, "CanNotUpgrade_Not_Enough_Item"},
                                             {CanNotUpgrade_EXP, "CanNotUpgrade_EXP"},
                                             {Error_TextData, "Error_TextData"},
                                             {Error_TextData_UpgradeInfo, "Error_TextData_UpgradeInfo"},
                                             {Error_HoldSkill, "Error_HoldSkill"},
                                             {Null, "Null"}};
    return members;
}

// The strings are the enumerator names themselves, not wording for display. SpecialChance1 keeps
// its digit, and no other row shares its stem.
EnumMembers MembersOf(enum_MugongDetail_Text) {
    using enum enum_MugongDetail_Text;
    static constexpr EnumMember members[] = {{Explain, "Explain"},
                                             {Kind, "Kind"},
                                             {Job, "Job"},
                                             {Duration, "Duration"},
                                             {CoolTime, "CoolTime"},
                                             {NeedMana, "NeedMana"},
                                             {Effect, "Effect"},
                                             {UpgradeEff, "UpgradeEff"},
                                             {SpecialChance1, "SpecialChance1"}};
    return members;
}

// The ten names here all occur in MugongCon_SkillInfo_New_Check_CanUprageSkill_Result too, but
// from the second row on they sit one place earlier: CanNotUpgrade_MaxLevel is row 2 here and row
// 3 there. Converting by text works in this direction, whereas converting by row gives the wrong
// result for everything after CanUpgrade. They are also separate types, so a result of one does
// not convert implicitly to the other.
EnumMembers MembersOf(MugongCon_Detail_Info_Check_CanUprageSkill_Result) {
    using enum MugongCon_Detail_Info_Check_CanUprageSkill_Result;
    static constexpr EnumMember members[] = {{CanUpgrade, "CanUpgrade"},
                                             {CanNotUpgrade_Skill, "CanNotUpgrade_Skill"},
                                             {CanNotUpgrade_MaxLevel, "CanNotUpgrade_MaxLevel"},
                                             {CanNotUpgrade_Not_Enough_Level, "CanNotUpgrade_Not_Enough_Level"},
                                             {CanNotUpgrade_Not_Enough_Item, "CanNotUpgrade_Not_Enough_Item"},
                                             {CanNotUpgrade_EXP, "CanNotUpgrade_EXP"},
                                             {Error_TextData, "Error_TextData"},
                                             {Error_TextData_UpgradeInfo, "Error_TextData_UpgradeInfo"},
                                             {Error_HoldSkill, "Error_HoldSkill"},
                                             {Null, "Null"}};
    return members;
}

// "ShortenedPart" here and "ShortendedPart" in BuffType are different strings, so an exact
// comparison does not link this tab to that buff type. "Debuff" is spelled alike in both.
EnumMembers MembersOf(BuffUITab) {
    using enum BuffUITab;
    static constexpr EnumMember members[] = {
        {Buff, "Buff"}, {AdditionalEffect, "AdditionalEffect"}, {ShortenedPart, "ShortenedPart"}, {Debuff, "Debuff"}};
    return members;
}

// There is no None or Null row among these thirty, so the table offers no entry for "no buff
// type"; the first row is already Skill. Code that fills a selection from the table has to supply
// an empty choice itself if it needs one.
EnumMembers MembersOf(BuffType) {
    using enum BuffType;
    static constexpr EnumMember members[] = {{Skill, "Skill"},
                                             {Bujeog, "Bujeog"},
                                             {Sujib, "Sujib"},
                                             {Munpa, "Munpa"},
                                             {EightStone, "EightStone"},
                                             {SinSu, "SinSu"},
                                             {SinSuSuJib, "SinSuSuJib"},
                                             {Tendency_RemainTime, "Tendency_RemainTime"},
                                             {PK_GRADE_KWANGSAL, "PK_GRADE_KWANGSAL"},
                                             {GyeongMaek, "GyeongMaek"},
                                             {Suho, "Suho"},
                                             {Transform, "Transform"},
                                             {ShortendedPart, "ShortendedPart"},
                                             {Food, "Food"},
                                             {Debuff, "Debuff"},
                                             {CharAblity, "CharAblity"},
                                             {ItemDogam, "ItemDogam"},
                                             {NpcDogam, "NpcDogam"},
                                             {SuhoSujib, "SuhoSujib"},
                                             {TransSujib, "TransSujib"},
                                             {SpecialSkill, "SpecialSkill"},
                                             {PVPRank, "PVPRank"},
                                             {PCGradePassive, "PCGradePassive"},
                                             {MunPaLevelBuff, "MunPaLevelBuff"},
                                             {NPCBuff, "NPCBuff"},
                                             {PCSecondGradePassive, "PCSecondGradePassive"},
                                             {MunpaAuction, "MunpaAuction"},
                                             {AwakeEffect_Always, "AwakeEffect_Always"},
                                             {AwakeEffect_OnAwake, "AwakeEffect_OnAwake"},
                                             {WorldBangPa_Rank, "WorldBangPa_Rank"}};
    return members;
}

// Overlaps with BuffType without matching it. Munpa is row 7 here and row 3 there, and Transform
// is row 15 here and row 11 there. Some names differ only in case, such as BuJeog against Bujeog
// and Sinsu against SinSu, and others in their letters, such as EightStorn against EightStone.
// Translating between the two enums by position or by exact text would therefore lose or mix up
// entries.
EnumMembers MembersOf(enum_SmallBuffType) {
    using enum enum_SmallBuffType;
    static constexpr EnumMember members[] = {{None, "None"},
                                             {Buff, "Buff"},
                                             {Dogam, "Dogam"},
                                             {Sujib, "Sujib"},
                                             {BuJeog, "BuJeog"},
                                             {Sinsu, "Sinsu"},
                                             {Sinsu_Collect, "Sinsu_Collect"},
                                             {Munpa, "Munpa"},
                                             {PK_Rank, "PK_Rank"},
                                             {PK_ReMain, "PK_ReMain"},
                                             {PK_GwangSal_Debuff, "PK_GwangSal_Debuff"},
                                             {PK_Grade, "PK_Grade"},
                                             {EightStorn, "EightStorn"},
                                             {WorldCastle, "WorldCastle"},
                                             {Reric, "Reric"},
                                             {Transform, "Transform"},
                                             {Transform_Collect, "Transform_Collect"},
                                             {Gyeongmaek, "Gyeongmaek"},
                                             {Short, "Short"},
                                             {CharAblilty, "CharAblilty"},
                                             {ItemDogam, "ItemDogam"},
                                             {NpcDogam, "NpcDogam"},
                                             {SuhoSujib, "SuhoSujib"},
                                             {TransSujib, "TransSujib"},
                                             {SpecialSkill, "SpecialSkill"},
                                             {PVPRank, "PVPRank"},
                                             {MunPaLevelBuff, "MunPaLevelBuff"},
                                             {MunpaAuction, "MunpaAuction"},
                                             {AwakeEffect_Always, "AwakeEffect_Always"},
                                             {AwakeEffect_OnAwake, "AwakeEffect_OnAwake"},
                                             {WorldBangPa_Rank, "WorldBangPa_Rank"},
                                             {ETC, "ETC"}};
    return members;
}

// Seventeen of the eighteen names end in "Buff"; the last ends in "BUff". Code that strips or
// tests for the suffix with a case-sensitive comparison would leave MeditationBUff out.
EnumMembers MembersOf(enum_AddEffectType) {
    using enum enum_AddEffectType;
    static constexpr EnumMember members[] = {{MunpaBuff, "MunpaBuff"},
                                             {EventBuff, "EventBuff"},
                                             {ItemDogamBuff, "ItemDogamBuff"},
                                             {ItemCollectionBuff, "ItemCollectionBuff"},
                                             {MonsterBuff, "MonsterBuff"},
                                             {TransformCollectionBuff, "TransformCollectionBuff"},
                                             {SinsuCollectionBuff, "SinsuCollectionBuff"},
                                             {MapaeBuff, "MapaeBuff"},
                                             {MapaeCollectionBuff, "MapaeCollectionBuff"},
                                             {ZodiacBuff, "ZodiacBuff"},
                                             {RelicBuff, "RelicBuff"},
                                             {SoulfireBuff, "SoulfireBuff"},
                                             {FortuneBuff, "FortuneBuff"},
                                             {GemBuff, "GemBuff"},
                                             {GuildArmoryBuff, "GuildArmoryBuff"},
                                             {ZodiacSoltBuff, "ZodiacSoltBuff"},
                                             {RecordBuff, "RecordBuff"},
                                             {MeditationBUff, "MeditationBUff"}};
    return members;
}
