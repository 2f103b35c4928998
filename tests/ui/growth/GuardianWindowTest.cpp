// The windows of guardians and transforms: their lists, slots, growth and gifts.
#include "ui/growth/GuardiansFixture.h"

#include "ItemNumbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/Settings.h"
#include "game/records/AppliedStates.h"
#include "game/records/Growth.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Growth.h"
#include "protocol/Login.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/growth/guardians/Control_AppearanceCon.h"
#include "ui/growth/guardians/Control_SuhoGrow_Grow.h"
#include "ui/growth/guardians/Control_SuhoGrow_GrowStar.h"
#include "ui/growth/guardians/Control_SuhoGrow_Restart.h"
#include "ui/growth/guardians/Control_SuhoGrow_Select.h"
#include "ui/growth/guardians/Control_SuhoGrow_SuhoOverResult.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/SpiritRows.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/growth/guardians/UICon_Confirm_SuhoUpGradeResult.h"
#include "ui/growth/guardians/UICon_Suho.h"
#include "ui/growth/guardians/UICon_Transform.h"
#include "ui/growth/synthesis/Control_SynthesisBouns.h"
#include "world/Pet.h"

namespace {
class GuardianWindowTest : public GuardiansFixture {
protected:
    static void Summoned(int guardian) {
        SP_SINSUSELECT answer;
        answer._i32UseSinsuId = guardian;
        Arrives(answer);
    }
    Ref<Control_SuhoGrow_Select> OpenSlots(const UICon_Suho& window) {
        EXPECT_TRUE(Tap(&window.Control_SuhoInfo_Combine->_Image_Grow->Object()));
        return window.Object().GetComponentInChildren<Control_SuhoGrow_Select>();
    }
    Ref<Control_SuhoGrow_GrowStar> OpenRise(UICon_Suho& window) {
        window.OpenGrowth("Control_SuhoGrow_GrowStar");
        return window.Object().GetComponentInChildren<Control_SuhoGrow_GrowStar>();
    }
    // The answer to a try for the next star.
    static void Rises(int guardian, int star, int experience) {
        SP_SINSUGROW answer;
        answer._i32Type = GuardianGrowth::Rise;
        answer._i32SinsuId = guardian;
        answer._i32Star = star;
        answer._i32Exp = experience;
        Arrives(answer);
    }
};
using Listing = std::vector<int>;
} // namespace

TEST_F(GuardianWindowTest, NamesAreWrapped) {
    const std::pair<const char*, const char*> cases[]{{"abc defgh ij", "abc\ndefgh\nij"},
                                                      {"abcdefghij", "abcdefg\nhij"},
                                                      {"단정학", "단정학"},
                                                      {"천년 도깨비", "천년 도깨비"},
                                                      {"", ""}};
    for (const auto& [name, wrapped] : cases) EXPECT_EQ(SpiritIcon::ProcessText(name), wrapped);
}

TEST_F(GuardianWindowTest, ListBeginsWithTheSummonedAndFollowsItsFilters) {
    Hold(101, 3);
    Hold(301);
    Hold(502);
    me->Arr_SummonSinSu[0].iSinSuID = 101;
    const auto window = OpenGuardians();
    SpiritInfo& info = *window->Control_SuhoInfo_Combine;
    const Listing all = Listed(info);
    ASSERT_GE(all.size(), 5u);
    EXPECT_EQ(Listing(all.begin(), all.begin() + 5), (Listing{101, 502, 301, 703, 702}));
    EXPECT_EQ(info.ClickedListItemKey(), 101);
    EXPECT_EQ(info.FindRow(101)->Text_Cnt->GetText(), "여분 2");
    EXPECT_EQ(info.FindRow(301)->Text_Cnt->GetText(), "");
    EXPECT_TRUE(IsShown(info.FindRow(602)->Filter));

    ASSERT_TRUE(Tap(info.SubTab[2]));
    EXPECT_EQ(Listed(info), (Listing{502, 503, 501}));
    EXPECT_EQ(info.ClickedListItemKey(), 502) << "the summoned one is filtered out";
    info.ClickSubTab(0);
    info.ClickFilter(1);
    for (int index : Listed(info)) EXPECT_NE(Spirits::Guardians().Find(index)->Attack, 2) << index;
    EXPECT_EQ(Listed(info)[0], 101) << "it fights any way";

    ASSERT_TRUE(Tap(&window->Button_MainTab[ToInt(SuhoUITab::Synthesis)]->Object()));
    EXPECT_EQ(Listed(info), (Listing{101})) << "only copies that can be spared are joined";
    window->ClickMainTab(ToInt(SuhoUITab::Scrap_Ready));
    EXPECT_EQ(window->MainTab, ToInt(SuhoUITab::Synthesis));
}

