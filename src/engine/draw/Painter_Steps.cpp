// How a Painter notes the steps that show pixels, also those that other cores still draw.
#include "engine/draw/Painter_Frame.h"

#include "engine/draw/PixelRows.h"

// Turns kept pixels into steps of the frame: plain copies, stretched ones, or work that reads
// turned pixels or draws a shape in parts. If the pixels are there, the step is made at once. If
// another core still draws them, AddLater notes the area and a function that makes the step once
// PixelsNow can tell what there is to show. The functions that make steps take the state as an
// argument, because the painter's own may have changed by then.
void Painter::AddCopy(const Wanted& wanted, int x, int y, const Color& color) {
    if (wanted.Pixels)
        return frame->Steps.Add(Copied(state, wanted.Pixels, x, y, color.WithAlpha(color.A * wanted.Strength)));
    const PixelKey& key = wanted.Coming->Key;
    // The area comes from the key, since the pixels can't tell their size yet. Everything is
    // captured by value, and the shared pointer keeps what is coming alive until the step is made.
    frame->Steps.AddLater(Seen({x, y, key.Width, key.Height}), [coming = wanted.Coming, at = state, x, y, color] {
        const Coming::Shown now = coming->PixelsNow();
        // With nothing to show, not even pixels of another size, the step stays empty.
        if (!now.Pixels) return PixelStep();
        const Color shown = now.ShownIn(color);
        if (now.OfOrdered == Vector2(1, 1)) return Copied(at, now.Pixels, x, y, shown);
        State here = at; // pixel coordinates that begin at the picture's corner
        here.XX = here.YY = 1;
        here.X0 = x;
        here.Y0 = y;
        // If 200 pixels across were ordered and the old ones have 100, OfOrdered.X is 2, and each
        // old pixel covers two columns from `x` on.
        return Stretched(here, now.Pixels, {0, 0, now.OfOrdered.X, now.OfOrdered.Y}, shown);
    });
}

PixelStep Painter::Copied(const State& state, const PixelsRef& pixels, int x, int y, const Color& color) {
    // Kept pixels may begin away from the corner of their picture, and X and Y say how far.
    x += pixels->X;
    y += pixels->Y;
    return {.Is = PixelStep::Copy,
            .Box = Seen(state, {x, y, pixels->Width, pixels->Height}),
            .Color = Premultiplied(color.A >= 1 - Faintest ? color.WithAlpha(1) : color),
            .From = pixels,
            .X = x,
            .Y = y};
}

// The area of pixels whose first one is at `pixel`, with half a pixel more on each side.
static Rect BoxOf(const KeptPixels& pixels, const Rect& pixel) {
    // With X = 3, 10 pixels across and a pixel width of 2 from 0 on, the pixels cover 6 to 26, and
    // the result goes from 5 to 27.
    return {pixel.X + (static_cast<float>(pixels.X) - 0.5f) * pixel.Width,
            pixel.Y + (static_cast<float>(pixels.Y) - 0.5f) * pixel.Height,
            static_cast<float>(pixels.Width + 1) * pixel.Width, static_cast<float>(pixels.Height + 1) * pixel.Height};
}

void Painter::AddStretched(const Wanted& wanted, const Rect& pixel, const Color& color) {
    // Only masks that are already there take this way, as they are drawn at once. Upright ones are
    // stretched like other pixels.
    if (wanted.Pixels && wanted.Pixels->IsMask && !IsUpright()) return AddTurnedMask(*wanted.Pixels, pixel, color);
    if (wanted.Pixels)
        return frame->Steps.Add(Stretched(state, wanted.Pixels, pixel, color.WithAlpha(color.A * wanted.Strength)));
    const PixelKey& key = wanted.Coming->Key;
    const Place about = Snap(
        {pixel.X, pixel.Y, pixel.Width * static_cast<float>(key.Width), pixel.Height * static_cast<float>(key.Height)});
    frame->Steps.AddLater(Seen(about), [coming = wanted.Coming, at = state, pixel, color] {
        const Coming::Shown now = coming->PixelsNow();
        if (!now.Pixels) return PixelStep();
        return Stretched(at, now.Pixels,
                         {pixel.X, pixel.Y, pixel.Width * now.OfOrdered.X, pixel.Height * now.OfOrdered.Y},
                         now.ShownIn(color));
    });
}

// Works out which kept pixel each pixel of the screen shows, by turning the scale and the shift
// around. A negative scale gives a negative step, which reads the pixels backwards.
PixelStep Painter::Stretched(const State& state, const PixelsRef& pixels, const Rect& pixel, const Color& color) {
    if (state.XY != 0 || state.YX != 0) return Turned(state, pixels, pixel, color);
    const double acrossX = state.XX * pixel.Width, acrossY = state.YY * pixel.Height;
    // Pixels squeezed to almost nothing give an empty step, and the divisions below stay clear of
    // zero.
    if (std::abs(acrossX) < 1e-4 || std::abs(acrossY) < 1e-4) return {};
    return {.Is = PixelStep::Stretch,
            .Box = Seen(state, Around(state, BoxOf(*pixels, pixel))),
            .Color = Premultiplied(color),
            .From = pixels,
            .FromX = (0.5 - state.X0 - state.XX * pixel.X) / acrossX - 0.5 - pixels->X,
            .FromY = (0.5 - state.Y0 - state.YY * pixel.Y) / acrossY - 0.5 - pixels->Y,
            .StepX = 1 / acrossX,
            .StepY = 1 / acrossY};
}

