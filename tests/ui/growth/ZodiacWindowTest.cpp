// The window of zodiac stones: putting them on, joining them, enchanting them, and drawing again.
#include "ui/items/ItemsFixture.h"

#include "engine/template/Templates.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/records/GrowthRecords.h"
#include "game/rules/HeldPieces.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Growth.h"
#include "ui/draws/ListItem_Redraw.h"
#include "ui/draws/RedrawPanel.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/growth/zodiac/Control_ZodiacStoneEnforce_Multy.h"
#include "ui/growth/zodiac/UICon_ZodiacStone.h"
#include "ui/growth/zodiac/ZodiacEffectCon.h"
#include "ui/growth/zodiac/ZodiacStoneIcon.h"
#include "ui/growth/zodiac/ZodiacStoneSlotCon.h"
#include "ui/growth/zodiac/ZodiacStones.h"
#include "ui/growth/zodiac/ZodiacSynthesisCon.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"

namespace {
// Tests the pages of the window of zodiac stones against records that are filled by hand and
// answers that the tests send as the server. Open fills the records, shows one page and forgets
// the packets of opening, so that a test sees only what its own clicks send; OpenSlot goes on to a
// slot for enchanting. Held stones, money and slots are shared records of the game: pages take
// stones out of them before anything is sent and must give them back when a request is refused or
// the page is left. Several tests therefore check the order of request, answer and the next click.
class ZodiacWindowTest : public ItemsFixture {
protected:
    // A stone's number: its grade, and which stone of that grade it is.
    static constexpr int Stone(int grade, int number) { return 100 * grade + number; }

    // Opens a tab of the window. The player has these stones, so many of each.
    void Open(Enum_Zodiac tab, std::initializer_list<std::pair<int, int>> stones) {
        // The records are filled before the window opens, so that it finds the stones when it
        // first draws. The lists get their full size because slots are reached by index. Tests
        // about missing money change it afterwards.
        Game().money = 1'000'000;
        Game().List_Zodiac_RegistData = List<int>::Sized(Zodiac::Slots + 1); // the last one is the crest
        Game().Zodiac_SlotData = List<int>::Sized(Zodiac::Slots);
        for (const auto& [index, count] : stones)
            Game().Dic_Zodiac_HoldData.Add(index, std::make_shared<Zodiac_HoldInfo>(Zodiac_HoldInfo{index, count}));
        window = WindowFixture::Open<UICon_ZodiacStone>(enum_UICon::UICon_ZodiacStone);
        ASSERT_TRUE(window);
        window->ClickMainTab(ToInt(tab));
        Requests::EndAll(RequestEnd::Answered); // so that no request waits for an answer
        App::RunFrames(3);
        // Requests that the window sent while opening would otherwise be taken for those of the
        // test, and checks that nothing was sent would fail.
        Sent().Clear();
    }
    // Opens the page for enchanting, where the player has plenty of money, and chooses a slot.
    ZodiacStoneSlotCon& OpenSlot(int slot) {
        Open(Enum_Zodiac::Enforce, {});
        // Enchanting is paid from this record, not from money. It is set before the slot is
        // tapped, so the slot's button is drawn with enough to pay.
        Game().zodiac_StoneCost = 100'000;
        ZodiacStoneSlotCon& slots = *window->SlotCon;
        // EXPECT_TRUE and not ASSERT_TRUE, which could not be used in a function that returns a
        // reference.
        EXPECT_TRUE(Tap(slots._zodiacSlotList[slot]->Object().Parent()));
        return slots;
    }
    Ref<UICon_ZodiacStone> window;
};
} // namespace

