// The window of the eight stones: two boards with eight places each, and joining spare stones.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "game/records/GrowthRecords.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "ui/buffs/AdditionalEffects.h"
#include "ui/growth/synthesis/Control_SynthesisBouns.h"
#include "ui/stones/Control_EightStoneInfo_Combine.h"
#include "ui/stones/Control_EightStone_Result.h"
#include "ui/stones/Control_EightStone_Synthesis.h"
#include "ui/stones/EightStoneIcon.h"
#include "ui/stones/UICon_EightStone.h"

namespace {
// The state is set up in GameMain: the stones held, with their counts, and sixteen places for both
// boards. Open shows it in the window, the tests press rows and buttons, and Placed or Released
// tell which stones the requests named. Nothing is changed by a request to place or release a
// stone until Answer sends a result, so a test can look at the state before and after it.
class EightStoneWindowTest : public ItemsFixture {
protected:
    // The numbers of stones. They tell the board, the grade, and the place on the board.
    static constexpr int Black(int grade, int place) { return 1000 + 100 * grade + place; }
    // Black(1, 1) is 1101 and White(5, 3) is 2503. The place in the number starts at 1, while the
    // list of placed stones starts at 0 and has the white board behind the black one. So Black(1,
    // 1) belongs at index 0, Black(1, 8) at 7 and White(1, 1) at 8.
    static constexpr int White(int grade, int place) { return 1000 + Black(grade, place); }

    // The second argument maps an index from 0 to 15 to the number of a stone. Both are stored
    // before the window opens, since it is filled from them. A place that isn't named holds 0,
    // which means that it is free.
    void Open(const Dictionary<int, int>& held, const Dictionary<int, int>& placed = {}) {
        for (const auto& [stone, count] : held)
            Game().dicEightStone_HoldData.Set(stone, std::make_shared<EightStoneData>(EightStoneData{count}));
        Game().listEightStone_RegistData = List<int>::Sized(16);
        for (const auto& [place, stone] : placed) Game().listEightStone_RegistData[place] = stone;
        manager->UIOpen(enum_UICon::UICon_EightStone);
        App::RunFrames(4);
        Pass(0.2f);
        window = manager->Find<UICon_EightStone>(enum_UICon::UICon_EightStone);
        ASSERT_TRUE(window);
        Requests::EndAll(RequestEnd::Answered); // so that no request waits for an answer
        Sent().Clear();
    }
    Ref<ListItem_EightStone> Row(int stone) { return window->ListCon->FindListItem_Object(stone); }
    List<int> Listed() {
        List<int> stones;
        // A row with a negative Arr stands for no entry at the moment and may still have an old
        // key, so it is left out.
        for (const auto& row : window->ListCon->Rows)
            if (row->Arr >= 0) stones.Add(row->DataKey);
        return stones;
    }
    // Without the dimmed rows, which are those of stones that the player doesn't have.
    List<int> ListedBright() {
        List<int> stones = Listed();
        stones.RemoveAll([this](int stone) { return IsShown(Row(stone)->Filter); });
        return stones;
    }
    // The answer is given a result and no stone. So the window has to remember which stone it
    // asked for, and it can have one open request at most.
    void Answer(int result = SUCCESS) {
        SP_EightStone_Regist answer;
        answer.result = result;
        Arrives(answer);
    }
    // The stones that were to be placed since the last call, or to be taken off. Another request fails the test.
    List<int> Placed() { return Asked(CP_EightStone_Regist::Equip); }
    List<int> Released() { return Asked(CP_EightStone_Regist::Release); }

    Ref<UICon_EightStone> window;

private:
    // One request can name several stones, and its unused places are 0. The stones are collected
    // in the order in which they were sent, which BestOfEachDirectionFillTheBoard relies on.
    List<int> Asked(int type) {
        List<int> stones;
        for (const auto& request : AllSent<CP_EightStone_Regist>()) {
            EXPECT_EQ(int{request.type}, type);
            for (int stone : request.id)
                if (stone != 0) stones.Add(stone);
        }
        return stones;
    }
};
} // namespace

