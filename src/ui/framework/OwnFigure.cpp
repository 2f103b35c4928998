#include "ui/framework/OwnFigure.h"

#include "engine/ui/Canvas.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

std::optional<Rect> OwnFigureBox() {
    // In the field's units: half its width on foot and on a horse, and how high its name stands above the head.
    constexpr float OnFoot = 0.65f, Mounted = 1.3f, Name = 1.1f;
    const Ref<PC> own = OwnCharacter();
    if (!own || !own->topPos || !own->bottomPos) return {};
    const auto head = Canvas::PlaceInWorld(own->topPos->Position()),
               feet = Canvas::PlaceInWorld(own->bottomPos->Position());
    if (!head || !feet) return {};
    const float unit = feet->PixelsPerUnit, half = (own->IsHorse() ? Mounted : OnFoot) * unit;
    return Rect{feet->Point.X - half, feet->Point.Y, 2 * half, head->Point.Y + Name * unit - feet->Point.Y};
}
