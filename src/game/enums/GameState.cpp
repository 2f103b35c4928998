#include "game/EnumNames.h"

EnumMembers MembersOf(PlayerPrefabsFirstCheckBit) {
    using enum PlayerPrefabsFirstCheckBit;
    static constexpr EnumMember members[] = {
        {BossAreaTutorial, "BossAreaTutorial"},     {BossAreaTutorial_BuyTicket, "BossAreaTutorial_BuyTicket"},
        {BossAreaTutorial_5, "BossAreaTutorial_5"}, {BossAreaTutorial_7, "BossAreaTutorial_7"},
        {BossAreaTutorial_8, "BossAreaTutorial_8"}, {BossAreaTutorial_13, "BossAreaTutorial_13"}};
    return members;
}

EnumMembers MembersOf(enum_Local) {
    using enum enum_Local;
    static constexpr EnumMember members[] = {{Korean, "Korean"}, {Japanese, "Japanese"}, {Taiwan, "Taiwan"}};
    return members;
}

EnumMembers MembersOf(enum_TryWarpBit) {
    using enum enum_TryWarpBit;
    static constexpr EnumMember members[] = {
        {IsDead, "IsDead"},
        {NoneWarpIndex_TextNotFilled, "NoneWarpIndex_TextNotFilled"},
        {NoneWarpIndex, "NoneWarpIndex"},
        {CanNotWarpPlaceHere_ByQuest_OnMapInfo, "CanNotWarpPlaceHere_ByQuest_OnMapInfo"},
        {GwangSal, "GwangSal"},
        {OnTraning, "OnTraning"},
        {OnDungeon, "OnDungeon"},
        {OnTutorial, "OnTutorial"},
        {OnMapLoad, "OnMapLoad"},
        {PartyDungeonReady, "PartyDungeonReady"},
        {SiegeField, "SiegeField"}};
    return members;
}

EnumMembers MembersOf(SoundPlayType) {
    using enum SoundPlayType;
    static constexpr EnumMember members[] = {
        {Basic, "Basic"}, {Delay, "Delay"}, {Voice, "Voice"}, {Voice_Alarm, "Voice_Alarm"}};
    return members;
}

EnumMembers MembersOf(PCSex) {
    using enum PCSex;
    static constexpr EnumMember members[] = {{Man, "Man"}, {Woman, "Woman"}};
    return members;
}

EnumMembers MembersOf(PCPartisan_2914K) {
    using enum PCPartisan_2914K;
    static constexpr EnumMember members[] = {{Neutrality, "Neutrality"}, {Jeongpa, "Jeongpa"}, {Sapa, "Sapa"}};
    return members;
}

EnumMembers MembersOf(ItemLock) {
    using enum ItemLock;
    static constexpr EnumMember members[] = {{Lock, "Lock"}, {UnLock, "UnLock"}};
    return members;
}

EnumMembers MembersOf(BALANCE_POWER_PARTS64) {
    using enum BALANCE_POWER_PARTS64;
    static constexpr EnumMember members[] = {{HP, "HP"}, {MP, "MP"}, {MAX, "MAX"}};
    return members;
}

