// Gauges, bubbles and small dialogs with a matter of their own.
#include "ui/hud/OnScreenFixture.h"

#include "engine/ui/Dropdown.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "protocol/Castles.h"
#include "protocol/Growth.h"
#include "protocol/Shops.h"
#include "tables/TextData_ChangeServer.h"
#include "tables/TextData_UIToolTip.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/growth/fortune/UICon_Fortune.h"
#include "ui/hud/UICon_Boss_Hp.h"
#include "ui/hud/dialogs/ConfirmManager_Calculator.h"
#include "ui/hud/dialogs/EquipAndFortunePresetTab.h"
#include "ui/hud/dialogs/ExplanationWindows.h"
#include "ui/hud/dialogs/Gauges.h"
#include "ui/hud/dialogs/ServerChangeDialogs.h"
#include "ui/hud/dialogs/SmallPopups.h"
#include "ui/hud/dialogs/UICon_Confirm_FortunePreset.h"
#include "ui/hud/dialogs/UICon_Confirm_MiniChat.h"
#include "world/NPC.h"

namespace {
using Kind = enum_UICon;

// The tests of the number pad and the help run on OnScreenFixture instead, through the alias
// below.
class SmallDialogsTest : public ItemsFixture {};
using SmallDialogsOnScreenTest = OnScreenFixture;
} // namespace

// A gauge of 9.8 seconds must still stand at 9.0 seconds (45 frames of 0.2) and be gone at 10.0 (5
// frames more). The fill is read after the gauge has closed, so closing must not reset it.
TEST_F(SmallDialogsTest, GatheringEndsWithItsTime) {
    manager->Confirm_GetheringGage("채집중", 9.8f);
    auto gauge = Shown<UICON_Confirm_GetheringGage>(Kind::UICon_Confirm_GetheringGage);
    for (int i = 0; i < 45; ++i) App::RunFrame(0.2);
    EXPECT_TRUE(gauge->Object().ActiveSelf());
    for (int i = 0; i < 5; ++i) App::RunFrame(0.2);
    EXPECT_FALSE(gauge->Object().ActiveSelf());
    // The last step before the end gives 9.6 / 9.8 = 0.98. The tolerance also lets a full bar
    // pass, but not one that was emptied.
    EXPECT_NEAR(gauge->Img_Gage->FillAmount(), 0.98f, 0.03f);
}

// In the given text, # begins the yellow part and ^ ends it; neither sign may appear in the
// bubble. The bubble is still hidden after 1 second, has typed everything by 2.65 seconds (1 + 150
// * 0.011) and is gone by 5.65.
TEST_F(SmallDialogsTest, ABubbleTypesItsColoursOut) {
    auto bubble = Open<UICon_Confirm_MiniChat>(Kind::UICon_Confirm_MiniChat);
    bubble->Confirm_MiniChat("", "A#BC^D", TalkPosType::우측중단, 3, 2, "");
    App::RunFrame(1);
    EXPECT_FALSE(bubble->Object().ActiveSelf());
    // Gathers each different text that a frame shows, so that the test needn't know at which
    // moment a letter comes.
    std::set<std::string> seen;
    // The steps are short because a half typed text that comes and goes between two frames would
    // be missed.
    for (int i = 0; i < 150; ++i) {
        App::RunFrame(0.011);
        seen.insert(bubble->Text_Info->GetText());
    }
    EXPECT_EQ(bubble->Text_Info->GetText(), "A<color=#ffff00>BC</color>D");
    // While the coloured part is still being typed, its closing tag is already there. Without it
    // the text would hold an open tag for a few frames.
    EXPECT_TRUE(seen.count("A<color=#ffff00>B</color>"));
    for (int i = 0; i < 30; ++i) App::RunFrame(0.1);
    EXPECT_FALSE(bubble->Object().ActiveSelf());
}

