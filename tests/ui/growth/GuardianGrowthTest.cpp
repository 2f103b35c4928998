// How guardians grow: others are taken apart for experience, which then pays for the next star.
#include "ui/growth/GuardiansFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/ShowPart.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/ResultCodes.h"
#include "ui/growth/guardians/Control_SuhoGrow_Grow.h"
#include "ui/growth/guardians/Control_SuhoGrow_GrowStar.h"
#include "ui/growth/guardians/Control_SuhoGrow_Restart.h"
#include "ui/growth/guardians/Control_SuhoGrow_Select.h"
#include "ui/growth/guardians/Control_SuhoGrow_SuhoOverResult.h"
#include "ui/growth/guardians/UICon_Confirm_SuhoUpGradeResult.h"
#include "ui/growth/guardians/UICon_Suho.h"

namespace {
// Follows a guardian's growth through three panels of one window: taking spare guardians apart,
// giving stored experience, and trying for a star. In each case the panel sends a request and then
// waits, and an answer delivered by hand moves it on. A try for a star can be presented on a stage
// of its own or, when skipped, in the panel itself, and both ways are followed to their end. What
// a panel shows depends on Game(), so the holdings are set up before it opens.
class GuardianGrowthTest : public GuardiansFixture {
protected:
    static constexpr int StarExperience = 500; // the experience that the first star takes

    // The result can be empty if the panel didn't open, which is why the tests assert it before
    // use.
    Ref<Control_SuhoGrow_GrowStar> OpenRise() {
        const auto window = OpenGuardians();
        window->OpenGrowth("Control_SuhoGrow_GrowStar");
        return window->Object().GetComponentInChildren<Control_SuhoGrow_GrowStar>();
    }
    // Opens the panel for a dog that has everything its first star takes.
    Ref<Control_SuhoGrow_GrowStar> OpenRiseOfAReadyDog() {
        // The guardian has to be held first, as its experience is written into the entry that Hold
        // creates. Five stones are more than the two that the panel asks for.
        Hold(Dog);
        Game().dicSinSu_HoldData[Dog]->_i32Exp = StarExperience;
        OwnSome(UpgradeStone, 5);
        return OpenRise();
    }
    // The server's answer to a try for the dog's next star. A try that fails costs no experience.
    static void RiseEnds(bool hasRisen) {
        // The outcome is told by the star alone: a failed try leaves it at 0 and returns the full
        // 500, and a success brings star 1 with the experience used up.
        SP_SINSUGROW answer;
        answer._i32Type = GuardianGrowth::Rise;
        answer._i32SinsuId = Dog;
        answer._i32Star = hasRisen ? 1 : 0;
        answer._i32Exp = hasRisen ? 0 : StarExperience;
        Arrives(answer);
    }
};
} // namespace

