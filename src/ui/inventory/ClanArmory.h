// The clan's armory as the item windows see it: an own window that may not be there at all.
#pragma once

#include "engine/Ref.h"

#include <string>

class GuildArmoryCon;
class ItemLiveData_New;
class ListItem_Item_S;

Ref<GuildArmoryCon> LoadedClanArmory(); // none without a clan window
bool IsClanArmoryChoosing();            // items are being chosen for it
std::string ClanArmoryName();           // of the one that they are chosen for
void ShowArmoryDetails(ListItem_Item_S& cell);
// Moves its progress for an item that is chosen or no longer so, while the clan window is shown.
void CountForClanArmory(const std::shared_ptr<ItemLiveData_New>& item, bool isChosen);
