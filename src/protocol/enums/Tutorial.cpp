/*
 * Lists the enumerators of three enumerations of the tutorial and saved places with their names,
 * in constant tables that the type of the argument selects.
 */
#include "protocol/EnumNames.h"

EnumMembers MembersOf(TutorialType) {
    using enum TutorialType;
    static constexpr EnumMember members[] = {
        {클릭, "클릭"},
        {퀵슬롯무공드래그, "퀵슬롯무공드래그"},
        {이동, "이동"},
        {워프, "워프"},
        {공격, "공격"},
        {토글, "토글"},
        {슬라이더, "슬라이더"},
        {인벤토리아이템사용, "인벤토리아이템사용"},
        {마패아이템사용, "마패아이템사용"},
        {무공스킬사용, "무공스킬사용"},
        {포션인경우, "포션인경우"},
        {퀵슬롯클릭, "퀵슬롯클릭"},
        {게임오브젝트, "게임오브젝트"},
        {페이드인아웃푸는용도, "페이드인아웃푸는용도"},
        {완료, "완료"},
    };
    return members;
}

// Clockwise from north in steps of 45 degrees, so ES = 3 is 135. East and west come first in ES
// and WN, and a search for SE or NW fails.
EnumMembers MembersOf(ArrowDirType) {
    using enum ArrowDirType;
    static constexpr EnumMember members[] = {
        {N, "N"}, {NE, "NE"}, {E, "E"}, {ES, "ES"}, {S, "S"}, {SW, "SW"}, {W, "W"}, {WN, "WN"},
    };
    return members;
}

// Numbers begin at 1, so a value of zero has no row.
EnumMembers MembersOf(CP_CASH_ITEM_WARP_enum_Type) {
    using enum CP_CASH_ITEM_WARP_enum_Type;
    static constexpr EnumMember members[] = {
        {Warp, "Warp"}, {Regist_CurPos, "Regist_CurPos"}, {Delete, "Delete"}, {NameChange, "NameChange"}};
    return members;
}
