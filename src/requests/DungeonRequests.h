// The player's requests about dungeons.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

enum class enum_BossAreaType : int32_t;

class DungeonRequests {
public:
    // In all kinds of dungeons, floors and difficulties are counted from 1.
    //
    // Most answers don't say which dungeon they are for, so requests to enter one note it here. The current dungeon,
    // GameMain::dungeonCurID, stays what it is until the server lets the player in; its answer then calls EnterAsked.
    void NoteAsked(int dungeon, int floor);
    void EnterAsked();
    int iTempID = 0, iTempCount = 0; // the dungeon that was noted last, and its floor (not a count)

    // --- Dungeons with a limited time, and the daily one
    void GetDungeonInfo(); // asks how much time or how many entries the player has left
    void DungeonStart(int did, int floor);
    void DungeonOut();
    void Daily_Dungeon_Info(); // asks how often the player can still enter today
    void Daily_Dungeon_Start(int DungeonIndex, int iDungeonFloor);
    void Daily_Dungeon_NPC_Click(int iFieldUnique); // speaks to somebody there
    void Daily_Dungeon_Out();
    void Daily_Dungeon_Reward();

    // --- The dungeon of a party
    void SendPartyDungeon(int _Type, int _DungeonIndex);   // on the older screen; _Type: a DungeonCall
    void PartyDungeon_Setting(int dIndex, int difficulty); // the leader chooses a dungeon, and calls the party
    void PartyDungeon_Start();                             // the leader goes there with all who are ready
    void PartyDungeon_Cancle();
    // Whether the player comes along to the dungeon that the leader has chosen. answer: a ReadyAnswer
    void SendPartyDungeonConfirm(int dungeon, int difficulty, int answer);
    void PartyDungeon_Reward(int count); // takes the reward, so many times at once; 0 after a defeat
    void PartyDungeon_Out();             // leaves the dungeon
    void PartyDungeonResurrcetion();     // brings the player back to life in the dungeon
    bool bDungeonReady = false;          // the player comes along, and waits for the leader to start

    // --- The tower
    void SetTowerInfo();                    // asks how far the player has come in the tower
    void TowerEnter(int iFloor, int iType); // a TowerAction
    void ClickSkip(int iFloor, int iCount); // takes the reward of a won floor without a fight, so many times
    // Whether the window then selects the floor that comes next. After a skip, the chosen floor stays.
    bool RequestInfo = true;

    // --- Areas of bosses
    void BossArea_Request_UserState();                  // asks whether the player has a ticket, and when he can enter
    void BossArea_Request_GroupData(int i32GroupIndex); // asks which bosses of this area are there
    void BossArea_Request_BuyTicket();
    void BossArea_Request_Enter(int i32GroupIndex);
    void BossArea_Request_Out();
    // Set while the client's own test is on: answers requests about boss areas in the server's place.
    std::function<void(enum_BossAreaType)> BossArea_ClientTest;

    // --- The forsaken land
    void SendForsakenLand_Ranking(int iType); // a LandRanking
    void SendForsakenLand_Result();           // after leaving: asks for the player's result and the best players
    void SendForsakenLand_Move_Floor(int iMoveFloor);
    int iChangeFloorValue = 0; // the floor that was asked for last, from 0; a refusal doesn't name it

    // --- Others
    void BossRaid_Enter(int index, int stair);
    void BossRaid_Exit();
    void BossRaidInfo(); // asks how often the player can still enter today
    void SendWaveDungeonCardSelect(int iCardIndex);
    void SendDPSDungeonStart();
    // Claims rewards of the damage contest. iType: a DamageReward; iReceiveType: a DamageClaim; index: for
    // DamageClaim::One, the row of the reward.
    void SendDPSDungeonReward(int iType, int index, int iReceiveType);
    void SendWorldHuntCostInfo(); // asks how many tokens the player has, and how many he has earned today
    void SendRefreshAnarchyRank();
};
