// The older windows of divine beasts.
#include "ui/older/OlderGuardiansFixture.h"

#include "engine/TextTools.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/guardians/SinSuCollections.h"
#include "ui/older/guardians/SinSuUIContainer.h"
#include "ui/older/synthesis/RandomResultUIContainer.h"

using OlderGuardiansTest = OlderGuardiansFixture;

static constexpr int Talisman = 4019; // the item that calls divine beasts

// Hare comes before Dog although there are fewer of it, so the number of copies doesn't decide the
// order.
TEST_F(OlderGuardiansTest, ListShowsTheOwnOnesFirstAndWhatTheyCanDo) {
    Hold(Dog, 3);
    Hold(Hare);
    Open();
    const std::vector<int> all = Shown();
    ASSERT_GT(all.size(), 4u);
    EXPECT_EQ(std::vector(all.begin(), all.begin() + 2), (std::vector{Hare, Dog}));
    EXPECT_EQ(window->iClickedSinSuID, Hare);
    // One copy is kept and the others are to spare: 3 - 1 = 2. A single copy leaves nothing to
    // spare, so Hare's row has no text.
    EXPECT_EQ(RowOf(Dog).Text_Cnt->GetText(), "여분 2");
    EXPECT_FALSE(IsShown(RowOf(Hare).Text_Cnt));
    EXPECT_EQ(window->Text_SinSeongEff->GetText(), "-");
    EXPECT_TRUE(IsShown(RowOf(Crane).Image_InActive));
    // A beast that isn't owned can be looked at but not called.
    RowOf(Crane).ClickListItem();
    EXPECT_FALSE(window->Button_Type1_Summon->TakesTouches);

    window->ClickInnerTab(ToInt(SinSuClass::Normal));
    App::RunFrames(2);
    EXPECT_EQ(Shown()[0], Dog);
    for (int index : Shown()) EXPECT_EQ(Spirits::Guardians().Find(index)->Grade, 1) << index;
    // The button takes touches even without a talisman. The tap then ends in a toast, and no
    // request is sent.
    ASSERT_TRUE(Tap(&window->Button_Type1_Summon->Object()));
    EXPECT_TRUE(HasToast("SYSTEM.SINSU_SUMMON_ITEM_ERROR"));
    Own(Talisman);
    // The window counts talismans when it is told that the items have changed.
    root->AllItemUpdate();
    EXPECT_EQ(window->Text_SinSuBuJeogCnt->GetText(), "1");
    ASSERT_TRUE(Tap(&window->Button_Type1_Summon->Object()));
    EXPECT_EQ(Sent<CP_SinSu_Summon>().iSinsuIndex, Dog);

    // Opening for a certain beast also turns to the tab of its class. A number that no table knows
    // leaves the window hidden.
    Open(Tortoise);
    EXPECT_EQ(window->CurSinSuClass, SinSuClass::Legend);
    EXPECT_EQ(window->iClickedSinSuID, Tortoise);
    Open(InNoTable);
    EXPECT_FALSE(IsShown(window));
}

TEST_F(OlderGuardiansTest, ListMarksWhoIsCalledNow) {
    Hold(Dog, 2);
    Hold(Hare);
    Summoned(Dog);
    Open();
    RowOf(Dog).ClickListItem();
    const auto isMarked = [&](int guardian) { return IsShown(RowOf(guardian).SinSuIcon->InUse); };
    EXPECT_TRUE(isMarked(Dog));
    // The mark moves while the window stays open, and the player's choice doesn't follow it.
    Summoned(Hare);
    EXPECT_FALSE(isMarked(Dog));
    EXPECT_TRUE(isMarked(Hare));
    EXPECT_EQ(window->iClickedSinSuID, Dog) << "the choice stays";
    Summoned(Dog);
    // Dog is called again first, so the missing mark is due to the tab and not to Hare's being the
    // one in use.
    window->ClickMainTab(ToInt(SinSuMainTab::Combine));
    EXPECT_FALSE(isMarked(Dog)) << "only its other copies are joined";
}

