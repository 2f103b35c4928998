/*
 * Builds the points, sockets and colliders that a layout has left out of a character, item or pet.
 * Point and Part do nothing for a member that is already set, so Fill can run on a partly complete
 * object. The makers registered at the end connect Fill to the templates by component type.
 */
#include "world/FieldBody.h"

#include "engine/Audio.h"
#include "engine/template/Templates.h"
#include "engine/world/Collider.h"
#include "map/SimpleShaker.h"
#include "world/FieldItem.h"
#include "world/NPC.h"
#include "world/Pet.h"
#include "world/Sockets.h"

namespace {
// The place is relative to the parent and applies only to a new point; one that exists stays where
// it is.
void Point(Ref<SceneObject>& point, const char* name, SceneObject& parent, const Vector3& place = {}) {
    if (point) return;
    point = SceneObject::Create(name, &parent);
    point->SetLocalPosition(place);
}

template <typename T>
void Part(Ref<T>& part, const char* name, SceneObject& parent) {
    if (part) return;
    part = SceneObject::Create(name, &parent)->AddComponent<T>();
}
} // namespace

void FieldBody::Fill(Character& character) {
    SceneObject& root = character.Object();
    NPC* npc = dynamic_cast<NPC*>(&character);
    // The model is a child of the body, so that it follows when a hit pushes the body or its size changes.
    if (npc) Point(npc->Body_Offset, "BodyOffset", root);
    // Needs the Body_Offset made just before: for an NPC the body hangs below it, for others
    // directly below the root.
    Point(character.Body, "BodyObject", npc ? *npc->Body_Offset : root);
    if (!character.shaker) character.shaker = character.Body->AddComponent<SimpleShaker>();
    character.shaker->myChar = &character;
    Point(character.bodyTr, "Body", root);
    Point(character.bodyTr2, "Body2", root);
    // On a mount these points rise together with the body.
    Point(character.topPos, "Top", *character.bodyTr2, {0, 2, 0});
    Point(character.centerPos, "Center", *character.bodyTr2, {0, 1, 0});
    Point(character.attackPos, "AttackPoint", *character.bodyTr2, {0, 1, 0.8f});
    // Hangs from the root and not from bodyTr2, so it stays down when the points above rise.
    Point(character.bottomPos, "Bottom", root);
    Part(character._ModelSocket, "ModelSocket", *character.Body);
    Part(character._HorseModelSocket, "HorseModelSocket", root);
    Part(character._FlagModelSocket, "FlagModelSocket", root);
    Part(character._AudioSource, "Steps", root);
    // A collider that exists keeps its own centre; the value here applies only to a new one.
    if (!character._CapsuleCollider) {
        character._CapsuleCollider = root.AddComponent<CapsuleCollider>();
        character._CapsuleCollider->Center = {0, 1, 0};
    }
    Point(character.EffParents, "Effects", root);
}

void FieldBody::Fill(FieldItem& item) {
    Point(item._bodyTr, "Body", item.Object());
    Part(item._ModelSocket, "ModelSocket", *item._bodyTr);
    if (item._CapsuleCollider) return;
    item._CapsuleCollider = item.Object().AddComponent<CapsuleCollider>();
    item._CapsuleCollider->Center = {0, 0.4f, 0};
    item._CapsuleCollider->Height = 0.8f;
}

void FieldBody::Fill(Pet& pet) {
    Point(pet.BodyGO, "Body", pet.Object());
    Point(pet._objSoul, "Soul", pet.Object());
    Point(pet.centerPos, "Center", pet.Object(), {0, 0.5f, 0});
    Part(pet._ModelSocket, "ModelSocket", *pet.BodyGO);
}

// The initializer runs once at program start and registers the makers, so no other code has to
// call it; the value itself carries no information.
static const bool isKnown = [] {
    // The cast is unchecked and relies on the maker being called only for the type it is
    // registered with.
    Templates::SetMaker(typeid(FieldItem), [](TemplateBuilder&, Component& made, const LayoutEntry&) {
        FieldBody::Fill(static_cast<FieldItem&>(made));
    });
    Templates::SetMaker(typeid(Pet), [](TemplateBuilder&, Component& made, const LayoutEntry&) {
        FieldBody::Fill(static_cast<Pet&>(made));
    });
    Templates::SetMaker(typeid(Character), [](TemplateBuilder&, Component& made, const LayoutEntry&) {
        FieldBody::Fill(static_cast<Character&>(made));
    });
    return true;
}();
