// Panels that the windows of guardians and of transforms share: joining, drawing again, looks and collections.
#include "ui/growth/GuardiansFixture.h"

#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextData_Define.h"
#include "tables/growth/SinSuTables.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "ui/draws/ListItem_Redraw.h"
#include "ui/draws/RedrawPanels.h"
#include "ui/draws/UICon_Confirm_EntireRegist.h"
#include "ui/growth/ModelView.h"
#include "ui/growth/guardians/Control_AppearanceCon.h"
#include "ui/growth/guardians/SpiritCollection.h"
#include "ui/growth/guardians/SpiritCollectionRows.h"
#include "ui/growth/guardians/SuhoCollectGrades.h"
#include "ui/growth/synthesis/Control_SynthesisBouns.h"
#include "ui/growth/synthesis/ListItem_Synthesis.h"
#include "world/ModelSocket.h"

namespace {
// Tests of several panels share these helpers. Which panel is shown depends on the tab that a test
// opens.
class SpiritPanelsTest : public GuardiansFixture {
protected:
    // This reads straight through the guardian's entry, so it is meant for guardians that have
    // one. Where an entry should be absent, the tests ask Contains instead.
    static int Held(int guardian) { return Game().dicSinSu_HoldData[guardian]->iSinSu_Cnt; }
    Ref<UICon_Suho> OpenGuardiansAt(SuhoUITab tab) {
        // The money is set before the window opens, so that the price of a joining isn't what
        // stops a test.
        Game().money = 1'000'000;
        const auto window = OpenGuardians();
        window->ClickMainTab(ToInt(tab));
        App::RunFrames(2);
        // Opening the window and changing its tab can send requests of their own. They are dropped
        // here, so that a test finds only what its own steps send. Requests that are still open
        // aren't ended by this; tests that need that call EndAll.
        Sent().Clear();
        return window;
    }
};
} // namespace

// --- Joining

TEST_F(SpiritPanelsTest, SpareGuardiansOfAGradeAreJoined) {
    // The amounts are chosen around two rules: a page takes four copies of one grade, and one copy
    // of each guardian stays. That leaves 3 dogs and 2 magpies, enough for one page, but only 3
    // hares. The blue dragons have plenty and still must not be used.
    Hold(Dog, 4);
    Hold(Magpie, 3);
    Hold(Hare, 4);
    Hold(BlueDragon, 9);
    const auto window = OpenGuardiansAt(SuhoUITab::Synthesis);
    SuhoSynthesisCon& panel = *window->SuhoSynthesisCon;
    // One hare is laid by hand first, to show that filling automatically starts from an empty page
    // and returns it.
    ASSERT_TRUE(Press(*window->Control_SuhoInfo_Combine, Hare));
    EXPECT_EQ(Held(Hare), 3);
    panel.AutoAddPageData();
    EXPECT_EQ(panel.Text_Count->GetText(), "x 1") << "three of the second grade are too few, the best stay";
    EXPECT_EQ(panel.Text_Cost->GetText(), "2,000");
    EXPECT_EQ(panel.Text_AwakenPoint->GetText(), "+5");
    EXPECT_EQ(Held(Hare), 4);
    // The first call has started a waiting time, so this one only brings the toast.
    panel.AutoAddPageData();
    EXPECT_TRUE(HasToast("자동합성 쿨타임 중입니다."));

    ASSERT_TRUE(Tap(&panel.Button_Synthesis->Object()));
    const auto request = Sent<CP_SinSu_Combine>();
    EXPECT_EQ(request.iType, SpiritKind::Guardian);
    // The copies stand in the request in the order of their seats. The fifth place is 0, since
    // only one page was filled.
    EXPECT_EQ(std::vector(request.SinSu_Index.begin(), request.SinSu_Index.begin() + 5),
              (std::vector{Dog, Dog, Dog, Magpie, 0}));
    SP_SinSu_Combine answer;
    answer.iType = SpiritKind::Guardian;
    answer.iResultSinSu[0] = Pig;
    answer.iResultSinSu[1] = Haetae;
    Arrives(answer);
    // The pig goes straight to the player. Haetae has no entry yet, because such a result first
    // waits to be kept or drawn again.
    EXPECT_EQ(Held(Pig), 1);
    EXPECT_FALSE(Game().dicSinSu_HoldData.Contains(Haetae)) << "it can be drawn again first";
}

