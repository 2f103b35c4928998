#include "requests/QuestRequests.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "world/control/PlayerControl.h"

// Whether the server brings the player to the quest's place when he asks for this.
static bool LeadsToQuest(QUEST_MSG_TYPE type) {
    using enum QUEST_MSG_TYPE;
    return type == QUEST_MSG_MAIN_MOVE || type == QUEST_MSG_AREA_WARP || type == QUEST_MSG_SPECIAL_QUEST_WARP;
}
static bool NeedsLegs(QUEST_MSG_TYPE type) {
    using enum QUEST_MSG_TYPE;
    return type == QUEST_MSG_MAIN_MOVE || type == QUEST_MSG_AREA_WARP || type == QUEST_MSG_AREA_WARP_Complete;
}
// Tells the player if something keeps him from going where the quest leads. False if nothing does.
static bool TellIfHindered(QUEST_MSG_TYPE type) {
    if (NeedsLegs(type) && Game().playerControl->IsMoveStun()) {
        ToastWords("SYSTEM.PLAYER.CANT.MOVE");
        return true;
    }
    if (LeadsToQuest(type))
        if (const int against = Game().TryWarp(-1, {enum_TryWarpBit::OnTutorial})) {
            Game().TryWarpErrorMsg(against);
            return true;
        }
    return false;
}
static bool IsReward(QUEST_MSG_TYPE type) {
    return type == QUEST_MSG_TYPE::QUEST_MSG_ELSE_REWARD || type == QUEST_MSG_TYPE::QUEST_MSG_MAIN_REWARD;
}
static bool BeginsWithTalk(int quest) {
    const auto* row = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Get(quest);
    return row && row->BeginsWith(GoalType::Talk);
}
void QuestRequests::QuestProcess(int type, int qidx, uint32_t unique, int selectnum, bool NeedLock) {
    const QUEST_MSG_TYPE step{type};
    if (TellIfHindered(step)) return;
    _bQuestWarpAuto = LeadsToQuest(step) && BeginsWithTalk(qidx);
    if (IsReward(step) && !Game().InvenWeightCheck()) return ToastWords("UI.ALARM.ERROR.INVENWEIGHT_OVER");
    CP_Quest_Process packet;
    packet.iType = type;
    packet.iQIDX = qidx;
    packet.uUnique = unique;
    packet.iSelectNum = selectnum;
    const auto reason = NeedLock ? std::optional(UILock::QuestProcess) : std::nullopt;
    Requests::Send(packet, reason, "CM_QUEST_PROCESS : {} / {} / {}/{}", type, qidx, unique, selectnum);
}

void QuestRequests::ReceiveAllMissionReward(int type) {
    CP_ALL_PROCESS_REWARD packet;
    packet._i32RewardProcessType = type;
    Requests::Send(packet, UILock::QuestProcess, "CM_ALL_PROCESS_REWARD : {}", type);
}

void QuestRequests::SendRequestProcess(enum_RequestProcess type, int qidx, bool NeedLock) {
    GameMain& game = Game();
    if (type == enum_RequestProcess::REQUEST_MSG_WARP)
        if (const int against = game.TryWarp(-1)) return game.TryWarpErrorMsg(against);
    CP_Request_Process packet;
    packet._i32Type = ToInt(type);
    packet._i32QIDX = qidx;
    Log::Info("CP_Request_Process : {} / {}", EnumName(type), qidx);
    Requests::Send(packet, NeedLock ? std::optional(UILock::QuestProcess) : std::nullopt);
}

void QuestRequests::SendTutorialSKip() {
    Requests::Send(CP_TUTORIAL_SKIP(), "CM_TUTORIAL_SKIP : ");
}

void QuestRequests::SendGuideQuest(int week, int questIndex) {
    CP_GUIDE_QUEST packet;
    packet.i32Week = week;
    packet.i32Index = questIndex;
    Log::Info("CP_GUIDEQUEST COMPLETE");
    Requests::Send(packet, UILock::UICon_GuideQuest);
}

void QuestRequests::SendFunctionalNPC(uint32_t npcIndex) {
    CP_FUNCTIONAL_NPC packet;
    packet._uiNpcIndex = npcIndex;
    Requests::SendUnlocked(packet, "CM_FUNCTIONAL_NPC : {}", npcIndex);
}

void QuestRequests::SendFunctionalCountRefresh() {
    Requests::SendUnlocked(CP_FUNCTIONAL_COUNT_REFRESH(), "CM_FUNCTIONAL_COUNT_REFRESH : ");
}
