// What the player asks about clans and their stations.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

#include <span>

class ClanRequests {
public:
    // --- Being in a clan
    void GetMunpaList(int iType, int iSetting, const std::string& strSearch); // a MunpaListType
    void GetMunpaMemberList();
    void GetMunpaRequestList();
    void MunpaIntroView(uint32_t unique);
    void MunpaFoundation(const std::string& name, const std::string& intro, const stMunpaSymbolInfo& midx, int setting,
                         uint32_t _ui32Partisan);
    void GetMunpaInfo(int iType); // of the own clan; callers give 0 or 1, which changes nothing
    // CP_Munpa_Set_Str::Introduction or Notice. False while another text is awaited.
    bool MunpaIntroNotice(int type, const std::string& strNotice);
    void GetMunpaHistory();
    void GetMunpaContribute();
    // A ClanAction. False when it isn't sent. What concerns somebody waits for the answers before, since they don't say
    // whom.
    bool MunpaProcess(uint32_t unique, int type, int var1 = 0, int var2 = 0, const std::string& strMsg = "");
    uint32_t MunpaTarget = 0; // the member, applicant or clan that the last one concerned
    void SendMunpaNameChange(const std::string& _ChangeName, int _Type); // a ClanRenaming

    // --- Other clans, and the mark
    // An AllianceRequest. False when it isn't sent, as without a clan.
    bool MunpaAlliance(uint32_t unique, int type, const std::string& name);
    void ChangeMunpaSymbol(int symbolIdx, int symbolBgIdx, int symbolColor, int symbolBgColor);
    void CustomMunpaSymbolCheck();

    // --- Buffs
    void BangPaBuff_Buy(int iIndex, int iDay); // a buff, for some days
    void BangPaBuff_Info();
    void MunpaBuffRent(int buffID); // a technique, always for Limits::RentDays
    void MunpaBuffUpgrade(int buffID);
    void BangPa_BidList_Request();
    void BangPa_BidListInfo_Request(int _i32SelectIndex);
    void BangPa_Bid_Request(int _i32Type, int _i32SelectIndex, int64_t _ui32Bidbond); // a BuffBid

    // --- Missions
    void BangPa_MissionList_Request();
    void BangPa_MissionReward_Request(int _i32Index);
    void Munpa_QuestReset();
    void Munpa_QuestTask(int idx, int type); // a ClanMission

    // --- Raids and dungeons
    void BangPa_BossInfo_Request(int _i32SelectIndex, int diff);
    void MunpaRaidEntry(int index, int diff, int type); // a RaidProcess_Type
    // The same of the raid that the clan has called, whatever its difficulty.
    void BangPa_BossProcess_Request(int _i32SelectIndex, int _i32Type);
    void Bangpa_BossRaid_Exit();
    void GetMunpaDungeon(int dungeonIdx);
    void MunpaDungeonOpen(int index);
    void MunpaDungeonEnter(int index);
    void GetMunpaRanking(int index);

    // --- Armories
    void SendGuildArmory(uint32_t type, uint32_t index); // CP_GUILD_ARMORY::Tell or Open
    void SendGuildArmoryRegist(uint32_t guildArmoryIndex, std::span<const uint64_t> unique); // gives items to it
    void SendGuildArmoryScore(); // asks who has given how much

    // --- Stations
    void Station_RequestList();
    void Station_RequestSeasonRevenue();
    void Station_Requestprepare(int type, int64_t coin, int diamond); // a PrepareSet
    void Station_RequestRank(int index);
    void Station_RequestOblation(int stationIdx, int costType, int costValue); // a PayType
};
