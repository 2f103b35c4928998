// The guide: what a new or returning player can reach in each week, and the rewards for all of it.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class UICon_GuideQuest : public UICon {
public:
    void ClickMainTab(int tab); // the week after it
    void UpdateUI();

    List<Ref<Button>> MainTab; // one for each week
    int iTabIndex = -1;        // -1 none yet
    int startTime = 0, endTime = 0;
    bool bIsTestFirstOpen = true; // no answer has come yet
};
