// Quests from their offer to the next quest: what the tracker asks the server for, and when.
#include "ui/quests/QuestTrackerTest.h"

#include "engine/Clock.h"
#include "protocol/Items.h"
#include "tables/ResultCodes.h"
#include "ui/quests/QuestDots.h"
#include "ui/quests/QuestEndings.h"
#include "ui/quests/QuestTalk.h"
#include "world/auto/AutoPlay.h"
#include "world/control/Fighting.h"

class QuestCourseTest : public QuestTrackerTest {
protected:
    static constexpr float Breath = QuestTalk::Breath;
};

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

    Hold(Hares, true, 4);
    tracker->MainQuestComplete(); // by the server's word, whatever the counter says
    EXPECT_EQ(asked(), std::pair(QUEST_MSG_MAIN_REWARD, int{Hares}));
    EXPECT_EQ(Game().mainQuest->iGoalCnt1, 5);
    Requests::EndAll(RequestEnd::Answered);
    tracker->Update_QuestCon();
    App::RunFrames(2);
    Tap(&tracker->ListItem_QuestTapCon[0]->Object()); // when the reward hasn't come, a press asks for it again
    EXPECT_EQ(asked(), std::pair(QUEST_MSG_MAIN_REWARD, int{Hares}));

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

TEST_F(QuestCourseTest, APressOnAnErrandUsesItsThingWhereItBelongs) {
    constexpr int Errand = 1015, Lantern = 2907;
    HoldSide(Errand, 0);
    Own(Lantern);
    me->finaltilexy = {160, 50}; // the place where the lantern must be lit
    tracker->ClickSubQuest(Errand, false);
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, Lantern);
}

TEST_F(QuestCourseTest, AnErrandThatIsDoneWaitsForTheEndOfTheHunt) {
    const Ref<AutoPlay> hunt = Game().autoPlay = SceneObject::Create("AutoPlay")->AddComponent<AutoPlay>();
    hunt->autoPlaytoggle = true;
    HoldSide(Tusks, 0);
    QuestEndings::DeleySpecialQuestComplete_New(Tusks);
    App::RunFrames(60);
    EXPECT_TRUE(Sent().Empty());
    EXPECT_EQ(QuestDots::Rewarded(QuestType_New::Sub), List<int>{Tusks}) << "a press on it is enough";
    hunt->autoPlaytoggle = false;
    App::RunFrames(5);
    EXPECT_EQ(Sent<CP_Quest_Process>().iQIDX, Tusks);
}

TEST_F(QuestCourseTest, TheStoryGoesOnAfterAFight) {
    Hold(Hares, true, 5);
    float& lastAttackedAt = Game()._FieldObjectManage->lastAttackedAt;
    lastAttackedAt = Clock::GameTime();
    QuestEndings::MainQuestComplete(0);
    Pass(2 * Breath);
    EXPECT_TRUE(Sent().Empty());
    lastAttackedAt -= AttackerSeconds;
    for (int i = 0; i < 6; ++i) {
        Input::Move({100.f + static_cast<float>(i), 100}); // the player moves the mouse, as he wants to press something
        Pass(Breath / 2);
        EXPECT_TRUE(Sent().Empty());
    }
    Pass(3 * Breath);
    EXPECT_EQ(Sent<CP_Quest_Process>().iQIDX, Hares);
}

TEST_F(QuestCourseTest, NothingOpensByItselfUnderAPress) {
    constexpr double Almost = Breath - 0.1;
    int opened = 0;
    for (int i = 0; i < 2; ++i) QuestTalk::OnceIdle([] { return true; }, [&opened] { ++opened; });
    QuestTalk::OnceIdle([] { return false; }, [&opened] { opened += 100; });
    for (int i = 0; i < 8; ++i) {
        Input::Key(KeyCode::N);
        Pass(Almost);
        EXPECT_EQ(opened, 0);
    }
    for (int i = 0; i < 8; ++i) {
        Input::Move({100.f + static_cast<float>(i), 100}); // the player moves the mouse, as he wants to press something
        Pass(Breath / 2);
        EXPECT_EQ(opened, 0);
    }
    Input::Press({300, 300}); // and then he keeps pressing
    Pass(5 * Breath);
    EXPECT_EQ(opened, 0);
    Input::Release();
    Pass(Almost);
    EXPECT_EQ(opened, 0);
    Pass(QuestTalk::AfterPress + 0.2);
    EXPECT_EQ(opened, 1) << "one after the other";
    Pass(2 * Breath);
    EXPECT_EQ(opened, 2);
}

TEST_F(QuestCourseTest, OpensASpecialQuestForWhoIsReady) {
    tracker->CheckSpecialQuest();
    EXPECT_EQ(Game().specialQuest->iQuestIndex, 0) << "the level is too low";
    me->level = 8;
    tracker->CheckSpecialQuest();
    EXPECT_EQ(Game().specialQuest->iQuestIndex, Special);
    EXPECT_EQ(tracker->FindNextSpecialQuest(), 0);
    Game().specialQuest->iQuestIndex = 0;
    for (int quest : {Special, NextSpecial}) Game().listCompleteSpecialQIDX.Add(quest);
    tracker->CheckSpecialQuest();
    EXPECT_EQ(Game().specialQuest->iQuestIndex, 0);
}
