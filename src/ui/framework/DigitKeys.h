// The number keys of the keyboard press the pad for numbers that is on the screen. Until it is gone the player's other
// keys do nothing, as while he types.
#pragma once

#include "engine/Clock.h"
#include "engine/ui/Input.h"

class DigitKeys {
public:
    // For a pad, each frame.
    template <typename Click>
    static void Press(Click click) {
        last = Clock::FrameNumber();
        for (int digit = 0; digit < 10; ++digit)
            if (Input::WentDown(static_cast<KeyCode>(static_cast<int>(KeyCode::Alpha0) + digit))) click(digit);
    }
    static bool HavePad() {
        const int passed = Clock::FrameNumber() - last;
        return passed == 0 || passed == 1;
    }

private:
    static inline int last = -2; // frame in which a pad has asked
};
