// A row of the quest window: the quest's name and how far it has come.
#pragma once

#include "ui/framework/ListItem.h"

class Text;

class ListItem_Quest : public ListItem {
public:
    void ClickListItem() override; // goes to the open window
    void DeSelectListItem() override;
    void SelectListItem() override;
    void SetQuestTitle(int iQueindex);
    void SetQuestState(int iState); // UICon_Quest::State

    Ref<SceneObject> _obj_Badge, _obj_Selected;
    Ref<SceneObject> Obj_Open; // the row is bright: there is something to do
    Ref<Text> Text_QuestTitle, Text_Complete;
};
