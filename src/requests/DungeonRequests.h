// What the player asks about dungeons.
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
    int iTempCount = 0; // the dungeon's floor that was asked for

    // --- The dungeon of a party
    void SendPartyDungeon(int _Type, int _DungeonIndex); // a DungeonCall
    void PartyDungeon_Setting(int dIndex, int difficulty);
    void PartyDungeon_Start();
    void PartyDungeon_Cancle();
    void SendPartyDungeonConfirm(int answer); // whether the player comes along: a ReadyAnswer
    void PartyDungeon_Reward(int count);
    void PartyDungeon_Out(); // leaves it
    void PartyDungeonResurrcetion();
    bool bDungeonReady = false; // waits for the start of a party dungeon

    // --- The tower
    void SetTowerInfo();                    // asks how far the player has come
    void TowerEnter(int iFloor, int iType); // a TowerAction
    void ClickSkip(int iFloor, int iCount);
    bool RequestInfo = true; // the answer also selects the present floor

    // --- Areas of bosses
    void BossArea_Request_UserState();
    void BossArea_Request_GroupData(int i32GroupIndex);
    void BossArea_Request_BuyTicket();
    void BossArea_Request_Enter(int i32GroupIndex);
    void BossArea_Request_Out();
    // Answers requests of the boss area in the server's place while the client's own test is on.
    std::function<void(enum_BossAreaType)> BossArea_ClientTest;

    // --- The forsaken land
    void SendForsakenLand_Ranking(int iType); // a LandRanking
    void SendForsakenLand_Result();           // for who has come out of it: his own, and who is best
    void SendForsakenLand_Move_Floor(int iMoveFloor);

    // --- Others
    void BossRaid_Enter(int index, int stair);
    void BossRaid_Exit();
    void BossRaidInfo();
    void SendWaveDungeonCardSelect(int iCardIndex);
    void SendDPSDungeonStart();
    void SendDPSDungeonReward(int iType, int index, int iReceiveType); // a DamageReward, its row, a DamageClaim
    void SendWorldHuntCostInfo(); // how many tokens the player has, and has earned today
    void SendRefreshAnarchyRank();
};
