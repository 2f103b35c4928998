/*
 * Answers questions about the two markets from the tables, the character's level and the values
 * kept in Game(). The rules that take a zone treat World as the special case and any other zone as
 * the player's own server.
 */
#include "ui/market/MarketRules.h"

#include "game/GameMain.h"
#include "protocol/Limits.h"
#include "protocol/enums/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_LevelLimitInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/WindowRules.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

int MarketRules::LeastLevel() {
    const int* level =
        TextDataHolder::GetTextData_LevelLimitInfo().Dic_Resources.Find(ToInt(enum_UICon::UICon_Exchange));
    // The table wins where it has an entry for this window; the limit in code is only the
    // fallback.
    return level ? *level : Limits::MarketLevel;
}
std::string MarketRules::WhyNotOpen() {
    // Reaching the level exactly is enough.
    return OwnCharacter()->level < LeastLevel() ? LevelLimitText(LeastLevel(), enum_UICon::UICon_Exchange) : "";
}
int MarketRules::FeeOf(ZoneTab market) {
    return market == ZoneTab::World ? Game().itax_WorldExchange : Game().itax_Local;
}
bool MarketRules::IsTraded(ZoneTab market, int item, bool isBound) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    return market == ZoneTab::World ? items.IsCanWorldTradeItem(item, isBound) : items.IsCanTradeItem(item, isBound);
}
bool MarketRules::TakesRank(ZoneTab market, int rank) {
    return market != ZoneTab::World || rank >= Limits::LeastWorldRank;
}
const List<int>& MarketRules::FavoritesOf(ZoneTab market) {
    return market == ZoneTab::World ? Game().worldtradeFavorite : Game().tradeFavorite;
}
