// Drawing the options of an item anew: which lines stay, and the choice between the old and the new options.
#include "ui/enhancement/EnhancementFixture.h"

#include "ChangedForNow.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/ResultCodes.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/OptionTrade_ArrayCon.h"
#include "ui/enhancement/UICon_Confirm_OptionTrade.h"
#include "ui/enhancement/UpgradeCon_OptionTrade.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Trade.h"
#include "ui/items/ShownText.h"

namespace {
class OptionDrawsTest : public EnhancementFixture {
protected:
    // A draw with LockingStone can leave some lines as they are.
    static constexpr int DrawingStone = 3921, LockingStone = 3922;
    // The effects that were drawn: a byte for each of the three lines.
    static constexpr uint32_t AllSecond = 0x020202, AllFourth = 0x040404, ThreeFirst = 0x030201;

    // Fills the first set of effects and leaves the others as they are, which is a single draw;
    // OneOfSeveralDrawsIsTaken adds a further set itself.
    static SP_StatChange_Result Drawn(const Item& item, const Item& stones, uint32_t effects) {
        SP_StatChange_Result drawn;
        drawn.ui32_ItemUnique = item->unique;
        drawn.ui32_MaterialUnique = stones->unique;
        drawn.iStatIndex[0] = effects;
        return drawn;
    }
    static SP_StatChange_Choice Chosen(const Item& item) { // the server has done what the player has chosen
        SP_StatChange_Choice chosen;
        chosen.ui32_ItemUnique = item->unique;
        return chosen;
    }
    static SP_StatChange_Result NothingWaits() { return {}; } // no earlier draw waits for a choice

    // The page for draws, with both in their places.
    UpgradeCon_OptionTrade& OpenDraw(const Item& item, const Item& stones) {
        // The answer that nothing waits arrives before the item is chosen, since a waiting draw
        // would put its own item into the page. One test uses the reference after window->Close,
        // so it relies on the page outliving a close.
        Open(stones->unique); // opens the page where they are used
        Arrives(NothingWaits());
        window->ClickListItem(item);
        return *window->_UpgradeCon_OptionTrade;
    }
};
} // namespace

TEST_F(OptionDrawsTest, LockedOptionsStayInAnExchange) {
    const Item sword = Own(Sword), stones = OwnSome(LockingStone, 5);
    const int first = OptionTrade::KeyOf(Row(Sword), 1), second = OptionTrade::KeyOf(Row(Sword), 2);
    for (int line = 0; line < 3; ++line) sword->_Array_UniqueEffect[line] = first;
    Open(sword->unique);
    window->ClickOptionTradeButton();
    App::RunFrames(4);
    auto trade = manager->Find<UICon_Confirm_OptionTrade>(Kind::UICon_Confirm_OptionTrade);
    ASSERT_TRUE(trade);
    EXPECT_EQ(trade->_Text_Cost->GetText(), "200");
    for (int line : {2, 0, 1}) trade->OptionSave(line); // only two lines can be locked
    EXPECT_TRUE(HasToast("UI.SINSUNG.LOCK_MAX_ERROR"));
    EXPECT_EQ(trade->_Text_Cost->GetText(), "1,800");
    trade->ClickFuntion();
    const auto asked = Sent<CP_StatChange_Result>();
    EXPECT_EQ(asked.i32_Type, OptionDraw::KeepsLocked);
    EXPECT_EQ(asked.i32LockArray[0], 2);
    EXPECT_EQ(asked.i32LockArray[1], 0);

    Arrives(Drawn(sword, stones, AllSecond));
    EXPECT_EQ(Sent<CP_StatChange_Choice>().iType, OptionChoice::TakeNew);
    EXPECT_EQ(sword->_Array_UniqueEffect[1], first) << "the server may still refuse";
    Arrives(Chosen(sword));
    EXPECT_EQ(sword->_Array_UniqueEffect[0], first);
    EXPECT_EQ(sword->_Array_UniqueEffect[1], second);
    EXPECT_EQ(sword->_Array_UniqueEffect[2], first);
}

TEST_F(OptionDrawsTest, WhereNothingCanBeLockedAPressSaysWhy) {
    const Item sword = Own(Sword), stones = OwnSome(DrawingStone, 3);
    sword->_Array_UniqueEffect[0] = OptionTrade::KeyOf(Row(Sword), 1);
    Open(sword->unique);
    window->ClickOptionTradeButton();
    App::RunFrames(4);
    const auto trade = manager->Find<UICon_Confirm_OptionTrade>(Kind::UICon_Confirm_OptionTrade);
    ASSERT_TRUE(trade);
    ASSERT_EQ(trade->_ListItem_EnchantMaterial->Owned(), stones);
    trade->OptionSave(0);
    EXPECT_TRUE(HasToast("UI.OPTION_TRADE.NO_LOCK"));
}

