#include "ui/dungeons/EnterPlace.h"

#include "engine/Numbers.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/texts/Words.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/Dialogs.h"

void EnterPlace(Callback<void()> enter, const WayIntoPlace& way) {
    const auto pay = [enter, price = way.Price, currency = way.Currency] {
        if (price == 0) return enter();
        Dialogs::Pay(price, currency, enter);
    };
    const Stat& own = Game()._PlayData->_Stat;
    const bool isWeak = Game()._PlayData->CombatPower() < way.RecommendedPower;
    if (!isWeak || !own.HasManyPoints()) return pay();
    const auto answer = [window = way.Window, pay](bool enters) {
        if (enters) return pay();
        window->Close();
        UIManager::instance->UIOpen(enum_UICon::UICon_Charinfo);
    };
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, {way.Window, answer},
        {.Content = GameMain::GetTranslationFile("UI.DUNGEON.POINTS.LEFT", "<POINT>", ToText(own.BonusStatPoint())),
         .Yes = Words("UI.DUNGEON.POINTS.ENTER"),
         .No = Words("UI.DUNGEON.POINTS.SPEND")});
}
