// Chances of an enhancement.
#pragma once

#include "ui/framework/UICon.h"

class ItemLiveData_New;
class ListItem_EnchantMaterial;

class UICon_Confirm_UpgradeProb : public UICon {
public:
    using UICon::Open;
    void Open(const std::shared_ptr<ItemLiveData_New>& itemData, const Ref<ListItem_EnchantMaterial>& enchantMaterial,
              bool needDynamicTrans, int index);
};
