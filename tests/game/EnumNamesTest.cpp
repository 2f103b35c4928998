// Names of enumerations, as logs and layouts use them.
#include "protocol/EnumNames.h"

#include <gtest/gtest.h>

TEST(EnumNames, AreFoundBothWays) {
    EXPECT_EQ(EnumName(CharacterType::NULL_), "NULL");
    EXPECT_EQ(EnumName(static_cast<CharacterType>(-3)), "-3");
    EXPECT_EQ(EnumOfName<PCJob>("Archer"), PCJob::Archer);
    EXPECT_EQ(EnumOfName<PCJob>("archer"), std::nullopt);
}
