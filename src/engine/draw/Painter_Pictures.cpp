// Pictures and other art that is kept as pixels.
#include "engine/draw/Painter_Frame.h"

#include "engine/draw/DrawnPixels.h"
#include "engine/draw/LayeredPicture.h"
#include "engine/draw/Picture.h"
#include "engine/draw/PixelColours.h"
#include "engine/draw/PixelRows.h"
#include "engine/draw/SpriteArt.h"

namespace {
// Shows art by keeping it as pixels, in a cache under a key of id, size, scale and tint, and then
// copying or stretching them into the frame. A drawing call first checks that something would be
// seen, asks Find for the pixels and turns to Order if there are none. Without patience, Order
// draws at once; with patience it hands the work to other cores and returns a Wanted without
// pixels, whose step looks for them later. Pictures with parts go the same way part by part, while
// a layered picture brings its own pixels. The opacity is applied only when pixels are shown, so
// fading needs no new ones.
constexpr int largestKept = 8192; // pixels of a side; larger pictures are kept with so many, and stretched

// The alpha is left out, since it is applied when the pixels are shown. A channel of 1 becomes
// 255, 0.5 becomes 128, and 4 or more becomes 1020, so a tint can also brighten.
uint32_t TintOf(const Color& color) {
    static constexpr float Brightest = 4; // as much as fits into a PixelTint
    auto channel = [](float value) { return static_cast<uint32_t>(std::clamp(value, 0.f, Brightest) * 255 + 0.5f); };
    return PixelTint::Of(channel(color.R), channel(color.G), channel(color.B));
}

struct Channels {
    uint32_t Red, Green, Blue;
};

// No channel can be larger than the alpha. A colour that is too bright keeps its hue, and half of the excess makes it
// paler.
Channels FitTo(uint32_t alpha, const Channels& color) {
    // With alpha 100 and the colour 200, 100, 0, `most` is 200 and `white` is 50. Red becomes 100,
    // green (10000 + 50 * 50) / 200 = 62 and blue 50 * 100 / 200 = 25. The largest channel always
    // ends at the alpha. Nothing is divided by zero, because `most` is larger than the alpha here.
    const uint32_t most = std::max({color.Red, color.Green, color.Blue});
    if (most <= alpha) return color;
    const uint32_t white = (most - alpha) / 2;
    const auto fit = [&](uint32_t channel) {
        const uint32_t scaled = channel * alpha / most;
        return (channel * alpha + white * (alpha - scaled)) / most; // goes on from `scaled` towards white
    };
    return {fit(color.Red), fit(color.Green), fit(color.Blue)};
}

// Makes a new image that the caller owns and leaves `from` as it is, since other tints are made
// from the same pixels. The alpha is copied unchanged, and only the colours are multiplied.
cairo_surface_t* Tinted(cairo_surface_t* from, uint32_t tint) {
    int width = cairo_image_surface_get_width(from), height = cairo_image_surface_get_height(from);
    cairo_surface_t* to = NewImage(width, height);
    const uint32_t red = PixelTint::RedOf(tint), green = PixelTint::GreenOf(tint), blue = PixelTint::BlueOf(tint);
    for (int y = 0; y < height; ++y) {
        Cores::GiveWay();
        auto* in = reinterpret_cast<const uint32_t*>(cairo_image_surface_get_data(from) +
                                                     static_cast<size_t>(y) * cairo_image_surface_get_stride(from));
        auto* out = reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(to) +
                                                static_cast<size_t>(y) * cairo_image_surface_get_stride(to));
        for (int x = 0; x < width; ++x) {
            const uint32_t pixel = in[x], alpha = pixel >> 24;
            // The pixels are premultiplied, so a tint above 255 can lift a channel over the alpha.
            // FitTo brings it back before the channels are packed; otherwise a channel above 255
            // would spill into the bits of its neighbour.
            const Channels color = FitTo(alpha, {.Red = RedOf(pixel) * red / 255,
                                                 .Green = GreenOf(pixel) * green / 255,
                                                 .Blue = BlueOf(pixel) * blue / 255});
            out[x] = alpha << 24 | color.Red << 16 | color.Green << 8 | color.Blue;
        }
    }
    // Cairo must be told that the memory was written without it, or it may go on using what it
    // knew of the image before.
    cairo_surface_mark_dirty(to);
    double offsetX = 0, offsetY = 0;
    // The offset says where the image lies in the whole picture. Without it, a tinted picture
    // would be shown at another place than the plain one.
    cairo_surface_get_device_offset(from, &offsetX, &offsetY);
    cairo_surface_set_device_offset(to, offsetX, offsetY);
    return to;
}

