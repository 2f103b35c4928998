// What the game draws for itself, and that it looks the same however the painter goes about it.
#include "art/field/FigurePicture.h"
#include "art/sprites/SpriteArt_Parts.h"
#include "engine/Cores.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteArt.h"
#include "engine/draw/TextLayout.h"

#include <chrono>
#include <thread>

#include <gtest/gtest.h>

namespace {
// Draws pictures, figures and text into painters and compares the results. PixelsOf copies the
// whole buffer for comparisons byte by byte, while InkOf only counts opaque samples, to tell that
// something was drawn at all. PainterFrames keeps a list of drawing steps that its tests play at
// chosen moments on painters handled in different ways. The tests of figures ask for a picture
// with Show, have it made by LayeredPicture::Make, and ask again to learn whether it is ready.
std::string PixelsOf(const Painter& painter) {
    return {reinterpret_cast<const char*>(painter.Pixels()),
            static_cast<size_t>(painter.BytesPerRow()) * painter.Height()};
}

// What moves, turns, fades and is cut off, each thing by a moment of its own.
class PainterFrames : public testing::Test {
protected:
    // WorkedOut is the index in Things, from 0, of the step that calls DrawPixels. It has to move
    // along when steps are put in before that one.
    static constexpr int Width = 500, Height = 300, WorkedOut = 6;

    PainterFrames() : Texts(3) {
        for (TextLayout& text : Texts) text.SetText("무림 <color=#ff0000>고수</color> 7");
        // The first and the third text keep the coloured line; only the second becomes this
        // shorter one.
        Texts[1].SetText("이름");
    }

    const std::shared_ptr<const Picture> Sword = SpriteArt::Find("Item_Sword_3"), Star = SpriteArt::Find("Icon_Star");
    std::vector<TextLayout> Texts;
    // The order counts: later steps draw over earlier ones, and whether an index is odd or even
    // decides how fast a step moves in AreTheSameHoweverTheyAreCut.
    const std::vector<std::function<void(Painter&, float)>> Things{
        [](Painter& to, float) {
            to.FillBox({0, 0, 500, 300}, Color::Blue);
        },
        [](Painter& to, float at) {
            // Nine figures stand 40 apart and shift by whole pixels: at moment 7, floor(7 / 3)
            // moves them by 2. The ninth faces the same way as the first, since 8 % 8 is 0.
            for (float i = 0; i < 9; ++i)
                DrawFigure(to, FigureLook::OfPlayer(int(i), false), {20 + i * 40 + std::floor(at / 3), 120},
                           static_cast<Facing>(int(i) % 8), FigurePose::Walk, at / 10);
        },
        [this](Painter& to, float at) {
            // Fading, scaling, turning and clipping last until Restore, so whoever plays a step
            // has to put Save and Restore around it.
            to.Fade(0.4f);
            to.DrawPicture(*Sword, {at, 150, 60, 60}, {Color::Yellow});
            to.DrawText(Texts[0], {10 + at, 200}, Color::White, {1.5f});
        },
        [this](Painter& to, float at) { // larger, as what pops up
            // At moment 10 the width grows by 1 + 10 / 50 = 1.2, while the height stays at 1.3.
            to.Scale({1 + at / 50, 1.3f});
            to.DrawPicture(*Star, {100, 100, 50, 50});
            to.DrawText(Texts[1], {160, 100}, Color::Red);
            to.DrawText(Texts[2], {200, 100}, Color::White, {2});
        },
        [this](Painter& to, float at) {
            to.Rotate(at);
            to.FillBox({200, 20, 70, 40}, {1, 0, 0, 0.5f});
            to.DrawPicture(*Star, {250, 20, 60, 60}, {Color::White, PictureFill::Clockwise, at / 20});
        },
        [](Painter& to, float at) {
            // The left edge at 300.5 runs through the middle of a pixel.
            to.Clip({300.5f, 50, 90, 77});
            to.FillEllipse({280, 40, 60 + at, 60}, {0, 0, 1, 0.7f});
            to.DrawLines({{290, 40}, {350, 99 + at}, {399, 51}}, Color::White, 5, true);
        },
        [](Painter& to, float at) {
            // The first number changes together with the pixels: moment 0 gives 1, moment 2 gives
            // 3. Were it to stay the same, a painter could take the old pixels for the new ones.
            to.DrawPixels(static_cast<uint64_t>(at) + 1, false, [=](const PixelArea& area) {
                // The exclusive or works on what lies beneath, so earlier steps must already show
                // here. The mask leaves the opacity and the two highest bits of each colour as
                // they are.
                for (int y = area.Top; y < area.Bottom; ++y)
                    for (int x = area.Left; x < area.Right; ++x)
                        area.Row(y)[x] ^= static_cast<uint32_t>(x * y * (int(at) + 1)) & 0x3F3F3F;
            });
        },
        [](Painter& to, float) {
            to.FillBox({400, 200, 100, 100}, Color::White);
        },
    };
};

// The same scene is drawn three times: first, once more with the cache as the first drawing left
// it, and again after the cache size was set to 0. All three must agree in every byte.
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
    Painter::SetCacheSize(0);
    EXPECT_EQ(draw(), first);
    // The size is static and would stay 0 for later tests; 64u << 20 is 67108864.
    Painter::SetCacheSize(64u << 20);
}

