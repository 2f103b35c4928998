// Small texts that several windows share.
#include "game/TextManage.h"

#include "EngineTest.h"

TEST(TextManageTest, MissingTextsAreSeen) {
    EXPECT_EQ(TextManage::GetStatName(CHARACTER_STAT{100}), "???");
    EXPECT_EQ(TextManage::PVPRankRecive(0), "-");
}