TEST_F(ZodiacWindowTest, SecondPressEquipsAStone) {
    Open(Enum_Zodiac::Change, {{Stone(2, 3), 3}, {Stone(1, 1), 1}});
    const Ref<SceneObject> best = &window->infinitScroll->list_ListItem[0]->Object();
    // Three are held and one of them is kept back, so 3 - 1 = 2 are spare. The stone of grade 2
    // stands before that of grade 1.
    EXPECT_EQ(best->GetComponent<ListItem_ZodiacStone>()->Text_StoneCount->GetText(), "여분 2") << "one stays";
    ASSERT_TRUE(Tap(best));
    EXPECT_TRUE(Sent().Empty()) << "the first press only tells of it";
    ASSERT_TRUE(Tap(best));
    const auto request = Sent<CP_EQUIP_ZODIACSTONE>();
    // Places count from 0 and stones of a grade from 1, so stone 203 goes to place 3 - 1 = 2.
    EXPECT_EQ(request.i32EquipType, 2) << "the place of the third animal";
    EXPECT_EQ(request.i32EquipZodiacStone, Stone(2, 3));
}

TEST_F(ZodiacWindowTest, TheFrameStaysWithItsStone) {
    Open(Enum_Zodiac::Change, {{Stone(2, 3), 3}});
    manager->Image_Select_ListItem = SceneObject::Create("Frame"); // it comes from a pool, which this test doesn't have
    const Ref<ListItem> row = window->infinitScroll->list_ListItem[0];
    const Ref<SceneObject> place = &row->Object();
    ASSERT_TRUE(Tap(place));
    const auto isFramed = [&](int shown) {
        // Rows are used again for other stones as the list scrolls. This gives the same row
        // another index by hand, as scrolling would; the frame has to go by the index and not by
        // the row.
        window->SetListItem(shown, row, true, 0);
        return IsShown(manager->Image_Select_ListItem);
    };
    EXPECT_FALSE(isFramed(1)) << "scrolled on";
    EXPECT_TRUE(isFramed(0));
}

TEST_F(ZodiacWindowTest, FillsWholePagesOfSpareStonesAndSendsThem) {
    Open(Enum_Zodiac::Synthesis,
         {{Stone(1, 1), 3}, {Stone(1, 2), 3}, {Stone(2, 1), 9}, {Stone(3, 1), 6}, {Stone(4, 1), 1}});
    ZodiacSynthesisCon& panel = *window->SynthesisCon;
    // One stone of each kind is kept back, and four of one grade make a page. Grade 1 gives 2 + 2
    // stones for one page, grade 2 gives 8 for two, and grade 3 has 5 spare, enough for one. The
    // single stone of grade 4 is not used.
    panel.ClickAuto();
    EXPECT_EQ(panel.Text_Count->GetText(), "x 4");
    EXPECT_EQ(panel.Text_Cost->GetText(), "12,000") << "2000 + 2 * 3000 + 4000";
    // Four of the six lie on a page. The two still held are the one kept back and the fifth spare
    // one, which fills no page.
    EXPECT_EQ(HeldZodiacStones(Stone(3, 1)), 2) << "one is left over";
    panel.ClickSynthesis();
    const auto request = Sent<CP_ZODIACSTONE_COMBINE>();
    // Four pages of four stones make 16 numbers. The 17th is taken along to show that 0 follows
    // and nothing else is sent.
    const std::vector<int> sent(request.i32CombineIndex.begin(), request.i32CombineIndex.begin() + 17);
    EXPECT_EQ(sent, (std::vector{Stone(1, 1), Stone(1, 1), Stone(1, 2), Stone(1, 2), Stone(2, 1), Stone(2, 1),
                                 Stone(2, 1), Stone(2, 1), Stone(2, 1), Stone(2, 1), Stone(2, 1), Stone(2, 1),
                                 Stone(3, 1), Stone(3, 1), Stone(3, 1), Stone(3, 1), 0}));
    EXPECT_FALSE(panel.CheckListCnt());
}