// Nothing may be sent without a choice, and the confirm button works only some time after the
// dialog was opened.
TEST_F(SmallDialogsTest, TaxesAreSharedOnceAtATime) {
    manager->Confirm_CastleDistribution(4);
    auto dialog = Shown<UICon_Confirm_Distribution>(Kind::UICon_Confirm_Distribution);
    dialog->ClickCheckBox(0);
    dialog->ClickCheckBox(0); // clears the choice
    // Goes straight to the sending step, past the button and its waiting time, so only the missing
    // choice can hold the request back.
    dialog->ConfirmPrepare(true);
    EXPECT_TRUE(Sent().Empty());
    dialog->ClickCheckBox(1);
    dialog->ConfirmPrepare(true);
    EXPECT_EQ(Sent<CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION>().i32Type, 1);
    // Opening the dialog again starts the waiting time of the button anew, which the next click
    // runs into.
    dialog->Open(4);
    dialog->ClickConfirm(); // too early
    App::RunFrames(5);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_Type1));
    // These frames add 2.1 seconds. After them the same click that did nothing before brings up
    // the question.
    for (int i = 0; i < 21; ++i) App::RunFrame(0.1);
    dialog->ClickConfirm();
    Shown<UICon>(Kind::UICon_Confirm_Type1);
    Requests::EndAll(RequestEnd::Answered); // the back key waits for it
    // Two windows are open now, the question and the dialog, so the back key is pressed once for
    // each.
    for (int presses = 0; presses < 2; ++presses) manager->EscapeController();
    EXPECT_FALSE(dialog->Object().ActiveSelf()) << "the back key knows it";
}

// The typed text must be the server's name, a slash and the right character name. Each wrong text
// must send nothing, and each right one exactly one request.
TEST_F(SmallDialogsTest, MovingToAnotherServerNeedsTheExactNames) {
    auto& servers = TextDataHolder::GetTextData_ChangeServer().m_dicTextData_ChangeServer;
    const _TextData_ChangeServer& server = *servers.Values()[0];
    _TextData_CashShop goods;
    goods.iCashShop_Index = 31;
    goods.iCashShop_GoodsType = ToInt(GachaType::SERVER);
    auto& shop = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop;
    // The table is shared with other tests, so its content is copied here and put back at the end.
    // Until then it holds a pointer to the local row above, which must not outlive this test.
    const auto kept = shop;
    shop.Clear();
    shop.Add(31, &goods);
    auto dialog = Templates::Make<UICon_Confirm_ServerChange_Input>("UICon_Confirm_ServerChange_Input", canvas);
    const std::string name = server.str_ServerName;
    // The first three fail: no second name, a space before the slash, another character name. A
    // further part after a second slash doesn't matter, so the fourth text is accepted like the
    // fifth.
    const std::pair<std::string, bool> cases[] = {{name, false},
                                                  {name + " /홍길동", false},
                                                  {name + "/홍길순", false},
                                                  {name + "/홍길동/x", true},
                                                  {name + "/홍길동", true}};
    for (const auto& [typed, isRight] : cases) {
        // Opened anew for each text, so that an accepted one leaves nothing behind for the next.
        dialog->Open(server.iServerIndex);
        dialog->_InputField->SetText(typed);
        dialog->ClickOK();
        EXPECT_EQ(Sent().Count(), isRight ? 1 : 0) << typed;
        Sent().Clear();
    }
    EXPECT_EQ(net->_iServerIndex, server.iServerIndex);
    shop = kept;
}

