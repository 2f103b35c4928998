// Opens the cash shop from other windows.
#include "game/GameMain.h"

#include "game/GameScreen.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"

// If the shop doesn't sell these goods, it opens on its usual page.
void GameMain::OpenCashShopFromContents(int cashID) {
    const bool bOpenCashShopFromContents =
        TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Contains(cashID);
    iitemIndexOpenCashShopFromContents = bOpenCashShopFromContents ? cashID : 0;
    GameScreen::Open(enum_UICon::UICon_CashShop);
}
