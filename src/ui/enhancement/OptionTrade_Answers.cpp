// Gives the server's answers about options to whoever has asked: the page of the enhancement window, or the small
// window.
#include "protocol/Growth.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/enhancement/OptionTrade.h"
#include "ui/enhancement/UICon_Confirm_OptionTrade.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeCon_OptionTrade.h"
#include "ui/framework/UIManager.h"

static Ref<UpgradeCon_OptionTrade> OptionPage() {
    const auto window = UICon_Upgrade::Loaded();
    return window ? window->_UpgradeCon_OptionTrade : nullptr;
}
static Ref<UICon_Confirm_OptionTrade> SmallWindow() {
    return UIManager::instance->Find<UICon_Confirm_OptionTrade>(enum_UICon::UICon_Confirm_OptionTrade);
}

// If the request was refused, the answer can lack the item; then there is nothing to compare.
void OptionTrade::Receive(const SP_StatChange_Result& answer) {
    const int result = answer.i32_Result;
    const uint64_t item = answer.ui32_ItemUnique, material = answer.ui32_MaterialUnique;
    const bool hasItems = item != 0 && material != 0;
    if (!hasItems && result == 0) return;
    const std::vector<uint32_t> options(answer.iStatIndex.begin(), answer.iStatIndex.end());
    const auto page = OptionPage();
    if (page && page->Trade.HasAskedLast()) return page->ChangeReceive(result, item, material, options);
    if (!hasItems) return TellRefusal(result);
    const auto show = [=] {
        if (const auto window = SmallWindow()) window->ChangeReceive(result, item, options);
    };
    if (SmallWindow())
        show();
    else
        UIManager::instance->UIOpen(enum_UICon::UICon_Confirm_OptionTrade, show);
}

void OptionTrade::Receive(const SP_StatChange_Choice& answer) {
    const auto page = OptionPage();
    if (page && page->Trade.HasChosenLast())
        page->ConfirmationReceive(answer.i32_Result, answer.ui32_ItemUnique, answer.ui32_MaterialUnique);
    else if (const auto window = SmallWindow())
        window->ConfirmationReceive(answer.i32_Result, answer.ui32_ItemUnique);
}
