// The account, the character and what it has: its place, money, skills and flat bonuses.
#pragma once

#include "engine/Containers.h"

struct SkillData;

struct AccountState {
    // --- Account and server
    std::string CharJWT;       // the character token that the server gives after character selection
    bool _bAccountSMS = false; // its player has proven a phone
    int myChannel = 0;         // channel number of the chosen server
    int _iCahrCnt = 0;         // characters of the account on the chosen server
    int _iAccCahrCnt = 0;      // and on all
    bool bcharAblilty = false; // the main screen tells what the class is good at
    int _iBoostingServer = 0;  // the kind of server: shops and rewards differ on one of kind 1

    // --- Where the character stands
    int MyMapIndex = 0;
    uint32_t MyPosition = 0; // where it came into the map, as PackedValues::CombineXY
    int MyMapNum = 0;        // the part of the map in which it stands (MapInfo::InnerMapInfo_)
    std::string horseModelName;

    // --- Currencies
    int64_t money = 0;                  // coins
    int freeDia = 0, weeklyfreeDia = 0; // earned diamonds, and those of this week
    int rubies = 0;                     // bought diamonds
    int mileage = 0;
    int petexp = 0; // that guardians grow with
    int relicEnergy = 0;
    int mapaePiece = 0;
    int skillExp = 0;
    int dangun = 0; // blessings, which the cave for training takes

    // --- Experience and skills
    float expPoint = 0;
    Dictionary<int, std::shared_ptr<SkillData>> holdSkill;
    std::string LevelupCharName; // whose level counts in the event of levels
};