TEST_F(ZodiacWindowTest, StonesThatWereTakenOffStayWithTheirPage) {
    constexpr int Plain = Stone(1, 1), OtherPlain = Stone(1, 2), Better = Stone(2, 1);
    Open(Enum_Zodiac::Synthesis, {{Plain, 9}, {OtherPlain, 2}, {Better, 9}});
    ZodiacSynthesisCon& panel = *window->SynthesisCon;
    const auto lay = [&panel](int stone, int count) {
        for (int i = 0; i < count; ++i) panel.AddPageData(stone);
    };
    lay(Plain, 3);
    // The page still has a free seat, but it holds grade 1 and takes no other grade. The stone is
    // refused without leaving the player's stock, so all 9 are still held.
    lay(Better, 1);
    EXPECT_EQ(HeldZodiacStones(Better), 9) << "it doesn't fit on the first page";
    // The fourth stone fills the first page. Only then can the stones of grade 2 begin a second
    // one.
    lay(Plain, 1);
    lay(Better, 4);
    EXPECT_EQ(panel.Pages.Count(), 2);
    panel.PageUpAndDown(-1);
    panel.DeletePageData(0);
    // One page with a gap is enough to turn the button off, though the second page is full.
    EXPECT_FALSE(panel.Button_Synthesis->Interactable());
    panel.PageUpAndDown(1);
    EXPECT_EQ(panel.iCurPageCnt, 0) << "the gap has to be filled first";
    lay(OtherPlain, 1);
    panel.ClickSynthesis();
    const auto request = Sent<CP_ZODIACSTONE_COMBINE>();
    // Numbers are sent page by page and seat by seat. The stone laid last takes the emptied seat
    // 0, and the second page begins at PageData::Seats.
    EXPECT_EQ(request.i32CombineIndex[0], OtherPlain) << "in the gap";
    EXPECT_EQ(request.i32CombineIndex[PageData::Seats], Better) << "the second page follows";
}

TEST_F(ZodiacWindowTest, TheButtonForJoiningFollowsTheMoney) {
    Open(Enum_Zodiac::Synthesis, {{Stone(1, 1), 5}});
    ZodiacSynthesisCon& panel = *window->SynthesisCon;
    // The page gets full without any money, so only the cost can keep the button off. The news of
    // coins then has to turn it on, with no change to the page.
    Game().money = 0;
    for (int seat = 0; seat < PageData::Seats; ++seat) panel.AddPageData(Stone(1, 1));
    EXPECT_FALSE(panel.Button_Synthesis->Interactable());
    Game().money = 1'000'000;
    News::Tell(Refresh::Coins);
    EXPECT_TRUE(panel.Button_Synthesis->Interactable());
}

TEST_F(ZodiacWindowTest, WhatIsNotSentGoesBack) {
    Open(Enum_Zodiac::Synthesis, {{Stone(1, 1), 4}});
    window->SynthesisCon->AddPageData(Stone(1, 1));
    EXPECT_EQ(HeldZodiacStones(Stone(1, 1)), 3);
    SP_ZODIACSTONE gift;
    gift.i32Index = Stone(1, 1);
    // The server names the new total and not what was added. One stone of the five lies on the
    // page, so 5 - 1 = 4 are left to show.
    gift.i32Count = 5;
    Arrives(gift);
    EXPECT_EQ(HeldZodiacStones(Stone(1, 1)), 4) << "one lies on the page";
    window->SynthesisCon->ClickSynthesis();
    EXPECT_TRUE(Sent().Empty()) << "one is too few";
    // Leaving the page puts the stone that was laid but never sent back among the held ones, 4 + 1
    // = 5.
    window->ClickMainTab(ToInt(Enum_Zodiac::Change));
    EXPECT_EQ(HeldZodiacStones(Stone(1, 1)), 5);
}

// The server's answer doesn't say which stones it is about, so the next request has to wait for it.
TEST_F(ZodiacWindowTest, WaitsForItsAnswerWhenItWasClosedMeanwhile) {
    Open(Enum_Zodiac::Synthesis, {{Stone(1, 1), 9}});
    ZodiacSynthesisCon& panel = *window->SynthesisCon;
    // Tells whether this one click has sent anything. Earlier packets are cleared first, or they
    // would count as its own.
    const auto join = [&] {
        Sent().Clear();
        panel.ClickSynthesis();
        return !Sent().Empty();
    };
    for (int i = 0; i < 4; ++i) panel.AddPageData(Stone(1, 1));
    EXPECT_TRUE(join());
    // Closes the panel and opens it again while its request waits. The frames in between let the
    // panel notice both.
    for (bool isOpen : {false, true}) {
        panel.Object().SetActive(isOpen);
        App::RunFrames(2);
    }
    for (int i = 0; i < 4; ++i) panel.AddPageData(Stone(1, 1));
    EXPECT_FALSE(join());
    Requests::EndAll(RequestEnd::Refused);
    // Of 9 stones, 4 went with the first request and 4 lie on the page again, which leaves 1. The
    // refusal returns only the first four, 1 + 4 = 5; the others stay on the page and can be sent
    // now.
    EXPECT_EQ(HeldZodiacStones(Stone(1, 1)), 5) << "those of the first request are back";
    EXPECT_TRUE(join());
}