TEST_F(SpiritPanelsTest, ThoseOfFeastsArentJoined) {
    Hold(FeastTiger, 9);
    const auto window = OpenGuardiansAt(SuhoUITab::Synthesis);
    // The press itself goes through, but the panel must refuse the copy: the toast gives the
    // reason and the count stays at 9.
    ASSERT_TRUE(Press(*window->Control_SuhoInfo_Combine, FeastTiger));
    EXPECT_TRUE(HasToast("이벤트 등급은 사용할 수 없습니다."));
    EXPECT_EQ(Held(FeastTiger), 9);
}

TEST_F(SpiritPanelsTest, GapsOfAPageTakeItsGradeOnly) {
    Hold(Dog, 4);
    Hold(Hare, 4);
    SuhoSynthesisCon& panel = *OpenGuardiansAt(SuhoUITab::Synthesis)->SuhoSynthesisCon;
    for (int i = 0; i < 3; ++i) panel.AddPageData(Dog);
    // Seats 0 and 1 are emptied while a dog remains in seat 2. The page therefore still belongs to
    // the dog's grade, and a hare must not take the free first seat.
    for (int seat : {0, 1}) panel.DeletePageData(seat);
    panel.AddPageData(Hare);
    EXPECT_EQ(Held(Hare), 4) << "it has no neighbour there";
    panel.AddPageData(Dog);
    // One dog had remained and one was added, so the same gap that refused the hare accepts a dog.
    EXPECT_EQ(panel.Laid(Dog), 2);
}

TEST_F(SpiritPanelsTest, LastCopyStaysAndMaterialGoesBack) {
    Hold(Dog, 2);
    const auto window = OpenGuardiansAt(SuhoUITab::Synthesis);
    SuhoSynthesisCon& panel = *window->SuhoSynthesisCon;
    ASSERT_TRUE(Press(*window->Control_SuhoInfo_Combine, Dog));
    // This second copy must not be laid, since it is the last one. One piece on the page and one
    // held prove it.
    panel.AddPageData(Dog);
    EXPECT_EQ(panel.List_SynthesisMaterials().Count(), 1);
    EXPECT_EQ(Held(Dog), 1);
    // With nothing left to lay, the dog disappears from the list beside the page.
    EXPECT_TRUE(Listed(*window->Control_SuhoInfo_Combine).empty());
    ASSERT_TRUE(Tap(&panel.listItem_Synthesis[0]->Object()));
    EXPECT_EQ(Held(Dog), 2);
    // The copy is laid once more, so that the change of tab has something to give back.
    panel.AddPageData(Dog);
    window->ClickMainTab(ToInt(SuhoUITab::Info));
    EXPECT_EQ(Held(Dog), 2);
}

// The server's count includes pieces that the player has laid on the page.
TEST_F(SpiritPanelsTest, GiftsAddToWhatLiesReady) {
    static_assert(Dog == Wanderer); // both have the same number, so only the type tells them apart
    Hold(Dog, 5);
    HoldForm(Wanderer, 5);
    // The index is the dog's in both cases. It serves for Wanderer as well, because the assertion
    // above guarantees equal numbers and only the type differs.
    const auto gift = [](int type) {
        SP_SinSu gained;
        gained.iType = type;
        gained.iSinsuIndex = Dog;
        gained.iCount = 6;
        Arrives(gained);
    };
    const auto guardians = OpenGuardiansAt(SuhoUITab::Synthesis);
    // Four of five copies lie on the page, so just the one that must stay is left and the list is
    // empty.
    for (int i = 0; i < 4; ++i) guardians->SuhoSynthesisCon->AddPageData(Dog);
    EXPECT_TRUE(Listed(*guardians->Control_SuhoInfo_Combine).empty());
    gift(SpiritKind::Guardian);
    // The server reports 6 in all, of which 4 are laid, so 2 must remain. Taking over the 6 as it
    // stands would count the laid ones twice once the page is reset.
    EXPECT_EQ(Held(Dog), 2);
    EXPECT_EQ(Listed(*guardians->Control_SuhoInfo_Combine), std::vector{Dog}) << "one more can be laid";
    guardians->SuhoSynthesisCon->PageReset();
    EXPECT_EQ(Held(Dog), 6);

    const auto transforms = OpenTransforms();
    transforms->ClickMainTab(ToInt(TransformUITab::Synthesis));
    for (int i = 0; i < 4; ++i) transforms->TransformSynthesisCon->AddPageData(Wanderer);
    gift(SpiritKind::Transform);
    // The same sum has to work in the transforms' own data: 6 reported less 4 laid.
    EXPECT_EQ(Game().dicTransform_HoldData[Wanderer]->iTransform_Cnt, 2);
}

