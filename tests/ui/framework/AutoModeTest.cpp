// What a window does over and over by itself: one request after the other, until it ends with a reason.
#include "ui/framework/WidgetFixture.h"

#include "net/Requests.h"
#include "protocol/Growth.h"
#include "ui/framework/AutoMode.h"
#include "ui/framework/SimpleAlarmManager.h"

using AutoModeTest = WidgetFixture;

TEST_F(AutoModeTest, AutoModeSendsOneByOneAndEndsWithItsReason) {
    auto window = Make<SimpleAlarmManager>();
    manager->SimpleAlarmManager_ = window;
    AutoMode run;
    int sent = 0, left = 3, ended = 0;
    auto start = [&] {
        run.Start(*window, {.Next = [&] { return left > 0 ? AutoMode::GoOn() : AutoMode::End("재료 부족"); },
                            .Send =
                                [&] {
                                    ++sent, --left;
                                    Requests::Await(PROTOCOL::CM_GEM_COMBINE, {});
                                },
                            .Pause = 0.5f,
                            .Ended = [&] { ++ended; }});
    };
    start();
    App::RunFrames(200);
    EXPECT_EQ(sent, 1); // no answer yet
    Requests::EndAll(RequestEnd::Answered);
    App::RunFrames(20);
    EXPECT_EQ(sent, 1); // its effect plays
    App::RunFrames(20);
    EXPECT_EQ(sent, 2);
    start(); // it runs already
    EXPECT_EQ(sent, 2);
    Requests::EndAll(RequestEnd::Answered);
    App::RunFrames(40);
    Requests::EndAll(RequestEnd::Answered);
    App::RunFrames(40);
    EXPECT_EQ(std::tuple(sent, ended, run.IsRunning()), std::tuple(3, 1, false));
    EXPECT_EQ(ShownTexts(&window->Object()), std::vector<std::string>{"재료 부족"});
    left = 5;
    start();
    run.Stop();
    Requests::EndAll(RequestEnd::Answered);
    App::RunFrames(60);
    EXPECT_EQ(std::tuple(sent, ended, run.IsRunning()), std::tuple(4, 2, false));
    start();
    Requests::EndAll(RequestEnd::Refused);
    App::RunFrames(60);
    EXPECT_EQ(std::tuple(sent, ended, run.IsRunning()), std::tuple(5, 3, false));
}
