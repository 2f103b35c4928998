#include "handlers/items/WishedWeapon.h"

#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/Wearable.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/hud/NoticeAlarmManager.h"
#include "ui/older/PlayUIManager.h"

void CelebrateIfWished(int item, const std::string& text) {
    constexpr float Seconds = 8;
    if (!IsWishedWeapon(item)) return;
    const std::string& name = TextDataHolder::GetTextData_ItemInfo().Find(item)->strItem_Name;
    const std::string news = GameMain::GetTranslationFile(text, "<ITEM>", name);
    if (const Ref<PlayUIManager>& older = Game().PlayUIManager_; older && older->NoticeAlarmManager_)
        older->NoticeAlarmManager_->SetAlarm(news, Seconds, Seconds, true, "Sound_UI_Success");
    else
        GameScreen::Toast(news, true);
}
