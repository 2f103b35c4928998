// The page of the event window with rewards for levels. Only one character of an account can take them: the one with
// which the player claims the first.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Image;
class ItemIcon_New;
class ScrollView;
class Text;
struct EventData_2;

class ListItem_LevelAttain : public ListItem {
public:
    void SetListItem(const std::shared_ptr<EventData_2>& data, int iStep);
    void RewardCheck();         // shows whether the reward waits, is still to come, or was taken
    bool CompleteCheck() const; // whether the player has reached its level
    void ClickReward();

    Ref<ItemIcon_New> _ItemReward;
    Ref<Image> _Button_Confirm;
    Ref<Text> _Text_Level, Text_Reward;
    Ref<SceneObject> _Obj_Complete;
    std::shared_ptr<EventData_2> _eventData;
    int _iStep = 0; // its place among the rewards, from 0, as in requests
};

class LevelAttainCon : public Component {
public:
    void SetLevelUp(bool bClick); // fills the page; bClick: also scrolls to the next reward
    void ClickReward(const Ref<ListItem_LevelAttain>& listItem);
    void ConfirmReward(bool confirm);
    void RewardResult(); // called when the server has given the reward of tempListItem

    Ref<Text> Text_EventPeriod, _Text_OtherCharName;
    List<Ref<ListItem_LevelAttain>> _List_LevelAttain;
    Ref<ScrollView> ScrollRect_Progress;
    Ref<SceneObject> _Image_Lock;
    Ref<ListItem_LevelAttain> tempListItem; // the row whose reward was claimed last
    Ref<ListItem_LevelAttain> wantedItem;   // the row whose claim the player must still confirm

    LevelAttainCon() : Component(Steps::None) {}

private:
    void ScrollToNext(); // to the first reward whose level the player hasn't reached, or to the last
    void Claim(const Ref<ListItem_LevelAttain>& row);
};
