/*
 * Shows an option through OptionRow, or a text in its place where there is none. Effects appear
 * only while one of three windows is open.
 */
#include "ui/items/ListItem_Trade.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "ui/framework/UIManager.h"

COMPONENT(ListItem_Trade, OptionRow, FIELDS(_Obj_LockCon, _Image_Lock, _Image_UnLock), ACTIONS())

bool ListItem_Trade::ShowsEffects() const {
    UIManager& manager = *UIManager::instance;
    using enum enum_UICon;
    return manager.CheckUIActive(UICon_Confirm_OptionTrade) || manager.CheckUIActive(UICon_JobChange) ||
           manager.CheckUIActive(UICon_Upgrade);
}
void ListItem_Trade::Setting(int iStat, int iValue, const std::string& effName) {
    ShowOption(iStat, iValue, effName);
}
// Setting with zeros hides the row and returns before it writes any text. The row therefore has to
// be shown again afterwards, and the lock and both texts are set here.
void ListItem_Trade::SetNone() {
    Setting(0, 0, "");
    SetText_item_HitRate();
    ShowPart(_Obj_LockCon, false);
    Text_Stat->SetText(Words("UI.OPTION_TRADE.NONE_OPTION"));
    Text_StatValue->SetText("");
}
void ListItem_Trade::SetText_item_HitRate() {
    Object().SetActive(true);
}
void ListItem_Trade::Check_On_Off(bool bOnOff) {
    ShowPart(_Image_Lock, bOnOff);
    ShowPart(_Image_UnLock, !bOnOff);
}
