// How skills cool down after the server has confirmed that one was used.
#include "handlers/CombatTest.h"

#include "game/records/Skills.h"
#include "protocol/Combat.h"
#include "protocol/enums/Combat.h"
#include "tables/combat/TextData_SKillInfo.h"

// Three skills are learned, of which two are of the same kind.
class CastsTest : public CombatTest {
protected:
    // Numbers start at 1 because 0 stands for no skill where the reserved one is kept. The row of
    // a skill is therefore found at its number less one.
    enum Skill { Cast = 1, Related, Other };

    void SetUp() override {
        CombatTest::SetUp();
        constexpr int Kind = 5, OtherKind = 7;
        TextData_SKillInfo& table = TextDataHolder::GetTextData_SKillInfo();
        for (const int skill : {Cast, Related, Other}) {
            _TextData_SKillInfo_New& row = skills[skill - 1];
            row.iSkill_Index = skill;
            row.iSkill_Level = 1;
            row.iSkill_Target = ToInt(SkillTarget::Anybody);
            row.Skill_CoolType = skill == Other ? OtherKind : Kind;
            row.Skill_Own_CoolTime = 8000;
            row.Skill_Type_CoolTime = 3000;
            // Rows are found by skill and then by level, and each skill has level 1 only. The
            // table keeps pointers, so a test can still change a row after SetUp.
            table.m_dicTextData_SKillInfo_New.Ensure(skill).Set(1, &row);
            table.m_dicTextData_SKillInfo_FirstLevel.Set(skill, 1);
            Learn(skill);
        }
    }
    // Only the caster varies. The target is the player in each case, so a stranger's skill also
    // concerns him and still must not count as his own.
    void UseIt(uint32_t who = Own) {
        SP_Skill cast;
        cast.iSkillIndex = Cast;
        cast.iSkillLv = 1;
        cast.dwFieldUnique1 = who;
        cast.dwFieldUnique2 = Own;
        process->ReceiveSkill(cast);
    }
    // The clock is read again when the check runs, after the news. The comparison holds only if
    // the clock hasn't moved on in between, so no frames may run there.
    static float In(float seconds) { return Clock::RealTime() + seconds; }
    static const SkillData& Held(int skill) { return *Game().holdSkill[skill]; }

    _TextData_SKillInfo_New skills[3];
};

TEST_F(CastsTest, SkillsOfAKindCoolDownTogether) {
    UseIt();
    // The used skill cools down for its own 8000 ms. The related one waits for the 3000 ms of
    // their kind, and the skill of the other kind only for the short wait that all share.
    EXPECT_FLOAT_EQ(Held(Cast).fEndTime_OwnCool, In(8));
    EXPECT_FLOAT_EQ(Held(Related).fEndTime_TypeCool, In(3));
    EXPECT_EQ(Held(Other).fEndTime_TypeCool, 0);
    EXPECT_FLOAT_EQ(Held(Other).fEndTime_WholeCool, In(SkillData::WholeCool));
}

// Where many of a class fight, others would otherwise take away the skill that the player has just pressed.
TEST_F(CastsTest, OthersLeaveTheReservedSkillAlone) {
    Game().i32_ToBeUsedAtkSID = Cast;
    UseIt(Stranger);
    EXPECT_EQ(Game().i32_ToBeUsedAtkSID, Cast);
    UseIt();
    EXPECT_EQ(Game().i32_ToBeUsedAtkSID, 0);
}

TEST_F(CastsTest, ItemsRaiseSkillsBeyondTheTable) {
    // Two levels on top of the first make 3, for which there is no row. The cooldown must still be
    // found, and it is the 8 seconds of level 1.
    Game().holdSkill[Cast]->iSkillAddLevel = 2;
    UseIt();
    EXPECT_FLOAT_EQ(Held(Cast).fEndTime_OwnCool, In(8));
}

TEST_F(CastsTest, TheServerSetsHowLongASkillCoolsDown) {
    SP_SKILL_COOL_TIME set;
    set._i32SKillidx = Related;
    // No skill has been used here. The 5 seconds come from the news alone and not from the 8 in
    // the table.
    set._i32CoolTime = 5000;
    process->ReceiveSkillCoolTime(set);
    EXPECT_FLOAT_EQ(Held(Related).fEndTime_OwnCool, In(5));
}

TEST_F(CastsTest, AfterAPushBlowsPushForAWhile) {
    constexpr int LastsMs = 5000;
    // The effect lasts 5000 milliseconds, while the time it ends is kept in seconds, so 5 are
    // added to the present.
    skills[Cast - 1].SkillEffectList.Add({Skill_Option_Harvolen::PUSH, LastsMs, "2"});
    UseIt();
    EXPECT_EQ(Game().networkMain->TimeStampKnockback, Game().GetTImestampNowRealTime() + LastsMs / 1000);
}
