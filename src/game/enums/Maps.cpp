/*
 * Answers the question of which names an enum has for map, NPC, skill and rendering types, using
 * one constant table per type. Overload resolution selects the function at compile time, and the
 * function hands back its rows without reading the argument. Several of these enums reuse names
 * such as None, Normal, NONE and BossRaid; each using declaration is confined to its own function,
 * which keeps them from clashing. For the same reason a text is meaningful only together with the
 * enum type it came from.
 */
#include "game/EnumNames.h"

// This type is distinct from MapType further down. An enum_MapType argument gives 23 rows, while a
// MapType argument gives just World and Local, so a mix-up compiles and shows up as missing names.
EnumMembers MembersOf(enum_MapType) {
    using enum enum_MapType;
    // WorldHunting is also the ending of IntegrationWorldHunting, so a substring search could
    // return the wrong row.
    static constexpr EnumMember members[] = {{Normal, "Normal"},
                                             {SpecialDungeon, "SpecialDungeon"},
                                             {AllianceMap, "AllianceMap"},
                                             {CastleMap, "CastleMap"},
                                             {QuizMap, "QuizMap"},
                                             {TrainingCave, "TrainingCave"},
                                             {PartyDungeon, "PartyDungeon"},
                                             {InfinityTower, "InfinityTower"},
                                             {PrivateField, "PrivateField"},
                                             {BossArea, "BossArea"},
                                             {BangpaBossRaidField, "BangpaBossRaidField"},
                                             {WorldBangPa, "WorldBangPa"},
                                             {QuestDungeon, "QuestDungeon"},
                                             {CooperateDungeon, "CooperateDungeon"},
                                             {LawnesslessDungeon, "LawnesslessDungeon"},
                                             {BossRaid, "BossRaid"},
                                             {DPS, "DPS"},
                                             {RankingDungeon, "RankingDungeon"},
                                             {MunpaDungeon, "MunpaDungeon"},
                                             {MunpaRaidDungeon, "MunpaRaidDungeon"},
                                             {WorldHunting, "WorldHunting"},
                                             {IntegrationWorldHunting, "IntegrationWorldHunting"},
                                             {ForsakenLandDungeon, "ForsakenLandDungeon"}};
    return members;
}

// The 128 and 256 are part of the names. The table does not say that the enumerators have those
// numeric values, so do not derive a size from a cast.
EnumMembers MembersOf(enum_MapSize) {
    using enum enum_MapSize;
    static constexpr EnumMember members[] = {{Small_128, "Small_128"}, {Big_256, "Big_256"}};
    return members;
}

// BossRaid here is a camera value. The same text also occurs for enum_MapType, and a number
// converted from one enum must not be used for the other.
EnumMembers MembersOf(enum_Camera) {
    using enum enum_Camera;
    static constexpr EnumMember members[] = {{None, "None"}, {BossRaid, "BossRaid"}};
    return members;
}

// The Zone_ prefix belongs to the text, so a search for "Korea" alone finds nothing.
EnumMembers MembersOf(enum_MapZone) {
    using enum enum_MapZone;
    static constexpr EnumMember members[] = {{Zone_Korea, "Zone_Korea"}, {Zone_Japan, "Zone_Japan"}};
    return members;
}

// OFF and ON are repeated by enum_CharLight. The two tables look alike, but their enumerators are
// of different types and cannot be swapped without a cast.
EnumMembers MembersOf(enum_LightEff) {
    using enum enum_LightEff;
    static constexpr EnumMember members[] = {{OFF, "OFF"}, {ON, "ON"}};
    return members;
}

// "Clickable" occurs inside "NonClickable", which has the opposite sense, so a contains test on
// the text would be misleading.
EnumMembers MembersOf(enum_MiniMapUse) {
    using enum enum_MiniMapUse;
    static constexpr EnumMember members[] = {
        {Clickable, "Clickable"}, {NonClickable, "NonClickable"}, {Close, "Close"}, {Tutorial, "Tutorial"}};
    return members;
}

// All comes first and None last, at index 8. Code that assumes None opens a table, as it does for
// enum_Weather, would pick All here.
EnumMembers MembersOf(enum_Ride) {
    using enum enum_Ride;
    static constexpr EnumMember members[] = {{All, "All"},
                                             {Normal, "Normal"},
                                             {MiddleClass, "MiddleClass"},
                                             {HighClass, "HighClass"},
                                             {RareClass, "RareClass"},
                                             {HeroClass, "HeroClass"},
                                             {LegendClass, "LegendClass"},
                                             {CashClass, "CashClass"},
                                             {None, "None"}};
    return members;
}

