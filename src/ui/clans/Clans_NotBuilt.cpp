// What others call of the clan's window and isn't written yet; a written one takes the place of its entry here.
#include "ui/clans/MunpaBuffInfoCon.h"

#include "engine/NotBuilt.h"
#include "ui/clans/Control_MunpaRaid_Info.h"
#include "ui/clans/GuildArmoryCon.h"
#include "ui/clans/MunpaManagementCon.h"

[[gnu::weak]] void MunpaBuffInfoCon::Open() {
    NotBuilt("MunpaBuffInfoCon::Open");
}
[[gnu::weak]] void MunpaBuffInfoCon::Close() {
    NotBuilt("MunpaBuffInfoCon::Close");
}
[[gnu::weak]] void Control_MunpaRaid_Info::Open(int, int) {
    NotBuilt("Control_MunpaRaid_Info::Open");
}
[[gnu::weak]] void MunpaManagementCon::SetListItemCastle() {
    NotBuilt("MunpaManagementCon::SetListItemCastle");
}
[[gnu::weak]] void MunpaManagementCon::SetCastleInfoData(const CastleInfoData&) {
    NotBuilt("MunpaManagementCon::SetCastleInfoData");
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
[[gnu::weak]] void MunpaManagementCon::CallMunpaRequestList() {
    NotBuilt("MunpaManagementCon::CallMunpaRequestList");
}
