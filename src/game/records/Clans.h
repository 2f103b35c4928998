// Clans, castles and mercenaries.
#pragma once

#include "engine/Standard.h"
#include "protocol/Structures.h"

struct MunpaData_Simple {
    int iType = 0; // for proposals of an alliance: 0 sent by the own clan, 1 received; other values: under way
    bool IsReceived() const { return iType == 1; }
    uint32_t munpaUnique = 0;
    std::string name, masterName;
    stMunpaSymbolInfo markIDX;
};

struct class_MunpaSimpleInfo {
    uint32_t uMUnique = 0;
    std::string strName, strMasterName;
    int iMarkIDX = 0;
};

// The side whose army a player has joined.
namespace ArmySide {
enum : int { Nobody, Owner, Challenger };
}

struct class_CastleInfo {
    int iCastleID = 0, iDefenseSucCnt = 0;
    int iTaxRate = 0, iTaxRate_Tribute = 0, iTaxRate_Training = 0;
    int iDistributableTax_Dia = 0, iAccumTax_Dia = 0, iDistributableTax_Coin = 0, iAccumTax_Coin = 0;
    int iMyMercenary = ArmySide::Nobody;
    class_MunpaSimpleInfo m_MunpaSimpleInfo; // the clan that owns the castle
    class_MunpaSimpleInfo m_MunpaSimpleInfo_Challenge;
    // The real time until which this data counts as fresh.
    float fChallengeDataCheckTime = 0, fMercenaryDataCheckTime = 0;
};

struct class_CastleChallengeInfo {
    int iRank = 0;
    class_MunpaSimpleInfo m_MunpaSimpleInfo;
    int iMunpaMemberCnt = 0, iMunpaExp = 0, iChallengeDeposit_Dia = 0, iChallengeDeposit_Coin = 0;
    int iOccupiedTerritoryCnt = 0;
};

struct class_MercenaryList {
    uint32_t uUnique = 0;
    int iRank = 0, iLevel = 0, Job = 0;
    std::string strName;
    int iContribution = 0, iRewardDia = 0, iRewardCoin = 0;
};

// An army that takes mercenaries. A castle can have two, so their keys differ: the owner's army has the castle's
// number, the challenger's a higher one.
struct class_MercenaryRecruitList {
    static constexpr int KeyOf(int castle, int side) { // side: a value of ArmySide
        constexpr int OfChallenger = 1'000'000;
        return side == ArmySide::Challenger ? castle + OfChallenger : castle;
    }

    int iCastleID = 0;
    uint32_t uMunpaUnique = 0;
    int iMercenaryCnt = 0, iBounty_Dia = 0, iBounty_Coin = 0, iRequestMercenary = 0;
};

// A clan's declaration of a siege.
struct Declare_2914k {
    int _i32SymbolIndex = 0;
    int _i32TradeTax = 0, _i32RegionTax = 0, _i32TraningTax = 0, _i32Disposition = 0;
    int64_t _i64DeclareCost = 0;
    std::string _stMasterName, _stGuildName;
};

struct Alliance_2914k {
    uint32_t _ui32GuildUnique = 0;
    std::string _stGuildName, _stMasterName;
    int _i32Simbol = 0, _i32AllianceAleady = 0; // _i32AllianceAleady: a value of Alliance_RequestType
};

// A member of the own clan.
struct MunpaMemberData {
    uint32_t uCUnique = 0;
    std::string name;
    int mClass = 0; // a value of MunpaMemberClass
    int iPcindex = 0, mJob = 0, mSex = 0;
    bool bAccess = false; // whether he has been online today
    int contribution = 0, WeeklyContribution = 0;
    uint32_t uLastLogoutT = 0; // server time; 0 while he is online
    std::string msg;
    int iMyeonghoIndex = 0, iMapIndex = 0;
};
