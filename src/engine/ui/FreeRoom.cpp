/*
 * Collects the boxes of what the player reads or presses, and searches the screen for places that
 * keep off them. The constructor goes through what is in sight, and each cover on the way removes
 * the parts gathered below it or moves them to the dimmed ones. Nearest and Below avoid only the
 * parts, while Aside and IsEmpty also avoid what is dimmed. Settle combines these steps to move an
 * object to the nearest free place.
 */
#include "engine/ui/FreeRoom.h"

#include "engine/SceneObject.h"
#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "engine/ui/InSight.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"

namespace {
constexpr float Apart = 0.5f; // pixels that things keep from each other

// What something in sight is for whoever looks for room.
enum class RoomUse {
    None,
    Ground, // a whole window, or a picture behind everything
    Panel,  // a smaller ground, on which labels and buttons stand
    Taken,  // a label or a small picture: something that the player reads or presses
};
// Sorts by size. On a screen of 1920 x 1080, a picture with a sprite is Taken up to 288 pixels in
// width and height, or 384 if it is a control. Beyond that, 600 x 400 is still a Panel, but 700 x
// 400 is Ground unless it covers others.
RoomUse UseOf(const InterfaceTree::Node& node, const Rect& box) {
    // The largest of their kind, as parts of the screen's width and of its area.
    constexpr float Button = 0.2f, Picture = 0.15f, Panel = 0.12f, PanelThatCovers = 0.9f;
    const Vector2 screen = Input::ScreenSize();
    if (!HasArea(box)) return RoomUse::None;
    const auto* picture = dynamic_cast<const Image*>(node.Look);
    // Whatever isn't an image, such as a text, counts as taken at any size.
    if (!picture) return RoomUse::Taken;
    const float widest = screen.X * (node.Object->GetComponent<Control>() ? Button : Picture);
    if (!picture->SpriteName().empty() && box.Width <= widest && box.Height <= widest) return RoomUse::Taken;
    const float largest = screen.X * screen.Y * (CoversOthers(node) ? PanelThatCovers : Panel);
    return box.Width * box.Height <= largest ? RoomUse::Panel : RoomUse::Ground;
}
} // namespace

FreeRoom::FreeRoom(const SceneObject* guest) : guest(guest) {
    constexpr float Opaque = 0.95f;
    EachInSight(guest, [&](const InterfaceTree::Node& node) {
        const Rect box = BoxInSight(node);
        // This comes before the node's own box is added, or a small cover would remove itself. An
        // opacity of 0.9 only dims what is below.
        if (CoversOthers(node)) Cover(box, node.Opacity * node.Look->ShownColor().A >= Opaque);
        if (UseOf(node, box) == RoomUse::Taken) parts.push_back({box, node.Object});
    });
}

// Everything below the cover is hidden or, if the cover is transparent, dimmed.
void FreeRoom::Cover(const Rect& cover, bool hidesAll) {
    // The centre decides, so a part counts as covered even if its edges stick out.
    const auto isCovered = [&](const Rect& box) { return cover.Contains(box.Center()); };
    if (hidesAll) {
        std::erase_if(dimmed, isCovered);
    } else {
        // The boxes have to be noted before the parts are erased below.
        for (const Part& part : parts)
            if (isCovered(part.Box)) dimmed.push_back(part.Box);
    }
    std::erase_if(parts, [&](const Part& part) { return isCovered(part.Box); });
}

void FreeRoom::LeaveOutMiddle() {
    const Vector2 middle = Input::ScreenSize() * 0.5f;
    std::erase_if(parts, [&](const Part& part) {
        return part.Object && part.Box.Contains(middle) && part.Object->GetComponent<Image>() &&
               !part.Object->GetComponent<Control>();
    });
}
void FreeRoom::KeepOffPanels() {
    const Vector2 middle = Input::ScreenSize() * 0.5f;
    // Boxes over the middle are skipped, or this would bring back the pictures that LeaveOutMiddle
    // has removed.
    for (const Rect& box : BoxesOverField(guest))
        if (!box.Contains(middle)) parts.push_back({box, nullptr});
}
std::vector<Rect> FreeRoom::BoxesOverField(const SceneObject* guest) {
    std::vector<Rect> boxes;
    EachInSight(guest, [&](const InterfaceTree::Node& node) {
        const Rect box = BoxInSight(node);
        const RoomUse use = UseOf(node, box);
        if (use != RoomUse::Panel && use != RoomUse::Taken) return;
        // A label inside a panel that is already listed adds nothing. Covers don't matter here, so
        // what lies below one is listed too.
        if (std::ranges::none_of(boxes, [&](const Rect& other) { return other.Holds(box); })) boxes.push_back(box);
    });
    return boxes;
}