// Each of the four names ends in Ground, so the difference lies in the first part of the text.
EnumMembers MembersOf(enum_PVP) {
    using enum enum_PVP;
    static constexpr EnumMember members[] = {{SafeGround, "SafeGround"},
                                             {NormalGround, "NormalGround"},
                                             {DangerGround, "DangerGround"},
                                             {DisputeGround, "DisputeGround"}};
    return members;
}

// None is a listed state with its own text, and is not a sign that the lookup failed.
EnumMembers MembersOf(enum_Weather) {
    using enum enum_Weather;
    static constexpr EnumMember members[] = {{None, "None"}, {Fog, "Fog"}};
    return members;
}

// Kept apart from enum_LightEff so that each type has its own overload; without this one, a call
// with enum_CharLight would not find that table by conversion.
EnumMembers MembersOf(enum_CharLight) {
    using enum enum_CharLight;
    static constexpr EnumMember members[] = {{OFF, "OFF"}, {ON, "ON"}};
    return members;
}

// SMALL is a different name from Small_128 in enum_MapSize, in case as well as in ending.
EnumMembers MembersOf(enum_MapDisplayType) {
    using enum enum_MapDisplayType;
    static constexpr EnumMember members[] = {{WHOLE, "WHOLE"}, {SMALL, "SMALL"}};
    return members;
}

// Possible is at index 0 and Impossible at index 1. Treating the position as a yes or no flag
// would therefore invert the meaning, unlike the OFF, ON tables.
EnumMembers MembersOf(enum_WarpPossible) {
    using enum enum_WarpPossible;
    static constexpr EnumMember members[] = {{Possible, "Possible"}, {Impossible, "Impossible"}};
    return members;
}

// The names tell which coordinate system is meant; no conversion between the two is done here.
EnumMembers MembersOf(enum_MapRectType) {
    using enum enum_MapRectType;
    static constexpr EnumMember members[] = {{Tile_Coordinate, "Tile_Coordinate"},
                                             {Engine_Coordinate, "Engine_Coordinate"}};
    return members;
}

// Several names extend others, so match whole texts. Deco is at index 1, Deco_ocean at index 8,
// and Deco_1 to Deco_7 fill indexes 10 to 16. CropsFence and CropsFence2 differ by a single final
// digit.
EnumMembers MembersOf(TERRAIN_TRANSFORM_TYPE) {
    using enum TERRAIN_TRANSFORM_TYPE;
    static constexpr EnumMember members[] = {{Terrain, "Terrain"},
                                             {Deco, "Deco"},
                                             {Flower, "Flower"},
                                             {Grass, "Grass"},
                                             {MovingGrass, "MovingGrass"},
                                             {House, "House"},
                                             {Rock, "Rock"},
                                             {Wall, "Wall"},
                                             {Deco_ocean, "Deco_ocean"},
                                             {Effect, "Effect"},
                                             {Deco_1, "Deco_1"},
                                             {Deco_2, "Deco_2"},
                                             {Deco_3, "Deco_3"},
                                             {Deco_4, "Deco_4"},
                                             {Deco_5, "Deco_5"},
                                             {Deco_6, "Deco_6"},
                                             {Deco_7, "Deco_7"},
                                             {Fence, "Fence"},
                                             {TreeWall, "TreeWall"},
                                             {HouseFence, "HouseFence"},
                                             {GiwaWall, "GiwaWall"},
                                             {Water, "Water"},
                                             {MiniTree, "MiniTree"},
                                             {Stone, "Stone"},
                                             {Crops, "Crops"},
                                             {CropsDeco, "CropsDeco"},
                                             {CropsFence, "CropsFence"},
                                             {CropsFence2, "CropsFence2"},
                                             {Castle, "Castle"},
                                             {Bush, "Bush"},
                                             {Wagon, "Wagon"},
                                             {Paddies, "Paddies"},
                                             {FireFlies, "FireFlies"},
                                             {Tree, "Tree"}};
    return members;
}

// The using declaration brings in one-letter names such as N and S; keeping it inside the function
// stops them from spreading. Random is the ninth row, so a loop meant for the other eight must
// leave it out.
EnumMembers MembersOf(NPCDirection) {
    using enum NPCDirection;
    static constexpr EnumMember members[] = {{N, "N"},   {NW, "NW"}, {W, "W"},   {SW, "SW"},        {S, "S"},
                                             {SE, "SE"}, {E, "E"},   {NE, "NE"}, {Random, "Random"}};
    return members;
}

