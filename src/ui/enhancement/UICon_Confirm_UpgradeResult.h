// Plays an attempt to enhance an item on a full screen. The panel that opened the window sends the request and changes
// the item when the animation has come to the result. The window can also play a result that is already known.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/growth/UpgradeStage.h"

class ItemIcon_New;
class ItemLiveData_New;
class UpgradeCon_Base;
class _TextData_ItemInfo_New;
enum class enum_ItemRank_Harvolen : int32_t;

// An attempt that the server has answered before the window opens.
struct KnownUpgrade {
    int Item; // its index
    bool IsBound;
    int StepBefore;
    int iresult; // the result code of the answer
    int idetail; // the item's new step
    // Returns what the player reads when the animation has come to the result; gets iresult, idetail and Item.
    Delegate__Confirm_UpgradeResult Delegate_Receive;
};

class UICon_Confirm_UpgradeResult : public UpgradeStage {
public:
    void SetConfirm_UpgradeResult(const Ref<UpgradeCon_Base>& CurUpgradeCon, const Ref<ItemIcon_New>& EquipIcon);
    void SetConfirm_UpgradeResult(const KnownUpgrade& upgrade);
    // Whether the window waits for the server's answer to an attempt of that panel.
    bool ShowsAttemptOf(const UpgradeCon_Base& panel) const;
    void EscapeFirst() {} // the back key does nothing while the window is shown

    // Called by the animation: the item's picture fades out.
    void PlayItemDisappear();     // only if the item has broken
    void PlayItemDisappearTest(); // whatever has come of it

    Ref<ItemIcon_New> _itemIcon;

protected:
    void SetItemName() override;
    void Ask() override;
    OutcomeWords Apply() override;
    void Play(int result) override;
    void Left() override {}

private:
    // unranked: the rank whose light an item without one has while the window waits for the press. Attempts and known
    // results have different ones; it is only a matter of looks.
    void Begin(const _TextData_ItemInfo_New& row, int step, bool isBound, enum_ItemRank_Harvolen unranked);
    Routine Disappear();

    Ref<UpgradeCon_Base> panel; // null when the result is already known
    std::shared_ptr<ItemLiveData_New> tried;
    std::optional<KnownUpgrade> known;
    int _i32ItemIndex = 0;
    int _32Up = 0; // the step that the item's name shows
    bool isBound = false, hasBroken = false;
};
