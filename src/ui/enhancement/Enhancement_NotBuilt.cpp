// Operations that are not written yet; a written one takes the place of its entry here.

#include "engine/NotBuilt.h"
#include "ui/enhancement/OptionTrade_ArrayCon.h"
#include "ui/enhancement/UICon_ConfirmWin_TranscendenceResult.h"
#include "ui/enhancement/UICon_Confirm_UpgradeResult.h"

// A weak definition gives way at link time to an ordinary one with the same signature, so the
// program links with or without the written operation.
[[gnu::weak]] void OptionTrade_ArrayCon::Open(const Ref<UpgradeCon_OptionTrade>&) {
    NotBuilt("OptionTrade_ArrayCon::Open");
}
[[gnu::weak]] void OptionTrade_ArrayCon::Temp_UIOff() {
    NotBuilt("OptionTrade_ArrayCon::Temp_UIOff");
}
// The parameter types are part of the symbol: a written operation with other types doesn't replace
// this entry but stands beside it.
[[gnu::weak]] void
UICon_ConfirmWin_TranscendenceResult::SetTranscendenceResult(const std::shared_ptr<ItemLiveData_New>&,
                                                             const _TextData_TranscendenceItemInfo*, int) {
    NotBuilt("UICon_ConfirmWin_TranscendenceResult::SetTranscendenceResult");
}
// Each overload has its own entry and is replaced by itself, so writing one of them leaves the
// other as it is here.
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
