// A row of the quest window: the quest's name and its state.
#pragma once

#include "ui/framework/ListItem.h"

class Text;

class ListItem_Quest : public ListItem {
public:
    void ClickListItem() override; // passes the press on to its window
    void DeSelectListItem() override;
    void SelectListItem() override;
    void SetQuestTitle(int iQueindex);
    void SetQuestState(int iState); // iState: a QuestStage

    Ref<SceneObject> _obj_Badge, _obj_Selected;
    Ref<SceneObject> Obj_Open; // makes the row bright when the player can do something for the quest
    Ref<Text> Text_QuestTitle, Text_Complete;
};