TEST_F(SpiritPanelsTest, WhatARefusalLeavesGoesBack) {
    HoldForm(Wanderer, 45); // ten joinings take forty of them, another one takes four
    Game().money = 1'000'000;
    const auto window = OpenTransforms();
    window->ClickMainTab(ToInt(TransformUITab::Synthesis));
    TransformSynthesisCon& panel = *window->TransformSynthesisCon;
    panel.AutoAddPageData();
    // These are requests to send, not joinings: 44 spare copies make eleven joinings, ten in the
    // first request and one in the second.
    EXPECT_EQ(panel.LeftSynthesisPage(), 2);
    // Whatever the window asked for while opening is settled first, so that it can't get in the
    // way of the joining's request.
    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();
    panel.StartSynthesis();
    // Index 39 is the last of the forty places, so this shows that the first request is full.
    EXPECT_EQ(Sent<CP_SinSu_Combine>().SinSu_Index[39], Wanderer);
    EXPECT_EQ(panel.LeftSynthesisPage(), 1);
    EXPECT_EQ(panel.GetInitSynthesisPage(), 2);
    SP_SinSu_Combine refusal;
    refusal.iType = SpiritKind::Transform;
    refusal.iResult = ENUM_ALL_ERROR_FAILED;
    Arrives(refusal);
    // Sent and waiting copies both come back: 1 kept + 40 refused + 4 not sent = 45.
    EXPECT_EQ(Game().dicTransform_HoldData[Wanderer]->iTransform_Cnt, 45);
    EXPECT_FALSE(panel.CheckListCnt());
}

// --- Drawing again

TEST_F(SpiritPanelsTest, GuardianIsKeptOrDrawnAgain) {
    const auto window = OpenGuardiansAt(SuhoUITab::Retry);
    // Three results of draws, by the numbers that the server gives them.
    constexpr int First = 7, Second = 8, Behind = 9;
    SP_REDRAWLIST list;
    list.iType = ToInt(ConfirmType::Sinsu);
    // The time lies 3600 beyond the game's clock, so that no result has run out while the test
    // looks at it.
    const int soon = static_cast<int>(Game().GetTImestampNowRealTime()) + 3600;
    list.stRedrawList[0] = {.iIndex = First, .iGrade = 4, .iItemIndex = Haetae, .iDrawCount = 2, .iTimestamp = soon};
    list.stRedrawList[1] = {.iIndex = Second, .iGrade = 5, .iItemIndex = Phoenix, .iTimestamp = soon};
    list.stRedrawList[3] = {// an empty place before it ends the list
                            .iIndex = Behind,
                            .iGrade = 5,
                            .iItemIndex = WhiteTiger,
                            .iTimestamp = soon};
    Arrives(list);
    Control_SuhoRedraw& panel = *window->Control_SuhoRedraw;
    // The third place was left empty, so reading stops there and the result in the fourth never
    // gets a row.
    ASSERT_EQ(panel.list_Redraw.Count(), 2);
    EXPECT_EQ(panel.list_Redraw[0]->Text_Name->GetText(), "해태");
    EXPECT_EQ(panel.list_Redraw[0]->Text_RedrawGoods->GetText(), "30");

    SP_REDRAW changed;
    changed.iActionType = RedrawAnswer::Change;
    changed.iType = ToInt(ConfirmType::Sinsu);
    // The result is found by the server's number for it, not by its place in the list.
    changed.iRedrawIndex = First;
    changed.iItemIndex = Fox;
    Arrives(changed);
    constexpr int FourthGrade = 3; // a tab, after those of all grades, of the sixth and of the fifth
    panel.ClickGradeTab(FourthGrade);
    EXPECT_EQ(panel.list_Redraw[0]->Text_Name->GetText(), "불여우");
    // The answer sets no number of draws here, so the panel has to raise the 2 from the list to 3
    // itself.
    EXPECT_EQ(panel.list_Redraw[0]->Info.iDrawCount, 3);
    // The phoenix is of the fifth grade, so this tab leaves only the changed result.
    EXPECT_FALSE(IsShown(panel.list_Redraw[1]));
}

