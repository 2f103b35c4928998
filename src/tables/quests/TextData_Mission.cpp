/*
 * Loads the missions and answers questions about them: the next step of a chain, the rewards that
 * are ready, the tabs to mark and the text of a goal. The reader puts a pointer to the same row
 * into up to three dictionaries, so a change to a row shows in all of them. The answers join these
 * rows with the player's progress, which is looked up by the same mission number. The tab of a
 * mission is not in the table but worked out from its group while reading.
 */
#include "tables/quests/TextData_Mission.h"

#include "engine/Log.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/records/QuestRecords.h"
#include "game/texts/Words.h"
#include "tables/TableReader.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

TextData_Mission& TextDataHolder::GetTextData_Mission() {
    return Held<TextData_Mission>();
}
// Nothing else in this file names this object: building it hands the table's name, the getter of
// the holder and the reader to TableResource.
static const TableResource mission("Harvolen_MissionInfo", TextDataHolder::GetTextData_Mission,
                                   &TextData_Mission::ReadTextData);

// Either sign is enough. With a target of 5, a count of 5 is reached without IsClear, and a count
// of 4 is reached if IsClear is set.
bool _TextData_Mission::IsReached(const QuestData& progress) const {
    return progress.IsClear || progress.iGoalCnt >= _iTargetValue;
}

// None doubles as the number of tabs. With four names it has to be 4, so a new tab needs its name
// and its place before None together.
static_assert(ToInt(enum_InnerType::None) == std::ssize(TextData_Mission::GroupNames), "each group has a name");
// The first groups of achievements have the same numbers as the tabs that show them.
static enum_InnerType InnerTypeOf(int group) {
    // Groups 0 to 3 become the tab with that number; a negative group, or one from 4 up, gets
    // None. The check comes before the cast, so no number without a tab is turned into one.
    const bool isTab = group >= 0 && group < ToInt(enum_InnerType::None);
    return isTab ? enum_InnerType{group} : enum_InnerType::None;
}

bool TextData_Mission::ReadTextData(std::string_view text) {
    *this = {};
    ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // Each name is the first column of a run: the type, group and level stand in 2 to 4, the
        // goal in 6 to 8, the three coins in 9 to 11.
        enum Column { Type = 2, Goal = 6, Gold = 9, Item = 12, Count };
        auto* mission = NewRow<Row>();
        row.Read(0, mission->_iIndex);
        row.Read(Type, mission->_e_Type, mission->_iGroup, mission->_iLevel);
        row.Read(Goal, mission->_e_Goal, mission->_iTargetIndex, mission->_iTargetValue);
        int column = Gold;
        // The order of this list is the order of the columns, 9 to 11, so it can't be changed
        // alone.
        for (enum_CostType coin : {enum_CostType::Gold, enum_CostType::Silver, enum_CostType::Coin})
            mission->_Dic_Reward_Coin.Add(coin, row[column++].To<uint32_t>());
        int count = row[Count].Int(), job = 0;
        // The place of a part in the cell is the class that gets the item. The number goes up for
        // a part of 0 too, which gives nothing: with the parts 0 and 501, class 2 gets item 501
        // and class 1 has no entry. All classes share one count.
        for (Cell part : row[Item].Split()) {
            auto forJob = static_cast<JOB_TYPE>(++job);
            if (int item = part.Int()) mission->Dic_Reward_Item.Add(forJob, {item, count});
        }
        mission->_Str_Name = Localization::Translate(fmt::format("TextData.MissionInfo.Name.{}", mission->_iIndex));
        const int group = mission->_iGroup;
        mission->_e_InnerType = InnerTypeOf(group);
        // Such a row is only logged. It is still stored, under None, so a search by one of the
        // four tabs doesn't find it.
        if (mission->_e_Type == enum_Achievement_Type::Character && mission->_e_InnerType == enum_InnerType::None)
            Log::Error("캐릭터 타입인데 설정되지 않은 타입의 업적{}", mission->_iIndex);
        // Of two rows with the same number, Find keeps returning the first. The later one is still
        // added to the lists of its chain below.
        if (m_dicTextData_Mission.Contains(mission->_iIndex))
            Log::Info("Error : {}", mission->_iIndex);
        else
            m_dicTextData_Mission.Add(mission->_iIndex, mission);
        m_dicTextData_Mission_Type_Group_List.Ensure(mission->_e_Type).Ensure(group).Add(mission);
        m_dicTextData_Mission_Type_InnerType_Group_List.Ensure(mission->_e_Type)
            .Ensure(mission->_e_InnerType)
            .Ensure(group)
            .Add(mission);
    });
    return true;
}

