// Lists and dictionaries, where they differ from those of the standard library.
#include "engine/Containers.h"

#include <gtest/gtest.h>

// Fills the containers in ways that a hash table or a plain sort would handle differently, then
// checks order, count and errors. Removing and overwriting entries must not move those that stay,
// and a wrong key or index must throw.
TEST(Containers, DictionariesKeepTheirOrder) {
    // Place 14 gives 98 and place 15 gives 105 % 101 = 4. All keys are below 101, so 1000 is
    // surely missing.
    const auto keyOf = [](int place) { return place * 7 % 101; }; // all differ, and aren't sorted
    Dictionary<int, int> places;
    for (int i = 0; i < 100; ++i) places.Add(keyOf(i), i);
    for (int i = 0; i < 100; i += 2) places.Remove(keyOf(i));
    places.Set(keyOf(51), -51);
    std::vector<int> expected, found;
    for (int i = 1; i < 100; i += 2) expected.push_back(i == 51 ? -51 : i);
    for (const auto& [key, place] : places) found.push_back(place);
    EXPECT_EQ(found, expected);
    EXPECT_THROW(places[1000], KeyError);
    EXPECT_THROW(places.Add(keyOf(51), 0), KeyError);
}

TEST(Containers, AnOrderThatContradictsItselfBreaksNothing) {
    List<int> sorted{3, 1, 2};
    // Such a comparison puts equal items before each other, which is undefined behaviour for
    // std::sort. No order can be expected here, so only the count is checked.
    sorted.Sort([](int, int) { return true; });
    EXPECT_EQ(sorted.Count(), 3);
    EXPECT_THROW(sorted[3], IndexError);
}
