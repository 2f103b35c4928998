// Fortunes as the player draws, locks and fixes them.
#include "ui/items/ItemsFixture.h"

#include "art/FortuneLooks.h"
#include "engine/template/Templates.h"
#include "game/Localization.h"
#include "game/News.h"
#include "protocol/Growth.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/growth/FortuneTables.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/growth/fortune/FortuneRows.h"
#include "ui/growth/fortune/UICon_Fortune.h"

namespace {
// Plays draws of fortunes against a server that the tests act out with Answer. The window sends
// CP_FORTUNE, Answer returns a step with up to three options, and the buttons, prices and effects
// are checked against that step. What is locked in the step decides the price and whether draws
// may repeat by themselves. SetUp must answer the window's first Look before a test begins, and
// changes made straight to the bag or the level reach the window through News.
class FortuneTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        stones = OwnSome(KnownItem::FortuneStone, 10);
        manager->UIOpen(enum_UICon::UICon_Fortune);
        App::RunFrames(5);
        EXPECT_EQ(Sent<CP_FORTUNE>().i32RequestType, FortuneAction::Look);
        Answer(FortuneAction::Look);
        window = manager->Find<UICon_Fortune>(enum_UICon::UICon_Fortune);
        ASSERT_TRUE(window->Object().ActiveSelf());
        // Without this a draw would first ask for agreement, and the tests that tap the button
        // would find no request.
        manager->SetConfirmSkip("ConfirmFortuneInsert", true);
        Answer(FortuneAction::Look); // opens the page anew, so that the first draw needs no question
    }
    // The first row of the table that gives an option of this type. Each type has six rows.
    static int FirstRowOf(int type) { return type == 0 ? 0 : 6 * type - 5; }
    // The server's answer, with options of these types in the first step. 0 stands for a place without an option.
    void Answer(int request, std::array<int, 3> types = {}, std::array<bool, 3> locks = {}, bool isFixed = false) {
        auto answer = std::make_unique<SP_FORTUNE>();
        answer->i32RequestType = request;
        // Fills just the first step of the first tab. The rest of the answer stays as it was
        // constructed, so a test of another step gets no options from here.
        stFortuneStep& step = answer->stFortuneList[0].stTab[0].stStep[0];
        step._bIsActive = isFixed;
        for (int i = 0; i < 3; ++i) {
            const int type = types[static_cast<size_t>(i)];
            step._i32TypeIndex[i] = type;
            // The row follows from the type: 1 gives row 1, 2 gives row 7 and 3 gives row 13. Type
            // 0 keeps row 0, the empty place.
            step._i32DataIndex[i] = FirstRowOf(type);
            step._i32OptionLock[i] = locks[static_cast<size_t>(i)];
        }
        Arrives(*answer);
        App::RunFrames(2);
    }

    std::shared_ptr<ItemLiveData_New> stones;
    Ref<UICon_Fortune> window;
};
} // namespace

TEST_F(FortuneTest, TheTableNamesTheStoneThatEveryDrawTakes) {
    for (const auto& [index, price] : TextDataHolder::GetTextData_FortuneCostInfo().m_dicTextData_FortuneCostInfo)
        EXPECT_EQ(price->iCostItem_Index, KnownItem::FortuneStone) << "row " << index;
}

TEST_F(FortuneTest, EachKindHasALookAndEachTabAPicture) {
    // Walks the real table, so a row added there without its look, layout or text fails here, and
    // the message says which one is lacking.
    for (const auto& [index, option] : TextDataHolder::GetTextData_FortuneInfo().m_dicTextData_FortuneInfo) {
        const int tab = option->iTab_Index, kind = option->iType;
        EXPECT_TRUE(LookOfFortune(kind)) << "art/FortuneLooks.h lacks kind " << kind;
        EXPECT_TRUE(Templates::FindLayout(fmt::format("FortunePrefab_{}", tab))) << "tab " << tab;
        EXPECT_TRUE(Localization::Find(fmt::format("UI.FORTUNE.PROB.MAINTAB_{}_SUBTAB_{}", tab, kind)))
            << "tab " << tab << ", kind " << kind;
    }
}

TEST_F(FortuneTest, AStepOfOneTypeCanBeFixed) {
    EXPECT_EQ(window->_Text_Cost->GetText(), "1");
    EXPECT_FALSE(window->_Button_Auto->TakesTouches);
    ASSERT_TRUE(Tap(&window->_Button_Insert->Object()));
    const auto draw = Sent<CP_FORTUNE>();
    EXPECT_EQ(draw.i32RequestType, FortuneAction::Draw);
    EXPECT_EQ(draw.i64UseItemUnique, static_cast<int64_t>(stones->unique));

    struct Case {
        std::array<int, 3> Types;
        bool CanBeFixed;
    };
    // Two of a kind aren't enough, and an empty place counts against the step just like another
    // type. The three places must hold the same type.
    for (const Case& each : {Case{{2, 2, 3}, false}, Case{{0, 2, 2}, false}, Case{{2, 2, 2}, true}}) {
        Answer(FortuneAction::Draw, each.Types);
        EXPECT_EQ(window->_Button_OK->TakesTouches, each.CanBeFixed) << each.Types[0] << each.Types[2];
    }
    EXPECT_TRUE(window->GetLockCheck()) << "the set is celebrated";
    // Once the step is fixed, the button for resetting takes the place of the one for drawing.
    Answer(FortuneAction::Fix, {2, 2, 2}, {}, true);
    EXPECT_TRUE(window->_Button_Reset->Object().ActiveSelf());
    EXPECT_FALSE(window->_Button_Insert->Object().ActiveSelf());
    EXPECT_TRUE(window->_Button_Auto->Object().ActiveSelf());
    EXPECT_FALSE(window->_Button_Auto->TakesTouches) << "nothing can be drawn on a fixed step";
}