// Each choice has one value for each of the three tabs, and all of them lie in one array at choice
// * 3 + tab. So entry 0 is choice 0 of tab 0, entry 3 is choice 1 of tab 0, and entry 7 is choice
// 2 of tab 1 (2 * 3 + 1).
TEST_F(SmallDialogsTest, PagesOfFortuneGoWithPresets) {
    auto fortune = SceneObject::Create("UICon_Fortune", canvas)->AddComponent<UICon_Fortune>();
    for (int i = 0; i < 3; ++i)
        fortune->_ListItem_FortunePreset.Add(fortune->Object().AddComponent<ListItem_FortunePreset>());
    // The window is entered by hand, so that the manager finds this one with its three presets.
    manager->dic_UICon.Set(Kind::UICon_Fortune, fortune);
    Game().equipAndFortunePresetData[0] = 2;
    // Stands for no preset. The dropdown can't show a negative value, so choice 1 is expected at 0
    // below.
    Game().equipAndFortunePresetData[3] = -1;
    manager->Confirm_EquipAndFortunePreset();
    auto dialog = Shown<UICon_Confirm_FortunePreset>(Kind::UICon_Confirm_FortunePreset);
    Sent().Clear();
    dialog->ClickMainTab(1);
    // The dialog's data hasn't been answered yet, so applying must do nothing.
    dialog->Click_PresetApplyButton();
    EXPECT_TRUE(Sent().Empty()) << "nobody knows yet what would be overwritten";
    dialog->SetMainTabActive();
    dialog->SetDropDownCon();
    dialog->ClickMainTab(0);
    const auto& choices = dialog->_DropDown_FortunePreset;
    // The labels count from 1 but the values from 0, so the option at 2 is called 3.
    EXPECT_EQ(choices[0]->Options()[2].Label, "역술 프리셋 3");
    EXPECT_EQ(choices[0]->Value(), 2);
    EXPECT_EQ(choices[1]->Value(), 0);
    Requests::EndAll(RequestEnd::Answered);
    App::RunFrame(0);
    // Corners 0 and 2 lie opposite each other, so half their sum is the middle of the tab. A real
    // tap there also proves that the tab is connected and that nothing covers it.
    auto corners = dialog->_MainTab[1]->Object().Rectangle()->WorldCorners();
    Input::Tap(((corners[0] + corners[2]) / 2).XY());
    App::RunFrames(3);
    EXPECT_EQ(dialog->mainTabNum, 1);
    // Made on tab 1, before the dialog goes on to tab 2. The change has to survive the switch and
    // must not be written to the wrong tab.
    choices[2]->SetValue(1);
    dialog->ClickMainTab(2); // for the first time
    Sent().Clear();
    dialog->Click_PresetApplyButton();
    // The request carries the values of all tabs, not just those of the open one: the change on
    // tab 1 and the untouched 2 of tab 0 are both in it.
    const auto wish = Sent<CP_FORTUNE_PRESET>();
    EXPECT_EQ(wish._i32FortunePreset[7], 1);
    EXPECT_EQ(wish._i32FortunePreset[0], 2);
}

// News of the boss starts the time of the bar again, news of another boss doesn't touch it, and
// after the death it closes sooner.
TEST_F(SmallDialogsTest, TheBarOfABossStaysWhileThereIsNewsOfIt) {
    constexpr uint32_t Boss = 7;
    Ref<NPC> boss = SceneObject::Create("Boss")->AddComponent<NPC>();
    // Entered under the same number that the bar is given, which is what ties the bar to this NPC
    // and its state.
    Game()._FieldObjectManage->liveFieldDic.Add(Boss, boss);
    manager->Confirm_BossHPUICon("막쇠", 45.6f, Boss);
    auto bar = Shown<UICon_Boss_Hp>(Kind::UICon_Boss_Hp);
    // The share is rounded, not cut off: 45.6 becomes 46.
    EXPECT_EQ(bar->_Text_Hp->GetText(), "46%");
    // Five frames of 0.2 make a second. The time adds up over the calls, so each check goes on
    // from where the last one stopped.
    const auto shownAfter = [&](int seconds) {
        for (int i = 0; i < seconds * 5; ++i) App::RunFrame(0.2);
        return bar->Object().ActiveSelf();
    };
    EXPECT_TRUE(shownAfter(20));
    bar->NoneTargetUpdate("막쇠", 30, Boss);
    // The number decides whose news it is. This one is of number 8, so the bar has to stay at 30
    // and not go to 90.
    bar->NoneTargetUpdate("다른 두목", 90, Boss + 1);
    EXPECT_EQ(bar->_Text_Hp->GetText(), "30%");
    EXPECT_TRUE(shownAfter(20)) << "each news gives it more time";
    // The state is set before the news, so that the bar already finds the boss dead when it hears
    // of 0. It then stays for more than 4 seconds but less than 6.
    boss->deadOrAlive = DeadOrAlive::DEAD;
    bar->NoneTargetUpdate("막쇠", 0, Boss);
    EXPECT_TRUE(shownAfter(4));
    EXPECT_FALSE(shownAfter(2));
}

