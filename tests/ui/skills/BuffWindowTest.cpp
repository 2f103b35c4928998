// The window that lists buffs and lasting effects, and its older form.
#include "ui/skills/BuffFixture.h"

#include "game/News.h"
#include "game/TimeConvert.h"
#include "game/records/AppliedStates.h"
#include "game/records/BuffRecords.h"
#include "game/records/ClanBuffs.h"
#include "protocol/enums/World.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "ui/buffs/BuffDetailUIContainer.h"
#include "ui/buffs/ListItem_Buff.h"
#include "ui/buffs/UICon_Buff.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/skills/BuffListUIContainer.h"

using BuffWindowTest = BuffFixture;

TEST_F(BuffWindowTest, ListsBuffsAndDebuffsApart) {
    Put(Eyes);
    Put(Poison);
    OpenWindow();
    // Poison is on as well but belongs to the other tab, so a single row is expected here.
    EXPECT_EQ(Names(), (List<std::string>{"매의 눈"}));
    Put(Incense); // a buff that comes while the window is open
    EXPECT_EQ(Names(), (List<std::string>{"매의 눈", "수련의 향"}));
    End(Eyes);
    // Ending and coming back gives the buff a new place. The window puts the newest last, while
    // the bar puts it first within its kind.
    Put(Eyes); // the last one that has come, so it stands at the end
    EXPECT_EQ(Names(), (List<std::string>{"수련의 향", "매의 눈"}));
    End(Incense);
    EXPECT_EQ(Names(), (List<std::string>{"매의 눈"}));

    ASSERT_TRUE(Tap(&RowOf("매의 눈")->Object()));
    EXPECT_EQ(window->BuffDetailUIContainer_->Text_Name->GetText(), "매의 눈 Lv.1");
    EXPECT_EQ(window->BuffDetailUIContainer_->_Effect->_Contents->GetText(), "원거리공격력 +6");
    EXPECT_TRUE(window->_SelectObject->Object().ActiveInHierarchy());
    // The row whose details are open disappears. The details need a moment to notice, hence the
    // wait before they are looked at.
    End(Eyes);
    Wait(2); // the details close by themselves
    EXPECT_FALSE(window->BuffDetailUIContainer_->Object().ActiveSelf());
    EXPECT_TRUE(window->__Obj_NoneList->ActiveSelf());
    EXPECT_FALSE(window->_Hint->ActiveSelf()); // there is no buff to choose

    Input::Tap(MiddleOf(window->Text_MainTab[ToInt(BuffUITab::Debuff)]->Object()));
    App::RunFrames(3);
    EXPECT_EQ(Names(), (List<std::string>{"중독"}));
    window->Close();
    // If the tab were not kept, the window would open on the buffs, and with Eyes gone the list
    // would be empty.
    OpenWindow(); // the window opens on the same tab again
    EXPECT_EQ(Names(), (List<std::string>{"중독"}));
}

TEST_F(BuffWindowTest, WritesTimesOut) {
    Put(Eyes);
    auto& buff = *me->dicApplyBuff[Eyes];
    const auto left = [&](float seconds) {
        // The extra half second keeps the few moments until the text is made from taking a whole
        // second off: 3725 stays 1 hour, 2 minutes and 5 seconds.
        buff._fEndTime = TimeConvert::realtimeSinceStartup_FromUnixEpoch() + seconds + 0.5f;
        return buff.GetText_Time();
    };
    EXPECT_EQ(left(3725), "01:02:05");
    // From a day on only the days are written, so the odd minute is dropped. A time that is
    // already over gives a dash.
    EXPECT_EQ(left(86400 + 60), "1일");
    EXPECT_EQ(left(-5), "-");
    _TextData_BuffInfo& row = *TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo[Eyes];
    // A buff that the system gives for good has no time to show, so the text is empty although 60
    // seconds are left.
    row.iBuff_From = _TextData_BuffInfo::FromSystemForGood;
    EXPECT_EQ(left(60), "");
}