TEST_F(EightStoneWindowTest, ListsTheShownBoardAndSpareOnesForJoining) {
    Open({{Black(1, 1), 1}, {Black(2, 3), 3}, {White(1, 1), 5}});
    // Five grades with eight places each make 40 rows, whether or not the player has the stones.
    EXPECT_EQ(Listed().Count(), 40);
    EXPECT_EQ(ListedBright(), (List<int>{Black(1, 1), Black(2, 3)}));
    window->ListCon->_ClickSubTab(ToInt(EightStoneSubUITab::High));
    EXPECT_EQ(Listed().Count(), 8);
    // The tab of the one grade stays chosen when the board changes. The white stone that the
    // player holds has grade 1, so it isn't among these eight rows until the tab for all grades is
    // chosen.
    window->ResultCon->OnClickWhite();
    Pass(0.2f);
    EXPECT_TRUE(ListedBright().Empty());
    window->ListCon->_ClickSubTab(ToInt(EightStoneSubUITab::All));
    EXPECT_EQ(ListedBright(), (List<int>{White(1, 1)}));

    // One stone of each kind is kept back, so three of Black(2, 3) leave two spare ones. The
    // single Black(1, 1) isn't listed. The five white stones aren't either, although the white
    // board was looked at last.
    window->ClickMainTab(ToInt(EightStoneUITab::Synthesis));
    Pass(0.2f);
    EXPECT_EQ(Listed(), (List<int>{Black(2, 3)})) << "of the board that counts, and not the last one";
    EXPECT_EQ(Row(Black(2, 3))->Text_Cnt->GetText(), "여분 2");
}

TEST_F(EightStoneWindowTest, BoardThatCountsCanBeFoundAgainAndSetsLightUp) {
    // Three stones of grade 3 are on the black board, which is also the one that counts. That is
    // enough for the first effect of a set but not for the second, as the checks of
    // EightstoneSetEffs show.
    Open({{Black(3, 1), 1}, {Black(3, 2), 1}, {Black(3, 3), 1}},
         {{0, Black(3, 1)}, {1, Black(3, 2)}, {2, Black(3, 3)}});
    Control_EightStone_Result& board = *window->ResultCon;
    EXPECT_TRUE(IsShown(board.EightstoneSetEffs[0]) && IsShown(board.Obj_Applied[0]));
    EXPECT_FALSE(IsShown(board.EightstoneSetEffs[1]) || IsShown(board.Button_Applied));
    EXPECT_EQ(board.Text_Set->GetText(), "고급 흑팔괘 3개 효과\n최대 체력 + 150");
    // Looking at the white board hides what belongs to the black one and brings up Button_Applied.
    // That button leads back to the board that counts; it doesn't make the shown one count.
    board.OnClickWhite();
    Pass(0.2f);
    EXPECT_FALSE(IsShown(board.EightstoneSetEffs[0]) || IsShown(board.Obj_Applied[1]) || IsShown(board.Text_Set));
    EXPECT_LT(board.Text_Black->Alpha(), board.Text_White->Alpha()) << "the button of the other board is dim";
    ASSERT_TRUE(Tap(board.Button_Applied));
    Pass(0.2f);
    EXPECT_EQ(board.CheckEightStoneType, StoneBoard::Black);
    EXPECT_FALSE(IsShown(window->Go_EightStoneInnerCon_Info));
    ASSERT_TRUE(Tap(window->ListCon->Obj_Mark));
    EXPECT_TRUE(IsShown(window->Go_EightStoneInnerCon_Info)) << "the first stone";
    // With the first press these are three on the mark. The stone is placed, and a second press on
    // its row would release it, so the mark must not be treated like the row.
    for (int press = 0; press < 2; ++press) ASSERT_TRUE(Tap(window->ListCon->Obj_Mark));
    EXPECT_TRUE(Sent().Empty()) << "it isn't released by that";
}

TEST_F(EightStoneWindowTest, LookingAtTheOtherBoardChangesNoEffect) {
    Open({{Black(1, 1), 1}, {White(1, 1), 1}}, {{0, Black(1, 1)}, {8, White(1, 1)}});
    const TextData_EightStoneInfo& stones = TextDataHolder::GetTextData_EightStoneInfo();
    window->ResultCon->OnClickWhite();
    Pass(0.2f);
    // The stones in use are those of the board that counts. OnClickWhite only changes the view, so
    // the stone is still 1101. OnClickType makes the shown board count, and the stone becomes 2101
    // without any answer arriving in this test.
    EXPECT_EQ(stones.Get_CurUsed_EightStorn_Index(), List<int>{Black(1, 1)});
    window->ResultCon->OnClickType();
    EXPECT_EQ(stones.Get_CurUsed_EightStorn_Index(), List<int>{White(1, 1)});
}