// The most that can be dealt is the smaller of what the caller allows and what is left of the
// purchase limit. With a limit of 5 and 2 bought, 3 are left, so the maximum is 3 and not 50.
TEST_F(SmallDialogsOnScreenTest, TheNumberPadKeepsToItsLimits) {
    auto& shop = TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New;
    // The old limit is kept while 5 takes its place, because the row belongs to a table that other
    // tests use too.
    const int goods = shop.Keys()[0], limit = std::exchange(shop[goods]->iCashShop_LimitCnt, 5);
    Game().dic_NpcShopInfo_Limit.Set(goods, 2);
    List<int> dealt;
    // Opens the pad for at most so many pieces. Each confirmed count is added to the list, which
    // is compared at the end.
    auto ask = [&](int most) {
        manager->ConfirmWin_Calculator(Confirm_Calculator_Deal([&](int count, int, uint64_t) { dealt.Add(count); }),
                                       goods, 0, most);
        return Shown<ConfirmManager_Calculator>(Kind::UICon_Confirm_Calculator);
    };
    auto pad = ask(50);
    EXPECT_EQ(pad->_InputField_Value->GetText(), "1");
    EXPECT_TRUE(pad->_ConfirmBtn->TakesTouches);
    pad->ClickMax();
    pad->ClickConfirm();
    // 5 - 9 is below zero, so nothing is left to buy and the button must refuse touches even after
    // the maximum was asked for.
    Game().dic_NpcShopInfo_Limit.Set(goods, 9); // more than allowed were bought
    ask(50)->ClickMax();
    EXPECT_FALSE(pad->_ConfirmBtn->TakesTouches);
    shop[goods]->iCashShop_LimitCnt = limit;
    ask(50);
    // 73 would be over the allowed 50, so the value is cut down to 50. Deleting the last digit
    // then leaves 5, which is the second count that is dealt.
    for (int digit : {0, 7, 3}) pad->ClickAdd(digit);
    EXPECT_EQ(pad->_InputField_Value->GetText(), "50");
    pad->ClickDel();
    pad->ClickConfirm();
    ask(2'000'000'000);
    // The first digit replaces the 1 that the pad begins with. The ninth is ignored although
    // 123,456,789 would still be allowed, as the field takes eight digits at most.
    for (int digit = 1; digit <= 9; ++digit) pad->ClickAdd(digit);
    EXPECT_EQ(pad->_InputField_Value->GetText(), "12,345,678");
    EXPECT_EQ(dealt, (List<int>{3, 5}));
}

// The first topic has two pages, so exactly one of the two buttons is shown on each of them. The
// topic at 2 has a single page and needs neither.
TEST_F(SmallDialogsOnScreenTest, TheHelpTurnsItsPages) {
    manager->UIOpen(Kind::UICon_ConfirmWin_ToolTip);
    auto help = Shown<UICon_ConfirmWin_ToolTip>(Kind::UICon_ConfirmWin_ToolTip);
    auto buttons = [&] {
        return std::pair(help->_Button_PrevPage->ActiveSelf(), help->_Button_NextPage->ActiveSelf());
    };
    EXPECT_EQ(buttons(), std::pair(false, true));
    help->ClickNextPage();
    EXPECT_EQ(buttons(), std::pair(true, false));
    EXPECT_EQ(help->_Image_targetUI->SpriteName(), "Guide_Move_2");
    help->ClickSubTab(2); // has only one
    EXPECT_EQ(buttons(), std::pair(false, false));
    // Pages count from 1. Changing the topic goes back to the first page, or the 2 of the former
    // topic would point past the end.
    EXPECT_EQ(help->curPage, 1);
}
