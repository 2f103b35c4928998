// The rows of the season pass window: a step with its rewards, the price of a grade, and a panel that lists all rewards
// of a grade.
#pragma once

#include "protocol/PassSeason.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/StampedReward.h"

class Image;
class ItemIcon_New;
class RectTransform;
class Text;
class _TextData_CashShop;
class _TextData_SeasonPass_Reward;

// A reward of a step. UICon_SeasonPass knows whether the player can take it.
class SeasonPassStepReward : public StampedReward {
public:
    void SetRewardItem(const _TextData_SeasonPass_Reward& row, int grade);
    void SetStepState(bool isCompleted, bool isLock);
    void Take(); // the server has given the reward: it gets its stamp
    void ClickRewardReceive();

    int passIdx = 0, passStep = 0, passGrade = 0;
    Ref<ItemIcon_New> RewardIcon;
    Ref<Image> Img_Btn;
    Ref<SceneObject> Obj_Lock;
};

class ListItem_PassStep : public ListItem {
public:
    void SetStepRewards(const Array<bool, PassGrades>& isRewardExist, const _TextData_SeasonPass_Reward& row);
    SeasonPassStepReward& RewardOf(int grade) const; // the slot that shows the reward of this grade

    // Usually a slot for each grade. If the pass has only the first grade, the second slot shows its rewards.
    List<Ref<SeasonPassStepReward>> List_Rewards{nullptr, nullptr};
    List<Ref<Text>> Text_Step;

private:
    bool hasOneGrade = false;
};

class ListItem_PassCostInfo : public ListItem {
public:
    void SetPassCost(const _TextData_CashShop& goods, bool isOwned);
    static bool CanPay(const _TextData_CashShop& goods);
    // --- The first row has the only button, which is for all grades.
    // next: what the player buys next; null if he owns all grades. canPay: his money is enough for one of the others.
    void SetButtonState(const _TextData_CashShop* next, bool canPay);
    void ClickBuy(); // opens the cash shop at these goods

    Ref<Image> Img_Cost, Img_Btn;
    Ref<Text> Text_PassName, Text_CostValue, Text_BtnCondition;
    int _cashShopIdx = 0; // the goods that the button leads to
};

// --- All rewards of one grade

struct PassReward {
    int iPassStep = 0, iPassIndex = 0; // the level that it needs, and the item
    bool bPassBoundType = false;
    int iPassCount = 0;
};

class ListItem_PassReward : public ListItem {
public:
    void SetRewardInfo(const PassReward& reward);

    Ref<ItemIcon_New> RewardItem;
    Ref<Text> Text_RewardName, Text_RewardStep;
};

class Control_PassRewardList : public Component {
public:
    void SetEachGradeRewards(const List<PassReward>& rewards);
    void CreateNewRewardItem(); // adds a row to the list
    void Close();

    List<Ref<ListItem_PassReward>> List_PassRewards;
    Ref<RectTransform> rect; // the content of the list, which scrolls
    Ref<Text> Text_PassName;

    Control_PassRewardList() : Component(Steps::None) {}
};
