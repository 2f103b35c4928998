// How an enhancement went.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

enum class UpgradeType : int32_t;
class ItemIcon_New;
class UpgradeCon_Base;

class UICon_Confirm_UpgradeResult : public UICon {
public:
    void SetConfirm_UpgradeResult(int BeforeUp, int result, int detail, int itemIndex, bool boundType,
                                  Delegate__Confirm_UpgradeResult dele);
    void SetConfirm_UpgradeResult(UpgradeType upgradeType, const Ref<UpgradeCon_Base>& CurUpgradeCon,
                                  const Ref<ItemIcon_New>& EquipIcon);
    void ResultProcessing(int result); // of the attempt that it shows; below 0 it failed
};
