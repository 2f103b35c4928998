// The clan, and the world server.
#pragma once

#include "engine/Containers.h"

class Sprite;
struct Alliance_2914k;
struct BangpaBuffInfo;
struct BangpaBuffInfo_Coin;
struct Declare_2914k;
struct MunpaData_Simple;
struct MunpaMemberData;
struct stGuildArmory;

struct ClanState {
    // --- Clan
    int munpa_Dia = 0;
    int64_t munpa_Coin = 0;
    int munpa_Level = 0;
    int munpa_Class = 0;     // own rank in the clan
    int iMunpaInfoClass = 0; // the same when the page of armories was last set up
    Dictionary<uint32_t, std::shared_ptr<MunpaMemberData>> dicMunpaMemberData; // by the unique of their characters
    // Other clans, by their unique: allies, enemies, and proposals to ally, own and received ones.
    Dictionary<uint32_t, std::shared_ptr<MunpaData_Simple>> dicAllianceMunpaData, dicEnemyMunpaData,
        dicRequestMunpaData;
    Dictionary<uint32_t, std::shared_ptr<Declare_2914k>> dic_DeclareInfo;      // that have declared a siege
    Dictionary<uint32_t, std::shared_ptr<Alliance_2914k>> dic_AllianceInfo;    // that can help in one
    Dictionary<int, std::shared_ptr<BangpaBuffInfo>> dicMunpaBuff;             // those that grow by levels
    Dictionary<int, std::shared_ptr<BangpaBuffInfo>> dic_bangpaBuff;           // these and bought ones
    Dictionary<int, std::shared_ptr<BangpaBuffInfo_Coin>> dic_bangpaBuff_Coin; // for which clans bid
    Dictionary<int, int> _Dic_MunpaBuffActive;                                 // by buff: 1 while it works
    Dictionary<std::string, std::shared_ptr<Sprite>> dic_CustomMark;           // clans' own pictures, see ClanMark.h
    std::shared_ptr<List<stGuildArmory>> _GuildArmoryList; // armories by their place; none until the server has told
    uint32_t bangpaRaidEndTimeStamp = 0;                   // of the clan's raid, in server time
    int bangpaBossValue = 0;                               // how many of its bosses are down

    // --- World server
    int worldTeam = 0;        // 0 off the world server; set by SetWorldTeam
    int igroupServerID = 0;   // two digits: the group of servers, and which of it this one is
    int iworldCastleBuff = 0; // the level of the buff that holding the castle of servers gives
    uint32_t worldBangPaEndTimeStamp = 0;
    uint32_t worldBangPaChargeEndTimeStamp = 0;
    int _i32WorldBangPa_Rank = 0;            // of the own clan in the contest of the clans
    Dictionary<int, int> Dic_WorldHuntGoods; // tokens for hunting grounds, by kind
};
