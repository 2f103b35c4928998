#include "game/rules/PotionRules.h"

#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Healing.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/Items.h"
#include "tables/items/TextData_ItemInfo.h"

int RestoredBy(const _TextData_ItemInfo_New& potion) {
    const std::optional<Item_Option> given = GivenByPotions(static_cast<ItemDetailType>(potion.iItem_DetailType));
    if (!given) return 0;
    const List<int>* values = potion.dicItem_Stats.Find(ToInt(*given));
    const bool isLife = *given == Item_Option::ITO_HP_RECOVERY;
    const Stat& own = Game()._PlayData->_Stat;
    return GainOfPotion({.OfTable = values && !values->Empty() ? (*values)[0] : 0,
                         .More = isLife ? own.IncreaseHpRecovery() : own.IncreaseMpRecovery()});
}

std::string WhyNotDrinkHere(int potion) {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (map && !map->CheckCanUsePotion()) return Words("UI.POTION.BARRED_HERE");
    return Items().IsKeptForSiege(potion) ? Words("UI.ITEM.USE.CASTLE_ONLY_ERROR") : "";
}