TEST_F(OlderGuardiansTest, FourOfAGradeAreJoined) {
    Hold(Dog, 3);
    Hold(Magpie, 4);
    // There are plenty of Hares, so only their grade can be what keeps them out.
    Hold(Hare, 9);
    Open();
    window->ClickMainTab(ToInt(SinSuMainTab::Combine));
    SinSuCombineCon& panel = *window->SinSuCombineCon;
    // Three Dogs leave two to spare. Once both are in, the row goes, and the third copy can't be
    // added by a direct call either.
    for (int i = 0; i < 2; ++i) RowOf(Dog).ClickListItem();
    EXPECT_EQ(Shown(), (std::vector{Hare, Magpie})) << "there is no other to spare";
    panel.AddCombineList(Dog);
    EXPECT_TRUE(HasToast("SYSTEM.ERROR.CANT_REGISTER"));
    RowOf(Hare).ClickListItem();
    EXPECT_TRUE(HasToast("UI.SINSU.COMBINE_REGIST.RANK_ERROR"));
    // A click on a filled place takes the beast out, so Dog has one to spare again and returns to
    // the list.
    panel.ListItem_SinSuCombine[0]->ClickListItem();
    EXPECT_EQ(panel.GetRemainMaterialCnt(), 1);
    EXPECT_EQ(Shown(), (std::vector{Hare, Magpie, Dog}));

    // The Dog still in the panel is kept, and places are filled up to a whole group of four: two
    // Dogs and two Magpies, as the request below shows.
    panel.ClickAutoRegist();
    EXPECT_EQ(panel.GetRemainMaterialCnt(), 4) << "of the first grade";
    EXPECT_EQ(panel.Text_Cost->GetText(), "2,000");
    // One coin less than the price brings the dialog instead of a request. Exactly the price is
    // enough.
    Game().money = 1999;
    panel.ClickCombine();
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(IsShown(root->ConfirmManager_));
    root->ConfirmManager_->Object().SetActive(false);
    Game().money = 2000;
    panel.ClickCombine();
    const auto request = Sent<CP_SinSu_Combine>();
    // Places that aren't used stay 0, so the first 0 ends the list.
    EXPECT_EQ(std::vector(request.SinSu_Index.begin(), request.SinSu_Index.begin() + 5),
              (std::vector{Dog, Dog, Magpie, Magpie, 0}));

    SP_SinSu_Combine answer;
    answer.iType = SpiritKind::Guardian;
    answer.iResultSinSu[0] = Pig;
    Arrives(answer);
    // What was sent is taken off on the answer: 3 - 2 = 1 Dog and 4 - 2 = 2 Magpies. Pig is new
    // and starts at 1.
    EXPECT_EQ(Game().dicSinSu_HoldData[Dog]->iSinSu_Cnt, 1);
    EXPECT_EQ(Game().dicSinSu_HoldData[Magpie]->iSinSu_Cnt, 2);
    EXPECT_EQ(Game().dicSinSu_HoldData[Pig]->iSinSu_Cnt, 1);
    // The panel is empty again, so there is nothing to join.
    EXPECT_FALSE(panel.Button_CombineTry->TakesTouches);
}

TEST_F(OlderGuardiansTest, OnlyBeastsThatWaitToBeKeptHaveADot) {
    constexpr int Kept = Crane, Waits = Haetae;
    root->BadgeManager_ = SceneObject::Create("Dots")->AddComponent<BadgeManager>();
    root->RandomResultUIContainer_ = Templates::Make<RandomResultUIContainer>("RandomResultUIContainer", canvas);
    // Four of the five are to spare, just enough for one group.
    Hold(Dog, 5);
    Open();
    window->ClickMainTab(ToInt(SinSuMainTab::Confirmation)); // he looks at this tab before the new beasts come
    window->ClickMainTab(ToInt(SinSuMainTab::Combine));
    window->SinSuCombineCon->ClickAutoRegist();
    window->SinSuCombineCon->ClickCombine();
    SP_SinSu_Combine answer;
    answer.iType = SpiritKind::Guardian;
    // One answer brings both kinds, so the dot's list has to pick out the one that waits.
    answer.iResultSinSu[0] = Kept;
    answer.iResultSinSu[1] = Waits;
    Arrives(answer);
    window->Close();
    EXPECT_EQ(root->BadgeManager_->list_Badge_SinSuRedrawID, (List<int>{Waits}));
    Open();
    EXPECT_TRUE(IsShown(window->Image_Badge_ConfirmationTab));
}

// Of 49 Dogs 48 are to spare, which makes twelve groups of four. A request carries at most 40, so
// 8 stay in the panel until the server has answered.
TEST_F(OlderGuardiansTest, BatchesTakeFortyAtMost) {
    Hold(Dog, 49);
    Open();
    window->ClickMainTab(ToInt(SinSuMainTab::Combine));
    // This runs twice, once for a refusal and once for an answer. The second run only works if the
    // refusal has given everything back.
    const auto join = [&] {
        window->SinSuCombineCon->ClickAutoRegist();
        EXPECT_EQ(window->SinSuCombineCon->GetRemainMaterialCnt(), 48);
        window->SinSuCombineCon->ClickCombine();
        EXPECT_EQ(window->SinSuCombineCon->GetRemainMaterialCnt(), 8);
        Sent().Clear();
    };
    join();
    Requests::EndAll(RequestEnd::Refused); // the server's refusal doesn't say which request it is about
    // A refusal drops the 8 that were still waiting along with the 40 that were sent.
    EXPECT_EQ(window->SinSuCombineCon->GetRemainMaterialCnt(), 0);
    EXPECT_EQ(RowOf(Dog).Text_Cnt->GetText(), "여분 48") << "all are back";
    join();
    SP_SinSu_Combine answer;
    answer.iType = SpiritKind::Guardian;
    Arrives(answer);
    EXPECT_EQ(window->SinSuCombineCon->GetRemainMaterialCnt(), 0) << "the rest follows";
    // The answer makes the panel send the other 8 by itself. They fill the places 0 to 7, so place
    // 8 is still 0.
    EXPECT_EQ(Sent<CP_SinSu_Combine>().SinSu_Index[8], 0);
}

