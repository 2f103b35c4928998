// The taxes that castles take from all players.
#include "game/records/OlderSiegeRecords.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/castles/CastlePackets.h"
#include "handlers/castles/Shared.h"
#include "protocol/Castles.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/castles/taxes/UICon_Tax.h"

void CastlePackets::ReceiveTax(const SP_Tax& packet) {
    GameMain& game = Game();
    game.itax_Local = SP_Tax::Trade.In(packet.uiTax);
    game.itax_NpcShop = SP_Tax::Region.In(packet.uiTax);
    game.itax_Tranning = SP_Tax::Training.In(packet.uiTax);
    game.itax_WorldExchange = SP_Tax::WorldTrade.In(packet.uiTax);
    UIManager::instance->Update_Tax();
}

// While there are no sieges, a message says when they will begin, and how much tax has been collected until now.
// EntranceButtons::CastleOpen asks for the taxes in order to show it.
static void TellOfSieges(int64_t gold) {
    const uint32_t start = TextDataHolder::GetTextData_Define().Number<uint32_t>("CastleDday", 0);
    const uint32_t now = Game().GetTImestampNowRealTime();
    const std::string when =
        start == 0 ? Words("UI.CONFIRM.OCCUPY.COMMING") : TimeLeftText(int64_t{start} - now, TimeForm::DDayInMessage);
    UIManager::instance->ConfirmWinOccupy_Reward({._strMainTitle = Words("UI.MAIN.ICON.BANGPA.CASTLE"),
                                                  ._strSubTitle = when,
                                                  ._Dic_Cost = {{enum_CostType::Gold, TaxToShow(gold)}}});
}

// Keeps the taxes with the castle's data, where the older window reads them.
static void KeepTaxes(int64_t gold, int64_t money) {
    const std::shared_ptr<class_CastleInfo> castle = Game().dic_Castle.Get(OlderCastle::Main);
    if (!castle) return;
    castle->iDistributableTax_Dia = castle->iAccumTax_Dia = TaxToShow(gold);
    castle->iDistributableTax_Coin = castle->iAccumTax_Coin = TaxToShow(money);
}

void CastlePackets::ReceiveCastleTaxUI(const SP_Castle_Tax_UI& packet) {
    GameMain& game = Game();
    game.itax_Local = packet._i32TradingTax;
    game.itax_NpcShop = packet._i32RegionTax;
    KeepTaxes(packet._i32UsableGoldTax, packet._i32UsableMoneyTax);
    if (TextDataHolder::GetTextData_Define().HasSieges())
        UICon_Tax::TakeIncome(packet);
    else
        TellOfSieges(packet._i32UsableGoldTax);
    UIManager::instance->Update_Tax();
}

static const Receives<&CastlePackets::ReceiveTax, &CastlePackets::ReceiveCastleTaxUI> taxesMessages;

int TaxToShow(int64_t amount) {
    return static_cast<int>(std::clamp<int64_t>(amount, 0, std::numeric_limits<int>::max()));
}
