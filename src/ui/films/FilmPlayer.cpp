/*
 * Keeps the time of a running film and draws the frame that belongs to it. Play loads the film and
 * starts the music, Advance moves the time on and ends or repeats the film, and Draw looks up the
 * shot for that time and passes it to DrawShot, which makes a LayerPen for each visible layer. The
 * position of each layer, bird and petal is computed from the time alone, so nothing has to be
 * carried over from one frame to the next.
 */
#include "ui/films/FilmPlayer.h"

#include "art/field/FigureArt.h"
#include "engine/Assets.h"
#include "engine/Audio.h"
#include "engine/draw/EffectArt.h"
#include "engine/draw/Painter.h"
#include "engine/draw/SpriteArt.h"
#include "engine/draw/TextLayout.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "ui/films/Film.h"

#include <numbers>

COMPONENT(FilmPlayer, Graphic, FIELDS(File, Loops, Music), ACTIONS())

bool FilmPlayer::Play() {
    // Comes first, so that the old film and its music end even if the new one can't be read.
    Stop();
    film = Film::Find(File);
    if (!film) return false;
    if (Music && !film->Music.empty()) {
        Music->Clip = AudioClip::ForName(film->Music);
        // The music repeats by itself. When the film starts over, Advance sets back the time of
        // the film but doesn't touch the music.
        Music->Loop = Loops;
        Music->Play();
    }
    LookChanged();
    return true;
}
void FilmPlayer::Stop() {
    film = nullptr;
    time = 0;
    if (Music) Music->Stop();
    LookChanged();
}
// Forgets the film, so being enabled again doesn't resume it; that takes another call of Play.
void FilmPlayer::Disabled() {
    LeaveFrames();
    Stop();
}
void FilmPlayer::SetVolume(float volume) {
    if (Music) Music->Volume = volume;
}

void FilmPlayer::Advance(float seconds) {
    if (!film) return;
    time += seconds;
    LookChanged();
    const float length = film->Length();
    if (time < length) return;
    // Keeps what goes beyond the end, so that a loop doesn't lose time: with a length of 10, 10.02
    // becomes 0.02. The length can't be 0, because the reader refuses films without shots and
    // shots without a length.
    if (Loops)
        time = std::fmod(time, length);
    else
        Stop();
    // Fired last, when the time is already set back or the film stopped, so that a handler can
    // start another film with Play.
    LoopPointReached.Fire();
}

// --- Drawing. Sizes and positions of layers are in units of the film's frame, which `unit` converts to pixels

namespace {
constexpr Vector2 Frame{1920, 1080};
constexpr float Turn = 2 * std::numbers::pi_v<float>;

// A number from 0 to 1 that looks random, but is always the same for the same arguments.
float Lot(int which, int what) {
    const float value = std::sin(static_cast<float>(which) * 127.1f + static_cast<float>(what) * 311.7f) * 43758.55f;
    return value - std::floor(value);
}

// Draws one layer at one moment. For from=1 and to=4, a `since` of 2.5 gives a time of 1.5 and a
// part of 0.5. DrawShot makes a pen only while the layer is shown, which keeps part from 0 to
// below 1.
class LayerPen {
public:
    LayerPen(Painter& painter, const FilmLayer& layer, float since, float unit)
        : painter(painter), layer(layer), unit(unit), part((since - layer.From) / (layer.To - layer.From)),
          time(since - layer.From) {
        // The nearer end of the layer's time decides. With from=1 to=4 fade=0.5 this is 0.5 at
        // 1.25 seconds, 1 in the middle and 0.2 at 3.9.
        const float fade = layer.Fade > 0 ? std::min({time, layer.To - since, layer.Fade}) / layer.Fade : 1;
        tint = layer.Tint.WithAlpha(layer.Tint.A * Clamp01(layer.Alpha.At(part).X * fade));
        zoom = layer.Zoom.At(part).X;
    }

