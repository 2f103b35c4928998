// Guardians that were drawn wait for a decision: the player keeps them, or draws again.
#include "ui/growth/GuardiansFixture.h"

#include "engine/ui/Button.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextData_Define.h"
#include "ui/draws/ConfirmCon.h"
#include "ui/draws/ListItem_Redraw.h"
#include "ui/draws/RedrawPanel.h"
#include "ui/draws/UICon_Confirm_EntireRegist.h"
#include "ui/growth/synthesis/Control_SynthesisBouns.h"

using SpiritRedrawTest = GuardiansFixture;

// Packets are filled here by hand and passed to Arrives in place of a server's answer, and what
// the window then shows is checked. Numbers such as First are the server's own for a result and
// say nothing about its place in a list, so an answer finds its row by iRedrawIndex.
TEST_F(SpiritRedrawTest, GuardianIsKeptOrDrawnAgain) {
    const auto window = OpenGuardiansAt(SuhoUITab::Retry);
    // Three results of draws, by the numbers that the server gives them.
    constexpr int First = 7, Second = 8, Behind = 9;
    SP_REDRAWLIST list;
    list.iType = ToInt(ConfirmType::Sinsu);
    // An hour ahead in seconds, so that none of these results has run out while the test looks at
    // them.
    const int soon = static_cast<int>(Game().GetTImestampNowRealTime()) + 3600;
    list.stRedrawList[0] = {.iIndex = First, .iGrade = 4, .iItemIndex = Haetae, .iDrawCount = 2, .iTimestamp = soon};
    list.stRedrawList[1] = {.iIndex = Second, .iGrade = 5, .iItemIndex = Phoenix, .iTimestamp = soon};
    // The empty place before it hides nobody, or he could never be kept.
    list.stRedrawList[3] = {.iIndex = Behind, .iGrade = 5, .iItemIndex = WhiteTiger, .iTimestamp = soon};
    Arrives(list);
    Control_SuhoRedraw& panel = *window->Control_SuhoRedraw;
    // Places 0, 1 and 3 are filled and place 2 is left empty, so three rows mean that the gap was
    // skipped and the reading went on behind it.
    ASSERT_EQ(panel.list_Redraw.Count(), 3);
    EXPECT_EQ(panel.list_Redraw[0]->Text_Name->GetText(), "해태");
    EXPECT_EQ(panel.list_Redraw[0]->Text_RedrawGoods->GetText(), "30");

    // The answer carries neither a grade nor a count of draws. The count of 3 checked below is
    // therefore the client's own sum, the 2 from the list and this draw.
    SP_REDRAW changed;
    changed.iActionType = RedrawAnswer::Change;
    changed.iType = ToInt(ConfirmType::Sinsu);
    changed.iRedrawIndex = First;
    changed.iItemIndex = Fox;
    Arrives(changed);
    constexpr int FourthGrade = 3; // a tab, after those of all grades, of the sixth and of the fifth
    panel.ClickGradeTab(FourthGrade);
    EXPECT_EQ(panel.list_Redraw[0]->Text_Name->GetText(), "불여우");
    EXPECT_EQ(panel.list_Redraw[0]->Info.iDrawCount, 3);
    // The other two results are of grade 5, so this tab needs one row. A row that isn't needed is
    // hidden and stays in the list, which is why index 1 can still be read.
    EXPECT_FALSE(IsShown(panel.list_Redraw[1]));
}

TEST_F(SpiritRedrawTest, OneOfThemCanBeShownAlone) {
    const auto window = OpenGuardiansAt(SuhoUITab::Retry);
    constexpr int First = 7, Changed = 8;
    const int soon = static_cast<int>(Game().GetTImestampNowRealTime()) + 3600;
    SP_REDRAWLIST list;
    list.iType = ToInt(ConfirmType::Sinsu);
    list.stRedrawList[0] = {.iIndex = First, .iGrade = 4, .iItemIndex = Haetae, .iDrawCount = 2, .iTimestamp = soon};
    // Five draws are the limit here, while the two of the first result leave its button usable.
    list.stRedrawList[1] = {.iIndex = Changed, .iGrade = 5, .iItemIndex = Phoenix, .iDrawCount = 5, .iTimestamp = soon};
    Arrives(list);
    const auto panel = window->Control_SuhoRedraw->Object().GetComponentInChildren<ConfirmCon>(true);
    ASSERT_TRUE(panel);
    panel->UpdateUI(First, ConfirmType::Sinsu);
    EXPECT_TRUE(IsShown(panel->InnerCon) && !IsShown(panel->NoneList));
    EXPECT_EQ(panel->Text_Name->GetText(), "해태");
    EXPECT_EQ(panel->Text_RedrawGoods->GetText(), "30");
    EXPECT_TRUE(panel->Button_Redraw->Interactable());
    panel->UpdateUI(Changed, ConfirmType::Sinsu);
    EXPECT_FALSE(panel->Button_Redraw->Interactable()) << "it was changed as often as possible";
    // Null is a valid argument and means that there is nothing to decide: the details give way to
    // the notice of an empty list.
    panel->SetInfo(nullptr, ConfirmType::Sinsu);
    EXPECT_TRUE(!IsShown(panel->InnerCon) && IsShown(panel->NoneList));
}

