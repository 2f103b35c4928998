// Coupons, and what the customer service gives back for them.
#include "handlers/settings/SettingPackets.h"

#include "game/GameMain.h"
#include "protocol/Shops.h"
#include "protocol/Structures.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/framework/Launch.h"
#include "ui/framework/OpenWindows.h"
#include "ui/settings/UICon_CS.h"

// Shows how requests about coupons ended. A result other than 0 is looked up in the error table,
// except for a page of the list, where the window gets the result together with the items.
void SettingPackets::ReceiveCoupon(const SP_Coupon& packet) {
    if (packet.iResult != 0)
        TextDataHolder::GetTextData_ErrorMsg().UseMsg(packet.iResult);
    else
        UIManager::instance->ConfirmWin_Type1(enum_BtnType::OneBtn, {},
                                              GameMain::GetTranslationFile("UI.COUPON.RESULT.MSG.1"), "", "");
}

void SettingPackets::ReceiveUseCSCoupon(const SP_USE_CS_COUPON& packet) {
    // The type is copied into the lambda, so opening the window does not depend on the message
    // still being there.
    if (packet._i32Result != 0)
        TextDataHolder::GetTextData_ErrorMsg().UseMsg(packet._i32Result);
    else
        Launch<UICon_CS>(enum_UICon::UICon_CS, [type = packet._i32Type](UICon_CS& window) { window.Open(type); });
}

void SettingPackets::ReceiveControlCSCouponPage(const SP_CONTROL_CS_COUPON_PAGE& packet) {
    // Nothing is opened for a page; without an open window it is dropped.
    if (const auto window = Opened<UICon_CS>(enum_UICon::UICon_CS))
        window->SetListData({packet._List_CSItem.begin(), packet._List_CSItem.end()}, packet._i32Result);
}

void SettingPackets::ReceiveRestoreCSItem(const SP_RESTORE_CS_ITEM& packet) {
    if (packet._i32Result != 0) TextDataHolder::GetTextData_ErrorMsg().UseMsg(packet._i32Result);
    // Closes after a refusal as well as after success.
    if (const auto window = Visible<UICon_CS>(enum_UICon::UICon_CS)) window->Close();
}
