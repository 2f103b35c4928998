#include "ui/growth/OutcomeLook.h"

#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "map/PostProcessManage.h"

static PostProcessManage* ScreenLook() {
    const Ref<PostProcessManage> look = GameMain::Instance ? Game()._UIPostProcessManage : nullptr;
    return look && look->Object().ActiveInHierarchy() ? look.Get() : nullptr;
}

// Swell and Beat take how far the middle of the screen bulges (below 0: its corners), how much brighter bright things
// get, and the seconds that it takes.
void OutcomeLook::Await(float seconds) {
    if (PostProcessManage* look = ScreenLook()) look->Swell(0.04f, 1.2f, seconds);
}
void OutcomeLook::Tell(bool isGood) {
    PostProcessManage* look = ScreenLook();
    if (!look) return;
    if (isGood)
        look->Beat(0.2f, 3, 1.2f);
    else
        look->Beat(-0.3f, 0, 0.6f);
}
void OutcomeLook::End() {
    if (PostProcessManage* look = ScreenLook()) look->Beat(0, 0, 0);
}