TEST_F(GuardianGrowthTest, OneOfEachStaysWhenOthersAreTakenApart) {
    Hold(Dog, 3);
    Hold(Magpie);
    Hold(Hare, 5);
    const auto window = OpenGuardians();
    SpiritInfo& info = *window->Control_SuhoInfo_Combine;
    window->OpenGrowth("Control_SuhoGrow_Restart");
    App::RunFrames(2);
    const auto panel = window->Object().GetComponentInChildren<Control_SuhoGrow_Restart>();
    ASSERT_TRUE(panel);
    // Three are held and three presses are made, but one has to stay, so the count stops at 2. The
    // single magpie can't be picked at all for the same reason.
    for (int i = 0; i < 3; ++i) ASSERT_TRUE(Press(info, Dog));
    ASSERT_TRUE(Press(info, Magpie));
    EXPECT_EQ(panel->GetCurRegistCount(Dog), 2);
    EXPECT_EQ(panel->GetCurRegistCount(Magpie), 0);
    // A tap on a picked guardian puts one of them back, from 2 to 1.
    ASSERT_TRUE(Tap(&panel->ListItem_Suhos[0]->Object()));
    EXPECT_EQ(panel->GetCurRegistCount(Dog), 1);
    info.ClickSubTab(TabOfGrade(2));
    // Picks anew from the grade that is listed, and drops what was picked before. Of five hares
    // four are taken.
    panel->AutoAdd();
    EXPECT_EQ(panel->GetCurRegistCount(Dog), 0) << "its grade isn't listed now";
    EXPECT_EQ(panel->GetCurRegistCount(Hare), 4);

    ASSERT_TRUE(Tap(&panel->_Image_Scrap->Object()));
    Agree();
    panel->ClickRestar(); // too late: the question has been answered already
    const auto request = Sent<CP_SINSUSCRAP>();
    EXPECT_EQ(request._i32ArrSinsu_Id[0], Hare);
    EXPECT_EQ(request._i32ArrSinsu_Count[0], 4);
    SP_SINSUSCRAP answer;
    answer._i32Result = ENUM_ALL_ERROR_FAILED;
    Arrives(answer);
    EXPECT_EQ(panel->GetCurRegistCount(Hare), 4) << "refused: what was picked stays";
    // The same answer comes again as a success. The picks are cleared now and not when the request
    // goes out, so a refusal costs the player nothing.
    answer._i32Result = SUCCESS;
    answer._i32RewardPetExp = 80;
    Arrives(answer);
    EXPECT_EQ(Game().petexp, 80);
    EXPECT_EQ(panel->GetCurRegistCount(Hare), 0);
    EXPECT_TRUE(IsShown(panel->_Obj_None));
}

TEST_F(GuardianGrowthTest, ExperienceOfTheStoreMakesAGuardianGrow) {
    Hold(Dog);
    Game().petexp = 700;
    const auto window = OpenGuardians();
    window->OpenGrowth("Control_SuhoGrow_Grow");
    const auto panel = window->Object().GetComponentInChildren<Control_SuhoGrow_Grow>();
    ASSERT_TRUE(panel);
    EXPECT_EQ(panel->_Text_Name->GetText(), "삽살개") << "the chosen one is shown at once";
    EXPECT_EQ(panel->_Text_ExpBar->GetText(), "0 / 500");
    EXPECT_FALSE(IsUsable(panel->_Image_Button)) << "nothing is given yet";
    // Gives the smaller of what is stored and what is lacking: of 700 the star takes 500, and 200
    // remain.
    panel->ClickMax();
    App::RunFrames(2);
    EXPECT_EQ(panel->_TextExpConsume->GetText(), "500 / 500") << "no more than the star takes";
    EXPECT_EQ(panel->_Text_AfterPetExp->GetText(), "200");
    ASSERT_TRUE(Tap(&panel->_Image_Button->Object()));
    panel->ClickGrow(); // a second press must not ask again
    const auto request = Sent<CP_SINSUGROW>();
    EXPECT_EQ(request._i32Type, GuardianGrowth::GiveExperience);
    EXPECT_EQ(request._i32SinsuId, Dog);
    EXPECT_EQ(request._i32Exp, 500);

    SP_SINSUGROW answer;
    answer._i32Type = GuardianGrowth::GiveExperience;
    answer._i32SinsuId = Dog;
    // Both numbers are new totals and not differences: the guardian's experience and what is left
    // in the store.
    answer._i32Exp = 500;
    answer._i32PetExp = 200;
    Arrives(answer);
    EXPECT_EQ(panel->E_State(), Control_SuhoGrow_Grow::State::Grawoing);
    // Waits for the bar to fill, for at most 500 frames of 0.05 seconds. If it gets stuck, the
    // test goes on and fails below instead of running forever.
    for (int i = 0; i < 500 && panel->E_State() != Control_SuhoGrow_Grow::State::Ready; ++i) App::RunFrame(0.05f);
    EXPECT_EQ(panel->_Text_ExpBar->GetText(), "500 / 500");
    EXPECT_EQ(panel->_TextExpConsume->GetText(), "") << "it takes no more";
    // A refusal closes the panel, even though no request was open here.
    answer._i32Result = ENUM_ALL_ERROR_FAILED;
    Arrives(answer);
    EXPECT_FALSE(IsShown(panel));
}

