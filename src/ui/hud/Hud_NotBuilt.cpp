// Operations of the main screen that are not written yet; a written one takes the place of its entry here.
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/Interact_Button_ManageMent.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/hud/QuickSlotUIContainer_Skill.h"
#include "ui/hud/SimpleStatInfo.h"
#include "ui/hud/UICon_Boss_Hp.h"
#include "ui/hud/UICon_Death.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void BaseScreenUI::TakeGoodsCon(const Ref<SceneObject>&, float) {
    NotBuilt("BaseScreenUI::TakeGoodsCon");
}
[[gnu::weak]] void BaseScreenUI::GiveBackGoodsCon() {
    NotBuilt("BaseScreenUI::GiveBackGoodsCon");
}
[[gnu::weak]] void BaseScreenUI::ConditionUIOff() {
    NotBuilt("BaseScreenUI::ConditionUIOff");
}
[[gnu::weak]] void BaseScreenUI::ActivePowerOn(int64_t, int64_t) {
    NotBuilt("BaseScreenUI::ActivePowerOn");
}
[[gnu::weak]] void BaseScreenUI::Click_MainMenu() {
    NotBuilt("BaseScreenUI::Click_MainMenu");
}
[[gnu::weak]] void BaseScreenUI::SetMainPotionCnt() {
    NotBuilt("BaseScreenUI::SetMainPotionCnt");
}
[[gnu::weak]] void BaseScreenUI::SimpleStatUpdate() {
    NotBuilt("BaseScreenUI::SimpleStatUpdate");
}
[[gnu::weak]] void BaseScreenUI::InvenWeight_DisPlay() {
    NotBuilt("BaseScreenUI::InvenWeight_DisPlay");
}
[[gnu::weak]] void BaseScreenUI::OnWorldServerUIBlock(bool) {
    NotBuilt("BaseScreenUI::OnWorldServerUIBlock");
}
[[gnu::weak]] void BaseScreenUI::ClickAutoQuest() {
    NotBuilt("BaseScreenUI::ClickAutoQuest");
}
[[gnu::weak]] void BaseScreenUI::StopAutoQuest() {
    NotBuilt("BaseScreenUI::StopAutoQuest");
}
[[gnu::weak]] void QuickSlotUIContainer::SetSlot() {
    NotBuilt("QuickSlotUIContainer::SetSlot");
}
[[gnu::weak]] void QuickSlotUIContainer::RegistResult(const SP_QuickSlot&) {
    NotBuilt("QuickSlotUIContainer::RegistResult");
}
[[gnu::weak]] void QuickSlotUIContainer::AutoOffGroup(uint64_t, int) {
    NotBuilt("QuickSlotUIContainer::AutoOffGroup");
}
[[gnu::weak]] void BaseScreenUI::SetPotionEffectLayer(const Ref<SceneObject>&) {
    NotBuilt("BaseScreenUI::SetPotionEffectLayer");
}
[[gnu::weak]] void PCExample::RemoveLisner(uint64_t) {
    NotBuilt("PCExample::RemoveLisner");
}
[[gnu::weak]] void UICon_Boss_Hp::CloseCall() {
    NotBuilt("UICon_Boss_Hp::CloseCall");
}
[[gnu::weak]] void BaseScreenUI::Init(const Vector2&) {
    NotBuilt("BaseScreenUI::Init");
}
[[gnu::weak]] void BaseScreenUI::SetLevel(int) {
    NotBuilt("BaseScreenUI::SetLevel");
}
[[gnu::weak]] void BaseScreenUI::SoulFireOnOff(bool) {
    NotBuilt("BaseScreenUI::SoulFireOnOff");
}
[[gnu::weak]] void BaseScreenUI::CastleDday(bool) {
    NotBuilt("BaseScreenUI::CastleDday");
}
[[gnu::weak]] void BaseScreenUI::WorldCastleDday(bool) {
    NotBuilt("BaseScreenUI::WorldCastleDday");
}
[[gnu::weak]] void BaseScreenUI::SetOfflinemodeBtn(bool) {
    NotBuilt("BaseScreenUI::SetOfflinemodeBtn");
}
[[gnu::weak]] void BaseScreenUI::ActiveControlMiniMap(bool) {
    NotBuilt("BaseScreenUI::ActiveControlMiniMap");
}
[[gnu::weak]] void BaseScreenUI::ShowMapName(const std::string&) {
    NotBuilt("BaseScreenUI::ShowMapName");
}
[[gnu::weak]] void BaseScreenUI::SiegeSignboard_Display(const Ref<NPC>&) {
    NotBuilt("BaseScreenUI::SiegeSignboard_Display");
}
[[gnu::weak]] void BaseScreenUI::ClickPKProcess(bool) {
    NotBuilt("BaseScreenUI::ClickPKProcess");
}
[[gnu::weak]] void BaseScreenUI::StartAutoQuestGuage_BaseScreenUI(std::function<void()>) {
    NotBuilt("BaseScreenUI::StartAutoQuestGuage_BaseScreenUI");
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
[[gnu::weak]] void BaseScreenUI::SiegeSignboard_Active(bool) {
    NotBuilt("BaseScreenUI::SiegeSignboard_Active");
}
[[gnu::weak]] void PartyTabUIContainer::PartyTarget_Delete(uint32_t) {
    NotBuilt("PartyTabUIContainer::PartyTarget_Delete");
}
[[gnu::weak]] void SimpleStatInfo::SetTendency() {
    NotBuilt("SimpleStatInfo::SetTendency");
}
[[gnu::weak]] void SimpleStatInfo::AlarmLossHp() {
    NotBuilt("SimpleStatInfo::AlarmLossHp");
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
[[gnu::weak]] bool BaseScreenUI::IsTargetHuntVaild(int) {
    NotBuilt("BaseScreenUI::IsTargetHuntVaild");
    return {};
}
[[gnu::weak]] void BaseScreenUI::SetAutoDecompActivation(bool) {
    NotBuilt("BaseScreenUI::SetAutoDecompActivation");
}
[[gnu::weak]] void BaseScreenUI::OnAwakeSuccess(int) {
    NotBuilt("BaseScreenUI::OnAwakeSuccess");
}
[[gnu::weak]] void BaseScreenUI::SetCurSelectJobEff() {
    NotBuilt("BaseScreenUI::SetCurSelectJobEff");
}
[[gnu::weak]] void BaseScreenUI::ClickPK() {
    NotBuilt("BaseScreenUI::ClickPK");
}
[[gnu::weak]] void BaseScreenUI::OffLineModeOnOff(const Ref<Clickable>&) {
    NotBuilt("BaseScreenUI::OffLineModeOnOff");
}
[[gnu::weak]] void BaseScreenUI::SetUI_PCMoveType() {
    NotBuilt("BaseScreenUI::SetUI_PCMoveType");
}
[[gnu::weak]] void BaseScreenUI::InitRestoreBtn() {
    NotBuilt("BaseScreenUI::InitRestoreBtn");
}
[[gnu::weak]] void BaseScreenUI::SetRestoreBtn() {
    NotBuilt("BaseScreenUI::SetRestoreBtn");
}
[[gnu::weak]] void BaseScreenUI::EquipAndUse(uint64_t) {
    NotBuilt("BaseScreenUI::EquipAndUse");
}
[[gnu::weak]] void PCExample::Set_DistanceValue() {
    NotBuilt("PCExample::Set_DistanceValue");
}
[[gnu::weak]] void SimpleStatInfo::UpdateInfo() {
    NotBuilt("SimpleStatInfo::UpdateInfo");
}
[[gnu::weak]] void QuickSlotUIContainer::SetCool(const _TextData_SKillInfo_New*) {
    NotBuilt("QuickSlotUIContainer::SetCool");
}
[[gnu::weak]] void QuickSlotUIContainer::SetEmptyCool(const _TextData_SKillInfo_New*) {
    NotBuilt("QuickSlotUIContainer::SetEmptyCool");
}
[[gnu::weak]] void QuickSlotUIContainer_Skill::SetCool() {
    NotBuilt("QuickSlotUIContainer_Skill::SetCool");
}
[[gnu::weak]] void BaseScreenUI::PkCool(uint32_t, uint32_t) {
    NotBuilt("BaseScreenUI::PkCool");
}
[[gnu::weak]] void BaseScreenUI::GetOfflinemodeRemainSecResult(uint32_t) {
    NotBuilt("BaseScreenUI::GetOfflinemodeRemainSecResult");
}
[[gnu::weak]] void BaseScreenUI::AvailableTileCheck(int) {
    NotBuilt("BaseScreenUI::AvailableTileCheck");
}
[[gnu::weak]] void BaseScreenUI::ClickEffect_On() {
    NotBuilt("BaseScreenUI::ClickEffect_On");
}
[[gnu::weak]] void QuickSlotUIContainer::ClickSlot_Skill(const Ref<::QuickSlotBtn>&, bool) {
    NotBuilt("QuickSlotUIContainer::ClickSlot_Skill");
}
[[gnu::weak]] void BaseScreenUI::OnSkillRemove(int, int) {
    NotBuilt("BaseScreenUI::OnSkillRemove");
}
[[gnu::weak]] void BaseScreenUI::SetShowCoin(enum_CostType, enum_CostType) {
    NotBuilt("BaseScreenUI::SetShowCoin");
}
[[gnu::weak]] void BaseScreenUI::MoneyChanged(int64_t) {
    NotBuilt("BaseScreenUI::MoneyChanged");
}
