// The settings as the player uses them, and the words with their bits that go to the server.
#include "ui/settings/SettingsFixture.h"

#include "GivenStats.h"
#include "engine/Display.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Slider.h"
#include "engine/world/PostProcessing.h"
#include "game/News.h"
#include "game/rules/SoundChannels.h"
#include "map/PostProcessManage.h"
#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/PeopleActions.h"
#include "protocol/enums/Settings.h"
#include "ui/older/settings/ListItem_Setting_HitAlarm.h"
#include "ui/settings/ListItem_Setting_Targeting.h"
#include "ui/settings/SettingChoice.h"
#include "ui/settings/SettingCon_Account.h"
#include "ui/settings/SettingCon_Alarm.h"
#include "ui/settings/SettingCon_Control.h"
#include "ui/settings/SettingCon_Environment.h"
#include "ui/settings/SettingCon_Test.h"
#include "world/field/FieldObjectManage.h"

using SettingsTest = SettingsFixture;

TEST_F(SettingsTest, AFieldKeepsToItsOwnBits) {
    constexpr uint32_t Full = ~0u;
    const SettingField &approval = Settings::Alarm_AutoPartyInviteApproval, &touch = Settings::TouchMove_On;
    // With all bits set, a write that clears a neighbour's bit shows up at once.
    Game().uSettings[approval.Word] = Game().uSettings[touch.Word] = Full;
    approval.Write(0);
    // The field is two bits wide. Writing 0 takes away exactly 3 shifted to its place, and all
    // other bits stay 1.
    EXPECT_EQ(Game().uSettings[approval.Word], Full - InWord(approval, 3));
    touch.Write(2); // 2 doesn't fit into one bit, and the next bit belongs to another setting
    // The lowest bit of 2 is 0, so the field itself becomes 0. The 1 in the second bit of the
    // value is dropped.
    EXPECT_EQ(Game().uSettings[touch.Word], Full - InWord(touch, 1));
    Game().uSettings.Clear();
    // With no words at all, as before the server has sent them, a field reads as 0 and doesn't
    // fail.
    EXPECT_EQ(approval.Read(), 0u);
}

TEST_F(SettingsTest, TheRedRimBeginsBelowThirtyPercent) {
    // With a maximum of 100, the life in the loop is also the percentage.
    GivenStats::MaxHp() = 100;
    const Ref<SceneObject> camera = SceneObject::Create("Camera");
    const std::shared_ptr<VolumeProfile> picture = camera->AddComponent<PostProcessing>()->Profile;
    Game()._PostProcessManage = camera->AddComponent<PostProcessManage>();
    // The limit itself doesn't count as low. Going from 30 to 29 and back shows that the rim both
    // appears and goes away.
    for (const int life : {30, 29, 30}) {
        me->currentHP = life;
        News::Tell(Refresh::Life);
        App::RunFrames(2);
        EXPECT_EQ(picture->Vignette.Tint != Color::Black, life < 30) << life;
    }
}

TEST_F(SettingsTest, ARowThatOnlyChoosesKeepsItsValue) {
    // The value is written before the window opens, so the row has to show a stored choice and not
    // its default.
    Settings::ETC_GachaCards.Write(1);
    const List<Ref<SettingChoice>> rows = Open().Object().GetComponentsInChildren<SettingChoice>(false);
    ASSERT_FALSE(rows.Empty());
    // The row of the cards is taken by its place among the rows that are found. A row added before
    // it would break this test.
    const SettingChoice& cards = *rows[0];
    EXPECT_EQ(Lit(cards.Choices), "01");
    // The row is out of view, so its button is clicked directly.
    cards.Choices[0]->Object().GetComponent<Button>()->Click();
    EXPECT_EQ(Lit(cards.Choices), "10");
    EXPECT_FALSE(Settings::ETC_GachaCards.IsOn());
}

