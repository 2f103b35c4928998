#include "ui/framework/WindowRules.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/Words.h"

bool IsHiddenByServer(enum_UICon kind) {
    if (!Game().dic_HideUI.Get(kind)) return false;
    ToastWords("SYSTEM.ERROR.Wait.1");
    Log::Info("!!Emergency Lock!!");
    return true;
}

void ToastLevelLimit(int level) {
    GameScreen::Toast(ReplaceAll(Words("UI.LEVEL.LIMITATION"), "%d", std::to_string(level)));
}