TEST_F(GuardianWindowTest, SummonsTheChosenOneAndSendsItAway) {
    Hold(101);
    Hold(602);
    auto window = OpenGuardians();
    SpiritInfo& info = *window->Control_SuhoInfo_Combine;
    EXPECT_EQ(info.ClickedListItemKey(), 602);
    ASSERT_TRUE(Press(info, 601));
    EXPECT_FALSE(IsUsable(window->Control_SuhoInfo_Combine->Button_Summon)) << "the player doesn't have it";
    EXPECT_FALSE(IsUsable(info.Button_Awaken));
    ASSERT_TRUE(Press(info, 101));
    EXPECT_TRUE(IsUsable(info.Button_Awaken));
    // Its row shows another one once the list has moved.
    info.FindRow(101)->DataKey = 602;
    info._iUpdateSelectIndex = 101;
    Game().dicSinSu_HoldData[101]->_i32AwakeStep = Spirits::Guardians().Find(101)->Awakenings.Count();
    window->Control_SuhoInfo_Combine->UpdateList();
    EXPECT_FALSE(IsUsable(info.Button_Awaken)) << "that was the last one";
    ASSERT_TRUE(Tap(&window->Control_SuhoInfo_Combine->Button_Summon->Object()));
    EXPECT_FALSE(IsShown(window));
    ASSERT_GE(Sent().Count(), 1);
    const auto& request = reinterpret_cast<const CP_SINSUSELECT&>(Sent()[0][0]);
    EXPECT_EQ(request.i32Type, SpiritCall::Summon);
    EXPECT_EQ(request.i32SinsuIndex, 101);

    Summoned(101);
    Requests::EndAll(RequestEnd::Answered);
    window = OpenGuardians();
    EXPECT_EQ(window->Control_SuhoInfo_Combine->Text_BtnSummon->GetText(), "소환 해제");
    window->Control_SuhoInfo_Combine->ClickSummon();
    EXPECT_EQ(reinterpret_cast<const CP_SINSUSELECT&>(Sent()[0][0]).i32Type, SpiritCall::Release);
}

TEST_F(GuardianWindowTest, StatsAreComparedWithTheOneInUse) {
    Hold(101, 1, 1);
    Hold(102);
    me->Arr_SummonSinSu[0].iSinSuID = 101;
    SpiritInfo& info = *OpenGuardians()->Control_SuhoInfo_Combine;
    info.SetStatText(102);
    EXPECT_TRUE(Contains(info.Text_Eff->GetText(), "▲1") && Contains(info.Text_Eff->GetText(), "▼4"))
        << info.Text_Eff->GetText();
    EXPECT_TRUE(IsShown(info._AwakenEffCon)) << "the one in use has awakened";
    EXPECT_TRUE(Contains(info._Text_AwakenEff->GetText(), "▼"));
    EXPECT_FALSE(IsShown(info._SinsungEffCon));
    info.SetStatText(602);
    EXPECT_FALSE(IsShown(info._AwakenEffCon)) << "the player doesn't have it";
    info.SetStatText(999);
    EXPECT_EQ(info.Text_Eff->GetText(), "없음");
}

TEST_F(GuardianWindowTest, SwitchHidesTheSummonedAndIsKeptWhenTheWindowCloses) {
    me->Arr_SummonSinSu[0].iSinSuID = 101;
    const auto seen = Templates::Make<Pet>("Tavrin_Pet");
    seen->_i32DataArr = 0;
    me->list_myPet.Add(seen);
    const auto window = OpenGuardians();
    ASSERT_TRUE(Tap(window->_obj_SettingCheck->Parent()));
    EXPECT_TRUE(me->list_myPet.Empty());
    EXPECT_EQ(me->Arr_SummonSinSu[0].iSinSuID, 101) << "it comes back with the switch";
    EXPECT_TRUE(IsShown(window->_obj_SettingCheck));
    EXPECT_EQ(Sent<CP_REDRAWLIST>().iType, ToInt(ConfirmType::Sinsu));
    window->Close();
    EXPECT_EQ(Sent<CP_Setting>().dwSettings[0], 1u << 25);
}

