// The details of a dungeon, with a tab for each floor.
#pragma once

#include "ui/dungeons/DungeonDetail.h"

class _TextData_SpecialDungeonInfo;

class Control_DungeonInfo : public DungeonDetail {
public:
    using UICon::Open;
    void Open(int id, int iType, int iDifficulty); // iType: a value of DungeonUITab; iDifficulty: from 0
    void ClickFloor(const Ref<::DungeonSubTab>& tab) override;
    void ClickRewardList() override;

    int iDungeonType = 0; // a value of DungeonUITab

protected:
    using Row = _TextData_SpecialDungeonInfo;

    void ShowFloors(int id, int iType, int iDifficulty);
    virtual std::string FloorTitle(const Row& row) const;
    virtual void ShowNeeds(const Row& row);
    // Whether it is open, or the player has time left in it. For most dungeons only the server checks that.
    virtual bool IsOpenFor(const Row& /*row*/) const { return true; }
    void ShowTimes(const Row& row);
    void ShowHours(const Row& row); // red while the dungeon is closed
    void ShowChargedTime(const Row& row);
};
