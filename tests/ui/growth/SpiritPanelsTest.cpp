// Panels that both windows of guardians and transforms have: joining, drawing again, looks and collections.
#include "ui/growth/GuardiansFixture.h"

#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/ResultCodes.h"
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
#include "ui/growth/synthesis/ListItem_Synthesis.h"
#include "world/ModelSocket.h"

namespace {
class SpiritPanelsTest : public GuardiansFixture {
protected:
    static int Held(int guardian) { return Game().dicSinSu_HoldData[guardian]->iSinSu_Cnt; }
    Ref<UICon_Suho> OpenGuardiansAt(SuhoUITab tab) {
        Game().money = 1'000'000;
        const auto window = OpenGuardians();
        window->ClickMainTab(ToInt(tab));
        App::RunFrames(2);
        Sent().Clear();
        return window;
    }
};
} // namespace

// --- Joining

TEST_F(SpiritPanelsTest, SpareGuardiansOfAGradeAreJoined) {
    Hold(101, 4);
    Hold(102, 3);
    Hold(201, 4);
    Hold(602, 9);
    const auto window = OpenGuardiansAt(SuhoUITab::Synthesis);
    SuhoSynthesisCon& panel = *window->SuhoSynthesisCon;
    ASSERT_TRUE(Press(*window->Control_SuhoInfo_Combine, 201));
    EXPECT_EQ(Held(201), 3);
    panel.AutoAddPageData();
    EXPECT_EQ(panel.Text_Count->GetText(), "x 1") << "three of the second grade are too few, the best stay";
    EXPECT_EQ(panel.Text_Cost->GetText(), "2,000");
    EXPECT_EQ(panel.Text_AwakenPoint->GetText(), "+5");
    EXPECT_EQ(Held(201), 4);
    panel.AutoAddPageData();
    EXPECT_TRUE(HasToast("자동합성 쿨타임 중입니다."));

    ASSERT_TRUE(Tap(&panel.Button_Synthesis->Object()));
    const auto request = Sent<CP_SinSu_Combine>();
    EXPECT_EQ(request.iType, SpiritKind::Guardian);
    EXPECT_EQ(std::vector(request.SinSu_Index.begin(), request.SinSu_Index.begin() + 5),
              (std::vector{101, 101, 101, 102, 0}));
    SP_SinSu_Combine answer;
    answer.iType = SpiritKind::Guardian;
    answer.iResultSinSu[0] = 202;
    answer.iResultSinSu[1] = 401;
    Arrives(answer);
    EXPECT_EQ(Held(202), 1);
    EXPECT_FALSE(Game().dicSinSu_HoldData.Contains(401)) << "it can be drawn again first";
}

TEST_F(SpiritPanelsTest, ThoseOfFeastsArentJoined) {
    Hold(701, 9);
    const auto window = OpenGuardiansAt(SuhoUITab::Synthesis);
    ASSERT_TRUE(Press(*window->Control_SuhoInfo_Combine, 701));
    EXPECT_TRUE(HasToast("이벤트 등급은 사용할 수 없습니다."));
    EXPECT_EQ(Held(701), 9);
}

TEST_F(SpiritPanelsTest, GapsOfAPageTakeItsGradeOnly) {
    Hold(101, 4);
    Hold(201, 4);
    SuhoSynthesisCon& panel = *OpenGuardiansAt(SuhoUITab::Synthesis)->SuhoSynthesisCon;
    for (int i = 0; i < 3; ++i) panel.AddPageData(101);
    for (int seat : {0, 1}) panel.DeletePageData(seat);
    panel.AddPageData(201);
    EXPECT_EQ(Held(201), 4) << "it has no neighbour there";
    panel.AddPageData(101);
    EXPECT_EQ(panel.Laid(101), 2);
}

