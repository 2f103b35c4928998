// The base of tests of what the server tells about tasks, to a player who has the tracker of quests on his screen.
#pragma once

#include "ui/quests/QuestTrackerTest.h"

#include "QuestActions.h"
#include "tables/ResultCodes.h"

class QuestAnswersTest : public QuestTrackerTest {
protected:
    void SetUp() override {
        QuestTrackerTest::SetUp();
        process = Game().networkProcess.get();
        me->finaltilexy = {104, 57, 0}; // ten tiles from the hares and from the people who ask for their skins
    }
    // The server tells that something was done with a quest or a mission: one of QuestAction. `value` is the quest that
    // follows, or how far the mission has come.
    void Receive(int action, int quest, int value = 0) { process->ReceiveQuestProcess(NewsOf(action, quest, value)); }
    void Refuse(int action, int quest) {
        SP_Quest_Process news = NewsOf(action, quest, 0);
        news.iResult = Refused;
        process->ReceiveQuestProcess(news);
    }
    // So much of a goal is done. Goals count from 1; SP_Quest_Process::AllGoals stands for all of them.
    void Count(int quest, int goal, int done) {
        SP_Quest_Process news = NewsOf(QuestAction::Goal, quest, done);
        news.iGoalNum = goal;
        process->ReceiveQuestProcess(news);
    }
    // The quest that the player has, of the story where no other is named. It is compared with Offered or with Taken,
    // which also says what is done of its goals 1, 2 and 5.
    static std::string Held(const QuestData_Main& quest) {
        return Written(quest.iQuestIndex, quest.bProgress, quest.iGoalCnt1, quest.iGoalCnt2, quest.iGoalCnt5);
    }
    static std::string Held() { return Held(*Game().mainQuest); }
    static std::string Offered(int quest) { return Written(quest, false, 0, 0, 0); }
    static std::string Taken(int quest, int first = 0, int second = 0, int fifth = 0) {
        return Written(quest, true, first, second, fifth);
    }

    // More quests of the content: a fight with a single foe, and side quests.
    static constexpr int Chief = 9, Side = Tusks, NextSide = 1002, LastSide = Patrol;
    static constexpr int AllHares = 5; // how many hares the quest Hares asks for
    static constexpr int Refused = ENUM_ALL_ERROR_QUEST_REWARD_INVENTORY_MASS; // one of many reasons
    NetworkProcess* process = nullptr;

private:
    static std::string Written(int quest, bool isTaken, int first, int second, int fifth) {
        return fmt::format("{} {} {}/{}/{}", quest, isTaken ? "taken" : "offered", first, second, fifth);
    }
    static SP_Quest_Process NewsOf(int action, int quest, int value) {
        SP_Quest_Process news;
        news.iType = action;
        news.iQIDX = quest;
        news.iVar = value;
        news.bAnswer = true;
        return news;
    }
};
