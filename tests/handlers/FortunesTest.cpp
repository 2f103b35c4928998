// News of fortunes.
#include "ui/ScreenTest.h"

#include "protocol/Growth.h"
#include "tables/growth/FortuneTables.h"

using FortunesTest = ScreenTest;

TEST_F(FortunesTest, EachTabComesFromItsPage) {
    constexpr int FirstTab = 0, SecondTab = 1, FirstPage = 0, LastPage = 2;
    constexpr int Step = 3, Option = 2, OfFirstPage = 11, OfLastPage = 13;
    GameMain& game = Game();
    const auto packet = std::make_unique<SP_FORTUNE>();
    // The index is the tab and the value is the page it uses. The first tab isn't set here and is
    // expected to use page 0.
    packet->i32fortureActive[SecondTab] = LastPage;
    // A lock takes the page out of List_FortunePreset, but the first tab still shows its value 11
    // from this page.
    packet->stFortuneList[FirstPage]._bLock = true;
    packet->stFortuneList[FirstPage].stTab[FirstTab].stStep[Step]._i32OptionValue[Option] = OfFirstPage;
    // Not shown, as the second tab uses the last page.
    packet->stFortuneList[FirstPage].stTab[SecondTab].stStep[0]._i32OptionValue[0] = 12;
    packet->stFortuneList[LastPage].stTab[SecondTab].stStep[0]._i32OptionValue[0] = OfLastPage;
    packet->stFortuneList[LastPage].stTab[SecondTab].stStep[0]._bIsActive = true;
    game.networkProcess->ReceiveFortuneProcess(*packet);
    EXPECT_EQ(game.List_FortunePreset, (List<int>{1, 2})) << "the pages that aren't locked";
    // A wrong count ends the test here, before the lines below reach into the tabs.
    ASSERT_EQ(game.Dic_FortuneInfo.Count(), 8) << "tabs";
    EXPECT_EQ(game.Dic_FortuneInfo[FirstTab][Step][Option]->DataInfo.iStat_Value, OfFirstPage);
    EXPECT_EQ(game.Dic_FortuneInfo[SecondTab][0][0]->DataInfo.iStat_Value, OfLastPage);
    EXPECT_TRUE(game._bFortuneConfirm);

    SP_FORTUNE_LOCK lock;
    lock.i32TabIndex = SecondTab;
    lock.i32OptionIndex = Option;
    // The same packet is sent twice and doesn't say which state is wanted: each arrival turns the
    // lock over, first to true, then to false. The neighbouring option 0 has to stay unlocked both
    // times.
    for (const bool isLocked : {true, false}) {
        game.networkProcess->ReceiveFortuneOptionLock(lock);
        EXPECT_EQ(game.Dic_FortuneInfo[SecondTab][0][Option]->bLock, isLocked);
        EXPECT_FALSE(game.Dic_FortuneInfo[SecondTab][0][0]->bLock);
    }
    lock.i32TabIndex = 99;
    EXPECT_NO_THROW(game.networkProcess->ReceiveFortuneOptionLock(lock)) << "there is no such tab";
}
