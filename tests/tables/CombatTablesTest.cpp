// Tables of blows, classes and growth, and what the bar of buffs shows of them.
#include "tables/BuffRow.h"
#include "tables/OwnCharacterTest.h"

#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameOption.h"
#include "game/Localization.h"
#include "game/TimeConvert.h"
#include "game/records/BuffRecords.h"
#include "game/records/GrowthRecords.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_AttackInfo.h"
#include "tables/combat/TextData_AttackTime.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "tables/combat/TextData_CameraAction.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "tables/combat/TextData_CharacterStatInfo.h"
#include "tables/combat/TextData_ExpInfo.h"
#include "tables/combat/TextData_LevelLimitInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/SimpleAlarmManager.h"

using CombatTablesTest = OwnCharacterTest;

// The number in the first column of a row. Rows of Players are kept in the PC dictionary of the
// table and rows of Monsters in its NPC dictionary. The row of Nobody, number 3, appears in
// neither.
enum TimingsOf { Players = 1, Monsters, Nobody };
// Replaces the cell of one animation in a row. Animation counts from 0, so 2 means the third of
// the ten cells, which the reader's messages call 3.
struct TimingsOfAnimation {
    int Animation;
    std::string Cell;
};
// A row of the table that tells when the blows of a model land. Each of its ten animations has a cell with eight parts
// of the animation, one for each direction, clockwise from twelve o'clock on. All cells are the same, except `other`.
static std::string Timings(TimingsOf type, int model, const std::string& cell,
                           const std::optional<TimingsOfAnimation>& other = {}) {
    std::string row = fmt::format("{}\t{}", static_cast<int>(type), model);
    // The index i is also the animation's number, so the cell of animation i ends up in column i +
    // 2, behind type and model.
    for (int i = 0; i < 10; i++) row += '\t' + (other && other->Animation == i ? other->Cell : cell);
    return row + '\n';
}

