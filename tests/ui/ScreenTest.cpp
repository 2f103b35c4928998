#include "ui/ScreenTest.h"

ScreenTest::ScreenTest() = default;
ScreenTest::~ScreenTest() = default;

void ScreenTest::SetUp() {
    ConnectedTest::SetUp();
    Templates::ReadFolder("content/layout");
    SceneObject::Destroy(Ref<SceneObject>(&UIManager::instance->Object()));
    App::RunFrame(0);
    UIManager::instance = nullptr;
    canvas = SceneObject::Create("Canvas")->AddComponent<Canvas>();
    Game().gameOption = std::make_shared<GameOption>();
    Game().UIManager_ = windows = Templates::Make<UIManager>("UIManager", &canvas->Object());
    windows->BaseScreenUI_ = screen = Templates::Make<BaseScreenUI>("BaseScreenUI", windows->UIParent[0]);
    App::RunFrame(0);
}
