#include "ui/items/SimplePresetIcon.h"

#include "engine/ui/ShowPart.h"

COMPONENT(SimplePresetIcon, Component, FIELDS(_PersetObjects), ACTIONS())

bool SimplePresetIcon::CheckPreset(uint64_t unique) {
    bool isInAny = false;
    for (int i = 0; i < _PersetObjects.Count(); ++i) {
        const auto* preset = Game().equipedSet_New.Find(i);
        bool holds = preset && preset->Contains(unique);
        ShowPart(_PersetObjects[i], holds);
        isInAny |= holds;
    }
    return isInAny;
}
