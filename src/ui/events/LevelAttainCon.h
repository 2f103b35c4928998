// The page of rewards for levels. One character of the account gets them; its first claim decides which.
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
    void RewardCheck(bool bReward);     // it was taken: a mark stands in place of the button
    void CompleteCheck(bool bComplete); // lights the button; pressed too early, it tells what is missing
    void ClickReward();

    Ref<ItemIcon_New> _ItemReward;
    Ref<Image> _Button_Confirm;
    Ref<Text> _Text_Level, Text_Reward;
    Ref<SceneObject> _Obj_Complete;
    std::shared_ptr<EventData_2> _eventData;
    int _iStep = 0;
};

class LevelAttainCon : public Component {
public:
    void SetLevelUp(bool bClick); // true scrolls to the player's level
    void ClickReward(const Ref<ListItem_LevelAttain>& listItem);
    void ConfirmReward(bool confirm);
    void RewardResult(); // the chosen step's reward was given

    Ref<Text> Text_EventPeriod, _Text_OtherCharName;
    List<Ref<ListItem_LevelAttain>> _List_LevelAttain;
    Ref<ScrollView> ScrollRect_Progress;
    Ref<SceneObject> _Image_Lock;
    Ref<ListItem_LevelAttain> tempListItem; // whose reward was asked for
    Ref<ListItem_LevelAttain> wantedItem;   // for which the player has still to confirm

    LevelAttainCon() : Component(Steps::None) {}

private:
    void Claim(const Ref<ListItem_LevelAttain>& row);
};
