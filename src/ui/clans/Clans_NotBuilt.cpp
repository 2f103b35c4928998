// What others call of the clan's window and isn't written yet; a written one takes the place of its entry here.
#include "ui/clans/MunpaBuffInfoCon.h"

#include "engine/ClassInfo.h"
#include "engine/NotBuilt.h"
#include "ui/clans/Control_AddTool.h"
#include "ui/clans/Control_ClassChange.h"
#include "ui/clans/Control_Donation.h"
#include "ui/clans/Control_History.h"
#include "ui/clans/Control_Management.h"
#include "ui/clans/Control_MunpaRaid_Info.h"
#include "ui/clans/GuildArmoryCon.h"
#include "ui/clans/MunpaBuffCon.h"
#include "ui/clans/MunpaManagementCon.h"
#include "ui/clans/MunpaRaidCon.h"
#include "ui/clans/StationCon.h"

// Pages and popups that are still empty.
COMPONENT(Control_AddTool, UICon, FIELDS(), ACTIONS())
COMPONENT(Control_ClassChange, UICon, FIELDS(), ACTIONS())
COMPONENT(Control_Donation, UICon, FIELDS(), ACTIONS())
COMPONENT(Control_Attendance, UICon, FIELDS(), ACTIONS())
COMPONENT(Control_Boon, UICon, FIELDS(), ACTIONS())
COMPONENT(Control_History, UICon, FIELDS(), ACTIONS())
COMPONENT(Control_Management, UICon, FIELDS(), ACTIONS())
COMPONENT(GuildArmoryCon, UICon, FIELDS(), ACTIONS())
COMPONENT(MunpaBuffCon, Component, FIELDS(), ACTIONS())
COMPONENT(MunpaBuffInfoCon, Component, FIELDS(), ACTIONS())
COMPONENT(MunpaManagementCon, UICon, FIELDS(StationCon), ACTIONS())
COMPONENT(MunpaRaidCon, UICon, FIELDS(), ACTIONS())
COMPONENT(StationCon, UICon, FIELDS(), ACTIONS())

[[gnu::weak]] void Control_AddTool::Open(uint32_t) {
    NotBuilt("Control_AddTool::Open");
}
[[gnu::weak]] void Control_ClassChange::Open(uint32_t) {
    NotBuilt("Control_ClassChange::Open");
}
[[gnu::weak]] void Control_Donation::Open(int) {
    NotBuilt("Control_Donation::Open");
}
[[gnu::weak]] void Control_Donation::SetRemain(int) {
    NotBuilt("Control_Donation::SetRemain");
}
[[gnu::weak]] void Control_Attendance::Open(int) {
    NotBuilt("Control_Attendance::Open");
}
[[gnu::weak]] void Control_History::SetConfirm_History(std::span<const MunpaLog>, std::span<const stMunpaKillList>) {
    NotBuilt("Control_History::SetConfirm_History");
}
[[gnu::weak]] void MunpaManagementCon::BadgeUpdate(int, bool) {
    NotBuilt("MunpaManagementCon::BadgeUpdate");
}
[[gnu::weak]] void MunpaManagementCon::RenameApplicant(uint32_t, const std::string&) {
    NotBuilt("MunpaManagementCon::RenameApplicant");
}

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