TEST_F(FortuneTest, TheButtonForADrawFollowsTheBag) {
    stones->qtx = 0;
    // The count was changed without telling anyone, so the window learns of it through this
    // message.
    News::Tell(Refresh::Items);
    // The two pictures are compared with each other, so the test doesn't depend on their names.
    const std::string pale = window->_Button_Insert->SpriteName();
    stones->qtx = 3;
    News::Tell(Refresh::Items);
    EXPECT_NE(window->_Button_Insert->SpriteName(), pale);
}

TEST_F(FortuneTest, TheNumberOfStonesFollowsTheBag) {
    EXPECT_EQ(window->_Text_HeldCount->GetText(), "10 / 1");
    // Unlike a direct change of the stack, this call needs no message from the test for the window
    // to follow.
    Game().SetItemCount(stones->unique, 4, true);
    App::RunFrames(3);
    EXPECT_EQ(window->_Text_HeldCount->GetText(), "4 / 1");
}

TEST_F(FortuneTest, AStepOpensWithThePlayersLevel) {
    constexpr int Last = 3, Needed = 4; // a step, and the level that it needs
    // One level short at first, so the step is opened while locked. The message about the level
    // then has to lift the lock on the open page.
    me->level = Needed - 1;
    window->CilckSubTab(Last);
    EXPECT_TRUE(window->_LevelLockCon->ActiveSelf());
    me->level = Needed;
    News::Tell(Refresh::Level);
    EXPECT_FALSE(window->_LevelLockCon->ActiveSelf());
}

TEST_F(FortuneTest, DrawsGoOnUntilOneMoreOptionIsOfTheLockedType) {
    // One locked option of type 1 raises the price from 1 stone to 2 and names the type that the
    // draws look for.
    Answer(FortuneAction::Draw, {1, 2, 3}, {true, false, false});
    EXPECT_EQ(window->_Text_HeldCount->GetText(), "10 / 2");
    window->FortuneAutoInsert();
    App::RunFrames(5);
    ASSERT_TRUE(Sent().Empty()) << "it asks first";
    Agree(enum_UICon::UICon_Confirm_Cost);
    App::RunFrames(3);
    Sent<CP_FORTUNE>();
    // Two options match here, but they are of type 3 and not of the locked type 1, so the draws go
    // on.
    Answer(FortuneAction::Draw, {1, 3, 3}, {true, false, false});
    Pass(0.7f);
    Sent<CP_FORTUNE>(); // the next draw
    // A second option of type 1 beside the locked one ends the series: after the same wait no
    // request follows, and the button has its first label again.
    Answer(FortuneAction::Draw, {1, 1, 3}, {true, false, false});
    Pass(0.7f);
    EXPECT_TRUE(Sent().Empty());
    EXPECT_EQ(window->_Text_Auto->GetText(), "자동 변경");

    // When options of two types are locked, the draws would never end, so they don't begin.
    Answer(FortuneAction::Draw, {1, 2, 3}, {true, true, false});
    EXPECT_FALSE(window->_Button_Auto->TakesTouches);
    ShowToasts();
    window->FortuneAutoInsert();
    App::RunFrames(2);
    EXPECT_TRUE(HasToast("UI.FORTUNE.AUTO_START_TYPE_ERROR"));
    stones->itemLock = ItemLock::Lock;
    window->OptionReload();
    // Two locks bring the price to 4, after 1 without a lock and 2 with one. The stack still holds
    // its stones, but being locked it counts as 0.
    EXPECT_EQ(window->_Text_HeldCount->GetText(), "0 / 4") << "locked stones aren't taken";
}

TEST_F(FortuneTest, NothingIsDrawnByItselfInAStepNotYetKnown) {
    // Takes away what the window knows about the step. Without it there is no locked type to look
    // for, so neither the question nor a request may appear.
    Game().Dic_FortuneInfo.Clear();
    window->FortuneAutoInsert();
    App::RunFrames(5);
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Cost));
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(FortuneTest, TheFramesOfADrawStayWithItsStep) {
    Answer(FortuneAction::Draw, {1, 2, 3});
    const auto& frame = window->_ListItem_FortuneOption[0]->_TextEffect;
    const auto& ring = window->Object().GetComponentInChildren<FortuneEffectData>(true)->_LineActiveEffect[0];
    EXPECT_TRUE(frame->ActiveSelf() && ring->ActiveSelf());
    // The effects of the draw may still be running. They have to vanish with the options they
    // belong to, and not when their time is over.
    Answer(FortuneAction::Look); // a step without options is shown
    EXPECT_FALSE(frame->ActiveSelf() || ring->ActiveSelf());
}