TEST_F(EightStoneWindowTest, SecondPressPlacesAStoneAndReleasesItAgain) {
    Open({{Black(3, 1), 1}, {Black(3, 2), 1}, {Black(3, 3), 1}}, {{1, Black(3, 2)}, {2, Black(3, 3)}});
    // The first press only chooses the stone and shows its details. Two of the eight stones of
    // this grade are already placed, so the text has "( 2/8)". The second press is what sends the
    // request.
    Row(Black(3, 1))->ClickListItem();
    EXPECT_NE(window->ListCon->Text_EightStoneSetEff->GetText().find("( 2/8)"), std::string::npos);
    Row(Black(3, 1))->ClickListItem();
    EXPECT_EQ(Placed(), (List<int>{Black(3, 1)}));
    Answer(ENUM_ALL_ERROR_FAILED);
    EXPECT_EQ(Game().listEightStone_RegistData[0], 0) << "refused";
    // After the refusal the stone is still the chosen one, so a single press sends the request
    // again. This time the answer puts it into place 0, both in the list and in the slot.
    Row(Black(3, 1))->ClickListItem();
    Answer();
    EXPECT_EQ(Game().listEightStone_RegistData[0], Black(3, 1));
    EXPECT_EQ(window->ResultCon->Slots[0]->DataKey, Black(3, 1));
    Sent().Clear();
    // On a placed stone two presses ask for its release. The slot is emptied by the answer that
    // follows, and not by the presses.
    for (int press = 0; press < 2; ++press) Row(Black(3, 1))->ClickListItem();
    EXPECT_EQ(Released(), (List<int>{Black(3, 1)}));
    Answer();
    EXPECT_EQ(window->ResultCon->Slots[0]->DataKey, 0);
}

TEST_F(EightStoneWindowTest, AnotherGradeClosesTheDetails) {
    Open({{Black(1, 1), 1}, {Black(2, 1), 1}});
    Row(Black(1, 1))->ClickListItem();
    EXPECT_TRUE(IsShown(window->Go_EightStoneInnerCon_Info));
    // The choice has to be dropped together with the details. If it were kept by the row,
    // ClickEightStone would send whichever stone the row has got in the new list.
    window->ListCon->_ClickSubTab(ToInt(EightStoneSubUITab::High));
    EXPECT_FALSE(IsShown(window->Go_EightStoneInnerCon_Info));
    window->ListCon->ClickEightStone();
    EXPECT_TRUE(Sent().Empty()) << "the stone that stands in its row now wasn't chosen";
}

TEST_F(EightStoneWindowTest, RefusedStoneLeavesTheOneInItsPlace) {
    Open({{Black(1, 1), 1}, {Black(2, 1), 1}}, {{0, Black(1, 1)}});
    // Both stones belong at place 0, so the new one would push out the old one. The refusal has to
    // leave the old stone in the list, with its mark and in its slot.
    for (int press = 0; press < 2; ++press) Row(Black(2, 1))->ClickListItem();
    Answer(ENUM_ALL_ERROR_FAILED);
    EXPECT_TRUE(IsShown(Row(Black(1, 1))->iEquip));
    EXPECT_EQ(window->ResultCon->Slots[0]->DataKey, Black(1, 1));
}

