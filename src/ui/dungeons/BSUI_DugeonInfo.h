// The panel of the dungeon that the player is in: its time, floor, goals. Each check shows or hides its part for the
// current map.
#pragma once

#include "engine/Component.h"

class BSUI_DugeonInfo : public Component {
public:
    void Stop_DungeonTime();
    void MapCheck();
    void MapCheck_Daliy();
    void MapCheck_Infinity();
    void MapCheck_CooperateDungeon();
    void MapCheck_LawnesslessDungeon();
    void MapCheck_MunpaRaid();
    void MapCheck_BossRaidDungeon();
    void MapCheck_DPSDungeon();
    void MapCheck_CastleMap();
    void MapCheck_RankingDungeon();
    void MapCheck_MunpaRaidDungeon();
    void MapCheck_WorldHunting();
    void MapCheck_ForsakenLand();
    void InfinityTowerTimeOff();  // the floor is won: its time stands still
    void InfinityDungeonClear(); // and its reward was seen
};
