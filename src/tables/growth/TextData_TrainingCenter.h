// Training centres: places that clans win at auction and open to players, and their state as the server last sent it.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

enum class enum_CostType : int32_t;

class _TextData_TrainingCenter {
public:
    int Int32_Training_Index = 0;
    std::string String_Training_Name;
    enum_CostType _costType{}; // how players pay for their hours: coins or gold
    enum Scale { Small = 4, Medium = 6, Large = 8 };
    int Int32_Training_Scale = 0; // a Scale
    int Int32_Training_MapID = 0;
    Int3 Place;                      // the tile on that map
    int Int32_Training_WarpCost = 0; // how many coins the way there costs
};

// What the server says of a centre both in the list and in the details.
struct TrainingCenterState {
    int Int32_Training_Index = 0;
    std::string String_OwnerBangpaName;
    int Int32_BangpaMarkID = 0; // the owner's emblem; 0: none
    uint32_t UInt32_Training_Grade = 0;
    bool Boolean_Training_Empty = true;               // no clan owns the centre
    bool Boolean_Training_Camp = false;               // not used
    uint32_t UInt32_Training_AuctionState = 0;        // a CentrePhase
    bool Boolean_Training_AuctionParticipate = false; // the player's clan bids
    bool Boolean_Training_Owners = false;             // the player's clan owns it
    bool Boolean_Training_Inuse = false;              // somebody trains there
    uint32_t UInt32_Cost = 0;                         // the price of an hour
    uint32_t UInt32_AuctionDate = 0;                  // the server time at which the next auction begins
};
class _Data_TrainingCenterList : public TrainingCenterState {};
class _Data_TrainingCenterDetail : public TrainingCenterState {
public:
    bool Boolean_UseTraining = false; // the player trains there
    // How the owner has built up the stats, and the points that he has left for them.
    uint32_t UInt32_Stat_Pow = 0, UInt32_Stat_Con = 0, UInt32_Stat_Agility = 0, UInt32_Stat_Technic = 0;
    uint32_t UInt32_Stat_Remain = 0;
    uint32_t UInt32_FreeTime = 0; // how many free hours the player has left
    bool Boolean_AutoDefence = false;
    uint32_t UInt32_UseRemainSec = 0; // how many seconds the player has left in this centre
    uint32_t UInt32_Exp = 0;          // the experience that the centre has in its grade
    uint32_t UInt32_LvDownExp = 0;    // the experience that it needs to keep its grade
    int64_t Int64_Money = 0;          // the income that the owner can pay out
    std::string String_Intro;
    uint32_t UInt32_UpgradeCost = 0;         // the price of the next grade
    uint32_t UInt32_CostChangeTimeStamp = 0; // the server time from which the price can be changed again
    int64_t Int64_PreviousAuctionWinningBid = 0;
    int Int32_UseTrainingID = 0;            // the centre where the player trains now; 0: none
    uint32_t UInt32_UseTrainingRemainT = 0; // how many seconds he has left there
};
class _Data_TrainingCenterAution { // the auction of a centre
public:
    int Int32_Training_Index = 0;
    int64_t Int64_PreviousAuctionWinningBid = 0, Int64_MaximumBidLimit = 0;
    int64_t Int64_MyAuctionBid = 0; // what the player's clan has bid; 0: nothing
    int64_t Int64_HighestBidAuctionBid = 0;
    int Int32_AuctionBiddersCnt = 0;  // how many clans have bid
    uint32_t UInt32_RemainSec = 0;    // until the auction ends
    int64_t Int64_HoldBangPaCoin = 0; // what the clan has to pay with
};

class TextData_TrainingCenter {
public:
    bool ReadTextData(std::string_view text);
    // The stats that a centre of a grade gives. GetStatByGrade follows the old rules, GetStatByGrade_New the settings
    // in TranningDetailBit.
    enum Stat { Power = 1, Constitution, Agility, Technique };
    static int GetStatByGrade(uint32_t _UInt32Grade, int _Int32StatType);
    int GetStatByGrade_New(int i32TranningIndex, uint32_t _UInt32Grade, int _Int32StatType) const;

    Dictionary<int, _TextData_TrainingCenter*> m_dicTextData_TrainingCenter;
    // What the server last sent; empty until then.
    Dictionary<int, std::shared_ptr<_Data_TrainingCenterList>> m_dicData_TrainingCenterList;
    std::shared_ptr<_Data_TrainingCenterDetail> m_Data_TrainingCenterDetail;
    std::shared_ptr<_Data_TrainingCenterAution> m_Data_TrainingCenterAution;
};
