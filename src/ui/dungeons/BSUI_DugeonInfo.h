// The panel of the dungeon that the player is in: its time, floor, goals. Each check shows or hides its part for the
// current map.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Listitem_BSUI_BossRaidRank;
class Text;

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
    void CastleTimeUpdate(); // the times of the battle have changed
    void CastleTimeOff();
    void CastleRankingUpdate();
    void MapCheck_RankingDungeon();
    void MapCheck_MunpaRaidDungeon();
    void MapCheck_WorldHunting();
    void MapCheck_ForsakenLand();
    void InfinityTowerTimeOff(); // the floor is won: its time stands still
    void InfinityDungeonClear(); // and its reward was seen
    void MapCheck_Party();       // its limit is known now
    void TimeDungeonOutResult(); // the player is out: nothing counts down any more

    // --- What the server tells in between. The game's state has the new values already.
    void MunpaRaidTextSet(int type);     // the goal of a clan raid of that kind
    void DPSUI_SwitchToState(int state); // 1 waiting, 2 fighting, 3 leaving
    void Set_RankingDungeonCurRound();
    void Set_RankingDungeonRemainNPCCount();
    void RankingDungeonIdleTimeCheck(); // counts down to the next wave
    void CooperatePointUpdate(int iMaxPoint, int iCurrentPoint);
    void CooperateBossSummon(int iBossMaxCount, int iBossCurrentCount);
    void UpdateWorldHuntRemainCount(int iRemainder, int iCoinType); // percent
    void UpdateWorldHuntLimitCount(int iLimit, int iLimitMax, int iCoinType);
    void UpdateForsakenLand_CurFloorText();
    void Update_ForsakenLand_ScoreText();
    // The floors behind the left and the right button, from 0; -1 for none.
    static Vector2 SetForsakenFloorValue(int iCurFloor);

    Ref<Text> Text_LawnesslessCurrentScore, Text_LawnesslessCurrentRank;
    List<Ref<Listitem_BSUI_BossRaidRank>> _ListItem_Rank; // the player first
    int iClick_ForsakenLand_NextFloorType = 0;            // the button that was pressed last: -1 the left one
};
