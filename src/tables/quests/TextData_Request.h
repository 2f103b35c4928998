// The requests of local boards: small tasks that a region offers.
#pragma once

#include "engine/Containers.h"

class MapInfo;
class _TextData_WarpInfo;
struct RequestData;
enum class JOB_TYPE : int32_t;
enum class enum_CostType : int32_t;
enum class enum_RequestState : int32_t;

class _TextData_Request {
public:
    std::string GetSingleExplain() const; // in lines
    std::string GetGoal() const;
    std::string GetLocate() const;                        // the part of the map where it is done
    std::string GetLocate_WorldName() const;              // and the map
    bool IsNeedActivityAutoFight() const { return true; } // all are fought for

    enum Type { Defeats = 1, Drops = 2, DefeatsOfScroll = 3 };
    enum Grade { OfScroll = 0, Common = 1, Better = 2, Best = 3 }; // better ones pay more

    int _i32Index = 0;
    int _i32Local = 0;         // the region
    int _i32Limit_Myungho = 0; // the rank from which on it is offered
    int _i32Grade = 0;         // Grade: the region has one of a scroll without being open
    int _i32Type = 0;          // Type: what is counted
    int _i32Targetindex = 0;   // an NPC; 0 none
    int _i32TargetValue = 0;   // how many
    int _i32DropItem = 0;
    bool _bDropItemBoundType = false; // no row sets it
    std::string _StrTitle, _StrDetailExplain;
    std::string _StrGoal;       // empty or "0": it is put together
    int _i32_WarpInfoIndex = 0; // leads to its place; 0 none
    int _i32MoveCost = 0;
    int i32Reward_Exp = 0, i32Reward_Coin = 0;
    Dictionary<JOB_TYPE, int> _Dic_Job_RewardItem; // 0: no item
    Dictionary<JOB_TYPE, bool> _Dic_Job_RewardItemBoundType;
    int i32Reward_ItemCount = 0;

private:
    const _TextData_WarpInfo* Warp() const;
    std::shared_ptr<MapInfo> Map() const;
};

class TextData_Request {
public:
    bool ReadTextData(std::string_view text);
    const _TextData_Request* Find(int index) const { return m_dicTextData_Request.Get(index); }
    static std::string GetLocalName(int i32Local);

    // What the next refresh of a region's offer costs, after that many; -1: there is none.
    static enum_CostType GetRefleshCostType(int i32TryRefleshTime, int& i32Cost);

    static enum_RequestState GetQuestState(bool bClear, bool bProcess, bool bReward);
    static enum_RequestState GetQuestState(const RequestData& questData);
    // Lists show the largest first: rewards that wait, then what runs, what can be taken, and what is over.
    static int Get_SortScore(int i32_Index, bool bClear, bool bProcess, bool bReward);

    Dictionary<int, _TextData_Request*> m_dicTextData_Request;
    // By region, in the order of the file.
    Dictionary<int, List<_TextData_Request*>> m_dicTextData_ListRequest;
    Dictionary<int, List<int>> m_dicTextData_LocalListRequest_Index;
    Dictionary<int, int> m_dicTextData_LocalMinMyunghoIndex_WithOut_Scroll; // the rank that opens the region
    Dictionary<int, bool> m_dicTextData_RequestCheck;                       // regions that have any
    Dictionary<int, std::string> m_dic_RequestTabName;

private:
    void ReadTabNames(std::string_view header);
    void Add(_TextData_Request* request);
};