TEST_F(GuardianWindowTest, TheBestAreChosenForOpenSlots) {
    Hold(101);
    Hold(602, 1, 1);
    const auto window = OpenGuardians();
    const auto slots = OpenSlots(*window);
    ASSERT_TRUE(slots);
    EXPECT_FALSE(IsShown(slots->listItem_Control_SuhoGrow_Selects_Main[0]->_Image_OFF));
    EXPECT_TRUE(IsShown(slots->listItem_Control_SuhoGrow_Selects_Main[1]->_Image_OFF));
    slots->Click_Auto();
    for (int i = 0; i < 60; ++i) App::RunFrame(0.02f);
    EXPECT_EQ(slots->UserSelectSuhoId_Main, (List<int>{602, 0, 0}));
    EXPECT_TRUE(slots->CheckAnyChange());
    slots->OnClickSave();
    EXPECT_EQ(Sent<CP_SINSUSELECT>().i32SinsuIndex, 602);
    Summoned(602);
    EXPECT_EQ(slots->_E_State, Control_SuhoGrow_Select::State::_Idle);
    EXPECT_FALSE(slots->CheckAnyChange());
    EXPECT_EQ(window->AppearanceCon->Text_CurrentTransformSkinName->GetText(), "청룡");
}

TEST_F(GuardianWindowTest, WhatIsntSavedStaysWhenASlotOpensAndGoesWhenItIsRefused) {
    Hold(101);
    Hold(602);
    Summoned(602);
    const auto slots = OpenSlots(*OpenGuardians());
    ASSERT_TRUE(slots);
    SP_SINSUSOKET open; // a level later
    open._i32ArrLevel[2] = 40;
    Arrives(open);
    EXPECT_FALSE(IsShown(slots->listItem_Control_SuhoGrow_Selects_Main[1]->_Image_OFF));
    EXPECT_TRUE(IsShown(slots->listItem_Control_SuhoGrow_Selects_Main[2]->_Image_OFF));
    slots->UserSelectSuhoId_Main[1] = 101;
    open._i32ArrLevel[2] = 0;
    Arrives(open);
    EXPECT_EQ(slots->UserSelectSuhoId_Main, (List<int>{602, 101, 0}));
    slots->OnClickSave();
    EXPECT_EQ(Sent<CP_SINSUSOKET>()._i32ArrSinsuId[0], 101);
    open._i32Result = ENUM_ALL_ERROR_FAILED;
    Arrives(open);
    EXPECT_EQ(slots->UserSelectSuhoId_Main, (List<int>{602, 0, 0}));
}

TEST_F(GuardianWindowTest, APressedSlotTakesThePickedOneAtOnce) {
    Hold(101);
    Hold(602);
    Summoned(602);
    const auto window = OpenGuardians();
    const auto slots = OpenSlots(*window);
    ASSERT_TRUE(slots);
    slots->OnClickSave();
    EXPECT_TRUE(Sent().Empty()) << "nothing has changed";
    ASSERT_TRUE(Press(*window->Control_SuhoInfo_Combine, 101));
    ASSERT_TRUE(Tap(&slots->listItem_Control_SuhoGrow_Selects_Main[1]->Object()));
    EXPECT_TRUE(Sent().Empty()) << "that one is closed";
    ASSERT_TRUE(Tap(&slots->listItem_Control_SuhoGrow_Selects_Main[0]->Object()));
    EXPECT_EQ(reinterpret_cast<const CP_SINSUSELECT&>(Sent()[0][0]).i32SinsuIndex, 101);
    EXPECT_FALSE(IsShown(window));
}

TEST_F(GuardianWindowTest, TheBackKeyClosesThePanelOfSlotsFirst) {
    Hold(101);
    const auto window = OpenGuardians();
    const auto slots = OpenSlots(*window);
    ASSERT_TRUE(IsShown(slots));
    manager->EscapeController();
    EXPECT_FALSE(IsShown(slots));
    EXPECT_TRUE(IsShown(window));
}

