// Launchers of the dialogs about one item.
#include "ui/framework/dialogs/ItemDialogs.h"

#include "ui/framework/Launch.h"
#include "ui/inventory/UICon_Confirm_ItemQtx_Use.h"
#include "ui/inventory/UICon_Confirm_Win_Exchange.h"

using Kind = enum_UICon;
using Item = std::shared_ptr<ItemLiveData_New>;

void ItemDialogs::Confirm_Win_Exchange(Delegate_Confirm_Win_Exchange dele, uint32_t ProcessProductID,
                                       const Item& livedata, const std::string& var, const std::string& title,
                                       const std::string& leftBtn, const std::string& rightBtn, bool bIsOnMoneyIcon,
                                       const std::string& strAfterMoneyIcon) {
    Launch<UICon_Confirm_Win_Exchange>(Kind::UICon_Confirm_Win_Exchange, [=](UICon_Confirm_Win_Exchange& window) {
        window.Confirm_Exchange(dele, ProcessProductID, livedata, var, title, leftBtn, rightBtn, bIsOnMoneyIcon,
                                strAfterMoneyIcon);
    });
}
void ItemDialogs::Confirm_Win_ItemCheck(Delegate_Confirm_Win_ItemCheck dele, const Item& livedata, int64_t Qtx,
                                        const std::string& var, const std::string& title, const std::string& leftBtn,
                                        const std::string& rightBtn, bool isScrap) {
    Launch<UICon_Confirm_Win_Exchange>(Kind::UICon_Confirm_Win_Exchange, [=](UICon_Confirm_Win_Exchange& window) {
        window.Confirm_ItemCheck(dele, livedata, Qtx, var, title, leftBtn, rightBtn, isScrap);
    });
}
void ItemDialogs::Confirm_Win_ItemCheck_IncludeCheckBox(Delegate_Confirm_Win_ItemCheck_IncludeCheck dele,
                                                        const Item& livedata, int Qtx, const std::string& var,
                                                        const std::string& title, const std::string& leftBtn,
                                                        const std::string& rightBtn, const std::string& checkText,
                                                        bool bCheck) {
    Launch<UICon_Confirm_Win_Exchange>(Kind::UICon_Confirm_Win_Exchange, [=](UICon_Confirm_Win_Exchange& window) {
        window.Confirm_ItemCheck_Include(dele, livedata, Qtx, var, title, leftBtn, rightBtn, checkText, bCheck);
    });
}
void ItemDialogs::Confirm_ItemUse_Qtx(const Item& liveData_New) {
    Launch<UICon_Confirm_ItemQtx_Use>(Kind::UICon_Confirm_ItemQtx_Use,
                                      [=](UICon_Confirm_ItemQtx_Use& window) { window.Open(liveData_New); });
}
