/*
 * Adds the helpers for skills, effects, sounds, light and afterimages to the object of GameMain
 * and notes most of them in its fields, where the rest of the game finds them. The small functions
 * above Make build what takes several steps: the arrow, the templates for afterimages and the look
 * of a camera. What belongs to the camera comes last, because it's left out if there is no camera
 * rig.
 */
#include "map/MapParts.h"

#include "engine/SceneObject.h"
#include "engine/world/Camera.h"
#include "engine/world/Light.h"
#include "engine/world/Lines.h"
#include "engine/world/PostProcessing.h"
#include "game/GameMain.h"
#include "map/Afterimages.h"
#include "map/DirectionArrow.h"
#include "map/EffectCreater.h"
#include "map/ObjectManage.h"
#include "map/PostProcessManage.h"
#include "map/SkillManage.h"
#include "map/SoundEffectPool.h"
#include "world/ModelSocket.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/field/GOPoolManager.h"

namespace {
// The camera may already have the component: it's kept when GameMain is made anew.
Ref<PostProcessManage> LookOf(const Ref<SceneObject>& object) {
    // Without this check, a camera that outlives GameMain would get a second pair of components
    // each time.
    if (const Ref<PostProcessManage> made = object->GetComponent<PostProcessManage>()) return made;
    object->AddComponent<PostProcessing>();
    return object->AddComponent<PostProcessManage>();
}

Ref<DirectionArrow3D> MakeArrow(const Ref<SceneObject>& parent) {
    const Ref<SceneObject> arrow = SceneObject::Create("DirectionArrow", parent);
    auto head = SceneObject::Create("Head", arrow)->AddComponent<LineRenderer>();
    // The points are relative to the arrow, so the lines move and turn with it. The tip points
    // along the positive Z axis, at 2.3.
    head->InWorldSpace = false;
    head->IsClosed = true;
    // The arrow has a shaft, because the slanting view makes it flat: without one, any corner of the head could look
    // like its tip.
    head->Points = {{0, 0.1f, 2.3f},      {0.4f, 0.1f, 1.6f},   {0.05f, 0.1f, 1.6f}, {0.05f, 0.1f, 0.9f},
                    {-0.05f, 0.1f, 0.9f}, {-0.05f, 0.1f, 1.6f}, {-0.4f, 0.1f, 1.6f}};
    head->Width = 0.12f;
    head->Tint = Color::Bytes(255, 214, 92);
    const auto inside = SceneObject::Create("Inside", arrow)->AddComponent<LineRenderer>(); // fills the head
    inside->InWorldSpace = false;
    inside->IsClosed = true;
    // A smaller triangle within the head, with its tip at 2.04 instead of 2.3. Its line is wide
    // enough to cover the middle, since a LineRenderer draws just the outline. If the head
    // changes, this has to change with it.
    inside->Points = {{0, 0.1f, 2.04f}, {0.18f, 0.1f, 1.73f}, {-0.18f, 0.1f, 1.73f}};
    inside->Width = 0.2f;
    inside->Tint = head->Tint;
    // Drawn nearer to the camera, so that bushes and trunks don't hide the arrow.
    head->Nearer = inside->Nearer = 3;
    arrow->SetActive(false);
    return arrow->AddComponent<DirectionArrow3D>();
}

// Makes templates for afterimages if no pack has brought one.
void FillAfterimages(GOPoolManager& pool) {
    // A single template from a pack is enough to leave out both of these.
    if (!pool.defaultTemplates.Empty()) return;
    const Ref<SceneObject> shelf = SceneObject::Create("BuiltIn", &pool.Object());
    // The templates hang below a hidden shelf and are hidden themselves, so they don't appear in
    // the field as if they were afterimages.
    shelf->SetActive(false);
    const Ref<SceneObject> image = SceneObject::Create("ModelAfterimage", shelf);
    image->SetActive(false);
    image->AddComponent<ModelAfterimage>()->_ModelSocket =
        SceneObject::Create("Model", image)->AddComponent<ModelSocket>();
    pool.defaultTemplates.Add(image);
    const Ref<SceneObject> picture = SceneObject::Create("AfterImage", shelf);
    picture->SetActive(false);
    picture->AddComponent<AfterImage>();
    pool.defaultTemplates.Add(picture);
}
} // namespace

void MapParts::Make(GameMain& game) {
    const Ref<SceneObject> manager = &game.Object();
    game.SkillManage_ = manager->AddComponent<SkillManage>();
    game._EffectCreater = manager->AddComponent<EffectCreater>();
    game._ObjectManage = std::make_shared<ObjectManage>();
    // The pool isn't noted in a field of GameMain, unlike its neighbours here.
    SceneObject::Create("SoundEffects", manager)->AddComponent<SoundEffectPool>();
    game._Dir_Arrow = MakeArrow(manager);
    game._PlayerLight = SceneObject::Create("PlayerLight", manager);
    game._PlayerLight->AddComponent<Light>()->Range = 7;
    game._PlayerLight->SetActive(false);
    if (game.ModelAfterimagePoolManager) FillAfterimages(*game.ModelAfterimagePoolManager);

    const Ref<BasicCameraFollow>& rig = game.basicCameraFollow;
    // Without a rig, both fields for post-processing stay as they are, so whoever uses them has to
    // expect that.
    if (!rig) return;
    // The rig may still have this object from an earlier GameMain. It's used again then, and
    // LookOf finds its components.
    if (!rig->_UIPostprocess) rig->_UIPostprocess = SceneObject::Create("UIPostprocess", &rig->Object());
    game._PostProcessManage = LookOf(&rig->_Camera->Object());
    game._UIPostProcessManage = LookOf(rig->_UIPostprocess);
    // _Volume is used right after LookOf, so PostProcessManage must have set it by the time it has
    // been added.
    game._UIPostProcessManage->_Volume->IsOverAll = true;
}
