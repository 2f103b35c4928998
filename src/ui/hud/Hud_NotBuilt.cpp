// Operations of the main screen that are not written yet; a written one takes the place of its entry here.
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/Interact_Button_ManageMent.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/hud/QuickSlotUIContainer_PassiveSkill.h"
#include "ui/hud/QuickSlotUIContainer_Skill.h"
#include "ui/hud/SimpleStatInfo.h"
#include "ui/hud/UICon_Boss_Hp.h"
#include "ui/hud/UICon_Death.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void PCExample::RemoveLisner(uint64_t) {
    NotBuilt("PCExample::RemoveLisner");
}
[[gnu::weak]] void UICon_Boss_Hp::CloseCall() {
    NotBuilt("UICon_Boss_Hp::CloseCall");
}
[[gnu::weak]] void PartyTabUIContainer::PartyNone() {
    NotBuilt("PartyTabUIContainer::PartyNone");
}
[[gnu::weak]] void PartyTabUIContainer::PartyTarget_Create(const Ref<Clickable>&) {
    NotBuilt("PartyTabUIContainer::PartyTarget_Create");
}
[[gnu::weak]] void UICon_Boss_Hp::NoneTargetUpdate(const std::string&, float, uint32_t) {
    NotBuilt("UICon_Boss_Hp::NoneTargetUpdate");
}
[[gnu::weak]] void PartyTabUIContainer::PartyTarget_Delete(uint32_t) {
    NotBuilt("PartyTabUIContainer::PartyTarget_Delete");
}
[[gnu::weak]] void PCExample::AddLisner(uint64_t, const Ref<Clickable>&) {
    NotBuilt("PCExample::AddLisner");
}
[[gnu::weak]] void UICon_Death::Set(uint32_t, const std::string&, int, int, std::span<const RestoreItem>) {
    NotBuilt("UICon_Death::Set");
}
[[gnu::weak]] void UIcon_Death_PartyDungeon::Set(uint32_t) {
    NotBuilt("UIcon_Death_PartyDungeon::Set");
}
[[gnu::weak]] void PCExample::Set_DistanceValue() {
    NotBuilt("PCExample::Set_DistanceValue");
}
[[gnu::weak]] void BaseScreenUI::SiegeIcon_Setting(uint32_t, bool) {
    NotBuilt("BaseScreenUI::SiegeIcon_Setting");
}
[[gnu::weak]] void BaseScreenUI::SiegeMap_Msg(int, const std::string&, uint32_t) {
    NotBuilt("BaseScreenUI::SiegeMap_Msg");
}
[[gnu::weak]] void BaseScreenUI::Receive_SiegeTab_ProgressInfo(int, uint32_t, uint32_t, const List<std::string>&) {
    NotBuilt("BaseScreenUI::Receive_SiegeTab_ProgressInfo");
}
[[gnu::weak]] void BaseScreenUI::Castle_OccupyState(uint32_t, const std::string&, const stMunpaSymbolInfo&, uint32_t) {
    NotBuilt("BaseScreenUI::Castle_OccupyState");
}
[[gnu::weak]] void BaseScreenUI::Castle_SinmulBuffPosSet(int, uint32_t, uint32_t) {
    NotBuilt("BaseScreenUI::Castle_SinmulBuffPosSet");
}
[[gnu::weak]] void BaseScreenUI::CastleSinmulBuff_FindPath(int, uint32_t, uint32_t) {
    NotBuilt("BaseScreenUI::CastleSinmulBuff_FindPath");
}
[[gnu::weak]] void BaseScreenUI::SiegeSignboard_Display(const Ref<NPC>&) {
    NotBuilt("BaseScreenUI::SiegeSignboard_Display");
}
[[gnu::weak]] void BaseScreenUI::SiegeSignboard_Active(bool) {
    NotBuilt("BaseScreenUI::SiegeSignboard_Active");
}
[[gnu::weak]] void BaseScreenUI::SiegeIcon_FieldCheck() {
    NotBuilt("BaseScreenUI::SiegeIcon_FieldCheck");
}
[[gnu::weak]] void BaseScreenUI::QuestCon_StateChange() {
    NotBuilt("BaseScreenUI::QuestCon_StateChange");
}
[[gnu::weak]] void BaseScreenUI::CastleState_Tab() {
    NotBuilt("BaseScreenUI::CastleState_Tab");
}
[[gnu::weak]] void BaseScreenUI::SiegeIcon_Reset() {
    NotBuilt("BaseScreenUI::SiegeIcon_Reset");
}
[[gnu::weak]] void BaseScreenUI::SiegeTime_Reset() {
    NotBuilt("BaseScreenUI::SiegeTime_Reset");
}
[[gnu::weak]] void BaseScreenUI::SiegeTimeOff() {
    NotBuilt("BaseScreenUI::SiegeTimeOff");
}
[[gnu::weak]] void BaseScreenUI::SiegeTime_Set() {
    NotBuilt("BaseScreenUI::SiegeTime_Set");
}
[[gnu::weak]] void BaseScreenUI::SiegeTabStart_TimeProcess() {
    NotBuilt("BaseScreenUI::SiegeTabStart_TimeProcess");
}
[[gnu::weak]] void BaseScreenUI::OccupyTime_Start() {
    NotBuilt("BaseScreenUI::OccupyTime_Start");
}
[[gnu::weak]] void BaseScreenUI::OccupyTime_End() {
    NotBuilt("BaseScreenUI::OccupyTime_End");
}
[[gnu::weak]] void BaseScreenUI::OccupyCon_Active(bool) {
    NotBuilt("BaseScreenUI::OccupyCon_Active");
}
[[gnu::weak]] void BaseScreenUI::Init_Free_For_All() {
    NotBuilt("BaseScreenUI::Init_Free_For_All");
}
[[gnu::weak]] void BaseScreenUI::Free_For_All_RemainTime() {
    NotBuilt("BaseScreenUI::Free_For_All_RemainTime");
}
[[gnu::weak]] void BaseScreenUI::Set_Free_For_All_RemainTime(uint32_t) {
    NotBuilt("BaseScreenUI::Set_Free_For_All_RemainTime");
}
[[gnu::weak]] void BaseScreenUI::Free_For_All_RemainTime_InvokeRepeating() {
    NotBuilt("BaseScreenUI::Free_For_All_RemainTime_InvokeRepeating");
}
[[gnu::weak]] void BaseScreenUI::Free_For_All_TimeOut() {
    NotBuilt("BaseScreenUI::Free_For_All_TimeOut");
}
[[gnu::weak]] void BaseScreenUI::Free_For_All_ActiveControl(bool) {
    NotBuilt("BaseScreenUI::Free_For_All_ActiveControl");
}
[[gnu::weak]] void BaseScreenUI::OnClickFree_For_All_Expain() {
    NotBuilt("BaseScreenUI::OnClickFree_For_All_Expain");
}
[[gnu::weak]] void BaseScreenUI::Set_ExpainActive() {
    NotBuilt("BaseScreenUI::Set_ExpainActive");
}
[[gnu::weak]] void BaseScreenUI::DelayMsg() {
    NotBuilt("BaseScreenUI::DelayMsg");
}
[[gnu::weak]] void BaseScreenUI::OnClickCastle_Escape() {
    NotBuilt("BaseScreenUI::OnClickCastle_Escape");
}
[[gnu::weak]] void BaseScreenUI::CurCastleWar_State(int) {
    NotBuilt("BaseScreenUI::CurCastleWar_State");
}
[[gnu::weak]] void BaseScreenUI::Set_SiegeState(int) {
    NotBuilt("BaseScreenUI::Set_SiegeState");
}
[[gnu::weak]] void BaseScreenUI::TestCastleMsg() {
    NotBuilt("BaseScreenUI::TestCastleMsg");
}
[[gnu::weak]] void BaseScreenUI::SetCastleQuickTime() {
    NotBuilt("BaseScreenUI::SetCastleQuickTime");
}
[[gnu::weak]] void BaseScreenUI::CastleQuickTimeProcess() {
    NotBuilt("BaseScreenUI::CastleQuickTimeProcess");
}
[[gnu::weak]] void BaseScreenUI::CastleQuickTimeOff() {
    NotBuilt("BaseScreenUI::CastleQuickTimeOff");
}
[[gnu::weak]] void BaseScreenUI::SetCastleWarpActive(int, bool) {
    NotBuilt("BaseScreenUI::SetCastleWarpActive");
}
[[gnu::weak]] void BaseScreenUI::CastleDday(bool) {
    NotBuilt("BaseScreenUI::CastleDday");
}
[[gnu::weak]] void BaseScreenUI::CastleDdayProcess() {
    NotBuilt("BaseScreenUI::CastleDdayProcess");
}
[[gnu::weak]] void BaseScreenUI::CastleDdayTimeOff() {
    NotBuilt("BaseScreenUI::CastleDdayTimeOff");
}
[[gnu::weak]] void BaseScreenUI::WorldCastleDday(bool) {
    NotBuilt("BaseScreenUI::WorldCastleDday");
}
[[gnu::weak]] void BaseScreenUI::WorldCastleDdayProcess() {
    NotBuilt("BaseScreenUI::WorldCastleDdayProcess");
}
[[gnu::weak]] void BaseScreenUI::WorldCastleDdayTimeOff() {
    NotBuilt("BaseScreenUI::WorldCastleDdayTimeOff");
}
[[gnu::weak]] void BaseScreenUI::Set_BossRaidEnteranceTime() {
    NotBuilt("BaseScreenUI::Set_BossRaidEnteranceTime");
}
[[gnu::weak]] void BaseScreenUI::BossRaidEnteranceTimeProcess() {
    NotBuilt("BaseScreenUI::BossRaidEnteranceTimeProcess");
}
[[gnu::weak]] void BaseScreenUI::BossRaidEnteranceTimeOff() {
    NotBuilt("BaseScreenUI::BossRaidEnteranceTimeOff");
}
[[gnu::weak]] void BaseScreenUI::SetUnionEnteranceTime(int, uint32_t, uint32_t) {
    NotBuilt("BaseScreenUI::SetUnionEnteranceTime");
}
[[gnu::weak]] void BaseScreenUI::OnWorldBossUI(int, float, float) {
    NotBuilt("BaseScreenUI::OnWorldBossUI");
}
[[gnu::weak]] void BaseScreenUI::OffWorldBossUI() {
    NotBuilt("BaseScreenUI::OffWorldBossUI");
}
[[gnu::weak]] void BaseScreenUI::OnWorldServerUIBlock(bool) {
    NotBuilt("BaseScreenUI::OnWorldServerUIBlock");
}
[[gnu::weak]] void BaseScreenUI::WorldBlockSetting() {
    NotBuilt("BaseScreenUI::WorldBlockSetting");
}
[[gnu::weak]] void BaseScreenUI::ClickCastleOpen() {
    NotBuilt("BaseScreenUI::ClickCastleOpen");
}
[[gnu::weak]] void BaseScreenUI::CastleOpen(int) {
    NotBuilt("BaseScreenUI::CastleOpen");
}
[[gnu::weak]] void BaseScreenUI::ClickBossRaid() {
    NotBuilt("BaseScreenUI::ClickBossRaid");
}
[[gnu::weak]] void BaseScreenUI::ClickUnionDungeon() {
    NotBuilt("BaseScreenUI::ClickUnionDungeon");
}
[[gnu::weak]] void BaseScreenUI::ClickWorldCastleDday() {
    NotBuilt("BaseScreenUI::ClickWorldCastleDday");
}
[[gnu::weak]] Routine BaseScreenUI::CoUnionEnterance(int, uint32_t, uint32_t) {
    NotBuilt("BaseScreenUI::CoUnionEnterance");
    co_return;
}
