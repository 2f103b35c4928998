// The account and the own character: its map, money, skills and experience.
#pragma once

#include "engine/Containers.h"

struct SkillData;

struct AccountState {
    // --- Account and server
    std::string CharJWT;       // the character token that the server gives after character selection
    bool _bAccountSMS = false; // the player has proven his phone number
    int myChannel = 0;         // channel number of the chosen server
    int _iCahrCnt = 0;         // characters of the account on the chosen server
    int _iAccCahrCnt = 0;      // the same for all servers
    bool bcharAblilty = false; // the main screen shows the special ability of the player's class
    int _iBoostingServer = 0;  // 1: a boosting server for new players, with other goods and rewards; 0: a usual one

    // --- Where the character stands
    int MyMapIndex = 0;
    uint32_t MyPosition = 0;    // where the character has entered the map, packed with PackedValues::CombineXY
    int MyMapNum = 0;           // the part of the map in which it stands (MapInfo::InnerMapInfo_)
    std::string horseModelName; // the model of his mount

    // --- Currencies
    int64_t money = 0;                  // coins
    int freeDia = 0, weeklyfreeDia = 0; // diamonds that were earned, in all and this week
    int rubies = 0;                     // diamonds that were bought
    int mileage = 0;
    int petexp = 0; // experience that guardians grow with
    int relicEnergy = 0;
    int mapaePiece = 0;
    int skillExp = 0;
    int dangun = 0; // blessings, which pay for the training cave

    // --- Experience and skills
    float expPoint = 0; // not used: the experience is Stat::_expPoint
    Dictionary<int, std::shared_ptr<SkillData>> holdSkill;
    std::string LevelupCharName; // the character whose level counts in the level event
};