    void Draw() {
        // About 1/255, the smallest step of a colour with 8 bits; less can't be seen.
        if (tint.A <= 0.004f) return;
        using enum FilmLayer::Kind;
        // Drift and Shade cover the whole frame, so they are drawn before the painter is moved:
        // at=, turn= and zoom= don't affect them.
        if (layer.Is == Drift) return DrawDrift();
        // Twice as wide and high as the frame, so that no edge shows when the shot shakes.
        if (layer.Is == Shade)
            return painter.FillBox({-Frame.X * unit, -Frame.Y * unit, 2 * Frame.X * unit, 2 * Frame.Y * unit}, tint);
        painter.Save();
        // Moving before turning makes the layer turn around its own middle instead of the middle
        // of the frame.
        painter.Translate(layer.At.At(part) * unit);
        if (const float turn = layer.Turn.At(part).X; turn != 0) painter.Rotate(turn);
        switch (layer.Is) {
        case Picture: DrawStill(); break;
        case Figure: DrawPerson(); break;
        case Effect: DrawShape(); break;
        case Birds: DrawBirds(); break;
        case Light: DrawGlow(layer.Size.X * zoom); break;
        case Words: DrawWords(); break;
        default: break;
        }
        painter.Restore();
    }

private:
    void DrawStill() {
        const std::shared_ptr<const ::Picture> picture = SpriteArt::Find(Localization::PictureOf(layer.Of));
        if (!picture) return;
        // Scales the painter, so that the picture is prepared in only one size.
        if (zoom != 1) painter.Scale({zoom, zoom});
        const Vector2 size = layer.Size * unit;
        painter.DrawPicture(*picture, {-size.X / 2, -size.Y / 2, size.X, size.Y}, {.Tint = tint});
    }
    void DrawPerson() {
        FigureLook look =
            FigureLook::IsMonster(layer.Of) ? FigureLook::OfMonster(layer.Of) : FigureLook::OfPerson(layer.Of);
        look.IsRiding = layer.Rides;
        // The figure is drawn at its largest size and then scaled, so that its zoom doesn't need a new drawing in each
        // frame.
        const float largest = std::max(layer.Zoom.From.X, layer.Zoom.To.X);
        // With zoom=2>3 the figure is drawn at 3 and starts at a scale of 2/3.
        if (zoom != largest) painter.Scale({zoom / largest, zoom / largest});
        DrawFigure(painter, look, {0, 0}, layer.Side, layer.Pose, layer.Beat * time, largest * unit, tint);
    }
    // With beat=2, 0.75 seconds make 1.5 rounds: half of the second run, with variant 1. Without a
    // beat, the single run is stretched over the time for which the layer is shown.
    void DrawShape() {
        const float rounds = layer.Beat * time;
        DrawEffect(painter,
                   {.Shape = layer.Shape,
                    .Tint = tint,
                    .Part = layer.Beat > 0 ? rounds - std::floor(rounds) : part,
                    .Time = time,
                    .Sparks = 6,
                    .Variant = static_cast<int>(rounds)},
                   {0, 0}, unit, layer.Size.X * zoom);
    }
    // The glow is drawn in white and gets its colour from the tint, so the drawing itself doesn't
    // depend on the colour.
    void DrawGlow(float radius) {
        constexpr uint64_t Glow = 0xF117; // any number that no other kept drawing uses
        const float across = std::ceil(radius * unit);
        painter.DrawKept(
            Glow, {-across, -across, 2 * across, 2 * across},
            [across](ArtPen& pen) { pen.Glow(0, 0, across, Color::White); }, tint);
    }
    // The birds fly in a V, and each beats its wings at its own time.
    void DrawBirds() {
        for (int i = 0; i < layer.Count; ++i) {
            // Bird 0 leads, 1 and 2 form the first row, 3 and 4 the second; odd ones fly below,
            // even ones above. Lot shifts each wingbeat by a part of its cycle.
            const float row = static_cast<float>((i + 1) / 2), side = i % 2 ? 1.f : -1.f, size = layer.Size.X * unit,
                        beat = std::sin((time * layer.Beat + Lot(i, 1)) * Turn);
            const Vector2 at{-row * size * 1.5f, side * row * size * 0.55f + std::sin(time + row) * size * 0.1f};
            const float up = beat * size * 0.45f;
            // Five points along the upper edge from wing tip to wing tip, then three back along
            // the lower one. y points down, so a positive `up` lifts the tips.
            painter.FillPolygon({at + Vector2{-size, -up}, at + Vector2{-size * 0.45f, -up * 0.7f - size * 0.08f},
                                 at + Vector2{0, -size * 0.04f}, at + Vector2{size * 0.45f, -up * 0.7f - size * 0.08f},
                                 at + Vector2{size, -up}, at + Vector2{size * 0.35f, -up * 0.35f + size * 0.1f},
                                 at + Vector2{0, size * 0.14f}, at + Vector2{-size * 0.35f, -up * 0.35f + size * 0.1f}},
                                tint);
        }
    }
    // Pictures that leave the frame come back on the other side. Larger ones seem nearer and move faster.
    void DrawDrift() {
        const std::shared_ptr<const ::Picture> picture = SpriteArt::Find(layer.Of);
        if (!picture) return;
        // Pictures change sides this far outside the frame, where the jump can't be seen as long
        // as they are small enough.
        constexpr float Rim = 80;
        const auto around = [](float place, float length) {
            // fmod keeps the sign, so a negative rest is moved up by one whole. Across the width,
            // whole is 2080: a place of 2100 becomes 20 and then -1020, which is 60 beyond the
            // left edge.
            const float whole = length + 2 * Rim, rest = std::fmod(place, whole);
            return (rest < 0 ? rest + whole : rest) - whole / 2;
        };
        enum { Across = 1, Down, Pace, Begin, Turned }; // what is random for each picture
        constexpr int Depths = 4;
        // Here move is a speed, not a change from one value to another, so just its first value
        // counts.
        const Vector2 move = layer.Move.From;
        for (int i = 0; i < layer.Count; ++i) {
            // Four depths with 0.5, 0.75, 1 and 1.25 times the size and speed. A size of 40 gives
            // 20, 30, 40 and 50, so a layer needs its picture in no more than four sizes.
            const float depth = static_cast<float>(i % Depths), near = 0.5f + 0.25f * depth;
            const float swing = time * (0.6f + Lot(i, Pace)) + Lot(i, Begin) * 9;
            const float x = Lot(i, Across) * (Frame.X + 2 * Rim) + move.X * near * time;
            const float y = Lot(i, Down) * (Frame.Y + 2 * Rim) + move.Y * near * time;
            const float sway = layer.Sway * std::sin(swing * 2) * near;
            const Vector2 at{around(x, Frame.X) + sway, around(y, Frame.Y)};
            const float size = std::round(layer.Size.X * near * unit);
            painter.Save();
            painter.Translate(at * unit);
            // Swings by up to 70 either way around a starting angle of its own. Without sway the
            // pictures stay upright.
            if (layer.Sway > 0) painter.Rotate(std::sin(swing) * 70 + Lot(i, Turned) * 360);
            painter.DrawPicture(*picture, {-size / 2, -size / 2, size, size},
                                {.Tint = tint.WithAlpha(tint.A * (0.45f + 0.18f * depth))});
            painter.Restore();
        }
    }
    void DrawWords() {
        TextLayout& text = *layer.Layout;
        const float size = layer.Size.X * unit;
        // The text of the layer is used only if it has no key.
        text.SetText(layer.Key.empty() ? layer.Text : GameMain::GetAutoTranslate(layer.Key));
        text.SetStyle({.Size = size, .Heading = true, .Anchor = TextAnchor::MiddleCenter});
        const Vector2 box{Frame.X * unit, size * 3};
        text.SetBox(box);
        // Scales the painter and not the text size, so that the lines break at the same places
        // throughout a zoom.
        if (zoom != 1) painter.Scale({zoom, zoom});
        // Light words get a dark outline and a shadow, dark words a light outline.
        const bool isDark = tint.R + tint.G + tint.B < 1.2f;
        // Outline and shadow take the alpha of the tint, so that they fade together with the
        // words. The outline of light words stops growing at a size of 150, where 4% reaches 6
        // units.
        const TextEffect rim =
            isDark ? TextEffect{.Outline = size * 0.05f, .OutlineColor = Color::White.WithAlpha(0.45f * tint.A)}
                   : TextEffect{.Outline = std::min(size * 0.04f, 6 * unit),
                                .OutlineColor = {0.04f, 0.02f, 0.02f, tint.A},
                                .Shadow = {0, size * 0.04f},
                                .ShadowColor = {0, 0, 0, 0.35f * tint.A}};
        painter.DrawText(text, {-box.X / 2, -box.Y / 2}, tint, rim);
    }