TEST_F(GuardianGrowthTest, AStarTakesExperienceAndMaterial) {
    Hold(Dog);
    const auto panel = OpenRise();
    ASSERT_TRUE(panel);
    EXPECT_EQ(panel->_Text_Name->GetText(), "삽살개");
    EXPECT_EQ(panel->_Text_MaterialCount->GetText(), "0 / 2");
    // Both experience and material are lacking, and the toast speaks of the experience, so that is
    // looked at first.
    panel->ClickGrow();
    EXPECT_TRUE(HasToast("UI.SINSUINFO.ERROR.MSG.4")) << "it lacks experience";
}

TEST_F(GuardianGrowthTest, AStarIsPresentedStepByStep) {
    const auto panel = OpenRiseOfAReadyDog();
    ASSERT_TRUE(panel);
    // The press only leads to the stage. The request waits for the first confirmation there.
    panel->ClickGrow();
    EXPECT_FALSE(IsShown(panel));
    App::RunFrames(4);
    const auto stage = manager->Find<UICon_Confirm_SuhoUpGradeResult>(enum_UICon::UICon_Confirm_SuhoUpGradeResult);
    ASSERT_TRUE(stage && IsShown(stage));
    EXPECT_EQ(stage->Text_ItemName->GetText(), "삽살개");
    EXPECT_TRUE(Sent().Empty());
    stage->ClickConfirm();
    EXPECT_EQ(Sent<CP_SINSUGROW>()._i32Type, GuardianGrowth::Rise);
    // A further press while the answer is awaited must not change the state.
    stage->ClickConfirm();
    EXPECT_EQ(stage->_CurState, UICon_Confirm_UpgradeResult_State::ServerWait) << "the answer is awaited";
    RiseEnds(false);
    EXPECT_TRUE(IsShown(stage->FaildEffect[0]));
    // The text of the outcome belongs to a moment of the animation. The test raises that event
    // itself instead of playing the animation.
    stage->AnimationEvent(UpgradeStage::Applies);
    EXPECT_EQ(stage->Text_Outcome->GetText(), GameMain::GetTranslationFile("UI.SUHO.GROW.MSG.3"));
    stage->ClickConfirm();
    App::RunFrames(2);
    EXPECT_FALSE(IsShown(stage));
    EXPECT_FALSE(IsShown(panel));
}

TEST_F(GuardianGrowthTest, WhoSkipsThePresentationSeesTheNewStarAtOnce) {
    const auto panel = OpenRiseOfAReadyDog();
    ASSERT_TRUE(panel);
    // With the presentation skipped, the press on the button sends the request straight away,
    // without the stage.
    panel->ClickSkipButton();
    Sent().Clear();
    panel->ClickGrow();
    EXPECT_EQ(Sent<CP_SINSUGROW>()._i32SinsuId, Dog);
    RiseEnds(true);
    // The panel plays its own short effect before it gives way to the result, so up to 5 seconds
    // are allowed for it.
    for (int i = 0; i < 100 && IsShown(panel); ++i) App::RunFrame(0.05f);
    EXPECT_FALSE(IsShown(panel));
    EXPECT_TRUE(IsShown(manager->Find<UICon_Suho>(enum_UICon::UICon_Suho)->Control_SuhoGrow_SuhoOverResult));
    EXPECT_EQ(Game().dicSinSu_HoldData[Dog]->_i32AwakeStep, 1);
}

TEST_F(GuardianGrowthTest, WhoLeavesWhileATryIsShownHearsHowItEnded) {
    const auto panel = OpenRiseOfAReadyDog();
    ASSERT_TRUE(panel);
    panel->ClickSkipButton();
    panel->ClickGrow();
    RiseEnds(false);
    // A single short frame keeps the effect running. The assertion below makes sure of that, since
    // closing after its end would test something else.
    App::RunFrame(0.05f);
    ASSERT_EQ(panel->E_State(), Control_SuhoGrow_GrowStar::State::Grawoing);
    panel->Close();
    EXPECT_FALSE(IsShown(panel));
    // The effect that would have told the outcome was cut off, so a toast takes over with the text
    // that the stage uses for a failure.
    EXPECT_TRUE(HasToast("UI.SUHO.GROW.MSG.3"));
}
