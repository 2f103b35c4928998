// Ways into the cash shop from elsewhere.
#include "game/GameMain.h"

#include "game/GameScreen.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"

// Without those goods the shop opens as usual.
void GameMain::OpenCashShopFromContents(int cashID) {
    bOpenCashShopFromContents = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Contains(cashID);
    iitemIndexOpenCashShopFromContents = bOpenCashShopFromContents ? cashID : 0;
    GameScreen::Open(enum_UICon::UICon_CashShop);
}
