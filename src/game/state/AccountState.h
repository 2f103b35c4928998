// The account, the character and what it has: its place, money, skills and flat bonuses.
#pragma once

#include "engine/Containers.h"

struct Buff_PKGrade_MYRemainTime;
struct SkillData;
enum class enum_PVP : int32_t;

struct AccountState {
    // --- Account and server
    std::string CharJWT;       // the character token that the server gives after character selection
    int myChannel = 0;         // channel number of the chosen server
    int _iCahrCnt = 0;         // number of characters on the chosen server
    int _iAccCahrCnt = 0;      // number of characters of the account
    bool _bAccountSMS = false; // the phone is verified
    bool bcharAblilty = false; // the character-ability bonus is on

    // --- Where the character stands
    int MyMapIndex = 0;
    uint32_t MyPosition = 0; // position of the own character at map load
    int MyMapNum = 0;        // number of the map block the own character stands in
    enum_PVP CurMapInfo{};   // zone kind of the current position (safe, normal, danger, dispute)
    std::string horseModelName;

    // --- Currencies
    int64_t money = 0, &Money = money; // coins (the in-game money)
    int freeDia = 0, &FreeDia = freeDia;
    int weeklyfreeDia = 0;
    int rubies = 0, &Rubies = rubies; // rubies (the paid diamond currency)
    int mileage = 0, &Mileage = mileage;
    int petexp = 0; // guardian growth experience points
    int relicEnergy = 0, &RelicEnergy = relicEnergy;
    int mapaePiece = 0;
    int skillExp = 0, &SkillExp = skillExp;
    int dangun = 0, &Dangun = dangun;

    // --- Player-kill state
    // Seconds left of the player-kill limit.
    uint32_t tendency_remaintime = 0, &Tendency_RemainTime = tendency_remaintime;
    std::shared_ptr<Buff_PKGrade_MYRemainTime> Buff_PKGrade_MYRemainTime_;

    // --- Experience and skills
    float expPoint = 0, &ExpPoint = expPoint;
    Dictionary<int, std::shared_ptr<SkillData>> holdSkill;
    int activeSkillLevelAddedByItem = 0, passiveSkillLevelAddedByItem = 0;
    std::string LevelupCharName; // name of the character shown by the level-attain event window

    // --- Flat stat bonuses
    int AddmaxHp = 0, AddmaxMp = 0;
    int phPower = 0;    // physical (near) attack bonus
    int phAPower = 0;   // physical (far) attack bonus
    int phDePower = 0;  // physical (near) defence bonus
    int phADePower = 0; // physical (far) defence bonus
    int maPower = 0;    // magic attack bonus
    int maDePower = 0;  // magic defence bonus
    int attSpeed = 0, evasionRate = 0;
    int attSucRate = 0; // hit rate bonus
    int intellect = 0, iincreaseDamage_Per = 0, idecreaseDamage_Per = 0, iincreaseHpRecovery_Per = 0,
        iincreaseMpRecovery_Per = 0, idecreaseConsumMp_Per = 0;
    int iincreaseDamage = 0, idecreaseDamage = 0, iincreaseHpRecovery = 0, iincreaseMpRecovery = 0;
    int idecreaseConsumMp = 0, &DecreaseConsumMp = idecreaseConsumMp;
    int idecreaseConsumDangun = 0, iincreaseGetCoin = 0, iincreaseGetExp = 0, idecreaseWarpCost = 0,
        iincreaseInvenWhight = 0, ibrave = 0;
    int iquickness = 0;
    int isimPower = 0; // mind-power bonus
    int ibright = 0, icharm = 0;
    int iphDefIgnore_Per = 0;  // physical (near) defence ignored, per cent
    int iphADefIgnore_Per = 0; // physical (far) defence ignored, per cent
    int imaDefIgnore_Per = 0;
};
