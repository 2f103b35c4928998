// What the player can pay with: each answer names the new amount.
#include "game/GameMain.h"
#include "handlers/NetworkProcess.h"
#include "handlers/items/Shared.h"
#include "handlers/world/Shared.h"
#include "protocol/Growth.h"
#include "protocol/Shops.h"
#include "protocol/World.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/MainUIContainer.h"
#include "ui/older/PlayUIManager.h"
#include "ui/shops/UICon_AllGoods.h"

namespace {
void ListCurrencies(std::initializer_list<int> rows) {
    if (!UIManager::instance->IsUIConActive(enum_UICon::UICon_AllGoods)) return;
    const auto goods = UIManager::instance->Find<UICon_AllGoods>(enum_UICon::UICon_AllGoods);
    for (int row : rows) goods->UpdateGoods(row);
}
void ShowCurrencies(std::initializer_list<int> rows) {
    if (const auto screen = Screen()) screen->SetCoin();
    ListCurrencies(rows);
}
} // namespace

void NetworkProcess::ReceiveMoney(const SP_Money& packet) {
    Game().MoneyProcess(packet.i64Money, packet.uFieldUnique);
    ListCurrencies({0});
}

void NetworkProcess::ReceiveRuby(const SP_Ruby& packet) {
    Game().rubies = packet.iRuby;
    ShowCurrencies({1});
}

void NetworkProcess::ReceiveSilver(const SP_Silver& packet) {
    Game().freeDia = packet.iSilver;
    Game().weeklyfreeDia = packet.iWeekSilver;
    ShowCurrencies({2, 11});
}

void NetworkProcess::ReceiveMileage(const SP_MILEAGE& packet) {
    Game().mileage = packet.m_iMileage;
    ShowCurrencies({3});
}

void NetworkProcess::ReceiveDangun(const SP_Dangun& packet) {
    Game().dangun = packet.iDangun;
    const Ref<PlayUIManager> older = Game().PlayUIManager_;
    if (older && older->MainUIContainer_) older->MainUIContainer_->SetDangun();
}
