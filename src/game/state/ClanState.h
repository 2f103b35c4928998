// The clan, and the world server.
#pragma once

#include "engine/Containers.h"
#include "game/records/ClanBuffs.h"

class Sprite;
struct Alliance_2914k;
struct Declare_2914k;
struct MunpaData_Simple;
struct MunpaMemberData;
struct stGuildArmory;

struct ClanState {
    // --- Clan
    int munpa_Dia = 0; // the clan's own diamonds and coins
    int64_t munpa_Coin = 0;
    int munpa_Level = 0;
    uint32_t munpa_Contribute = 0;                                             // what its members have given this week
    Dictionary<uint32_t, std::shared_ptr<MunpaMemberData>> dicMunpaMemberData; // the keys are the characters' ids
    // Other clans by their id: allies, enemies, and proposals of an alliance (sent and received).
    Dictionary<uint32_t, std::shared_ptr<MunpaData_Simple>> dicAllianceMunpaData, dicEnemyMunpaData,
        dicRequestMunpaData;
    Dictionary<uint32_t, std::shared_ptr<Declare_2914k>> dic_DeclareInfo;   // clans that have declared a siege
    Dictionary<uint32_t, std::shared_ptr<Alliance_2914k>> dic_AllianceInfo; // clans that can help in a siege
    // All buffs that the clan has: those that grow by levels, and those that it has bought for some time. They are in
    // two tables (TextData_BangpaBuffInfo.h), which have no number in common.
    Dictionary<int, std::shared_ptr<BangpaBuffInfo>> dicMunpaBuff;
    Dictionary<int, std::shared_ptr<BangpaBuffInfo>>& dic_bangpaBuff = dicMunpaBuff; // its older name
    Dictionary<int, int> _Dic_MunpaBuffActive;                                       // for each buff: 1 while it works
    // Buffs that clans bid for: what is auctioned this week, what was auctioned last week, and what holds of both.
    Dictionary<int, BangpaWeekBuffInfo> m_dicWeekBuffData, m_dicLastWeekBuffData;
    Dictionary<int, std::shared_ptr<BangpaBuffInfo_Coin>> dic_bangpaBuff_Coin;
    // Pictures that clans have drawn themselves, see ClanMark.h.
    Dictionary<std::string, std::shared_ptr<Sprite>> dic_CustomMark;
    std::shared_ptr<List<stGuildArmory>> _GuildArmoryList; // null until the server has sent the armories
    uint32_t bangpaRaidEndTimeStamp = 0;                   // server time when the clan's raid ends
    int bangpaBossValue = 0;                               // how many bosses of the raid are defeated

    // --- World server
    int worldTeam = 0;        // the player's team on the world server; 0 on other servers. Change it with SetWorldTeam
    int igroupServerID = 0;   // two digits: the group of servers, and the number of this server in it
    int iworldCastleBuff = 0; // the level of the buff for holding the castle that servers fight for
    // Server time when the player's time in the contest of clans ends: the usual time, and that which was added.
    uint32_t worldBangPaEndTimeStamp = 0, worldBangPaChargeEndTimeStamp = 0;
    int _i32WorldBangPa_Rank = 0; // the own clan's rank in the contest of clans
    // By kind: how many tokens of hunting grounds the player has, and how many he has earned today.
    Dictionary<int, int> Dic_WorldHuntGoods, huntTokensToday;
};
