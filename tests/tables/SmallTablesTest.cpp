// Tables of a few columns each.
#include "EngineTest.h"
#include "tables/TextData_AllowedErrorList.h"
#include "tables/TextData_ChangeServer.h"
#include "tables/TextData_LevelPopUp.h"
#include "tables/TextData_ProhibitedWordsList.h"
#include "tables/TextData_ShortcutInfo.h"
#include "tables/books/TextData_SeasonMonsterDogam.h"
#include "tables/items/TextData_ItemSources.h"

// Each test feeds hand-written rows to the ReadTextData of one table and then checks the lists,
// dictionaries or lookups that it filled. The tables are local objects, so no test sees the rows
// of another. Cells are parted by tabs and rows by line feeds, which is why two tabs in a row
// stand for an empty cell. Many of the rows are odd on purpose, with a repeated id, an unknown
// kind or a missing end, to settle which row wins and what is dropped.
class SmallTablesTest : public EngineTest {};

TEST_F(SmallTablesTest, TheFirstRowOfAShortcutCounts) {
    constexpr int Bag = 7, KeyOfA = 97, Heading = 5;
    // The first column tells what a row is: a shortcut with its number, key, name and place in the list; the name of a
    // key; a heading at a place in the list; or nothing known. The first shortcut has no key.
    const std::string shortcuts = "1\t7\t\tName\t3\n1\t7\t50\tOther\t4\n";
    // Only the heading at 5 is kept; the one at 40000 is dropped, yet the read as a whole still
    // succeeds.
    const std::string keys = "2\t97\tA\n", headings = "3\t40000\tToo far\n3\t5\tNear\n", unknown = "4\tx\n\tx";
    TextData_ShortcutInfo table;
    EXPECT_TRUE(table.ReadTextData(shortcuts + keys + headings + unknown));
    ASSERT_EQ(table.dicShortcutDefault.Keys(), List<int>{Bag});
    // The empty key cell is read as 0. If the second shortcut with number 7 replaced the first,
    // this would be 50 and the name "Other".
    EXPECT_EQ(table.dicShortcutDefault[Bag].keyCode, 0);
    EXPECT_EQ(table.dicShortcutDefault[Bag].translateKey, "Name");
    EXPECT_EQ(table.dicKeyCodeMapping[KeyOfA], "A");
    EXPECT_EQ(table.dicKeyHeaderMapping.Keys(), (List<int>{Heading}));
    // One entry also means that the repeated shortcut and the two rows of unknown kind are passed
    // over silently.
    EXPECT_EQ(Logged.Count(), 1) << "of the heading whose place is too large";
}

TEST_F(SmallTablesTest, TheFirstServerWithAnIdIsFoundByIt) {
    constexpr int Shared = 11, Unknown = 12;
    const auto row = [](int index, const char* name, int server) { // the last column: it is open
        return fmt::format("{}\t{}\t{}\t1\n", index, name, server);
    };
    TextData_ChangeServer table;
    // A and B share server 11 but have rows 1 and 2, so the dictionary keyed by row keeps both,
    // while the lookup by server gives A.
    table.ReadTextData(row(1, "A", Shared) + row(2, "B", Shared) + row(3, "C", 13));
    EXPECT_EQ(table.GetTextdata(Shared)->str_ServerName, "A");
    EXPECT_EQ(table.m_dicTextData_ChangeServer.Count(), 3) << "B is found by its row";
    EXPECT_EQ(table.GetTextdata(Unknown), nullptr);
}

TEST_F(SmallTablesTest, NoticesOfALevelKeepTheirOrder) {
    constexpr int Level = 10, Window = 60;
    const auto notice = [](int index, int level, int window = 0) {
        return fmt::format("{}\t{}\tname\t0\tmessage\tpicture\t{}\tbutton\n", index, level, window);
    };
    const std::string end = "-1\n", cutOff = "3\t10";
    TextData_LevelPopUp table;
    EXPECT_FALSE(table.ReadTextData(notice(5, Level) + notice(3, Level, Window) + end + notice(4, Level + 1)));
    // The row -1 ends the table, hence the false result, and the notice of level 11 behind it is
    // never taken.
    ASSERT_EQ(table.m_dicTextData_LevelList.Count(), 1);
    // Notice 3 is second because it was read second. Sorted by index it would be at position 0,
    // and notice 5 with window 0 would be here.
    EXPECT_EQ(table.m_dicTextData_LevelList[Level][1]->iOpenUI_Index, Window);
    EXPECT_THROW(table.ReadTextData(notice(5, Level) + cutOff), std::exception);
    // The first read left two notices, 5 and 3. The second one starts from an empty table and
    // keeps what came before the broken row, so only 5 remains.
    EXPECT_EQ(table.m_dicTextData_LevelPopUp.Count(), 1);
}

