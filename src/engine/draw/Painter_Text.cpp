#include "engine/draw/Painter_Frame.h"

#include "engine/Art.h"
#include "engine/draw/PixelRows.h"
#include "engine/draw/TextLanguage.h"
#include "engine/draw/TextLayout_Lines.h"

namespace {

struct InkBox {
    float Left = 0, Top = 0, Right = 0, Bottom = 0;
};

InkBox InkOf(const std::vector<TextLine>& lines, float unit) {
    InkBox all;
    bool first = true;
    for (const TextLine& line : lines) {
        PangoRectangle ink;
        pango_layout_line_get_extents(line.Of, &ink, nullptr);
        if (ink.width <= 0 || ink.height <= 0) continue;
        float left = line.X + static_cast<float>(ink.x) / unit, top = line.Baseline + static_cast<float>(ink.y) / unit;
        float right = left + static_cast<float>(ink.width) / unit, bottom = top + static_cast<float>(ink.height) / unit;
        if (first) all = {left, top, right, bottom};
        all = {std::min(all.Left, left), std::min(all.Top, top), std::max(all.Right, right),
               std::max(all.Bottom, bottom)};
        first = false;
    }
    return all;
}

// Those that reach into a part of the text.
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

void WriteLines(cairo_t* cr, const std::vector<TextLine>& lines, float unit, const Color& color,
                const TextEffect& effect, float from = -1e9f, float to = 1e9f) {
    bool shadow = effect.Shadow != Vector2() && effect.ShadowColor.A > 0;
    if (shadow || effect.Outline > 0) {
        EachLine(cr, lines, unit, from, to, pango_cairo_layout_line_path);
        cairo_path_t* path = cairo_copy_path(cr);
        cairo_new_path(cr);
        cairo_set_line_join(cr, CAIRO_LINE_JOIN_ROUND);
        cairo_set_line_width(cr, std::max(effect.Outline, 0.f) * 2);
        auto drawOutline = [&](const Color& with) {
            cairo_append_path(cr, path);
            SetSource(cr, with);
            if (effect.Outline > 0) cairo_stroke_preserve(cr);
            cairo_fill(cr);
        };
        if (shadow) {
            cairo_save(cr);
            cairo_translate(cr, effect.Shadow.X, effect.Shadow.Y);
            drawOutline(effect.ShadowColor);
            cairo_restore(cr);
        }
        if (effect.Outline > 0) drawOutline(effect.OutlineColor);
        cairo_path_destroy(path);
    }
    SetSource(cr, color);
    EachLine(cr, lines, unit, from, to, pango_cairo_show_layout_line);
}

} // namespace

bool TextLanguage::PrepareFont() {
    static constexpr const char* Letters[] = {"가", "F", "武"}; // each script has a font of its own
    static int prepared = 0;
    constexpr int Faces = 4, All = Faces * static_cast<int>(std::size(Letters));
    if (prepared == All) return false;
    const int face = prepared % Faces;
    TextLayout text;
    text.SetStyle({.Bold = face % 2 == 1, .Heading = face >= 2});
    text.SetText(Letters[prepared++ / Faces]);
    Painter(32, 32).DrawText(text, {}, Color::White);
    return true;
}

TextLayout::Ink::Ink(const Arranged& text, float scale, const std::optional<Color>& tint, const TextEffect& effect)
    : Scale(scale), Tint(tint), Effect(effect), IsCurrent(true) {
    const InkBox box = InkOf(text.Lines, text.Unit);
    IsEmpty = box.Right <= box.Left;
    if (IsEmpty) return;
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
    cairo_surface_t* const surface = NewImage(Width, Height, Tint ? CAIRO_FORMAT_ARGB32 : CAIRO_FORMAT_A8);
    cairo_t* const target = cairo_create(surface);
    cairo_translate(target, -Offset.X, -Offset.Y);
    cairo_scale(target, Scale, Scale);
    WriteLines(target, text.Lines, text.Unit, Tint.value_or(Color::White), Effect);
    cairo_destroy(target);
    return std::make_shared<KeptPixels>(surface);
}

