#include "ui/hud/TopLeftBlock.h"

#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"

void TopLeftBlock::Lend(const Ref<SceneObject>& parent) {
    const Ref<UIManager>& windows = UIManager::instance;
    const Ref<BaseScreenUI> screen = windows ? windows->BaseScreenUI_ : nullptr;
    if (!screen || !parent || windows->SaveModeCheck || windows->IsUIConActive(enum_UICon::UICon_Quest)) return;
    if (screen->UI_SaveMode_TopUI_LeftCon) screen->UI_SaveMode_TopUI_LeftCon->SetParent(parent, Keep::Local);
    screen->SetPotionEffectLayer(parent);
}
void TopLeftBlock::GiveBack(const Ref<SceneObject>& from) {
    const Ref<UIManager>& windows = UIManager::instance;
    const Ref<SceneObject> block =
        windows && windows->BaseScreenUI_ ? windows->BaseScreenUI_->UI_SaveMode_TopUI_LeftCon : nullptr;
    if (!block || (from && block->Parent() != from)) return;
    Lend(windows->BaseScreenUI_->TopUI_Left_SaveModeParent);
    block->SetLocalScale(Vector3::One);
}
