// The older window of eight stones: setting them, joining four into a better one, and new stones that wait for a
// decision.
#include "ui/older/OlderWindowsTest.h"

#include "engine/ui/Button.h"
#include "game/records/GrowthRecords.h"
#include "protocol/Growth.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Limits.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/OlderWindows.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/stones/EightStoneCombineCon.h"
#include "ui/older/stones/EightStoneConfirmation.h"
#include "ui/older/stones/EightStoneRows.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/older/synthesis/RandomResultUIContainer.h"

#include <bit>

namespace {
// Stones for two places. For the first place the player has six plain stones and a better one.
class OlderStonesTest : public OlderWindowsTest {
protected:
    // Better lies above Plain in the table, so choosing automatically has to prefer the single
    // 1201 to the six 1101.
    static constexpr int Plain = 1101, OfSecondPlace = 1102, Better = 1201;
    static constexpr int Offering = KnownItem::StoneOfferings[0];
    void SetUp() override {
        // The base sets up the player and the screen first. What follows replaces the stones he
        // holds, so the tests can count on exact numbers.
        OlderWindowsTest::SetUp();
        Held().Clear();
        Game().listEightStone_RegistData.Clear(); // the server hasn't sent the placed stones yet
        // The first entry names std::pair, and the braces after it take their type from it.
        for (const auto& [stone, count] : {std::pair(Plain, 6), {OfSecondPlace, 1}, {Better, 1}})
            Held().Add(stone, std::make_shared<EightStoneData>(EightStoneData{count}));
        Game().money = 1'000'000;
        // He gets three of the first kind of offering and none of the second. The test that ticks
        // both relies on this.
        OwnSome(Offering, 3);
    }
    // This is the game's own dictionary and no copy, so a test that changes a count here changes
    // what the player holds.
    static Dictionary<int, std::shared_ptr<EightStoneData>>& Held() { return Game().dicEightStone_HoldData; }
    EightStoneUIContainer& Open() {
        EightStoneUIContainer& window = Show(root->EightStoneUIContainer_);
        window.Open();
        // Two frames go by so that the window has filled its rows before a test looks at them or
        // presses one.
        App::RunFrames(2);
        return window;
    }
    // The best stones are set, and four of the others are ready to be joined.
    EightStoneCombineCon& OpenToJoin() {
        EightStoneUIContainer& window = Open();
        window.ClickAutoRegist();
        // The server's answer is put in by hand. Until it has come, the game's list of set stones
        // is still empty and the best ones would count as free.
        Arrives(SP_EightStone_Regist());
        window.ClickTab(ToInt(EightStoneUIType::Combine));
        App::RunFrames(2);
        // The request for setting the stones must go before a test joins anything, or a later
        // check that nothing was sent would find it.
        Sent().Clear();
        // The better stone and that of the second place are set, so only the six plain ones are
        // free. One four goes in and two stay behind.
        window.CombineCon->CombineMaterialAutoRegist();
        return *window.CombineCon;
    }
    // An answer that brings one new stone. The remaining fields keep their defaults, which the
    // window takes as a success.
    static SP_EightStone_Combine Joined(int stone) {
        SP_EightStone_Combine result;
        result.iResultStone[0] = stone;
        return result;
    }
};
} // namespace

TEST_F(OlderStonesTest, TheBestOfEachPlaceAreSetAtOnce) {
    EightStoneUIContainer& window = Open();
    window.ClickAutoRegist();
    const auto request = Sent<CP_EightStone_Regist>();
    // The index in the request stands for the place. The first place gets 1201 though six of 1101
    // are held, and the second gets the only stone it has.
    EXPECT_EQ(request.id[0], Better);
    EXPECT_EQ(request.id[1], OfSecondPlace);
    Arrives(SP_EightStone_Regist());
    EXPECT_EQ(Game().listEightStone_RegistData[0], Better);
    EXPECT_EQ(Held()[OfSecondPlace]->iESCnt, 1) << "the newer window counts those that are set, too";
    // Setting a stone doesn't lower its count in the records, but the list leaves it out. So the
    // first row shows the plain stones and the second row stays hidden.
    EXPECT_EQ(window.ListItem_ESHold[0]->ID, Plain);
    EXPECT_FALSE(IsShown(window.ListItem_ESHold[1])) << "the others are set";
    EXPECT_NE(window.Text_Effect_Explain->GetText().find("+ 8"), std::string::npos) << "its attack";
}

