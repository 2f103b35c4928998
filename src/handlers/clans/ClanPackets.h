// Messages about the own clan (members, buffs, missions, raids, armories, stations) and about other clans.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"

class ClanPackets {
public:
    // --- Membership and the own clan (Membership.cpp)
    void ReceiveMunpa(const SP_Munpa& packet);
    // A request about the clan was refused; updates the clan's window if its data may be out of date.
    void MunpaError(int result);
    void ReceiveMunpaMake(const SP_Munpa_Make& packet);
    void ReceiveMunpaAppear(const SP_Munpa_Appear& packet);
    void ReceiveMunpaList(const SP_Munpa_List& packet);
    void ReceiveMunpaIntro(const SP_Munpa_Intro& packet);
    void ReceiveMunpaInfo(const SP_Munpa_Info& packet);
    void ReceiveMunpaContribute(const SP_MUNPACONTRIBUTE& packet);
    void ReceiveMunpaSetStr(const SP_Munpa_Set_Str& packet);
    void ReceiveMunpaNameChange(const SP_MUNPA_NAME_CHANGE& packet);
    void ReceiveMunpaLog(const SP_Munpa_Log& packet);
    void ReceiveMunpaStorage(const SP_Munpa_Storage& packet);
    void ReceiveMunpaMemberList(const SP_Munpa_Member_List& packet);
    void ReceiveMunpaRequestList(const SP_Munpa_Request_List& packet);

    // --- Allies, enemies, and the marks of clans (Relations.cpp)
    void ReceiveMunpaAllianceInfo(const SP_Munpa_AllianceInfo& packet);
    void ReceiveMunpaAlliance(const SP_Munpa_Alliance& packet);
    void MunpaAllianceResult(const SP_Munpa_Alliance& packet); // only for results without an error
    void ReceiveMunpaSymbolChange(const SP_MUNPA_SYMBOL_CHANGE& packet);
    void ReceiveMunpaSymbolAppear(const SP_MUNPA_SYMBOL_APPEAR& packet);
    void ReceiveMunpaCustomSymbolCheck(const SP_MUNPA_CUSTUM_SYMBOL_CHECK& packet);

    // --- Buffs (Buffs.cpp)
    void ReceiveMunpaBuff(const SP_MUNPA_BUFF_UPGRADE& packet);
    void ReceiveMunpaBuffAppear(const SP_Munpa_Buff_Appear& packet);
    void ReceiveMunpaAuctionBuffAppear(const SP_BANGPA_AUCTION_BUFF_APPEAR& packet);
    void ReceiveBangpaBuff(const SP_BANGPA_BUFF& packet);
    void ReceiveBangpaBuffInfo(const SP_BANGPA_BUFF_INFO& packet);
    void ReceiveBangpaBuffBidList(const SP_BANGPA_BUFF_BIDLIST& packet);
    void ReceiveBangpaBuffBidListInfo(const SP_BANGPA_BUFF_BIDLIST_INFO& packet);
    void ReceiveBangpaBuffBid(const SP_BANGPA_BUFF_BID& packet);

    // --- The clan's missions (Missions.cpp)
    void ReceiveMunpaMissionList(const SP_MUNPA_MISSION_LIST& packet);
    void ReceiveBangpaMissionReward(const SP_BANGPA_MISSION_REWARD& packet);
    void ReceiveMunpaQuestReset(const SP_MUNPA_QUEST_RESET& packet);
    void ReceiveMunpaQuestAccept(const SP_MUNPA_QUEST_ACCEPT& packet);

    // --- Raids, and dungeons that clans open (Raids.cpp)
    void ReceiveMunpaRaidRemainTimeCheck(const SP_MUNPA_RAID_TIME_INFO& packet);
    void ReceiveMunpaRaidInfo(const SP_MUNPA_RAID_INFO& packet);
    void BangpaRaid_ErrorMsg(int _i32Result); // also for 0, which isn't always a success: see HasLeft
    void ReceiveBangpaRaidProcess(const SP_BANGPA_RAID_PROCESS& packet);
    void ReceiveBangpaRaidMessage(const SP_BANGPA_RAID_MESSAGE& packet);
    void ReceiveMunpaRaidRank(const SP_MUNPA_RAID_RANK_INFO& packet);
    void MunpaRaidDungeonInfo(const SP_MUNPA_RAID_DUNGEON_INFO& packet);
    void MunpaDungeonEnter(const SP_MUNPA_RAID_DUNGEON_ENTER& packet);
    void MunpaDungeonStart(const SP_MUNPA_RAID_DUNGEON_START& packet);

    // --- Armories (GuildArmory.cpp)
    void ReceiveGuildArmory(const SP_GUILD_ARMORY& packet);
    void ReceiveGuildArmoryRegist(const SP_GUILD_ARMORY_REGIST& packet);
    void ReceiveGuildArmoryContributionRank(const SP_GUILD_ARMORY_SCORE& packet);

    // --- Stations (Stations.cpp)
    void ReceiveStationList(const SP_STATION_LIST& packet);
    void ReceiveStationInfo(const SP_STATION_INFO& packet);
    void ReceiveStationDistribution(const SP_STATION_DISTRIBUTION& packet);
    void ReceiveStationOblation(const SP_STATION_OBLATION& packet);
    void ReceiveStationOblationRank(const SP_STATION_OBLATION_RANK& packet);

    // --- The contest between clans of several servers (WorldClanWar.cpp)
    void ReceiveWorldBangpaOpen(const SP_WORLDBANGPA_OPEN& packet);
    void ReceiveWorldBangpaRanking(const SP_WORLDBANGPA_RANKING& packet);
    void ReceiveWorldBangpaTimeProcess(const SP_WORLDBANGPA_TIMEPROCESS& packet);
    void ReceiveWorldBangpaBossinfo(const SP_WORLDBANGPA_BOSS_INFO& packet);
    void ReceiveWorldBangpaTimeNoticeBossKill(const SP_WORLDBANGPA_NOTICE_BOSSKILL& packet);
    void ReceiveWorldBangpaRankBuff(const SP_WORLDBANGPA_RANK_BUFF& packet);
    void ReceiveWorldBangpaRankTitle(const SP_WORLDBANGPA_RANK_TITLE& packet);
};
