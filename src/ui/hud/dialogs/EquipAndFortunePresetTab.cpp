#include "ui/hud/dialogs/EquipAndFortunePresetTab.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/TextColours.h"

COMPONENT(EquipAndFortunePresetTab, Component, FIELDS(_TabNameText, _SelectedObejct), ACTIONS())

void EquipAndFortunePresetTab::SetActive(bool IsActive) {
    TextColours::SetTextColor(IsActive ? enum_TextColor::Yellow : enum_TextColor::Gray, _TabNameText);
    ShowPart(_SelectedObejct, IsActive);
}
