/*
 * Sets the tick, the colour of the text and, if wanted, a sound from one flag. The caller decides
 * when, and keeps the state.
 */
#include "ui/framework/widgets/UICheckBox.h"

#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "ui/framework/UISoundManager.h"

COMPONENT(UICheckBox, Component, FIELDS(_CheckObj, _Text), ACTIONS())

void UICheckBox::SetCheck(bool IsCheck, bool isSound) {
    TextColours::SetTextColor(IsCheck ? enum_TextColor::Yellow : enum_TextColor::Gray, _Text);
    _CheckObj->SetActive(IsCheck);
    if (isSound) UISoundManager::PlayTick(IsCheck);
}
