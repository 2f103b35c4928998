// When skills come, what they cost and how long they are trained, as docs/curve.md says.
#include "Curve.h"
#include "server/HuntingPay.h"

using namespace Server;

class CurveOfSkills : public Curve {};

TEST_F(CurveOfSkills, EveryClassLearnsSomethingWithinEachTenLevels) {
    constexpr int Levels = 10;
    for (const auto& [job, kind] : world.Jobs)
        for (int from = 0; from < world.MaxLevel(); from += Levels) {
            const auto isTaughtThen = [&, job = job](const Table::Row& terms) {
                const int level = terms.Int("level");
                return world.Skills.at(terms.Int("skill")).IsFor(job) && level >= from && level < from + Levels;
            };
            EXPECT_TRUE(std::ranges::any_of(world.ClientTable("SkillTeaching").Rows(), isTaughtThen))
                << "class " << job << " from level " << from;
        }
}

TEST_F(CurveOfSkills, SkillsCountInThePowerThatPlayersSee) {
    for (const auto& [job, kind] : world.Jobs) {
        Hero hero;
        hero.Job = job;
        hero.Level = 50;
        for (const auto& [index, skill] : world.Skills) {
            if (!skill.IsFor(job) || !skill.IsUsed() || skill.Does == Effect::Cleanses) continue;
            const int before = hero.BattlePower(world);
            hero.Skills[index] = 1;
            const int learned = hero.BattlePower(world);
            hero.Skills[index] = skill.Levels.Count();
            // Buffs such as light feet don't count as strength.
            const bool isOfUse = skill.At(1).PauseMs > 0 && skill.Does != Effect::Buff;
            if (isOfUse) {
                EXPECT_TRUE(before < learned && learned < hero.BattlePower(world)) << index;
            }
        }
    }
}

// A skill costs the same from a teacher as from a book: some minutes of hunting.
TEST_F(CurveOfSkills, ABookCostsWhatATeacherTakes) {
    constexpr int LeastLevel = 5, Minutes = 15; // the first skills cost what that level earns
    for (const Table::Row& terms : world.ClientTable("SkillTeaching").Rows()) {
        const int coins = terms.Int("coins"), level = terms.Int("level");
        for (const auto& [index, item] : world.Items)
            if (const int price = PriceOf(index); item.Teaches() == terms.Int("skill") && price > 0) {
                EXPECT_TRUE(coins == 0 || terms.Int("book") == 0) << item.Name << " is paid for twice";
                EXPECT_TRUE(coins == 0 || coins == price) << item.Name;
                EXPECT_LE(price, CoinsOfHunting(std::max(level, LeastLevel), Minutes)) << item.Name;
            }
    }
}

// Training a skill goes on to the last levels.
TEST_F(CurveOfSkills, TheFirstStagesOfTrainingComeAtOnceAndTheLastTakeHours) {
    constexpr int FirstGift = 1000, Stages = 30; // FirstGift: the experience for training that a beginner has
    // Each stage has three columns: the experience that it takes, the damage that it adds, and the experience that
    // comes back when all stages up to it are forgotten.
    constexpr int OfEach = 3, Returned = 2;
    const double hour = CommonOf(stages.Count() - 1).Exp * KillsAnHour;
    for (const Table::Row& skill : world.ClientTable("SkillproficiencyInfo").Rows()) {
        const int first = skill.Place("experience"), last = first + OfEach * (Stages - 1);
        EXPECT_LE(skill.Int(first) + skill.Int(first + OfEach), FirstGift);
        EXPECT_NEAR(skill.Int(last) / hour, 2, 1) << "hours for the last stage of " << skill.Int("skill");
        EXPECT_NEAR(skill.Int(last + Returned) / hour, 10, 5) << "hours for all of " << skill.Int("skill");
    }
}
