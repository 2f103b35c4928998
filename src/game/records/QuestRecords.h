// The progress of quests, missions and requests.
#pragma once

#include "engine/Standard.h"

// A story quest with up to five counters.
struct QuestData_Main {
    int iQuestIndex = 0; // 0: no quest
    bool bProgress = false;
    int iGoalCnt1 = 0, iGoalCnt2 = 0, iGoalCnt3 = 0, iGoalCnt4 = 0, iGoalCnt5 = 0;
    bool IsClear = false;
    bool IsOfferSeen = false; // the player has seen the offer in the quest window

    void QuestStart(int QuestIndex, bool _bProgress = false, int Cnt1 = 0, int Cnt2 = 0, int Cnt3 = 0, int Cnt4 = 0,
                    int Cnt5 = 0) {
        *this = {QuestIndex, _bProgress, Cnt1, Cnt2, Cnt3, Cnt4, Cnt5, false, false};
    }
};

// A mission, an achievement or a quest of an area.
struct QuestData {
    int iQuestIndex = 0;
    bool _bProgress = false;
    bool bReward = false; // the player has received the reward
    int iGoalCnt = 0;
    bool IsClear = false;

    bool IsClaimable() const { return IsClear && !bReward; } // its reward waits for the player
    QuestData& QuestStart(int QuestIndex, int GoalCnt) { return *this = {QuestIndex, true, false, GoalCnt, false}; }
};

// A mission whose reward the server has given without being asked.
struct Struct_RewardData {
    int _iIndex = 0;
    bool _bResult = false; // it was paid
    int _iNextIndex = 0;   // the next mission of its chain; 0: none
};

// A request from the board of a region.
struct RequestData {
    int _i32Local = -1; // the region of the board; -1: none
    int _i32Index = 0, _i32ProcessValue = 0;
    bool _bProgress = false, _bClear = false;
    bool _bReward = false; // the player has received the reward

    RequestData& RequestStart(int i32Local, int i32Index, int i32ProcessValue) {
        return *this = {i32Local, i32Index, i32ProcessValue, true, false, false};
    }
};

struct TutorialData {
    int iTutorialIndex = 0, iTutorialSubIndex = 0;
};

// A mission of the clan.
struct MunpaMission_Data {
    int _iQIndex = 0; // the row of the quest table
    bool _bClear = false;
    int _i32CurValue = 0;
    bool _bReward = false; // the player has received the reward
    bool _bAccepted = false;
};
