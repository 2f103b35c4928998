/*
 * Moves name plates from their owners to tr_Parent and back. PlateOf looks an owner up in
 * liveFieldDic by its id and finds the plate, the point it follows and its home; the lookups and
 * both moves rest on it. CanvasIn records the plate in dic_CanvasGroup, where CanvasOut must find
 * it to send it home.
 */
#include "world/CanvasManager.h"

#include "engine/ui/RectTransform.h"
#include "engine/world/Camera.h"
#include "world/FieldItem.h"
#include "world/FollowCanvas.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(CanvasManager, Component, FIELDS(Camera_UI, tr_Parent), ACTIONS())

Ref<CanvasManager> CanvasManager::instance;

namespace {
struct Plate {
    Ref<SceneObject> Canvas, Follows, Home;
};

Ref<Clickable> OwnerOf(uint32_t unique) {
    return Game()._FieldObjectManage->liveFieldDic.Get(unique);
}

// An unknown id, a failed cast or another kind of owner gives an empty Plate, so callers test its
// members for null.
Plate PlateOf(uint32_t unique) {
    Ref<Clickable> owner = OwnerOf(unique);
    if (!owner) return {};
    switch (owner->myType) {
    case CharacterType::PC:
    case CharacterType::YOU:
        if (Ref<PC> player = owner.As<PC>()) return {player->HudCanvas, player->topPos, player->EffParents};
        return {};
    case CharacterType::NPC:
        if (Ref<NPC> npc = owner.As<NPC>()) return {npc->HudCanvas, npc->topPos, npc->EffParents};
        return {};
    case CharacterType::FIELDITEM:
        // An item's plate follows the item itself and also goes back under it.
        if (Ref<FieldItem> item = owner.As<FieldItem>()) return {item->HudCanvas, &item->Object(), &item->Object()};
        return {};
    default: return {};
    }
}
} // namespace

void CanvasManager::Created() {
    if (instance && instance.Get() != this) SceneObject::Destroy(&instance->Object());
    instance = this;
}

Ref<SceneObject> CanvasManager::FieldCheck_Canvas(uint32_t unique) {
    return PlateOf(unique).Canvas;
}
Ref<SceneObject> CanvasManager::FieldCheck_Pos(uint32_t unique) {
    return PlateOf(unique).Follows;
}
Ref<SceneObject> CanvasManager::FieldCheck_Parent(uint32_t unique) {
    return PlateOf(unique).Home;
}

void CanvasManager::CanvasIn(uint32_t unique) {
    Plate plate = PlateOf(unique);
    if (!plate.Canvas) return;
    // The plate counts as gathered from here on, even if it has nothing to follow and stays where
    // it is.
    dic_CanvasGroup.Set(unique, plate.Canvas);
    if (!plate.Follows) return;
    plate.Canvas->SetParent(tr_Parent, Keep::Local);
    plate.Canvas->SetLocalScale(Vector3::One);
    if (RectTransform* rectangle = plate.Canvas->Rectangle()) {
        rectangle->SetPivot({0.5f, 0});
        rectangle->SetAnchoredPosition3D({});
        rectangle->SetSize({40, 40});
    }
    if (Ref<FollowCanvas> follow = plate.Canvas->GetComponent<FollowCanvas>())
        follow->SetTargetTr(plate.Follows, unique, OwnerOf(unique)->myType);
}

void CanvasManager::CanvasOut(uint32_t unique) {
    const Ref<SceneObject>* gathered = dic_CanvasGroup.Find(unique);
    if (!gathered) return;
    // The home is found through the live owner, so this has to run while the owner is still in
    // liveFieldDic; otherwise the plate stays gathered.
    Ref<SceneObject> home = FieldCheck_Parent(unique);
    if (!home) return;
    if (*gathered) (*gathered)->SetParent(home, Keep::Local);
    dic_CanvasGroup.Remove(unique);
}
