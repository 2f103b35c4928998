// Draws: first a show that is as great as the best result, and then the results themselves.
#include "ui/items/ItemsFixture.h"

#include "GemNumbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/world/AnimationTable.h"
#include "protocol/Items.h"
#include "tables/ResultCodes.h"
#include "ui/draws/GachaPerformance.h"
#include "ui/draws/GachaResultCon.h"
#include "ui/draws/ListItem_GachaResult.h"
#include "ui/draws/ResultOpenPerformance.h"
#include "ui/draws/ShownDraw.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/framework/Launch.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"

namespace {
// Puts results of draws into the real window through the manager and checks what the player sees:
// the show, the cards, and the buttons that are offered afterwards. Draw opens the window and
// keeps it in a member, Show names the show that is playing, and Cards counts what lies on the
// table. Since the grade of the best gem picks the show, tests that are about something else draw
// cheap gems or skip the shows. Time moves only through Pass and RunFrames, so what is checked
// after them depends on the lengths given there.
class DrawWindowTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        AnimationTable::ReadFolder();
    }
    // Calls the manager as a finished draw does, with a callback that counts in again how often
    // another draw is asked for. The ASSERT at the end leaves only this helper, not the test that
    // called it.
    void Draw(const List<int>& gems, SummonType summon = SummonType::Summon, int price = 0,
              GoodsType_Shop currency = GoodsType_Shop::None) {
        manager->Confirm_Gacha({.enGacha_Type = GachaType::GEM,
                                ._SummonType = summon,
                                .iReusltList = gems,
                                .Feigns = FakeType::Yes,
                                ._Reversal = false,
                                ._GachaReceive = [this] { ++again; },
                                .enGoods_Type = currency,
                                .Goobs = price});
        App::RunFrames(3);
        window = manager->Find<UICon_Gacha>(enum_UICon::UICon_Gacha);
        ASSERT_TRUE(window);
    }
    // Gives the title of the first active show, or an empty string when none is active, which is
    // how the tests see that the shows are over.
    std::string Show() const { // the show that is playing
        for (const auto& show : window->_PerformanceList)
            if (show->Object().ActiveSelf()) return show->Title;
        return "";
    }
    // Counts only cards that are visible together with all their parents, so the count is zero as
    // long as the results themselves are hidden.
    int Cards() const {
        int shown = 0;
        for (const auto& card : window->_ResultCon->Object().GetComponentsInChildren<ListItem_GachaResult>(false))
            shown += card->Object().ActiveInHierarchy();
        return shown;
    }

    Ref<UICon_Gacha> window;
    int again = 0;
};
} // namespace

TEST_F(DrawWindowTest, PromisesAsMuchAsTheBestResult) {
    // The best grade decides, wherever it lies in the list: 3 gives A_1, 4 gives A_2 even from the
    // middle place, and 5 gives A_3. A draw with nothing but an empty place still gets the
    // smallest show.
    for (const auto& [gems, show] :
         std::initializer_list<std::pair<List<int>, const char*>>{{{Gem(1, 1), 0, Gem(2, 3)}, "A_1"},
                                                                  {{Gem(1, 1), Gem(3, 4), Gem(2, 3)}, "A_2"},
                                                                  {{Gem(1, 5)}, "A_3"},
                                                                  {{0}, "A_1"}}) {
        Draw(gems);
        EXPECT_EQ(Show(), show);
        EXPECT_FALSE(window->_ResultCon->Object().ActiveSelf());
        // Long enough for A_1 and A_2 to end by themselves and make room for the results.
        Pass(8);
        if (std::string(show) == "A_3") { // the best show waits for a press of the player
            EXPECT_EQ(Show(), show);
            ASSERT_TRUE(Tap(window->_PerformanceList[2]->Object().FindBelow("Touch")));
            Pass(2);
        }
        EXPECT_EQ(Show(), "");
        EXPECT_TRUE(window->_ResultCon->Object().ActiveSelf());
    }
}

TEST_F(DrawWindowTest, AnotherDrawIsOfferedToWhoHasItsPrice) {
    Game().money = 5000;
    // With no rubies of either kind, only the coins can pay for the next draw.
    Game().rubies = Game().freeDia = 0;
    // The border is exact: 5000 coins pay a price of 5000, but not one of 5001.
    for (const auto& [price, isOffered] : {std::pair{5000, true}, {5001, false}}) {
        Draw({Gem(1, 1)}, SummonType::Summon, price, GoodsType_Shop::Coin);
        Pass(8);
        manager->HighUIClose(); // the answer to the next draw closes windows in this way
        ASSERT_TRUE(window->Object().ActiveInHierarchy());
        window->_ResultCon->ClickAllOpen();
        Pass(3);
        // Looked at only after the cards have been opened and have had time to turn.
        EXPECT_EQ(window->_ResultCon->_ReGachaButton->Interactable(), isOffered) << price;
    }
}