TEST_F(GuardianWindowTest, OneOfEachStaysWhenOthersAreTakenApart) {
    Hold(101, 3);
    Hold(102);
    Hold(201, 5);
    const auto window = OpenGuardians();
    SpiritInfo& info = *window->Control_SuhoInfo_Combine;
    window->OpenGrowth("Control_SuhoGrow_Restart");
    App::RunFrames(2);
    const auto panel = window->Object().GetComponentInChildren<Control_SuhoGrow_Restart>();
    ASSERT_TRUE(panel);
    for (int i = 0; i < 3; ++i) ASSERT_TRUE(Press(info, 101));
    ASSERT_TRUE(Press(info, 102));
    EXPECT_EQ(panel->GetCurRegistCount(101), 2);
    EXPECT_EQ(panel->GetCurRegistCount(102), 0);
    ASSERT_TRUE(Tap(&panel->ListItem_Suhos[0]->Object()));
    EXPECT_EQ(panel->GetCurRegistCount(101), 1);
    info.ClickSubTab(5); // grade 2
    panel->AutoAdd();
    EXPECT_EQ(panel->GetCurRegistCount(101), 0);
    EXPECT_EQ(panel->GetCurRegistCount(201), 4);

    ASSERT_TRUE(Tap(&panel->_Image_Scrap->Object()));
    App::RunFrames(4);
    panel->ClickRestar(); // the question has been answered
    const auto request = Sent<CP_SINSUSCRAP>();
    EXPECT_EQ(request._i32ArrSinsu_Id[0], 201);
    EXPECT_EQ(request._i32ArrSinsu_Count[0], 4);
    SP_SINSUSCRAP answer;
    answer._i32Result = 1;
    Arrives(answer);
    EXPECT_EQ(panel->GetCurRegistCount(201), 4) << "refused: what was picked stays";
    answer._i32Result = 0;
    answer._i32RewardPetExp = 80;
    Arrives(answer);
    EXPECT_EQ(Game().petexp, 80);
    EXPECT_EQ(panel->GetCurRegistCount(201), 0);
    EXPECT_TRUE(IsShown(panel->_Obj_None));
}

TEST_F(GuardianWindowTest, ExperienceOfTheStoreMakesAGuardianGrow) {
    Hold(101);
    Game().petexp = 700;
    const auto window = OpenGuardians();
    window->OpenGrowth("Control_SuhoGrow_Grow");
    const auto panel = window->Object().GetComponentInChildren<Control_SuhoGrow_Grow>();
    ASSERT_TRUE(panel);
    EXPECT_EQ(panel->_Text_Name->GetText(), "삽살개") << "the chosen one is shown at once";
    EXPECT_EQ(panel->_Text_ExpBar->GetText(), "0 / 500");
    EXPECT_FALSE(IsUsable(panel->_Image_Button)) << "nothing is given yet";
    panel->ClickMax();
    App::RunFrames(2);
    EXPECT_EQ(panel->_TextExpConsume->GetText(), "500 / 500") << "no more than the star takes";
    EXPECT_EQ(panel->_Text_AfterPetExp->GetText(), "200");
    ASSERT_TRUE(Tap(&panel->_Image_Button->Object()));
    panel->ClickGrow();
    const auto request = Sent<CP_SINSUGROW>();
    EXPECT_EQ(request._i32Type, GuardianGrowth::GiveExperience);
    EXPECT_EQ(request._i32SinsuId, 101);
    EXPECT_EQ(request._i32Exp, 500);

    SP_SINSUGROW answer;
    answer._i32Type = GuardianGrowth::GiveExperience;
    answer._i32SinsuId = 101;
    answer._i32Exp = 500;
    answer._i32PetExp = 200;
    Arrives(answer);
    EXPECT_EQ(panel->E_State(), Control_SuhoGrow_Grow::State::Grawoing);
    for (int i = 0; i < 500 && panel->E_State() != Control_SuhoGrow_Grow::State::Ready; ++i) App::RunFrame(0.05f);
    EXPECT_EQ(panel->_Text_ExpBar->GetText(), "500 / 500");
    EXPECT_EQ(panel->_TextExpConsume->GetText(), "") << "it takes no more";
    answer._i32Result = 1;
    Arrives(answer);
    EXPECT_FALSE(IsShown(panel));
}