TEST_F(ZodiacWindowTest, EnchantsUpToTheChosenLevel) {
    ZodiacStoneSlotCon& slots = OpenSlot(2);
    slots.ClickSkipBtn();
    slots.ClickAutoEnchant();
    // Each press raises the chosen level by one, so the run has to end at level 2.
    slots.control_ZodiacStoneEnforce_Multy->ClickPlus(1);
    slots.control_ZodiacStoneEnforce_Multy->ClickPlus(1);
    slots.control_ZodiacStoneEnforce_Multy->OnClick_ZodiacStoneEnforce_Multy_Confirm();
    // The level told after the second try is still 1, which means that it failed, and the run must
    // try again. After level 2 no fourth request may follow.
    for (int level : {1, 1, 2}) { // the level after each try; the second try fails
        EXPECT_EQ(Sent<CP_ZODIAC_UPGRADE>()._i32UpgradeSlot, 2);
        window->ClickMainTab(ToInt(Enum_Zodiac::Change));
        EXPECT_TRUE(slots.Object().ActiveInHierarchy()) << "it can't be left meanwhile";
        SP_ZODIAC_UPGRADE answer;
        answer._i32UpgradeSlot = 2;
        answer._i32UpogradeLevel = level;
        Arrives(answer);
        // Gives the run three seconds, 30 frames of 0.1, to show the result and send its next
        // request before the next round looks for it.
        App::RunFrames(30, 0.1f);
    }
    EXPECT_TRUE(Sent().Empty());
    EXPECT_FALSE(slots.IsBusy());
    EXPECT_EQ(Zodiac::SlotLevel(2), 2);
}

TEST_F(ZodiacWindowTest, ASingleTryShowsWhatItHasCost) {
    ZodiacStoneSlotCon& slots = OpenSlot(0);
    slots.ClickSkipBtn();
    slots.ClickEnchant();
    // The cost is taken from the record before the answer comes. What is drawn after the answer
    // must therefore no longer show the old 100,000, and with nothing left the button is off.
    Game().zodiac_StoneCost = 0;
    SP_ZODIAC_UPGRADE failure; // the slot stays at level 0
    Arrives(failure);
    App::RunFrames(30, 0.1f);
    EXPECT_EQ(slots.Text_MaterialCount->GetText().find("100,000"), std::string::npos);
    EXPECT_FALSE(slots.Button_Enchant->Interactable());
}

TEST_F(ZodiacWindowTest, TheButtonForASlotFollowsTheMoney) {
    const ZodiacStoneSlotCon& slots = OpenSlot(0);
    EXPECT_TRUE(slots.Button_Enchant->Interactable());
    Game().zodiac_StoneCost = 0;
    News::Tell(Refresh::Coins);
    EXPECT_FALSE(slots.Button_Enchant->Interactable());
}

TEST_F(ZodiacWindowTest, QuestionThatWasRefusedKeepsTheChosenLevel) {
    ZodiacStoneSlotCon& slots = OpenSlot(0);
    slots.ClickAutoEnchant();
    Control_ZodiacStoneEnforce_Multy& choice = *slots.control_ZodiacStoneEnforce_Multy;
    choice.ClickPlus(1);
    choice.OnClick_ZodiacStoneEnforce_Multy_Confirm();
    Decline();
    App::RunFrames(2);
    // The level isn't chosen again before this second confirmation, so the run can only use what
    // was kept after the question was declined.
    choice.OnClick_ZodiacStoneEnforce_Multy_Confirm();
    Agree();
    App::RunFrames(2);
    EXPECT_TRUE(slots.IsBusy());
    EXPECT_EQ(choice.iSelectEnchantLevel, 1) << "or the run would have no end";
}