// A painter that goes on keeps up what rests.
TEST_F(PainterFrames, AreTheSameHoweverTheyAreCut) {
    // This painter lives through all 20 frames and calls Begin for each, while its counterpart is
    // new in every frame and so can't carry anything over.
    Painter lasting(Width, Height);
    for (int frame = 0; frame < 20; ++frame) {
        Painter anew(Width, Height);
        lasting.Begin();
        lasting.Clear(Color::Black);
        anew.Clear(Color::Black);
        for (size_t i = 0; i < Things.size(); ++i) {
            // Steps with an odd index change in each frame, those with an even index rest for
            // seven: in frame 13 they get the moments 13 and 1.
            const float moment = static_cast<float>(i % 2 ? frame : frame / 7);
            for (Painter* to : {&lasting, &anew}) {
                to->Save();
                Things[i](*to, moment);
                to->Restore();
            }
            // The new painter is read after each step and with one core, the lasting one only when
            // the frame is complete and with eight. Neither the moment of reading nor the number
            // of cores may show in the pixels.
            Cores::Use(1);
            anew.Pixels();
            Cores::Use(8);
        }
        // Comparing inside ASSERT_TRUE keeps a failure from printing both buffers, which hold at
        // least 500 * 300 * 4 = 600000 bytes each.
        ASSERT_TRUE(PixelsOf(lasting) == PixelsOf(anew)) << "frame " << frame;
    }
}

TEST_F(PainterFrames, AreTheSameElsewhere) {
    constexpr int aside = 37, down = 19;
    // The second painter is larger by the shift, 537 x 319, so that nothing of the moved picture
    // is cut off.
    Painter plain(Width, Height), moved(Width + aside, Height + down);
    for (Painter* to : {&plain, &moved}) {
        to->Clear(Color::Black);
        for (size_t i = 0; i < Things.size(); ++i) {
            if (i == WorkedOut) continue; // its pixels go by their place in the picture
            to->Save();
            if (to == &moved) to->Translate({aside, down});
            Things[i](*to, 5);
            to->Restore();
        }
    }
    int worst = 0;
    // x counts bytes, so each channel is compared by itself. The pixel at the upper left of the
    // plain picture is found 19 rows down and 37 * 4 = 148 bytes in.
    for (int y = 0; y < Height; ++y)
        for (int x = 0; x < Width * 4; ++x)
            worst = std::max(worst, std::abs(plain.Pixels()[y * plain.BytesPerRow() + x] -
                                             moved.Pixels()[(y + down) * moved.BytesPerRow() + x + aside * 4]));
    EXPECT_LE(worst, 2); // of 255, by rounding
}

// Looks at every second pixel of every second row, so a 64 x 64 picture yields at most 32 * 32 =
// 1024. A sample counts when its opacity is above 51 of 255.
int InkOf(const Painter& painter) {
    int count = 0;
    const int width = painter.Width(), height = painter.Height();
    for (int y = 0; y < height; y += 2) {
        const uint8_t* const row = painter.Pixels() + y * painter.BytesPerRow();
        for (int x = 0; x < width; x += 2) count += row[4 * x + 3] > 255 / 5; // the opacity
    }
    return count;
}

