// Both castles: the one of this server, and the one that several servers fight for. Also the older sieges, and taxes.
// Pointers are null until the server has sent the data.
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

// What all members of an army get together.
struct ArmyPay {
    int Bounty_Dia = 0, Bounty_Coin = 0;
    int Reward = 0; // after the battle: not 0 while the player can take his part
};

struct CastleState {
    // The player leads no army of this castle and is in none, or no longer.
    void ForgetArmy(int castle);

    // --- The times of both castles. Up to the older sieges, castles have their numbers in the newer window: HomeCastle
    // and CastleOfServers
    std::shared_ptr<CastleInfoData> _CastleInfoData, _WorldCastleInfoData;
    std::shared_ptr<CastleStateTime> _CastleStateTime;
    std::shared_ptr<WorldCastleStateTime> _WorldCastleStateTime;
    int _iCastleTimeIndex = 0;   // HomeCastle or CastleOfServers: whose times the main screen counts down; 0: neither
    std::string _strDefenceName; // the clan that holds this server's castle
    // The phases of battles that the player was already told about: the castle and the phase.
    List<std::pair<int, int>> _List_StateAlarm;

    // --- Clans that attack this server's castle, and the taxes of its owner
    std::shared_ptr<List<stDeclareInfo>> _stDeclareInfo; // who has declared to attack it
    // The same castles with the figures that only the owner's clan gets.
    std::shared_ptr<CastleInfoData> _MunpaCastleData, _MunpaWorldCastleData;
    // Whose tax rate the player is just changing: the castle, and the money, a value of TariffMoney.
    int _iTariffCastleIndex = 0, _iTariffCostType = 0;

    // --- The battle
    // HomeCastle or CastleOfServers, in whose battle the player is. 0 elsewhere, also in a siege of the older windows,
    // which has the same map: SiegeRules::IsInOtherBattle tells them apart by this.
    int iNowCastleIndex = 0;
    // He has left the battle map in the middle of a fight with players; the next map ends that fight.
    bool _bCastlePKOff = false;
    // The tower of the own server has fallen, and the player was brought out of the battle.
    bool _bLoseTeam = false, _bLoseOut = false;
    // The waiting time for warps on the battle map in seconds, and its end in server time.
    uint32_t _uOriginCastleWarpDelayTime = 0, _uCastleWarpDelayTime = 0;
    Dictionary<int, std::shared_ptr<CastleRankingPoint>> _Dic_CastlePointRanking; // clans by their rank, from 1
    List<int> _iTopHp;                   // life of the towers and the beast, in hundredths of a percent
    uint32_t _uCastleTopDestroyTime = 0; // server time when a destroyed tower is rebuilt

    // --- The sacred objects of a siege, by their place in SiegeRules::ListedObjects
    Dictionary<int, std::shared_ptr<SinmulBuff_Char>> dic_SinmulBuff; // who holds each object, and where he is
    Dictionary<int, bool> dic_SinmulBuff_OnOff;                       // whether the direction arrow leads to it

    // --- Armies of servers
    // The settings of each server's army.
    std::shared_ptr<List<stWorldCastleArmySettingInfo>> _stWorldCastleArmySettingInfo;
    int _iWorldCastleAccessType = 0; // what the player has to do with the armies: an ArmyStanding
    int _iServerNum = -1;            // the own server's place in _List_WorldTeamData; -1 until it's known
    uint32_t _uArmyChangeTime = 0;   // server time from which the army's settings can be changed again
    // Players who want to join, and members.
    List<std::shared_ptr<MercenaryUserData>> _List_ArmyAccessData, _List_ArmyTeamData;
    // Records of past battles: of the player himself, and of the best players.
    List<std::shared_ptr<MercenaryRecord>> _List_MercenaryRecord, bestMercenaries;

    // --- The battle of servers
    List<std::shared_ptr<WorldTeamData>> _List_WorldTeamData;
    std::shared_ptr<WorldBossData> _WorldBossData;
    float _fAttakAlarmTime = 0; // real time until which the attack warning isn't repeated

    // --- Dungeons under castles
    Dictionary<int, std::shared_ptr<CastleDungeonData>> Dic_CastleDungeonTime;
    int _iCastleDungeonIndex = 0, _iCastleDungeonFloor = 0; // the castle dungeon that the player was in last

    // --- Older sieges. Castles have their numbers in the older windows, see OlderCastle
    Dictionary<int, std::shared_ptr<class_CastleInfo>> dic_Castle;
    Dictionary<int, Dictionary<uint32_t, std::shared_ptr<class_CastleChallengeInfo>>> dic_CastleChallenge;
    // By castle: the level of each kind of soldier, by the NPC table.
    Dictionary<int, Dictionary<int, int>> dic_CastleUpgradeInfo;
    // The keys are those of class_MercenaryRecruitList::KeyOf.
    Dictionary<int, std::shared_ptr<class_MercenaryRecruitList>> dic_MercenaryRecruit;
    // The members of the army that the player leads or has joined, and their rewards: by castle, then by place.
    Dictionary<int, Dictionary<int, std::shared_ptr<class_MercenaryList>>> dic_Mercenary, dic_MercenaryReward;
    Dictionary<int, ArmyPay> payOfArmy, payOfBattle;       // by castle; each comes with one of these lists
    Dictionary<enum_CastleType, CastleSiege> castleSieges; // the state of the siege for each kind of castle
    Siege_State Base_SiegeState{}; // the siege for the castle that the clans of this server fight for
    int curCastleIndex = 0;        // the OlderCastle that the siege's windows are about
    uint32_t curCastleUnique = 0;  // the clan that is selected among those that can help in the siege
    bool signBoardCheck = false; // true: names on the castle's map show the sides of the siege (Clickable::IsOnOwnSide)
    uint32_t ui32_ownerGuildUnique = 0; // the clan that holds the castle curCastleIndex

    // --- Factions
    std::optional<uint32_t> campWeekEnds; // the end of their week in server time; empty until the server has told it

    // --- Taxes in per cent: market of this server, NPC shops, training, market of all servers
    int itax_Local = 1, itax_NpcShop = 10, itax_Tranning = 1, itax_WorldExchange = 1;
};
