// The older dialogs of rewards. Their object is shown first, then one of these fills it. Closing is confirming: whoever
// asked is told whenever one goes away.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/older/ConfirmManager_RewardItem.h"

class ItemIcon;
class RectTransform;
class ScrollView;
class Text;

using Delegate_ConfirmReceive_QuestReward2 = std::function<void()>;
using Delegate_ConfirmReceive_StatResult = std::function<void()>;

// What a package for newcomers held.
class ConfirmManager_RewardItem2 : public Component {
public:
    void SetConfirm_QuestReward2(const std::string& strTitle, int exp, int coin, int dia, const List<int>& itemID,
                                 const List<int>& itemVar, Delegate_ConfirmReceive_QuestReward2 dele);
    void ClickConfirm();
    void Close() { ClickConfirm(); }

    Ref<Text> Text_ConfirmTitle, Text_RewardCoin, Text_RewardDia, Text_Exp;
    Ref<SceneObject> VerticalLayoutGroup, Image_RewardCoinCon, Image_RewardDiaCon, Image_RewardExpCon;
    List<Ref<SceneObject>> Image_IconBg;
    List<Ref<::ItemIcon>> ItemIcon;
    List<Ref<Text>> Text_Cnt;

    ConfirmManager_RewardItem2() : Component(Steps::None) {}

private:
    Delegate_ConfirmReceive_QuestReward2 Receive;
};

// Stats that were gained, in lines.
class ConfirmManager_StatResult : public Component {
public:
    void SetConfirm_QuestReward(Delegate_ConfirmReceive_StatResult dele, const std::string& title,
                                const List<std::string>& list_RegistList, const std::string& explain = "");
    void ClickConfirm();
    void Close() { ClickConfirm(); }

    Ref<Text> Text_StatTitle, Text_Stat, Text_StatExplain;
    Ref<::RectTransform> RectTransform; // as high as its lines need
    Ref<ScrollView> ScrollRect;

    ConfirmManager_StatResult() : Component(Steps::None) {}

private:
    Delegate_ConfirmReceive_StatResult Receive;
};
