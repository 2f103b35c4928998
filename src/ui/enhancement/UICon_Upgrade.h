// The enhancement of items.
#pragma once

#include "ui/framework/UICon.h"

class ItemUpgradeTry_New;

class UICon_Upgrade : public UICon {
public:
    void FiveGemCombine(int iResult, const List<int>& iResultIndex, const List<int64_t>& i64ResultUnique);
    void CheckUseProtectItem(int iResult);

    Ref<ItemUpgradeTry_New> _itemUpgradeTry;
};
