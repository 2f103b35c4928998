// Enumerations of the systems that make a character stronger. Sinsu and suho are guardians, sujib their books, mapae
// tablets, and gyeongmaek meridians.
#pragma once

#include <cstdint>

// Whether a guardian can get another star, or why not.
enum class e_CheckCanGrowStar : int32_t {
    Success = 0,
    NoneSuhoTextdata = 1,
    NoneItemTextdata = 2,
    NotHasSuho = 3,
    MaxStar = 4,
    NotEnughExp = 5,
    NotEnughItem = 6
};

// Whether the next node of an awakening can be opened, or why not: TextData_Awakening.
enum class e_Check_CanAwake_Page_Result : int32_t {
    Can_Awake = 0,
    e_Check_All_NodeOpend = 1,
    e_CheckCost = 2,
    e_NeedItem_IndexError = 3,
    e_CurruntAwakening = 4,
    e_BeforePage_AllClear = 5,
    ETCFaild = 6
};

// The pages of the window of guardians, UICon_Suho. Info, Synthesis, Sujib and Retry have a button in our layout.
// Scrap_Ready leads to Synthesis; the others open nothing of their own.
enum class SuhoUITab : int32_t {
    Info = 0,
    Grow = 1,
    Scrap_Ready = 2,
    Sujib = 3,
    Retry = 4,
    Synthesis = 5,
    Scrap = 6,
    Appearance = 7
};

// The pages of the window of transforms, UICon_Transform.
enum class TransformUITab : int32_t { Info = 0, Synthesis = 1, Sujib = 2, Appearance = 3, Retry = 4 };

// Whose look is changed: CP_SKIN_EQUIP.
enum class enum_AppearanceType : int32_t { Sinsu = 1, Transform = 2 };

// For which combinations failures are counted: CP_SYNTHESIS_FULLSTACK_REQUSET. Those of eight stones are counted with
// those of zodiac stones, so both are ZodiacStone.
enum class RewardType : int32_t {
    Transform = 1,
    ZodiacStone = 2,
    Suho = 3,
    Gyeongmaek = 4,
    Suho_Confirmed = 5,
    Mapae = 7,
    Gem = 8
};

// What was drawn and can be drawn again: CP_REDRAW. Tablets and eight stones share a number.
enum class ConfirmType : int32_t { Null = 0, Mapae = 1, Sinsu = 2, ZodiacStone = 3, Transform = 4 };

// The pages of the window of zodiac stones.
enum class Enum_Zodiac : int32_t { Change = 0, Synthesis = 1, Enforce = 2, Confirm = 3, None = 4 };

// What CP_MAPAE asks for. DECOMPOSITION takes tablets apart, and SKIN is the mount that others see.
enum class ENUM_MAPAE_REQUEST_TYPE : int32_t {
    ENUM_MAPAE_EQUIP = 0,
    ENUM_MAPAE_UNEQUIP = 1,
    ENUM_MAPAE_DECOMPOSITION = 2,
    ENUM_MAPAE_LOCK = 3,
    ENUM_MAPAE_EQUIP_SKIN = 4,
    ENUM_MAPAE_UNEQUIP_SKIN = 5
};

// What engraving raises: the step of a place for tablets, or how much of their stats the tablets there give.
enum class EngravingUpgradeType : int32_t { Enchant = 0, ValuePercent = 1 };

// The ranks of emblems.
enum class EMBLEM_RANK : int32_t {
    SPECIAL = 0,
    NORMAL = 1,
    MEDIUM = 2,
    SUPERIOR = 3,
    RARE = 4,
    HERO = 5,
    LEGEND = 6,
    MAX = 7
};

// The shapes of emblems. CLOSE: the slot isn't open yet.
enum class EMBLEM_SHAPE_TYPE : int32_t {
    CLOSE = 0,
    FIGHTING_SPIRIT = 1,
    GUARDIAN = 2,
    MARTIAL_ARTS = 3,
    SEAL_MARTIAL_ARTS = 4
};

// The colours of gems, which also number their slots. Max is no colour; Limits::GemColors counts the others.
enum class UICon_Gem_Color : int32_t {
    White = 1,
    Green = 2,
    Blue = 3,
    Purple = 4,
    Black = 5,
    Soil = 6,
    Red = 7,
    Yellow = 8,
    Max = 9
};

// The state of a point of a meridian, from shut to open.
enum class RelicIconState : int32_t { Lock = 0, SubLock = 1, Unlock = 2, Open = 3 };

// How good the stat is that a part of a relic has got, as its orb shows it.
enum class RelicSpriteType : int32_t { Unactivated = 0, Low = 1, Middle = 2, High = 3, Extreme = 4, Max = 5 };

// The pages of the older window of relics.
enum class RelicMainTab : int32_t { Regist = 0, Oblation = 1 };

// Whether a transform or a guardian awakens: CP_AWAKENING_TRY.
enum class enum_AwakenType : int32_t { Transform = 0, Sinsu = 1 };

// The six base stats.
enum class CHARACTER_STAT : int32_t { STR = 0, DEX = 1, INT = 2, CON = 3, WIS = 4, CHA = 5, ALL = 6 };
