// The entries of the item book, and the places of collections, have numbers that are chosen by hand. A wrong one makes
// something look registered that isn't, and nobody would notice.
#include "protocol/Collections.h"
#include "server/Table.h"

#include <gtest/gtest.h>

#include <set>

using Server::Table;

namespace {
// Each entry has a bit of its own in the lists that players get.
void ExpectOwnMarks(const List<Table::Row>& entries, int words) {
    constexpr int Bits = 32;
    std::set<int> all, seen;
    const auto markOf = [](const Table::Row& entry) { return entry.Int("word") * Bits + entry.Int("bit"); };
    for (const Table::Row& entry : entries) all.insert(markOf(entry));
    for (const Table::Row& entry : entries) {
        const int word = entry.Int("word"), bit = entry.Int("bit"), next = *all.rbegin() + 1;
        EXPECT_TRUE(word >= 0 && word < words && bit >= 0 && bit < Bits) << entry.Int("index");
        EXPECT_TRUE(seen.insert(markOf(entry)).second) << entry.Int("index") << " has the mark of another one; word "
                                                       << next / Bits << ", bit " << next % Bits << " is free";
    }
}
} // namespace

TEST(BookTables, EveryEntryHasItsOwnMark) {
    const Table book("content/tables/Harvolen_ItemDogam.txt"), places("content/tables/Harvolen_SuJibInfo_Item.txt");
    ExpectOwnMarks(book.Rows(), decltype(SP_Dogam_List::dwAttainDogam)::Count());
    for (int season = 0; season <= SP_SuJib_List::Seasons; ++season) {
        List<Table::Row> ofSeason;
        for (const Table::Row& place : places.Rows())
            if (place.Int("season") == season) ofSeason.Add(place);
        ExpectOwnMarks(ofSeason,
                       season == 0 ? decltype(SP_SuJib_List::dwAttainSuJib)::Count() : SP_SuJib_List::WordsOfSeason);
    }
}

TEST(BookTables, CollectionsAndTheirPlacesNameEachOther) {
    const Table sets("content/tables/Harvolen_SuJibInfo.txt"), places("content/tables/Harvolen_SuJibInfo_Item.txt");
    std::set<std::pair<int, int>> inSets, inPlaces; // a collection and a place
    for (const Table::Row& set : sets.Rows())
        for (int at = set.Place("place1"); at < set.Place("start"); ++at)
            if (set.Int(at) != 0) inSets.emplace(set.Int("index"), set.Int(at));
    for (const Table::Row& place : places.Rows()) inPlaces.emplace(place.Int("set"), place.Int("index"));
    EXPECT_EQ(inSets, inPlaces);
}

// Only then can the player put an item into its collection.
TEST(BookTables, ItemsSayWhetherCollectionsTakeThem) {
    const Table items("content/tables/Harvolen_ItemInfo.txt"), places("content/tables/Harvolen_SuJibInfo_Item.txt");
    std::set<int> taken;
    for (const Table::Row& place : places.Rows())
        for (int item : place.Ints("items")) taken.insert(item);
    for (const Table::Row& item : items.Rows())
        EXPECT_EQ(item.Int("collected") == 1, taken.contains(item.Int("index"))) << item.Text("name");
}