// By these numbers the window chooses the best ones.
TEST_F(OlderStonesTest, TheStonesOfAPlaceAreNumberedByGrade) {
    const auto& rows = TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo;
    List<int> stones = rows.Keys();
    // Once the numbers are in order, a single pass is enough: within a place, each grade must be
    // above the one before it.
    stones.Sort();
    std::map<int, int> grades; // by place
    for (const int stone : stones) {
        const _TextData_EightStoneInfo& row = *rows[stone];
        // A place that wasn't seen yet starts with grade 0 in the map, so its first stone needs a
        // grade of at least 1. Two stones of the same grade in one place fail as well.
        EXPECT_GT(row.iES_Grade, grades[row.iES_EquipLoc]) << stone;
        grades[row.iES_EquipLoc] = row.iES_Grade;
    }
    // Each place that occurred has one entry, so a place without stones would show up here as well
    // as one too many.
    EXPECT_EQ(std::ssize(grades), GrowthState::PlacesForStones);
}

TEST_F(OlderStonesTest, FoursAreJoinedWithAnOffering) {
    EightStoneCombineCon& page = OpenToJoin();
    // One batch of four is in, and each batch needs one offering.
    EXPECT_EQ(page.Text_JemulNeedCnt[0]->GetText(), "필요개수 1");
    root->EightStoneUIContainer_->SetEightStoneList(EightStoneUIContainer::AllGrades); // takes all stones out
    EXPECT_EQ(page.Text_JemulNeedCnt[0]->GetText(), "필요개수 0");
    // Each press on the row puts one stone in. The fifth leaves a remainder over a batch of four,
    // and then the button must be dead.
    for (int i = 0; i < 5; ++i) ASSERT_TRUE(Press(&root->EightStoneUIContainer_->ListItem_ESHold[0]->Object()));
    EXPECT_FALSE(page.Button_CombineTry->TakesTouches) << "five aren't fours";
    // A press on a stone that was put in takes one out again: 5 - 1 = 4.
    ASSERT_TRUE(Press(&page.ListItem_ESCombine[0]->Object()));
    // In spite of its name, this counts the stones that are put in. Of the six held, the number
    // left over would be two.
    EXPECT_EQ(page.GetRemainMaterialCnt(), 4);
    EXPECT_TRUE(page.Button_CombineTry->TakesTouches);
    page.ClickJemulItemCheckBox(0);
    page.ClickJemulItemCheckBox(1); // he doesn't have this offering
    EXPECT_TRUE(page.Button_Type1_ProspectResult->TakesTouches);
    // The chosen stones leave the page with the press and not with the answer, so the button that
    // shows possible results goes dead at once.
    ASSERT_TRUE(Press(&page.Button_CombineTry->Object()));
    EXPECT_FALSE(page.Button_Type1_ProspectResult->TakesTouches) << "no stones are left whose results it could show";
    const auto joined = Sent<CP_EightStone_Combine>();
    EXPECT_TRUE(joined.IsOlderOrder());
    // The older order travels in the bytes of the newer field, and IsOlderOrder tells the two
    // apart. The cast compiles only while both types have the same size and can be copied byte by
    // byte.
    const auto order = std::bit_cast<OlderStoneOrder>(joined.EightStone_Info);
    EXPECT_EQ(order.Kinds[0].Stone, Plain);
    EXPECT_EQ(order.Kinds[0].Count, 4);
    // A stone number of 0 marks an unused entry. One kind was joined, so the second entry must be
    // empty.
    EXPECT_EQ(order.Kinds[1].Stone, 0);
    EXPECT_EQ(order.Offerings[0], Offering) << "the one that was ticked";
    // It was ticked too, but the player owns none, so it must not get into the order.
    EXPECT_EQ(order.Offerings[1], 0);
}

TEST_F(OlderStonesTest, ANewStoneLightsItsTabsUntilTheWindowCloses) {
    BadgeManager& dots = *root->BadgeManager_;
    EightStoneUIContainer& window = Open();
    // A stone that still waits for a choice doesn't light the tab. Only GetEightStone, which
    // reports one that is his, does that.
    dots.WaitsForChoice(OlderDot::Stones, Better);
    EXPECT_FALSE(dots.IsLit(OlderDot::StoneTab)) << "that one isn't his yet";
    dots.GetEightStone(Better);
    EXPECT_TRUE(dots.IsLit(OlderDot::StoneTab));
    // Closing counts as having seen the new stone, so the dot goes out though nothing was pressed.
    window.Close();
    EXPECT_FALSE(dots.IsLit(OlderDot::StoneTab));
}

