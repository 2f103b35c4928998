// The base of tests of single widgets: a canvas, the game and its window manager.
#pragma once

#include "EngineTest.h"
#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Input.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "ui/framework/UIManager.h"

// Builds a small world anew for each test: screen size and layouts first, then the canvas, the
// game and the window manager. Make puts a widget on that canvas by way of a layout of one line,
// and ShownTexts reads back what can be seen.
class WidgetFixture : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        Input::SetScreenSize({1920, 1080});
        Templates::ReadFolder("content/layout");
        canvas = SceneObject::Create("Canvas");
        canvas->AddComponent<Canvas>();
        game = SceneObject::Create("Game")->AddComponent<GameMain>();
        game->bsystemmsg = true; // toasts are shown
        manager = SceneObject::Create("UIManager")->AddComponent<UIManager>();
    }
    template <typename T>
    Ref<T> Make(const std::string& attributes = "") {
        std::string name = ClassInfo::Find(typeid(T))->Name;
        // The indent makes the widget a child of the box, which is why it is looked for among the
        // children, hidden ones included.
        Templates::SetLayout("Test", "box\n  " + name + " " + attributes + "\n");
        Ref<T> made = Templates::Make("Test", canvas)->GetComponentInChildren<T>(true);
        App::RunFrames(2);
        return made;
    }
    static std::vector<std::string> ShownTexts(const Ref<SceneObject>& below) {
        std::vector<std::string> texts;
        // Without the argument true, texts of hidden objects are left out.
        for (const Ref<Text>& text : below->GetComponentsInChildren<Text>()) texts.push_back(text->GetText());
        return texts;
    }
    Ref<SceneObject> canvas;
    Ref<GameMain> game;
    Ref<UIManager> manager;
};
