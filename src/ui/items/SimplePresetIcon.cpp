/*
 * Goes through all presets and shows a numbered mark for each that holds the item, making marks on
 * demand.
 */
#include "ui/items/SimplePresetIcon.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "protocol/Limits.h"

COMPONENT(SimplePresetIcon, Component, FIELDS(_PersetObjects), ACTIONS())

const Ref<SceneObject>& SimplePresetIcon::MarkOf(int preset) {
    while (_PersetObjects.Count() <= preset) {
        const Ref<SceneObject> mark = SceneObject::Copy(_PersetObjects[0], _PersetObjects[0]->Parent());
        // If only preset 2 holds the item and one mark exists, marks 1 and 2 are made together.
        // Mark 1 was already passed over in the loop, so it must start hidden.
        mark->SetActive(false);
        _PersetObjects.Add(mark);
    }
    return _PersetObjects[preset];
}
bool SimplePresetIcon::CheckPreset(uint64_t unique) {
    bool isInAny = false;
    for (int i = 0; i < Limits::Presets; ++i) {
        const auto* preset = Game().equipedSet_New.Find(i);
        const bool holds = preset && preset->Contains(unique);
        if (holds || _PersetObjects.Has(i)) ShowPart(MarkOf(i), holds);
        if (holds) MarkOf(i)->GetComponentInChildren<Text>(true)->SetText(PresetText(i));
        isInAny |= holds;
    }
    return isInAny;
}
