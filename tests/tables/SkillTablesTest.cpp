// The tables of skills: levels, classes, and effects in words.
#include "tables/BuffRow.h"
#include "tables/OwnCharacterTest.h"

#include "GivenStats.h"
#include "engine/TextTools.h"
#include "game/player/PlayData.h"
#include "game/records/Skills.h"
#include "protocol/Formulas.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/EffectTexts.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillUpgradeInfo.h"
#include "tables/combat/TextData_SkillproficiencyInfo.h"
#include "tables/combat/TextData_SpecialSkill.h"

// Checks how skills are read, found by level and sorted, how their effects are put into words, and
// the tables that build on them: buffs, upgrades, proficiency and states. SkillRow writes a row of
// the skill table and Read() hands the rows to the shared table in TextDataHolder. It has to be
// the shared one, because a skill's text looks up other skills and buffs there. The own character
// is a swordsman unless a test changes that; which skills are its own and what they are called
// goes by its class.
static constexpr int Slash = 1101, Shot = 1201; // skills of a swordsman and of an archer
static constexpr auto AddDamage = Skill_Option_Harvolen::ADD_DAMAGE, MoreLife = Skill_Option_Harvolen::INCREASE_HP,
                      StrikesOn = Skill_Option_Harvolen::ATTACK_CONTINUOUS;

// A row of the skill table.
struct SkillRow {
    int Id = 1, Index = Slash, Level = 1, Job = 1, Type = 1, Target = 6;
    // Texts, so that a test can write something that is no number.
    const char *TypeCool = "0", *OwnCool = "0";
    // The limit follows from the columns: effects start at 21 and take three each, so a sixth one
    // would start at 36, where Buff stands.
    List<std::pair<Skill_Option_Harvolen, std::string>> Effects; // with their formulas; up to five
    int Buff = 0, Grade = 0, Mana = 0;

    std::string Text() const {
        constexpr int HighestLevel = 5;
        struct Column {
            enum : int {
                Id,
                Index,
                Level,
                HighestLevel,
                Grade,
                Job,
                Type = 7,
                Target,
                Mana = 13,
                TypeCool = 15,
                OwnCool,
                Effect1 = 21,
                Buff = 36,
                Count = 39
            };
        };
        std::vector<ColumnText> cells{{Column::Id, Id},           {Column::Index, Index},
                                      {Column::Level, Level},     {Column::HighestLevel, HighestLevel},
                                      {Column::Grade, Grade},     {Column::Job, Job},
                                      {Column::Type, Type},       {Column::Target, Target},
                                      {Column::Mana, Mana},       {Column::TypeCool, TypeCool},
                                      {Column::OwnCool, OwnCool}, {Column::Buff, Buff}};
        // The first effect is in column 21 and its formula in 23, the second in 24 and 26. The
        // columns between them aren't given.
        int column = Column::Effect1;
        for (const auto& [effect, formula] : Effects) {
            cells.push_back({column, ToInt(effect)});
            cells.push_back({column + 2, formula}); // the time of the effect stands between them
            column += 3;
        }
        return RowOf(Column::Count, cells);
    }
};

class SkillTablesTest : public OwnCharacterTest {
protected:
    void SetUp() override {
        OwnCharacterTest::SetUp();
        own->myType = CharacterType::PC;
        own->_Job = JOB_TYPE::SWORDMAN;
    }
    bool Read(const List<SkillRow>& rows) {
        std::string text;
        for (const SkillRow& row : rows) text += row.Text();
        return skills.ReadTextData_New(text);
    }
    TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
};