TEST_F(OlderStonesTest, OneBatchIsJoinedAtATime) {
    // This one becomes the player's as soon as the answer comes. The next test uses a better
    // result that has to wait for his decision.
    constexpr int Result = 1203;
    EightStoneCombineCon& page = OpenToJoin();
    page.Combine();
    // Reading the request also takes it out of what was sent. Without this line the check for
    // emptiness below would find the first one.
    Sent<CP_EightStone_Combine>();
    // The records still say six while the answer is due, so four can be put in again. It is the
    // second Combine that must be held back.
    page.CombineMaterialAutoRegist();
    page.Combine();
    EXPECT_TRUE(Sent().Empty()) << "the first four are still on their way";
    // A lost request leaves open whether the server joined the stones. The page lets go of its
    // choice, but the count stays at six until the server says otherwise.
    Requests::EndAll(RequestEnd::Lost);
    EXPECT_EQ(page.GetRemainMaterialCnt(), 0) << "nobody knows what became of them";
    EXPECT_EQ(root->EightStoneUIContainer_->ListItem_ESHold[0]->Text_Cnt->GetText(), "6");
    page.CombineMaterialAutoRegist();
    page.Combine();
    // The stones are spent only with the answer: 6 - 4 = 2. Those of the lost request were never
    // taken off.
    Arrives(Joined(Result));
    EXPECT_EQ(Held()[Plain]->iESCnt, 2);
    EXPECT_TRUE(Held().Contains(Result));
    EXPECT_TRUE(IsShown(root->RandomResultUIContainer_));
}

TEST_F(OlderStonesTest, WhatWasJoinedIsSpentThoughNobodyLooks) {
    constexpr int GoodResult = 1304;
    EightStoneCombineCon& page = OpenToJoin();
    // With exactly four, the join uses up the whole stack, which shows what becomes of a count
    // that reaches zero.
    Held()[Plain]->iESCnt = 4;
    // OpenToJoin has put in four while six were held. The page starts afresh here so that it works
    // with the changed count.
    page.CombineTab();
    page.CombineMaterialAutoRegist();
    page.Combine();
    // The window closes before the answer comes, so the records must be changed by whoever takes
    // the answer and not by the open page.
    root->EightStoneUIContainer_->Close();
    Arrives(Joined(GoodResult));
    // At 4 - 4 = 0 the entry is removed. It doesn't stay behind with a count of zero.
    EXPECT_FALSE(Held().Contains(Plain));
    EXPECT_FALSE(Held().Contains(GoodResult)) << "good ones wait to be kept or changed";
}

TEST_F(OlderStonesTest, StonesToConfirmAreAskedForPageByPage) {
    EightStoneUIContainer& window = Open();
    // Opening the window may have sent something already. The request read next should come from
    // the press on the tab.
    Sent().Clear();
    window.ClickTab(ToInt(EightStoneUIType::Confirmation));
    EXPECT_EQ(Sent<CP_REDRAWLIST>().iStartIndex, 0);
    // One answer brings 48 stones, so a hundred need three of them: 48, 48 and 4.
    constexpr int Best = 1301, OnAPage = 48, All = 100;
    SP_REDRAWLIST page;
    page.iType = ToInt(ConfirmType::Mapae); // the older window's eight stones have the same number as tablets
    // The answer tells how many there are in all, though it brings only the first 48. From this
    // the list knows that more have to be asked for.
    page.iCount = All;
    // The time limits are reckoned from the present, so none of the stones has run out while the
    // test looks at them.
    const int now = static_cast<int>(Game().GetTImestampNowRealTime());
    for (int i = 0; i < OnAPage; ++i)
        page.stRedrawList[i] = {.iIndex = i + 1,
                                .iGrade = 4,
                                .iItemIndex = Best,
                                .iDrawCount = i == 0 ? Limits::Redraws : 0,
                                .iTimestamp = now + 100'000,
                                .iNew = 1};
    Arrives(page);
    App::RunFrames(2);
    EightStoneConfirmation& waiting = *window.ConfirmationCon;
    EightStoneInfinityScroll& list = *waiting.m_EightStoneInfinityScroll;
    // Item 1 is the stone whose iIndex is 1. It is the only one that has used up its changes, so
    // it can be kept but not changed again.
    ASSERT_TRUE(Press(&list.GetItem(1)->Object()));
    EXPECT_EQ(waiting.m_Text_ESChangeCost->GetText(), "불가") << "it was changed five times";
    EXPECT_TRUE(waiting.m_Button_Confirm->Interactable());
    EXPECT_FALSE(waiting.m_Button_Change->Interactable());
    // Looking at a stone takes away its mark as new, here in the records that are kept by iIndex.
    EXPECT_EQ(waiting.m_RedrawIndexInfos[1].iNew, 0);
    waiting.CloseConfirmInfo();
    // Scrolling down comes to stones that haven't been sent. The next request starts at 48 because
    // iStartIndex counts from 0: the first answer covered 0 to 47.
    list.SetLine(9);
    EXPECT_FALSE(waiting.m_Button_Confirm->Interactable() || IsShown(window.Image_Selected)) << "it was put back";
    EXPECT_EQ(Sent<CP_REDRAWLIST>().iStartIndex, OnAPage);
}
