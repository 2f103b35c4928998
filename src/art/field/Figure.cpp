/*
 * Draws one thing of the field: a person, monster, mount, item or prop. Prepare() combines the
 * look with the current animation and the mount into a layered picture, and Draw() paints that
 * picture with its mark and flag. Prepare() also sets `isRiding`, which Height() and Draw() read,
 * so it has to come first. Items and props have no such picture and are drawn directly. A rider
 * and the mount are separate figures, linked by `Mount`.
 */
#include "art/field/Figure.h"

#include "art/field/GroundLook.h"
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/draw/Painter.h"
#include "engine/world/AnimationTable.h"
#include "engine/world/Animator.h"

COMPONENT(Figure, Component, FIELDS(Tint, Size, Mark, Label, LabelColor), ACTIONS())

void Figure::Show(Kind newKind, const std::string& newName) {
    // A prop with an unknown name becomes a rock. A mount changes just that part of the look, and
    // a flag leaves the look as it is.
    kind = newKind;
    name = newName;
    if (kind == Kind::Prop)
        prop = PropNamed(name).value_or(PropKind::Rock);
    else if (kind == Kind::Mount)
        Look.Mount = MountNamed(name);
    else if (kind != Kind::Flag)
        Look = kind == Kind::Monster ? FigureLook::OfMonster(name) : FigureLook::OfPerson(name);
}

void Figure::Disabled() {
    FieldThing::Disabled();
    picture.Forget(); // unused figures wait in pools, and would keep their pictures
}

// The picture and the animator aren't copied here: the copy finds its own animator in Now() and
// fills its picture in Prepare().
void Figure::CopiedFrom(const Component& original, const CopyMap&) {
    const auto& other = static_cast<const Figure&>(original);
    kind = other.kind;
    name = other.name;
    prop = other.prop;
    Look = other.Look;
    Banner = other.Banner;
}

namespace {
// The first row with a fitting word decides, so the order of AllPoses matters. Empty words must be
// skipped, as they would be found in any name.
FigurePose PoseOf(std::string_view clip) {
    for (const PoseRow& row : AllPoses)
        for (const std::string_view word : row.Clips)
            if (!word.empty() && clip.find(word) != clip.npos) return row.Pose;
    return FigurePose::Stand;
}
} // namespace

Figure::Moment Figure::Now() {
    if (!animator) animator = Object().GetComponentInChildren<Animator>();
    if (!animator) return {};
    // During a change of animation the coming clip counts, so the new pose shows at once.
    const ClipTime& playing = animator->Next() ? animator->Next() : animator->Current();
    if (!playing) return {};
    // The name is searched only when the clip changes; the phase is read anew each time.
    if (lastPlayed.Clip != playing.Clip) {
        const std::string& state = playing.Clip->Name;
        lastPlayed = {playing.Clip, PoseOf(state), state.find("Horse") != std::string::npos};
    }
    return {lastPlayed.Pose, lastPlayed.IsRiding, playing.Phase()};
}

const SceneObject& Figure::Ground() const {
    return Mount ? Mount->Object() : Object();
}

int Figure::HeadTurn() const {
    if (!Neck) return 0;
    constexpr int Most = 4; // steps to either side
    // Angles above 180 are turns to the other side: 350 becomes -10. Whole steps within narrow
    // limits keep the number of different pictures small, at nine.
    const float turn = Neck->LocalRotation().EulerAngles().Y;
    const auto steps = std::lround((turn > 180 ? turn - 360 : turn) / FigureLook::NeckStep);
    return std::clamp(static_cast<int>(steps), -Most, Most);
}

// Bosses and other large monsters hide the player's character, who must see the ground that he stands on.
CoveredArea Figure::Cover(float size) const {
    // A monster of size 1.5 covers 42 to either side; below 1.25 it covers nothing. The air
    // beneath a floating one doesn't count.
    constexpr float Large = 1.25f, HalfBody = 28;
    if (kind == Kind::Prop) return CoverOf(prop);
    if (kind != Kind::Monster || size < Large) return {};
    return {HalfBody * size, (FigureHeight(Look) - AirOver(Look)) * size};
}

float Figure::Height(const Sight& sight) const {
    constexpr float OfThings = 40; // all of them are taken for equally high
    const float scale = sight.Scale * sight.Size;
    if (kind == Kind::Item || kind == Kind::Prop) return OfThings * sight.Scale;
    // While riding, the height depends on the mount, taken from the linked figure if there is one.
    return isRiding ? RiderHeight(Mount ? Mount->Look.Mount : Look.Mount, scale)
                    : FigureHeight(Look, scale) - AirOver(Look) * scale;
}

LayeredPicture* Figure::Prepare(const Sight& sight) {
    if (kind == Kind::Item || kind == Kind::Prop) return nullptr;
    const Moment now = Now();
    // A copy, so that the mount, the state and the hidden weapons leave no trace in `Look`.
    FigureLook look = Look;
    const bool hasMount = Mount && Mount->IsActiveAndEnabled();
    const bool isMountHidden = Mount && !hasMount; // then nobody rides, even if the animation still does
    look.IsRiding = look.IsRiding || (now.IsRiding && !isMountHidden);
    if (hasMount) {
        look.Mount = Mount->Look.Mount;
        look.Neck = Mount->HeadTurn();
    }
    look.State = State;
    // Weapon and shield vanish once the pose has passed the phase up to which it holds them, and
    // at any time on a linked mount.
    if (now.Phase > PoseRow::Of(now.Pose).HoldsWeapon || (hasMount && look.IsRiding))
        for (const auto place : {WornPlace::Weapon, WornPlace::Shield}) look.Worn[place] = WornPiece::Nothing();
    isRiding = look.IsRiding;
    // Null also when the picture can't be shown.
    return picture.Show(look, FacingOf(sight.Turn), now.Pose, now.Phase, sight.Scale * sight.Size) ? &picture : nullptr;
}

void Figure::Draw(Painter& painter, const Sight& sight) {
    constexpr float RadiusOfMark = 30;
    const float scale = sight.Scale * sight.Size, time = Clock::GameTime();
    // The mark comes first, so that it lies under the figure.
    if (Mark.A > 0) DrawMark(painter, sight.At, Mark, RadiusOfMark * scale, time);
    if (kind == Kind::Item) return DrawGroundItem(painter, name, Light, sight.At, time, scale);
    if (kind == Kind::Prop) return DrawProp(painter, prop, 0, sight.At, scale, Tint.WithAlpha(Tint.A * sight.Opacity));
    const Facing facing = FacingOf(sight.Turn);
    const bool hasFlag = isRiding && Flag && Flag->IsActiveAndEnabled();
    const auto drawFlag = [&] { DrawBanner(painter, Flag->Banner, sight.At, facing, time, scale, Tint.A); };
    // The flag is drawn once, before or after the figure, depending on which of them is nearer in
    // this direction.
    if (hasFlag && IsBannerBehind(facing)) drawFlag();
    constexpr float Least = 0.45f; // a monster that lets the player show through must still be seen well itself
    // An opacity of 0.2 is raised to 0.45 here, whereas props take it as it is.
    painter.DrawLayered(picture, sight.At, Tint.WithAlpha(Tint.A * std::max(sight.Opacity, Least)));
    if (hasFlag && !IsBannerBehind(facing)) drawFlag();
}
