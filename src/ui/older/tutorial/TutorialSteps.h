// The steps of the older tutorial, by the numbers of their table.
#pragma once

#include "engine/Standard.h"

// clang-format off
enum class enum_TutorialProcess : int32_t {
    None,
    QuestAccept1, QuestAccept2, LeeHwaClick, CharOperation1, CharOperation2,
    ArmorEquip1, Equip2, Equip3, ArmorEquip2, ArmorEquip3, ArmorEquip4, ArmorEquip5, ArmorEquip6, ArmorEquip7,
    ArmorEquip8, ArmorEquip9,
    QuestMove1, QuestMove2, AttackOperation1, AttackOperation2,
    SkillRegist1, SkillRegist2, SkillRegist3, SkillRegist4, SkillRegist5, SkillRegist6, SkillRegist7, SkillRegist8,
    AutoAttack1, StatUp1, StatUp2, StatUp3, StatUp4, QuestAccept3, QuestAccept4,
    GetEightStoneItemUse1, GetEightStoneItemUse2, GetEightStoneItemUse3, GetEightStoneItemUse4,
    EightStone1, EightStone2, EightStone3, EightStone4, ItemUse1, ItemUse2, ItemUse3,
    ItemAutoUse1, ItemAutoUse2, ItemAutoUse3, ItemAutoUse4, ItemAutoUse5, ItemAutoUse6, QuestMove2_1, QuestMove2_2,
    SkillLearn0, SkillLearn0_Tab, SkillLearn1, SkillLearn2, SkillLearn3,
    HorseEquip1, HorseEquip2, HorseEquip4, HorseEquip5, HorseEquip6, HorseEquip7, HorseRide, HorseMove,
    Upgrade1, Upgrade2, Upgrade3, Upgrade5, ItemSell1, ItemSell2, ItemSell3, ItemBuy1, ItemBuy2, ItemBuy3,
    MiniMapUse1, MiniMapUse2, MiniMapUse3, AreaQuest1, AreaQuest2, AreaQuest3, AreaQuest4,
    Gathering1, Gathering2, Gathering3, Gathering4, Gathering5, Gathering6,
    BuJeogCombine1, BuJeogCombine2, BuJeogCombine3, BuJeogCombine4, BuJeogCombine5, BuJeogCombine6, BuJeogCombine7,
    BuJeogCombine8, Equip1
};
// clang-format on
