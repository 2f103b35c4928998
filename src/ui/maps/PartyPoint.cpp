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
