#include "ui/hud/TopLeftBlock.h"

#include "engine/ui/Button.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"

void TopLeftBlock::Lend(const Ref<SceneObject>& parent) {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (!screen || !parent || !GameMain::Instance || Game().SaveModeCheck) return; // windows outlive the game
    if (UIManager::instance->IsUIConActive(enum_UICon::UICon_Quest)) return;
    if (screen->UI_SaveMode_TopUI_LeftCon) screen->UI_SaveMode_TopUI_LeftCon->SetParent(parent, Keep::Local);
    // What the face opens would lie below those who have borrowed it.
    if (screen->CharInfoBtn) screen->CharInfoBtn->SetInteractable(parent == screen->TopUI_Left_SaveModeParent);
    screen->SetPotionEffectLayer(parent);
}
void TopLeftBlock::GiveBack(const Ref<SceneObject>& from) {
    const Ref<BaseScreenUI> screen = MainScreen();
    const Ref<SceneObject> block = screen ? screen->UI_SaveMode_TopUI_LeftCon : nullptr;
    if (!block || (from && block->Parent() != from)) return;
    Lend(screen->TopUI_Left_SaveModeParent);
    block->SetLocalScale(Vector3::One);
}
