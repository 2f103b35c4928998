// Operations around the inventory that are not written yet; a written one takes the place of its entry here.
#include "ui/character/UICon_Charinfo.h"
#include "ui/clans/GuildArmoryCon.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/inventory/UICon_SlotAdd.h"
#include "ui/settings/BadgeManager_New.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void GuildArmoryCon::CoGuildArmoryAddInvenBGUI_Open() {
    NotBuilt("GuildArmoryCon::CoGuildArmoryAddInvenBGUI_Open");
}
[[gnu::weak]] void GuildArmoryCon::GuildArmoryAddInvenBGUI_Close() {
    NotBuilt("GuildArmoryCon::GuildArmoryAddInvenBGUI_Close");
}
[[gnu::weak]] void GuildArmoryCon::UpdateGuildArmoryAddInvenPercentBar(float, int, bool) {
    NotBuilt("GuildArmoryCon::UpdateGuildArmoryAddInvenPercentBar");
}