// A C++ identifier cannot start with a digit, hence the leading underscore. The text keeps it, so
// "1번그룹" does not match "_1번그룹".
EnumMembers MembersOf(NPC_CreateGroup) {
    using enum NPC_CreateGroup;
    static constexpr EnumMember members[] = {{_1번그룹, "_1번그룹"}, {_2번그룹, "_2번그룹"}, {_3번그룹, "_3번그룹"}};
    return members;
}

// Figures in the names, such as 1초 and 2분, are plain text here. Editing a name changes no timing.
EnumMembers MembersOf(RegenPattern) {
    using enum RegenPattern;
    static constexpr EnumMember members[] = {
        {서버on_바로리젠_리젠타임1초_최초위치리젠, "서버on_바로리젠_리젠타임1초_최초위치리젠"},
        {서버on_바로리젠_리젠타임2분_주변1타일랜덤리젠, "서버on_바로리젠_리젠타임2분_주변1타일랜덤리젠"},
        {점령전_시작리젠, "점령전_시작리젠"}};
    return members;
}

// The second and third names both start with 타일이동1_, so they can be told apart only further along
// the text.
EnumMembers MembersOf(MoveAIPattern) {
    using enum MoveAIPattern;
    static constexpr EnumMember members[] = {
        {이동없음, "이동없음"},
        {타일이동1_타일거리제한2_대기시간2초, "타일이동1_타일거리제한2_대기시간2초"},
        {타일이동1_2_타일거리제한3_대기시간1_3초, "타일이동1_2_타일거리제한3_대기시간1_3초"}};
    return members;
}

// These eleven names need exact comparison. The sixth, beginning with 선공_반격, is the tail of the
// fourth, which begins with 비선공_반격, and the fourth and fifth differ in one digit. In UTF-8 each
// Hangul syllable takes three bytes, so a buffer sized by visible characters would cut the longer
// names short.
EnumMembers MembersOf(BattleAIPattern) {
    using enum BattleAIPattern;
    static constexpr EnumMember members[] = {
        {비선공_비반격_제자리이동없음, "비선공_비반격_제자리이동없음"},
        {비선공_비반격_일반이동패턴실행, "비선공_비반격_일반이동패턴실행"},
        {비선공_비반격_1타일반대방향도망, "비선공_비반격_1타일반대방향도망"},
        {비선공_반격_최초위치20타일제한_일반공격1_추격3타일, "비선공_반격_최초위치20타일제한_일반공격1_추격3타일"},
        {비선공_반격_최초위치20타일제한_일반공격2_추격3타일, "비선공_반격_최초위치20타일제한_일반공격2_추격3타일"},
        {선공_반격_최초위치20타일제한_일반공격1_추격3타일, "선공_반격_최초위치20타일제한_일반공격1_추격3타일"},
        {선공_반격_최초위치20타일제한_일반공격2_추격3타일, "선공_반격_최초위치20타일제한_일반공격2_추격3타일"},
        {선공_반격_최초위치10타일제한_일반공격2_스킬공격4_추격3타일_첫공격범위,
         "선공_반격_최초위치10타일제한_일반공격2_스킬공격4_추격3타일_첫공격범위"},
        {선공_반격_최초위치10타일제한_일반공격2_스킬공격4_추격3타일_5번째공격범위,
         "선공_반격_최초위치10타일제한_일반공격2_스킬공격4_추격3타일_5번째공격범위"},
        {선공_반격_최초위치10타일제한_일반공격2_스킬공격4_추격3타일_30퍼센트공격범위,
         "선공_반격_최초위치10타일제한_일반공격2_스킬공격4_추격3타일_30퍼센트공격범위"},
        {선공_반격_제자리이동없음, "선공_반격_제자리이동없음"}};
    return members;
}

// LOOP is also the ending of DELAY_LOOP, which comes first, so a contains search for LOOP would
// stop at the wrong row.
EnumMembers MembersOf(PlayType) {
    using enum PlayType;
    static constexpr EnumMember members[] = {{DELAY_LOOP, "DELAY_LOOP"}, {DELAY_ONE, "DELAY_ONE"}, {LOOP, "LOOP"}};
    return members;
}

// Within this function FLOAT and COLOR mean the enumerators, even if an included header declares
// types with those names.
EnumMembers MembersOf(MATERIAL_PARAM_TYPE) {
    using enum MATERIAL_PARAM_TYPE;
    static constexpr EnumMember members[] = {{NONE, "NONE"}, {FLOAT, "FLOAT"}, {COLOR, "COLOR"}};
    return members;
}

