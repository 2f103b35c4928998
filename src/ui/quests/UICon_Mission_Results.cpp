// Rewards of missions that the server has given without being asked, several at once.
#include "engine/Log.h"
#include "game/records/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Mission.h"
#include "ui/framework/UIManager.h"
#include "ui/quests/MissionCon_Achievement.h"
#include "ui/quests/MissionCon_Mission.h"
#include "ui/quests/UICon_Mission.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
using Paid = UICon_Mission::Struct_RewardData;

// what comes straight from the callers and ends in a blank, as the number follows it without a
// separator.
void Complain(const char* what, int mission) {
    Log::Error("UICon_Mission _  RewardAll_Result_Process  - Error : {}{}", what, mission);
}

// Replaces the mission by the next one of its chain. False when its reward wasn't paid.
bool Apply(const Paid& paid) {
    auto& records = Game().dicQuest_Achieve;
    const TextData_Mission& missions = TextDataHolder::GetTextData_Mission();
    const auto record = records.Get(paid._iIndex);
    if (!record) {
        Complain("지금 등록되있지 않은 인덱스 받음 ", paid._iIndex);
        return false;
    }
    // A result the server reports as failed is only logged as information; the mission stays in
    // the records and gets no rewards.
    if (!paid._bResult) {
        Log::Info("결과 실패 기록 {} / ", paid._iIndex);
        return false;
    }
    if (!missions.Find(paid._iIndex)) {
        Complain("텍스트 데이터에 없는 인덱스 값 받음 ", paid._iIndex);
        return false;
    }
    if (paid._iNextIndex != 0 && !missions.Find(paid._iNextIndex)) {
        Complain("텍스트 데이터에 없는 다음 업적 인덱스 값 받음 ", paid._iNextIndex);
        return false;
    }
    // The checks above all come before the first change, so a refused entry leaves the records
    // untouched. The record removed here is restarted and stored again under the next index; with
    // a next index of 0 the chain ends and nothing takes its place.
    records.Remove(paid._iIndex);
    if (paid._iNextIndex == 0) return true;
    record->QuestStart(paid._iNextIndex, 0);
    records.Set(paid._iNextIndex, record);
    return true;
}
} // namespace

// Gathers results over several calls: as long as bNext is set they only pile up in
// _Dic_RewardDataSet. The spans are read in parallel and iIndex sets the length, so the other two
// must be at least as long. A result of 0 means success: {7, 0}, {0, 0}, {8, 0} leaves one entry,
// mission 7 paid and followed by 8.
void UICon_Mission::RewardAll_Result(std::span<const int> iIndex, std::span<const int> iResult,
                                     std::span<const int> iNextIndex, bool bNext) {
    for (size_t i = 0; i < iIndex.size(); ++i) {
        if (iIndex[i] == 0) continue; // unused places of the message
        if (_Dic_RewardDataSet.Contains(iIndex[i]))
            Log::Error("UICon_Mission _  RewardAll_Result  - Error : 서버에서 같은 인덱스 결과 받은듯? ");
        else
            _Dic_RewardDataSet.Add(iIndex[i], {iIndex[i], iResult[i] == 0, iNextIndex[i]});
    }
    // The member is emptied before the batch is processed, so the next batch starts from nothing
    // and the check for duplicates covers one batch only.
    if (!bNext) RewardAll_Result_Process(std::exchange(_Dic_RewardDataSet, {}));
}

void UICon_Mission::RewardAll_Result_Process(const Dictionary<int, Struct_RewardData>& Data) {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    MissionRewards sum;
    Dictionary<int, int> nextOf; // by mission, the one that replaces it, or 0
    for (const auto& [index, paid] : Data) {
        if (!Apply(paid)) continue;
        // Find can be dereferenced here because Apply has refused missions that the table lacks.
        sum.Add(*TextDataHolder::GetTextData_Mission().Find(index), own ? own->_Job : JOB_TYPE{});
        nextOf.Add(index, paid._iNextIndex);
    }
    sum.Show(GameMain::GetAutoTranslate("UICon_Mission.RewardAll_Result_Process.515.85"));
    _MissionCon_Mission->Reward_Process(nextOf);
    _MissionCon_Achievement->Reward_Process(nextOf);
}