TEST_F(DrawWindowTest, AScrollThatIsNotUsedLeavesTheNextDrawItsShow) {
    constexpr int Scroll = 2053;
    const auto screen = BringMainScreen();
    const uint64_t scrolls = OwnSome(Scroll, 5)->unique;
    me->_Job = JOB_TYPE::SWORDMAN;
    // A stunned player can't use the scroll, so the wish to skip shows must not be remembered.
    // Otherwise a later draw would lose its show.
    Game().playerControl->StunNow(STUN::STUN);
    screen->ClickConfirmGacha(true, scrolls, 3);
    EXPECT_FALSE(manager->SkipsDrawShows());
    Game().playerControl->StunNow(STUN::NONE);
    screen->ClickConfirmGacha(true, scrolls, 3);
    EXPECT_TRUE(manager->SkipsDrawShows());
    // The refusal names the same item, by index and by unique number, as the use that set the
    // mark. It must take the mark back.
    SP_ItemUse refusal;
    refusal.iResult = ENUM_ALL_ERROR_FAILED;
    refusal.itemInfo.iIndex = Scroll;
    refusal.itemInfo.i64unique = scrolls;
    Arrives(refusal);
    EXPECT_FALSE(manager->SkipsDrawShows());
}

TEST_F(DrawWindowTest, ARefusedSynthesisEndsItsRun) {
    Draw({Gem(1, 1)}, SummonType::Synthesis);
    window->ClickAutoReGacha();
    // The automatic run has asked for one more draw, to which no answer comes here.
    EXPECT_EQ(again, 1);
    window->Close(); // as after a refusal
    Draw({Gem(1, 1)});
    EXPECT_EQ(Show(), "A_1") << "the next draw has its show";
}

TEST_F(DrawWindowTest, BestCardsWaitForThePlayer) {
    // Four places, one of them empty. Redraw is a draw whose results are opened by hand or by the
    // button for all.
    Draw({Gem(1, 1), 0, Gem(1, 4), Gem(2, 2)}, SummonType::Redraw);
    // Skips every show instead of waiting for it, since only the cards matter here.
    for (const auto& show : window->_PerformanceList) show->ClickSkip();
    Pass(1);
    GachaResultCon& results = *window->_ResultCon;
    EXPECT_EQ(Cards(), 3) << "an empty place is no result";
    EXPECT_FALSE(results._CloseButton->ActiveSelf());
    EXPECT_FALSE(IsShown(results.Text_ByHand));
    ASSERT_TRUE(Tap(results._AllOpenButton));
    Pass(3);
    EXPECT_FALSE(results._AllOpenButton->ActiveSelf()) << "it would do nothing any more";
    EXPECT_TRUE(IsShown(results.Text_ByHand));
    // Places are counted without the empty one: 0 is the gem of grade 1, and 1 is the gem of grade
    // 4, although a 0 stands between them in the list.
    EXPECT_TRUE(results._ResultArrayHalf[0]->IsOpen());
    EXPECT_TRUE(results._ResultArrayHalf[1]->IsClose()) << "the one of grade 4";
    EXPECT_FALSE(results._LockObject->ActiveSelf());
    EXPECT_FALSE(results._CloseButton->ActiveSelf());
    const SceneObject& best = *results._ResultArrayHalf[1]->_ContentsObject;
    // Taken while the card rests, to be compared with its place while it shakes and after the
    // click.
    const Vector2 place = MiddleOf(best);
    bool shakes = false;
    // Looks every 0.05 seconds for at most 10 seconds and stops at the first movement, as the card
    // doesn't shake all the time.
    for (int frame = 0; frame < 200 && !shakes; ++frame) {
        Pass(0.05);
        shakes = MiddleOf(best) != place;
    }
    EXPECT_TRUE(shakes);
    results._ResultArrayHalf[1]->Click();
    // No time has passed since the click, so the card must be back in its place at once and not at
    // the end of some movement.
    EXPECT_EQ(MiddleOf(best), place);
    Pass(3);
    EXPECT_FALSE(IsShown(results.Text_ByHand));
    EXPECT_TRUE(results._CloseButton->ActiveSelf());
    window->Close();
    EXPECT_FALSE(manager->_bGachaUIOpen);
}

TEST_F(DrawWindowTest, TheShopTakesTheScreenAgain) {
    const Ref<BaseScreenUI> screen = BringMainScreen();
    const Ref<UICon> shop = LoadWindowNow(enum_UICon::UICon_CashShop);
    // The qualified call runs UICon's own Open and passes by whatever the shop's class overrides.
    shop->UICon::Open();
    Draw({Gem(1, 1)});
    EXPECT_FALSE(IsShown(shop));
    Open<UICon>(enum_UICon::UICon_Quest)->Close(); // takes the screen as the player's death does
    window->Close();
    EXPECT_TRUE(IsShown(shop));
    // The display of the gold has to move along with the screen, or the shop would come back
    // without it.
    EXPECT_TRUE(screen->UI_SaveMode_GoldCon->IsChildOf(shop->Object()));
    manager->EscapeController();
    EXPECT_FALSE(IsShown(shop));
}

TEST_F(DrawWindowTest, TheBackKeyDoesNothing) {
    Draw({Gem(1, 1)});
    Pass(8);
    window->_ResultCon->ClickAllOpen();
    Pass(3);
    manager->EscapeController();
    EXPECT_TRUE(IsShown(window));
    EXPECT_FALSE(IsShown(manager->ExitMessage));
}

TEST_F(DrawWindowTest, CanOpenByItself) {
    Draw({Gem(1, 1), Gem(1, 2)});
    // The show isn't skipped by hand here: three seconds later every card must be open without a
    // single tap.
    window->AutoReGacha();
    Pass(3);
    for (const auto& card : window->_ResultCon->Object().GetComponentsInChildren<ListItem_GachaResult>(false))
        EXPECT_TRUE(card->IsOpen());
    // The loop above would also pass with no cards at all, so their number is checked too.
    EXPECT_EQ(Cards(), 2);
}
