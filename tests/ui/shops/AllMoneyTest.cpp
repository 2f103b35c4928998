// The lists of all money that the player has.
#include "ui/older/OlderScreenTest.h"

#include "engine/draw/KeyCode.h"
#include "engine/ui/Button.h"
#include "game/News.h"
#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/older/OlderWindows.h"
#include "ui/shops/UICon_AllGoods.h"
#include "ui/shops/UICon_Store.h"

namespace {
using Kind = enum_UICon;

// The base of the tests that need just the left list. It gives the manager a bare main screen and
// tells the list what was bought today, both before a test opens anything.
class AllMoneyTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        ShowToasts();
        Arrives(SP_PURCHASE_LIST()); // the server tells what was bought today
        manager->BaseScreenUI_ = SceneObject::Create("Screen")->AddComponent<BaseScreenUI>();
    }
    bool IsOpen() const { return manager->IsUIConActive(Kind::UICon_AllGoods); }
    // Opening and closing are the same call, so what a press does depends on whether the list is
    // open. The frames let it finish before the next press.
    void Press() { // presses the button that opens and closes the list
        manager->UIOpen(Kind::UICon_AllGoods);
        App::RunFrames(4);
    }
};
} // namespace

TEST_F(AllMoneyTest, TellsEachAmountAsItChanges) {
    // This amount is set without a message, so the list has to read it when it opens. The coins
    // below change while it's open and have to reach it through the message.
    Game().freeDia = 1200;
    const auto list = Open<UICon_AllGoods>(Kind::UICon_AllGoods);
    ASSERT_TRUE(list);
    const auto amount = [&](enum_AllGoodsType row) {
        // The value of the enum is also the index of the row, so the order of the rows has to
        // match it.
        return list->_ListItem_AllGoods[ToInt(row)]->_Text_Goods->GetText();
    };
    EXPECT_EQ(amount(enum_AllGoodsType::FreeDia), "1,200 / 50,000");
    SP_Money more;
    more.i64Money = 12345;
    Arrives(more);
    EXPECT_EQ(amount(enum_AllGoodsType::Coin), "12,345");
}

TEST_F(AllMoneyTest, ItsButtonOpensAndClosesIt) {
    Press();
    ASSERT_TRUE(IsOpen());
    Press();
    EXPECT_FALSE(IsOpen());
}

// There are two, one below each bar.
using MoneyListsTest = OlderScreenTest;

TEST_F(MoneyListsTest, GiveWayToWhateverOpensAndHoldNothingUp) {
    BaseScreenUI& screen = *manager->BaseScreenUI_;
    constexpr int AnyLine = 11;
    const auto isLeftOpen = [this] { return manager->IsUIConActive(Kind::UICon_AllGoods); };
    const auto isRightOpen = [&screen] { return IsShown(screen.objETCGoldCon); };
    const auto openLeft = [this] { manager->UIOpen(Kind::UICon_AllGoods); };
    const auto openRight = [&screen] { screen.ShowGoldIcon(); };
    // Each entry opens something in another way: by a key, by a call to the manager, through the
    // older question or on the main screen. The name only shows in the trace of a failure.
    const std::pair<const char*, std::function<void()>> others[] = {
        {"a window by its key", [] { Input::Key(KeyCode::I); }},
        {"a talk", [this] { manager->NpcTalkUIContainer_->NpcTalkStart_Many({AnyLine}, nullptr); }},
        {"a gauge, which has no button", [this] { manager->Confirm_GetheringGage("", 1); }},
        {"a question", [this] { manager->ConfirmWin_Type1(enum_BtnType::TwoBtn, nullptr, "?"); }},
        {"an older question", [] { OlderQuestion("?", nullptr); }},
        {"the menu by its key", [&screen] { screen.MenuActive(true); }}};
    for (const auto& [name, open] : others)
        for (const bool isLeft : {true, false}) {
            SCOPED_TRACE(fmt::format("{}, {}", name, isLeft));
            isLeft ? openLeft() : openRight();
            App::RunFrames(Arrived);
            // If the list never opened, finding it closed below would prove nothing, so the test
            // stops here.
            ASSERT_TRUE(isLeft ? isLeftOpen() : isRightOpen());
            open();
            App::RunFrames(2 * Arrived); // the bag opens a second window
            EXPECT_FALSE(isLeft ? isLeftOpen() : isRightOpen());
            // The rounds share one screen. A question, window, menu or request that stayed open
            // would spoil the next one.
            TakeQuestion();
            manager->CloseEverything();
            screen.MenuActive(false);
            Requests::EndAll(RequestEnd::Answered);
        }
}

TEST_F(MoneyListsTest, CloseByAnyPressThatDoesNotHitThem) {
    BaseScreenUI& screen = *manager->BaseScreenUI_;
    // Names the open lists in one text, so each comparison also shows that the other list is
    // closed. An empty text means neither.
    const auto open = [&] {
        return std::string(manager->IsUIConActive(Kind::UICon_AllGoods) ? "left " : "") +
               (IsShown(screen.objETCGoldCon) ? "right " : "");
    };
    // Plays a whole press: the tap, the server's answer to each request to open something, and the
    // frames until the screen has settled. Without the answers the left list would never change.
    const auto press = [&](SceneObject& part) {
        EXPECT_TRUE(Tap(&part));
        for (const CP_UI_OPEN& asked : SentAmongOthers<CP_UI_OPEN>()) { // the server lets the left one open and close
            SP_UI_OPEN answer;
            answer.i32UINumber = asked.i32UINumber;
            Arrives(answer);
        }
        App::RunFrames(Arrived);
        return open();
    };
    const auto drag = [&](const SceneObject& part) { // away from it
        Drag(MiddleOf(part), MiddleOf(part) + Vector2{-300, -100});
        App::RunFrames(Arrived);
        return open();
    };
    // The amount is only a text. The button that takes the press is found above it in the tree.
    const auto barOf = [](const Ref<Text>& amount) { return amount->Object().GetComponentInParent<Button>(); };
    SceneObject &left = barOf(screen.Text_LeftCoin)->Object(), &right = barOf(screen.Text_RightCoin)->Object(),
                &elsewhere = *screen.Object().FindBelow("Button_Skill");
    EXPECT_EQ(press(left), "left ");
    EXPECT_EQ(press(left), "");
    EXPECT_EQ(press(right), "right ");
    EXPECT_EQ(press(right), "");
    EXPECT_EQ(press(left), "left ");
    // The right list opens and the left one closes with the same press. The next line shows that
    // this works the other way round too.
    EXPECT_EQ(press(right), "right ") << "one takes the place of the other";
    EXPECT_EQ(press(left), "left ");
    const Ref<UICon_AllGoods> list = manager->Find<UICon_AllGoods>(Kind::UICon_AllGoods);
    EXPECT_EQ(press(list->Object()), "left ");
    // What counts is where the press begins. This drag leaves the list but starts on it, so the
    // list stays open.
    EXPECT_EQ(drag(list->Object()), "left ");
    // A drag that starts outside closes the list, just like a tap.
    EXPECT_EQ(drag(elsewhere), "");
    press(right);
    EXPECT_EQ(drag(*screen.objETCGoldCon), "right ");
    constexpr int Finger = 0;
    // This tap comes from a finger and goes straight to the input. The right list has to close for
    // it as well.
    Input::Tap(MiddleOf(elsewhere), Finger);
    App::RunFrames(Arrived);
    EXPECT_EQ(open(), "");
}
