#include "game/EnumNames.h"

#include <gtest/gtest.h>

TEST(EnumNames, AreFoundBothWays) {
    EXPECT_EQ(EnumName(CharacterType::NULL_), "NULL");
    EXPECT_EQ(EnumName(static_cast<CharacterType>(-3)), "-3");
    EXPECT_EQ(EnumOfName<GachaType>("MAPAE"), GachaType::MAPAE);
    EXPECT_EQ(EnumOfName<GachaType>("mapae"), std::nullopt);
    EXPECT_EQ(MembersOf(UILock()).size(), 179u);
}
