#include "art/field/FigurePicture.h"

#include "art/field/ArtKeys.h"
#include "art/field/FigureArt_Parts.h"

bool FigurePicture::Show(const FigureLook& newLook, Facing newFacing, FigurePose newPose, float phase, float newScale) {
    const int at = FigureMoment::StepAt(newPose, phase);
    const uint64_t key = KeyOfAll(KeyOf(newLook), newFacing, newPose, at, newScale);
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
namespace {
// How a layer is drawn, and the key of all who have it drawn like that.
struct Way {
    Way(const FigureLook& look, Facing facing, const FigureMoment& moment, uint64_t key)
        : Moment(moment), Degrees(DegreesOf(facing, look, moment)), Body(Posture::Of(look, moment)), Key(key) {}
    FigureMoment Moment;
    float Degrees;
    Posture Body;
    uint64_t Key;
};
// How far a part moves that is drawn for somebody who stands upright, from the joint there to the one that it has now.
Vector2 MoveOf(const Puppet::Place& standing, const Puppet::Place& joint, const Way& now) {
    Puppet leaning(now.Degrees);
    leaning.Lean(now.Body.Lean);
    const Puppet::Seen from = Puppet(now.Degrees).See(standing), to = leaning.See(joint);
    return {to.X - from.X, to.Y - from.Y};
}
} // namespace

void FigurePicture::Plan(std::vector<Layer>& layers) {
    drawn.clear();
    const FigureMoment moment = FigureMoment::OfStep(pose, step);
    if (!IsInParts(look)) {
        const Rect area = FigureArea(look, pose);
        drawn.push_back({Drawn::Whole, moment.Pose, moment.Phase, DegreesOf(facing, look, moment), area});
        return layers.push_back({.Key = whole, .Size = static_cast<size_t>(area.Width * area.Height * scale * scale)});
    }
    // People with the same key for a layer share its drawing: shadows whatever way they look, still parts if they look
    // the same way, all else only in the same step. So each of these keys contains the one before it.
    const uint64_t scaleKey = KeyOfAll(scale), sideKey = KeyWith(scaleKey, facing),
                   stepKey = KeyWith(sideKey, KeyOfAll(pose, step));
    const Way now(look, facing, moment, stepKey), upright(look, facing, {FigurePose::Stand, 0}, sideKey);
    const auto add = [&](const Way& way, Drawn::Kind is, const Rect& area, PersonPart part = {}) {
        drawn.push_back({is, way.Moment.Pose, way.Moment.Phase, way.Degrees, area, part});
    };

    if (pose == FigurePose::Die) { // the shadow changes with each step
        add(now, Drawn::Shadow, FigureArea(look, pose));
        layers.push_back({KeyWith(now.Key, KeyOfShadow(look))});
    } else {
        add(upright, Drawn::Shadow, AreaOfShadow(look));
        layers.push_back({KeyWith(scaleKey, KeyOfShadow(look))});
    }
    const Puppet::Seen seat = SeatSeen(look, now.Degrees);
    const int x = static_cast<int>(std::lround(seat.X * scale)), y = static_cast<int>(std::lround(seat.Y * scale));
    for (PersonPart part : PartsInOrder(look, now.Body, now.Degrees)) {
        // With a joint, the part looks the same in all steps, and only moves.
        const auto joint = JointOf(look, pose, now.Body, part);
        const Way& way = joint ? upright : now;
        add(way, Drawn::OnePart, {}, part);
        Layer& layer = layers.emplace_back(
            Layer{KeyWith(way.Key, KeyOfAll(KeyOfPart(part, look, way.Body), part, look.State, look.IsRiding))});
        if (IsOfMount(part)) continue;
        const Vector2 move = joint ? MoveOf(*JointOf(look, pose, upright.Body, part), *joint, now) : Vector2();
        layer.X = x + static_cast<int>(std::lround(move.X * scale));
        layer.Y = y + static_cast<int>(std::lround(move.Y * scale));
    }
}

std::function<PixelsRef()> FigurePicture::Drawing(size_t layer) const {
    return [one = drawn[layer], look = look, scale = scale] {
        const FigureMoment moment{one.Pose, one.Phase};
        const auto pixels = [scale](const Rect& area, const std::function<void(ArtPen&)>& draw) {
            return DrawnPixels({area.X * scale, area.Y * scale, area.Width * scale, area.Height * scale},
                               [&](ArtPen& pen) {
                                   pen.Scale(scale, scale);
                                   draw(pen);
                               });
        };
        if (one.Is == Drawn::OnePart) {
            const Puppet puppet = PartOf(look, moment, one.Part, one.Degrees);
            return pixels(puppet.Extent(), [&](ArtPen& pen) { puppet.Draw(pen); });
        }
        return pixels(one.Area, [&](ArtPen& pen) {
            DrawShadowOf(pen, look, moment, one.Degrees);
            if (one.Is == Drawn::Whole) DrawFigure(pen, look, moment, one.Degrees);
        });
    };
}
