// Automatic questing, which also goes on while the player is away.
#include "handlers/QuestAnswersTest.h"

#include "protocol/Combat.h"
#include "ui/hud/HuntHere.h"
#include "ui/hud/QuestingAlone.h"

using namespace QuestAction;

class QuestingAloneTest : public QuestAnswersTest {
protected:
    void SetUp() override {
        QuestAnswersTest::SetUp();
        Game().mapManage->mapInfoDic[Game().MyMapIndex]->InnerMapInfo_[Game().MyMapNum]._b_CanQuestWarp = true;
    }
    static void DieWhileQuesting() {
        Game().bautoQuest = true;
        ComeBackAlone(*Game().UIManager_->BaseScreenUI_);
        Game().bautoQuest = false; // death ends it
    }
    static void Touch() { ++Game().UIManager_->iLastClickTime; }

    // After so many seconds without a touch questing goes on. AtDevice: once the player has touched the screen beside
    // his dead character, since he may be about to choose.
    static constexpr int Patience = 10, PatienceAtDevice = 60;
};

TEST_F(QuestingAloneTest, IsTakenUpAgainWhenAStepWasLost) {
    Hold(Hares, true, AllHares);
    Sent().Clear();
    Game().UIManager_->BaseScreenUI_->AutoQuestStart();
    EXPECT_EQ(int(Sent<CP_Quest_Process>().iType), Reward);
    Sent().Clear(); // the server doesn't answer
    Pass(Patience - 2);
    EXPECT_TRUE(Sent().Empty());
    Pass(2 * Patience);
    EXPECT_EQ(int(Sent<CP_Quest_Process>().iType), Reward);
}

TEST_F(QuestingAloneTest, GoesOnAfterADeathWhenNobodyIsThere) {
    Hold(Hares, true, AllHares);
    me->deadOrAlive = DeadOrAlive::DEAD;
    DieWhileQuesting();
    Touch();
    Pass(Patience + 5);
    EXPECT_TRUE(Sent().Empty()) << "the player chooses how to come back";
    Pass(PatienceAtDevice - Patience);
    EXPECT_EQ(Sent().Count(), 1) << "but may have left since";
    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();

    DieWhileQuesting();
    Pass(Patience - 2);
    EXPECT_TRUE(Sent().Empty());
    Pass(4);
    EXPECT_EQ(Sent<CP_Resurrection>().iType, CP_Resurrection::AtSafePlace);
    Requests::EndAll(RequestEnd::Answered);
    EXPECT_FALSE(Game().bautoQuest);
    me->deadOrAlive = DeadOrAlive::ALIVE;
    Pass(2);
    EXPECT_TRUE(Game().bautoQuest);
    EXPECT_EQ(int(Sent<CP_Quest_Process>().iType), Reward);
}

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

// The gauge leads to the hunt.
TEST_F(QuestingAloneTest, HuntsFirstForAQuestThatAlsoWantsATalk) {
    for (const bool isAutomatic : {false, true}) {
        Game().bautoQuest = isAutomatic;
        tracker->_bbMapLoadWait = net->_bQuestWarpAuto = true;
        HuntHere(*Game().UIManager_->BaseScreenUI_, *me);
        EXPECT_EQ(Game().UIManager_->AutoQuestGaugeCoroutine.IsRunning(), isAutomatic);
    }
}

TEST_F(QuestingAloneTest, EndsAfterThreeDeathsWithoutATouch) {
    Hold(Skins, false);
    DieWhileQuesting();
    Hold(Hares, true, AllHares); // since the first death there was another quest, and a touch
    Touch();
    for (int deaths = 1; deaths <= 4; ++deaths) {
        DieWhileQuesting();
        Pass(2);
        EXPECT_EQ(Game().bautoQuest, deaths <= 3) << deaths;
        Game().bautoQuest = false;
        Requests::EndAll(RequestEnd::Answered);
    }
}
