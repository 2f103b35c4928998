// The lists of dungeons in the choice of a dungeon, one for each kind.
#pragma once

#include "ui/framework/UICon.h"

class DungeonPanel : public UICon {
public:
    virtual void GetDataResult(); // the server has told what is left today: fills the list anew
};

class Control_Dungeon_Special : public DungeonPanel {};
class Control_Dungeon_Boss : public DungeonPanel {};
class Control_Dungeon_Event : public DungeonPanel {};
class Control_Dungeon_Cooperate : public DungeonPanel {};
class Control_Dungeon_Lawnessless : public DungeonPanel {};
class Control_Dungeon_BossRaid : public DungeonPanel {};
class Control_Dungeon_DPSDungeon : public DungeonPanel {};
class Control_Dungeon_WaveDungeon : public DungeonPanel {};
class Control_Dungeon_TransformSujib : public DungeonPanel {};
