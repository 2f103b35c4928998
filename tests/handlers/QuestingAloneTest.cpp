// What automatic quests and hunts do where a quest leads.
#include "handlers/QuestAnswersTest.h"

#include "ui/hud/HuntHere.h"

using namespace QuestAction;

class QuestingAloneTest : public QuestAnswersTest {};

// Whoever is led to somebody shall talk to him, and not run off to hunt. Where his prey lives he hunts on.
TEST_F(QuestingAloneTest, OnlyTheWayToATalkEndsTheHunt) {
    const std::pair<int, int> steps[]{{Accept, Talk}, {Move, Talk}, {Move, Hares}, {Reward, Talk}};
    for (const auto& [step, quest] : steps) {
        net->QuestProcess(step, quest);
        EXPECT_EQ(net->_bQuestWarpAuto, step == Move && quest == Talk) << step << " " << quest;
        Requests::EndAll(RequestEnd::Answered);
    }
    net->QuestProcess(Move, Talk);
    Refuse(Move, Talk);
    EXPECT_FALSE(net->_bQuestWarpAuto) << "the next place that he comes to has nothing to do with it";
}

// The prey lives elsewhere on the ground to which the quest has led him.
TEST_F(QuestingAloneTest, HuntsWhereThePreyLivesOnceHeHasTalked) {
    constexpr int Bats = 145, Ground = 483;
    const Int3 prey{76, 58};
    const RunningRoutine& gauge = Game().UIManager_->AutoQuestGaugeCoroutine; // leads to the hunt
    StandOnMap(Ground, 16);
    me->finaltilexy = Game().playerControl->requestedTile = {101, 37, 0};
    net->currentOrder = ProcessOrder::regen;
    Game().bCurDungeon = Game().bautoQuest = true;
    Hold(Bats, true);
    tracker->_bbMapLoadWait = net->_bQuestWarpAuto = true;
    HuntHere(*Game().UIManager_->BaseScreenUI_, *me);
    EXPECT_FALSE(gauge.IsRunning());
    Count(Bats, 1, 1);
    App::RunFrames(2);
    EXPECT_EQ(Game().playerControl->GetFinalDest(), prey);
    EXPECT_FALSE(gauge.IsRunning());
    Game().playerControl->ClearAllAction(); // as when he has come there
    App::RunFrames(2);
    EXPECT_TRUE(gauge.IsRunning());
}

TEST_F(QuestingAloneTest, WhatThePlayerHasToDoHimselfIsNoHindranceOnceItIsDone) {
    constexpr int Boar = 5; // to hunt it, and to put on a better weapon
    Hold(Boar, true);
    EXPECT_FALSE(Game().CheckAutoQuest(Boar));
    Count(Boar, 2, 1);
    EXPECT_TRUE(Game().CheckAutoQuest(Boar));
    Count(Boar, 1, 1);
    EXPECT_TRUE(Game().CheckAutoQuest(Boar)) << "he only has to tell of it";
}

TEST_F(QuestingAloneTest, LeadsToQuestsOfTheTutorialToo) {
    me->finaltilexy = {10, 10, 0}; // far from the hares
    for (const bool isAutomatic : {false, true}) {
        Game().bautoQuest = isAutomatic;
        Hold(Hares, false);
        Receive(Accept, Hares);
        App::RunFrames(5);
        EXPECT_EQ(Game().UIManager_->IsUIConActive(enum_UICon::UICon_Confirm_Cost), isAutomatic);
    }
}
