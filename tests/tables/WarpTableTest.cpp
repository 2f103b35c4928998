// The table of places that the player can be brought to.
#include "GameTest.h"
#include "tables/TableReader.h"
#include "tables/WarpRow.h"
#include "tables/world/TextData_WarpInfo.h"

namespace {
// Tests write rows as WarpRow, naming only the fields that matter to them, and read them into the
// shared table of TextDataHolder. They then check either its ready-made lists, by the icons in
// them, or a single place found by its index. As the table outlasts the fixture, it is replaced by
// an empty one after each test.
class WarpTableTest : public GameTest {
protected:
    void TearDown() override {
        Warps() = {};
        GameTest::TearDown();
    }
    static TextData_WarpInfo& Warps() { return TextDataHolder::GetTextData_WarpInfo(); }

    static void Read(std::initializer_list<WarpRow> rows) { EXPECT_TRUE(Warps().ReadTextData(WarpRow::Table(rows))); }
    // The place that comes of this row.
    static const _TextData_WarpInfo& PlaceOf(const WarpRow& row) {
        Read({row});
        // The reference points into the shared table, so it shouldn't be used after another Read.
        return *Warps().Find(row.Index);
    }
    static std::string Icons(const List<_TextData_WarpInfo*>& warps) {
        std::string all;
        // Each icon is followed by a blank, the last one too. One comparison thus checks both
        // which places are listed and their order.
        for (const _TextData_WarpInfo* warp : warps) all += warp->strWarp_Icon + " ";
        return all;
    }
};
} // namespace

TEST_F(WarpTableTest, PlacesOfAMapAreListedTypeByType) {
    using enum enum_WarpType;
    Read({{.Index = 1, .Type = Npc, .Icon = "elder"},
          {.Index = 2, .Type = Monster, .Icon = "wolves"},
          {.Index = 3, .Type = Monster, .Icon = "elsewhere", .Map = 201}});
    // The order of the types asked for decides, not the index: wolves come first although their
    // row is the second. A type without places, here Local, adds nothing, and the place on map 201
    // is left out.
    EXPECT_EQ(Icons(Warps().GetTextDatas(101, {Monster, Npc, Local})), "wolves elder ");
}

TEST_F(WarpTableTest, VillagesStandInTheOrderOfTheirBar) {
    Read({{.Index = 1, .Icon = "second", .PlaceOnBar = 3},
          {.Index = 2, .Icon = "first", .PlaceOnBar = 1},
          {.Index = 3, .Icon = "field", .PlaceOnBar = 0}});
    // Places are sorted by their number on the bar, 1 before 3, and gaps don't matter. The 0 keeps
    // the field off the list.
    EXPECT_EQ(Icons(Warps().VillageWarpList), "first second ");
}

TEST_F(WarpTableTest, RandomWarpsLeadToShownPlacesWithATile) {
    Read({{.Index = 1, .Icon = "village"},
          {.Index = 2, .IsShown = false, .Icon = "hidden"},
          {.Index = 3, .Icon = "nowhere", .X = "0", .Y = "0"}});
    // A tile of 0, 0 counts as no tile, and a hidden place is left out even though it has one.
    EXPECT_EQ(Icons(Warps().All_List_Can_WarpRandom), "village ");
}

TEST_F(WarpTableTest, ANumberIsGivenOnlyOnce) {
    Read({{.Index = 1, .Icon = "village", .PlaceOnBar = 1}, {.Index = 1, .Icon = "copy", .PlaceOnBar = 2}});
    // The second row is dropped as a whole; its place 2 on the bar doesn't bring it into the list
    // either.
    EXPECT_EQ(Icons(Warps().VillageWarpList), "village ");
}

TEST_F(WarpTableTest, ACurrencyThatIsAWordTakesTwoColumns) {
    // The tab inside the currency moves all later cells by one. If the reader didn't allow for it,
    // it would find "word" where the price should be.
    EXPECT_EQ(PlaceOf({.Currency = "coins\tword", .Price = 40}).iWarp_Cost, 40);
}

TEST_F(WarpTableTest, AnUnknownCurrencyMeansCoins) {
    EXPECT_EQ(PlaceOf({.Currency = "9"}).GetCostType(), enum_CostType::Coin);
    EXPECT_TRUE(HasLogged("iWarp_CostType:9"));
}

TEST_F(WarpTableTest, ATileMayHaveFurtherNumbersAndALevelNone) {
    const _TextData_WarpInfo& place = PlaceOf({.X = "12/5", .Level = ""});
    // Only the first number of "12/5" is the X of the tile; the empty level below becomes 0.
    EXPECT_EQ(place.WarpPoint.X, 12);
    EXPECT_EQ(place.iWarp_Level, 0);
}

TEST_F(WarpTableTest, AWayIsFreeForWhoIsOnItsMap) {
    const _TextData_WarpInfo& place = PlaceOf({.Price = 40, .Map = 201});
    Game().MyMapIndex = 101;
    // The cost is worked out at each call from the map the player is on, so the same place costs
    // 40 and then 0.
    EXPECT_EQ(place.GetCost(), 40);
    Game().MyMapIndex = 201;
    EXPECT_EQ(place.GetCost(), 0);
}

TEST_F(WarpTableTest, LevelsFarAboveThePlayerAreRed) {
    // What counts is the first level minus the player's: 50 - 29 = 21 is red, 20 down to -20 is
    // orange, and 50 - 71 = -21 is white. A first level of 0 gives no text at all.
    const std::pair<int, const char*> colors[] = {{29, "#FF0000"}, {30, "#FF8000"}, {70, "#FF8000"}, {71, "#FFFFFF"}};
    for (const auto& [level, color] : colors)
        EXPECT_EQ(TextData_WarpInfo::GetLevelOverColor(50, level), fmt::format("<color={}>Lv.50</color>", color));
    EXPECT_EQ(TextData_WarpInfo::GetLevelOverColor(0, 5), "");
}
