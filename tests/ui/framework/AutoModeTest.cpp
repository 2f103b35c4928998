// What a window repeats automatically: it sends one request after the other, until something ends that.
#include "ui/framework/WidgetFixture.h"

#include "net/Requests.h"
#include "protocol/Growth.h"
#include "ui/framework/AutoMode.h"
#include "ui/framework/SimpleAlarmManager.h"

// Joins gems as long as the player has any, and shows each result for half a second.
class AutoModeTest : public WidgetFixture {
protected:
    void SetUp() override {
        WidgetFixture::SetUp();
        window = manager->SimpleAlarmManager_ = Make<SimpleAlarmManager>();
    }
    void Begin() {
        run.Start(*window, {.Next = [this] { return left > 0 ? AutoMode::GoOn() : AutoMode::End("재료 부족"); },
                            .Send =
                                [this] {
                                    ++sent;
                                    --left;
                                    Requests::Await(PROTOCOL::CM_GEM_COMBINE, {});
                                },
                            .Pause = 0.5f,
                            .Ended = [this] { ++ended; }});
    }
    // The request ends in this way, and its result is shown to the end.
    static void End(RequestEnd how) {
        Requests::EndAll(how);
        App::RunFrames(40);
    }
    void ExpectItsEnd(int sentBefore) {
        EXPECT_EQ(sent, sentBefore);
        EXPECT_EQ(ended, 1);
        EXPECT_FALSE(run.IsRunning());
    }

    AutoMode run;
    Ref<SimpleAlarmManager> window;
    int left = 3, sent = 0, ended = 0;
};

TEST_F(AutoModeTest, TheNextRequestWaitsForTheAnswerAndItsShow) {
    Begin();
    App::RunFrames(200);
    EXPECT_EQ(sent, 1) << "no answer yet";
    Requests::EndAll(RequestEnd::Answered);
    App::RunFrames(20);
    EXPECT_EQ(sent, 1) << "its effect plays";
    App::RunFrames(20);
    EXPECT_EQ(sent, 2);
    Begin();
    EXPECT_EQ(sent, 2) << "it runs already";
    run.Abort();
}

TEST_F(AutoModeTest, ItEndsWithItsReason) {
    Begin();
    for (int answers = 0; answers < 3; ++answers) End(RequestEnd::Answered);
    ExpectItsEnd(3);
    EXPECT_EQ(ShownTexts(&window->Object()), std::vector<std::string>{"재료 부족"});
}

TEST_F(AutoModeTest, WhoStopsItStillGetsWhatIsUnderWay) {
    Begin();
    run.Stop();
    EXPECT_TRUE(run.IsStopping());
    End(RequestEnd::Answered);
    ExpectItsEnd(1);
}

TEST_F(AutoModeTest, ARefusalEndsIt) {
    Begin();
    End(RequestEnd::Refused);
    ExpectItsEnd(1);
}
