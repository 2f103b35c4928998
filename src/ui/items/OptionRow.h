// What the rows of option lists have in common: a stat with its value, a lock beside it, and an effect that marks what
// was drawn.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"
#include "ui/items/RankEffects.h"

class Text;

class OptionRow : public ListItem {
public:
    Ref<Text> Text_Stat, Text_StatValue;
    Ref<SceneObject> _Obj_LockCon, _Image_Lock, _Image_UnLock;

    // Only the effect of that name stays; an empty one leaves none.
    void Set_OptionListEff(const std::string& effName);

protected:
    // Stat 0 with value 0 is no option and hides the row; then it returns false.
    bool ShowOption(int iStat, int iValue, const std::string& effName);
    virtual bool ShowsEffects() const = 0; // while its window is open

private:
    RankEffects effects;
};
