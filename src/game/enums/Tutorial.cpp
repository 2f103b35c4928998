/*
 * Gives the tutorial enums, the arrow directions and the cash item warp enums a run-time list of
 * their members, since an enumerator's name isn't kept in the running program. The overload is
 * picked by the type of the argument alone: the parameter has no name and its value isn't read, so
 * any value of the enum, such as TutorialType{}, gets the same list. The functions share no state
 * and can be called in any order. The pairs are typed by hand, so an enumerator added to an enum
 * stays out of its list until a pair is added here too.
 */
#include "game/EnumNames.h"

// Both the identifiers and the texts are Hangul, so the encoding of this source file matters. If
// it's saved in an encoding the compiler doesn't expect, the texts end up as other bytes and no
// longer equal the same words held in UTF-8.
EnumMembers MembersOf(TutorialType) {
    using enum TutorialType;
    // static matters here: the array outlives the call, so a result that merely refers to it stays
    // usable. constexpr has it built at compile time, which leaves no setup for the first call.
    // The length comes from the pairs themselves, so a new pair needs no count changed.
    static constexpr EnumMember members[] = {{클릭, "클릭"},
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
                                             {완료, "완료"}};
    // The array's type carries its length, 15 pairs here, so the list needs no end marker. An
    // extra empty pair at the end would count as a member.
    return members;
}

EnumMembers MembersOf(TutorialJobType) {
    using enum TutorialJobType;
    // Seven pairs, without a neutral one such as COMMON in JOB_TYPE. This is an enum of its own,
    // so don't assume that its numbers match those of JOB_TYPE or JOB_BIT_TYPE, and don't cast
    // from one to another on the strength of the order here.
    static constexpr EnumMember members[] = {{검객, "검객"}, {궁수, "궁수"}, {도사, "도사"}, {승려, "승려"},
                                             {의원, "의원"}, {투사, "투사"}, {포수, "포수"}};
    return members;
}

EnumMembers MembersOf(ArrowDirType) {
    using enum ArrowDirType;
    // The texts keep the letter order of the identifiers, so it's ES and WN but NE and SW. A
    // search for SE or NW finds nothing in this list.
    static constexpr EnumMember members[] = {{N, "N"}, {NE, "NE"}, {E, "E"}, {ES, "ES"},
                                             {S, "S"}, {SW, "SW"}, {W, "W"}, {WN, "WN"}};
    return members;
}

