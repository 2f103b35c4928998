#include "requests/QuestRequests.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "world/control/PlayerControl.h"

// Tells the player if something keeps him from going where the quest leads. False if nothing does.
static bool TellIfHindered(QUEST_MSG_TYPE type) {
    using enum QUEST_MSG_TYPE;
    const auto isOneOf = [type](std::initializer_list<QUEST_MSG_TYPE> types) {
        return std::ranges::find(types, type) != types.end();
    };
    const bool needsLegs = isOneOf({QUEST_MSG_MAIN_MOVE, QUEST_MSG_AREA_WARP, QUEST_MSG_AREA_WARP_Complete});
    const bool leadsAway = isOneOf({QUEST_MSG_MAIN_MOVE, QUEST_MSG_AREA_WARP, QUEST_MSG_SPECIAL_QUEST_WARP});
    if (needsLegs && Game().playerControl->IsMoveStun()) {
        ToastWords("SYSTEM.PLAYER.CANT.MOVE");
        return true;
    }
    if (leadsAway)
        if (const int against = Game().TryWarp(-1, {enum_TryWarpBit::OnTutorial})) {
            Game().TryWarpErrorMsg(against);
            return true;
        }
    return false;
}
static bool IsReward(QUEST_MSG_TYPE type) {
    return type == QUEST_MSG_TYPE::QUEST_MSG_ELSE_REWARD || type == QUEST_MSG_TYPE::QUEST_MSG_MAIN_REWARD;
}
void QuestRequests::QuestProcess(int type, int qidx, uint32_t unique, int selectnum, bool NeedLock) {
    if (TellIfHindered(QUEST_MSG_TYPE{type})) return;
    auto quest = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Get(qidx);
    _bQuestWarpAuto = quest && quest->BeginsWith(GoalType::Talk);
    if (IsReward(QUEST_MSG_TYPE{type}) && !Game().InvenWeightCheck())
        return ToastWords("UI.ALARM.ERROR.INVENWEIGHT_OVER");
    if (type == ToInt(QUEST_MSG_TYPE::QUEST_MSG_MAIN_MOVE))
        _dic_TempValue_Save.Set(NetworkMain_Temp_Value::Warp_FadeType, 1);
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
    if (type == enum_RequestProcess::REQUEST_MSG_WARP)
        _dic_TempValue_Save.Set(NetworkMain_Temp_Value::Warp_FadeType, 1);
    Requests::Send(packet, NeedLock ? std::optional(UILock::QuestProcess) : std::nullopt);
}

void QuestRequests::SendTutorialSKip() {
    Requests::Send(CP_TUTORIAL_SKIP(), UILock::None, "CM_TUTORIAL_SKIP : ");
}

// Claims the reward of a mission; with (0, 0), asks how far the player has come.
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
