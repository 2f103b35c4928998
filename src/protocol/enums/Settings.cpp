/*
 * Pairs the enumerators of five enumerations of settings and keys with their names as text. The
 * functions share one name, and the type of the argument picks the overload; its value is ignored,
 * so the parameter has no name. Each table is fixed at compile time, and no call changes anything.
 * The compiler rejects a row whose enumerator is gone, but it says nothing about a row left out or
 * a text that differs from the enumerator.
 */
#include "protocol/EnumNames.h"

// Rows go by bit number, so quests stand before PreemptiveNpc, unlike in BattleTargets. A value is
// neither a mask nor the index of its row: AutoBattlePriority_AttackNpc is in the third row and
// has 4, which makes the mask 1 << 4 = 16.
EnumMembers MembersOf(SettingBit_Control_BattleTargeting) {
    using enum SettingBit_Control_BattleTargeting;
    // Static, so that the rows still exist after the return, whatever the result keeps of them.
    static constexpr EnumMember members[] = {
        {AutoBattlePriority_AttackPc, "AutoBattlePriority_AttackPc"},
        {AutoBattlePriority_AttackPc_Order, "AutoBattlePriority_AttackPc_Order"},
        {AutoBattlePriority_AttackNpc, "AutoBattlePriority_AttackNpc"},
        {AutoBattlePriority_AttackNpc_Order, "AutoBattlePriority_AttackNpc_Order"},
        {AutoBattlePriority_EnemyPc, "AutoBattlePriority_EnemyPc"},
        {AutoBattlePriority_EnemyPc_Order, "AutoBattlePriority_EnemyPc_Order"},
        {AutoBattlePriority_QuestNpc, "AutoBattlePriority_QuestNpc"},
        {AutoBattlePriority_QuestNpc_Order, "AutoBattlePriority_QuestNpc_Order"},
        {AutoBattlePriority_Search, "AutoBattlePriority_Search"},
        {AutoBattlePriority_Search_Order, "AutoBattlePriority_Search_Order"},
        {AutoBattlePriority_PreemptiveNpc, "AutoBattlePriority_PreemptiveNpc"},
        {AutoBattlePriority_PreemptiveNpc_Order, "AutoBattlePriority_PreemptiveNpc_Order"},
        {TouchMove_On, "TouchMove_On"},
        {AutoPK_On, "AutoPK_On"}};
    return members;
}

// QuickSetting_Option has an HP and an MP too, but its MP is 4, not 16. With using enum inside
// each function the short names stay apart; at file scope they would clash.
EnumMembers MembersOf(QuickSetting_Recovery) {
    using enum QuickSetting_Recovery;
    static constexpr EnumMember members[] = {{HP, "HP"}, {MP, "MP"}};
    return members;
}

// The numbers rise by 4 up to BROADCAST = 24, then by 1 up to 31. NORMAL_ATTACK, in the eighth
// row, is therefore 25.
EnumMembers MembersOf(QuickSetting_Option2) {
    using enum QuickSetting_Option2;
    static constexpr EnumMember members[] = {
        {QUESTNPCFIRSTTARGET, "QUESTNPCFIRSTTARGET"},
        {SAVINGMODECANCEL_BYPK, "SAVINGMODECANCEL_BYPK"},
        {EQUIPITEMAUTOGET, "EQUIPITEMAUTOGET"},
        {CONSUMITEMAUTOGET, "CONSUMITEMAUTOGET"},
        {ETCITEMAUTOGET, "ETCITEMAUTOGET"},
        {BUFF_USE_TARGET, "BUFF_USE_TARGET"},
        {BROADCAST, "BROADCAST"},
        {NORMAL_ATTACK, "NORMAL_ATTACK"},
        {HIT_ALARM_SOUND, "HIT_ALARM_SOUND"},
        {HIT_ALARM_VIBRATION, "HIT_ALARM_VIBRATION"},
        {RECOVERYAUTOGET, "RECOVERYAUTOGET"},
        {RELIC, "RELIC"},
        {NOTUSE5, "NOTUSE5"},
        {NOTUSE6, "NOTUSE6"},
    };
    return members;
}

EnumMembers MembersOf(QuickSetting_Option) {
    using enum QuickSetting_Option;
    static constexpr EnumMember members[] = {
        {HP, "HP"},
        {MP, "MP"},
        {BUFF, "BUFF"},
        {SAVINGMODE, "SAVINGMODE"},
        {MANNERMODE, "MANNERMODE"},
        {ITEMGAIN, "ITEMGAIN"},
        {USEPAD, "USEPAD"},
        {PKMODE, "PKMODE"},
    };
    return members;
}

// These numbers have no gaps, so index and number agree. KEY_COUNT = 36 is the last of 37 rows and
// no key: whoever goes through the table meets it, and the EMPTY rows as well. A further key has
// to come before it, with KEY_COUNT raised, or it no longer is the count.
EnumMembers MembersOf(SHORTCUT_KEY) {
    using enum SHORTCUT_KEY;
    static constexpr EnumMember members[] = {
        {UpArrow, "UpArrow"},
        {DownArrow, "DownArrow"},
        {RightArrow, "RightArrow"},
        {LeftArrow, "LeftArrow"},
        {EMPTY_STAY_KEY1, "EMPTY_STAY_KEY1"},
        {EMPTY_STAY_KEY2, "EMPTY_STAY_KEY2"},
        {EMPTY_STAY_KEY3, "EMPTY_STAY_KEY3"},
        {QUICKSLOT_1, "QUICKSLOT_1"},
        {QUICKSLOT_2, "QUICKSLOT_2"},
        {QUICKSLOT_3, "QUICKSLOT_3"},
        {QUICKSLOT_4, "QUICKSLOT_4"},
        {QUICKSLOT_5, "QUICKSLOT_5"},
        {QUICKSLOT_6, "QUICKSLOT_6"},
        {QUICKSLOT_7, "QUICKSLOT_7"},
        {QUICKSLOT_8, "QUICKSLOT_8"},
        {INVENTORY, "INVENTORY"},
        {WORLDMAP, "WORLDMAP"},
        {CHARACTER_INFO, "CHARACTER_INFO"},
        {SKILL, "SKILL"},
        {QUICKWARP, "QUICKWARP"},
        {SOULFIRE, "SOULFIRE"},
        {TARGETSEARCH, "TARGETSEARCH"},
        {RIDE, "RIDE"},
        {AUTO, "AUTO"},
        {PK, "PK"},
        {ATTACK, "ATTACK"},
        {PRESET_1, "PRESET_1"},
        {PRESET_2, "PRESET_2"},
        {PRESET_3, "PRESET_3"},
        {SETTING, "SETTING"},
        {MENU, "MENU"},
        {MAIL, "MAIL"},
        {NEXT_TARGET, "NEXT_TARGET"},
        {EMPTY_DOWN_KEY1, "EMPTY_DOWN_KEY1"},
        {EMPTY_DOWN_KEY2, "EMPTY_DOWN_KEY2"},
        {EMPTY_DOWN_KEY3, "EMPTY_DOWN_KEY3"},
        {KEY_COUNT, "KEY_COUNT"},
    };
    return members;
}
