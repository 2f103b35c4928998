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

void FigurePicture::Plan(std::vector<Layer>& layers) {
    parts.clear();
    if (!IsInParts(look)) {
        const Rect area = FigureArea(look, pose);
        return layers.push_back({.Key = whole, .Size = static_cast<size_t>(area.Width * area.Height * scale * scale)});
    }
    const FigureMoment now = FigureMoment::OfStep(pose, step);
    const float degrees = DegreesOf(facing, look, now);
    const Posture posture = Posture::Of(look, now);
    const Puppet::Seen seat = SeatSeen(look, degrees);
    const int x = static_cast<int>(std::lround(seat.X * scale)), y = static_cast<int>(std::lround(seat.Y * scale));
    // Each of these keys contains the one before it.
    const uint64_t scaleKey = std::bit_cast<uint32_t>(scale),
                   sideKey = KeyWith(scaleKey, static_cast<uint64_t>(facing) + 1),
                   stepKey = KeyWith(sideKey, FigureMoment::NumberOf(pose, step) + 1);

    const Posture still = Posture::Of(look, {FigurePose::Stand, 0});
    const Puppet upright(degrees);
    Puppet leaning(degrees);
    leaning.Lean(posture.Lean);

    // The first layer is the shadow.
    layers.push_back({KeyWith(pose == FigurePose::Die ? stepKey : scaleKey, look.IsRiding)});
    for (PersonPart part : PartsInOrder(look, posture, degrees)) {
        const auto joint = JointOf(look, pose, posture, part);
        const uint64_t lookKey =
            KeyWith(KeyOfPart(part, look, joint ? still : posture),
                    static_cast<uint64_t>(part) << 2 | uint64_t(look.IsOfStone) << 1 | uint64_t(look.IsRiding));
        parts.push_back({part, joint.has_value()});
        if (joint) {
            const Puppet::Seen at = leaning.See(*joint), usual = upright.See(*JointOf(look, pose, still, part));
            layers.push_back({KeyWith(sideKey, lookKey), x + static_cast<int>(std::lround((at.X - usual.X) * scale)),
                              y + static_cast<int>(std::lround((at.Y - usual.Y) * scale))});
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
    if (layer == 0) {
        const Vector2 shadow = ShadowOf(look) + Vector2(1, 1);
        const Rect below{-shadow.X, -shadow.Y, shadow.X * 2, shadow.Y * 2};
        const bool isWhole = parts.empty();
        const Rect area = isWhole || pose == FigurePose::Die ? FigureArea(look, pose) : below;
        return [=, look = look] {
            return pixels(area, [&](ArtPen& pen) {
                DrawShadowOf(pen, look, moment, degrees);
                if (isWhole) DrawFigure(pen, look, moment, degrees);
            });
        };
    }
    const ShownPart& shown = parts[layer - 1];
    if (shown.IsStill) moment = {FigurePose::Stand, 0};
    return [=, look = look, part = shown.Part] {
        const Puppet puppet = PartOf(look, moment, part, degrees);
        return pixels(puppet.Extent(), [&](ArtPen& pen) { puppet.Draw(pen); });
    };
}
