// The clan, and the world server.
#pragma once

#include "engine/Containers.h"

class Sprite;
struct Alliance_2914k;
struct BangpaBuffInfo;
struct BangpaBuffInfo_Coin;
struct CastleDungeonData;
struct Declare_2914k;
struct MunpaData_Simple;
struct MunpaMemberData;
struct class_CastleChallengeInfo;
struct class_CastleInfo;
struct class_MercenaryList;
struct class_MercenaryRecruitList;
struct stGuildArmory;
enum class enum_CastleState : int32_t;
enum class enum_CastleType : int32_t;
enum class Siege_State : int32_t;

// The siege of one kind of castle.
struct CastleSiege {
    enum_CastleState CastleState{-1}; // None
    uint32_t uCastleWarEnd_TimeStamp = 0;
};

struct ClanState {
    // --- Clan
    int munpa_Dia = 0;
    int64_t munpa_Coin = 0;
    int munpa_Level = 0;
    int munpa_Class = 0;                                                       // own rank in the clan
    int iMunpaInfoClass = 0;                                                   // the one that the armories follow
    Dictionary<uint32_t, std::shared_ptr<MunpaMemberData>> dicMunpaMemberData; // clan members by character unique
    // Allied clans by clan unique.
    Dictionary<uint32_t, std::shared_ptr<MunpaData_Simple>> dicAllianceMunpaData;
    // Enemy clans by clan unique.
    Dictionary<uint32_t, std::shared_ptr<MunpaData_Simple>> dicEnemyMunpaData;
    // Clans that asked for an alliance, by clan unique.
    Dictionary<uint32_t, std::shared_ptr<MunpaData_Simple>> dicRequestMunpaData;
    Dictionary<uint32_t, std::shared_ptr<Declare_2914k>> dic_DeclareInfo;   // declarations by clan unique
    Dictionary<uint32_t, std::shared_ptr<Alliance_2914k>> dic_AllianceInfo; // alliances by clan unique
    Dictionary<int, std::shared_ptr<BangpaBuffInfo>> dicMunpaBuff;
    Dictionary<int, std::shared_ptr<BangpaBuffInfo>> dic_bangpaBuff; // clan buffs applied to the player, by buff id
    Dictionary<int, std::shared_ptr<BangpaBuffInfo_Coin>> dic_bangpaBuff_Coin;
    Dictionary<int, int> _Dic_MunpaBuffActive;
    Dictionary<std::string, std::shared_ptr<Sprite>> dic_CustomMark; // clan mark pictures by clan key
    std::shared_ptr<List<stGuildArmory>> _GuildArmoryList; // armories by their place; none until the server has told
    uint32_t bangpaRaidEndTimeStamp = 0;
    int bangpaBossValue = 0;

    // --- World server
    int worldTeam = 0; // 0 off the world server; set by SetWorldTeam
    int igroupServerID = 0;
    int iworldCastleBuff = 0;
    uint32_t worldBangPaEndTimeStamp = 0;
    uint32_t worldBangPaChargeEndTimeStamp = 0;
    // Rank of the own clan in the world clan contest.
    int _i32WorldBangPa_Rank = 0;
    Dictionary<int, int> Dic_WorldHuntGoods;
};
