// The choice of a dungeon, by its kind.
#pragma once

#include "ui/framework/UICon.h"

class Control_Dungeon_InfinityTower;

class UICon_Dungeon : public UICon {
public:
    void ClickMainTab(int tab); // enum_DungeonMainTab
    void ClickSubTab(int tab);

    Ref<::Control_Dungeon_InfinityTower> Control_Dungeon_InfinityTower;
};
