// Carries out shortcuts on the main screen, unless a window is open that needs the keys.
#pragma once

#include "engine/Component.h"

enum class SHORTCUT_KEY : int32_t;

class ShortcutInput : public Component {
public:
    // shortcut: its name in SHORTCUT_KEY; for buttons that do the same as a key
    void Press(const std::string& shortcut);
    // Something has the player's whole attention, so that keys do nothing; see GameScreen::IsCovered.
    static bool IsScreenCovered();

protected:
    void Started() override;
    void Step() override;

private:
    std::optional<SHORTCUT_KEY> TakeShortcut(); // the one to carry out now
    static void Do(SHORTCUT_KEY shortcut);

    std::optional<SHORTCUT_KEY> last;    // carried out
    std::optional<SHORTCUT_KEY> waiting; // pressed while the server still answers
    float waitsSince = 0;                // seconds of real time
};
