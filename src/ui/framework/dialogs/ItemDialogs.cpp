// Functions that open the dialogs about a single item.
#include "ui/framework/dialogs/ItemDialogs.h"

#include "ui/framework/Launch.h"
#include "ui/inventory/UICon_Confirm_ItemQtx_Use.h"
#include "ui/inventory/UICon_Confirm_Win_Exchange.h"

using Kind = enum_UICon;
using Item = std::shared_ptr<ItemLiveData_New>;

// Launch may run the function after this one has returned, so [=] copies the callback, the
// question and the price into it instead of keeping references to the caller's.
void ItemDialogs::Confirm_Win_Exchange(Delegate_Confirm_Win_Exchange dele, uint32_t ProcessProductID,
                                       const ItemQuestion& question, const std::string& price) {
    Launch<UICon_Confirm_Win_Exchange>(Kind::UICon_Confirm_Win_Exchange, [=](UICon_Confirm_Win_Exchange& window) {
        window.Confirm_Exchange(dele, ProcessProductID, question, price);
    });
}
void ItemDialogs::Confirm_Win_ItemCheck(Delegate_Confirm_Win_ItemCheck dele, const ItemQuestion& question) {
    // A question about an item opens the same window as a sale does. Which of the two it asks
    // depends on the function that is called on the window.
    Launch<UICon_Confirm_Win_Exchange>(Kind::UICon_Confirm_Win_Exchange, [=](UICon_Confirm_Win_Exchange& window) {
        window.Confirm_ItemCheck(dele, question);
    });
}
void ItemDialogs::Confirm_Win_Scrap(Delegate_Confirm_Win_ItemCheck dele, const ItemQuestion& question) {
    Launch<UICon_Confirm_Win_Exchange>(Kind::UICon_Confirm_Win_Exchange, [=](UICon_Confirm_Win_Exchange& window) {
        window.Confirm_ItemCheck(dele, question);
        // OfferYield takes no arguments, so it has to come after Confirm_ItemCheck, which has just
        // given the window the item in question.
        window.OfferYield();
    });
}
void ItemDialogs::Confirm_Win_ItemCheck_IncludeCheckBox(Delegate_Confirm_Win_ItemCheck_IncludeCheck dele,
                                                        const ItemQuestion& question, const std::string& checkText,
                                                        bool bCheck) {
    Launch<UICon_Confirm_Win_Exchange>(Kind::UICon_Confirm_Win_Exchange, [=](UICon_Confirm_Win_Exchange& window) {
        window.Confirm_ItemCheck_Include(dele, question, checkText, bCheck);
    });
}
void ItemDialogs::Confirm_ItemUse_Qtx(const Item& liveData_New) {
    // The copied shared_ptr keeps the item alive until the window gets it, even if its other
    // owners let go of it meanwhile.
    Launch<UICon_Confirm_ItemQtx_Use>(Kind::UICon_Confirm_ItemQtx_Use,
                                      [=](UICon_Confirm_ItemQtx_Use& window) { window.Open(liveData_New); });
}
