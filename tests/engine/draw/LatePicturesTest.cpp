// What takes long to draw comes later, and holds up no frame.
#include "ColorAt.h"
#include "WaitUntil.h"

#include <atomic>
#include <gtest/gtest.h>

#include "engine/Clock.h"
#include "engine/FrameTimes.h"
#include "engine/draw/ArtPen.h"
#include "engine/draw/EffectArt.h"
#include "engine/draw/Picture.h"
#include "engine/draw/TextLayout.h"

// A white picture on black ground, which takes as long to draw as the test wants.
class LargePictureTest : public testing::Test {
protected:
    static constexpr double Short = 0.001; // seconds that a frame waits
    static constexpr const char *Black = "000000", *White = "ffffff";

    LargePictureTest() {
        Clock::UseManual();
        painter.SetPatience(Short);
    }
    // Draws a frame after so many seconds, and returns the colour of the picture in it.
    std::string Frame(double seconds, float side = 160) {
        Clock::Advance(seconds);
        painter.Begin();
        painter.Clear(Color::Black);
        painter.DrawPicture(*slow, {10, 10, side, side});
        painter.FillBox({0, 0, 20, 20}, Color::Red);
        EXPECT_EQ(ColorAt(painter, 15, 15), "ff0000") << "what comes after it lies over it";
        return ColorAt(painter, static_cast<int>(side), static_cast<int>(side)); // near its corner
    }
    void LetItBeDrawn() {
        mayBeDrawn = true;
        mayBeDrawn.notify_all();
    }
    void AwaitAll() {
        EXPECT_TRUE(WaitUntil([&] {
            Frame(0.1);
            return !painter.IsIncomplete();
        }));
    }

    Painter painter{200, 200};
    std::atomic<bool> mayBeDrawn = false;
    const std::shared_ptr<const Picture> slow = Picture::FromArt({160, 160}, [&](ArtPen& pen, Vector2 size) {
        mayBeDrawn.wait(false);
        pen.Box(0, 0, size.X, size.Y).Fill(Color::White);
    });
};

TEST_F(LargePictureTest, FadesInWhenItIsDrawn) {
    EXPECT_EQ(Frame(0), Black);
    EXPECT_TRUE(painter.IsIncomplete());
    LetItBeDrawn();
    std::string soft;
    EXPECT_TRUE(WaitUntil([&] {
        soft = Frame(0.02);
        return soft != Black;
    }));
    EXPECT_TRUE(soft > "101010" && soft < "808080") << soft;
    EXPECT_EQ(Frame(0.1), White);
    AwaitAll();
    EXPECT_FALSE(painter.IsIncomplete());
}

TEST_F(LargePictureTest, StandsForItselfInAnotherSizeUntilThatIsDrawn) {
    LetItBeDrawn();
    AwaitAll();
    constexpr float Larger = 180;
    mayBeDrawn = false;
    EXPECT_EQ(Frame(0, Larger), White);
    LetItBeDrawn();
    painter.SetPatience(std::nullopt);
    EXPECT_EQ(Frame(0, Larger), White) << "where no frame is late, it is waited for";
    painter.SetPatience(Short);
    AwaitAll(); // other tests begin without work that waits
}

// Who zooms into a map sees its land all the time.
TEST(LateMapTest, ShowsItsLastPartsUntilThoseOfAnotherSizeAreDrawn) {
    Clock::UseManual();
    std::atomic<bool> mayBeDrawn = true;
    const auto map = Picture::FromParts({600, 600}, [&](Painter& part, Vector2 size) {
        mayBeDrawn.wait(false);
        part.FillBox({0, 0, size.X, size.Y}, Color::White);
    });
    Painter painter(200, 200);
    painter.SetPatience(0.001);
    // Some windows zoom by their scale, others by the picture's size.
    const auto show = [&](float scale, float side) {
        Clock::Advance(0.1);
        painter.Begin();
        painter.Clear(Color::Black);
        painter.Scale({scale, scale});
        painter.DrawPicture(*map, {-200, -200, side, side});
        return ColorAt(painter, 100, 100);
    };
    const auto isWhole = [&](float scale, float side) {
        return WaitUntil([&] { return show(scale, side) == "ffffff" && !painter.IsIncomplete(); });
    };
    ASSERT_TRUE(isWhole(1, 600));
    for (const auto& [scale, side] : {std::pair(2.f, 600.f), std::pair(1.f, 900.f)}) {
        mayBeDrawn = false;
        EXPECT_EQ(show(scale, side), "ffffff");
        EXPECT_TRUE(painter.IsIncomplete());
        mayBeDrawn = true;
        mayBeDrawn.notify_all();
        EXPECT_TRUE(isWhole(scale, side));
    }
}

// Other cores draw the lights of an effect later, when the frame that ordered them is long over.
TEST(EffectArtTest, ShinesFromItsMiddleWhereverItIsDrawn) {
    Clock::UseManual();
    Painter painter(200, 200);
    painter.SetPatience(0);
    const auto isWhole = [&] {
        Clock::Advance(0.1);
        painter.Begin();
        painter.Clear(Color::Black);
        DrawEffect(painter, {.Shape = EffectShape::Bolt, .Tint = Color::Red}, {100, 100}, 80, 1);
        painter.Pixels();
        return !painter.IsIncomplete();
    };
    EXPECT_TRUE(WaitUntil(isWhole) && isWhole()) << "it stays so";
    EXPECT_GT(painter.PixelAt(100, 100).G, 0.9f) << "white";
    EXPECT_GT(painter.PixelAt(150, 100).R, 0.1f);
    EXPECT_LT(painter.PixelAt(150, 100).R, painter.PixelAt(125, 100).R);
    EXPECT_EQ(ColorAt(painter, 190, 100), "000000");
}

// A frame that has lasted long enough leaves most new texts to the next ones.
TEST(ManyTextsTest, ComeLater) {
    Clock::UseManual();
    constexpr int Few = FrameBudget::FewTexts, Count = 2 * Few, Apart = 20;
    Painter painter(Count * Apart, 40);
    painter.SetPatience(0.01);
    std::vector<TextLayout> texts(Count);
    const auto countShown = [&] {
        const FrameTimes::Frame frame;
        Clock::Advance(0.02); // it is late already
        painter.Begin();
        painter.Clear(Color::Black);
        for (int i = 0; i < Count; ++i)
            painter.DrawText(texts[static_cast<size_t>(i)], {static_cast<float>(i * Apart), 5}, Color::White);
        int shown = 0;
        for (int i = 0; i < Count; ++i) {
            bool isShown = false;
            for (int at = 0; at < Apart * 40 && !isShown; ++at)
                isShown = painter.PixelAt(i * Apart + at % Apart, at / Apart) != Color::Black;
            shown += isShown;
        }
        return shown;
    };
    for (TextLayout& text : texts) text.SetText("가");
    EXPECT_EQ(countShown(), Few);
    EXPECT_TRUE(painter.IsIncomplete());
    EXPECT_EQ(countShown(), Count);
    Clock::Advance(0.1);
    countShown();
    EXPECT_FALSE(painter.IsIncomplete());
    for (TextLayout& text : texts) text.SetText("나");
    EXPECT_EQ(countShown(), Count) << "the last ones stand until then";
    EXPECT_TRUE(painter.IsIncomplete());
}
