// The points that a new level brings, in the window of the own character.
#include "ui/items/ItemsFixture.h"

#include "GivenStats.h"
#include "protocol/enums/Growth.h"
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
