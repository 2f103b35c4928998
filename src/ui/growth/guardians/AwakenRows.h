// What awakenings of guardians and transforms give: a stat before and after a step, and a step with all its stats.
#pragma once

#include "engine/Component.h"

class Text;

class ListItem_AwakenStat : public Component {
public:
    void ResetListItem();                                           // empty and hidden
    void SetListItem(int iStatIndex, int iOldValue, int iNewValue); // below 1 there is no new value
    void ShowNew(const std::string& text);                          // with an arrow to it; empty: neither

    Ref<Text> _Text_StatT, _Text_OldStat, _Text_NewStat;
    Ref<SceneObject> _Obj_Arrow;

    ListItem_AwakenStat() : Component(Steps::None) {}
};

class ListItem_AwakenOptionList : public Component {
public:
    // What the step gives to a guardian or transform: an enum_AwakenType and its index. Hidden when the table of
    // awakenings lacks the step's group.
    void SetListItem(int iType, int iIndex, int iStep, int iGroup);

    Ref<Text> _Text_Title, _Text_Stat;

    ListItem_AwakenOptionList() : Component(Steps::None) {}
};
