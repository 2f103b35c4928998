#include "ui/maps/PartyPoint.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/Social.h"
#include "game/texts/PlayerText.h"

void ShowPartyPoint(const Ref<SceneObject>& point, const PartyMember& member, const std::optional<Vector2>& place) {
    ShowPart(point, place.has_value());
    if (!point || !place) return;
    WriteText(point->GetComponentInChildren<Text>(true), PlayerText(member.name));
    point->Rectangle()->SetAnchoredPosition(*place);
}

void NamePartyApart(const List<Ref<SceneObject>>& points) {
    constexpr Vector2 Room{4, 1.2f}; // that a name needs, in sizes of its font
    for (const Ref<SceneObject>& point : points) {
        const Ref<Text> name = IsShown(point) ? point->GetComponentInChildren<Text>(true) : nullptr;
        if (!name) continue;
        const Vector2 room = Room * (name->FontSize() * point->LocalScale().X);
        const bool isBesideOther = std::ranges::any_of(points, [&](const Ref<SceneObject>& other) {
            if (other == point || !IsShown(other)) return false;
            const Vector2 way = other->Rectangle()->AnchoredPosition() - point->Rectangle()->AnchoredPosition();
            return std::abs(way.X) < room.X && std::abs(way.Y) < room.Y;
        });
        ShowPart(name, !isBesideOther);
    }
}