TEST_F(OlderGuardiansTest, WhatWasJoinedCountsEvenIfTheWindowIsClosed) {
    Hold(Dog, 5);
    Open();
    window->ClickMainTab(ToInt(SinSuMainTab::Combine));
    window->SinSuCombineCon->ClickAutoRegist();
    window->SinSuCombineCon->ClickCombine();
    // The window closes while the request is under way, and the frames let that take effect before
    // the answer comes. The counts must change all the same: 5 - 4 = 1 Dog and one new Pig.
    window->Close();
    App::RunFrames(2);
    SP_SinSu_Combine answer;
    answer.iType = SpiritKind::Guardian;
    answer.iResultSinSu[0] = Pig;
    Arrives(answer);
    EXPECT_EQ(Game().dicSinSu_HoldData[Dog]->iSinSu_Cnt, 1);
    // Pig has to be there before its count is read.
    ASSERT_TRUE(Game().dicSinSu_HoldData.Contains(Pig));
    EXPECT_EQ(Game().dicSinSu_HoldData[Pig]->iSinSu_Cnt, 1);
}

TEST_F(OlderGuardiansTest, PlacesCallBeasts) {
    constexpr int Last = 8; // the last place
    Hold(Dog);
    Open();
    window->ClickQuickRegist();
    // Until the server has told the places, the button opens nothing. Even an answer with empty
    // places is enough.
    EXPECT_FALSE(IsShown(window->QuickRegistCon_)) << "the places aren't known yet";
    SP_SinSu_QuickSlot slots;
    Arrives(slots);
    window->ClickQuickRegist();
    App::RunFrames(2);
    ASSERT_TRUE(Tap(&window->QuickRegistCon_->ListItem_SinSuQuick[Last]->Object()));
    // Requests count the places from 1, so index 8 goes out as 9. The list in the answer begins at
    // 0 again.
    EXPECT_EQ(Sent<CP_SinSu_QuickSlot>().iSlotIndex, Last + 1);
    slots.iQuickSinsuList[Last] = Dog;
    Arrives(slots);
    EXPECT_TRUE(IsShown(window->QuickRegistCon_->ListItem_SinSuQuick[Last]->SinSuIcon));

    window->Close();
    // This is another window over the same places, so it must know what the server told while the
    // first one was open.
    const auto quick = Templates::Make<SinSuQuickUIContainer>("SinSuQuickUIContainer", canvas);
    quick->Open();
    Own(Talisman);
    App::RunFrames(2);
    // A tap on an empty place sends nothing, although there is a talisman to call with.
    ASSERT_TRUE(Tap(&quick->ListItem_SinSuQuick[0]->Object()));
    EXPECT_TRUE(Sent().Empty());
    ASSERT_TRUE(Tap(&quick->ListItem_SinSuQuick[Last]->Object()));
    EXPECT_EQ(Sent<CP_SinSu_Summon>().iSinsuIndex, Dog);
}

TEST_F(OlderGuardiansTest, CollectionsTellWhatIsMissing) {
    Hold(Dog);
    Hold(Hare);
    Hold(Pig);
    Game().listSinSu_SuJibAttain = {2}; // the second collection is complete
    Open();
    window->ClickMainTab(ToInt(SinSuMainTab::Collection));
    SinSuSuJibContainer& panel = *window->SinSuSuJibContainer;
    EXPECT_FALSE(IsShown(panel.ListItem_SinSuSuJib[0]->Image_Complete));
    // The first collection has one beast that is owned and one that is missing, and only the
    // missing one is greyed out.
    EXPECT_FALSE(IsShown(panel.ListItem_SinSuSuJib[0]->SinSuSuJibCon[0]->Image_InActive));
    EXPECT_TRUE(IsShown(panel.ListItem_SinSuSuJib[0]->SinSuSuJibCon[1]->Image_InActive));
    EXPECT_TRUE(IsShown(panel.ListItem_SinSuSuJib[1]->Image_Complete));
    EXPECT_TRUE(panel.Text_Achive->GetText().starts_with("1 / "));
    EXPECT_TRUE(Contains(panel.Text_SuJibEff->GetText(), "+ 6\n"));
    window->ClickInnerTab(ToInt(SinSuClass::Middle));
    // Under this class the complete collection moves up to the first row, and rows that are left
    // over are hidden.
    EXPECT_TRUE(IsShown(panel.ListItem_SinSuSuJib[0]->Image_Complete));
    EXPECT_FALSE(IsShown(panel.ListItem_SinSuSuJib[1]));
    // Opening for Hare chooses it, and the button then shows the collections that Hare belongs to.
    Open(Hare);
    window->ClickOwnSuJib();
    EXPECT_TRUE(IsShown(window->OwnSinSuSuJibCon->ListItem_SinSuSuJib[0]->Image_Complete));
}
