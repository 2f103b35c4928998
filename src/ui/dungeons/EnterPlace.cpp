/*
 * Calls `enter` at once, unless the player is below the recommended combat power and has many
 * unspent points; then a question decides between entering and spending them.
 */
#include "ui/dungeons/EnterPlace.h"

#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"

void EnterPlace(Callback<void()> enter, int recommended, UICon* window) {
    const Stat& own = Game()._PlayData->_Stat;
    const bool isWeak = Game()._PlayData->CombatPower() < recommended;
    if (!isWeak || !own.HasManyPoints()) return enter();
    // Captured by copy, as the answer comes after this function has returned.
    const auto answer = [window, enter](bool enters) {
        if (enters) return enter();
        // A caller that passes a recommended power therefore has to pass a window, too.
        window->Close();
        UIManager::instance->UIOpen(enum_UICon::UICon_Charinfo);
    };
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, {window, answer},
        {.Content =
             GameMain::GetTranslationFile("UI.DUNGEON.POINTS.LEFT", "<POINT>", UnspentPointsText(own.BonusStatPoint())),
         .Yes = Words("UI.DUNGEON.POINTS.ENTER"),
         .No = Words("UI.DUNGEON.POINTS.SPEND")});
}
