// What the page of the board game shows: the lap, the throws that are left, the chosen reward, and the sticks.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ItemIcon_New;
class Skeleton;
class Text;
enum class UpdateType : int32_t;
enum class enum_CoinType : int32_t;

using AnimationEndEvent = std::function<void(int i32Reulst)>;

// Shows a reward by its kind: an item, or an amount of a currency. Nothing for other kinds.
void ShowYutnoriReward(const Ref<ItemIcon_New>& icon, enum_CoinType kind, int item, bool isBound, int count);

// The reward that lies on a station.
class ListItem_Yutnori : public Component {
public:
    void Setting(enum_CoinType kind, int i32Key, bool bBoundType, int i32Value);

    Ref<ItemIcon_New> itemIcon_New;

    ListItem_Yutnori() : Component(Steps::None) {}
};

class YutnoriUIManager : public Component {
public:
    static constexpr int Idle = 6; // of the results of a throw: the sticks lie still

    void UISetting();
    void UIUpdate(UpdateType type);
    void RewardItemSetting();
    void CompletedSetting();
    void ChallengeCountSetting();
    void SelectRewardCheck();

    void ResultYutnoriAnimation(int i32Result, AnimationEndEvent callback);
    void OnAnimationComplete();
    void GameComplted(bool bActive); // what is shown for a lap, for two seconds
    void GameComplted_Delay();       // ends that

    void ClickChallengeCount(); // how to get more

    Ref<Text> Text_ClearCount, Text_BasicChallenge, Text_Throw; // the last is what the sticks say
    List<Ref<Image>> Image_YutnoriHorse;
    List<Ref<ListItem_Yutnori>> listItem_Yutnoris;                // by station
    Ref<SceneObject> _Player;                                     // holds the piece
    Ref<SceneObject> Image_None, _RewardChangeBtn, Obj_NextHorse; // shown while no reward is chosen
    Ref<ItemIcon_New> RewardIcon;
    int iCompletedValue = 0;
    Ref<Skeleton> Skelton_Yut;
    Ref<SceneObject> Yutnori_Completed;
    AnimationEndEvent AnimationEnd; // for the end of what the sticks do now

    YutnoriUIManager() : Component(Steps::None) {}

protected:
    void Created() override;
};