TEST_F(SpiritPanelsTest, LastCopyStaysAndMaterialGoesBack) {
    Hold(101, 2);
    const auto window = OpenGuardiansAt(SuhoUITab::Synthesis);
    SuhoSynthesisCon& panel = *window->SuhoSynthesisCon;
    ASSERT_TRUE(Press(*window->Control_SuhoInfo_Combine, 101));
    panel.AddPageData(101);
    EXPECT_EQ(panel.List_SynthesisMaterials.Count(), 1);
    EXPECT_EQ(Held(101), 1);
    EXPECT_TRUE(Listed(*window->Control_SuhoInfo_Combine).empty());
    ASSERT_TRUE(Tap(&panel.listItem_Synthesis[0]->Object()));
    EXPECT_EQ(Held(101), 2);
    panel.AddPageData(101);
    window->ClickMainTab(ToInt(SuhoUITab::Info));
    EXPECT_EQ(Held(101), 2);
}

// The server also counts what lies on the page.
TEST_F(SpiritPanelsTest, GiftsAddToWhatLiesReady) {
    Hold(101, 5);
    HoldForm(101, 5);
    const auto gift = [](int type) {
        SP_SinSu gained;
        gained.iType = type;
        gained.iSinsuIndex = 101;
        gained.iCount = 6;
        Arrives(gained);
    };
    const auto guardians = OpenGuardiansAt(SuhoUITab::Synthesis);
    for (int i = 0; i < 4; ++i) guardians->SuhoSynthesisCon->AddPageData(101);
    EXPECT_TRUE(Listed(*guardians->Control_SuhoInfo_Combine).empty());
    gift(SpiritKind::Guardian);
    EXPECT_EQ(Held(101), 2);
    EXPECT_EQ(Listed(*guardians->Control_SuhoInfo_Combine), std::vector{101}) << "one more can be laid";
    guardians->SuhoSynthesisCon->PageReset();
    EXPECT_EQ(Held(101), 6);

    const auto transforms = OpenTransforms();
    transforms->ClickMainTab(ToInt(TransformUITab::Synthesis));
    for (int i = 0; i < 4; ++i) transforms->TransformSynthesisCon->AddPageData(101);
    gift(SpiritKind::Transform);
    EXPECT_EQ(Game().dicTransform_HoldData[101]->iTransform_Cnt, 2);
}

TEST_F(SpiritPanelsTest, WhatARefusalLeavesGoesBack) {
    HoldForm(101, 45);
    Game().money = 1'000'000;
    const auto window = OpenTransforms();
    window->ClickMainTab(ToInt(TransformUITab::Synthesis));
    TransformSynthesisCon& panel = *window->TransformSynthesisCon;
    panel.AutoAddPageData();
    EXPECT_EQ(panel.LeftSynthesisPage(), 2);
    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();
    panel.StartSynthesis();
    EXPECT_EQ(Sent<CP_SinSu_Combine>().SinSu_Index[39], 101);
    EXPECT_EQ(panel.LeftSynthesisPage(), 1);
    EXPECT_EQ(panel.GetInitSynthesisPage(), 2);
    SP_SinSu_Combine refusal;
    refusal.iType = SpiritKind::Transform;
    refusal.iResult = ENUM_ALL_ERROR_FAILED;
    Arrives(refusal);
    EXPECT_EQ(Game().dicTransform_HoldData[101]->iTransform_Cnt, 45);
    EXPECT_FALSE(panel.CheckListCnt());
}

// --- Drawing again

