/*
 * Passes a castle's change of phase on to the windows that show it. Each window is looked up first
 * and skipped if the lookup gives nothing, so both functions may be called at any time.
 */
#include "ui/castles/CastlePhase.h"

#include "ui/castles/UICon_Castle.h"
#include "ui/castles/siege/UICon_QuickCastle.h"
#include "ui/framework/OpenWindows.h"
#include "ui/hud/BaseScreenUI.h"

void CastlePhase::CloseBattle() {
    if (const auto quick = Visible<UICon_QuickCastle>(enum_UICon::UICon_QuickCastle)) quick->Close();
}

void CastlePhase::Show(int castle, bool isWayOffered) {
    if (const auto screen = MainScreen()) {
        screen->SetCastleWarpActive(castle, isWayOffered);
        screen->SetCastleQuickTime();
    }
    if (const auto window = Visible<UICon_Castle>(enum_UICon::UICon_Castle)) window->SettingCastleInfo();
}
