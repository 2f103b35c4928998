// Enumerations of settings, the menu and the keyboard.
#pragma once

#include <cstdint>

// Which word of the player's settings holds what: CP_Setting. Settings.h (game) names the bits.
enum class SettingArray : int32_t {
    SettingBit_Control_Convenience = 0,
    SettingBit_Control_Search = 1,
    SettingBit_Control_BattleTargeting = 2,
    SettingBit_Control_DropItemGet = 3,
    SettingBit_Alarm = 4,
    SettingBit_Environment = 5,
    SettingBit_ETC = 6,
    SettingBit_Environment_2 = 7
};

// The values are numbers of bits, counted from 0.
enum class SettingBit_Control_BattleTargeting : int32_t {
    AutoBattlePriority_AttackPc = 0,
    AutoBattlePriority_AttackPc_Order = 1,
    AutoBattlePriority_AttackNpc = 4,
    AutoBattlePriority_AttackNpc_Order = 5,
    AutoBattlePriority_EnemyPc = 8,
    AutoBattlePriority_EnemyPc_Order = 9,
    AutoBattlePriority_QuestNpc = 12,
    AutoBattlePriority_QuestNpc_Order = 13,
    AutoBattlePriority_Search = 16,
    AutoBattlePriority_Search_Order = 17,
    AutoBattlePriority_PreemptiveNpc = 20,
    AutoBattlePriority_PreemptiveNpc_Order = 21,
    TouchMove_On = 24,
    AutoPK_On = 25 // there is room for one more kind of target from 26 on
};
// The kinds of targets that the player can have attacked first. All settings windows list them, as
// "UI.SETTING.TARGET." with their name. The older one in this order: its fifth switch is that of quests. One more also
// has its switch and its place above, with their names in Settings.cpp.
constexpr SettingBit_Control_BattleTargeting BattleTargets[] = {
    SettingBit_Control_BattleTargeting::AutoBattlePriority_AttackPc,
    SettingBit_Control_BattleTargeting::AutoBattlePriority_AttackNpc,
    SettingBit_Control_BattleTargeting::AutoBattlePriority_EnemyPc,
    SettingBit_Control_BattleTargeting::AutoBattlePriority_PreemptiveNpc,
    SettingBit_Control_BattleTargeting::AutoBattlePriority_QuestNpc,
    SettingBit_Control_BattleTargeting::AutoBattlePriority_Search};

// Settings of sound and graphics, by their first bits. Settings.h (game) adds how many bits each has.
enum class SettingBit_Environment : int32_t {
    Sound_Bgm = 0,
    Sound_BgmVolum = 1,
    Sound_Effect = 8,
    Sound_EffectVolum = 9,
    Sound_Alarm = 16,
    Sound_AlarmVolum = 17,
    Texture_Quality = 24,
    CastleEffect = 26
};

// The same for further settings.
enum class SettingBit_Environment_2 : int32_t {
    Sound_Effect_Distinction = 0,
    Sound_Effect_DistinctionVolume = 1,
    Camera_Shake = 8,
    Camera_ShakeValue = 9,
    Camera_FPS = 16,
    SkillEffect_Off = 17,
    Sinsu_Off = 18,
    Transform_Off = 19
};

// Options of the older settings windows. The numbers only name them: OlderSettings.cpp knows where each is stored.
enum class QuickSetting_Recovery : int32_t { HP = 0, MP = 16 };

enum class QuickSetting_Option2 : int32_t {
    QUESTNPCFIRSTTARGET = 0,
    SAVINGMODECANCEL_BYPK = 4,
    EQUIPITEMAUTOGET = 8,
    CONSUMITEMAUTOGET = 12,
    ETCITEMAUTOGET = 16,
    BUFF_USE_TARGET = 20,
    BROADCAST = 24,
    NORMAL_ATTACK = 25,
    HIT_ALARM_SOUND = 26,
    HIT_ALARM_VIBRATION = 27,
    RECOVERYAUTOGET = 28,
    RELIC = 29,
    NOTUSE5 = 30,
    NOTUSE6 = 31
};

enum class QuickSetting_Option : int32_t {
    HP = 0,
    MP = 4,
    BUFF = 8,
    SAVINGMODE = 12,
    MANNERMODE = 16,
    ITEMGAIN = 20,
    USEPAD = 24,
    PKMODE = 28
};

// What a key of the keyboard does: Shortcuts.h. The numbers named EMPTY are free for new shortcuts.
enum class SHORTCUT_KEY : int32_t {
    UpArrow = 0,
    DownArrow = 1,
    RightArrow = 2,
    LeftArrow = 3,
    EMPTY_STAY_KEY1 = 4,
    EMPTY_STAY_KEY2 = 5,
    EMPTY_STAY_KEY3 = 6,
    QUICKSLOT_1 = 7,
    QUICKSLOT_2 = 8,
    QUICKSLOT_3 = 9,
    QUICKSLOT_4 = 10,
    QUICKSLOT_5 = 11,
    QUICKSLOT_6 = 12,
    QUICKSLOT_7 = 13,
    QUICKSLOT_8 = 14,
    INVENTORY = 15,
    WORLDMAP = 16,
    CHARACTER_INFO = 17,
    SKILL = 18,
    QUICKWARP = 19,
    SOULFIRE = 20,
    TARGETSEARCH = 21,
    RIDE = 22,
    AUTO = 23,
    PK = 24,
    ATTACK = 25,
    PRESET_1 = 26,
    PRESET_2 = 27,
    PRESET_3 = 28,
    SETTING = 29,
    MENU = 30,
    MAIL = 31,
    NEXT_TARGET = 32,
    EMPTY_DOWN_KEY1 = 33,
    EMPTY_DOWN_KEY2 = 34,
    EMPTY_DOWN_KEY3 = 35,
    KEY_COUNT = 36
};

// The buttons that the menu had at first. Nothing sends, stores or asks for these numbers, so new buttons need none:
// they stand in BaseScreenUI.layout, and their dots register themselves (MenuDot.h). PipeLine are the meridians.
enum class enum_MenuIcon_New : int32_t {
    Store = 0,
    Inventory = 1,
    Skill = 2,
    Mission = 3,
    Transform = 4,
    Pet = 5,
    PipeLine = 6,
    NPCDogam = 7,
    EquipDogam = 8,
    Guild = 9,
    PVPBook = 10,
    Exchange = 11,
    Make = 12,
    Cook = 13,
    Rank = 14,
    Event = 15,
    Mail = 16,
    Friend = 17,
    Attendance = 18,
    Castle = 19,
    Chat = 20,
    EightStorn = 21,
    CashShop = 22,
    ItemDogam = 23,
    Archieve = 24,
    Request = 25,
    ZodiacStone = 26,
    Mapae = 27,
    Record = 28,
    Gem = 29,
    GuideMission = 30
};
