// The answers of the server to attempts.
#include "ui/enhancement/UICon_Upgrade.h"

#include "engine/ui/Image.h"
#include "protocol/Structures.h"
#include "ui/enhancement/UpgradeCon.h"
#include "ui/enhancement/UpgradeCon_Element.h"
#include "ui/enhancement/UpgradeCon_FiveSotrn.h"
#include "ui/enhancement/UpgradeCon_GemCombine.h"
#include "ui/enhancement/UpgradeCon_Reforge.h"
#include "ui/enhancement/UpgradeCon_Repair.h"
#include "ui/enhancement/UpgradeCon_Ring.h"
#include "ui/enhancement/UpgrdeMultiCon.h"

namespace {
// What the dialog of results makes of the answer to a single attempt.
int ToResultType(int result) {
    if (result == 0) return ToInt(ResultType::success);
    if (result >= 1 && result <= 3) return ToInt(ResultType::Fail);
    if (result == 4) return ToInt(ResultType::Destroy);
    return ToInt(result == 10 ? ResultType::Protect : ResultType::Error);
}
} // namespace

// To the panel that asked, also when another one is open by now.
template <typename Panel, typename Apply>
static void Deliver(const Ref<Panel>& panel, int result, Apply apply) {
    if (!panel) return;
    panel->interfaceUpgradeResult = std::make_shared<interface_UpgradeResult>(result, [panel, apply] {
        if (panel) apply(*panel);
    });
    panel->CLickFuntionNetworkPrecess();
}

void UICon_Upgrade::ItemNetworkResult(int result) {
    Deliver(_UpgradeCon_Repair, result, [=](UpgradeCon_Repair& panel) { panel.NetworkResult(result); });
}
void UICon_Upgrade::ItemNetworkResult(int result, int detail) {
    Deliver(UpgradeCon, ToResultType(result), [=](::UpgradeCon& panel) { panel.NetworkResult(result, detail); });
}
void UICon_Upgrade::ItemNetworkResult(int result, const List<uint64_t>& uniques, const List<int>& results,
                                      const List<int>& details) {
    Deliver(_MultyUpgradeCon, result,
            [=](UpgrdeMultiCon& panel) { panel.ItemMultiUpgradeResult(result, uniques, results, details); });
}
void UICon_Upgrade::ItemNetworkResult(int result, const ItemInfo_New& item, int type) {
    const auto apply = [=](auto& panel) { panel.NetworkResult(result, item); };
    switch (type) {
    case 0: return Deliver(_UpgradeCon_FiveSotrn, result, apply);
    case 1: return Deliver(_UpgradeCon_Element, result, apply);
    case 2: return Deliver(_UpgradeCon_Ring, result, apply);
    default: Log::Info("타입오류");
    }
}
void UICon_Upgrade::ItemNetworkResult_Reforge(int result, int detail) {
    Deliver(_UpgradeCon_Reforge, result, [=](UpgradeCon_Reforge& panel) { panel.NetworkResult(result, detail); });
}
void UICon_Upgrade::FiveGemCombine(int iResult, const List<int>& iResultIndex, const List<int64_t>& i64ResultUnique) {
    Deliver(_UpgradeCon_GemCombine, iResult,
            [=](UpgradeCon_GemCombine& panel) { panel.NetworkResult(iResult, iResultIndex, i64ResultUnique); });
}