TEST_F(SkillTablesTest, LevelsAreFoundHoweverTheyAreOrdered) {
    // The rows are out of order on purpose, and level 3 is there twice. The row with Id -1 isn't
    // taken in, so the last level below is 4 and not 5.
    EXPECT_FALSE(Read({{.Level = 3},
                       {.Level = 1, .TypeCool = "soon"},
                       {.Level = 2, .OwnCool = "soon"},
                       {.Level = 3, .Mana = 9},
                       {.Level = 4},
                       {.Id = -1, .Level = 5}}));
    // With -1 no particular level is asked for. The answer is level 1, although the row of level 3
    // was read first.
    EXPECT_EQ(skills.GetBasicSkillData(Slash, -1)->iSkill_Level, 1);
    // Left out, as its own cool-down is no number; that of its type may be missing.
    EXPECT_EQ(skills.GetBasicSkillData(Slash, 2), nullptr);
    // The first row of a level counts; the second one, with a mana of 9, is logged and dropped.
    EXPECT_EQ(skills.GetBasicSkillData(Slash, 3)->Skill_Cost_Mana, 0);
    EXPECT_TRUE(HasLogged("인덱스 : 1101 / 레벨 3"));
    // Two different ends: the highest level that was read is 4, while GetMaxLevel gives the 5 that
    // the rows name as their highest. For a skill that isn't in the table it gives 0.
    EXPECT_EQ(skills.m_dicTextData_SKillInfo_LastLevel[Slash], 4);
    EXPECT_EQ(skills.GetMaxLevel(Slash), 5);
    EXPECT_EQ(skills.GetMaxLevel(1), 0);
    // A skill that isn't learned is shown at level 1, a learned one at the level the player has.
    EXPECT_EQ(skills.GetMyBasicSkillData(Slash)->iSkill_Level, 1);
    Learn(Slash, 3);
    EXPECT_EQ(skills.GetMyBasicSkillData(Slash)->iSkill_Level, 3);
}

TEST_F(SkillTablesTest, OwnSkillsComeFirstAndOthersCantBeLearned) {
    constexpr int OfArchers = 2, OfTwo = 6, OfAll = -1; // classes, as bits
    constexpr int Shared = 7, Common = 8, Unknown = 99; // skills
    Read({{.Index = Shot, .Job = OfArchers, .Grade = 2, .Mana = 30},
          {.Index = Slash, .Grade = 2},
          {.Index = Shared, .Job = OfTwo},
          {.Index = Common, .Job = OfAll}});
    EXPECT_EQ(skills.GetBasicSkillData(Shot, 1)->ePcJob(), JOB_TYPE::ARCHER);
    // 6 is the bits 2 and 4, so there is no single class to name. ePcJob then gives SWORDMAN, even
    // though the swordsman's bit, 1, isn't among them.
    EXPECT_EQ(skills.GetBasicSkillData(Shared, 1)->ePcJob(), JOB_TYPE::SWORDMAN);
    EXPECT_TRUE(skills.IsSkillCorrectJob(Slash));
    EXPECT_TRUE(skills.IsSkillCorrectJob(Common));
    EXPECT_FALSE(skills.IsSkillCorrectJob(Shot));
    EXPECT_FALSE(skills.IsSkillCorrectJob(Unknown));
    EXPECT_FALSE(skills.IsCanLearn(Shot));
    EXPECT_TRUE(skills.IsCanLearn(Slash));
    Learn(Slash);
    // Parts of the score that sorts skills; the highest score comes first.
    constexpr int Learned = 1'000'000'000, OfOwnClass = 100'000'000, OfGradeTwo = 70'000'000;
    // Each part outweighs those after it, and the index decides between equals: 1,170,001,101 for
    // Slash. Shot is neither learned nor of the own class, which leaves 70,001,201.
    EXPECT_EQ(skills.GetBasicSkillData(Slash, 1)->GetSortScore(), Learned + OfOwnClass + OfGradeTwo + Slash);
    EXPECT_EQ(skills.GetBasicSkillData(Shot, 1)->GetSortScore(), OfGradeTwo + Shot);
    // The reduction of 50 is more than the 30 the skill costs; the need stops at 0 and doesn't
    // become negative.
    GivenStats::DecreaseConsumMp() = 50;
    EXPECT_EQ(skills.GetBasicSkillData(Shot, 1)->NeedMP(), 0);
}