TEST_F(SettingsTest, TheBarsOverTheHeadFollowWhatTheServerKeeps) {
    const SettingField& bars = Settings::Convenience_CharacterHPBar;
    me->myType = CharacterType::YOU;
    // The player is entered under his own number among the live objects of the field, as he would
    // be in a running game.
    Game()._FieldObjectManage->liveFieldDic.Set(me->unique, me);
    // On comes first and off second, so the bar has to change in answer to a message and can't
    // pass by merely staying as it was.
    for (const uint32_t isOn : {1u, 0u}) {
        SP_Setting kept;
        kept.dwSettings[bars.Word] = InWord(bars, isOn);
        Arrives(kept);
        App::RunFrames(2);
        EXPECT_EQ(me->Slider_Hp->ActiveSelf(), isOn != 0);
    }
}

TEST_F(SettingsTest, TheMainScreenFollowsWhatTheServerKeeps) {
    const SettingField& drinks = Settings::Convenience_HpPotionAutoUse;
    // The last round switches the effect off again, which shows that the screen follows in both
    // directions.
    for (const uint32_t isOn : {1u, 0u}) {
        SP_Setting kept;
        kept.dwSettings[drinks.Word] = InWord(drinks, isOn);
        Arrives(kept);
        App::RunFrames(2);
        EXPECT_EQ(screen->objHPAutoEff->ActiveSelf(), isOn != 0);
    }
}

TEST_F(SettingsTest, WhatIsChosenGoesToTheServerOnClosing) {
    UICon_Setting& window = Open();
    SettingCon_Control& control = *window.SettingCon_Control_;
    EXPECT_FALSE(window.Text_MainTab.Last()->Object().ActiveInHierarchy());
    EXPECT_TRUE(control.SubTab.Last()->ActiveSelf());
    EXPECT_EQ(Lit(control.Button_MannerMode), "10");
    EXPECT_TRUE(Tap(control.Button_MannerMode[1]) && Tap(control.Button_AutoBattleRange[2]));
    EXPECT_EQ(Lit(control.Button_MannerMode), "01");
    EXPECT_EQ(Lit(control.Button_AutoBattleRange), "0010");
    // The setting says that the arrow is hidden, so it's the off button that switches it on.
    EXPECT_TRUE(Tap(control.Button_Hide_Quest_Arrow[SettingPanel::OffButton])); // this hides the arrow
    // Both fields lie in the same word. Their bits are joined and compared with the whole word,
    // which also shows that no other bit in it was touched.
    const uint32_t chosen =
        InWord(Settings::Convenience_MannerMode, 1) | InWord(Settings::Convenience_AutoBattleRange, 2);
    EXPECT_EQ(Game().uSettings[Settings::Convenience_MannerMode.Word], chosen);
    EXPECT_TRUE(Settings::ETC_HideQuestArrow.IsOn());
    // The choices already hold in the client, but no time has passed and the window is still open,
    // so nothing is sent yet.
    EXPECT_EQ(Sent().Count(), 0);
    window.Close();
    EXPECT_EQ(Sent<CP_Setting>().dwSettings[Settings::Convenience_MannerMode.Word], chosen);
    // Closing holds a lock for the saving, and automatic play has already taken over the manner
    // mode.
    EXPECT_TRUE(Locks().contains(UILock::SaveSetting) && Game().autoPlay->manner);
}

// A client may end before the window is closed.
TEST_F(SettingsTest, WhatIsChosenIsSentWhileTheWindowIsOpen) {
    UICon_Setting& window = Open();
    const SettingCon_Control& control = *window.SettingCon_Control_;
    const int word = Settings::Convenience_MannerMode.Word;
    EXPECT_TRUE(Tap(control.Button_MannerMode[1]));
    // One second with the window open is enough for a choice to be sent without closing it.
    Pass(1);
    SP_Setting answer;
    // The answer repeats the words as they were sent, as they stood before the next choice is
    // made.
    answer.dwSettings = Sent<CP_Setting>().dwSettings;
    EXPECT_EQ(answer.dwSettings[word], InWord(Settings::Convenience_MannerMode, 1));
    EXPECT_TRUE(Locks().empty()) << "the player can go on";
    Sent().Clear();
    EXPECT_TRUE(Tap(control.Button_AutoBattleRange[2]));
    // This answer still has 0 for the range, while the player has chosen 2 since. Taking over its
    // words as they are would undo his choice.
    Arrives(answer);
    EXPECT_EQ(Settings::Convenience_AutoBattleRange.Read(), 2u) << "he has chosen that since";
    // The newer choice wasn't part of the first message, so it has to go out with another one.
    Pass(1);
    EXPECT_EQ(Sent<CP_Setting>().dwSettings[word], Game().uSettings[word]);
}

