// Enumerations of maps, their objects and effects. If several classes have an enumeration of the same name, it begins
// with the name of its class.
#pragma once

#include <cstdint>

// The kinds of maps. InfinityTower is the tower, DPS the damage contest, RankingDungeon the waves,
// BangpaBossRaidField and MunpaRaidDungeon are raids of a clan.
enum class enum_MapType : int32_t {
    Normal = 0,
    SpecialDungeon = 1,
    AllianceMap = 2,
    CastleMap = 3,
    QuizMap = 4,
    TrainingCave = 5,
    PartyDungeon = 6,
    InfinityTower = 7,
    PrivateField = 8,
    BossArea = 9,
    BangpaBossRaidField = 10,
    WorldBangPa = 11,
    QuestDungeon = 12,
    CooperateDungeon = 13,
    LawnesslessDungeon = 14,
    BossRaid = 15,
    DPS = 16,
    RankingDungeon = 17,
    MunpaDungeon = 18,
    MunpaRaidDungeon = 19,
    WorldHunting = 20,
    IntegrationWorldHunting = 21,
    ForsakenLandDungeon = 22
};

// The length of a side, in tiles.
enum class enum_MapSize : int32_t { Small_128 = 128, Big_256 = 256 };

// Where the camera stands.
enum class enum_Camera : int32_t { None = 0, BossRaid = 1 };

// The country in which a map lies.
enum class enum_MapZone : int32_t { Zone_Korea = 0, Zone_Japan = 1 };

// Whether the map has light effects.
enum class enum_LightEff : int32_t { OFF = 0, ON = 1 };

// What the minimap does there. Clickable: it opens the map of the world; NonClickable: the player is told that this
// map can't be opened there; Close: the minimap can't be used.
enum class enum_MiniMapUse : int32_t { Clickable = 0, NonClickable = 1, Close = 2, Tutorial = 3 };

// The least grade of tablet whose mount may be ridden there. All: any; None: nobody rides.
enum class enum_Ride : int32_t {
    All = 0,
    Normal = 1,
    MiddleClass = 2,
    HighClass = 3,
    RareClass = 4,
    HeroClass = 5,
    LegendClass = 6,
    CashClass = 7,
    None = 8
};

// Whether players may fight each other there. SafeGround: never; NormalGround: yes; DangerGround: yes, and the mode for
// it can go on by itself when somebody attacks the player (Settings::AutoPK_On); DisputeGround: only those of different
// factions.
enum class enum_PVP : int32_t { SafeGround = 0, NormalGround = 1, DangerGround = 2, DisputeGround = 3 };

// The weather of a place.
enum class enum_Weather : int32_t { None = 0, Fog = 1 };

// Whether the character carries a lamp.
enum class enum_CharLight : int32_t { OFF = 0, ON = 1 };

// How much of the map its picture shows.
enum class enum_MapDisplayType : int32_t { WHOLE = 0, SMALL = 1 };

// How an object of the map sounds: with pauses, once after a pause, or without end (MapSounds.h).
enum class PlayType : int32_t { DELAY_LOOP = 0, DELAY_ONE = 1, LOOP = 2 };

// Which map the window of maps shows: the whole world, or where the player is.
enum class MapType : int32_t { World = 0, Local = 1 };

// How large a map is shown.
enum class ZoomType : int32_t { reduce = 1, Normal = 3, expand = 6 };

// What the list beside the map of the world names: places or people.
enum class ListType : int32_t { AreaList = 0, NpcList = 1 };

// Where the effect of a skill is shown: in the world, or fixed to a character.
enum class SKILL_EFFECT_TYPE2 : int32_t { NONE = 0, USE_WORLD = 1, USE_ATTACH = 2 };

// Whether a skill has a projectile.
enum class SKILL_EFFECT_TYPE1 : int32_t { NONE = 0, USE = 1 };

// The stage of a skill at which the camera shakes.
enum class SKILL_SHAKE : int32_t { NONE = 0, CASTING = 1, SHOT = 2, TARGET = 3 };

// Which animation of the model shows a skill.
enum class SKILL_ANIMATION : int32_t { SKILL1 = 0, SKILL2 = 1, ATTACK1 = 2, ATTACK2 = 3 };

// Whom a skill or a buff reaches, as its description says (AssetInfos.h).
enum class SKILL_TARGET : int32_t {
    NONE = 0,
    MYSELF = 1,
    MYSELF_AROUND_TILE1 = 2,
    MYSELF_AROUND_TILE2 = 3,
    ASSIGNTARGET_ONE = 4,
    TARGET_AROUND_TILE1 = 5,
    TARGET_AROUND_TILE2 = 6
};
