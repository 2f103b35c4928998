// Enumerations of the systems that make a character stronger. If several classes have an enumeration of the same name,
// it begins with the name of its class. Sinsu and suho are guardians, sujib their books, mapae tablets, and gyeongmaek
// meridians.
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

// What the page does on which guardians are placed in slots.
enum class Control_SuhoGrow_Select_enum_State : int32_t {
    _Idle = 0,
    _Save_ToClose = 1,
    _Save = 2,
    _AutoEquip = 3,
    _Close = 4
};

// What the page does on which a guardian gets experience.
enum class Control_SuhoGrow_Grow_e_State : int32_t {
    Ready = 0,
    Grow_Ready = 1,
    Grawoing = 2,
    GrowEnding = 3,
    Close = 4
};

// What the page does on which a guardian gets a star.
enum class Control_SuhoGrow_GrowStar_e_State : int32_t {
    Ready = 0,
    Grow_Ready = 1,
    Grow_ReadyServer = 2,
    Grawoing = 3,
    GrowEnding = 4,
    Close = 5
};

// How far the player is on the way to a guardian's star: he has only chosen the guardian, or confirmed the attempt.
enum class GrowType : int32_t { Normal = 1, Confirmed = 2 };

// What the page does on which guardians are taken apart.
enum class Control_SuhoGrow_Restart_e_State : int32_t {
    Ready = 0,
    Close = 1,
    WaitServerRespone = 2,
    ScrapAnimation = 3,
    WaitConfirm = 4
};

// Whose look is changed: CP_SKIN_EQUIP.
enum class enum_AppearanceType : int32_t { Sinsu = 1, Transform = 2 };

// What the icon shows.
enum class SuhoIcon_e_State : int32_t { Suho = 0, Item = 1, None = 2 };

// Which sets the book of guardians lists.
enum class SuhoBookListType : int32_t { All = 0, Achieved = 1, NotAchieved = 2 };

// What the page does on which a guardian or transform is engraved.
enum class Control_Transform_Engrave_e_State : int32_t {
    Ready = 0,
    Engrave_ServerWait = 1,
    Engrave_Effect = 2,
    Engrave_Ending = 3,
    Close = 4
};

// Which stone that page chooses by itself: the first one, or the one that is chosen already if it still fits.
enum class enum_SetToEngraveGroupType : int32_t {
    ToFirst = 0,
    RemainSameItem_If_It_Same_GroupIndex = 1,
    Auto = 2,
    RemainSameItem_If_It_Same_GroupIndex_And_HasItem = 3
};

// The grades of guardians in the older windows.
enum class SinSuClass : int32_t { Normal = 0, Middle = 1, High = 2, Rare = 3, Hero = 4, Legend = 5, All = 6 };

// The pages of the older window of guardians.
enum class SinSuMainTab : int32_t { SinSu = 0, Combine = 1, Collection = 2, Confirmation = 3 };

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

// The pages of the window of eight stones.
enum class EightStoneUITab : int32_t { Info = 0, Synthesis = 1, Reinforcement = 2, Redraw = 3, None = 4 };

// The grades that it lists.
enum class EightStoneSubUITab : int32_t { None = -1, All = 0, Legend = 1, Hero = 2, Rare = 3, High = 4, Normal = 5 };

// The pages of the window of tablets, UICon_Mapae.
enum class Enum_MapaeMainTab : int32_t {
    Info = 0,
    GrowUp = 1,
    Engraving = 2,
    Collect = 3,
    Appearance = 4,
    Redraw = 5,
    None = 6
};

// Its tabs for grades, by their places. They begin with the best grade, so the names don't tell what a tab lists: the
// tab `Normal` has the tablets of rank 6, and `Legend` those of rank 1.
enum class Enum_MapaeGrade : int32_t {
    All = 0,
    Normal = 1,
    Common = 2,
    Uncommon = 3,
    Rare = 4,
    Hero = 5,
    Legend = 6,
    Cash = 7,
    None = 8
};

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

// The pages of the window of emblems: engraving a slot, or drawing new slots.
enum class SideTabType : int32_t { Equip = 0, Change = 1 };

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

// By what gems are filtered, UICon_Gem.
enum class SubtabType : int32_t { All = 0, Grade = 1, Color = 2, Option = 3 };

// Whether a press chooses a gem, or adds it to a page of many: Control_Gem_Synthesis.
enum class SelectMode : int32_t { Normal = 0, Bulk = 1, Max = 2 };

// The state of a point of a meridian, from shut to open.
enum class RelicIconState : int32_t { Lock = 0, SubLock = 1, Unlock = 2, Open = 3 };

// What the button beside a part of a relic can do.
enum class Enum_RelicCondition : int32_t {
    NeedMoreCash = 0,
    Completed = 1,
    Unopened = 2,
    RestorePossible = 3,
    Possible = 4,
    AutoRestoreActivating = 5
};

// How good the stat is that a part of a relic has got, as its orb shows it.
enum class RelicSpriteType : int32_t { Unactivated = 0, Low = 1, Middle = 2, High = 3, Extreme = 4, Max = 5 };

// The grades of offerings in the older window of relics.
enum class RelicClass : int32_t { Normal = 0, Middle = 1, High = 2, Rare = 3, Hero = 4, Legend = 5, All = 6 };

// Which parts of a relic are listed: all, or those that haven't got the best stat.
enum class enum_RelicClimaxDropBox : int32_t { All = 0, NoneClimax = 1 };

// The pages of the older window of relics.
enum class RelicMainTab : int32_t { Regist = 0, Oblation = 1 };

// Whether the window raises a fire or refines its slots.
enum class SoulFireInfoType : int32_t { StepUp = 0, Enchant = 1 };

// The sounds of the window of awakenings, Control_Awakening_Awake.
enum class e_SoundType : int32_t {
    Sound_On_EachNodeOpenTry = 0,
    Sound_On_EachNodeOpen_Success = 1,
    Sound_On_EachNodeOpen_Fail = 2,
    Sound_On_Whepone_End = 3,
    Sound_On_NodeGroup_Open = 4,
    Sound_On_NodeGroup_Job = 5,
    Sound_On_Try_Fail_Not_Enough_Money = 6,
    Sound_On_Avatar_Hide = 7,
    Sound_On_Avatar_NotHide = 8,
    Sound_On_ClickPercentage = 9
};

// What the nodes of that window do.
enum class Control_Awakening_Awake_IconCtrl_e_State : int32_t {
    Close = 0,
    NotSelect_NodeGroup = 1,
    Ready = 2,
    Animating = 3
};

// How a node looks.
enum class e_OpenState : int32_t { Ready = 0, Selected = 1, OpenAnim = 2, Opend = 3 };

// Whether a transform or a guardian awakens: CP_AWAKENING_TRY.
enum class enum_AwakenType : int32_t { Transform = 0, Sinsu = 1 };

// The six base stats.
enum class CHARACTER_STAT : int32_t { STR = 0, DEX = 1, INT = 2, CON = 3, WIS = 4, CHA = 5, ALL = 6 };

// What becomes of an option of the player's equipment when he changes his class. None: the item has no option there;
// Cant: it stays as it is; Auto: it is always exchanged; False or True: the player chooses, and this is his choice.
enum class UniqueEffectChangeState : int32_t { None = 0, Cant = 1, Auto = 2, False = 3, True = 4 };
