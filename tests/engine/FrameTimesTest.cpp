// The record of how long frames took, and why.
#include "engine/FrameTimes.h"

#include "engine/App.h"

#include <ctime>

#include <gtest/gtest.h>

namespace {
// Counts only the time in which this thread has a core, which others may want, too.
double Worked() {
    timespec now{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) * 1e-9;
}
// Keeps the core busy instead of sleeping, because the clock of the thread stands still while it
// sleeps.
void Work(double seconds) {
    const double end = Worked() + seconds;
    while (Worked() < end) {
    }
}

TEST(FrameTimesTest, NamesWhatHeldUpTheLongestFrame) {
    App::Reset();
    FrameTimes::Watch();
    const int token = App::OnDraw.Add([] {
        const FramePart whole("drawing", [] { return "a crowd"; });
        Work(0.002);
        {
            // These 0.03 seconds lie within the outer part, which has only 0.002 of its own. The
            // inner part must be named first, so its time may not count for the outer one as well.
            const FramePart part("making", [] { return "a window"; });
            Work(0.03);
        }
        // By far the longest stretch, yet the complaint must name neither it nor the part that
        // begins within it.
        const FramePart script(FramePart::OnlyScripts), within("looking");
        Work(0.2);
    });
    App::RunFrame(0.1);
    App::OnDraw.Remove(token);
    App::RunFrame(0.1); // a short one
    // No frame comes near this limit, so there is nothing to complain about.
    EXPECT_EQ(FrameTimes::Complaint(10, FrameTimes::Passed), "");
    const std::string complaint = FrameTimes::Complaint(FrameBudget::Length, FrameTimes::Worked);
    EXPECT_LT(complaint.find("making a window"), complaint.find("drawing a crowd")) << complaint;
    EXPECT_EQ(complaint.find("script"), complaint.npos) << complaint;
    EXPECT_EQ(complaint.find("looking"), complaint.npos) << complaint;
    // Ending the watch also clears the record: even a limit of 0 finds no frame afterwards.
    FrameTimes::Watch(false);
    EXPECT_EQ(FrameTimes::Complaint(0, FrameTimes::Passed), "") << "it begins anew";
}

TEST(FrameTimesTest, OfManyPiecesNamesTheLongOne) {
    App::Reset();
    FrameTimes::Watch();
    const int token = App::OnDraw.Add([] {
        FramePart part("step of");
        for (const std::string piece : {"a bee", "a whale", "a wasp"}) {
            if (piece == "a whale") Work(0.03);
            // Lap closes the piece that has just been worked on, so its name is given after the
            // work.
            part.Lap([&] { return piece; });
        }
    });
    App::RunFrame(0.1);
    App::OnDraw.Remove(token);
    const std::string complaint = FrameTimes::Complaint(FrameBudget::Length, FrameTimes::Worked);
    EXPECT_NE(complaint.find("step of a whale"), complaint.npos) << complaint;
    // Searches on from just behind the first find. A second one would mean that the bee or the
    // wasp was named, too.
    EXPECT_EQ(complaint.find("step of", complaint.find("step of") + 1), complaint.npos) << complaint;
    FrameTimes::Watch(false);
}
} // namespace
