// Measures how fast a table of 100,000 rows is read. Only cutting the same text into lines and columns is measured,
// too, to compare.
#include "Allocations.h"
#include "engine/Random.h"
#include "tables/TableReader.h"

#include <benchmark/benchmark.h>

namespace {
// Times three passes over one text of tab-separated rows: cutting it into views, reading its
// number columns through ReadTable, and reading whole rows into Items that a dictionary finds by
// id. Text() builds the rows at its first call and hands out the same string from then on. All
// three passes report its bytes and rows through Count, so their rates can be compared directly.
constexpr int Rows = 100000;
// Column 0 is the id and 1 the name, 2 to 17 are the numbers, 18 is the icon and 19 the list.
// FirstNumber + Numbers is therefore the icon's column.
constexpr int FirstNumber = 2, Numbers = 16; // columns of a row

// Rows like those of the table of items: an id, a name, small numbers, a sprite and a list.
const std::string& Text() {
    static const std::string text = [] {
        std::string rows;
        for (int id = 1; id <= Rows; id++) {
            rows += fmt::format("{}\tItem name {}", id, id);
            // Columns 0, 4, 8 and 12 of the sixteen get the large range, so numbers of different
            // lengths are mixed.
            for (int i = 0; i < Numbers; i++) rows += fmt::format("\t{}", Random::Range(0, i % 4 ? 100 : 100000));
            rows += fmt::format("\tIcon_{:05}\t10/20/30\n", id % 5000);
        }
        return rows;
    }();
    return text;
}

struct Item {
    int id = 0;
    std::string name;
    int numbers[Numbers]{};
    std::string icon;
    List<int> list;
};

void Count(benchmark::State& state) {
    state.SetBytesProcessed(state.iterations() * static_cast<int64_t>(Text().size()));
    state.SetItemsProcessed(state.iterations() * Rows);
}

void CutLinesAndColumns(benchmark::State& state) {
    std::string_view text = Text();
    std::vector<std::string_view> columns;
    for (auto _ : state) {
        size_t cells = 0;
        for (size_t from = 0; from < text.size();) {
            size_t end = std::min(text.find('\n', from), text.size());
            columns.clear();
            // The comparison is <= so that an empty last column counts, too: in "a\t" the end is
            // 2, the second cell begins at 2 and is added as an empty view. After the last cell,
            // tab equals end and cell becomes end + 1, which ends the loop.
            for (size_t cell = from; cell <= end;) {
                size_t tab = std::min(text.find('\t', cell), end);
                columns.push_back(text.substr(cell, tab - cell));
                cell = tab + 1;
            }
            cells += columns.size();
            from = end + 1;
        }
        benchmark::DoNotOptimize(cells);
    }
    Count(state);
}
BENCHMARK(CutLinesAndColumns)->Unit(benchmark::kMillisecond);

void ReadNumbers(benchmark::State& state) {
    int64_t allocations = CountAllocations();
    for (auto _ : state) {
        int64_t sum = 0;
        ReadTable(Text(), RowIds::EndAtNegative, [&](const TableRow& row) {
            for (int i = 0; i < Numbers; i++) sum += row[FirstNumber + i].Int();
        });
        benchmark::DoNotOptimize(sum);
    }
    Count(state);
    // Divided by the iterations, so it tells the allocations of one pass over the table.
    state.counters["allocations"] =
        benchmark::Counter(CountAllocations() - allocations, benchmark::Counter::kAvgIterations);
}
BENCHMARK(ReadNumbers)->Unit(benchmark::kMillisecond);

void ReadWholeRowsIntoADictionary(benchmark::State& state) {
    for (auto _ : state) {
        Dictionary<int, Item*> items;
        // The dictionary keeps pointers to the rows. A deque leaves its elements where they are
        // when it grows at the end, while a vector would move them and leave the pointers
        // dangling.
        std::deque<Item> rows;
        ReadTable(Text(), RowIds::EndAtNegative, [&](const TableRow& row) {
            Item& item = rows.emplace_back();
            row.Read(0, item.id, item.name);
            for (int i = 0; i < Numbers; i++) row.Read(FirstNumber + i, item.numbers[i]);
            row.Read(FirstNumber + Numbers, item.icon, item.list);
            items.Add(item.id, &item);
        });
        benchmark::DoNotOptimize(items.Count());
    }
    Count(state);
}
BENCHMARK(ReadWholeRowsIntoADictionary)->Unit(benchmark::kMillisecond);
} // namespace
