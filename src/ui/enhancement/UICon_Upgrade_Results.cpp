// Passes the server's answers on to the panels.
#include "ui/enhancement/UICon_Upgrade.h"

#include "protocol/Structures.h"
#include "ui/enhancement/UpgradeCon.h"
#include "ui/enhancement/UpgradeCon_Element.h"
#include "ui/enhancement/UpgradeCon_FiveSotrn.h"
#include "ui/enhancement/UpgradeCon_GemCombine.h"
#include "ui/enhancement/UpgradeCon_Reforge.h"
#include "ui/enhancement/UpgradeCon_Repair.h"
#include "ui/enhancement/UpgradeCon_Ring.h"
#include "ui/enhancement/UpgrdeMultiCon.h"

void UICon_Upgrade::ItemNetworkResult(int result) {
    if (_UpgradeCon_Repair) _UpgradeCon_Repair->NetworkResult(result);
}
void UICon_Upgrade::ItemNetworkResult(int result, int detail) {
    if (UpgradeCon) UpgradeCon->NetworkResult(result, detail);
}
void UICon_Upgrade::ItemNetworkResult(int result, const List<str_ItemMultiUpgradeResult>& tried) {
    if (_MultyUpgradeCon) _MultyUpgradeCon->ItemMultiUpgradeResult(result, tried);
}
void UICon_Upgrade::ItemNetworkResult(int result, const ItemInfo_New& item, int work) {
    const auto tell = [&](const auto& panel) {
        if (panel) panel->NetworkResult(result, item);
    };
    switch (work) {
    case Engraving: return tell(_UpgradeCon_FiveSotrn);
    case Element: return tell(_UpgradeCon_Element);
    case Ring: return tell(_UpgradeCon_Ring);
    default: Log::Info("타입오류");
    }
}
void UICon_Upgrade::ItemNetworkResult_Reforge(int result, int detail) {
    if (_UpgradeCon_Reforge) _UpgradeCon_Reforge->NetworkResult(result, detail);
}
void UICon_Upgrade::FiveGemCombine(int iResult, const List<int>& iResultIndex, const List<int64_t>& i64ResultUnique) {
    if (_UpgradeCon_GemCombine) _UpgradeCon_GemCombine->NetworkResult(iResult, iResultIndex, i64ResultUnique);
}
