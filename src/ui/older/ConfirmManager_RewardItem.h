// What a quest or a floor of the training cave has brought, in the older windows. Its object is shown first.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ItemIcon;
class Text;

using Delegate_ConfirmReceive_QuestReward = std::function<void()>;

class ConfirmManager_RewardItem : public Component {
public:
    void SetConfirm_QuestReward(int qidx, Delegate_ConfirmReceive_QuestReward dele, bool bQuick);
    void SetTraningReward(int qidx, Delegate_ConfirmReceive_QuestReward dele, bool bQuick);
    void ClickConfirm();
    void Close() { ClickConfirm(); }

    Ref<Text> Text_ConfirmTitle, Text_RewardCoin, Text_Exp;
    Ref<SceneObject> VerticalLayoutGroup, Image_RewardCoinCon, Image_RewardExpCon;
    List<Ref<SceneObject>> Image_IconBg;
    List<Ref<::ItemIcon>> ItemIcon;
    List<Ref<Text>> Text_Cnt;
    bool bActiveOn = false;

    ConfirmManager_RewardItem() : Component(Steps::None) {}

private:
    void ShowMoney(int coin, int exp);
    void AddItem(int item, int count);

    Delegate_ConfirmReceive_QuestReward Receive;
    int arr = 0; // the next free place
};