TEST_F(GuardianWindowTest, AStarTakesExperienceAndMaterial) {
    Hold(101);
    const auto panel = OpenRise(*OpenGuardians());
    ASSERT_TRUE(panel);
    EXPECT_EQ(panel->_Text_Name->GetText(), "삽살개");
    EXPECT_EQ(panel->_Text_MaterialCount->GetText(), "0 / 2");
    panel->ClickGrow();
    EXPECT_TRUE(HasToast("UI.SINSUINFO.ERROR.MSG.4")) << "it lacks experience";
}

TEST_F(GuardianWindowTest, AStarIsPresentedStepByStep) {
    Hold(101);
    Game().dicSinSu_HoldData[101]->_i32Exp = 500;
    Own(UpgradeStone, 0, 5);
    const auto panel = OpenRise(*OpenGuardians());
    ASSERT_TRUE(panel);
    panel->ClickGrow();
    EXPECT_FALSE(IsShown(panel));
    App::RunFrames(4);
    const auto stage = manager->Find<UICon_Confirm_SuhoUpGradeResult>(enum_UICon::UICon_Confirm_SuhoUpGradeResult);
    ASSERT_TRUE(stage && IsShown(stage));
    EXPECT_EQ(stage->Text_ItemName->GetText(), "삽살개");
    EXPECT_TRUE(Sent().Empty());
    stage->ClickConfirm();
    EXPECT_EQ(Sent<CP_SINSUGROW>()._i32Type, GuardianGrowth::Rise);
    stage->ClickConfirm();
    EXPECT_EQ(stage->_CurState, UICon_Confirm_UpgradeResult_State::ServerWait) << "the answer is awaited";
    Rises(101, 0, 500);
    EXPECT_TRUE(IsShown(stage->FaildEffect[0])) << "it has failed";
    stage->AnimationEvent(UpgradeStage::Applies);
    EXPECT_EQ(stage->Text_Outcome->GetText(), GameMain::GetTranslationFile("UI.SUHO.GROW.MSG.3"));
    stage->ClickConfirm();
    App::RunFrames(2);
    EXPECT_FALSE(IsShown(stage));
    EXPECT_TRUE(IsShown(panel)) << "for another try";
}

TEST_F(GuardianWindowTest, WhoSkipsThePresentationSeesTheNewStarAtOnce) {
    Hold(101);
    Game().dicSinSu_HoldData[101]->_i32Exp = 500;
    Own(UpgradeStone, 0, 5);
    const auto window = OpenGuardians();
    const auto panel = OpenRise(*window);
    ASSERT_TRUE(panel);
    panel->ClickSkipButton();
    Sent().Clear();
    panel->ClickGrow();
    EXPECT_EQ(Sent<CP_SINSUGROW>()._i32SinsuId, 101);
    Rises(101, 1, 0);
    for (int i = 0; i < 100 && IsShown(panel); ++i) App::RunFrame(0.05f);
    EXPECT_FALSE(IsShown(panel));
    EXPECT_TRUE(IsShown(window->Control_SuhoGrow_SuhoOverResult));
    EXPECT_EQ(Game().dicSinSu_HoldData[101]->_i32AwakeStep, 1);
}

TEST_F(GuardianWindowTest, WhoLeavesWhileATryIsShownHearsHowItEnded) {
    Hold(101);
    Game().dicSinSu_HoldData[101]->_i32Exp = 500;
    Own(UpgradeStone, 0, 5);
    const auto panel = OpenRise(*OpenGuardians());
    ASSERT_TRUE(panel);
    panel->ClickSkipButton();
    panel->ClickGrow();
    Rises(101, 0, 500);
    App::RunFrame(0.05f);
    ASSERT_EQ(panel->E_State(), Control_SuhoGrow_GrowStar::State::Grawoing);
    panel->Close();
    EXPECT_FALSE(IsShown(panel));
    EXPECT_TRUE(HasToast("UI.SUHO.GROW.MSG.3"));
}

// --- Transforms

