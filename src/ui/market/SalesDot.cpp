// How the player learns that one of his items was sold: by a message, and by the red dot in the menu. Each of the two
// markets counts for itself. The server tells of a new sale twice (`selling` in server/shops/Trade.cpp): by a notice,
// of which the player reads here, and by an answer of the market. For sales from before he came there is only the
// notice. Neither says what was sold.
#include "game/Notices.h"
#include "game/Settings.h"
#include "game/state/Waiting.h"
#include "game/texts/Words.h"
#include "protocol/enums/Shops.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/MenuDot.h"
#include "ui/market/MarketAnswers.h"
#include "ui/market/UICon_Exchange.h"

static const MenuDot salesDot{{.Places = {&BadgeManager_New::_obj_Badge_Exchange},
                               .Window = enum_UICon::UICon_Exchange,
                               .IsLit = [] { return Waiting::HasAny(enum_UICon::UICon_Exchange); }}};

void MarketAnswers::NoteSale(ZoneTab market) {
    Waiting::Set(enum_UICon::UICon_Exchange, market, true);
}
static void TellOfSale(ZoneTab market) {
    MarketAnswers::NoteSale(market);
    if (const auto window = MarketWindow()) window->Update_Badge(true);
    UIManager::instance->AlramMessage(Words("UI.EXCHANGE.SELL.ITEM"), Settings::Alarm_Exchange);
}
static const int salesCome[] = {
    Notices::Of(BadgeNews::LocalSale).Add([] { TellOfSale(ZoneTab::Local); }),
    Notices::Of(BadgeNews::WorldSale).Add([] { TellOfSale(ZoneTab::World); }),
};
