/*
 * Lays a spark over the pressed element, taking the next slot of a small ring. Both public methods
 * go through Play and differ in ring, template and rim.
 */
#include "ui/framework/UIClickEffManager.h"

#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "ui/framework/widgets/SpriteAnimController.h"

COMPONENT(UIClickEffManager, Component, FIELDS(Template, Template_Circle), ACTIONS())

void UIClickEffManager::Created() {
    constexpr size_t Ring = 3;
    Image_ClickEff = Image_ClickEff_Circle = List<Ref<SpriteAnimController>>::Sized(Ring);
    Template->SetActive(false);
    Template_Circle->SetActive(false);
    Game().UIClickEffManager_ = this;
}

void UIClickEffManager::UIEffect(const Ref<SceneObject>& target) {
    constexpr float Rim = 8;
    Play(target, Image_ClickEff, useArr, Template, Rim);
}
void UIClickEffManager::UIEffect_Circle(const Ref<SceneObject>& target) {
    constexpr float Rim = 5;
    Play(target, Image_ClickEff_Circle, useArr_Circle, Template_Circle, Rim);
}

void UIClickEffManager::Play(const Ref<SceneObject>& target, List<Ref<SpriteAnimController>>& ring, int& next,
                             const Ref<SceneObject>& original, float rim) {
    // With three slots `next` runs 0, 1, 2, and the fourth press takes over the first spark again.
    if (next >= ring.Count()) next = 0;
    // This is a reference into the ring, so the copy made below stays in its slot for later
    // presses.
    Ref<SpriteAnimController>& effect = ring[next++];
    if (!effect) {
        effect = SceneObject::Copy(original, &Object())->GetComponent<SpriteAnimController>();
        effect->ReturnsTo = &Object();
    }
    SceneObject& object = effect->Object();
    object.SetParent(target);
    object.SetActive(true);
    object.SetLocalScale(Vector3::One);
    // The anchors tie the spark to the target's corners and the offsets widen it on each side:
    // with a rim of 8, a target of 100 by 40 gets a spark of 116 by 56.
    object.Rectangle()->SetAnchors({0, 0}, {1, 1});
    object.Rectangle()->SetOffsetMin({-rim, -rim});
    object.Rectangle()->SetOffsetMax({rim, rim});
    effect->EffStart();
}