TEST_F(OptionDrawsTest, AChoiceIsAnsweredWhereItWasMade) {
    const Item sword = Own(Sword), stones = OwnSome(LockingStone, 5);
    Open(sword->unique);
    const auto exchange = [&] { // in the small window, which is closed before the last answer comes
        window->ClickOptionTradeButton();
        App::RunFrames(4);
        const auto trade = manager->Find<UICon_Confirm_OptionTrade>(Kind::UICon_Confirm_OptionTrade);
        trade->ClickFuntion();
        Arrives(Drawn(sword, stones, AllSecond));
        trade->Close();
        App::RunFrames(4);
    };
    exchange();
    Arrives(Chosen(sword));
    EXPECT_EQ(sword->_Array_UniqueEffect[0], OptionTrade::KeyOf(Row(Sword), 2));

    exchange();
    // The second choice gets no answer and its request is dropped. The server then reports the
    // draw as still open, now on the page and with the fourth effect, so a result of 4 rather than
    // 2 shows that the page's own choice was applied.
    Requests::EndAll(RequestEnd::Lost);
    const auto page = window->_UpgradeCon_OptionTrade;
    page->Open();
    SP_StatChange_Result left = Drawn(sword, stones, AllFourth);
    left.i32_Result = ENUM_ALL_ERROR_STATCHANGE_RESULT_CHECK;
    Arrives(left);
    page->ConfirmationRequest(OptionChoice::TakeNew);
    Arrives(Chosen(sword));
    EXPECT_EQ(sword->_Array_UniqueEffect[0], OptionTrade::KeyOf(Row(Sword), 4));
}

TEST_F(OptionDrawsTest, TenOfTheStonesThatServeAnItemAreUsedAtMost) {
    const Item sword = Own(Sword), stones = OwnSome(DrawingStone, 12);
    Open(0);
    ASSERT_TRUE(Tap(window->_MainTabCon.Last()));
    Ref<UpgradeCon_OptionTrade> trade = window->_UpgradeCon_OptionTrade;
    ASSERT_EQ(window->_UpgradeConBase, trade);
    Arrives(NothingWaits());
    constexpr int HighStone = 3923;
    // A stone that doesn't serve the sword is put in place first, so choosing the sword has to
    // replace it. It must not be offered in the list either.
    window->ClickListItem(Own(HighStone));
    window->ClickListItem(sword);
    EXPECT_EQ(trade->_ListItem_EnchantMaterial->Owned(), stones) << "of those that serve it";
    List<uint64_t> offered;
    trade->SetListItemCash(offered);
    EXPECT_EQ(offered, List<uint64_t>{stones->unique});
    window->ClickListItem(stones);
    Sent().Clear();
    trade->ChangeRequest_Array();
    // The type carries the number of draws: twelve stones are there, but ten is the most, so
    // Several + 10 is sent.
    EXPECT_EQ(Sent<CP_StatChange_Result>().i32_Type, OptionDraw::Several + 10);
    EXPECT_TRUE(window->BlockPanel->ActiveSelf());
}

TEST_F(OptionDrawsTest, ADrawWaitsForThePlayersChoice) {
    const Item sword = Own(Sword), stones = OwnSome(DrawingStone, 3);
    const int old = OptionTrade::KeyOf(Row(Sword), 1);
    for (int line = 0; line < 3; ++line) sword->_Array_UniqueEffect[line] = old;
    UpgradeCon_OptionTrade& trade = OpenDraw(sword, stones);
    const SP_StatChange_Result drawn = Drawn(sword, stones, AllFourth);
    const struct {
        const char* What;
        Ref<SceneObject> Button;
        int Choice;
        int Option; // the option that the sword has after the choice
    } choices[] = {
        {"the old one", &window->_Image_OptionCancelBtn->Object(), OptionChoice::KeepOld, old},
        {"the new one", &window->_Image_OptionChoiceBtn->Object(), OptionChoice::TakeNew,
         OptionTrade::KeyOf(Row(Sword), 4)},
    };
    for (const auto& each : choices) {
        SCOPED_TRACE(each.What);
        trade.ClickFuntion();
        Arrives(drawn);
        // The result has to be on show before the buttons can be tapped. Taking or leaving it is
        // free, hence the 0 for the coins.
        App::RunFrames(60);
        ASSERT_TRUE(trade._bOptionChange());
        EXPECT_EQ(window->Text_Coin_Need->GetText(), "0");
        Sent().Clear();
        ASSERT_TRUE(Tap(each.Button));
        EXPECT_EQ(Sent<CP_StatChange_Choice>().iType, each.Choice);
        Arrives(Chosen(sword));
        EXPECT_EQ(sword->_Array_UniqueEffect[0], each.Option);
        EXPECT_FALSE(trade._bOptionChange());
    }
}