// The next answer may be the one to the first request, so nothing can be placed before it.
TEST_F(EightStoneWindowTest, NothingIsPlacedWhileAnAnswerMayStillCome) {
    // Toasts are turned on first, as the refusal of the second stone is noticed by its toast.
    ShowToasts();
    Open({{Black(1, 1), 9}, {Black(3, 2), 1}});
    for (int press = 0; press < 2; ++press) Row(Black(1, 1))->ClickListItem();
    // Eleven seconds without an answer don't free the way. A late answer names no stone in these
    // tests, so if Black(3, 2) had been sent meanwhile, it could be taken for the one that was
    // accepted.
    Pass(11);
    for (int press = 0; press < 2; ++press) Row(Black(3, 2))->ClickListItem();
    EXPECT_TRUE(HasToast("SYSTEM.ERROR.Awaited"));
    window->ListCon->AutoRelease();
    // This also covers AutoRelease above: Placed() fails on a request of another type, so a
    // release that had been sent would be noticed. The late answer then fills place 0 for the
    // first stone and leaves place 1 free.
    EXPECT_EQ(Placed(), (List<int>{Black(1, 1)}));
    Answer();
    EXPECT_EQ(Game().listEightStone_RegistData[0], Black(1, 1));
    EXPECT_EQ(Game().listEightStone_RegistData[1], 0);
}

TEST_F(EightStoneWindowTest, NothingIsJoinedWhileAnAnswerMayStillCome) {
    Game().money = 1'000'000;
    Open({{Black(1, 1), 9}, {Black(2, 3), 9}});
    window->ClickMainTab(ToInt(EightStoneUITab::Synthesis));
    Pass(0.2f);
    Control_EightStone_Synthesis& panel = *window->SynthesisCon;
    Sent().Clear();
    // Four stones make one joining. AddPageData puts in one at a time, so the same row is added
    // four times.
    const auto join = [&](int stone) {
        for (int i = 0; i < 4; ++i) panel.AddPageData(Row(stone));
        panel.StartSynthesis();
    };
    join(Black(1, 1));
    EXPECT_EQ(Sent<CP_EightStone_Combine>().EightStone_Info[0], Black(1, 1));
    Pass(11);
    // The second four stones stay on the panel although they can't be sent. That is why
    // StartSynthesis at the end sends Black(2, 3) without anything being added again.
    join(Black(2, 3));
    EXPECT_TRUE(Sent().Empty());
    SP_EightStone_Combine made;
    made.iResultStone[0] = Black(2, 1);
    Arrives(made);
    // The result has grade 2 and was made of stones of grade 1, so it counts as one rise. Compared
    // with the stones of grade 2 that are on the panel by now, it would wrongly count as the same
    // grade.
    EXPECT_EQ(panel.Outcome(), "등급 상승 1회 · 같은 등급 0회");
    Sent().Clear();
    panel.StartSynthesis();
    EXPECT_EQ(Sent<CP_EightStone_Combine>().EightStone_Info[0], Black(2, 3));
}

TEST_F(EightStoneWindowTest, BoardThatWasAppliedAfterJoiningStays) {
    Open({});
    // Going to the joining tab and back comes first, because that tab can show another board and
    // the window has to return from it.
    for (const auto tab : {EightStoneUITab::Synthesis, EightStoneUITab::Info}) {
        window->ClickMainTab(ToInt(tab));
        Pass(0.2f);
    }
    window->ResultCon->OnClickWhite();
    window->ResultCon->OnClickType();
    // This tab is already open. Pressing it again must not bring back the board from before the
    // joining, as the white one has been made to count since then.
    window->ClickMainTab(ToInt(EightStoneUITab::Info));
    EXPECT_EQ(Game().eightStone_SetType, StoneBoard::White);
}

TEST_F(EightStoneWindowTest, EffectsAreThoseOfTheBoardThatCounts) {
    // Both stones have the same place but differ in grade, 1 and 5, so the texts of the two boards
    // can't be equal. None of them needs to be held for that.
    Open({}, {{0, Black(1, 1)}, {8, White(5, 1)}});
    const std::string ofBlack = AdditionalEffects::DescribeEightStones();
    SP_EightStone_Set chosen;
    // Here the change of the board comes from the server and not from a button, and the
    // description has to follow it too.
    chosen.iEightStoneSet = StoneBoard::White;
    Arrives(chosen);
    EXPECT_NE(AdditionalEffects::DescribeEightStones(), ofBlack);
}

