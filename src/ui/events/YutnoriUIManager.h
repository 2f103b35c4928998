// Shows the page of the board game: the number of the lap, the throws that are left, the chosen reward and the sticks.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/YutBoard.h"

class Image;
class ItemIcon_New;
class Skeleton;
class Text;
class _TextData_YutnoriEventInfo;
enum class enum_CoinType : int32_t;

// What has changed on the page of the board game: the number of the lap, the throws that are left, or the chosen
// reward. NOTUSABLE: nothing that the page shows.
enum class UpdateType : int32_t { COMPLETE = 0, CHALLENGECOUNT = 1, SELECTREWARD = 2, ALL = 3, NOTUSABLE = 4 };

using AnimationEndEvent = Callback<void(int i32Reulst)>;

// Shows an item or an amount of a currency; does nothing for what events don't give.
void ShowYutnoriReward(const Ref<ItemIcon_New>& icon, const _TextData_YutnoriEventInfo& reward);

// The reward on a station of the board.
class ListItem_Yutnori : public Component {
public:
    void Setting(enum_CoinType kind, int i32Key, bool bBoundType, int i32Value); // i32Key: the item, if it is one

    Ref<ItemIcon_New> itemIcon_New;

    ListItem_Yutnori() : Component(Steps::None) {}
};

class YutnoriUIManager : public Component {
public:
    void UISetting();               // shows everything, when the page opens
    void UIUpdate(UpdateType type); // shows anew what has changed

    void LaySticksDown(); // they lie still until the next throw
    // Shows how the sticks have fallen, and then calls `callback` with the same result.
    void ResultYutnoriAnimation(int i32Result, AnimationEndEvent callback);
    void GameComplted(bool bActive); // true: shows for two seconds that a lap is complete; false: hides that
    void GameComplted_Delay();       // hides it after them, and shows the next lap

    void ClickChallengeCount();           // explains how the player gets more throws
    void SelectYutnoriHorse(int iSelect); // iSelect: a piece, from 0, which is put on the board; -1 for none

    // Text_Throw: the name of the throw that the sticks show.
    Ref<Text> Text_ClearCount, Text_BasicChallenge, Text_Throw;
    List<Ref<Image>> Image_YutnoriHorse;
    List<Ref<ListItem_Yutnori>> listItem_Yutnoris;                // one for each station
    Ref<SceneObject> _Player;                                     // the object with the piece
    Ref<SceneObject> Image_None, _RewardChangeBtn, Obj_NextHorse; // shown while no reward is chosen
    Ref<ItemIcon_New> RewardIcon;
    Ref<Skeleton> Skelton_Yut;
    Ref<SceneObject> Yutnori_Completed;
    int iYutResult = Idle;          // how the sticks lie: a YutBoard::Fall, or Idle
    AnimationEndEvent AnimationEnd; // called when they have fallen

    YutnoriUIManager() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    // --- Each shows a part of the page
    void RewardItemSetting();     // the rewards on the stations
    void CompletedSetting();      // the number of the lap
    void ChallengeCountSetting(); // how many throws are left
    void SelectRewardCheck();     // the chosen reward, and whether the piece is on the board

    void OnAnimationComplete();
    static constexpr int Idle = YutBoard::StepBack + 1; // they lie still
};
