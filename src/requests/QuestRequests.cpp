/*
 * Checks on the client whether the player can take a step in a quest, and sends the request only
 * then. StepOf sorts the steps by what they do to him, and QuestProcess runs the checks that
 * follow from this, each with its own way to refuse. It also notes for the next arrival whether a
 * warp leads to a quest where he stays. The other methods fill a packet and send it with few
 * checks or none.
 */
#include "requests/QuestRequests.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/records/QuestCounts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Quests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "world/control/PlayerControl.h"

// What a step in a quest does to the player, and so what can keep him from it.
struct QuestStep {
    bool NeedsLegs = false; // he must be able to walk
    bool Warps = false;     // the server brings him to the quest's place
    bool Pays = false;      // he gets the reward, which he has to carry
};
// Steps that aren't named here, also unknown numbers, get no flag and are sent unchecked.
// QUEST_MSG_AREA_WARP_Complete needs legs but doesn't warp, so MayWarp isn't asked for it;
// QUEST_MSG_SPECIAL_QUEST_WARP is the reverse and goes out even while the player can't walk.
static QuestStep StepOf(QUEST_MSG_TYPE type) {
    using enum QUEST_MSG_TYPE;
    switch (type) {
    case QUEST_MSG_MAIN_MOVE:
    case QUEST_MSG_AREA_WARP: return {.NeedsLegs = true, .Warps = true};
    case QUEST_MSG_AREA_WARP_Complete: return {.NeedsLegs = true};
    case QUEST_MSG_SPECIAL_QUEST_WARP: return {.Warps = true};
    case QUEST_MSG_MAIN_REWARD:
    case QUEST_MSG_ELSE_REWARD: return {.Pays = true};
    default: return {};
    }
}
// Whether the player stays where the quest leads him: he speaks to somebody, uses something or gathers what grows
// there.
static bool StaysThere(int quest) {
    const auto* row = TextDataHolder::GetTextData_QuestInfo().Find(quest);
    // A quest without a row in the table counts as one where he doesn't stay.
    return row && (row->GoesOnWith(GoalType::Talk) || row->GoesOnWith(GoalType::Use) || BeginsWithHarvest(*row));
}
void QuestRequests::QuestProcess(int type, int qidx, uint32_t unique, int selectnum, bool NeedLock) {
    GameMain& game = Game();
    const QuestStep step = StepOf(QUEST_MSG_TYPE{type});
    if (step.NeedsLegs && game.playerControl->IsMoveStun()) return ToastWords("SYSTEM.PLAYER.CANT.MOVE");
    if (step.Warps && !game.MayWarp({enum_TryWarpBit::OnTutorial})) return;
    // Written at each step that gets this far, so a step without a warp also clears what an
    // earlier one has left. A warp to a quest that goes on with a talk gives true, a claimed
    // reward gives false. A step refused above leaves the old value.
    _bQuestWarpAuto = step.Warps && StaysThere(qidx);
    if (step.Pays && !game.InvenWeightCheck()) return ToastWords("UI.ALARM.ERROR.INVENWEIGHT_OVER");

    CP_Quest_Process packet;
    packet.iType = type;
    packet.iQIDX = qidx;
    packet.uUnique = unique;
    packet.iSelectNum = selectnum;
    Requests::Send(packet, Requests::LockIf(NeedLock, UILock::QuestProcess), "CM_QUEST_PROCESS : {} / {} / {}/{}", type,
                   qidx, unique, selectnum);
}

void QuestRequests::ReceiveAllMissionReward(int type) {
    CP_ALL_PROCESS_REWARD packet;
    packet._i32RewardProcessType = type;
    Requests::Send(packet, UILock::QuestProcess, "CM_ALL_PROCESS_REWARD : {}", type);
}

void QuestRequests::SendRequestProcess(enum_RequestProcess type, int qidx, bool NeedLock) {
    // Only the warp has a condition here. Unlike QuestProcess, this leaves _bQuestWarpAuto as it
    // is.
    if (type == enum_RequestProcess::REQUEST_MSG_WARP && !Game().MayWarp()) return;
    CP_Request_Process packet;
    packet._i32Type = ToInt(type);
    packet._i32QIDX = qidx;
    Log::Info("CP_Request_Process : {} / {}", EnumName(type), qidx);
    Requests::Send(packet, Requests::LockIf(NeedLock, UILock::QuestProcess));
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
    Requests::SendAwaited(packet, "CM_FUNCTIONAL_NPC : {}", npcIndex);
}

void QuestRequests::SendFunctionalCountRefresh() {
    Log::Info("CM_FUNCTIONAL_COUNT_REFRESH : ");
    // Goes straight to the connection and names no lock, so the player can go on while the answer
    // is under way.
    Game().networkMain->SendPacket(CP_FUNCTIONAL_COUNT_REFRESH());
}
