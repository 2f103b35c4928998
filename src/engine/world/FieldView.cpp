#include "engine/world/FieldView.h"

#include "engine/Art.h"
#include "engine/Clock.h"
#include "engine/FrameTimes.h"
#include "engine/SceneObject.h"
#include "engine/draw/EffectArt.h"
#include "engine/draw/LayeredPicture.h"
#include "engine/draw/Painter.h"
#include "engine/draw/SpriteArt.h"
#include "engine/world/Camera.h"
#include "engine/world/FieldThing.h"
#include "engine/world/Fog.h"
#include "engine/world/GroundPainter.h"
#include "engine/world/Light.h"
#include "engine/world/Lines.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/PictureBehind.h"
#include "engine/world/PostProcessing.h"
#include "engine/world/Renderer.h"
#include "engine/world/Ripple.h"
#include "engine/world/ScreenEffects.h"
#include "engine/world/Shown.h"

#include <variant>

namespace {
FieldView::Counts counts;
bool isFinest = true; // shows all sparks, and moves grass and trees in the wind

constexpr float personUnits = 2.1f; // about the height of a person in units of the world

// Something visible: a FieldThing, the thing on a tile, an effect, a picture, a line or a trail.
struct Thing {
    using Kinds = std::variant<FieldThing*, const TileLook*, const ParticleSystem*, const SpriteRenderer*,
                               const LineRenderer*, const TrailRenderer*>;
    Kinds Of;
    Vector2 At;
    float Distance, Scale;
    int Variant;
    TileNeighbours Beside = {};
    // Is added to the distance when things are sorted. A positive value puts a wide ring on the ground behind those who
    // stand in it. A negative one puts a wide building in front of the walls that lead to it.
    float Reaches = 0;

    template <typename T>
    T* As() const { // null if it is of another kind
        T* const* found = std::get_if<T*>(&Of);
        return found ? *found : nullptr;
    }
};

class Frame {
public:
    Frame(Painter& painter, const Camera& camera, const GroundPainter& groundPainter)
        : painter(painter), camera(camera), ground(groundPainter.Seen()), pixelsPerUnit(groundPainter.PixelsPerUnit()),
          size(static_cast<float>(painter.Width()), static_cast<float>(painter.Height())), view(camera, size) {
        if (const std::optional<Vector3> lowest = ground.GroundAt({0.5f, 0})) nearest = view.ToViewport(*lowest).Z;
    }

    // Where a point is seen. Nothing if it is behind the camera, or more than `margin` pixels outside of the picture.
    struct Place {
        Vector2 At; // in the picture, with y down
        float Distance;
    };
    std::optional<Place> See(const Vector3& point, float margin) const {
        Vector3 seen = view.ToViewport(point);
        Vector2 at{seen.X * size.X, (1 - seen.Y) * size.Y};
        if (seen.Z < camera.Near || seen.Z > camera.Far || at.X < -margin || at.X > size.X + margin ||
            at.Y < -margin / 2 || at.Y > size.Y + margin)
            return std::nullopt;
        // Rounded, as pictures are kept for whole pixels.
        return Place{{std::round(at.X), std::round(at.Y)}, seen.Z};
    }
    Vector2 Between(const Vector3& from, const Vector3& to) const {
        const Vector3 a = view.ToViewport(from), b = view.ToViewport(to);
        return {(b.X - a.X) * size.X, (a.Y - b.Y) * size.Y};
    }
    // The scale changes only in large steps of distance, and the whole picture is usually within one step. So pictures
    // of figures are seldom drawn again, and a figure that comes nearer doesn't grow in jumps. A figure below the
    // picture isn't larger than one at its lower edge.
    float ScaleAt(float distance) const {
        constexpr float Step = 1.6f;
        distance = std::max(distance, nearest);
        if (camera.IsOrthographic) return ScaleInMiddle();
        return ScaleInMiddle() * std::pow(Step, std::round(std::log(ground.Focus() / distance) / std::log(Step)));
    }
    // The scale of something that continues over many tiles, such as a wall. Its pieces must fit together, so it has no
    // large steps. It is rounded to whole pixels, so that there are only a few sizes.
    float ScaleOfPiece(float distance, Vector2 next) const {
        const float across = std::abs(next.X);
        if (camera.IsOrthographic || across < 1) return ScaleAt(distance);
        return ScaleInMiddle() * ground.Focus() / distance * std::round(across) / across;
    }
    float PixelsAt(float distance) const { return view.UnitAt(distance) * size.Y; }
    float HeightOfPerson() const { return pixelsPerUnit * personUnits; } // in pixels, in the middle of the picture
    float ScaleInMiddle() const { return HeightOfPerson() / FieldThing::PersonPixels; }
    bool Sees(const Component& component) const { return camera.Sees(component.Object().Layer); }
    bool IsFlight() const { return !camera.ShowsSubject; } // the camera flies over a field without following a figure