TEST_F(OptionDrawsTest, TheOptionsAreThoseOfTheChosenItemWhateverTheStone) {
    const Item first = Own(Sword), second = Own(Sword), stones = OwnSome(DrawingStone, 3);
    first->_Array_UniqueEffect[0] = OptionTrade::KeyOf(Row(Sword), 1);
    second->_Array_UniqueEffect[0] = OptionTrade::KeyOf(Row(Sword), 2);
    // Named, so that it lives until the end of the test; a temporary would be gone at once.
    const ChangedForNow kind(Row(DrawingStone).iSpecialIndex, int{OptionStone::ForAny});
    Open(stones->unique);
    Arrives(NothingWaits());
    // Returns the first line as the player reads it, the name and the value together, since two
    // effects could differ in just one of them.
    const auto shown = [&](const Item& sword) {
        window->ClickListItem(sword);
        const ListItem_Trade& line = *window->_UpgradeCon_OptionTrade->Listitem_Normal[0];
        return ShownText(line.Text_Stat) + ShownText(line.Text_StatValue);
    };
    EXPECT_NE(shown(first), shown(second));
}

TEST_F(OptionDrawsTest, LinesAreLockedOnlyForStonesThatKeepThem) { // whatever stone was chosen before
    const Item sword = Own(Sword), locking = OwnSome(LockingStone, 3), stones = OwnSome(DrawingStone, 3);
    sword->_Array_UniqueEffect[0] = OptionTrade::KeyOf(Row(Sword), 1);
    const struct {
        int Kind, Locked, Asked;
    } cases[] = {{OptionStone::HeroPlain, 0, OptionDraw::WithHeroPlain},
                 {OptionStone::HeroKeeping, 1, OptionDraw::KeepsLocked},
                 {OptionStone::ForAny, 0, OptionDraw::WithStoneForAny}};
    for (const auto& each : cases) {
        SCOPED_TRACE(each.Kind);
        const ChangedForNow kind(Row(DrawingStone).iSpecialIndex, int{each.Kind});
        // The page opens with the stone that can lock and is switched to the other afterwards.
        // Whether a line can be locked must follow the stone that is in place now; of the three
        // kinds HeroKeeping alone keeps a lock and asks for KeepsLocked.
        UpgradeCon_OptionTrade& trade = OpenDraw(sword, locking);
        window->ClickListItem(stones);
        trade.OptionSave(0);
        EXPECT_EQ(trade.Trade.Locks.Count(), each.Locked);
        Sent().Clear();
        trade.ClickFuntion();
        EXPECT_EQ(Sent<CP_StatChange_Result>().i32_Type, each.Asked);
        // No answer comes for this draw, so its request is ended by hand before the next case
        // sends its own.
        Requests::EndAll(RequestEnd::Lost);
    }
}

TEST_F(OptionDrawsTest, AChoiceThatWasLeftOpenGoesOn) {
    const Item sword = Own(Sword), stones = OwnSome(DrawingStone, 3);
    Open(stones->unique);
    Ref<UpgradeCon_OptionTrade> trade = window->_UpgradeCon_OptionTrade;
    SP_StatChange_Result left;
    left.i32_Result = ENUM_ALL_ERROR_STATCHANGE_RESULT_CHECK;
    left.ui32_ItemUnique = sword->unique;
    left.iStatIndex[0] = AllFourth;
    // The test chooses no item: the answer names the sword, and the page puts it in by itself and
    // goes straight to the choice.
    Arrives(left);
    App::RunFrames(4);
    ASSERT_TRUE(trade->_bOptionChange());
    EXPECT_EQ(trade->_itemIcon_Equip->LiveData, sword);
    Sent().Clear();
    trade->ConfirmationRequest(OptionChoice::TakeNew);
    EXPECT_EQ(Sent<CP_StatChange_Choice>().iType, OptionChoice::TakeNew);
    Arrives(Chosen(sword));
    EXPECT_EQ(sword->_Array_UniqueEffect[0], OptionTrade::KeyOf(Row(Sword), 4));
}