TEST_F(GuardianWindowTest, OwnLookStandsBehindTheHeldTransforms) {
    HoldForm(101, 2);
    HoldForm(301);
    HoldForm(Spirits::OwnLook);
    const auto window = OpenTransforms();
    Control_TransformInfo_Combine& info = *window->Control_TransformInfo_Combine;
    const Listing all = Listed(info);
    EXPECT_EQ(Listing(all.begin(), all.begin() + 4), (Listing{301, 101, Spirits::OwnLook, 701}));
    ASSERT_TRUE(Press(info, Spirits::OwnLook));
    EXPECT_FALSE(IsUsable(info.Button_Transform));
    EXPECT_EQ(info.Text_Eff->GetText(), GameMain::GetTranslationFile("UI.TRANSFORM.JOB_INMISIBLE_EFF"));
    info.ClickSubTab(3);
    EXPECT_EQ(Listed(info), (Listing{403, 402, 401}));
    window->ClickMainTab(ToInt(TransformUITab::Synthesis));
    EXPECT_EQ(Listed(info), (Listing{101}));
}

TEST_F(GuardianWindowTest, TellsWhoCanTransform) {
    HoldForm(101);
    const auto window = OpenTransforms();
    Control_TransformInfo_Combine& info = *window->Control_TransformInfo_Combine;
    int& jobs = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo[101]->iTransform_Job;
    struct {
        int Jobs;
        const char* Label;
        bool Fits;
    } const cases[]{
        {-1, "모든 직업", true}, {0b101, "검객, 도사 직업", true}, {0b110, "궁수, 도사 직업", false}, {127, "", true}};
    for (const auto& each : cases) {
        jobs = each.Jobs;
        ASSERT_TRUE(Press(info, 101));
        EXPECT_EQ(info.Text_TargetJob->GetText(), each.Label);
        EXPECT_EQ(IsUsable(info.Button_Transform), each.Fits) << each.Label;
        EXPECT_EQ(IsUsable(info.Button_Engrave->GetComponent<Image>()), each.Fits) << each.Label;
    }
    info.ClickTransform();
    const auto& request = reinterpret_cast<const CP_SinSu_Summon&>(Sent()[0][0]);
    EXPECT_EQ(request.iType, SpiritCall::TurnInto);
    EXPECT_EQ(request.iSinsuIndex, 101);
    EXPECT_FALSE(IsShown(window));
}

TEST_F(GuardianWindowTest, GuardiansThatAreKeptAsDrawnLeadToGifts) {
    constexpr int Big = 2;
    constexpr auto Confirmed = static_cast<int>(RewardType::Suho_Confirmed);
    const auto window = OpenGuardians();
    window->ClickMainTab(ToInt(SuhoUITab::Retry));
    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();
    SP_REDRAW kept;
    kept.iType = ToInt(ConfirmType::Sinsu);
    Arrives(kept);
    ASSERT_EQ(Sent().Count(), 2);
    EXPECT_EQ(reinterpret_cast<const CP_SYNTHESIS_FULLSTACK_COUNT&>(Sent()[1][0]).i32Type, Confirmed)
        << "it counts at once";
    Sent().Clear();

    SP_SYNTHESIS_FULLSTACK_COUNT counts;
    counts.i32Type = Confirmed;
    counts.i32Count[Big] = 10;
    for (int i = 0; i < 3; ++i) counts.i32TradeCount[i] = 10;
    // A gift that the define table doesn't name isn't offered.
    auto& defines = TextDataHolder::GetTextData_Define().m_dicTextData_Define;
    const std::string small = defines["SuhoFullStack_ItemIndex_Low"];
    defines.Remove("SuhoFullStack_ItemIndex_Low");
    Arrives(counts);
    defines.Set("SuhoFullStack_ItemIndex_Low", small);
    Control_SynthesisBouns& gifts = *window->ConfirmedGifts;
    EXPECT_FALSE(IsShown(gifts.ListItemGrade_Low));
    EXPECT_TRUE(IsShown(gifts.ListItemGrade_High));

    Requests::EndAll(RequestEnd::Answered);
    for (int result : {1, 0}) {
        gifts.OnClickRequest_Reward(Control_SynthesisBouns::Big);
        EXPECT_EQ(Sent<CP_SYNTHESIS_FULLSTACK_REQUSET>().i32RewardGrade, Big);
        SP_SYNTHESIS_FULLSTACK_REQUSET answer;
        answer.i32Result = result;
        answer.i32Type = Confirmed;
        Arrives(answer);
        App::RunFrames(3);
        EXPECT_EQ(manager->IsUIConActive(enum_UICon::UICon_Confirm_Reward), result == 0);
    }
}
