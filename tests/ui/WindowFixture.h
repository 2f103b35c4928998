// The base of tests of windows: all layouts and the window manager, on a screen that can be pressed.
#pragma once

#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "handlers/NetworkProcess.h"
#include "net/ConnectedTest.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/UILoadingControler.h"

#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "game/GameOption.h"

class WindowFixture : public ConnectedTest {
protected:
    WindowFixture();
    ~WindowFixture() override;
    static constexpr int Arrived = 4; // so many frames after an answer was handled, the windows show it

    void SetUp() override;

    // The window of that kind, which must be open by now.
    template <typename Window>
    Ref<Window> Shown(enum_UICon kind) {
        App::RunFrames(Arrived);
        EXPECT_TRUE(manager->IsUIConActive(kind));
        return manager->Find<Window>(kind);
    }
    // Presses what opens this window. It is returned even if it hasn't opened, as that may be what a test expects.
    template <typename Window>
    Ref<Window> Open(enum_UICon kind) {
        manager->UIOpen(kind);
        App::RunFrames(Arrived);
        return manager->Find<Window>(kind);
    }

    // Puts the main screen behind the windows.
    Ref<BaseScreenUI> BringMainScreen();
    // Presses yes or no in the dialog of that kind, which must be open by now.
    void Agree(enum_UICon dialog = enum_UICon::UICon_Confirm_Type1);
    void Decline(enum_UICon dialog = enum_UICon::UICon_Confirm_Type1);

    Ref<SceneObject> canvas;
    Ref<UIManager> manager;
};