    // Adds something to the list of visible things. Null if it can't be seen.
    Thing* Add(const Thing::Kinds& of, const Vector3& position, float margin, int variant = 0) const {
        const std::optional<Place> place = See(position, margin);
        if (!place) return nullptr;
        return &things.emplace_back(Thing{of, place->At, place->Distance, ScaleAt(place->Distance), variant});
    }

    Painter& painter;
    const Camera& camera;
    const GroundView& ground;
    float pixelsPerUnit; // in the middle of the picture
    Vector2 size;
    Camera::View view;
    float nearest = 0;                       // distance to the ground at the lower edge of the picture
    static inline std::vector<Thing> things; // everything visible; static, so that its memory is used again
};

void DrawParticles(const Frame& frame, const ParticleSystem& system, const Thing& thing) {
    EffectMoment seen = system.Seen();
    if (!isFinest) seen.Sparks = std::max(seen.Sparks / 3, std::min(seen.Sparks, 1.f));
    const float unit = frame.PixelsAt(thing.Distance);
    DrawEffect(frame.painter, seen, thing.At - Vector2(0, system.Height * unit), unit, system.StartSize);
}

// Lines may begin and end so many pixels outside of the picture.
constexpr float marginOfLines = 4000;

void DrawPoints(const Frame& frame, const std::vector<Vector3>& points, const Color& color, float width, bool closed,
                const Color& fill = {0, 0, 0, 0}) {
    static std::vector<Vector2> seen;
    seen.clear();
    float distance = 0;
    for (const Vector3& point : points) {
        const std::optional<Frame::Place> place = frame.See(point, marginOfLines);
        if (!place) return;
        seen.push_back(place->At);
        distance = place->Distance;
    }
    if (fill.A > 0) frame.painter.FillPolygon(seen, fill);
    frame.painter.DrawLines(seen, color, std::max(1.f, width * frame.PixelsAt(distance)), closed);
}

void DrawSprite(const Frame& frame, const SpriteRenderer& sprite, const Thing& thing) {
    std::shared_ptr<const Picture> picture = SpriteArt::Find(sprite.Sprite);
    if (!picture) return;
    float unit = frame.PixelsAt(thing.Distance), width = sprite.Size.X * unit, height = sprite.Size.Y * unit;
    frame.painter.Save();
    frame.painter.Translate(thing.At);
    if (sprite.FlipX || sprite.FlipY) frame.painter.Scale({sprite.FlipX ? -1.f : 1.f, sprite.FlipY ? -1.f : 1.f});
    frame.painter.DrawPicture(*picture, {-width / 2, -height / 2, width, height}, {.Tint = sprite.Tint});
    frame.painter.Restore();
}

// Darkens the picture to the light of the sun, except around lights and things that shine.
void DrawLight(const Frame& frame) {
    Color sky;
    for (const Light* each : Shown<Light>::All())
        if (each->Shape == Light::Kind::Sun) sky = each->Tint;
    if (sky.R >= 1 && sky.G >= 1 && sky.B >= 1) return;
    constexpr float margin = 1000; // lights that are farther outside of the picture don't reach into it
    static std::vector<ScreenEffects::Glow> glows;
    glows.clear();
    for (const Light* each : Shown<Light>::All()) {
        if (each->Shape == Light::Kind::Sun) continue;
        if (const std::optional<Frame::Place> place = frame.See(each->Object().Position(), margin))
            glows.push_back({place->At, each->Range * frame.PixelsAt(place->Distance),
                             each->Tint.WithAlpha(Clamp01(each->Intensity))});
    }
    for (const Thing& thing : frame.things) {
        const float unit = frame.PixelsAt(thing.Distance);
        if (const auto* particles = thing.As<const ParticleSystem>()) {
            glows.push_back({thing.At, (2 + particles->StartSize) * unit, particles->StartColor.WithAlpha(0.7f)});
        } else if (const auto* look = thing.As<const TileLook>()) {
            constexpr float height = 0.8f, range = 7; // in units of the world, as those of lamps
            if (std::optional<Color> shine = look->Shine(thing.Variant))
                glows.push_back({thing.At - Vector2(0, unit * height), range * unit, *shine});
        }
    }
    ScreenEffects::Shade(frame.painter, sky, glows);
}

// Draws the fog. How thick it is at each height of the picture depends on the distance of the ground there.
void DrawFog(const Frame& frame) {
    if (Shown<Fog>::All().empty()) return;
    const Fog& fog = *Shown<Fog>::All().front();
    static std::vector<float> thickness;
    thickness.clear();
    for (int y = 0; y <= frame.painter.Height() + ScreenEffects::RowsOfHaze; y += ScreenEffects::RowsOfHaze) {
        const std::optional<Vector3> ground = frame.ground.GroundAt({0.5f, 1 - static_cast<float>(y) / frame.size.Y});
        const float distance = ground ? frame.view.ToViewport(*ground).Z : fog.End;
        thickness.push_back(Clamp01((distance - fog.Start) / std::max(fog.End - fog.Start, 0.1f)));
    }
    ScreenEffects::Haze(frame.painter, fog.Tint, thickness);
}

// The size of a thing, which depends on the scale of its object. It is rounded to a few steps, since each size needs
// pictures of its own.
float SizeOf(const FieldThing& thing) {
    constexpr float step = 0.05f;
    return thing.Scale * std::max(step, std::round(thing.Object().LossyScale().Y / step) * step);
}

// A figure that must stay visible when something covers it: the place of its feet in the picture, and its distance.
// Other figures only make way for the camera's subject, not for the opponent. Otherwise the subject itself would get
// transparent when it stands in front of the opponent.
struct Watched {
    Vector2 Feet;
    float Distance;
};
std::vector<Watched> WatchedBy(const Frame& frame, bool withOpponent) {
    std::vector<Watched> all;
    if (!frame.camera.Subject || !frame.camera.ShowsSubject) return all;
    for (const Ref<SceneObject>& each : {frame.camera.Subject, frame.camera.Opponent}) {
        if (!each || (each != frame.camera.Subject && !withOpponent)) continue;
        if (const std::optional<Frame::Place> feet = frame.See(each->Position(), 0))
            all.push_back({feet->At, feet->Distance});
    }
    return all;
}

// The opacity of a thing. It gets lower, the more the thing covers a watched figure or the space within an arm's length
// of it. `cover` is the area in which the thing hides others, and `height` that of a person, in pixels.
float OpacityBefore(const Watched& behind, const Thing& thing, Vector2 cover, float height) {
    if (cover.X <= 0 || thing.Distance >= behind.Distance) return 1;
    constexpr float least = 0.25f, arm = 0.5f, rim = 0.3f; // the last two are in heights of a person
    // Wide things are buildings. Their roofs get lower towards both sides, so they cover less there.
    const float aside = std::abs(thing.At.X - behind.Feet.X), wide = cover.X * thing.Scale,
                slope = cover.X > 100 ? 0.6f * Clamp01(aside / wide) : 0;
    const float across = wide + arm * height - aside,
                up = cover.Y * thing.Scale * (1 - slope) - (thing.At.Y - behind.Feet.Y);
    return Lerp(1, least, Clamp01(std::min(across, up) / (rim * height)));
}
float OpacityOf(const Thing& thing, Vector2 cover, const std::vector<Watched>& watched, float height) {
    float opacity = 1;
    for (const Watched& each : watched) opacity = std::min(opacity, OpacityBefore(each, thing, cover, height));
    return opacity;
}

std::vector<ScreenEffects::Wave> WavesOf(const Frame& frame) {
    constexpr float aslant = 0.62f; // height of a ring on the ground divided by its width
    constexpr float margin = 2000;  // rings that are farther outside of the picture don't reach into it
    std::vector<ScreenEffects::Wave> waves;
    for (const Ripple* each : Shown<Ripple>::All()) {
        const std::optional<Frame::Place> place = frame.See(each->Object().Position(), margin);
        if (!place || each->Width <= 0 || each->Strength == 0) continue;
        const float unit = frame.PixelsAt(place->Distance) * each->Object().LossyScale().X;
        waves.push_back(
            {place->At, each->Reach * unit, each->Width * unit, each->Strength * unit, each->FacesCamera ? 1 : aslant});
    }
    return waves;
}

// --- Everything that is visible

// The step in the picture from a tile to the next one in that direction.
Vector2 StepFrom(const Frame& frame, int x, int y, int right, int up) {
    const GroundView& ground = frame.ground;
    return frame.Between(ground.CellCenter(x - right, y - up), ground.CellCenter(x + right, y + up)) * 0.5f;
}

// Finds out how a block continues on the tiles around it.
void JoinBlock(const Frame& frame, Thing& block, int x, int y, const Tile* tile) {
    for (size_t i = 0; i < std::size(TilesAround); ++i) {
        const auto& [right, up] = TilesAround[i];
        const GroundView::Spot next = frame.ground.At(x + right, y + up);
        if (next.IsThere && next.Look != tile && !Art::Used().Look(next.Look).IsBlock())
            block.Beside.OpenSides |= static_cast<uint8_t>(1 << i);
    }
    block.Beside.Next = StepFrom(frame, x, y, 0, -1);
    block.Beside.Aside = StepFrom(frame, x, y, -1, 0);
}

// Finds out how a wall continues on the next tiles. Other things stand alone.
void JoinWall(const Frame& frame, Thing& wall, const TileLook& look, int x, int y) {
    const int right = static_cast<int>(look.Way().X), up = static_cast<int>(look.Way().Y);
    if (right == 0 && up == 0) return;
    wall.Beside.FreeEnds = FreeEnds(look.Way(), [&](int aside, int away) -> const TileLook& {
        const GroundView::Spot beside = frame.ground.At(x + aside, y + away);
        return beside.IsThere ? Art::Used().Look(beside.Look) : look;
    });
    wall.Beside.Next = StepFrom(frame, x, y, right, up);
    // Only a flight shows so many pieces that the steps between their sizes would be seen.
    if (frame.IsFlight()) wall.Scale = frame.ScaleOfPiece(wall.Distance, wall.Beside.Next);
}

// Draws the moving grass and the like of a tile, which lies below all things. Grass at rest is already a part of the
// ground.
void DrawStir(const Frame& frame, const TileLook& look, const Vector3& middle, int variant, uint8_t sway) {
    if (const std::optional<Frame::Place> place = frame.See(middle, frame.HeightOfPerson()))
        look.DrawStir(frame.painter, variant, sway, place->At, frame.ScaleAt(place->Distance));
}
void AddTile(const Frame& frame, int x, int y) {
    const GroundView& ground = frame.ground;
    const GroundView::Spot spot = ground.At(x, y);
    const TileLook& look = Art::Used().Look(spot.Look);
    if (!spot.Shows(look.HasThing() ? Tilemap::Things : Tilemap::Details)) return;
    const bool isMoved = isFinest && !frame.IsFlight(); // a flight shows too many tiles to move them
    const uint8_t sway = isMoved ? look.SwayAt(x, y, Clock::GameTime()) : uint8_t{0};
    const int variant = x * 31 + y; // differs from that of the tiles beside it
    if (!look.HasThing()) {
        if (sway != 0) DrawStir(frame, look, ground.CellCenter(x, y), variant, sway);
        return;
    }
    const Vector3 middle = ground.CellCenter(x, y);
    Thing* piece = frame.Add(&look, middle, frame.HeightOfPerson() * 4, variant);
    if (!piece) return;
    piece->Beside.Sway = sway;
    if (const float forward = look.Forward(); forward > 0) {
        const Vector3 nearer = ground.CellCenter(x - 1, y - 1);
        piece->Reaches = frame.view.ToViewport(middle + (nearer - middle) * forward).Z - piece->Distance;
    }
    if (look.IsBlock()) JoinBlock(frame, *piece, x, y, spot.Look);
    JoinWall(frame, *piece, look, x, y);
}

void AddObjects(const Frame& frame) {
    const float near = frame.HeightOfPerson() * 2;
    for (FieldThing* each : Shown<FieldThing>::All())
        if (each->IsAlone() && each->Tint.A > 0 && frame.Sees(*each)) frame.Add(each, each->Ground().Position(), near);
    constexpr float wideRing = 2; // effects on the ground larger than this have figures inside
    for (const ParticleSystem* each : Shown<ParticleSystem>::All()) {
        if (!frame.Sees(*each) || !each->IsAlive(false)) continue;
        Thing* effect = frame.Add(each, each->Object().Position(), near);
        const bool liesThere = each->Shape == EffectShape::Ring || each->Shape == EffectShape::Mist;
        if (effect && liesThere && each->StartSize > wideRing) effect->Reaches = each->StartSize;
    }
    for (const SpriteRenderer* each : Shown<SpriteRenderer>::All())
        if (frame.Sees(*each) && !each->Sprite.empty()) frame.Add(each, each->Object().Position(), near);
    for (const LineRenderer* each : Shown<LineRenderer>::All()) {
        if (!frame.Sees(*each) || each->Points.Count() < 2) continue;
        if (Thing* line = frame.Add(each, each->Place(0), marginOfLines)) line->Distance -= each->Nearer;
    }
    for (const TrailRenderer* each : Shown<TrailRenderer>::All())
        if (frame.Sees(*each) && each->Marks().size() > 1) frame.Add(each, each->Marks().back().Point, near);
}

// Collects all visible things and sorts them, the furthest first.
void Gather(const Frame& frame) {
    frame.things.clear();
    const GroundView::Area& area = frame.ground.InSight();
    for (int y = area.Bottom; y <= area.Top; ++y)
        for (int x = area.Left; x <= area.Right; ++x) AddTile(frame, x, y);
    AddObjects(frame);
    std::ranges::stable_sort(frame.things, std::greater(),
                             [](const Thing& thing) { return thing.Distance + thing.Reaches; });
}

// --- Drawing these things

// Calculates how all figures are seen. Their pictures are made together, on all cores.
const std::vector<FieldThing::Sight>& PrepareFigures(const Frame& frame) {
    const std::vector<Watched> watched = WatchedBy(frame, false);
    // The camera's directions on the ground.
    const Quaternion turn = frame.camera.Object().Rotation();
    Vector3 away = turn * Vector3::Forward, right = turn * Vector3::Right;
    if (away.X * away.X + away.Z * away.Z < 0.01f) away = turn * Vector3::Up;
    static std::vector<FieldThing::Sight> sights;
    static std::vector<LayeredPicture*> unready;
    sights.clear();
    unready.clear();
    for (const Thing& thing : frame.things) {
        FieldThing* const each = thing.As<FieldThing>();
        if (!each) continue;
        const Vector3 forward = each->Object().Forward();
        sights.push_back({.At = thing.At,
                          .Scale = thing.Scale,
                          .Size = SizeOf(*each),
                          .Turn = std::atan2(-Vector3::Dot(forward, right), forward.X * away.X + forward.Z * away.Z),
                          .Opacity = OpacityOf(thing, each->Cover(), watched, frame.HeightOfPerson())});
        if (LayeredPicture* picture = each->Prepare(sights.back());
            picture && frame.painter.IsVisible(*picture, thing.At))
            unready.push_back(picture);
        each->DrawnHeight = each->Height(sights.back());
    }
    LayeredPicture::Make(unready, frame.painter.Patience());
    return sights;
}

void DrawLine(const Frame& frame, const LineRenderer& line) {
    std::vector<Vector3> points;
    for (int i = 0; i < line.Points.Count(); ++i) points.push_back(line.Place(i));
    DrawPoints(frame, points, line.StartColor, line.StartWidth, line.IsClosed, line.Fill);
}
void DrawTrail(const Frame& frame, const TrailRenderer& trail) {
    std::vector<Vector3> points;
    for (const TrailRenderer::Mark& mark : trail.Marks()) points.push_back(mark.Point);
    DrawPoints(frame, points, trail.Tint, trail.Width, false);
}

void DrawThings(const Frame& frame) {
    const std::vector<Watched> watched = WatchedBy(frame, true);
    auto sight = PrepareFigures(frame).begin(); // for the next FieldThing in the list
    for (const Thing& thing : frame.things) {
        if (FieldThing* own = thing.As<FieldThing>()) {
            ++counts.Figures;
            own->Draw(frame.painter, *sight);
            ++sight;
        } else if (const auto* look = thing.As<const TileLook>()) {
            ++counts.Props;
            look->DrawThing(frame.painter, thing.Variant, thing.At, thing.Scale,
                            OpacityOf(thing, look->Cover(), watched, frame.HeightOfPerson()), thing.Beside);
        } else if (const auto* particles = thing.As<const ParticleSystem>()) {
            ++counts.Effects;
            DrawParticles(frame, *particles, thing);
        } else if (const auto* sprite = thing.As<const SpriteRenderer>()) {
            DrawSprite(frame, *sprite, thing);
        } else if (const auto* line = thing.As<const LineRenderer>()) {
            DrawLine(frame, *line);
        } else if (const auto* trail = thing.As<const TrailRenderer>()) {
            DrawTrail(frame, *trail);
        }
    }
}

// Labels are drawn over all effects. If an effect bends the picture, they are moved to where the heads are then seen.
void DrawLabels(const Frame& frame, Painter& whole) {
    const float textSize = std::max(12.f, std::round(frame.size.Y / 48));
    for (const Thing& thing : frame.things) {
        FieldThing* const each = thing.As<FieldThing>();
        if (!each || each->Label.empty()) continue;
        const float above = each->Height({.Scale = thing.Scale, .Size = SizeOf(*each)});
        each->DrawLabel(whole, textSize, ScreenEffects::SeenAt({thing.At.X, thing.At.Y - above}));
        ++counts.Labels;
    }
}
} // namespace

