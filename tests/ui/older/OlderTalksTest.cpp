// The older way through a talk with an NPC, without a choice.
#include "ui/npc/NpcTalkFixture.h"

#include "HoldSide.h"
#include "engine/ui/ShowPart.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/death/RestoreUIContainer.h"
#include "ui/older/quests/OlderTalks.h"
#include "ui/older/shops/NpcShopUIContainer.h"
#include "ui/older/skills/SkillShopUIContainer.h"

using enum QUEST_MSG_TYPE;

// Adds the older screen to the fixture for talks with an NPC. The tests call OlderTalks directly,
// read the lines that open and check which request or window follows. Requests are ended by hand
// wherever another one comes after them.
class OlderTalksTest : public NpcTalkFixture {
protected:
    static constexpr int Side = 1001; // the herbalist's
    void SetUp() override {
        NpcTalkFixture::SetUp();
        // The game and the test point to the same screen. OlderTalks is given no screen by its
        // callers, so what it opens is looked for here.
        Game().PlayUIManager_ = root = Templates::Make<PlayUIManager>("PlayUI", canvas);
        App::RunFrames(2);
        Sent().Clear();
    }
    // Reads the talk that is open. Returns its line.
    int Read() {
        Pass(1);
        // The number is noted before the talk is skipped, because skipping may already open the
        // next one.
        const int line = talk->NpcTalkIdx;
        talk->ClickSkip();
        Pass(0.5);
        return line;
    }
    Ref<PlayUIManager> root;
};

TEST_F(OlderTalksTest, TheStoryComesFirst) {
    Game().mainQuest->QuestStart(FirstOfStory, true);
    OlderTalks::NpcTalkProcess(Elder, Unique);
    EXPECT_EQ(SentQuestRequest(), QUEST_MSG_GOAL);
    // With the goal reached, the same call must send nothing more. Only the count of the goal
    // differs between the two calls.
    Game().mainQuest->iGoalCnt1 = 1;
    OlderTalks::NpcTalkProcess(Elder, Unique);
    EXPECT_TRUE(Sent().Empty()) << "this way ends no quest of the story";
}

TEST_F(OlderTalksTest, UpToThreeTalksComeBeforeASideQuest) {
    // Four lines are offered, but only the first three are read. After them the question comes up
    // instead of the fourth.
    Quest(Side).List_Quest_OfferNpcTalkIdx = {GuardCalls, GuardExplains, ElderGreets, ElderServes};
    OlderTalks::NpcTalkProcess(Herbalist, Unique);
    for (const int line : {GuardCalls, GuardExplains, ElderGreets}) EXPECT_EQ(Read(), line);
    ASSERT_TRUE(IsShown(root->ConfirmManager2_));
    root->ConfirmManager2_->ClickConfirm();
    EXPECT_EQ(SentQuestRequest(), QUEST_MSG_AREA_ACCEPT);
    Requests::EndAll(RequestEnd::Answered);

    // Three side quests under way are as many as the player may have.
    for (const int other : {5001, 5002, 5003})
        Game().dic_RegistSubQuestData.Add(other, std::make_shared<QuestData_Main>());
    // Called directly, this brings up the question without the talks. Agreeing now leads to a
    // refusal and no request.
    OlderTalks::SubQuestOfferNpcTalk_ConfirmRecive(3, Side);
    root->ConfirmManager2_->ClickConfirm();
    EXPECT_TRUE(Sent().Empty());
    EXPECT_EQ(root->ConfirmManager_->Text_Content->GetText(), "특수퀘스트는 최대3개 까지만 진행이 가능합니다.");
}

TEST_F(OlderTalksTest, ASideQuestIsHandedInOnceItIsDone) {
    Quest(Side).List_Quest_RewardNpcTalkIdx = {GuardCalls};
    QuestTargetInfo& goal = Quest(Side).List_QuestTarget[0];
    goal.iQuest_Goal_Type = ToInt(GoalType::Talk);
    // Each target is set to the herbalist, so it doesn't matter which of them the talk looks at.
    for (int& target : goal.iQuest_Goal_Target) target = Herbalist;
    goal.iQuest_Goal_Var = 1;
    // The goal needs one talk. With 0 done, the talk reports the goal. With 1 done, the same lines
    // lead to the reward.
    for (const auto& [count, request] : {std::pair(0, QUEST_MSG_GOAL), {1, QUEST_MSG_ELSE_REWARD}}) {
        // The quest is taken up anew in each round, so the count of the first doesn't stay in the
        // second.
        Game().dic_RegistSubQuestData.Clear();
        HoldSide(Side, count);
        OlderTalks::NpcTalkProcess(Herbalist, Unique);
        EXPECT_EQ(Read(), GuardCalls);
        EXPECT_EQ(SentQuestRequest(), request);
        Requests::EndAll(RequestEnd::Answered);
    }
}

TEST_F(OlderTalksTest, AProfessionOpensItsOlderWindow) {
    enum Opened { Nothing, Shop, Teacher, Restorer };
    // The numbers lie at the edges of each range: 1 to 9 are shops, 10 to 19 teachers and 20 the
    // restorer. 0, 21 and 100 must open none of the windows.
    for (const auto& [function, opened] : {std::pair(0, Nothing),
                                           {1, Shop},
                                           {9, Shop},
                                           {10, Teacher},
                                           {19, Teacher},
                                           {20, Restorer},
                                           {21, Nothing},
                                           {100, Nothing}}) {
        Person(Smith).iNPC_Function = function;
        OlderTalks::NpcTalkProcess(Smith, Unique);
        // All three windows are checked each time, so one that opens in addition to the right one
        // is noticed too.
        EXPECT_EQ(IsShown(root->NpcShopUIContainer_), opened == Shop) << function;
        EXPECT_EQ(IsShown(root->SkillShopUIContainer_), opened == Teacher) << function;
        EXPECT_EQ(IsShown(root->RestoreUIContainer_), opened == Restorer) << function;
        // Without closing the windows and ending the requests, one person's window would still
        // count for the next.
        root->AllUIOff();
        Requests::EndAll(RequestEnd::Answered);
    }
    OlderTalks::NpcTalkProcess(Guard, Unique);
    EXPECT_TRUE(IsOpen()) << "who has no other profession talks";
}
