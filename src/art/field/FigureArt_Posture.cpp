// How people stand, walk, fight and work.
#include "art/field/FigureArt_Parts.h"

#include <numbers>

namespace {
using Place = Puppet::Place;
using Shape = WornPiece::Shape;
using enum WornPiece::Making;
} // namespace

WornPiece WeaponOf(const FigureLook& look) {
    const WornPiece& worn = look.Worn[WornPlace::Weapon];
    if (worn.Is != Shape::Usual) return worn;
    if (look.IsLifeless) return WornPiece::Nothing();
    const bool isMonster = look.Monster != MonsterKind::None;
    switch (look.Job) {
    case FigureJob::Sword: return {.Is = Shape::Sword, .Make = Better};
    case FigureJob::Bow: return {.Is = Shape::Bow, .Make = Better};
    case FigureJob::Fan: return {.Is = Shape::Fan};
    case FigureJob::Staff:
        return isMonster ? WornPiece{.Is = Shape::Spear} : WornPiece{.Is = Shape::Staff, .Make = Better};
    case FigureJob::Needles: return {.Is = Shape::Needles, .Make = Better};
    case FigureJob::Claws: return {.Is = Shape::Claws, .Make = Better};
    case FigureJob::Gun: return {.Is = Shape::Gun, .Make = Better};
    case FigureJob::Club: return {.Is = Shape::Club};
    default: return WornPiece::Nothing();
    }
}

// How many hands of a rider at rest hold the reins. The others hold weapons.
static int HandsOnReins(const FigureLook& look) {
    if (!look.IsRiding || WeaponOf(look).Is == Shape::Bow) return 0;
    return look.Worn[WornPlace::Weapon].IsThere() ? 1 : 2;
}

// `string`: how far in front of him his right hand holds the string.
static void DrawBow(Posture& posture, float string) {
    posture.DrawsBow = true;
    posture.Left = {25, 47, -1}; // so far out that the body doesn't hide it from behind
    posture.Right = {string, 47, 2};
}

// A blow: the weapon is raised, comes down and returns. `t` runs from 0 to 1. It goes by the class, so that a transform
// and somebody without a weapon fight as they are used to.
static void Strike(Posture& posture, const FigureLook& look, float t) {
    Place &right = posture.Right, &left = posture.Left, &along = posture.Along;
    // The moments at which the weapon is highest, passes its place at rest, and hits.
    constexpr float Highest = 0.35f, Passes = 0.45f, Hits = 0.55f;
    const float raise = t < Highest ? t / Highest : std::max(0.f, (Passes - t) / (Passes - Highest)),
                hit = t < Hits ? std::max(0.f, (t - Passes) / (Hits - Passes)) : (1 - t) / (1 - Hits);
    switch (look.Job) {
    case FigureJob::Bow: DrawBow(posture, 10 - raise * 12); break;
    case FigureJob::Gun:
        right = {12 - hit * 4, 45, 5};
        left = {22 - hit * 4, 45, 1};
        along = {1, 0.05f * hit, 0};
        break;
    case FigureJob::Staff:
        right = {8 + hit * 14 - raise * 6, 38, 10};
        left = {16 + hit * 12, 40, 2};
        along = {1, 0.1f, -0.15f};
        break;
    default:
        right = Place(5, 30, 15) + Place(-9, 34, 0) * raise + Place(17, 10, -8) * hit;
        along = Place(0.25f, 0.95f, 0.1f) + Place(-0.8f, -0.1f, 0.1f) * raise + Place(0.75f, -1.1f, -0.35f) * hit;
        if (look.Job == FigureJob::Claws) left = Place(5, 30, -15) + Place(14, 12, 6) * raise;
    }
    if (WeaponOf(look).Is == Shape::Hammer) { // the blow comes down in front of him
        right = Place(17, 44, 8) + Place(-4, 10, 2) * raise + Place(5, -4.5f, -2) * hit;
        along = Place(0.8f, 0.6f, 0) + Place(-0.5f, 0.35f, 0) * raise + Place(0.2f, -0.5f, 0) * hit;
    }
    posture.Stride = -0.5f * hit - 0.3f;
    posture.Lean = -hit * 9 + raise * 5;
}