TEST_F(SpiritPanelsTest, SeveralAreKeptOneAfterTheOther) {
    const auto window = OpenGuardiansAt(SuhoUITab::Retry);
    constexpr int First = 7;
    SP_REDRAWLIST list;
    list.iType = ToInt(ConfirmType::Sinsu);
    for (int i = 0; i < 3; ++i) list.stRedrawList[i] = {.iIndex = First + i, .iGrade = 4, .iItemIndex = Haetae};
    Arrives(list);
    Control_SuhoRedraw& panel = *window->Control_SuhoRedraw;
    // An ASSERT in here leaves only the lambda, not the test. The confirmed results go out one at
    // a time: just the first is requested now, and the block stays over the panel until the run
    // ends.
    const auto keepAll = [&] {
        panel.ClickSelectAll();
        panel.ClickBulkConfirm();
        App::RunFrames(4);
        const auto question = manager->Find<UICon_Confirm_EntireRegist>(enum_UICon::UICon_Confirm_EntireRegist);
        ASSERT_TRUE(question && IsShown(question));
        question->Click_RightBtn();
        EXPECT_EQ(Sent<CP_REDRAW>().iRedrawUnique, First);
        EXPECT_TRUE(IsShown(panel.Img_Block));
    };
    keepAll();
    Requests::EndAll(RequestEnd::Refused); // the server's refusal doesn't say which request it is about
    // Since the refusal can't be matched to a result, the whole run has to stop and the block has
    // to go, or the panel would remain locked.
    EXPECT_FALSE(IsShown(panel.Img_Block));
    // Nothing was kept by the refused run, so the new one must begin with the first result again.
    keepAll();
    SP_REDRAW answer;
    answer.iType = ToInt(ConfirmType::Sinsu);
    answer.iRedrawIndex = First;
    Arrives(answer);
    ASSERT_EQ(Sent().Count(), 3) << "the list, what counts towards a gift, and the next one";
    // The order matters for the index: the next result is requested last, after the two requests
    // that refresh the panel.
    EXPECT_EQ(SentAt<CP_REDRAW>(2).iRedrawUnique, First + 1);
    Sent().Clear();
    // This time the answer itself carries the failure. The third result must not be requested any
    // more.
    answer.iResult = ENUM_ALL_ERROR_FAILED;
    Arrives(answer);
    EXPECT_TRUE(Sent().Empty()) << "a refusal ends it";
    EXPECT_FALSE(IsShown(panel.Img_Block));
}

