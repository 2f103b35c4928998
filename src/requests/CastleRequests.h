// The player's requests about castles: sieges, armies, taxes, and factions.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

enum class CP_DISPOSITION_CHANGE_enum_Type : int32_t;
enum class PCPartisan_2914K : int32_t;

class CastleRequests {
public:
    // --- The server's castle, and the castle of servers
    void SendCastleInfo(int iCastleIndex);
    void SendCastleDeclareUI(int iCastleIndex);
    void SendCastleDeclareList(int iCastleIndex, int iUiType);                 // a DeclareList
    void SendCastleDeclare(int iCastleIndex, int iDeclareCost, int iType);     // a CastleDeclaration
    void SendCastleBattleMap(int iCastleIndex, int iType, int iWarpIndex = 0); // a BattleMove
    void SendMunpaCastleInfo();
    bool SendMunpaSettingCastleTariff(int iCastleIndex, int iType, int iValue); // iType: a TariffMoney
    // iType: who gets the taxes, such as CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION::ToMaster.
    void SendMunpaCastleTariffDistribution(int iCastleIndex, int iType);
    void SendMunpaWorldCastleInfo();
    void SendWorldCastleNpcHpBroadcast();

    // --- Armies of servers
    void SendWorldCastleArmySet();
    void SendWorldCastleArmySetChange(int iReward, int iPower, int iJoinType); // an ArmyJoining
    void SendWorldCastleArmyListJoint(int iType);                              // an ArmyApplication
    void SendWorldCastleMasterProcess(int iType, int iCharUnique);             // an ArmyDecision
    void SendWorldCastleUserList();
    void SendWorldCastleUserHistory();
    void SendWorldCastleUserRank();

    // --- Dungeons under castles
    void SendCastleDungeonStart(int iDungeonIndex);
    // iType: CP_MUNPA_CASTLE_RAID_DUNGEON_ENTER::Enters or Leaves
    void SendCastleDungeonEnter(int iDungeonIndex, int iDungeonFloor, int iType);
    void SendCastleDungeonInfo(int iDungeonIndex);

    // --- Older sieges
    void GetCastleInfo();
    void GetCastleInfo_Declare(int iCastleIndex);
    void GetCastleChallengeInfo(int castleID);
    // Sends a CastleAction with its values. Don't call this, but the function in CastleOrders.h that has the action's
    // name.
    void CastleProcess_2914kM(int iType, int iCastleIndex, int64_t iValue_1, int iValue_2, uint32_t iValue_3);
    void GetCastleUpgradeInfo(int castleID);
    void GetMercenaryList(int castleID);
    void GetMercenaryRecruitList();
    void GetMercenaryRequestList(int castleID);
    void GetMercenaryRewardList(int castleID);
    void Request_CastleWorldMapInfo();
    void Request_CastleWorldMapInfo_Pos(int i32Unique);
    void Request_Castle_Enter();
    void Request_CastleBossInfo();

    // --- Taxes
    void Tax();
    void Castle_Tax_UI();

    // --- The contest of the clans of several servers
    void SetWorldBangPaInfo();               // asks for the state of the contest
    void ClickRanking_WorldBangPa(int type); // CP_WORLDBANGPA_RANKING::ThisTime or LastTime
    void ClickEnter_WorldBangPa();
    void ClickOut_WorldBangPa();

    // --- Factions
    void RequestMyCampInfo(int iType);                         // CP_CAMP_LAST_INFO::Anew or Again
    void RequestCamp(int iType, const std::string& strNotice); // CP_CAMP::Notice
    void RequestCampRankList(int iType);                       // a CampRankType
    // Asks whether the player may choose a faction again.
    void ReQuest_Select_Partisan_CoolCheck(uint32_t ui32FieldUnique);
    void ReQuest_Select_Partisan(uint32_t ui32FieldUnique, PCPartisan_2914K eWantNewPCPartisan_2914K);

private:
    void AskDisposition(uint32_t npcUnique, CP_DISPOSITION_CHANGE_enum_Type type);
};
