// A party member on a map.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"

class SceneObject;
struct PartyMember;

// Puts the point with the member's name at that place of the map's picture, in the colours of the party. Without a
// place the point is hidden.
void ShowPartyPoint(const Ref<SceneObject>& point, const PartyMember& member, const std::optional<Vector2>& place);
// Names only those points that have no other one beside them, as the names would cover each other. The newer world map
// doesn't need this: it finds room for the names of all its marks (UICon_WorldMap_Signs.cpp).
void NamePartyApart(const List<Ref<SceneObject>>& points);
