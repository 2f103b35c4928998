// Operations that are not written yet; a written one takes the place of its entry here.

#include "engine/NotBuilt.h"
#include "ui/enhancement/OptionTrade_ArrayCon.h"
#include "ui/enhancement/UICon_ConfirmWin_TranscendenceResult.h"
#include "ui/enhancement/UICon_Confirm_UpgradeResult.h"
#include "ui/enhancement/UpgradeCon_Element.h"
#include "ui/enhancement/UpgradeCon_FiveSotrn.h"
#include "ui/enhancement/UpgradeCon_GemCombine.h"
#include "ui/enhancement/UpgradeCon_Reforge.h"
#include "ui/enhancement/UpgradeCon_Repair.h"
#include "ui/enhancement/UpgradeCon_Ring.h"
#include "ui/enhancement/UpgrdeMultiCon.h"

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
[[gnu::weak]] void UICon_Confirm_UpgradeResult::ResultProcessing(int) {
    NotBuilt("UICon_Confirm_UpgradeResult::ResultProcessing");
}
[[gnu::weak]] void UpgradeCon_Element::NetworkResult(int, const ItemInfo_New&) {
    NotBuilt("UpgradeCon_Element::NetworkResult");
}
[[gnu::weak]] void UpgradeCon_FiveSotrn::NetworkResult(int, const ItemInfo_New&) {
    NotBuilt("UpgradeCon_FiveSotrn::NetworkResult");
}
[[gnu::weak]] void UpgradeCon_Ring::NetworkResult(int, const ItemInfo_New&) {
    NotBuilt("UpgradeCon_Ring::NetworkResult");
}
[[gnu::weak]] void UpgradeCon_GemCombine::NetworkResult(int, const List<int>&, const List<int64_t>&) {
    NotBuilt("UpgradeCon_GemCombine::NetworkResult");
}
[[gnu::weak]] void UpgradeCon_Reforge::NetworkResult(int, int) {
    NotBuilt("UpgradeCon_Reforge::NetworkResult");
}
[[gnu::weak]] bool UpgradeCon_Repair::ClickEquipItem(uint64_t) {
    NotBuilt("UpgradeCon_Repair::ClickEquipItem");
    return false;
}
[[gnu::weak]] void UpgradeCon_Repair::NetworkResult(int) {
    NotBuilt("UpgradeCon_Repair::NetworkResult");
}
[[gnu::weak]] void UpgrdeMultiCon::ListClear() {
    NotBuilt("UpgrdeMultiCon::ListClear");
}
[[gnu::weak]] void UpgrdeMultiCon::PhaseStepUpdate(int) {
    NotBuilt("UpgrdeMultiCon::PhaseStepUpdate");
}
[[gnu::weak]] void UpgrdeMultiCon::ItemMultiUpgradeResult(int, const List<uint64_t>&, const List<int>&,
                                                          const List<int>&) {
    NotBuilt("UpgrdeMultiCon::ItemMultiUpgradeResult");
}