static void Cast(Posture& posture, const FigureLook& look, float swing) {
    posture.Casts = true;
    switch (WeaponOf(look).Is) {
    case Shape::Bow: DrawBow(posture, 7 + swing * 3); break;
    case Shape::Fan: // held beside the shoulder
        posture.Left = {15, 36 - swing * 3, -13};
        posture.Right = {5, 40 + swing * 2, 21};
        break;
    default: // so that the weapon doesn't cover the face
        posture.Left = {15, 36 - swing * 3, -13};
        posture.Right = {12, 33 + swing * 3, 16};
    }
}

static void Walk(Posture& posture, const FigureMoment& moment) {
    posture.Stride = moment.Swing();
    posture.Bob = std::abs(moment.Swing(0.25f)) * 2;
    posture.Right = Place(5 - posture.Stride * 9, 31, 14);
    posture.Left = Place(4 + posture.Stride * 9, 31, -14);
    for (size_t i = 0; i < 2; ++i) posture.Lift[i] = std::max(0.f, -moment.Swing(i == 0 ? 0.25f : 0.75f)) * 4;
}

// The arms fall to both sides, and the weapon points away from the face.
static void Fall(Posture& posture, float t) {
    const float fallen = std::min(t * 1.6f, 1.f);
    posture.Lean = fallen * 84;
    posture.Right += (Place(-4, 28, 20) - posture.Right) * fallen;
    posture.Left += (Place(-4, 28, -20) - posture.Left) * fallen;
    posture.Along += (Place(-0.1f, 0.75f, 0.65f) - posture.Along) * fallen;
}

// Both hands hold the rod. With a ladle in place of it he stirs.
static void Fish(Posture& posture, const FigureLook& look, const FigureMoment& moment, float breath) {
    posture.Bob = breath;
    posture.Right = {15, 33 + breath, 4};
    posture.Left = {12, 31 + breath, -4};
    if (WeaponOf(look).Is != Shape::Ladle) return;
    posture.Right = {20 + moment.Swing() * 4, 46 + moment.Swing(0.25f), 8};
    posture.Along = {0.9f, -0.28f, 0};
}

Posture Posture::Of(const FigureLook& look, const FigureMoment& moment) {
    Posture posture;
    Place &right = posture.Right, &left = posture.Left, &along = posture.Along;
    const float t = moment.Phase, breath = moment.Swing() * 0.7f;
    if (look.Job == FigureJob::Gun) along = {0.25f, 0.94f, 0.26f};
    // The rings at the end of a staff must not cover the face.
    if (look.Job == FigureJob::Staff) along = {0.1f, 0.92f, 0.38f};
    switch (moment.Pose) {
    case FigurePose::Walk: Walk(posture, moment); break;
    case FigurePose::Attack: Strike(posture, look, t); break;
    case FigurePose::Cast: Cast(posture, look, moment.Swing()); break;
    case FigurePose::Hit:
        posture.Lean = 16 * std::sin(t * std::numbers::pi_v<float>);
        right = {9, 44, 14};
        left = {9, 44, -14};
        break;
    case FigurePose::Die: Fall(posture, t); break;
    case FigurePose::Gather:
        posture.Lean = -24;
        right = {16, 24 + moment.Swing() * 7, 6};
        left = {15, 22, -6};
        along = {0.7f, 0.6f, 0};
        break;
    case FigurePose::Fish: Fish(posture, look, moment, breath); break;
    default:
        posture.Bob = breath;
        right.Y += breath * 0.6f;
        left.Y += breath * 0.6f;
    }
    if (moment.Pose == FigurePose::Stand || moment.Pose == FigurePose::Walk) {
        const int onReins = HandsOnReins(look);
        if (onReins > 0) left = ReinsHand;
        if (onReins > 1) right = ReinsHand + Place(-1, 2, 6);
    }
    along = along.Normalized();
    return posture;
}
