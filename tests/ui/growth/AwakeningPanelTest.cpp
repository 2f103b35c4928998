// The panel of awakenings on the main screen: which can be chosen, and how long they still last.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/Button.h"
#include "game/records/Growth.h"
#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "ui/ScreenTest.h"
#include "ui/framework/CountDown.h"
#include "ui/growth/awakening/BaseScreenCon_Awake.h"
#include "ui/hud/BaseScreenUI.h"

namespace {
class AwakeningPanelTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        Game().bsystemmsg = true;
        CountDown::ServerNow = [] { return 1000u; };
    }
    void TearDown() override {
        CountDown::ServerNow = [] { return Game().GetTImestampNowRealTime(); };
        ItemsFixture::TearDown();
    }
};
} // namespace

TEST_F(AwakeningPanelTest, AnAwakeningCanBeChosenWhileItHasTimeAndNoneHasJustBegun) {
    const auto panel = Templates::Make<BaseScreenCon_Awake>("BaseScreenCon_Awake", canvas);
    panel->Object().SetActive(false);
    Game().Dic_Awakening_RemainTime.Set(1, {300, 125, 0});
    Game().Dic_Awakening_RemainTime.Set(2, {300, 0, 0});
    struct Case {
        int Button;
        uint32_t CoolUntil;
        bool IsSent;
        float Cover;
    };
    for (const Case& one : {Case{0, 0, true, 1}, Case{1, 0, true, 0}, Case{1, 1015, false, 0.25f}, Case{2, 0, false, 1},
                            Case{3, 0, false, 1}}) {
        Game().fRealTimeStamp_AwakeCool = one.CoolUntil;
        panel->ClickIcon();
        panel->OnClick(one.Button);
        EXPECT_EQ(!Sent().Empty(), one.IsSent) << one.Button << " " << one.CoolUntil;
        const Ref<Image>& cover = panel->_Image_Cool[one.Button];
        EXPECT_FLOAT_EQ(cover->Object().ActiveSelf() ? cover->FillAmount() : 0, one.Cover);
        Sent().Clear();
        Requests::EndAll(RequestEnd::Answered);
        panel->ClickIcon();
    }
    Game().fRealTimeStamp_AwakeCool = 0;
}

TEST_F(AwakeningPanelTest, WhoSignsInDuringAnAwakeningSeesItsTimeRun) {
    constexpr int Job = 1, Me = 70;
    Game()._FieldObjectManage->liveFieldDic.Set(Me, me);
    me->myType = CharacterType::YOU;
    Game().Dic_Awakening_RemainTime.Clear();
    SP_AwakeTimeUpdate time;
    time._i32Job = Job;
    time._i32RemainTime = 100;
    time._i32Origin_Total_UseableTime = 300;
    Arrives(time);
    str_AwakeRemainTime& told = Game().Dic_Awakening_RemainTime.Ensure(Job);
    EXPECT_EQ(told._fStartRemainUse, 0u);
    SP_AWAKE_APPEAR look;
    look._dwOwnerFieldunique = Me;
    look._dwDetail2 = 1;
    look._dwDetail4 = PersonDetail::Awakening.Of(Job);
    Arrives(look);
    const uint32_t now = Game().GetTImestampNowRealTime();
    EXPECT_NEAR(told._fStartRemainUse, now, 2);
    told._fStartRemainUse = now - 50;
    Arrives(time); // with the next map
    EXPECT_NEAR(told.GetRealEndTimeStamp(), now + 100, 2);
}

TEST_F(ScreenTest, AwakeningsOpenFromTheMainScreen) {
    const Ref<SceneObject> button = SceneObject::Find("Button_QuickAwake");
    ASSERT_TRUE(button);
    ASSERT_TRUE(Tap(button));
    EXPECT_TRUE(screen->_baseScreenCon_Awake->Object().ActiveSelf());
    screen->ConditionUIOff();
    EXPECT_FALSE(screen->_baseScreenCon_Awake->Object().ActiveSelf());
}
