#include "ui/framework/widgets/EffectMaskSetting.h"

#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/RectTransform.h"

COMPONENT(EffectMaskSetting, Component, FIELDS(_List_RectTr, delayTime, scaleRollbackChilds), ACTIONS())
// Code can set the rectangle, and a plain glow has no children.
OPTIONAL(EffectMaskSetting, _List_RectTr, scaleRollbackChilds)

void EffectMaskSetting::MaskSetting() {
    Stop(_SettingCo);
    if (Object().ActiveInHierarchy()) Start(_SettingCo, SettingCo());
}
Routine EffectMaskSetting::SettingCo() {
    if (delayTime > 0)
        co_await Seconds(delayTime);
    else
        co_await NextFrame();
    if (!_List_RectTr) co_return;
    const float width = _List_RectTr->Width() * 2, height = _List_RectTr->Height() * 2;
    Object().SetPosition(_List_RectTr->Object().Position());
    Object().SetLocalScale({width, height, 0});
    if (width == 0 || height == 0) co_return; // the rectangle has no size, so there is nothing to see
    for (const Ref<SceneObject>& child : scaleRollbackChilds) child->SetLocalScale({1 / width, 1 / height, 1});
}
