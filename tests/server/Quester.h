// A player who does quests, with an operator's orders where he needn't go the whole way.
#pragma once

#include "Wanderer.h"

class Quester : public Wanderer {
public:
    using Wanderer::Wanderer;

    // --- The story
    // He is so far in it, and has accepted that quest.
    bool Begins(int quest) {
        Order(Story, quest);
        return Accepts(quest);
    }
    bool Accepts(int quest) { return AskAboutQuest(QuestAction::Accept, quest).iResult == SUCCESS; }
    int AskForReward(int quest) { return AskAboutQuest(QuestAction::Reward, quest).iResult; }
    bool IsLedTo(int quest) { return AskAboutQuest(QuestAction::Move, quest).iResult == SUCCESS && EnterMap(); }
    // Somebody near who is part of it.
    int TalkTo(int npc, int quest) { return AskAboutQuest(QuestAction::Goal, quest, Nearest(npc)).iResult; }

    // --- What he has been told
    bool HasReached(int quest) {
        Settle();
        return std::ranges::any_of(All<SP_Quest_Process>(), [&](const SP_Quest_Process& news) {
            return news.iType == QuestAction::Complete && news.iQIDX == quest;
        });
    }
    // How far one of its goals has come; they count from 1.
    int CountOf(int quest, int goal) {
        Settle();
        int count = 0;
        for (const SP_Quest_Process& news : All<SP_Quest_Process>())
            if (news.iType == QuestAction::Goal && news.iQIDX == quest && news.iGoalNum == goal) count = news.iVar;
        return count;
    }
};
