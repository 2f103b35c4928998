/*
 * Gives the values and names of three enumerations of dungeons, one overload for each. The
 * argument's type picks the table and its value is ignored. That keeps apart enumerations whose
 * numbers overlap: 1 is Boss, Escape or EnterRequest, depending on the type.
 */
#include "protocol/EnumNames.h"

EnumMembers MembersOf(DungeonUITab) {
    using enum DungeonUITab;
    // The number 8 is unused and the last two members jump to 101 and 102, so DPS is row 8 with
    // the number 9, and Daily row 16. These numbers aren't those of Enum_DungeonType, where 6 is
    // MunpaRaid and not BossRaid.
    static constexpr EnumMember members[] = {{Special, "Special"},
                                             {Boss, "Boss"},
                                             {Field, "Field"},
                                             {Training, "Training"},
                                             {Cooperate, "Cooperate"},
                                             {Lawnessless, "Lawnessless"},
                                             {BossRaid, "BossRaid"},
                                             {Event, "Event"},
                                             {DPS, "DPS"},
                                             {Wave, "Wave"},
                                             {Castle, "Castle"},
                                             {WorldCastle, "WorldCastle"},
                                             {WorldHunt, "WorldHunt"},
                                             {MunpaRaid, "MunpaRaid"},
                                             {TransformSujib, "TransformSujib"},
                                             {ForsakenLand, "ForsakenLand"},
                                             {Daily, "Daily"},
                                             {Party, "Party"}};
    return members;
}

EnumMembers MembersOf(DailyDungeon_Type) {
    using enum DailyDungeon_Type;
    static constexpr EnumMember members[] = {
        {Find_Target, "Find_Target"}, {Escape, "Escape"}, {Target_Kill, "Target_Kill"}, {All_Kill, "All_Kill"}};
    return members;
}

EnumMembers MembersOf(enum_BossAreaType) {
    using enum enum_BossAreaType;
    // The rows follow the numbers 0 to 4 without a gap.
    static constexpr EnumMember members[] = {
        {AreaGroupDataRequest, "AreaGroupDataRequest"},
        {EnterRequest, "EnterRequest"},
        {OutRequest, "OutRequest"},
        {UserState_Request, "UserState_Request"},
        {Buy_Ticket_Request, "Buy_Ticket_Request"},
    };
    return members;
}
