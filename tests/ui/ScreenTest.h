// The base of tests that play on the main screen: all layouts, the window manager and the main screen, on a screen that
// can be pressed.
#pragma once

#include "net/ConnectedTest.h"

#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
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
    static Vector2 MiddleOf(const SceneObject& object) {
        auto corners = object.Rectangle()->WorldCorners();
        return ((corners[0] + corners[2]) / 2).XY();
    }
    // Presses what the player sees; false when something else lies over it.
    static bool Tap(const Ref<SceneObject>& object) {
        const Vector2 middle = MiddleOf(*object);
        const Ref<SceneObject> top = Pointer::TopUnder(middle);
        if (!top || !top->IsChildOf(*object)) return false;
        Input::Tap(middle);
        App::RunFrames(3);
        return true;
    }

    Ref<Canvas> canvas;
    Ref<UIManager> windows;
    Ref<BaseScreenUI> screen;
};
