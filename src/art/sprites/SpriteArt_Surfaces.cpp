// Buttons, panels, slots, tabs and gauges. These drawings fill the rectangle that they get.
#include "art/RankLooks.h"
#include "art/sprites/SpriteArt_Parts.h"

#include <cairo.h>

namespace {

struct ButtonTone {
    Color Top, Bottom, Rim, Shine;
};

void DrawButton(ArtPen& pen, Vector2 s, const ButtonTone& tone) {
    float radius = std::min(9.f, s.Y * 0.22f), line = std::clamp(s.Y / 26, 1.f, 2.2f);
    pen.Box(0, 1, s.X, s.Y - 1, radius).Fill(Hex(0x0E0705, 0.85f));
    pen.Box(1, 1, s.X - 2, s.Y - 4, radius - 1).FillDown(Lighter(tone.Rim, 0.35f), Darker(tone.Rim, 0.35f));
    float in = 1 + line;
    pen.Box(in, in, s.X - 2 * in, s.Y - 2 * in - 2, radius - line).FillDown(tone.Top, tone.Bottom);
    pen.Save();
    pen.Box(in, in, s.X - 2 * in, s.Y - 2 * in - 2, radius - line).Clip();
    pen.Box(in, in, s.X - 2 * in, (s.Y - 2 * in) * 0.46f).FillDown(tone.Shine, tone.Shine.WithAlpha(0.02f));
    pen.Restore();
    float hair = in + 2.5f;
    if (s.Y < 30 || s.X < 60) return;
    pen.Box(hair, hair, s.X - 2 * hair, s.Y - 2 * hair - 2, radius - line - 2).Stroke(tone.Rim.WithAlpha(0.45f), 0.8f);
}

const ButtonTone plainButton{Hex(0x6A625B), Hex(0x3E3833), Hex(0x8D857B), Hex(0xFFFFFF, 0.12f)};
const ButtonTone disabledButton{Hex(0x37302B), Hex(0x28221E), Hex(0x5A524A), Hex(0xFFFFFF, 0.03f)};
const ButtonTone goldenButton{Hex(0x8C5C1A), Hex(0x5E360C), Hex(0xF3D489), Hex(0xFFF6D8, 0.13f)};
const ButtonTone redButton{Hex(0xA83A2C), Hex(0x5A1611), Hex(0xD9A25A), Hex(0xFFE2D0, 0.22f)};
const ButtonTone darkButton{Hex(0x4A2F22), Hex(0x21130D), Hex(0xB98B42), Hex(0xFFE9C4, 0.14f)};

template <const ButtonTone& tone>
void Filled(ArtPen& pen, Vector2 s, const SpriteName&) {
    DrawButton(pen, s, tone);
}

// The carved ornaments in the corners of a panel.
void DrawCorners(ArtPen& pen, Vector2 s, float in, float size, const Color& color, float line) {
    for (int corner = 0; corner < 4; ++corner) {
        pen.Save();
        pen.Translate(corner % 2 ? s.X : 0, corner / 2 ? s.Y : 0);
        pen.Scale(corner % 2 ? -1 : 1, corner / 2 ? -1 : 1);
        float a = in, b = in + size;
        pen.Open({a, b, a, a, b, a}).Stroke(color, line * 1.6f);
        float c = in + size * 0.28f, d = in + size * 0.72f;
        pen.Open({a, d, c, d, c, c, d, c, d, a}).Stroke(color, line);
        pen.Restore();
    }
}

// The ground of all dialogs, small windows and cards, within a golden rim that ends `in` pixels from the edge.
constexpr Color windowTop = Hex(0x38221A), windowMiddle = Hex(0x2A1813), windowBottom = Hex(0x1B0F0B);
void WindowGround(ArtPen& pen, Vector2 s, float in) {
    pen.Box(0, 0, s.X, s.Y, 8).FillDown(Hex(0x120A07), Hex(0x080403));
    pen.Box(2, 2, s.X - 4, s.Y - 4, 7).FillDown(Lighter(gold, 0.25f), goldDeep);
    pen.Box(in, in, s.X - 2 * in, s.Y - 2 * in, 5).FillDown(windowTop, windowMiddle, windowBottom);
}

void Window(ArtPen& pen, Vector2 s, const SpriteName&) {
    WindowGround(pen, s, 4);
    pen.Save();
    pen.Box(4, 4, s.X - 8, s.Y - 8, 5).Clip();
    pen.Glow(s.X / 2, 0, std::max(s.X, s.Y) * 0.6f, Hex(0xA8683A, 0.22f));
    pen.Restore();
    if (s.X < 120 || s.Y < 90) return;
    pen.Box(9.5f, 9.5f, s.X - 19, s.Y - 19, 3).Stroke(gold.WithAlpha(0.38f), 1);
    DrawCorners(pen, s, 9.5f, 24, gold.WithAlpha(0.9f), 1.3f);
}

// The frame of a card. It has no ornaments in the corners, because the face and the name reach into them.
void CardFrame(ArtPen& pen, Vector2 s, const SpriteName&) {
    WindowGround(pen, s, 5);
}

void Inner(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Box(0.5f, 0.5f, s.X - 1, s.Y - 1, 5).Keep().FillDown(Hex(0x120A07, 0.9f), Hex(0x241611, 0.86f));
    pen.Stroke(Hex(0x8A6434, 0.55f), 1);
}

void Row(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Box(0.5f, 0.5f, s.X - 1, s.Y - 1, 5).Keep().FillDown(Hex(0x4A3125, 0.94f), Hex(0x2F1D16, 0.94f));
    pen.Stroke(Hex(0x8A6434, 0.7f), 1);
    pen.Move(6, 2).Line(s.X - 6, 2).Stroke(Hex(0xFFE6BC, 0.14f), 1);
}

void RowSelected(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Box(1, 1, s.X - 2, s.Y - 2, 5).Keep().FillDown(Hex(0x5C300C), Hex(0x42240A));
    pen.Stroke(goldBright, 2);
    pen.Box(3, 3, s.X - 6, s.Y - 6, 3).Stroke(gold.WithAlpha(0.45f), 2);
}

void Paper(ArtPen& pen, Vector2 s, const SpriteName& name) {
    pen.Box(1, 1, s.X - 2, s.Y - 2, 4).Keep().FillDown(paper, Hex(0xEAD8B0), paperDeep);
    pen.Stroke(Hex(0x8B6234), 2);
    pen.Save();
    pen.Box(2, 2, s.X - 4, s.Y - 4, 3).Clip();
    for (uint32_t i = 0; i < 9; ++i)
        pen.Glow(s.X * static_cast<float>(name.Pick(100, i)) / 100,
                 s.Y * static_cast<float>(name.Pick(100, i + 50)) / 100, 20 + static_cast<float>(name.Pick(50, i + 90)),
                 Hex(0xB48A4A, 0.16f));
    pen.Restore();
}

void Title(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Box(0, 0, s.X, s.Y, 4).FillDown(Hex(0x6A2A1E), Hex(0x3A130D));
    pen.Box(0, 0, s.X, 1.5f).Fill(goldBright.WithAlpha(0.8f));
    pen.Box(0, s.Y - 4, s.X, 1).Fill(gold.WithAlpha(0.5f));
    pen.Box(0, s.Y - 2, s.X, 2).FillDown(gold, goldDeep);
    if (s.X > 1500) return; // titles as wide as the screen have other things at their ends
    float cloud = s.Y * 0.3f;
    for (float side : {0.f, 1.f}) {
        pen.Save();
        pen.Translate(side * s.X, s.Y / 2);
        pen.Scale(side > 0 ? -1 : 1, 1);
        pen.Move(0, cloud * 0.6f)
            .Curve(cloud * 2, cloud * 0.8f, cloud * 2.4f, -cloud * 0.6f, cloud * 1.4f, -cloud * 0.5f);
        pen.Curve(cloud * 0.8f, -cloud * 0.4f, cloud, cloud * 0.3f, cloud * 1.5f, 0)
            .Stroke(gold.WithAlpha(0.55f), 1.4f);
        pen.Restore();
    }
}

void Tooltip(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Box(1, 1, s.X - 2, s.Y - 2, 6).Keep().FillDown(Hex(0x1C1210, 0.95f), Hex(0x0C0706, 0.95f));
    pen.Stroke(gold.WithAlpha(0.8f), 1.5f);
}

// The tip of a speech bubble, which covers a part of the bubble's lower line.
void BubbleTail(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Poly({0, 0, s.X / 2, s.Y - 2, s.X, 0}).Fill(Hex(0x0F0908));
    pen.Open({1, 2, s.X / 2, s.Y - 2, s.X - 1, 2}).Stroke(gold.WithAlpha(0.8f), 1.5f);
}

// The background of a message. It is opaque; the colour of its edge shows whether the news is good or bad.
void Message(ArtPen& pen, Vector2 s, const SpriteName& name) {
    const bool isGood = name.Has("good"), isBad = name.Has("bad");
    const Color edge = isGood ? Hex(0x6FBF5A) : isBad ? Hex(0xD9604C) : gold;
    const Color ground = isGood ? Hex(0x14210F) : isBad ? Hex(0x2A100D) : Hex(0x1C1210);
    pen.Box(1, 1, s.X - 2, s.Y - 2, 6).Keep().FillDown(ground, Hex(0x0C0706));
    pen.Stroke(edge, 2);
    pen.Box(2, 2, 8, s.Y - 4, 3).Fill(edge);
}

// The background of a title over the field: opaque in the middle, transparent at both ends.
void Band(ArtPen& pen, Vector2 s, const SpriteName&) {
    const Color dark = Hex(0x0C0706), gone = Hex(0x0C0706, 0), line = gold.WithAlpha(0.7f);
    const float end = std::round(s.X * 0.1f) * 3; // rounded, so that the three parts meet on whole pixels
    pen.Box(0, 0, end, s.Y).FillAcross(gone, dark);
    pen.Box(end, 0, s.X - 2 * end, s.Y).Fill(dark);
    pen.Box(s.X - end, 0, end, s.Y).FillAcross(dark, gone);
    for (const float y : {0.f, s.Y - 1.5f}) {
        pen.Box(end / 2, y, end, 1.5f).FillAcross(line.WithAlpha(0), line);
        pen.Box(end * 1.5f, y, s.X - 3 * end, 1.5f).Fill(line);
        pen.Box(s.X - end * 1.5f, y, end, 1.5f).FillAcross(line, line.WithAlpha(0));
    }
}

// Opaque, so that nothing of the field shows through texts.
void Hud(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Box(0.5f, 0.5f, s.X - 1, s.Y - 1, 7).Keep().FillDown(Hex(0x1A110D), Hex(0x0A0605));
    pen.Stroke(Hex(0xE0B868, 0.35f), 1);
}

void Input(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Box(1, 1, s.X - 2, s.Y - 2, 4).Keep().FillDown(Hex(0x0B0605), Hex(0x1C110D));
    pen.Stroke(Hex(0x9A7340), 1.4f);
}

// The chosen tab. It has a line on all sides, since choices in a row and lists at the side of a window use it as well.
void TabOn(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Box(1, 1, s.X - 2, s.Y - 2, 7).Keep().FillDown(Hex(0x6E4616), Hex(0x4A2A0C));
    pen.Stroke(goldBright, 1.6f);
    pen.Box(4, 4, s.X - 8, s.Y * 0.4f, 4).FillDown(Hex(0xFFF2CC, 0.12f), Hex(0xFFF2CC, 0));
}

void TabOff(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Box(1, 1, s.X - 2, s.Y - 2, 7).Keep().FillDown(Hex(0x3A2720), Hex(0x22140F));
    pen.Stroke(Hex(0x8A6434, 0.8f), 1.2f);
}

void GaugeFrame(ArtPen& pen, Vector2 s, const SpriteName&) {
    float radius = std::min(s.Y / 2, 6.f);
    pen.Box(0.75f, 0.75f, s.X - 1.5f, s.Y - 1.5f, radius).Keep().FillDown(Hex(0x0A0504), Hex(0x2A1C17));
    pen.Stroke(Hex(0xA87F43), 1.5f);
}

void GaugeFill(ArtPen& pen, Vector2 s, const SpriteName& name) {
    Color color = name.Has("hp")    ? Hex(0xC6382C)
                  : name.Has("mp")  ? Hex(0x3574C6)
                  : name.Has("exp") ? Hex(0xD9A63A)
                                    : name.Tone();
    float radius = std::min(s.Y / 2, 5.f);
    pen.Box(0, 0, s.X, s.Y, radius).FillDown(Lighter(color, 0.35f), color, Darker(color, 0.4f));
    pen.Box(radius / 2, s.Y * 0.14f, s.X - radius, s.Y * 0.24f, radius / 2).Fill(Hex(0xFFFFFF, 0.28f));
}

void ScrollTrack(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Box(0, 0, s.X, s.Y, std::min(s.X, s.Y) / 2).Fill(Hex(0x0A0504, 0.7f));
}
void ScrollHandle(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Box(0.5f, 0.5f, s.X - 1, s.Y - 1, std::min(s.X, s.Y) / 2).Keep().FillAcross(Lighter(gold, 0.2f), goldDeep);
    pen.Stroke(Hex(0x3A220C), 1);
}

// A shadow over the end of a list that can be scrolled further.
void ScrollFade(ArtPen& pen, Vector2 s, const SpriteName& name) {
    const Color dark = Hex(0x140C09, 0.94f), clear = Hex(0x140C09, 0);
    pen.Box(0, 0, s.X, s.Y);
    if (name.Has("left") || name.Has("right"))
        pen.FillAcross(name.Has("left") ? dark : clear, name.Has("left") ? clear : dark);
    else
        pen.FillDown(name.Has("top") ? dark : clear, name.Has("top") ? clear : dark);
}

// A check box. It is always square, whatever the rectangle is.
void TickBox(ArtPen& pen, Vector2 s, const SpriteName&) {
    const float side = std::min(s.X, s.Y), line = std::max(side * 0.06f, 1.5f), in = side * 0.06f + line / 2;
    pen.Box((s.X - side) / 2 + in, (s.Y - side) / 2 + in, side - 2 * in, side - 2 * in, side * 0.12f)
        .Keep()
        .FillDown(Hex(0x0D0705), Hex(0x2A1B14));
    pen.Stroke(gold, line);
}
void TickedBox(ArtPen& pen, Vector2 s, const SpriteName& name) {
    TickBox(pen, s, name);
    const float side = std::min(s.X, s.Y) * 0.8f;
    pen.Save();
    pen.Translate((s.X - side) / 2, (s.Y - side) / 2);
    DrawSpriteWith(pen, "Icon_Check", {side, side});
    pen.Restore();
}
// One of several choices: an empty ring. The chosen one is filled.
void ChoiceOff(ArtPen& pen, Vector2 s, const SpriteName&) {
    const float side = std::min(s.X, s.Y), line = std::max(side * 0.06f, 1.5f);
    pen.Circle(s.X / 2, s.Y / 2, side * 0.42f - line / 2).Keep().FillDown(Hex(0x0D0705), Hex(0x2A1B14));
    pen.Stroke(gold, line);
}
void ChoiceOn(ArtPen& pen, Vector2 s, const SpriteName& name) {
    ChoiceOff(pen, s, name);
    pen.Circle(s.X / 2, s.Y / 2, std::min(s.X, s.Y) * 0.24f).FillDown(Hex(0xB6F08E), Hex(0x5DB23C));
}

// The frame of a rank has the colour in that rank's row. For all other names the rank in them counts.
Color ColorOfSlot(const SpriteName& name) {
    for (const RankLook& look : rankLooks)
        if (name.Text == look.Frame || name.Text == look.NewsFrame) return Hex(look.Paint);
    return GradeColor(name.Grade > 0 ? name.Grade : 1);
}
// The background of an item's slot, in the colour of the item's grade.
void GradeSlot(ArtPen& pen, Vector2 s, const SpriteName& name) {
    const Color color = ColorOfSlot(name);
    float radius = std::min(s.X, s.Y) * 0.09f;
    pen.Box(0, 0, s.X, s.Y, radius).Fill(Hex(0x0D0705));
    pen.Box(1, 1, s.X - 2, s.Y - 2, radius).FillDown(Mixed(color, Hex(0xFFE9B8), 0.3f), Darker(color, 0.45f));
    pen.Save();
    pen.Box(3, 3, s.X - 6, s.Y - 6, radius - 2)
        .Keep()
        .FillDown(Mixed(lacquerDeep, color, 0.2f), Mixed(lacquer, color, 0.62f));
    pen.Clip();
    pen.Glow(s.X / 2, s.Y * 0.7f, std::max(s.X, s.Y) * 0.62f, Lighter(color, 0.25f).WithAlpha(0.55f));
    pen.Restore();
}

void Slot(ArtPen& pen, Vector2 s, const SpriteName&) {
    float radius = std::min(s.X, s.Y) * 0.09f;
    pen.Box(0, 0, s.X, s.Y, radius).Fill(Hex(0x0D0705, 0.9f));
    pen.Box(1.5f, 1.5f, s.X - 3, s.Y - 3, radius - 1).Keep().FillDown(Hex(0x1D1310), Hex(0x39281F));
    pen.Stroke(Hex(0x8C6B40), 1.4f);
}

void RoundSlot(ArtPen& pen, Vector2 s, const SpriteName&) {
    float radius = std::min(s.X, s.Y) / 2;
    pen.Circle(s.X / 2, s.Y / 2, radius - 1).FillDown(Lighter(gold, 0.2f), goldDeep);
    pen.Circle(s.X / 2, s.Y / 2, radius - 3.5f).FillRound(Hex(0x4A3227), Hex(0x170D0A), 0.5f, 0.35f);
}

// White, because the game tints it.
void WhiteBox(ArtPen& pen, Vector2 s, const SpriteName&) {
    // Limited, because it also covers large panels up to their corners.
    const float radius = std::min(std::min(s.X, s.Y) * 0.08f, 7.f);
    pen.Box(0, 0, s.X, s.Y, radius).FillDown(Hex(0xFFFFFF), Hex(0xD8D8D8));
}
// A ribbon that ends in a notch, in the colour of its name; for a word on goods.
void Label(ArtPen& pen, Vector2 s, const SpriteName& name) {
    const Color color = Darker(name.Tone(), 0.25f);
    const float notch = s.Y * 0.3f;
    pen.Poly({0, 0, s.X, 0, s.X - notch, s.Y / 2, s.X, s.Y, 0, s.Y}).Keep().FillDown(color, Darker(color, 0.25f));
    pen.Stroke(Lighter(color, 0.4f), 1.5f);
}
// What covers a skill, an item or a button until it can be used again. Layouts only say how dark it is.
constexpr Color coolCover = Hex(0x000000);
void CoolCover(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Box(0, 0, s.X, s.Y, std::min(std::min(s.X, s.Y) * 0.08f, 7.f)).Fill(coolCover);
}
void CoolCoverRound(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Ellipse(s.X / 2, s.Y / 2, s.X / 2, s.Y / 2).Fill(coolCover);
}
// A glow on the edge of a slot, so that the item's grade can still be seen.
void SlotGlow(ArtPen& pen, Vector2 s, const SpriteName&) {
    const float width = std::min(s.X, s.Y) * 0.06f, radius = std::min(s.X, s.Y) * 0.08f;
    pen.Save();
    pen.Box(0, 0, s.X, s.Y, radius + width / 2).Clip(); // keeps the wide lines out of the corners
    for (int ring : {3, 2, 1})
        pen.Box(width / 2, width / 2, s.X - width, s.Y - width, radius)
            .Stroke(Hex(0xFFFFFF, 0.8f / static_cast<float>(ring * ring)), width * static_cast<float>(ring));
    pen.Restore();
}
// A line that fades out at both ends.
void SoftLine(ArtPen& pen, Vector2 s, const SpriteName&) {
    const Color full = Hex(0xFFFFFF, 0.6f), gone = Hex(0xFFFFFF, 0);
    const float end = std::round(s.X / 3);
    pen.Box(0, 0, end, s.Y).FillAcross(gone, full);
    pen.Box(end, 0, s.X - 2 * end, s.Y).Fill(full);
    pen.Box(s.X - end, 0, end, s.Y).FillAcross(full, gone);
}
void WhiteLine(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Box(1.5f, 1.5f, s.X - 3, s.Y - 3, std::min(s.X, s.Y) * 0.08f).Stroke(Hex(0xFFFFFF), 3);
}
// The lines between the pieces of a picture, which are in two rows. The first number in the name is that of the
// columns.
void GridLines(ArtPen& pen, Vector2 s, const SpriteName& name) {
    const auto number = std::find_if(name.Words.begin(), name.Words.end(),
                                     [](const std::string& word) { return word[0] >= '1' && word[0] <= '9'; });
    const int columns = number == name.Words.end() ? 1 : std::atoi(number->c_str());
    pen.Box(1.5f, 1.5f, s.X - 3, s.Y - 3);
    pen.Move(0, s.Y / 2).Line(s.X, s.Y / 2);
    for (int i = 1; i < columns; ++i) {
        const float x = s.X * static_cast<float>(i) / static_cast<float>(columns);
        pen.Move(x, 0).Line(x, s.Y);
    }
    pen.Stroke(Hex(0xF1C77E), 3);
}
void WhiteCircle(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Ellipse(s.X / 2, s.Y / 2, s.X / 2, s.Y / 2).Fill(Hex(0xFFFFFF));
}
void Selected(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Box(3, 3, s.X - 6, s.Y - 6, 6).Keep().Stroke(Hex(0xFFC94A, 0.35f), 6);
    pen.Stroke(goldBright, 2.5f);
}
void SelectedCircle(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Circle(s.X / 2, s.Y / 2, std::min(s.X, s.Y) / 2 - 4).Keep().Stroke(Hex(0xFFC94A, 0.35f), 7);
    pen.Stroke(goldBright, 2.5f);
}
void SoftGlow(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Glow(s.X / 2, s.Y / 2, std::min(s.X, s.Y) / 2, Hex(0xFFFFFF));
}
// The screen of a blinded player: he only sees himself in the middle, and what is near him.
void BlindShade(ArtPen& pen, Vector2 s, const SpriteName&) {
    constexpr double Dark = 0.88;
    cairo_pattern_t* shade =
        cairo_pattern_create_radial(s.X / 2, s.Y * 0.48, s.Y * 0.1, s.X / 2, s.Y * 0.48, s.Y * 0.34);
    for (const auto& [far, part] : {std::pair{0., 0.}, {0.35, 0.3}, {0.7, 0.82}, {1., 1.}})
        cairo_pattern_add_color_stop_rgba(shade, far, 0, 0, 0, Dark * part);
    pen.FillAll(shade);
}
void ShadowDown(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Box(0, 0, s.X, s.Y).FillDown(Hex(0x000000, 0), Hex(0x000000, 0.75f));
}
// A dark background for texts at the left, which fades out to the right.
void ShadowAcross(ArtPen& pen, Vector2 s, const SpriteName&) {
    constexpr int Layers = 8; // each layer is a little wider, so that no edge can be seen
    for (int layer = 1; layer <= Layers; ++layer)
        pen.Box(0, 0, s.X * (0.5f + 0.5f * static_cast<float>(layer) / Layers), s.Y)
            .FillAcross(Hex(0x070910, 0.28f), Hex(0x070910, 0));
}
void Blur(ArtPen& pen, Vector2 s, const SpriteName&) {
    pen.Box(0, 0, s.X, s.Y).Fill(Hex(0x0A0605, 0.6f));
}
void Nothing(ArtPen&, Vector2, const SpriteName&) {}

constexpr Vector2 button{170, 54}, panel{480, 320}, row{480, 84}, slot{90, 90}, gauge{240, 20}, tab{150, 48};

} // namespace