EnumMembers MembersOf(BALANCE_POWER_PARTS32) {
    using enum BALANCE_POWER_PARTS32;
    static constexpr EnumMember members[] = {
        {MELEE_ATTACK_POWER, "MELEE_ATTACK_POWER"},
        {RANGED_ATTACK_POWER, "RANGED_ATTACK_POWER"},
        {MAGIC_ATTACK_POWER, "MAGIC_ATTACK_POWER"},
        {MELEE_ATTACK_DEFENSE, "MELEE_ATTACK_DEFENSE"},
        {RANGED_ATTACK_DEFENSE, "RANGED_ATTACK_DEFENSE"},
        {MAGIC_ATTACK_DEFENSE, "MAGIC_ATTACK_DEFENSE"},
        {STR, "STR"},
        {DEX, "DEX"},
        {INT, "INT"},
        {WIS, "WIS"},
        {CON, "CON"},
        {CHA, "CHA"},
        {ATTACK_SPEED, "ATTACK_SPEED"},
        {BONUS_STAT_POINT, "BONUS_STAT_POINT"},
        {BONUS_SKILL_POINT, "BONUS_SKILL_POINT"},
        {INCREASE_HP_RECOVERY, "INCREASE_HP_RECOVERY"},
        {INCREASE_MP_RECOVERY, "INCREASE_MP_RECOVERY"},
        {INCREASE_HP_NATURE_RECOVERY, "INCREASE_HP_NATURE_RECOVERY"},
        {INCREASE_MP_NATURE_RECOVERY, "INCREASE_MP_NATURE_RECOVERY"},
        {INCREASE_MELEE_ATTACK_POWER, "INCREASE_MELEE_ATTACK_POWER"},
        {INCREASE_MELEE_ATTACK_DEFENSE, "INCREASE_MELEE_ATTACK_DEFENSE"},
        {INCREASE_MELEE_ATTACK_DAMAGE, "INCREASE_MELEE_ATTACK_DAMAGE"},
        {INCREASE_MELEE_SKILL_DAMAGE, "INCREASE_MELEE_SKILL_DAMAGE"},
        {INCREASE_MELEE_ATTACK_ADD_DAMAGE, "INCREASE_MELEE_ATTACK_ADD_DAMAGE"},
        {INCREASE_ATTACK_CRITICAL_DAMAGE, "INCREASE_ATTACK_CRITICAL_DAMAGE"},
        {INCREASE_MELEE_ATTACK_DEFENSE_IGNORE, "INCREASE_MELEE_ATTACK_DEFENSE_IGNORE"},
        {INCREASE_MELEE_ATTACK_DAMAGE_IGNORE, "INCREASE_MELEE_ATTACK_DAMAGE_IGNORE"},
        {INCREASE_MELEE_SKILL_DAMAGE_IGNORE, "INCREASE_MELEE_SKILL_DAMAGE_IGNORE"},
        {INCREASE_MELEE_ATTACK_ADD_DAMAGE_IGNORE, "INCREASE_MELEE_ATTACK_ADD_DAMAGE_IGNORE"},
        {INCREASE_ATTACK_CRITICAL_DAMAGE_IGNORE, "INCREASE_ATTACK_CRITICAL_DAMAGE_IGNORE"},
        {INCREASE_RANGED_ATTACK_POWER, "INCREASE_RANGED_ATTACK_POWER"},
        {INCREASE_RANGED_ATTACK_DEFENSE, "INCREASE_RANGED_ATTACK_DEFENSE"},
        {INCREASE_RANGED_ATTACK_DAMAGE, "INCREASE_RANGED_ATTACK_DAMAGE"},
        {INCREASE_RANGED_SKILL_DAMAGE, "INCREASE_RANGED_SKILL_DAMAGE"},
        {INCREASE_RANGED_ATTACK_ADD_DAMAGE, "INCREASE_RANGED_ATTACK_ADD_DAMAGE"},
        {INCREASE_RANGED_ATTACK_DEFENSE_IGNORE, "INCREASE_RANGED_ATTACK_DEFENSE_IGNORE"},
        {INCREASE_RANGED_ATTACK_DAMAGE_IGNORE, "INCREASE_RANGED_ATTACK_DAMAGE_IGNORE"},
        {INCREASE_RANGED_SKILL_DAMAGE_IGNORE, "INCREASE_RANGED_SKILL_DAMAGE_IGNORE"},
        {INCREASE_RANGED_ATTACK_ADD_DAMAGE_IGNORE, "INCREASE_RANGED_ATTACK_ADD_DAMAGE_IGNORE"},
        {INCREASE_MAGIC_ATTACK_POWER, "INCREASE_MAGIC_ATTACK_POWER"},
        {INCREASE_MAGIC_ATTACK_DEFENSE, "INCREASE_MAGIC_ATTACK_DEFENSE"},
        {INCREASE_MAGIC_ATTACK_DAMAGE, "INCREASE_MAGIC_ATTACK_DAMAGE"},
        {INCREASE_MAGIC_SKILL_DAMAGE, "INCREASE_MAGIC_SKILL_DAMAGE"},
        {INCREASE_MAGIC_ATTACK_ADD_DAMAGE, "INCREASE_MAGIC_ATTACK_ADD_DAMAGE"},
        {INCREASE_MAGIC_ATTACK_DEFENSE_IGNORE, "INCREASE_MAGIC_ATTACK_DEFENSE_IGNORE"},
        {INCREASE_MAGIC_ATTACK_DAMAGE_IGNORE, "INCREASE_MAGIC_ATTACK_DAMAGE_IGNORE"},
        {INCREASE_MAGIC_SKILL_DAMAGE_IGNORE, "INCREASE_MAGIC_SKILL_DAMAGE_IGNORE"},
        {INCREASE_MAGIC_ATTACK_ADD_DAMAGE_IGNORE, "INCREASE_MAGIC_ATTACK_ADD_DAMAGE_IGNORE"},
        {INCREASE_PVP_POWER, "INCREASE_PVP_POWER"},
        {INCREASE_PVP_DEFENSE, "INCREASE_PVP_DEFENSE"},
        {INCREASE_PVE_POWER, "INCREASE_PVE_POWER"},
        {INCREASE_PVE_DEFEMSE, "INCREASE_PVE_DEFEMSE"},
        {INCREASE_WEIGHT, "INCREASE_WEIGHT"},
        {DECREASE_CONSUM_MP, "DECREASE_CONSUM_MP"},
        {BATTLE_POINT, "BATTLE_POINT"},
        {CRITICAL_PER, "CRITICAL_PER"},
        {HIT, "HIT"},
        {MISS, "MISS"},
        {STIFFNSS_HIT, "STIFFNSS_HIT"},
        {STIFFNSS_MISS, "STIFFNSS_MISS"},
        {BONUS_STR, "BONUS_STR"},
        {BONUS_DEX, "BONUS_DEX"},
        {BONUS_INT, "BONUS_INT"},
        {BONUS_WIS, "BONUS_WIS"},
        {BONUS_CON, "BONUS_CON"},
        {BONUS_CHA, "BONUS_CHA"},
        {Skill_Hit, "Skill_Hit"},
        {Skill_Miss, "Skill_Miss"},
        {Critical_Miss, "Critical_Miss"},
        {ADD_BONUS_SKILL_POINT, "ADD_BONUS_SKILL_POINT"},
        {ADD_BOSS_DROP_CNT, "ADD_BOSS_DROP_CNT"},
        {ADD_MONSTER_DROP_CNT, "ADD_MONSTER_DROP_CNT"},
        {MAX, "MAX"}};
    return members;
}

EnumMembers MembersOf(BALANCE_POWER_PARTS16) {
    using enum BALANCE_POWER_PARTS16;
    static constexpr EnumMember members[] = {{INCREASE_GET_COIN_PER, "INCREASE_GET_COIN_PER"},
                                             {INCREASE_GET_EXP_PER, "INCREASE_GET_EXP_PER"},
                                             {DECREASE_WARPCOST_PER, "DECREASE_WARPCOST_PER"},
                                             {STATUS_RESISTE_PER, "STATUS_RESISTE_PER"},
                                             {HORSE_DROP_MISS_PER, "HORSE_DROP_MISS_PER"},
                                             {HORSE_DROP_HIT_PER, "HORSE_DROP_HIT_PER"},
                                             {OFFSET_NORMAL_ATTACK_RANGE, "OFFSET_NORMAL_ATTACK_RANGE"},
                                             {OFFSET_SKILL_ATTACK_RANGE, "OFFSET_SKILL_ATTACK_RANGE"},
                                             {STATUS_HIT_PER, "STATUS_HIT_PER"},
                                             {ITEMDROP_PER, "ITEMDROP_PER"},
                                             {MAX, "MAX"}};
    return members;
}
