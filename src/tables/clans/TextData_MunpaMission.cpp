/*
 * Reads the mission table, takes over the clan's missions of the week from the server, and works
 * out the state in which each one is. The weekly records are shared with the game's dictionary of
 * accepted missions, and don't depend on the mission table. Until Set_MissionData has run, each
 * state is Lock.
 */
#include "tables/clans/TextData_MunpaMission.h"

#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "protocol/Clans.h"
#include "tables/TableReader.h"
#include "tables/quests/TextData_QuestInfo.h"

TextData_MunpaMission& TextDataHolder::GetTextData_MunpaMission() {
    return Held<TextData_MunpaMission>();
}
static const TableResource munpaMission("Harvolen_MunpaQuestInfo", TextDataHolder::GetTextData_MunpaMission,
                                        &TextData_MunpaMission::ReadTextData);

bool TextData_MunpaMission::ReadTextData(std::string_view text) {
    dic_TextData_Mission.Clear();
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { From = 1, Missions = 3 };
        auto* mission = NewRow<_TextData_MunpaMission>();
        mission->_i32Index = row[0].Int();
        if (mission->_i32Index <= 0) {
            Log::Error("TextData_MunpaMission Index가 0보다 작거나 같음StrArray : {}", row.Text());
            return false;
        }
        row.Read(From, mission->_i32MinLv, mission->_i32MaxLv);
        // The five missions are in columns 3 to 7.
        for (int i = 0; i < mission->_i32MissionList.Count(); ++i)
            mission->_i32MissionList[i] = row[Missions + i].Int();
        // The first row with an index stays. A repeated one is logged but still returns true,
        // unlike an index of 0 or less.
        if (dic_TextData_Mission.Contains(mission->_i32Index))
            Log::Error("TextData_MunpaMission Index가 이미 키 값에 존재합니다.StrArray : {}", row.Text());
        else
            dic_TextData_Mission.Add(mission->_i32Index, mission);
        return true;
    });
}

// Replaces the whole week: both dictionaries are cleared first, so an empty span leaves no
// missions, and those no longer sent disappear from both.
void TextData_MunpaMission::Set_MissionData(std::span<const MunpaMissionInfo> bangpaMissionInfos) {
    dic_Week_MissionData.Clear();
    auto& accepted = Game().dicQuest_Munpa_New;
    accepted.Clear();
    for (const MunpaMissionInfo& info : bangpaMissionInfos) {
        if (info._i32Index <= 0) continue;
        auto mission = std::make_shared<MunpaMission_Data>();
        mission->_iQIndex = info._i32Index;
        mission->_bClear = info._bClear;
        // Only the first of the server's values is kept as the progress.
        mission->_i32CurValue = info._i32Value[0];
        mission->_bReward = info._bReward;
        mission->_bAccepted = info._bAccept;
        dic_Week_MissionData.Ensure(mission->_iQIndex) = mission;
        // Copies the pointer, not the record, so this entry refers to the mission created above.
        if (mission->_bAccepted && !accepted.Contains(mission->_iQIndex)) accepted.Add(mission->_iQIndex, mission);
    }
}

// Looks in the quest table, not in dic_TextData_Mission, so the quests must have been read before
// states are asked for.
bool TextData_MunpaMission::MissionEmpty_Check(int _i32FindKey) {
    return TextDataHolder::GetTextData_QuestInfo().Find(_i32FindKey) != nullptr;
}
MissionState TextData_MunpaMission::Get_MissionState(int _i32FindKey) const {
    const std::shared_ptr<MunpaMission_Data> mission = dic_Week_MissionData.Get(_i32FindKey);
    const bool hasQuest = MissionEmpty_Check(_i32FindKey); // in spite of its name
    if (!mission || !hasQuest) return MissionState::Lock;
    // Completion is checked before acceptance: a mission that is clear, unrewarded and not marked
    // as accepted gives Success_Wait, not UnAccepted.
    if (mission->_bClear) return mission->_bReward ? MissionState::Success : MissionState::Success_Wait;
    return mission->_bAccepted ? MissionState::UnSuccess : MissionState::UnAccepted;
}