void SetKept(cairo_t* target, const KeptPixels& pixels) {
    cairo_surface_t* const image = pixels.Unfolded();
    cairo_set_source_surface(target, image, 0, 0);
    // The source pattern holds its own reference, so the image lives on for as long as the context
    // needs it.
    cairo_surface_destroy(image);
}

// Draws pixels and keeps them. Tinted pixels are made from those without a tint, which are kept as well.
PixelsRef DrawAndKeep(const PixelKey& key, const PixelOrder::Draw& draw) {
    PixelCache& cache = PixelCache::Get();
    const PixelKey plain = key.WithoutTint();
    if (key == plain) return cache.FindOrDraw(key, draw);
    // The call inside asks for another key than the one outside, as `plain` has no tint. So two
    // tints of one picture share the same plain pixels, and `draw` isn't needed again while those
    // are kept.
    return cache.FindOrDraw(key, [&] {
        const PixelsRef base = cache.FindOrDraw(plain, draw);
        // Tinting moves no pixel, so what the base says about the seen area and the rows holds for
        // the copy too.
        return std::make_shared<const KeptPixels>(Tinted(base->Surface, key.Tint), base->Seen, base->Rows);
    });
}
} // namespace

float Painter::KeptScale() const {
    if (IsAtRest()) return restScale;
    // Only a few sizes, so that something that grows or turns doesn't need new pixels in every frame.
    static constexpr std::array steps{0.25f, 0.375f, 0.5f, 0.75f, 1.f, 1.5f, 2.f, 3.f, 4.f};
    constexpr double Unseen = 0.99; // nobody sees that a picture is stretched by so little
    // The two lengths say how far the matrix stretches a unit across and down, whatever the turn,
    // and the larger one counts. If restScale is 2 and the matrix stretches by 2.6, `wanted` is
    // 1.3. The first step that is at least 1.287 is 1.5, so the scale is 3. Beyond the last step,
    // the pixels are stretched.
    const double wanted = std::max(std::hypot(state.XX, state.YX), std::hypot(state.XY, state.YY)) / restScale;
    const auto* const enough = std::ranges::find_if(steps, [&](float step) { return step >= wanted * Unseen; });
    return (enough == steps.end() ? steps.back() : *enough) * restScale;
}

// At rest the size comes from Snap, so that it agrees with the place on the screen and GridOf can
// choose a plain copy. Otherwise it is rounded up: a width of 100.2 at scale 1.5 gives 151 pixels.
Painter::PixelSize Painter::SizeAtScale(const Rect& area) const {
    if (IsAtRest()) {
        const Place place = Snap(area);
        return {place.Width, place.Height};
    }
    constexpr float Most = 1e5f; // far more than is kept; without a limit it might not fit into a number
    const float scale = KeptScale();
    return {static_cast<int>(std::ceil(std::min(area.Width * scale, Most))),
            static_cast<int>(std::ceil(std::min(area.Height * scale, Most)))};
}
// Each side is limited by itself, so the proportions may change. A picture of 10000 x 5000 is kept
// with 8192 x 5000 pixels, and GridOf makes up for it with pixels that are wider than high.
Painter::PixelSize Painter::KeptSize(const Rect& area) const {
    const PixelSize size = SizeAtScale(area);
    return {std::min(size.Width, largestKept), std::min(size.Height, largestKept)};
}
// Spreads the kept pixels evenly over the box. A copy is only possible if each kept pixel meets
// exactly one pixel of the screen; a picture cut down by KeptSize fails this test and is stretched
// even at rest.
Painter::Grid Painter::GridOf(const Rect& box, PixelSize size) const {
    const Place place = Snap(box);
    const bool isCopied = IsAtRest() && size.Width == place.Width && size.Height == place.Height;
    return {{box.X, box.Y},
            {box.Width / static_cast<float>(size.Width), box.Height / static_cast<float>(size.Height)},
            isCopied ? std::optional(place) : std::nullopt};
}