TEST_F(SettingsTest, WhatIsChosenLastIsKeptWhenThePlayerSignsOutAtOnce) {
    SettingCon_Account& account = *Open().SettingCon_Account_;
    // The percentage also tells the two ways out apart: 40 goes back to the characters and 60 to
    // the desktop. As it differs each time, there is a new value to save in both rounds.
    for (const int percent : {40, 60}) {
        Settings::Convenience_HpPotionPercent.Write(static_cast<uint32_t>(percent));
        account.ClickLogout(percent == 40);
        App::RunFrames(Arrived);
        Agree();
        // The order of the two matters. The settings have to be on their way before the request
        // that ends the player's stay.
        ASSERT_EQ(Sent().Count(), 2);
        const auto word = Settings::Convenience_HpPotionPercent.Word;
        EXPECT_EQ(SentAt<CP_Setting>(0).dwSettings[word], Game().uSettings[word]);
        EXPECT_EQ(SentAt<CP_RETURN_CHARSELECT>(1)._i32Type, percent == 40 ? ReturnTo::Characters : ReturnTo::Desktop);
        Sent().Clear();
    }
}

TEST_F(SettingsTest, ASliderCountsWhenItIsLetGo) {
    const SettingCon_Control& control = *Open().SettingCon_Control_;
    const Ref<Slider> life = control.Slider_HpPotion;
    const auto corners = life->Object().Rectangle()->WorldCorners();
    const Vector2 start = MiddleOf(life->Object());
    Input::Press(start);
    // Press, move and release get a frame each, so the slider sees a drag and not just its end.
    App::RunFrame(0.02);
    // This is 50 beyond the right end of the slider, so the value stops at 100 percent.
    Input::Move({corners[2].X + 50, start.Y});
    App::RunFrame(0.02);
    // The finger is still down. The stored value must not follow the handle before it's let go.
    EXPECT_EQ(Settings::Convenience_HpPotionPercent.Read(), 0u);
    Input::Release();
    App::RunFrame(0.02);
    EXPECT_EQ(Settings::Convenience_HpPotionPercent.Read(), 100u);
    EXPECT_EQ(control.Text_HpPotion->GetText(), "100%");
}

TEST_F(SettingsTest, InvitationsAreNotBothAcceptedAndRefused) {
    SettingCon_Control& control = *Open().SettingCon_Control_;
    using enum Settings::Approval;
    using enum Settings::Refusal;
    struct Case {
        int Approval, Reject; // the buttons that are pressed, first for approval, then for refusal
        uint32_t LeftApproval, LeftReject;
    };
    // Refusing strangers goes together with any approval, but refusing all resets the approval to
    // nobody. The cases share one panel, so each begins with what the one before has left: in the
    // last one, approval is chosen while all are still refused.
    for (const Case& each : {Case{OfAll, RefusesStrangers, OfAll, RefusesStrangers},
                             {OfFriendsAndClan, RefusesStrangers, OfFriendsAndClan, RefusesStrangers},
                             {OfFriendsAndClan, RefusesAll, OfNobody, RefusesAll},
                             {OfAll, RefusesAll, OfNobody, RefusesAll}}) {
        control.Click_AutoPartyInvite_Approval(each.Approval);
        control.Click_AutoPartyInvite_Reject(each.Reject);
        EXPECT_EQ(Settings::Alarm_AutoPartyInviteApproval.Read(), each.LeftApproval);
        EXPECT_EQ(Settings::Alarm_AutoPartyInviteReject.Read(), each.LeftReject);
    }
    // The loop ends with all invitations refused. Approving some of them now has to take that
    // refusal back, since the last choice wins.
    control.Click_AutoPartyInvite_Approval(OfFriendsAndClan);
    EXPECT_EQ(Settings::Alarm_AutoPartyInviteReject.Read(), uint32_t{RefusesNobody});
}

