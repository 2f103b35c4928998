#include "ui/hud/TopLeftBlock.h"

#include "engine/ClassInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"

COMPONENT(FaceInTitle, Component, FIELDS(), ACTIONS())

// The dark screen for battery saving and the quest window keep the block. Windows may still close when the game has
// ended.
static bool IsBlockKept() {
    return !GameMain::Instance || Game().SaveModeCheck || UIManager::instance->IsUIConActive(enum_UICon::UICon_Quest);
}

void TopLeftBlock::Lend(const Ref<SceneObject>& parent, float left) {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (screen && screen->UI_SaveMode_TopUI_LeftCon && parent && !IsBlockKept()) screen->MoveFace(parent, left);
}
void TopLeftBlock::GiveBack(const Ref<SceneObject>& from) {
    const Ref<BaseScreenUI> screen = MainScreen();
    const Ref<SceneObject> block = screen ? screen->UI_SaveMode_TopUI_LeftCon : nullptr;
    if (!block || (from && block->Parent() != from) || IsBlockKept()) return;
    screen->MoveFace(screen->TopUI_Left_SaveModeParent, 0);
}
bool TopLeftBlock::IsOnMainScreen() {
    const Ref<BaseScreenUI> screen = MainScreen();
    const Ref<SceneObject> block = screen ? screen->UI_SaveMode_TopUI_LeftCon : nullptr;
    return block && block->Parent() == screen->TopUI_Left_SaveModeParent;
}

void FaceInTitle::Enabled() {
    constexpr float FromTheEdge = 14;
    TopLeftBlock::Lend(&Object(), FromTheEdge);
}
void FaceInTitle::Disabled() {
    TopLeftBlock::GiveBack(&Object());
}
void FaceInTitle::Step() {
    if (TopLeftBlock::IsOnMainScreen()) Enabled();
}
