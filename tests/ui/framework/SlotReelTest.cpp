// Reels of pictures, which stop at what was won.
#include "ui/framework/WidgetFixture.h"

#include "engine/ui/Image.h"
#include "ui/framework/widgets/SlotReel.h"

using SlotReelTest = WidgetFixture;

TEST_F(SlotReelTest, TheReelRestsOnWhatWasWon) {
    auto reel = Make<SlotReel>("anchor=center size=199,199");
    int ends = 0;
    for (ReelSpin type : {ReelSpin::Normal, ReelSpin::Special})
        for (const int won : {0, 3, 8}) { // the index of the picture that was won
            reel->Init(won, [&] { ++ends; });
            reel->StartReel(type);
            App::RunFrames(60 * 9);
            // The won picture stands in the middle of the window.
            Vector3 picture = reel->Items[won]->Object().Position(), window = reel->Object().Position();
            EXPECT_NEAR(picture.Y, window.Y, 1) << (type == ReelSpin::Special ? "special " : "normal ") << won;
        }
    EXPECT_EQ(ends, 6);
    reel->Init(2, [&] { ++ends; });
    reel->StartReel(ReelSpin::Normal);
    App::RunFrames(3, 5); // long frames, each of which takes as long as the spin
    App::RunFrames(60);
    EXPECT_EQ(ends, 7);
}
