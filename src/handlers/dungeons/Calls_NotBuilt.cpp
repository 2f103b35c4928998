// Operations of windows and panels that dungeon handlers call and that are not written yet; a written one takes the
// place of its entry here.
#include "ui/clans/MunpaDungeonCon.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/BossArea_BossMap.h"
#include "ui/dungeons/Listitem_BSUI_BossRaidRank.h"
#include "ui/dungeons/UICon_AnarchyRanking.h"
#include "ui/dungeons/UICon_Confirm_ReadyMessage.h"
#include "ui/dungeons/UICon_Confirm_WaveDungeonCardList.h"
#include "ui/older/PartyDungeonConfirm.h"
#include "ui/stones/UICon_ZodiacStone.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void BSUI_DugeonInfo::MapCheck_Party() {
    NotBuilt("BSUI_DugeonInfo::MapCheck_Party");
}
[[gnu::weak]] void BSUI_DugeonInfo::TimeDungeonOutResult() {
    NotBuilt("BSUI_DugeonInfo::TimeDungeonOutResult");
}
[[gnu::weak]] void BSUI_DugeonInfo::DPSUI_SwitchToState(int) {
    NotBuilt("BSUI_DugeonInfo::DPSUI_SwitchToState");
}
[[gnu::weak]] void BSUI_DugeonInfo::Set_RankingDungeonCurRound() {
    NotBuilt("BSUI_DugeonInfo::Set_RankingDungeonCurRound");
}
[[gnu::weak]] void BSUI_DugeonInfo::Set_RankingDungeonRemainNPCCount() {
    NotBuilt("BSUI_DugeonInfo::Set_RankingDungeonRemainNPCCount");
}
[[gnu::weak]] void BSUI_DugeonInfo::RankingDungeonIdleTimeCheck() {
    NotBuilt("BSUI_DugeonInfo::RankingDungeonIdleTimeCheck");
}
[[gnu::weak]] void BSUI_DugeonInfo::CooperatePointUpdate(int, int) {
    NotBuilt("BSUI_DugeonInfo::CooperatePointUpdate");
}
[[gnu::weak]] void BSUI_DugeonInfo::CooperateBossSummon(int, int) {
    NotBuilt("BSUI_DugeonInfo::CooperateBossSummon");
}
[[gnu::weak]] void BSUI_DugeonInfo::UpdateWorldHuntRemainCount(int, int) {
    NotBuilt("BSUI_DugeonInfo::UpdateWorldHuntRemainCount");
}
[[gnu::weak]] void BSUI_DugeonInfo::UpdateWorldHuntLimitCount(int, int, int) {
    NotBuilt("BSUI_DugeonInfo::UpdateWorldHuntLimitCount");
}
[[gnu::weak]] void BSUI_DugeonInfo::UpdateForsakenLand_CurFloorText() {
    NotBuilt("BSUI_DugeonInfo::UpdateForsakenLand_CurFloorText");
}
[[gnu::weak]] void BSUI_DugeonInfo::Update_ForsakenLand_ScoreText() {
    NotBuilt("BSUI_DugeonInfo::Update_ForsakenLand_ScoreText");
}
[[gnu::weak]] Vector2 BSUI_DugeonInfo::SetForsakenFloorValue(int) {
    NotBuilt("BSUI_DugeonInfo::SetForsakenFloorValue");
    return {};
}
[[gnu::weak]] void BossArea_BossMap::UISet_MyTiketState() {
    NotBuilt("BossArea_BossMap::UISet_MyTiketState");
}
[[gnu::weak]] void BossArea_BossMap::UIUpdate_LocalBoss(int, int) {
    NotBuilt("BossArea_BossMap::UIUpdate_LocalBoss");
}
[[gnu::weak]] void UICon_ZodiacStone::SetStoneCostText() {
    NotBuilt("UICon_ZodiacStone::SetStoneCostText");
}
[[gnu::weak]] void PartyDungeonConfirm::SetDunsoenInfo(const SP_PARTYDUNGEON&) {
    NotBuilt("PartyDungeonConfirm::SetDunsoenInfo");
}
