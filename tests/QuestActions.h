// Short names for the numbers by which the game and its server talk about quests.
#pragma once

#include "protocol/enums/Quests.h"

// What CP_Quest_Process asks for. The server's messages use the same numbers.
namespace QuestAction {
enum : int32_t {
    Accept = ToInt(QUEST_MSG_TYPE::QUEST_MSG_MAIN_ACCEPT), // a quest of the story, also the next three
    Complete = ToInt(QUEST_MSG_TYPE::QUEST_MSG_MAIN_COMPLETE),
    Reward = ToInt(QUEST_MSG_TYPE::QUEST_MSG_MAIN_REWARD),
    Move = ToInt(QUEST_MSG_TYPE::QUEST_MSG_MAIN_MOVE),
    AcceptSide = ToInt(QUEST_MSG_TYPE::QUEST_MSG_AREA_ACCEPT), // a side quest
    GiveUpSide = ToInt(QUEST_MSG_TYPE::QUEST_MSG_AREA_DECLINE),
    MoveForSide = ToInt(QUEST_MSG_TYPE::QUEST_MSG_AREA_WARP),
    RewardSide = ToInt(QUEST_MSG_TYPE::QUEST_MSG_ELSE_REWARD),
    AcceptSpecial = ToInt(QUEST_MSG_TYPE::QUEST_MSG_SPECIAL_QUEST_ACCEPT),
    RewardSpecial = ToInt(QUEST_MSG_TYPE::QUEST_MSG_SPECIAL_QUEST_REWARD),
    Goal = ToInt(QUEST_MSG_TYPE::QUEST_MSG_GOAL), // the quest's progress
    CountMission = ToInt(QUEST_MSG_TYPE::Mission_ValueChange),
    CompleteMission = ToInt(QUEST_MSG_TYPE::Miision_Clear),
    RewardMission = ToInt(QUEST_MSG_TYPE::Mission_Reward),
    SpeakUp = ToInt(QUEST_MSG_TYPE::QUEST_MSG_QuestActionOn), // somebody speaks on the way
    GoOn = ToInt(QUEST_MSG_TYPE::QUEST_MSG_RELAY_SETTING),    // with the next quest of a chain
};
} // namespace QuestAction

// The same for requests, which hang on boards: CP_Request_Process.
namespace RequestAction {
enum : int32_t {
    List = ToInt(enum_RequestProcess::REQUEST_MSG_REQUESTLIST),
    Refresh = ToInt(enum_RequestProcess::REQUEST_MSG_REFLESH),
    Accept = ToInt(enum_RequestProcess::REQUEST_MSG_ACCEPT),
    GiveUp = ToInt(enum_RequestProcess::REQUEST_MSG_DECLINE),
    Warp = ToInt(enum_RequestProcess::REQUEST_MSG_WARP),
    Complete = ToInt(enum_RequestProcess::REQUEST_MSG_Complete),
    Reward = ToInt(enum_RequestProcess::REQUEST_MSG_REWARD),
    Count = ToInt(enum_RequestProcess::REQUEST_MSG_GOAL),
};
} // namespace RequestAction
