// The points that a new level brings, in the window of the own character.
#include "ui/items/ItemsFixture.h"

#include "GivenStats.h"
#include "protocol/Structures.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/Growth.h"
#include "ui/character/StatGains.h"
#include "ui/character/UICon_Charinfo.h"
#include "world/PC.h"

class StatPointsTest : public ItemsFixture {};

TEST_F(StatPointsTest, OnePressProposesWhatSuitsTheClass) {
    GivenStats::BonusStatPoint() = 3;
    manager->UIOpen(enum_UICon::UICon_Charinfo);
    const auto window = Shown<UICon_Charinfo>(enum_UICon::UICon_Charinfo);
    ASSERT_TRUE(window);
    for (const auto& [job, stat] : {std::pair(JOB_TYPE::SWORDMAN, CHARACTER_STAT::STR),
                                    {JOB_TYPE::MAGICIAN, CHARACTER_STAT::INT},
                                    {JOB_TYPE::GUNNER, CHARACTER_STAT::DEX},
                                    {JOB_TYPE::MONK, CHARACTER_STAT::INT}}) {
        me->_Job = job;
        window->ClickResetButton();
        window->ClickSuitedButton();
        App::RunFrames(2);
        EXPECT_EQ(window->_AddStats[ToInt(stat)], 2);
        EXPECT_EQ(window->_AddStats[ToInt(CHARACTER_STAT::CON)], 1);
        EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Type1)) << "it asks first";
    }
}

TEST_F(StatPointsTest, PointsPromiseNoMoreThanThatAllBlowsAreCritical) {
    constexpr auto Criticals = BALANCE_POWER_PARTS32::CRITICAL_PER;
    me->_Job = JOB_TYPE::SWORDMAN;
    StatGains gains;
    gains.Added[ToInt(CHARACTER_STAT::DEX)] = 1000;
    for (const auto& [now, gain] : {std::pair(10, 5), {97, 3}, {100, 0}}) {
        BalanceInfo balance;
        balance._i32PartsArray[ToInt(Criticals)] = now;
        Game()._PlayData->_Stat.SetBalanceInfo(balance, false);
        EXPECT_EQ(gains.Of(Criticals), gain) << "beside " << now << " percent";
    }
}
