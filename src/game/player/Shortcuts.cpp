#include "game/player/Shortcuts.h"

#include "engine/Preferences.h"

void Shortcuts::SetKeys(std::span<const int16_t> shortCutKeys) {
    for (int i = 0; i < ShortCutKeys.Count(); ++i) {
        ShortCutKeys[i] = i < static_cast<int>(shortCutKeys.size()) ? shortCutKeys[i] : 0;
        const bool beginsWithoutKey = (i >= 4 && i <= 6) || i >= 33;
        if (!beginsWithoutKey) Preferences().SetInt(PREFIX + std::to_string(i), ShortCutKeys[i]);
    }
}
