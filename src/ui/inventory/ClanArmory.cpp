/*
 * Reaches the clan's armory through the clan window, and opens the details of an item for a cell.
 */
#include "ui/inventory/ClanArmory.h"

#include "engine/ui/ShowPart.h"
#include "game/items/ItemLiveData_New.h"
#include "protocol/enums/Items.h"
#include "ui/clans/Armories.h"
#include "ui/clans/GuildArmoryCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/ShowFuntion.h"

Ref<GuildArmoryCon> LoadedClanArmory() {
    // Either the window or its armory part can be null, so callers must check the result;
    // ClanArmoryName turns null into an empty text.
    const Ref<UICon_Munpa> clan = UIManager::instance->Find<UICon_Munpa>(enum_UICon::UICon_Munpa);
    return clan ? clan->GuildArmoryCon : nullptr;
}

std::string ClanArmoryName() {
    const Ref<GuildArmoryCon> armory = LoadedClanArmory();
    return armory ? Armories::NameOf(armory->iGuildArmoryGroupIndex) : "";
}

void ShowArmoryDetails(ListItem_Item_S& cell) {
    const auto item = cell.itemIcon->LiveData;
    // An empty cell returns here, before its tag is dropped.
    if (!item) return;
    DropTag(); // a press on this cell doesn't use the item
    UIManager::instance->UIOpen_AlchemyDetailItem_liveData(item, enum_UICon_Item_DetailOpenType::BaseInfo);
}
