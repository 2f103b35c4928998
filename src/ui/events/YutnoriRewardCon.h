// Offers the rewards of a lap of the board game; one must be chosen before the first throw.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ListItem_Event_DrawReward;

class YutnoriRewardCon : public Component {
public:
    void Setting(int i32ClearCount);
    void CreateListItem();
    void OnClickReward(const Ref<SceneObject>& row); // asks whether it is to be that one
    void ConfirmRewardSelect(bool confirm);
    void Close();

    Ref<SceneObject> Content, ListItem_Create; // where rows are made, and from what
    List<Ref<ListItem_Event_DrawReward>> list_EventReward;
    int iClearCount = 0; // whose rewards are shown
    int _iArrCount = 0;  // the row that was pressed

    YutnoriRewardCon() : Component(Steps::None) {}
};
