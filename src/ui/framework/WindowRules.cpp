/*
 * Answers whether the server has hidden a window or a part of one, and words the level limits of
 * windows. Both checks end in TellIfHidden, so on true the player has already seen a toast and the
 * caller just returns.
 */
#include "ui/framework/WindowRules.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"

static bool TellIfHidden(bool isHidden) {
    if (!isHidden) return false;
    ToastWords("SYSTEM.ERROR.Wait.1");
    Log::Info("!!Emergency Lock!!");
    return true;
}
bool IsHiddenByServer(enum_UICon kind) {
    return TellIfHidden(Game().dic_HideUI.Get(kind));
}
bool IsHiddenByServer(enum_UI_HIDE part) {
    return TellIfHidden(Game().dic_HideFlag.Get(part));
}

std::string LevelLimitText(int level, enum_UICon kind) {
    // The exchange has a sentence of its own. In either one %d gives way to worded text, not to a
    // bare number.
    const char* text = kind == enum_UICon::UICon_Exchange ? "UI.EXCHANGE.BEFORE_LEVEL" : "UI.LEVEL.LIMITATION";
    return ReplaceAll(Words(text), "%d", NeededLevelText(level));
}
void ToastLevelLimit(int level, enum_UICon kind) {
    GameScreen::Toast(LevelLimitText(level, kind));
}