TEST_F(SpiritPanelsTest, GuardianIsKeptOrDrawnAgain) {
    const auto window = OpenGuardiansAt(SuhoUITab::Retry);
    SP_REDRAWLIST list;
    list.iType = ToInt(ConfirmType::Sinsu);
    const int soon = static_cast<int>(Game().GetTImestampNowRealTime()) + 3600;
    list.stRedrawList[0] = {.iIndex = 7, .iGrade = 4, .iItemIndex = 401, .iDrawCount = 2, .iTimestamp = soon};
    list.stRedrawList[1] = {.iIndex = 8, .iGrade = 5, .iItemIndex = 502, .iTimestamp = soon};
    list.stRedrawList[3] = {.iIndex = 9, .iGrade = 5, .iItemIndex = 501, .iTimestamp = soon}; // behind the end
    Arrives(list);
    Control_SuhoRedraw& panel = *window->Control_SuhoRedraw;
    ASSERT_EQ(panel.list_Redraw.Count(), 2);
    EXPECT_EQ(panel.list_Redraw[0]->Text_Name->GetText(), "해태");
    EXPECT_EQ(panel.list_Redraw[0]->Text_RedrawGoods->GetText(), "30");

    SP_REDRAW changed;
    changed.iActionType = RedrawAnswer::Change;
    changed.iType = ToInt(ConfirmType::Sinsu);
    changed.iRedrawIndex = 7;
    changed.iItemIndex = 402;
    Arrives(changed);
    panel.ClickGradeTab(3);
    EXPECT_EQ(panel.list_Redraw[0]->Text_Name->GetText(), "불여우");
    EXPECT_EQ(panel.list_Redraw[0]->Info.iDrawCount, 3);
    EXPECT_FALSE(IsShown(panel.list_Redraw[1]));
}

TEST_F(SpiritPanelsTest, SeveralAreKeptOneAfterTheOther) {
    const auto window = OpenGuardiansAt(SuhoUITab::Retry);
    SP_REDRAWLIST list;
    list.iType = ToInt(ConfirmType::Sinsu);
    for (int i = 0; i < 3; ++i) list.stRedrawList[i] = {.iIndex = 7 + i, .iGrade = 4, .iItemIndex = 401};
    Arrives(list);
    Control_SuhoRedraw& panel = *window->Control_SuhoRedraw;
    const auto keepAll = [&] {
        panel.ClickSelectAll();
        panel.ClickBulkConfirm();
        App::RunFrames(4);
        const auto question = manager->Find<UICon_Confirm_EntireRegist>(enum_UICon::UICon_Confirm_EntireRegist);
        ASSERT_TRUE(question && IsShown(question));
        question->Click_RightBtn();
        EXPECT_EQ(Sent<CP_REDRAW>().iRedrawUnique, 7);
        EXPECT_TRUE(IsShown(panel.Img_Block));
    };
    keepAll();
    Requests::EndAll(RequestEnd::Refused); // the server doesn't say what it refuses
    EXPECT_FALSE(IsShown(panel.Img_Block));
    keepAll();
    SP_REDRAW answer;
    answer.iType = ToInt(ConfirmType::Sinsu);
    answer.iRedrawIndex = 7;
    Arrives(answer);
    ASSERT_EQ(Sent().Count(), 3) << "the list, what counts towards a gift, and the next one";
    EXPECT_EQ(reinterpret_cast<const CP_REDRAW&>(Sent()[2][0]).iRedrawUnique, 8);
    Sent().Clear();
    answer.iResult = 1;
    Arrives(answer);
    EXPECT_TRUE(Sent().Empty()) << "a refusal ends it";
    EXPECT_FALSE(IsShown(panel.Img_Block));
}

// --- Looks

TEST_F(SpiritPanelsTest, LookOfTheChosenOneIsWorn) {
    Hold(101);
    Hold(401);
    auto& row = *TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo[101];
    row.iSinSu_AwakeningSkillIndex = 1001;
    row.iSinSu_AwakeningSkillActivate = 1;
    const auto window = OpenGuardians();
    Control_AppearanceCon& look = *window->AppearanceCon;
    ASSERT_TRUE(Press(*window->Control_SuhoInfo_Combine, 101));
    EXPECT_EQ(look.Raw_Texture->AppearanceModelSocket->_ModelName, row.strSinSu_Model[0]);
    EXPECT_TRUE(IsShown(look._AwakenSkill_Lock));
    EXPECT_FALSE(IsShown(look.CurrentSkinBtn));
    look.ClickEquipSkin();
    const auto request = Sent<CP_SKIN_EQUIP>();
    EXPECT_EQ(request.i32Type, ToInt(enum_AppearanceType::Sinsu));
    EXPECT_EQ(request.i32Index, 101);

    SP_SKIN_EQUIP answer;
    answer.i32Type = ToInt(enum_AppearanceType::Sinsu);
    answer.i32Index = 101;
    Arrives(answer);
    EXPECT_EQ(look.Text_CurrentTransformSkinName->GetText(), "삽살개");
    EXPECT_TRUE(IsShown(look.CurrentSkinBtn));
    Game().dicSinSu_HoldData[101]->_i32AwakeStep = 1;
    look.AwakenResult(101);
    EXPECT_FALSE(IsShown(look._AwakenSkill_Lock));
    Sent().Clear();
    look.ClickDequipSkin();
    EXPECT_EQ(Sent<CP_SKIN_EQUIP>().i32Index, 0);
    window->ClickMainTab(ToInt(SuhoUITab::Sujib));
    EXPECT_FALSE(IsShown(look.Raw_Texture->AppearanceModelSocket));
}

