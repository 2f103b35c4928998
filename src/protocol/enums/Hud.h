// Enumerations of the main screen, dialogs and costs. If several classes have an enumeration of the same name, it
// begins with the name of its class.
#pragma once

#include <cstdint>

// All that a price can be in. Only BangpaCoin and Junbul_Merits have the number of their item (CoinItemIndex).
enum class enum_CostType : int32_t {
    Coin = 0,
    Silver = 1,
    Gold = 2,
    TotalDia = 3,
    Merits = 4,
    Mileage = 5,
    Heughyeolgong = 6, // black points, which open meridians
    Coin_TrainingCenter = 7,
    PetEXP = 8,
    Hwanghyeolgong = 9, // yellow points
    EventCoin_1 = 10,
    EventCoin_2 = 11,
    EventCoin_3 = 12,
    AwakeCost = 13,
    BangpaCoin = 5004,
    Junbul_Merits = 5007,
    RelicEnergy = 5008,
    SkillExp = 5009,
    Null = 5010
};

// What a reward raises, or what lost experience belonged to.
enum class StatType2914K : int32_t {
    Level = 0,
    Him = 1, // strength
    Min = 2, // agility
    Con = 3, // constitution
    Sword = 11,
    Knife = 12,
    Spear = 13,
    Claw = 14,
    Whepone = 15,
    MyungHo = 16, // title
    Grade = 17,
    Null = 18
};

// What SP_CASTLE_UICON tells: the stage of the siege (up to End), or something that has happened. Eve: it begins
// soon; Ing: it is being fought.
enum class Siege_State : int32_t {
    None = 0,
    Ready = 1,
    Eve = 2,
    Ing = 3,
    End = 4,
    Msg = 5,
    CastleGate_Broken_OutSide = 99,
    CastleGate_Broken_InSide = 100,
    Create_CastleTower = 101,
    CastleGate_SouthBroken = 102,
    CastleGate_NorthBroken = 103,
    CastleGate_EastBroken = 104,
    CastleGate_AllBroken = 105,
    Castle_FreeForAll = 106,
    Castle_FreeForAll_NoMsg = 107,
    // How it has ended, with the name of the clan that has the castle now.
    CastleTower_Broken = 200, // for those who have taken it
    CastleDefence_Win = 201,  // its owner has kept it
    CastleDraw = 202,
    CastleStolen = 203 // for those who have lost, on either side, and for others when it has a new owner
};
constexpr bool IsFreeForAll(Siege_State news) { // whether everybody fights everybody from now on
    return news == Siege_State::Castle_FreeForAll || news == Siege_State::Castle_FreeForAll_NoMsg;
}

// Whether the player belongs to a party.
enum class PartyState : int32_t { None = 0, PartyLeader = 1, PartyMember = 2 };

// What the question about a party asks (UICon_ConfirmWin_Party), which also serves for alliances of clans.
enum class PartyUIState : int32_t {
    PartySetting = 0,
    PartyInvite = 1,
    PartyInvitedResponse = 2,
    PartyJoinRequest = 3,
    PartyJoinResponse = 4,
    MunpaAllianceAsk = 5
};

// What a dialog shows: the money that the player has, or a price.
enum class UserCost : int32_t { UserType = 0, CostType = 1 };

enum class TalkPosType : int32_t { 좌측중단 = 0, 우측중단 = 1 }; // at the left or the right, halfway up the screen

// Who gets the income of a clan or a castle: the master alone, or all members equally.
enum class PrepareSet : int32_t { None = -1, Master = 0, Equality = 1 };
