// The gauge that fills up before a quest goes on by itself.
#include "net/ConnectedTest.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/Slider.h"
#include "ui/framework/UIManager.h"

namespace {
class QuestGaugeTest : public ConnectedTest {
protected:
    void SetUp() override {
        ConnectedTest::SetUp();
        gauge = RectTransform::Create("gauge")->Object().AddComponent<Slider>();
    }
    // Starts the gauge, which takes a second, and notes these words when it's full.
    void Fill(const char* words) {
        UIManager::instance->StartAutoQuestGuage(1, gauge, [this, words] { noted += words; });
    }
    // Notes these words as soon as no gauge is running.
    void WhenNoneRuns(const char* words) {
        UIManager::instance->Start(UIManager::instance->AutuQuestCoroutineCheck([this, words] { noted += words; }));
    }

    Ref<Slider> gauge;
    std::string noted;
};
} // namespace

TEST_F(QuestGaugeTest, ANewerGaugeTakesThePlaceOfTheOlder) {
    Fill("older ");
    App::RunFrame(0.5);
    Fill("newer ");
    WhenNoneRuns("next");
    App::RunFrames(90);
    EXPECT_EQ(noted, "newer next");
    EXPECT_FALSE(gauge->Object().ActiveSelf());
}

TEST_F(QuestGaugeTest, NothingFollowsAClosedGauge) {
    Fill("closed");
    UIManager::instance->CloseAutoQuestGuage(&gauge->Object());
    App::RunFrames(90);
    EXPECT_EQ(noted, "");
}

TEST_F(QuestGaugeTest, AGaugeThatWasCutOffHoldsNothingUp) {
    Fill("cut off");
    App::RunFrame(0.1);
    UIManager::instance->Object().SetActive(false); // as when the player signs out
    App::RunFrame(0.1);
    UIManager::instance->Object().SetActive(true);
    WhenNoneRuns("next");
    App::RunFrames(10);
    EXPECT_EQ(noted, "next");
}
