#include "ui/hud/TopLeftBlock.h"

#include "engine/ClassInfo.h"
#include "engine/ui/RectTransform.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"

COMPONENT(FaceInTitle, Component, FIELDS(), ACTIONS())

void TopLeftBlock::Lend(const Ref<SceneObject>& parent, float left) {
    const Ref<BaseScreenUI> screen = MainScreen();
    // Windows may still close when the game has ended.
    if (!screen || !parent || !GameMain::Instance || Game().SaveModeCheck) return;
    if (UIManager::instance->IsUIConActive(enum_UICon::UICon_Quest)) return;
    if (const Ref<SceneObject>& block = screen->UI_SaveMode_TopUI_LeftCon) {
        block->SetParent(parent, Keep::Local);
        block->Rectangle()->SetAnchoredPosition({left, 0});
    }
    screen->FaceMovedTo(parent);
}
void TopLeftBlock::GiveBack(const Ref<SceneObject>& from) {
    const Ref<BaseScreenUI> screen = MainScreen();
    const Ref<SceneObject> block = screen ? screen->UI_SaveMode_TopUI_LeftCon : nullptr;
    if (!block || (from && block->Parent() != from)) return;
    Lend(screen->TopUI_Left_SaveModeParent);
    block->SetLocalScale(Vector3::One);
}

void FaceInTitle::Enabled() {
    constexpr float FromTheEdge = 14;
    TopLeftBlock::Lend(&Object(), FromTheEdge);
}
void FaceInTitle::Disabled() {
    TopLeftBlock::GiveBack(&Object());
}
void FaceInTitle::Step() {
    // A talk or a newer window has given the block back to the main screen, so this window takes it again.
    if (const Ref<BaseScreenUI> screen = MainScreen();
        screen && screen->UI_SaveMode_TopUI_LeftCon &&
        screen->UI_SaveMode_TopUI_LeftCon->Parent() == screen->TopUI_Left_SaveModeParent)
        Enabled();
}