// Whole pixels, as the ink has them, with the upper left corner of the text's box there.
void Painter::ShowText(const TextLayout& text, Vector2 corner, const PixelsRef& pixels, const Color& color) {
    const TextLayout::Ink& ink = *text.ink;
    const Color shown = (ink.Tint ? Color::White : color).WithAlpha(color.A * state.Opacity);
    if (IsAtRest())
        AddCopy({pixels}, static_cast<int>(std::floor(state.XX * corner.X + state.X0 + 0.5) + ink.Offset.X),
                static_cast<int>(std::floor(state.YY * corner.Y + state.Y0 + 0.5) + ink.Offset.Y), shown);
    else
        AddStretched(
            {pixels},
            {corner.X + ink.Offset.X / ink.Scale, corner.Y + ink.Offset.Y / ink.Scale, 1 / ink.Scale, 1 / ink.Scale},
            shown);
}

// What was written there stands until then.
void Painter::ShowTextLater(const TextLayout& text, Vector2 corner, const Color& color) {
    frame->HasLateTexts = true;
    if (const PixelsRef last = text.ink ? PixelCache::Get().Find(text.ink->Pixels) : nullptr)
        return ShowText(text, corner, last, color);
    if (!text.ink) text.ink = std::make_unique<TextLayout::Ink>();
    text.ink->Softly.Wait();
}

// Long documents would need huge surfaces, while only a page of them shows.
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

void Painter::DrawText(const TextLayout& text, Vector2 corner, const Color& wanted, const TextEffect& effect) {
    if (text.markup.empty() || wanted.A * state.Opacity <= Faintest) return;
    const Color color = Art::Used().Ink(wanted);
    const bool isArranged = text.arranged && text.arranged->IsCurrent;
    if (!isArranged && !HasTimeForText(text.markup.size())) return ShowTextLater(text, corner, color);
    const auto arrange = [&]() -> const TextLayout::Arranged& {
        const FramePart part("arranging texts");
        return text.Arrange();
    };
    const TextLayout::Arranged& arranged = arrange();

    const float around = std::abs(effect.Shadow.X) + std::abs(effect.Shadow.Y) + effect.Outline + arranged.Size / 2;
    const Rect& box = arranged.Bounds;
    const Rect area{corner.X + box.X - around, corner.Y + box.Y - around, box.Width + 2 * around,
                    box.Height + 2 * around};
    if (!IsVisible(area)) {
        if (text.ink) text.ink->Softly = {};
        return;
    }
    constexpr float Widest = 6000, Highest = 3000; // pixels
    const float scale = KeptScale();
    if (box.Height * scale > Highest || box.Width * scale > Widest)
        return DrawPage(*this, area, corner, arranged.Lines, arranged.Unit, color, effect);

    const bool hasColors = effect != TextEffect() || std::ranges::any_of(text.parsed.Runs, [](const TextRun& run) {
                               return run.Tint.has_value();
                           });
    const std::optional<Color> tint = hasColors ? std::optional(color.WithAlpha(1)) : std::nullopt;
    const bool isDrawn = text.ink && text.ink->Is(scale, tint, effect);
    if (isDrawn && text.ink->IsEmpty) return;
    // What wasn't seen for long may have had to go.
    PixelsRef pixels = isDrawn ? PixelCache::Get().Find(text.ink->Pixels) : nullptr;
    if (!pixels && isArranged && !HasTimeForText(text.markup.size())) return ShowTextLater(text, corner, color);
    if (!isDrawn) {
        const ComesSoftly softly = text.ink ? text.ink->Softly : ComesSoftly();
        text.ink = std::make_unique<TextLayout::Ink>(arranged, scale, tint, effect);
        text.ink->Softly = softly;
    }
    TextLayout::Ink& ink = *text.ink;
    if (ink.IsEmpty) return;
    if (!pixels) {
        const FramePart part("text", [&] { return text.markup.size() < 80 ? text.markup : "a long one"; });
        pixels = PixelCache::Get().Add(ink.Pixels, ink.Draw(arranged));
    }
    const float strength = ink.Softly.Strength();
    if (strength >= 1)
        ink.Softly = {};
    else
        frame->HasLateTexts = true;
    ShowText(text, corner, pixels, color.WithAlpha(color.A * strength));
}
