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
[[gnu::weak]] void BaseScreenUI::UIInit_FirstTimeOnly() {
    NotBuilt("BaseScreenUI::UIInit_FirstTimeOnly");
}
[[gnu::weak]] void BaseScreenUI::Init(const Vector2&) {
    NotBuilt("BaseScreenUI::Init");
}
[[gnu::weak]] void BaseScreenUI::InitAutoBattleRangeUI() {
    NotBuilt("BaseScreenUI::InitAutoBattleRangeUI");
}
[[gnu::weak]] void BaseScreenUI::VillageCheck_BuffAuto() {
    NotBuilt("BaseScreenUI::VillageCheck_BuffAuto");
}
[[gnu::weak]] void BaseScreenUI::SetTutorial() {
    NotBuilt("BaseScreenUI::SetTutorial");
}
[[gnu::weak]] bool BaseScreenUI::IOS_Review_Check() {
    NotBuilt("BaseScreenUI::IOS_Review_Check");
    return {};
}
[[gnu::weak]] void BaseScreenUI::UpdateBaseScreenUI() {
    NotBuilt("BaseScreenUI::UpdateBaseScreenUI");
}
[[gnu::weak]] void BaseScreenUI::OnSkillRemove(int, int) {
    NotBuilt("BaseScreenUI::OnSkillRemove");
}
[[gnu::weak]] void BaseScreenUI::ShowMapName(const std::string&) {
    NotBuilt("BaseScreenUI::ShowMapName");
}
[[gnu::weak]] void BaseScreenUI::SetCoin() {
    NotBuilt("BaseScreenUI::SetCoin");
}
[[gnu::weak]] void BaseScreenUI::SetShowCoin(enum_CostType, enum_CostType) {
    NotBuilt("BaseScreenUI::SetShowCoin");
}
[[gnu::weak]] void BaseScreenUI::SetCurLeftMoneytype(enum_CostType) {
    NotBuilt("BaseScreenUI::SetCurLeftMoneytype");
}
[[gnu::weak]] void BaseScreenUI::SetCurRightCashType(enum_CostType) {
    NotBuilt("BaseScreenUI::SetCurRightCashType");
}
[[gnu::weak]] void BaseScreenUI::CoinInitialize() {
    NotBuilt("BaseScreenUI::CoinInitialize");
}
[[gnu::weak]] void BaseScreenUI::ShowGoldIcon() {
    NotBuilt("BaseScreenUI::ShowGoldIcon");
}
[[gnu::weak]] void BaseScreenUI::ShowobjETCGoldCon(bool) {
    NotBuilt("BaseScreenUI::ShowobjETCGoldCon");
}
[[gnu::weak]] void BaseScreenUI::MoneyAdd(int64_t) {
    NotBuilt("BaseScreenUI::MoneyAdd");
}
[[gnu::weak]] void BaseScreenUI::ReleaseCoin() {
    NotBuilt("BaseScreenUI::ReleaseCoin");
}
[[gnu::weak]] void BaseScreenUI::SuhoCoinActive() {
    NotBuilt("BaseScreenUI::SuhoCoinActive");
}
[[gnu::weak]] void BaseScreenUI::TakeGoodsCon(const Ref<SceneObject>&, float) {
    NotBuilt("BaseScreenUI::TakeGoodsCon");
}
[[gnu::weak]] void BaseScreenUI::GiveBackGoodsCon() {
    NotBuilt("BaseScreenUI::GiveBackGoodsCon");
}
[[gnu::weak]] void BaseScreenUI::SetPotionEffectLayer(const Ref<SceneObject>&) {
    NotBuilt("BaseScreenUI::SetPotionEffectLayer");
}
[[gnu::weak]] void BaseScreenUI::SetMainPotion() {
    NotBuilt("BaseScreenUI::SetMainPotion");
}
[[gnu::weak]] void BaseScreenUI::SetMainPotionCnt() {
    NotBuilt("BaseScreenUI::SetMainPotionCnt");
}
[[gnu::weak]] void BaseScreenUI::InitPotion() {
    NotBuilt("BaseScreenUI::InitPotion");
}
[[gnu::weak]] void BaseScreenUI::SetMainPotionState(uint64_t) {
    NotBuilt("BaseScreenUI::SetMainPotionState");
}
[[gnu::weak]] void BaseScreenUI::ClickHpPotion() {
    NotBuilt("BaseScreenUI::ClickHpPotion");
}
[[gnu::weak]] void BaseScreenUI::ClickMpPotion() {
    NotBuilt("BaseScreenUI::ClickMpPotion");
}
[[gnu::weak]] void BaseScreenUI::SetPotionAuto() {
    NotBuilt("BaseScreenUI::SetPotionAuto");
}
[[gnu::weak]] void BaseScreenUI::UseHpPotion(int) {
    NotBuilt("BaseScreenUI::UseHpPotion");
}
[[gnu::weak]] void BaseScreenUI::UseMpPotion(int) {
    NotBuilt("BaseScreenUI::UseMpPotion");
}
[[gnu::weak]] void BaseScreenUI::InvenWeight_DisPlay() {
    NotBuilt("BaseScreenUI::InvenWeight_DisPlay");
}
[[gnu::weak]] void BaseScreenUI::EquipAndUse(uint64_t) {
    NotBuilt("BaseScreenUI::EquipAndUse");
}
[[gnu::weak]] void BaseScreenUI::UseItem(int, uint64_t) {
    NotBuilt("BaseScreenUI::UseItem");
}
[[gnu::weak]] void BaseScreenUI::EquipItem(int, uint64_t) {
    NotBuilt("BaseScreenUI::EquipItem");
}
[[gnu::weak]] void BaseScreenUI::DequipItem(int, uint64_t, bool) {
    NotBuilt("BaseScreenUI::DequipItem");
}
[[gnu::weak]] bool BaseScreenUI::IsEquiped(uint64_t, bool) {
    NotBuilt("BaseScreenUI::IsEquiped");
    return {};
}
[[gnu::weak]] uint64_t BaseScreenUI::IsAlreadyEquipedLoc(int) {
    NotBuilt("BaseScreenUI::IsAlreadyEquipedLoc");
    return {};
}
[[gnu::weak]] void BaseScreenUI::ClickConfirm(bool, uint64_t, int) {
    NotBuilt("BaseScreenUI::ClickConfirm");
}
[[gnu::weak]] void BaseScreenUI::ClickConfirmGacha(bool, uint64_t, int) {
    NotBuilt("BaseScreenUI::ClickConfirmGacha");
}
[[gnu::weak]] void BaseScreenUI::ClickConfirm_SelectBox(bool, uint64_t, int) {
    NotBuilt("BaseScreenUI::ClickConfirm_SelectBox");
}
[[gnu::weak]] void BaseScreenUI::ConfirmAutoGemSynthesis(std::function<void()>) {
    NotBuilt("BaseScreenUI::ConfirmAutoGemSynthesis");
}
[[gnu::weak]] void BaseScreenUI::ClickAutoQuest() {
    NotBuilt("BaseScreenUI::ClickAutoQuest");
}
[[gnu::weak]] void BaseScreenUI::StopAutoQuest() {
    NotBuilt("BaseScreenUI::StopAutoQuest");
}
[[gnu::weak]] void BaseScreenUI::AutoQuestStart() {
    NotBuilt("BaseScreenUI::AutoQuestStart");
}
[[gnu::weak]] void BaseScreenUI::StartAutoQuestGuage_BaseScreenUI(std::function<void()>) {
    NotBuilt("BaseScreenUI::StartAutoQuestGuage_BaseScreenUI");
}
[[gnu::weak]] void BaseScreenUI::AttackBtnActive(bool) {
    NotBuilt("BaseScreenUI::AttackBtnActive");
}
[[gnu::weak]] void BaseScreenUI::AllAttackBtnOff() {
    NotBuilt("BaseScreenUI::AllAttackBtnOff");
}
[[gnu::weak]] void BaseScreenUI::InvokeAttackBtnOff(float) {
    NotBuilt("BaseScreenUI::InvokeAttackBtnOff");
}
[[gnu::weak]] void BaseScreenUI::ClickLifeAction(const Ref<Toggle>&) {
    NotBuilt("BaseScreenUI::ClickLifeAction");
}
[[gnu::weak]] void BaseScreenUI::AvailableTileCheck(int) {
    NotBuilt("BaseScreenUI::AvailableTileCheck");
}
[[gnu::weak]] std::string BaseScreenUI::FindTypeItemIcon(int, bool) {
    NotBuilt("BaseScreenUI::FindTypeItemIcon");
    return {};
}
[[gnu::weak]] void BaseScreenUI::FirstLifeActionCheck() {
    NotBuilt("BaseScreenUI::FirstLifeActionCheck");
}
[[gnu::weak]] void BaseScreenUI::ClickPK() {
    NotBuilt("BaseScreenUI::ClickPK");
}
[[gnu::weak]] bool BaseScreenUI::CheckPkCool() {
    NotBuilt("BaseScreenUI::CheckPkCool");
    return {};
}
[[gnu::weak]] void BaseScreenUI::ClickPKProcess(bool) {
    NotBuilt("BaseScreenUI::ClickPKProcess");
}
[[gnu::weak]] void BaseScreenUI::PkCool(uint32_t, uint32_t) {
    NotBuilt("BaseScreenUI::PkCool");
}
[[gnu::weak]] bool BaseScreenUI::IsPKCool() {
    NotBuilt("BaseScreenUI::IsPKCool");
    return {};
}
[[gnu::weak]] void BaseScreenUI::ClickCameraSmooth() {
    NotBuilt("BaseScreenUI::ClickCameraSmooth");
}
[[gnu::weak]] Vector3 BaseScreenUI::ClickedPos(bool, bool) {
    NotBuilt("BaseScreenUI::ClickedPos");
    return {};
}
[[gnu::weak]] void BaseScreenUI::ClickEffect_On() {
    NotBuilt("BaseScreenUI::ClickEffect_On");
}
[[gnu::weak]] void BaseScreenUI::Click_MainMenu() {
    NotBuilt("BaseScreenUI::Click_MainMenu");
}
[[gnu::weak]] void BaseScreenUI::MenuActive(bool) {
    NotBuilt("BaseScreenUI::MenuActive");
}
[[gnu::weak]] void BaseScreenUI::UIOpen(int) {
    NotBuilt("BaseScreenUI::UIOpen");
}
[[gnu::weak]] void BaseScreenUI::ReceiveUIOpen(int) {
    NotBuilt("BaseScreenUI::ReceiveUIOpen");
}
[[gnu::weak]] void BaseScreenUI::UIOpen_CallBack(enum_UICon) {
    NotBuilt("BaseScreenUI::UIOpen_CallBack");
}
[[gnu::weak]] void BaseScreenUI::SetSkillText() {
    NotBuilt("BaseScreenUI::SetSkillText");
}
[[gnu::weak]] void BaseScreenUI::SetExp(bool) {
    NotBuilt("BaseScreenUI::SetExp");
}
[[gnu::weak]] void BaseScreenUI::SetExp(StatType2914K, bool, bool) {
    NotBuilt("BaseScreenUI::SetExp");
}
[[gnu::weak]] void BaseScreenUI::SetExpObj(bool) {
    NotBuilt("BaseScreenUI::SetExpObj");
}
[[gnu::weak]] void BaseScreenUI::SetExpObj() {
    NotBuilt("BaseScreenUI::SetExpObj");
}
[[gnu::weak]] void BaseScreenUI::LevelUp() {
    NotBuilt("BaseScreenUI::LevelUp");
}
[[gnu::weak]] void BaseScreenUI::SetLevel(int) {
    NotBuilt("BaseScreenUI::SetLevel");
}
[[gnu::weak]] void BaseScreenUI::OffLineModeOnOff(const Ref<Clickable>&) {
    NotBuilt("BaseScreenUI::OffLineModeOnOff");
}
[[gnu::weak]] bool BaseScreenUI::NeedOfflIneButtonOnOff(const Ref<Clickable>&) {
    NotBuilt("BaseScreenUI::NeedOfflIneButtonOnOff");
    return {};
}
[[gnu::weak]] void BaseScreenUI::SetOfflinemodeBtn(bool) {
    NotBuilt("BaseScreenUI::SetOfflinemodeBtn");
}
[[gnu::weak]] void BaseScreenUI::ClickOfflinemode() {
    NotBuilt("BaseScreenUI::ClickOfflinemode");
}
[[gnu::weak]] void BaseScreenUI::GetOfflinemodeRemainSecResult(uint32_t) {
    NotBuilt("BaseScreenUI::GetOfflinemodeRemainSecResult");
}
[[gnu::weak]] void BaseScreenUI::Offline_ConfirmRecive(bool) {
    NotBuilt("BaseScreenUI::Offline_ConfirmRecive");
}
[[gnu::weak]] void BaseScreenUI::OfflineError_ConfirmRecive() {
    NotBuilt("BaseScreenUI::OfflineError_ConfirmRecive");
}
[[gnu::weak]] void BaseScreenUI::OfflineTimeProcess() {
    NotBuilt("BaseScreenUI::OfflineTimeProcess");
}
[[gnu::weak]] void BaseScreenUI::SetUI_Char() {
    NotBuilt("BaseScreenUI::SetUI_Char");
}
[[gnu::weak]] void BaseScreenUI::SetUI_PCMoveType() {
    NotBuilt("BaseScreenUI::SetUI_PCMoveType");
}
[[gnu::weak]] void BaseScreenUI::InitEightstoneSet() {
    NotBuilt("BaseScreenUI::InitEightstoneSet");
}
[[gnu::weak]] void BaseScreenUI::ChangeEightStone() {
    NotBuilt("BaseScreenUI::ChangeEightStone");
}
[[gnu::weak]] void BaseScreenUI::Click_GroupJob() {
    NotBuilt("BaseScreenUI::Click_GroupJob");
}
[[gnu::weak]] void BaseScreenUI::Click_Grade() {
    NotBuilt("BaseScreenUI::Click_Grade");
}
[[gnu::weak]] void BaseScreenUI::Click_Job() {
    NotBuilt("BaseScreenUI::Click_Job");
}
[[gnu::weak]] void BaseScreenUI::Click_Sex() {
    NotBuilt("BaseScreenUI::Click_Sex");
}
[[gnu::weak]] void BaseScreenUI::CharChange() {
    NotBuilt("BaseScreenUI::CharChange");
}
[[gnu::weak]] void BaseScreenUI::Click_MoveType() {
    NotBuilt("BaseScreenUI::Click_MoveType");
}
[[gnu::weak]] void BaseScreenUI::Move_TypeReSet() {
    NotBuilt("BaseScreenUI::Move_TypeReSet");
}
[[gnu::weak]] void BaseScreenUI::SetTestButtonCon(bool) {
    NotBuilt("BaseScreenUI::SetTestButtonCon");
}
[[gnu::weak]] void BaseScreenUI::ClickFrameTest() {
    NotBuilt("BaseScreenUI::ClickFrameTest");
}
[[gnu::weak]] void BaseScreenUI::OnFrame() {
    NotBuilt("BaseScreenUI::OnFrame");
}
[[gnu::weak]] void BaseScreenUI::SetMouseOverFeedbackObjs() {
    NotBuilt("BaseScreenUI::SetMouseOverFeedbackObjs");
}
[[gnu::weak]] void BaseScreenUI::RecurAddFeedbackObjs(const Ref<SceneObject>&, bool) {
    NotBuilt("BaseScreenUI::RecurAddFeedbackObjs");
}
[[gnu::weak]] void BaseScreenUI::ClickMinmapOpen() {
    NotBuilt("BaseScreenUI::ClickMinmapOpen");
}
[[gnu::weak]] void BaseScreenUI::ActiveControlMiniMap(bool) {
    NotBuilt("BaseScreenUI::ActiveControlMiniMap");
}
[[gnu::weak]] void BaseScreenUI::BSUI_PostionSet(bool) {
    NotBuilt("BaseScreenUI::BSUI_PostionSet");
}
[[gnu::weak]] void BaseScreenUI::ActivePowerOn(int64_t, int64_t) {
    NotBuilt("BaseScreenUI::ActivePowerOn");
}
[[gnu::weak]] void BaseScreenUI::MyeonghoActive() {
    NotBuilt("BaseScreenUI::MyeonghoActive");
}
[[gnu::weak]] void BaseScreenUI::GyeongmaekActive() {
    NotBuilt("BaseScreenUI::GyeongmaekActive");
}
[[gnu::weak]] void BaseScreenUI::RequestActive() {
    NotBuilt("BaseScreenUI::RequestActive");
}
[[gnu::weak]] void BaseScreenUI::SuhoActive() {
    NotBuilt("BaseScreenUI::SuhoActive");
}
[[gnu::weak]] void BaseScreenUI::SetRestoreBtn() {
    NotBuilt("BaseScreenUI::SetRestoreBtn");
}
[[gnu::weak]] void BaseScreenUI::InitRestoreBtn() {
    NotBuilt("BaseScreenUI::InitRestoreBtn");
}
[[gnu::weak]] void BaseScreenUI::CashStroeClick() {
    NotBuilt("BaseScreenUI::CashStroeClick");
}
[[gnu::weak]] void BaseScreenUI::Delay_CashStoreClick() {
    NotBuilt("BaseScreenUI::Delay_CashStoreClick");
}
[[gnu::weak]] void BaseScreenUI::SetAutoBattleRange(uint32_t) {
    NotBuilt("BaseScreenUI::SetAutoBattleRange");
}
[[gnu::weak]] void BaseScreenUI::AutoBattleRangeClick() {
    NotBuilt("BaseScreenUI::AutoBattleRangeClick");
}
[[gnu::weak]] void BaseScreenUI::SaveModeClick() {
    NotBuilt("BaseScreenUI::SaveModeClick");
}
[[gnu::weak]] void BaseScreenUI::OpenEventWeb() {
    NotBuilt("BaseScreenUI::OpenEventWeb");
}
[[gnu::weak]] void BaseScreenUI::Click_AwakeInfo() {
    NotBuilt("BaseScreenUI::Click_AwakeInfo");
}
[[gnu::weak]] void BaseScreenUI::ConditionUIOff() {
    NotBuilt("BaseScreenUI::ConditionUIOff");
}
[[gnu::weak]] void BaseScreenUI::OnAwakeSuccess(int) {
    NotBuilt("BaseScreenUI::OnAwakeSuccess");
}
[[gnu::weak]] void BaseScreenUI::SetCurSelectJobEff() {
    NotBuilt("BaseScreenUI::SetCurSelectJobEff");
}
[[gnu::weak]] void BaseScreenUI::ClickHorseButton() {
    NotBuilt("BaseScreenUI::ClickHorseButton");
}
[[gnu::weak]] void BaseScreenUI::ClickSoulFireButton() {
    NotBuilt("BaseScreenUI::ClickSoulFireButton");
}
[[gnu::weak]] void BaseScreenUI::SoulFireOnOff(bool) {
    NotBuilt("BaseScreenUI::SoulFireOnOff");
}
[[gnu::weak]] void BaseScreenUI::UpdateSoulFire() {
    NotBuilt("BaseScreenUI::UpdateSoulFire");
}
[[gnu::weak]] void BaseScreenUI::SetSpecialCoin(int) {
    NotBuilt("BaseScreenUI::SetSpecialCoin");
}
[[gnu::weak]] void BaseScreenUI::SetSpecialCoin(enum_CoinType) {
    NotBuilt("BaseScreenUI::SetSpecialCoin");
}
[[gnu::weak]] Ref<SceneObject> BaseScreenUI::GetParentCanvas(const Ref<SceneObject>&) {
    NotBuilt("BaseScreenUI::GetParentCanvas");
    return {};
}
[[gnu::weak]] void BaseScreenUI::ChangeLayer(const Ref<SceneObject>&, int) {
    NotBuilt("BaseScreenUI::ChangeLayer");
}
[[gnu::weak]] void BaseScreenUI::ChangeSortingLayer(const Ref<SceneObject>&, const std::string&) {
    NotBuilt("BaseScreenUI::ChangeSortingLayer");
}
[[gnu::weak]] void BaseScreenUI::InvisibleMode(bool) {
    NotBuilt("BaseScreenUI::InvisibleMode");
}
[[gnu::weak]] void BaseScreenUI::LevelAchievement(int) {
    NotBuilt("BaseScreenUI::LevelAchievement");
}
[[gnu::weak]] void BaseScreenUI::SetAutoDecompActivation(bool) {
    NotBuilt("BaseScreenUI::SetAutoDecompActivation");
}
[[gnu::weak]] void BaseScreenUI::UITutorialLock() {
    NotBuilt("BaseScreenUI::UITutorialLock");
}
[[gnu::weak]] void BaseScreenUI::ClickOpenContent() {
    NotBuilt("BaseScreenUI::ClickOpenContent");
}
[[gnu::weak]] void BaseScreenUI::SimpleStatUpdate() {
    NotBuilt("BaseScreenUI::SimpleStatUpdate");
}
[[gnu::weak]] bool BaseScreenUI::IsTargetHuntVaild(int) {
    NotBuilt("BaseScreenUI::IsTargetHuntVaild");
    return {};
}
[[gnu::weak]] void BaseScreenUI::TargetHunt_PlayerPrefs_Load(List<int>&) {
    NotBuilt("BaseScreenUI::TargetHunt_PlayerPrefs_Load");
}
[[gnu::weak]] void BaseScreenUI::TargetHunt_PlayerPrefs_Save(const List<int>&) {
    NotBuilt("BaseScreenUI::TargetHunt_PlayerPrefs_Save");
}
[[gnu::weak]] void BaseScreenUI::TargetHunt_PlayerPrefs_UpdateIndex(List<int>&, int, bool) {
    NotBuilt("BaseScreenUI::TargetHunt_PlayerPrefs_UpdateIndex");
}
[[gnu::weak]] void BaseScreenUI::TargetHunt_PlayerPrefs_DeleteALLData(List<int>&) {
    NotBuilt("BaseScreenUI::TargetHunt_PlayerPrefs_DeleteALLData");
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
[[gnu::weak]] void BaseScreenUI::ShowMiniMap(bool) {
    NotBuilt("BaseScreenUI::ShowMiniMap");
}
[[gnu::weak]] void BaseScreenUI::ShowPotion(bool) {
    NotBuilt("BaseScreenUI::ShowPotion");
}
[[gnu::weak]] void BaseScreenUI::ClickPotion(bool) {
    NotBuilt("BaseScreenUI::ClickPotion");
}
[[gnu::weak]] void BaseScreenUI::UsePotion(bool, int) {
    NotBuilt("BaseScreenUI::UsePotion");
}
[[gnu::weak]] Routine BaseScreenUI::DelayNumberAnimation(int64_t, int64_t) {
    NotBuilt("BaseScreenUI::DelayNumberAnimation");
    co_return;
}
[[gnu::weak]] Routine BaseScreenUI::CoUnionEnterance(int, uint32_t, uint32_t) {
    NotBuilt("BaseScreenUI::CoUnionEnterance");
    co_return;
}
[[gnu::weak]] void QuickSlotBtn::ClickSlot() {
    NotBuilt("QuickSlotBtn::ClickSlot");
}
[[gnu::weak]] void QuickSlotBtn::QuickSlotInit() {
    NotBuilt("QuickSlotBtn::QuickSlotInit");
}
[[gnu::weak]] void QuickSlotBtn::QuickDelete() {
    NotBuilt("QuickSlotBtn::QuickDelete");
}
[[gnu::weak]] void QuickSlotBtn::SetCool(const _TextData_SKillInfo_New*) {
    NotBuilt("QuickSlotBtn::SetCool");
}
[[gnu::weak]] void QuickSlotBtn::SetEmptyCool(const _TextData_SKillInfo_New*) {
    NotBuilt("QuickSlotBtn::SetEmptyCool");
}
[[gnu::weak]] void QuickSlotBtn::StopCoolTime() {
    NotBuilt("QuickSlotBtn::StopCoolTime");
}
[[gnu::weak]] void QuickSlotBtn::StartRemainTimeUpdate() {
    NotBuilt("QuickSlotBtn::StartRemainTimeUpdate");
}
[[gnu::weak]] void QuickSlotBtn::StopRemainTimeUpdate() {
    NotBuilt("QuickSlotBtn::StopRemainTimeUpdate");
}
[[gnu::weak]] void QuickSlotBtn::SetRemainTime() {
    NotBuilt("QuickSlotBtn::SetRemainTime");
}
[[gnu::weak]] void QuickSlotBtn::AutoOn() {
    NotBuilt("QuickSlotBtn::AutoOn");
}
[[gnu::weak]] void QuickSlotBtn::AutoOff() {
    NotBuilt("QuickSlotBtn::AutoOff");
}
[[gnu::weak]] void QuickSlotBtn::SetAutoOn() {
    NotBuilt("QuickSlotBtn::SetAutoOn");
}
[[gnu::weak]] void QuickSlotBtn::SetAutoOff(bool) {
    NotBuilt("QuickSlotBtn::SetAutoOff");
}
[[gnu::weak]] void QuickSlotBtn::AutoQuickSlotNotUse() {
    NotBuilt("QuickSlotBtn::AutoQuickSlotNotUse");
}
[[gnu::weak]] int QuickSlotBtn::CheckCanAuto_Item() {
    NotBuilt("QuickSlotBtn::CheckCanAuto_Item");
    return {};
}
[[gnu::weak]] int QuickSlotBtn::CheckCanAuto_Skill() {
    NotBuilt("QuickSlotBtn::CheckCanAuto_Skill");
    return {};
}
[[gnu::weak]] void QuickSlotBtn::Enabled() {
    NotBuilt("QuickSlotBtn::Enabled");
}
[[gnu::weak]] const Ref<Image>& QuickSlotBtn::Overlay(Cool) const {
    NotBuilt("QuickSlotBtn::Overlay");
    static Ref<Image> none;
    return none;
}
[[gnu::weak]] void QuickSlotBtn::StartCool(Cool, float, float) {
    NotBuilt("QuickSlotBtn::StartCool");
}
[[gnu::weak]] Routine QuickSlotBtn::CoolDown(Cool, float, float) {
    NotBuilt("QuickSlotBtn::CoolDown");
    co_return;
}
[[gnu::weak]] bool QuickSlotBtn::ReadyForCool() {
    NotBuilt("QuickSlotBtn::ReadyForCool");
    return {};
}
[[gnu::weak]] void QuickSlotBtn::ShowWholeCool(float, const _TextData_SKillInfo_New*) {
    NotBuilt("QuickSlotBtn::ShowWholeCool");
}
[[gnu::weak]] Routine QuickSlotBtn::UpdateRemainTime() {
    NotBuilt("QuickSlotBtn::UpdateRemainTime");
    co_return;
}
[[gnu::weak]] void QuickSlotBtn::Sink(bool) {
    NotBuilt("QuickSlotBtn::Sink");
}
[[gnu::weak]] void QuickSlotUIContainer::SetSlot() {
    NotBuilt("QuickSlotUIContainer::SetSlot");
}
[[gnu::weak]] void QuickSlotUIContainer::SetEachSlot_New(int) {
    NotBuilt("QuickSlotUIContainer::SetEachSlot_New");
}
[[gnu::weak]] void QuickSlotUIContainer::SlotInit() {
    NotBuilt("QuickSlotUIContainer::SlotInit");
}
[[gnu::weak]] void QuickSlotUIContainer::QuickSlotUIEffect(uint64_t) {
    NotBuilt("QuickSlotUIContainer::QuickSlotUIEffect");
}
[[gnu::weak]] void QuickSlotUIContainer::SetSlotStatus(uint64_t) {
    NotBuilt("QuickSlotUIContainer::SetSlotStatus");
}
[[gnu::weak]] void QuickSlotUIContainer::SetSlotStatus_Skill(int) {
    NotBuilt("QuickSlotUIContainer::SetSlotStatus_Skill");
}
[[gnu::weak]] void QuickSlotUIContainer::SetSlotStatus_Release(bool) {
    NotBuilt("QuickSlotUIContainer::SetSlotStatus_Release");
}
[[gnu::weak]] void QuickSlotUIContainer::ClickSlot(const Ref<::QuickSlotBtn>&, bool) {
    NotBuilt("QuickSlotUIContainer::ClickSlot");
}
[[gnu::weak]] void QuickSlotUIContainer::RegistResult(const SP_QuickSlot&) {
    NotBuilt("QuickSlotUIContainer::RegistResult");
}
[[gnu::weak]] void QuickSlotUIContainer::ClickSlot_Skill(const Ref<::QuickSlotBtn>&, bool) {
    NotBuilt("QuickSlotUIContainer::ClickSlot_Skill");
}
[[gnu::weak]] bool QuickSlotUIContainer::IsAnyAttackSkillUseable() {
    NotBuilt("QuickSlotUIContainer::IsAnyAttackSkillUseable");
    return {};
}
[[gnu::weak]] void QuickSlotUIContainer::SetCool(const _TextData_SKillInfo_New*) {
    NotBuilt("QuickSlotUIContainer::SetCool");
}
[[gnu::weak]] void QuickSlotUIContainer::SetEmptyCool(const _TextData_SKillInfo_New*) {
    NotBuilt("QuickSlotUIContainer::SetEmptyCool");
}
[[gnu::weak]] void QuickSlotUIContainer::ChangePage(const Ref<PageScroller>&) {
    NotBuilt("QuickSlotUIContainer::ChangePage");
}
[[gnu::weak]] void QuickSlotUIContainer::ChangePageEnd(const Ref<PageScroller>&) {
    NotBuilt("QuickSlotUIContainer::ChangePageEnd");
}
[[gnu::weak]] void QuickSlotUIContainer::AllAutoOff() {
    NotBuilt("QuickSlotUIContainer::AllAutoOff");
}
[[gnu::weak]] int QuickSlotUIContainer::FindType(int) const {
    NotBuilt("QuickSlotUIContainer::FindType");
    return {};
}
[[gnu::weak]] void QuickSlotUIContainer::AllBuffAutoStart(int, int) {
    NotBuilt("QuickSlotUIContainer::AllBuffAutoStart");
}
[[gnu::weak]] void QuickSlotUIContainer::AllBuffAutoStop(int) {
    NotBuilt("QuickSlotUIContainer::AllBuffAutoStop");
}
[[gnu::weak]] void QuickSlotUIContainer::AutoOffGroup(uint64_t, int) {
    NotBuilt("QuickSlotUIContainer::AutoOffGroup");
}
[[gnu::weak]] void QuickSlotUIContainer::Started() {
    NotBuilt("QuickSlotUIContainer::Started");
}
[[gnu::weak]] void QuickSlotUIContainer::ShowItem(int, const QuickSlot_Info&) {
    NotBuilt("QuickSlotUIContainer::ShowItem");
}
[[gnu::weak]] void QuickSlotUIContainer::ShowSkill(int, const QuickSlot_Info&) {
    NotBuilt("QuickSlotUIContainer::ShowSkill");
}
[[gnu::weak]] void QuickSlotUIContainer::ShowAuto(::QuickSlotBtn&, bool, bool) {
    NotBuilt("QuickSlotUIContainer::ShowAuto");
}
[[gnu::weak]] bool QuickSlotUIContainer::OnShownPage(int) const {
    NotBuilt("QuickSlotUIContainer::OnShownPage");
    return {};
}
[[gnu::weak]] void QuickSlotUIContainer::ForHalf(const Ref<PageScroller>&,
                                                 const std::function<void(::QuickSlotBtn&, bool shown)>&) {
    NotBuilt("QuickSlotUIContainer::ForHalf");
}
[[gnu::weak]] void QuickSlotUIContainer::MarkTargets() {
    NotBuilt("QuickSlotUIContainer::MarkTargets");
}
[[gnu::weak]] void QuickSlotUIContainer::TakeAway(int, QuickSlot_Info&) {
    NotBuilt("QuickSlotUIContainer::TakeAway");
}
[[gnu::weak]] void QuickSlotBtn_Skill::ClickSlot() {
    NotBuilt("QuickSlotBtn_Skill::ClickSlot");
}
[[gnu::weak]] void QuickSlotBtn_Skill::QuickSlotInit() {
    NotBuilt("QuickSlotBtn_Skill::QuickSlotInit");
}
[[gnu::weak]] void QuickSlotBtn_Skill::SetCool() {
    NotBuilt("QuickSlotBtn_Skill::SetCool");
}
[[gnu::weak]] void QuickSlotBtn_Skill::AutoOn() {
    NotBuilt("QuickSlotBtn_Skill::AutoOn");
}
[[gnu::weak]] void QuickSlotBtn_Skill::AutoOff() {
    NotBuilt("QuickSlotBtn_Skill::AutoOff");
}
[[gnu::weak]] void QuickSlotBtn_Skill::SetAutoOn() {
    NotBuilt("QuickSlotBtn_Skill::SetAutoOn");
}
[[gnu::weak]] void QuickSlotBtn_Skill::SetAutoOff(bool) {
    NotBuilt("QuickSlotBtn_Skill::SetAutoOff");
}
[[gnu::weak]] void QuickSlotBtn_Skill::AutoQuickSlotNotUse() {
    NotBuilt("QuickSlotBtn_Skill::AutoQuickSlotNotUse");
}
[[gnu::weak]] void QuickSlotBtn_Skill::Enabled() {
    NotBuilt("QuickSlotBtn_Skill::Enabled");
}
[[gnu::weak]] Routine QuickSlotBtn_Skill::CoolDown(Ref<Image>, float, float) {
    NotBuilt("QuickSlotBtn_Skill::CoolDown");
    co_return;
}
[[gnu::weak]] void QuickSlotBtn_Skill::Sink(bool) {
    NotBuilt("QuickSlotBtn_Skill::Sink");
}
[[gnu::weak]] void QuickSlotUIContainer_Skill::SetSlot() {
    NotBuilt("QuickSlotUIContainer_Skill::SetSlot");
}
[[gnu::weak]] void QuickSlotUIContainer_Skill::SlotInit() {
    NotBuilt("QuickSlotUIContainer_Skill::SlotInit");
}
[[gnu::weak]] void QuickSlotUIContainer_Skill::SetEachSlot(int) {
    NotBuilt("QuickSlotUIContainer_Skill::SetEachSlot");
}
[[gnu::weak]] void QuickSlotUIContainer_Skill::SetCool() {
    NotBuilt("QuickSlotUIContainer_Skill::SetCool");
}
[[gnu::weak]] void QuickSlotUIContainer_Skill::AllAutoOff() {
    NotBuilt("QuickSlotUIContainer_Skill::AllAutoOff");
}
[[gnu::weak]] void QuickSlotUIContainer_Skill::RegistResult(const SP_QuickSlot&) {
    NotBuilt("QuickSlotUIContainer_Skill::RegistResult");
}
[[gnu::weak]] void QuickSlotUIContainer_Skill::SetSlotStatus_Release(bool) {
    NotBuilt("QuickSlotUIContainer_Skill::SetSlotStatus_Release");
}
[[gnu::weak]] void QuickSlotUIContainer_Skill::SetSlotStatus_Skill(int) {
    NotBuilt("QuickSlotUIContainer_Skill::SetSlotStatus_Skill");
}
[[gnu::weak]] void QuickSlotUIContainer_Skill::ClickSlot(const Ref<QuickSlotBtn_Skill>&, bool) {
    NotBuilt("QuickSlotUIContainer_Skill::ClickSlot");
}
[[gnu::weak]] void QuickSlotUIContainer_PassiveSkill::SetSlot() {
    NotBuilt("QuickSlotUIContainer_PassiveSkill::SetSlot");
}
[[gnu::weak]] void QuickSlotUIContainer_PassiveSkill::SetEachSlot(int) {
    NotBuilt("QuickSlotUIContainer_PassiveSkill::SetEachSlot");
}
[[gnu::weak]] void SimpleStatInfo::UpdateInfo() {
    NotBuilt("SimpleStatInfo::UpdateInfo");
}
[[gnu::weak]] void SimpleStatInfo::SetHp() {
    NotBuilt("SimpleStatInfo::SetHp");
}
[[gnu::weak]] void SimpleStatInfo::SetMp() {
    NotBuilt("SimpleStatInfo::SetMp");
}
[[gnu::weak]] void SimpleStatInfo::SetSimpleInfo_Stat() {
    NotBuilt("SimpleStatInfo::SetSimpleInfo_Stat");
}
[[gnu::weak]] void SimpleStatInfo::SetMyGrowRest(bool) {
    NotBuilt("SimpleStatInfo::SetMyGrowRest");
}
[[gnu::weak]] void SimpleStatInfo::SetTendency() {
    NotBuilt("SimpleStatInfo::SetTendency");
}
[[gnu::weak]] void BaseScreenUI::MoneyChanged(int64_t) {
    NotBuilt("BaseScreenUI::MoneyChanged");
}