TEST_F(ZodiacWindowTest, ListStaysInPlaceAfterAnAnswer) {
    Open(Enum_Zodiac::Change, {{Stone(1, 1), 1}});
    // Gives the first slot a level, so a frame for its strength would show up if rows of the list
    // were drawn like places.
    Game().Zodiac_SlotData[0] = 1;
    InfinitScroll& list = *window->infinitScroll;
    list.Go_ScrollView_Align_For_WantDataCount(60);
    App::RunFrames(2); // so that the list comes to rest on a line
    const int line = list.SaveLine();
    // The list has to stand away from its top, or the checks below would hold even if the answer
    // had sent it back there.
    ASSERT_GT(line, 1);
    SP_EQUIP_ZODIACSTONE equipped;
    equipped.i32EquipZodiacStone[0] = Stone(1, 1);
    Arrives(equipped);
    App::RunFrames(2);
    EXPECT_EQ(list.SaveLine(), line);
    for (const Ref<ListItem>& row : list.list_ListItem)
        for (const Ref<SceneObject>& frame : row.As<ListItem_ZodiacStone>()->Icon->Image_SlotGradeBg_Front)
            EXPECT_FALSE(frame->ActiveSelf()) << "only places show how strong their slot is";
    window->ClickSubTab(0);
    EXPECT_LE(list.SaveLine(), 1);
}

TEST_F(ZodiacWindowTest, ListsWhatCanBeDrawnAgainByGrade) {
    Open(Enum_Zodiac::Confirm, {});
    constexpr int InTime = 7, TooLate = 9;
    SP_REDRAWLIST list;
    list.iType = ToInt(ConfirmType::ZodiacStone);
    // 3 * 24 + 5 = 77 hours from now, which the row has to show as three days and five hours.
    const int soon = static_cast<int>(Game().GetTImestampNowRealTime()) + (3 * 24 + 5) * 3600;
    list.stRedrawList[0] = {
        .iIndex = InTime, .iGrade = 4, .iItemIndex = Stone(4, 1), .iDrawCount = 2, .iTimestamp = soon};
    // Place 1 is left empty on purpose. The list has to pass over it and still show two rows. The
    // time of this entry ended almost 27 days ago.
    list.stRedrawList[2] = {.iIndex = TooLate,
                            .iGrade = 5,
                            .iItemIndex = Stone(5, 2),
                            .iDrawCount = 6,
                            .iTimestamp = soon - 30 * 24 * 3600};
    Arrives(list);
    const auto& rows = window->RedrawCon->list_Redraw;
    ASSERT_EQ(rows.Count(), 2);
    EXPECT_EQ(rows[0]->Text_RemainTime->GetText(), "변경 기한 : 3일 5시간 남음");
    EXPECT_TRUE(rows[0]->Button_Redraw->Interactable());
    EXPECT_TRUE(IsShown(rows[0]->Text_redraw));
    EXPECT_FALSE(rows[1]->Button_Redraw->Interactable()) << "too late";
    EXPECT_TRUE(IsShown(rows[1]->Text_redrawLimit) && !IsShown(rows[1]->Text_redraw));
    constexpr int FifthGrade = 2; // a tab, after those of all grades and of the sixth
    window->RedrawCon->ClickGradeTab(FifthGrade);
    // Rows are filled anew from the top for each tab. The first one now shows the entry of grade
    // 5, and the second has nothing to show and is hidden.
    EXPECT_EQ(rows[0]->Info.iIndex, TooLate);
    EXPECT_FALSE(rows[1]->Object().ActiveSelf());
}

