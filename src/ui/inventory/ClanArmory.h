// What the windows of items need to know of the clan's armory. It is a part of the clan window, which may never have
// been opened.
#pragma once

#include "engine/Ref.h"

#include <string>

class GuildArmoryCon;
class ListItem_Item_S;

Ref<GuildArmoryCon> LoadedClanArmory(); // null if the clan window was never opened
std::string ClanArmoryName();           // the name of the armory that the player chooses items for
void ShowArmoryDetails(ListItem_Item_S& cell);
