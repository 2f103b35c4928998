// Stages an attempt to enhance an item. The panel that tries it asks the server, and applies the answer when the
// animation has come to it. The window also plays a result that is known already.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/growth/UpgradeStage.h"

class ItemIcon_New;
class ItemLiveData_New;
class UpgradeCon_Base;
class _TextData_ItemInfo_New;
enum class ResultType : int32_t;
enum class enum_ItemRank_Harvolen : int32_t;

// What came of an attempt that has ended already. Who wants to know when it has been shown leaves a Delegate_Receive,
// which is told iresult, idetail and the item.
struct KnownUpgrade {
    enum Kind { Risen = 0, Sunk = 1, Broken = 4 }; // numbered for the delegate; the stage's own are of ResultType
    Kind iresult;
    int Item;
    bool IsBound;
    int StepBefore;
    int idetail = 0; // means something to the delegate only
    Delegate__Confirm_UpgradeResult Delegate_Receive = nullptr;
};

class UICon_Confirm_UpgradeResult : public UpgradeStage {
public:
    void SetConfirm_UpgradeResult(const Ref<UpgradeCon_Base>& CurUpgradeCon, const Ref<ItemIcon_New>& EquipIcon);
    void SetConfirm_UpgradeResult(const KnownUpgrade& upgrade);
    bool ShowsAttemptOf(const UpgradeCon_Base& panel) const; // that is still to be answered

    void PlayItemDisappear(); // told by the animation; only when it has broken

    Ref<ItemIcon_New> _itemIcon;

protected:
    void SetItemName() override;
    void Ask() override;
    void Apply() override;
    void Play(int result) override;
    void Left() override {}

private:
    void Begin(const _TextData_ItemInfo_New& row, int step, bool isBound,
               enum_ItemRank_Harvolen unranked); // the rank whose effects items without one have
    Routine Disappear();

    Ref<UpgradeCon_Base> panel; // none when the result is known
    std::shared_ptr<ItemLiveData_New> tried;
    std::optional<KnownUpgrade> known;
    int _i32ItemIndex = 0;
    int _32Up = 0; // its step when its name is written next
    bool isBound = false, hasBroken = false;
};
