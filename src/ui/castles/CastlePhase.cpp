#include "ui/castles/CastlePhase.h"

#include "ui/castles/UICon_Castle.h"
#include "ui/castles/siege/UICon_QuickCastle.h"
#include "ui/framework/OpenWindows.h"
#include "ui/hud/BaseScreenUI.h"

void CastlePhase::Show(int castle, bool isWayOffered, bool isBattleOver) {
    const auto quick = Visible<UICon_QuickCastle>(enum_UICon::UICon_QuickCastle);
    if (quick && isBattleOver) quick->Close();
    if (const auto screen = MainScreen()) {
        screen->SetCastleWarpActive(castle, isWayOffered);
        screen->SetCastleQuickTime();
    }
    if (const auto window = Visible<UICon_Castle>(enum_UICon::UICon_Castle)) window->SettingCastleInfo();
}
