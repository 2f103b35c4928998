/*
 * Carries out what the marks in map templates ask for: it switches and places the colliders that
 * block tiles, and gives things a random size and turn.
 */
#include "map/TemplateMarks.h"

#include "engine/ClassInfo.h"
#include "engine/Random.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/world/Collider.h"

COMPONENT(ObjectTileCheck, Component, FIELDS(_Collider, _Correction), ACTIONS())
COMPONENT(ToolObjectRandomTuning, Component, FIELDS(_RandomScale, _RandomRotationY), ACTIONS())
COMPONENT(NPCRegenContainer, Component, FIELDS(NPC, NPCDirection, NPC_CreateGroup), ACTIONS())

static constexpr std::string_view LayerOfThings = "MapObject";

uint32_t ObjectTileCheck::LAYERMASK_MAP_OBJECT() {
    // A mask is for choosing layers in a query, while an object's Layer takes the index, as in
    // Created.
    return Layers::Mask({LayerOfThings});
}
void ObjectTileCheck::Created() {
    if (!_Collider) return;
    _Collider->SetEnabled(false);
    _Collider->Object().Layer = Layers::Index(LayerOfThings);
}
void ObjectTileCheck::SetColliderActive(bool IsActive) {
    if (_Collider) _Collider->SetEnabled(IsActive);
}
void ObjectTileCheck::Correction(const Vector3& point) {
    constexpr float Sunk = 0.03f; // so that no gap is seen below it
    // Without _Correction the thing stays where the map maker put it.
    if (_Correction) Object().SetPosition(point - Vector3(0, Sunk, 0));
}

void ToolObjectRandomTuning::SetRandomTuning() {
    // With 0.2 the scale lies between 0.8 and 1.2, the same for all three axes. It replaces the
    // old scale, so repeated calls don't add up.
    const float scale = _RandomScale > 0 ? Random::Range(1 - _RandomScale, 1 + _RandomScale) : 1;
    Object().SetLocalScale(Vector3::One * scale);
    // This replaces the whole local rotation, so a tilt about x or z is lost.
    if (_RandomRotationY) Object().SetLocalRotation(Quaternion::Euler(0, Random::Range(0.f, 360.f), 0));
}

EnumMembers MembersOf(NPCDirection) {
    using enum NPCDirection;
    static constexpr EnumMember names[] = {{N, "N"},   {NW, "NW"}, {W, "W"},   {SW, "SW"},        {S, "S"},
                                           {SE, "SE"}, {E, "E"},   {NE, "NE"}, {Random, "Random"}};
    return names;
}
