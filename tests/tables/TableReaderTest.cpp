// How the text of a table becomes rows.
#include "tables/TableReader.h"

#include "EngineTest.h"

class TableReaderTest : public EngineTest {
protected:
    // Reads a text as a table with an id, a text and a list of numbers, and returns its rows as "1:a:2,3 2:b:4".
    std::string Read(std::string_view text, RowIds ids = RowIds::EndAtNegative) {
        std::string rows;
        isWhole = ReadTable(text, ids, [&](const TableRow& row) {
            int id = 0;
            std::string name;
            List<int> numbers;
            row.Read(0, id, name, numbers);
            rows += fmt::format("{}{}:{}:", rows.empty() ? "" : " ", id, name);
            for (int i = 0; i < numbers.Count(); i++) rows += fmt::format("{}{}", i ? "," : "", numbers[i]);
        });
        return rows;
    }
    bool isWhole = false;
};

TEST_F(TableReaderTest, TakesRowsApart) {
    const struct {
        const char *text, *rows;
    } cases[] = {
        {"", ""},
        {"1\ta\t2/3\n2\tb\t4", "1:a:2,3 2:b:4"},
        {"1\ta\t2\r\n\r\n2\tb\t4\r3\tc\t5\r", "1:a:2 2:b:4 3:c:5"},
        {"1\t\t2\tmore\t\n", "1::2"},                                     // an empty cell counts as a cell
        {" +7 \t a \t-2/ 3 \n", "7: a :-2,3"},                            // texts keep their blanks
        {";1\ta\t2\n1;\ta\t2\n;\n2\tb;\t4\n", "2:b;:4"},                  // the first cell marks a comment
        {"\xEB\xAC\xB8\xED\x8C\x8C\tx\t1\n2\t\xEB\xAC\xB8\t4", "2:문:4"}, // a heading has no id
    };
    for (const auto& [text, rows] : cases) {
        EXPECT_EQ(Read(text), rows) << text;
        EXPECT_TRUE(isWhole) << text;
    }
}

TEST_F(TableReaderTest, BadRowsAreLoggedAndLeftOut) {
    EXPECT_EQ(Read("1\ta\t2\n2\tb\n3\tc\t4x\n\td\t5\n4\te\t\n99999999999\tf\t1\n5\tg\t6"), "1:a:2 5:g:6");
    EXPECT_TRUE(isWhole);
    List<std::string> logged;
    for (const LogEntry& entry : Logged) logged.Add(entry.Text);
    EXPECT_EQ(logged, (List<std::string>{" : 2\tb", " : 3\tc\t4x", " : \td\t5", " : 4\te\t", " : 99999999999\tf\t1"}));
}

TEST_F(TableReaderTest, IdsDecideWhereATableEnds) {
    const std::string text = "1\ta\t1\n0\tb\t1\n-1\tc\t1\n2\td\t1";
    const struct {
        RowIds ids;
        const char* rows;
        bool isWhole;
    } cases[] = {
        {RowIds::EndAtNegative, "1:a:1 0:b:1", false},
        {RowIds::EndBelowOne, "1:a:1", false},
        {RowIds::SkipNegative, "1:a:1 0:b:1 2:d:1", true},
        {RowIds::Any, "1:a:1 0:b:1 -1:c:1 2:d:1", true},
    };
    for (const auto& [ids, rows, whole] : cases) {
        EXPECT_EQ(Read(text, ids), rows);
        EXPECT_EQ(isWhole, whole) << rows;
    }
}

TEST_F(TableReaderTest, ATableThatMustBeWholeEndsAtItsFirstBadRow) {
    List<int> ids;
    auto read = [&] { ReadWholeTable("1\n2\nx\n3", RowIds::Any, [&](const TableRow& row) { ids.Add(row[0].Int()); }); };
    EXPECT_THROW(read(), std::runtime_error);
    EXPECT_EQ(ids, (List<int>{1, 2}));
}

TEST_F(TableReaderTest, CellsComeApart) {
    List<std::string> pairs;
    for (Cell pair : Cell("1_2/3_4//").Split()) pairs.Add(pair.Split('_')[0].To<std::string>());
    EXPECT_EQ(pairs, (List<std::string>{"1", "3", "", ""}));
    EXPECT_EQ(Cell("").Split().Count(), 1);
    EXPECT_THROW(Cell("1_2").Split('_')[2], IndexError);
    EXPECT_EQ(Cell("1.5").To<float>(), 1.5f);
    EXPECT_EQ(Cell("4294967295").To<uint32_t>(), 4294967295u);
    EXPECT_THROW(Cell("-1").To<uint32_t>(), std::exception);
}

// Whatever bytes a table has, reading it ends, and never looks beyond its text.
TEST_F(TableReaderTest, SurvivesRandomBytes) {
    Log::SetConsole(false);
    const std::string bytes = "\t\t\t\n\r;/_019-+ .x\xEB\xFF";
    for (int round = 0; round < 2000; round++) {
        std::string text;
        for (int i = Random::Range(0, 60); i > 0; i--) text += bytes[Random::Range(0, static_cast<int>(bytes.size()))];
        // With an exact copy the sanitizer notices every step past the end.
        std::vector<char> exact(text.begin(), text.end());
        Read({exact.data(), exact.size()}, RowIds::SkipNegative);
    }
    Log::SetConsole(true);
}