// Blocks until the pixels are there, for callers that must read them now and can't leave it to a
// later step. The reference points into this Wanted or its order, so it mustn't be used after the
// Wanted is gone.
const PixelsRef& Painter::Wanted::Await() const {
    if (Pixels) return Pixels;
    const std::vector<std::shared_ptr<PixelOrder>> order{Coming->Order};
    PixelOrder::Begin(order);
    PixelOrder::Await(order, PixelOrder::Forever);
    return Coming->Order->Pixels();
}

// The place of the box isn't in the key, so the same art elsewhere on the screen finds the same
// pixels.
PixelKey Painter::KeyFor(uint64_t id, const Rect& box, const Color& tint) const {
    const PixelSize size = KeptSize(box);
    return {id, size.Width, size.Height, KeptScale(), TintOf(tint)};
}
std::optional<Painter::Wanted> Painter::Find(const PixelKey& key) {
    const PixelsRef kept = PixelCache::Get().Find(key);
    if (!kept) return std::nullopt;
    // Pixels can only be fading in while something is listed as coming, so the search for their
    // opacity is skipped when that list is empty.
    return Wanted{kept, nullptr, patience && !Coming::All.empty() ? Coming::FadeIn(key) : 1};
}
// With patience, `draw` may run on another core after the caller has returned. So it must own all
// that it uses, or keep it alive.
Painter::Wanted Painter::Order(const PixelKey& key, std::function<PixelsRef()> draw) {
    if (!patience) {
        const FramePart part("art");
        return {DrawAndKeep(key, draw)};
    }
    const bool isThing = key.Is() == PixelKey::OfThing;
    const std::shared_ptr<Coming> coming = Coming::Want(key);
    // A key has one order, however many pictures want it meanwhile. If it exists already, the new
    // `draw` is dropped, so equal keys must stand for equal art.
    if (!coming->Order) {
        using Kind = PixelOrder::Kind;
        const Kind kind = isThing ? Kind::Urgent : key.Is() == PixelKey::OfPart ? Kind::OfParts : Kind::Usual;
        const size_t size = static_cast<size_t>(key.Width) * static_cast<size_t>(key.Height);
        coming->Order = std::make_shared<PixelOrder>(
            size, [key, draw = std::move(draw)] { return DrawAndKeep(key, draw); }, kind);
    }
    frame->Order(coming->Order); // ordered again, in case it was dropped
    // Only the first picture that wants the pixels has its frame wait for them. Later ones go on
    // with whatever PixelsNow can offer, so slow art doesn't hold up frame after frame.
    if (coming->IsAwaited()) (isThing ? frame->Things : frame->Pictures).push_back(coming->Order);
    return {nullptr, coming};
}

// Lets `draw` work in the units of the box, from 0, 0 to its width and height, whatever number of
// pixels is kept. The sides are copied, as the box may be gone when another core draws.
template <typename Draw>
Painter::Wanted Painter::OrderFor(const Rect& box, const PixelKey& key, Draw draw) {
    const PixelSize size{key.Width, key.Height};
    return Order(key, [size, across = box.Width, down = box.Height, draw = std::move(draw)] {
        return DrawnPixels(size.Width, size.Height, [&](cairo_t* target) {
            cairo_scale(target, static_cast<float>(size.Width) / across, static_cast<float>(size.Height) / down);
            draw(target);
        });
    });
}

