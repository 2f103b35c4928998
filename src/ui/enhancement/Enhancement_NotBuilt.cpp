// Operations that are not written yet; a written one takes the place of its entry here.
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/UICon_Confirm_OptionTrade.h"
#include "ui/enhancement/UpgradeCon.h"

#include "engine/NotBuilt.h"
#include "ui/enhancement/OptionTrade_ArrayCon.h"
#include "ui/enhancement/UICon_ConfirmWin_TranscendenceResult.h"
#include "ui/enhancement/UICon_Confirm_UpgradeResult.h"

[[gnu::weak]] void ListItem_EnchantMaterial::ClickCheckBox(bool) {
    NotBuilt("ListItem_EnchantMaterial::ClickCheckBox");
}
[[gnu::weak]] void UpgradeCon::EnchantCancel() {
    NotBuilt("UpgradeCon::EnchantCancel");
}
[[gnu::weak]] void UICon_Confirm_OptionTrade::OptionSave(int) {
    NotBuilt("UICon_Confirm_OptionTrade::OptionSave");
}
[[gnu::weak]] void OptionTrade_ArrayCon::Open(const Ref<UpgradeCon_OptionTrade>&) {
    NotBuilt("OptionTrade_ArrayCon::Open");
}
[[gnu::weak]] void OptionTrade_ArrayCon::Temp_UIOff() {
    NotBuilt("OptionTrade_ArrayCon::Temp_UIOff");
}
[[gnu::weak]] void
UICon_ConfirmWin_TranscendenceResult::SetTranscendenceResult(const std::shared_ptr<ItemLiveData_New>&,
                                                             const _TextData_TranscendenceItemInfo*, int) {
    NotBuilt("UICon_ConfirmWin_TranscendenceResult::SetTranscendenceResult");
}
[[gnu::weak]] void UICon_Confirm_UpgradeResult::SetConfirm_UpgradeResult(int, int, int, int, bool,
                                                                         Delegate__Confirm_UpgradeResult) {
    NotBuilt("UICon_Confirm_UpgradeResult::SetConfirm_UpgradeResult");
}
[[gnu::weak]] void UICon_Confirm_UpgradeResult::SetConfirm_UpgradeResult(UpgradeType, const Ref<UpgradeCon_Base>&,
                                                                         const Ref<ItemIcon_New>&) {
    NotBuilt("UICon_Confirm_UpgradeResult::SetConfirm_UpgradeResult");
}
[[gnu::weak]] void UICon_Confirm_OptionTrade::Open(int) {
    NotBuilt("UICon_Confirm_OptionTrade::Open");
}
[[gnu::weak]] void UICon_Confirm_OptionTrade::ChangeReceive(int, uint64_t, uint64_t, std::span<const uint32_t>) {
    NotBuilt("UICon_Confirm_OptionTrade::ChangeReceive");
}
[[gnu::weak]] void UICon_Confirm_OptionTrade::ConfirmationReceive(int, uint64_t, uint64_t) {
    NotBuilt("UICon_Confirm_OptionTrade::ConfirmationReceive");
}