// Both sits between Front and Back, so the order of the rows is not a front-to-back scale.
EnumMembers MembersOf(FlagCullSetter_State) {
    using enum FlagCullSetter_State;
    static constexpr EnumMember members[] = {{None, "None"}, {Front, "Front"}, {Both, "Both"}, {Back, "Back"}};
    return members;
}

// The shorter type name selects this overload; see enum_MapType for the larger set.
EnumMembers MembersOf(MapType) {
    using enum MapType;
    static constexpr EnumMember members[] = {{World, "World"}, {Local, "Local"}};
    return members;
}

// Case is mixed: reduce and expand are lower case, Normal is capitalised, and the texts follow
// suit.
EnumMembers MembersOf(ZoomType) {
    using enum ZoomType;
    static constexpr EnumMember members[] = {{reduce, "reduce"}, {Normal, "Normal"}, {expand, "expand"}};
    return members;
}

// The text is "NpcList" with a lower-case pc, unlike the all-capital NPC of LocalizeType.
EnumMembers MembersOf(ListType) {
    using enum ListType;
    static constexpr EnumMember members[] = {{AreaList, "AreaList"}, {NpcList, "NpcList"}};
    return members;
}

// USE_WORLD and USE_ATTACH both begin with USE, which is a full name in SKILL_EFFECT_TYPE1.
EnumMembers MembersOf(SKILL_EFFECT_TYPE2) {
    using enum SKILL_EFFECT_TYPE2;
    static constexpr EnumMember members[] = {{NONE, "NONE"}, {USE_WORLD, "USE_WORLD"}, {USE_ATTACH, "USE_ATTACH"}};
    return members;
}

// Defined after the TYPE2 overload with no effect on either, since neither calls the other.
EnumMembers MembersOf(SKILL_EFFECT_TYPE1) {
    using enum SKILL_EFFECT_TYPE1;
    static constexpr EnumMember members[] = {{NONE, "NONE"}, {USE, "USE"}};
    return members;
}

// NONE is the first of the four rows.
EnumMembers MembersOf(SKILL_SHAKE) {
    using enum SKILL_SHAKE;
    static constexpr EnumMember members[] = {{NONE, "NONE"}, {CASTING, "CASTING"}, {SHOT, "SHOT"}, {TARGET, "TARGET"}};
    return members;
}

// There is no NONE row here, unlike in SKILL_SHAKE, so a caller needs its own way to express no
// animation.
EnumMembers MembersOf(SKILL_ANIMATION) {
    using enum SKILL_ANIMATION;
    static constexpr EnumMember members[] = {
        {SKILL1, "SKILL1"}, {SKILL2, "SKILL2"}, {ATTACK1, "ATTACK1"}, {ATTACK2, "ATTACK2"}};
    return members;
}

// TILE1 and TILE2 variants exist for both MYSELF and TARGET. The plain MYSELF begins the two
// longer names, so a prefix test cannot single it out.
EnumMembers MembersOf(SKILL_TARGET) {
    using enum SKILL_TARGET;
    static constexpr EnumMember members[] = {{NONE, "NONE"},
                                             {MYSELF, "MYSELF"},
                                             {MYSELF_AROUND_TILE1, "MYSELF_AROUND_TILE1"},
                                             {MYSELF_AROUND_TILE2, "MYSELF_AROUND_TILE2"},
                                             {ASSIGNTARGET_ONE, "ASSIGNTARGET_ONE"},
                                             {TARGET_AROUND_TILE1, "TARGET_AROUND_TILE1"},
                                             {TARGET_AROUND_TILE2, "TARGET_AROUND_TILE2"}};
    return members;
}

// The three ATTACK rows are followed by three HIT rows in the same order, so partners lie three
// places apart: CRITICAL_ATTACK at index 1 pairs with CRITICAL_HIT at index 4. Inserting a row in
// one half breaks that spacing.
EnumMembers MembersOf(DAMAGE_TYPE) {
    using enum DAMAGE_TYPE;
    static constexpr EnumMember members[] = {{NORMAL_ATTACK, "NORMAL_ATTACK"}, {CRITICAL_ATTACK, "CRITICAL_ATTACK"},
                                             {MISS_ATTACK, "MISS_ATTACK"},     {NORMAL_HIT, "NORMAL_HIT"},
                                             {CRITICAL_HIT, "CRITICAL_HIT"},   {MISS_HIT, "MISS_HIT"}};
    return members;
}
