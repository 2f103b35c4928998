// Messages about dungeons of every kind, boss raids, hunting grounds of several servers, and warps.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

class DungeonPackets {
public:
    // --- Warps (Warp.cpp)
    void ReceiveWarp(const SP_Warp& packet);
    void TutorialCheck(); // after a warp: ends the tutorial's mark on an NPC who isn't near any more
    void ReceiveCashItemWarpList(const SP_CASH_ITEM_WARP_LIST& packet);
    void ReceiveCashItemWarp(const SP_CASH_ITEM_WARP& packet);

    // --- Dungeons with a limited time for each day, and the daily dungeon (TimeDungeons.cpp)
    void ReceiveDungeonInfo(const SP_Dungeon_Info& packet);
    void ReceiveDungeonStart(const SP_Dungeon_Start& packet);
    void ReceiveDungeonProc(const SP_Dungeon_Proc& packet);
    void ReceiveDailyDungeonInfo(const SP_DAILY_DUNGEON_INFO& packet);
    void ReceiveDailyDungeonStart(const SP_DAILY_DUNGEON_START& packet);
    void ReceiveDailyClear(const SP_DAILY_CLEAR& packet);
    void ReceiveDailyDungeonOut(const SP_DAILY_DUNGEON_OUT& packet);

    // --- Party dungeon (PartyDungeon.cpp)
    void ReceivePartyDungeon(const SP_PARTYDUNGEON& packet);
    void ReceivePartyDungeonSetting(const SP_PARTY_DUNGEON_SETTING& packet);
    void ReceivePartyDungeonConfirm(const SP_PARTY_DUNGEON_CONFIRM& packet);
    void ReceivePartyDungeonConfirmResult(const SP_PARTY_DUNGEON_CONFIRM_RESULT& packet);
    void ReceivePartyDungeonStart(const SP_PARTY_DUNGEON_START& packet);
    void ReceivePartyDungeonCancel(const SP_PARTY_DUNGEON_CANCLE& packet);
    void ReceivePartyDungeonTalk(const SP_PARTY_DUNGEON_TALK& packet);
    void ReceivePartyDungeonTimeStart(const SP_PARTY_DUNGEON_TIME_START& packet);
    void ReceivePartyDungeonClear(const SP_PARTY_DUNGEON_CLEAR& packet);
    void ReceivePartyDungeonTarget(const SP_PARTY_DUNGEON_TARGET& packet);
    void ReceivePartyDungeonRessurcetion(const SP_PARTY_DUNGEON_RESSURCETION& packet);
    void ReceivePartyDungeonReward(const SP_PARTY_DUNGEON_REWARD& packet);
    void ReceivePartyDungeonOut(const SP_PARTY_DUNGEON_OUT& packet);

    // --- Boss areas, the cooperation dungeon and the lawless zone (FieldDungeons.cpp)
    void ReceiveBossArea(const SP_BossArea& packet);
    void ReceiveBossAreaBossData(const SP_BOSSAREA_BOSSDATA& packet);
    void ReceiveCooperDungeon(const SP_COOP_DUNGEON_SCORE& packet);
    void ReceiveAnarchyDungeonScore(const SP_ANARCHY_SCORE& packet);
    void ReceiveAnarchyRanking(const SP_ANARCHY_RANKING& packet);

    // --- The dungeon in which the damage is the score, and the wave dungeon (ScoredDungeons.cpp)
    // The server time at which remainSec will have passed. If it differs from the known end by less than eps seconds,
    // the known end is kept, so that the countdown doesn't jump.
    static uint32_t DebouncedEndTs(uint32_t currentEndTs, uint32_t remainSec, uint32_t nowSec, uint32_t eps);
    void ReceiveDPSDungeonStart(const SP_DPS_DUNGEON_START& packet);
    void ReceiveDPSDungeonProcess(const SP_DPS_DUNGEON_PROCESS& packet);
    void ReceiveDPSDungeonResult(const SP_DPS_DUNGEON_RESULT& packet);
    void ReceiveDPSDungeonReward(const SP_DPS_DUNGEON_REWARD& packet);
    void ReceiveWaveDungeonCardInfo(const SP_WAVE_DUNGEON_CARD_INFO& packet);
    void ReceiveWaveDungeonCardSelect(const SP_WAVE_DUNGEON_CARD_SELECT& packet);
    void ReceiveWaveDungeonReady(const SP_WAVE_DUNGEON_READY& packet);
    void ReceiveWaveDungeonProcess(const SP_WAVE_DUNGEON_PROCESS& packet);
    void ReceiveWaveDungeonStart(const SP_WAVE_DUNGEON_START& packet);

    // --- Boss raids (BossRaid.cpp)
    void ReceiveBossRaidAlert(const SP_BOSS_RAID_ALERT& packet);
    void ReciveEnterBossRaid(const SP_ENTER_BOSS_RAID& packet);
    void ReciveBossRaidInfo(const SP_BOSS_RAID_INFO& packet);
    void ReciveBossRaidProcess(const SP_BOSS_RAID_PROCESS& packet);
    void ReceiveBossRaidClear(const SP_BOSS_RAID_CLEAR& packet);

    // --- Hunting grounds of several servers, and the forsaken land (WorldHunting.cpp)
    void ReceiveWorldHuntingCost(const SP_WORLD_DUNGEON_COST& packet);
    void ReceiveWorldHuntingCostInfo(const SP_WORLD_DUNGEON_COST_INFO& packet);
    void ReceiveUnionDungeonTime(const SP_UNION_DUNGEON_TIME& packet);
    void ReceiveForsakenLand_Ranking(const SP_UNION_DUNGEON_RANKING& packet);
    void ReceiveForsakenLand_Move_Floor(const SP_UNION_DUNGEON_MOVE_FLOOR& packet);
    void ReceiveForsakenLand_UnionScore(const SP_UNION_SCORE& packet);
};
