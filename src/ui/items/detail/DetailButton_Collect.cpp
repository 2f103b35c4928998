/*
 * Asks the player through the general item dialog and hands his yes or no to the callback,
 * together with the item.
 */
#include "ui/items/detail/DetailButton_Collect.h"

#include "game/items/ItemLiveData_New.h"
#include "ui/framework/UIManager.h"

void DetailButton_Collect::Click_Custum() {
    if (!Custum_LiveData) return;
    // Holds its own copies, since this object may be gone when the answer comes.
    auto forward = [answer = _delegate_Confirm, item = Custum_LiveData](bool confirm) { answer(confirm, item); };
    UIManager::instance->Confirm_Win_ItemCheck(
        forward, Custum_LiveData, Custum_LiveData->qtx, GameMain::GetTranslationFile(question),
        GameMain::GetTranslationFile(title), GameMain::GetTranslationFile("UI.UICon.Item.Detail.Cancel"),
        GameMain::GetTranslationFile("UI.UICon.Item.Detail.Regist"), false);
}
