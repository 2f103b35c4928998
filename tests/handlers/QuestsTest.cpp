// What the server tells of quests: those of the story, side quests and special ones.
#include "handlers/QuestAnswersTest.h"

using namespace QuestAction;

TEST_F(QuestAnswersTest, LeadThroughTheStory) {
    Hold(Hares, false);
    Refuse(Accept, Hares);
    EXPECT_EQ(Held(), Offered(Hares)) << "refused";
    Receive(Accept, Hares);
    EXPECT_EQ(Held(), Taken(Hares));
    Count(Hares, 1, 3);
    constexpr int NoGoal = 6, NoQuest = 4711;
    Count(Hares, NoGoal, 9);
    Count(Skins, 1, 9);
    EXPECT_EQ(Held(), Taken(Hares, 3));
    EXPECT_NE(Row(0).find("산토끼 ( 3 / 5 )"), std::string::npos) << Row(0);
    Count(Hares, SP_Quest_Process::AllGoals, 4);
    EXPECT_EQ(Held(), Taken(Hares, 4, 4, 4));

    // What was hunted lies on the ground for a second and a half before the client asks for the reward.
    Sent().Clear();
    Receive(Complete, Hares);
    Pass(1.2);
    EXPECT_TRUE(Sent().Empty());
    Pass(0.5);
    EXPECT_EQ(int(Sent<CP_Quest_Process>().iType), Reward);
    Receive(Reward, Hares, Skins);
    EXPECT_EQ(Held(), Offered(Skins));
    EXPECT_EQ(Game().tutorialData->iTutorialIndex, 2);

    // A single answer ends this quest and accepts the next one.
    Receive(Accept, Skins);
    Receive(GoOn, Skins, Hares);
    EXPECT_EQ(Held(), Taken(Hares));
    Receive(Accept, NoQuest);
    EXPECT_EQ(Held(), Taken(Hares)) << "nobody knows that quest";
}

TEST_F(QuestAnswersTest, WhoTakesTheRewardAtOnceIsPaidOnce) {
    for (const bool isAnswered : {false, true}) {
        Hold(Hares, true, AllHares);
        Receive(Complete, Hares);
        App::RunFrames(10);
        Sent().Clear();
        tracker->ClickMainQuest();
        EXPECT_EQ(int(Sent<CP_Quest_Process>().iType), Reward);
        if (isAnswered) Receive(Reward, Hares, Skins);
        Sent().Clear();
        Pass(2);
        EXPECT_TRUE(Sent().Empty()) << "neither this quest nor the next one asks for it";
        Requests::EndAll(RequestEnd::Answered);
    }
    EXPECT_EQ(Held(), Offered(Skins));
}

TEST_F(QuestAnswersTest, ADrawGoesOnWithTheStoryOnly) {
    const Ref<UICon> draw = SceneObject::Create("Draw")->AddComponent<UICon>();
    Game().UIManager_->dic_UICon.Set(enum_UICon::UICon_Gacha, draw); // it is open
    Hold(Hares, true, AllHares);
    HoldSide(Side, 0); // the server's last count of its goal hasn't come yet
    Receive(Complete, Side);
    EXPECT_FALSE(Game()._bQuestComplete) << "its reward waits in the tracker";
    EXPECT_TRUE(TextDataHolder::GetTextData_QuestInfo().IsClear(*Game().dic_RegistSubQuestData[Side]));
    Receive(Complete, Hares);
    EXPECT_TRUE(Game()._bQuestComplete);
}

TEST_F(QuestAnswersTest, KeepSideAndSpecialQuests) {
    auto& side = Game().dic_RegistSubQuestData;
    Receive(AcceptSide, Side);
    Receive(AcceptSide, LastSide);
    Count(LastSide, 2, 4);
    Receive(AcceptSide, LastSide); // accepting it again changes nothing
    EXPECT_EQ(Held(*side[LastSide]), Taken(LastSide, 0, 4));
    Receive(GiveUpSide, LastSide);
    Receive(RewardSide, Side);
    EXPECT_TRUE(side.Empty());
    EXPECT_EQ(Game().listCompleteSubQIDX, List<int>{Side});

    // The next quest of a chain takes the place of the quest before it.
    Receive(AcceptSide, NextSide);
    Receive(GoOn, NextSide, LastSide);
    EXPECT_EQ(side.Count(), 1);
    EXPECT_TRUE(side.Contains(LastSide));

    Receive(AcceptSpecial, Special);
    EXPECT_EQ(Held(*Game().specialQuest), Taken(Special));
    Receive(RewardSpecial, Special);
    EXPECT_EQ(Held(*Game().specialQuest), Offered(Special + 1));
    EXPECT_TRUE(Game().listCompleteSpecialQIDX.Contains(Special));
}

TEST_F(QuestAnswersTest, TheHuntBeginsWhereAQuestNeedsFights) {
    for (const auto& [quest, isHunted] : {std::pair{Chief, true}, {Talk, false}}) {
        tracker->_bbMapLoadWait = false;
        Hold(quest, true);
        Receive(Move, quest);
        EXPECT_EQ(tracker->_bbMapLoadWait, isHunted) << quest;
    }
    Receive(MoveForSide, Side);
    EXPECT_TRUE(tracker->_bbMapLoadWait) << "whatever the story wants";
}
