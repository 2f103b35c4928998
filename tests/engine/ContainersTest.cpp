// Lists and dictionaries, where they differ from those of the standard library.
#include "engine/Containers.h"

#include <gtest/gtest.h>

TEST(Containers, DictionariesKeepTheirOrder) {
    Dictionary<int, std::string> names;
    for (int i = 0; i < 100; ++i) names.Add(i * 7 % 101, std::to_string(i));
    for (int i = 0; i < 100; i += 2) names.Remove(i * 7 % 101);
    names.Set(7, "1");
    int expected = 1;
    for (auto& [key, value] : names) {
        EXPECT_EQ(value, std::to_string(expected));
        expected += 2;
    }
    EXPECT_EQ(expected, 101);
    EXPECT_THROW(names[1000], KeyError);
    EXPECT_THROW(names.Add(7, ""), KeyError);
}

TEST(Containers, AnOrderThatContradictsItselfBreaksNothing) {
    List<int> sorted{3, 1, 2};
    sorted.Sort([](int, int) { return true; });
    EXPECT_EQ(sorted.Count(), 3);
    EXPECT_THROW(sorted[3], IndexError);
}