TEST_F(SkillTablesTest, FormulasThatAreBrokenGiveNothing) {
    // The parts are divided by bars. Multiplication goes before addition, and equal operators go
    // from left to right, so 10 - 4 - 3 is 3 and not 9. A single "<" shifts to the left. A word
    // that is no number counts as 1, as does an empty formula, whereas missing operands or
    // unmatched brackets make the whole result 0.
    const struct {
        const char* formula;
        double value;
    } cases[] = {
        {"2|+|3|*|4", 14},
        {"(|2|+|3|)|*|4", 20},
        {"10|-|4|-|3", 3},
        {"1|<|16", 65536},
        {"word|+|1", 2},
        {"", 1},
        {"7|/|2", 3.5},
        {"-2.5|*|2", -5},
        {"(|1|+|2", 0},
        {"1|)", 0},
        {"+", 0},
        {"1|+", 0},
        {"5|5", 0},
        {"5|(|3", 0},
        {"(", 0},
        {")", 0},
        {"1201|<|16|+|2500", 78711236}, // more digits than a float has
    };
    for (const auto& [formula, value] : cases) EXPECT_EQ(EvaluateFormula(formula), value) << formula;
}

TEST_F(SkillTablesTest, EffectsAreToldInWords) {
    constexpr int OnlyShoots = 1202;
    const std::string shot = std::to_string(Shot);
    Read({{.Effects = {{StrikesOn, "5000"}, // in ten-thousandths
                       {AddDamage, "1000|+|234.5"},
                       {EffectKind::AnotherSkill, shot},
                       {MoreLife, "3"}}},
          {.Index = OnlyShoots, .Effects = {{EffectKind::AnotherSkill, shot}}}});
    // 5000 ten-thousandths are 0.50, and the sum of the formula is shown with two decimals.
    // MoreLife stands after the other skill and is left out.
    EXPECT_EQ(skills.GetBasicSkillData(Slash, 1)->Get_SkillEffect(), "0.50회 연속 공격\n피해 +1,234.50")
        << "up to the other skill";
    EXPECT_EQ(skills.GetBasicSkillData(OnlyShoots, 1)->Get_SkillEffect(), "");
}

TEST_F(SkillTablesTest, AnotherSkillIsToldWithTheChanceThatItHappens) {
    constexpr int BuffOfSlash = 3012; // has the chance
    // Two numbers in one: the skill is in the bits from 16 upwards, and the lower 16 hold the
    // raise in ten-thousandths, here 2500 or 0.25.
    const std::string quarterMoreOfSlash = std::to_string(Slash) + "|<|16|+|2500";
    Read({{.Effects = {{EffectKind::AnotherSkill, std::to_string(Shot)}}, .Buff = BuffOfSlash},
          {.Index = Shot, .Effects = {{EffectKind::RaisesSkill, quarterMoreOfSlash}}}});
    // Slash itself has no chance, so it comes from its buff. 10,000,000 is one percent, which
    // makes this 40%.
    const BuffRow buff{.Index = BuffOfSlash, .IsHarmful = 1, .Chance = 400'000'000};
    TextDataHolder::GetTextData_BuffInfo().ReadTextData(buff.Text());
    EXPECT_EQ(skills.GetSpecialEffectData(Slash, 1),
              "발동 확률 40.00% \n삼재검 무공" + EffectText(EffectKind::RaisesSkill, 0.25));
}

// A buff tells its own effects up to another skill, and then what that skill's buff does.
TEST_F(SkillTablesTest, BuffsTellWhatTheyDo) {
    constexpr int Buff = 3011, BuffOfSlash = 3012;
    constexpr std::pair<Skill_Option_Harvolen, const char*> None{Skill_Option_Harvolen::NONE, "0"};
    Read({{.Buff = BuffOfSlash}});
    const std::string slash = std::to_string(Slash);
    const BuffRow first{
        .Index = Buff,
        .IsHarmful = 1,
        .Effects = {{EffectKind::MoreExperience, "2.5"}, {EffectKind::AnotherSkill, slash.c_str()}, {MoreLife, "7"}}};
    // Unlike the end that another skill makes, empty effects are passed over: MoreLife in the
    // fifth place is still told. Strikes aren't divided here as they are in the skill table, so 3
    // is shown as 3.00.
    const BuffRow ofSlash{.Index = BuffOfSlash,
                          .IsHarmful = 1,
                          .Effects = {{StrikesOn, "3"}, None, None, None, {MoreLife, "9"}}, // strikes as they are shown
                          .Chance = 400'000'000};
    TextDataHolder::GetTextData_BuffInfo().ReadTextData(first.Text() + ofSlash.Text());
    const _TextData_BuffInfo* buff = nullptr;
    // buff is null until the table has found the row, so the test must not go on without it.
    ASSERT_TRUE(TextDataHolder::GetTextData_BuffInfo().GetTextData_BuffIndex_BaseLevel(buff, Buff));
    EXPECT_EQ(buff->Get_BuffEffect(), "경험치 획득량 +2.50%\n\n40.00% 확률로 발동\n3.00회 연속 공격\n최대 체력 +9.00");
}