// Figures of a crowd are made piece by piece, a part of them in each frame, and look as if they were drawn at once.
TEST(FigureArt, IsTheSameInPieces) {
    // 56 is 7 * 8, so each pairing of i % 7 with one of the eight facings comes up exactly once.
    constexpr int count = 56;
    // The vector gets its full size at once, because waiting keeps pointers to its elements and
    // growth would leave them dangling.
    std::vector<FigurePicture> figures(count);
    std::vector<FigureLook> looks;
    const auto facingOf = [](int i) { return static_cast<Facing>(i % 8); };
    std::vector<LayeredPicture*> waiting;
    for (int i = 0; i < count; ++i) {
        FigureLook& look = looks.emplace_back(FigureLook::OfPlayer(i % 7 + 1, i % 2));
        look.Worn = Wear::Nothing();
        // Top, cap and shield change at different paces, so 27 figures in a row all differ in
        // dress: i = 10 wears armor_2, hat_1 and shield_2.
        look.Worn[WornPlace::Top] = WornPiece::Named(fmt::format("armor_{}", i % 3 + 1));
        look.Worn[WornPlace::Cap] = WornPiece::Named(fmt::format("hat_{}", i / 3 % 3 + 1));
        look.Worn[WornPlace::Shield] = WornPiece::Named(fmt::format("shield_{}", i / 9 % 3 + 1));
        look.IsRiding = i % 5 == 0;
        // Show returns true as long as the wanted picture still has to be made.
        if (figures[i].Show(look, facingOf(i), FigurePose::Stand, 0, 1)) waiting.push_back(&figures[i]);
    }
    EXPECT_EQ(waiting.size(), static_cast<size_t>(count));
    int frames = 0;
    for (; !waiting.empty() && frames < 50; ++frames) {
        // Make shortens the list it is given to those it has finished, so it gets a copy, and the
        // finished ones are then taken out of waiting.
        std::vector<LayeredPicture*> made = waiting;
        LayeredPicture::Make(made, true);
        std::erase_if(waiting, [&](auto* one) { return std::ranges::find(made, one) != made.end(); });
    }
    EXPECT_TRUE(waiting.empty());
    EXPECT_GT(frames, 1) << "all at once holds a frame up";
    Painter whole(220, 220), pieces(220, 220);
    for (int i = 0; i < count; ++i) {
        whole.Clear(Color::White);
        DrawFigure(whole, looks[i], {110, 180}, facingOf(i));
        pieces.Clear(Color::White);
        pieces.DrawLayered(figures[i], {110, 180});
        int differing = 0;
        for (int y = 0; y < 220; ++y)
            for (int x = 0; x < 220; ++x) {
                const Color a = whole.PixelAt(x, y), b = pieces.PixelAt(x, y);
                // A pixel differs when its three channels together are off by more than 0.6. Fewer
                // than 450 of the 220 * 220 = 48400 pixels may do so.
                differing += std::abs(a.R - b.R) + std::abs(a.G - b.G) + std::abs(a.B - b.B) > 0.6f;
            }
        EXPECT_LT(differing, 450) << i; // at the rims, by half a pixel
        // Asked for the same look, facing and pose again, the figure has nothing left to make.
        EXPECT_FALSE(figures[i].Show(looks[i], facingOf(i), FigurePose::Stand, 0, 1));
    }

    // A picture that is written shows everybody.
    for (int i = 0; i < count; ++i)
        if (figures[i].Show(looks[i], facingOf(i + 1), FigurePose::Stand, 0, 1)) waiting.push_back(&figures[i]);
    // Each figure was just turned by one facing, so all have to be made anew. Without patience a
    // single call finishes them, and the list keeps its full length.
    LayeredPicture::Make(waiting, false);
    EXPECT_EQ(waiting.size(), static_cast<size_t>(count));
}

TEST(FigureArt, ALargeOneHoldsUpNoFrame) {
    FigurePicture boss;
    const FigureLook look = FigureLook::OfMonster("Dragon");
    // Asking is also ordering: Show tells the figure which phase is wanted, and Make then works on
    // that one.
    const auto isShown = [&](float phase) { return !boss.Show(look, Facing::Left, FigurePose::Attack, phase, 4); };
    const auto make = [&](bool isPatient) {
        std::vector<LayeredPicture*> waiting{&boss};
        LayeredPicture::Make(waiting, isPatient);
    };
    EXPECT_FALSE(isShown(0));
    make(true);
    EXPECT_FALSE(isShown(0)) << "the frame has waited";
    // A patient Make may return before the figure is ready, so it is called again after each
    // pause. The loop gives up after 1000 rounds, at least ten seconds.
    for (int i = 0; i < 1000 && !isShown(0); ++i) {
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
        make(true);
    }
    EXPECT_TRUE(isShown(0));

    EXPECT_FALSE(isShown(0.5f));
    // Unlike the patient calls above, this one must have the new phase ready when it returns.
    make(false);
    EXPECT_TRUE(isShown(0.5f)) << "a picture that is written shows everybody as he is";
}

TEST(FigureArt, ACapHidesThatOfTheChosenWay) {
    using enum WornPiece::Shape;
    FigureLook look = FigureLook::OfPerson("Hero_Monk_Woman_Gang");
    look.PutOn(Wear::Nothing());
    // With nothing put on, the cap that belongs to the person's look remains; a worn hat takes its
    // place below.
    EXPECT_EQ(look.Worn[WornPlace::Cap].Is, BeadedBand);
    Wear wear;
    wear[WornPlace::Cap].Is = ReedHat;
    look.PutOn(wear);
    EXPECT_EQ(look.Worn[WornPlace::Cap].Is, ReedHat);
}