// Turned pixels are read anew in each frame, since some things turn all the time.
PixelStep Painter::Turned(const State& state, const PixelsRef& pixels, const Rect& pixel, const Color& color) {
    const double xx = state.XX * pixel.Width, yx = state.YX * pixel.Width, xy = state.XY * pixel.Height,
                 yy = state.YY * pixel.Height, area = xx * yy - xy * yx;
    // The matrix can't be inverted if it flattens the pixels to a line or a point.
    if (std::abs(area) < 1e-8) return {};
    // The place in the kept pixels that the screen's pixel 0, 0 shows, and the steps to its neighbours.
    const double x = 0.5 - state.X0 - state.XX * pixel.X - state.XY * pixel.Y,
                 y = 0.5 - state.Y0 - state.YX * pixel.X - state.YY * pixel.Y;
    // This is the inverse of the matrix. For a quarter turn with XX = 0, YX = 1, XY = -1 and YY =
    // 0, `area` is 1, Right is 0, -1 and Down is 1, 0: one column further on the screen reads one
    // row higher in the kept pixels.
    const PixelRows::Way way{(yy * x - xy * y) / area - 0.5 - pixels->X,
                             (xx * y - yx * x) / area - 0.5 - pixels->Y,
                             {yy / area, -yx / area},
                             {-xy / area, xx / area}};
    const uint32_t tint = Premultiplied(color);
    KeyMaker look;
    // The look stands for what the step draws, so the pixels, the tint and the whole way through
    // them go into it.
    look.Add(pixels->Number).Add(tint);
    for (const double number : {way.X, way.Y, way.Right.first, way.Right.second, way.Down.first, way.Down.second})
        look.Add(number);
    return {.Is = PixelStep::Work,
            .Box = Seen(state, Around(state, BoxOf(*pixels, pixel))),
            .Do =
                [pixels, way, tint](const PixelArea& to) {
                    // `to` may be just a part of the box, so each row works out its own start from
                    // its place in the frame.
                    for (int row = to.Top; row < to.Bottom; ++row)
                        PixelRows::Turn(to.Row(row) + to.Left, to.Right - to.Left, *pixels, way.From(to.Left, row),
                                        tint);
                },
            .Look = look.Key()};
}

// A mask has only a shape, and the colour is laid through it here. As the colour with its alpha
// ends up in the drawn pixels, it belongs to the look, and the opacity given to DrawOnce is 1.
void Painter::AddTurnedMask(const KeptPixels& pixels, const Rect& pixel, const Color& color) {
    DrawOnce(
        Around(BoxOf(pixels, pixel)), KeyMaker().Add(pixels.Number).Add(color).Key(), 1,
        [&](cairo_t* target) {
            cairo_translate(target, pixel.X, pixel.Y);
            cairo_scale(target, pixel.Width, pixel.Height);
            cairo_set_source_rgba(target, color.R, color.G, color.B, color.A);
            cairo_mask_surface(target, pixels.Surface, 0, 0);
        },
        On::ThisOne);
}

PixelStep DrawnInParts(const PixelBox& box, uint64_t look, float opacity, const cairo_matrix_t& matrix,
                       std::function<void(cairo_t*)> draw) {
    const uint32_t color = Premultiplied(Color::White.WithAlpha(opacity >= 1 - Faintest ? 1 : opacity));
    // Runs once for each area that is asked for, perhaps after the caller has returned, so it
    // holds copies of the matrix and the function. `draw` always draws the whole shape and must
    // give the same result each time.
    const auto drawPart = [matrix, color, draw = std::move(draw)](const PixelArea& to) {
        // Where a line is cut off, its last pixel may look a little different. These columns more hide that.
        constexpr int Rim = 2;
        const int count = to.Right - to.Left, width = count + 2 * Rim, height = to.Bottom - to.Top;
        // Taken out of `spare`, since a thread may help with a frame in the middle of this.
        thread_local std::vector<uint32_t> spare;
        // The exchange leaves an empty vector behind, so a call nested in this one on the same
        // thread gets memory of its own.
        std::vector<uint32_t> pixels = std::exchange(spare, {});
        // Clears what the last part left, and only takes new memory if this part is larger than
        // the vector has room for.
        pixels.assign(static_cast<size_t>(width) * static_cast<size_t>(height), 0);
        cairo_surface_t* const surface =
            cairo_image_surface_create_for_data(reinterpret_cast<uint8_t*>(pixels.data()), CAIRO_FORMAT_ARGB32, width,
                                                height, width * static_cast<int>(sizeof(uint32_t)));
        cairo_t* const target = cairo_create(surface);
        cairo_matrix_t here = matrix;
        // Column to.Left of the frame must land right after the rim. With to.Left = 100 and a
        // shift of 130, the new shift is 32, which is the rim of 2 plus 30 columns.
        here.x0 -= to.Left - Rim;
        here.y0 -= to.Top;
        cairo_set_matrix(target, &here);
        draw(target);
        cairo_destroy(target);
        // Cairo must be done with the memory before the rows are read and the vector is handed
        // back.
        cairo_surface_destroy(surface);
        // Skips the rim on the left; stepping by the full `width` passes over both rims from row
        // to row.
        uint32_t* row = pixels.data() + Rim;
        for (int y = to.Top; y < to.Bottom; ++y, row += width)
            PixelRows::LayTinted(to.Row(y) + to.Left, count, row, color);
        // Gives the memory back for the next part that this thread draws.
        spare = std::move(pixels);
    };
    return {.Is = PixelStep::Work, .Box = box, .Color = color, .Do = drawPart, .Look = look};
}
