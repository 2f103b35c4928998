/*
 * Marks a preset's tab as chosen or not, by painting its name and showing or hiding its marker.
 */
#include "ui/hud/dialogs/EquipAndFortunePresetTab.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/framework/Tabs.h"

COMPONENT(EquipAndFortunePresetTab, Component, FIELDS(_TabNameText, _SelectedObejct), ACTIONS())

void EquipAndFortunePresetTab::SetActive(bool IsActive) {
    PaintTab(_TabNameText, IsActive);
    ShowPart(_SelectedObejct, IsActive);
}
