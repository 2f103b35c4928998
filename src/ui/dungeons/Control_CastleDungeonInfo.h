// The details of a castle's dungeon. Its source is Control_DungeonInfo.cpp.
#pragma once

#include "ui/dungeons/Control_DungeonInfo.h"

class Control_CastleDungeonInfo : public Control_DungeonInfo {
public:
    using UICon::Open;
    void Open(int iDungeonID, int iType, int iDifficulty, int iCastleIndex);
    void ClickRewardList() override;

    int _iCastleIndex = 1; // ServerCastle or CastleOfServers

protected:
    std::string FloorTitle(const Row& row) const override;
    void ShowNeeds(const Row& row) override;
};
