// The tower among the dungeons: its floors, what one of them holds, and winning floors without fighting for them.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class Control_TowerInfo : public UICon {
public:
    void UpdateCount(int iEnterCount);
    void ClickTab(int type);
};

class UICon_InfinityTower_Skip : public UICon {
public:
    void SetInfo(const SP_INFINITYTOWER_INFO& info);
    void SkipReward(); // it was seen
};

class Control_Dungeon_InfinityTower : public UICon {
public:
    void SetTowerInfo(const SP_INFINITYTOWER_INFO& info);
    void SetScrollList();
    void SelectFloor(int floor);

    Ref<Control_TowerInfo> control_TowerInfo;
    Ref<UICon_InfinityTower_Skip> uICon_InfinityTower_Skip;
};
