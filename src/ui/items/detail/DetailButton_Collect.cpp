#include "ui/items/detail/DetailButton_Collect.h"

#include "game/items/ItemLiveData_New.h"
#include "ui/framework/UIManager.h"

void DetailButton_Collect::Click() {
    if (MayClick(0)) Ask(Owned());
}
void DetailButton_Collect::Click_Custum() {
    Ask(Custum_LiveData);
}
void DetailButton_Collect::Ask(const Item& item) const {
    if (!item) return;
    auto forward = [answer = _delegate_Confirm, item](bool confirm) {
        if (answer) answer(confirm, item);
    };
    UIManager::instance->Confirm_Win_ItemCheck(forward, item, item->qtx, GameMain::GetTranslationFile(question),
                                               GameMain::GetTranslationFile(title),
                                               GameMain::GetTranslationFile("UI.UICon.Item.Detail.Cancel"),
                                               GameMain::GetTranslationFile("UI.UICon.Item.Detail.Regist"), false);
}
