// Texts that windows ask for by their key, or by a place in a ranking.
#include "game/TextManage.h"

#include "EngineTest.h"

TEST(TextManageTest, MissingTextsAreSeen) {
    EXPECT_EQ(TextManage::GetLocalizationString("NO.SUCH.TEXT"), "???");
    EXPECT_EQ(TextManage::PVPRankRecive(0), "-");
}