TEST_F(EightStoneWindowTest, BestOfEachDirectionFillTheBoard) {
    // At place 1 grade 5 beats the placed grade 1, so that one has to come off first. At place 2
    // grade 4 beats 3, whatever their counts are. At place 8 there is just a stone of grade 1,
    // which is better than none. The white stone of grade 5 isn't considered, since the black
    // board is being filled.
    Open({{Black(1, 1), 1}, {Black(5, 1), 1}, {Black(3, 2), 1}, {Black(4, 2), 2}, {Black(1, 8), 1}, {White(5, 3), 1}},
         {{0, Black(1, 1)}, {8, White(1, 1)}});
    // This starts a series of requests that goes on over time. Until it ends, the window ignores
    // the change of the tab and its own closing.
    window->ListCon->AutoEquiment();
    window->ClickMainTab(ToInt(EightStoneUITab::Synthesis));
    window->Close();
    EXPECT_EQ(window->Tab, EightStoneUITab::Info) << "nothing else works meanwhile";
    EXPECT_TRUE(window->Object().ActiveSelf());
    Pass(3);
    EXPECT_EQ(Released(), (List<int>{Black(1, 1)})) << "each waits for the answer to the one before";
    // The answers belong, in this order, to the release of Black(1, 1) and to placing Black(5, 1),
    // Black(4, 2) and Black(1, 8). The third is refused, so index 1 stays 0, but the series goes
    // on and still fills index 7. The white stone at index 8 isn't touched.
    for (int result : {SUCCESS, SUCCESS, ENUM_ALL_ERROR_FAILED, SUCCESS}) {
        Answer(result);
        Pass(1);
    }
    EXPECT_EQ(Placed(), (List<int>{Black(5, 1), Black(4, 2), Black(1, 8)}));
    EXPECT_EQ(Game().listEightStone_RegistData,
              (List<int>{Black(5, 1), 0, 0, 0, 0, 0, 0, Black(1, 8), White(1, 1), 0, 0, 0, 0, 0, 0, 0}));
    // The last answer has ended the series, so closing works again.
    window->Close();
    EXPECT_FALSE(window->Object().ActiveSelf());
}

TEST_F(EightStoneWindowTest, SpareStonesOfTheShownBoardAreJoined) {
    Game().money = 1'000'000;
    Open({{Black(1, 1), 4}, {Black(1, 2), 2}, {Black(2, 1), 9}, {Black(5, 1), 2}, {White(1, 1), 9}});
    window->ClickMainTab(ToInt(EightStoneUITab::Synthesis));
    Pass(0.2f);
    Control_EightStone_Synthesis& panel = *window->SynthesisCon;
    // Two of this stone are held, so one would be spare. It is left out because of its grade and
    // not because of its count.
    ASSERT_TRUE(Tap(&Row(Black(5, 1))->Object()));
    EXPECT_TRUE(panel.List_SynthesisMaterials().Empty()) << "the best can't be joined";
    panel.AutoAddPageData();
    // The spare stones are 4 - 1, 2 - 1 and 9 - 1, which makes 12. Four are joined at a time, so
    // there are three results.
    EXPECT_EQ(panel.Text_Count->GetText(), "x 3");
    EXPECT_EQ(panel.Text_HighCnt->GetText(), GameMain::GetTranslationFile("SYSTEM.BASIC.GRADE.MULTIPLY.2") + "2");
    EXPECT_EQ(panel.Text_Cost->GetText(), "8,000");
    EXPECT_EQ(panel.Image_Synthesis->SpriteName(), "UI_Btn2");
    Sent().Clear();
    ASSERT_TRUE(Tap(&panel.Button_Synthesis->Object()));
    const auto request = Sent<CP_EightStone_Combine>();
    // One stone of each kind stays. So three, one and eight stones are joined.
    EXPECT_EQ(request.EightStone_Info[0], Black(1, 1));
    // The stones lie in the request one after another: three of the first kind at 0 to 2, the
    // single one at 3 and the eight at 4 to 11. The groups of four may mix kinds of the same
    // grade, as the first one does. The 0 at 12 shows that nothing follows.
    EXPECT_EQ(request.EightStone_Info[3], Black(1, 2));
    EXPECT_EQ(request.EightStone_Info[11], Black(2, 1));
    EXPECT_EQ(request.EightStone_Info[12], 0);
    SP_EightStone_Combine answer;
    // The player had none of this stone before, so the answer has to create its entry and not just
    // raise a count.
    answer.iResultStone[0] = Black(2, 3);
    Arrives(answer);
    EXPECT_EQ(Game().dicEightStone_HoldData[Black(2, 3)]->iESCnt, 1);

    panel.OnClickWhite();
    EXPECT_EQ(Listed(), List<int>{White(1, 1)});
    // A stone that is put on the panel is taken from the held ones at once, so 9 becomes 8.
    // Leaving the tab without joining gives it back, and the count is 9 again.
    panel.AddPageData(Row(White(1, 1)));
    EXPECT_EQ(Game().dicEightStone_HoldData[White(1, 1)]->iESCnt, 8);
    window->ClickMainTab(ToInt(EightStoneUITab::Info));
    EXPECT_EQ(Game().dicEightStone_HoldData[White(1, 1)]->iESCnt, 9);
}

