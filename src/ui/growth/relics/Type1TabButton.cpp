/*
 * Writes the labels of two kinds of tab button. The first can also show or hide an image that
 * marks it as active; the second has nothing but its label.
 */
#include "ui/growth/relics/Type1TabButton.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"

COMPONENT(Type1TabButton, Component, FIELDS(ActiveImage, ButtonText), ACTIONS())
COMPONENT(Type1InnerTabButton, Component, FIELDS(ButtonText), ACTIONS())

void Type1TabButton::SetText(const std::string& _Contents) {
    ButtonText->SetText(_Contents);
}
void Type1TabButton::SetActive(bool _Active) {
    ShowPart(ActiveImage, _Active);
}
void Type1InnerTabButton::SetText(const std::string& _Contents) {
    ButtonText->SetText(_Contents);
}