TEST_F(BuffWindowTest, RowsCountDownAndTheLastBuffComesBack) {
    Put(Eyes);
    OpenWindow();
    const auto row = RowOf("매의 눈");
    row->ClickListItem();
    BuffDetailUIContainer& details = *window->BuffDetailUIContainer_;
    // Another text is laid over the details. ReOpen has to bring back the buff that was clicked,
    // not this text.
    details.DetailOpen("다른 글", "");
    details.ReOpen();
    EXPECT_EQ(details.Text_Name->GetText(), "매의 눈 Lv.1");

    // SetTime writes the time first and then takes a second off: 1 is written, then 0, and the
    // third call finds less than 0 and hides the row.
    row->fRemainT = 1;
    for (const char* left : {"00:00:01", "00:00:00"}) {
        row->SetTime();
        EXPECT_EQ(row->Text_Time->GetText(), left);
    }
    row->SetTime();
    EXPECT_FALSE(row->Object().ActiveSelf());
}

TEST_F(BuffWindowTest, ListsLastingEffectsAndTellsWhatTheyGive) {
    constexpr int Lasting = 1001;
    Learn(Lasting);
    // These are set before the window opens, because the list of lasting effects is built from
    // what the game holds.
    Game().List_Zodiac_RegistData = {0, 0};
    Game()._bFortuneConfirm = true;
    OpenWindow();
    window->ClickMainTab(ToInt(BuffUITab::AdditionalEffect));
    App::RunFrames(2);
    ASSERT_EQ(Names().Count(), 2);
    // The names are read from the list and not written out, so the test ties the details to the
    // row that was tapped, whatever it is called.
    ASSERT_TRUE(Tap(&RowOf(Names()[1])->Object()));
    EXPECT_EQ(window->BuffDetailUIContainer_->Text_Name->GetText(), Names()[1]);
    window->ClickMainTab(ToInt(BuffUITab::ShortenedPart));
    EXPECT_TRUE(window->__Obj_NoneList->ActiveSelf());
}

TEST_F(BuffWindowTest, OlderListShowsWhatHolds) {
    const auto list = Templates::Make<BuffListUIContainer>("BuffListUIContainer", canvas);
    // The list of clan buffs starts empty, so the row for them has to be hidden, while the one for
    // tendency shows regardless.
    Game().dicMunpaBuff.Clear();
    list->BuffTab(BuffListUIContainer::Permanent);
    EXPECT_TRUE(list->ListItem_Buff_Tendency->ActiveSelf());
    EXPECT_FALSE(list->ListItem_Buff_MunpaBuff->ActiveSelf());
    Game().dicMunpaBuff.Add(1, std::make_shared<BangpaBuffInfo>());
    constexpr int Talisman = 2061;
    const auto works = std::make_shared<BuJeog_ApplyInfo>();
    // A talisman's end is measured by Clock::RealTime, not by the clock that the times of buffs
    // use above.
    works->fEndTime = Clock::RealTime() + 60;
    me->dicApplyBuJeog.Add(Talisman, works);
    list->BuffTab(BuffListUIContainer::Permanent);
    EXPECT_TRUE(list->ListItem_Buff_MunpaBuff->ActiveSelf());
    const auto rows = [&] { return list->RectTransform->GetComponentsInChildren<ListItem_Buff>().Count(); };
    list->Open();
    list->Open(); // when the list opens again, the talisman keeps its row
    EXPECT_EQ(rows(), 1);

    Game().PlayUIManager_ = SceneObject::Create("Older")->AddComponent<PlayUIManager>();
    Game().PlayUIManager_->BuffListUIContainer_ = list;
    list->BuffTab(BuffListUIContainer::Permanent);
    // BuffTab isn't called again after this. The news alone has to reach the open list, which is
    // why it was hung on the older manager first.
    Game().dicMunpaBuff.Clear();
    News::Tell(Refresh::Stats);
    App::RunFrames(2);
    EXPECT_FALSE(list->ListItem_Buff_MunpaBuff->ActiveSelf()) << "the open list follows";
}
