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
    static constexpr int Arrived = 4; // frames in which a handled answer reaches the windows

    void SetUp() override;

    // The project's tables of these names, which the test needs.
    static void ReadTables(std::initializer_list<const char*> names);

    // The window of that kind, which something has opened by now.
    template <typename Window>
    Ref<Window> Shown(enum_UICon kind) {
        App::RunFrames(Arrived);
        EXPECT_TRUE(manager->IsUIConActive(kind));
        return manager->Find<Window>(kind);
    }
    template <typename Window>
    Ref<Window> Open(enum_UICon kind) {
        manager->UIOpen(kind);
        App::RunFrames(Arrived);
        return manager->Find<Window>(kind);
    }

    // The player's answer to what a dialog of that kind has asked by now.
    void Agree(enum_UICon dialog = enum_UICon::UICon_Confirm_Type1);
    void Decline(enum_UICon dialog = enum_UICon::UICon_Confirm_Type1);

    Ref<SceneObject> canvas;
    Ref<UIManager> manager;
};