TEST_F(SettingsTest, TheSearchFollowsAtOnce) {
    UICon_Setting& window = Open();
    SettingCon_Control& control = *window.SettingCon_Control_;
    const ReserchData& search = *Game()._ReserchData;
    ASSERT_TRUE(Tap(control.SubTab[SettingCon_Control::SearchTab]));
    // Nothing is stored yet, and the first choice stands for 3. The third button stores 2, which
    // stands for 10, so the word holds the place of the button and not the time.
    EXPECT_EQ(search.AR_Time(), 3);
    // The mark shows whether the choice is on, so the tap goes to the part that holds it.
    EXPECT_TRUE(Tap(control.Button_AutoSearchTerm[2]) && Tap(control.Check_HigherNpcTargetSet[1]->Parent()));
    EXPECT_TRUE(search.AR_Time() == 10 && search.AR_HighNpc_Boss() &&
                control.Check_HigherNpcTargetSet[1]->ActiveSelf());
    // The comparison covers the whole word, so the two taps may set these two fields and nothing
    // else in it.
    EXPECT_EQ(Game().uSettings[Settings::Search_AutoSearchTerm.Word],
              InWord(Settings::Search_AutoSearchTerm, 2) | InWord(Settings::Search_HigherNpc_Boss, 1));
    EXPECT_EQ(
        control.Button_AutoBattleGet_NpcSearchRange[3]->Object().FindChild("Text")->GetComponent<Text>()->GetText(),
        GameMain::GetTranslationFile("UI.SETTING.SEARCH.RANGE_NONE"));
}

TEST_F(SettingsTest, TargetsAreAttackedInTheOrderOfTheirRows) {
    using Kind = SettingBit_Control_BattleTargeting;
    using enum SettingBit_Control_BattleTargeting;
    constexpr Kind AttackingPlayers = AutoBattlePriority_AttackPc, AttackingMonsters = AutoBattlePriority_AttackNpc;
    // The index of a kind in this vector is its place in the order, beginning with 0. Here players
    // come last, at place 5.
    std::vector<Kind> order{AutoBattlePriority_PreemptiveNpc, AutoBattlePriority_Search, AutoBattlePriority_QuestNpc,
                            AutoBattlePriority_EnemyPc,       AttackingMonsters,         AttackingPlayers};
    const auto store = [&order] {
        for (uint32_t place = 0; place < order.size(); ++place) Settings::PlaceInOrder(order[place]).Write(place);
    };
    const auto stored = [&order] { // the kinds by their places
        std::vector<Kind> kinds(order.size());
        // This turns the stored places back into a list. A place outside the range throws in at(),
        // so a broken order can't go unnoticed.
        for (const Kind kind : order) kinds.at(Settings::PlaceInOrder(kind).Read()) = kind;
        return kinds;
    };
    store();
    SettingCon_Control& control = *Open().SettingCon_Control_;
    ASSERT_TRUE(Tap(control.SubTab[SettingCon_Control::TargetsTab]));
    // The index in this list belongs to the kind and stays the same. Where the row is shown is
    // told by its sibling index, which follows the stored place.
    ListItem_Setting_Targeting& last = *control.ListItem_Setting_Targeting_[0];
    ASSERT_EQ(last.Targeting_Button, AttackingPlayers);
    EXPECT_EQ(last.Object().SiblingIndex(), 5);
    last.ClickUpDown(false);
    EXPECT_EQ(stored(), order) << "it is the last already";
    // Moving up swaps places with the row above: players go from 5 to 4, and monsters from 4 to 5.
    last.ClickUpDown(true);
    order[4] = AttackingPlayers;
    order[5] = AttackingMonsters;
    EXPECT_EQ(stored(), order);
    // The player sees places counted from one, while the search counts from zero. Place 4 is
    // therefore shown as "5".
    EXPECT_EQ(last.Text_Order->GetText(), "5");
    EXPECT_EQ(ReserchData::dic_AR_Targeting(AttackingPlayers), 4);
    App::RunFrames(2);
    EXPECT_TRUE(Tap(last.Button_On));
    EXPECT_TRUE(ReserchData::dic_AR_TargetingCheck(AttackingPlayers));

    // When the window is opened later, the rows have another order.
    std::ranges::reverse(order);
    store();
    // The rows are put in order when their tab is opened, so the test leaves the tab and comes
    // back after changing the words directly.
    control.ClickSubTab(SettingCon_Control::SearchTab);
    control.ClickSubTab(SettingCon_Control::TargetsTab);
    for (const auto& row : control.ListItem_Setting_Targeting_)
        EXPECT_EQ(row->Object().SiblingIndex(), row->StoredOrder());

    // Settings that were saved before a kind was added have no place for it.
    Settings::PlaceInOrder(order.back()).Write(0);
    control.ClickSubTab(SettingCon_Control::SearchTab);
    control.ClickSubTab(SettingCon_Control::TargetsTab);
    std::set<std::string> numbers;
    for (const auto& row : control.ListItem_Setting_Targeting_) numbers.insert(row->Text_Order->GetText());
    EXPECT_EQ(numbers.size(), order.size()) << "each has a number of its own";
}

