// What every map shows of a party member.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class SceneObject;
struct PartyMember;

// The point stands at that place of the map's picture, with the member's name. Without a place it goes.
void ShowPartyPoint(const Ref<SceneObject>& point, const PartyMember& member, const std::optional<Vector2>& place);
