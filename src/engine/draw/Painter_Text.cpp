// How a Painter writes texts. Each text is drawn once, and its pixels are kept for the next frames.
#include "engine/draw/Painter_Frame.h"

#include "engine/Art.h"
#include "engine/draw/PixelRows.h"
#include "engine/draw/TextLayout_Lines.h"
#include "engine/draw/TextRim.h"

namespace {

struct InkBox { // the area that letters cover; nothing at first
    static constexpr float Far = std::numeric_limits<float>::max();
    float Left = Far, Top = Far, Right = -Far, Bottom = -Far;
};

InkBox InkOf(const std::vector<TextLine>& lines, float unit) {
    InkBox all;
    for (const TextLine& line : lines) {
        PangoRectangle ink;
        pango_layout_line_get_extents(line.Of, &ink, nullptr);
        if (ink.width <= 0 || ink.height <= 0) continue;
        float left = line.X + static_cast<float>(ink.x) / unit, top = line.Baseline + static_cast<float>(ink.y) / unit;
        float right = left + static_cast<float>(ink.width) / unit, bottom = top + static_cast<float>(ink.height) / unit;
        all = {std::min(all.Left, left), std::min(all.Top, top), std::max(all.Right, right),
               std::max(all.Bottom, bottom)};
    }
    return all;
}

// Draws the lines that are at least partly between `from` and `to`.
template <typename Draw>
void EachLine(cairo_t* cr, const std::vector<TextLine>& lines, float unit, float from, float to, Draw draw) {
    for (const TextLine& line : lines) {
        if (line.Top > to || line.Top + line.Height < from) continue;
        cairo_save(cr);
        cairo_translate(cr, line.X, line.Baseline);
        cairo_scale(cr, PANGO_SCALE / unit, PANGO_SCALE / unit);
        cairo_move_to(cr, 0, 0);
        draw(cr, line.Of);
        cairo_restore(cr);
    }
}

void SetSource(cairo_t* cr, const Color& color) {
    cairo_set_source_rgba(cr, color.R, color.G, color.B, color.A);
}

// Draws the outline and the shadow, over which the letters come.
void DrawRim(cairo_t* cr, const std::vector<TextLine>& lines, float unit, const TextEffect& effect, float from,
             float to) {
    cairo_push_group_with_content(cr, CAIRO_CONTENT_ALPHA);
    SetSource(cr, Color::Black);
    EachLine(cr, lines, unit, from, to, pango_cairo_show_layout_line);
    double across = std::max(effect.Outline, 0.f), down = 0;
    cairo_user_to_device_distance(cr, &across, &down);
    WidenMask(cairo_get_group_target(cr), std::hypot(across, down));
    cairo_pattern_t* const rim = cairo_pop_group(cr);
    const auto draw = [&](Vector2 offset, const Color& color) {
        cairo_save(cr);
        cairo_translate(cr, offset.X, offset.Y);
        SetSource(cr, color);
        cairo_mask(cr, rim);
        cairo_restore(cr);
    };
    if (effect.HasShadow()) draw(effect.Shadow, effect.ShadowColor);
    if (effect.Outline > 0) draw({}, effect.OutlineColor);
    cairo_pattern_destroy(rim);
}

void WriteLines(cairo_t* cr, const std::vector<TextLine>& lines, float unit, const Color& color,
                const TextEffect& effect, float from = -1e9f, float to = 1e9f) {
    if (effect.HasShadow() || effect.Outline > 0) DrawRim(cr, lines, unit, effect, from, to);
    SetSource(cr, color);
    EachLine(cr, lines, unit, from, to, pango_cairo_show_layout_line);
}

} // namespace

TextLayout::Ink::Ink(const Arranged& text, const Look& look) : Drawn(look) {
    const InkBox box = InkOf(text.Lines, text.Unit);
    IsEmpty = box.Right <= box.Left;
    if (IsEmpty) return;
    const float scale = look.Scale;
    const TextEffect& effect = look.Effect;
    const float rim = effect.Outline + 1 / scale;
    const float left = box.Left - rim + std::min(effect.Shadow.X, 0.f),
                top = box.Top - rim + std::min(effect.Shadow.Y, 0.f),
                right = box.Right + rim + std::max(effect.Shadow.X, 0.f),
                bottom = box.Bottom + rim + std::max(effect.Shadow.Y, 0.f);
    Offset = {std::floor(left * scale), std::floor(top * scale)};
    Width = static_cast<int>(std::ceil(right * scale) - Offset.X) + 1;
    Height = static_cast<int>(std::ceil(bottom * scale) - Offset.Y) + 1;
}

PixelsRef TextLayout::Ink::Draw(const Arranged& text) const {
    cairo_surface_t* const surface = NewImage(Width, Height, Drawn.Tint ? CAIRO_FORMAT_ARGB32 : CAIRO_FORMAT_A8);
    cairo_t* const target = cairo_create(surface);
    cairo_translate(target, -Offset.X, -Offset.Y);
    cairo_scale(target, Drawn.Scale, Drawn.Scale);
    WriteLines(target, text.Lines, text.Unit, Drawn.Tint.value_or(Color::White), Drawn.Effect);
    cairo_destroy(target);
    return std::make_shared<KeptPixels>(surface);
}

