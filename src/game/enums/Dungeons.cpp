#include "game/EnumNames.h"

EnumMembers MembersOf(Enum_DungeonType) {
    using enum Enum_DungeonType;
    static constexpr EnumMember members[] = {{Dungeon, "Dungeon"},
                                             {Daily, "Daily"},
                                             {Party, "Party"},
                                             {Infinity, "Infinity"},
                                             {Cooper, "Cooper"},
                                             {Lawnessless, "Lawnessless"},
                                             {MunpaRaid, "MunpaRaid"},
                                             {Event, "Event"},
                                             {BossRaid, "BossRaid"},
                                             {DPS, "DPS"},
                                             {Ranking, "Ranking"},
                                             {MunpaDungeon, "MunpaDungeon"},
                                             {Castle, "Castle"},
                                             {WorldHunting, "WorldHunting"},
                                             {IntegrationWorldHunting, "IntegrationWorldHunting"},
                                             {ForsakenLandDungeon, "ForsakenLandDungeon"}};
    return members;
}

EnumMembers MembersOf(Control_DropItem_OpenType) {
    using enum Control_DropItem_OpenType;
    static constexpr EnumMember members[] = {{Drop, "Drop"}, {Gacha, "Gacha"}};
    return members;
}

EnumMembers MembersOf(Dungeon_Daily_Floor) {
    using enum Dungeon_Daily_Floor;
    static constexpr EnumMember members[] = {{Floor_1, "Floor_1"}, {Floor_2, "Floor_2"}, {Floor_3, "Floor_3"}};
    return members;
}

EnumMembers MembersOf(DungeonUITab) {
    using enum DungeonUITab;
    static constexpr EnumMember members[] = {
        {Special, "Special"},     {Boss, "Boss"},           {Field, "Field"},
        {Training, "Training"},   {Cooperate, "Cooperate"}, {Lawnessless, "Lawnessless"},
        {BossRaid, "BossRaid"},   {Event, "Event"},         {DPS, "DPS"},
        {Wave, "Wave"},           {Castle, "Castle"},       {WorldCastle, "WorldCastle"},
        {WorldHunt, "WorldHunt"}, {MunpaRaid, "MunpaRaid"}, {TransformSujib, "TransformSujib"}};
    return members;
}

EnumMembers MembersOf(DailyDungeon_Type) {
    using enum DailyDungeon_Type;
    static constexpr EnumMember members[] = {
        {Find_Target, "Find_Target"}, {Escape, "Escape"}, {Target_Kill, "Target_Kill"}, {All_Kill, "All_Kill"}};
    return members;
}

EnumMembers MembersOf(e_Type) {
    using enum e_Type;
    static constexpr EnumMember members[] = {{Common1, "Common1"},
                                             {Common2, "Common2"},
                                             {Common3, "Common3"},
                                             {DungenTime, "DungenTime"},
                                             {DungenAddTime, "DungenAddTime"},
                                             {BossArea, "BossArea"},
                                             {Tranning, "Tranning"},
                                             {BangpaBossRaid_Exit, "BangpaBossRaid_Exit"},
                                             {BangpaBossRaid_RemainTime, "BangpaBossRaid_RemainTime"},
                                             {WorldBangPa_RemainTime, "WorldBangPa_RemainTime"},
                                             {WorldBangPa_AddTime, "WorldBangPa_AddTime"},
                                             {WorldBangPa_Exit, "WorldBangPa_Exit"}};
    return members;
}

EnumMembers MembersOf(enum_MainTapContent) {
    using enum enum_MainTapContent;
    static constexpr EnumMember members[] = {{Boss_Map, "Boss_Map"}};
    return members;
}

EnumMembers MembersOf(enum_DungeonMainTab) {
    using enum enum_DungeonMainTab;
    static constexpr EnumMember members[] = {
        {Special, "Special"},     {Boss, "Boss"},         {MartialArts, "MartialArts"}, {Munpa, "Munpa"},
        {WorldHunt, "WorldHunt"}, {BossRaid, "BossRaid"}, {Training, "Training"}};
    return members;
}
