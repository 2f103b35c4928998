// Levels and experience of skills as the server tells them, within what the table knows.
#include "world/ControlTest.h"

#include "game/records/Skills.h"
#include "protocol/Combat.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillproficiencyInfo.h"

// A skill of two levels, which the player learns.
class SkillLevelsTest : public ControlTest {
protected:
    // The rows must be in the tables before the last line, which teaches the skill through the
    // same message that later raises it.
    void SetUp() override {
        ControlTest::SetUp();
        TextData_SKillInfo& table = TextDataHolder::GetTextData_SKillInfo();
        for (int level = 1; level <= 2; ++level) {
            // The table gets the address of the row, so the rows are members and outlast this
            // method. Level 1 lies in levels[0].
            _TextData_SKillInfo_New& row = levels[level - 1];
            row.iSkill_Index = Skill;
            row.iSkill_Level = level;
            table.m_dicTextData_SKillInfo_New.Ensure(Skill).Add(level, &row);
        }
        table.m_dicTextData_SKillInfo_FirstLevel.Set(Skill, 1);
        // Only the first entry is filled, which is enough while the skill stays at level 1.
        practice.iEachSkill_NeedExp[0] = MostExp;
        TextDataHolder::GetTextData_SkillProficiencyInfo().m_dicTextData_SkillProficiencyInfo.Set(Skill, &practice);
        Reaches(1);
    }
    static void Reaches(int level) {
        SP_Skill_Upgrade news;
        news.iSkillID = Skill;
        news.iResultSkillLevel = level;
        Game().networkProcess->ReceiveSkillUpgrade(news);
    }
    static void Gains(int skill, int exp) {
        SP_SKILL_EXP news;
        news.i32SkillIndex = skill;
        news.i32Exp = exp;
        Game().networkProcess->ReceiveSkillExp(news);
    }

    static constexpr int Skill = 20, NotLearned = 21, MostExp = 500;
    _TextData_SKillInfo_New levels[2];
    _TextData_SkillproficiencyInfo practice;
};

TEST_F(SkillLevelsTest, EndWithTheTable) {
    // Stops the test here, since the lines below use the record without asking whether it exists.
    ASSERT_TRUE(Game().holdSkill.Contains(Skill));
    Reaches(2);
    EXPECT_EQ(Game().holdSkill[Skill]->iSkillLevel, 2);
    // The table ends at level 2, so level 3 is logged and the skill keeps its 2.
    Reaches(3);
    EXPECT_EQ(Game().holdSkill[Skill]->iSkillLevel, 2);
    EXPECT_TRUE(HasLogged("없는 스킬 레벨 받음"));
}

TEST_F(SkillLevelsTest, TakeNoMoreExperienceThanTheyNeed) {
    // What is told is held between 0 and 500. The record is unsigned: a -5 stored as it is would
    // read 4294967291.
    for (const auto& [told, kept] : {std::pair(-5, 0), {300, 300}, {9000, MostExp}}) {
        Gains(Skill, told);
        EXPECT_EQ(Game().holdSkill[Skill]->iSkillExp, static_cast<uint32_t>(kept));
    }
    Gains(NotLearned, 300);
    EXPECT_TRUE(HasLogged("SkillExpUp Setting Error"));
}
