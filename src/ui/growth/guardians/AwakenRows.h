// Rows that show what the awakening of a guardian or transform gives: one stat before and after a step, and a step with
// all its stats.
#pragma once

#include "engine/Component.h"

class Text;

class ListItem_AwakenStat : public Component {
public:
    void ResetListItem();                                           // empties the row and hides it
    void SetListItem(int iStatIndex, int iOldValue, int iNewValue); // iNewValue below 1: there is no new value
    void ShowNew(const std::string& text); // shows the new value and an arrow to it; an empty text hides both

    Ref<Text> _Text_StatT, _Text_OldStat, _Text_NewStat;
    Ref<SceneObject> _Obj_Arrow;

    ListItem_AwakenStat() : Component(Steps::None) {}
};

class ListItem_AwakenOptionList : public Component {
public:
    // Shows what a step gives to a guardian or transform. iType: an enum_AwakenType; iIndex: which guardian or
    // transform. The row is hidden if the table of awakenings lacks the group of the step.
    void SetListItem(int iType, int iIndex, int iStep, int iGroup);

    Ref<Text> _Text_Title, _Text_Stat;

    ListItem_AwakenOptionList() : Component(Steps::None) {}
};
