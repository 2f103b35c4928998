#include "ui/books/AskToCollect.h"

#include "game/GameMain.h"
#include "ui/framework/UIManager.h"

void AskToCollect(Collection into, const std::shared_ptr<ItemLiveData_New>& item, int64_t count,
                  Callback<void(bool confirm)> answer) {
    const std::string key = into == Collection::Sets ? "UI.UICon.Item.Detail.Collect" : "UI.UICon.Item.Detail.Dogam";
    UIManager::instance->Confirm_Win_ItemCheck(std::move(answer),
                                               {.Item = item,
                                                .Count = count,
                                                .Title = GameMain::GetTranslationFile(key),
                                                .Text = GameMain::GetTranslationFile(key + ".Warn"),
                                                .No = GameMain::GetTranslationFile("UI.UICon.Item.Detail.Cancel"),
                                                .Yes = GameMain::GetTranslationFile("UI.UICon.Item.Detail.Regist")});
}
