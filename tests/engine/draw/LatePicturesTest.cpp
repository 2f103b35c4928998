// What takes long to draw comes later, and holds up no frame.

#include "ColorAt.h"

#include <atomic>
#include <chrono>
#include <gtest/gtest.h>
#include <thread>

#include "engine/Clock.h"
#include "engine/FrameTimes.h"
#include "engine/draw/ArtPen.h"
#include "engine/draw/EffectArt.h"
#include "engine/draw/Picture.h"
#include "engine/draw/TextLayout.h"

// No frame waits for a large picture; it comes softly, and whoever wants the whole picture gets it.
TEST(LargePictureTest, ComesLater) {
    Clock::UseManual();
    Painter painter(200, 200);
    std::atomic<bool> mayBeDrawn = false;
    const auto slow = Picture::FromArt({160, 160}, [&](ArtPen& pen, Vector2 size) {
        mayBeDrawn.wait(false);
        pen.Box(0, 0, size.X, size.Y).Fill(Color::White);
    });
    const auto frame = [&](double seconds) {
        Clock::Advance(seconds);
        painter.Begin();
        painter.Clear(Color::Black);
        painter.DrawPicture(*slow, {10, 10, 160, 160});
        painter.FillBox({0, 0, 20, 20}, Color::Red);
        return ColorAt(painter, 15, 15) + " " + ColorAt(painter, 50, 50);
    };
    const auto await = [](const auto& isSo) { // no frame waits for it again
        for (int i = 0; i < 5000 && !isSo(); ++i) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    };
    const auto awaitAll = [&] {
        await([&] {
            frame(0.1);
            return !painter.IsIncomplete();
        });
    };
    painter.SetPatience(0.001);
    EXPECT_EQ(frame(0), "ff0000 000000");
    EXPECT_TRUE(painter.IsIncomplete());
    mayBeDrawn = true;
    mayBeDrawn.notify_all();
    std::string soft;
    await([&] {
        soft = frame(0.02);
        return soft != "ff0000 000000";
    });
    EXPECT_TRUE(soft > "ff0000 101010" && soft < "ff0000 808080") << soft;
    EXPECT_EQ(frame(0.1), "ff0000 ffffff");
    awaitAll();
    EXPECT_FALSE(painter.IsIncomplete());
    // In another size, for a moment the last one stands for it.
    mayBeDrawn = false;
    painter.SetPatience(0.001);
    const auto larger = [&] {
        painter.Begin();
        painter.Clear(Color::Black);
        painter.DrawPicture(*slow, {10, 10, 180, 180});
        return ColorAt(painter, 180, 180);
    };
    EXPECT_EQ(larger(), "ffffff");
    mayBeDrawn = true;
    mayBeDrawn.notify_all();
    painter.SetPatience(std::nullopt);
    EXPECT_EQ(larger(), "ffffff");
    painter.SetPatience(0.001);
    awaitAll(); // other tests begin without it
}

// Other cores draw the lights of an effect when whoever ordered them has long gone on.
TEST(EffectArtTest, ShinesFromItsMiddleWhereverItIsDrawn) {
    Clock::UseManual();
    Painter painter(200, 200);
    painter.SetPatience(0);
    const auto frame = [&] {
        Clock::Advance(0.1);
        painter.Begin();
        painter.Clear(Color::Black);
        DrawEffect(painter, {.Shape = EffectShape::Bolt, .Tint = Color::Red}, {100, 100}, 80, 1);
        painter.Pixels();
        return painter.IsIncomplete();
    };
    for (int i = 0; i < 20000 && frame(); ++i) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    EXPECT_FALSE(frame());
    EXPECT_GT(painter.PixelAt(100, 100).G, 0.9f) << "white";
    EXPECT_GT(painter.PixelAt(150, 100).R, 0.1f);
    EXPECT_LT(painter.PixelAt(150, 100).R, painter.PixelAt(125, 100).R);
    EXPECT_EQ(ColorAt(painter, 190, 100), "000000");
}

// A frame that has lasted long enough leaves most new texts to the next ones.
TEST(ManyTextsTest, ComeLater) {
    Clock::UseManual();
    constexpr int Count = 20, Apart = 20;
    Painter painter(Count * Apart, 40);
    painter.SetPatience(0.01);
    std::vector<TextLayout> texts(Count);
    const auto countShown = [&] {
        const FrameTimes::Frame frame;
        Clock::Advance(0.02);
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
    EXPECT_EQ(countShown(), Count / 2);
    EXPECT_TRUE(painter.IsIncomplete());
    EXPECT_EQ(countShown(), Count);
    Clock::Advance(0.1);
    countShown();
    EXPECT_FALSE(painter.IsIncomplete());
    for (TextLayout& text : texts) text.SetText("나");
    EXPECT_EQ(countShown(), Count) << "the last ones stand until then";
    EXPECT_TRUE(painter.IsIncomplete());
}
