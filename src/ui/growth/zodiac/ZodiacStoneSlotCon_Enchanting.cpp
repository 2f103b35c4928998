// Enchanting a slot of the zodiac: a single try, or an automatic run up to a chosen level.
#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/OutcomeLook.h"
#include "ui/growth/zodiac/Control_ZodiacStoneEnforce_Multy.h"
#include "ui/growth/zodiac/UICon_ZodiacStone.h"
#include "ui/growth/zodiac/ZodiacStoneIcon.h"
#include "ui/growth/zodiac/ZodiacStoneSlotCon.h"
#include "ui/growth/zodiac/ZodiacStones.h"

// How long the result of a try is shown, and how long it takes from there to the next try, in seconds.
static constexpr float ResultTime = 2, RestTime = 0.5f;

// --- One try

void ZodiacStoneSlotCon::ClickSkipBtn() {
    bSkipCheck = !bSkipCheck;
    ShowPart(Obj_SkipCheckMark, bSkipCheck);
    UISoundManager::PlayTick(bSkipCheck);
}
// Whether a try is allowed is checked in SendOne and not here, because things may change while the
// question is open.
void ZodiacStoneSlotCon::ClickEnchant() {
    if (bSkipCheck) return SendOne();
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, OnYes([this] { SendOne(); })},
                                          {.Content = Words("UI.ZodiacStone.SlotEnchant.CONFIRM_CONTENT"),
                                           .Title = Words("UI.ZodiacStone.SlotEnchant.CONFIRM_TITLE")});
}
void ZodiacStoneSlotCon::SendOne() {
    // During a run the button for a single try is dead, but it comes back as soon as the run is
    // told to stop. The run's last result may still be due then, so the try is refused here.
    if (autoStopCheck()) return ToastUnderWay("UI.ZodiacStone.SlotEnchant.AutoStopCheck.Text");
    if (iCurClickSlotIndex == ZodiacStoneIcon::NoSlot) return;
    // Locked before the request goes out, so that a second press can't send another try.
    working = InputLock(UILock::ZodiacEnchant, *this);
    Requests::Ask(
        *this, [this] { startEnchant(); },
        [this](RequestEnd) {
            // If a result is being shown, NetworkResultAfterBasicEffect releases the lock at its
            // end. After a refusal, or with the page hidden, that routine was never started, and
            // the lock would stay without this line. It counts on EnchantNetworkResult having been
            // called before the request ends.
            if (!_autoEnchantFuncCo.IsRunning()) working.Release(); // there is no result to be shown
        });
}
void ZodiacStoneSlotCon::startEnchant() {
    Game().networkMain->SendZodiacSlotIndex(iCurClickSlotIndex);
}

// --- A run