// `x` and `y` count kept pixels from the corner of the grid. A copy adds them to a place on the
// screen, while stretching takes the area of that one pixel as the measure for all the others.
void Painter::Show(const Wanted& pixels, const Grid& grid, int x, int y, const Color& color) {
    if (grid.Copied)
        AddCopy(pixels, grid.Copied->X + x, grid.Copied->Y + y, color);
    else
        AddStretched(pixels, grid.BoxOf({x, y, 1, 1}), color);
}
void Painter::ShowIn(const Rect& box, const Wanted& pixels, const Color& tint) {
    // White, because the tint's colour is already in the pixels. Only its alpha is still to be
    // applied. The size is worked out again here, so the state must be the same as when the key
    // was made.
    Show(pixels, GridOf(box, KeptSize(box)), 0, 0, Color::White.WithAlpha(state.Opacity * tint.A));
}
bool Painter::ShowsNothing(const Rect& box, const Color& tint) const {
    return box.Width <= 0 || box.Height <= 0 || state.Opacity * tint.A <= Faintest || !IsVisible(box);
}

// --- Pictures

void Painter::DrawPicture(const Picture& picture, const Rect& box, const PictureStyle& style) {
    // These pictures are drawn whole: the fill and the amount of the style have no effect on them.
    if (picture.parts) return DrawParts(picture, box, style.Tint);
    const float amount = style.Fill == PictureFill::None ? 1 : Clamp01(style.Amount);
    if (amount <= 0 || ShowsNothing(box, style.Tint)) return;
    const bool isRound = style.Fill == PictureFill::Clockwise || style.Fill == PictureFill::Counterclockwise;
    if (amount < 1 && !isRound) { // the whole picture, of which a part is cut off
        // Save and Restore keep the clip from cutting what is drawn afterwards. The key is made
        // from the full box, so a bar that fills up uses the same pixels for every amount.
        Save();
        Clip(FilledPart(box, style.Fill, amount));
        DrawPicture(picture, box, {style.Tint});
        return Restore();
    }

    const PixelKey key = KeyFor(picture.id, box, style.Tint);
    std::optional<Wanted> pixels = Find(key);
    if (!pixels)
        pixels = OrderFor(
            box, key, [picture = picture.shared_from_this(), size = Vector2(box.Width, box.Height)](cairo_t* target) {
                const FramePart part("picture", [&] {
                    return fmt::format("{} {:.0f} x {:.0f}", SpriteArt::NameOf(*picture), size.X, size.Y);
                });
                picture->Draw(target, size);
            });
    if (amount < 1)
        DrawPie(pixels->Await(), box, style);
    else
        ShowIn(box, *pixels, style.Tint);
}

// Cuts a sector out of kept pixels and keeps the result through DrawOnce for as long as it is
// shown. The pixels' number, the box's corner, the amount and the direction make up the look;
// DrawOnce adds the matrix.
void Painter::DrawPie(const PixelsRef& kept, const Rect& box, const PictureStyle& style) {
    constexpr float Up = -90; // degrees, clockwise from the right
    const bool isClockwise = style.Fill == PictureFill::Clockwise;
    const float amount = Clamp01(style.Amount), turn = amount * 360;
    const uint64_t look =
        KeyMaker().Add(kept->Number).Add(box.X).Add(box.Y).Add(amount).Add(isClockwise ? 1.f : 0.f).Key();
    const Grid grid = GridOf(box, KeptSize(box));
    DrawOnce(
        Around(box), look, state.Opacity * style.Tint.A,
        [&](cairo_t* target) {
            // Width plus height is more than half the diagonal, so the round edge of the pie stays
            // outside the box. At an amount of 0.25 the turn is 90 degrees: from -90 to 0
            // clockwise, or from -180 to -90 the other way.
            const float reach = box.Width + box.Height;
            ArtPen(target).Pie(box.X + box.Width / 2, box.Y + box.Height / 2, reach, isClockwise ? Up : Up - turn,
                               isClockwise ? Up + turn : Up);
            // The clip is fixed on the surface from here on, so the changes of the matrix below
            // move the pixels but not the sector.
            cairo_clip(target);
            if (grid.Copied) {
                cairo_identity_matrix(target); // from here on it draws in pixels of the frame
                cairo_translate(target, grid.Copied->X, grid.Copied->Y);
            } else {
                cairo_translate(target, grid.Corner.X, grid.Corner.Y);
                cairo_scale(target, grid.Pixel.X, grid.Pixel.Y);
            }
            SetKept(target, *kept);
            // The filter belongs to the current source, so it can only be set after SetKept.
            cairo_pattern_set_filter(cairo_get_source(target), CAIRO_FILTER_BILINEAR);
            cairo_paint(target);
        },
        On::ThisOne);
}

