// Missions of the day, week and month, and the achievements of the character. The player's progress stands in
// Game().dicQuest_Achieve.
#pragma once

#include "engine/Containers.h"

#include <array>

struct QuestData;
enum class JOB_TYPE : int32_t;
enum class enum_Achievement_Goal : int32_t;
enum class enum_Achievement_Type : int32_t;
enum class enum_CostType : int32_t;
enum class enum_InnerType : int32_t;

class _TextData_Mission {
public:
    int _iIndex = 0;
    enum_Achievement_Type _e_Type{};
    int _iGroup = 0; // the chain of missions that it belongs to
    int _iLevel = 0; // its step in the chain
    std::string _Str_Name;
    enum_Achievement_Goal _e_Goal{};
    int _iTargetIndex = 0; // what the goal is about; only the kind of dungeon is looked at
    int _iTargetValue = 0; // the count that reaches the goal
    // Its reward: the item and how many, for each class that gets one; gold, silver and coins. Windows show whatever is
    // in the second one, with its name and icon of Prices.cpp.
    Dictionary<JOB_TYPE, std::pair<int, int>> Dic_Reward_Item;
    static constexpr bool Dic_Reward_ItemBoundType = false; // missions give no bound items
    Dictionary<enum_CostType, uint32_t> _Dic_Reward_Coin;
    enum_InnerType _e_InnerType{}; // the tab that shows it; None: it stands on no tab of achievements

    // Whether all windows show it as done. The server may count the last step before it calls the mission done.
    bool IsReached(const QuestData& progress) const;
};

class TextData_Mission {
public:
    using Row = _TextData_Mission;
    using Groups = Dictionary<int, List<Row*>>;

    // What all windows call the missions of a day, a week and a month, and the groups of achievements in the order of
    // enum_InnerType: keys of texts.
    static constexpr std::array PeriodNames{"UI.Achievement.Daily", "UI.Achievement.Week", "UI.Achievement.Monthly"};
    static constexpr std::array GroupNames{"UI.Achievement.Growth", "UI.Achievement.Battle", "UI.Achievement.Exploring",
                                           "UI.Achievement.Clan"};

    bool ReadTextData(std::string_view text);
    const Row* Find(int index) const { return m_dicTextData_Mission.Get(index); } // null if the table lacks it
    // The missions of a chain; null if there is no such chain.
    const List<Row*>* GetTextData(enum_Achievement_Type Type, enum_InnerType innerType, int Group) const;
    const Row* GetTextData_NextQuest(int QuestIndex) const; // the next step of its chain, or null
    List<int> Get_Ready_RewardMission() const;              // those whose reward the player can take now
    // The types and tabs on which these missions stand, for the marks on their buttons.
    using Tabs = Dictionary<enum_Achievement_Type, std::set<enum_InnerType>>;
    Tabs Get_BadgeData(const List<int>& MissionList) const;
    // The present count (CurValue), and the count that the mission needs.
    std::pair<int, int> GetCurProcess(int iMissionindex, int CurValue) const;
    // A goal's text has two parts, since other windows show the second one alone. Get_GoalString returns the frame,
    // with the key "UI.Mission." and the goal's name, which is often just "[Val]"; GetMissionGoalTypeStr returns what
    // replaces "[Val]", or an empty text for goals whose frame says everything. Id: the kind of dungeon.
    // GetProcessString joins both.
    static std::string Get_GoalString(enum_Achievement_Goal WantType);
    static std::string GetMissionGoalTypeStr(enum_Achievement_Goal goalType, int Id);
    std::string GetProcessString(int iMissionindex) const;

    // All missions: by number; by type and chain; by type, tab and chain.
    Dictionary<int, Row*> m_dicTextData_Mission;
    Dictionary<enum_Achievement_Type, Groups> m_dicTextData_Mission_Type_Group_List;
    Dictionary<enum_Achievement_Type, Dictionary<enum_InnerType, Groups>>
        m_dicTextData_Mission_Type_InnerType_Group_List;
};
