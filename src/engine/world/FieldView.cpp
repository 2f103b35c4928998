#include "engine/world/FieldView.h"

#include "engine/FrameTimes.h"
#include "engine/draw/EffectArt.h"
#include "engine/draw/LayeredPicture.h"
#include "engine/draw/SpriteArt.h"
#include "engine/world/FieldView_Frame.h"
#include "engine/world/Lines.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/PictureBehind.h"
#include "engine/world/PostProcessing.h"
#include "engine/world/Renderer.h"
#include "engine/world/Ripple.h"
#include "engine/world/Shown.h"

namespace {
FieldView::Counts counts;

void DrawParticles(const FieldFrame& frame, const ParticleSystem& system, const SeenThing& thing) {
    EffectMoment seen = system.Seen();
    if (!FieldFrame::IsFinest) seen.Sparks = std::max(seen.Sparks / 3, std::min(seen.Sparks, 1.f));
    const float unit = frame.PixelsAt(thing.Distance);
    DrawEffect(frame.painter, seen, thing.At - Vector2(0, system.Height * unit), unit, system.StartSize);
}

void DrawPoints(const FieldFrame& frame, const std::vector<Vector3>& points, const Color& color, float width,
                bool closed, const Color& fill = {0, 0, 0, 0}) {
    static std::vector<Vector2> seen;
    seen.clear();
    float distance = 0;
    for (const Vector3& point : points) {
        const std::optional<FieldFrame::Place> place = frame.See(point, FieldFrame::MarginOfLines);
        if (!place) return;
        seen.push_back(place->At);
        distance = place->Distance;
    }
    if (fill.A > 0) frame.painter.FillPolygon(seen, fill);
    frame.painter.DrawLines(seen, color, std::max(1.f, width * frame.PixelsAt(distance)), closed);
}

void DrawSprite(const FieldFrame& frame, const SpriteRenderer& sprite, const SeenThing& thing) {
    std::shared_ptr<const Picture> picture = SpriteArt::Find(sprite.Sprite);
    if (!picture) return;
    float unit = frame.PixelsAt(thing.Distance), width = sprite.Size.X * unit, height = sprite.Size.Y * unit;
    frame.painter.Save();
    frame.painter.Translate(thing.At);
    frame.painter.DrawPicture(*picture, {-width / 2, -height / 2, width, height}, {.Tint = sprite.Tint});
    frame.painter.Restore();
}

void DrawLine(const FieldFrame& frame, const LineRenderer& line) {
    std::vector<Vector3> points;
    for (const Vector3& point : line.Points) points.push_back(line.Place(point));
    DrawPoints(frame, points, line.Tint, line.Width, line.IsClosed, line.Fill);
}
void DrawTrail(const FieldFrame& frame, const TrailRenderer& trail) {
    std::vector<Vector3> points;
    for (const TrailRenderer::Mark& mark : trail.Marks()) points.push_back(mark.Point);
    DrawPoints(frame, points, trail.Tint, trail.Width, false);
}

// The size of a thing, which depends on the scale of its object. It is rounded to a few steps, since each size needs
// pictures of its own.
float SizeOf(const FieldThing& thing) {
    constexpr float step = 0.05f;
    return thing.Size * std::max(step, std::round(thing.Object().LossyScale().Y / step) * step);
}

// A figure that must stay visible when something covers it: the place of its feet in the picture, and its distance.
// Other figures only make way for the camera's subject, not for the opponent. Otherwise the subject itself would get
// transparent when it stands in front of the opponent.
struct Watched {
    Vector2 Feet;
    float Distance;
};
std::optional<Watched> Watch(const FieldFrame& frame, const Ref<SceneObject>& figure) {
    if (!figure || !frame.camera.Subject || !frame.camera.ShowsSubject) return {};
    const std::optional<FieldFrame::Place> feet = frame.See(figure->Position(), 0);
    return feet ? std::optional(Watched{feet->At, feet->Distance}) : std::nullopt;
}

// The opacity of a thing. It gets lower, the more the thing covers a watched figure or the space within an arm's length
// of it. `person` is the height of one, in pixels.
float OpacityBefore(const std::optional<Watched>& behind, const SeenThing& thing, const CoveredArea& cover,
                    float person) {
    if (!behind || cover.HalfWidth <= 0 || thing.Distance >= behind->Distance) return 1;
    constexpr float least = 0.25f, roofFalls = 0.6f; // towards a side, as a part of the height
    const float arm = 0.5f * person, rim = 0.3f * person;
    const float halfWidth = cover.HalfWidth * thing.Scale;
    const float aside = std::abs(thing.At.X - behind->Feet.X), above = thing.At.Y - behind->Feet.Y;
    const float height = cover.Height * thing.Scale * (cover.HasRoof ? 1 - roofFalls * Clamp01(aside / halfWidth) : 1);
    const float within = std::min(halfWidth + arm - aside, height - above); // how far the feet are inside the area
    return Lerp(1, least, Clamp01(within / rim));
}

// Calculates how all figures are seen, and makes their pictures together, on all cores.
void PrepareFigures(const FieldFrame& frame, const std::vector<SeenThing>& things) {
    const std::optional<Watched> subject = Watch(frame, frame.camera.Subject);
    // The camera's directions on the ground.
    const Quaternion turn = frame.camera.Object().Rotation();
    Vector3 away = turn * Vector3::Forward, right = turn * Vector3::Right;
    if (away.X * away.X + away.Z * away.Z < 0.01f) away = turn * Vector3::Up;
    static std::vector<LayeredPicture*> unready; // static, so that its memory is used again
    unready.clear();
    std::optional<size_t> own; // the place of the figure that the camera follows
    for (const SeenThing& thing : things) {
        FieldThing* const each = thing.As<FieldThing>();
        if (!each) continue;
        const Vector3 forward = each->Object().Forward();
        const float size = SizeOf(*each);
        each->LastSight = {.At = thing.At,
                           .Scale = thing.Scale,
                           .Size = size,
                           .Turn = std::atan2(-Vector3::Dot(forward, right), forward.X * away.X + forward.Z * away.Z),
                           .Opacity = OpacityBefore(subject, thing, each->Cover(size), frame.HeightOfPerson())};
        if (LayeredPicture* picture = each->Prepare(each->LastSight);
            picture && frame.painter.IsVisible(*picture, thing.At)) {
            unready.push_back(picture);
            if (frame.camera.Subject && each->Object().IsChildOf(*frame.camera.Subject)) own = unready.size() - 1;
        }
        each->DrawnHeight = each->Height(each->LastSight);
    }
    if (own) std::swap(unready[*own], unready.back()); // the last one is made first
    LayeredPicture::Make(unready, frame.painter.Patience());
}

void DrawThings(const FieldFrame& frame, const std::vector<SeenThing>& things) {
    const std::optional<Watched> subject = Watch(frame, frame.camera.Subject),
                                 opponent = Watch(frame, frame.camera.Opponent);
    const auto opacityOf = [&](const SeenThing& thing, const CoveredArea& cover) {
        return std::min(OpacityBefore(subject, thing, cover, frame.HeightOfPerson()),
                        OpacityBefore(opponent, thing, cover, frame.HeightOfPerson()));
    };
    for (const SeenThing& thing : things) {
        if (FieldThing* own = thing.As<FieldThing>()) {
            ++counts.Figures;
            own->Draw(frame.painter, own->LastSight);
        } else if (const auto* look = thing.As<const TileLook>()) {
            ++counts.Props;
            look->DrawThing(frame.painter, {.Variant = thing.Variant,
                                            .Foot = thing.At,
                                            .Scale = thing.Scale,
                                            .Opacity = opacityOf(thing, look->Cover()),
                                            .Movement = thing.Movement,
                                            .Beside = thing.Beside});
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
void DrawLabels(const FieldFrame& frame, const std::vector<SeenThing>& things, Painter& whole) {
    const float textSize = std::max(12.f, std::round(frame.size.Y / 48));
    for (const SeenThing& thing : things) {
        FieldThing* const each = thing.As<FieldThing>();
        if (!each || each->Label.empty()) continue;
        const float above = each->Height({.Scale = thing.Scale, .Size = SizeOf(*each)});
        each->DrawLabel(whole, textSize, ScreenEffects::SeenAt({thing.At.X, thing.At.Y - above}));
        ++counts.Labels;
    }
}

// Whether effects that distort the field are drawn now. They need a second picture, and their first frame draws both of
// them completely. So they begin with a frame that has time for that, but only a few frames later at most.
bool BeginsToDistort(const Painter& whole, bool isWanted) {
    constexpr int Begun = 5;
    constexpr double Rest = 0.006; // seconds that a frame needs for everything else that is still to come
    static int framesWaited = 0;   // Begun while the effects are drawn
    if (!isWanted) framesWaited = 0;
    if (!isWanted || framesWaited == Begun) return isWanted;
    const bool hasTime =
        !whole.Patience() || FrameTimes::SinceBegan() + 2 * whole.TimeOfWhole() + Rest < FrameBudget::Length;
    framesWaited = hasTime ? Begun : framesWaited + 1;
    return framesWaited == Begun;
}
} // namespace

void FieldView::SetQuality(int quality) {
    GroundPieces::Halvings = std::clamp(Finest - quality, 0, Finest);
    FieldFrame::IsFinest = quality >= Finest;
}

const FieldView::Counts& FieldView::Drawn() {
    return counts;
}

void FieldView::Draw(Painter& whole) {
    const FramePart part("the field");
    counts = {};
    const Ref<Camera> camera = Camera::Main();
    const bool isSeen = camera && camera->IsActiveAndEnabled();
    const Ref<PostProcessing> effects = isSeen ? camera->GetComponent<PostProcessing>() : nullptr;
    const VolumeProfile* profile = effects && effects->IsEnabled() ? effects->Profile.get() : nullptr;
    const bool isDistorted =
        BeginsToDistort(whole, profile && (ScreenEffects::Distorts(*profile) || !Shown<Ripple>::All().empty()));
    ScreenEffects::BendField(isDistorted ? profile : nullptr,
                             {static_cast<float>(whole.Width()), static_cast<float>(whole.Height())});
    static PictureBehind behind;
    if (whole.Patience()) behind.Prepare(whole);
    Painter& painter = behind.Begin(whole, isDistorted);
    painter.Begin();
    painter.Clear(camera ? camera->Background : Color::Black);
    if (!isSeen) return;
    static GroundPainter ground;
    {
        const FramePart part("the ground");
        ground.Draw(painter, *camera);
        counts.Pieces = ground.Pieces();
    }

    const FieldFrame frame(painter, *camera, ground);
    static SeenField seen;
    FindVisible(frame, seen);
    const std::vector<SeenThing>& things = seen.Things;
    for (const SeenStir& stir : seen.Stirs)
        stir.Of->DrawStir(painter, stir.Variant, stir.Movement, stir.At, stir.Scale);
    PrepareFigures(frame, things);
    DrawThings(frame, things);
    {
        const FramePart part("light and fog");
        DrawLight(frame, things);
        DrawFog(frame);
    }
    if (isDistorted) {
        const FramePart part("distorting the field");
        whole.Begin();
        whole.Clear(Color::Black);
        ScreenEffects::DrawDistorted(whole, painter, *profile, WavesOf(frame));
    }
    if (profile) {
        const FramePart part("colours of the field");
        ScreenEffects::ShowDeathAndDanger(whole, *profile);
    }
    DrawLabels(frame, things, whole);
}
