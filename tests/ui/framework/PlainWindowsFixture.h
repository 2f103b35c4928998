// The base of tests of how windows get on with each other. Several kinds of windows are there, all without content.
#pragma once

#include "ui/WindowFixture.h"

#include "ui/framework/UICon.h"

// A window that only keeps count of its openings and the last number chosen, so a test can read
// what reached it.
class PlainWindow : public UICon {
public:
    void Choose(float number) { Chosen = number; }
    // Counts before the base opens, so each call is counted whatever the base does with it.
    void Open() override {
        ++Opened;
        UICon::Open();
    }

    int Opened = 0;
    float Chosen = 0;
};

class PlainWindowsFixture : public WindowFixture {
protected:
    using enum enum_UICon;

    // The layouts differ only in type and group: the chat and friend windows share one group,
    // three others share StaysOpen, and the rest name none.
    void SetUp() override {
        WindowFixture::SetUp();
        Layout("UICon_Mail", "WinType=Full");
        Layout("UICon_Quest", "WinType=Full");
        Layout("UICon_Chat", "WinType=Small GroupIndex=DungeonLists");
        Layout("UICon_Friend", "WinType=Small GroupIndex=DungeonLists");
        Layout("UICon_Buff", "WinType=Small");
        Layout("UICon_Death", "WinType=Full GroupIndex=StaysOpen");
        Layout("UICon_Confirm_BossAppearMsg", "WinType=InnerCon GroupIndex=StaysOpen");
        Layout("UICon_Confirm_CashStorePopup", "WinType=Small GroupIndex=StaysOpen");
    }
    // The name serves as the title too, so UICon_Buff becomes: PlainWindow WinType=Small
    // title="UICon_Buff".
    static void Layout(const std::string& name, const std::string& settings) {
        Templates::SetLayout(name, "PlainWindow " + settings + " title=\"" + name + "\"");
    }
    // Runs some frames after opening, so Shows can be asked right away.
    void Open(enum_UICon kind) {
        manager->UIOpen(kind);
        App::RunFrames(5);
    }
    bool Shows(enum_UICon kind) { return manager->IsUIConActive(kind); }

    static void Press(KeyCode key) {
        Input::Key(key);
        App::RunFrames(3);
    }
    static void Back() { Press(KeyCode::Escape); }
};
