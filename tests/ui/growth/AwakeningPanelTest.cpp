// The panel of awakenings on the main screen: which ones can be chosen, and how long they last.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/Button.h"
#include "game/records/AppliedStates.h"
#include "game/records/GrowthRecords.h"
#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "ui/HeldServerClock.h"
#include "ui/ScreenTest.h"
#include "ui/growth/awakening/BaseScreenCon_Awake.h"
#include "ui/hud/BaseScreenUI.h"

namespace {
class AwakeningPanelTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        ShowToasts();
    }

    static constexpr uint32_t Now = 1000;
    HeldServerClock clock{Now};
};
} // namespace

TEST_F(AwakeningPanelTest, AnAwakeningCanBeChosenWhileItHasTimeAndNoneHasJustBegun) {
    const auto panel = Templates::Make<BaseScreenCon_Awake>("BaseScreenCon_Awake", canvas);
    panel->Object().SetActive(false);
    // Buttons of the panel. The first one ends an awakening, and is covered while there is none.
    constexpr int NoAwakening = 0, WithTime = 1, UsedUp = 2, Unknown = 3;
    Game().Dic_Awakening_RemainTime.Set(WithTime, {._i32Second_MaxUseAbleSecond = 300, ._i32RemainSecond = 125});
    Game().Dic_Awakening_RemainTime.Set(UsedUp, {._i32Second_MaxUseAbleSecond = 300, ._i32RemainSecond = 0});
    // Times until which a new choice has to wait; each choice makes the next one wait for a minute.
    constexpr uint32_t Rested = 0, In15Seconds = Now + 15;
    constexpr bool Sends = true, Refuses = false;
    struct Case {
        int Button;
        uint32_t CoolUntil;
        bool IsSent;
        float Cover; // how much of the button is dark, from 0 to 1
    };
    static constexpr Case cases[] = {
        {NoAwakening, Rested, Sends, 1}, {WithTime, Rested, Sends, 0},  {WithTime, In15Seconds, Refuses, 0.25f},
        {UsedUp, Rested, Refuses, 1},    {Unknown, Rested, Refuses, 1},
    };
    for (const Case& one : cases) {
        Game().fRealTimeStamp_AwakeCool = one.CoolUntil;
        panel->ClickIcon();
        panel->OnClick(one.Button);
        EXPECT_EQ(!Sent().Empty(), one.IsSent) << one.Button << " " << one.CoolUntil;
        const Ref<Image>& cover = panel->_Image_Cool[one.Button];
        const float covered = cover->Object().ActiveSelf() ? cover->FillAmount() : 0;
        EXPECT_FLOAT_EQ(covered, one.Cover) << one.Button << " " << one.CoolUntil;
        Sent().Clear();
        Requests::EndAll(RequestEnd::Answered);
        panel->ClickIcon();
    }
    me->transformInfo->i32AwakeTransIndex = WithTime;
    panel->ClickIcon();
    EXPECT_FALSE(panel->_Image_Cool[NoAwakening]->Object().ActiveSelf());
}

TEST_F(AwakeningPanelTest, WhoSignsInDuringAnAwakeningSeesItsTimeRun) {
    constexpr int Job = 1, Me = 70, Body = 1; // Body: a row of the table of looks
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
    look._dwDetail2 = PersonDetail::Body.Of(Body);
    look._dwDetail4 = PersonDetail::Awakening.Of(Job);
    Arrives(look);
    const uint32_t now = Game().GetTImestampNowRealTime();
    EXPECT_NEAR(told._fStartRemainUse, now, 2);
    told._fStartRemainUse = now - 50;
    Arrives(time); // the server tells this again with the next map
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
