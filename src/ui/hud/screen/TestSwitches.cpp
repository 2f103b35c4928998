/*
 * Changes the player's own character on request, and slides the panel that holds the switches. The
 * clicks for group job, grade, job and sex write the next value straight into the own character
 * and then call CharChange. This sends all four values together, redraws the character's part of
 * the screen and puts the movement back to walking. So a value must be written before CharChange
 * reads it.
 */
#include "ui/hud/screen/TestSwitches.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/PostProcessing.h"
#include "game/GameOption.h"
#include "map/PostProcessManage.h"
#include "requests/NetworkMain.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// The value after this one. After the last value comes the first one again.
template <typename T>
static T NextOf(T value, T first, T last) {
    // The comparison isn't for equality, so a value beyond the last one starts over too: a class
    // that comes after MONK leads to SWORDMAN.
    return value >= last ? first : T{ToInt(value) + 1};
}

void TestSwitches::Click_GroupJob() {
    OwnCharacter()->groupJob_2914K =
        NextOf(OwnCharacter()->groupJob_2914K, PCGroupJob_2914K::Normal, PCGroupJob_2914K::SinSeon);
    CharChange();
}
void TestSwitches::Click_Grade() {
    OwnCharacter()->grade_2914K =
        NextOf(OwnCharacter()->grade_2914K, PCGrade_2914K::GRADE_TYPE_1dan, PCGrade_2914K::LAST);
    CharChange();
}
void TestSwitches::Click_Job() {
    // Only the four classes with which the game began.
    OwnCharacter()->_Job = NextOf(OwnCharacter()->_Job, JOB_TYPE::SWORDMAN, JOB_TYPE::MONK);
    CharChange();
}
void TestSwitches::Click_Sex() {
    OwnCharacter()->sex = NextOf(OwnCharacter()->sex, PCSex::Man, PCSex::Woman);
    CharChange();
}
void TestSwitches::CharChange() {
    const Ref<PC> own = OwnCharacter();
    Game().networkMain->SendTestChangeCharctor(static_cast<int>(own->groupJob_2914K), static_cast<int>(own->_Job),
                                               static_cast<int>(own->grade_2914K), static_cast<int>(own->sex));
    Screen().SetUI_Char();
    Move_TypeReSet();
}
void TestSwitches::Click_MoveType() {
    const int type = ToInt(OwnCharacter()->myMovementType) + 1;
    Game().networkMain->SendMoveTypeChange(MovementType{type});
}
void TestSwitches::Move_TypeReSet() {
    Game().networkMain->SendMoveTypeChange(MovementType::Walking);
}

void TestSwitches::SetTestButtonCon(bool bInit) {
    if (!TestButtonCon) return;
    TestButtonCon->SetActive(Game().gameOption->OnViewDebug);
    // With true the panel ends closed, whatever it was. With false it flips: a closed one opens,
    // and the next call closes it.
    isTestPanelOpen = !bInit && !isTestPanelOpen;
    constexpr float OutOfSight = -270;
    // Closing doesn't deactivate the panel, it only moves it 270 units to the left.
    TestButtonCon->Rectangle()->SetAnchoredPosition({isTestPanelOpen ? 0 : OutOfSight, 0});
    if (Image_TestBtnCon)
        Image_TestBtnCon->Object().SetLocalRotation(Quaternion::Euler(0, 0, isTestPanelOpen ? 0 : 180));
}

void TestSwitches::ClickFrameTest() {
    const Ref<PostProcessing>& effects = Game()._PostProcessManage->_Volume;
    effects->SetEnabled(!effects->IsEnabled());
}
