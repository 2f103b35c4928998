#include "game/rules/PotionRules.h"

#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "tables/items/TextData_ItemInfo.h"

std::string WhyNotDrinkHere(int potion) {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (map && !map->CheckCanUsePotion()) return Words("UI.POTION.BARRED_HERE");
    const bool isKeptForSieges = potion != 0 && !Items().IsCanCastlePotion(potion);
    return isKeptForSieges ? Words("UI.ITEM.USE.CASTLE_ONLY_ERROR") : "";
}
