// Enumerations of clans, of rankings, and of the news that everybody is told.
#pragma once

#include <cstdint>

// The ranks of a clan's members. ClanRight (ClanActions.h) tells what they may do.
enum class MunpaMemberClass : int32_t { Member = 0, Master = 1, ViceMaster = 2, Elder = 3 };

// What CP_MUNPA_RAID_PROCESS asks for. Summon_Check: only asks whether a called raid is still running.
enum class RaidProcess_Type : int32_t { Summon = 1, Join = 2, Exit = 3, Summon_Check = 4 };

// The rankings of players: CP_RANKING. DPS are those of the damage contest, one for each class.
enum class enum_RankingType : int32_t {
    Power = 0,
    PVP = 1,
    Season = 2,
    Level = 3,
    DPSSword = 4,
    DPSArcher = 5,
    DPSMagition = 6,
    DPSMonk = 7,
    DPSDoctor = 8,
    WaveDungeon = 9,
    DPSFighter = 10,
    DPSGunner = 11
};

// What everybody is told of a player's luck, or of a boss: CP_Chat_System. Gacha is a draw, and Combine a
// combination; kinds without a Combine have Gacha for both.
enum class enum_SystemMsgType : int32_t {
    ItemMake = 1,
    ItemGacha = 2,
    ItemEnchant = 3,
    ItemGet = 4,
    EightStornGacha = 5,
    EightStornCombine = 6,
    MonsterAppear = 7,
    LevelUp = 8, // nobody is told of it, nor of Reric
    SinsuGacha = 9,
    SinsuCombine = 10,
    Reric = 11,
    TransformGacha = 12,
    TransformCombine = 13,
    ItemEnchantElement = 14,
    MapaeGacha = 15,
    ZodiacGacha = 16,
    ItemTranscendence = 17,
    ItemGachaBound = 18,
    GemGacha = 19,
    EmblemGacha = 20 // the chat has no line for it
};

// How far a mission of the clan is. UnSuccess: it is under way; Success_Wait: it is done, and its reward waits;
// Success: the reward was taken.
enum class MissionState : int32_t { Success = 0, Success_Wait = 1, UnSuccess = 2, UnAccepted = 3, Lock = 4 };

// Which clans CP_Munpa_List lists. Apply: those to which the player has applied.
enum class MunpaListType : int32_t { Rank = 0, Recommend = 1, Search = 2, Apply = 3 };

// What the clan can do in the auction of a buff: bid, take its bid back, or nothing.
enum class BuffBuy_State : int32_t { Bid = 1, Bid_Cancel = 2, Bid_NotUsable = 3 };

// Why a clan can't bid for a buff: GuildAuction_Data.
enum class AuctionErrorType : int32_t {
    GuildAuction_Error_MasterCheck = 0,
    GuildAuction_Error_TextData_Empty = 1,
    GuildAuction_Error_CostType = 2,
    GuildAuction_Error_OverLap_BidList = 3,
    GuildAuciton_Error_Empty_BidList = 4,
    GuildAuction_Error_MaxBuffList = 5,
    GuildAuction_Error_MaxBidList = 6,
    GuildAuction_Error_MinCoin = 7,
    GuildAuction_Error_GuildCoin_Check = 8,
    None = 9
};

// Whether the auction of a buff is shut or open.
enum class AuctionState : int32_t { Lock = 1, UnLock = 2 };

// The pages of the armories, GuildArmoryCon.
enum class GuildArmoryTab : int32_t { ArmoryList = 0, ArmoryBenefit = 1 };

// The money for a gift to a station.
enum class PayType : int32_t { Coin = 0, Diamond = 1 };
