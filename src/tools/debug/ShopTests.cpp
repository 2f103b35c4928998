// Tests of the shops.
#include "game/texts/Words.h"
#include "tools/debug/DeveloperTests.h"
#include "ui/framework/Launch.h"
#include "ui/inventory/UICon_Confirm_ItemQtx.h"
#include "ui/shops/ShopQuantity.h"

// Buys goods at once in the store that is open, without its deal. The number is their row in the table of shops.
static void BuyWithoutDeal(TestPage& page) {
    Launch<UICon_Confirm_ItemQtx>(enum_UICon::UICon_Confirm_ItemQtx, [goods = page.Number(0)](
                                                                         UICon_Confirm_ItemQtx& dialog) {
        dialog.Open(std::make_shared<StragyClass_SingleBuy_FormShop>(goods), goods, {.Title = Words("UI.STORE.Buy")});
    });
}

static const DeveloperTests shops("ShopTests", {{"바로 구매", BuyWithoutDeal}});
