// The loops that mix and stretch rows of pixels, many at a time.
#include "engine/draw/PixelRows.h"

#include <gtest/gtest.h>

#include <random>

// The ground is seen from all sides, so its tiles are read in both directions.
TEST(PixelRows, TilesAreTheSameInBothDirections) {
    constexpr int Width = TilePlace::LastPixel + 1, Beyond = 16; // the pixels behind a tile that must be readable
    constexpr int Pixel = 1 << TilePlace::Point;                 // a step of one pixel
    std::mt19937 random(1);
    std::vector<uint32_t> upper(Width + Beyond), lower(Width + Beyond);
    for (uint32_t& pixel : upper) pixel = static_cast<uint32_t>(random());
    for (uint32_t& pixel : lower) pixel = static_cast<uint32_t>(random());
    for (int32_t step : {1, 4'000, Pixel, 100'000, 300'000}) {
        const int count = std::min(200, Width * Pixel / step);
        const int32_t last = step * (count - 1);
        for (int down : {0, 7, TilePlace::Whole - 1}) {
            std::vector<uint32_t> there(static_cast<size_t>(count)), back(there);
            PixelRows::StretchTile(there.data(), count, upper.data(), lower.data(), down, 0, step);
            PixelRows::StretchTile(back.data(), count, upper.data(), lower.data(), down, last, -step);
            std::reverse(back.begin(), back.end());
            EXPECT_EQ(there, back) << step << " " << down;
        }
    }
}

// Three colours, and the alpha above them.
static constexpr int Channels[]{0, 8, 16, 24}, Alpha = 24;
static uint32_t ChannelOf(uint32_t pixel, int channel) {
    return pixel >> channel & 255;
}
static uint32_t Laid(uint32_t over, uint32_t below) {
    uint32_t mixed = over;
    for (const int channel : Channels) {
        const double shinesThrough = ChannelOf(below, channel) * (255 - ChannelOf(over, Alpha)) / 255.;
        mixed += static_cast<uint32_t>(std::lround(shinesThrough)) << channel;
    }
    return mixed;
}

// A random pixel, often fully transparent or opaque. No colour is larger than the opacity, as in the painter.
static uint32_t AnyPixel(std::mt19937& random) {
    constexpr uint32_t Most = 255;
    const uint32_t kind = static_cast<uint32_t>(random()) % 3;
    const uint32_t alpha = kind == 0 ? 0 : kind == 1 ? Most : static_cast<uint32_t>(random()) % (Most + 1);
    uint32_t pixel = 0;
    for (const int channel : Channels)
        pixel |= (channel == Alpha ? alpha : static_cast<uint32_t>(random()) % (alpha + 1)) << channel;
    return pixel;
}
// For any number of pixels, the lower one shows through as far as the upper one's opacity leaves room, rounded. Pixels
// beside the row don't change.
TEST(PixelRows, LayMixesEachPixelByItself) {
    constexpr size_t Width = 40;
    std::mt19937 random(1);
    for (size_t count = 0; count < Width; ++count) {
        std::vector<uint32_t> over(Width), to(Width);
        for (uint32_t& pixel : over) pixel = AnyPixel(random);
        for (uint32_t& pixel : to) pixel = static_cast<uint32_t>(random()) | 255u << Alpha;
        std::vector<uint32_t> expected = to;
        for (size_t i = 0; i < count; ++i) expected[i] = Laid(over[i], to[i]);
        PixelRows::Lay(to.data(), static_cast<int>(count), over.data());
        EXPECT_EQ(to, expected) << count;
    }
}

// There are several ways to the same pixels, and parts of a picture that were drawn in different ways lie side by side.
TEST(PixelRows, AColourLooksTheSameHoweverItIsLaid) {
    constexpr size_t Width = 13;
    std::mt19937 random(1);
    for (uint32_t opacity = 0; opacity <= 255; ++opacity) {
        std::vector<uint32_t> filled(Width), tinted(Width, AnyPixel(random)), coloured(Width);
        for (uint32_t& pixel : filled) pixel = static_cast<uint32_t>(random()) | 255u << Alpha;
        std::vector<uint32_t> laid = filled;
        const std::vector<uint8_t> mask(Width, static_cast<uint8_t>(opacity));
        PixelRows::Colour(coloured.data(), Width, mask.data(), tinted[0]);
        PixelRows::Tint(tinted.data(), Width, opacity * 0x01010101); // the same opacity in each channel
        EXPECT_EQ(tinted, coloured) << opacity;
        PixelRows::Lay(laid.data(), Width, coloured.data());
        PixelRows::Fill(filled.data(), Width, coloured[0]);
        EXPECT_EQ(filled, laid) << opacity;
    }
}

// What a pixel shows doesn't depend on how many are computed at a time.
TEST(PixelRows, ARowIsStretchedAsEachOfItsPixelsIs) {
    constexpr int width = 90, count = 61, down = RowPlace::Whole / 3;
    std::mt19937 random(1);
    std::vector<uint32_t> upper(width), lower(width);
    for (uint32_t& pixel : upper) pixel = static_cast<uint32_t>(random());
    for (uint32_t& pixel : lower) pixel = static_cast<uint32_t>(random());
    const auto bytes = [](const std::vector<uint32_t>& row) { return reinterpret_cast<const uint8_t*>(row.data()); };
    for (const auto& [from, step] : {std::pair(-3.3, 0.97), {5.5, 0.01}, {0.2, 1.7}, {80.9, -1.2}})
        for (const PixelRows::Pair& rows : {PixelRows::Pair{bytes(upper), bytes(lower), width, down},
                                            PixelRows::Pair{nullptr, bytes(lower), width, down}}) {
            const int64_t first = RowPlace::Of(from), way = RowPlace::Of(step);
            std::vector<uint32_t> row(count), single(count);
            PixelRows::Stretch(row.data(), count, rows, first, way);
            for (int i = 0; i < count; ++i)
                PixelRows::Stretch(&single[static_cast<size_t>(i)], 1, rows, first + i * way, way);
            EXPECT_EQ(row, single) << from << " " << step;
        }
}
