// A player who does quests. An operator's orders spare him parts of the way.
#pragma once

#include "PlayerTest.h"

class Quester : public Wanderer {
public:
    using Wanderer::Wanderer;

    // --- The story
    // Brings him to that quest of the story, and accepts it.
    bool Begins(int quest) {
        Order(Story, quest);
        return Accepts(quest);
    }
    bool Accepts(int quest) { return AskAboutQuest(QuestAction::Accept, quest).iResult == SUCCESS; }
    int AskForReward(int quest) { return AskAboutQuest(QuestAction::Reward, quest).iResult; }
    bool IsLedTo(int quest) { return AskAboutQuest(QuestAction::Move, quest).iResult == SUCCESS && EnterMap(); }
    // Talks to somebody near about the quest, and returns the result code.
    int TalkTo(int npc, int quest) { return AskAboutQuest(QuestAction::Goal, quest, Nearest(npc)).iResult; }

    // --- What he has been told
    bool HasReached(int quest) {
        Settle();
        return std::ranges::any_of(All<SP_Quest_Process>(), [&](const SP_Quest_Process& news) {
            return news.iType == QuestAction::Complete && news.iQIDX == quest;
        });
    }
    // How far a goal of the quest has come. Goals count from 1.
    int CountOf(int quest, int goal) {
        Settle();
        int count = 0;
        for (const SP_Quest_Process& news : All<SP_Quest_Process>())
            if (news.iType == QuestAction::Goal && news.iQIDX == quest && news.iGoalNum == goal) count = news.iVar;
        return count;
    }
};

// One player who does quests.
using QuesterTest = PlayerTestOf<Quester>;
