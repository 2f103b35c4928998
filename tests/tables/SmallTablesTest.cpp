// Tables of a few columns each.
#include "EngineTest.h"
#include "tables/TextData_AllowedErrorList.h"
#include "tables/TextData_ChangeServer.h"
#include "tables/TextData_LevelPopUp.h"
#include "tables/TextData_ProhibitedWordsList.h"
#include "tables/TextData_ShortcutInfo.h"
#include "tables/books/TextData_SeasonMonsterDogam.h"

class SmallTablesTest : public EngineTest {};

TEST_F(SmallTablesTest, TheFirstRowOfAShortcutCounts) {
    constexpr int Bag = 7, KeyOfA = 97, Heading = 5;
    const std::string shortcuts = "1\t7\t\tName\t3\n1\t7\t50\tOther\t4\n"; // the first shortcut has no key
    const std::string keys = "2\t97\tA\n", headings = "3\t40000\tToo far\n3\t5\tNear\n", unknown = "4\tx\n\tx";
    TextData_ShortcutInfo table;
    EXPECT_TRUE(table.ReadTextData(shortcuts + keys + headings + unknown));
    ASSERT_EQ(table.dicShortcutDefault.Keys(), List<int>{Bag});
    EXPECT_EQ(table.dicShortcutDefault[Bag].keyCode, 0);
    EXPECT_EQ(table.dicShortcutDefault[Bag].translateKey, "Name");
    EXPECT_EQ(table.dicKeyCodeMapping[KeyOfA], "A");
    EXPECT_EQ(table.dicKeyHeaderMapping.Keys(), (List<int>{Heading}));
    EXPECT_EQ(Logged.Count(), 1) << "of the heading whose place is too large";
}

TEST_F(SmallTablesTest, TheFirstServerWithAnIdIsFoundByIt) {
    TextData_ChangeServer table;
    table.ReadTextData("1\tA\t11\t1\n2\tB\t11\t1\n3\tC\t13\t1");
    EXPECT_EQ(table.GetTextdata(11)->str_ServerName, "A");
    EXPECT_EQ(table.m_dicTextData_ChangeServer.Count(), 3); // B is known by its id alone
    EXPECT_EQ(table.GetTextdata(12), nullptr);
}

TEST_F(SmallTablesTest, NoticesOfALevelKeepTheirOrder) {
    constexpr int Level = 10, Window = 60;
    const auto notice = [](int index, int level, int window = 0) {
        return fmt::format("{}\t{}\tname\t0\tmessage\tpicture\t{}\tbutton\t0\n", index, level, window);
    };
    const std::string end = "-1\n", cutOff = "3\t10";
    TextData_LevelPopUp table;
    EXPECT_FALSE(table.ReadTextData(notice(5, Level) + notice(3, Level, Window) + end + notice(4, Level + 1)));
    ASSERT_EQ(table.m_dicTextData_LevelList.Count(), 1);
    EXPECT_EQ(table.m_dicTextData_LevelList[Level][1]->iOpenUI_Index, Window);
    EXPECT_THROW(table.ReadTextData(notice(5, Level) + cutOff), std::exception);
    EXPECT_EQ(table.m_dicTextData_LevelPopUp.Count(), 1);
}

TEST_F(SmallTablesTest, ForbiddenWordsStandThereOnceAndKeepTheirBlanks) {
    TextData_ProhibitedWordsList words;
    words.ReadTextData("bad\nbad \nbad\nworse\tx");
    EXPECT_EQ(words.m_listTextData_ProhibitedWords, (List<std::string>{"bad", "bad ", "worse"}));
}

TEST_F(SmallTablesTest, AllowedErrorsAreFoundWithinMessages) {
    TextData_AllowedErrorList errors;
    errors.ReadTextData("End of file  \nEnd of file\n; no\n");
    EXPECT_EQ(errors.m_listTextData_AllowedError.Count(), 1);
    EXPECT_TRUE(errors.AllowedErrorCheck("read: End of file (2)"));
    EXPECT_FALSE(errors.AllowedErrorCheck("read: end of file"));
    errors.ReadTextData("End of file\n\tall"); // every message contains an empty text
    EXPECT_TRUE(errors.AllowedErrorCheck("read: end of file"));
}

TEST_F(SmallTablesTest, SeasonsOfTheMonsterBookStayApart) {
    TextData_SeasonMonsterDogam table;
    constexpr int First = 1, Second = 2, Hares = 5, Boars = 4; // seasons, and groups of monsters
    const std::string seasonFromTo = "1\t0\t0\n0\t0\t0\n9\t0\t0\n";
    const auto row = [](int index, int season, int group, int grade, int kills) {
        return fmt::format("{}\t{}\t0\t{}\t0\tname\t{}\t{}\t3\t0\t0\t0\n", index, season, group, grade, kills);
    };
    table.ReadTextData(seasonFromTo + row(1, First, Hares, 1, 10) + row(2, Second, Boars, 1, 20) +
                       row(3, Second, Boars, 2, 30));
    ASSERT_TRUE(table.GetSeasonMonsterDogam(Second, Boars, 1));
    EXPECT_EQ(table.GetSeasonMonsterDogam(Second, Boars, 1)->iMonsterCount, 20);
    EXPECT_EQ(table.GetMaxGrade(First, Hares), 2) << "behind the last";
    EXPECT_EQ(table.GetMaxGrade(Second, Hares), -1) << "they have none there";
}
