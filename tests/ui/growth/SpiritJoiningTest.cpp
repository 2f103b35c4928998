// How copies of guardians and transforms are joined into better ones.
#include "ui/growth/GuardiansFixture.h"

#include "engine/ui/Button.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/ResultCodes.h"
#include "ui/growth/synthesis/ListItem_Synthesis.h"

namespace {
class SpiritJoiningTest : public GuardiansFixture {
protected:
    // The server says that the player has so many copies now. It counts those that he has laid on a page, too.
    static void Counted(int type, int index, int count) {
        // The type has to be set along with the number, because a guardian and a transform can
        // share one.
        SP_SinSu news;
        news.iType = type;
        news.iSinsuIndex = index;
        news.iCount = count;
        Arrives(news);
    }
};
} // namespace

// A joining takes four copies, and one copy of each guardian must stay. Three spare dogs and one
// of two spare magpies fill a single page. The hares have only three to spare, and the blue
// dragons are left alone despite their nine copies.
TEST_F(SpiritJoiningTest, SpareGuardiansOfAGradeAreJoined) {
    Hold(Dog, 4);
    Hold(Magpie, 3);
    Hold(Hare, 4);
    Hold(BlueDragon, 9);
    const auto window = OpenGuardiansAt(SuhoUITab::Synthesis);
    SuhoSynthesisCon& panel = *window->SuhoSynthesisCon;
    ASSERT_TRUE(Press(*window->Control_SuhoInfo_Combine, Hare));
    EXPECT_EQ(Held(Hare), 3);
    // Filling automatically first gives back what was laid by hand, so the hare's count returns
    // from 3 to 4.
    panel.AutoAddPageData();
    EXPECT_EQ(panel.Text_Count->GetText(), "x 1") << "three of the second grade are too few, the best stay";
    EXPECT_EQ(panel.Text_Cost->GetText(), "2,000");
    EXPECT_EQ(panel.Text_AwakenPoint->GetText(), "+5");
    EXPECT_EQ(Held(Hare), 4);
    // A second call right after the first must be turned down, with a toast about the waiting
    // time.
    panel.AutoAddPageData();
    EXPECT_TRUE(HasToast("자동합성 쿨타임 중입니다."));

    ASSERT_TRUE(Tap(&panel.Button_Synthesis->Object()));
    const auto request = Sent<CP_SinSu_Combine>();
    EXPECT_EQ(request.iType, SpiritKind::Guardian);
    // Five places are compared to show where the page ends: four are filled, and the fifth is 0.
    EXPECT_EQ(std::vector(request.SinSu_Index.begin(), request.SinSu_Index.begin() + 5),
              (std::vector{Dog, Dog, Dog, Magpie, 0}));
    SP_SinSu_Combine answer;
    answer.iType = SpiritKind::Guardian;
    // One answer carries both cases. The pig is added to the player's guardians at once, while
    // Haetae must not appear among them yet.
    answer.iResultSinSu[0] = Pig;
    answer.iResultSinSu[1] = Haetae;
    Arrives(answer);
    EXPECT_EQ(Held(Pig), 1);
    EXPECT_FALSE(Game().dicSinSu_HoldData.Contains(Haetae)) << "it can be drawn again first";
}

TEST_F(SpiritJoiningTest, ThoseOfFeastsAreOnlyLaidByHand) {
    Hold(FeastTiger, 9);
    const auto window = OpenGuardiansAt(SuhoUITab::Synthesis);
    ASSERT_TRUE(Press(*window->Control_SuhoInfo_Combine, FeastTiger));
    EXPECT_EQ(Held(FeastTiger), 8);
    // The copy laid by hand goes back and none is taken in its place, so the count is 9 again and
    // not lower.
    window->SuhoSynthesisCon->AutoAddPageData();
    EXPECT_EQ(Held(FeastTiger), 9);
}

TEST_F(SpiritJoiningTest, GapsOfAPageTakeItsGradeOnly) {
    Hold(Dog, 4);
    Hold(Hare, 4);
    SuhoSynthesisCon& panel = *OpenGuardiansAt(SuhoUITab::Synthesis)->SuhoSynthesisCon;
    for (int i = 0; i < 3; ++i) panel.AddPageData(Dog);
    // One dog is left in the third seat, and it still fixes the grade of the page although the
    // first two seats are empty.
    for (int seat : {0, 1}) panel.DeletePageData(seat);
    panel.AddPageData(Hare);
    EXPECT_EQ(Held(Hare), 4) << "it has no neighbour there";
    panel.AddPageData(Dog);
    EXPECT_EQ(panel.Laid(Dog), 2);
}

