// The steps of the older tutorial, by the numbers of their table. Each lesson begins a line.
#pragma once

#include "engine/Standard.h"

// clang-format off
enum class enum_TutorialProcess : int32_t {
    // Zero is what enum_Process holds before the first lesson. The other numbers are keys of the
    // table, and Lead adds 1 to reach the next step, so the names within a lesson must keep the
    // order in which it is played.
    None,
    QuestAccept1 = 1, QuestAccept2,
    LeeHwaClick = 3,
    CharOperation1 = 4, CharOperation2,
    // Equip2 and Equip3 continue this count as 7 and 8, far from Equip1, which is 99.
    ArmorEquip1 = 6, Equip2, Equip3,
    ArmorEquip2 = 9, ArmorEquip3, ArmorEquip4, ArmorEquip5, ArmorEquip6, ArmorEquip7, ArmorEquip8, ArmorEquip9,
    QuestMove1 = 17, QuestMove2,
    AttackOperation1 = 19, AttackOperation2,
    SkillRegist1 = 21, SkillRegist2, SkillRegist3, SkillRegist4, SkillRegist5, SkillRegist6, SkillRegist7, SkillRegist8,
    AutoAttack1 = 29,
    StatUp1 = 30, StatUp2, StatUp3, StatUp4,
    QuestAccept3 = 34, QuestAccept4,
    GetEightStoneItemUse1 = 36, GetEightStoneItemUse2, GetEightStoneItemUse3, GetEightStoneItemUse4,
    EightStone1 = 40, EightStone2, EightStone3, EightStone4,
    ItemUse1 = 44, ItemUse2, ItemUse3,
    ItemAutoUse1 = 47, ItemAutoUse2, ItemAutoUse3, ItemAutoUse4, ItemAutoUse5, ItemAutoUse6,
    QuestMove2_1 = 53, QuestMove2_2,
    SkillLearn0 = 55,
    SkillLearn0_Tab = 56, SkillLearn1, SkillLearn2, SkillLearn3,
    // The digits in the names skip 3, but the numbers don't: HorseEquip2 is 61 and HorseEquip4 is
    // 62.
    HorseEquip1 = 60, HorseEquip2, HorseEquip4, HorseEquip5, HorseEquip6, HorseEquip7,
    HorseRide = 66, HorseMove,
    Upgrade1 = 68, Upgrade2, Upgrade3, Upgrade5,
    ItemSell1 = 72, ItemSell2, ItemSell3,
    ItemBuy1 = 75, ItemBuy2, ItemBuy3,
    MiniMapUse1 = 78, MiniMapUse2, MiniMapUse3,
    AreaQuest1 = 81, AreaQuest2, AreaQuest3, AreaQuest4,
    Gathering1 = 85, Gathering2, Gathering3, Gathering4, Gathering5, Gathering6,
    BuJeogCombine1 = 91, BuJeogCombine2, BuJeogCombine3, BuJeogCombine4, BuJeogCombine5, BuJeogCombine6, BuJeogCombine7,
    // Continues the line above as 98, with no number of its own.
    BuJeogCombine8,
    Equip1 = 99
};
// clang-format on