PixelsRef TextLayout::Ink::Write(const TextLayout& text, const Look& look) {
    if (!text.ink || !text.ink->Is(look)) text.ink = std::make_unique<Ink>(*text.arranged, look);
    if (text.ink->IsEmpty) return nullptr;
    const FramePart part("text", [&] { return text.markup.size() < 80 ? text.markup : "a long one"; });
    return PixelCache::Get().Add(text.ink->Pixels, text.ink->Draw(*text.arranged));
}

// Shows the pixels of a text, with the upper left corner of its box at `corner`. They are placed on whole pixels.
void Painter::ShowText(const TextLayout& text, Vector2 corner, const PixelsRef& pixels, const Color& color) {
    const TextLayout::Ink& ink = *text.ink;
    const Color shown = (ink.Drawn.Tint ? Color::White : color).WithAlpha(color.A * state.Opacity);
    if (IsAtRest())
        AddCopy({pixels}, static_cast<int>(std::floor(state.XX * corner.X + state.X0 + 0.5) + ink.Offset.X),
                static_cast<int>(std::floor(state.YY * corner.Y + state.Y0 + 0.5) + ink.Offset.Y), shown);
    else {
        const float scale = ink.Drawn.Scale;
        AddStretched({pixels}, {corner.X + ink.Offset.X / scale, corner.Y + ink.Offset.Y / scale, 1 / scale, 1 / scale},
                     shown);
    }
}

// Shows the text's last pixels, or nothing, until there is time to draw it.
void Painter::ShowTextLater(const TextLayout& text, Vector2 corner, const Color& color) {
    frame->HasLateTexts = true;
    if (const PixelsRef last = text.ink ? PixelCache::Get().Find(text.ink->Pixels) : nullptr)
        return ShowText(text, corner, last, color);
    text.softly.MarkLate();
}

// Draws only the visible part of a long document, since an image of all of it would be huge.
static void DrawPage(Painter& painter, const Rect& area, Vector2 corner, const std::vector<TextLine>& lines, float unit,
                     const Color& color, const TextEffect& effect) {
    painter.DrawArt(area, [&](ArtPen& pen) {
        cairo_t* target = pen.Target();
        cairo_translate(target, corner.X, corner.Y);
        double left, top, right, bottom;
        cairo_clip_extents(target, &left, &top, &right, &bottom);
        WriteLines(target, lines, unit, color, effect, static_cast<float>(top), static_cast<float>(bottom));
    });
}

// The box of a text, with room for its shadow, its outline and letters that reach beyond their lines.
static Rect Surroundings(const Rect& box, Vector2 corner, const TextEffect& effect, float size) {
    const float around = std::abs(effect.Shadow.X) + std::abs(effect.Shadow.Y) + effect.Outline + size / 2;
    return {corner.X + box.X - around, corner.Y + box.Y - around, box.Width + 2 * around, box.Height + 2 * around};
}

static bool HasColors(const RichText& text) {
    return std::ranges::any_of(text.Runs, [](const TextRun& run) { return run.Tint.has_value(); });
}

void Painter::DrawText(const TextLayout& text, Vector2 corner, const Color& wanted, const TextEffect& effect) {
    if (text.markup.empty() || wanted.A * state.Opacity <= Faintest) return;
    const Color color = Art::Used().Ink(wanted);

    bool isCounted = false; // a text counts once, whether it is laid out now, drawn now or both
    const auto hasTime = [&] { return std::exchange(isCounted, true) || TakeTimeForText(text.markup.size()); };
    const bool isLaidOut = text.arranged && text.arranged->IsCurrent;
    if (!isLaidOut && !hasTime()) return ShowTextLater(text, corner, color);
    const TextLayout::Arranged& arranged = text.Arrange();
    const Rect area = Surroundings(arranged.Bounds, corner, effect, arranged.Size);
    if (!IsVisible(area)) {
        text.softly = {};
        return;
    }

    // Then it is drawn, unless its pixels are still kept.
    constexpr float Widest = 6000, Highest = 3000; // pixels
    const float scale = KeptScale();
    if (arranged.Bounds.Height * scale > Highest || arranged.Bounds.Width * scale > Widest)
        return DrawPage(*this, area, corner, arranged.Lines, arranged.Unit, color, effect);
    const bool isMask = effect == TextEffect() && !HasColors(text.parsed);
    const TextLayout::Ink::Look look{scale, isMask ? std::nullopt : std::optional(color.WithAlpha(1)), effect};
    const bool isDrawn = text.ink && text.ink->Is(look);
    if (isDrawn && text.ink->IsEmpty) return;
    PixelsRef pixels = isDrawn ? PixelCache::Get().Find(text.ink->Pixels) : nullptr;
    if (!pixels) { // they may also be gone because the text wasn't seen for long
        if (!hasTime()) return ShowTextLater(text, corner, color);
        pixels = TextLayout::Ink::Write(text, look);
        if (!pixels) return;
    }

    // At last it is shown. If it was late, it fades in.
    const float strength = text.softly.Show("a text");
    if (strength >= 1)
        text.softly = {};
    else
        frame->HasLateTexts = true;
    ShowText(text, corner, pixels, color.WithAlpha(color.A * strength));
}
