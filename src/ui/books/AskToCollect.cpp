/*
 * Opens the item check window with words that fit the chosen collection, and passes the caller's
 * callback on to receive the answer.
 */
#include "ui/books/AskToCollect.h"

#include "game/texts/Words.h"
#include "ui/framework/UIManager.h"

void AskToCollect(Collection into, const std::shared_ptr<ItemLiveData_New>& item, int64_t count,
                  Callback<void(bool confirm)> answer) {
    // The key serves for the title and, with a suffix, for the warning: the item book uses
    // "UI.UICon.Item.Detail.Dogam" and "UI.UICon.Item.Detail.Dogam.Warn".
    const std::string key = into == Collection::Sets ? "UI.UICon.Item.Detail.Collect" : "UI.UICon.Item.Detail.Dogam";
    UIManager::instance->Confirm_Win_ItemCheck(std::move(answer), {.Item = item,
                                                                   .Count = count,
                                                                   .Title = Words(key),
                                                                   .Text = Words(key + ".Warn"),
                                                                   .No = Words("UI.UICon.Item.Detail.Cancel"),
                                                                   .Yes = Words("UI.UICon.Item.Detail.Regist")});
}
