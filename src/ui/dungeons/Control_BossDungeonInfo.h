// The details of a boss dungeon. The player can enter only during its hours or, if it has none, while he has time left.
// Where an item gives more time, its hours don't stop him here. Its source is Control_DungeonInfo.cpp.
#pragma once

#include "ui/dungeons/Control_DungeonInfo.h"

class Control_BossDungeonInfo : public Control_DungeonInfo {
public:
    using UICon::Open;
    void Open(int id, int iDifficulty); // id: the dungeon; iDifficulty: from 0
    void ClickRewardList() override { DungeonDetail::ClickRewardList(); }
    void ClickGO() override;

protected:
    std::string FloorTitle(const Row& row) const override;
    void ShowNeeds(const Row& row) override;
    bool IsOpenFor(const Row& row) const override;
};
