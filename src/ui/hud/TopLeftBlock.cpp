/*
 * Decides which parent holds the block with the face and life. Lend and GiveBack keep a list of
 * the parents that want it, and Return moves the block to the latest visible one, or to the main
 * screen's own place. While IsBlockKept holds, only the list changes, so a later Return has to
 * move the block.
 */
#include "ui/hud/TopLeftBlock.h"

#include "engine/ClassInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"

COMPONENT(FaceInTitle, Component, FIELDS(), ACTIONS())

namespace {
struct Borrower {
    Ref<SceneObject> Parent;
    float Left = 0;
};
std::vector<Borrower> borrowers; // the last one was shown last

void Forget(const Ref<SceneObject>& parent) {
    // Destroyed parents are dropped as well.
    std::erase_if(borrowers, [&](const Borrower& one) { return !one.Parent || one.Parent == parent; });
}
// Windows may still close when the game has ended.
bool IsBlockKept() {
    return !GameMain::Instance || Game().SaveModeCheck || UIManager::instance->IsUIConActive(enum_UICon::UICon_Quest);
}
} // namespace

void TopLeftBlock::Return() {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (!screen || !screen->UI_SaveMode_TopUI_LeftCon) return;
    Borrower next{screen->TopUI_Left_SaveModeParent};
    // The loop runs from oldest to newest without stopping, so the last visible borrower wins.
    for (const Borrower& one : borrowers)
        if (one.Parent && one.Parent->ActiveInHierarchy()) next = one;
    screen->MoveFace(next.Parent, next.Left);
}
void TopLeftBlock::Lend(const Ref<SceneObject>& parent, float left) {
    // Removing the parent first keeps it in the list once and makes it the newest.
    Forget(parent);
    borrowers.push_back({parent, left});
    if (!IsBlockKept()) Return();
}
void TopLeftBlock::GiveBack(const Ref<SceneObject>& from) {
    Forget(from);
    const Ref<BaseScreenUI> screen = MainScreen();
    const Ref<SceneObject> block = screen ? screen->UI_SaveMode_TopUI_LeftCon : nullptr;
    // If the block lies elsewhere, this parent has merely left the list.
    if (block && block->Parent() == from && !IsBlockKept()) Return();
}

void FaceInTitle::Enabled() {
    constexpr float FromTheEdge = 14;
    TopLeftBlock::Lend(&Object(), FromTheEdge);
}
void FaceInTitle::Disabled() {
    TopLeftBlock::GiveBack(&Object());
}
