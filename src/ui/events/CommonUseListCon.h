// The page of today's bonuses.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;
struct EventData_1;

class ListItem_Event_Common : public Component {
public:
    void ClickReward();

    Ref<Text> Text_EventName, Text_EventPeriod, Text_EventExplain;
    Ref<Text> Text_Holds; // only within its hours
    Ref<SceneObject> Button_Reward, Obj_Complete;
    int iType = 0; // the kind of bonus
    uint32_t uEUnique = 0, uEndTimeStamp = 0;

    ListItem_Event_Common() : Component(Steps::None) {}
};

class CommonUseListCon : public Component {
public:
    void Open();
    void SetListItem(int arr, EventData_1& _data);
    void ClickReward(const Ref<ListItem_Event_Common>& listItem); // something small, once a day
    // The gift has come: for TodaysBonus::Money so many coins, for all other types one item of that number.
    void RewardResult(int type, int value);
    void RewardErrorResult(); // it was over

    List<Ref<::ListItem_Event_Common>> ListItem_Event_Common;

    CommonUseListCon() : Component(Steps::None) {}

private:
    Ref<::ListItem_Event_Common> tempListItem; // of the last claim
};
