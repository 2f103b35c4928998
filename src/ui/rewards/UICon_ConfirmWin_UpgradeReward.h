// The result of an enhancement.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/DialogWindow.h"

class Image;
class ItemIcon_New;
class ItemLiveData_New;
class ListItem_UpgradeStat;
class Text;
class _TextData_ItemInfo_New;

class UICon_ConfirmWin_UpgradeReward : public DialogWindow {
public:
    // ItemData: the item as it is now, or null if it is destroyed; iOldStep: its step before; iResult: the server's
    // answer, one of ResultCodes.h.
    void SetConfirm(Delegate_ConfirmReceive_UpgradeReward receive, const std::shared_ptr<ItemLiveData_New>& ItemData,
                    const _TextData_ItemInfo_New* ItemInfo, int iOldStep, int iResult);
    void ClickConfirm() { Close(); }
    void Close() override; // also when closed by the back key this calls Receive, so that the caller goes on

    List<Ref<Image>> _List_LineImage;
    Ref<Image> _BgImage;
    Ref<Text> _Text_Title, _Text_ItemName, _Text_OldStep, _Text_NewStep, Text_Damage;
    Ref<ItemIcon_New> _ItemIcon;
    List<Ref<ListItem_UpgradeStat>> _ListItem_ItemStat;
    Ref<SceneObject> _UpgradeStepCon, _UpgradeStatCon, _DistroyTextCon;
    List<Ref<SceneObject>> _SuccessEffs, _FailEffs;
    Delegate_ConfirmReceive_UpgradeReward Receive;

private:
    void ShowStats(const _TextData_ItemInfo_New* info, const ItemLiveData_New* item, int oldStep);
};
