// Messages about both castles: the one of this server, and the one that servers fight for.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

struct SP_Mercenary_RequestList;

class CastlePackets {
public:
    // --- The times of both castles (Phases.cpp)
    void ReceiveTavrinCastleInfo(const SP_TAVRIN_CASTLE_INFO& packet);
    void ReceiveWorldCastleInfo(const SP_WORLD_TAVRIN_CASTLE_INFO& packet);

    // --- Attackers of this server's castle, and the taxes of a castle's owner (Attackers.cpp)
    void ReceiveTavrinCastleIDeclareList(const SP_TAVRIN_CASTLE_DECLARE_LIST& packet);
    void ReceiveTavrinCastleDeclareUI(const SP_TAVRIN_CASTLE_DECLARE_UI& packet);
    void ReceiveTavrinCastleDeclare(const SP_TAVRIN_CASTLE_DECLARE& packet);
    void ReceiveTavrinCastleMunpaInfo(const SP_MUNPA_CASTLE_INFO& packet);
    void ReceiveWorldCastleMunpaInfo(const SP_MUNPA_WORLD_CASTLE_INFO& packet);
    void ReceiveTavrinCastleSeetingTariff(const SP_MUNPA_SETTING_CASTLE_TARIFF& packet);
    void ReceiveTavrinCastleTariffDistribution(const SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION& packet);

    // --- The battle: entering and leaving, towers, beasts, points and the end (BattleMap.cpp)
    void ReceiveTavrinCastleBattleMap(const SP_TAVRIN_CASTLE_BATTLEMAP& packet);
    void ReceiveTavrinCastleNPCHpBroadcast(const SP_TAVRIN_CASTLE_NPC_HP_BROADCAST& packet);
    void ReceiveTavrinCastleMessageBoradCast(const SP_TAVRIN_MESSAGE_BROADCAST& packet);
    void ReceiveTavrinCastleBroadcastEnd(const SP_TAVRIN_CASTLE_BATTLE_END& packet);
    void ReceiveCastleNPCBuffBroadcast(const SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST& packet);
    void ReceiveCastleRankingBroadcast(const SP_TAVRIN_MESSAGE_CASTLE_RANK_BROADCAST& packet);

    // --- Armies of servers. Each army has a master, who accepts players (ServerArmies.cpp)
    void ReceiveWorldCastleArmySetting(const SP_WORLD_TAVRIN_ARMY_SETTING_CLICK& packet);
    void ReceiveWorldCastleArmySetChange(const SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE& packet);
    void ReceiveWorldCastleArmySettingListInfo(const SP_WORLD_SERVER_ARMY_SETTING_LIST_INFO& packet);
    void ReceiveWorldCastleArmyListJoin(const SP_WORLD_TAVRIN_ARMY_LIST_JOIN& packet);
    void ReceiveWorldCastleMasterList(const SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS& packet);
    void ReceiveWorldCastleUserList(const SP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK& packet);
    void ReceiveWorldCastleUserHistory(const SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK& packet);
    void ReceiveWorldCastleUserRank(const SP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK& packet);

    // --- The battle of servers (ServerBattle.cpp)
    void ReceiveWorldCastleNPCHpBroadcast(const SP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST& packet);
    void ReceiveWorldCastleNPCJoinBroadcast(const SP_TAVRIN_WORLD_CASTLE_JOIN_CNT_BROADCAST& packet);
    void ReceiveWorldCastleBattleEnd(const SP_WORLD_TAVRIN_CASTLE_BATTLE_END& packet);

    // --- Dungeons under castles (CastleDungeons.cpp)
    void ReceiveCastleDungeonStart(const SP_MUNPA_CASTLE_RAID_DUNGEON_START& packet);
    void ReceiveCastleDungeonEnter(const SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER& packet);
    void ReceiveCastleDungeonInfo(const SP_MUNPA_CASTLE_RAID_DUNGEON_INFO& packet);
    void ReceiveCastleDungeonTime(const SP_MUNPA_CASTLERAID_DUNGEON_TIME& packet);

    // --- Older sieges: attackers, defenders, and what the siege's windows show (SiegeInfo.cpp)
    void ReceiveCastleInfo(const SP_CastleInfo& packet);
    void ReceiveCastleUICon(const SP_CASTLE_UICON& packet);
    void ReceiveCastleLive(const SP_CASTLE_LIVE& packet);
    void ReceiveCastleDeclareInfo(const SP_CASTLE_DECLARE_INFO& packet);
    void ReceiveCastleAllianceList(const SP_CASTLE_ALLIANCE_LIST& packet);
    void ReceiveCastleAllianceDetail(const SP_CASTLE_ALLIANCE_DETAIL& packet);
    void ReceiveCastleWorldmapInfo(const SP_CASTLE_WORLDMAPINFO& packet);
    void ReceiveCastleWorldmapPos(const SP_CASTLE_WORLDMAP_POS& packet);

    // --- The course of older sieges (SiegeProgress.cpp)
    void Castle_ErrorMsg(int code); // tells why a request about a castle was refused
    void ReceiveCastleSchedules(const SP_CastleSchedules& packet);
    void ReceiveCastleProcess(const SP_CastleProcess& packet);
    void ReceiveCastleEnter(const SP_CASTLE_ENTER& packet);
    void ReceiveCastleBossInfo(const SP_CASTLE_BOSS_INFO& packet);

    // --- Clans that challenge a castle in older sieges, and the levels of its soldiers (Challengers.cpp)
    void ReceiveCastleChallengeInfo(const SP_CastleChallengeInfo& packet);
    void ReceiveCastleUpgradeInfo(const SP_CastleUpgradeInfo& packet);

    // --- The fight of older sieges (SiegeFight.cpp)
    void ReceiveCastleTimer(const SP_CASTLE_TIMER& packet);
    void ReceiveWorldTowerInfo(const SP_WorldTower_Info& packet);
    void ReceiveCastleSinmulBroadcast(const SP_CASTLE_SINMUL_BROADCAST& packet);

    // --- Armies that clans raise for older sieges (Mercenaries.cpp)
    void ReceiveMercenaryList(const SP_MercenaryList& packet);
    void ReceiveMercenaryRewardList(const SP_MercenaryRewardList& packet);
    void ReceiveMercenaryRecruitList(const SP_MercenaryRecruitList& packet);
    void ReceiveMercenaryRequestList(const SP_Mercenary_RequestList& packet);

    // --- Taxes that all players pay (Taxes.cpp)
    void ReceiveTax(const SP_Tax& packet);
    void ReceiveCastleTaxUI(const SP_Castle_Tax_UI& packet);
};
