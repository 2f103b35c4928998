// The page of the event window with rewards for the minutes that the player has played today.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/StampedReward.h"

class Button;
class Image;
class ItemIcon_New;
class ScrollView;
class Text;
struct EventData_2;

class ListItem_AccessTime_Step : public StampedReward {
public:
    void ClickReward();
    void SetLastItem(bool isLast); // the last row has another background

    Ref<::ItemIcon_New> ItemIcon_New;
    Ref<SceneObject> Text_Complete;
    Ref<Text> Text_Time, Text_Reward;
    Ref<Image> Button_Type1_Reward; // hidden once the reward is taken; Text_Complete takes its place
    Ref<Button> Button_Try;         // lies over Button_Type1_Reward and receives the presses
    Ref<Image> Img_Bg, Img_BgTitle;
    int iStep = -1; // the step's place in the server's list; -1: the row shows none
    // So many seconds after a press, until the game time fCool, another one only shows a message. Nobody has to press
    // again: the first press takes all rewards that wait.
    float fRefreshTime = 0.5f;
    float fCool = 0;
};

class AccessTimeCon : public Component {
public:
    void Open(); // fills the page
    void SetListItem(int arr, const std::shared_ptr<EventData_2>& _data);
    void AccessTimeCheck(); // called each minute: shows the played time, and which rewards wait now
    void ClickReward(const Ref<ListItem_AccessTime_Step>& listItem);
    void RewardResult(); // called when the server has given the reward of tempListItem

    Ref<Text> Text_SumTimeExplain;
    Ref<ScrollView> ScrollRect_Progress;
    List<Ref<::ListItem_AccessTime_Step>> ListItem_AccessTime_Step;
    Ref<::ListItem_AccessTime_Step> tempListItem; // the row whose reward was claimed last
    uint32_t SumAccessTime_Sec = 0;               // how long the player has played today

    AccessTimeCon() : Component(Steps::None) {}

private:
    void ShowTime();
};
