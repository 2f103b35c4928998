// Tables of a few columns each.
#include "EngineTest.h"
#include "tables/TextData_AllowedErrorList.h"
#include "tables/TextData_ChangeServer.h"
#include "tables/TextData_LevelPopUp.h"
#include "tables/TextData_ProhibitedWordsList.h"
#include "tables/TextData_ShortcutInfo.h"
#include "tables/books/TextData_SeasonMonsterDogam.h"

class SmallTablesTest : public EngineTest {};

TEST_F(SmallTablesTest, Shortcuts) {
    TextData_ShortcutInfo table;
    EXPECT_TRUE(
        table.ReadTextData("1\t7\t\tName\t3\n1\t7\t50\tOther\t4\n2\t97\tA\n3\t40000\tFar\n3\t5\tNear\n4\tx\n\tx"));
    ASSERT_EQ(table.dicShortcutDefault.Count(), 1);
    EXPECT_EQ(table.dicShortcutDefault[7].keyCode, 0);
    EXPECT_EQ(table.dicShortcutDefault[7].translateKey, "Name");
    EXPECT_EQ(table.dicKeyCodeMapping[97], "A");
    EXPECT_EQ(table.dicKeyHeaderMapping.Keys(), (List<int>{5}));
    EXPECT_EQ(Logged.Count(), 1); // the heading whose place is too large
}

TEST_F(SmallTablesTest, Servers) {
    TextData_ChangeServer table;
    table.ReadTextData("1\tA\t11\t1\n2\tB\t11\t1\n3\tC\t13\t1");
    EXPECT_EQ(table.GetTextdata(11)->str_ServerName, "A");
    EXPECT_EQ(table.m_dicTextData_ChangeServer.Count(), 3); // B is known by its id alone
    EXPECT_EQ(table.GetTextdata(12), nullptr);
}

TEST_F(SmallTablesTest, NoticesOfALevelKeepTheirOrder) {
    TextData_LevelPopUp table;
    EXPECT_FALSE(
        table.ReadTextData("5\t10\tx\t0\tx\tx\t0\tx\t0\n3\t10\tx\t1\tx\tx\t60\tx\t0\n-1\n4\t11\tx\t0\tx\tx\t0\tx\t0"));
    ASSERT_EQ(table.m_dicTextData_LevelList.Count(), 1);
    EXPECT_EQ(table.m_dicTextData_LevelList[10][1]->iOpenUI_Index, 60);
    EXPECT_THROW(table.ReadTextData("5\t10\tx\t0\tx\tx\t0\tx\t0\n3\t10"), std::exception);
    EXPECT_EQ(table.m_dicTextData_LevelPopUp.Count(), 1);
}

TEST_F(SmallTablesTest, Words) {
    TextData_ProhibitedWordsList words;
    words.ReadTextData("bad\nbad \nbad\nworse\tx");
    EXPECT_EQ(words.m_listTextData_ProhibitedWords, (List<std::string>{"bad", "bad ", "worse"}));

    TextData_AllowedErrorList errors;
    errors.ReadTextData("End of file  \nEnd of file\n; no\n");
    EXPECT_EQ(errors.m_listTextData_AllowedError.Count(), 1);
    EXPECT_TRUE(errors.AllowedErrorCheck("read: End of file (2)"));
    EXPECT_FALSE(errors.AllowedErrorCheck("read: end of file"));
    errors.ReadTextData("End of file\n\tall"); // an empty part stands in every message
    EXPECT_TRUE(errors.AllowedErrorCheck("read: end of file"));
}

TEST_F(SmallTablesTest, SeasonsOfTheMonsterBookStayApart) {
    TextData_SeasonMonsterDogam table;
    table.ReadTextData("1\t0\t0\n0\t0\t0\n9\t0\t0\n"
                       "1\t1\t0\t5\t0\tx\t1\t10\t3\t0\t0\t0\n"
                       "2\t2\t0\t4\t0\tx\t1\t20\t3\t0\t0\t0\n"
                       "3\t2\t0\t4\t0\tx\t2\t30\t3\t0\t0\t0");
    ASSERT_TRUE(table.GetSeasonMonsterDogam(2, 4, 1));
    EXPECT_EQ(table.GetSeasonMonsterDogam(2, 4, 1)->iMonsterCount, 20);
    EXPECT_EQ(table.GetMaxGrade(1, 5), 2);
    EXPECT_EQ(table.GetMaxGrade(2, 5), -1);
}
