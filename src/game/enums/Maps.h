// Enumerations of maps, their objects and effects.
//
// Those that belong to one class and share their plain name with others carry the class in front:
// FlagCullSetter_State.
#pragma once

#include <cstdint>

// Values run from 0 to 22 without a gap and are written out, so a member added in the middle would
// not renumber the rest. The int32_t base can hold numbers no member names: casting 23 compiles
// and yields an unnamed value, so a switch needs a default.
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

// The value is the size itself, so a cast gives 128 or 256 without a table. Zero matches neither
// member.
enum class enum_MapSize : int32_t { Small_128 = 128, Big_256 = 256 };

enum class enum_Camera : int32_t { None = 0, BossRaid = 1 };

enum class enum_MapZone : int32_t { Zone_Korea = 0, Zone_Japan = 1 };

enum class enum_LightEff : int32_t { OFF = 0, ON = 1 };

enum class enum_MiniMapUse : int32_t { Clickable = 0, NonClickable = 1, Close = 2, Tutorial = 3 };

// Zero means All, not None, which sits at 8; a zero-filled field therefore reads as All.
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

enum class enum_PVP : int32_t { SafeGround = 0, NormalGround = 1, DangerGround = 2, DisputeGround = 3 };

enum class enum_Weather : int32_t { None = 0, Fog = 1 };

enum class enum_CharLight : int32_t { OFF = 0, ON = 1 };

enum class enum_MapDisplayType : int32_t { WHOLE = 0, SMALL = 1 };

// Possible is 0, so a cast to bool reads the wrong way round: compare with the member.
enum class enum_WarpPossible : int32_t { Possible = 0, Impossible = 1 };

// Belongs to MapInfo.
enum class enum_MapRectType : int32_t { Tile_Coordinate = 0, Engine_Coordinate = 1 };

// Deco_1 to Deco_7 hold 10 to 16, so Deco_n is 9 + n, but Deco (1) and Deco_ocean (8) lie outside
// that run.
enum class TERRAIN_TRANSFORM_TYPE : int32_t {
    Terrain = 0,
    Deco = 1,
    Flower = 2,
    Grass = 3,
    MovingGrass = 4,
    House = 5,
    Rock = 6,
    Wall = 7,
    Deco_ocean = 8,
    Effect = 9,
    Deco_1 = 10,
    Deco_2 = 11,
    Deco_3 = 12,
    Deco_4 = 13,
    Deco_5 = 14,
    Deco_6 = 15,
    Deco_7 = 16,
    Fence = 17,
    TreeWall = 18,
    HouseFence = 19,
    GiwaWall = 20,
    Water = 21,
    MiniTree = 22,
    Stone = 23,
    Crops = 24,
    CropsDeco = 25,
    CropsFence = 26,
    CropsFence2 = 27,
    Castle = 28,
    Bush = 29,
    Wagon = 30,
    Paddies = 31,
    FireFlies = 32,
    Tree = 33
};

// Counterclockwise in 45 degree steps, so the opposite is (v + 4) % 8: NW, 1, gives 5, SE. Test
// for Random first, since 8 % 8 would turn it into N.
enum class NPCDirection : int32_t { N = 0, NW = 1, W = 2, SW = 3, S = 4, SE = 5, E = 6, NE = 7, Random = 8 };

enum class NPC_CreateGroup : int32_t { _1번그룹 = 1, _2번그룹 = 2, _3번그룹 = 3 };

// The ids jump from 0 to 3 to 19, so they can't index a three-entry array.
enum class RegenPattern : int32_t {
    서버on_바로리젠_리젠타임1초_최초위치리젠 = 0,
    서버on_바로리젠_리젠타임2분_주변1타일랜덤리젠 = 3,
    점령전_시작리젠 = 19
};

enum class MoveAIPattern : int32_t {
    이동없음 = 0,
    타일이동1_타일거리제한2_대기시간2초 = 1,
    타일이동1_2_타일거리제한3_대기시간1_3초 = 2
};

// Names starting with 비선공 hold 0 to 4 and those starting with 선공 hold 5 to 10. Keep the blocks
// intact if code compares ranges.
enum class BattleAIPattern : int32_t {
    비선공_비반격_제자리이동없음 = 0,
    비선공_비반격_일반이동패턴실행 = 1,
    비선공_비반격_1타일반대방향도망 = 2,
    비선공_반격_최초위치20타일제한_일반공격1_추격3타일 = 3,
    비선공_반격_최초위치20타일제한_일반공격2_추격3타일 = 4,
    선공_반격_최초위치20타일제한_일반공격1_추격3타일 = 5,
    선공_반격_최초위치20타일제한_일반공격2_추격3타일 = 6,
    선공_반격_최초위치10타일제한_일반공격2_스킬공격4_추격3타일_첫공격범위 = 7,
    선공_반격_최초위치10타일제한_일반공격2_스킬공격4_추격3타일_5번째공격범위 = 8,
    선공_반격_최초위치10타일제한_일반공격2_스킬공격4_추격3타일_30퍼센트공격범위 = 9,
    선공_반격_제자리이동없음 = 10
};

// Belongs to Object_SoundPlay.
enum class PlayType : int32_t { DELAY_LOOP = 0, DELAY_ONE = 1, LOOP = 2 };

enum class MATERIAL_PARAM_TYPE : int32_t { NONE = 0, FLOAT = 1, COLOR = 2 };

// These are not bit flags: Front | Back is 1 | 3 = 3, which is Back, not Both.
enum class FlagCullSetter_State : int32_t { None = 0, Front = 1, Both = 2, Back = 3 };

enum class MapType : int32_t { World = 0, Local = 1 };

// Adding 1 to reduce gives 2, which is no member; step through 1, 3, 6 by name.
enum class ZoomType : int32_t { reduce = 1, Normal = 3, expand = 6 };

enum class ListType : int32_t { AreaList = 0, NpcList = 1 };

enum class SKILL_EFFECT_TYPE2 : int32_t { NONE = 0, USE_WORLD = 1, USE_ATTACH = 2 };

enum class SKILL_EFFECT_TYPE1 : int32_t { NONE = 0, USE = 1 };

enum class SKILL_SHAKE : int32_t { NONE = 0, CASTING = 1, SHOT = 2, TARGET = 3 };

enum class SKILL_ANIMATION : int32_t { SKILL1 = 0, SKILL2 = 1, ATTACK1 = 2, ATTACK2 = 3 };

enum class SKILL_TARGET : int32_t {
    NONE = 0,
    MYSELF = 1,
    MYSELF_AROUND_TILE1 = 2,
    MYSELF_AROUND_TILE2 = 3,
    ASSIGNTARGET_ONE = 4,
    TARGET_AROUND_TILE1 = 5,
    TARGET_AROUND_TILE2 = 6
};

// The hits repeat the attacks' order three higher: CRITICAL_ATTACK 1 + 3 = CRITICAL_HIT 4.
enum class DAMAGE_TYPE : int32_t {
    NORMAL_ATTACK = 0,
    CRITICAL_ATTACK = 1,
    MISS_ATTACK = 2,
    NORMAL_HIT = 3,
    CRITICAL_HIT = 4,
    MISS_HIT = 5
};
