// Operations of the main screen that are not written yet; a written one takes the place of its entry here.
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/Interact_Button_ManageMent.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/hud/UICon_Boss_Hp.h"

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
