// The choice of a dungeon, by its kind.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Dungeon : public UICon {
public:
    void ClickMainTab(int tab); // enum_DungeonMainTab
    void ClickSubTab(int tab);
};
