// What others call of the clan's window and isn't written yet; a written one takes the place of its entry here.
#include "engine/ClassInfo.h"
#include "engine/NotBuilt.h"
#include "ui/clans/Control_MunpaRaid_Info.h"
#include "ui/clans/GuildArmoryCon.h"
#include "ui/clans/MunpaRaidCon.h"
#include "ui/clans/StationCon.h"

// Pages and popups that are still empty.
COMPONENT(GuildArmoryCon, UICon, FIELDS(), ACTIONS())
COMPONENT(MunpaRaidCon, UICon, FIELDS(), ACTIONS())
COMPONENT(StationCon, UICon, FIELDS(), ACTIONS())

[[gnu::weak]] void Control_MunpaRaid_Info::Open(int, int) {
    NotBuilt("Control_MunpaRaid_Info::Open");
}
[[gnu::weak]] void GuildArmoryCon::SetGuildArmoryTabArmoryTab() {
    NotBuilt("GuildArmoryCon::SetGuildArmoryTabArmoryTab");
}
[[gnu::weak]] void GuildArmoryCon::ReceiveGuildArmoryUpdate() {
    NotBuilt("GuildArmoryCon::ReceiveGuildArmoryUpdate");
}
[[gnu::weak]] void GuildArmoryCon::ReceiveGuildArmoryRegistUpdate() {
    NotBuilt("GuildArmoryCon::ReceiveGuildArmoryRegistUpdate");
}
