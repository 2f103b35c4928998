// Quests from their offer to the next quest: what the tracker asks the server for, and when.
#include "ui/quests/QuestTrackerTest.h"

#include "tables/ResultCodes.h"

// Follows quests through the tracker by calling its handlers in the order in which the server's
// answers would come, then looking at the request sent and at the records in Game(). The story
// goes from accepting to completing, claiming and the next offer; side quests end up in a list of
// finished ones; special quests open by level.
class QuestCourseTest : public QuestTrackerTest {};

TEST_F(QuestCourseTest, LeadsAQuestFromItsOfferToTheNext) {
    constexpr int BagIsFull = 2; // a result code
    Hold(Hares, false);
    tracker->Update_QuestCon();
    tracker->MainQuestAccept_ConfirmRecive(true);
    const auto asked = [this] {
        const auto sent = Sent<CP_Quest_Process>();
        return std::pair(static_cast<QUEST_MSG_TYPE>(sent.iType), int(sent.iQIDX));
    };
    using enum QUEST_MSG_TYPE;
    EXPECT_EQ(asked(), std::pair(QUEST_MSG_MAIN_ACCEPT, int{Hares}));

    // Four of five: completing still has to claim the reward, and it fills the count up to 5.
    Hold(Hares, true, 4);
    tracker->MainQuestComplete(); // by the server's word, whatever the counter says
    EXPECT_EQ(asked(), std::pair(QUEST_MSG_MAIN_REWARD, int{Hares}));
    EXPECT_EQ(Game().mainQuest->iGoalCnt1, 5);
    Requests::EndAll(RequestEnd::Answered);
    tracker->Update_QuestCon();
    App::RunFrames(2);
    Tap(&tracker->ListItem_QuestTapCon[0]->Object()); // when the reward hasn't come, a press asks for it again
    EXPECT_EQ(asked(), std::pair(QUEST_MSG_MAIN_REWARD, int{Hares}));

    // A refusal keeps Hares, even though the next quest is already named in the answer.
    tracker->MainQuestReward(BagIsFull, Skins);
    EXPECT_EQ(Game().mainQuest->iQuestIndex, Hares);
    tracker->MainQuestReward(SUCCESS, Skins);
    EXPECT_EQ(Game().mainQuest->iQuestIndex, Skins);
    EXPECT_FALSE(Game().mainQuest->bProgress);
    EXPECT_NE(Row(0).find("부드러운 가죽</color>\n수락 가능"), std::string::npos) << Row(0);
}

TEST_F(QuestCourseTest, RemembersSideQuestsThatAreOver) {
    for (int quest : {Tusks, Patrol}) {
        HoldSide(quest, 8);
        tracker->QuestReward(SUCCESS, quest, 0);
    }
    EXPECT_TRUE(Game().dic_RegistSubQuestData.Empty());
    EXPECT_EQ(Game().listCompleteSubQIDX, List<int>{Tusks}) << "the other one can be taken again";
}

TEST_F(QuestCourseTest, OpensASpecialQuestForWhoIsReady) {
    tracker->CheckSpecialQuest();
    EXPECT_EQ(Game().specialQuest->iQuestIndex, 0) << "the level is too low";
    me->level = 8;
    tracker->CheckSpecialQuest();
    EXPECT_EQ(Game().specialQuest->iQuestIndex, Special);
    // 0 stands for no quest.
    EXPECT_EQ(tracker->FindNextSpecialQuest(), 0);
    // The place is emptied first, so that finding nothing is due to both quests being finished and
    // not to one still being held.
    Game().specialQuest->iQuestIndex = 0;
    for (int quest : {Special, NextSpecial}) Game().listCompleteSpecialQIDX.Add(quest);
    tracker->CheckSpecialQuest();
    EXPECT_EQ(Game().specialQuest->iQuestIndex, 0);
}
