#include "game/player/Shortcuts.h"

#include "engine/Preferences.h"
#include "protocol/enums/Settings.h"

// The places of the shortcut settings that have no key at first.
static bool BeginsWithoutKey(int place) {
    using enum SHORTCUT_KEY;
    const SHORTCUT_KEY key{place};
    return (key >= EMPTY_STAY_KEY1 && key <= EMPTY_STAY_KEY3) || (key >= EMPTY_DOWN_KEY1 && key <= EMPTY_DOWN_KEY3);
}

void Shortcuts::SetKeys(std::span<const int16_t> shortCutKeys) {
    for (int i = 0; i < ShortCutKeys.Count(); ++i) {
        ShortCutKeys[i] = i < static_cast<int>(shortCutKeys.size()) ? shortCutKeys[i] : 0;
        if (!BeginsWithoutKey(i)) Preferences().SetInt(PREFIX + std::to_string(i), ShortCutKeys[i]);
    }
}
