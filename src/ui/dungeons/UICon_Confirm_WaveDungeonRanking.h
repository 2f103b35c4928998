// Who held out longest against the waves. Its source is DungeonRanking.cpp.
#pragma once

#include "ui/dungeons/DungeonRanking.h"

class UICon_Confirm_WaveDungeonRanking : public DungeonRanking {
public:
    void Open() override;

    Ref<ListItem_WaveDungeonRanking> Listitem_myRankList;

protected:
    DungeonRankRow& OwnRow() const override { return *Listitem_myRankList; }
};
