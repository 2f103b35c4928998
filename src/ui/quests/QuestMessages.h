// The numbers of the requests to the server for each kind of quest.
#pragma once

#include "game/GameMain.h"
#include "requests/NetworkMain.h"

struct QuestMessages {
    QUEST_MSG_TYPE Accept, Move, Reward;
};
// A kind without a case of its own, such as Region or Munpa, gets QUEST_MSG_ERROR for all three
// requests, so check the kind before handing the result to AskServer.
inline QuestMessages MessagesOf(QuestType_New kind) {
    using enum QUEST_MSG_TYPE;
    switch (kind) {
    case QuestType_New::Main: return {QUEST_MSG_MAIN_ACCEPT, QUEST_MSG_MAIN_MOVE, QUEST_MSG_MAIN_REWARD};
    // Side quests take their reward with an ELSE request, not an AREA one.
    case QuestType_New::Sub: return {QUEST_MSG_AREA_ACCEPT, QUEST_MSG_AREA_WARP, QUEST_MSG_ELSE_REWARD};
    case QuestType_New::Special:
        return {QUEST_MSG_SPECIAL_QUEST_ACCEPT, QUEST_MSG_SPECIAL_QUEST_WARP, QUEST_MSG_SPECIAL_QUEST_REWARD};
    default: return {QUEST_MSG_ERROR, QUEST_MSG_ERROR, QUEST_MSG_ERROR};
    }
}
inline void AskServer(QUEST_MSG_TYPE request, int quest) {
    Game().networkMain->QuestProcess(ToInt(request), quest);
}
