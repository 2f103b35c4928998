#include "ui/framework/WindowRules.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_LevelLimitInfo.h"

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

bool IsClosedNow(enum_UICon kind) {
    const int number = ToInt(kind);
    const auto& locks = Game()._PlayData->_UILock;
    return Game().dic_HideUI.Get(kind) || (locks.Has(number) && locks[number]) ||
           TextDataHolder::GetTextData_LevelLimitInfo().UILevelLimitCheck(number);
}

std::string LevelLimitText(int level, enum_UICon kind) {
    const char* text = kind == enum_UICon::UICon_Exchange ? "UI.EXCHANGE.BEFORE_LEVEL" : "UI.LEVEL.LIMITATION";
    return ReplaceAll(Words(text), "%d", NeededLevelText(level));
}
void ToastLevelLimit(int level, enum_UICon kind) {
    GameScreen::Toast(LevelLimitText(level, kind));
}
