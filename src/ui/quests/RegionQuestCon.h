// The requests of a region, in the window of quests.
#pragma once

#include "ui/framework/UICon.h"

class RegionQuestCon : public UICon {
public:
    void OnChange_QuestList(int i32Local); // the region offers others now
    void OnRequestStateChange(int index);
    void OnValueChange(int index); // it has come further
};
