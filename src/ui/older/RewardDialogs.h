// What the older windows tell of a reward: things, or stats that were gained.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ItemIcon;
class RectTransform;
class ScrollView;
class Text;

// What a floor of the training cave has brought. Its object is shown first, then filled.
class ConfirmManager_RewardItem : public Component {
public:
    void SetTraningReward(int cave); // a row of the cave's table
    void ClickConfirm();

    Ref<Text> Text_ConfirmTitle, Text_Exp;
    Ref<SceneObject> Image_RewardExpCon;
    List<Ref<SceneObject>> Image_IconBg;
    List<Ref<::ItemIcon>> ItemIcon; // each in a place of the above

    ConfirmManager_RewardItem() : Component(Steps::None) {}
};

// What a step of a package has brought.
class ConfirmManager_RewardItem2 : public Component {
public:
    void SetConfirm_QuestReward2(const std::string& strTitle, int exp, int coin, int dia, const List<int>& itemID,
                                 const List<int>& itemVar); // itemVar: how many of each
    void ClickConfirm();

    Ref<Text> Text_ConfirmTitle, Text_RewardCoin, Text_RewardDia, Text_Exp;
    Ref<SceneObject> Image_RewardCoinCon, Image_RewardDiaCon, Image_RewardExpCon;
    List<Ref<SceneObject>> Image_IconBg;
    List<Ref<::ItemIcon>> ItemIcon; // each in a place of the above

    ConfirmManager_RewardItem2() : Component(Steps::None) {}
};

using Delegate_ConfirmReceive_StatResult = std::function<void()>;

// Stats that were gained, in lines. Its object is shown first, then filled. Closing is confirming: whoever asked is
// told whenever it goes away.
class ConfirmManager_StatResult : public Component {
public:
    void SetConfirm_QuestReward(Delegate_ConfirmReceive_StatResult dele, const std::string& title,
                                const List<std::string>& list_RegistList, const std::string& explain = "");
    void ClickConfirm();
    void Close() { ClickConfirm(); }

    Ref<Text> Text_StatTitle, Text_Stat, Text_StatExplain;
    Ref<::RectTransform> Frame, RectTransform; // both as high as the lines need
    Ref<ScrollView> ScrollRect;

    ConfirmManager_StatResult() : Component(Steps::None) {}

private:
    Delegate_ConfirmReceive_StatResult Receive;
};
