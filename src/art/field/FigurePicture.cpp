#include "art/field/FigurePicture.h"

#include "art/field/ArtKeys.h"
#include "art/field/FigureArt_Parts.h"

bool FigurePicture::Show(const FigureLook& newLook, Facing newFacing, FigurePose newPose, float phase, float newScale) {
    const int at = FigureMoment::StepAt(newPose, phase);
    const uint64_t key =
        KeyOfAll(KeyOf(newLook), newFacing, FigureMoment::NumberOf(newPose, at), std::bit_cast<uint32_t>(newScale));
    if (!Want(key)) return false;
    whole = key;
    look = newLook;
    facing = newFacing;
    pose = newPose;
    step = at;
    scale = newScale;
    return true;
}

static Rect AreaOfShadow(const FigureLook& look) {
    const Vector2 reach = ShadowOf(look) + Vector2(1, 1);
    return {-reach.X, -reach.Y, reach.X * 2, reach.Y * 2};
}
// A part that looks the same in all steps is drawn for somebody who stands upright.
static constexpr FigureMoment upright{FigurePose::Stand, 0};
// It is then moved as far as its joint: from `standing` to `joint`, with a body that leans so far.
static Vector2 MoveOf(const Puppet::Place& standing, const Puppet::Place& joint, float lean, float degrees) {
    Puppet leaning(degrees);
    leaning.Lean(lean);
    const Puppet::Seen from = Puppet(degrees).See(standing), to = leaning.See(joint);
    return {to.X - from.X, to.Y - from.Y};
}

void FigurePicture::Plan(std::vector<Layer>& layers) {
    drawn.clear();
    if (!IsInParts(look)) {
        const Rect area = FigureArea(look, pose);
        drawn.push_back({Drawn::Whole, area});
        return layers.push_back({.Key = whole, .Size = static_cast<size_t>(area.Width * area.Height * scale * scale)});
    }
    const FigureMoment now = FigureMoment::OfStep(pose, step);
    const float degrees = DegreesOf(facing, look, now);
    const Posture posture = Posture::Of(look, now);
    const Puppet::Seen seat = SeatSeen(look, degrees);
    const int x = static_cast<int>(std::lround(seat.X * scale)), y = static_cast<int>(std::lround(seat.Y * scale));
    // People with the same key for a layer share its drawing: shadows whatever way they look, still parts if they look
    // the same way, all else only in the same step. So each of these keys contains the one before it.
    const uint64_t scaleKey = std::bit_cast<uint32_t>(scale),
                   sideKey = KeyWith(scaleKey, static_cast<uint64_t>(facing) + 1),
                   stepKey = KeyWith(sideKey, FigureMoment::NumberOf(pose, step) + 1);

    const bool falls = pose == FigurePose::Die; // then the shadow changes with each step
    drawn.push_back({Drawn::Shadow, falls ? FigureArea(look, pose) : AreaOfShadow(look)});
    layers.push_back({KeyWith(falls ? stepKey : scaleKey, KeyOfShadow(look))});
    const Posture standing = Posture::Of(look, upright);
    for (PersonPart part : PartsInOrder(look, posture, degrees)) {
        const auto joint = JointOf(look, pose, posture, part);
        const uint64_t lookKey =
            KeyOfAll(KeyOfPart(part, look, joint ? standing : posture), part, look.State, look.IsRiding);
        drawn.push_back({Drawn::OnePart, {}, part, joint.has_value()});
        if (joint) {
            const Vector2 move = MoveOf(*JointOf(look, pose, standing, part), *joint, posture.Lean, degrees);
            layers.push_back({KeyWith(sideKey, lookKey), x + static_cast<int>(std::lround(move.X * scale)),
                              y + static_cast<int>(std::lround(move.Y * scale))});
        } else if (IsOfMount(part)) {
            layers.push_back({KeyWith(stepKey, lookKey)});
        } else { // the part is drawn for each step
            layers.push_back({KeyWith(stepKey, lookKey), x, y});
        }
    }
}

std::function<PixelsRef()> FigurePicture::Drawing(size_t layer) const {
    FigureMoment moment = FigureMoment::OfStep(pose, step);
    const float degrees = DegreesOf(facing, look, moment);
    const auto pixels = [scale = scale](const Rect& area, const std::function<void(ArtPen&)>& draw) {
        return DrawnPixels({area.X * scale, area.Y * scale, area.Width * scale, area.Height * scale}, [&](ArtPen& pen) {
            pen.Scale(scale, scale);
            draw(pen);
        });
    };
    const Drawn& one = drawn[layer];
    if (one.Is != Drawn::OnePart)
        return [=, look = look, area = one.Area, isWhole = one.Is == Drawn::Whole] {
            return pixels(area, [&](ArtPen& pen) {
                DrawShadowOf(pen, look, moment, degrees);
                if (isWhole) DrawFigure(pen, look, moment, degrees);
            });
        };
    if (one.IsStill) moment = upright;
    return [=, look = look, part = one.Part] {
        const Puppet puppet = PartOf(look, moment, part, degrees);
        return pixels(puppet.Extent(), [&](ArtPen& pen) { puppet.Draw(pen); });
    };
}
