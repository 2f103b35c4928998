// What the painter leaves in its pixels: pictures, clips, fades and texts.
#include "ColorAt.h"

#include <fstream>
#include <set>
#include <sstream>

#include <gtest/gtest.h>
#include <jpeglib.h>
#include <unistd.h>

#include "engine/draw/ArtPen.h"
#include "engine/draw/Picture.h"
#include "engine/draw/PictureFile.h"
#include "engine/draw/PixelCache.h"
#include "engine/draw/SpriteArt.h"
#include "engine/draw/TextLayout.h"

namespace {

// Saves the painter as a PNG and hands back the bytes of that file, which is gone again
// afterwards. The process id in its name keeps test programs that run side by side from reading
// each other's pictures. A failed save is reported by the expectation, but the function still goes
// on to read and return what it finds.
std::string PngOf(const Painter& painter) {
    const std::string path = fmt::format("{}painter_test_{}.png", testing::TempDir(), getpid()); // others run beside it
    EXPECT_TRUE(painter.SavePicture(path));
    std::ifstream file(path, std::ios::binary);
    std::stringstream content;
    content << file.rdbuf();
    std::remove(path.c_str());
    return content.str();
}

class PainterTest : public testing::Test {
protected:
    // The fixture is built anew for each test, so each one starts with a fresh black frame of 100
    // x 100 pixels.
    PainterTest() {
        painter.Begin();
        painter.Clear(Color::Black);
    }
    // The area in which something bright is drawn, with red in it.
    Rect Inked() const {
        // The sets are sorted, so their first and last entries are the edges of the ink. White and
        // red pass the threshold on a black ground, while pure green and blue don't count as ink.
        std::set<int> columns, rows;
        for (int y = 0; y < 100; ++y)
            for (int x = 0; x < 100; ++x)
                if (painter.PixelAt(x, y).R > 0.5f) {
                    columns.insert(x);
                    rows.insert(y);
                }
        // An empty set has no first entry to read, so a picture without red gives an empty Rect.
        // Otherwise the width is the last column minus the first, one less than the number of
        // columns: ink in columns 10 to 30 is 20 wide, and a single pixel has the width 0.
        if (columns.empty()) return {};
        return {float(*columns.begin()), float(*rows.begin()), float(*columns.rbegin() - *columns.begin()),
                float(*rows.rbegin() - *rows.begin())};
    }
    Painter painter{100, 100};
};

// All rows of this picture differ, so that its parts are kept as they were drawn.
TEST_F(PainterTest, PartsOfLargePicturesLast) {
    // Red repeats after 256 rows and green counts the repetitions, so no two of the 1600 rows are
    // alike. Row 600 gets 600 % 256 = 88 for red and 600 / 256 = 2 for green.
    const auto colorOf = [](int y) {
        return Color(static_cast<float>(y % 256) / 255, static_cast<float>(y / 256) / 255, 1);
    };
    const auto map = Picture::FromParts({1600, 1600}, [&](Painter& part, Vector2 size) {
        for (int y = 0; y < 1600; ++y) part.FillBox({0, static_cast<float>(y), size.X, 1}, colorOf(y));
    });
    // Row y of the screen now shows row 600 + y of the map, so the loop below looks at rows 600,
    // 650 and 699.
    painter.Translate({-600, -600});
    painter.DrawPicture(*map, {0, 0, 1600, 1600});
    for (const int y : {0, 50, 99}) EXPECT_EQ(painter.PixelAt(50, y), colorOf(600 + y)) << y;
}

// A map is much larger than the part of it that is seen.
TEST_F(PainterTest, LargePicturesAreDrawnInPartsThatShowNoSeam) {
    // With a height of four parts, the red line in the middle begins exactly at the border between
    // the second and the third row of parts.
    constexpr float Part = Picture::PartSide, Height = 4 * Part;
    int drawn = 0;
    const auto map = Picture::FromParts({4000, Height}, [&](Painter& part, Vector2 size) {
        ++drawn;
        // Half transparent white on black gives 808080. Where two parts overlapped, the pixel
        // would be brighter, and a gap between them would be darker, so each kind of seam adds
        // another colour to the set.
        part.FillBox({0, 0, size.X, size.Y}, Color::White.WithAlpha(0.5f));
        part.FillBox({0, size.Y / 2, size.X, 1}, Color::Red);
    });
    // Draws the map with its upper left corner at the given place and returns the different
    // colours on the screen. Begin drops the transformation of the previous call, which would
    // otherwise add up with the new one.
    const auto show = [&](Vector2 corner, float scale) {
        painter.Begin();
        painter.Clear(Color::Black);
        painter.Translate(corner);
        painter.Scale({scale, scale});
        painter.DrawPicture(*map, {0, 0, 4000, Height});
        std::set<std::string> colors;
        for (int y = 0; y < 100; ++y)
            for (int x = 0; x < 100; ++x) colors.insert(ColorAt(painter, x, y));
        return colors;
    };
    // Each time four parts meet near the middle of the screen, at 50, 50.
    const std::set<std::string> even{"808080"}, withLine{"808080", "ff0000"};
    // The corner at 50 - Part puts the point (Part, Part) of the map, where the first four parts
    // meet, at (50, 50) of the screen.
    EXPECT_EQ(show({50 - Part, 50 - Part}, 1), even);
    EXPECT_EQ(drawn, 4);
    // One part further down, the lower two of the four parts seen before are now the upper two, so
    // only the two below them have to be drawn: 4 + 2 = 6.
    EXPECT_EQ(show({50 - Part, 50 - 2 * Part}, 1), withLine) << "all belong to one picture";
    EXPECT_EQ(drawn, 6) << "two of the four are new";
    EXPECT_EQ(show({50 - Part, 50 - Part}, 1), even);
    EXPECT_EQ(drawn, 6) << "they are kept";
    // Enlarged or shrunk, the borders of the parts don't fall on whole pixels. The 50.3 puts the
    // horizontal one inside a pixel, where two half covered edges would show as a darker line if
    // each were blended by itself.
    for (const float scale : {0.9f, 1.37f, 2.f})
        EXPECT_EQ(show({50 - Part * scale, 50.3f - Part * scale}, scale), even);
}

// What darkens the screen behind a window reaches far beyond it.
TEST_F(PainterTest, WideEvenPicturesTakeLittleMemory) {
    // The leftmost 20 columns stay transparent. The rest is white with two stripes, a red one from
    // 1000 to 1010 and a blue one at the bottom from 1990 to 2000, so long runs of rows are alike.
    const auto cover = Picture::FromArt({3000, 2000}, [](ArtPen& pen, Vector2 size) {
        pen.Box(20, 0, size.X - 20, size.Y).Fill(Color::White);
        pen.Box(20, 1000, size.X - 20, 10).Fill(Color::Red);
        pen.Box(20, 1990, size.X - 20, 10).Fill(Color::Blue);
    });
    // The transformation that is set last applies to the picture first: the place moves to the
    // origin, is scaled and turned there, and then goes to (50, 50). So the pixel that is read
    // shows the same place for each scale and turn.
    const auto colorAt = [&](Vector2 place, float scale, float turn, const Color& tint) {
        painter.Begin();
        painter.Clear(Color::Black);
        painter.Translate({50, 50});
        painter.Rotate(turn);
        painter.Scale({scale, scale});
        painter.Translate({-place.X, -place.Y});
        painter.DrawPicture(*cover, {0, 0, 3000, 2000}, {.Tint = tint});
        return ColorAt(painter, 50, 50);
    };
    // The cache is shared with the other tests in this program, so only the growth from here on
    // counts.
    const size_t before = PixelCache::Get().Use();
    // A tint multiplies each channel. Green leaves only the green of white, 00ff00, and nothing of
    // red or blue, which become black. The first place lies in the transparent columns and shows
    // the black ground both times.
    struct {
        Vector2 Place;
        const char *Plain, *Tinted;
    } const places[] = {{{10, 500}, "000000", "000000"},   {{25, 500}, "ffffff", "00ff00"},
                        {{2990, 995}, "ffffff", "00ff00"}, {{2990, 1005}, "ff0000", "000000"},
                        {{40, 1015}, "ffffff", "00ff00"},  {{40, 1995}, "0000ff", "000000"}};
    for (const auto& [place, plain, tinted] : places)
        for (const float scale : {1.f, 1.5f})
            for (const float turn : {0.f, 90.f}) {
                EXPECT_EQ(colorAt(place, scale, turn, Color::White), plain) << place.X << ", " << place.Y;
                EXPECT_EQ(colorAt(place, scale, turn, Color::Green), tinted) << place.X << ", " << place.Y;
            }
    // 3000 x 2000 pixels of 4 bytes are 24,000,000 bytes. The limit is below a sixtieth of that,
    // although the picture was drawn with two scales, two turns and two tints.
    EXPECT_LT(PixelCache::Get().Use() - before, 400'000u) << "a single one would take 24 MB";
}

// The diagonal makes each row differ from its neighbours, so this picture can't be stored as a few
// rows that repeat.
TEST_F(PainterTest, TurnsPicturesWithoutTwoRowsAlike) {
    const auto slope = Picture::FromArt({80, 80}, [](ArtPen& pen, Vector2 size) {
        pen.Box(0, 0, size.X, size.Y).Fill(Color::Green);
        pen.Move(0, 0).Line(size.X, size.Y).Stroke(Color::Red, 4);
    });
    // After the move and the quarter turn, a point (x, y) lands at (100 - y, x). The pixel (70,
    // 30) therefore shows (30, 30), which is on the diagonal, and (30, 30) shows (30, 70), which
    // is beside it.
    painter.Translate({100, 0});
    painter.Rotate(90);
    painter.DrawPicture(*slope, {10, 10, 80, 80});
    EXPECT_EQ(ColorAt(painter, 70, 30), "ff0000");
    EXPECT_EQ(ColorAt(painter, 30, 30), "00ff00");
}

// The line is 8 wide around a radius of 70, so it covers distances from 66 to 74 from the centre.
// As a circle looks the same from each side, the expected pixels don't depend on the turn.
TEST_F(PainterTest, TurnsWhatIsEmptyInside) {
    const auto ring =
        Picture::FromArt({160, 160}, [](ArtPen& pen, Vector2) { pen.Circle(80, 80, 70).Stroke(Color::White, 8); });
    Painter wide(200, 200);
    for (const float turn : {30.f, 135.f, 271.f}) {
        wide.Begin();
        wide.Clear(Color::Blue);
        wide.Translate({100, 100});
        wide.Rotate(turn);
        // The picture is placed around the origin, so it turns about its own centre, which lies at
        // (100, 100) of the screen.
        wide.DrawPicture(*ring, {-80, -80, 160, 160}, {.Tint = Color::Red});
        for (const auto& [x, y] : {std::pair{30, 100}, {170, 100}, {100, 30}, {100, 170}})
            EXPECT_EQ(ColorAt(wide, x, y), "ff0000") << x << ", " << y << " turned by " << turn;
        // 45 and 155 are inside the ring. 15 and 185 are about 85 from the centre: outside the
        // ring, but still covered by the picture's square when it is turned by 30 or 135 degrees.
        // The transparent parts must leave the blue there as it was.
        for (const auto& [x, y] : {std::pair{15, 100}, {45, 100}, {100, 100}, {155, 100}, {185, 100}})
            EXPECT_EQ(ColorAt(wide, x, y), "0000ff") << x << ", " << y << " turned by " << turn;
    }
}

// They are filled in strips.
TEST_F(PainterTest, LargeGradientsAreEven) {
    constexpr int Side = 500;
    const auto slope = Picture::FromArt({Side, Side}, [](ArtPen& pen, Vector2) {
        pen.Scale(2, 2);
        // With the scale of 2, the 250 units of this box fill the 500 pixels of the picture. Keep
        // leaves the path in the pen after the filling, which the clip in the next step needs.
        pen.Box(0, 0, Side / 2, Side / 2).Keep().FillDown(Color::Black, Color::White);
        pen.Clip(); // to the path, which is still there
        // This box is twice as wide as the clip, and its 10 units are 20 pixels high. That is why
        // the gradient is checked from row 20 on.
        pen.Box(0, 0, Side, 10).Fill(Color::Red);
    });
    Painter large(Side + 20, Side);
    // The painter is 20 pixels wider than the picture, so this blue would be covered at the right
    // if the red box ran over its edge.
    large.Clear(Color::Blue);
    large.DrawPicture(*slope, {0, 0, Side, Side});
    EXPECT_EQ(ColorAt(large, Side / 2, 10), "ff0000");
    EXPECT_EQ(ColorAt(large, Side + 10, 10), "0000ff");
    // A row has the brightness of its middle: row 249 is 249.5 / 500 = 0.499. The assertion ends
    // the test at the first wrong row instead of reporting hundreds.
    for (int y = 20; y < Side; ++y)
        ASSERT_NEAR(large.PixelAt(Side / 2, y).G, (static_cast<float>(y) + 0.5f) / Side, 0.01f) << "row " << y;
}

TEST_F(PainterTest, ClipsFadesAndMoves) {
    painter.Save();
    painter.Clip({10, 10, 30, 30});
    painter.Save();
    painter.Translate({20, 20});
    painter.Scale({2, 2});
    painter.FillBox({0, 0, 50, 50}, Color::Red); // 20 … 120, of which 20 … 40 shows
    // The question is asked in the scaled units. The first box covers 20 to 22 on the screen,
    // inside the clip, while the second begins at 20 + 11 * 2 = 42, behind its end at 40.
    EXPECT_TRUE(painter.IsVisible({0, 0, 1, 1}));
    EXPECT_FALSE(painter.IsVisible({11, 0, 5, 5}));
    // This ends the move and the scale but not the clip, which was set before the inner Save. The
    // fade that follows lasts until the outer Restore, so the red drawn earlier stays at full
    // strength and the green drawn later is neither faded nor clipped.
    painter.Restore();
    painter.Fade(0.5f);
    painter.FillBox({10, 10, 5, 5}, Color::White);
    painter.Restore();
    painter.FillBox({90, 90, 5, 5}, Color::Green);
    // 39 is the last pixel within the clip and 40 the first one outside. (19, 25) is within the
    // clip, but left of the red box.
    EXPECT_EQ(ColorAt(painter, 39, 39), "ff0000");
    EXPECT_EQ(ColorAt(painter, 40, 40), "000000");
    EXPECT_EQ(ColorAt(painter, 19, 25), "000000");
    EXPECT_EQ(ColorAt(painter, 12, 12), "808080");
    EXPECT_NE(ColorAt(painter, 92, 92), "000000");
}

TEST_F(PainterTest, ForgetsClipsWithANewFrameOrSize) {
    for (bool resizes : {false, true}) {
        // Two clips are left open on purpose, one of them in a saved state, and nothing restores
        // them. Begin and Resize both have to drop them, or the red would not reach (70, 70).
        painter.Clip({0, 0, 10, 10});
        painter.Save();
        painter.Clip({0, 0, 5, 5});
        if (resizes)
            painter.Resize(120, 80);
        else
            painter.Begin();
        painter.FillBox({0, 0, 120, 80}, Color::Red);
        EXPECT_EQ(ColorAt(painter, 70, 70), "ff0000") << resizes;
    }
}

TEST_F(PainterTest, FillsPicturesInPart) {
    auto picture =
        Picture::FromArt({1, 1}, [](ArtPen& pen, Vector2 size) { pen.Box(0, 0, size.X, size.Y).Fill(Color::White); });
    // A quarter of the picture is shown: 25 pixels from one side, or a quarter turn that starts at
    // the top. Clockwise that is the upper right quarter. The last case looks close to the
    // corners, which a round sector of radius 50 would not reach.
    struct {
        PictureFill Fill;
        Vector2 Seen, Hidden;
    } cases[] = {
        {PictureFill::FromLeft, {10, 50}, {40, 50}},  {PictureFill::FromRight, {90, 50}, {60, 50}},
        {PictureFill::FromTop, {50, 10}, {50, 40}},   {PictureFill::FromBottom, {50, 90}, {50, 60}},
        {PictureFill::Clockwise, {70, 20}, {30, 20}}, {PictureFill::Counterclockwise, {30, 20}, {70, 20}},
        {PictureFill::Clockwise, {99, 2}, {2, 2}},
    };
    for (auto& [fill, seen, hidden] : cases) {
        painter.Clear(Color::Black);
        painter.DrawPicture(*picture, {0, 0, 100, 100}, {Color::Red, fill, 0.25f});
        EXPECT_EQ(ColorAt(painter, int(seen.X), int(seen.Y)), "ff0000") << int(fill);
        EXPECT_EQ(ColorAt(painter, int(hidden.X), int(hidden.Y)), "000000") << int(fill);
    }
    painter.FillBox({0, 0, 100, 100}, Color::Blue);
    EXPECT_EQ(ColorAt(painter, 1, 99), "0000ff") << "no clip is left behind";
}

TEST_F(PainterTest, RepeatsWhatWasBehindTheRestOfTheLastPicture) {
    // What is drawn before EndBehind counts as behind, here the red left half. The rest comes
    // after it and is given by the caller.
    const auto drawBoth = [&](const Rect& rest) {
        painter.Clear(Color::Black);
        painter.FillBox({0, 0, 50, 100}, Color::Red);
        painter.EndBehind();
        painter.FillBox(rest, Color::Blue);
    };
    drawBoth({50, 0, 50, 100});
    EXPECT_EQ(ColorAt(painter, 75, 50), "0000ff");
    painter.Clear(Color::Black);
    // Only the red half comes back. The blue that was drawn after EndBehind is left out, so the
    // right half keeps the black of the Clear.
    ASSERT_TRUE(painter.RepeatBehind());
    EXPECT_EQ(ColorAt(painter, 25, 50), "ff0000");
    EXPECT_EQ(ColorAt(painter, 75, 50), "000000");

    // The first time, a pixel was read before the screen was cleared. Now the second of two
    // pictures is cleared without having been looked at, so there is nothing recent enough to
    // repeat.
    drawBoth({0, 0, 50, 50});
    painter.Pixels();           // draws it
    drawBoth({0, 0, 100, 100}); // hides all that is behind it
    painter.Clear(Color::Black);
    EXPECT_FALSE(painter.RepeatBehind()) << "nobody has seen the last picture, and the one before it is too old";
}

TEST_F(PainterTest, KeepsTheRimsOfStretchedPictures) {
    Painter small(12, 12);
    small.Clear(Color::Blue);
    small.FillBox({4, 4, 4, 4}, Color::Red);
    // The rims are 4 pixels wide on each side. They keep this width while the middle is stretched,
    // so at 100 x 60 the red reaches from 4 to 96 and from 4 to 56. Stretched evenly, the left rim
    // would be 33 pixels wide and (6, 6) would be blue.
    auto picture = Picture::FromPng(PngOf(small), {4, 4, 4, 4});
    ASSERT_TRUE(picture);
    EXPECT_EQ(picture->Size(), Vector2(12, 12));
    painter.DrawPicture(*picture, {0, 0, 100, 60});
    EXPECT_EQ(ColorAt(painter, 3, 30), "0000ff");
    EXPECT_EQ(ColorAt(painter, 6, 6), "ff0000");
    EXPECT_EQ(ColorAt(painter, 94, 54), "ff0000");
    EXPECT_EQ(ColorAt(painter, 97, 30), "0000ff");
    EXPECT_EQ(ColorAt(painter, 50, 61), "000000");
}

TEST_F(PainterTest, LightsUpBrightColoursWithoutChangingTheirHue) {
    const Color gold = Hex(0xE6A014);
    // The red of this gold is 230, and 1.4 times that is 322, more than fits. Cut off at 255
    // beside a green of 224, the ratio of green to red would rise from 0.70 to 0.88, far beyond
    // the tolerance below.
    painter.DrawKept(1, {0, 0, 20, 20}, [&](ArtPen& pen) { pen.Box(0, 0, 20, 20).Fill(gold); }, {1.4f, 1.4f, 1.4f});
    const Color lit = painter.PixelAt(10, 10);
    EXPECT_GT(lit.R, gold.R);
    EXPECT_GT(lit.G, gold.G);
    EXPECT_NEAR(lit.G / lit.R, gold.G / gold.R, 0.06f); // cut off at its brightest it would be yellow
}

TEST_F(PainterTest, RefusesBrokenPictures) {
    std::string png = PngOf(painter);
    EXPECT_TRUE(Picture::FromPng(png));
    // The lengths stand for nothing at all, the signature alone, a header cut in two, the header
    // without pixels, and an end somewhat behind it.
    for (size_t length : {0, 8, 20, 33, 60}) EXPECT_FALSE(Picture::FromPng(png.substr(0, length))) << length;
    std::string huge = png;
    // The width follows the signature and the head of the first chunk, at bytes 16 to 19 with the
    // highest first, so this byte counts multiples of 16,777,216.
    huge[16] = 0x7F; // two billion pixels wide
    EXPECT_FALSE(Picture::FromPng(huge));
    // The header ends at byte 33, so this damages only what follows it. The XOR turns over four
    // bits and thus changes the byte whatever it was.
    for (size_t at = 33; at < png.size(); at += 7) {
        std::string broken = png;
        broken[at] = static_cast<char>(broken[at] ^ 0x55);
        Picture::FromPng(broken); // may or may not be readable, but ends
    }
}

TEST_F(PainterTest, PicturesToSendAreSmallJpgs) {
    Painter large(200, 100);
    large.Clear(Color::Red);
    // The number limits the longer side: 200 x 100 becomes 50 x 25. A picture that is already
    // within the limit comes back byte for byte.
    const std::string png = PngOf(large), small = PictureFile::Shrink(png, 50);
    EXPECT_EQ(Picture::FromPng(small)->Size(), Vector2(50, 25));
    EXPECT_EQ(PictureFile::Shrink(png, 500), png) << "it isn't made larger";
    std::string jpg = PictureFile::ToJpg(small);

    // The result is read with the JPEG library itself, so the check doesn't depend on the engine's
    // own reading of pictures.
    jpeg_decompress_struct reader{};
    jpeg_error_mgr errors;
    reader.err = jpeg_std_error(&errors);
    jpeg_create_decompress(&reader);
    // The library reads from this memory without copying it, so the string has to live and stay
    // unchanged until the last row is read.
    jpeg_mem_src(&reader, reinterpret_cast<unsigned char*>(jpg.data()), jpg.size());
    jpeg_read_header(&reader, TRUE);
    jpeg_start_decompress(&reader);
    EXPECT_EQ(std::pair(reader.output_width, reader.output_height), std::pair(50u, 25u));
    std::array<unsigned char, 50 * 3> row{};
    JSAMPROW rows = row.data();
    // One of the 25 rows is enough. The reader is then destroyed without being finished, because
    // finishing is an error while rows are left unread.
    jpeg_read_scanlines(&reader, &rows, 1);
    jpeg_destroy_decompress(&reader);
    // JPEG loses some precision, so the colour is only nearly pure.
    EXPECT_TRUE(row[0] > 250 && row[1] < 5 && row[2] < 5) << "it is red";

    // Both functions return an empty string for what they can't read. Joined, the results are
    // empty only if both are.
    for (const std::string& broken : {std::string(), png.substr(0, 60)})
        EXPECT_EQ(PictureFile::Shrink(broken, 50) + PictureFile::ToJpg(broken), "");
}

TEST_F(PainterTest, DrawsTextWhereItIsLaidOut) {
    TextLayout text;
    TextStyle style;
    style.Anchor = TextAnchor::LowerRight;
    style.Bold = true;
    text.SetStyle(style);
    text.SetText("한글");
    text.SetBox({80, 80});
    painter.DrawText(text, {10, 10}, Color::White);
    const Rect ink = Inked(), bounds = text.Bounds();
    // The bounds count from the corner of the text's box, which is drawn at 10. One pixel of
    // leeway for soft edges makes it 9 here and 91 at the far side, where the box ends at 90.
    EXPECT_GE(ink.X, 9 + bounds.X);
    EXPECT_LE(ink.X + ink.Width, 91);
    EXPECT_GE(ink.Y, 9 + bounds.Y);
    EXPECT_LE(ink.Y + ink.Height, 91);
    EXPECT_GT(ink.Width, 25);
}

TEST_F(PainterTest, AChangedColourOfATextShowsAtOnce) {
    TextLayout text;
    text.SetText("한글");
    text.SetBox({80, 80});
    painter.DrawText(text, {10, 10}, Color::White);
    const float width = Inked().Width;
    painter.Clear(Color::Black);
    // The letters are the same as before and only the colour differs, so a drawing kept from the
    // white text must not be used again as it is.
    painter.DrawText(text, {10, 10}, Color::Green);
    EXPECT_EQ(Inked(), Rect()) << "no red in it";
    // A colour in the markup wins over the one that is passed. The green letters below needn't be
    // cleared, since they have no red that Inked would count.
    text.SetText("<color=#ff0000>한글</color>");
    painter.DrawText(text, {10, 10}, Color::Green);
    EXPECT_EQ(Inked().Width, width);
}

TEST_F(PainterTest, SurvivesWhatAnimationsDoToIt) {
    TextLayout text;
    text.SetText("<b>움직임</b>");
    // No content was added for this name, yet the result is used without a check: Find gives a
    // picture for unknown names too.
    auto picture = SpriteArt::Find("Icon_OfThisTest");
    // Among the scales are zero, nearly zero, a mirrored one and a huge one, and the turn grows
    // with them. Each round saves and restores, so none affects the next.
    for (float scale : {0.f, 1e-9f, 0.01f, 0.7f, 1.f, 1.3f, 50.f, -1.f, 1e9f}) {
        painter.Save();
        painter.Rotate(scale * 10);
        painter.Scale({scale, scale});
        painter.Clip({0, 0, 90, 90});
        painter.DrawPicture(*picture, {0, 0, 50, 50}, {Color::White, PictureFill::Clockwise, 0.4f});
        painter.DrawText(text, {0, 0}, Color::White, {2});
        painter.DrawLine({0, 0}, {9, 9}, Color::Red);
        painter.Restore();
    }
    painter.DrawPicture(*picture, {0, 0, -5, 1e9f});
    // Nothing is saved at this point, so these two calls are surplus. The box that follows must
    // still fill the screen, which shows that no clip or scale was left behind.
    painter.Restore();
    painter.Restore();
    painter.FillBox({0, 0, 100, 100}, Color::Blue);
    EXPECT_EQ(ColorAt(painter, 50, 50), "0000ff");
}

TEST(SpriteArt, ContentComesFirst) {
    constexpr const char* Name = "Icon_OfThisTest";
    Painter red(8, 8), painter(20, 20);
    red.Clear(Color::Red);
    const auto before = SpriteArt::Find(Name);
    // Without content, the picture leaves the corner black.
    painter.DrawPicture(*before, {0, 0, 20, 20});
    EXPECT_EQ(ColorAt(painter, 1, 1), "000000");
    EXPECT_FALSE(SpriteArt::Add(Name, "not a picture"));
    EXPECT_TRUE(SpriteArt::Add(Name, PngOf(red)));
    // The name is looked up again, since the earlier pointer still refers to the picture without
    // content.
    painter.DrawPicture(*SpriteArt::Find(Name), {0, 0, 20, 20});
    EXPECT_EQ(ColorAt(painter, 1, 1), "ff0000");
    SpriteArt::Add(Name, before); // for whoever comes next, such as this test when it is repeated
}

} // namespace
