// A stat of an item: now, and after an enhancement.
#pragma once

#include "engine/Component.h"

class Text;

class ListItem_UpgradeStat : public Component {
public:
    // Key is the stat, Upgrade the step that the item has, and iNewStep how many it gains; below 0 it loses some. The
    // row is hidden for a stat that the item doesn't have.
    void SetListItem(int iItemIndex, int Key, int Upgrade, int iNewStep, int quality = 0);

    Ref<Text> _Text_StatT, _Text_OldStat, _Text_NewStat;
    Ref<SceneObject> _Obj_Arrow;
};
