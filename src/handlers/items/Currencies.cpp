// What the player can pay with: each answer names the new amount.
#include "game/GameMain.h"
#include "handlers/items/ItemPackets.h"
#include "handlers/items/Shared.h"
#include "handlers/world/Shared.h"
#include "protocol/Growth.h"
#include "protocol/Shops.h"
#include "protocol/World.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/screen/MainUIContainer.h"

// The main screen tells the windows that show an amount, too.
static void ShowCurrencies() {
    if (const auto screen = Screen()) screen->SetCoin();
}

void ItemPackets::ReceiveMoney(const SP_Money& packet) {
    Game().MoneyProcess(packet.i64Money, packet.uFieldUnique);
}

void ItemPackets::ReceiveRuby(const SP_Ruby& packet) {
    Game().rubies = packet.iRuby;
    ShowCurrencies();
}

void ItemPackets::ReceiveSilver(const SP_Silver& packet) {
    Game().freeDia = packet.iSilver;
    Game().weeklyfreeDia = packet.iWeekSilver;
    ShowCurrencies();
}

void ItemPackets::ReceiveMileage(const SP_MILEAGE& packet) {
    Game().mileage = packet.m_iMileage;
    ShowCurrencies();
}

void ItemPackets::ReceiveDangun(const SP_Dangun& packet) {
    Game().dangun = packet.iDangun;
    const Ref<PlayUIManager> older = Game().PlayUIManager_;
    if (older && older->MainUIContainer_) older->MainUIContainer_->SetDangun();
}