TEST_F(SpiritPanelsTest, GuardiansThatAreKeptAsDrawnLeadToGifts) {
    constexpr int Big = 2;
    constexpr auto Confirmed = static_cast<int>(RewardType::Suho_Confirmed);
    const auto window = OpenGuardians();
    window->ClickMainTab(ToInt(SuhoUITab::Retry));
    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();
    // No action type is set, unlike in the answer to drawing again, so this one stands for a
    // result that is kept.
    SP_REDRAW kept;
    kept.iType = ToInt(ConfirmType::Sinsu);
    Arrives(kept);
    ASSERT_EQ(Sent().Count(), 2);
    EXPECT_EQ(SentAt<CP_SYNTHESIS_FULLSTACK_COUNT>(1).i32Type, Confirmed) << "it counts at once";
    Sent().Clear();

    SP_SYNTHESIS_FULLSTACK_COUNT counts;
    counts.i32Type = Confirmed;
    // Only the big gift's count is filled, and it just meets its threshold of 10.
    counts.i32Count[Big] = 10;
    for (int i = 0; i < 3; ++i) counts.i32TradeCount[i] = 10;
    // A gift that the define table doesn't name isn't offered.
    auto& defines = TextDataHolder::GetTextData_Define().m_dicTextData_Define;
    // The text is copied before it is removed and put back right after the answer was handled,
    // because the define table is shared and later code may need the entry.
    const std::string small = defines["SuhoFullStack_ItemIndex_Low"];
    defines.Remove("SuhoFullStack_ItemIndex_Low");
    Arrives(counts);
    defines.Set("SuhoFullStack_ItemIndex_Low", small);
    Control_SynthesisBouns& gifts = *window->ConfirmedGifts;
    EXPECT_FALSE(IsShown(gifts.ListItemGrade_Low));
    EXPECT_TRUE(IsShown(gifts.ListItemGrade_High));

    Requests::EndAll(RequestEnd::Answered);
    // The failure comes first for two reasons: the gift must be requestable again after it, and a
    // reward window left open by a success would hide a wrong one after a failure.
    for (int result : {ENUM_ALL_ERROR_FAILED, SUCCESS}) {
        gifts.OnClickRequest_Reward(Control_SynthesisBouns::Big);
        EXPECT_EQ(Sent<CP_SYNTHESIS_FULLSTACK_REQUSET>().i32RewardGrade, Big);
        SP_SYNTHESIS_FULLSTACK_REQUSET answer;
        answer.i32Result = result;
        answer.i32Type = Confirmed;
        Arrives(answer);
        App::RunFrames(3);
        EXPECT_EQ(manager->IsUIConActive(enum_UICon::UICon_Confirm_Reward), result == SUCCESS);
    }
}

// --- Looks

TEST_F(SpiritPanelsTest, LookOfTheChosenOneIsWorn) {
    Hold(Dog);
    Hold(Haetae);
    constexpr int Skill = 1001; // the dog has this skill from its first awakening on
    // This is a reference into the table, so the changes below must be made before the window
    // opens and reads the row.
    auto& row = *TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo[Dog];
    row.iSinSu_AwakeningSkillIndex = Skill;
    row.iSinSu_AwakeningSkillActivate = 1;
    const auto window = OpenGuardians();
    Control_AppearanceCon& look = *window->AppearanceCon;
    ASSERT_TRUE(Press(*window->Control_SuhoInfo_Combine, Dog));
    EXPECT_EQ(look.Raw_Texture->AppearanceModelSocket->_ModelName, row.strSinSu_Model[0]);
    // The dog hasn't been awakened yet and the skill needs step 1, so the lock is shown.
    EXPECT_TRUE(IsShown(look._AwakenSkill_Lock));
    EXPECT_FALSE(IsShown(look.CurrentSkinBtn));
    // The click only asks the server. The name and the button of the worn look change once the
    // answer has arrived.
    look.ClickEquipSkin();
    const auto request = Sent<CP_SKIN_EQUIP>();
    EXPECT_EQ(request.i32Type, ToInt(enum_AppearanceType::Sinsu));
    EXPECT_EQ(request.i32Index, Dog);

    SP_SKIN_EQUIP answer;
    answer.i32Type = ToInt(enum_AppearanceType::Sinsu);
    answer.i32Index = Dog;
    Arrives(answer);
    EXPECT_EQ(look.Text_CurrentTransformSkinName->GetText(), "삽살개");
    EXPECT_TRUE(IsShown(look.CurrentSkinBtn));
    Game().dicSinSu_HoldData[Dog]->_i32AwakeStep = 1;
    // The step was written directly into the held data, so the panel is told by hand. Step 1 meets
    // the skill's condition and the lock goes out.
    look.AwakenResult(Dog);
    EXPECT_FALSE(IsShown(look._AwakenSkill_Lock));
    Sent().Clear();
    look.ClickDequipSkin();
    // Taking a look off uses the same packet as putting one on, with 0 as the index.
    EXPECT_EQ(Sent<CP_SKIN_EQUIP>().i32Index, 0);
    window->ClickMainTab(ToInt(SuhoUITab::Sujib));
    // The model has to go with its tab, or it would stay visible over the collections.
    EXPECT_FALSE(IsShown(look.Raw_Texture->AppearanceModelSocket));
}

