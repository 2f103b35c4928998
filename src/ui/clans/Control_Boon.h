// The advantages that a clan gets with each level. It opens at the clan's present level.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Text;

class Control_Boon : public UICon {
public:
    void Open() override;
    void StatsByLevelUpDown(int updown); // 1: shows the next level, -1: the one before

    Ref<Text> Text_Level;
    List<Ref<Text>> Text_Explain; // in this order: functions, number of members, its heading, other ranks

private:
    void SetStatsByLevelExplain();

    int Level = 1;
};
