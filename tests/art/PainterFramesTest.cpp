// What the game paints looks the same however the painter goes about it.
#include "art/Pixels.h"
#include "art/field/FigureArt.h"
#include "engine/Cores.h"
#include "engine/draw/Picture.h"
#include "engine/draw/PixelCache.h"
#include "engine/draw/SpriteArt.h"
#include "engine/draw/TextLayout.h"

#include <gtest/gtest.h>

namespace {
// Things that move, turn, fade and are cut off, each at its own time.
class PainterFrames : public testing::Test {
protected:
    static constexpr int Width = 500, Height = 300;
    // What is ByPlace changes when it is moved, so AreTheSameElsewhere leaves it out.
    enum Pixels { Drawn, ByPlace }; // ByPlace: computed from their place in the picture
    struct Thing {
        std::function<void(Painter&, float)> Draw; // at a moment
        Pixels Are = Drawn;
    };

    // The functions in Things reach the texts through `this` and read them only when they draw, so
    // it does no harm that the words are set after Things was made.
    PainterFrames() : Texts(3) {
        for (TextLayout& text : Texts) text.SetText("무림 <color=#ff0000>고수</color> 7");
        Texts[1].SetText("이름");
    }

    const std::shared_ptr<const Picture> Sword = SpriteArt::Find("Item_Sword_3"), Star = SpriteArt::Find("Icon_Star");
    std::vector<TextLayout> Texts;
    // Later things cover earlier ones. The place in the list also decides in
    // AreTheSameHoweverTheyAreCut which things move in every frame, so putting one in between
    // changes the roles of all behind it.
    const std::vector<Thing> Things{
        {[](Painter& to, float) {
            to.FillBox({0, 0, 500, 300}, Color::Blue);
        }},
        {[](Painter& to, float at) {
            for (float i = 0; i < 9; ++i)
                DrawFigure(to, FigureLook::OfPlayer(int(i), false), {20 + i * 40 + std::floor(at / 3), 120},
                           static_cast<Facing>(int(i) % 8), FigurePose::Walk, at / 10);
        }},
        {[this](Painter& to, float at) {
            to.Fade(0.4f);
            to.DrawPicture(*Sword, {at, 150, 60, 60}, {Color::Yellow});
            to.DrawText(Texts[0], {10 + at, 200}, Color::White, {1.5f});
        }},
        {[this](Painter& to, float at) { // larger, as what pops up
            to.Scale({1 + at / 50, 1.3f});
            to.DrawPicture(*Star, {100, 100, 50, 50});
            to.DrawText(Texts[1], {160, 100}, Color::Red);
            to.DrawText(Texts[2], {200, 100}, Color::White, {2});
        }},
        {[this](Painter& to, float at) {
            to.Rotate(at);
            to.FillBox({200, 20, 70, 40}, {1, 0, 0, 0.5f});
            to.DrawPicture(*Star, {250, 20, 60, 60}, {Color::White, PictureFill::Clockwise, at / 20});
        }},
        {[](Painter& to, float at) {
            to.Clip({300.5f, 50, 90, 77});
            to.FillEllipse({280, 40, 60 + at, 60}, {0, 0, 1, 0.7f});
            to.DrawLines({{290, 40}, {350, 99 + at}, {399, 51}}, Color::White, 5, true);
        }},
        {[](Painter& to, float at) {
             // The number changes with the moment, just as the pixels do. An area may be only a
             // part of the picture, so x and y are places in the whole, and the result doesn't
             // depend on how it is cut. It alters what lies below, which must therefore be painted
             // before.
             to.DrawPixels(static_cast<uint64_t>(at) + 1, false, [=](const PixelArea& area) {
                 for (int y = area.Top; y < area.Bottom; ++y)
                     for (int x = area.Left; x < area.Right; ++x)
                         area.Row(y)[x] ^= static_cast<uint32_t>(x * y * (int(at) + 1)) & 0x3F3F3F;
             });
         },
         ByPlace},
        {[](Painter& to, float) {
            to.FillBox({400, 200, 100, 100}, Color::White);
        }},
    };
};

// The first drawing can fill the cache, the second can use it, and the third has to do without.
TEST_F(PainterFrames, AreTheSameAfterTheCacheWasEmptied) {
    Painter painter(100, 100);
    auto draw = [&] {
        painter.Clear(Color::Black);
        painter.DrawPicture(*SpriteArt::Find("UI_Grade_05"), {0, 0, 60, 60});
        painter.DrawPicture(*SpriteArt::Find("Item_Sword_3"), {5, 5, 50, 50}, {Color::Yellow});
        DrawFigure(painter, FigureLook::OfPlayer(1, true), {70, 95}, Facing::Left);
        return PixelsOf(painter);
    };
    std::string first = draw();
    EXPECT_EQ(draw(), first);
    PixelCache::Get().SetSize(0);
    EXPECT_EQ(draw(), first);
    // The cache is shared by the whole program, so later tests need its size back.
    PixelCache::Get().SetSize(PixelCache::UsualSize);
}

// A painter that is used for many frames keeps what hasn't changed.
TEST_F(PainterFrames, AreTheSameHoweverTheyAreCut) {
    // This painter lives through all frames and may keep parts of the last one, while `anew`
    // starts each frame with nothing to reuse.
    Painter lasting(Width, Height);
    for (int frame = 0; frame < 20; ++frame) {
        Painter anew(Width, Height);
        lasting.Begin();
        lasting.Clear(Color::Black);
        anew.Clear(Color::Black);
        for (size_t i = 0; i < Things.size(); ++i) {
            const bool movesAlways = i % 2 != 0; // others rest for some frames
            // The whole-number division holds the moment at 0 up to frame 6, at 1 up to 13 and at
            // 2 up to the end, so the resting things change only in frames 7 and 14.
            const float moment = static_cast<float>(movesAlways ? frame : frame / 7);
            for (Painter* to : {&lasting, &anew}) {
                // Things fade, scale, turn and clip without undoing it. Restoring keeps that from
                // reaching the next one.
                to->Save();
                Things[i].Draw(*to, moment);
                to->Restore();
            }
            // One painter is made to finish after each thing on one core, while the other gathers
            // its orders for the whole frame and is read with eight set.
            Cores::Use(1);
            anew.Pixels(); // all that was ordered so far, by one core
            Cores::Use(8);
        }
        // Compared as a plain truth, since printing two pictures of 600000 bytes or more would
        // help nobody.
        ASSERT_TRUE(PixelsOf(lasting) == PixelsOf(anew)) << "frame " << frame;
    }
    Cores::Use(Cores::Count());
}

TEST_F(PainterFrames, AreTheSameElsewhere) {
    constexpr int aside = 37, down = 19;
    Painter plain(Width, Height), moved(Width + aside, Height + down);
    for (Painter* to : {&plain, &moved}) {
        to->Clear(Color::Black);
        for (const Thing& thing : Things) {
            if (thing.Are == ByPlace) continue;
            to->Save();
            // Restoring takes the shift away again, so it has to be set for each thing.
            if (to == &moved) to->Translate({aside, down});
            thing.Draw(*to, 5);
            to->Restore();
        }
    }
    int worst = 0;
    // Here x counts bytes, four to a pixel, so the shift to the side is times four as well: the
    // first byte of the plain picture is compared with byte 148 of row 19 in the moved one. The
    // rows of the two differ in length.
    for (int y = 0; y < Height; ++y)
        for (int x = 0; x < Width * 4; ++x)
            worst = std::max(worst, std::abs(plain.Pixels()[y * plain.BytesPerRow() + x] -
                                             moved.Pixels()[(y + down) * moved.BytesPerRow() + x + aside * 4]));
    EXPECT_LE(worst, 2); // of 255, by rounding
}
} // namespace
