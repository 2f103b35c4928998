/*
 * Adds a handler to the button when the component is created; each press starts a routine that
 * waits one frame and then calls the Show of the deriving class. Without a button on the same
 * object, nothing happens.
 */
#include "ui/framework/widgets/ButtonEffects.h"

#include "engine/ui/Button.h"
#include "ui/framework/UIClickEffManager.h"
#include "ui/framework/widgets/SpriteAnimController.h"

COMPONENT(ButtonEffect, Component, FIELDS(), ACTIONS())
COMPONENT(Button_Type2_Effect, ButtonEffect, FIELDS(), ACTIONS())
COMPONENT(Button_Type3_Effect, ButtonEffect, FIELDS(Image_ClickEff), ACTIONS())

void ButtonEffect::Created() {
    const Ref<Button> button = GetComponent<Button>();
    if (!button) return;
    button->OnClick.Add([self = Ref<ButtonEffect>(this)] {
        // Other handlers of the same click may have hidden the button already; no effect is
        // started then.
        if (self && self->Object().ActiveInHierarchy()) self->Start(self->ShowAfterPress());
    });
}

Routine ButtonEffect::ShowAfterPress() {
    co_await NextFrame(); // what the press does may hide the button
    Show();
}

void Button_Type2_Effect::Show() {
    if (const Ref<UIClickEffManager>& effects = Game().UIClickEffManager_) effects->UIEffect_Circle(&Object());
}
void Button_Type3_Effect::Show() {
    // The effect is switched on before it is started, as the layout may keep it hidden until the
    // first press.
    Image_ClickEff->Object().SetActive(true);
    Image_ClickEff->EffStart();
}
