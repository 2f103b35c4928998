// The ranking of the damage contest, with a tab for each class. Its source is DungeonRanking.cpp.
#pragma once

#include "ui/dungeons/DungeonRanking.h"

class DungeonTab;

class UICon_Confirm_DPSDungeonRankingList : public DungeonRanking {
public:
    void Open() override; // opens the tab of the player's own class
    void ClickMainTab(int tab);

    List<Ref<DungeonTab>> _MainTab;
    Ref<ListItem_DPSRankList> Listitem_myDPSRankList;

protected:
    DungeonRankRow& OwnRow() const override { return *Listitem_myDPSRankList; }
};
