// What each level gives a clan. It opens at the own one.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Text;

class Control_Boon : public UICon {
public:
    void Open() override;
    void StatsByLevelUpDown(int updown);

    Ref<Text> Text_Level;
    List<Ref<Text>> Text_Explain; // functions, members, their heading, vice-masters, elders

private:
    void SetStatsByLevelExplain();

    int Level = 1;
};