TEST_F(SettingsTest, DismantlingNeedsASubscriptionAndAChoice) {
    SettingCon_Control& control = *Open().SettingCon_Control_;
    AutoDecompData& choices = *Game().autoDecompData;
    // This choice is left over from an earlier subscription. The player has none now, so opening
    // the tab clears it and sends the settings.
    choices.Type_Equipment = true;
    control.ClickSubTab(SettingCon_Control::ItemsTab);
    // Reading the message here keeps it apart from the one that the click below sends.
    Sent<CP_Setting>();
    EXPECT_FALSE(choices.Type_Equipment);
    EXPECT_EQ(Lit(control.Button_AutoBattleGet_AutoDecompositionItem), "01");
    control.ClickAutoBattleGet_AutoDecomposition(SettingPanel::OnButton);
    const SettingField &off = Settings::DropItemGet_AutoDecompOff, &active = Settings::DropItemGet_AutoDecompActive;
    const uint32_t sent = Sent<CP_Setting>().dwSettings[off.Word];
    // Only these two bits are compared, as the word holds other settings too. Without a
    // subscription the click leaves the off bit set and the active bit clear.
    EXPECT_EQ(sent & (InWord(off, 1) | InWord(active, 1)), InWord(off, 1));

    me->DicApplyRealBuff.insert(ToInt(SubscriptionBuff::WithStorage));
    // The subscription alone isn't enough. Nothing is chosen to be dismantled, so it stays off.
    control.ClickAutoBattleGet_AutoDecomposition(SettingPanel::OnButton);
    EXPECT_FALSE(choices.Active);
    // One type and one rank are chosen, and with them the same click succeeds.
    choices.Type_Equipment = choices.Rank_Common = true;
    control.ClickAutoBattleGet_AutoDecomposition(SettingPanel::OnButton);
    EXPECT_TRUE(choices.Active && Settings::DropItemGet_AutoDecompActive.IsOn());
    control.ClickAutoBattleGet_AutoDecomposition(SettingPanel::OffButton);
    // Switching it off keeps the choices, so the player needn't make them again.
    EXPECT_TRUE(!choices.Active && choices.Type_Equipment && Settings::DropItemGet_AutoDecompOff.IsOn());
    EXPECT_EQ(Sent().Count(), 0);

    // The words are taken out for one call and put back afterwards. The panel has to cope with an
    // empty list.
    const List<uint32_t> settings = std::exchange(Game().uSettings, {});
    EXPECT_NO_THROW(control.SetAutoBattleGet_AutoDecomposition()) << "the server hasn't sent the settings yet";
    Game().uSettings = settings;
}