void FieldView::SetQuality(int quality) {
    GroundPieces::Halvings = std::clamp(Finest - quality, 0, Finest);
    isFinest = quality >= Finest;
}

const FieldView::Counts& FieldView::Drawn() {
    return counts;
}

void FieldView::Draw(Painter& whole) {
    const FramePart part("the field");
    counts = {};
    Ref<Camera> camera = Camera::Main();
    const Ref<PostProcessing> effects = camera ? camera->GetComponent<PostProcessing>() : nullptr;
    VolumeProfile* profile = effects && effects->IsEnabled() ? effects->Profile.get() : nullptr;
    const bool isBlurred = profile && (ScreenEffects::ReadsAround(*profile) || !Shown<Ripple>::All().empty());
    ScreenEffects::BendField(profile, {static_cast<float>(whole.Width()), static_cast<float>(whole.Height())});
    static PictureBehind behind;
    if (whole.Patience()) behind.Prepare(whole);
    Painter& painter = behind.For(whole, isBlurred);
    painter.Begin();
    painter.Clear(camera ? camera->Background : Color::Black);
    if (!camera || !camera->IsActiveAndEnabled()) return;
    static GroundPainter ground;
    {
        const FramePart part("the ground");
        ground.Draw(painter, *camera);
        counts.Pieces = ground.Pieces();
    }

    const Frame frame(painter, *camera, ground);
    Gather(frame);
    DrawThings(frame);
    {
        const FramePart part("light and fog");
        DrawLight(frame);
        DrawFog(frame);
    }
    if (isBlurred) {
        const FramePart part("blurring the field");
        whole.Begin();
        whole.Clear(Color::Black);
        ScreenEffects::DrawAround(whole, painter, *profile, WavesOf(frame));
    }
    if (profile) {
        const FramePart part("colours of the field");
        ScreenEffects::Apply(whole, *profile);
    }
    DrawLabels(frame, whole);
}
