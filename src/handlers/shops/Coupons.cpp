// Coupons, and items that the customer service gives back.
#include "handlers/shops/ShopPackets.h"

#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "protocol/Shops.h"
#include "protocol/Structures.h"
#include "ui/framework/Launch.h"
#include "ui/framework/OpenWindows.h"
#include "ui/settings/UICon_CS.h"

void ShopPackets::ReceiveCoupon(const SP_Coupon& packet) {
    // TellIfRefused reports a refusal itself, so this window opens only for an accepted coupon.
    // Its empty callback means that nothing follows the answer.
    if (!TellIfRefused(packet.iResult))
        UIManager::instance->ConfirmWin_Type1(enum_BtnType::OneBtn, {}, Words("UI.COUPON.RESULT.MSG.1"));
}

void ShopPackets::ReceiveUseCSCoupon(const SP_USE_CS_COUPON& packet) {
    // The type is copied into the lambda, because packet is only a reference and may be gone if
    // the window opens later.
    if (!TellIfRefused(packet._i32Result))
        Launch<UICon_CS>(enum_UICon::UICon_CS, [type = packet._i32Type](UICon_CS& window) { window.Open(type); });
}

void ShopPackets::ReceiveControlCSCouponPage(const SP_CONTROL_CS_COUPON_PAGE& packet) {
    // A page that comes after the window was closed is dropped; this doesn't open it again.
    if (const auto window = Opened<UICon_CS>(enum_UICon::UICon_CS))
        window->SetListData({packet._List_CSItem.begin(), packet._List_CSItem.end()}, packet._i32Result);
}

void ShopPackets::ReceiveRestoreCSItem(const SP_RESTORE_CS_ITEM& packet) {
    // The return value is ignored on purpose of the flow below: the window closes after a refusal
    // too.
    TellIfRefused(packet._i32Result);
    if (const auto window = Visible<UICon_CS>(enum_UICon::UICon_CS)) window->Close();
}

static const Receives<&ShopPackets::ReceiveCoupon, &ShopPackets::ReceiveUseCSCoupon,
                      &ShopPackets::ReceiveControlCSCouponPage, &ShopPackets::ReceiveRestoreCSItem>
    couponsMessages;
