#include "world/CanvasManager.h"

#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/GameMain.h"
#include "world/FieldItem.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(CanvasManager, Component, FIELDS(tr_Parent), ACTIONS())

std::pair<Ref<SceneObject>, Ref<SceneObject>> CanvasManager::PlateOf(uint32_t unique) {
    const Ref<Clickable> object = Game()._FieldObjectManage->liveFieldDic.Get(unique);
    if (Ref<PC> player = object.As<PC>()) return {player->HudCanvas, player->EffParents};
    if (Ref<NPC> npc = object.As<NPC>()) return {npc->HudCanvas, npc->EffParents};
    if (Ref<FieldItem> item = object.As<FieldItem>()) return {item->HudCanvas, &item->Object()};
    return {};
}

void CanvasManager::CanvasIn(uint32_t unique) {
    const Ref<SceneObject> canvas = PlateOf(unique).first;
    if (!canvas) return;
    dic_CanvasGroup.Set(unique, canvas);
    canvas->SetParent(tr_Parent, Keep::Local);
    canvas->SetLocalScale(Vector3::One);
}

void CanvasManager::CanvasOut(uint32_t unique) {
    if (!CanvasCheck(unique)) return;
    const auto [canvas, home] = PlateOf(unique);
    if (!home) return;
    if (canvas) canvas->SetParent(home, Keep::Local);
    dic_CanvasGroup.Remove(unique);
}