TEST_F(SpiritRedrawTest, SeveralAreKeptOneAfterTheOther) {
    const auto window = OpenGuardiansAt(SuhoUITab::Retry);
    constexpr int First = 7;
    SP_REDRAWLIST list;
    list.iType = ToInt(ConfirmType::Sinsu);
    for (int i = 0; i < 3; ++i) list.stRedrawList[i] = {.iIndex = First + i, .iGrade = 4, .iItemIndex = Haetae};
    Arrives(list);
    Control_SuhoRedraw& panel = *window->Control_SuhoRedraw;
    // The ASSERT_TRUE inside leaves only this lambda when it fails, not the whole test. It's there
    // because the question is used right after it.
    const auto keepAll = [&] {
        panel.ClickSelectAll();
        panel.ClickBulkConfirm();
        App::RunFrames(4);
        const auto question = manager->Find<UICon_Confirm_EntireRegist>(enum_UICon::UICon_Confirm_EntireRegist);
        ASSERT_TRUE(question && IsShown(question));
        question->Click_RightBtn();
        // Three are selected, but one request goes out, since each of the others waits for the
        // answer to the one before. The block stays up meanwhile.
        EXPECT_EQ(Sent<CP_REDRAW>().iRedrawUnique, First);
        EXPECT_TRUE(IsShown(panel.Img_Block));
    };
    keepAll();
    Requests::EndAll(RequestEnd::Refused); // the server's refusal doesn't say which request it is about
    EXPECT_FALSE(IsShown(panel.Img_Block));
    // The refusal has also dropped the results that were still waiting, so this run begins with
    // First again and not with the second.
    keepAll();
    SP_REDRAW answer;
    answer.iType = ToInt(ConfirmType::Sinsu);
    answer.iRedrawIndex = First;
    Arrives(answer);
    // The request of keepAll isn't among the three, because it was already taken out when it was
    // read there.
    ASSERT_EQ(Sent().Count(), 3) << "the list, what counts towards a gift, and the next one";
    EXPECT_EQ(SentAt<CP_REDRAW>(2).iRedrawUnique, First + 1);
    // Without this the three requests above would still be there, and the check after the refusal
    // would fail.
    Sent().Clear();
    answer.iResult = ENUM_ALL_ERROR_FAILED;
    Arrives(answer);
    EXPECT_TRUE(Sent().Empty()) << "a refusal ends it";
    EXPECT_FALSE(IsShown(panel.Img_Block));
}

TEST_F(SpiritRedrawTest, GuardiansThatAreKeptAsDrawnLeadToGifts) {
    using enum Control_SynthesisBouns::Gift;
    constexpr auto Confirmed = static_cast<int>(RewardType::Suho_Confirmed);
    const auto window = OpenGuardians();
    window->ClickMainTab(ToInt(SuhoUITab::Retry));
    // Opening the tab sends requests of its own. They are ended and cleared, so that the two
    // counted below come from the answer alone.
    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();
    SP_REDRAW kept;
    // iActionType stays at its default, which stands for keeping the result as it was drawn. Only
    // that leads to the count being asked for.
    kept.iType = ToInt(ConfirmType::Sinsu);
    Arrives(kept);
    // One fewer than when several are kept in a row, as no next result is waiting: the list and
    // then the count.
    ASSERT_EQ(Sent().Count(), 2);
    EXPECT_EQ(SentAt<CP_SYNTHESIS_FULLSTACK_COUNT>(1).i32Type, Confirmed) << "it counts at once";
    Sent().Clear();

    SP_SYNTHESIS_FULLSTACK_COUNT counts;
    counts.i32Type = Confirmed;
    counts.i32Count[Big] = 10;
    for (int i = 0; i < 3; ++i) counts.i32TradeCount[i] = 10;
    // A gift that the define table doesn't name isn't offered.
    TextDataHolder::GetTextData_Define().m_dicTextData_Define.Remove("SuhoFullStack_ItemIndex_Low");
    Arrives(counts);
    Control_SynthesisBouns& gifts = *window->ConfirmedGifts;
    EXPECT_FALSE(IsShown(gifts.ListItemGrade_Low));
    EXPECT_TRUE(IsShown(gifts.ListItemGrade_High));

    // Nothing may still be waiting for an answer when the gift is asked for.
    Requests::EndAll(RequestEnd::Answered);
    // The refusal comes first on purpose: the second round can only send its request if a refused
    // gift can be asked for again.
    for (int result : {ENUM_ALL_ERROR_FAILED, SUCCESS}) {
        gifts.OnClickRequest_Reward(Big);
        EXPECT_EQ(Sent<CP_SYNTHESIS_FULLSTACK_REQUSET>().i32RewardGrade, Big);
        SP_SYNTHESIS_FULLSTACK_REQUSET answer;
        answer.i32Result = result;
        answer.i32Type = Confirmed;
        Arrives(answer);
    }
}
