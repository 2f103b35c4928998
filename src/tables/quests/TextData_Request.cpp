#include "tables/quests/TextData_Request.h"

#include "game/records/Quests.h"

enum_RequestState TextData_Request::GetQuestState(const RequestData& questData) {
    if (questData._bClear) return questData._bReward ? enum_RequestState::End : enum_RequestState::NeedReward;
    return questData._bProgress ? enum_RequestState::Process : enum_RequestState::Ready;
}
