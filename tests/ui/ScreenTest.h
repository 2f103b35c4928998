// The base of tests that play on the main screen: all layouts, the window manager and the main screen, on a screen that
// can be pressed.
#pragma once

#include "net/ConnectedTest.h"

#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "game/GameOption.h"
#include "ui/hud/BaseScreenUI.h"

class ScreenTest : public ConnectedTest {
protected:
    void SetUp() override {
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

    Ref<Canvas> canvas;
    Ref<UIManager> windows;
    Ref<BaseScreenUI> screen;
};
