// Castles: the one of this server, and the one that servers fight for; the older sieges, and taxes. Records are none
// until the server has told.
#pragma once

#include "engine/Containers.h"

struct CastleDungeonData;
struct CastleInfoData;
struct CastleRankingPoint;
struct CastleStateTime;
struct class_CastleChallengeInfo;
struct class_CastleInfo;
struct class_MercenaryList;
struct class_MercenaryRecruitList;
struct MercenaryRecord;
struct MercenaryUserData;
struct SinmulBuff_Char;
struct stDeclareInfo;
struct stWorldCastleArmySettingInfo;
struct WorldBossData;
struct WorldCastleStateTime;
struct WorldTeamData;
enum class enum_CastleState : int32_t;
enum class enum_CastleType : int32_t;
enum class Siege_State : int32_t;

// The siege of one kind of castle.
struct CastleSiege {
    enum_CastleState CastleState{-1}; // None
    uint32_t uCastleWarEnd_TimeStamp = 0;
};

struct CastleState {
    // --- The times of both castles
    std::shared_ptr<CastleInfoData> _CastleInfoData, _WorldCastleInfoData;
    std::shared_ptr<CastleStateTime> _CastleStateTime;
    std::shared_ptr<WorldCastleStateTime> _WorldCastleStateTime;
    // Whose times the main screen counts down: ServerCastle, CastleOfServers, or 0 for neither.
    int _iCastleTimeIndex = 0;
    std::string _strDefenceName; // the clan that holds the castle
    List<int> _List_StateAlarm;  // phases that the player has been told of, until the battle ends

    // --- Who attacks the castle of this server, and the taxes of who holds one
    std::shared_ptr<List<stDeclareInfo>> _stDeclareInfo;                     // who has declared to attack it
    std::shared_ptr<CastleInfoData> _MunpaCastleData, _MunpaWorldCastleData; // as their owner's clan sees them
    int _iTariffCastleIndex = 0, _iTariffCostType = 0;                       // the tariff that is being set

    // --- The battle
    int iNowCastleIndex = 0;                    // the castle whose battle map the player is on
    bool _bCastlePKOff = false;                 // he has left it while he fought players: that ends on the next map
    bool _bLoseTeam = false, _bLoseOut = false; // the own server has lost its tower, and he was brought out
    uint32_t _uOriginCastleWarpDelayTime = 0, _uCastleWarpDelayTime = 0; // seconds, and the server time of its end
    Dictionary<int, std::shared_ptr<CastleRankingPoint>> _Dic_CastlePointRanking; // clans by their rank, from 1
    List<int> _iTopHp;                                                            // towers and gates, per cent
    uint32_t _uCastleTopDestroyTime = 0;                                          // when a tower stands again

    // --- The sacred objects of a siege, from 0 on
    Dictionary<int, std::shared_ptr<SinmulBuff_Char>> dic_SinmulBuff; // who holds each, and where he is
    Dictionary<int, bool> dic_SinmulBuff_OnOff;                       // whether the arrow leads there

    // --- Armies of servers
    std::shared_ptr<List<stWorldCastleArmySettingInfo>> _stWorldCastleArmySettingInfo; // by server
    int _iWorldCastleAccessType = 0;                                                   // 0: the own clan raises an army
    int _iServerNum = -1;                                                              // the own team, once it is known
    uint32_t _uArmyChangeTime = 0; // from when on the army's settings can change again
    List<std::shared_ptr<MercenaryUserData>> _List_ArmyAccessData, _List_ArmyTeamData; // who wants to join, and members
    List<std::shared_ptr<MercenaryRecord>> _List_MercenaryRecord;                      // of the player, or of the best

    // --- The battle of servers
    List<std::shared_ptr<WorldTeamData>> _List_WorldTeamData;
    std::shared_ptr<WorldBossData> _WorldBossData;
    float _fAttakAlarmTime = 0; // real time until which nobody is warned again

    // --- Dungeons under castles
    Dictionary<int, std::shared_ptr<CastleDungeonData>> Dic_CastleDungeonTime;
    int _iCastleDungeonIndex = 0, _iCastleDungeonFloor = 0; // where the player was last

    // --- Older sieges
    Dictionary<int, std::shared_ptr<class_CastleInfo>> dic_Castle;
    Dictionary<int, Dictionary<uint32_t, std::shared_ptr<class_CastleChallengeInfo>>> dic_CastleChallenge;
    Dictionary<int, Dictionary<int, int>> dic_CastleUpgradeInfo; // the levels of its people, by the NPC table
    Dictionary<int, std::shared_ptr<class_MercenaryRecruitList>> dic_MercenaryRecruit; // by its KeyOf
    // The army that the player leads or has joined, and who has earned what in it: by castle and place.
    Dictionary<int, Dictionary<int, std::shared_ptr<class_MercenaryList>>> dic_Mercenary, dic_MercenaryReward;
    Dictionary<enum_CastleType, CastleSiege> castleSieges; // how far each kind has come
    Siege_State Base_SiegeState{};                         // of the castle that the clans of this server fight for
    int curCastleIndex = 0;
    uint32_t curCastleUnique = 0;
    bool signBoardCheck = false;        // on its map, sides are those of the siege: SiegeRules::IsOwnSide
    uint32_t ui32_ownerGuildUnique = 0; // the clan that holds the castle
    bool bCampTimeRemaining = true;     // the factions' week goes on; it isn't being counted

    // --- Taxes, per cent: of the market, the stores of NPCs, training, and the market of all servers
    int itax_Local = 1, itax_NpcShop = 10, itax_Tranning = 1, itax_WorldExchange = 1;
};
