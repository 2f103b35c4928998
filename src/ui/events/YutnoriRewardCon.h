// The panel where the player chooses a reward for the next lap of the board game. He must choose before his first
// throw.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ListItem_Event_DrawReward;
class _TextData_YutnoriEventInfo;

class YutnoriRewardCon : public Component {
public:
    static const _TextData_YutnoriEventInfo* Chosen(); // the reward for the present lap; null before the choice

    void Setting(int i32ClearCount); // opens the panel with the rewards of that lap
    void OnClickReward(int place);   // asks the player to confirm the reward of this row, from 0
    void ConfirmRewardSelect(bool confirm);
    void Close();

    Ref<SceneObject> Content, ListItem_Create; // the parent of the rows, and the row that is copied
    List<Ref<ListItem_Event_DrawReward>> list_EventReward;
    int iClearCount = 0; // the lap whose rewards are shown
    int _iArrCount = 0;  // the row that the player pressed, from 0

    YutnoriRewardCon() : Component(Steps::None) {}

private:
    void CreateListItem(); // adds a row
};