void Painter::DrawParts(const Picture& picture, const Rect& box, const Color& tint) {
    if (ShowsNothing(box, tint)) return;
    // Takes SizeAtScale without the limit of KeptSize, since no single image has to hold the whole
    // picture.
    const SizeOfParts size{SizeAtScale(box), KeptScale()};
    const Grid grid = GridOf(box, size.Whole);
    std::vector<std::pair<Place, Wanted>> seen;
    bool isComplete = true;
    for (const Place& part : size.All()) {
        if (!IsVisible(grid.BoxOf(part))) continue;
        const PixelKey key = size.KeyOf(picture, part, tint);
        std::optional<Wanted> pixels = Find(key);
        if (!pixels)
            pixels = Order(key, [picture = picture.shared_from_this(), whole = size.Whole, part] {
                return MakePart(*picture, whole, part);
            });
        // A part that is still fading in counts as missing, or the old parts would vanish from
        // behind it too early.
        isComplete = isComplete && pixels->Pixels && pixels->Strength >= 1;
        seen.emplace_back(part, std::move(*pixels));
    }
    if (patience) { // until all parts are there, those of another size lie behind them
        Coming::Parts& last = Coming::LastParts[picture.id];
        // Once complete, this size is the one to fall back on, and the test below then finds no
        // difference and draws nothing behind. After a change of scale, the previous size still
        // stands here until the new parts are all there.
        if (isComplete) last = {size, state.Uncut};
        if (last.Size != size && last.Seen == state.Uncut) {
            const Grid before = GridOf(box, last.Size.Whole);
            for (const Place& part : last.Size.All())
                if (IsVisible(before.BoxOf(part)))
                    if (const std::optional<Wanted> kept = Find(last.Size.KeyOf(picture, part, tint)))
                        ShowPart(*kept, before, part, tint);
        }
    }
    // Shown last, so that the new parts lie over those of the old size.
    for (const auto& [part, pixels] : seen) ShowPart(pixels, grid, part, tint);
}

// Goes row by row from the top left. The last column and row get what remains: a width of two and
// a half sides gives two full parts and one of half a side. An empty size gives no parts.
std::vector<Painter::Place> Painter::SizeOfParts::All() const {
    constexpr int side = Picture::PartSide;
    std::vector<Place> parts;
    for (int top = 0; top < Whole.Height; top += side)
        for (int left = 0; left < Whole.Width; left += side)
            parts.push_back({left, top, std::min(side, Whole.Width - left), std::min(side, Whole.Height - top)});
    return parts;
}
PixelKey Painter::SizeOfParts::KeyOf(const Picture& picture, const Place& part, const Color& tint) const {
    // The row goes into the upper 32 bits and the column into the lower ones, so no two parts of a
    // picture share a number. This needs coordinates that aren't negative, as All gives them.
    const uint64_t id = KeyMaker().Add(picture.id).Add(uint64_t(part.Y) << 32 | uint64_t(part.X)).Key();
    // The size is that of the whole picture, because a part at the same place shows something else
    // at another size.
    return {PixelKey::IdOf(PixelKey::OfPart, id), Whole.Width, Whole.Height, Scale, TintOf(tint)};
}

