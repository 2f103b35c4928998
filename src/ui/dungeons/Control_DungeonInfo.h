// Tells of a dungeon, floor by floor.
#pragma once

#include "ui/dungeons/DungeonDetail.h"

class _TextData_SpecialDungeonInfo;

class Control_DungeonInfo : public DungeonDetail {
public:
    using UICon::Open;
    void Open(int id, int iType, int iDifficulty);
    void ClickFloor(const Ref<::DungeonSubTab>& tab) override;
    void ClickRewardList() override;

    int iDungeonType = 0; // a DungeonUITab

protected:
    using Row = _TextData_SpecialDungeonInfo;
    enum class Times { Closed, NotNow, Open }; // Closed: on no day, and the window closes

    void ShowFloors(int id, int iType, int iDifficulty);
    void ChooseFitting();  // of floors for different levels
    void Enter() override; // who is weak and hasn't spent his points is told first
    virtual std::string FloorTitle(const Row& row) const;
    virtual void ShowNeeds(const Row& row);
    // Whether the time lets the player in; most leave that to the server.
    virtual Times ShowTimes(const Row& row);
    void ShowHours(const Row& row, bool isOpen);
    bool ShowBasicTime(const Row& row); // false when none is left
    bool ShowChargedTime(const Row& row);
};
