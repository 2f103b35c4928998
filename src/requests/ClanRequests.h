// The player's requests about clans and their stations.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

#include <span>

class ClanRequests {
public:
    // --- Membership
    void GetMunpaList(int iType, int iSetting, const std::string& strSearch); // a MunpaListType
    void GetMunpaMemberList();
    void GetMunpaRequestList();
    void MunpaIntroView(uint32_t unique);
    void MunpaFoundation(const std::string& name, const std::string& intro, const stMunpaSymbolInfo& midx, int setting,
                         uint32_t _ui32Partisan);
    void GetMunpaInfo(int iType); // about the player's clan; iType is 0 or 1 and has no effect
    // type: CP_Munpa_Set_Str::Introduction or Notice. False while the answer for another text is missing.
    bool MunpaIntroNotice(int type, const std::string& strNotice);
    void GetMunpaHistory();
    void GetMunpaContribute();
    // Sends a ClanAction; false when it isn't sent. An action about a certain member, applicant or clan (`unique`)
    // waits until earlier ones are answered, since the answers don't say whom they are about.
    bool MunpaProcess(uint32_t unique, int type, int var1 = 0, int var2 = 0, const std::string& strMsg = "");
    uint32_t MunpaTarget = 0; // the member, applicant or clan of the last action
    void SendMunpaNameChange(const std::string& _ChangeName, int _Type); // a ClanRenaming

    // --- Other clans, and the mark
    // Sends an AllianceRequest; false when it isn't sent, for example because the player has no clan.
    bool MunpaAlliance(uint32_t unique, int type, const std::string& name);
    void ChangeMunpaSymbol(int symbolIdx, int symbolBgIdx, int symbolColor, int symbolBgColor);
    void CustomMunpaSymbolCheck();

    // --- Buffs
    void BangPaBuff_Buy(int iIndex, int iDay); // a buff, for so many days
    void BangPaBuff_Info();
    void MunpaBuffRent(int buffID); // a technique, for Limits::RentDays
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
    // The same for the raid that the clan has called, so the difficulty isn't needed.
    void BangPa_BossProcess_Request(int _i32SelectIndex, int _i32Type);
    void Bangpa_BossRaid_Exit();
    void GetMunpaDungeon(int dungeonIdx);
    void MunpaDungeonOpen(int index);
    void MunpaDungeonEnter(int index);
    void GetMunpaRanking(int index);

    // --- Armories
    void SendGuildArmory(uint32_t type, uint32_t index); // CP_GUILD_ARMORY::Tell or Open
    // Gives these items to the armory.
    void SendGuildArmoryRegist(uint32_t guildArmoryIndex, std::span<const uint64_t> unique);
    void SendGuildArmoryScore(); // asks how much each member has given

    // --- Stations
    void Station_RequestList();
    void Station_RequestSeasonRevenue();
    void Station_Requestprepare(int type, int64_t coin, int diamond); // a PrepareSet
    void Station_RequestRank(int index);
    void Station_RequestOblation(int stationIdx, int costType, int costValue); // a PayType
};
