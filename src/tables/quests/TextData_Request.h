// The requests: small tasks on the notice boards of the regions.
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
    std::string GetSingleExplain() const; // the description, with line breaks
    std::string GetGoal() const;
    std::string TargetName() const;                       // the monster's name; empty if it can be any
    std::string GetLocate() const;                        // the part of the map where the task is done
    std::string GetLocate_WorldName() const;              // the name of that map
    bool IsNeedActivityAutoFight() const { return true; } // every request needs fighting

    enum Type { Defeats = 1, Drops = 2, DefeatsOfScroll = 3 };
    enum Grade { OfScroll = 0, Common = 1, Better = 2, Best = 3 }; // better ones pay more

    int _i32Index = 0;
    int _i32Local = 0;         // the region of the notice board
    int _i32Limit_Myungho = 0; // the level from which on it is offered; the player is paid as for this level, too
    int Title = 0;             // of TitlesOfLevels: the window of requests goes by titles, not by levels
    int _i32Grade = 0;         // a Grade; a request from a scroll doesn't need the region to be open
    int _i32Type = 0;          // a Type: what has to be done
    int _i32Targetindex = 0;   // the monster; 0: any
    int _i32TargetValue = 0;   // how many the player needs
    int _i32DropItem = 0;      // for Drops: the item that the monster leaves
    // Its things are never bound: the table has no columns for that.
    static constexpr bool _bDropItemBoundType = false, _Dic_Job_RewardItemBoundType = false;
    std::string _StrTitle, _StrDetailExplain;
    std::string _StrGoal;       // empty or "0": GetGoal makes the text
    int _i32_WarpInfoIndex = 0; // the way (TextData_WarpInfo) to its place; 0: none
    int _i32MoveCost = 0;       // the price of that way in coins
    int i32Reward_Exp = 0, i32Reward_Coin = 0;
    Dictionary<JOB_TYPE, int> _Dic_Job_RewardItem; // 0: no item
    int i32Reward_ItemCount = 0;

private:
    const _TextData_WarpInfo* Warp() const;
    std::shared_ptr<MapInfo> Map() const;
};

class TextData_Request {
public:
    bool ReadTextData(std::string_view text);
    const _TextData_Request* Find(int index) const { return m_dicTextData_Request.Get(index); } // null: no such request
    static std::string GetLocalName(int i32Local);                                              // the region's name

    // The price for new requests on a region's board, if the player has already refreshed it that many times. Nothing
    // if he can't any more.
    struct RefreshPrice {
        enum_CostType Currency;
        int i32Cost;
    };
    static std::optional<RefreshPrice> GetRefleshCostType(int i32TryRefleshTime);

    static enum_RequestState GetQuestState(bool bClear, bool bProcess, bool bReward);
    static enum_RequestState GetQuestState(const RequestData& questData);
    // The boards sort requests by this number, the highest first: by their places, which QuestOrder.h (game/rules/)
    // tells, and then by their index.
    static int Get_SortScore(int i32_Index, enum_RequestState state);

    Dictionary<int, _TextData_Request*> m_dicTextData_Request;
    // By region, in the order of the file.
    Dictionary<int, List<_TextData_Request*>> m_dicTextData_ListRequest;
    Dictionary<int, List<int>> m_dicTextData_LocalListRequest_Index;
    // By region: the least level, and the least title, that its requests need. Those from scrolls don't count.
    Dictionary<int, int> m_dicTextData_LocalMinMyunghoIndex_WithOut_Scroll, LeastTitles;
    Dictionary<int, std::string> m_dic_RequestTabName; // the regions' names in the table; windows take GetLocalName

private:
    void ReadTabNames(std::string_view header);
    void Add(_TextData_Request* request);
};
