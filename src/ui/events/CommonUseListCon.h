// The page of the event window with today's bonuses, such as more experience. Each brings a small gift.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;
struct EventData_1;

class ListItem_Event_Common : public Component {
public:
    void ClickReward();

    Ref<Text> Text_EventName, Text_EventPeriod, Text_EventExplain;
    Ref<Text> Text_Holds; // shown only during the hours in which the bonus applies
    Ref<SceneObject> Button_Reward, Obj_Complete;
    int iType = 0; // a value of TodaysBonus
    uint32_t uEUnique = 0, uEndTimeStamp = 0;

    ListItem_Event_Common() : Component(Steps::None) {}
};

class CommonUseListCon : public Component {
public:
    void Open();
    void SetListItem(int arr, EventData_1& _data);
    // Claims the gift, which the player can take once a day.
    void ClickReward(const Ref<ListItem_Event_Common>& listItem);
    // Called when the server has given the gift. value: an amount of coins for TodaysBonus::Money, otherwise the number
    // of an item.
    void RewardResult(int type, int value);
    void RewardErrorResult(); // tells the player that the bonus has ended, and hides its row

    List<Ref<::ListItem_Event_Common>> ListItem_Event_Common;

    CommonUseListCon() : Component(Steps::None) {}

private:
    Ref<::ListItem_Event_Common> tempListItem; // the row whose gift was claimed last
};
