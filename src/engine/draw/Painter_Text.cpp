#include "engine/draw/Painter.h"

#include "engine/Art.h"
#include "engine/FrameTimes.h"

#include <cairo.h>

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

void ShowText(cairo_t* cr, const std::vector<TextLine>& lines, float unit, const Color& color, const TextEffect& effect,
              float from = -1e9f, float to = 1e9f) {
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

void Painter::DrawText(const TextLayout& text, Vector2 corner, const Color& wanted, const TextEffect& effect) {
    if (text.markup.empty() || wanted.A * state.Opacity <= 0.002f) return;
    const Color color = Art::Used().Ink(wanted);
    const float scale = KeptScale();
    const auto show = [&](const PixelsRef& pixels, float strength) {
        const TextLayout::Ink& ink = *text.ink;
        const Color shown = (ink.Tint ? Color::White : color).WithAlpha(color.A * state.Opacity * strength);
        if (IsAtRest())
            AddCopy({pixels}, static_cast<int>(std::floor(state.XX * corner.X + state.X0 + 0.5) + ink.Offset.X),
                    static_cast<int>(std::floor(state.YY * corner.Y + state.Y0 + 0.5) + ink.Offset.Y), shown);
        else
            AddStretched({pixels},
                         {corner.X + ink.Offset.X / ink.Scale, corner.Y + ink.Offset.Y / ink.Scale, 1 / ink.Scale,
                          1 / ink.Scale},
                         shown);
    };
    const auto comeLater = [&] {
        NoteLateText();
        // What was written there stands until then.
        if (const PixelsRef last = text.ink ? PixelCache::Get().Find(text.ink->Pixels) : nullptr) return show(last, 1);
        if (!text.ink) text.ink = std::make_unique<TextLayout::Ink>();
        text.ink->Softly.Wait();
    };
    const bool isArranged = text.arranged && text.arranged->IsCurrent;
    if (!isArranged && !HasTimeForText()) return comeLater();
    const TextLayout::Arranged& arranged = [&]() -> auto& {
        const FramePart part("arranging texts");
        return text.Arrange();
    }
    ();
    const float around = std::abs(effect.Shadow.X) + std::abs(effect.Shadow.Y) + effect.Outline + arranged.Size / 2;
    Rect area = arranged.Bounds;
    if (!IsVisible({corner.X + area.X - around, corner.Y + area.Y - around, area.Width + 2 * around,
                    area.Height + 2 * around})) {
        if (text.ink) text.ink->Softly = {};
        return;
    }
    // Long documents would need huge surfaces, while only a page of them shows.
    if (area.Height * scale > 3000 || area.Width * scale > 6000) {
        DrawArt(
            {corner.X + area.X - around, corner.Y + area.Y - around, area.Width + 2 * around, area.Height + 2 * around},
            [&](ArtPen& pen) {
                cairo_t* target = pen.Target();
                cairo_translate(target, corner.X, corner.Y);
                double left, top, right, bottom;
                cairo_clip_extents(target, &left, &top, &right, &bottom);
                ShowText(target, arranged.Lines, arranged.Unit, color, effect, static_cast<float>(top),
                         static_cast<float>(bottom));
            });
        return;
    }

    if (isArranged && !(text.ink && text.ink->IsCurrent) && !HasTimeForText()) return comeLater();
    bool plain = effect == TextEffect() && std::none_of(text.parsed.Runs.begin(), text.parsed.Runs.end(),
                                                        [](const TextRun& run) { return run.Tint; });
    std::optional<Color> tint;
    if (!plain) tint = color.WithAlpha(1);
    if (!text.ink || !text.ink->IsCurrent || text.ink->Scale != scale || text.ink->Tint != tint ||
        text.ink->Effect != effect) {
        const ComesSoftly softly = text.ink ? text.ink->Softly : ComesSoftly();
        text.ink = std::make_unique<TextLayout::Ink>();
        TextLayout::Ink& ink = *text.ink;
        ink.IsCurrent = true;
        ink.Softly = softly;
        ink.Scale = scale;
        ink.Tint = tint;
        ink.Effect = effect;
        InkBox box = InkOf(arranged.Lines, arranged.Unit);
        ink.IsEmpty = box.Right <= box.Left;
        if (!ink.IsEmpty) {
            float rim = effect.Outline + 1 / scale;
            float left = box.Left - rim + std::min(effect.Shadow.X, 0.f),
                  top = box.Top - rim + std::min(effect.Shadow.Y, 0.f);
            float right = box.Right + rim + std::max(effect.Shadow.X, 0.f);
            float bottom = box.Bottom + rim + std::max(effect.Shadow.Y, 0.f);
            ink.Offset = {std::floor(left * scale), std::floor(top * scale)};
            ink.Width = static_cast<int>(std::ceil(right * scale) - ink.Offset.X) + 1;
            ink.Height = static_cast<int>(std::ceil(bottom * scale) - ink.Offset.Y) + 1;
        }
    }

    const TextLayout::Ink& ink = *text.ink;
    if (ink.IsEmpty) return;
    PixelsRef pixels = PixelCache::Get().Find(ink.Pixels);
    if (!pixels) {
        const FramePart part("text", [&] { return text.markup.size() < 80 ? text.markup : "a long one"; });
        cairo_surface_t* surface =
            cairo_image_surface_create(plain ? CAIRO_FORMAT_A8 : CAIRO_FORMAT_ARGB32, ink.Width, ink.Height);
        cairo_t* target = cairo_create(surface);
        cairo_translate(target, -ink.Offset.X, -ink.Offset.Y);
        cairo_scale(target, scale, scale);
        ShowText(target, arranged.Lines, arranged.Unit, plain ? Color::White : *tint, effect);
        cairo_destroy(target);
        pixels = PixelCache::Get().Add(ink.Pixels, std::make_shared<KeptPixels>(surface));
    }
    const float strength = text.ink->Softly.Strength();
    if (strength >= 1)
        text.ink->Softly = {};
    else
        NoteLateText();
    show(pixels, strength);
}