TEST_F(OptionDrawsTest, WhoLeavesADrawHasNotChosen) {
    const Item sword = Own(Sword), stones = OwnSome(DrawingStone, 3);
    sword->_Array_UniqueEffect[0] = OptionTrade::KeyOf(Row(Sword), 1);
    UpgradeCon_OptionTrade& trade = OpenDraw(sword, stones);
    trade.OptionSave(0); // with this stone no line can be locked
    EXPECT_TRUE(trade.Trade.Locks.Empty());
    trade.ClickFuntion();
    const SP_StatChange_Result drawn = Drawn(sword, stones, AllFourth);
    Arrives(drawn);
    Sent().Clear();
    // Closing counts as neither choice, so nothing goes out; AChoiceThatWasLeftOpenGoesOn shows
    // how such a draw is taken up later.
    window->Close(); // before the result is shown
    EXPECT_TRUE(Sent().Empty());

    Open(stones->unique);
    window->ClickListItem(sword);
    trade.ClickFuntion();
    window->Close(); // before the answer comes
    App::RunFrames(4);
    // Removes the request of the draw itself, so that the check below sees just what the late
    // answer causes: no choice, and no window opening over whatever the player does now.
    Sent().Clear();
    Arrives(drawn);
    App::RunFrames(4);
    EXPECT_TRUE(Sent().Empty());
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_OptionTrade));
}

TEST_F(OptionDrawsTest, ALateChoiceLeavesThePanelThatIsOpenNow) {
    const Item sword = Own(Sword), stones = OwnSome(DrawingStone, 3);
    UpgradeCon_OptionTrade& trade = OpenDraw(sword, stones);
    trade.ClickFuntion();
    Arrives(Drawn(sword, stones, AllFourth));
    App::RunFrames(60);
    trade.ConfirmationRequest(OptionChoice::TakeNew);
    window->Close();
    Open(OwnSome(UpgradeStone, 9)->unique);
    window->ClickListItem(sword);
    // Copied before the answer arrives, because the page for draws writes its own price into this
    // text, and a late answer must not do so while another panel is open. The sword itself still
    // gets its options.
    const std::string cost = window->Text_Coin_Need->GetText();
    Arrives(Chosen(sword));
    EXPECT_EQ(window->Text_Coin_Need->GetText(), cost);
    EXPECT_EQ(sword->_Array_UniqueEffect[0], OptionTrade::KeyOf(Row(Sword), 4));
}

TEST_F(OptionDrawsTest, OneOfSeveralDrawsIsTaken) {
    const Item sword = Own(Sword), stones = OwnSome(DrawingStone, 12);
    OpenDraw(sword, stones).ChangeRequest_Array();
    // Set 0 holds three different effects, set 1 stays empty and is hidden, set 2 is filled. The
    // gap shows that a set is judged by its content and not by its place.
    SP_StatChange_Result drawn = Drawn(sword, stones, ThreeFirst);
    drawn.iStatIndex[2] = AllFourth;
    Arrives(drawn);
    App::RunFrames(160); // the sets appear one after the other
    auto popup = manager->Find<OptionTrade_ArrayCon>(Kind::UICon_Confirm_MultiOption);
    ASSERT_TRUE(popup);
    EXPECT_FALSE(popup->list_ArrayTrade[1]->Object().ActiveSelf());
    Sent().Clear();
    popup->ClickConfirmation(); // too early: nothing is chosen
    EXPECT_TRUE(Sent().Empty());
    popup->SaveArr(0);
    popup->ClickConfirmation();
    EXPECT_EQ(Sent<CP_StatChange_Choice>().iType, OptionChoice::TakeNew);
    Arrives(Chosen(sword));
    for (int line = 0; line < 3; ++line)
        EXPECT_EQ(sword->_Array_UniqueEffect[line], OptionTrade::KeyOf(Row(Sword), static_cast<uint32_t>(line + 1)));
}

TEST_F(OptionDrawsTest, AnOptionIsShownWhereThereIsOne) {
    auto row = Templates::Make<ListItem_Trade>("ListItem_Trade", canvas);
    row->Setting(1, 12, "");
    EXPECT_EQ(ShownText(row->Text_StatValue), "+ 12");
    // Zeros stand for a line without an option: the row hides itself instead of showing + 0.
    row->Setting(0, 0, "");
    EXPECT_FALSE(row->Object().ActiveSelf());
}