void Painter::ShowPart(const Wanted& pixels, const Grid& grid, const Place& part, const Color& tint) {
    // Where a pixel of the whole picture begins on the screen. Parts side by side get the same place for their common
    // edge.
    const auto cornerOf = [&](int x, int y) {
        return grid.Copied ? Place{grid.Copied->X + x, grid.Copied->Y + y, 0, 0} : Snap(grid.BoxOf({x, y, 0, 0}));
    };
    const State before = state;
    if (IsUpright()) { // cuts off the rim that MakePart adds
        const Place from = cornerOf(part.X, part.Y), to = cornerOf(part.X + part.Width, part.Y + part.Height);
        // The cut is part of the state, which a later step copies, so it also holds for pixels
        // that aren't drawn yet.
        state.Uncut = state.Uncut.Common({from.X, from.Y, to.X, to.Y});
    }
    Show(pixels, grid, part.X, part.Y, Color::White.WithAlpha(state.Opacity * tint.A));
    state = before;
}

// Draws the whole picture into a frame just large enough for one part and its rim; the rest falls
// outside. For a part that begins at column 512, the shift is -510, so that column lands at 2,
// right after the rim.
PixelsRef Painter::MakePart(const Picture& picture, PixelSize whole, const Place& part) {
    constexpr int rim = 2; // stretching a part also reads the pixels around it
    Painter painter(part.Width + 2 * rim, part.Height + 2 * rim);
    painter.Clear(Color::Clear);
    painter.Translate({static_cast<float>(rim - part.X), static_cast<float>(rim - part.Y)});
    picture.parts(painter, {static_cast<float>(whole.Width), static_cast<float>(whole.Height)});
    // The painter only notes steps until here, so the surface must not be read before Finish.
    painter.Finish();
    // The frame gives up its own reference when the painter ends, and this one keeps the image
    // alive beyond that.
    cairo_surface_t* surface = cairo_surface_reference(painter.frame->Surface);
    // Makes 0, 0 the first pixel of the part itself, so the rim lies at negative coordinates and
    // ShowPart needn't know its width.
    cairo_surface_set_device_offset(surface, rim, rim);
    return SeenPixels(surface);
}

// --- Other art

void Painter::DrawKept(uint64_t key, const Rect& area, const ArtRecipe& draw, const Color& tint) {
    if (ShowsNothing(area, tint)) return;
    const PixelKey whole = KeyFor(PixelKey::IdOf(PixelKey::OfThing, key), area, tint);
    std::optional<Wanted> pixels = Find(whole);
    // The recipe is copied because the order may run after this call. It draws in the coordinates
    // of the area, and the shift moves their corner to the first pixel.
    if (!pixels)
        pixels = OrderFor(area, whole, [corner = Vector2(area.X, area.Y), draw = draw.Copy()](cairo_t* target) {
            cairo_translate(target, -corner.X, -corner.Y);
            ArtPen pen(target);
            draw(pen);
        });
    ShowIn(area, *pixels, tint);
}

// The tint is applied with its colours while showing, not baked into pixels, so a change of tint
// costs no new ones.
void Painter::DrawLayered(const LayeredPicture& picture, Vector2 at, const Color& tint) {
    if (!picture.pixels) return;
    const float strength = patience ? picture.softly.Show("a figure") : 1;
    const Color color = tint.WithAlpha(tint.A * state.Opacity * strength);
    if (color.A <= Faintest) return;
    // At rest, one pixel of the picture covers exactly one of the screen. Only the corner is
    // snapped, and the picture's own offset is counted in whole pixels from there.
    const float pixel = 1 / restScale;
    const Grid grid{at, {pixel, pixel}, IsAtRest() ? std::optional(Snap({at.X, at.Y, 0, 0})) : std::nullopt};
    Show({picture.pixels}, grid, picture.x, picture.y, color);
}
