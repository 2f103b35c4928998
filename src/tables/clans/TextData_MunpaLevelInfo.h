// The levels of clans, and the rewards of members for attendance and for their contribution. The source file is
// ClanTables.cpp.
#pragma once

#include "engine/Containers.h"

enum class MunpaMemberClass : int32_t;
enum class enum_CostType : int32_t;

class _TextData_MunpaLevelInfo {
public:
    enum Function {
        Attendance = 1 << 0,
        Donations = 1 << 1,
        Buffs = 1 << 2,
        Shop = 1 << 3,
        Missions = 1 << 4,
        Flag = 1 << 5,
        Raids = 1 << 6,
        GiftsToStations = 1 << 7,
        Dungeons = 1 << 8,
        OwnPicture = 1 << 9,  // as the clan's mark
        NameAndMark = 1 << 10 // both can be changed
    };
    bool Opens(Function function) const { return (iMunpaLv_Function & function) != 0; }

    int iMunpaLv_Index = 0;
    int iMunpaLv_Exp = 0;      // the experience that completes the level
    int iMunpaLv_Function = 0; // a bit for each Function that clans of this level have
    // Not more members than SP_Munpa_Member_List has rows: the list would leave out the rest.
    int iMunpaLv_MemberCnt = 0, iMunpaLv_ViceMasterCnt = 0, iMunpaLv_ElderCnt = 0; // how many of each it may have

    // The same for each rank that has a limit, with the term of the text that tells it. That of Member is for all.
    struct Limit {
        MunpaMemberClass Rank{};
        int Most = 0;
        const char* Term = "";
    };
    List<Limit> LimitsOfRanks() const;
};
class TextData_MunpaLevelInfo {
public:
    bool ReadTextData(std::string_view text);
    const _TextData_MunpaLevelInfo& At(int level) const; // the first level if the table doesn't have this one

    Dictionary<int, _TextData_MunpaLevelInfo*> m_dicTextData_MunpaLevelInfo;
};

class _TextData_MunpaAttendanceInfo {
public:
    int iIndex = 0;
    int iAttendCount = 0; // how many members must have attended yesterday
    // What members get is an item, or else money.
    bool IsItem() const;
    enum_CostType Money() const { return enum_CostType{iRewardType}; }
    int iRewardType = 0;                    // 5: an item; otherwise Coin, Silver or Gold of enum_CostType
    int iRewardItemIdx = 0, iRewardVal = 0; // the item, if it is one, and how much
    bool bRewardItemBoundType = false;      // always false
};
class TextData_MunpaAttendanceInfo {
public:
    bool ReadTextData(std::string_view text);
    // `members` is how many attended yesterday; null when they were too few
    const _TextData_MunpaAttendanceInfo* For(int members) const;

    Dictionary<int, _TextData_MunpaAttendanceInfo*> m_dicTextData_MunpaAttendanceInfo;
};

class _Textdata_Mupa_WeeklyReward {
public:
    int _i32Index = 0;
    int _i32_NeedContribution = 0; // the contribution of a week that earns the reward
    int _i32_Reward_Item_Index = 0, _i32_Reward_Item_Count = 0;
    bool _b_Reward_Item_BoundType = false; // always false
};
class Textdata_Mupa_WeeklyReward {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _Textdata_Mupa_WeeklyReward*> m_dicTextData_MunpaWiklyReward;
    int _i32_Last__i32_NeedContribution = 0; // the contribution that the last reward needs
};
