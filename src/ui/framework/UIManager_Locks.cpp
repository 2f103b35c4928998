// What the player may not press: the cover while a request is pending, and what the tutorial and the server keep
// locked.
#include "ui/framework/UIManager.h"

#include "game/rules/TutorialRules.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "ui/framework/widgets/UILoadingControler.h"

static void ShowInputLock() {
    const Ref<UILoadingControler> cover = UIManager::instance ? UIManager::instance->UILoadingControler_ : nullptr;
    if (!cover || cover->bLoading == Requests::IsLocked()) return;
    if (cover->bLoading)
        cover->UIEndLoading();
    else
        cover->UIStartLoading();
}
static const int watching = Requests::Changed.Add(ShowInputLock);

bool UIManager::AllowsUIClick(bool bShowMsg) {
    if (!IsLedByTutorial()) return true;
    if (bShowMsg) ToastWords("SYSTEM.USE.UI.TUTORIAL.LIMIT");
    return false;
}

void UIManager::WorldBlockedAlarm() {
    ToastWords("UI.WORLDMAP.ERROR.MSG.2");
}
bool UIManager::DungeonCheck() {
    return !Game().bCurDungeon;
}
