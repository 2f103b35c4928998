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
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/zodiac/Control_ZodiacStoneEnforce_Multy.h"
#include "ui/growth/zodiac/UICon_ZodiacStone.h"
#include "ui/growth/zodiac/ZodiacStoneIcon.h"
#include "ui/growth/zodiac/ZodiacStoneSlotCon.h"
#include "ui/growth/zodiac/ZodiacStones.h"

// --- One try

void ZodiacStoneSlotCon::ClickSkipBtn() {
    bSkipCheck = !bSkipCheck;
    ShowPart(Obj_SkipCheckMark, bSkipCheck);
    if (bSkipCheck) Game().SoundEffect("Sound_UI_Check");
}
void ZodiacStoneSlotCon::ClickEnchant() {
    if (bSkipCheck) return SendOne();
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, &ZodiacStoneSlotCon::SendOne},
                                          {.Content = Words("UI.ZodiacStone.SlotEnchant.CONFIRM_CONTENT"),
                                           .Title = Words("UI.ZodiacStone.SlotEnchant.CONFIRM_TITLE")});
}
void ZodiacStoneSlotCon::SendOne() {
    if (autoStopCheck()) return ToastWords("UI.ZodiacStone.SlotEnchant.AutoStopCheck.Text");
    working = InputLock(UILock::ZodiacEnchant, *this);
    startEnchant();
}
void ZodiacStoneSlotCon::startEnchant() {
    if (iCurClickSlotIndex < 0) return working.Release();
    Requests::Ask(
        *this, [this] { Game().networkMain->SendZodiacSlotIndex(iCurClickSlotIndex); },
        [this](RequestEnd how) {
            // Without a result nothing is shown that would end the try.
            if (how != RequestEnd::Answered || !_autoEnchantFuncCo.IsRunning()) CloseEnchant();
        });
}

// --- A run

void ZodiacStoneSlotCon::ClickAutoEnchant() {
    if (b_BeingAutoEnchantProgress()) return StopRun();
    control_ZodiacStoneEnforce_Multy->selectZodiacStoneSIot_EnchantVIew->Image_ZodiacStone->SetSprite(
        selectZodiacStonSIot->Image_ZodiacStone->GetSprite());
    control_ZodiacStoneEnforce_Multy->Open(iCurClickSlotIndex, {this, &ZodiacStoneSlotCon::ConfirmRun});
}
void ZodiacStoneSlotCon::ConfirmRun(int level) {
    if (bSkipCheck) return startAutoEnchant(level);
    const auto answer = [this, level] { startAutoEnchant(level); };
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, answer},
                                          {.Content = Words("UI.ZodiacStone.SlotEnchant.CONFIRM_AUTOCONTENT"),
                                           .Title = Words("UI.ZodiacStone.SlotEnchant.CONFIRM_AUTOTITLE")});
}
void ZodiacStoneSlotCon::startAutoEnchant(int level) {
    control_ZodiacStoneEnforce_Multy->Close();
    if (autoStopCheck()) return ToastWords("UI.ZodiacStone.SlotEnchant.AutoStopCheck.Text");
    run = Run::On;
    targetLevel = level;
    SetEnchantButton();
    startEnchant();
}
void ZodiacStoneSlotCon::StopRun() {
    run = Run::Stopping;
    SetEnchantButton();
}

// --- What comes of a try

void ZodiacStoneSlotCon::EnchantNetworkResult(int result, int slot, bool hasRisen) {
    if (Object().ActiveInHierarchy()) Start(_autoEnchantFuncCo, NetworkResultAfterBasicEffect(result, hasRisen, slot));
}
Routine ZodiacStoneSlotCon::NetworkResultAfterBasicEffect(int result, bool hasRisen, int slot) {
    if (result != 0) {
        working.Release();
    } else {
        Restart(hasRisen ? Obj_SuccessEffect : Obj_FailEffect);
        Game().SoundEffect(hasRisen ? "Sound_Rein_Success" : "Sound_Rein_Fail");
    }
    co_await Seconds(2);
    const int level = Zodiac::SlotLevel(slot);
    if (result == 0) ShowNewLevel(slot, level);
    ShowPart(Obj_SuccessEffect, false);
    ShowPart(Obj_FailEffect, false);
    co_await Seconds(0.5f);
    GoOnOrEnd(level);
}

void ZodiacStoneSlotCon::ShowNewLevel(int slot, int level) {
    if (!Zodiac::SlotRow(slot, level)) return;
    UpdateTotalAbility();
    if (slot != iCurClickSlotIndex) return; // a late answer: the player has chosen another slot since
    ShowLevels(slot);
    selectZodiacStonSIot->SetSlotIcon(*_zodiacSlotList[slot]);
    ShowPart(Obj_Enchant, true);
    ShowChance();
    SetEnchantButton();
    const Row* next = NextLevel();
    if (next && !CanPay(next) && IsBusy() && targetLevel > level)
        ToastWords("UICon_ZodiacStone.Content.SelecteEnchant.TargetEnchant.NotEnough.Text");
}

// An automatic run ends when the chosen level is reached, when the player has stopped it, or when he can't pay any
// more.
void ZodiacStoneSlotCon::GoOnOrEnd(int level) {
    working.Release();
    const bool isReached = IsBusy() && level >= targetLevel;
    if (b_BeingAutoEnchantProgress() && !isReached && CanPay(NextLevel())) return startEnchant();
    if (isReached) ToastWords("UICon_ZodiacStone.Content.SelecteEnchant.TargetEnchant.Success.Text", true);
    run = Run::None;
    SetEnchantButton();
}
void ZodiacStoneSlotCon::CloseEnchant() {
    working.Release();
    Stop(_autoEnchantFuncCo);
    run = Run::None;
    ShowPart(Obj_SuccessEffect, false);
    ShowPart(Obj_FailEffect, false);
    SetEnchantButton();
}
