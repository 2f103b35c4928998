// The clan, castles and the siege, taxes and the world server.
#pragma once

#include "engine/Containers.h"

class Sprite;
struct Alliance_2914k;
struct BangpaBuffInfo;
struct BangpaBuffInfo_Coin;
struct CastleDungeonData;
struct class_CastleChallengeInfo;
struct class_CastleInfo;
struct class_MercenaryList;
struct class_MercenaryRecruitList;
struct Declare_2914k;
struct MunpaData_Simple;
struct MunpaMemberData;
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
    uint32_t bangpaRaidEndTimeStamp = 0;
    int bangpaBossValue = 0;

    // --- Castles and siege
    Dictionary<int, std::shared_ptr<class_CastleInfo>> dic_Castle;
    Dictionary<int, Dictionary<uint32_t, std::shared_ptr<class_CastleChallengeInfo>>> dic_CastleChallenge;
    Dictionary<int, Dictionary<int, int>> dic_CastleUpgradeInfo;
    // Castle index to slot.
    Dictionary<int, Dictionary<int, std::shared_ptr<class_MercenaryList>>> dic_Mercenary;
    Dictionary<int, std::shared_ptr<class_MercenaryRecruitList>> dic_MercenaryRecruit;
    Dictionary<int, Dictionary<int, std::shared_ptr<class_MercenaryList>>> dic_MercenaryReward;
    Dictionary<enum_CastleType, CastleSiege> castleSieges; // how far each kind has come
    Siege_State Base_SiegeState{};                         // of the castle that the clans of this server fight for
    int curCastleIndex = 0;
    uint32_t curCastleUnique = 0;
    int iNowCastleIndex = 0;    // index of the castle whose battle map the player is on
    bool _bCastlePKOff = false; // player-killing is off on the castle battle map
    Dictionary<int, std::shared_ptr<CastleDungeonData>> Dic_CastleDungeonTime;
    // Castle side flag: while set and on a castle map (map type 3), an NPC counts as the own side by its castle-outside
    // mark instead of its own-side mark.
    bool signBoardCheck = false;
    bool bCampTimeRemaining = true;
    uint32_t ui32_ownerGuildUnique = 0; // unique of the clan owning the local castle

    // --- Tax rates
    int itax_Local = 1, itax_NpcShop = 10;
    int itax_Tranning = 1;      // training tax rate, per cent
    int itax_WorldExchange = 1; // world market tax rate, per cent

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
