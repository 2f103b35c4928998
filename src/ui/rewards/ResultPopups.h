// What the character found while its player was away, and how an enhancement has come out.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/DialogWindow.h"

class Image;
class InfinitScroll_Horizontal;
class ItemIcon_New;
class ItemLiveData_New;
class ListItem_UpgradeStat;
class Text;
class _TextData_ItemInfo_New;
struct stOfflinePickUpItem;

class UICon_ConfirmWin_OfflineResult : public DialogWindow {
public:
    void ConfirmWin_OfflineResult(Delegate_ConfirmReceive_Reward dele, const List<stOfflinePickUpItem>& _Info,
                                  int playTime, uint64_t expValue, uint32_t moneyValue);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickBg();
    void EscapeClose() { ClickBg(); } // the server must hear that it was seen

    Ref<InfinitScroll_Horizontal> infinitScroll;
    Ref<Text> Text_OfflinePlayTime, Text_ExpResult, Text_MoneyResult;
    Delegate_ConfirmReceive_Reward Receive;

private:
    struct Found {
        int Item, Count; // no count for equipment
    };
    List<Found> found;
};

class UICon_ConfirmWin_UpgradeReward : public DialogWindow {
public:
    void SetConfirm(Delegate_ConfirmReceive_UpgradeReward receive, const std::shared_ptr<ItemLiveData_New>& ItemData,
                    const _TextData_ItemInfo_New* ItemInfo, int iOldStep, int iResult);
    void ClickConfirm() { Close(); }
    void Close() override; // also by the back key; whoever waits for it goes on

    List<Ref<Image>> _List_LineImage;
    Ref<Image> _BgImage;
    Ref<Text> _Text_Title, _Text_ItemName, _Text_OldStep, _Text_NewStep, Text_Damage;
    Ref<ItemIcon_New> _ItemIcon;
    List<Ref<ListItem_UpgradeStat>> _ListItem_ItemStat;
    Ref<SceneObject> _Obj_Panel, _UpgradeStepCon, _UpgradeStatCon, _DistroyTextCon;
    List<Ref<SceneObject>> _SuccessEffs, _FailEffs;
    Delegate_ConfirmReceive_UpgradeReward Receive;

private:
    void Paint(bool isGood);
    int ShowStats(const _TextData_ItemInfo_New* info, const ItemLiveData_New* item, int oldStep); // and counts them
    void FitTo(int stats);
};
