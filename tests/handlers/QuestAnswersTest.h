// The base of tests of what the server tells about tasks, to a player who has the tracker of quests on his screen.
#pragma once

#include "ui/quests/QuestTrackerTest.h"

#include "QuestActions.h"

class QuestAnswersTest : public QuestTrackerTest {
protected:
    void SetUp() override {
        QuestTrackerTest::SetUp();
        process = Game().networkProcess.get();
        me->finaltilexy = {104, 57, 0}; // ten tiles from the hares and from the people who ask for their skins
    }
    // The server's news of a quest: `type` is one of QuestAction or a step of missions, `goal` counts from 1, and what
    // `value` means depends on the type: how far the goal has come, or the next quest. Any result but 0 is a refusal.
    void Receive(int type, int quest, int goal = 0, int value = 0, int result = 0) {
        SP_Quest_Process answer;
        answer.iResult = result;
        answer.iType = type;
        answer.iQIDX = quest;
        answer.iGoalNum = goal;
        answer.iVar = value;
        answer.bAnswer = true;
        process->ReceiveQuestProcess(answer);
    }
    // The quest in one line, such as "2 taken 3/0/0": its number, its state, and what is done of its goals 1, 2 and 5.
    static std::string Held(const QuestData_Main& quest) {
        return fmt::format("{} {} {}/{}/{}", quest.iQuestIndex, quest.bProgress ? "taken" : "offered", quest.iGoalCnt1,
                           quest.iGoalCnt2, quest.iGoalCnt5);
    }
    static std::string Held() { return Held(*Game().mainQuest); }

    // Quests of the story, side quests, and special quests. The first one asks for so many hares: AllHares.
    enum { Hares = 2, Skins = 3, Chief = 9, Side = 1001, NextSide, LastSide, Special = 2001, NextSpecial };
    static constexpr int AllHares = 5, Refused = 225;
    NetworkProcess* process = nullptr;
};
