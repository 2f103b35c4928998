// Dialogs of the older windows that show a reward: items, or stats that the player has gained.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/dialogs/RewardThings.h"

class ItemIcon;
class RectTransform;
class ScrollView;
class Text;

using Delegate_ConfirmReceive_QuestReward = std::function<void()>;

// The reward for a quest, or for a floor of the training cave.
class ConfirmManager_RewardItem : public Component {
public:
    // Both open the dialog. `dele` is called when it closes; without such a quest that is at once.
    void SetConfirm_QuestReward(int qidx, Delegate_ConfirmReceive_QuestReward dele);
    void SetTraningReward(int TrainingCaveIndex); // TrainingCaveIndex: a row of the cave's table
    // What the player has got. The table only has the first victory's reward, and later ones pay less.
    void ShowReward(const RewardThings& things, int64_t exp, int64_t coins = 0);
    void ClickConfirm();
    // Let the dialog appear a second later, or vanish, from one opacity to another. The second one then hides it.
    void AlphaProcessOn(float fStart, float fEnd);
    void AlphaProcessOff(float fStart, float fEnd);

    Ref<Text> Text_ConfirmTitle, Text_RewardCoin, Text_Exp;
    Ref<SceneObject> Image_RewardCoinCon, Image_RewardExpCon;
    List<Ref<SceneObject>> Image_IconBg;
    List<Ref<::ItemIcon>> ItemIcon; // each icon is in the frame with the same place in Image_IconBg

    ConfirmManager_RewardItem() : Component(Steps::None) {}

private:
    void Begin();
    Delegate_ConfirmReceive_QuestReward Receive;
};

struct RewardSums {
    int Exp = 0, Coins = 0, Diamonds = 0;
};

// The reward for a step of a package, or for a day of attendance.
class ConfirmManager_RewardItem2 : public Component {
public:
    // Opens the dialog.
    void SetConfirm_QuestReward2(const std::string& strTitle, const RewardThings& things, const RewardSums& sums = {});
    void ClickConfirm();

    Ref<Text> Text_ConfirmTitle, Text_RewardCoin, Text_RewardDia, Text_Exp;
    Ref<SceneObject> Image_RewardCoinCon, Image_RewardDiaCon, Image_RewardExpCon;
    List<Ref<SceneObject>> Image_IconBg;
    List<Ref<::ItemIcon>> ItemIcon; // each icon is in the frame with the same place in Image_IconBg

    ConfirmManager_RewardItem2() : Component(Steps::None) {}
};

using Delegate_ConfirmReceive_StatResult = std::function<void()>;

// The stats that the player has gained, one in each line.
class ConfirmManager_StatResult : public Component {
public:
    // Both open the dialog. `dele` is called when it closes, in whichever way.
    void SetConfirm_QuestReward(Delegate_ConfirmReceive_StatResult dele, const std::string& title,
                                const List<std::string>& list_RegistList, const std::string& explain = "");
    // Shows the name of a collection of guardians, and what it gives.
    void SetConfirm_SinSuSuJib(Delegate_ConfirmReceive_StatResult dele, const std::string& title,
                               const std::string& sinsuCollection, const std::string& sinsuStat);
    void ClickConfirm();
    void Close() { ClickConfirm(); }

    Ref<Text> Text_StatTitle, Text_Stat, Text_SinSuSuJib, Text_StatExplain;
    Ref<::RectTransform> Frame, RectTransform; // both are as high as the lines need
    Ref<ScrollView> ScrollRect;

    ConfirmManager_StatResult() : Component(Steps::None) {}

private:
    void Begin(Delegate_ConfirmReceive_StatResult dele, const std::string& title, float height,
               const std::string& explain);
    Delegate_ConfirmReceive_StatResult Receive;
};
