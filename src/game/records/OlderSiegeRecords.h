// Castles, challengers and armies as the older sieges have them; CastleRecords.h has those of the newer ones. Money
// stands in pairs: "Dia" counts diamonds, "Coin" coins.
#pragma once

#include "engine/Standard.h"

// A clan that takes part in sieges.
struct class_MunpaSimpleInfo {
    uint32_t uMUnique = 0; // 0: there is no such clan
    std::string strName, strMasterName;
    int iMarkIDX = 0; // the number of its mark (NumberOfMark()); 0: none

    bool operator==(const class_MunpaSimpleInfo&) const = default;
};

// The side whose army a player has joined.
namespace ArmySide {
enum : int { Nobody, Owner, Challenger };
}

struct class_CastleInfo {
    int iCastleID = 0;
    int iDefenseSucCnt = 0; // how often its owner has held it; -1: nobody owns it
    int iTaxRate = 0, iTaxRate_Tribute = 0, iTaxRate_Training = 0; // in per cent
    // The taxes that have come in, and what the own clan can share out of them.
    int iDistributableTax_Dia = 0, iAccumTax_Dia = 0, iDistributableTax_Coin = 0, iAccumTax_Coin = 0;
    int iMyMercenary = ArmySide::Nobody;               // the side that the player fights for
    class_MunpaSimpleInfo m_MunpaSimpleInfo;           // the clan that owns the castle
    class_MunpaSimpleInfo m_MunpaSimpleInfo_Challenge; // the clan that attacks it
    // Until when the lists of challengers and of mercenaries count as fresh, in real time since the client's start.
    float fChallengeDataCheckTime = 0, fMercenaryDataCheckTime = 0;

    bool operator==(const class_CastleInfo&) const = default;
};

// A clan that wants to attack a castle. ChallengePoints tells what its members, experience, deposits and castles count.
struct class_CastleChallengeInfo {
    int iRank = 0; // its place by these points, from 1
    class_MunpaSimpleInfo m_MunpaSimpleInfo;
    int iMunpaMemberCnt = 0, iMunpaExp = 0, iChallengeDeposit_Dia = 0, iChallengeDeposit_Coin = 0;
    int iOccupiedTerritoryCnt = 0; // how many castles it owns
};

// A mercenary of an army.
struct class_MercenaryList {
    uint32_t uUnique = 0;
    int iRank = 0, iLevel = 0;
    int Job = 0; // a value of PCJob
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
    int iMercenaryCnt = 0, iBounty_Dia = 0, iBounty_Coin = 0;
    int iRequestMercenary = 0; // the player's part in this army, a value of ArmyPart
};
