// The details of a castle's dungeon. Its source is Control_DungeonInfo.cpp.
#pragma once

#include "protocol/enums/CastleNumbers.h"
#include "ui/dungeons/Control_DungeonInfo.h"

class Control_CastleDungeonInfo : public Control_DungeonInfo {
public:
    using UICon::Open;
    // iType: a value of DungeonUITab; iDifficulty: from 0; iCastleIndex: see _iCastleIndex.
    void Open(int iDungeonID, int iType, int iDifficulty, int iCastleIndex);
    void ClickRewardList() override; // does nothing while the castle isn't known

    int _iCastleIndex = HomeCastle; // HomeCastle or CastleOfServers; 0: not known

protected:
    std::string FloorTitle(const Row& row) const override;
    void ShowNeeds(const Row& row) override;
};
