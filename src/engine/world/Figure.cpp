/*
 * Holds the look of a figure and works out its pose of the moment. Show turns a kind and a name
 * into a look, and while the component is enabled it is listed in Shown. Now follows the Animator,
 * and reads the pose from the clip's name only when the clip changes.
 */
#include "engine/world/Figure.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/draw/TextLayout.h"
#include "engine/world/AnimationTable.h"
#include "engine/world/Animator.h"
#include "engine/world/GroundLook.h"
#include "engine/world/Shown.h"

COMPONENT(Figure, Component, FIELDS(Tint, Scale, Mark, Label, LabelColor), ACTIONS())

Figure::Figure() : Component(Steps::None) {}
// Defined here because the header only declares TextLayout, and unique_ptr needs the whole type to
// delete it.
Figure::~Figure() = default;

// An unknown prop becomes a rock. A mount changes only Look.Mount, while the other kinds, items
// too, replace the whole Look, so details must be set after this call.
void Figure::Show(Kind newKind, const std::string& newName) {
    kind = newKind;
    name = newName;
    if (kind == Kind::Prop)
        prop = PropNamed(name).value_or(PropKind::Rock);
    else if (kind == Kind::Mount)
        Look.Mount = MountNamed(name);
    else
        Look = kind == Kind::Monster ? FigureLook::OfMonster(name) : FigureLook::OfPerson(name);
}

void Figure::CopiedFrom(const Component& original, const CopyMap&) {
    const auto& other = static_cast<const Figure&>(original);
    kind = other.kind;
    name = other.name;
    prop = other.prop;
    Look = other.Look;
    Banner = other.Banner;
}

const SceneObject& Figure::Ground() const {
    return Mount ? Mount->Object() : Object();
}

void Figure::Enabled() {
    Shown<Figure>::Add(this);
}
void Figure::Disabled() {
    Shown<Figure>::Remove(this);
}

namespace {
FigurePose PoseOf(std::string_view state) {
    // The first part found wins, so "RunAttack" walks. Upper and lower case matter: "run" would
    // stand.
    static const std::pair<std::string_view, FigurePose> poses[] = {
        {"Run", FigurePose::Walk},    {"Walk", FigurePose::Walk},   {"Attack", FigurePose::Attack},
        {"Atk", FigurePose::Attack},  {"Skill", FigurePose::Cast},  {"Hit", FigurePose::Hit},
        {"Die", FigurePose::Die},     {"Dead", FigurePose::Die},    {"Fish", FigurePose::Gather},
        {"Farm", FigurePose::Gather}, {"Herb", FigurePose::Gather}, {"Gather", FigurePose::Gather},
    };
    for (const auto& [part, pose] : poses)
        if (state.find(part) != state.npos) return pose;
    return FigurePose::Stand;
}
} // namespace

Figure::Moment Figure::Now() {
    if (!animator) animator = Object().GetComponentInChildren<Animator>();
    if (!animator) return {};
    // During a change of states the next one counts, so the pose switches when the change begins.
    const ClipTime& playing = animator->Next() ? animator->Next() : animator->Current();
    if (!playing) return {};
    // As `posed` shares ownership of the clip, a new clip can't get the same address and be taken
    // for the old one.
    if (posed != playing.Clip) {
        posed = playing.Clip;
        moment.Pose = PoseOf(posed->Name);
        moment.IsRiding = posed->Name.find("Horse") != std::string::npos;
    }
    moment.Phase = playing.Phase();
    return moment;
}
