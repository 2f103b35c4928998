// The player's requests about dungeons.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

enum class enum_BossAreaType : int32_t;

class DungeonRequests {
public:
    // --- Dungeons with a limited time, and the daily one
    void GetDungeonInfo();
    void DungeonStart(int did, int floor);
    void DungeonOut();
    void Daily_Dungeon_Info();
    void Daily_Dungeon_Start(int DungeonIndex, int iDungeonFloor);
    void Daily_Dungeon_NPC_Click(int iFieldUnique);
    void Daily_Dungeon_Out();
    void Daily_Dungeon_Reward();
    int iTempID = 0, iTempCount = 0; // the dungeon and the floor that DungeonStart has last asked for

    // --- The dungeon of a party
    void SendPartyDungeon(int _Type, int _DungeonIndex); // a DungeonCall
    void PartyDungeon_Setting(int dIndex, int difficulty);
    void PartyDungeon_Start();
    void PartyDungeon_Cancle();
    void SendPartyDungeonConfirm(int answer); // whether the player comes along: a ReadyAnswer
    void PartyDungeon_Reward(int count);
    void PartyDungeon_Out(); // leaves the dungeon
    void PartyDungeonResurrcetion();
    bool bDungeonReady = false; // the player comes along, and waits for the leader to start

    // --- The tower
    void SetTowerInfo();                    // asks how far the player has come in the tower
    void TowerEnter(int iFloor, int iType); // a TowerAction
    void ClickSkip(int iFloor, int iCount);
    bool RequestInfo = true; // true: the answer also selects the player's present floor

    // --- Areas of bosses
    void BossArea_Request_UserState();
    void BossArea_Request_GroupData(int i32GroupIndex);
    void BossArea_Request_BuyTicket();
    void BossArea_Request_Enter(int i32GroupIndex);
    void BossArea_Request_Out();
    // Set while the client's own test is on: answers requests about boss areas in the server's place.
    std::function<void(enum_BossAreaType)> BossArea_ClientTest;

    // --- The forsaken land
    void SendForsakenLand_Ranking(int iType); // a LandRanking
    void SendForsakenLand_Result();           // after leaving: asks for the player's result and the best players
    void SendForsakenLand_Move_Floor(int iMoveFloor);

    // --- Others
    void BossRaid_Enter(int index, int stair);
    void BossRaid_Exit();
    void BossRaidInfo();
    void SendWaveDungeonCardSelect(int iCardIndex);
    void SendDPSDungeonStart();
    // A DamageReward, the row of the reward, and a DamageClaim.
    void SendDPSDungeonReward(int iType, int index, int iReceiveType);
    void SendWorldHuntCostInfo(); // asks how many tokens the player has, and how many he has earned today
    void SendRefreshAnarchyRank();
};