TEST_F(ZodiacWindowTest, EmptiedSlotsStayEmptyUntilTheBestStonesHaveCome) {
    Open(Enum_Zodiac::Change, {});
    SP_EQUIP_ZODIACSTONE equipped;
    equipped.i32EquipZodiacStone[0] = Stone(1, 1);
    Arrives(equipped);
    window->EffectCon->ClickAutoSet();
    App::RunFrames(5, 0.1f);
    // This answer still names a stone for the first slot. Drawn as it is, it would put the icon
    // back while the best stones are still on their way.
    Arrives(equipped); // the crest was taken off, which is asked for first
    EXPECT_FALSE(IsShown(window->EffectCon->List_Zodiac[0]));
}

TEST_F(ZodiacWindowTest, ItStaysOpenWhileTheBestStonesArePutInAndSaysSo) {
    Open(Enum_Zodiac::Change, {});
    ShowToasts();
    window->EffectCon->ClickAutoSet();
    // The exchange takes several requests and answers, so closing is refused until it is over, and
    // a toast says so.
    window->Close();
    EXPECT_TRUE(IsShown(window));
    EXPECT_TRUE(HasToast("ZodiacEffectCon.ClickAutoSet.297.60"));
}

TEST_F(ZodiacWindowTest, OneOfTheLeastStonesBecomesTheCrest) {
    Open(Enum_Zodiac::Change, {});
    SP_EQUIP_ZODIACSTONE equipped;
    // The first two slots get stones 101 and 102 and the others stones of grade 2. Only the two of
    // the lowest grade can be chosen, and choices[1] is 102.
    for (int i = 0; i < Zodiac::Slots; ++i) equipped.i32EquipZodiacStone[i] = Stone(i < 2 ? 1 : 2, 1 + i);
    Arrives(equipped);
    ZodiacEffectCon& panel = *window->EffectCon;
    panel.Click_ChangeGahoButton();
    const auto& choices = panel.SelectGahoCon->List_Gaho;
    ASSERT_EQ(choices.Count(), 2);
    choices[1]->ClickGaho();
    panel.SelectGahoCon->Click_SelectButton();
    const auto request = Sent<CP_EQUIP_ZODIACSTONE>();
    EXPECT_EQ(request.i32EquipType, Zodiac::Crest);
    EXPECT_EQ(request.i32EquipZodiacStone, Stone(1, 2));
    equipped.i32BonusZodiacStone = Stone(1, 2);
    Arrives(equipped);
    EXPECT_TRUE(panel.Text_GahoName->Object().ActiveInHierarchy());
    EXPECT_FALSE(panel.Text_NoGaho->Object().ActiveInHierarchy());

    panel.Click_ChangeGahoButton();
    choices[0]->ClickGaho();
    // Closed without the button that confirms, so nothing may be kept of the choice. Opened again,
    // the panel has to start from 102, the crest that the server has told.
    panel.SelectGahoCon->Close();
    panel.Click_ChangeGahoButton();
    EXPECT_EQ(panel.SelectGahoCon->SelectGahoIdx, Stone(1, 2)) << "the other one was given up";
}

TEST_F(ZodiacWindowTest, TheStripOfJoinedStonesEndsAtTheFirstEmptyPlace) {
    Open(Enum_Zodiac::Change, {});
    const auto strip = Templates::Make<ZodiacResult>("ZodiacResult", &window->Object());
    SP_ZODIACSTONE_COMBINE answer;
    answer.i32CombineIndex[0] = Stone(2, 1);
    answer.i32CombineIndex[1] = Stone(3, 2);
    // Place 2 stays 0, so this stone lies behind a gap and must not be shown. Only the first two
    // places are lit.
    answer.i32CombineIndex[3] = Stone(4, 1);
    strip->SetResultIcon(answer);
    EXPECT_EQ(strip->ResultIcons[1]->iIndex, Stone(3, 2));
    EXPECT_EQ(strip->Text_ResultItems[1]->GetText(), Zodiac::FindStone(Stone(3, 2))->strZodiacName);
    for (int i = 0; i < strip->ResultObj.Count(); ++i) EXPECT_EQ(IsShown(strip->ResultObj[i]), i < 2) << i;
}