// For a thing of 100 x 40, a box of 120 x 50 around it is a ground, as 6000 is more than 1.4 times
// 4000; one of 110 x 45 isn't.
void FreeRoom::LeaveOutGroundsOf(const Rect& thing) {
    constexpr float Larger = 1.4f, Same = 2;
    std::vector<Vector2> grounds;
    for (const Part& part : parts) {
        const Rect& box = part.Box;
        if (box.Contains(thing.Center()) && box.Width >= thing.Width && box.Height >= thing.Height &&
            box.Width * box.Height > Larger * thing.Width * thing.Height)
            grounds.push_back({box.Width, box.Height});
    }
    // Only sizes are compared, so equal grounds elsewhere go too, such as those of its neighbours
    // in a list.
    std::erase_if(parts, [&](const Part& part) {
        return std::ranges::any_of(grounds, [&](Vector2 size) {
            return std::abs(size.X - part.Box.Width) < Same && std::abs(size.Y - part.Box.Height) < Same;
        });
    });
}

const FreeRoom::Part* FreeRoom::Under(const Rect& box) const {
    for (const Part& part : parts)
        if (part.Box.Overlaps(box)) return &part;
    return nullptr;
}

bool FreeRoom::IsEmpty(const Rect& box) const {
    return !Under(box) && std::ranges::none_of(dimmed, [&](const Rect& other) { return other.Overlaps(box); });
}

int FreeRoom::CountUnder(const Rect& box) const {
    return static_cast<int>(std::ranges::count_if(parts, [&](const Part& part) { return part.Box.Overlaps(box); }) +
                            std::ranges::count_if(dimmed, [&](const Rect& other) { return other.Overlaps(box); }));
}

// Tries a grid over the whole screen and keeps the free place with the shortest way, where 80
// pixels to the side count as 10 up or down. The box comes back unchanged if it is free already,
// but also if no place is.
Rect FreeRoom::Nearest(const Rect& box) const {
    constexpr float Level = 8; // a step to the side counts an eighth of a step up or down
    if (!Under(box)) return box;
    const Vector2 screen = Input::ScreenSize();
    // Pixels from one tried place to the next one above it; to the side it is twice as many.
    const float step = screen.Y / 120;
    Rect best = box;
    float shortest = std::numeric_limits<float>::max();
    for (float y = step; y + box.Height + step <= screen.Y; y += step)
        for (float x = step, next = 0; x + box.Width + step <= screen.X; x = next) {
            next = x + step * 2;
            const float way = std::abs(y - box.Y) + std::abs(x - box.X) / Level;
            const Rect place{x, y, box.Width, box.Height};
            if (way >= shortest) continue;
            if (const Part* part = Under(place)) {
                // All places up to there would cover the same part.
                while (next < part->Box.X + part->Box.Width) next += step * 2;
                continue;
            }
            shortest = way;
            best = place;
        }
    return best;
}

// Moves the box only sideways. The nearest free place is either its own or right beside something,
// so no others are tried. With the box at 100, 50 wide, and a part from 120 to 180, these are 100,
// 69.5 and 180.5, in this order.
std::optional<Rect> FreeRoom::Aside(const Rect& box) const {
    std::vector<float> places{box.X};
    const auto besides = [&](const Rect& other) {
        // What lies wholly above or below the box is never in its way.
        if (other.Y >= box.Y + box.Height || other.Y + other.Height <= box.Y) return;
        places.push_back(other.X - box.Width - Apart);
        places.push_back(other.X + other.Width + Apart);
    };
    for (const Part& part : parts) besides(part.Box);
    for (const Rect& other : dimmed) besides(other);
    std::ranges::sort(places, {}, [&](float x) { return std::abs(x - box.X); });
    for (const float x : places) {
        const Rect place{x, box.Y, box.Width, box.Height};
        if (x >= 0 && x + box.Width <= Input::ScreenSize().X && IsEmpty(place)) return place;
    }
    return {};
}

std::optional<Rect> FreeRoom::Below(const Rect& box) const {
    const Part* widest = nullptr;
    for (const Part& part : parts)
        if (part.Box.Overlaps(box) && (!widest || part.Box.Width > widest->Box.Width)) widest = &part;
    if (!widest) return box;
    Rect place{widest->Box.Center().X - box.Width / 2, box.Y, box.Width, box.Height};
    // Ends, since each part found overlaps the place and the next place lies wholly below that
    // part. Under a part at 300, a box 40 high goes to 259.5.
    for (const Part* above = widest; above; above = Under(place)) // moves further down each time
        place.Y = above->Box.Y - box.Height - Apart;
    const bool isOnScreen = place.X >= 0 && place.Y >= 0 && place.X + place.Width <= Input::ScreenSize().X;
    return isOnScreen ? std::optional(place) : std::nullopt;
}

void FreeRoom::Settle(SceneObject& guest, const std::optional<Rect>& somebody) {
    const Rect now = guest.Rectangle()->ScreenBox();
    FreeRoom room(&guest);
    room.LeaveOutMiddle();
    room.KeepOffPanels();
    if (somebody) room.KeepOff(*somebody);
    const Rect free = room.Nearest(now);
    const Vector3 place = guest.Position();
    // Adds the difference between the boxes, since the position needn't be the box's corner.
    if (free != now) guest.SetPosition({place.X + free.X - now.X, place.Y + free.Y - now.Y, 0});
}
