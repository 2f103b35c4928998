/*
 * Moves and scales a plate on the interface so that it stays over a point in the field.
 * SetTargetTr has to come first, as it finds the rectangles and the target; LateStep then places
 * the plate anew in each frame.
 */
#include "world/FollowCanvas.h"

#include "engine/ui/RectTransform.h"
#include "engine/world/Camera.h"
#include "ui/framework/UIManager.h"
#include "world/Character.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(FollowCanvas, Component, FIELDS(rect_This, go_Name), ACTIONS())

void FollowCanvas::SetTargetTr(const Ref<SceneObject>& Target, uint32_t ui32_unique, CharacterType type) {
    rect_This = GetComponent<RectTransform>();
    if (UIManager::instance) rect_UIMain = UIManager::instance->GetComponent<RectTransform>();
    tr_Target = Target;
    unique = ui32_unique;
    characterType = type;
    if (!rect_This || !rect_UIMain || !tr_Target) return;
    // With the anchor in the corner at 0, 0, a part of the screen times its size is directly the
    // position that Place sets.
    rect_This->SetAnchor({0, 0});
    Place();
}

void FollowCanvas::LateStep() {
    if (!tr_Target || !go_Name || !rect_UIMain || !rect_This || !go_Name->ActiveSelf()) return;
    // Players' topPos is read anew each time, so a replaced one is followed. Once the owner has
    // left liveFieldDic, the plate is no longer moved.
    if (characterType == CharacterType::PC || characterType == CharacterType::YOU) {
        Ref<Clickable> owner = Game()._FieldObjectManage->liveFieldDic.Get(unique);
        if (!owner) return;
        if (Ref<Character> character = owner.As<Character>()) tr_Target = character->topPos;
        if (!tr_Target) return;
    }
    Place();
}

void FollowCanvas::Place() {
    constexpr float ownHeight = 432; // the height of the screen that plates are made for
    Ref<BasicCameraFollow> rig = GameMain::Instance ? Game().basicCameraFollow : nullptr;
    if (!rig || !rig->_Camera) return;
    // Viewport places run from 0 to 1 across the screen. If the main rectangle is 864 high, a Y of
    // 0.5 becomes 432, and the plate is scaled by 864 / 432 = 2.
    Vector3 seen = rig->_Camera->WorldToViewport(tr_Target->Position());
    Object().SetLocalScale(Vector3::One * (rect_UIMain->Height() / ownHeight));
    rect_This->SetAnchoredPosition({seen.X * rect_UIMain->Width(), seen.Y * rect_UIMain->Height()});
}
