/*
 * Counts frames and adds up their times, writes the count once a second is full, and starts again
 * from zero. While the debug view is off, the label is kept empty and the count stands still.
 */
#include "ui/framework/widgets/FPSPrint.h"

#include "engine/Numbers.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameOption.h"

COMPONENT(FPSPrint, Component, FIELDS(_FPSText), ACTIONS())

static bool IsWanted() {
    return GameMain::Instance && Game().gameOption && Game().gameOption->OnViewDebug;
}

void FPSPrint::Enabled() {
    _PlayTime = 0;
    _Frame = 0;
    _FPSText->SetText(IsWanted() ? "FPS : 0" : "");
}

void FPSPrint::Step() {
    if (!IsWanted()) return _FPSText->SetText("");
    _PlayTime += Clock::FrameTime();
    ++_Frame;
    if (_PlayTime < 1) return;
    _FPSText->SetText("FPS : " + ToText(_Frame));
    _PlayTime = 0;
    _Frame = 0;
}