// --- Collections

TEST_F(SpiritPanelsTest, CompleteCollectionsStandLast) {
    Hold(Dog);
    Hold(Magpie);
    Hold(Hare);
    constexpr int Complete = 1, Open = 2, InNoTable = 99; // collections, of which the last one is in no table
    // The number that is in no table has to be skipped, so the stats and the list below know only
    // collection 1.
    Game().listSinSu_SuJibAttain = {Complete, InNoTable};
    const auto window = OpenGuardiansAt(SuhoUITab::Sujib);
    SpiritCollection& panel = *window->_Control_Suho_Collect_New;
    // Row objects are reused by the scroll, so a hidden row, or one placed beyond the data, can
    // hold an outdated key and is left out.
    const auto listed = [&panel] {
        std::vector<int> sets;
        for (const Ref<ListItem>& row : panel.InfinitScroll->list_ListItem)
            if (IsShown(row) && row->ListArr < panel.InfinitScroll->GetDataCnt()) sets.push_back(row->DataKey);
        return sets;
    };
    EXPECT_EQ(panel.Text_Stat->GetText(), "최대 체력 + 3\nPVE 공격력 + 2\n");
    const auto row = panel.InfinitScroll->list_ListItem[0].As<ListItem_Suho_Sujib>();
    ASSERT_TRUE(row);
    // Sorted by number, collection 1 would stand first. It is complete, so the open collection 2
    // takes the top row.
    EXPECT_EQ(row->DataKey, Open);
    EXPECT_TRUE(IsShown(row->ListItem_Suho_Sujib_Each[0]->Image_Complete));
    EXPECT_TRUE(IsShown(row->ListItem_Suho_Sujib_Each[1]->Image_NoReg));
    // Collection 2 consists of one held and one missing guardian. The row has more cells than
    // that, and the spare one must be hidden.
    EXPECT_FALSE(IsShown(row->ListItem_Suho_Sujib_Each[2]));
    panel.ClickListType(ToInt(SuhoBookListType::Achieved));
    EXPECT_EQ(listed(), std::vector{Complete});
    window->Control_SuhoInfo_Combine->ClickSubTab(TabOfGrade(6));
    // The tab and the list type work together: only achieved collections of the sixth grade would
    // remain, and there are none.
    EXPECT_TRUE(listed().empty());
    EXPECT_TRUE(IsShown(panel.Obj_NoneList));
}

TEST_F(SpiritPanelsTest, StepsOfAGradeAreReachedWithAllTheirGuardians) {
    Hold(WhiteTiger);
    const auto window = OpenGuardiansAt(SuhoUITab::Sujib);
    window->Control_SuhoInfo_Combine->ClickSubTab(TabOfGrade(5));
    window->_Control_Suho_Collect_New->ClickGrades();
    Contol_Suho_Collect& steps = *window->_Control_Suho_Collect_New->Contol_Suho_Collect;
    EXPECT_EQ(steps._Text_Ablity->GetText(), "최대 체력 + 5");
    const auto& rows = steps.ListItem_Control_Suho_Collect;
    ASSERT_EQ(rows.Count(), 2);
    // The white tiger alone reaches the first step of the fifth grade but not the second, which
    // keeps its mark.
    EXPECT_FALSE(IsShown(rows[0]->_ObjNoneArchive));
    EXPECT_TRUE(IsShown(rows[1]->_ObjNoneArchive));
    // Rows are filled anew from the top. Only the open step passes the filter, so it takes the
    // first row and the second is hidden.
    steps.ClickListType(ToInt(SuhoBookListType::NotAchieved));
    EXPECT_FALSE(IsShown(rows[1]));
    EXPECT_TRUE(IsShown(rows[0]->_ObjNoneArchive));
    // The same sum is made in the table's own method for the view of all grades, so both have to
    // give the one step that was reached.
    EXPECT_EQ(TextDataHolder::GetTextData_SinsuCollect().Get_All_CollectEffect_EachGrade(5),
              (List<std::string>{"최대 체력 + 5"}))
        << "the view of all grades agrees";
}
