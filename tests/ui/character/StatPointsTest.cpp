// The points that a new level brings, in the window of the own character.
#include "ui/items/ItemsFixture.h"

#include "GivenStats.h"
#include "protocol/enums/Growth.h"
#include "ui/character/UICon_Charinfo.h"
#include "world/PC.h"

class StatPointsTest : public ItemsFixture {};

TEST_F(StatPointsTest, NoMoreCanBeSpentThanThereIs) {
    GivenStats::BonusStatPoint() = 3;
    manager->UIOpen(enum_UICon::UICon_Charinfo);
    const auto window = Shown<UICon_Charinfo>(enum_UICon::UICon_Charinfo);
    ASSERT_TRUE(window);
    window->StatPlus(CHARACTER_STAT::CON);
    window->StatMax(CHARACTER_STAT::STR);
    EXPECT_EQ(window->_AddStats[ToInt(CHARACTER_STAT::STR)], 2);
    window->StatPlus(CHARACTER_STAT::CON);
    window->StatMax(CHARACTER_STAT::CON);
    EXPECT_EQ(window->_AddStats[ToInt(CHARACTER_STAT::CON)], 1);
    window->StatMinus(CHARACTER_STAT::CON);
    window->StatMinus(CHARACTER_STAT::CON);
    EXPECT_EQ(window->_AddStats[ToInt(CHARACTER_STAT::CON)], 0);
}
