#include "art/field/FigurePicture.h"

#include "art/field/FigureArt_Parts.h"

namespace {
uint64_t Mix(uint64_t key, uint64_t value) {
    key = (key ^ value) * 0x9E3779B97F4A7C15u;
    return key ^ key >> 29;
}
// Combines the values to a number that is different for each combination.
template <typename... Values>
uint64_t Together(Values... values) {
    uint64_t key = 1;
    for (const uint64_t value : {static_cast<uint64_t>(values)...}) key = Mix(key, value);
    return key;
}

// A number for the look of a part in any pose. It must contain everything that the part's builder in
// FigureArt_People.cpp uses.
uint64_t LookOf(PersonPart part, const FigureLook& look) {
    const auto worn = [&](WornPlace place) { return look.Worn[place].Number(); };
    const auto isUsual = [&](WornPlace place) { return look.Worn[place].Is == WornPiece::Shape::Usual; };
    // The skin and the hair follow from these.
    const uint64_t face = Together(look.IsWoman, look.Variant, look.Trade, look.Form, look.IsLifeless),
                   person = Together(face, look.Job);
    switch (part) {
    case PersonPart::Legs: return worn(WornPlace::Bottom);
    case PersonPart::Shoes: return worn(WornPlace::Shoes);
    case PersonPart::Body: {
        // A robe over a skirt ends above it.
        const bool hasSkirt = look.Worn[WornPlace::Bottom].Is == WornPiece::Shape::Skirt;
        const uint64_t coat = isUsual(WornPlace::Top) ? RgbOf(look.Trim) : Together(worn(WornPlace::Top), hasSkirt);
        return Together(coat, RgbOf(look.Robe), look.IsWoman, HandsOnReins(look));
    }
    case PersonPart::RightHand:
    case PersonPart::LeftHand: {
        const bool hasGloves = look.Worn[WornPlace::Gloves].Is == WornPiece::Shape::Gloves;
        return Together(hasGloves ? worn(WornPlace::Gloves) : face, HandsOnReins(look));
    }
    case PersonPart::Shoulders: return worn(WornPlace::Shoulders);
    case PersonPart::Head: return face;
    case PersonPart::Hair: // a hat hides some of the hair, and the hat of each class hides another part of it
        return Together(isUsual(WornPlace::Cap) ? person : face, look.Worn[WornPlace::Cap].IsThere());
    case PersonPart::Cap: return isUsual(WornPlace::Cap) ? Together(person, RgbOf(look.Trim)) : worn(WornPlace::Cap);
    case PersonPart::Weapon: return Together(look.Job, WeaponOf(look).Number()); // each class holds it in its own way
    case PersonPart::Shield: return Together(worn(WornPlace::Shield), IsShieldOnBack(look));
    default: return Together(look.Mount, look.Neck);
    }
}
} // namespace

// The number of a step among those of all poses. Each pose has up to 8.
static uint64_t NumberOf(FigurePose pose, int step) {
    return static_cast<uint64_t>(pose) * 8 + static_cast<uint64_t>(step);
}

bool FigurePicture::Show(const FigureLook& newLook, Facing newFacing, FigurePose newPose, float phase, float newScale) {
    const int at = FigureMoment::StepAt(newPose, phase);
    uint64_t key = Mix(KeyOf(newLook), static_cast<uint64_t>(newFacing) * 64 + NumberOf(newPose, at));
    key = Mix(key, std::bit_cast<uint32_t>(newScale));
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
    if (look.Monster != MonsterKind::None || look.Worn.IsUsual()) {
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
                   sideKey = Mix(scaleKey, static_cast<uint64_t>(facing) + 1),
                   stepKey = Mix(sideKey, NumberOf(pose, step) + 1);

    const Posture still = Posture::Of(look, {FigurePose::Stand, 0});
    const Puppet upright(degrees);
    Puppet leaning(degrees);
    leaning.Lean(posture.Lean);

    // The first layer is the shadow.
    layers.push_back({Mix(pose == FigurePose::Die ? stepKey : scaleKey, look.IsRiding)});
    for (PersonPart part : PartsInOrder(look, posture, degrees)) {
        const uint64_t lookKey = Mix(LookOf(part, look), static_cast<uint64_t>(part) << 2 |
                                                             uint64_t(look.IsOfStone) << 1 | uint64_t(look.IsRiding));
        const auto joint = JointOf(look, pose, posture, part);
        parts.push_back({part, joint.has_value()});
        if (joint) {
            const Puppet::Seen at = leaning.See(*joint), usual = upright.See(*JointOf(look, pose, still, part));
            layers.push_back({Mix(sideKey, lookKey), x + static_cast<int>(std::lround((at.X - usual.X) * scale)),
                              y + static_cast<int>(std::lround((at.Y - usual.Y) * scale))});
        } else if (IsOfMount(part)) {
            layers.push_back({Mix(stepKey, lookKey)});
        } else { // the part is drawn for each step
            uint64_t key = Mix(stepKey, lookKey);
            // The arms move differently with each class and weapon, so the hands are a part of the key.
            if (part == PersonPart::Body || part == PersonPart::Weapon)
                for (const Puppet::Place& hand : {posture.Right, posture.Left})
                    for (const float at : {hand.X, hand.Y, hand.Z}) key = Mix(key, std::bit_cast<uint32_t>(at));
            layers.push_back({key, x, y});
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
        const float width = look.IsRiding ? 43.f : 27.f;
        const Rect below{-width, -width / 2, width * 2, width};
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
