#include "tables/quests/TextData_Mission.h"

#include "engine/Log.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/records/Quests.h"
#include "protocol/LevelPay.h"
#include "tables/TableReader.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

TextData_Mission& TextDataHolder::GetTextData_Mission() {
    return Held<TextData_Mission>();
}
static const TableResource mission("Harvolen_MissionInfo", TextDataHolder::GetTextData_Mission,
                                   &TextData_Mission::ReadTextData);

Dictionary<enum_CostType, uint32_t> _TextData_Mission::Money() const {
    auto money = _Dic_Reward_Coin;
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    if (uint32_t* coins = money.Find(enum_CostType::Coin))
        *coins = static_cast<uint32_t>(CoinsOfMission(_e_Type, *coins, own ? own->level : 1));
    return money;
}

bool TextData_Mission::ReadTextData(std::string_view text) {
    *this = {};
    ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Type = 2, Goal = 6, Gold = 9, Item = 12, Count };
        auto* mission = NewRow<Row>();
        row.Read(0, mission->_iIndex);
        row.Read(Type, mission->_e_Type, mission->_iGroup, mission->_iLevel);
        row.Read(Goal, mission->_e_Goal, mission->_iTargetIndex, mission->_iTargetValue);
        int column = Gold;
        for (enum_CostType coin : {enum_CostType::Gold, enum_CostType::Silver, enum_CostType::Coin})
            mission->_Dic_Reward_Coin.Add(coin, row[column++].To<uint32_t>());
        int count = row[Count].Int(), job = 0;
        for (Cell part : row[Item].Split()) {
            auto forJob = static_cast<JOB_TYPE>(++job);
            if (int item = part.Int()) {
                mission->Dic_Reward_Item.Add(forJob, {item, count});
                mission->Dic_Reward_ItemBoundType.Add(forJob, false);
            }
        }
        mission->_Str_Name = Localization::Translate(fmt::format("TextData.MissionInfo.Name.{}", mission->_iIndex));
        int group = mission->_iGroup;
        mission->_e_InnerType = group >= 0 && group <= 3 ? static_cast<enum_InnerType>(group) : enum_InnerType::None;
        if (mission->_e_Type == enum_Achievement_Type::Character && mission->_e_InnerType == enum_InnerType::None)
            Log::Error("캐릭터 타입인데 설정되지 않은 타입의 업적{}", mission->_iIndex);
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
auto TextData_Mission::GetTextData_NextQuest(int QuestIndex) const -> const Row* {
    const Row* mission = Find(QuestIndex);
    const List<Row*>* chain =
        mission ? GetTextData(mission->_e_Type, mission->_e_InnerType, mission->_iGroup) : nullptr;
    if (chain)
        for (const Row* next : *chain)
            if (next->_iLevel == mission->_iLevel + 1) return next;
    return nullptr;
}

List<int> TextData_Mission::Get_Ready_RewardMission() const {
    List<int> ready;
    for (const auto& [index, progress] : Game().dicQuest_Achieve) {
        const Row* mission = Find(index);
        if (mission && !progress->bReward && progress->iGoalCnt >= mission->_iTargetValue) ready.Add(index);
    }
    return ready;
}
Dictionary<enum_Achievement_Type, Dictionary<enum_InnerType, bool>>
TextData_Mission::Get_BadgeData(const List<int>& MissionList) const {
    Dictionary<enum_Achievement_Type, Dictionary<enum_InnerType, bool>> badges;
    for (int index : MissionList)
        if (const Row* mission = Find(index); mission && Game().dicQuest_Achieve.Contains(index))
            badges.Ensure(mission->_e_Type).Set(mission->_e_InnerType, true);
    return badges;
}

std::pair<int, int> TextData_Mission::GetCurProcess(int iMissionindex, int CurValue) const {
    if (const Row* mission = Find(iMissionindex)) return {CurValue, mission->_iTargetValue};
    Log::Info("TextData_Mission _ GetCurProcess Error - NotContaioned Index Try : {}", iMissionindex);
    return {0, 0};
}
std::string TextData_Mission::Get_GoalString(enum_Achievement_Goal WantType) {
    return GameMain::GetTranslationFile("UI.Mission." + EnumName(WantType));
}
std::string TextData_Mission::GetMissionGoalTypeStr(enum_Achievement_Goal goalType, int Id) {
    // The number of each goal's text, by the goal.
    static constexpr int texts[] = {0,  9,  10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21, 22, 23, 24,
                                    0,  25, 26, 30, 32, 0,  40, 37, 41, 0,  42, 43, 44, 45, 48, 56, 57,
                                    58, 59, 60, 62, 63, 64, 65, 66, 67, 68, 69, 70, 0,  75, 76};
    int goal = ToInt(goalType);
    int text = goal >= 0 && goal < static_cast<int>(std::size(texts)) ? texts[goal] : 0;
    if (goalType == enum_Achievement_Goal::SpecialDungeon_Entry) { // three kinds of dungeons have their own
        constexpr int FirstKind = 71, Kinds = 3, AnyOther = 74;
        text = Id >= 1 && Id <= Kinds ? FirstKind + Id - 1 : AnyOther;
    }
    return text ? GameMain::GetTranslationFile(fmt::format("UI.MISSION.DATA.{}", text)) : "";
}
std::string TextData_Mission::GetProcessString(int iMissionindex) const {
    const Row* mission = Find(iMissionindex);
    if (!mission) {
        Log::Error("{}", iMissionindex);
        return {};
    }
    return ReplaceAll(Get_GoalString(mission->_e_Goal), "[Val]",
                      GetMissionGoalTypeStr(mission->_e_Goal, mission->_iTargetIndex));
}