TEST_F(SmallTablesTest, OneDropIsTitledByItsList) {
    constexpr int Special = 5003, Other = 5004;        // lists; the first one has a title of its own for the drop
    const auto row = [](int list, const char* group) { // of kind 2, with the drop 32018
        return fmt::format("{}\t2\t{}\t32018\n", list, group);
    };
    TextData_DropListInfo drops;
    drops.ReadTextData(row(Special, "named") + row(Other, "named") + row(Other, "0"));
    const auto& lists = drops.m_dicTextData_DropListInfo;
    // The title is a text key made from a number, not the word in the row: list 5003 uses its own
    // number, other lists that of the drop, 32018. A group of "0" gives no title at all.
    EXPECT_EQ(lists[Special][0]->GroupName, "TextData.DropItemInfo.GroupName.5003");
    EXPECT_EQ(lists[Other][0]->GroupName, "TextData.DropItemInfo.GroupName.32018");
    EXPECT_EQ(lists[Other][1]->GroupName, "");
}

TEST_F(SmallTablesTest, ForbiddenWordsStandThereOnceAndKeepTheirBlanks) {
    TextData_ProhibitedWordsList words;
    // The third row repeats the first and is dropped, "bad " differs by its blank and stays, and
    // of the last row only the first cell counts.
    words.ReadTextData("bad\nbad \nbad\nworse\tx");
    EXPECT_EQ(words.m_listTextData_ProhibitedWords, (List<std::string>{"bad", "bad ", "worse"}));
}

TEST_F(SmallTablesTest, AllowedErrorsAreFoundWithinMessages) {
    TextData_AllowedErrorList errors;
    errors.ReadTextData("End of file  \nEnd of file\n; no\n");
    // Unlike forbidden words, these texts lose their blanks at the end, so the first two rows are
    // the same; the third is a comment.
    EXPECT_EQ(errors.m_listTextData_AllowedError.Count(), 1);
    EXPECT_TRUE(errors.AllowedErrorCheck("read: End of file (2)"));
    // Upper and lower case matter in the comparison.
    EXPECT_FALSE(errors.AllowedErrorCheck("read: end of file"));
    errors.ReadTextData("End of file\n\tall"); // every message contains an empty text
    EXPECT_TRUE(errors.AllowedErrorCheck("read: end of file"));
}

TEST_F(SmallTablesTest, SeasonsOfTheMonsterBookStayApart) {
    TextData_SeasonMonsterDogam table;
    constexpr int First = 1, Second = 2, Hares = 5, Boars = 4;      // seasons, and groups of monsters
    const std::string seasonFromTo = "1\t0\t0\n0\t0\t0\n9\t0\t0\n"; // three rows: the season that runs, and its times
    const auto row = [](int index, int season, int group, int grade, int kills) {
        return fmt::format("{}\t{}\t0\t{}\t0\tname\t{}\t{}\t3\t0\t0\t0\n", index, season, group, grade, kills);
    };
    table.ReadTextData(seasonFromTo + row(1, First, Hares, 1, 10) + row(2, Second, Boars, 1, 20) +
                       row(3, Second, Boars, 2, 30));
    // The season is part of the key, along with group and grade. The assertion guards the next
    // line, which would otherwise follow a null pointer.
    ASSERT_TRUE(table.GetSeasonMonsterDogam(Second, Boars, 1));
    EXPECT_EQ(table.GetSeasonMonsterDogam(Second, Boars, 1)->iMonsterCount, 20);
    // The result is one more than the highest grade: hares have only grade 1 in the first season,
    // which gives 2. A group without rows in a season gives -1.
    EXPECT_EQ(table.GetMaxGrade(First, Hares), 2) << "behind the last";
    EXPECT_EQ(table.GetMaxGrade(Second, Hares), -1) << "they have none there";
}
