// The points that a new level brings, in the window of the own character, and the rows for its values.
#include "ui/items/ItemsFixture.h"

#include "GivenStats.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/Hud.h"
#include "ui/character/CharInfo_Ability.h"
#include "ui/character/UICon_Charinfo.h"
#include "world/PC.h"

// Spends a stock of three points through the window's own button functions, and fills one value
// row again and again for two jobs to see when it hides.
class StatPointsTest : public ItemsFixture {};

TEST_F(StatPointsTest, NoMoreCanBeSpentThanThereIs) {
    GivenStats::BonusStatPoint() = 3;
    manager->UIOpen(enum_UICon::UICon_Charinfo);
    const auto window = Shown<UICon_Charinfo>(enum_UICon::UICon_Charinfo);
    ASSERT_TRUE(window);
    window->StatPlus(CHARACTER_STAT::CON);
    window->StatMax(CHARACTER_STAT::STR);
    // The first plus took one of the three points, so the maximum for STR is the two that are
    // left. The next plus and maximum for CON find nothing to take, and CON stays at 1.
    EXPECT_EQ(window->_AddStats[ToInt(CHARACTER_STAT::STR)], 2);
    window->StatPlus(CHARACTER_STAT::CON);
    window->StatMax(CHARACTER_STAT::CON);
    EXPECT_EQ(window->_AddStats[ToInt(CHARACTER_STAT::CON)], 1);
    window->StatMinus(CHARACTER_STAT::CON);
    // The second minus finds CON at 0 already and must not make it negative.
    window->StatMinus(CHARACTER_STAT::CON);
    EXPECT_EQ(window->_AddStats[ToInt(CHARACTER_STAT::CON)], 0);
}

TEST_F(StatPointsTest, OnlySwordsmenSeeWeaponSkillsTheyLack) {
    const auto row = Templates::Make<CharInfo_Ability>("CharInfo_Ability", canvas);
    using enum StatType2914K;
    for (const auto& [job, type, isShown] : {std::tuple{JOB_TYPE::SWORDMAN, Sword, true},
                                             {JOB_TYPE::ARCHER, Sword, false},
                                             {JOB_TYPE::ARCHER, Him, true},
                                             {JOB_TYPE::ARCHER, Claw, false},
                                             {JOB_TYPE::ARCHER, Level, true}}) {
        me->_Job = job;
        // The same row is used for all cases, so a call must also show again what an earlier one
        // has hidden.
        row->Set(type);
        EXPECT_EQ(row->Object().ActiveSelf(), isShown) << ToInt(type);
    }
}