TEST_F(SpiritJoiningTest, LastCopyStaysAndMaterialGoesBack) {
    Hold(Dog, 2);
    const auto window = OpenGuardiansAt(SuhoUITab::Synthesis);
    SuhoSynthesisCon& panel = *window->SuhoSynthesisCon;
    ASSERT_TRUE(Press(*window->Control_SuhoInfo_Combine, Dog));
    // The press has laid one of two copies. This call must be refused because the last one has to
    // stay, so the page still holds one.
    panel.AddPageData(Dog);
    EXPECT_EQ(panel.List_SynthesisMaterials().Count(), 1);
    EXPECT_EQ(Held(Dog), 1);
    EXPECT_TRUE(Listed(*window->Control_SuhoInfo_Combine).empty());
    // A tap on a filled seat takes the copy back from the page.
    ASSERT_TRUE(Tap(&panel.listItem_Synthesis[0]->Object()));
    EXPECT_EQ(Held(Dog), 2);
    panel.AddPageData(Dog);
    // Leaving the tab has to empty the page as well, or the laid copy would be missing from the
    // count.
    window->ClickMainTab(ToInt(SuhoUITab::Info));
    EXPECT_EQ(Held(Dog), 2);
}

TEST_F(SpiritJoiningTest, GiftsAddToWhatLiesReady) {
    static_assert(Dog == Wanderer); // both have the same number, so only the type tells them apart
    Hold(Dog, 5);
    HoldForm(Wanderer, 5);
    const auto guardians = OpenGuardiansAt(SuhoUITab::Synthesis);
    for (int i = 0; i < 4; ++i) guardians->SuhoSynthesisCon->AddPageData(Dog);
    EXPECT_TRUE(Listed(*guardians->Control_SuhoInfo_Combine).empty());
    // The count of 6 includes the four on the page, so 6 - 4 = 2 are free. One of them has to
    // stay, and the dog is listed again for the other.
    Counted(SpiritKind::Guardian, Dog, 6);
    EXPECT_EQ(Held(Dog), 2);
    EXPECT_EQ(Listed(*guardians->Control_SuhoInfo_Combine), std::vector{Dog}) << "one more can be laid";
    // Giving the four back must lead to the server's number exactly: 2 + 4 = 6.
    guardians->SuhoSynthesisCon->PageReset();
    EXPECT_EQ(Held(Dog), 6);

    const auto transforms = OpenTransforms();
    transforms->ClickMainTab(ToInt(TransformUITab::Synthesis));
    for (int i = 0; i < 4; ++i) transforms->TransformSynthesisCon->AddPageData(Wanderer);
    Counted(SpiritKind::Transform, Wanderer, 6);
    EXPECT_EQ(Game().dicTransform_HoldData[Wanderer]->iTransform_Cnt, 2);
}

TEST_F(SpiritJoiningTest, WhatARefusalLeavesGoesBack) {
    HoldForm(Wanderer, 45); // ten joinings take forty of them, another one takes four
    Game().money = 1'000'000;
    const auto window = OpenTransforms();
    window->ClickMainTab(ToInt(TransformUITab::Synthesis));
    TransformSynthesisCon& panel = *window->TransformSynthesisCon;
    // One of the 45 has to stay, which leaves 44 for eleven joinings. A request holds at most ten
    // of them, so they are split into two requests of 40 and 4 copies.
    panel.AutoAddPageData();
    EXPECT_EQ(panel.LeftSynthesisPage(), 2);
    // Requests still open from the opening of the window are ended, and the record is cleared, so
    // that only the joining's own request is looked at.
    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();
    panel.StartSynthesis();
    EXPECT_EQ(Sent<CP_SinSu_Combine>().SinSu_Index[39], Wanderer);
    // One request is under way and one is left. GetInitSynthesisPage still tells how many there
    // were at the start.
    EXPECT_EQ(panel.LeftSynthesisPage(), 1);
    EXPECT_EQ(panel.GetInitSynthesisPage(), 2);
    SP_SinSu_Combine refusal;
    refusal.iType = SpiritKind::Transform;
    refusal.iResult = ENUM_ALL_ERROR_FAILED;
    // The refusal returns the 40 that were sent and also the 4 that weren't yet, so all 45 are
    // back and no page is left to go on with.
    Arrives(refusal);
    EXPECT_EQ(Game().dicTransform_HoldData[Wanderer]->iTransform_Cnt, 45);
    EXPECT_FALSE(panel.CheckListCnt());
}

TEST_F(SpiritJoiningTest, ARefusalAddsNothingToANewerCount) {
    Hold(Dog, 5);
    SuhoSynthesisCon& panel = *OpenGuardiansAt(SuhoUITab::Synthesis)->SuhoSynthesisCon;
    for (int i = 0; i < PageData::Seats; ++i) panel.AddPageData(Dog);
    panel.StartSynthesis();
    // This count arrives between the request and its refusal, and it already includes the four
    // copies under way. Adding them once more would make it 10.
    Counted(SpiritKind::Guardian, Dog, 6);
    SP_SinSu_Combine refusal;
    refusal.iType = SpiritKind::Guardian;
    refusal.iResult = ENUM_ALL_ERROR_FAILED;
    Arrives(refusal);
    EXPECT_EQ(Held(Dog), 6);
}
