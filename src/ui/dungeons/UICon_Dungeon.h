// The choice of a dungeon, by its kind.
#pragma once

#include "ui/framework/UICon.h"

class Control_Dungeon_Boss;
class Control_Dungeon_BossRaid;
class Control_Dungeon_Cooperate;
class Control_Dungeon_DPSDungeon;
class Control_Dungeon_Event;
class Control_Dungeon_InfinityTower;
class Control_Dungeon_Lawnessless;
class Control_Dungeon_Special;
class Control_Dungeon_TransformSujib;
class Control_Dungeon_WaveDungeon;
class MunpaDungeonCon;
class WorldHuntingDungeonCon;

class UICon_Dungeon : public UICon {
public:
    void ClickMainTab(int tab); // enum_DungeonMainTab
    void ClickSubTab(int tab);
    void UpdateUI(); // of the panel that is shown

    // --- Its panels; one is shown at a time
    Ref<::Control_Dungeon_Special> Control_Dungeon_Special;
    Ref<Control_Dungeon_Boss> _Control_Dungeon_Boss;
    Ref<Control_Dungeon_Event> _Control_Dungeon_Event;
    Ref<Control_Dungeon_Cooperate> _Control_Dungeon_Cooperate;
    Ref<Control_Dungeon_Lawnessless> _Control_Dungeon_Lawnessless;
    Ref<Control_Dungeon_BossRaid> _Control_Dungeon_BossRaid;
    Ref<Control_Dungeon_DPSDungeon> _Control_Dungeon_DPS;
    Ref<Control_Dungeon_WaveDungeon> _Control_Dungeon_Wave;
    Ref<Control_Dungeon_TransformSujib> _Control_Dungeon_TransformSujib;
    Ref<::MunpaDungeonCon> MunpaDungeonCon, WorldMunpaDungeonCon;
    Ref<::WorldHuntingDungeonCon> WorldHuntingDungeonCon;
    Ref<::Control_Dungeon_InfinityTower> Control_Dungeon_InfinityTower;
};
