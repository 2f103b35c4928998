// Presses on requests, and on missions of the clan.
#include "ui/quests/QuestCourse.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaMission.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/quests/TextData_Request.h"
#include "ui/quests/UICon_Request.h"

void QuestCourse::ClickRequest(int i32RequestIndex) {
    const _TextData_Request* row = TextDataHolder::GetTextData_Request().m_dicTextData_Request.Get(i32RequestIndex);
    const std::shared_ptr<RequestData> data = Game().dic_RegistRequestData.Get(i32RequestIndex);
    // Both are needed: the row from the tables and the player's own record. If either is missing,
    // the press is logged and nothing is sent.
    if (!row || !data) return Log::Error("QuestTapCon - ClickRequest Error -index : {}", i32RequestIndex);
    // A finished request asks for its reward; an open one leads the player on instead.
    if (data->_bClear)
        return Game().networkMain->SendRequestProcess(enum_RequestProcess::REQUEST_MSG_REWARD, row->_i32Index, true);
    UICon_Request::ClickRequestWarp(i32RequestIndex);
}

// The same index is used in the weekly missions and in the quest table, so a mission needs an
// entry in both. A press on an unfinished mission does nothing, and only a finished one asks the
// server for its reward.
void QuestCourse::ClickMunpaQuestList(int iQindex) {
    const auto mission = TextDataHolder::GetTextData_MunpaMission().dic_Week_MissionData.Get(iQindex);
    const Quest* quest = TextDataHolder::GetTextData_QuestInfo().Find(iQindex);
    if (!quest || !mission) return Log::Error("QuestTapCon - ClickMunpaQuestList Error -index : {}", iQindex);
    if (mission->_bClear) Game().networkMain->BangPa_MissionReward_Request(iQindex);
}