// --- Collections

TEST_F(SpiritPanelsTest, CompleteCollectionsStandLast) {
    Hold(101);
    Hold(102);
    Hold(201);
    Game().listSinSu_SuJibAttain = {1, 99};
    const auto window = OpenGuardiansAt(SuhoUITab::Sujib);
    SpiritCollection& panel = *window->_Control_Suho_Collect_New;
    const auto listed = [&panel] {
        std::vector<int> sets;
        for (const Ref<ListItem>& row : panel.InfinitScroll->list_ListItem)
            if (IsShown(row) && row->ListArr < panel.InfinitScroll->GetDataCnt()) sets.push_back(row->DataKey);
        return sets;
    };
    EXPECT_EQ(panel.Text_Stat->GetText(), "최대 체력 + 3\nPVE 공격력 + 2\n");
    const auto row = panel.InfinitScroll->list_ListItem[0].As<ListItem_Suho_Sujib>();
    ASSERT_TRUE(row);
    EXPECT_EQ(row->DataKey, 2) << "the first one is complete";
    EXPECT_TRUE(IsShown(row->ListItem_Suho_Sujib_Each[0]->Image_Complete));
    EXPECT_TRUE(IsShown(row->ListItem_Suho_Sujib_Each[1]->Image_NoReg));
    EXPECT_FALSE(IsShown(row->ListItem_Suho_Sujib_Each[2]));
    panel.ClickListType(ToInt(SuhoBookListType::Achieved));
    EXPECT_EQ(listed(), std::vector{1});
    window->Control_SuhoInfo_Combine->ClickSubTab(1);
    EXPECT_TRUE(listed().empty());
    EXPECT_TRUE(IsShown(panel.Obj_NoneList));
}

TEST_F(SpiritPanelsTest, StepsOfAGradeAreReachedWithAllTheirGuardians) {
    Hold(501);
    const auto window = OpenGuardiansAt(SuhoUITab::Sujib);
    window->Control_SuhoInfo_Combine->ClickSubTab(2); // grade 5
    window->_Control_Suho_Collect_New->ClickGrades();
    Contol_Suho_Collect& steps = *window->_Control_Suho_Collect_New->Contol_Suho_Collect;
    EXPECT_EQ(steps._Text_Ablity->GetText(), "최대 체력 + 5");
    const auto& rows = steps.ListItem_Control_Suho_Collect;
    ASSERT_EQ(rows.Count(), 2);
    EXPECT_FALSE(IsShown(rows[0]->_ObjNoneArchive));
    EXPECT_TRUE(IsShown(rows[1]->_ObjNoneArchive));
    steps.ClickListType(ToInt(SuhoBookListType::NotAchieved));
    EXPECT_FALSE(IsShown(rows[1]));
    EXPECT_TRUE(IsShown(rows[0]->_ObjNoneArchive));
    EXPECT_EQ(TextDataHolder::GetTextData_SinsuCollect().Get_All_CollectEffect_EachGrade(5),
              (List<std::string>{"최대 체력 + 5"}))
        << "the view of all grades agrees";
}
