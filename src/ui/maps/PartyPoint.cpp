/*
 * Places the points of party members on a map's picture and decides which of them carry a name.
 * ShowPartyPoint handles one point at a time; NamePartyApart then compares the positions of the
 * whole list, so it has to run after the points have been placed.
 */
#include "ui/maps/PartyPoint.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/Social.h"
#include "game/texts/PlayerText.h"

static const Color OfMembers = Color::Bytes(111, 211, 255), OfTheirNames = Color::Bytes(205, 239, 255); // blue

void ShowPartyPoint(const Ref<SceneObject>& point, const PartyMember& member, const std::optional<Vector2>& place) {
    ShowPart(point, place.has_value());
    if (!point || !place) return;
    point->Rectangle()->SetAnchoredPosition(*place);
    point->GetComponent<Image>()->SetColor(OfMembers);
    const Ref<Text> name = point->GetComponentInChildren<Text>(true);
    if (!name) return; // some maps name nobody
    name->SetText(PlayerText(member.name));
    name->SetColor(OfTheirNames);
}

void NamePartyApart(const List<Ref<SceneObject>>& points) {
    constexpr Vector2 Room{4, 1.2f}; // that a name needs, in sizes of its font
    for (const Ref<SceneObject>& point : points) {
        const Ref<Text> name = IsShown(point) ? point->GetComponentInChildren<Text>(true) : nullptr;
        if (!name) continue;
        // The room grows with the font and the point: size 10 at scale 1 gives 40 by 12. A shown
        // neighbour 30 across and 5 up then hides the name, while one 30 across and 20 up doesn't,
        // as both distances must be smaller.
        const Vector2 room = Room * (name->FontSize() * point->LocalScale().X);
        const bool isBesideOther = std::ranges::any_of(points, [&](const Ref<SceneObject>& other) {
            if (other == point || !IsShown(other)) return false;
            const Vector2 way = other->Rectangle()->AnchoredPosition() - point->Rectangle()->AnchoredPosition();
            return std::abs(way.X) < room.X && std::abs(way.Y) < room.Y;
        });
        ShowPart(name, !isBesideOther);
    }
}
