/*
 * Finds the setting by its name at each use, then shows the stored value or stores the pressed
 * one.
 */
#include "ui/settings/SettingChoice.h"

#include "engine/ui/Image.h"

COMPONENT(SettingChoice, Component, FIELDS(Setting, Choices), ACTIONS(ClickChoice))

void SettingChoice::Enabled() {
    Show(Choices, Settings::Named(Setting));
}
void SettingChoice::ClickChoice(int value) {
    Choose(Choices, Settings::Named(Setting), value);
}
