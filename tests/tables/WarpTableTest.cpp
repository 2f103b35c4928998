// The table of places that the player can be brought to.
#include "GameTest.h"
#include "tables/TableReader.h"
#include "tables/WarpRow.h"
#include "tables/world/TextData_WarpInfo.h"

namespace {
class WarpTableTest : public GameTest {
protected:
    void TearDown() override {
        Warps() = {};
        GameTest::TearDown();
    }
    static TextData_WarpInfo& Warps() { return TextDataHolder::GetTextData_WarpInfo(); }

    static std::string Icons(const List<_TextData_WarpInfo*>& warps) {
        std::string all;
        for (const _TextData_WarpInfo* warp : warps) all += warp->strWarp_Icon;
        return all;
    }
};
} // namespace

TEST_F(WarpTableTest, PlacesAreOfferedInTheOrderOfTheBar) {
    using enum enum_WarpType;
    EXPECT_TRUE(Warps().ReadTextData(WarpRow::Table({
        {.Index = 1, .Type = Npc, .Icon = "A", .Currency = "1", .X = "12/5", .Level = "", .PlaceOnBar = 3},
        {.Index = 2,
         .Type = Monster,
         .IsShown = false,
         .Icon = "B",
         .Currency = "coins\tword",
         .Price = 40,
         .PlaceOnBar = 1},
        {.Index = 2, .Icon = "C", .PlaceOnBar = 2}, // the table has this number already
        {.Index = 3, .Icon = "D", .Currency = "9", .Price = 40, .Map = 201, .X = "0", .Y = "0"},
    })));
    EXPECT_EQ(Icons(Warps().GetTextDatas(101, {Monster, Npc, Local})), "BA");
    EXPECT_EQ(Icons(Warps().VillageWarpList), "BA");
    EXPECT_EQ(Icons(Warps().All_List_Can_WarpRandom), "A") << "the others are hidden or have no arrival";
    Game().MyMapIndex = 201;
    EXPECT_EQ(Warps().Find(2)->GetCost(), 40);
    EXPECT_EQ(Warps().Find(3)->GetCost(), 0) << "the player is there";
    EXPECT_EQ(Warps().Find(3)->GetCostType(), enum_CostType::Coin);
    EXPECT_TRUE(HasLogged("iWarp_CostType:9"));
}

TEST_F(WarpTableTest, LevelsFarAboveThePlayerAreRed) {
    const std::pair<int, const char*> colors[] = {{29, "#FF0000"}, {30, "#FF8000"}, {70, "#FF8000"}, {71, "#FFFFFF"}};
    for (const auto& [level, color] : colors)
        EXPECT_EQ(TextData_WarpInfo::GetLevelOverColor(50, level), fmt::format("<color={}>Lv.50</color>", color));
    EXPECT_EQ(TextData_WarpInfo::GetLevelOverColor(0, 5), "");
}
