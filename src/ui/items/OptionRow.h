// The base of rows that show an option of an item: a stat with its value, a lock beside it, and an effect for options
// that were just drawn.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"
#include "ui/items/RankEffects.h"

class Text;

class OptionRow : public ListItem {
public:
    Ref<Text> Text_Stat, Text_StatValue;
    Ref<SceneObject> _Obj_LockCon, _Image_Lock, _Image_UnLock;

    // Shows the effect with that name and hides all others. An empty name hides all of them.
    void Set_OptionListEff(const std::string& effName);

protected:
    // If iStat and iValue are 0, there is no option: the row is hidden, and the result is false.
    bool ShowOption(int iStat, int iValue, const std::string& effName);
    virtual bool ShowsEffects() const = 0; // true while the window that shows the effects is open

private:
    RankEffects effects;
};