// Several of these are golden, but the Enter key presses only what KnownButtons (ui/framework/FrontWindow.cpp) names.
const std::vector<SpriteKind> surfaceKinds = {
    {"ui button 1", button, Filled<plainButton>},
    {"ui button 2", button, Filled<goldenButton>},
    {"ui button 3", button, Filled<redButton>},
    {"unactivated 0", button, Filled<plainButton>},
    {"unactivated 1", button, Filled<goldenButton>},
    {"button 0", button, Filled<goldenButton>},
    {"button 1", button, Filled<goldenButton>},
    {"button 2", button, Filled<redButton>},
    {"button 3", button, Filled<redButton>},
    {"button 4", button, Filled<disabledButton>},
    {"button 5", button, Filled<plainButton>},
    {"button 8", button, Filled<darkButton>},
    {"panel window", panel, Window},
    {"panel popup", panel, Window},
    {"panel card", {240, 330}, CardFrame},
    {"box popup", panel, Window},
    {"panel inner", panel, Inner},
    {"menu 0", panel, Inner}, // behind the goods of the cash shop
    {"menu 1", panel, Inner},
    {"panel row selected", row, RowSelected},
    {"panel row", row, Row},
    {"panel paper", panel, Paper},
    {"panel title", {480, 56}, Title},
    {"panel tooltip", panel, Tooltip},
    {"bubble tail", {22, 15}, BubbleTail},
    {"panel message", {620, 52}, Message},
    {"panel band", {760, 70}, Band},
    {"panel hud", panel, Hud},
    {"panel input", {300, 48}, Input},
    {"tab selected", tab, TabOn},
    {"tab on", tab, TabOn},
    {"tab off", tab, TabOff},
    {"gauge frame", gauge, GaugeFrame},
    {"progress frame", gauge, GaugeFrame},
    {"gauge", gauge, GaugeFill},
    {"progress bar", gauge, GaugeFill},
    {"scroll track", {12, 200}, ScrollTrack},
    {"scroll handle", {12, 60}, ScrollHandle},
    {"scroll fade", panel, ScrollFade},
    {"toggle on", {48, 48}, TickedBox},
    {"toggle selected", {48, 48}, TickedBox},
    {"toggle off", {48, 48}, TickBox},
    {"check box", {48, 48}, TickBox},
    {"choice on", {48, 48}, ChoiceOn},
    {"choice off", {48, 48}, ChoiceOff},
    {"white box", slot, WhiteBox},
    {"cool cover", slot, CoolCover},
    {"cool cover round", slot, CoolCoverRound},
    {"icon small", slot, RoundSlot},
    {"icon circle", slot, RoundSlot},
    {"white circle", slot, WhiteCircle},
    {"label", {76, 32}, Label},
    {"line grid", {1036, 700}, GridLines},
    {"line soft", {660, 4}, SoftLine},
    {"box line", slot, WhiteLine},
    {"selected circle", slot, SelectedCircle},
    {"eff ring", {400, 400}, SelectedCircle},
    {"glow", {256, 256}, SoftGlow},
    {"eff glow", {256, 256}, SoftGlow},
    {"cave line", {12, 200}, ScrollTrack},
    {"selected", slot, Selected},
    {"shade blind", {1280, 720}, BlindShade},
    {"shadow across", panel, ShadowAcross},
    {"shadow", slot, ShadowDown},
    {"blur", panel, Blur},
    {"slot round", slot, RoundSlot},
    {"own place ring", slot, RoundSlot},
    {"slot selected", slot, Selected},
    {"slot glow", slot, SlotGlow},
    {"icon empty", slot, Nothing},
    {"ui grade", slot, GradeSlot},
    {"class", slot, GradeSlot},
    {"ui sinsung", slot, GradeSlot},
    {"sinsu grade", slot, GradeSlot},
    {"transform grade", slot, GradeSlot},
    {"drop item", slot, GradeSlot},
    {"slot", slot, Slot},
    {"slot shadow", slot, ShadowDown},
    {"time con slot", row, Row}, // the time that somebody has played today, in steps
    {"time con slot box", {480, 56}, Title},
    {"connect button bg", button, Filled<goldenButton>},
    {"munpa bg", panel, Inner},
    {"image bg", panel, Inner},
    {"item info", panel, Inner},
};
