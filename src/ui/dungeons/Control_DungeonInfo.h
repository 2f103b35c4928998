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
    void ChooseFitting();  // chooses the floor for the player's level
    void Enter() override; // first warns a player who is too weak and still has points to spend on stats
    virtual std::string FloorTitle(const Row& row) const;
    virtual void ShowNeeds(const Row& row);
    // Shows the dungeon's times, and returns whether the player can enter now. For most dungeons the server decides
    // that.
    virtual bool ShowTimes(const Row& row);
    void ShowHours(const Row& row, bool isOpen); // red while the dungeon is closed
    bool ShowBasicTime(const Row& row);          // false when no time is left
    bool ShowChargedTime(const Row& row);        // the same
};
