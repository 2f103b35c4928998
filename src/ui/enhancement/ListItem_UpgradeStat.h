// A stat of an item: now, and after an enhancement.
#pragma once

#include "engine/Component.h"

class Text;

class ListItem_UpgradeStat : public Component {
public:
    // How many steps are added; below 0 it loses some. Without an item the row is hidden.
    void SetListItem(int iItemIndex, int Key, int Upgrade, int iNewStep, int quality = 0);

    Ref<Text> _Text_StatT, _Text_OldStat, _Text_NewStat;
    Ref<SceneObject> _Obj_Arrow;
};