// One table with good and broken rows is read first. The cases then ask it for timings, among them
// animations, directions and models that it doesn't have.
TEST_F(CombatTablesTest, BlowsLandWhenTheirAnimationSays) {
    const std::string clock = "0/10,1/10,2/10,3/10,4/10,5/10,6/10,7/10";
    TextData_AttackTime table;
    const List<std::string> lines{
        "; type\tindex\n",
        Timings(Players, 5, clock),
        Timings(Monsters, 5, clock, TimingsOfAnimation{2, "0/0,1/0,1,1,1,1,1"}), // only seven directions
        Timings(Monsters, 6, clock, TimingsOfAnimation{3, "0/0,1/0,1/2,1/2,1/2,1/2,1/2,1/2"}),
        Timings(Nobody, 7, clock),
        Timings(Monsters, 0, "3/10,3/10,3/10,3/10,3/10,3/10,3/10,3/10"), // for all that have no row
        Timings(Players, 5, "x"),                                        // no numbers
        "x\t1\n",
        Timings(Players, 5, clock), // this row is known already
        "1\t8\t1/2\n",              // the row is too short
    };
    // Each row brings its own line break, so they are joined with nothing between them. The
    // comment line must stay in the text, because the messages checked below count it.
    table.ReadTextData(Join(lines, ""));
    EXPECT_EQ(table.m_dicTextData_AttackTime_PC.Keys(), List<int>{5});
    // Monster 5 is missing although nine of its cells are good: one cell with seven directions
    // costs the whole row. Monster 6 stays despite its fractions with a zero below the line.
    EXPECT_EQ(table.m_dicTextData_AttackTime_NPC.Keys(), (List<int>{6, 0}));
    // Lines and animations are both counted from 1 here. The row of monster 5 is the third line,
    // and its animation 2 is called 3. The repeated row of player 5 is the ninth line.
    EXPECT_TRUE(HasLogged("타입 2 / 5인덱스의 3공격 모션의 방향이 8개가 아닙니다3 번 째 줄"));
    EXPECT_TRUE(HasLogged("9 번 째 줄TextData_AttackTimeError _  PC Index 중복 에러  5"));

    using enum CharacterType;
    // AtOnce is what a blow at 0/10 yields, so a timing is never quite zero in these cases. Usual
    // is the answer when no usable fraction is found.
    constexpr float AtOnce = 0.0001f, Usual = 0.5f;
    struct Case {
        const char* Name;
        CharacterType Who;
        int Model, Animation;
        // The cells run clockwise, so direction d belongs to part (8 - d) % 8 of the cell.
        // Direction 1 takes the last part, 7/10, and direction 7 the second, 1/10. Directions
        // outside 0 to 7 take part 4, that of six o'clock.
        int Direction; // these go counterclockwise
        float Timing;
    };
    // YOU shares the rows of PC. Row 0 helps out for monsters alone: monster 7 has no row and gets
    // its 0.3, while player 6 gets the usual timing.
    for (const Case& blow : {Case{"at twelve o'clock", PC, 5, 0, 0, AtOnce},
                             {"of the own character", YOU, 5, 0, 1, 0.7f},
                             {"of the last animation", PC, 5, 9, 7, 0.1f},
                             {"no such direction: that of six o'clock", PC, 5, 0, 8, 0.4f},
                             {"no direction", PC, 5, 0, -1, 0.4f},
                             {"no such animation", PC, 5, 10, 1, Usual},
                             {"no such row", PC, 6, 0, 1, Usual},
                             {"a fraction of nothing", NPC, 6, 3, 0, Usual},
                             {"a half", NPC, 6, 3, 7, 0.5f},
                             {"of a monster", NPC, 6, 4, 7, 0.1f},
                             {"of a monster without a row", NPC, 7, 0, 1, 0.3f},
                             {"of what strikes nobody", FIELDITEM, 5, 0, 1, Usual}})
        EXPECT_FLOAT_EQ(table.GetAttackTiming(blow.Model, blow.Who, blow.Animation, blow.Direction), blow.Timing)
            << blow.Name;
    // This comes after the cases, since the option shifts the timings they expect. Direction 1 has
    // 0.7 in the table, and with -1 the result would fall below zero, so it is held at the
    // smallest timing.
    Game().gameOption->fAttackTimingValue = -1; // brings all blows forward
    EXPECT_FLOAT_EQ(table.GetAttackTiming(5, PC, 0, 1), AtOnce) << "no blow lands before its animation begins";
}

TEST_F(CombatTablesTest, AttacksOfTheFirstKindShoot) {
    constexpr uint32_t Blow = 3'000'000'000, Shot = 7;
    // The index is an int64_t so that the same helper can write -1 as well as 3,000,000,000, which
    // an int can't hold.
    const auto row = [](int64_t index, int kind) { // then an effect, three delays, three sounds and three more effects
        return fmt::format("{}\t{}\tArrow\t0.5\t0.25\t0.1\ta\tb\tc\td\te\tFlying\n", index, kind);
    };
    TextData_AttackInfo attacks;
    // The row with -1 is left out, but reading goes on behind it and still succeeds. Other tables
    // end at such an index, as the test of camera moves shows.
    EXPECT_TRUE(attacks.ReadTextData(row(-1, 1) + row(Blow, 2) + row(Shot, 1))) << "no index is below 0";
    EXPECT_EQ(attacks._dicTextData_AttackInfo.Keys(), (List<uint32_t>{Blow, Shot}));
    EXPECT_FALSE(attacks._dicTextData_AttackInfo[Blow]->_bAttack_Shot);
    EXPECT_TRUE(attacks._dicTextData_AttackInfo[Shot]->_bAttack_Shot);
    EXPECT_EQ(attacks._dicTextData_AttackInfo[Shot]->_strAttack_ShotEffect, "Flying");
}