// Goes down one level at a time, by type, tab and group, and a miss on any level makes the result
// null. Each miss is logged.
auto TextData_Mission::GetTextData(enum_Achievement_Type Type, enum_InnerType innerType, int Group) const
    -> const List<Row*>* {
    const auto* inner = m_dicTextData_Mission_Type_InnerType_Group_List.Find(Type);
    const auto* groups = inner ? inner->Find(innerType) : nullptr;
    const List<Row*>* missions = groups ? groups->Find(Group) : nullptr;
    if (!missions)
        Log::Info("TextData_Mission _ GetTextData Error - NotContaioned item Try : {} / {}/ {}", EnumName(Type),
                  EnumName(innerType), Group);
    return missions;
}
// Compares levels rather than places in the list, so the rows of a chain may stand in any order.
// After level 3 only level 4 will do: a chain with levels 3 and 5 gives null, as do the last step
// and an unknown mission.
auto TextData_Mission::GetTextData_NextQuest(int QuestIndex) const -> const Row* {
    const Row* mission = Find(QuestIndex);
    const List<Row*>* chain =
        mission ? GetTextData(mission->_e_Type, mission->_e_InnerType, mission->_iGroup) : nullptr;
    if (chain)
        for (const Row* next : *chain)
            if (next->_iLevel == mission->_iLevel + 1) return next;
    return nullptr;
}

// Goes through the player's records, not the table, so a mission without a record is never listed.
// Unlike IsReached, it asks for the full count: a record with IsClear but 4 of 5 is left out.
List<int> TextData_Mission::Get_Ready_RewardMission() const {
    List<int> ready;
    for (const auto& [index, progress] : Game().dicQuest_Achieve) {
        const Row* mission = Find(index);
        if (mission && !progress->bReward && progress->iGoalCnt >= mission->_iTargetValue) ready.Add(index);
    }
    return ready;
}
// Numbers without a row or without a record of progress are skipped. Several missions on one tab
// leave a single entry, since the tabs are kept in a set; a mission without a tab adds None.
auto TextData_Mission::Get_BadgeData(const List<int>& MissionList) const -> Tabs {
    Tabs badges;
    for (int index : MissionList)
        if (const Row* mission = Find(index); mission && Game().dicQuest_Achieve.Contains(index))
            badges.Ensure(mission->_e_Type).insert(mission->_e_InnerType);
    return badges;
}

