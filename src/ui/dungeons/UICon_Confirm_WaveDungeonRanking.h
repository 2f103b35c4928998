// The ranking of the wave dungeon. Its source is DungeonRanking.cpp.
#pragma once

#include "ui/dungeons/DungeonRanking.h"

class UICon_Confirm_WaveDungeonRanking : public DungeonRanking {
public:
    void Open() override;

    Ref<ListItem_WaveDungeonRanking> Listitem_myRankList;

protected:
    DungeonRankRow& OwnRow() const override { return *Listitem_myRankList; }
};
