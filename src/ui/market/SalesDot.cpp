// How the player learns that one of his items was sold: by a notice of the server, and by the red dot in the menu. Each
// of the two markets counts for itself.
#include "game/GameMain.h"
#include "game/Notices.h"
#include "game/Settings.h"
#include "game/state/Waiting.h"
#include "protocol/enums/Shops.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/MenuDot.h"
#include "ui/market/UICon_Exchange.h"

static const MenuDot salesDot{{.Places = {&BadgeManager_New::_obj_Badge_Exchange},
                               .Window = enum_UICon::UICon_Exchange,
                               .IsLit = [] { return Waiting::HasAny(enum_UICon::UICon_Exchange); }}};

static void TellOfSale(ZoneTab market) {
    Waiting::Set(enum_UICon::UICon_Exchange, market, true);
    if (const auto window = MarketWindow()) window->Update_Badge(true);
    UIManager::instance->AlramMessage(GameMain::GetTranslationFile("UI.EXCHANGE.SELL.ITEM"), Settings::Alarm_Exchange);
}
static const int salesCome[] = {
    Notices::Of(BadgeNews::LocalSale).Add([] { TellOfSale(ZoneTab::Local); }),
    Notices::Of(BadgeNews::WorldSale).Add([] { TellOfSale(ZoneTab::World); }),
};
