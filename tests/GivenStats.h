// Single stats of the own character. Tests set them as the server would, but nobody is told.
//
//     GivenStats::MaxHp() = 1000;
#pragma once

#include "game/GameMain.h"
#include "game/player/PlayData.h"

struct GivenStats {
    static int64_t& MaxHp() { return Own()._i64Hp; }
    static int64_t& MaxMp() { return Own()._i64Mp; }
    static int& AtkSpeed() { return Own()._i32AtkSpeed; }
    static int& DecreaseConsumMp() { return Own()._i32DecreaseConsumMp; }
    static int& BonusStatPoint() { return Own()._i32BonusStatPoint; }
    static int& BonusSkillPoint() { return Own()._i32BonusSkillPoint; }

private:
    static Stat& Own() { return Game()._PlayData->_Stat; }
};
