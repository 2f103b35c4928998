/*
 * Runs two independent routines that write to the same label. The cover counts down the seconds
 * that are left in fRemainCool, so it stands still while the object is hidden. The other countdown
 * compares the game clock with a fixed end, PKrefreshTime, so its time goes on while hidden.
 * Enabled picks up whichever of them is unfinished.
 */
#include "ui/framework/widgets/CoolTimeCon.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/texts/TimeTexts.h"
#include "ui/framework/CoolDown.h"
#include "ui/framework/CountDown.h"

COMPONENT(CoolTimeCon, Component, FIELDS(Image_Cool, _Text_Cool), ACTIONS(SetCool))

void CoolTimeCon::SetLabel(const std::string& text) {
    if (_Text_Cool) _Text_Cool->SetText(text);
}

// Hiding the object has stopped what ran.
void CoolTimeCon::Enabled() {
    SetLabel("");
    const bool isResting = fRemainCool > 0 && Image_Cool && Image_Cool->Object().ActiveSelf();
    // With 3 of 10 seconds left, 3 becomes the new whole length.
    if (isResting) SetCool(fRemainCool); // the cover begins full again
    if (PKrefreshTime > Clock::GameTime()) Start(PkcoolTimeCoroutine, UpdateCoolTimeText());
}

// --- The cover of a potion

void CoolTimeCon::SetCool(float fCool) {
    SetLabel("");
    if (!Image_Cool) Image_Cool = GetComponent<Image>();
    if (!Image_Cool) return;
    if (Image_Cool->FillMethod() == Image::Fill::None) Image_Cool->SetFillMethod(Image::Fill::Counterclockwise);
    Image_Cool->Object().SetActive(true);
    // Two routines at once would both subtract from fRemainCool, and the cover would run down too
    // fast.
    Stop(coolRoutine);
    Start(coolRoutine, CoolTime(fCool));
}
Routine CoolTimeCon::CoolTime(float fCool) {
    FillCover(Image_Cool, fCool, fCool);
    for (fRemainCool = fCool; fRemainCool > 0;) {
        fRemainCool -= Clock::FrameTime();
        FillCover(Image_Cool, fRemainCool, fCool);
        SetLabel(TimeLeftText(fRemainCool, TimeForm::CoolDown));
        co_await NextFixedStep();
    }
    // The last step usually goes below zero.
    fRemainCool = 0;
    FillCover(Image_Cool, 0, fCool);
    SetLabel("");
    Image_Cool->Object().SetActive(false);
}

// --- The time of a fight between players

void CoolTimeCon::SetPkCool(uint32_t ui32TimeTick) {
    // The end is stored even if the countdown can't start now. If the new end has already passed,
    // a countdown that still runs isn't stopped here: its loop finds the new time at its next
    // check and clears the label.
    PKrefreshTime = Clock::GameTime() + ui32TimeTick / 1000.f;
    // While the label is hidden, Enabled starts the countdown later.
    if (PKrefreshTime <= Clock::GameTime() || !Object().ActiveInHierarchy()) return;
    Stop(PkcoolTimeCoroutine);
    Start(PkcoolTimeCoroutine, UpdateCoolTimeText());
}
Routine CoolTimeCon::UpdateCoolTimeText() {
    while (PKrefreshTime > Clock::GameTime()) {
        const float left = PKrefreshTime - Clock::GameTime();
        CountDown::Write(_Text_Cool, static_cast<int64_t>(left), TimeLeftText(left, TimeForm::Clock));
        co_await Seconds(1);
    }
    SetLabel("");
}