TEST_F(CombatTablesTest, ACameraMoveZoomsOnlyInTimesAboveZero) {
    TextData_CameraAction moves;
    // Of the four times, 0 and -1 are dropped and the others move together, so a position in the
    // list read from them isn't the position in the cell.
    const std::string numbers = "\t1\t2\t3\t4\t5\t6\t7\t8\t9\t10\t11\t12", times = "\t0.5/0/-1/2";
    // The result is false, yet row 4, which was read before the end, stays in the table and is
    // used by the next check.
    EXPECT_FALSE(moves.ReadTextData("4" + numbers + times + "\t0\t1\t1\n-1")) << "an index below 0 cuts it short";
    EXPECT_EQ(moves.m_dicTextData_CameraAction[4]->fZoom_DetailTime, (List<float>{0.5f, 2}));
    EXPECT_ANY_THROW(moves.ReadTextData("4" + numbers)) << "its times are missing";
}

TEST_F(CombatTablesTest, AChangeNeedsAThingForEachClass) {
    using Change = _TextData_ChangeJob;
    // The two types outside the range fare differently. Row 3 with type 14 is dropped without a
    // message, while row -5 with type -1 is logged and still kept.
    constexpr int TypeBeyondAll = 14, TypeBelowAll = -1, PriceIfBound = 20;
    const auto row = [](int index, int type, const char* things) { // an item pays for the change: number 9
        return fmt::format("{}\t{}\t1\t{}\t9\t10\t{}\n", index, type, things, int{PriceIfBound});
    };
    TextData_ChangeJobInfo table;
    // The things stand in the order of the seven classes, and 0 means that a class has none. Row 4
    // names just three things, so it is logged and left out.
    EXPECT_TRUE(table.ReadTextData(row(1, Change::Equipment, "5001/2/3/4/5/6/0/8") + // an eighth counts for nobody
                                   row(2, Change::Equipment, "5001/0/0/0/0/0/0") +
                                   row(3, TypeBeyondAll, "1/2/3/4/5/6/7") + row(4, Change::Equipment, "1/2/3") +
                                   row(-5, TypeBelowAll, "1/2/3/4/5/6/7") + row(6, Change::Emblems, "1/2/3/4/5/6/7")));
    EXPECT_EQ(table.m_dicTextData_ChangeJob.Keys(), (List<int>{1, 2, -5, 6}));
    EXPECT_EQ(Logged.Count(), 2) << "of the rows 4 and -5";
    EXPECT_EQ(table.m_Type_ChangeJobList[Change::Equipment].Count(), 2);
    // Both rows 1 and 2 name thing 5001, and the later one replaces the earlier in this
    // dictionary. Thing 6 stands in row 1 alone and still leads there.
    EXPECT_EQ(table.m_dicEquip[5001]->iIndex, 2) << "the last row with a thing counts";
    EXPECT_EQ(table.m_dicEquip[6]->iBoundValue, PriceIfBound);
    EXPECT_FALSE(table.m_dicEquip.Contains(0));
    EXPECT_EQ(table.m_dicEmblem[7]->iIndex, 6);
}

