// The enhancement of items.
#pragma once

#include "ui/framework/UICon.h"

class ItemUpgradeTry_New;
class UpgradeCon;
class UpgradeCon_Base;
class UpgradeCon_Repair;
struct ItemInfo_New;

class UICon_Upgrade : public UICon {
public:
    // The answers to its attempts; the panel that is open shows them.
    void ItemNetworkResult(int result);
    void ItemNetworkResult(int result, int detail);
    void ItemNetworkResult(int result, const List<uint64_t>& uniques, const List<int>& results,
                           const List<int>& details);
    void ItemNetworkResult(int result, const ItemInfo_New& item, int type); // 0 five elements, 1 one, 2 ring
    void ItemNetworkResult_Reforge(int result, int detail);
    void FiveGemCombine(int iResult, const List<int>& iResultIndex, const List<int64_t>& i64ResultUnique);
    void CheckUseProtectItem(int iResult);
    void ClickMainTap(int _index); // 2 repairs

    Ref<ItemUpgradeTry_New> _itemUpgradeTry;
    Ref<UpgradeCon_Base> _UpgradeConBase; // the open panel
    Ref<::UpgradeCon> UpgradeCon;
    Ref<UpgradeCon_Repair> _UpgradeCon_Repair;
    Ref<SceneObject> _RepairCon, ItemProtect_CheckMark;
};
