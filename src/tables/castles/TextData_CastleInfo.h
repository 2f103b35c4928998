// The castles as the older windows need them. They are made from TextData_CastleInfo_New, and fields for which that
// table has no values stay empty. The source file is CastleTables.cpp.
#pragma once

#include "engine/Containers.h"

class TextData_CastleInfo_New;

class _TextData_CastleInfo {
public:
    // The NPCs that defend a castle, in the order in which the server sends their levels. Only the castle of servers
    // has the last five, and it has no guardian tower.
    enum Defender : int {
        Gate = 4001,
        GuardianTower,
        EscortWarrior,
        Swordsman,
        Archer,
        EastTower,
        WestTower,
        SouthTower,
        RedEar,
        BlueEar
    };
    static constexpr int HighestDefender = 10; // the level to which each can be raised

    int iCastle_Index = 0; // OlderCastle::Main, OlderCastle::OfServers or a strong point
    std::string strCastle_Name, strCastle_Icon;
    int iCastle_TaxRate_Max = 0, iCastle_TaxRate_MaxTribute = 0; // the highest taxes and tribute, in percent
    int iCastle_Type = 0;                                        // HomeCastle or CastleOfServers; 0: a strong point
    int iCastle_WarMapID = 0;                                    // the map on which the battle takes place
    int iCastle_WarpCost = 0;                                    // always 0: the way there is free
    int iCastle_NPCID_Gate = 0, iCastle_NPCID_GuardianTower_Def = 0, iCastle_NPCID_EscortWarrior = 0,
        iCastle_NPCID_Gatekeeper_SwordsMan = 0, iCastle_NPCID_Gatekeeper_Archer = 0;
    // The towers of the castle of servers.
    List<int> iCastle_NPCID_WorldGuardianTower_Def1, iCastle_NPCID_WorldGuardianTower_Def2,
        iCastle_NPCID_WorldGuardianTower_Def3;
    int iCastle_NPCID_RedEar = 0, iCastle_NPCID_BlueEar = 0;
    int iCastle_NPCID_GuardianTower_Att = 0; // always 0: attackers have no tower
    // The rewards for 0, 1, 2 and 3 or more defences in a row: gold and coins.
    List<int> iCastle_DefSucReward_Dia, iCastle_DefSucReward_Coin;
};

class TextData_CastleInfo {
public:
    static constexpr int DefenceGold = 3000, DefenceCoins = 10'000'000; // the reward for each defence

    void Take(const TextData_CastleInfo_New& castles); // makes the rows of the castles from that table
    bool ReadStrongPoints(std::string_view text);      // adds the strong points, which only the older windows show

    Dictionary<int, _TextData_CastleInfo*> m_dicTextData_CastleInfo;
};