TEST_F(EightStoneWindowTest, GiftIsAskedForOnceItIsEarned) {
    using enum Control_SynthesisBouns::Gift;
    Open({});
    window->ClickMainTab(ToInt(EightStoneUITab::Synthesis));
    SP_SYNTHESIS_FULLSTACK_COUNT counts;
    counts.i32Type = ToInt(RewardType::ZodiacStone);
    // Both gifts need ten. Twelve is shown as "10/10" with a full bar, so the surplus isn't
    // displayed, while nine of ten fills 0.9 of the other bar.
    counts.i32Count[Small] = 12;
    counts.i32Count[Big] = 9;
    counts.i32TradeCount[Small] = counts.i32TradeCount[Big] = 10;
    Arrives(counts);
    Control_SynthesisBouns& gifts = *window->SynthesisCon->Control_SynthesisBouns;
    EXPECT_TRUE(IsShown(Ref<SceneObject>(&gifts.Object())));
    EXPECT_EQ(gifts.Text_Grade4_CurSynthesisCnt->GetText(), "10/10");
    EXPECT_EQ(gifts.Image_Grade_4->FillAmount(), 1);
    EXPECT_FLOAT_EQ(gifts.Image_Grade_5->FillAmount(), 0.9f);
    EXPECT_NE(gifts.Image_Receive[0]->SpriteName(), gifts.Image_Receive[1]->SpriteName()) << "only one is earned";
    Sent().Clear();
    ShowToasts();
    // A gift that isn't earned is refused by the window itself, with a toast and without a
    // request. The check that nothing was sent comes before the earned one is asked for.
    gifts.OnClickRequest_Reward(Big);
    EXPECT_TRUE(HasToast("UI.SYNTHESISBONUS_ERROR"));
    EXPECT_TRUE(Sent().Empty());
    gifts.OnClickRequest_Reward(Small);
    const auto request = Sent<CP_SYNTHESIS_FULLSTACK_REQUSET>();
    EXPECT_EQ(request.i32RewardType, ToInt(RewardType::ZodiacStone));
    EXPECT_EQ(request.i32RewardGrade, Small);
}

TEST_F(EightStoneWindowTest, TheOpenTabIsNotPressedAgain) {
    Open({{Black(1, 1), 1}, {Black(4, 1), 1}});
    const auto& tabs = window->Button_MainTab;
    // Whether a tab can be pressed is read from its image, which stops taking touches while its
    // tab is open. The two tabs have to swap this at each change.
    const auto canPress = [&](EightStoneUITab tab) { return tabs[ToInt(tab)]->GetComponent<Image>()->TakesTouches; };
    using enum EightStoneUITab;
    ASSERT_TRUE(Tap(&tabs[ToInt(Synthesis)]->Object()));
    EXPECT_TRUE(!canPress(Synthesis) && canPress(Info));
    ASSERT_TRUE(Tap(&tabs[ToInt(Info)]->Object()));
    EXPECT_TRUE(canPress(Synthesis) && !canPress(Info));
    Pass(0.2f);
    EXPECT_TRUE(IsShown(Row(Black(4, 1))->Icon->ClassAniController)) << "the background of good stones moves";
    EXPECT_FALSE(IsShown(Row(Black(1, 1))->Icon->ClassAniController));
    window->ListCon->AutoEquiment();
    // Click() calls the button directly and doesn't depend on touches. The filling still waits for
    // an answer about Black(4, 1), so the press must change neither the tab nor which of the
    // buttons can be pressed.
    tabs[ToInt(Synthesis)]->Click();
    EXPECT_TRUE(canPress(Synthesis)) << "the press was ignored, as a board is being filled";
}
