// What makes characters stronger has rows in several tables. When one of them lacks a piece, players can't get it, or
// gain nothing by it, and nobody notices.
#include "TheWorld.h"
#include "protocol/PackedDetails.h"
#include "protocol/SocketStone.h"
#include "protocol/enums/Shops.h"
#include "server/Table.h"

#include <gtest/gtest.h>

#include <set>

// Cross-checks the client's tables against one another, so that an entry which a second table
// should know, but doesn't, fails by name. The first test walks a list of table pairs, gathers one
// column into a set and looks up the numbers of the other column there. The second starts from the
// items and asks the tables that serve their kind. The third packs numbers into bits and reads
// them back. The tests share just the world they read, and need no order.
TEST(GrowthTables, KnowEveryPiece) {
    struct Needed {
        const char *Table, *Column; // each number that stands here
        const char *In, *There;     // stands here, too
        const char* Otherwise;
        GachaRateType Drawn = GachaRateType::NONE; // only among the rows for what is drawn as this
    };
    constexpr const char* Unlisted = "isn't among the chances of draws";
    constexpr Needed all[]{
        {"Bangpa_CoinBuffInfo", "index", "BangpaBuffRankInfo", "buff", "gives no clan anything"},
        {"EmblemInfo", "index", "GachaRateInfo", "outcome", Unlisted, GachaRateType::EMBLEM},
        {"EmblemInfo", "options", "EmblemOptionInfo", "pool", "can't be engraved"},
        {"Gem", "index", "GachaRateInfo", "outcome", Unlisted, GachaRateType::GEM},
        {"Gem", "mainPool", "GemMainOptionpool", "pool", "gives nothing"},
        {"MapaeInfo", "index", "MapaeCollectionInfo", "tablet", "isn't on the page of collected tablets"},
        {"RelicsList", "index", "Relics", "relic", "has no parts"},
        {"SoulFireInfo", "group", "SoulFireEnchantInfo", "group", "can't be refined"},
        {"ZodiacStoneinfo", "index", "GachaRateInfo", "outcome", Unlisted, GachaRateType::EIGHTSTONE}};
    for (const Needed& needed : all) {
        // Starts empty for every pair, because gems, emblems and zodiac stones look in the same
        // column, and an outcome of one must not count for another.
        std::set<int> known;
        // The table has kinds one below GachaRateType, so a row of kind 0 counts for the enum's
        // value 1. With NONE the kind isn't read, so those tables need no such column.
        for (const Server::Table::Row& row : TheWorld().ClientTable(needed.In).Rows())
            if (needed.Drawn == GachaRateType::NONE || row.Int("kind") + 1 == ToInt(needed.Drawn))
                known.insert(row.Int(needed.There));
        for (const Server::Table::Row& row : TheWorld().ClientTable(needed.Table).Rows())
            EXPECT_TRUE(known.contains(row.Int(needed.Column)))
                << needed.Table << ", " << row.Int("index") << " " << needed.Otherwise;
    }
}

// The windows for such items go by these tables.
TEST(GrowthTables, KnowWhatItemsAreFor) {
    using enum ItemDetailType;
    struct Served {
        ItemDetailType Kind;
        const char *Table, *Column;
        const char* Means = "index"; // the column of the item that stands there
    };
    // A FiveGem is checked twice: its own index must stand under stone, and its special under
    // engraving.
    constexpr Served all[]{{FiveGem, "FiveElement", "stone"},
                           {FiveGem, "FiveElement", "engraving", "special"},
                           {Recipe, "CookRecipe", "dish", "special"},
                           {Sinsu_EngraveMaterial, "SinSeongInfo", "item"},
                           {Transform_EngraveMaterial, "DoonGapJadeInfo", "item"}};
    const auto isIn = [](const char* table, const char* column, int number) {
        return TheWorld().ClientTable(table).Find({{column, number}}) != nullptr;
    };
    for (const Server::Table::Row& item : TheWorld().ClientTable("ItemInfo").Rows()) {
        // Goes on after a match, since a kind can have more than one entry.
        for (const Served& served : all)
            if (item.Int("kind") == ToInt(served.Kind)) {
                EXPECT_TRUE(isIn(served.Table, served.Column, item.Int(served.Means)))
                    << item.Text("name") << " isn't in Harvolen_" << served.Table;
            }
        // Other items of kind STATGAINER have a special or a buffGroup, and are not looked up.
        const bool isTalisman =
            item.Int("kind") == ToInt(STATGAINER) && item.Int("special") == 0 && item.Int("buffGroup") == 0;
        if (isTalisman) {
            EXPECT_TRUE(isIn("BuJeogInfo", "talisman", item.Int("index")))
                << item.Text("name") << " isn't in the older window of talismans";
        }
    }
}

// Otherwise players would get another stone than the one that they have used.
TEST(GrowthTables, StonesInItemsFitIntoMessages) {
    for (const Server::Table::Row& row : TheWorld().ClientTable("FiveElement").Rows()) {
        uint32_t stones = 0;
        // A number or strength that outgrows its bits would come back changed. The strength tried
        // is the count of the row's values.
        SocketStone{row.Int("engraving"), row.Ints("values").Count()}.PutInto(stones, 0);
        EXPECT_EQ(SocketStone::In(stones, 0).Number, row.Int("engraving"));
        EXPECT_EQ(SocketStone::In(stones, 0).Strength, row.Ints("values").Count());
    }
    for (const Server::Table::Row& row : TheWorld().ClientTable("RingWork").Rows())
        EXPECT_EQ(ItemDetail::RingWork.In(ItemDetail::RingWork.Of(row.Int("id"))), row.Int("id"));
}
