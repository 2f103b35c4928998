// The player's requests about clans and their stations.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

#include <span>

class ClanRequests {
public:
    // --- Membership
    // iType: a MunpaListType. iSetting: 1 if the player wants clans that need no application; the answer may have
    // others, too. strSearch: for a search, a part of the clan's name.
    void GetMunpaList(int iType, int iSetting, const std::string& strSearch);
    void GetMunpaMemberList();
    void GetMunpaRequestList();
    void MunpaIntroView(uint32_t unique); // asks how that clan introduces itself
    // Founds a clan. setting: a ClanJoining; _ui32Partisan: a PCPartisan_2914K.
    void MunpaFoundation(const std::string& name, const std::string& intro, const stMunpaSymbolInfo& midx, int setting,
                         uint32_t _ui32Partisan);
    void GetMunpaInfo(int iType = 0); // about the player's own clan; iType: CP_Munpa_Info::Anew or Again
    // type: CP_Munpa_Set_Str::Introduction or Notice. False while the answer for another text is missing.
    bool MunpaIntroNotice(int type, const std::string& strNotice);
    void GetMunpaHistory();
    void GetMunpaContribute(); // asks how much the members have given to the clan
    // Sends a ClanAction with its values. Don't call this, but the function in ClanOrders.h for the action. False when
    // it isn't sent: during a siege that binds the clan's members, and for words that aren't allowed. An action about a
    // certain member, applicant or clan (`unique`) is also refused while the answer to an earlier one is missing, since
    // the answers don't say whom they are about.
    bool MunpaProcess(uint32_t unique, int type, int var1 = 0, int var2 = 0, const std::string& strMsg = "");
    uint32_t MunpaTarget = 0; // the member, applicant or clan of the last action
    int MunpaTargetRank = 0;  // the MunpaMemberClass that a ChangeRank gives him
    void SendMunpaNameChange(const std::string& _ChangeName, int _Type); // _Type: a ClanRenaming

    // --- Other clans, and the mark
    // type: an AllianceRequest. False when it isn't sent, for example because the player has no clan.
    bool MunpaAlliance(uint32_t unique, int type, const std::string& name);
    void ChangeMunpaSymbol(int symbolIdx, int symbolBgIdx, int symbolColor, int symbolBgColor);
    void CustomMunpaSymbolCheck(); // asks whether the clan may have a picture of its own as its mark

    // --- Buffs
    void BangPaBuff_Buy(int iIndex, int iDay); // a buff, for so many days
    void BangPaBuff_Info();
    void MunpaBuffRent(int buffID); // a technique, for Limits::RentDays
    void MunpaBuffUpgrade(int buffID);
    void BangPa_BidList_Request();                        // asks for all that the clan has bid for buffs
    void BangPa_BidListInfo_Request(int _i32SelectIndex); // asks how the auction of this buff stands
    // _i32Type: a BuffBid. _ui32Bidbond: the coins that are bid, or 0 to take the bid back.
    void BangPa_Bid_Request(int _i32Type, int _i32SelectIndex, int64_t _ui32Bidbond);

    // --- Missions
    void BangPa_MissionList_Request();
    void BangPa_MissionReward_Request(int _i32Index);
    void Munpa_QuestReset();                 // asks for other missions
    void Munpa_QuestTask(int idx, int type); // type: a ClanMission

    // --- Raids and dungeons. Their difficulties (`diff`) are counted from 1
    void BangPa_BossInfo_Request(int _i32SelectIndex, int diff);
    void MunpaRaidEntry(int index, int diff, int type); // type: a RaidProcess_Type
    // The same for the raid that the clan has called, so the difficulty isn't needed.
    void BangPa_BossProcess_Request(int _i32SelectIndex, int _i32Type);
    void Bangpa_BossRaid_Exit();
    void GetMunpaDungeon(int raid); // asks whether the dungeon of that raid can be opened or entered
    void MunpaDungeonOpen(int index);
    void MunpaDungeonEnter(int index);
    void GetMunpaRanking(int index); // asks which clans were the best in that raid

    // --- Armories
    // type: CP_GUILD_ARMORY::Tell or Open. Armories are counted from 0.
    void SendGuildArmory(uint32_t type, uint32_t index);
    // Gives these items to the armory.
    void SendGuildArmoryRegist(uint32_t guildArmoryIndex, std::span<const uint64_t> unique);
    void SendGuildArmoryScore(); // asks how much each member has given

    // --- Stations
    void Station_RequestList();
    void Station_RequestSeasonRevenue(); // asks what the clan's station has earned
    // Pays out what it has earned. type: a PrepareSet.
    void Station_Requestprepare(int type, int64_t coin, int diamond);
    void Station_RequestRank(int index); // asks which clans have given most to the station
    // Gives money to a station, which the clan wants to win. costType: a PayType.
    void Station_RequestOblation(int stationIdx, int costType, int costValue);
};
