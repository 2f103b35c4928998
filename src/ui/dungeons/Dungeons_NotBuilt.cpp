// Operations of the dungeon windows that are not written yet; a written one takes the place of its entry here.
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/BSUI_TimeOut.h"
#include "ui/dungeons/BossArea_BossMap.h"

#include "engine/NotBuilt.h"

// A weak definition gives way at link time to an ordinary one with the same signature, without a
// duplicate symbol error. The ordinary one has to be in another source file, since one file can't
// define a function twice. If its parameters or constness differ, it is another function and calls
// still end up here.
[[gnu::weak]] void BossArea_BossMap::SetPositionMyPCPos() {
    NotBuilt("BossArea_BossMap::SetPositionMyPCPos");
}
[[gnu::weak]] void BSUI_DugeonInfo::Stop_DungeonTime() {
    NotBuilt("BSUI_DugeonInfo::Stop_DungeonTime");
}
[[gnu::weak]] void BSUI_DugeonInfo::MapCheck() {
    NotBuilt("BSUI_DugeonInfo::MapCheck");
}
// The spelling is part of the linked symbol, so a replacement has to match the declaration letter
// for letter.
[[gnu::weak]] void BSUI_DugeonInfo::MapCheck_Daliy() {
    NotBuilt("BSUI_DugeonInfo::MapCheck_Daliy");
}
[[gnu::weak]] void BSUI_DugeonInfo::MapCheck_Infinity() {
    NotBuilt("BSUI_DugeonInfo::MapCheck_Infinity");
}
[[gnu::weak]] void BSUI_DugeonInfo::MapCheck_CooperateDungeon() {
    NotBuilt("BSUI_DugeonInfo::MapCheck_CooperateDungeon");
}
[[gnu::weak]] void BSUI_DugeonInfo::MapCheck_LawnesslessDungeon() {
    NotBuilt("BSUI_DugeonInfo::MapCheck_LawnesslessDungeon");
}
[[gnu::weak]] void BSUI_DugeonInfo::MapCheck_MunpaRaid() {
    NotBuilt("BSUI_DugeonInfo::MapCheck_MunpaRaid");
}
[[gnu::weak]] void BSUI_DugeonInfo::MapCheck_BossRaidDungeon() {
    NotBuilt("BSUI_DugeonInfo::MapCheck_BossRaidDungeon");
}
[[gnu::weak]] void BSUI_DugeonInfo::MapCheck_DPSDungeon() {
    NotBuilt("BSUI_DugeonInfo::MapCheck_DPSDungeon");
}
[[gnu::weak]] void BSUI_DugeonInfo::MapCheck_CastleMap() {
    NotBuilt("BSUI_DugeonInfo::MapCheck_CastleMap");
}
[[gnu::weak]] void BSUI_DugeonInfo::MapCheck_RankingDungeon() {
    NotBuilt("BSUI_DugeonInfo::MapCheck_RankingDungeon");
}
// A separate function from MapCheck_MunpaRaid above: replacing one leaves the other entry in
// force.
[[gnu::weak]] void BSUI_DugeonInfo::MapCheck_MunpaRaidDungeon() {
    NotBuilt("BSUI_DugeonInfo::MapCheck_MunpaRaidDungeon");
}
[[gnu::weak]] void BSUI_DugeonInfo::MapCheck_WorldHunting() {
    NotBuilt("BSUI_DugeonInfo::MapCheck_WorldHunting");
}
[[gnu::weak]] void BSUI_DugeonInfo::MapCheck_ForsakenLand() {
    NotBuilt("BSUI_DugeonInfo::MapCheck_ForsakenLand");
}
// The text passed to NotBuilt includes the class, which tells this MapCheck from that of
// BSUI_DugeonInfo.
[[gnu::weak]] void BSUI_TimeOut::MapCheck() {
    NotBuilt("BSUI_TimeOut::MapCheck");
}
// The parameter is unnamed because the body ignores it, but its type still counts for the match
// with a replacement.
[[gnu::weak]] void BossArea_BossMap::ClickMapGroup(int) {
    NotBuilt("BossArea_BossMap::ClickMapGroup");
}
[[gnu::weak]] void BossArea_BossMap::UI_BossDataUpdate() {
    NotBuilt("BossArea_BossMap::UI_BossDataUpdate");
}
[[gnu::weak]] void BSUI_DugeonInfo::CastleTimeUpdate() {
    NotBuilt("BSUI_DugeonInfo::CastleTimeUpdate");
}
[[gnu::weak]] void BSUI_DugeonInfo::CastleTimeOff() {
    NotBuilt("BSUI_DugeonInfo::CastleTimeOff");
}
[[gnu::weak]] void BSUI_DugeonInfo::CastleRankingUpdate() {
    NotBuilt("BSUI_DugeonInfo::CastleRankingUpdate");
}
