// The table of places that the player can be brought to.
#include "GameTest.h"
#include "tables/TableReader.h"
#include "tables/world/TextData_WarpInfo.h"

namespace {
class WarpTableTest : public GameTest {
protected:
    void TearDown() override {
        Warps() = {};
        GameTest::TearDown();
    }
    static TextData_WarpInfo& Warps() { return TextDataHolder::GetTextData_WarpInfo(); }

    struct Warp {
        int Index;
        enum_WarpType Type = enum_WarpType::Monster;
        bool IsShown = true;
        const char *Icon, *Currency = "0";
        int Price = 40, Map = 101;
        const char *X = "12", *Y = "7", *Level = "9";
        int PlaceOnBar = 0;
    };
    static std::string Row(const Warp& warp) {
        constexpr const char *name = "-", *isFavourite = "1", *area = "1";
        return fmt::format("{}\t{}\t{:d}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\n", warp.Index, ToInt(warp.Type),
                           warp.IsShown, name, warp.Icon, warp.Currency, warp.Price, isFavourite, warp.Map, area,
                           warp.X, warp.Y, warp.Level, warp.PlaceOnBar);
    }
    static std::string Icons(const List<_TextData_WarpInfo*>& warps) {
        std::string all;
        for (const _TextData_WarpInfo* warp : warps) all += warp->strWarp_Icon;
        return all;
    }
};
} // namespace

TEST_F(WarpTableTest, PlacesAreOfferedInTheOrderOfTheBar) {
    using enum enum_WarpType;
    std::string table;
    for (const Warp& warp :
         {Warp{.Index = 1, .Type = Npc, .Icon = "A", .Currency = "1", .X = "12/5", .Level = "", .PlaceOnBar = 3},
          Warp{.Index = 2, .IsShown = false, .Icon = "B", .Currency = "coins\tword", .PlaceOnBar = 1},
          Warp{.Index = 2, .Icon = "C", .PlaceOnBar = 2}, // the table has this number already
          Warp{.Index = 3, .Icon = "D", .Currency = "9", .Map = 201, .X = "0", .Y = "0"}})
        table += Row(warp);
    EXPECT_TRUE(Warps().ReadTextData(table));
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
