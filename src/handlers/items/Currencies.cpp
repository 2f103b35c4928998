// Currencies. Each message contains the new amount.
#include "game/GameMain.h"

#include "game/News.h"
#include "handlers/Receives.h"
#include "handlers/items/ItemPackets.h"
#include "handlers/items/Shared.h"
#include "protocol/Growth.h"
#include "protocol/Shops.h"
#include "protocol/World.h"

// Stores the amounts of the currencies in GameMain and then announces Refresh::Coins, so that
// displays read the new values. As amounts are overwritten and not added up, a repeated message
// does no harm. Money takes another path: MoneyProcess gets it together with an id from the field.
void ItemPackets::ReceiveMoney(const SP_Money& packet) {
    Game().MoneyProcess(packet.i64Money, packet.uFieldUnique);
}

void ItemPackets::ReceiveRuby(const SP_Ruby& packet) {
    Game().rubies = packet.iRuby;
    News::Tell(Refresh::Coins);
}

// Both amounts are written before the single notice.
void ItemPackets::ReceiveSilver(const SP_Silver& packet) {
    Game().freeDia = packet.iSilver;
    Game().weeklyfreeDia = packet.iWeekSilver;
    News::Tell(Refresh::Coins);
}

void ItemPackets::ReceiveMileage(const SP_MILEAGE& packet) {
    Game().mileage = packet.m_iMileage;
    News::Tell(Refresh::Coins);
}

void ItemPackets::ReceiveDangun(const SP_Dangun& packet) {
    Game().dangun = packet.iDangun;
    News::Tell(Refresh::Coins);
}

static const Receives<&ItemPackets::ReceiveMoney, &ItemPackets::ReceiveRuby, &ItemPackets::ReceiveSilver,
                      &ItemPackets::ReceiveMileage, &ItemPackets::ReceiveDangun>
    currenciesMessages;
