/*
 * Announces a weapon that IsWishedWeapon accepts: the text gets the item's name and goes to
 * GameScreen as a celebrated message with a sound, or as a toast if that isn't shown.
 */
#include "handlers/items/WishedWeapon.h"

#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/Wearable.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

void CelebrateIfWished(int item, const std::string& text) {
    constexpr float Seconds = 8;
    if (!IsWishedWeapon(item)) return;
    const std::string name = TextDataHolder::GetTextData_ItemInfo().NameInText(item);
    const std::string news = GameMain::GetTranslationFile(text, "<ITEM>", name);
    const bool isShown = GameScreen::Show(
        {.Text = news, .fWait = Seconds, .fWaitL = Seconds, .IsCelebrated = true, .strSound = "Sound_UI_Success"});
    if (!isShown) GameScreen::Toast(news, true);
}