TEST_F(SkillTablesTest, AHigherLevelTellsWhatItAdds) {
    Read({{.Level = 1, .Effects = {{AddDamage, "66"}}}, {.Level = 2, .Effects = {{AddDamage, "76"}, {MoreLife, "3"}}}});
    // An effect both levels have is shown as old and new value; one that the lower level lacks is
    // shown with its new value alone.
    EXPECT_EQ(skills.GetBasicSkillData(Slash, 2)->Get_SkillEffect(*skills.GetBasicSkillData(Slash, 1)),
              "피해 +66.00 → 76.00\n최대 체력 +3.00");
}

TEST_F(SkillTablesTest, EachClassHasOneWordForItsSkills) {
    // Both words for a skill are replaced by the one of the own class, so a text may be written
    // with either.
    EXPECT_EQ(TextData_SKillInfo::InWordsOfOwnJob("도술과 스킬"), "무공과 무공");
    own->_Job = JOB_TYPE::DOCTOR;
    EXPECT_EQ(TextData_SKillInfo::InWordsOfOwnJob("무공과 스킬"), "도술과 도술");
}

TEST_F(SkillTablesTest, OptionsSayWhetherTheyArePercent) {
    using Option = Skill_Option_Harvolen;
    // The percent sign comes from the last argument, not from the option. Without a value just the
    // name is given, and an option without a text gives an empty one and a log entry.
    EXPECT_EQ(TextData_SKillInfo::GetSkillEfect_Stat(Option::DEBUFF_PERCENT, "12", false), "약화 효과 적중률 + 12");
    EXPECT_EQ(TextData_SKillInfo::GetSkillEfect_Stat(Option::DEBUFF_PERCENT, "12", true), "약화 효과 적중률 + 12%");
    EXPECT_EQ(TextData_SKillInfo::GetSkillEfect_Stat(Option::DEBUFF_PERCENT), "약화 효과 적중률");
    EXPECT_EQ(TextData_SKillInfo::GetSkillEfect_Stat(Option{40}, "12", true), "");
    EXPECT_TRUE(HasLogged("TranslazionResult is Null : 40 / Data.Skill.SkillOption.40"));
}