TEST_F(CombatTablesTest, ALevelMayNeedMoreThanAnIntHolds) {
    TextData_ExpInfo levels;
    // The lines "x" and "2, x" don't end the table, so level 3 behind them is still read. Its
    // 5,000,000,000 is beyond even an unsigned number of 32 bits, which ends at 4,294,967,295.
    EXPECT_TRUE(levels.ReadTextData("1\t60\nx\n2\tx\n3\t5000000000"));
    EXPECT_EQ(levels.MaxLevel, 3);
    EXPECT_EQ(levels.m_dicTextData_ExpInfo[3]->iExp_NeedExp, 5'000'000'000u);
}

TEST_F(CombatTablesTest, ATableOfLevelsThatIsCutShortDoesntTellTheHighest) {
    TextData_ExpInfo levels;
    EXPECT_FALSE(levels.ReadTextData("1\t60\n-1")) << "an index below 0 cuts it short";
    // The good row of level 1 doesn't count here: the highest level stays 0 unless the reading
    // gets to the end of the table.
    EXPECT_EQ(levels.MaxLevel, 0);
}

// The window lists a group as it stands in the table, and asks for no row by its index.
TEST_F(CombatTablesTest, AGroupOfStatsHasAlsoTheRowsWhoseIndexIsTaken) {
    constexpr int Group = 2, Other = 1;
    const auto row = [](int index, int group, const char* name) {
        return fmt::format("{}\t{}\t{}\t1\t0\t0\t0\n", index, group, name);
    };
    TextData_CharacterStatInfo stats;
    stats.ReadTextData(row(1, Group, "a") + row(2, Other, "b") + row(1, Group, "c"));
    // The dictionary has one entry for each index, 1 and 2, though three rows were read. The group
    // keeps both rows with index 1, in the order of the table.
    EXPECT_EQ(stats.m_dicTextData_CharacterStat.Count(), 2);
    ASSERT_EQ(stats.m_dicStatMapping[Group].Count(), 2);
    EXPECT_EQ(stats.m_dicStatMapping[Group][1]->_strName, "c");
}

TEST_F(CombatTablesTest, AWindowOpensAtItsLevel) {
    constexpr int Chat = 5, Unlimited = 6, Least = 30; // two windows, and the level that the first one needs
    TextData_LevelLimitInfo limits;
    // The broken index "x" is logged, but its row still sets level 30 for window 5. The later row
    // with level 1 doesn't lower it.
    limits.ReadTextData("x\t5\tChat\t30\n2\t5\tChat\t1"); // the first row of a window counts
    EXPECT_TRUE(HasLogged("iArrNum : 0"));
    own->level = Least - 1;
    // True means that the window is still closed. At level 29 it is, and at exactly 30 it no
    // longer is.
    EXPECT_TRUE(limits.UILevelLimitCheck(Chat));
    EXPECT_FALSE(limits.UILevelLimitCheck(Unlimited));
    own->level = Least;
    EXPECT_FALSE(limits.UILevelLimitCheck(Chat));
}

// --- What the buff bar shows

TEST_F(CombatTablesTest, OnlyBuffsOfSkillsTellTheirLevel) {
    const BuffRow ofSkill{.Index = 3011, .Base = 301, .Level = 2, .IsHarmful = 1};
    const BuffRow ofItem{.Index = 4011, .Base = 401, .Level = 2, .IsOfItem = 1};
    // The buffs below look their rows up in this shared table by index, so it must be filled
    // before they are asked.
    TextDataHolder::GetTextData_BuffInfo().ReadTextData(ofSkill.Text() + ofItem.Text());
    // Texts go by the base of a buff, 301, and not by its index, 3011. The levels of a buff can
    // thus share one name.
    const std::string poison = Localization::Translate("TextData.BuffInfo.BuffName.301");
    const std::string incense = Localization::Translate("TextData.BuffInfo.BuffName.401");
    // Number 9 has no row. It must give an empty name and the plain type instead of failing.
    const struct {
        int index;
        std::string name;
        enum_SmallBuffType type;
    } cases[] = {{3011, poison + " Lv.2", enum_SmallBuffType::PK_GwangSal_Debuff},
                 {4011, incense, enum_SmallBuffType::Buff},
                 {9, "", enum_SmallBuffType::Buff}};
    for (const auto& [index, name, type] : cases) {
        csBuff_ApplyInfo buff;
        buff._i32BuffIndex = index;
        EXPECT_EQ(buff.GetNameAndLevel(), name);
        EXPECT_EQ(buff.BuffType(), type) << index;
        EXPECT_FALSE(buff.bHasBuff());
    }
    // Knowing the row of a buff isn't enough for bHasBuff. It turns true once the own character
    // holds the buff under its number.
    auto held = std::make_shared<csBuff_ApplyInfo>();
    held->_i32BuffIndex = 3011;
    own->dicApplyBuff.Add(3011, held);
    EXPECT_TRUE(held->bHasBuff());
}

TEST_F(CombatTablesTest, BuffsTellHowLongTheyLast) {
    const float now = TimeConvert::realtimeSinceStartup_FromUnixEpoch();
    // The ends have half a second to spare. The clock runs on between taking `now` and asking for
    // the text, and without the spare half 20 seconds could already show as 00:19.
    const struct {
        float start, end, gone;
        const char* left;
    } cases[] = {{now, now, 0, "00:00"},
                 {now + 10, now + 20.5f, 0, "00:20"},
                 {now - 30, now + 10.5f, 30 / 40.5f, "00:10"},
                 {now - 20, now - 10, 1, "-"},
                 {now, now + 2 * 86400 + 3 * 3600 + 240.5f, 0, "2일 3시간"}};
    for (const auto& [start, end, gone, left] : cases) {
        csBuff_ApplyInfo buff;
        buff._fStartTime = start;
        buff._fEndTime = end;
        // Despite its name the method gives the part of the time that is gone. From 30 seconds ago
        // to 10.5 seconds ahead makes 40.5 in all, so 30 / 40.5 or about 0.74 is gone. After the
        // end it stays at 1.
        EXPECT_NEAR(buff.fNomarized_RemainTime(), gone, 0.01) << left;
        EXPECT_EQ(buff.GetText_Time(), left);
    }
}

TEST_F(CombatTablesTest, VillainsTakeMoreDamageByTheirRank) {
    EXPECT_FALSE(csBuff_Villain().bHasBuff()) << "most players are no villains";
    csBuff_Villain villain;
    villain._i32Index = 2;
    EXPECT_TRUE(villain.GetExplain().starts_with("받는 피해 4% 증가")) << villain.GetExplain();
}

TEST_F(CombatTablesTest, ABeastAddsUpWhatItGives) {
    constexpr int Tiger = 900, FirstStat = 3, LastStat = 5;
    _TextData_SinSuInfo row;
    row.strSinSu_Name = "백호";
    row.iSinSu_Class = 2;
    // LastStat stands here twice and before FirstStat. The text must add both values to 30 and
    // still list the stats by their numbers.
    row.List_SinSuEff = {{LastStat, 10}, {FirstStat, 1}, {LastStat, 20}};
    auto& beasts = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo;
    // The table keeps a pointer to this local row, so the row must be taken out again before the
    // test returns.
    beasts.Set(Tiger, &row);
    csSinsu_ApplyInfo beast;
    EXPECT_EQ(beast.Get_BuffEffect(), "");
    beast._i32SinsuIndex = Tiger;
    EXPECT_EQ(beast.GetNameAndLevel(), "<color=#00B050>백호</color>");
    auto line = [](int stat, int value) { return TextData_ItemInfo::GetStatData(stat, value); };
    EXPECT_EQ(beast.Get_BuffEffect(), line(FirstStat, 1) + '\n' + line(LastStat, 10 + 20));
    auto held = std::make_shared<SinSuData>();
    // What the player's own beast has gained is added to the values of the row, under the same
    // stat: 10 + 20 + 100 makes 130 in one line.
    held->dic_SinSungStat.Add(LastStat, 100);
    Game().dicSinSu_HoldData.Add(Tiger, held);
    EXPECT_EQ(beast.Get_BuffEffect(), line(FirstStat, 1) + '\n' + line(LastStat, 10 + 20 + 100));
    // The table outlives the test and would otherwise point to a row that is gone. The checks
    // above are EXPECTs, which don't leave the test early, so this line is reached even when one
    // fails.
    beasts.Remove(Tiger);
}
