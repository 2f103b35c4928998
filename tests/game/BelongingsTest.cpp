// Rules about what the player has: how many pieces of an item, and whether his mount can be ridden.
#include "GameTest.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/GrowthRecords.h"
#include "game/rules/ItemRules.h"
#include "game/rules/RideRules.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "protocol/enums/Maps.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"

namespace {
using BelongingsTest = GameTest;

// Changes the shared game state step by step and checks the answer after each step: first the
// count of a stack, then whether a mount may be ridden. A refusal to ride comes back as a text, so
// an empty text means yes.
TEST_F(BelongingsTest, AStackThatIsUsedUpGoesAndAllHearOfEachChange) {
    constexpr uint64_t Potions = 5;
    const auto held = std::make_shared<ItemLiveData_New>();
    held->unique = Potions;
    Game().inventoryItems_New.Add(Potions, held);
    int told = 0;
    const int hears = ItemRules::ItemsUpdated.Add([&] { ++told; });
    EXPECT_TRUE(Game().SetItemCount(Potions, 3));
    EXPECT_EQ(held->qtx, 3);
    EXPECT_EQ(told, 1);
    // A count of -1 takes the stack out of the inventory, and the listener is told once more. With
    // the record gone, the next call can't bring the item back and returns false.
    EXPECT_TRUE(Game().SetItemCount(Potions, -1));
    EXPECT_FALSE(Game().inventoryItems_New.Contains(Potions));
    EXPECT_EQ(told, 2);
    EXPECT_FALSE(Game().SetItemCount(Potions, 1));
    // The listener writes to a local variable, so it must go before the test ends.
    ItemRules::ItemsUpdated.Remove(hears);
}

TEST_F(BelongingsTest, AMountNeedsATabletThatThePlaceAllows) {
    constexpr int Pony = 11;
    _TextData_MapaeInfo row;
    row.iMapae_Rank = 2;
    TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Set(Pony, &row);
    EXPECT_EQ(WhyNotRide(), Words("SYSTEM.EQUIP.MAPE"));
    Game().listMapae_RegistData = {Pony};
    Game().dicMapae_HoldData.Add(Pony, std::make_shared<MapaeData>());
    EXPECT_EQ(WhyNotRide(), "");
    InnerMapInfo place;
    // A tablet of rank 2 is enough for All and MiddleClass, but not for HighClass or None. None
    // comes last, so the refusal below is the one for None.
    for (const auto& [least, mayRide] : {std::pair(enum_Ride::All, true), std::pair(enum_Ride::MiddleClass, true),
                                         std::pair(enum_Ride::HighClass, false), std::pair(enum_Ride::None, false)}) {
        place.Rideable = least;
        EXPECT_EQ(WhyNotRide(&place).empty(), mayRide) << ToInt(least);
    }
    EXPECT_EQ(WhyNotRide(&place), Words("SYSTEM.CANT.RIDING"));
}
} // namespace