TEST_F(SettingsTest, WhereNoPotionHelpsTheyAreNotSwitchedOn) {
    SettingCon_Control& control = *Open().SettingCon_Control_;
    // The map of the boss comes first. The setting is still off then, so a refusal can't be
    // confused with a value from the other round.
    for (const auto& [type, helps] : {std::pair(enum_MapType::BossArea, false), {enum_MapType::Normal, true}}) {
        map->MapType = type;
        control.ClickMpPotionAutoUse(1);
        EXPECT_EQ(Settings::Convenience_MpPotionAutoUse.IsOn(), helps);
    }
}

TEST_F(SettingsTest, SoundAndPictureHoldAtOnce) {
    UICon_Setting& window = Open();
    ASSERT_TRUE(Tap(window.Text_MainTab[UICon_Setting::EnvironmentPage]->Object().Parent()));
    SettingCon_Environment& panel = *window.SettingCon_Environment_;
    EXPECT_EQ(panel.OnlyPCOptions.Count(), 0); // this device has no window whose size could change
    EXPECT_EQ(Device().TargetFrameRate, 30);
    EXPECT_TRUE(Tap(panel.Button_FPS[1]) && Tap(panel.Button_Alarm[1]));
    EXPECT_EQ(Device().TargetFrameRate, 60);
    panel.Slider_Alarm->SetValue(0.5f);
    // SetValue only moves the handle. The end of the drag is called by hand, and the volume is
    // checked after it.
    panel.SliderEnd_Alarm();
    EXPECT_GT(Game().GetVolume(SoundChannels::Alarms, SoundFrom::Window), 0.4f);
    // After switching the sound off and on again, its old volume is back.
    EXPECT_TRUE(Tap(panel.Button_Alarm[0]));
    EXPECT_EQ(Game().GetVolume(SoundChannels::Alarms, SoundFrom::Window), 0);
    EXPECT_TRUE(Tap(panel.Button_Alarm[1]));
    EXPECT_GT(Game().GetVolume(SoundChannels::Alarms, SoundFrom::Window), 0.4f);

    // When the panel is left, its settings are sent.
    EXPECT_TRUE(Tap(window.Text_MainTab[UICon_Setting::AlarmPage]->Object().Parent()));
    SP_Setting answer;
    answer.dwSettings = Sent<CP_Setting>().dwSettings;
    Arrives(answer); // the player can't press anything before this answer
    App::RunFrames(2);
    EXPECT_TRUE(Tap(window.SettingCon_Alarm_->Button_HitAlarm[1]));
    EXPECT_TRUE(Settings::Alarm_Hit.IsOn());
    // The page is opened by a direct call, not by a tap on its tab.
    window.ClickMainTab(UICon_Setting::DeveloperPage);
    EXPECT_TRUE(window.SettingCon_Test_->Object().ActiveInHierarchy());
}

