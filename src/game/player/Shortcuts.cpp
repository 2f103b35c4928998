#include "game/player/Shortcuts.h"

#include "engine/Preferences.h"
#include "protocol/enums/Settings.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ShortcutInfo.h"

// Whether no shortcut has this number yet: it is one of those named EMPTY, and has no row in the table.
static bool IsFree(int place) {
    using enum SHORTCUT_KEY;
    const SHORTCUT_KEY key{place};
    const bool isNamedEmpty =
        (key >= EMPTY_STAY_KEY1 && key <= EMPTY_STAY_KEY3) || (key >= EMPTY_DOWN_KEY1 && key <= EMPTY_DOWN_KEY3);
    return isNamedEmpty && !TextDataHolder::GetTextData_ShortcutInfo().dicShortcutDefault.Contains(place);
}

void Shortcuts::SetKeys(std::span<const int16_t> shortCutKeys) {
    for (int i = 0; i < ShortCutKeys.Count(); ++i) {
        ShortCutKeys[i] = i < static_cast<int>(shortCutKeys.size()) ? shortCutKeys[i] : 0;
        if (!IsFree(i)) Preferences().SetInt(PREFIX + std::to_string(i), ShortCutKeys[i]);
    }
}
