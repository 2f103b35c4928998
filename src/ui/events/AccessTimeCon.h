// The page of rewards for playing long enough: a step for each number of minutes.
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
    void SetLastItem(bool isLast); // the last one looks different

    Ref<::ItemIcon_New> ItemIcon_New;
    Ref<SceneObject> Text_Complete;
    Ref<Text> Text_Time, Text_Reward;
    Ref<Image> Button_Type1_Reward; // gives way to Text_Complete
    Ref<Button> Button_Try;         // lies on it and takes the presses
    Ref<Image> Img_Bg, Img_BgTitle;
    int iStep = 0;             // from 1
    float fRefreshTime = 0.5f; // between two presses
    float fCool = 0;           // until when
};

class AccessTimeCon : public Component {
public:
    void Open(); // anew
    void SetListItem(int arr, const std::shared_ptr<EventData_2>& _data);
    void AccessTimeCheck(); // each minute
    void ClickReward(const Ref<ListItem_AccessTime_Step>& listItem);
    void RewardResult(); // the chosen step's reward was given

    Ref<Text> Text_SumTimeExplain;
    Ref<ScrollView> ScrollRect_Progress;
    List<Ref<::ListItem_AccessTime_Step>> ListItem_AccessTime_Step;
    Ref<::ListItem_AccessTime_Step> tempListItem; // whose reward was asked for
    uint32_t SumAccessTime_Sec = 0;               // whole minutes that the player was here today

    AccessTimeCon() : Component(Steps::None) {}

private:
    void ShowTime();
};