void ZodiacStoneSlotCon::ClickAutoEnchant() {
    // Stopping doesn't cut off a try that was already sent; it only keeps the run from sending
    // another. The button is redrawn at once, as it no longer stops anything. Pressed again before
    // the run has ended, it opens the choice of a level, and startAutoEnchant then refuses.
    if (b_BeingAutoEnchantProgress()) {
        run.Stop();
        return SetEnchantButton();
    }
    control_ZodiacStoneEnforce_Multy->selectZodiacStoneSIot_EnchantVIew->Image_ZodiacStone->SetSprite(
        selectZodiacStonSIot->Image_ZodiacStone->GetSprite());
    control_ZodiacStoneEnforce_Multy->Open(iCurClickSlotIndex, {this, &ZodiacStoneSlotCon::ConfirmRun});
}
void ZodiacStoneSlotCon::ConfirmRun(int level) {
    if (bSkipCheck) return startAutoEnchant(level);
    const auto answer = [this, level] { startAutoEnchant(level); };
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, OnYes(answer)},
                                          {.Content = Words("UI.ZodiacStone.SlotEnchant.CONFIRM_AUTOCONTENT"),
                                           .Title = Words("UI.ZodiacStone.SlotEnchant.CONFIRM_AUTOTITLE")});
}
void ZodiacStoneSlotCon::startAutoEnchant(int level) {
    // Closed before the check, so the choice of a level goes away even if the run is refused.
    control_ZodiacStoneEnforce_Multy->Close();
    if (autoStopCheck()) return ToastUnderWay("UI.ZodiacStone.SlotEnchant.AutoStopCheck.Text");
    // Reads the level anew at each call. With 5 as the goal, a slot at level 4 goes on and one at
    // level 5 is done.
    const auto isReached = [this, level] { return Zodiac::SlotLevel(iCurClickSlotIndex) >= level; };
    // Asked before each try, the first included. With 100 points and tries that cost 40 each, the
    // run ends after two, when 20 are left, unless the goal came first.
    const auto next = [this, isReached] {
        return !isReached() && CanPay(NextLevel()) ? AutoMode::GoOn() : AutoMode::End();
    };
    // The goal is tested first, so reaching it with the last points is told as a success and not
    // as a lack of points. A run stopped early with enough points left ends without a message.
    const auto tellEnd = [this, isReached] { // also after a run that the player has stopped
        SetEnchantButton();
        if (isReached())
            ToastWords("UICon_ZodiacStone.Content.SelecteEnchant.TargetEnchant.Success.Text", true);
        else if (!CanPay(NextLevel()))
            ToastWords("UICon_ZodiacStone.Content.SelecteEnchant.TargetEnchant.NotEnough.Text");
    };
    // The pause of 2.5 seconds is as long as NetworkResultAfterBasicEffect takes, so the next try
    // isn't sent while the last result is still on show. If either time changes, both stay in step
    // through the shared constants.
    run.Start(*this, {.Next = next,
                      .Send = [this] { startEnchant(); },
                      .Pause = ResultTime + RestTime,
                      .ShowsLast = true,
                      .Ended = tellEnd});
    // Only after Start does the run count as going on, which turns the second button into the one
    // that stops it.
    SetEnchantButton();
}

// --- What comes of a try

void ZodiacStoneSlotCon::EnchantNetworkResult(int result, int slot, bool hasRisen) {
    // Without a routine for the result, the callback in SendOne gives the input back.
    if (result == 0 && Object().ActiveInHierarchy())
        Start(_autoEnchantFuncCo, NetworkResultAfterBasicEffect(hasRisen, slot));
}
// The new level appears only after the effect has played for 2 seconds, so the numbers don't give
// the outcome away. The lock is held for the rest time too. SendOne alone takes it, so after a try
// of a run there is nothing to release.
Routine ZodiacStoneSlotCon::NetworkResultAfterBasicEffect(bool hasRisen, int slot) {
    Restart(hasRisen ? Obj_SuccessEffect : Obj_FailEffect);
    OutcomeLook::Sound(hasRisen);
    co_await Seconds(ResultTime);
    ShowNewLevel(slot);
    HideEffects();
    co_await Seconds(RestTime);
    working.Release();
}
void ZodiacStoneSlotCon::HideEffects() {
    ShowPart(Obj_SuccessEffect, false);
    ShowPart(Obj_FailEffect, false);
}

void ZodiacStoneSlotCon::ShowNewLevel(int slot) {
    // Comes before the check because the icon of the slot that was tried must show its new level
    // even if another slot is chosen now. The icon of the chosen slot is then copied from it.
    UpdateTotalAbility();
    if (slot != iCurClickSlotIndex) return; // a late answer: the player has chosen another slot since
    ShowLevels(slot);
    selectZodiacStonSIot->SetSlotIcon(*_zodiacSlotList[slot]);
    ShowPart(Obj_Enchant, true);
    ShowChance();
    SetEnchantButton();
}
void ZodiacStoneSlotCon::CloseEnchant() {
    HideEffects();
    SetEnchantButton();
}
