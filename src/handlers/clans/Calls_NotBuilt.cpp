// Operations of windows and panels that handlers of clans call and that are not written yet; a written one takes the
// place of its entry here.
#include "ui/clans/Control_MunpaRaid_Info.h"
#include "ui/clans/MunpaRaidCon.h"
#include "ui/skills/BuffInfoManager.h"
#include "ui/skills/UICon_Buff.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void MunpaRaidCon::Receive_RaidInfo(int, int, int, int) {
    NotBuilt("MunpaRaidCon::Receive_RaidInfo");
}
[[gnu::weak]] void MunpaRaidCon::Receive_RaidProcess(int, int) {
    NotBuilt("MunpaRaidCon::Receive_RaidProcess");
}
[[gnu::weak]] void Control_MunpaRaid_Info::SetLVData(int, int) {
    NotBuilt("Control_MunpaRaid_Info::SetLVData");
}
[[gnu::weak]] void Control_MunpaRaid_Info::ClickMunpaDungeon() {
    NotBuilt("Control_MunpaRaid_Info::ClickMunpaDungeon");
}
[[gnu::weak]] void Control_MunpaRaid_Info::ClickDungeonResult(const SP_MUNPA_RAID_DUNGEON_INFO&) {
    NotBuilt("Control_MunpaRaid_Info::ClickDungeonResult");
}
[[gnu::weak]] void Control_MunpaRaid_Info::ClickMunpaRankingResult(const SP_MUNPA_RAID_RANK_INFO&) {
    NotBuilt("Control_MunpaRaid_Info::ClickMunpaRankingResult");
}