// With 100 pairs this is the longest list of the file, and the identifier and the text of a pair
// have to be kept in step by hand. The compiler rejects a pair whose enumerator doesn't exist but
// accepts whatever text stands beside it. If Upgrade5 were renamed in the enum, this function
// would stop compiling until the identifier was changed, yet the old text could stay behind
// unnoticed.
EnumMembers MembersOf(enum_TutorialProcess) {
    using enum enum_TutorialProcess;
    // The digit at the end of a name isn't a place in the list. Equip2 is at index 7, right after
    // ArmorEquip1, while Equip1 is the last pair, at index 99; QuestAccept3 comes after StatUp4.
    // There are gaps as well: HorseEquip goes from 2 to 4 and Upgrade from 3 to 5. So the name of
    // a following step can't be made by adding one to the digit.
    static constexpr EnumMember members[] = {{None, "None"},
                                             {QuestAccept1, "QuestAccept1"},
                                             {QuestAccept2, "QuestAccept2"},
                                             {LeeHwaClick, "LeeHwaClick"},
                                             {CharOperation1, "CharOperation1"},
                                             {CharOperation2, "CharOperation2"},
                                             {ArmorEquip1, "ArmorEquip1"},
                                             {Equip2, "Equip2"},
                                             {Equip3, "Equip3"},
                                             {ArmorEquip2, "ArmorEquip2"},
                                             {ArmorEquip3, "ArmorEquip3"},
                                             {ArmorEquip4, "ArmorEquip4"},
                                             {ArmorEquip5, "ArmorEquip5"},
                                             {ArmorEquip6, "ArmorEquip6"},
                                             {ArmorEquip7, "ArmorEquip7"},
                                             {ArmorEquip8, "ArmorEquip8"},
                                             {ArmorEquip9, "ArmorEquip9"},
                                             {QuestMove1, "QuestMove1"},
                                             {QuestMove2, "QuestMove2"},
                                             {AttackOperation1, "AttackOperation1"},
                                             {AttackOperation2, "AttackOperation2"},
                                             {SkillRegist1, "SkillRegist1"},
                                             {SkillRegist2, "SkillRegist2"},
                                             {SkillRegist3, "SkillRegist3"},
                                             {SkillRegist4, "SkillRegist4"},
                                             {SkillRegist5, "SkillRegist5"},
                                             {SkillRegist6, "SkillRegist6"},
                                             {SkillRegist7, "SkillRegist7"},
                                             {SkillRegist8, "SkillRegist8"},
                                             {AutoAttack1, "AutoAttack1"},
                                             {StatUp1, "StatUp1"},
                                             {StatUp2, "StatUp2"},
                                             {StatUp3, "StatUp3"},
                                             {StatUp4, "StatUp4"},
                                             {QuestAccept3, "QuestAccept3"},
                                             {QuestAccept4, "QuestAccept4"},
                                             {GetEightStoneItemUse1, "GetEightStoneItemUse1"},
                                             {GetEightStoneItemUse2, "GetEightStoneItemUse2"},
                                             {GetEightStoneItemUse3, "GetEightStoneItemUse3"},
                                             {GetEightStoneItemUse4, "GetEightStoneItemUse4"},
                                             {EightStone1, "EightStone1"},
                                             {EightStone2, "EightStone2"},
                                             {EightStone3, "EightStone3"},
                                             {EightStone4, "EightStone4"},
                                             {ItemUse1, "ItemUse1"},
                                             {ItemUse2, "ItemUse2"},
                                             {ItemUse3, "ItemUse3"},
                                             {ItemAutoUse1, "ItemAutoUse1"},
                                             {ItemAutoUse2, "ItemAutoUse2"},
                                             {ItemAutoUse3, "ItemAutoUse3"},
                                             {ItemAutoUse4, "ItemAutoUse4"},
                                             {ItemAutoUse5, "ItemAutoUse5"},
                                             {ItemAutoUse6, "ItemAutoUse6"},
                                             {QuestMove2_1, "QuestMove2_1"},
                                             {QuestMove2_2, "QuestMove2_2"},
                                             {SkillLearn0, "SkillLearn0"},
                                             {SkillLearn0_Tab, "SkillLearn0_Tab"},
                                             {SkillLearn1, "SkillLearn1"},
                                             {SkillLearn2, "SkillLearn2"},
                                             {SkillLearn3, "SkillLearn3"},
                                             {HorseEquip1, "HorseEquip1"},
                                             {HorseEquip2, "HorseEquip2"},
                                             {HorseEquip4, "HorseEquip4"},
                                             {HorseEquip5, "HorseEquip5"},
                                             {HorseEquip6, "HorseEquip6"},
                                             {HorseEquip7, "HorseEquip7"},
                                             {HorseRide, "HorseRide"},
                                             {HorseMove, "HorseMove"},
                                             {Upgrade1, "Upgrade1"},
                                             {Upgrade2, "Upgrade2"},
                                             {Upgrade3, "Upgrade3"},
                                             {Upgrade5, "Upgrade5"},
                                             {ItemSell1, "ItemSell1"},
                                             {ItemSell2, "ItemSell2"},
                                             {ItemSell3, "ItemSell3"},
                                             {ItemBuy1, "ItemBuy1"},
                                             {ItemBuy2, "ItemBuy2"},
                                             {ItemBuy3, "ItemBuy3"},
                                             {MiniMapUse1, "MiniMapUse1"},
                                             {MiniMapUse2, "MiniMapUse2"},
                                             {MiniMapUse3, "MiniMapUse3"},
                                             {AreaQuest1, "AreaQuest1"},
                                             {AreaQuest2, "AreaQuest2"},
                                             {AreaQuest3, "AreaQuest3"},
                                             {AreaQuest4, "AreaQuest4"},
                                             {Gathering1, "Gathering1"},
                                             {Gathering2, "Gathering2"},
                                             {Gathering3, "Gathering3"},
                                             {Gathering4, "Gathering4"},
                                             {Gathering5, "Gathering5"},
                                             {Gathering6, "Gathering6"},
                                             {BuJeogCombine1, "BuJeogCombine1"},
                                             {BuJeogCombine2, "BuJeogCombine2"},
                                             {BuJeogCombine3, "BuJeogCombine3"},
                                             {BuJeogCombine4, "BuJeogCombine4"},
                                             {BuJeogCombine5, "BuJeogCombine5"},
                                             {BuJeogCombine6, "BuJeogCombine6"},
                                             {BuJeogCombine7, "BuJeogCombine7"},
                                             {BuJeogCombine8, "BuJeogCombine8"},
                                             {Equip1, "Equip1"}};
    // The numeric values come from the enum's declaration, and nothing here checks the order of
    // the pairs against them. Take the value out of a pair instead of using the pair's index as
    // the value.
    return members;
}

// None is a member of this enum and of enum_TutorialProcess. A using enum inside a function
// reaches no further than that function, so the bare name means the right enum in both places. At
// file scope the two would clash.
EnumMembers MembersOf(enum_CASH_ITEM_WARP_LIST_TYPE) {
    using enum enum_CASH_ITEM_WARP_LIST_TYPE;
    // None stands last here but first in enum_TutorialProcess, so code that walks these lists
    // can't take the first pair for the empty choice. NomarField is the same in the identifier and
    // the text, and a search has to use that spelling.
    static constexpr EnumMember members[] = {
        {NomarField, "NomarField"}, {BossArea, "BossArea"}, {WorldBangPa, "WorldBangPa"}, {None, "None"}};
    return members;
}

EnumMembers MembersOf(CP_CASH_ITEM_WARP_enum_Type) {
    using enum CP_CASH_ITEM_WARP_enum_Type;
    // There is no None pair in this list. Delete works as an enumerator because C++ keywords are
    // case-sensitive; in lower case it would be the keyword and wouldn't compile.
    static constexpr EnumMember members[] = {
        {Warp, "Warp"}, {Regist_CurPos, "Regist_CurPos"}, {Delete, "Delete"}, {NameChange, "NameChange"}};
    return members;
}
