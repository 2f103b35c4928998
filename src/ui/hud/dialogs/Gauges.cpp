/*
 * Runs a window for a set time: ConfirmGage opens it and starts from zero, and Step adds the time
 * of each frame until fTimer is reached and closes it.
 */
#include "ui/hud/dialogs/Gauges.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "protocol/enums/FieldActions.h"

COMPONENT(UICON_Confirm_GetheringGage, UICon, FIELDS(Img_Gage, Text_Title), ACTIONS())

void UICON_Confirm_GetheringGage::Restart() {
    fCurTime = 0;
    Img_Gage->SetFillAmount(0);
}
void UICON_Confirm_GetheringGage::Enabled() {
    Restart();
}
void UICON_Confirm_GetheringGage::ConfirmGage(const std::string& _title, float _fTimer) {
    Open();
    Text_Title->SetText(_title);
    fTimer = _fTimer;
    Restart();
}
void UICON_Confirm_GetheringGage::Step() {
    // With a time of 0 nothing is counted, and the window doesn't close by itself.
    if (fTimer == 0 || fCurTime >= fTimer) return;
    fCurTime += Clock::FrameTime();
    Img_Gage->SetFillAmount(fCurTime / LifeStep::Seconds); // the window closes shortly before the gauge is full
    if (fCurTime >= fTimer) Close();
}
