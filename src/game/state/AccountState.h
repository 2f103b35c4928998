// The account, the character and what it has: its place, money, skills and flat bonuses.
#pragma once

#include "engine/Containers.h"

struct SkillData;

struct AccountState {
    // --- Account and server
    std::string CharJWT;       // the character token that the server gives after character selection
    bool _bAccountSMS = false; // its player has proven a phone
    int myChannel = 0;         // channel number of the chosen server
    int _iCahrCnt = 0;         // number of characters on the chosen server
    int _iAccCahrCnt = 0;      // number of characters of the account
    bool bcharAblilty = false; // the main screen tells what the class is good at
    int _iBoostingServer = 0;  // the kind of server: shops and rewards differ on one of kind 1

    // --- Where the character stands
    int MyMapIndex = 0;
    uint32_t MyPosition = 0; // position of the own character at map load
    int MyMapNum = 0;        // number of the map block the own character stands in
    std::string horseModelName;

    // --- Currencies
    int64_t money = 0; // coins (the in-game money)
    int freeDia = 0;
    int weeklyfreeDia = 0;
    int rubies = 0; // rubies (the paid diamond currency)
    int mileage = 0;
    int petexp = 0; // guardian growth experience points
    int relicEnergy = 0;
    int mapaePiece = 0;
    int skillExp = 0;
    int dangun = 0;

    // --- Experience and skills
    float expPoint = 0;
    Dictionary<int, std::shared_ptr<SkillData>> holdSkill;
    std::string LevelupCharName; // name of the character shown by the level-attain event window
};
