// Opens windows about dungeons, raids, towers and castles: descriptions, rankings, messages and results.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/dialogs/RewardThings.h"

enum class CastleMsg_ImgType : int32_t;
enum class DungeonUITab : int32_t;

class DungeonDialogs {
public:
    // --- Before a dungeon is entered: what it is, floor by floor. Each kind has a window of its own, or none
    void Confirm_DungeonInfo(int iDungeonID, int iDungeonDifficulty = 0, int iCastleIndex = 0);
    void Confirm_CastleDungeonInfo(int iDungeonID, DungeonUITab tab, int iDifficulty, int iCastleIndex);
    void Confirm_BossRaidInfo(int iDungeonIndex, int iDifficulty);
    void Confirm_MunpaRaidInfo(int iRaidID);
    void Confirm_DropItem(int iDropListID); // what a dungeon or a monster may drop
    void Confirm_DropItemMunpaRaid(int iDungeonID);
    void Confirm_DropItemCooperate(int iDungeonID);
    void ConfirmWin_ReadyMessage(Dele_UICon_Confirm_ReadyMessage dele, const std::string& charName, int dIndex,
                                 int difficulty); // asks whether the player is ready for a party dungeon

    // --- During a dungeon
    void Confirm_WaveDungeonCardList(const List<int>& index); // cards to choose from, by their rows in the table
    // The bar with the boss's life. fHp: in per cent.
    void Confirm_BossHPUICon(const std::string& strBossName, float fHp, uint32_t uFieldUnique);

    // --- How it ended. A result of 0 is a victory
    void Confirm_DailyClearCheck(int iResult, const RewardThings& things);
    void Confirm_PartyDungeonClearCheck(int iResult, const RewardThings& things);
    void Confirm_PartyDungeonResultCount(); // asks how many rewards the player buys with tickets
    void Confirm_InfityTower_Result(int iResult, const RewardThings& things = {}, int64_t iEXP = 0);
    void Confirm_ForsakenLandRewardInfo(int iMemberRank, int64_t lMemberScore,
                                        const std::string& strMemberRank_1st_UserName,
                                        const std::string& strServerRank_1st_ServerName,
                                        const std::string& strBossKill_1st_ServerName);

    // --- Rankings
    void Confirm_DPSDungeonRankList();
    void Confirm_WaveDungeonRankingList();
    void Confirm_ForsakenLandRankingInfo(int iUnionDungeonRankingType); // a LandRanking
    void Confirm_CastleRankingInfo();

    // --- What the master of a clan decides on castles
    void Confirm_CastleProclamation(int iCastleIndex, int iCurrentCount); // declares a siege, up to iCurrentCount times
    void Confirm_CastleTariff(int iCastleIndex);
    // Sets up the clan's army. Its present terms: the members' share of the taxes in per cent, their least power, and
    // the place of the box that says who may join.
    void ConfirmWin_Mercenary(int iTariff, int iPower, int iAccess);

    // --- Messages across the screen
    // About a siege; see UICon_Confirm_CastleMsg.
    void Confirm_CastleMsg(const std::string& strMsg, bool canRepeatAtOnce, CastleMsg_EffType _Type,
                           CastleMsg_ImgType _MsgType);
    // For any news, not only of bosses. The player finds it in his list of notices again.
    void Confirm_BossAppearMsg(const std::string& strMsg, CastleMsg_EffType _Type = CastleMsg_EffType::None);
    void Confirm_RoundMsg(const std::string& strMsg); // the same
    void Confirm_CastleEndMsg(CastleMsg_EffType end, const std::string& strMsg);

    // --- A party dungeon is won: its players are warped out soon, and messages count the seconds
    void StageClearAlarmRepeat();
    void StageClearAlarm(); // shows the next message; called each second

    int remainSecond = 0; // the number in the next message; 0 without a countdown
};
