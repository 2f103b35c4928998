// Carries out the shortcuts on the main screen while no window is open that takes keys.
#pragma once

#include "engine/Component.h"

enum class SHORTCUT_KEY : int32_t;

class ShortcutInput : public Component {
public:
    void Press(const std::string& shortcut); // by its name: for buttons that do the same
    // Something keeps all touches from the main screen: keys do no more than a touch could.
    static bool IsScreenCovered();

protected:
    void Started() override;
    void Step() override;

private:
    static void Do(SHORTCUT_KEY shortcut);
};
