// A line with one stat of an item: its value now, and after an enhancement.
#pragma once

#include "engine/Component.h"

class Text;

class ListItem_UpgradeStat : public Component {
public:
    // Key: the stat. Upgrade: the item's present step. iNewStep: how many steps it gains; negative if it loses some.
    // The line is hidden if the item doesn't have the stat.
    void SetListItem(int iItemIndex, int Key, int Upgrade, int iNewStep, int quality = 1);

    Ref<Text> _Text_StatT, _Text_OldStat, _Text_NewStat;
    Ref<SceneObject> _Obj_Arrow;
};