TEST_F(SettingsTest, OnADesktopTheSizeAndModeOfTheWindowAreChosen) {
    // The state of the display is shared by the whole program. It's reset here, and the reference
    // is to that shared state and not to a copy.
    DisplayState& display = Display() = {};
    std::string changes;
    display.Changer = [&](int width, int height, int mode) {
        constexpr std::array Modes{"full screen", "full window", "window"}; // by ScreenMode
        changes += fmt::format("{}x{} {}, ", width, height, Modes.at(static_cast<size_t>(mode)));
    };
    // The window is smaller than the screen of 1700 by 1050 given below. The list of sizes goes by
    // the screen, and the chosen entry by the window.
    display.WindowSize = [] { return std::pair(1280, 720); };
    display.Width = 1700;
    display.Height = 1050;
    UICon_Setting& window = Open();
    window.ClickMainTab(UICon_Setting::EnvironmentPage);
    App::RunFrames(2);
    SettingCon_Environment& panel = *window.SettingCon_Environment_;
    // The screen is 1700 wide, but the largest size offered is the 16 : 10 one that fits into it.
    EXPECT_EQ(panel.Res_Dropdown->Options()[0], "1680 X 1050 ( 16 : 10 )");
    EXPECT_EQ(panel.Res_Dropdown->Options()[panel.Res_Dropdown->Value()], "1280 X 720 ( 16 : 9 )");
    // Filling the list and choosing the present size in it must not resize the window.
    EXPECT_EQ(changes, "");
    panel.Res_Dropdown->SetValue(1);
    EXPECT_TRUE(Tap(panel.Button_ScreenMode[0]) && Tap(panel.Button_ScreenMode[1]));
    // The size and the first button cause one change each. The second button causes two: the
    // window first gets the size of the screen and then becomes a full window.
    EXPECT_EQ(changes, "1600x900 window, 1600x900 full screen, 1700x1050 window, 1700x1050 full window, ");
    EXPECT_EQ(panel.Text_BlockedDropDown->GetText(), "1700 X 1050");
    // A full window has the size of the screen, but the player's own choice of 1600 stays stored.
    EXPECT_EQ(Preferences().GetInt("ResolutionWidth"), 1600);
    EXPECT_EQ(Preferences().GetInt("ScreenMode"), DisplayState::FullWindow);
    // The screen sets the frame rate until the player chooses one.
    EXPECT_FALSE(panel.Button_FPS[1]->TakesTouches);
    // The order matters. The button for the frame rate takes touches only once the vertical sync
    // is off.
    EXPECT_TRUE(Tap(panel.Button_Vsync[SettingPanel::OffButton]) && Tap(panel.Button_FPS[1]));
    EXPECT_FALSE(display.VerticalSync);
    // Changer refers to local variables of this test, so it must not outlive them in the shared
    // state.
    Display() = {};
}

TEST_F(SettingsTest, CouponsHaveSixteenCharacters) {
    UICon_Setting& window = Open();
    SettingCon_Account& panel = *window.SettingCon_Account_;
    panel.Object().SetActive(true);
    // Goes the player's whole way for one code. The input has to close whether or not the code is
    // accepted.
    const auto enter = [&](const char* code) {
        panel.ClickCouponUrl();
        panel._InputField_Coupon->SetText(code);
        panel.ClickCouponConfirm();
        EXPECT_FALSE(panel._Obj_Coupon_Input->Object().ActiveSelf());
    };
    // Without its dashes this code has 16 characters. The next one has 15, so it isn't sent.
    enter("ABCD-EFGH-IJKL-MNOP");
    EXPECT_EQ(std::string(Sent<CP_Coupon>().strCoupon), "ABCDEFGHIJKLMNOP");
    enter("ABCD-EFGH-IJKL-MNO");
    EXPECT_EQ(Sent().Count(), 0);
}

TEST_F(SettingsTest, TheOlderAlarmRowReadsTheSameWords) {
    Settings::ETC_HitAlarmSoundOff.Write(1);
    Settings::ETC_HitAlarmRepeatTime.Write(120);
    const List<uint32_t> before = Game().uSettings;
    auto row = Templates::Make<ListItem_Setting_HitAlarm>("ListItem_Setting_HitAlarm", canvas);
    EXPECT_EQ(row->Text_Hit_Sound->GetText() + row->Text_Term->GetText(), "피격 소리 : OFF피격 알림 간격 120초");
    row->Click_Hit_Sound();
    // The right end of the slider stands for 240 seconds, twice the value that was stored.
    row->Slider_Term->SetValue(1);
    row->HitAlarm_SliderUpdateOrEnd();
    EXPECT_FALSE(Settings::ETC_HitAlarmSoundOff.IsOn());
    EXPECT_EQ(Settings::ETC_HitAlarmRepeatTime.Read(), 240u);
    // The two settings get their first values back by hand. Any difference that is left would come
    // from the row writing to bits of others.
    Settings::ETC_HitAlarmSoundOff.Write(1);
    Settings::ETC_HitAlarmRepeatTime.Write(120);
    EXPECT_EQ(Game().uSettings, before) << "nothing else has changed";
}