// Each listed name must fill more than 100 of the 1024 samples and differ from all names before
// it. That holds for "Unheard_Of" as well.
TEST(SpriteArt, HasAPictureForEveryName) {
    Painter painter(64, 64);
    std::set<std::string> looks;
    const char* names[] = {
        "UI_Btn1",         "UI_Btn2",    "UI_Btn3",     "Button_04",     "Icon_Lock1",      "Icon_Unlock_Bundle",
        "Goods_00",        "Goods_01",   "UI_Grade_01", "UI_Grade_05",   "Job_Sword",       "Job_Archer",
        "Skill_Fire_Fist", "CharFace_1", "CharFace_2",  "Monster_Tiger", "BG_Dungeon_Mine", "Unheard_Of"};
    for (const char* name : names) {
        painter.Clear(Color::Clear);
        painter.DrawPicture(*SpriteArt::Find(name), {0, 0, 64, 64});
        EXPECT_GT(InkOf(painter), 100) << name;
        // insert reports false in second when the set already holds the same bytes.
        EXPECT_TRUE(looks.insert(PixelsOf(painter)).second) << name << " looks like another";
        EXPECT_EQ(SpriteArt::Find(name), SpriteArt::Find(std::string(name)));
    }
    // Odd names must give a picture too, even a number too large for 64 bits.
    for (const char* name : {"", "___", "한글 이름", "99999999999999999999"}) {
        painter.Clear(Color::Clear);
        painter.DrawPicture(*SpriteArt::Find(name), {0, 0, 64, 64});
        EXPECT_GT(InkOf(painter), 100) << name;
    }
}

TEST(FigureArt, DrawsEveryKindFromEverySide) {
    Painter painter(260, 260);
    auto draw = [&](const FigureLook& look, Facing facing, FigurePose pose, float phase) {
        painter.Clear(Color::Clear);
        DrawFigure(painter, look, {130, 200}, facing, pose, phase);
        return InkOf(painter);
    };
    for (int kind = 0; kind < static_cast<int>(MonsterKind::Count); ++kind)
        for (int facing = 0; facing < 8; ++facing)
            for (int pose = 0; pose <= static_cast<int>(FigurePose::Gather); ++pose) {
                FigureLook look = FigureLook::OfPlayer(facing, facing % 2, facing);
                look.Monster = static_cast<MonsterKind>(kind);
                // Only kind 0 rides, and only in poses with an odd number.
                look.IsRiding = kind == 0 && pose % 2;
                ASSERT_GT(draw(look, static_cast<Facing>(facing), static_cast<FigurePose>(pose), 0.5f), 300)
                    << kind << " " << facing << " " << pose;
            }
    for (int kind = 0; kind <= static_cast<int>(PropKind::Warp); ++kind) {
        painter.Clear(Color::Clear);
        DrawProp(painter, static_cast<PropKind>(kind), kind, {130, 200});
        EXPECT_GT(InkOf(painter), 300) << kind;
    }
    EXPECT_EQ(FigureLook::OfMonster("백두산 호랑이").Monster, MonsterKind::Tiger);
    EXPECT_EQ(FigureLook::OfMonster("Old Wolf").Monster, MonsterKind::Wolf);
    EXPECT_EQ(FigureLook::OfMonster("Dragon_Blue").Monster, MonsterKind::Dragon) << "only the gangcheori burns";
    EXPECT_EQ(FigureLook::OfMonster("Gangcheori_Black").Monster, MonsterKind::Gangcheori);
    // value() throws if the name gave the monster no coat colour, which fails the test as well.
    const Color red = FigureLook::OfMonster("Bird_Red").Coat.value();
    EXPECT_TRUE(red.R > 2 * red.G && red.R > 2 * red.B);
    // A name that matches nothing known must still lead to some kind of monster.
    EXPECT_NE(FigureLook::OfMonster("이름 없는 것").Monster, MonsterKind::None);
}

TEST(PaintedSyllables, HaveTheirWholeVowel) {
    // All seven syllables begin with the same consonant as the plain one, so any additional
    // strokes must come from their joined vowels.
    const size_t alone = StrokesOf(U'이').size();
    for (const char32_t joined : std::u32string_view(U"와왜외워웨위의")) EXPECT_GT(StrokesOf(joined).size(), alone);
}
} // namespace