TEST_F(SkillTablesTest, BreakingThroughGoesByGradeAndLevel) {
    constexpr int InRage = 1103; // a skill of the type that has no upgrade
    // InRage has the same grade and level as the first row of Slash, so its missing upgrade can
    // come from its type alone.
    Read({{.Level = 1, .Grade = 3}, {.Index = InRage, .Level = 1, .Type = 0, .Grade = 3}, {.Level = 2, .Grade = 3}});
    const auto row = [](int chance) { // in ten-thousandths of a percent
        enum Column { Grade = 1, Level = 3, Success, Count = 8 };
        return RowOf(Count, {{Grade, 3}, {Level, 1}, {Success, chance}});
    };
    TextData_SkillUpgradeInfo upgrades;
    upgrades.ReadTextData(row(550'000) + row(1)); // when a level has several rows, the first one counts
    // The upgrade is found by the grade of the skill and its level; -1 again leads to level 1.
    // 550,000 ten-thousandths are 55 percent, and the second row would have given 0.0001. Level 2
    // has no row in the upgrades.
    ASSERT_NE(upgrades.GetPerposeSkillUpgradeData(Slash, -1), nullptr);
    EXPECT_DOUBLE_EQ(upgrades.GetPerposeSkillUpgradeData(Slash, -1)->Chances().fSuccessPer, 55);
    EXPECT_EQ(upgrades.GetPerposeSkillUpgradeData(Slash, 2), nullptr);
    EXPECT_EQ(upgrades.GetPerposeSkillUpgradeData(InRage, 1), nullptr);
}

TEST_F(SkillTablesTest, ProficiencyStrengthensWhatIsLearned) {
    constexpr int Levels = 30, ColumnsOfALevel = 3, Other = 1102; // Other: a skill
    // Each level takes three columns, and the third stays 0 here. With 30 levels the row has 3 +
    // 90 = 93 columns.
    enum Column { Skill, Experience = 3, Damage, Count = Experience + Levels * ColumnsOfALevel };
    Read({{.Level = 1, .Grade = 3}});
    std::vector<ColumnText> cells{{Skill, Slash}};
    for (int i = 0; i < Levels; i++) {
        cells.push_back({Experience + i * ColumnsOfALevel, (i + 1) * 100});
        cells.push_back({Damage + i * ColumnsOfALevel, (i + 1) * 5}); // in tenths of a percent
    }
    auto& proficiency = TextDataHolder::GetTextData_SkillProficiencyInfo();
    // The second row of Slash is a repetition, and that of Other ends before its first damage.
    proficiency.ReadTextData(RowOf(Count, cells) + RowOf(Count, cells) + RowOf(Damage, {{Skill, Other}}));
    ASSERT_EQ(proficiency.m_dicTextData_SkillProficiencyInfo.Count(), 1) << "once, and only with all its levels";
    EXPECT_EQ(proficiency.m_dicTextData_SkillProficiencyInfo[Slash]->iEachSkill_NeedExp[Levels - 1], 3000);
    EXPECT_EQ(skills.GetBasicSkillData(Slash, 1)->Get_SkillEffectBuffUI(), "") << "not learned";
    // Level 3 is the third entry, 3 * 5 = 15 tenths, thus 1.5%.
    Learn(Slash)->iSkillProficiencyLevel = 3;
    EXPECT_TRUE(Contains(skills.GetBasicSkillData(Slash, 1)->Get_SkillEffectBuffUI(), "피해 증가 1.5%"));
}

TEST_F(SkillTablesTest, StatesExplainThemselvesWithTheirValues) {
    constexpr int Numbered = 7, WithoutNumber = 0;
    enum Column { State, Explanation = 5, Milliseconds = 8, BetweenTicks, Value1, Value2, Count = 14 };
    TextData_SpecialSkill states;
    EXPECT_FALSE(states.ReadTextData("; state\n" +
                                     RowOf(Count, {{State, "x"},
                                                   {Explanation, "[Val_1]/[Tic]|[Val_2]"},
                                                   {Milliseconds, 1999},
                                                   {BetweenTicks, 500},
                                                   {Value1, 30},
                                                   {Value2, 4}}) +
                                     RowOf(Count, {{State, Numbered}, {Value1, 60}}) + "-1\n"));
    EXPECT_TRUE(HasLogged("줄번호 : 1"));
    EXPECT_EQ(states.m_dicTextData_SpecialSkill[Numbered]->_i32ArrValue[0], 60);
    // Places in brackets are filled from the row: [Val_1] with 30, [Tic] with 500 milliseconds in
    // seconds, and the bar becomes a new line.
    EXPECT_EQ(states.m_dicTextData_SpecialSkill[WithoutNumber]->GetEffectExplain_At_OnePoint(), "30/0.5\n4");
    // Whole seconds, rounded down: 1999 milliseconds are 1.
    EXPECT_EQ(states.m_dicTextData_SpecialSkill[WithoutNumber]->GetDurateTime_For_Second(), 1);
}

TEST_F(SkillTablesTest, WhoIsSlowedWalksAndStrikes) {
    // States are bits of 32-bit words, so the number of the state is reduced to its place within
    // its word.
    const uint32_t slowed = 1u << (static_cast<int>(e_StateModifiers::Slow) % 32);
    EXPECT_EQ(_TextData_SpecialSkill::IsMakeCannotMove(slowed), 0u);
    EXPECT_EQ(_TextData_SpecialSkill::IsMakeCannotUseAttack(slowed), 0u);
}

TEST_F(SkillTablesTest, BindingIsNotShown) {
    EXPECT_FALSE(_TextData_SpecialSkill::IsUiUpdateType(e_StateModifiers::Binding));
}