    Painter& painter;
    const FilmLayer& layer;
    const float unit, part, time;
    Color tint;
    float zoom;
};

// Draws the shot around the middle of the frame. Words don't shake with the picture, and they cover the dark bars.
void DrawShot(Painter& painter, const FilmShot& shot, float since, float unit, float bars) {
    const Vector2 shown = Frame * unit;
    const auto draw = [&](bool areWords) {
        for (const FilmLayer& layer : shot.Layers)
            if (since >= layer.From && since < layer.To && (layer.Is == FilmLayer::Kind::Words) == areWords)
                LayerPen(painter, layer, since, unit).Draw();
    };
    painter.Save();
    // The two speeds differ, so that the picture doesn't just slide to and fro along one line.
    if (shot.Shake > 0)
        painter.Translate(Vector2{std::sin(since * 47), std::sin(since * 61 + 1)} * (shot.Shake * unit));
    draw(false);
    painter.Restore();
    if (const float high = bars * unit; high > 0)
        for (const float top : {-shown.Y / 2, shown.Y / 2 - high})
            painter.FillBox({-shown.X / 2, top, shown.X, high}, Color::Black);
    draw(true);
    // With length=5 and fade=0.8, the black has an alpha of 0.75 after 0.2 seconds and again 0.2
    // seconds before the end. It is drawn last and so covers the words too. Without a fade the
    // condition is false, which also avoids dividing by 0.
    if (const float rest = std::min(since, shot.Length - since); rest < shot.Fade)
        painter.FillBox({-shown.X / 2, -shown.Y / 2, shown.X, shown.Y}, Color::Black.WithAlpha(1 - rest / shot.Fade));
}
} // namespace

void FilmPlayer::Draw(Painter& painter, Vector2 size) {
    // Fits the whole frame into the box; what is left at its sides or above and below is black.
    const float unit = std::min(size.X / Frame.X, size.Y / Frame.Y);
    // A box of 1600 x 1200 gives a frame of 1600 x 900 with its corner at 0, 150.
    const Vector2 shown = Frame * unit, corner = (size - shown) / 2;
    painter.Save();
    painter.FillBox({0, 0, size.X, size.Y}, Color::Black);
    // Cuts off what layers draw beyond the frame, such as the shade and the pictures in the rim of
    // a drift.
    painter.Clip({corner.X, corner.Y, shown.X, shown.Y});
    painter.Translate(size / 2);
    if (const auto [shot, since] = film ? film->At(time) : Film::Moment(); shot)
        DrawShot(painter, *shot, since, unit, film->Bars);
    painter.Restore();
}