// The count is passed on as it is, even above the target: 12 of 10 gives {12, 10}. An unknown
// mission gives {0, 0}, so check the second number before dividing by it.
std::pair<int, int> TextData_Mission::GetCurProcess(int iMissionindex, int CurValue) const {
    if (const Row* mission = Find(iMissionindex)) return {CurValue, mission->_iTargetValue};
    Log::Info("TextData_Mission _ GetCurProcess Error - NotContaioned Index Try : {}", iMissionindex);
    return {0, 0};
}
// The key contains the name of the goal, so renaming a goal in the enum also changes the key that
// is looked up.
std::string TextData_Mission::Get_GoalString(enum_Achievement_Goal WantType) {
    return Words("UI.Mission." + EnumName(WantType));
}
// The text key for "enter a dungeon of this kind".
static const char* KeyOfEntry(int dungeon) {
    enum { SpecialArea = 1, DeepArea, DeepestArea };
    // Id 2 gives the text 72. Any number other than 1 to 3, 0 included, ends in the default.
    switch (dungeon) {
    case SpecialArea: return "UI.MISSION.DATA.71";
    case DeepArea: return "UI.MISSION.DATA.72";
    case DeepestArea: return "UI.MISSION.DATA.73";
    default: return "UI.MISSION.DATA.74"; // a dungeon that is only open for some time
    }
}
std::string TextData_Mission::GetMissionGoalTypeStr(enum_Achievement_Goal goalType, int Id) {
    using enum enum_Achievement_Goal;
    static const std::map<enum_Achievement_Goal, const char*> texts{
        {Day_MissionClear, "UI.MISSION.DATA.9"},
        {Week_MissionClear, "UI.MISSION.DATA.10"},
        {Month_MissionClear, "UI.MISSION.DATA.11"},
        {Kill_Monster, "UI.MISSION.DATA.12"},
        {Kill_User, "UI.MISSION.DATA.13"},
        {Kill_Boss, "UI.MISSION.DATA.14"},
        {Kill_Monster_Specific, "UI.MISSION.DATA.15"},
        {Die_Count, "UI.MISSION.DATA.16"},
        {Restore_Count, "UI.MISSION.DATA.17"},
        {Consume_Coin, "UI.MISSION.DATA.18"},
        {Get_Coin, "UI.MISSION.DATA.19"},
        {Login_Count, "UI.MISSION.DATA.20"},
        {Item_Use, "UI.MISSION.DATA.21"},
        {Item_Get, "UI.MISSION.DATA.22"},
        {Item_Buy, "UI.MISSION.DATA.23"},
        {Item_Scarp, "UI.MISSION.DATA.24"},
        {Item_Enchant_Try, "UI.MISSION.DATA.25"},
        {Item_Enchant_Success, "UI.MISSION.DATA.26"},
        {Item_Craft, "UI.MISSION.DATA.30"},
        {Reach_Level, "UI.MISSION.DATA.32"},
        {Illusion_Summon, "UI.MISSION.DATA.40"},
        {Reach_Transform, "UI.MISSION.DATA.37"},
        {Guardian_Summon, "UI.MISSION.DATA.41"},
        {TwelveStone_Summon, "UI.MISSION.DATA.42"},
        {Illusion_Synthesis, "UI.MISSION.DATA.43"},
        {Guardian_Synthesis, "UI.MISSION.DATA.44"},
        {TwelveStone_Synthesis, "UI.MISSION.DATA.45"},
        {Skill_Achieve_20, "UI.MISSION.DATA.48"},
        {Banpa_Join, "UI.MISSION.DATA.56"},
        {Banpa_Donation, "UI.MISSION.DATA.57"},
        {Banpa_GoldAcc, "UI.MISSION.DATA.58"},
        {Banpa_SilverAcc, "UI.MISSION.DATA.59"},
        {Banpa_CoinAcc, "UI.MISSION.DATA.60"},
        {Banpa_MissionClear, "UI.MISSION.DATA.62"},
        {GainItem_Dragon, "UI.MISSION.DATA.63"},
        {GainIllusion_Dragon, "UI.MISSION.DATA.64"},
        {GainGuardian_Dragon, "UI.MISSION.DATA.65"},
        {GainTwelveStone_Dragon, "UI.MISSION.DATA.66"},
        {GainItem_God, "UI.MISSION.DATA.67"},
        {GainIllusion_God, "UI.MISSION.DATA.68"},
        {GainGuardian_God, "UI.MISSION.DATA.69"},
        {GainTwelveStone_God, "UI.MISSION.DATA.70"},
        {Achieve_Weapon_Enhancement, "UI.MISSION.DATA.75"},
        {Achieve_Armor_Enhancement, "UI.MISSION.DATA.76"},
    };
    // This goal has to be caught before the search: it has no entry in the map, as its text
    // depends on Id. All other goals ignore Id.
    if (goalType == SpecialDungeon_Entry) return Words(KeyOfEntry(Id));
    const auto text = texts.find(goalType);
    return text == texts.end() ? "" : Words(text->second);
}
std::string TextData_Mission::GetProcessString(int iMissionindex) const {
    const Row* mission = Find(iMissionindex);
    if (!mission) {
        Log::Error("TextData_Mission _ GetProcessString Error - NotContaioned Index Try : {}", iMissionindex);
        return {};
    }
    // For Kill_Boss the frame has the key UI.Mission.Kill_Boss, and its "[Val]" becomes the text
    // UI.MISSION.DATA.14. A goal without an entry puts an empty text there.
    return ReplaceAll(Get_GoalString(mission->_e_Goal), "[Val]",
                      GetMissionGoalTypeStr(mission->_e_Goal, mission->_iTargetIndex));
}
