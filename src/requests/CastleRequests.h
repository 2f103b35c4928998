// The player's requests about castles: sieges, armies, taxes, and factions.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

enum class CP_DISPOSITION_CHANGE_enum_Type : int32_t;
enum class PCPartisan_2914K : int32_t;

class CastleRequests {
public:
    // --- The castles of the newer window: iCastleIndex is HomeCastle or CastleOfServers (CastleNumbers.h)
    void SendCastleInfo(int iCastleIndex);
    void SendCastleDeclareUI(int iCastleIndex); // asks how often the clan can still pay for its declaration
    void SendCastleDeclareList(int iCastleIndex, int iUiType); // iUiType: a DeclareList
    // iDeclareCost: the coins that the clan pays. iType: a CastleDeclaration.
    void SendCastleDeclare(int iCastleIndex, int iDeclareCost, int iType);
    // iType: a BattleMove. iWarpIndex: for BattleMove::ToTower, the place, counted from 1.
    void SendCastleBattleMap(int iCastleIndex, int iType, int iWarpIndex = 0);
    void SendMunpaCastleInfo(); // for the owner's clan: asks for the money and taxes of the server's castle
    // Sets a tax. iType: a TariffMoney; iValue: in percent. False when it isn't sent, as while an answer is missing.
    bool SendMunpaSettingCastleTariff(int iCastleIndex, int iType, int iValue);
    // iType: who gets the taxes, such as CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION::ToMaster.
    void SendMunpaCastleTariffDistribution(int iCastleIndex, int iType);
    void SendMunpaWorldCastleInfo();      // like SendMunpaCastleInfo, for the castle of servers
    void SendWorldCastleNpcHpBroadcast(); // asks how much life the towers there have left

    // --- Armies of servers
    void SendWorldCastleArmySet(); // asks for the conditions of the player's army
    // Changes them. iReward: the volunteers' part, in percent; iPower: the combat power that a volunteer needs at
    // least; iJoinType: an ArmyJoining.
    void SendWorldCastleArmySetChange(int iReward, int iPower, int iJoinType);
    void SendWorldCastleArmyListJoint(int iType);                  // an ArmyApplication
    void SendWorldCastleMasterProcess(int iType, int iCharUnique); // an ArmyDecision; the volunteer, or 0 for all
    void SendWorldCastleUserList();                                // asks who fights in the player's army
    void SendWorldCastleUserHistory(); // asks for the battles in which the player has fought
    void SendWorldCastleUserRank();    // asks for the best volunteers

    // --- Dungeons under castles
    void SendCastleDungeonStart(int iDungeonIndex);
    // iType: CP_MUNPA_CASTLE_RAID_DUNGEON_ENTER::Enters or Leaves
    void SendCastleDungeonEnter(int iDungeonIndex, int iDungeonFloor, int iType);
    void SendCastleDungeonInfo(int iDungeonIndex);

    // --- Older sieges, whose castles have other numbers (CastleNumbers.h)
    void GetCastleInfo();
    void GetCastleInfo_Declare(int iCastleIndex);
    // Without a lock the player can go on meanwhile, as for what he hasn't asked for himself.
    void GetCastleChallengeInfo(int castleID, bool locks = true);
    // Sends a CastleAction with its values. Don't call this, but the function in CastleOrders.h that has the action's
    // name.
    void CastleProcess_2914kM(int iType, int iCastleIndex, int64_t iValue_1, int iValue_2, uint32_t iValue_3);
    void GetCastleUpgradeInfo(int castleID);
    void GetMercenaryList(int castleID);
    void GetMercenaryRecruitList(bool locks = true); // see GetCastleChallengeInfo
    void GetMercenaryRequestList(int castleID);
    void GetMercenaryRewardList(int castleID);
    void Request_CastleWorldMapInfo();
    void Request_CastleWorldMapInfo_Pos(int i32Unique); // asks where sacred object 0 to 3 is
    void Request_Castle_Enter();
    void Request_CastleBossInfo();

    // --- Taxes
    void Tax(); // asks which taxes the player has to pay
    // Asks what the taxes have brought to the owner of the castle. While there are no sieges, the answer opens a
    // message about the next one, whoever has asked.
    void Castle_Tax_UI();

    // --- The contest of the clans of several servers
    void SetWorldBangPaInfo();               // asks for the state of the contest
    void ClickRanking_WorldBangPa(int type); // CP_WORLDBANGPA_RANKING::ThisTime or LastTime
    void ClickEnter_WorldBangPa();
    void ClickOut_WorldBangPa();

    // --- Factions
    void RequestMyCampInfo(int iType);                         // CP_CAMP_LAST_INFO::Anew or Again
    void RequestCamp(int iType, const std::string& strNotice); // sets the faction's notice; iType: CP_CAMP::Notice
    void RequestCampRankList(int iType);                       // a CampRankType
    // Asks whether the player may choose a faction again.
    void ReQuest_Select_Partisan_CoolCheck(uint32_t ui32FieldUnique);
    void ReQuest_Select_Partisan(uint32_t ui32FieldUnique, PCPartisan_2914K eWantNewPCPartisan_2914K);

private:
    void AskDisposition(uint32_t npcUnique, CP_DISPOSITION_CHANGE_enum_Type type);
};
