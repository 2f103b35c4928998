/*
 * Replaces the window manager from the connected setup with a fresh one on its own canvas, and
 * lets tests bring up the main screen and answer dialogs.
 */
#include "ui/WindowFixture.h"

#include "ui/framework/UICon.h"
#include "ui/hud/BaseScreenUI.h"

WindowFixture::WindowFixture() = default;
WindowFixture::~WindowFixture() = default;

void WindowFixture::SetUp() {
    ConnectedTest::SetUp();
    Templates::ReadFolder("content/layout");
    // The old manager's object is reached through instance, so instance may only be cleared after
    // this.
    SceneObject::Destroy(Ref<SceneObject>(&UIManager::instance->Object()));
    App::RunFrame(0);
    UIManager::instance = nullptr;
    canvas = SceneObject::Create("Canvas");
    canvas->AddComponent<Canvas>();
    Game().gameOption = std::make_shared<GameOption>();
    Game().UIManager_ = manager = Templates::Make<UIManager>("UIManager", canvas);
}

Ref<BaseScreenUI> WindowFixture::BringMainScreen() {
    return manager->BaseScreenUI_ = Templates::Make<BaseScreenUI>("BaseScreenUI", manager->UIParent[0]);
}

void WindowFixture::Agree(enum_UICon dialog) {
    const Ref<UICon> question = Shown<UICon>(dialog);
    // A failed assertion leaves only this helper; the calling test goes on.
    ASSERT_TRUE(question && question->RunAction("Click_RightBtn"));
    App::RunFrames(2);
}
void WindowFixture::Decline(enum_UICon dialog) {
    const Ref<UICon> question = Shown<UICon>(dialog);
    ASSERT_TRUE(question && question->RunAction("Click_LeftBtn"));
    App::RunFrames(2);
}
